using Brimzel.Character;
using Brimzel.Design;
using Tolvan;
using TolvanGame;

namespace Client;

/// <summary>Buys a weapon's costumes, where a voucher pays before gems do, and has the hero wear one.</summary>
static class CostumePurchase
{
    /// <summary>0 without a voucher.</summary>
    public static int VouchersFor(GearCostume costume) => ModelCenter.Inventory.CountOf(eGoodsType.EquipCostume, costume.Id);

    /// <summary>Does nothing for a costume that the weapon has. The bought one is worn at once.</summary>
    public static void RequestEquipCostumeBuy(this Component screen, EquipmentModel weapon, GearCostume costume, Action onBought)
    {
        if (weapon.IsHaveCostume(costume.CostumeId))
            return;

        var gems = VouchersFor(costume) > 0 ? 0 : costume.PurchaseCost;
        screen.Send(new EquipCostumeBuyReq { GearCostumeId = costume.Id, UseCash = gems }, _ =>
        {
            var name = GameTextManager.GetText(costume.NameKey);
            Popups.Outcome(GameTextManager.GetText(GameTextTag.shop_purchase_complete, name), isGood: true);
            onBought();
        });
    }

    /// <param name="selCostume">0 for the weapon's own look.</param>
    public static void ReuqestEquipCostumeChange(this Component screen, EquipmentModel weapon, int selCostume, Action onWorn)
    {
        var slot = ModelCenter.Player.CurrentHero!.SelSlot;
        if (weapon.GetSelectCostume(slot) == selCostume)
            return;

        screen.Send(new EquipCostumeChangeReq { EquipId = weapon.Id, SelCostume = (byte)selCostume, SelSlot = slot }, _ => onWorn());
    }
}
