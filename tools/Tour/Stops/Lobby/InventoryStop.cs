/*
 * Pictures the inventory of a new account, then of one credited with many kinds of goods, and last
 * the popup of the gift weapon. The window is closed before the lobby is entered again and
 * reopened after, so it is built from the new goods.
 */
using Tolvan;

namespace Tour;

/// <summary>The inventory: empty, and with something of every kind; and the weapon that is a gift.</summary>
sealed class InventoryStop : LobbyStop
{
    /// <summary>
    /// The kinds credited under id 0. Boxes and coins have ids of their own and are credited from
    /// their tables instead.
    /// </summary>
    static readonly eGoodsType[] Things =
    [
        eGoodsType.AwakeningModuleGear, eGoodsType.AwakeningModuleArmor, eGoodsType.AwakeningModuleLegend,
        eGoodsType.AbilityChangeModule, eGoodsType.FreeGachaCoupon, eGoodsType.Paint, eGoodsType.SkinCoupon,
    ];

    protected override double Pause => 2;

    protected override void Visit()
    {
        LobbySceneUIController.Instance.GoInventoryWindow();
        Look("empty");

        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);
        play.EnterLobbyAs(player =>
        {
            foreach (var kind in Things)
                player.Credit(kind, 0, 3);
            foreach (var box in player.Tables.SelectableReward.Rows)
                player.Credit(eGoodsType.SelectableReward, box.Id, 2);
            foreach (var coin in player.Tables.EventCoin.Rows)
                player.Credit(eGoodsType.EventCoin, coin.Id, 40);
            player.Credit(eGoodsType.EquipCostume, player.Tables.GearCostume.Rows[1].Id, 1);
        });
        LobbySceneUIController.Instance.GoInventoryWindow();
        Look("boxes");
        foreach (var kind in (eGoodsType[])[eGoodsType.SkinCoupon, eGoodsType.EquipCostume, eGoodsType.EventCoin])
        {
            // A slot may hold no item, hence the null check. First throws if the kind has no slot,
            // so each kind tapped here must be credited above.
            play.Tap(Scenes.FindAll<InventoryItemElement>().First(slot => slot.InventoryItem?.goodsType == kind).Node);
            Look($"{kind}");
        }

        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);
        LobbySceneUIController.Instance.OpenProvideEquipmentPopup();
        Look("gift");
    }
}
