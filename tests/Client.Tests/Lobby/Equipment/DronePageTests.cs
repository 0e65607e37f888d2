using Server;
using Tolvan;

namespace Client.Tests;

/// <summary>The drones page, worked by taps against the real servers, and the drone in battle.</summary>
public sealed class DronePageTests : LobbyTest
{
    const int Aegis = 302;
    const int AegisBatteries = 3;

    static DroneWindowController Page => Scenes.FindOne<DroneWindowController>()!;

    [Fact]
    public void TheChosenDroneFollowsTheHeroIntoBattleAndUsesItsBatteries()
    {
        Play.EnterLobby();
        Assert.Equal(GameConfig.DRONEID_BASIC, Lobby.lobbyDroneController.MyDrone!.Data!.Id);
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Credit(eGoodsType.Drone, Aegis, 1));
        Play.RestartClient();
        Play.EnterLobby();
        Enter();

        var card = Scenes.FindAll<DroneElement>().Single(element => element.Drone.Id == Aegis);
        Play.Tap(card.Node);
        Play.Tap("mountButton");
        Play.Until(() => Player.SelDroneId == Aegis);
        Assert.Equal(GameTextManager.GetText(GameTextTag.battery_lack_1), Scenes.FindOne<CommonPopup>()!._desc.Text);
        Play.Tap("noButton");
        Play.Seconds(1);
        Assert.Equal((true, false), (card.droneCheck.Active, Page.mountButton.Usable));

        // Dragging over the model turns it about its own upright, by half a degree a unit.
        var model = Lobby.lobbyDroneController.CurrentEquippedDrone!;
        var heading = model.Node.Forward;
        Hand.Drag("droneCamera", new Vector2(100, 0));
        Assert.Equal(50, Utils.ContAngle(model.Node.Forward, heading), 10f);

        var (most, each) = (BatteryVideos.Most, FactorREFData.Instance.data.AdDroneRewardAmount);
        for (var video = 1; video <= most; video++)
        {
            Play.Tap("videoButton");
            Play.Until(() => ModelCenter.Inventory.Battery == video * each, what: "the video's battery");
            Play.Seconds(2);
        }

        Play.Tap("videoButton");
        Play.Seconds(0.5);
        Assert.StartsWith("No more videos", Scenes.FindOne<CommonPopup>()!._desc.Text);
        Play.AnswerDialogs();

        // The next visit begins with all drones again.
        var owned = Page.droneHaveCountLabel.Text;
        Play.Tap(Page.categoryButtonController.TabList[(int)eDroneType.Common].Node);
        Play.Tap("homeButton");
        AssertArrivesAt(LobbyTarget.Home);
        Play.Seconds(1);
        Enter();
        Assert.Equal(owned, Page.droneHaveCountLabel.Text);
        Play.Tap("homeButton");
        AssertArrivesAt(LobbyTarget.Home);
        Assert.Equal(Aegis, Lobby.lobbyDroneController.MyDrone!.Data!.Id);

        Play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_NormalBattleRoyal, 1, [new Entrant(Play.PlayerId)]));
        Assert.Equal(Aegis, HeroManager.Instance.MyHero!.HeroInfo.DroneId);
        Play.Servers.Accounts.Change(
            Play.PlayerId, player => Assert.Equal((most * each) - AegisBatteries, player.Info.DroneBatteryCnt));
    }

    void Enter()
    {
        Lobby.GoDroneWindow();
        AssertArrivesAt(LobbyTarget.Drone);
        Play.Seconds(2);
    }
}
