using Brimzel.Design;

namespace Client;

/// <summary>Gives names and signs on the battle screen the colour of an item's rarity.</summary>
static class RarityLooks
{
    const float ShimmerTime = 1;

    public static void ShowRarity(this Widget widget, eEquipmentRarity rarity) =>
        EquipmentColorUIThemaController.Instance.SetColorChanger(widget, rarity, ShimmerTime);

    public static void ShowWeaponKind(this Sprite sign, Equipment weapon)
    {
        sign.SpriteName = EquipmentUtil.GetCategoryIconSpriteName(eEquipType.Weapon, weapon.EquipmentCategory) + "_02";
        sign.ShowRarity((eEquipmentRarity)weapon.Rarity);
    }
}
