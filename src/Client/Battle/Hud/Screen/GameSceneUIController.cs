/// <summary>The root of the battle's screen: it opens the window of the game mode and holds every piece of the screen.</summary>
public sealed partial class GameSceneUIController : UIController
{
    public const string PRACTICEPREFAB_PATH = "Prefabs/GameRoomPrefab/PracticeWindow";
    public const string MAINTUTORIALPREFAB_PATH = "Prefabs/GameRoomPrefab/MainTutorialWindow";
    public const string MAPTUTORIALPREFAB_PATH = "Prefabs/GameRoomPrefab/MapTutorialWindow";
    public const string OPENINGMISSIONINGAMEWINDOWPREFAB_PATH = "Prefabs/GameRoomPrefab/OpeningMissionInGameWindow";

    /// <summary>
    /// Set in OnCreate, cleared in OnDestroy and on a game reset, so it follows the life of the
    /// scene's controller.
    /// </summary>
    static GameSceneUIController? _instance;

    public BattleWindow battleWindow = null!;
    public Node commonUIGroup = null!;
    public CreateHeroController createHeroController = null!;

    /// <summary>Where the windows of practice and the tutorials are put.</summary>
    public Node modeWindows = null!;
    public DPad dPad = null!;
    public CoinEffectPoolController coinEffectPool = null!;
    public BattleTimerController battleTimer = null!;
    public SpecialRelicTimerController specialRelicTimer = null!;
    public Node freePassPosition = null!;

    public HeroInfoUI heroInfoUI = null!;
    public CreditBar creditBar = null!;
    public SpecialNotificationUI specialNotificationUI = null!;
    public FollowHUDUIPool followHUDUIPool = null!;
    public WantedUI wantedUI = null!;
    public GameTPGet gameTPGet = null!;
    public GameTPGetTopUI gameTPGetUI = null!;
    public GameTPGetTopNotice gameTPGetTopNotice = null!;
    public RelicBuffEffectPoolController relicBuffEffectPool = null!;

    public UIChestItemSelect chestItemSelect = null!;
    public UICreditShopItemSelect creditShopItemSelect = null!;
    public UIWarpZoneSelect warpZoneSelect = null!;
    public UIWarpPositionSelect warpPositionSelect = null!;
    public UIJarOfSoulsSelect jarOfSoulsSelect = null!;

    static GameSceneUIController() => Game.OnReset(() => _instance = null);

    /// <summary>The controller, or null outside a battle's scene.</summary>
    public static GameSceneUIController Instance => _instance!;

    public PracticeWindow? practiceWindow { get; private set; }

    public FrameWindow? mainTutorialWindow { get; private set; }

    /// <summary>While there is one, the battle waits for the tour of its map.</summary>
    public FrameWindow? mapTutorialWindow { get; private set; }
    public FrameWindow? openingMissionInGameWindow { get; private set; }

    static eBattleMatchType MatchType => ModelCenter.Battle.MatchType;

    /// <summary>
    /// Built on first use, after the scene has filled the fields, and then kept. The order matters
    /// to CloseMapObjectWindow, which closes the first open one it finds.
    /// </summary>
    MapObjectWindow[] MapObjectWindows =>
        field ??= [chestItemSelect, creditShopItemSelect, jarOfSoulsSelect, warpZoneSelect, warpPositionSelect];

    /// <summary>
    /// Picks the window from the game mode; a mode without a case here leaves the screen as it is.
    /// </summary>
    public void UpdateWindow()
    {
        switch (GameManager.Instance.GameMode)
        {
            // The guarded case has to stand before the plain one, which takes every battle whose
            // tour is not due.
            case eGameMode.Battle when ModelCenter.Battle.IsFirstTourDue:
                OpenMapTutorialWindow();
                break;

            case eGameMode.Battle:
                OpenBattleWindow(null);
                break;

            case eGameMode.MainTutorial:
                // The hero is created and updated before the tutorial's window opens, since
                // OpenModeWindow turns to the hero's camera at once.
                createHeroController.Node.Active = true;
                createHeroController.CreateHero();
                createHeroController.UpdateCharacter();
                OpenMainTutorialWindow();
                break;

            case eGameMode.Practice:
                OpenPracticeWindow();
                break;

            case eGameMode.OpeningMission:
                OpenOpeningWindow();
                break;
        }
    }

    /// <summary>
    /// Both the hero's camera and onFinish wait for the callback of Switch, camera first, so the
    /// caller's step runs with the camera already turned.
    /// </summary>
    public void OpenBattleWindow(Action? onFinish) => Switch(battleWindow, _ =>
    {
        GameCameraController.Instance?.ShowHeroCam();
        onFinish?.Invoke();
    });

    /// <summary>
    /// Passing a camera callback keeps OpenModeWindow from showing the hero's camera, which would
    /// otherwise take the view from the map.
    /// </summary>
    public void OpenMapTutorialWindow() =>
        mapTutorialWindow = OpenModeWindow(MAPTUTORIALPREFAB_PATH, _ => GameCameraController.Instance?.ShowMapTutorialCam());

    /// <summary>The player has seen the map, and the battle may begin.</summary>
    public void EndMapTutorial()
    {
        // Only the reference is dropped here, which ends the wait described at the property;
        // closing the window or opening the battle's is not done by this method.
        mapTutorialWindow = null;
        BattleNetManager.Instance.SendLoadingEnd();
    }

