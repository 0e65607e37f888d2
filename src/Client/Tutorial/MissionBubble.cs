/// <summary>
/// What a tutorial wants done: a title, a text and how much of it is done, with an ending for success and one for failure.
/// </summary>
public abstract class MissionBubble : Component
{
    public Label _title = null!;
    public Label _message = null!;
    public Sprite? missionFocus;
    public Node? contents;
    public Sprite? closeCover;
    public Node? MissionProgress;
    public Node missionProgressCount = null!;
    public Label missionProgressCountLabel = null!;
    public Node? fx_MissionProgress_Appear;
    public Node? _progressComplete;
    public Node? _missionComplete;
    public Node? _progressFailed;
    public Node? _missionFailed;

    /// <summary>
    /// The text before wording. It is kept because Reword must build the label anew from it when
    /// the input device changes.
    /// </summary>
    string message = "";
    InputDevice wordedFor;

    /// <param name="progressCount">How much is done, or empty for a mission that is not counted.</param>
    public void SetMessage(string title, string progressCount, List<string> message)
    {
        // The parts are joined with nothing between them, so a part must bring its own spaces or
        // line breaks.
        SetMessage(title, string.Concat(message));
        missionProgressCountLabel.Text = progressCount;
        // A count such as "1/3" shows the counter, and an empty one hides it.
        missionProgressCount.Active = progressCount.Length > 0;
    }

    /// <summary>
    /// Leaves the counter as it was; only the overload with a count touches it.
    /// </summary>
    public void SetMessage(string title, string message)
    {
        (_title.Text, this.message) = (title, message);
        Reword();
    }

    /// <summary>Shows a new count, which appears as the first one did.</summary>
    public void SetProgressCount(string message)
    {
        missionProgressCountLabel.Text = message;
        missionProgressCount.Restart();
    }

    public void CompleteProgressEffect() => fx_MissionProgress_Appear?.Restart();

    public virtual IEnumerator<Wait> Complete() => CloseWith(eSound.mission_clear, _progressComplete, _missionComplete);

    public virtual IEnumerator<Wait> Failed() => CloseWith(eSound.mission_failed, _progressFailed, _missionFailed);

    /// <summary>
    /// Clears what an earlier showing or ending left visible, so a subclass or script starts from
    /// an empty bubble and switches on what it needs.
    /// </summary>
    protected override void OnShow() => Hide(
        MissionProgress, fx_MissionProgress_Appear, _progressComplete, _missionComplete, _progressFailed, _missionFailed, contents,
        closeCover?.Node, missionFocus?.Node);

    protected override void Frame()
    {
        // Compared each frame, but the label is worded again only when the device has changed.
        if (wordedFor != Input.LastUsed)
            Reword();
    }

    static void Hide(params ReadOnlySpan<Node?> parts)
    {
        foreach (var part in parts)
            part?.Active = false;
    }

    void Reword()
    {
        wordedFor = Input.LastUsed;
        _message.Text = Instructions.Worded(message);
    }

    /// <summary>
    /// Shared by both endings, which differ in sound and effects. It takes about 1.9 seconds (0.6 +
    /// 0.1 + 0.2 + 1) and a frame, and a caller who waits for it finds the effects hidden again.
    /// </summary>
    IEnumerator<Wait> CloseWith(eSound sound, Node? progressEffect, Node? missionEffect)
    {
        UiSound.Play(sound);
        Hide(fx_MissionProgress_Appear, MissionProgress);
        progressEffect?.Restart();
        yield return Wait.Seconds(0.6f);

        closeCover?.Node.Restart();
        yield return Wait.Seconds(0.1f);

        // The cover has had 0.1 seconds to appear before the contents go.
        Hide(contents);
        yield return Wait.Seconds(0.2f);

        Hide(closeCover?.Node, missionFocus?.Node);
        missionEffect?.Restart();
        yield return Wait.Seconds(1);

        Hide(progressEffect, missionEffect);
        yield return Wait.Frame;
    }
}
