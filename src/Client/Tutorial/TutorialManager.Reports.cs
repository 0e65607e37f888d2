using Brimzel.Design;
using Tolvan;
using TolvanGame;

// What the server is told of the player's progress.
public sealed partial class TutorialManager
{
    /// <summary>The main tutorial's last step and one more: it was skipped.</summary>
    const byte SkippedStep = (byte)eMainTutorialStep.AIBattle + 1;

    static FactorREF Factors => FactorREFData.Instance.data;

    /// <summary>Marks a tutorial of the lobby or of a map as done.</summary>
    public void EventTutorialComplete(uint tutorial, Action<bool>? OnFinished) =>
        ModelCenter.Player.RequestTutorialDone(tutorial, OnFinished);

    /// <summary>Notes how far the player has come in the main tutorial.</summary>
    public void TutorialComplete(uint mission, Action<bool>? OnFinished) =>
        ModelCenter.Player.ReqTutorialDo((byte)mission, 0, OnFinished);

    public void MissionComplete(uint id, Action<bool, List<GoodsInfo>?>? OnFinished) => ModelRequest.Send(
        new MissionModeCompleteReq { Id = (short)id },
        Waiting.Spinner,
        answer =>
        {
            if (!answer.Succeeded)
                DialogManager.Instance.ShowErrorRestartPopup();

            OnFinished?.Invoke(answer.Succeeded, answer is { Succeeded: true, Reward: { } reward } ? [reward] : null);
        });
}
