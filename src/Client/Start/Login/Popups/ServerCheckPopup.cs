/*
 * Shows a maintenance notice that does not close itself: its button only invokes the retry action,
 * and BackPress answers false. SetData comes first and stores that action; Tell can then replace
 * the time and text while the action stays.
 */
using Tolvan;

/// <summary>Tells of a maintenance. Only an open gate closes it; its button asks the gate again.</summary>
public sealed class ServerCheckPopup : PopupWindow
{
    public Label title = null!;
    public Label time = null!;
    public Label desc = null!;
    public Node okButton = null!;

    Action? _onRetry;

    public void SetData(string time, string contents, Action? onRetry)
    {
        title.Text = TextManager.GetString(StringTag.ServerMaintenanceTitle);
        _onRetry = onRetry;
        Tell(time, contents);
    }

    /// <summary>
    /// Empty contents give way to the standard maintenance text.
    /// </summary>
    public void Tell(string time, string contents) =>
        (this.time.Text, desc.Text) = (time, contents != "" ? contents : TextManager.GetString(StringTag.ServerMaintenance));

    public override void StartProcess() => blockTouch?.Clicked.Set(null);

    public void OkButtonClick() => _onRetry?.Invoke();

    public override bool BackPress() => false;
}
