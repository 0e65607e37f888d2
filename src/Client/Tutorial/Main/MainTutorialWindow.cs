/// <summary>The battle screen's page of the main tutorial: how far the player is, and the way out of it.</summary>
public sealed class MainTutorialWindow : FrameWindow
{
    const float OpeningSeconds = 1;
    const string LastStep = "G";

    public Button skipButton = null!;
    public Node progressGrid = null!;

    /// <summary>Lets a new player choose a name, where a layout has it.</summary>
    public PopupWindow? nickNamePopup;

    OpeningMissionProgress[] _openingMissionProgress = [];

    /// <summary>The player's record stays at the beginning meanwhile.</summary>
    public int StepsDone { get; set; }

    public void StartTutorial() => TutorialManager.Instance.StartTutorial(TutorialManager.eTutorialType.MainTutorial, 0, isDone =>
    {
        if (!isDone)
            return;

        Close();
        GameSceneManager.Instance.ExitToLobby();
    });

    /// <param name="isEffect">Celebrates the newest step.</param>
    public void UpdateProgress(bool isEffect) => _openingMissionProgress.Show(StepsDone, isEffect);

    public void ShowSkipButton() => skipButton.Node.Active = true;

    public void OpenNickNamePopup() => nickNamePopup?.Open(null, this);

    public void OnClickSkipButton() => TutorialManager.Instance.AskToSkip(true);

    protected override void OnCreate()
    {
        base.OnCreate();
        TutorialManager.Prepare(TutorialManager.eTutorialType.MainTutorial, 0);
        nickNamePopup?.Node.Active = false;
        skipButton.Node.Active = false;
        _openingMissionProgress = ProgressStrip.Below(progressGrid);
        _openingMissionProgress[^1].SetNumber(LastStep);
    }

    protected override void OnStart() => After(OpeningSeconds, StartTutorial);
}
