using Tolvan;

/// <summary>The scene at which every start and restart begins: the maker's splash, and then the title.</summary>
public sealed class SplashUIController : UIController
{
    public const float SecondsBeforeSplash = 1;

    public TolvanSplash tolvanSplash = null!;

    public void LoadLoginScene() => SceneControlManager.Instance.LoadScene(eScene.Login);

    protected override void OnCreate()
    {
        base.OnCreate();
        Run(RehearseTitle());
    }

    protected override void OnStart() => After(SecondsBeforeSplash, () =>
    {
        tolvanSplash.Node.Active = true;
        tolvanSplash.Setting(TolvanSplash.Orientations.Landscape, LoadLoginScene);
    });

    /// <summary>Draws the title's stage once behind the cover, so that its meshes and shaders are ready when it is seen.</summary>
    static IEnumerator<Wait> RehearseTitle()
    {
        if (!Gpu.IsPresent)
            yield break;

        yield return Wait.Frame;
        var stage = Diorama.Build(TitleStage.Staging).Root;
        yield return Wait.Frame;
        stage.Destroy();
    }
}
