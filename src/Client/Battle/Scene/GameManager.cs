using Tolvan;

/// <summary>The root of the running game: it readies the other managers, and holds the game mode and the game's pace.</summary>
public sealed partial class GameManager : SingletonBehaviour<GameManager>, IGame
{
    const int APPLICATION_PAUSE_WAIT_MIN = 5;

    /// <summary>The shader clock starts again here, before a float gets too coarse for smooth motion.</summary>
    const float ShaderClockSpan = 100;

    static readonly int GlobalTime = ShaderProperty.Id("_GlobalTime");

    static readonly (eLayer, eLayer)[] LayersThatNeverTouch =
    [
        (eLayer.ViewObject, eLayer.PhysicsIgnoreHero),
        (eLayer.HiddenObject, eLayer.PhysicsIgnoreHero),
        .. from scenery in new[] { eLayer.FindTargetMapObjectCollider, eLayer.MapBushColliders, eLayer.Roof }
           from fighter in new[] { eLayer.ViewObject, eLayer.HiddenObject, eLayer.PhysicsIgnoreHero }
           select (fighter, scenery),

        // The spheres in which minds notice others meet fighters alone.
        .. from other in Enum.GetValues<eLayer>()
           where other is not (eLayer.ViewObject or eLayer.HiddenObject or eLayer.PhysicsIgnoreHero)
           select (eLayer.System, other),
    ];

    float shaderClock;
    DateTime? pauseTime;

    /// <summary>The mode of the current game, or of the last one.</summary>
    public eGameMode GameMode { get; set; }

    public bool isTutorial { get; set; }

    public eScene Scene => SceneControlManager.Instance?.CurrentScene ?? default;

    public bool IsBattleMode => GameMode == eGameMode.Battle;

    public void SetGameMode(eGameMode gameMode) => GameMode = gameMode;

    /// <summary>Changes the game's pace for so many real seconds; a scale of 0 holds until the next call or scene.</summary>
    public void SetTimeScale(float timeScale, float duration) => Run(ScaleTime(timeScale, duration), nameof(ScaleTime));

    /// <summary>The back key is the screens' business.</summary>
    public void OnSystemBackKey()
    {
    }

    protected override void OnCreate()
    {
        if (!IsMyInstance)
        {
            Node.Destroy();
            return;
        }

        IGame.Running = this;
        Node.OutlivesScenes = true;
        ThreadSafeDispatcher.Initialize();
        DynamicLinkReceiver.Instance.Initialize();
        Device.Current.KeepAwake = true;
        if (!Settings.Has(Option.QualityKey))
            Option.Instance.Quality = (Option.eQuality)WorldRenderer.SuggestedQuality;

        Option.Instance.Apply(Option.eOptionType.Language);
        Account.Initialize(ProjectSettings.webClientOAuth2ClientId);
        SetTimeScale(1, 1);
        foreach (var (one, other) in LayersThatNeverTouch)
            Physics.Ignore((int)one, (int)other);

        DisplayManager.Instance.Initialize();
        WebManager.Instance.Initialize();
        SceneControlManager.Instance.Initialize();
        HeroManager.Instance.Initialize();
        DialogManager.Instance.Initialize();
        DesignDataManager.Instance.Initialize();

        Device.Current.Report(ReportKind.Attribution, "start");
        ListenForLife(Game.PauseChanged, OnApplicationPause);
    }

    protected override void OnDestroy()
    {
        if (IGame.Running == this)
            IGame.Running = null;
    }

    protected override void OnStart()
    {
        Tolvan.Notification.SetAppIconBadgeCount(0);
        Option.Instance.Apply(Option.eOptionType.QualitySetting);
        Option.Instance.Apply(Option.eOptionType.FPSSetting);
    }

    protected override void Frame()
    {
        shaderClock += Time.Delta;
        if (shaderClock > ShaderClockSpan)
            shaderClock = 0;

        ShaderProperty.Globals.Set(GlobalTime, shaderClock);
    }

    static IEnumerator<Wait> ScaleTime(float timeScale, float duration)
    {
        Time.Scale = timeScale;
        if (timeScale * duration <= 0)
            yield break;

        yield return Wait.Seconds(timeScale * duration);
        Time.Scale = 1;
    }

    void OnApplicationPause(bool paused)
    {
        // The minutes past the hour alone count, on purpose.
        if (paused)
            pauseTime = GameConfig.NowTime;
        else if (GameConfig.NowTime - pauseTime is { Minutes: > APPLICATION_PAUSE_WAIT_MIN })
            RestartGame();
    }
}
