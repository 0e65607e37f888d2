using static TutorialManager;

/// <summary>The drones page, on which the player chooses the companion of their hero and earns battery for it.</summary>
public sealed class DroneWindow : LobbyPage
{
    public DroneWindowController droneWindowController = null!;

    static byte Tour => FactorREFData.Instance.data.EventTutorialDrone;

    public override void StartProcess()
    {
        if (GameManager.Instance.isTutorial)
            TutorialManager.Instance.ContinueTutorial();
        else if (!ModelCenter.Player.CheckTutorial(Tour))
            TutorialManager.Instance.StartTutorial(eTutorialType.EventTutorial, Tour, null);
    }

    /// <summary>Every new drone has been seen by then.</summary>
    public override void Close()
    {
        ModelCenter.Guide.RemoveData(eGuideType.Drone);
        base.Close();
    }

    public override IEnumerator<Wait> WayOut(LobbyPage next)
    {
        yield return Wait.For(Lobby.FadeIn(FadeSeconds));
        yield return Wait.For(ReturnCamera(FadeSeconds));
    }

    public void OnClickBatteryChargeButton() => Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Goods);
}
