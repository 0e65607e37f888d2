using Brimzel.Character;

/// <summary>A piece of armour in full, beside the worn one or, for a worn legend, beside the souls that it can carry.</summary>
public sealed class ArmorInfoPopup : ItemInfoPopup
{
    const float Height = 592;

    /// <summary>Of a half without the place for a soul at its foot.</summary>
    const float LowHeight = 492;

    public ArmorSoulListController armorSoulListController = null!;
    public PopupWindow armorSoulInfoPopup = null!;

    bool OffersSouls => IsUseArmorSoulListController && WornBeside == null && DefaultView == eDefaultView.Right
        && IsLegend(Item) && Item.ArmorData is { ArmorSoulCount: > 0 };

    public void OpenArmorSoulInfoPopup() => armorSoulInfoPopup.Open(null, this);

    /// <summary>Another soul has come into the item, or out of it.</summary>
    public void UpdateArmorSoul() => rightController.UpdateUI();

    protected override void Redraw()
    {
        base.Redraw();
        foreach (var half in (ItemInfoController[])[leftController, rightController])
            half.Node.Get<Widget>()!.Height = IsLegend(Item) || IsLegend(WornBeside) ? Height : LowHeight;

        armorSoulListController.Node.Active = OffersSouls;
        if (OffersSouls)
            armorSoulListController.Set(Item);
    }

    static bool IsLegend(EquipmentModel? item) => item is not null && EquipmentData.IsLegend(item.EquipmentData);
}
