/// <summary>The root of a scene's screens: it switches between its pages and hands the back key to whoever is in front.</summary>
public abstract class UIController : Component
{
    /// <summary>Popups lie above this depth.</summary>
    public const int POPUPSTANDARDDEPTH = 50;

    Routine? finishing;

    public FrameWindow? CurrentFrameWindow { get; private set; }

    /// <summary>Raised with the new page when a switch is complete.</summary>
    public Signal<Window> OnSwitchedMainWindow { get; } = new();

    /// <summary>Starts a switch, in place of one whose page is still being prepared.</summary>
    public Routine Switch(
        FrameWindow target, Action<bool>? onFinishSwitch = null, bool isPlayAnimation = true, params object[] args) =>
        Run(SwitchingWindow(target, onFinishSwitch, isPlayAnimation, args), nameof(SwitchingWindow));

    /// <summary>
    /// Prepares the page and then changes to it. Reports once: true when it is shown, false when it refused or this was stopped.
    /// </summary>
    public IEnumerator<Wait> SwitchingWindow(
        FrameWindow target, Action<bool>? onFinishSwitch, bool isPlayAnimation, params object[] args)
    {
        bool? isReady = null;
        var isHandedOn = false;
        try
        {
            if (CurrentFrameWindow == target && finishing is null or { Done: true })
            {
                isHandedOn = true;
                Report(onFinishSwitch, true);
                yield break;
            }

            PrepareSwitch();
            using (DialogManager.BlockTouches())
            {
                target.Open(ready => isReady = ready, args: args);
                yield return Wait.Until(() => isReady != null && finishing is null or { Done: true });
            }

            isHandedOn = isReady == true;
            if (isHandedOn && CurrentFrameWindow == target)
                Report(onFinishSwitch, true);
            else if (isHandedOn)
                finishing = Run(FinishedProc(target, onFinishSwitch, isPlayAnimation));
        }
        finally
        {
            if (!isHandedOn)
                Report(onFinishSwitch, false);
        }
    }

    /// <returns>True when neither the busy indicator nor a dialog took the key, so that the scene may act on it.</returns>
    public virtual bool OnBackPressed()
    {
        if (DialogManager.IsShowIndicator || (DialogManager.IsLive() && !DialogManager.Instance.BackPress()))
            return false;

        return ITutorials.Current?.BackPress() ?? true;
    }

    protected override void OnCreate()
    {
        if (InputManager.IsLive())
            ListenForLife(InputManager.Instance.OnBackPressed, () => OnBackPressed());
    }

    /// <summary>Clears away what lies over the old page, before the new one gets ready.</summary>
    protected virtual void PrepareSwitch()
    {
    }

    /// <summary>Plays while the old page is still shown.</summary>
    protected virtual IEnumerator<Wait> ExitWindowAnimation(FrameWindow target)
    {
        yield break;
    }

    /// <summary>Plays when the new page has just been shown.</summary>
    protected virtual IEnumerator<Wait> EnterWindowAnimation(FrameWindow? previousWindow)
    {
        yield break;
    }

    static void Report(Action<bool>? onFinishSwitch, bool isShown)
    {
        if (onFinishSwitch != null)
            Guarded.Call(onFinishSwitch, isShown, "The callback of a page switch");
    }

    // A routine of its own: once the old page has begun to leave, a newer switch waits instead of cutting this short.
    IEnumerator<Wait> FinishedProc(FrameWindow target, Action<bool>? onFinishSwitch, bool isPlayAnimation)
    {
        var isShown = false;
        try
        {
            using var hold = DialogManager.BlockTouches();
            var previous = CurrentFrameWindow;
            if (isPlayAnimation)
                yield return Wait.For(ExitWindowAnimation(target));

            previous?.Close();
            CurrentFrameWindow = target;
            target.Node.Active = true;
            if (isPlayAnimation)
                yield return Wait.For(EnterWindowAnimation(previous));

            OnSwitchedMainWindow.Raise(target);
            isShown = true;
        }
        finally
        {
            finishing = null;
            Report(onFinishSwitch, isShown);
        }
    }
}
