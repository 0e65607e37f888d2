namespace Engine;

/// <summary>A closed line of points, or one row of a sheet, and the bone it is measured from if not the part's own.</summary>
sealed record Ring(Vector3[] Points, string? Bone = null);

/// <summary>How the rings of a part are joined.</summary>
enum Skin
{
    /// <summary>Quads, closed by a lid at each end.</summary>
    Capped,

    /// <summary>Like <see cref="Capped"/>, but in triangles that each have their own slope.</summary>
    Faceted,

    /// <summary>Quads, the last ring joined to the first.</summary>
    Looped,

    /// <summary>Quads between open rows, seen from both sides.</summary>
    Sheet,
}

/// <summary>One line of a model: rings joined by faces, with its colours and the places of its copies.</summary>
sealed record ModelPart(Ring[] Rings, Skin Skin)
{
    /// <summary>From the rings' space to the bone's, as written; one for each copy.</summary>
    public Matrix4x4[] Copies { get; init; } = [];

    public WordLine? Source { get; init; }

    public string? Bone { get; init; }

    public Slot Slot { get; init; }

    public int LowestTier { get; init; } = ModelStyle.LowestTier;

    public int HighestTier { get; init; } = ModelStyle.HighestTier;

    public string Colour { get; init; } = "";

    /// <summary>For the faces that look up.</summary>
    public string TopColour { get; init; } = "";

    public bool IsSoft { get; init; }

    public float Sway { get; init; }
}
