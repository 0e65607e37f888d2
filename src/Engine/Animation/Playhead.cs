namespace Engine;

/// <summary>A place in a clip that moves on from mark to mark, so that no frame is long enough to pass one over.</summary>
struct Playhead(Clip clip)
{
    int rounds;
    int nextMark;

    public readonly Clip Clip => clip;

    /// <summary>Seconds into the present round.</summary>
    public float Time { get; private set; }

    /// <summary>The share of the clip that has been played; it counts on past 1.</summary>
    public readonly float Progress => rounds + Time / clip.Length;

    /// <summary>A clip that does not loop has reached its end, and its last mark has been taken.</summary>
    public readonly bool HasEnded => !clip.Loops && Time >= clip.Length && nextMark == clip.Marks.Count;

    /// <summary>Moves on, but no further than to the next mark or the clip's end.</summary>
    /// <returns>The seconds that were used.</returns>
    public float Advance(float seconds)
    {
        if (clip.Loops && Time >= clip.Length)
            (Time, nextMark, rounds) = (0, 0, rounds + 1);

        var stop = nextMark < clip.Marks.Count ? clip.Marks[nextMark].Time : Time < clip.Length ? clip.Length : float.MaxValue;
        var used = MathF.Min(seconds, stop - Time);
        Time = used < seconds ? stop : MathF.Min(Time + seconds, stop);
        return used;
    }

    /// <summary>Takes the next mark if its time has come.</summary>
    public bool TakeDue(out ClipMark mark)
    {
        var due = nextMark < clip.Marks.Count && clip.Marks[nextMark].Time <= Time;
        mark = due ? clip.Marks[nextMark++] : default;
        return due;
    }
}
