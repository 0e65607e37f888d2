namespace Engine;

/// <summary>
/// Steps once when its widget is pressed, and again and again while it is held; for the plus and minus of an amount.
/// </summary>
public sealed class HoldRepeat : Component
{
    double? nextStep;

    /// <summary>Real seconds from the press to the first repetition.</summary>
    public float Delay { get; set; } = 0.2f;

    public float Interval { get; set; } = 0.05f;

    public Signal<HoldRepeat> Stepped { get; } = new();

    /// <summary>Ends the repeating although the finger is still down, as when a limit is reached.</summary>
    public void Stop() => nextStep = null;

    protected internal override void OnAdded() => Node.Ensure<Widget>().Touchable = true;

    protected override void OnShow() => Listen(Node.Ensure<Widget>().Pressed, down =>
    {
        nextStep = down ? Time.Real + Delay : null;
        if (down)
            Step();
    });

    protected override void OnHide() => Stop();

    // A long frame makes one step, not all that it missed: the player must see the number to let go in time.
    protected override void Frame()
    {
        if (nextStep is not { } due || Time.Real < due)
            return;

        nextStep = Math.Max(due + Interval, Time.Real);
        Step();
    }

    void Step()
    {
        if (Node.Get<Button>() is not { Usable: false })
            Stepped.Raise(this);
    }
}
