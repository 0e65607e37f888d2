using static ResourceModel;
using static SceneLoadingPanel;

/// <summary>Takes the game from scene to scene: it clears up behind one, and loads the tables and the nodes of the next.</summary>
public sealed class SceneControlManager : SingletonBehaviour<SceneControlManager>, IManager
{
    /// <summary>Seconds that let a loading panel fade in before the work that stalls the frames.</summary>
    const float Pause = 0.3f;

    const float ResultFadeSeconds = 1;
    const float ResultFadeWait = 0.7f;

    /// <summary>The lobby's load has two steps, its tables and its scene.</summary>
    const float LobbyStep = 0.5f;

    /// <summary>Beside the parts of its map, a battle loads its tables, the game room and the map's objects.</summary>
    const int BattleStepsBesideMap = 3;

    ChangedSceneEvent? changedScene;
    bool hasFailed;

    public delegate void ChangedSceneEvent(eScene previous, eScene current);

    /// <summary>Raised once for each scene change, at its end. A handler is held once.</summary>
    public event ChangedSceneEvent? OnChangedScene
    {
        add => changedScene = changedScene - value + value;
        remove => changedScene -= value;
    }

    /// <summary>True from the request until the first scene is in, which for a battle is only the first part of its map.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>True from the request until the target itself is in; other requests are dropped meanwhile.</summary>
    public bool IsChangingScene { get; private set; }

    public eScene CurrentScene { get; private set; }

    public eScene PreScene { get; set; }

    static DialogManager Dialogs => DialogManager.Instance;

    static SoundManager Sounds => SoundManager.Instance;

    static Brimzel.Design.Map? CurrentMap => MapManager.Instance.CurrentMapData;

    public void Initialize() => Scenes.Loaded.Add(SceneLoaded);

    public void LoadScene(eScene scene)
    {
        if (IsChangingScene)
            return;

        IsLoading = IsChangingScene = true;
        hasFailed = false;
        Time.Scale = 1;

        ClearUpFor(scene);
        Run(Change(scene));
    }

    /// <summary>Lifts the loading panel from the battle, and starts the music of its present stage.</summary>
    public void GameLoadingEnd()
    {
        Dialogs.HideSceneLoadingPanel();
        PlayBattleMusic();
    }

    /// <summary>Starts the music of the battle's present stage.</summary>
    public void PlayBattleMusic()
    {
        var isFinalStage = GameSceneManager.Instance is { IsFinalStage: true };
        Sounds.ChangeSceneBGM(eScene.GameRoom, isFinalStage ? CurrentMap?.BGm2Key : CurrentMap?.BGm1Key);
    }

    // The splash asks for the login scene before there is a game manager to initialise this one.
    protected override void OnCreate() => Initialize();

    static eSceneLoadingType BattlePanel() => ModelCenter.Battle switch
    {
        _ when !GameManager.Instance.IsBattleMode => eSceneLoadingType.Normal,
        { BattleModeData: null } => eSceneLoadingType.Game,
        { MatchType: eBattleMatchType.SingleRoundMatch } => eSceneLoadingType.Arena,
        { BattleModeData.Id: GameConfig.BattleModeId_Tutorial_AncientTemple } => eSceneLoadingType.Normal,
        _ => eSceneLoadingType.Game,
    };

    static void Arrive(eScene scene)
    {
        switch (scene)
        {
            case eScene.Login:
                Dialogs.HideSceneLoadingPanel();
                break;

            case eScene.Lobby:
                Dialogs.HideSceneLoadingPanel();
                Sounds.ChangeSceneBGM(eScene.Lobby);
                break;

            case eScene.GameRoom:
                GameManager.Instance.ReadyForGameRoom();
                break;

            case eScene.GameResult:
                Dialogs.FadeOut();
                break;
        }
    }

    void SceneLoaded(string scene)
    {
        IsLoading = false;
        DialogManager.HideIndicator(forceHide: true);
    }

