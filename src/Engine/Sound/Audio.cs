namespace Engine;

/// <summary>All that sounds at the moment.</summary>
public static class Audio
{
    const float LowestPitch = 0.05f;

    /// <summary>Runs of one sound that begin within so many seconds are heard as one.</summary>
    const float Together = 0.08f;

    static readonly List<Playing> Running = [];

    static Audio() => Game.OnReset(() =>
    {
        Running.ForEach(playing => playing.Stop());
        Running.Clear();
        Paused = false;
    });

    /// <summary>Holds every sound where it is.</summary>
    public static bool Paused { get; set; }

    /// <summary>Where sound goes; null without a sound card.</summary>
    internal static Mixer? Mixer { get; set; }

    internal static IReadOnlyList<Playing> All => Running;

    /// <summary>The direction in the world that is on the player's right.</summary>
    internal static Vector3 Right => Camera.Main?.Node.Right ?? Vector3.UnitX;

    /// <summary>Plays a flat sound that belongs to no node.</summary>
    public static Playing Play(Sound sound, float volume = 1, float pitch = 1, bool loop = false) =>
        Start(sound, null, volume, pitch, loop);

    internal static Playing Start(Sound sound, Speaker? speaker, float volume, float pitch, bool loop)
    {
        var playing = new Playing(sound, speaker, MathF.Max(pitch * sound.NextPitch(), LowestPitch))
        {
            Volume = volume,
            Loop = loop,
            Reach = speaker?.Reach() ?? Vector2.One,
        };
        if (!loop)
            playing.Share = ShareOf(playing);

        Running.Add(playing);
        Mixer?.Add(playing);
        return playing;
    }

    internal static void Step()
    {
        Running.RemoveAll(static playing => playing.HasEnded);
        foreach (var playing in Running)
        {
            if (playing.Speaker is { } speaker)
                playing.Reach = speaker.Reach();

            if (playing.IsPlaying && !Paused && (Mixer is null || playing.Samples is null))
                playing.Advance(Time.RealDelta);
        }
    }

    /// <summary>A blow that hits six heroes must not be six times as loud: each run yields to those that have just begun.</summary>
    static float ShareOf(Playing playing)
    {
        var others = 0f;
        foreach (var other in Running)
        {
            if (other.Sound == playing.Sound && other.IsPlaying && other.Position < Together)
                others += other.Gain.Length();
        }

        var own = playing.Gain.Length();
        return others > 0 ? MathF.Pow(own / (own + others), 2) : 1;
    }
}
