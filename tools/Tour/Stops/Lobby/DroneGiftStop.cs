namespace Tour;

/// <summary>The drone that every new player is given.</summary>
sealed class DroneGiftStop : Stop
{
    public override void Visit(Stage stage)
    {
        var play = stage.Hold(new Playthrough()).EnterLobby();
        ModelCenter.Player.DroneList!.Drones!.Clear();
        LobbySceneUIController.Instance.OpenDroneGiftWindow();
        play.Seconds(1);
        stage.Shoot();
    }
}
