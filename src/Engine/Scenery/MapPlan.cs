namespace Engine;

/// <summary>A prop of a map, where it stands in the world.</summary>
public sealed record MapProp(MeshOrder Order, Vector3 Place, float Yaw, float Size)
{
    public Matrix4x4 Matrix =>
        Matrix4x4.CreateScale(Size) * Matrix4x4.CreateRotationY(Yaw * Maths.ToRadians) * Matrix4x4.CreateTranslation(Place);
}

/// <summary>An effect that stands in a map for good.</summary>
sealed record MapEffect(EffectRecipe Recipe, Vector3 Place, float Yaw, float Size, Color Colour);

/// <summary>A map as its text describes it: light, ground, props and effects, and the lines that it keeps for the game.</summary>
public sealed class MapPlan : IAsset<MapPlan>
{
    internal MapPlan()
    {
    }

    public static IReadOnlyList<string> Extensions { get; } = [".map"];

    public static string Folder => "maps/";

    /// <summary>The side of its square ground, in metres; the origin is its middle.</summary>
    public float Size { get; internal set; }

    public IReadOnlyList<MapProp> Props => PropList;

    /// <summary>
    /// The lines that begin with <c>@</c>, each unread: walls, areas, start places and whatever else is the game's business.
    /// Their places are written like all others, so they go through <see cref="ArtSpace"/>.
    /// </summary>
    public IEnumerable<WordLine> GameLines => GameLineList.Select(line => line.Anew());

    internal Lighting Lighting { get; set; } = Lighting.Studio;

    internal List<GroundPaint> Paints { get; } = [];

    internal List<MapProp> PropList { get; } = [];

    internal List<MapEffect> Effects { get; } = [];

    internal List<WordLine> GameLineList { get; } = [];

    public static MapPlan Read(AssetFile file) => Parse(file.ReadText(), file.FileName);

    /// <exception cref="ContentException">The text is no map.</exception>
    public static MapPlan Parse(string text, string file) => MapReader.Read(text, file);
}
