/// <summary>A named colour that an effect can take.</summary>
public sealed record EffectColor(Color effectColor, string colorName = "null");

/// <summary>Recolours an effect's particles with one of a list of colours.</summary>
public sealed class EffectColorChange : Component
{
    public Color colorA;
    public List<EffectColor> effectColorList = [];
    public int selectedIndex;

    /// <summary>The list as a layout writes it.</summary>
    public Color[] Colors
    {
        get => [.. effectColorList.Select(entry => entry.effectColor)];
        set => effectColorList = [.. value.Select(color => new EffectColor(color))];
    }

    /// <summary>Unless the layout names them: all at and below its node.</summary>
    public List<Particles> ColorChangeParticle { get => field ??= Node.All<Particles>(); set; }

    public void SelectColor(int colorIndex)
    {
        if (colorIndex < 0 || colorIndex >= effectColorList.Count)
            return;

        selectedIndex = colorIndex;
        colorA = effectColorList[colorIndex].effectColor;
        ColorChange();
    }

    public void ColorChange()
    {
        foreach (var particles in ColorChangeParticle)
            particles.TakeHueOf(colorA);
    }

    protected override void OnStart() => SelectColor(selectedIndex);
}
