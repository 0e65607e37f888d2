namespace Tour;

/// <summary>The drone that every new player is given.</summary>
sealed class DroneGiftStop : LobbyStop
{
    protected override void Visit()
    {
        ModelCenter.Player.DroneList!.Drones!.Clear();
        LobbySceneUIController.Instance.OpenDroneGiftWindow();
        play.Seconds(1);
        stage.Shoot();
    }
}
