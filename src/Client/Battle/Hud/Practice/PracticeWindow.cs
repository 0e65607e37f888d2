/// <summary>The page of the practice ground: its panel over the usual controls.</summary>
public sealed class PracticeWindow : FrameWindow
{
    public PracticeUI practiceUI = null!;

    /// <summary>Where the emoticon button goes, since the panel covers its usual place.</summary>
    public Node emotionPosition = null!;

    public void ShowUI()
    {
        var screen = GameSceneUIController.Instance;
        screen.heroInfoUI.ShowUI();
        screen.dPad.ShowUI();
        screen.dPad.emotionButton.Node.WorldPosition = emotionPosition.WorldPosition;
    }

    public override bool BackPress()
    {
        if (base.BackPress())
            practiceUI.ExitPractice();

        return false;
    }
}
