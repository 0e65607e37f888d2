/// <summary>The page of the practice ground: its panel over the usual controls.</summary>
public sealed class PracticeWindow : FrameWindow
{
    public PracticeUI practiceUI = null!;

    public void ShowUI()
    {
        GameSceneUIController.Instance.heroInfoUI.ShowUI();
        GameSceneUIController.Instance.dPad.ShowUI();
    }

    public override bool BackPress()
    {
        if (base.BackPress())
            practiceUI.ExitPractice();

        return false;
    }
}
