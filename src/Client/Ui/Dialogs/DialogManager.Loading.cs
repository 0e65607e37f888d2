using static SceneLoadingPanel;

// What covers a change of scene: the loading panel and the fades.
public partial class DialogManager
{
    const float PanelFadeSeconds = 0.5f;
    const float PanelRemoveSeconds = 0.6f;

    public SceneLoadingPanel? CurrentSceneLoadingPanel { get; set; }

    /// <summary>The screen is black, or on its way there.</summary>
    public bool isFadeIn { get; private set; }

    /// <summary>Replaces the loading panel. A kind without a layout of its own gets the normal one.</summary>
    /// <param name="progressDivValue">The share of the bar that one step of the load fills.</param>
    public void ShowSceneLoadingPanel(eSceneLoadingType type, float progressDivValue = 1, bool isReconnecting = false)
    {
        Remove(CurrentSceneLoadingPanel);
        if (!Enum.IsDefined(type))
            return;

        var layout = Prefab.Find($"{PATH}{type}LoadingPanel") ?? Prefab.Find(PATH + ePopupType.NormalLoadingPanel);
        CurrentSceneLoadingPanel = layout?.Spawn(panelParent).Get<SceneLoadingPanel>();
        CurrentSceneLoadingPanel?.Show(progressDivValue, isReconnecting);
    }

    public void HideSceneLoadingPanel()
    {
        if (CurrentSceneLoadingPanel is { } panel)
            Run(FadeAway(panel), nameof(HideSceneLoadingPanel));
    }

    /// <summary>Reports how far the present step of the load is; the first report also lifts a fade.</summary>
    public void SceneLoadingProgress(float value)
    {
        CurrentSceneLoadingPanel?.LoadingProgress(value);
        if (isFadeIn)
            FadeOut();
    }

    /// <summary>Fades the screen to black.</summary>
    public void FadeIn(float duration = 0.5f) => Fade(toBlack: true, duration);

    public void FadeOut(float duration = 0.5f) => Fade(toBlack: false, duration);

    void Fade(bool toBlack, float duration)
    {
        isFadeIn = toBlack;
        fadePanel.Alpha = toBlack ? 0 : 1;
        fadePanel.Node.Active = true;
        Tween.Fade(fadePanel, toBlack ? 1 : 0, duration).InRealTime();
    }

    IEnumerator<Wait> FadeAway(SceneLoadingPanel panel)
    {
        Tween.Fade(panel.Node.Ensure<Widget>(), 0, PanelFadeSeconds).InRealTime();
        yield return Wait.RealSeconds(PanelRemoveSeconds);
        Remove(panel);
    }

    void Remove(SceneLoadingPanel? panel)
    {
        if (panel == null || panel != CurrentSceneLoadingPanel)
            return;

        CurrentSceneLoadingPanel = null;
        panel.Hide();
        panel.Node.Destroy();
    }
}
