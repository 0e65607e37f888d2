/*
 * Shows the notice from an alive answer and counts it down once a second in real time. Set
 * restarts the timer with each accepted answer, and Tick hides the notice when the time is used
 * up.
 */
using Tolvan;
using TolvanGame;

/// <summary>The server's notice with its countdown; an urgent one cannot be closed.</summary>
public sealed class ServerNotification : Component
{
    public Node root = null!;
    public Button closeButton = null!;
    public Label titleLabel = null!;
    public Label messageLabel = null!;

    AliveRes? _aliveRes;
    bool _isClickClosed;

    /// <summary>Takes an alive answer; each one with the same notice sets the countdown right again.</summary>
    public void Set(AliveRes res)
    {
        // A notice that the player closed stays closed until an answer brings another Seq.
        if (res.Seq < 1 || (_isClickClosed && _aliveRes?.Seq == res.Seq))
            return;

        (_aliveRes, _isClickClosed, root.Active) = (res, false, true);
        // An unknown type leaves button and colours as they were.
        if (Enum.IsDefined(res.Type))
        {
            var isUrgent = res.Type == BannerType.Urgent;
            closeButton.Node.Active = !isUrgent;
            titleLabel.Color = messageLabel.Color = isUrgent ? Color.Red : Color.Green;
        }

        titleLabel.Text = $"[{res.Title}]";
        Cancel();
        Every(1, 1, Tick, realTime: true);
        // Takes off the first second at once: ten seconds left shows as nine.
        Tick();
    }

    public void OnClickClose()
    {
        _isClickClosed = true;
        Hide();
    }

    void Tick()
    {
        var left = _aliveRes!.RemainedTime -= TimeSpan.FromSeconds(1);
        messageLabel.Text = $"{_aliveRes.Message}\n{_aliveRes.Sub} : {(left > TimeSpan.Zero ? left.ToStringBrimzel2() : "00:00")}";
        if (left <= TimeSpan.Zero)
            Hide();
    }

    void Hide()
    {
        root.Active = false;
        Cancel();
    }
}
