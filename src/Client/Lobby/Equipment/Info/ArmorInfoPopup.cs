/// <summary>A piece of armour in full, beside the worn one or, for a worn legend, beside the souls that it can carry.</summary>
public sealed class ArmorInfoPopup : ItemInfoPopup
{
    public ArmorSoulListController armorSoulListController = null!;
    public PopupWindow armorSoulInfoPopup = null!;

    bool OffersSouls => IsUseArmorSoulListController && WornBeside == null && DefaultView == eDefaultView.Right
        && Item is { EquipmentData.Rarity: (int)eEquipmentRarity.Legend, ArmorData.ArmorSoulCount: > 0 };

    public void OpenArmorSoulInfoPopup() => armorSoulInfoPopup.Open(null, this);

    /// <summary>Another soul has come into the item, or out of it.</summary>
    public void UpdateArmorSoul() => rightController.UpdateUI();

    protected override void Redraw()
    {
        base.Redraw();
        armorSoulListController.Node.Active = OffersSouls;
        if (OffersSouls)
            armorSoulListController.Set(Item);
    }
}
