/// <summary>Runs the game's tutorials, one at a time, on a layer above the scene's own screens.</summary>
public sealed partial class TutorialManager : SingletonBehaviour<TutorialManager>, ITutorials
{
    public const float VeilAlpha = 0.6f;

    /// <summary>A veil that takes the touches and is not seen.</summary>
    public const float Unseen = 0.01f;

    /// <summary>The player's own hero in the battles of tutorials.</summary>
    public short myHeroIndex = 1;

    /// <summary>The index that every monster of a tutorial gets.</summary>
    public short monsterIdex = 1002;

    /// <summary>The drone that accompanies the player's hero through the main tutorial.</summary>
    public int tutorialDroneId = 999;

    /// <summary>The layer of the scripts, with their cards and the veil below them.</summary>
    public Panel tutorialCamera = null!;

    /// <summary>The layer of the bubbles, above that of the scripts.</summary>
    public Panel tutorialNPCCamera = null!;

    public Node exitPopup = null!;
    public Node skipPopup = null!;
    public Button skipButton = null!;

    TutorialModule? _currentTutorial;
    float _timeScale = 1;

    public enum eTutorialType
    {
        None,
        MainTutorial,
        MapTutorial,
        EventTutorial,
        OpeningMission,
    }

    /// <summary>
    /// The scene's manager, which is made when there is none. Ask <see cref="SingletonBehaviour{T}.IsLive"/> to make none.
    /// </summary>
    public static new TutorialManager Instance =>
        SingletonBehaviour<TutorialManager>.Instance ?? Node.Spawn<TutorialManager>();

    public eTutorialType tutorialType { get; private set; }

    /// <summary>Seconds since the last frame, whatever the game's pace.</summary>
    public float ignoreTimeScale_DeltaTime => Time.RealDelta;

    public TutorialModule? CurrentTutorial
    {
        get => _currentTutorial;
        set
        {
            _currentTutorial = value;
            GameManager.Instance?.isTutorial = value != null;
        }
    }

    /// <summary>Reads a script ahead, while a loading panel hides what that costs.</summary>
    public static void Prepare(eTutorialType tutorialType, uint id)
    {
        _ = Instance;
        if (ScriptOf(tutorialType, id) is { } path)
            Assets.TryLoad<Prefab>(path);
    }

    /// <param name="onFinished">Told whether it was completed; false at once while another one runs. A skipped one tells nobody.</param>
    public void StartTutorial(eTutorialType tutorialType, uint id, Action<bool>? onFinished)
    {
        FriendsModel.PlayerOccupied.Raise();
        if (CurrentTutorial != null)
        {
            onFinished?.Invoke(false);
            return;
        }

        if (ScriptOf(tutorialType, id) is not { } path || Assets.TryLoad<Prefab>(path) is not { } script)
        {
            Log.Warning($"There is no script for the tutorial {tutorialType} {id}.");
            return;
        }

        tutorialCamera.Node.Active = true;
        var module = script.Spawn(tutorialCamera.Node).Get<TutorialModule>()!;
        (CurrentTutorial, this.tutorialType) = (module, tutorialType);
        foreach (var (place, panel) in module.Node.All<Panel>(hidden: false).Index())
            panel.Depth = tutorialCamera.Depth + 1 + place;

        Run(module.Process(id, result => Finish(module, result, onFinished)));
    }

    public void OnCompleteMainMission(eMainTutorialStep mission) => (CurrentTutorial as MainTutorial)?.OnEventMission(mission);

    public void ContinueTutorial() => CurrentTutorial?.Continue();

    /// <summary>Ends the running tutorial without a report; whoever started it is not told.</summary>
    public void ForceStopTutorial(Action? onFinished)
    {
        Discard();
        onFinished?.Invoke();
    }

    /// <summary>Ends the running tutorial and reports it as done.</summary>
    /// <param name="tutorial">The id of a map's or the lobby's tutorial; 0 is the main one.</param>
    public void SkipTutorial(uint tutorial)
    {
        if (CurrentTutorial is not { } module || (tutorial == 0 && tutorialType != eTutorialType.MainTutorial))
            return;

        StopScript();
        if (tutorial == 0)
            TutorialComplete(SkippedStep, OnReported);
        else
            EventTutorialComplete(tutorial, OnReported);

        void OnReported(bool succeeded)
        {
            if (!succeeded || module != CurrentTutorial)
                return;

            module.End();
            Clear();
            if (tutorial != 0)
                GoOnAfter(tutorial);
        }
    }

    public void OnClickSkipButton()
    {
        if (CurrentTutorial is { } module)
            SkipTutorial(module.id);
    }

    /// <summary>Takes everything of the tutorials off the screen.</summary>
    public void InitUI()
    {
        speechBubbleTypeA.Node.Active = missionBubbleTypeA.Node.Active = false;
        exitPopup.Active = skipPopup.Active = false;
        SetBlockTouch(false, VeilAlpha);
        tutorialCamera.Node.Active = tutorialNPCCamera.Node.Active = false;
    }

    /// <summary>Sets the game's pace for a script. While the player is asked about skipping it, the game stands all the same.</summary>
    public void SetPace(float timeScale)
    {
        _timeScale = timeScale;
        if (!skipPopup.Active)
            GameManager.Instance?.SetTimeScale(timeScale, -1);
    }

    protected override void OnCreate()
    {
        ITutorials.Current = this;
        CurrentTutorial = null;
        skipButton.Node.Active = false;
        InitUI();
    }

    protected override void OnDestroy()
    {
        GameManager.Instance?.isTutorial = false;
        if (ITutorials.Current == this)
            ITutorials.Current = null;
    }

    static string? ScriptOf(eTutorialType type, uint id) => type switch
    {
        eTutorialType.MainTutorial => "Prefabs/Tutorials/MainTutorial",
        eTutorialType.MapTutorial when id == Factors.EventTutorialAncienttemple => "Prefabs/Tutorials/MapTutorial_AncientTemple",
        eTutorialType.MapTutorial when id == Factors.EventTutorialOverfield => "Prefabs/Tutorials/MapTutorial_OverField",
        eTutorialType.EventTutorial => $"Prefabs/Tutorials/EventTutorial_{id}",

        // One script plays all missions; the id tells it which.
        eTutorialType.OpeningMission => "Prefabs/OpeningMission/Mission_1",
        _ => null,
    };

    static void GoOnAfter(uint tutorial)
    {
        if (tutorial == Factors.EventTutorialAncienttemple)
        {
            GameSceneUIController.Instance?.OpenBattleWindow(null);
            GameSceneUIController.Instance?.EndMapTutorial();
        }
        else if (LobbySceneUIController.Instance is { CurrentFrameWindow: HomeWindow home, ShownShop: null })
        {
            home.StartProcess();
        }
    }

    // A report's answer may come when its script has long been stopped.
    void Finish(TutorialModule module, bool result, Action<bool>? onFinished)
    {
        if (module != CurrentTutorial)
            return;

        Discard();
        onFinished?.Invoke(result);
    }

    void Discard()
    {
        StopScript();
        CurrentTutorial?.Node.Active = false;
        CurrentTutorial?.Node.Destroy();
        Clear();
    }

    void Clear()
    {
        CurrentTutorial = null;
        InitUI();
        SetPace(1);
    }

    /// <summary>Ends the script's steps, and with them whatever is being said.</summary>
    void StopScript()
    {
        CurrentTutorial?.StopRoutines();
        StopRoutines();
    }
}
