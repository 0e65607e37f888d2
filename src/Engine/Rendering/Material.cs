namespace Engine;

/// <summary>The ways in which a mesh can be drawn; <c>content/shaders/world/README.md</c> lists the properties of each.</summary>
public enum Shading
{
    /// <summary>In the light of the map, with edge light, flash, dissolve and cloaking.</summary>
    Lit,

    /// <summary>In its own colours, unlit and translucent.</summary>
    Flat,

    /// <summary>A ring on a square that fills like a clock.</summary>
    Gauge,

    /// <summary>Not drawn itself: while one is shown, the ground outside it has no sun.</summary>
    Sight,

    /// <summary>For <see cref="Camera.Filter"/>: the picture fades to a colour with its depth.</summary>
    Haze,
}

/// <summary>How a mesh is drawn, with the values that all its renderers start from.</summary>
public sealed class Material(Shading shading)
{
    public Shading Shading => shading;

    public PropertyValues Values { get; } = new();

    /// <summary>A new material from its shading and values: <c>gauge _Color jade _RadialGage .5</c>.</summary>
    /// <remarks>A number after a colour is its opacity.</remarks>
    /// <exception cref="ContentException">The words are no material.</exception>
    public static Material Parse(string words)
    {
        var line = new WordLine(words, $"material '{words}'");
        var material = new Material(line.Choice<Shading>());
        while (line.HasMore)
        {
            var name = line.Word();
            if (name.EndsWith("Color", StringComparison.Ordinal))
                material.Values.Set(ShaderProperty.Id(name), new Vector4(line.Colour().Shown, line.NumberOr(1)));
            else
                material.Values.Set(ShaderProperty.Id(name), line.Number());
        }

        return material;
    }
}
