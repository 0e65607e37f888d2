namespace Engine;

/// <summary>What a layer is made of.</summary>
enum Wave
{
    Sine,
    Triangle,
    Saw,
    Square,
    Noise,
}

/// <summary>How a sound is made: layers of its own, and other recipes played at set times.</summary>
sealed record Recipe(string Name)
{
    public List<Layer> Layers { get; init; } = [];

    public List<Cue> Cues { get; init; } = [];

    /// <summary>The loudness of its loudest moment as the ear weighs it, in decibels below full scale.</summary>
    public float Level { get; init; } = -17;

    /// <summary>How much of it comes back from the walls, 0 to 1.</summary>
    public float Room { get; init; } = 0.08f;

    /// <summary>Seconds that the room rings.</summary>
    public float Ring { get; init; } = 0.5f;

    /// <summary>Semitones by which one play may lie above or below another, so that repeating does not grate.</summary>
    public float Vary { get; init; }

    /// <summary>Seconds after which a piece of music begins again; what still rings then sounds over its beginning.</summary>
    public float? Loop { get; init; }
}

/// <summary>The way a recipe is played.</summary>
/// <param name="Note">The frequency in hertz that relative frequencies refer to.</param>
/// <param name="Hold">Seconds for which the note is held, if its layers sustain.</param>
/// <param name="Pitch">Multiplies every frequency.</param>
/// <param name="Stretch">Multiplies every time.</param>
readonly record struct Manner(float Note, float Hold, float Pitch, float Stretch)
{
    public static Manner Plain => new(Notes.ConcertPitch, Hold: 0.2f, Pitch: 1, Stretch: 1);
}

/// <summary>One recipe played inside another.</summary>
readonly record struct Cue(Recipe Recipe, Manner Manner, float At, float Gain, float Pan)
{
    public Manner Within(Manner outer) =>
        Manner with { Pitch = Manner.Pitch * outer.Pitch, Stretch = Manner.Stretch * outer.Stretch };
}

/// <summary>A frequency that glides from one value to another: in hertz, or in multiples of the note played.</summary>
readonly record struct Sweep(float From, float To, bool Relative)
{
    public float At(float progress, Manner manner) =>
        From * MathF.Pow(To / From, progress) * manner.Pitch * (Relative ? manner.Note : 1);
}

/// <summary>A slow or fast wobble: times a second, or a multiple of the layer's frequency, and how far.</summary>
readonly record struct Wobble(float Rate, float Depth);

/// <summary>One wave with its envelope and filters. Times are in seconds.</summary>
sealed record Layer(Wave Wave, Sweep Frequency)
{
    public float At { get; init; }

    public float Gain { get; init; }

    public float Pan { get; init; }

    public float Attack { get; init; }

    public float Decay { get; init; }

    /// <summary>The level that the decay ends at. At 0 the layer rings out, however long the note is held.</summary>
    public float Sustain { get; init; }

    /// <summary>Holds the sustain this long, instead of as long as the note.</summary>
    public float? Hold { get; init; }

    public float Release { get; init; }

    /// <summary>The time that the frequency and the filters take to arrive; the whole layer when null.</summary>
    public float? Glide { get; init; }

    public Sweep? LowPass { get; init; }

    public Sweep? HighPass { get; init; }

    public Sweep? BandPass { get; init; }

    public float Resonance { get; init; }

    /// <summary>Cents between three copies of the wave, which makes one player a section.</summary>
    public float Detune { get; init; }

    public float Drive { get; init; }

    /// <summary>Its depth is in semitones.</summary>
    public Wobble Vibrato { get; init; }

    public Wobble Tremolo { get; init; }

    /// <summary>Frequency modulation that fades with the envelope: whole rates sound like strings, others like metal.</summary>
    public Wobble Modulation { get; init; }

    /// <summary>When it is let go, from its own start and before any stretching.</summary>
    public float Gate(Manner manner) => Sustain > 0 ? Hold ?? manner.Hold : Attack + Decay;

    public float Length(Manner manner) => Gate(manner) + (Sustain > 0 ? Release : 0);
}
