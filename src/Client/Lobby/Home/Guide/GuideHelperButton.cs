/// <summary>The button that counts what waits for the player in the lobby. While nothing does, it is not seen.</summary>
public sealed class GuideHelperButton : View
{
    public Node disableGroup = null!;
    public Node enableGroup = null!;
    public Node effect = null!;
    public Label guideCount = null!;

    bool _isShowButton;

    protected override ISignal[] Signals => [Guide.OnChangeGuideHelper];

    static GuideModel Guide => ModelCenter.Guide;

    public void OnClick()
    {
        if (_isShowButton)
            LobbySceneUIController.Instance.OpenGuideHelperWindow();
    }

    protected override void Redraw()
    {
        var count = Guide.guideHelperList.Count(line => line.isActive);
        _isShowButton = count > 0;
        disableGroup.Active = false;
        enableGroup.Active = effect.Active = guideCount.Node.Active = _isShowButton;
        Node.Deaf = !_isShowButton;
        guideCount.Text = $"{count}";
    }
}
