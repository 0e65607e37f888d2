namespace Engine;

/// <summary>A chord that accompaniments take their notes from. In semitones: the root above C, the rest above it.</summary>
readonly record struct Chord(int Root, int Third, int Fifth, int? Seventh)
{
    public static Chord Parse(string text)
    {
        var root = Notes.ParseName(text, out var kind);
        return kind switch
        {
            "" => new(root, 4, 7, null),
            "m" => new(root, 3, 7, null),
            "7" => new(root, 4, 7, 10),
            "m7" => new(root, 3, 7, 10),
            "maj7" => new(root, 4, 7, 11),
            "sus" => new(root, 5, 7, null),
            "dim" => new(root, 3, 6, null),
            _ => throw new FormatException($"\"{text}\" is no chord"),
        };
    }

    /// <summary>The note of a degree, the root being the lowest one that is not below <paramref name="floor"/>.</summary>
    public int Degree(int degree, int floor) => Lift(Root, floor) + degree switch
    {
        1 => 0,
        3 => Third,
        5 => Fifth,
        7 => Seventh ?? Notes.Octave,
        8 or 10 or 12 => Notes.Octave + Degree(degree - 7, floor) - Lift(Root, floor),
        _ => throw new FormatException($"a chord has no degree {degree}"),
    };

    /// <summary>All its notes within the octave above <paramref name="floor"/>, so that chords join smoothly.</summary>
    public int[] Voiced(int floor)
    {
        int[] triad = [Lift(Root, floor), Lift(Root + Third, floor), Lift(Root + Fifth, floor)];
        return Seventh is { } seventh ? [.. triad, Lift(Root + seventh, floor)] : triad;
    }

    static int Lift(int step, int floor) => floor + ((step - floor) % Notes.Octave + Notes.Octave) % Notes.Octave;
}
