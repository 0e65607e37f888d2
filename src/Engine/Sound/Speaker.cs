namespace Engine;

/// <summary>One channel of sound on a node: a new sound cuts the one before, and hiding the node cuts it too.</summary>
public sealed class Speaker : Component
{
    /// <summary>How far to one side a placed sound can lean; all the way would hurt in headphones.</summary>
    const float WidestPan = 0.6f;

    static Speaker() => Game.OnReset(() => Ears = null);

    /// <summary>Where placed sounds are heard from. Without ears they sound flat.</summary>
    public static Node? Ears { get; set; }

    /// <summary>Whether it fades with its distance from the ears, or is heard the same everywhere.</summary>
    public bool Placed { get; set; }

    /// <summary>A placed sound is full up to this distance and fades linearly to nothing at <see cref="Far"/>.</summary>
    public float Near { get; set; } = 3;

    public float Far { get; set; } = 5;

    /// <summary>What it plays, or played last.</summary>
    public Playing? Current { get; private set; }

    public bool IsPlaying => Current is { IsPlaying: true };

    public Playing Play(Sound sound, float volume = 1, float pitch = 1, bool loop = false)
    {
        Silence();
        Current = Audio.Start(sound, this, volume, pitch, loop);
        if (!Node.Shown)
            Silence();

        return Current;
    }

    public void Silence() => Current?.Stop();

    /// <summary>The gains for the left and the right ear.</summary>
    internal Vector2 Reach()
    {
        if (!Placed || Ears is not { IsAlive: true } ears)
            return Vector2.One;

        var offset = Node.WorldPosition - ears.WorldPosition;
        var span = MathF.Max(Far - Near, float.Epsilon);
        var gain = 1 - Math.Clamp((offset.Length() - Near) / span, 0, 1);

        // Left and right are the screen's, not those of the ears' node: a hero turns all the time, the player does not.
        var pan = Math.Clamp(Vector3.Dot(offset, Audio.Right) / MathF.Max(Far, 1), -1, 1) * WidestPan;
        return new Vector2(MathF.Min(1, 1 - pan), MathF.Min(1, 1 + pan)) * gain;
    }

    protected override void OnHide() => Silence();
}
