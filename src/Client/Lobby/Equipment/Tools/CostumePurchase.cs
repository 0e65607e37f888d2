using Brimzel.Character;
using Brimzel.Design;
using Tolvan;
using TolvanGame;

namespace Client;

/// <summary>Buys a weapon's costume: a voucher for it pays before gems do.</summary>
static class CostumePurchase
{
    /// <summary>0 without a voucher.</summary>
    public static int VouchersFor(GearCostume costume) => ModelCenter.Inventory.CountOf(eGoodsType.EquipCostume, costume.Id);

    /// <summary>Does nothing for a costume that the weapon has. The bought one is worn at once.</summary>
    public static void BuyCostume(this Component screen, EquipmentModel weapon, GearCostume costume, Action onBought)
    {
        if (weapon.IsHaveCostume(costume.CostumeId))
            return;

        var request = new EquipCostumeBuyReq
        {
            GearCostumeId = costume.Id,
            UseCash = VouchersFor(costume) > 0 ? 0 : costume.PurchaseCost,
        };
        screen.Send(request, _ =>
        {
            var name = GameTextManager.GetText(costume.NameKey);
            Popups.Outcome(GameTextManager.GetText(GameTextTag.shop_purchase_complete, name), isGood: true);
            onBought();
        });
    }
}
