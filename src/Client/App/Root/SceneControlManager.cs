/// <summary>Takes the game from scene to scene: it clears up behind one, and loads the tables and the nodes of the next.</summary>
public sealed class SceneControlManager : SingletonBehaviour<SceneControlManager>, IManager
{
    /// <summary>Seconds that let a loading panel fade in before the work that stalls the frames.</summary>
    const float Pause = 0.3f;

    public delegate void ChangedSceneEvent(eScene previous, eScene current);

    /// <summary>Raised once for each scene change, at its end. A handler is held once.</summary>
    public event ChangedSceneEvent? OnChangedScene
    {
        add => changedScene = changedScene - value + value;
        remove => changedScene -= value;
    }

    ChangedSceneEvent? changedScene;

    /// <summary>True from the request until the first scene is in, which for a battle is only the first part of its map.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>True from the request until the target itself is in; other requests are dropped meanwhile.</summary>
    public bool IsChangingScene { get; private set; }

    public eScene CurrentScene { get; private set; }

    public eScene PreScene { get; set; }

    public void Initialize() => Scenes.Loaded.Add(SceneLoaded);

    public void LoadScene(eScene scene)
    {
        if (IsChangingScene)
            return;

        IsLoading = IsChangingScene = true;
        Time.Scale = 1;
        Run(Change(scene));
    }

    /// <summary>Lifts the loading panel from the battle, and starts the map's music.</summary>
    public void GameLoadingEnd()
    {
        // TODO(DialogManager): DialogManager.Instance.HideSceneLoadingPanel()
        // TODO(MapManager): pass MapManager.Instance.CurrentMapData?.BGm1Key
        SoundManager.Instance.ChangeSceneBGM(eScene.GameRoom);
    }

    // The splash asks for the login scene before there is a game manager to initialise this one.
    protected override void OnCreate() => Initialize();

    static IEnumerator<Wait> Load(string name, bool add)
    {
        yield return Wait.Seconds(Pause);
        yield return Scenes.Load(name, add).End;
    }

    void SceneLoaded(string scene) => IsLoading = false;

    IEnumerator<Wait> Change(eScene target)
    {
        yield return Wait.For(Load(target.ToString(), add: target == eScene.GameRoom));

        (PreScene, CurrentScene) = (CurrentScene, target);
        IsLoading = IsChangingScene = false;
        changedScene?.Invoke(PreScene, CurrentScene);
    }
}
