namespace Client;

/// <summary>Makes the label on its node count down to a date on the server's clock, each second while it is shown.</summary>
public sealed class RemainingTime : Component
{
    Func<DateTime>? end;
    Func<TimeSpan, string> format = Utils.ToStringBrimzel2;
    Action? onEnded;

    /// <param name="readEnd">Asked at every tick, since an end can move.</param>
    /// <param name="whenEnded">Called once, when no time is left.</param>
    public void Show(Func<DateTime> readEnd, Action? whenEnded = null, Func<TimeSpan, string>? text = null)
    {
        (end, onEnded, format) = (readEnd, whenEnded, text ?? Utils.ToStringBrimzel2);
        if (IsShown)
            StartTicking();
    }

    public void Clear()
    {
        (end, onEnded) = (null, null);
        Cancel();
    }

    protected override void OnShow() => StartTicking();

    protected override void OnHide() => Cancel();

    void StartTicking()
    {
        Cancel();
        if (end == null)
            return;

        // An end action usually redraws the screen, so it must not run inside the redraw that got here.
        Draw();
        Every(0, 1, Tick, realTime: true);
    }

    void Tick()
    {
        if (Draw() > TimeSpan.Zero || onEnded is not { } call)
            return;

        onEnded = null;
        call();
    }

    TimeSpan Draw()
    {
        var left = Utils.RemainTime(end!());
        Node.Get<Label>()!.Text = format(left > TimeSpan.Zero ? left : TimeSpan.Zero);

        // Keeps the clock beside it where it belongs.
        Node.Parent?.Get<Table>()?.Reposition();
        return left;
    }
}
