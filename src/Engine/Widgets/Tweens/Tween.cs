namespace Engine;

/// <summary>What a tween does at its end.</summary>
public enum TweenStyle
{
    Once,
    Loop,
    PingPong,
}

/// <summary>The time that a tween runs on.</summary>
public enum TweenClock
{
    Game,
    Real,
    Fixed,
}

/// <summary>Moves something on its node from one value to another over time. A node may carry several.</summary>
/// <remarks>
/// On a hidden node it ends at its target and says so; disabled or stopped it stays where it is and says nothing.
/// </remarks>
public abstract partial class Tween : Component
{
    float waiting;
    bool backward;
    Action? afterThisRun;

    /// <summary>The field that a layout binds it to.</summary>
    public string? Name { get; set; }

    public float Duration { get; set; } = 0.3f;

    public float Delay { get; set; }

    public TweenStyle Style { get; set; }

    public TweenClock Clock { get; set; }

    public Ease Ease { get; set; }

    /// <summary>Used in place of <see cref="Ease"/> when there is one.</summary>
    public Curve? Curve { get; set; }

    /// <summary>Whether it plays from its start each time it is shown.</summary>
    public bool Auto { get; set; }

    public bool Playing { get; private set; }

    /// <summary>Where it is, from 0 to 1, before easing.</summary>
    public float Factor { get; private set; }

    public Signal<Tween> Finished { get; } = new();

    /// <summary>What a routine yields to go on when the tween has ended.</summary>
    public Wait Done => Wait.Until(() => !Playing);

    /// <summary>It belongs to a control, and is passed over when all tweens of a node are played or stopped.</summary>
    internal bool IsInternal { get; init; }

    /// <summary>Plays from the start.</summary>
    public void Play()
    {
        ToStart();
        PlayForward();
    }

    /// <summary>Plays from where it is to the end.</summary>
    public void PlayForward() => Begin(goesBack: false);

    /// <summary>Plays from where it is to the start.</summary>
    public void PlayBackward() => Begin(goesBack: true);

    public void Stop()
    {
        Playing = false;
        afterThisRun = null;
    }

    /// <summary>Stops, and shows the start.</summary>
    public void ToStart() => JumpTo(0);

    /// <summary>Stops, and shows the end.</summary>
    public void ToEnd() => JumpTo(1);

    /// <summary>Cuts a run short: it shows its target and says that it has finished.</summary>
    public void Finish()
    {
        if (!Playing)
            return;

        // Taken first, because a listener may start the next run.
        var then = afterThisRun;
        Stop();
        Show(backward ? 0 : 1, finished: true);
        Finished.Raise(this);
        if (then is not null)
            Guarded.Call(then, "What follows a tween");
    }

    /// <summary>A value as a layout may abbreviate it, in full.</summary>
    internal virtual string Spelled(string value) => value;

    /// <summary>Shows the state at an eased factor, which may overshoot 0 and 1.</summary>
    protected abstract void Apply(float factor, bool finished);

    protected override void OnShow()
    {
        if (Auto)
            Play();
    }

    protected override void OnHide()
    {
        if (Enabled && IsAlive && !Node.IsDying && Style == TweenStyle.Once)
            Finish();
        else
            Stop();
    }

    protected override void Frame()
    {
        if (Playing && Clock != TweenClock.Fixed)
            Advance(Clock == TweenClock.Real ? Time.RealDelta : Time.Delta);
    }

    protected override void FixedStep()
    {
        if (Playing && Clock == TweenClock.Fixed)
            Advance(Time.Step);
    }

    void Begin(bool goesBack)
    {
        Enabled = true;
        backward = goesBack;
        waiting = Factor == (goesBack ? 1 : 0) ? Delay : 0;
        Playing = true;

        if (Node.Shown)
            Show(Factor);
        else
            Finish();
    }

    void JumpTo(float factor)
    {
        Stop();
        Show(factor);
    }

    void Advance(float seconds)
    {
        waiting -= seconds;
        if (waiting > 0)
            return;

        var way = Duration > 0 ? -waiting / Duration : 1;
        var factor = Factor + (backward ? -way : way);
        waiting = 0;

        if (backward ? factor > 0 : factor < 1)
        {
            Show(factor);
            return;
        }

        switch (Style)
        {
            case TweenStyle.Once:
                Finish();
                break;
            case TweenStyle.Loop:
                Show(Maths.Repeat(factor, 1));
                break;
            case TweenStyle.PingPong:
                backward = !backward;
                Show(Maths.PingPong(factor, 1));
                break;
        }
    }

    void Show(float factor, bool finished = false)
    {
        Factor = factor;

        // The exponential easings miss their ends by a thousandth, which is a pixel of a long way.
        Apply(Curve?.At(factor) ?? (factor is 0 or 1 ? factor : Ease.Apply(factor)), finished);
    }
}

/// <summary>A tween between two values of one type.</summary>
public abstract class Tween<T> : Tween where T : struct
{
    public T From { get; set; }

    public T To { get; set; }
}
