/*
 * Runs the frame that stays around the lobby's changing pages. When the page changes,
 * OnSwitchedMainWindow sets the title, the buttons and the sort bar to suit it and slides the top
 * bar in. Popups go through OpenPopup, which finds the window by its link, holds a busy mark while
 * it opens and settles the link when it closes. The server popup first measures each location, one
 * after another. Much of the state is read from the lobby's controller, so its instance must exist
 * before these methods are used.
 */
using Tolvan;

/// <summary>The frame over every page of the lobby: the top bar, the wallet and the popups that all pages share.</summary>
public sealed class CommonWindow : FrameWindow
{
    // Of the top edge: what the player's bar and the menu button take, and what a wallet of four entries needs.
    const float TakenWidth = 380;
    /// <summary>
    /// At a width of 860 the wallet's scale is (860 - 380) / 640 = 0.75. It is 1 from 1020 upwards
    /// and stays at 0.5 from 700 downwards.
    /// </summary>
    const float WalletWidth = 640;

    public Node baseGroup = null!;
    public Node childGroup = null!;
    public WalletController walletController = null!;
    public Table titleLine = null!;
    public Button backButton = null!;
    public Button homeButton = null!;
    public Button menuButton = null!;
    public Button optionProfileButton = null!;
    public Label windowNameLabel = null!;
    public Node myUserInfoGroup = null!;
    public MyUserInfoUI myUserInfo = null!;
    public MenuButtonGuide menuButtonGuide = null!;
    public Tween commonTween = null!;
    public Tween topLeftTween = null!;
    public Tween equipmentMenubar = null!;
    public SortMenu sortMenu = null!;

    /// <summary>Its popups cover the page that is shown, too.</summary>
    public override int DepthBelowPopups => Math.Max(maxDepth, Lobby.CurrentFrameWindow?.maxDepth ?? 0);

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    public override void StartProcess()
    {
        FitWallet();
        Listen(Ui.Resized, FitWallet);
    }

    /// <summary>
    /// The base class decides first, and its false ends the matter. Only after its true is an open
    /// sort menu folded away.
    /// </summary>
    public override bool BackPress()
    {
        if (!base.BackPress())
            return false;

        if (sortMenu is { IsShown: true, IsOpen: true })
        {
            // The animation outlasts this method, so the hold is released in its callback. Without
            // that the touches would stay blocked.
            var hold = DialogManager.BlockTouches(sortMenu);
            sortMenu.StartSortingButtonAnim(() =>
            {
                hold.Dispose();
                equipmentMenubar.Node.Active = false;
            });
        }

        return true;
    }

    /// <summary>Covers the lobby on the way into battle; the page gives way to the hero until that has ended.</summary>
    public void OpenBattleReady(BattleReady.eReadyType type)
    {
        // The type is handed over before the popup opens, so that it opens with the right data.
        Lobby.Links.Get<BattleReady>(LobbyTarget.BattleReady, childGroup)?.SetData(type);
        // Opening and closing run the same step, which ignores its argument and looks at what is
        // really shown. A failed opening therefore leaves the page visible if no battle window is
        // up.
        OpenPopup(LobbyTarget.BattleReady, _ => FadePage(), _ => FadePage());

        void FadePage() => baseGroup.Get<Widget>()!.Alpha = Lobby.pages.Get<Widget>()!.Alpha = Lobby.ShownBattleReady == null ? 1 : 0;
    }

    /// <summary>Measures the way to every server location, and then lets the player choose one.</summary>
    public void OpenServerPopup(Action<bool>? onFinished = null, ChageWindowStatus? onClose = null, params object[] args)
    {
        // Without a link to the server popup nothing is measured, and the caller hears false at
        // once.
        if (Lobby.Links.Has(LobbyTarget.Server))
            Run(CheckPing(() => OpenPopup(LobbyTarget.Server, onFinished, onClose, args)), nameof(CheckPing));
        else
            onFinished?.Invoke(false);
    }

    public void OpenPopup(
        LobbyTarget target, Action<bool>? onFinished = null, ChageWindowStatus? onClosed = null, params object[] args)
    {
        // When no window can be had, the caller gets false and onClosed is never called.
        if (Lobby.Links.Get<PopupWindow>(target, childGroup) is not { } popup)
        {
            onFinished?.Invoke(false);
            return;
        }

        var link = Lobby.Links.Rows[target];
        // Taken before the opening starts and released in OnOpened whether or not it succeeded;
        // there may be none to release.
        var hold = BusyHold.Take(link.Busy);
        // Arguments fixed in the link take precedence over those of the caller.
        popup.Open(OnOpened, this, OnClosed, args: link.Args ?? args);

        void OnOpened(bool isOpen)
        {
            hold?.Dispose();
            onFinished?.Invoke(isOpen);
        }

        void OnClosed(object? result)
        {
            // The visit is settled first, so the caller's callback finds the link already up to
            // date.
            link.SettleVisit();
            onClosed?.Invoke(result);
        }
    }

