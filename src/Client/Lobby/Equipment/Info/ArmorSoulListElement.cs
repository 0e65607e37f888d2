/*
 * Shows one soul as a row of the list, with its design, its carrier and a cover while it isn't
 * made. Set fills it from the inventory's info and can run again on the same row for another soul.
 * The list controller sets the selected mark itself after Set. Describe is static, so that
 * ArmorInfoController can fill its own icon and labels the same way.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>A soul: what it does, whether it is made, and the piece of armour that carries it.</summary>
public sealed class ArmorSoulListElement : Component
{
    /// <summary>Of the place of a soul that has left it for the item.</summary>
    const float AbsentAlpha = 0.3f;

    public Sprite background = null!;
    public Sprite soulIconBack = null!;
    public Sprite soulIcon = null!;
    public Node EquippedInfo = null!;
    public Sprite EquippedIcon = null!;
    public Label nameText = null!;
    public Label descText = null!;
    public Node equippedMark = null!;
    public Node selected = null!;
    public Node canMakeCover = null!;
    public Node cannottMakeCover = null!;

    /// <summary>
    /// Null until Set has run. The list controller finds rows by its Id.
    /// </summary>
    public InventoryModel.ArmorSoulEquippedInfo ArmorSoulinfo { get; private set; } = null!;

    public static void Describe(ArmorSouls soul, Sprite icon, Label name, Label description)
    {
        icon.SpriteName = soul.ResouceName;
        name.Text = GameTextManager.GetText(soul.AbilityNameKey);
        name.Color = EquipmentUtil.GetEquipmentRarityColor((eEquipmentRarity)soul.Rarity, isStrong: true);
        description.Text =
            EquipmentUtil.GetArmorAbilityText((eAbilityType)soul.AbilityType, soul.AbilityTextKey, soul.AbilityValue1, 0);
    }

    /// <param name="isCurrentEquipped">The item for which the list is open carries it.</param>
    public void Set(InventoryModel.ArmorSoulEquippedInfo info, bool isCurrentEquipped)
    {
        // Comes first, because UpdateCoverUI reads it at the end.
        ArmorSoulinfo = info;
        if (ArmorSoulsData.Instance.GetData(info.Id) is { } soul)
            Describe(soul, soulIcon, nameText, descText);

        equippedMark.Active = isCurrentEquipped;
        soulIconBack.Alpha = isCurrentEquipped ? AbsentAlpha : 1;
        // True for a carrier of any kind, this item included, whereas equippedMark is for this
        // item alone.
        EquippedInfo.Active = info.EquippedArmorId > 0;
        background.SpriteName = info.EquippedArmorId > 0 ? "ArmorSoul_Bar_ArmorSoul_Equip" : "ArmorSoul_Bar_ArmorSoul_Normal";
        // Without a carrier the icon keeps its last picture, while EquippedInfo is off.
        if (EquipmentData.Instance.GetData(info.EquippedArmorId) is { } holder)
            ItemPicture.ShowThumbnail(holder, EquippedIcon);

        UpdateCoverUI();
    }

    /// <summary>
    /// A made soul has no cover. One not made gets exactly one of the two, depending on IsCanEquip.
    /// </summary>
    public void UpdateCoverUI() => (canMakeCover.Active, cannottMakeCover.Active) =
        (!ArmorSoulinfo.IsMade && ArmorSoulinfo.IsCanEquip, !ArmorSoulinfo.IsMade && !ArmorSoulinfo.IsCanEquip);
}
