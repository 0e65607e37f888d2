namespace Engine;

/// <summary>Notes as numbers of semitones, middle C being 60.</summary>
static class Notes
{
    public const float ConcertPitch = 440;
    public const int Octave = 12;

    const int ConcertA = 69;
    const string Scale = "C D EF G A B";

    public static float Hertz(float note) => ConcertPitch * MathF.Pow(2, (note - ConcertA) / Octave);

    /// <summary>Reads a note such as C4, F#3 or Bb5.</summary>
    public static int Parse(string text)
    {
        var step = ParseName(text, out var rest);
        return int.TryParse(rest, out var octave)
            ? step + (octave + 1) * Octave
            : throw new FormatException($"\"{text}\" is no note");
    }

    /// <summary>Reads the name that a note or chord begins with, as semitones above C.</summary>
    public static int ParseName(string text, out string rest)
    {
        var step = text.Length > 0 ? Scale.IndexOf(text[0]) : -1;
        if (step < 0)
            throw new FormatException($"\"{text}\" does not begin with a note");

        var accidental = text[1..] switch { ['#', ..] => 1, ['b', ..] => -1, _ => 0 };
        rest = text[(1 + Math.Abs(accidental))..];
        return step + accidental;
    }
}
