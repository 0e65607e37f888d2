namespace Engine;

/// <summary>One run of a sound. Without a sound card it is silent, but lasts just as long.</summary>
public sealed class Playing
{
    volatile bool ended;

    internal Playing(Sound sound, Speaker? speaker, float pitch)
    {
        Sound = sound;
        Speaker = speaker;
        Pitch = pitch;
        sound.Prepare();
        Samples = sound.Samples;
    }

    public Sound Sound { get; }

    public float Volume { get; set; }

    /// <summary>The speed it runs at: 2 is an octave higher and half as long.</summary>
    public float Pitch { get; }

    /// <summary>Switched off on the way, the sound runs to its end once more.</summary>
    public bool Loop { get; set; }

    public bool IsPaused { get; private set; }

    /// <summary>Whether it has run out or was stopped. A paused sound has not ended.</summary>
    public bool HasEnded => ended;

    public bool IsPlaying => !ended && !IsPaused;

    internal Speaker? Speaker { get; }

    /// <summary>Null when it began without a sound card.</summary>
    internal Task<short[]>? Samples { get; }

    /// <summary>Seconds into the sound. The mixer moves it on when there is a sound card, the clock when there is none.</summary>
    internal double Position { get; set; }

    /// <summary>How much of it reaches the left and the right ear from where it stands.</summary>
    internal Vector2 Reach { get; set; } = Vector2.One;

    /// <summary>What is left of its volume beside other runs of the same sound.</summary>
    internal float Share { get; set; } = 1;

    internal Vector2 Gain => Reach * (Volume * Share);

    /// <summary>The gains that the mixer used last. It glides from there, because a jump would click.</summary>
    internal Vector2? Heard { get; set; }

    public void Stop() => ended = true;

    public void Pause() => IsPaused = !ended;

    public void Resume() => IsPaused = false;

    internal void Advance(double seconds)
    {
        Position += seconds * Pitch;
        if (Position < Sound.Length)
            return;

        if (Loop)
            Position %= Sound.Length;
        else
            Stop();
    }
}
