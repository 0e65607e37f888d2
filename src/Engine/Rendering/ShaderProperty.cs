namespace Engine;

/// <summary>The numbers by which the properties of materials are known, and the values that all materials share.</summary>
public static class ShaderProperty
{
    static readonly Dictionary<string, int> Ids = [];

    internal static readonly int Color = Id("_Color");
    internal static readonly int Flash = Id("_Flash");
    internal static readonly int RimColor = Id("_Rim_Color");
    internal static readonly int RimRange = Id("_Rim_Range");
    internal static readonly int MatRim = Id("_MatRim");
    internal static readonly int RimFactor = Id("_RimFactor");
    internal static readonly int Disappear = Id("_Disappear");
    internal static readonly int Cloaking = Id("_Cloaking");
    internal static readonly int Halo = Id("_Halo");
    internal static readonly int HiddenColor = Id("_Hidden_Color");
    internal static readonly int Flow = Id("_Flow");
    internal static readonly int SubFlow = Id("_SubFlow");
    internal static readonly int ShineOpacity = Id("_ShineOpacity");
    internal static readonly int GlowColor = Id("_Glow_Main_Color");
    internal static readonly int RadialGage = Id("_RadialGage");
    internal static readonly int GlobalTime = Id("_GlobalTime");

    static ShaderProperty() => Game.OnReset(Globals.Clear);

    /// <summary>What holds where neither renderer nor material says otherwise.</summary>
    public static PropertyValues Globals { get; } = new();

    /// <summary>The same number, from 0 up, for the same name, whether or not any shader knows it.</summary>
    public static int Id(string name)
    {
        if (!Ids.TryGetValue(name, out var id))
            Ids[name] = id = Ids.Count;

        return id;
    }
}
