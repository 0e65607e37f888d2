namespace Engine;

/// <summary>Plays one clip at a time on the nodes, widgets, cameras and skeleton at and below its node.</summary>
public sealed class ClipPlayer : Component
{
    readonly Dictionary<Clip, Puppet> puppets = [];
    Playhead head;
    Puppet? puppet;

    /// <summary>The name of the current clip: the one that was played last, and that <see cref="Play()"/> plays.</summary>
    public string Clip { get; set; } = "";

    /// <summary>The current clip begins whenever the node is shown.</summary>
    public bool PlaysOnShow { get; set; }

    /// <summary>Goes on while the game stands still.</summary>
    public bool RealTime { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>Raised with its name when a clip has played to its end; not when it is stopped or replaced.</summary>
    public Signal<string> Finished { get; } = new();

    /// <summary>Raised for each event of the clip, after the <see cref="IClipEvents"/> of the node have heard it.</summary>
    public Signal<ClipEvent> EventReached { get; } = new();

    public void Play() => Play(Clip);

    /// <summary>Plays the clip from its beginning, whose values are set at once. A missing clip plays nothing.</summary>
    public void Play(string clip)
    {
        Stop();
        Clip = clip;
        if (Engine.Clip.Find(clip) is not { } found)
            return;

        head = new Playhead(found);
        puppet = PuppetOf(found);
        Show(puppet, found, 0);
    }

    /// <summary>Leaves everything as it stands.</summary>
    public void Stop()
    {
        puppet?.EndWarnings();
        puppet = null;
    }

    /// <summary>Stops, and sets the values that the clip has at a share of its length, without its events.</summary>
    public void Sample(string clip, float progress)
    {
        Stop();
        if (Engine.Clip.Find(clip) is { } found)
            Show(PuppetOf(found), found, progress * found.Length);
    }

    public bool IsPlaying() => puppet is not null;

    public bool IsPlaying(string clip) => puppet is not null && head.Clip.Name == clip;

    /// <summary>The seconds of a clip at speed 1; 0 for a missing one.</summary>
    public float Length(string clip) => Engine.Clip.Find(clip)?.Length ?? 0;

    protected override void OnShow()
    {
        if (PlaysOnShow && Clip != "" && puppet is null)
            Play();
    }

    protected override void OnHide() => Stop();

    protected override void Animate()
    {
        var left = Speed * (RealTime ? Time.RealDelta : Time.Delta);
        while (puppet is { } playing)
        {
            if (head.TakeDue(out var mark))
            {
                playing.Announce(mark, EventReached);
            }
            else if (head.HasEnded)
            {
                Stop();
                Finished.Raise(head.Clip.Name);
            }
            else if (left > 0)
            {
                left -= head.Advance(left);
                Show(playing, head.Clip, head.Time);
            }
            else
            {
                playing.PinEffects();
                return;
            }
        }
    }

    static void Show(Puppet puppet, Clip clip, float time)
    {
        Span<Vector3> values = stackalloc Vector3[clip.Channels.Count];
        clip.Sample(time, values);
        puppet.Pose(values);
    }

    Puppet PuppetOf(Clip clip) => puppets.TryGetValue(clip, out var known) ? known : puppets[clip] = new Puppet(Node, clip.Channels);
}
