/// <summary>A window over another one: drawn above it, first to get the back key, and closed by a tap beside it.</summary>
public class PopupWindow : Window
{
    const float MusicRatio = 0.4f;

    /// <summary>Raised when a popup over a page has closed: the music changes, and the player may come from the shop.</summary>
    public static Signal ClosedOverPage { get; } = new();

    protected bool isPlayOpenSound = true;
    protected bool isPlayCloseSound = true;

    bool skipsAnimation;

    /// <summary>The window that it was last opened over.</summary>
    public Window? parent { get; private set; }

    public WindowOpenEffect? windowOpenEffect => Node.Get<WindowOpenEffect>();

    /// <summary>Prepares the popup, places and shows it, lists it with its parent, and then reports.</summary>
    public void Open(
        Action<bool>? onFinished,
        Window? parent,
        ChageWindowStatus? onClosedWindow = null,
        bool isAlreadyOpenReady = false,
        params object[] args)
    {
        windowOpenEffect?.FinishClose();
        if (!Prepare(() => OpenWindow(parent, onClosedWindow), onFinished, isAlreadyOpenReady, args) && DialogManager.IsLive())
            Popups.Outcome(GameTextTag.error_openFailed, isGood: false);
    }

    public override void Close()
    {
        if (isPlayCloseSound && Node.Shown)
            UiSound.Play(eSound.Btn_Close);

        if (windowOpenEffect is { } effect && !skipsAnimation)
            effect.Close(CloseSafely);
        else
            CloseSafely();
    }

    /// <summary>Closes it before this call returns, also in the middle of its animation.</summary>
    public void CloseAtOnce()
    {
        if (windowOpenEffect?.FinishClose() == true)
            return;

        skipsAnimation = true;
        Guarded.Call(Close, $"Closing {Node.Name}");
        skipsAnimation = false;

        // Some popups decline to close while they are busy.
        if (Node.Active)
            CloseSafely();
    }

    public override bool BackPress()
    {
        if (!isEnableBackKey)
            return false;
        if (NewestChild is { } child)
            return child.BackPress();

        Close();
        return false;
    }

    private protected override void Enter()
    {
        base.Enter();
        if (!isPlayOpenSound || !SoundManager.IsLive())
            return;

        UiSound.Play(eSound.Btn_Open);
        if (parent is FrameWindow)
            SoundManager.Instance.SetSoundRatio(MusicRatio);
    }

    private protected override void Leave()
    {
        // These would vanish with this popup, and come back with it as ghosts.
        CloseChildren(child => child.Node.IsAtOrBelow(Node));

        // A second click was not meant for what lies behind.
        Ui.EndDoubleClick();

        parent?.childrenWindows.Remove(this);
        UpdatePanelDepth(0);
        parent?.GetPanelDepth();
        base.Leave();

        if (parent is FrameWindow)
            ClosedOverPage.Raise();
    }

    static int DepthOver(Window parent)
    {
        parent.GetPanelDepth();
        return Math.Max(UIController.POPUPSTANDARDDEPTH, parent.DepthBelowPopups) + 1;
    }

    void OpenWindow(Window? over, ChageWindowStatus? onClosedWindow)
    {
        if (parent != over)
            parent?.childrenWindows.Remove(this);
        parent = over;

        if (blockTouch != null)
        {
            blockTouch.Clicked.Set(_ => Close());
            blockTouch.Node.Active = true;
        }

        // What is typed from now on must not go into a text box behind this popup, nor a second click into its ground.
        TextBox.Focused?.Blur();
        Ui.EndDoubleClick();

        // Before it is shown, so that a popup which closes itself in StartProcess leaves nothing behind.
        OnClosedWindow += onClosedWindow;
        if (over == null)
            return;

        // One that is written inside its parent's frame covers the screen all the same.
        if (Node.IsAtOrBelow(over.Node))
            Node.Get<Widget>()?.MoveInto(over.Node);

        UpdatePanelDepth(DepthOver(over));
        Node.Active = true;
        if (Node.Active && !over.childrenWindows.Contains(this))
            over.childrenWindows.Add(this);
        over.GetPanelDepth();
    }
}
