/*
 * Mounts a drone by taps and follows it to the lobby stage, into battle and into the server's
 * battery count. EnterWithAegis credits the drone and a number of batteries and then opens the
 * page, and Choose taps card and mount button and waits until the player's model has the drone.
 * Enter alone opens the page again for a player who is already in the lobby.
 */
using Server;
using Tolvan;

namespace Client.Tests;

/// <summary>The drones page, worked by taps against the real servers, and the drone in battle.</summary>
public sealed class DronePageTests : LobbyTest
{
    const int Aegis = 302;

    static DroneWindowController Page => Scenes.FindOne<DroneWindowController>()!;

    [Fact]
    public void TheChosenDroneFollowsTheHeroIntoBattleAndUsesItsBatteries()
    {
        const int Batteries = 20;
        EnterWithAegis(Batteries);
        // Owning a better drone does not mount it: the hero starts with the basic one.
        Assert.Equal(GameConfig.DRONEID_BASIC, Lobby.lobbyDroneController.MyDrone!.Data!.Id);
        Choose(Aegis);
        Play.Seconds(1);
        // The mounted drone is ticked and cannot be mounted again.
        Assert.Equal((true, false), (CardOf(Aegis).droneCheck.Active, Page.mountButton.Usable));

        Play.Tap("homeButton");
        AssertArrivesAt(LobbyTarget.Home);
        Assert.Equal(Aegis, Lobby.lobbyDroneController.MyDrone!.Data!.Id);

        Play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_NormalBattleRoyal, 1, [new Entrant(Play.PlayerId)]));
        Assert.Equal(Aegis, HeroManager.Instance.MyHero!.HeroInfo.DroneId);
        var used = DroneData.Instance.GetData(Aegis)!.BatteryConsumtion;
        // Read from the server's account and not from the client. The battle need not end first,
        // as the batteries are already gone once the hero stands in it.
        Play.Servers.Accounts.Change(Play.PlayerId, player => Assert.Equal(Batteries - used, player.Info.DroneBatteryCnt));
    }

    [Fact]
    public void WhoLacksBatteriesIsToldSoAndVideosBringSomeEachDay()
    {
        EnterWithAegis(batteries: 0);
        // The drone is mounted even without a battery. The message comes in addition and does not
        // prevent the choice.
        Choose(Aegis);
        Assert.Equal(GameTextManager.GetText(GameTextTag.battery_lack_1), Scenes.FindOne<CommonPopup>()!._desc.Text);
        Play.Tap("noButton");
        Play.Seconds(1);

        var (most, each) = (BatteryVideos.Most, FactorREFData.Instance.data.AdDroneRewardAmount);
        for (var video = 1; video <= most; video++)
        {
            Play.Tap("videoButton");
            // The player starts with none, so after the second video the count must be exactly
            // twice the reward. A reward that came double would never match.
            Play.Until(() => ModelCenter.Inventory.Battery == video * each, what: "the video's battery");
            Play.Seconds(2);
        }

        Play.Tap("videoButton");
        Play.Seconds(0.5);
        Assert.StartsWith("No more videos", Scenes.FindOne<CommonPopup>()!._desc.Text);

        // The label is kept across the change of day, so the page has to refresh it while it stays
        // open.
        var left = Scenes.FindOne<DroneWindowController>()!.videoCount;
        Assert.Equal($"0/{most}", left.Text);
        // Skips just what is left of the day: at 15:00 that is nine hours.
        Play.Skip(GameConfig.NowTime.Date.AddDays(1) - GameConfig.NowTime);
        Play.Until(() => left.Text == $"{most}/{most}", what: "the new day's videos");
    }

    [Fact]
    public void ADragTurnsTheModelAndTheNextVisitBeginsWithAllDronesAgain()
    {
        EnterWithAegis(batteries: 20);

        // About its own upright, by half a degree a unit.
        var model = Lobby.lobbyDroneController.CurrentEquippedDrone!;
        var heading = model.Node.Forward;
        Hand.Drag("droneCamera", new Vector2(100, 0));
        // A drag of 100 units should turn the model by 50 degrees, and 10 degrees either way are
        // allowed.
        Assert.Equal(50, Utils.ContAngle(model.Node.Forward, heading), 10f);

        var owned = Page.droneHaveCountLabel.Text;
        // The tab's index is the drone's type, so its card is still listed after the filter.
        Play.Tap(Page.categoryButtonController.TabList[DroneData.Instance.GetData(Aegis)!.DroneType].Node);
        Choose(Aegis);
        Play.Seconds(1);
        // The label counts what the player owns, so neither the filter nor the mounting may change
        // it.
        Assert.Equal(owned, Page.droneHaveCountLabel.Text);

        Play.Tap("homeButton");
        AssertArrivesAt(LobbyTarget.Home);
        Play.Seconds(1);
        Enter();
        Assert.Equal((int)eDroneType.None, Page.categoryButtonController.CurrentTabIndex);
    }

    /// <summary>
    /// Single also fails when the filter in force hides the drone.
    /// </summary>
    static DroneElement CardOf(int drone) => Scenes.FindAll<DroneElement>().Single(element => element.Drone.Id == drone);

    void Choose(int drone)
    {
        Play.Tap(CardOf(drone).Node);
        Play.Tap("mountButton");
        Play.Until(() => Player.SelDroneId == drone);
    }

    void EnterWithAegis(int batteries)
    {
        Play.EnterLobbyAs(player =>
        {
            player.Credit(eGoodsType.Drone, Aegis, 1);
            player.Credit(eGoodsType.DroneBattery, 0, batteries);
        });
        Enter();
    }

    void Enter()
    {
        Lobby.GoDroneWindow();
        AssertArrivesAt(LobbyTarget.Drone);
        Play.Seconds(2);
    }
}