    void ClearUpFor(eScene target)
    {
        var leavesBattle = false;
        switch (CurrentScene, target)
        {
            case (eScene.GameRoom or eScene.GameResult, eScene.Splash or eScene.Login or eScene.Lobby):
                HeroManager.Instance.ClearAll();
                ModelCenter.Battle.ClearBattleScores();
                DesignDataManager.Instance.UnLoad(eDesigDataType.GameRoom);
                ModelCenter.Resource.ClearCache(cachType.GameRoom);
                leavesBattle = true;
                break;

            case (eScene.Login, eScene.GameRoom):
                ModelCenter.Battle.ClearBattleScores();
                break;

            case (eScene.Lobby, eScene.GameRoom):
                ModelCenter.Battle.ClearBattleScores();
                DesignDataManager.Instance.UnLoad(eDesigDataType.Lobby);
                ModelCenter.Resource.ClearCache(cachType.Lobby);
                Dialogs.dialogWindow.ClearPopup();
                break;

            case (eScene.GameRoom, eScene.GameResult):
                HeroManager.Instance.ClearAll();
                break;
        }

        Dialogs.ClearPopupPool();
        ModelCenter.Resource.ClearCache(cachType.Sound, unloadUnusedAsset: leavesBattle);
        LoadTextureFromCacheOrDownload.Instance.Clear();
    }

    IEnumerator<Wait> Change(eScene target)
    {
        Sounds.StopAll();
        yield return Wait.Frame;

        Sounds.Play(eSoundType.BGM, eSound.BGM7, "BGM_loading", loop: true);
        yield return Wait.Frame;
        yield return Wait.For(Prepare(target));
        yield return Wait.Seconds(Pause);
        if (CurrentScene == eScene.GameResult)
            SystemHeap.Tidy();

        yield return Wait.For(Load(target.ToString(), add: target == eScene.GameRoom));

        IsLoading = IsChangingScene = false;
        if (hasFailed)
        {
            GiveUp();
            yield break;
        }

        (PreScene, CurrentScene) = (CurrentScene, target);
        Log.Info($"Entered the scene {target}.");
        Arrive(target);
        changedScene?.Invoke(PreScene, CurrentScene);
    }

    /// <summary>Covers the screen, and loads what must be there before the scene itself.</summary>
    IEnumerator<Wait> Prepare(eScene target)
    {
        switch (target)
        {
            case eScene.Splash:
                // The arrival of the scene voids this hold.
                DialogManager.BlockTouches();
                break;

            case eScene.Lobby:
                Dialogs.ShowSceneLoadingPanel(eSceneLoadingType.Normal, LobbyStep);
                yield return Wait.For(LoadTables(eDesigDataType.Lobby));
                break;

            case eScene.GameRoom:
                var map = CurrentMap ?? new();
                var panel = BattlePanel();
                var isReconnecting = panel != eSceneLoadingType.Normal && CurrentScene == eScene.Login;
                Dialogs.ShowSceneLoadingPanel(panel, 1f / (map.SceneCount + BattleStepsBesideMap), isReconnecting);
                yield return Wait.For(LoadTables(eDesigDataType.GameRoom));

                for (var part = 1; part <= map.SceneCount; part++)
                    yield return Wait.For(Load($"{map.SceneName}_{part:D2}", add: part > 1));

                break;

            case eScene.GameResult:
                Dialogs.FadeIn(ResultFadeSeconds);
                yield return Wait.Seconds(ResultFadeWait);
                break;
        }
    }

    IEnumerator<Wait> LoadTables(eDesigDataType group)
    {
        yield return Wait.For(DesignDataManager.Instance.Load(group));
        hasFailed |= DesignDataManager.Instance.Failure != null;
    }

    IEnumerator<Wait> Load(string name, bool add)
    {
        if (hasFailed)
            yield break;

        yield return Wait.Seconds(Pause);
        var load = Scenes.Load(name, add);

        // The result scene comes in behind a fade, which a report of progress would lift.
        load.Hold = name != nameof(eScene.GameResult);
        while (load.Hold)
        {
            yield return Wait.Frame;
            load.Hold = load.Progress < SceneLoad.HeldProgress;
            Dialogs.SceneLoadingProgress(load.Progress / SceneLoad.HeldProgress);
        }

        yield return load.End;
        hasFailed = load.Failed;
    }

    /// <summary>A table or a scene is missing or damaged; the log has its name.</summary>
    static void GiveUp()
    {
        DialogManager.HideIndicator(forceHide: true);
        Dialogs.HideSceneLoadingPanel();
        if (Dialogs.isFadeIn)
            Dialogs.FadeOut();

        Dialogs.ShowErrorRestartPopup();
    }
}
