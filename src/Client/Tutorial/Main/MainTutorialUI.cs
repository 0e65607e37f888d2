/// <summary>A button that offers to skip the main tutorial.</summary>
public sealed class MainTutorialUI : Component
{
    public Button? skipButton;

    public void OnClickSkipButton() => Popups.Confirm(GameTextTag.t_skip_text_1, () => TutorialManager.Instance.SkipTutorial(0));
}