    public void AddMoney(eGoodsType type, long value) => walletController.AddMoney(type, value);

    public void SetMoney(eGoodsType type, long value) => walletController.SetMoney(type, value);

    public void SetActive(bool isEnable) => baseGroup.Active = isEnable;

    public void ShowMyUserInfoUI() => myUserInfoGroup.Active = true;

    public void HideMyUserInfoUI() => myUserInfoGroup.Active = false;

    public void ShowUI(Window? currentWindow, float delay = 0)
    {
        if (Node.Shown)
            Run(SlideIn(currentWindow, delay), nameof(SlideIn));
    }

    public void HideUI()
    {
        // A slide that is still waiting out its delay would otherwise bring the bar back after it
        // was hidden.
        Stop(nameof(SlideIn));
        HideMyUserInfoUI();
        walletController.HideUI();
        topLeftTween.PlayBackward();
        commonTween.PlayBackward();
    }

    public void ChangeWindowTitle(Window? currentWindow) =>
        windowNameLabel.Text = Lobby.Links.RowOf(currentWindow)?.Title is { } title ? GameTextManager.GetText(title) : "";

    /// <summary>
    /// A window that is no LobbyPage makes page null, and the patterns are written for that: it
    /// gets the back button and the top bar, but no sort bar.
    /// </summary>
    public void OnSwitchedMainWindow(Window? currentWindow)
    {
        ChangeWindowTitle(currentWindow);
        var page = currentWindow as LobbyPage;
        backButton.Node.Active = page is not { HasWayBack: false };
        // Laid out again only now, because the back button has just been shown or hidden.
        titleLine.Reposition();
        // For the home page the choice between home and menu button is left as it stands.
        if (currentWindow is not HomeWindow)
            UpdateHomeButtonUI(true);

        equipmentMenubar.Node.Active = page is { HasSortMenu: true };
        if (equipmentMenubar.Node.Active)
            equipmentMenubar.Play();

        if (page is not { HasTopBar: false })
            ShowUI(currentWindow);
    }

    /// <summary>Shows the home button, or else the menu button.</summary>
    public void UpdateHomeButtonUI(bool state) => (homeButton.Node.Active, menuButton.Node.Active) = (state, !state);

    public void OnClickBackButton() => Lobby.BackPress();

    /// <summary>
    /// Does nothing when the current window is no LobbyPage.
    /// </summary>
    public void OnClickHomeButton() => (Lobby.CurrentFrameWindow as LobbyPage)?.OnClickHomeButton();

    public void OnClickMenuButton() => (Lobby.CurrentFrameWindow as HomeWindow)?.OnClickMenuButton();

    public void OnClickOptionProfileButton() => Lobby.OpenProfilePopupWindow();

    static IEnumerator<Wait> CheckPing(Action onMeasured)
    {
        using (DialogManager.ShowIndicator())
        {
            // Works on a copy, since the list may change during the waits, which would break the
            // enumeration. The indicator is gone before onMeasured opens the popup.
            foreach (var location in Option.Instance.ServerLocations.ToArray())
                yield return Wait.For(Measure(location));
        }

        onMeasured();
    }

    /// <summary>
    /// Each location gets a connection of its own. The loop drives it with ProcessUpdate at every
    /// fixed step until the callback has delivered a time, and the finally block disconnects it
    /// even if a step throws.
    /// </summary>
    static IEnumerator<Wait> Measure(ServerLocationInfo location)
    {
        var line = new TolvanBattle.ServerLocationCheckPing();
        try
        {
            int? milliseconds = null;
            line.SendCheckPing(location.PingUrl ?? "", location.PingPort, location.ClientToBattleEncKey, time => milliseconds = time);
            while (milliseconds == null)
            {
                yield return Wait.FixedStep;
                line.ProcessUpdate();
            }

            location.PingSpeed = milliseconds.Value;
        }
        finally
        {
            line.Disconnect();
        }
    }

    // In a narrow window the wallet shrinks rather than run into the player's name.
    void FitWallet() => walletController.grid.Node.Scale = new Vector3(Math.Clamp((Ui.Size.X - TakenWidth) / WalletWidth, 0.5f, 1));

    /// <summary>
    /// Everything waits for the delay, the player's info included, which appears on the home page
    /// only.
    /// </summary>
    IEnumerator<Wait> SlideIn(Window? page, float delay)
    {
        yield return Wait.Seconds(delay);
        commonTween.PlayForward();
        topLeftTween.PlayForward();
        walletController.ShowUI();
        myUserInfoGroup.Active = page is HomeWindow;
        optionProfileButton.Node.Active = Lobby.Links.Has(LobbyTarget.Option);
    }
}
