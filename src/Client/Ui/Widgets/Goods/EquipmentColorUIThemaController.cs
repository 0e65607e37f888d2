/// <summary>Colours the names of equipment by their rarity; a legend's name shimmers.</summary>
public sealed class EquipmentColorUIThemaController : SingletonBehaviour<EquipmentColorUIThemaController>
{
    public EquipmentColorUIThema basic { get; set; } = new(eEquipmentRarity.Basic, [GameConfig.BASICCOLOR_STRONG]);

    public EquipmentColorUIThema normal { get; set; } = new(eEquipmentRarity.Normal, [GameConfig.NORMALCOLOR]);

    public EquipmentColorUIThema rare { get; set; } = new(eEquipmentRarity.Rare, [GameConfig.RARECOLOR_STRONG]);

    public EquipmentColorUIThema epic { get; set; } = new(eEquipmentRarity.Epic, [GameConfig.EPICCOLOR]);

    public EquipmentColorUIThema legend { get; set; } =
        new(eEquipmentRarity.Legend, [Color.FromBytes(255, 90, 77), Color.FromBytes(255, 194, 184)]);

    /// <summary>The light that sweeps over the frame of a legend's card.</summary>
    public WidgetMaterial legend_Material { get; set; } = WidgetMaterial.Sweep;

    /// <returns>Null for an unknown rarity, which leaves the widget as it is.</returns>
    public UIWidgetColorChanger? SetColorChanger(Widget widget, eEquipmentRarity rarity, float duration = 1)
    {
        if (new[] { basic, normal, rare, epic, legend }.ElementAtOrDefault((int)rarity) is not { } theme)
            return null;

        var changer = widget.Node.Ensure<UIWidgetColorChanger>();
        if (theme.colors.Count == 0)
            return changer;

        changer.Set(theme, duration);
        if (theme.colors.Count > 1)
            changer.Play();
        else
            changer.Stop();

        return changer;
    }
}
