using Tolvan;

/// <summary>The scene at which every start and restart begins: the maker's splash, and then the title.</summary>
public sealed class SplashUIController : UIController
{
    public const float SecondsBeforeSplash = 1;

    /// <summary>From then on the maker's mark hardly moves, so that a slow frame goes unnoticed.</summary>
    const float SecondsUntilMarkRests = 0.5f;

    /// <summary>The large layouts on the way to the home page, and of the page that most open next.</summary>
    static readonly string[] LayoutsAhead =
        ["Scenes/Login", nameof(ePopupType.NormalLoadingPanel), "Scenes/Lobby", nameof(HomeWindow), nameof(BattleRoomWindow)];

    public TolvanSplash tolvanSplash = null!;

    public void LoadLoginScene() => SceneControlManager.Instance.LoadScene(eScene.Login);

    protected override void OnCreate()
    {
        base.OnCreate();
        Run(Rehearse());
    }

    protected override void OnStart() => After(SecondsBeforeSplash, () =>
    {
        tolvanSplash.Node.Active = true;
        tolvanSplash.Setting(TolvanSplash.Orientations.Landscape, LoadLoginScene);
        if (Gpu.IsPresent)
            After(SecondsUntilMarkRests, () => Node.Spawn("Prefabs/Rehearsal/ScreenRehearsal", Node).Index = 0);
    });

    /// <summary>
    /// Draws the title's stage and reads the next layouts while only the cover is seen, so that they are ready in time.
    /// </summary>
    static IEnumerator<Wait> Rehearse()
    {
        if (!Gpu.IsPresent)
            yield break;

        yield return Wait.Frame;
        var stage = Diorama.Build(TitleStage.Staging).Root;
        yield return Wait.Frame;
        stage.Destroy();

        foreach (var layout in LayoutsAhead)
        {
            yield return Wait.Frame;
            Prefab.Find(layout);
        }
    }
}
