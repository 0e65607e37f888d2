/// <summary>The plain loading screen: a bar over one of its pictures, drawn by lot.</summary>
public sealed class NormalSceneLoadingPanel : SceneLoadingPanel
{
    public LoadingBar? loadingbar;
    public Node[] backgrounds = [];

    public override void Show(float progressDivValue)
    {
        base.Show(progressDivValue);

        var drawn = Rand.Source.Next(backgrounds.Length);
        for (var i = 0; i < backgrounds.Length; i++)
            backgrounds[i].Active = i == drawn;
    }

    protected override void SetLoadingProgressValue(float progress) => loadingbar?.SetValue(progress);
}