    public void OpenMainTutorialWindow() => mainTutorialWindow = OpenModeWindow(MAINTUTORIALPREFAB_PATH);

    /// <summary>
    /// The cast gives null when the prefab is missing or its window is of another type; in the
    /// latter case the window has still been switched to.
    /// </summary>
    public void OpenPracticeWindow() => practiceWindow = OpenModeWindow(PRACTICEPREFAB_PATH) as PracticeWindow;

    public void OpenOpeningWindow() => openingMissionInGameWindow = OpenModeWindow(OPENINGMISSIONINGAMEWINDOWPREFAB_PATH);

    /// <summary>Whether the player is busy with a window; the hero then takes no commands.</summary>
    public bool IsOpenedUI()
    {
        if (chestItemSelect.IsOpen || creditShopItemSelect.IsOpen || warpZoneSelect.IsOpen || jarOfSoulsSelect.IsOpen)
            return true;

        // The team's shop counts as being busy only in a single round match; in other modes an
        // open shop does not hold back the hero.
        if (MatchType == eBattleMatchType.SingleRoundMatch && battleWindow.specialCreditShop.IsOpen)
            return true;

        // IsLive is asked first, so that Instance is not touched while there is no dialog manager.
        return (DialogManager.IsLive() && DialogManager.Instance.IsShowPopup) || IsHavePopup();
    }

    public override bool OnBackPressed()
    {
        // Cancelling an aim uses up the key press: the base class is then not even asked, and no
        // window closes. GoBack runs only if the base returns true.
        if (dPad.CancelAims() || !base.OnBackPressed())
            return false;

        // GoBack reaches into many objects of the scene; run through Guarded.Call, with a text
        // that names the step.
        Guarded.Call(GoBack, "The back key in a battle");
        return true;
    }

    protected override IEnumerator<Wait> ExitWindowAnimation(FrameWindow target)
    {
        (target as PracticeWindow)?.ShowUI();

        // The first window is up at once: it must hear the battle's messages, which may come in the very next frame.
        if (CurrentFrameWindow != null)
            yield return Wait.Frame;
    }

    /// <summary>
    /// Unlike the exit, this waits one frame whether or not there was a previous window.
    /// </summary>
    protected override IEnumerator<Wait> EnterWindowAnimation(FrameWindow? previousWindow)
    {
        yield return Wait.Frame;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _instance = this;
        commonUIGroup.Active = true;
        battleTimer.HideUI();
        ApplyMusicVolume();
    }

    protected override void OnDestroy()
    {
        ApplyMusicVolume();
        // Clears the reference only if it is still this controller's. Where the next scene's
        // controller was created before this one is destroyed, clearing it blindly would lose the
        // new one.
        if (_instance == this)
            _instance = null;
    }

    /// <summary>
    /// Called when the screen comes and when it goes. Without a sound manager the call is skipped,
    /// and the options are not read either.
    /// </summary>
    static void ApplyMusicVolume() =>
        SoundManager.Instance?.SetSoundBGMVolume(Option.Instance.PlayedBgmVolume, Option.Instance.IsBgmVolume);

    /// <param name="showCamera">Runs after the switch; without it the hero's camera is shown at once.</param>
    FrameWindow? OpenModeWindow(string path, Action<bool>? showCamera = null)
    {
        // Each call spawns a fresh copy, inactive until Switch brings it up. If the prefab is not
        // found, window is null: nothing is switched and showCamera does not run.
        var window = Prefab.Find(path)?.Spawn(modeWindows, active: false).Get<FrameWindow>();
        if (window != null)
            Switch(window, showCamera);
        // Runs even when no window could be made, so the player still gets the hero's view.
        if (showCamera == null)
            GameCameraController.Instance.ShowHeroCam();

        return window;
    }

    /// <summary>Between rounds the team's shop stays until the round starts.</summary>
    bool CloseMapObjectWindow()
    {
        var shop = battleWindow.specialCreditShop;
        // Closes at most one window per call. In a match of rounds an open shop is passed over,
        // and the search goes on with the other windows; elsewhere the shop comes before them.
        var open = shop.IsOpen && !MatchInfo.IsRoundMatch ? shop : Array.Find(MapObjectWindows, static window => window.IsOpen);
        open?.Close();
        return open != null;
    }

    /// <summary>
    /// A child counts only while alive and shown, so closed popups left in the list do not matter.
    /// Without a current window the answer is false.
    /// </summary>
    bool IsHavePopup() =>
        CurrentFrameWindow?.childrenWindows.Exists(static popup => popup is { IsAlive: true, Node.Shown: true }) == true;

    void GoBack()
    {
        // A popup lies above the window of a map object, and goes first.
        if ((!IsHavePopup() && CloseMapObjectWindow()) || CurrentFrameWindow?.BackPress() == false)
            return;

        // From here on nothing was left to close. A fallen hero's player first leaves spectator
        // mode, and the next press can open the options, provided the option button shows; a
        // living one needs the battle window to be shown.
        var isFallen = HeroManager.Instance.MyHero is { IsDead: true };
        if (isFallen && battleWindow.spectatorMode.IsShow)
            battleWindow.spectatorMode.OnClickExitSpectatorModeButton();
        else if (isFallen ? battleWindow.optionButton.Node.Shown : battleWindow.Node.Shown)
            battleWindow.OpenOptionWindow(null);

        SoundManager.Instance.SetSoundRatio(1);
    }
}
