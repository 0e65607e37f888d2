namespace Engine;

/// <summary>Stands in for a film: a still picture that is shown for a set time.</summary>
public sealed class Video(string name, Func<Texture?> still, float seconds)
{
    double endsAt = double.NegativeInfinity;

    /// <summary>What to show while it plays; null until it is prepared.</summary>
    public Texture? Picture { get; private set; }

    public bool IsPrepared => Picture is not null;

    public bool IsPlaying => Time.Real < endsAt;

    /// <summary>Raised with the reason when it cannot be prepared.</summary>
    public Signal<string> Failed { get; } = new();

    /// <summary>In the next frame it is either prepared or has failed.</summary>
    public void Prepare() => Dispatcher.Post(() =>
    {
        Picture = still();
        if (Picture is null)
            Failed.Raise($"There is no picture \"{name}\".");
    });

    public void Play()
    {
        if (IsPrepared)
            endsAt = Time.Real + seconds;
    }

    public void Stop() => endsAt = double.NegativeInfinity;
}
