/// <summary>The lobby: its stage, the page that is shown and those to go back to, and the frame that lies over them all.</summary>
public sealed partial class LobbySceneUIController : UIController
{
    const float QuietMusic = 0.4f;

    /// <summary>The lobby that opens on another page than home does so out of the dark, or home would flash up first.</summary>
    const float DarkenSeconds = 0.2f;

    /// <summary>Holds the pages.</summary>
    public Node pages = null!;
    public CommonWindow commonWindow = null!;
    public LobbyUIEffectController lobbyUIEffectController = null!;
    public LobbyHeroController lobbyHeroController = null!;
    public LobbyDroneController lobbyDroneController = null!;

    // What the challenges have paid, for the home page to let fly.
    public int challengeRewardCount_energy1;
    public int challengeRewardCount_energy2;
    public int challengeRewardCount_season;

    readonly List<FrameWindow> _historyFrameWindow = [];
    bool _isBackPress;
    bool bPaused;

    static LobbySceneUIController() => Game.OnReset(() => Instance = null!);

    /// <summary>Null outside the lobby: code that also runs elsewhere asks <see cref="IsLive"/> first.</summary>
    public static LobbySceneUIController Instance { get; private set; } = null!;

    public LobbyLinks Links { get; } = new();

    /// <inheritdoc cref="LobbyTimers.IsStartingUp"/>
    public bool IsStartingUp => Timers.IsStartingUp;

    public HomeWindow homeWindow => Links.Get<HomeWindow>(LobbyTarget.Home, pages)!;

    public LobbyTarget CurrentPage => Links.TargetOf(CurrentFrameWindow);

    static PlayerModel Player => ModelCenter.Player;

    static GuideModel Guide => ModelCenter.Guide;

    static BattleMatchManager Match => BattleMatchManager.Instance;

    /// <summary>The room of friends whose team battle has just ended.</summary>
    static int? LastFriendRoom => ModelCenter.Battle.BattleModeData?.Id == GameConfig.BattleModeId_TogetherTeamPlay
        && int.TryParse(ModelCenter.Battle.BattleReward?.RoomCode, out var room)
        ? room
        : null;

    static eLobbyFrameWindow FirstPage =>
        Match is { IsConnected: true, ConnectType: BattleMatchManager.eConnectType.TeamRoom } ? eLobbyFrameWindow.PartyRoom
        : LastFriendRoom != null ? eLobbyFrameWindow.BattleRoom_TogetherPlayTeamRoom
        : ModelCenter.Etc.CurrentLobbyWindow;

    public static bool IsLive() => Instance != null;

    /// <summary>Whether a menu is open to the player; if not, they have been told.</summary>
    public static bool Admits(eLobbyMenu menu) => menu == eLobbyMenu.None || !ConfigManager.Instance.CheckDeniedMenu(menu);

    public static bool IsUseEventPage() =>
        EventContentsChangeData.Instance.GetCurrentDataByType(eEventContentChangeType.EventPage) != null;

    public static bool IsUseGachaBoardPage() => GachaBoardScheduleData.Instance.GetCurrentData(GameConfig.NowTime) != null;

    /// <summary>Switches to a page. Reports once: false when it has no row, refuses or is overtaken by another switch.</summary>
    public void Go(LobbyTarget page, Action<bool>? onFinished = null, params object[] args)
    {
        if (Links.Get<LobbyPage>(page, pages) is not { } window)
        {
            onFinished?.Invoke(false);
            return;
        }

        var link = Links.Rows[page];
        Switch(window, OnSwitched, isPlayAnimation: true, link.Args ?? args);

        void OnSwitched(bool isShown)
        {
            if (isShown)
                link.SettleVisit();

            onFinished?.Invoke(isShown);
        }
    }

    public override bool OnBackPressed() => BackPress();

    /// <summary>Closes whatever is in front, or else goes back one page.</summary>
    /// <returns>False when a dialog, the party's panel or an invitation has taken the key.</returns>
    public bool BackPress()
    {
        if (!base.OnBackPressed())
            return false;

        if (!commonWindow.BackPress())
        {
            CheckSoundRatio(null);
            return true;
        }

        if (acceleratorTeamRoom is { IsShown: true, isOpen: true })
        {
            acceleratorTeamRoom.Hide();
            return false;
        }

        if (ShownInvitation is { } invitation)
        {
            invitation.ForceRejectInvite();
            return false;
        }

        if (CurrentFrameWindow?.BackPress() != true)
            return true;

        StepBack();
        return true;
    }

    /// <summary>The music is loud only on the bare home page.</summary>
    /// <param name="window">The page that comes; null to judge by what is shown.</param>
    public void CheckSoundRatio(Window? window)
    {
        if ((window ?? CurrentFrameWindow) is not HomeWindow home)
            SoundManager.Instance.SetSoundRatio(QuietMusic);
        else if (window != null || !IsCovered(home))
            SoundManager.Instance.SetSoundRatio(1);
    }

    /// <summary>Whether a popup of the lobby lies over the page.</summary>
    public bool IsCovered(Window page) =>
        commonWindow.childrenWindows.Concat(page.childrenWindows).Any(popup => popup.Node.Shown);

    protected override void OnCreate()
    {
        Instance = this;
        base.OnCreate();
        lobbyHeroController.Set();
        lobbyDroneController.Set();
        ListenForLife(OnSwitchedMainWindow, commonWindow.OnSwitchedMainWindow);

        // A popup that closed meanwhile has judged by the page before.
        ListenForLife(OnSwitchedMainWindow, _ => CheckSoundRatio(null));
        ListenForLife(Game.PauseChanged, OnPauseChanged);
        ListenForLife(Timers.Christmas, christmasObject.SetActiveObejct);
        HearOthers();
    }

