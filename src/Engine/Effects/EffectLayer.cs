namespace Engine;

/// <summary>The shapes of which effects are made; the first three lie on the ground, the others face the camera.</summary>
enum LayerKind { Ring, Disc, Lane, Glow, Star, Sparks, Puffs, Slash, Hoop, Beam, Spikes, Motes, Chunks }

/// <summary>One line of an effect: a shape in one colour that grows from one radius to another while it fades.</summary>
/// <param name="Colour">Null for the colour of whoever plays it.</param>
sealed record EffectLayer(LayerKind Kind, Vector3? Colour, float FromRadius, float ToRadius)
{
    /// <summary>Seconds; 0 lasts as long as the effect is shown.</summary>
    public float Life { get; init; }

    public float Delay { get; init; }

    public bool Loops { get; init; }

    public bool IsSteady { get; init; }

    public bool Adds { get; init; }

    /// <summary>Keeps its heading when its node turns.</summary>
    public bool IsUnturned { get; init; }

    /// <summary>Its width is in metres, however its node is scaled.</summary>
    public bool IsThin { get; init; }

    public float Alpha { get; init; } = 1;

    public float Width { get; init; } = .06f;

    public int Count { get; init; } = 16;

    public float Span { get; init; } = 360;

    /// <summary>Degrees a second.</summary>
    public float Spin { get; init; }

    /// <summary>Metres over its life.</summary>
    public float Rise { get; init; }

    /// <summary>Metres: of a beam and of spikes, and how far motes climb.</summary>
    public float Height { get; init; }

    /// <summary>Degrees by which its pieces are turned from the start.</summary>
    public float Turn { get; init; }

    /// <summary>Degrees by which its pieces are turned further at most, either way, by chance each time it is played.</summary>
    public float Tilt { get; init; }

    /// <summary>Metres by which it is drawn nearer to the camera, to be seen before the body in which it happens.</summary>
    public float Near { get; init; }

    public float Core { get; init; } = 1;

    public float Brim { get; init; } = 1;

    /// <summary>In the world's handedness.</summary>
    public Vector3 At { get; init; }

    /// <summary>No part of it is ever further from the effect's origin.</summary>
    public float Reach => At.Length() + MathF.Max(FromRadius, ToRadius) + MathF.Abs(Rise) + MathF.Abs(Height) + 5 * Width;

    public static EffectLayer Read(WordLine line)
    {
        var kind = line.Choice<LayerKind>();
        var layer = new EffectLayer(kind, line.Take("team") ? null : line.Colour().Shown, line.Number(), line.Number());
        while (line.HasMore)
        {
            layer = line.Word() switch
            {
                "life" => layer with { Life = line.Number() },
                "delay" => layer with { Delay = line.Number() },
                "loop" => layer with { Loops = true },
                "steady" => layer with { IsSteady = true },
                "add" => layer with { Adds = true },
                "unturned" => layer with { IsUnturned = true },
                "thin" => layer with { IsThin = true },
                "alpha" => layer with { Alpha = line.Number() },
                "width" => layer with { Width = line.Number() },
                "count" => layer with { Count = line.Whole(1, 256) },
                "span" => layer with { Span = line.Number() },
                "spin" => layer with { Spin = line.Number() },
                "rise" => layer with { Rise = line.Number() },
                "height" => layer with { Height = line.Number() },
                "turn" => layer with { Turn = line.Number() },
                "tilt" => layer with { Tilt = line.Number() },
                "near" => layer with { Near = line.Number() },
                "core" => layer with { Core = line.Number() },
                "brim" => layer with { Brim = line.Number() },
                "at" => layer with { At = ArtSpace.ToWorld(line.Triple()) },
                var word => throw line.Unknown(word),
            };
        }

        return layer;
    }

    /// <summary>How far through its life it is at that age of the effect, from 0 to 1; null before and after.</summary>
    public float? ProgressAt(float age)
    {
        if (age < Delay)
            return null;

        var lives = Life > 0 ? (age - Delay) / Life : 0;
        return Loops ? lives % 1 : lives < 1 ? lives : null;
    }
}
