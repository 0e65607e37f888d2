namespace Client;

/// <summary>A script of the opening missions. It ends with the report of a win, and with the reward.</summary>
public abstract class OpeningMission : TutorialModule
{
    protected static GameSceneUIController Screen => GameSceneUIController.Instance;

    protected static OpeningMissionInGameWindow? Window => Screen.openingMissionInGameWindow as OpeningMissionInGameWindow;

    public virtual void ShowUI() => Window?.ShowUI();

    protected static void ReportWin(uint id, Action<bool> onFinished) => Manager.MissionComplete(id, (_, rewards) =>
    {
        if (rewards is { Count: > 0 })
            DialogManager.Instance.ShowGoodsInfoPopup(eGoodsInfoType.Common, rewards, _ => onFinished(true));
        else
            onFinished(true);
    });
}
