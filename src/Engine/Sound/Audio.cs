namespace Engine;

/// <summary>All that sounds at the moment.</summary>
public static class Audio
{
    const float LowestPitch = 0.05f;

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

    /// <summary>The direction in the world that is on the player's right.</summary>
    internal static Vector3 Right => Camera.Main?.Node.Right ?? Vector3.UnitX;

    /// <summary>Plays a flat sound that belongs to no node.</summary>
    public static Playing Play(Sound sound, float volume = 1, float pitch = 1, bool loop = false) =>
        Start(sound, null, volume, pitch, loop);

    internal static Playing Start(Sound sound, Speaker? speaker, float volume, float pitch, bool loop)
    {
        var playing = new Playing(sound, speaker, MathF.Max(pitch, LowestPitch))
        {
            Volume = volume,
            Loop = loop,
            Reach = speaker?.Reach() ?? Vector2.One,
        };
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
}
