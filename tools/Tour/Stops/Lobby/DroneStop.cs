/*
 * Shows the drones page for a newcomer, then enters the lobby again with more drones to mount,
 * explain and offer. Taps do the mounting, but the view without a drone is made by changing the
 * model, and comes last because it leaves the player with none chosen.
 */
using Tolvan;

namespace Tour;

/// <summary>The drones page: a newcomer's, without a chosen drone, each of the wider models, and the popups that explain.</summary>
sealed class DroneStop : LobbyStop
{
    protected override double Pause => 2;

    protected override void Visit()
    {
        LobbySceneUIController.Instance.GoDroneWindow();
        Look("newcomer");

        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);
        play.EnterLobbyAs(player =>
        {
            // 301 is left out on purpose of this list, since the "locked" view and the offer below
            // need a drone that was not credited.
            foreach (var drone in (int[])[102, 201, 209, 302, 303])
                player.Credit(eGoodsType.Drone, drone, 1);
            player.Credit(eGoodsType.DroneBattery, 0, 20);
        });
        LobbySceneUIController.Instance.GoDroneWindow();
        play.Seconds(2.5);
        foreach (var id in (int[])[209, 302])
        {
            play.Tap(Scenes.FindAll<DroneElement>().First(element => element.Drone.Id == id).Node);
            play.Tap(Scenes.FindOne<DroneWindowController>()!.mountButton.Node);
            Look($"{id}");
        }

        play.Tap(Scenes.FindAll<DroneElement>().First(element => element.Drone.Id == 301).Node);
        Look("locked");
        play.Tap("detailButton");
        Look("kinds");
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(0.5);
        LobbySceneUIController.Instance.OpenOfferInfo(eGoodsType.Drone, 301);
        Look("offer");
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(0.5);

        ModelCenter.Player.SelDroneId = 0;
        // Setting the id changes the model alone, so the page has to be told to redraw.
        Scenes.FindOne<DroneWindowController>()!.UpdateUI();
        Look("none");
    }
}
