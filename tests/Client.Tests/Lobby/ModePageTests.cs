/*
 * Checks the mode page on three points: refilling energy, the warning before demotion and the
 * battery prompt before a battle. Expected amounts come from the game's own factor table, so they
 * follow the table when it is retuned. Where a state is hard to reach by play, the tests write it
 * into the server's account or the client's model and then look at the page.
 */
using static ModelCenter;

namespace Client.Tests;

/// <summary>What the mode page offers and asks before it lets the player queue.</summary>
public sealed class ModePageTests : WholeGameTest
{
    static Brimzel.Design.FactorREF Factors => FactorREFData.Instance.data;

    /// <summary>
    /// Null as long as the player is not queueing, which is how the battery test tells whether a
    /// tap led on.
    /// </summary>
    static BattleReady? Queue => LobbySceneUIController.Instance.ShownBattleReady;

    [Fact]
    public void EnergyIsRefilledForGemsAndForAVideo()
    {
        Play.EnterLobby();
        // The server's account and the client's model are separate, so both are emptied; otherwise
        // the page would start from a stale count.
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Account.Boxes.Energy1StackCnt = 0);
        Player.rirerState.Energy1StackCnt = 0;
        var card = Play.OpenModePage().normalModeElement.Node.Down<EnergyCard>()!;
        var gems = Inventory.Cash;

        Hand.Tap(card.adButton);
        Play.Until(() => Player.rirerState.Energy1StackCnt == Factors.AdNormalEnergyLimitAmount);
        Play.Seconds(3);
        Assert.Equal($"({Factors.AdNormalEnergyLimitCount - 1}/{Factors.AdNormalEnergyLimitCount})", card.countLabel.Text);

        Hand.Tap(card.gem2EnergeButton);
        Play.Tap("buyButton");
        // The purchase entry holds the price at 0 and the energy it brings at 1.
        Play.Until(() => Inventory.Cash == gems - Factors.NormalEnergyPurchase[0]);
        var stored = Factors.AdNormalEnergyLimitAmount + Factors.NormalEnergyPurchase[1];
        Assert.Equal($"[01DFFD]{stored}[-]/{Factors.MaxEnergySave}", card.currentEnergyLabel.Text);
    }

    [Fact]
    public void WhoIsAboutToFallFromHisLeagueIsWarned()
    {
        // Older accounts hold the count below 0.
        Play.EnterLobbyAs(player =>
        {
            player.Info.BattleCnt = 1;
            (player.Account.League.League, player.Account.League.DemotionPoint) = (8, -30);
        });
        var progress = Play.OpenModePage().normalModeElement.Node.Down<LeagueProgress>()!;
        Assert.True(progress.demotionStateGroup.Active);

        // In league 8 the warning starts between 24 and 25 points; league 3 with 0 points shows
        // the normal state.
        foreach (var (league, points, isWarned) in new[] { (3, 0, false), (8, 24, false), (8, 25, true) })
        {
            League.SetLeagueTwo(new() { League = (byte)league, DemotionPoint = (short)points });
            Assert.Equal((isWarned, !isWarned), (progress.demotionStateGroup.Active, progress.normalStateGroup.Active));
        }
    }

    [Fact]
    public void TheBatteryPromptComesBackUntilItIsSilencedForTheDay()
    {
        var page = Play.EnterLobby().OpenModePage();
        // The first drone that uses battery is selected, as the prompt concerns its consumption.
        Player.PlayerInfo.SelDroneId = DroneData.Instance.Rows.First(drone => drone.BatteryConsumtion > 0).Id;

        // The order matters: the toggle silences the prompt, so it must come last. It also leads
        // straight into the queue, without a tap on battleButton.
        foreach (var (choice, queues) in new[] { ("closeButton", false), ("battleButton", true), ("doNotShowToggle", true) })
        {
            Hand.Tap(page.normalModeElement.playButton);
            Play.Seconds(0.5);
            Hand.Tap($"{nameof(page.checkDroneBatteryPopup)}/{choice}");
            Play.Seconds(1);
            Assert.Equal(queues, Queue != null);
            // Leaving the queue lets the next round tap the play button again.
            Queue?.OnClickCancel();
            Play.Seconds(1);
        }

        Assert.False(CheckDroneBatteryPopup.IsOpenAvailable());
        Play.Skip(TimeSpan.FromDays(1));
        Assert.True(CheckDroneBatteryPopup.IsOpenAvailable());
    }
}
