/// <summary>Covers a change of scene, and adds the steps of the load up to one progress.</summary>
public class SceneLoadingPanel : Component
{
    const float FadeSeconds = 0.3f;

    float completed;
    float stepShare;

    /// <summary>The kinds of loading panel.</summary>
    public enum eSceneLoadingType
    {
        Normal,
        Game,
        Arena,
    }

    /// <param name="progressDivValue">The share of the whole that one step of the load is.</param>
    public virtual void Show(float progressDivValue)
    {
        (completed, stepShare) = (0, progressDivValue);
        SetLoadingProgressValue(0);

        var sheet = Node.Ensure<Widget>();
        sheet.Alpha = 0;
        Node.Active = true;
        Tween.Fade(sheet, 1, FadeSeconds).InRealTime();
    }

    /// <summary>For the panels of a battle, which look different when the player comes back into one.</summary>
    public virtual void Show(float progressDivValue, bool isReconnecting) => Show(progressDivValue);

    public virtual void Hide() => Node.Active = false;

    /// <summary>Takes the progress of the present step; 1 or more completes it.</summary>
    public void LoadingProgress(float value)
    {
        if (value >= 1)
            completed += stepShare;
        SetLoadingProgressValue(completed + (value is >= 0 and < 1 ? value * stepShare : 0));
    }

    protected virtual void SetLoadingProgressValue(float progress)
    {
    }
}
