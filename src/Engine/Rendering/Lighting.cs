namespace Engine;

/// <summary>The sun, sky, edge light and fog of a place. Colours are amounts of light, their strength included.</summary>
sealed record Lighting
{
    /// <summary>For models that stand in no map: among widgets, and on the pictures of items.</summary>
    public static Lighting Studio { get; } = new();

    public Vector3 ToSun { get; init; } = SunAt(yaw: -35, pitch: 42);

    public Vector3 Sun { get; init; } = new(2.1f, 1.65f, 1.09f);

    /// <summary>The distances from the y axis between which the sun fades.</summary>
    public Vector2 Pool { get; init; } = new(1000, 2000);

    public Vector3 Sky { get; init; } = new(.23f, .35f, .46f);

    public Vector3 Earth { get; init; } = new(.17f, .13f, .09f);

    public Vector3 Rim { get; init; } = new(.86f, 1.79f, 2.2f);

    /// <summary>Light from the eye, on actors only.</summary>
    public float Fill { get; init; } = .3f;

    public Vector3 Fog { get; init; } = new(.028f, .075f, .098f);

    /// <summary>The sky well above the horizon.</summary>
    public Vector3 High { get; init; } = new(.007f, .022f, .033f);

    /// <summary>The distances from the eye between which the fog closes.</summary>
    public Vector2 FogRange { get; init; } = new(1000, 2000);

    /// <summary>This lighting changed by a line of a map, or null if the line is about something else.</summary>
    public Lighting? With(string keyword, WordLine line) => keyword switch
    {
        "sun" => this with { ToSun = SunAt(line.Number(), line.Number()), Sun = Light(line), Pool = line.Pair() },
        "sky" => this with { Sky = Light(line), Earth = Light(line) },
        "rim" => this with { Rim = Light(line), Fill = line.Number() },
        "fog" => this with { Fog = line.Colour().Light, High = line.Colour().Light, FogRange = line.Pair() },
        _ => null,
    };

    static Vector3 Light(WordLine line) => line.Colour().Light * line.Number();

    static Vector3 SunAt(float yaw, float pitch) => Vector3.UnitZ.Turned(ArtSpace.Turn(new Vector3(-pitch, yaw, 0)));
}
