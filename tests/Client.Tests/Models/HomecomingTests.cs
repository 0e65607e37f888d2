/*
 * Plays the whole game against its server and compares the models after a stay with those of a
 * fresh sign-in. A case enters the lobby with a boost, may be moved to shortly before midnight,
 * and sees the day end in a battle, in the lobby or not at all. `ModelPicture` is taken once the
 * player is back in the lobby, then the client restarts and signs in, and the picture must still
 * hold.
 */
using System.Globalization;
using Server;
using Tolvan;

namespace Client.Tests;

/// <summary>Whatever has run out or was used up meanwhile: the lobby shows what a fresh start would show.</summary>
[Trait(Lane.Name, Lane.Online)]
public sealed class HomecomingTests : WholeGameTest
{
    const byte GoldBoost = 2;
    const byte WeekendBoost = 5;

    /// <summary>Where a day's end finds the player.</summary>
    public enum Midnight
    {
        None,
        Lobby,
        Battle,
    }

    /// <param name="boost">One use of it, or one weekend.</param>
    [Theory]
    [InlineData("2026-03-04", Midnight.None, GoldBoost)]
    [InlineData("2026-03-15", Midnight.Battle, WeekendBoost)]
    [InlineData("2026-03-15", Midnight.Lobby, WeekendBoost)]
    [InlineData("2026-03-22", Midnight.Battle, 0)]
    public void TheModelsEqualThoseOfAFreshSignIn(string day, Midnight midnight, byte boost)
    {
        // The start has to be set before the lobby is entered. The days with a midnight are
        // Sundays, so the weekend ends together with the day.
        Start = DateTimeOffset.Parse($"{day}T10:00Z", CultureInfo.InvariantCulture);
        Play.EnterLobbyAs(player => player.Credit(eGoodsType.Boost, boost, 1));
        var tomorrow = GameConfig.NowTime.Date.AddDays(1);
        // Stops 15 seconds short, so that midnight itself passes in running play and not inside
        // the jump.
        if (midnight != Midnight.None)
            Play.Skip(tomorrow.AddSeconds(-15) - GameConfig.NowTime);

        if (midnight != Midnight.Lobby)
            Play.EnterBattle(new BattleOrder(2, 2, [new Entrant(Play.PlayerId)]));

        // Guards the case itself: if entering the battle had taken too long, the day would have
        // changed too early.
        Assert.True(GameConfig.NowTime < tomorrow);
        Play.Until(() => midnight == Midnight.None || GameConfig.NowTime > tomorrow.AddSeconds(2));
        if (midnight != Midnight.Lobby)
            LeaveBattle(isBoosted: boost == GoldBoost);
        else
            SeeWhatTheDayBrings();

        var picture = ModelPicture.Take();
        Play.RestartClient();
        Play.EnterLobby();

        ModelPicture.AssertStill(picture, "Back home");
    }

    /// <summary>The home page offers its gifts whenever it opens.</summary>
    void SeeWhatTheDayBrings()
    {
        // Leaving for the inventory and coming back makes the home page open again after midnight.
        LobbySceneUIController.Instance.GoInventoryWindow();
        Play.Seconds(1);
        LobbySceneUIController.Instance.GoHomewWindow();
        Play.Seconds(1);
        Play.ArriveInLobby();
    }

    void LeaveBattle(bool isBoosted)
    {
        // This comes before leaving, because the result is expected to show the gold boost where
        // one was used.
        new Stagehand(Play).MakeItCount();
        BattleNetManager.Instance.SendBattleLeaveQ();
        Play.ReachResult();
        // The reward groups are read only once the result panel lets itself be skipped.
        Play.Until(() => Scenes.FindOne<ResultPanel>()?.skipEventTrigger.Shown == true);
        Assert.Equal(isBoosted, Scenes.FindOne<ResultNormalMode>()!.resultReward.goldBoostGroup_BattleStar.Active);
        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        Play.ArriveInLobby();
    }
}
