namespace Engine;

/// <summary>A prop of a map, where it stands in the world.</summary>
public sealed record MapProp(MeshOrder Order, Vector3 Place, float Yaw, float Size)
{
    public Matrix4x4 Matrix =>
        Matrix4x4.CreateScale(Size) * Matrix4x4.CreateRotationY(Yaw * Maths.ToRadians) * Matrix4x4.CreateTranslation(Place);

    /// <summary>One of many that chance has strewn about.</summary>
    public bool IsScattered { get; init; }
}

/// <summary>A place of a map whose meaning is the game's business: a start place, a chest, a bush.</summary>
public sealed record MapMark(string Name, Vector3 Place, float Yaw, IReadOnlyList<float> Values)
{
    public float Value(int index, float fallback = 0) => index < Values.Count ? Values[index] : fallback;
}

/// <summary>A disc of the ground when it has a radius, else a turned rectangle.</summary>
public readonly record struct MapShape(Vector3 Place, float Yaw, Vector2 Size, float Radius)
{
    internal Footprint Footprint => Radius > 0
        ? Footprint.Circle(Place, Radius, 0)
        : Footprint.Box(Vector3.Zero, Size.OnGround() / 2,
            Matrix4x4.CreateRotationY(Yaw * Maths.ToRadians) with { Translation = Place });
}

/// <summary>Something of a map that nobody walks through; nobody sees through an opaque one either.</summary>
public sealed record MapSolid(MapShape Shape, bool IsOpaque);

/// <summary>A stretch of walkable ground with its area bits.</summary>
public sealed record MapArea(MapShape Shape, int Bits);

/// <summary>An effect that stands in a map for good.</summary>
sealed record MapEffect(EffectRecipe Recipe, Vector3 Place, float Yaw, float Size, Color Colour);

/// <summary>A map as its text describes it: light, ground, props and effects, walls, walkable areas and the game's marks.</summary>
public sealed class MapPlan : IAsset<MapPlan>
{
    readonly Lazy<MapCell[]> cells;
    readonly Lazy<Shore> shore;

    internal MapPlan() => (cells, shore) = (new(() => MapCell.BuildAll(this)), new(() => new Shore(Paints)));

    public static IReadOnlyList<string> Extensions { get; } = [".map"];

    public static string Folder => "maps/";

    /// <summary>The side of its square ground, in metres; the origin is its middle.</summary>
    public float Size { get; internal set; }

    public IReadOnlyList<MapProp> Props => PropList;

    /// <summary>What the lines that begin with <c>@</c> have placed, in their order.</summary>
    public IReadOnlyList<MapMark> Marks => MarkList;

    public IReadOnlyList<MapSolid> Solids => SolidList;

    /// <summary>Where one can walk; later areas lie over earlier ones.</summary>
    public IReadOnlyList<MapArea> Areas => AreaList;

    /// <summary>Built once, for all that show this map.</summary>
    internal MapCell[] Cells => cells.Value;

    internal Lighting Lighting { get; set; } = Lighting.Studio;

    internal List<GroundPaint> Paints { get; } = [];

    internal List<MapProp> PropList { get; } = [];

    internal List<MapEffect> Effects { get; } = [];

    internal List<MapMark> MarkList { get; } = [];

    internal List<MapSolid> SolidList { get; } = [];

    internal List<MapArea> AreaList { get; } = [];

    public static MapPlan Read(AssetFile file) => Parse(file.ReadText(), file.FileName);

    /// <exception cref="ContentException">The text is no map.</exception>
    public static MapPlan Parse(string text, string file) => MapReader.Read(text, file);

    /// <summary>Whether open water lies there.</summary>
    public bool IsWater(Vector3 place) => shore.Value.DepthAt(ArtSpace.ToWorld(place).XZ()) > 0;

    /// <summary>Builds the meshes now, on any thread, unless nothing will ever be drawn.</summary>
    public void Prepare()
    {
        if (Gpu.IsPresent)
            _ = Cells;
    }
}
