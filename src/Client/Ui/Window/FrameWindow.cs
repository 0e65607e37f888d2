/// <summary>A page that fills the screen; the scene's <see cref="UIController"/> shows one at a time.</summary>
public class FrameWindow : Window
{
    /// <summary>Prepares the page. Showing it is up to the scene's controller.</summary>
    public void Open(
        Action<bool>? onFinished, ChageWindowStatus? onClosedWindow = null, bool isAlreadyOpenReady = false, params object[] args) =>
        Prepare(() => OnClosedWindow += onClosedWindow, onFinished, isAlreadyOpenReady, args);

    public override bool BackPress() => NewestChild?.BackPress() ?? true;

    private protected override void Leave()
    {
        using var hold = DialogManager.BlockTouches();
        CloseChildren(_ => true);
        base.Leave();
    }
}
