/*
 * Takes a new account through its first battles, the tours of the lobby and the opening missions.
 * Newcomer follows the instructions and keeps what it was told in Heard, while Follow and GoHome
 * join the stages together. Whether a tour is done is asked of the player's record, and whether
 * one is running of GameManager.isTutorial. The stages build on each other, so their order in the
 * long test matters.
 */
using static GameTextTag;

namespace Client.Tests;

/// <summary>The road of somebody who starts the game for the first time.</summary>
[Trait(Lane.Name, Lane.Road)]
public sealed class NewcomerTests : LobbyTest
{
    readonly Newcomer newcomer;

    public NewcomerTests()
    {
        // Has to be set before Newcomer first drives the client, so that the account starts
        // without finished tours.
        Seasoned = false;
        newcomer = new Newcomer(Play);
    }

    static BattleNetManager.eProcessState Battle => BattleNetManager.Instance.ProcessState;

    [Fact]
    public void TheFirstBattleWaitsUntilItsMapHasBeenShownEvenWhenTheConnectionDropsMeanwhile()
    {
        newcomer.Arrive();
        newcomer.FollowUntil(() => newcomer.HasHeard(t_map_supply_1));
        // The tour is recorded as done while it is still being shown, so the record alone does not
        // tell that it has ended.
        Assert.True(Player.CheckTutorial(FactorREFData.Instance.data.EventTutorialAncienttemple));

        BattleNetManager.Instance.ForceReconnect();
        Play.Seconds(60);
        // Even a minute after the dropped connection the battle is still waiting at its entrance,
        // because the map's tour has not been finished.
        Assert.Equal((BattleNetManager.eProcessState.BattleEnter, false), (Battle, GameSceneManager.Instance.IsPlaying));

        newcomer.FollowUntil(() => !GameManager.Instance.isTutorial);
        Play.AwaitBattle();
        Assert.True(GameSceneUIController.Instance.battleWindow.Node.Shown);
        // The instructions must name the keys by the captions that are in force, with moving and
        // dashing in one line.
        Assert.Contains(newcomer.Heard,
            line => line.Contains(BattleKeys.MoveCaption) && line.Contains(BattleKeys.Caption(BattleAction.Dash)));
    }

    [Fact]
    public void WhoIsRefusedOnTheWayToTheFirstBattleStartsAfresh()
    {
        Play.ReachSignInButtons();
        BattleMatchManager.Instance.Error(Tolvan.Result.CheckDataBattleMode);
        Play.Tap("okButton");

        // The refusal leads away from the login scene first; without this wait the tap could hit
        // the old scene's button.
        Play.Until(() => !Utils.IsScene(eScene.Login));
        Play.Tap("Guest");
        Play.Until(() => GameManager.Instance.isTutorial, what: "the first map's tour");
    }

    [Fact]
    public void ANewcomerIsLedFromTheTitleThroughAllToursBattlesAndMissionsAndEarnsEachRewardOnce()
    {
        newcomer.Arrive();
        newcomer.FollowUntil(() => GameSceneManager.Instance is { IsPlaying: true } && !GameManager.Instance.isTutorial);
        var factors = FactorREFData.Instance.data;
        new Autopilot(Play).PlayToTheEnd();
        Play.ReachResult();
        Play.Seconds(20);
        Play.LeaveResult();

        Follow(factors.EventTutorialFreerirer);
        // The tour itself uses the free ticket, so none is left over.
        Assert.Equal(0, ModelCenter.Product.Free1Ticket);
        Follow(factors.EventTutorialCharacter);
        Play.Tap("goDroneWindowbutton");
        Follow(factors.EventTutorialDrone);

        uint[] lessons = [factors.EventTutorialOverfield, factors.EventTutorialWbz, factors.EventTutorialPrison];
        foreach (var lesson in lessons)
        {
            GoHome();
            Play.QueueForBattle();
            Play.AwaitBattle();
            // Each of these battles brings its own lesson, already recorded once the battle has
            // begun.
            Assert.True(Player.CheckTutorial(lesson));
            new Stagehand(Play).MakeItCount();
            newcomer.GiveUp();
            // The opening missions are introduced after the first of the three battles, and the
            // missions below are reached from there.
            if (lesson == factors.EventTutorialOverfield)
                Follow(factors.EventTutorialOpening);
        }

        GoHome();
        Play.Tap("openingMissionButton");
        Play.Seconds(3);
        var tries = 0;
        // WinMission returns the tries it took, so seven missions give at least 7 and the upper
        // limit of 10 leaves three repeats.
        for (short mission = 1; mission <= 7; mission++)
            tries += newcomer.WinMission(mission);

        // Most are won at the first try.
        Assert.InRange(tries, 7, 10);

        Play.Tap("rewardBox");
        Play.Until(() => DialogManager.Instance.dialogWindow.IsOpenRirer);
        newcomer.FollowUntil(() => Lobby.CurrentFrameWindow is HomeWindow);
        GoHome();

        Play.Servers.Accounts.Change(Play.PlayerId, player =>
        {
            Assert.Equal(0xDEBu, player.Info.TutorialDone);
            // Seven missions and one group for them all: each reward is entered once.
            Assert.Equal((7, 1), (player.Account.Missions.Count, player.Account.MissionGroups.Count));
            Assert.Contains(player.Account.Equipment, item => item.Id == factors.EventTutorialWeaponGift[1]);
        });

        // Kept across the restart: if any tour were played again within the five seconds in the
        // lobby, more lines would have been heard.
        var heard = newcomer.Heard.Count;
        Play.RestartClient();
        Play.ArriveInLobby();
        Play.Seconds(5);
        Assert.Equal((heard, false), (newcomer.Heard.Count, GameManager.Instance.isTutorial));
    }

    /// <summary>
    /// Both conditions are needed, as a tour counts as done before its last step has been shown.
    /// </summary>
    void Follow(uint tour) => newcomer.FollowUntil(() => Player.CheckTutorial(tour) && !GameManager.Instance.isTutorial);

    void GoHome()
    {
        Play.Seconds(1);
        Lobby.GoHomewWindow();
        Play.Seconds(3);
        Play.AnswerPopups();
    }
}
