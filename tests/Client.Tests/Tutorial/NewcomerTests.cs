using static GameTextTag;

namespace Client.Tests;

/// <summary>The road of somebody who starts the game for the first time.</summary>
[Trait(Lane.Name, Lane.Road)]
public sealed class NewcomerTests : LobbyTest
{
    readonly Newcomer newcomer;

    public NewcomerTests()
    {
        Seasoned = false;
        newcomer = new Newcomer(Play);
    }

    static BattleNetManager.eProcessState Battle => BattleNetManager.Instance.ProcessState;

    [Fact]
    public void TheFirstBattleWaitsUntilItsMapHasBeenShownEvenWhenTheConnectionDropsMeanwhile()
    {
        newcomer.Arrive();
        newcomer.FollowUntil(() => newcomer.HasHeard(t_map_supply_1));
        Assert.True(Player.CheckTutorial(FactorREFData.Instance.data.EventTutorialAncienttemple));

        BattleNetManager.Instance.ForceReconnect();
        Play.Seconds(60);
        Assert.Equal((BattleNetManager.eProcessState.BattleEnter, false), (Battle, GameSceneManager.Instance.IsPlaying));

        newcomer.FollowUntil(() => !GameManager.Instance.isTutorial);
        Play.AwaitBattle();
        Assert.True(GameSceneUIController.Instance.battleWindow.Node.Shown);
        Assert.Contains(newcomer.Heard, line => line.Contains(BattleKeys.MoveCaption) && line.Contains(BattleKeys.Caption(BattleAction.Dash)));
    }

    [Fact]
    public void WhoIsRefusedOnTheWayToTheFirstBattleStartsAfresh()
    {
        Play.ReachSignInButtons();
        BattleMatchManager.Instance.Error(Tolvan.Result.CheckDataBattleMode);
        Play.Tap("okButton");

        Play.Until(() => !Utils.IsScene(eScene.Login));
        Play.Tap("Guest");
        Play.Until(() => GameManager.Instance.isTutorial, what: "the first map's tour");
    }

    [Fact]
    public void TheLobbyShowsAFreePackTheEquipmentTheDronesAndTheMissionsOnce()
    {
        newcomer.Arrive();
        newcomer.FollowUntil(() => GameSceneManager.Instance is { IsPlaying: true } && !GameManager.Instance.isTutorial);
        var factors = FactorREFData.Instance.data;
        new Autopilot(Play).PlayToTheEnd();
        Play.ReachResult();
        Play.Seconds(20);
        Play.LeaveResult();

        newcomer.FollowUntil(() => Player.CheckTutorial(factors.EventTutorialFreerirer) && !GameManager.Instance.isTutorial);
        Assert.Equal(0, ModelCenter.Product.Free1Ticket);
        newcomer.FollowUntil(() => Player.CheckTutorial(factors.EventTutorialCharacter) && !GameManager.Instance.isTutorial);
        Assert.IsType<EquipmentWindow>(Lobby.CurrentFrameWindow);

        Play.Tap("goDroneWindowbutton");
        newcomer.FollowUntil(() => Player.CheckTutorial(factors.EventTutorialDrone) && !GameManager.Instance.isTutorial);

        Player.PlayerInfo.BattleCnt = 2;
        Lobby.GoHomewWindow();
        newcomer.FollowUntil(() => Player.CheckTutorial(factors.EventTutorialOpening) && !GameManager.Instance.isTutorial);
        Assert.IsType<OpeningMissionWindow>(Lobby.CurrentFrameWindow);

        var heard = newcomer.Heard.Count;
        Lobby.GoHomewWindow();
        Play.Seconds(3);
        Play.AnswerPopups();
        Play.Seconds(3);
        Assert.Equal((heard, false), (newcomer.Heard.Count, GameManager.Instance.isTutorial));
    }
}
