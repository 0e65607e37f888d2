/*
 * Credits rewards by their type. A list is taken entry by entry, each entry goes to the overload
 * that switches on the type, and what that one does not handle passes to AddToPlayer, where a type
 * without a case has no effect. Currencies, equipment, skins and stacks are handled by this class,
 * the rest by the player model. Announce stands apart: it credits nothing and only raises the
 * events of counters whose amounts have already changed.
 */
using Tolvan;

// The one door through which rewards of every kind come in.
public partial class InventoryModel
{
    public void AddGoods(IEnumerable<GoodsInfo>? goodsInfos, bool isUpdateUI = true)
    {
        if (goodsInfos is null)
            return;

        player.SavePrevLevelExp();
        foreach (var goods in goodsInfos)
            AddGoods(goods, isUpdateUI);
    }

    public void AddGoods(GoodsInfo? goodsInfo, bool isUpdateUI = true)
    {
        // Null entries and counts of zero or less are dropped here. The overload by type has no
        // such check, so its callers must pass a sensible count.
        if (goodsInfo is not { Cnt: > 0 })
            return;

        // Saved before the credit, because experience among the goods changes these figures. The
        // overload by type does not save them.
        player.SavePrevLevelExp();
        AddGoods(goodsInfo.Type, goodsInfo.Id, goodsInfo.Cnt, isUpdateUI);
    }

    /// <summary>Lets the counters of these goods follow, which were credited without their knowing.</summary>
    public void Announce(IEnumerable<GoodsInfo> goodsInfos)
    {
        // Each type is announced once, however many entries it has. Gold and FreeGold are two
        // types with one event, so a list with both raises ChangeGold twice.
        foreach (var type in goodsInfos.Select(goods => goods.Type).Distinct())
        {
            var changed = type switch
            {
                eGoodsType.Gold or eGoodsType.FreeGold => ChangeGold,
                eGoodsType.Cash or eGoodsType.FreeCash => ChangeCash,
                eGoodsType.XCoin => ChangeXCoin,
                eGoodsType.Energy1 => ChangeEnergy1,
                eGoodsType.Energy2 => ChangeEnergy2,
                eGoodsType.DroneBattery => ChangeBattery,
                _ => null,
            };
            // Goods without a counter, such as equipment, have no event here and are passed over.
            changed?.Raise(WithEffect);
        }
    }

    /// <summary>Boxes are not credited: their contents are listed beside them, or they come by mail.</summary>
    public void AddGoods(eGoodsType type, int referenceId, int count, bool isUpdateUI = true)
    {
        switch (type)
        {
            case eGoodsType.Gold:
                // Paid and free amounts are separate arguments, and Unchanged stands for the half
                // that this reward does not touch.
                AddGold(count, Unchanged, isUpdateUI);
                break;
            case eGoodsType.FreeGold:
                AddGold(Unchanged, count, isUpdateUI);
                break;
            case eGoodsType.Cash:
                AddCash(count, Unchanged, isUpdateUI);
                break;
            case eGoodsType.FreeCash:
                AddCash(Unchanged, count, isUpdateUI);
                break;
            case eGoodsType.XCoin:
                AddXCoin(count, isUpdateUI);
                break;
            case eGoodsType.Energy1:
                AddEnergy1(count, isUpdateUI);
                break;
            case eGoodsType.Energy2:
                AddEnergy2(count, isUpdateUI);
                break;
            case eGoodsType.DroneBattery:
                AddBattery(count, isUpdateUI);
                break;
            case eGoodsType.Equip:
                // From here on isUpdateUI is not passed along; it serves only the currencies,
                // energies and batteries above.
                AddEquipmentModel(referenceId, count);
                break;
            case eGoodsType.Skin:
                // The count plays no part for skins and skin sets; the id is all that is handed
                // on.
                AddSkin(referenceId);
                break;
            case eGoodsType.SkinSet:
                AddSkinSet(referenceId);
                break;
            case eGoodsType.AwakeningModuleArmor or eGoodsType.AwakeningModuleGear or eGoodsType.AbilityChangeModule:
            case eGoodsType.AwakeningModuleLegend or eGoodsType.SelectableReward or eGoodsType.Paint or eGoodsType.EquipCostume:
            case eGoodsType.FreeGachaCoupon or eGoodsType.SkinCoupon or eGoodsType.EventCoin or eGoodsType.GachaBoardCoin:
                AddInventoryItem(type, referenceId, count);
                break;
            default:
                AddToPlayer(type, referenceId, count);
                break;
        }
    }

    void AddToPlayer(eGoodsType type, int referenceId, int count)
    {
        switch (type)
        {
            // An icon id below 1 matches no case and is dropped.
            case eGoodsType.PIcon when referenceId >= 1:
                player.AddPlayerIcon(referenceId);
                break;
            case eGoodsType.PlayerIconFrame:
                player.AddPlayerIconFrame(referenceId);
                break;
            case eGoodsType.Emoticon:
                player.AddEmoticon((short)referenceId);
                break;
            case eGoodsType.Drone:
                player.AddDrone(referenceId);
                break;
            case eGoodsType.Boost:
                // The id is narrowed to a byte, so it has to lie between 0 and 255.
                player.AddBoost((byte)referenceId, count);
                break;
            case eGoodsType.PeriodPackage:
                player.AddPeriodPackage(referenceId);
                break;
            case eGoodsType.Megaphone:
                // The sum stops at the limit of a ushort: 65,530 and 10 more give 65,535 instead
                // of wrapping round to 4.
                player.ChatAll = ushort.CreateSaturating(player.ChatAll + count);
                break;
            case eGoodsType.UserLevelEXP:
                // Experience updates the display even if the caller of AddGoods passed false, as
                // that flag does not reach this method.
                player.AddLevelExp(count, isUpdateUI: true);
                break;
        }
    }
}
