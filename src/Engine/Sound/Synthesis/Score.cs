namespace Engine;

/// <summary>Turns the "play" lines of one recipe into cues. With a tempo, it counts in bars of four beats.</summary>
sealed class Score(float? tempo)
{
    const float DefaultStep = 0.1f;
    const float SoftHit = 0.5f;
    const float Tolerance = 0.001f;

    /// <summary>The chords of each bar, which share it evenly; they begin again when they run out.</summary>
    readonly List<Chord[]> chords = [];

    readonly Dictionary<string, List<string>> tunes = [];

    /// <summary>The seconds of a bar; without a tempo, times are plain seconds.</summary>
    public float Unit { get; } = 4 * 60 / tempo ?? 1;

    public void AddChords(IEnumerable<string> bars) =>
        chords.AddRange(bars.Select(bar => bar.Split(',').Select(Chord.Parse).ToArray()));

    public void AddTune(string name, List<string> notes) => tunes[name] = notes;

    public void Play(RecipeLine line, Recipe voice, List<Cue> cues)
    {
        var step = line.Positive("step") ?? DefaultStep;
        var steps = Steps(line.Tail.SelectMany(token => tunes.GetValueOrDefault(token) ?? [token]), step);
        var (start, count) = StretchOf(line, steps.Count, step);
        var floor = Notes.Parse(line.Text("from") ?? "C3");
        var shift = line.Number("shift") ?? 0;
        var gain = line.Number("gain") ?? 1;
        var swell = line.Number("to") ?? gain;
        var pan = line.Number("pan") ?? 0;
        var legato = line.Positive("legato") ?? 0.9f;
        var swing = line.Number("swing") ?? 0;

        for (var index = 0; index < count; index++)
        {
            var token = steps[index % steps.Count];
            if (token is "." or "-")
                continue;

            var seconds = HeldSteps(steps, index, count) * step * Unit * legato;
            var at = start + (index + index % 2 * swing) * step;
            var strength = float.Lerp(gain, swell, (float)index / count) * (token == "o" ? SoftHit : 1);
            foreach (var note in token.Split('+').SelectMany(part => NotesOf(part, at, floor)))
            {
                var manner = Manner.Plain with { Note = Notes.Hertz(note + shift), Hold = seconds };
                cues.Add(new Cue(voice, manner, at * Unit, strength, pan));
            }
        }
    }

    /// <summary>Drops the bar lines, having checked that each stands at the end of a bar.</summary>
    static List<string> Steps(IEnumerable<string> tokens, float step)
    {
        var steps = new List<string>();
        var bars = 0;
        foreach (var token in tokens)
        {
            if (token != "|")
                steps.Add(token);
            else if (MathF.Abs(steps.Count * step - ++bars) > Tolerance)
                throw new FormatException($"bar {bars} of this line has too many or too few steps");
        }

        return steps.Count > 0 ? steps : throw new FormatException("there are no notes after the colon");
    }

    /// <summary>When the line begins, and how many steps it plays: as many as are written, or as fill its bars.</summary>
    static (float Start, int Count) StretchOf(RecipeLine line, int written, float step)
    {
        var start = line.Number("at") ?? 0;
        var count = written * (int)(line.Positive("times") ?? 1);
        if (line.Text("bars")?.Split('-') is not { } bars)
            return (start, count);

        var first = RecipeLine.ParseNumber(bars[0]) - 1;
        return (first, (int)MathF.Round((RecipeLine.ParseNumber(bars[^1]) - first) / step));
    }

    /// <summary>How long the note of a step lasts: each "-" behind it holds it for one step more.</summary>
    static int HeldSteps(List<string> steps, int index, int count)
    {
        var held = 1;
        while (index + held < count && steps[(index + held) % steps.Count] == "-")
            held++;

        return held;
    }

    int[] NotesOf(string token, float at, int floor) => token switch
    {
        "x" or "o" => [Notes.Parse("A4")],
        "*" => ChordAt(at).Voiced(floor),
        _ when int.TryParse(token, out var degree) => [ChordAt(at).Degree(degree, floor)],
        _ => [Notes.Parse(token)],
    };

    Chord ChordAt(float at)
    {
        if (chords.Count == 0)
            throw new FormatException("degrees need a \"chords\" line above them");

        at += Tolerance;
        var bar = chords[(int)at % chords.Count];
        return bar[(int)(at % 1 * bar.Length)];
    }
}
