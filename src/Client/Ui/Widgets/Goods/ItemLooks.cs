using Brimzel.Design;

namespace Client;

/// <summary>Tells by colours, signs and lights what kind of item something is.</summary>
static class ItemLooks
{
    const float ShimmerTime = 1;

    public static void ShowRarity(this Widget widget, eEquipmentRarity rarity) =>
        EquipmentColorUIThemaController.Instance.SetColorChanger(widget, rarity, ShimmerTime);

    /// <summary>Gives the widget this one colour, also when it shimmered for a legend before.</summary>
    public static void ShowPlain(this Widget widget, Color color)
    {
        widget.Node.Get<UIWidgetColorChanger>()?.Stop();
        widget.Color = color;
    }

    public static void ShowWeaponKind(this Sprite sign, Equipment weapon)
    {
        sign.SpriteName = EquipmentUtil.GetCategoryIconSpriteName(eEquipType.Weapon, weapon.EquipmentCategory) + "_02";
        sign.ShowRarity((eEquipmentRarity)weapon.Rarity);
    }

    /// <summary>Shows the lights of one grade, of the other, or neither.</summary>
    public static void ShowAwakening(eEquipmentAwakening? grade, Node normal, Node great) =>
        (normal.Active, great.Active) = (grade == eEquipmentAwakening.Normal, grade == eEquipmentAwakening.Great);
}
