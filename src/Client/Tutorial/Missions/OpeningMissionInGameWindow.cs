/*
 * Starts the script of the player's current mission one second after the page starts, and returns
 * to the lobby when that script reports its end. The exit button or a back press can cut it short:
 * the game's time stands still while the player is asked, and a yes stops the script first and
 * then leaves.
 */
using static GameTextTag;

/// <summary>The battle screen's page of an opening mission, with the way out of it.</summary>
public sealed class OpeningMissionInGameWindow : FrameWindow
{
    const float OpeningSeconds = 1;

    public Button exitButton = null!;

    /// <summary>
    /// Not null only while the question is open, which is how BackPress knows where to send the
    /// press.
    /// </summary>
    CommonPopup? _exitPopup;

    public void ShowUI()
    {
        GameSceneUIController.Instance.heroInfoUI.ShowUI();
        GameSceneUIController.Instance.dPad.ShowUI();
    }

    public void HideUI() => exitButton.Node.Active = false;

    public void StartOpeningMission()
    {
        if (GameManager.Instance.GameMode == eGameMode.OpeningMission && ModelCenter.Player.currentMissionMode is { } mission)
        {
            // The result is ignored, so a script that reports failure leads to the lobby as well.
            TutorialManager.Instance.StartTutorial(
                TutorialManager.eTutorialType.OpeningMission, (uint)mission.Id, _ => GameSceneManager.Instance.ExitToLobby());
        }
    }

    public void OnClickExitButton()
    {
        GameManager.Instance.SetTimeScale(0, -1);
        _exitPopup = DialogManager.Instance.ShowPopup(
            ePopupBtnType.YesNo, GameTextManager.GetText(popup_title_inform), GameTextManager.GetText(opening_mission_exit), answer =>
            {
                _exitPopup = null;
                // Time runs again after either answer, before the script is stopped.
                GameManager.Instance.SetTimeScale(1, -1);
                if (answer == ePopupEventType.Yes)
                    TutorialManager.Instance.ForceStopTutorial(GameSceneManager.Instance.ExitToLobby);
            },
            yes: GameTextManager.GetText(opening_mission_exit_btn));
    }

    public override bool BackPress()
    {
        // An open question gets the press first, so a second one is not stacked on it. Without a
        // question, the press counts only while the exit button is shown.
        if (_exitPopup != null)
            _exitPopup.BackPress();
        else if (exitButton.Node.Active)
            OnClickExitButton();

        return false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        TutorialManager.Prepare(TutorialManager.eTutorialType.OpeningMission, 0);
        exitButton.Node.Active = false;
    }

    protected override void OnStart() => After(OpeningSeconds, StartOpeningMission);
}
