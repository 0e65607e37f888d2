using Tolvan;

/// <summary>The scene at which every start and restart begins: the maker's splash, and then the title.</summary>
public sealed class SplashUIController : UIController
{
    public const float SecondsBeforeSplash = 1;

    public TolvanSplash tolvanSplash = null!;

    public void LoadLoginScene() => SceneControlManager.Instance.LoadScene(eScene.Login);

    protected override void OnStart() => After(SecondsBeforeSplash, () =>
    {
        tolvanSplash.Node.Active = true;
        tolvanSplash.Setting(TolvanSplash.Orientations.Landscape, LoadLoginScene);
    });
}