    protected override void OnStart()
    {
        RirerPopup.PrepareFirst();
        Run(StartUp());
    }

    protected override void OnHide()
    {
        ForceRejectInvite();
        ModelCenter.Etc.CurrentLobbyWindow = Utils.WindowToLobbyEnum(CurrentFrameWindow);
        DestroyDailyBonusTimer();
        DestroyShopFreeProductTimer();
        DestroyShopDailyProductTimer();
    }

    protected override void OnDestroy()
    {
        if (Instance == this)
            Instance = null!;
    }

    static LobbyTarget PageOf(eLobbyFrameWindow stored) => stored == eLobbyFrameWindow.BattleRoom_TogetherPlayTeamRoom
        ? LobbyTarget.BattleRoom
        : Enum.TryParse(Enum.GetName(stored), out LobbyTarget page) ? page : LobbyTarget.None;

    /// <summary>Tries the chat, the rankings and the player's room, one after the other; a failure ends a wait too.</summary>
    static IEnumerator<Wait> ReachServers()
    {
        ChattingServerManager.Instance.Initialize();
        yield return Wait.Until(() => ChattingServerManager.Instance.IsTriedConnect);

        var isRankingTried = false;
        WebManager.Instance.RequestNotice(isOpenPopup: false);
        ModelCenter.League.RequestRankingTwoList(_ => isRankingTried = true);
        yield return Wait.Until(() => isRankingTried);

        if (ModelCenter.Battle.reconnectMatchServerInfo == null)
            yield break;

        Match.ReConnectTeamRoom();
        yield return Wait.Until(() => Match.CheckTcpSendableState() || !Match.IsConnected);
    }

    IEnumerator<Wait> StartUp()
    {
        using (DialogManager.BlockTouches(isSeen: false))
        {
            commonWindow.HideUI();
            if (PageOf(FirstPage) is not (LobbyTarget.None or LobbyTarget.Home))
                DialogManager.Instance.FadeIn(DarkenSeconds);

            Timers.StartSchedule();
            Guide.LoadCheckDailyProductDate();
            var isReturning = ModelCenter.Battle.reconnectMatchServerInfo != null;
            yield return Wait.For(ReachServers());

            Timers.IsStartingUp = false;
            EnableDailyBonusTimer();
            EnableProductTimer();
            EnableDailyRefreshTimer();
            SetRankingTwoTimer();
            ResetHud();
            yield return Wait.For(OpenFirstPage(FirstPage, isReturning));
            yield return Wait.For(FadeOut());
            if (CurrentPage == LobbyTarget.BattleRoom && LastFriendRoom is { } room)
                Match.EnterTogetherPlayRoomConnect(room, isBattleEndEnter: true);
        }

        CheckDynamicLink();
        ListenForLife(DynamicLinkReceiver.Instance.OnReceived, CheckDynamicLink);
        Player.LoadUserBuffList();
        Guide.GuideCheckAll();
        ModelCenter.League.PushSchaduleBattleClash();
    }

    /// <summary>Opens the page that the lobby was left on; the home page stands in for one that does not open.</summary>
    /// <param name="isReturning">The match server has been asked for the party in which the player was.</param>
    IEnumerator<Wait> OpenFirstPage(eLobbyFrameWindow stored, bool isReturning)
    {
        // Its answer opens the party room.
        if (isReturning && stored == eLobbyFrameWindow.PartyRoom && Links.Has(LobbyTarget.PartyRoom) && Match.IsConnected)
            yield break;

        var page = PageOf(stored);
        bool? isShown = null;
        if (page != LobbyTarget.Home && Links.Get<LobbyPage>(page, pages) is { } window)
        {
            window.PrepareReturn();
            _historyFrameWindow.Add(homeWindow);
            Switch(window, result => isShown = result, isPlayAnimation: !Links.Rows[page].ReturnsAtOnce);
            yield return Wait.Until(() => isShown != null);
        }

        if (isShown == true)
            yield break;

        _historyFrameWindow.Clear();
        Run(SwitchFirstWindowAnimation());
        Switch(homeWindow, isPlayAnimation: false);
    }

    /// <summary>A page that does not open any more, such as an event's, is forgotten: the next step leads past it.</summary>
    void StepBack()
    {
        // Before the switch, which may be over when it returns, with a popup open on the new page.
        SoundManager.Instance.SetSoundRatio(1);

        var page = _historyFrameWindow.LastOrDefault() ?? homeWindow;
        _isBackPress = true;
        Switch(page, isShown =>
        {
            _isBackPress = false;
            if (isShown)
                return;

            _historyFrameWindow.Remove(page);
            CheckSoundRatio(null);
        });
    }

    void UpdateHistory(FrameWindow? previousWindow)
    {
        _historyFrameWindow.Remove(CurrentFrameWindow!);
        if (CurrentFrameWindow is HomeWindow)
            _historyFrameWindow.Clear();
        else if (!_isBackPress && previousWindow != null)
            _historyFrameWindow.Add(previousWindow);

        _isBackPress = false;
    }

    void OnPauseChanged(bool isPaused)
    {
        if (bPaused && !isPaused)
        {
            // The server has given this line up meanwhile. The answer brings a new one.
            ChattingServerManager.Instance.DisconnectProcess();
            WebManager.Instance.webClient?.RequestAlive();
        }

        bPaused = isPaused;
    }
}
