using Tolvan;
using TolvanGame;

// The tutorials that the player has done.
public sealed partial class PlayerModel
{
    const int LastTutorial = 31;

    /// <summary>Whether that tutorial, counted from 1, is done.</summary>
    public bool CheckTutorial(uint tutorialSeq) =>
        tutorialSeq is >= 1 and <= LastTutorial && (PlayerInfo.TutorialDone & (1u << (int)(tutorialSeq - 1))) != 0;

    /// <summary>
    /// Reports progress in the tutorials. Without the server's answer there is no going on, so a refusal leads to a restart.
    /// </summary>
    /// <param name="step">Of the main tutorial; 0 for none.</param>
    /// <param name="doneBits">Of all others.</param>
    public void ReqTutorialDo(byte step, uint doneBits, Action<bool>? onFinished = null) => ModelRequest.Send(
        new TutorialDoReq { TutorialStep = step, TutorialDoneBit = doneBits },
        Waiting.Spinner,
        answer =>
        {
            if (!answer.Succeeded)
                IDialogs.Current?.ShowErrorRestart();
            else if (step != 0 && (byte)(step - FactorREFData.Instance.data.MaintutorialLaststep) is 0 or 1)
                WebManager.Instance.RequestKeyCount("adjust_7");

            onFinished?.Invoke(answer.Succeeded);
        });

    /// <summary>Reports one of the lobby's or a map's tutorials, counted from 1, as done.</summary>
    public void RequestTutorialDone(uint tutorialSeq, Action<bool>? onFinished = null) =>
        ReqTutorialDo(0, 1u << (int)(tutorialSeq - 1), onFinished);

    public bool IsFinishedMapTutorial() => CheckTutorial(FactorREFData.Instance.data.EventTutorialPrison);
}
