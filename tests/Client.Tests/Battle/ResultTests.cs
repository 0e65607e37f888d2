/*
 * Ends staged battles and checks the result scene that follows: rank, figures, popups, league
 * progress, the rematch question and the way back to the lobby. Apart from two tests of plain
 * calculations, each test first enters the lobby through Play, ends a battle through StagedResult
 * or EndBattle, and then lets time run until Panel is in the state it needs. Rewards and models
 * are mostly changed before that wait, because the panel is built from them while it runs.
 */
using Tolvan;

namespace Client.Tests;

public sealed class ResultTests : WholeGameTest
{
    /// <summary>
    /// Looked up again at every read and null until the scene holds a panel, so waits compare
    /// "Panel?." with true and treat a missing panel as not ready.
    /// </summary>
    static ResultPanel? Panel => Scenes.FindOne<ResultPanel>();

    /// <summary>
    /// Last place outweighs the rank itself: 3 of 12 is still Excellent and 4 of 12 is Good, but 2
    /// of 2 is a Defeat, just like 12 of 12.
    /// </summary>
    [Theory]
    [InlineData(1, 12, eResult.Champion)]
    [InlineData(3, 12, eResult.Excellent)]
    [InlineData(4, 12, eResult.Good)]
    [InlineData(12, 12, eResult.Defeat)]
    [InlineData(2, 2, eResult.Defeat)]
    public void TheRankDecidesTheResult(int rank, int heroes, eResult result) =>
        Assert.Equal(result, GameResultUIController.ResultOf(rank, heroes));

    /// <summary>
    /// Plays the same ending twice, once watched to its end and once skipped after 0.2 seconds, and
    /// compares the text left on the panel.
    /// </summary>
    [Theory]
    [InlineData("solo")]
    [InlineData("duel")]
    [InlineData("team")]
    [InlineData("spectator")]
    public void AResultEndsAlikeWheneverItIsSkippedAndLeadsToTheLobby(string kind)
    {
        Play.EnterLobby();
        // NaN means no skip. ToList runs the two endings one after the other, and each goes back
        // through LeaveResult, so the second also starts from the lobby.
        var endings = new[] { float.NaN, .2f }.Select(skipAfter =>
        {
            EndBattle(kind);
            // The 0.2 seconds count from the moment the panel can be skipped, not from the end of
            // the battle.
            Play.Until(() => Panel?.skipEventTrigger.Shown == true);
            if (!float.IsNaN(skipAfter))
            {
                Play.Seconds(skipAfter);
                Inject.Tap(Key.Escape);
                Play.Seconds(.1);
                Assert.True(Panel!.closeButton.Shown);
            }

            Play.Until(() => Panel!.closeButton.Shown);
            // Read two seconds after the close button appears, so that both runs are compared at
            // rest and not while a figure is still counting up.
            Play.Seconds(2);
            // Hidden labels and those below a LeagueStateUI stay out of the comparison.
            var figures = Panel!.Node.All<Label>(hidden: false).Where(label =>
                label.Node.Up<LeagueStateUI>() is null).Select(label => label.Text);
            var ending = string.Join('|', figures);

            Play.LeaveResult();
            return ending;
        }).ToList();

        Assert.Single(endings.Distinct());
        // Guards against two endings that are alike only because both are empty. A spectator must
        // see the twelfth hero's name, a player a label starting with 245; the bar ties the number
        // to the start of a label.
        Assert.Contains(kind == "spectator" ? "Hero 12" : "|245", endings[0]);
    }

    /// <summary>
    /// The news of the queue comes 585 seconds after the close button, and 30 more bring the total
    /// to 615. The tenth minute thus ends while the player is queued, and the panel must still be
    /// there with no scene change under way.
    /// </summary>
    [Fact]
    public void WhoeverQueuesAgainInTheTenthMinuteIsNotLedToTheLobby()
    {
        Play.EnterLobby();
        EndBattle("solo");
        Play.Until(() => Panel?.closeButton.Shown == true);
        Play.AnswerPopups();
        Seconds(585, each: 1.0 / 3);
        MatchNews.Queued.Raise();
        Seconds(30, each: 1.0 / 3);
        Assert.Equal((false, true), (SceneControlManager.Instance.IsChangingScene, Panel is not null));
    }

    /// <summary>
    /// Achievement 9999 has gold but no row. The slots show only medals 2 and 1, while the medal
    /// gold is 27, which is 20 for those two plus the 7.
    /// </summary>
    [Fact]
    public void AMedalWithoutARowIsLeftOutButItsGoldCounts()
    {
        Play.EnterLobby();
        var reward = StagedResult.Reward(rank: 5, medals: 2);
        reward.GoldFromAchieves![9999] = 7;
        StagedResult.End(StagedResult.Begin(), reward);
        Play.Until(() => Panel?.closeButton.Shown == true);

        var panel = (ResultNormalMode)Panel!;
        // An empty slot gives a null id, which OfType drops, so this compares the filled slots and
        // their order.
        Assert.Equal([2, 1], panel.Node.All<ResultAchievementElement>().Select(slot => slot.battleAchievement?.Id).OfType<int>());
        Assert.Equal(27, panel.creditResults[(int)ResultNormalMode.CreditType.Medal].credit.targetScore);

        // Shows the result a second time. The total must come out as 27 again and not grow by what
        // the first showing added.
        panel.OnClickTestButton();
        Play.Until(() => panel.skipEventTrigger.Shown);
        Play.Until(() => !panel.skipEventTrigger.Shown);
        Assert.Equal(27, panel.creditResults[(int)ResultNormalMode.CreditType.Medal].credit.targetScore);
    }

    [Fact]
    public void AChallengesPrizeIsShownOnceAndBeforeAllOtherPopups()
    {
        Play.EnterLobby();
        var reward = StagedResult.Reward(rank: 2);
        reward.GMChallengeReward = new() { Type = eGoodsType.Gold, Cnt = 500 };
        reward.EventRankReward = new() { Type = eGoodsType.Cash, Cnt = 5 };
        StagedResult.End(StagedResult.Begin(), reward);
        // The mode is set before the wait below, during which the result scene decides whether to
        // open the challenge window.
        ModelCenter.Battle.SetMatchMode(eMatchMode.Challenge);
        Play.Until(() => Scenes.FindOne<ChallengeModeRewardWindow>() != null);
        Play.Seconds(1);
        var window = Scenes.FindOne<ChallengeModeRewardWindow>()!;
        // The cash prize for the event rank is also due, yet no popup may be open while the
        // challenge window shows its 500 gold.
        Assert.Equal((window._rankColor_2, 500, false),
            (window.rankLabel.Color, window.goodsInfoCard.GoodsCount, DialogManager.Instance.IsShowPopup));

        Play.Tap("okayButton");
        // Answers the dialog that was held back. The second showing then raises a popup again, but
        // must not bring back the challenge window.
        Play.AnswerNextDialog();
        ((ResultNormalMode)Panel!).OnClickTestButton();
        Play.Until(() => DialogManager.Instance.IsShowPopup);
        Assert.False(window.IsShown);
    }

    /// <summary>
    /// Missing data leads to the lobby without an error in the log, while a panel that throws
    /// leaves exactly one.
    /// </summary>
    [Theory]
    [InlineData("team without a reward", 0)]
    [InlineData("winner without a record", 0)]
    [InlineData("panel that fails", 1)]
    public void AResultThatCannotBeShownLeadsToTheLobby(string fault, int errors)
    {
        Play.EnterLobby();
        if (fault == "team without a reward")
        {
            StagedResult.End(BeginTeamMode(), reward: null);
        }
        else if (fault == "winner without a record")
        {
            StagedResult.EndAsSpectator(StagedResult.Begin());
            // A spectator's result needs the winner's record, so the heroes of team 2 are removed
            // before the result scene looks for it.
            ModelCenter.Battle.CurrentBattleUserInfos.RemoveAll(hero => hero.Team == 2);
        }
        else
        {
            EndBattle("solo");
            // The panel must exist before its part can be taken away; it then fails as soon as it
            // uses the group.
            Play.Until(() => Panel is not null);
            ((ResultNormalMode)Panel!).achievementGroup = null!;
        }

        Play.ArriveInLobby();
        // Shows that the lobby was reached by way of the result scene and not straight from the
        // battle.
        Assert.Equal(eScene.GameResult, SceneControlManager.Instance.PreScene);
        Assert.Equal(errors, TakeLog(LogLevel.Error).Count);
    }

    [Fact]
    public void ATeamRoomThatNeverAnswersHoldsTheResultBackForFiveSeconds()
    {
        using var silent = new BarePort();
        // The port is changed before the battle ends, so the connection made for the team room
        // reaches a listener that never replies.
        Play.EnterLobby().Servers.Match.Port = silent.Number;
        var reward = StagedResult.Reward(rank: 1);
        reward.RoomCode = "ROOM";
        StagedResult.End(BeginTeamMode(), reward);

        // The playthrough's clock would stand still for the answer.
        Until(() => GameResultUIController.Instance is not null);
        Frames(2);
        Await(() => BattleMatchManager.Instance.IsConnected);
        // Brackets the five seconds: no panel after four, and one within the next four.
        Seconds(4);
        Assert.Null(Panel);
        Until(() => Panel is ResultTeamMode, seconds: 4);
    }

    [Theory]
    [InlineData(eMatchMode.Normal, true, nameof(LeagueStateUI))]
    [InlineData(eMatchMode.RankingTwo, true, nameof(RankingTwoStateUI))]
    [InlineData(eMatchMode.RankingTwo, false, null)]
    public void ProgressIsThatOfTheLeagueOrOfASeasonThatTheTablesKnow(eMatchMode mode, bool isKnown, string? shown)
    {
        Play.EnterLobby();
        EndBattle("solo");
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.RunningRanking()!.Info.Point = 1320);
        // Without an argument the battle counts for a season the tables know; 9999 is one they
        // lack, and then no progress may show.
        if (mode == eMatchMode.RankingTwo)
            StagedResult.CountForSeason(isKnown ? null : 9999);

        Play.Until(() => Panel?.closeButton.Shown == true);

        // SingleOrDefault also fails if two kinds of progress are visible at once, and gives null
        // when there is none.
        var progress = Panel!.Node.All<PointsPanel>(hidden: false).SingleOrDefault();
        Assert.Equal(shown, progress?.GetType().Name);
        // The bar is the share of the stars: 18 / 40 = 0.45.
        if (progress is LeagueStateUI league)
            Assert.Equal(("18/40", 0.45f), (league.batteStarLabel.Text, league.foreground.Value));
        else if (progress is RankingTwoStateUI season)
            Assert.Equal("1320", season.pointLabel.Text);
    }

    /// <summary>
    /// A ResultShow state that was already there before the battle is old news, and a change from
    /// Normal to Promotion is none. In all four cases the stars count up instead.
    /// </summary>
    [Theory]
    [InlineData(eLeagueTwoState.ResultShow_PromotionFail, eLeagueTwoState.ResultShow_PromotionFail)]
    [InlineData(eLeagueTwoState.ResultShow_PromotionSuccess, eLeagueTwoState.ResultShow_PromotionSuccess)]
    [InlineData(eLeagueTwoState.ResultShow_Demotion, eLeagueTwoState.ResultShow_Demotion)]
    [InlineData(eLeagueTwoState.Normal, eLeagueTwoState.Promotion)]
    public void TheStarsOfABattleAreShownUnlessItHasBroughtNewsOfTheLeague(eLeagueTwoState before, eLeagueTwoState after)
    {
        Play.EnterLobby();
        // The old state has to be in the model before End delivers the new one, or there would be
        // nothing to compare.
        ModelCenter.League.LeagueTwoInfo!.State = before;
        var battle = StagedResult.Begin();
        var reward = StagedResult.Reward(rank: 1);
        reward.LeagueTwoInfo!.State = after;
        StagedResult.End(battle, reward);
        Play.Until(() => Panel?.Node.Down<LeagueStateUI>(hidden: false) is not null);

        var league = Panel!.Node.Down<LeagueStateUI>()!;
        // Read as soon as the league is visible, while the count still stands at its start; two
        // seconds later it has reached 18.
        Assert.Equal("0/40", league.batteStarLabel.Text);
        Play.Seconds(2);
        Assert.Equal("18/40", league.batteStarLabel.Text);
        Assert.DoesNotContain([league.promotionLabel, league.fx_Promotion_Fail, league.promotionCntUIGroup], news => news.Shown);
    }

    [Fact]
    public void ALeagueThatIsShownAgainHasForgottenItsLastNews()
    {
        Play.EnterLobby();
        var reward = StagedResult.Reward(rank: 9);
        reward.LeagueTwoInfo = new() { League = (byte)eLeague.Junior2, State = eLeagueTwoState.ResultShow_PromotionFail };
        StagedResult.End(StagedResult.Begin(), reward);
        Play.Until(() => Panel?.closeButton.Shown == true);
        Play.Seconds(2);
        var league = Panel!.Node.Down<LeagueStateUI>()!;
        Assert.True(league.fx_Promotion_Fail.Shown);

        ModelCenter.League.LeagueTwoInfo!.State = eLeagueTwoState.Normal;
        // Opens the same node again, so whatever the first showing switched on stays visible
        // unless opening clears it.
        league.Node.Restart();
        Assert.False(league.fx_Promotion_Fail.Shown);
    }

    [Fact]
    public void WhoeverPlaysAgainWithoutBatteryHearsThatTheDroneStaysAtHome()
    {
        Play.EnterLobby();
        EndBattle("solo");
        Play.Until(() => Panel?.closeButton.Shown == true);
        // Only a drone that uses battery can lack it, so the first such row is chosen.
        ModelCenter.Player.PlayerInfo.SelDroneId = DroneData.Instance.Rows.First(drone => drone.BatteryConsumtion > 0).Id;
        ((ResultNormalMode)Panel!).OnClickAgainButton();
        Play.Seconds(0.1);

        Assert.Equal("Your drone lacks battery, and will sit this battle out.", Hand.Read("systemMessageUI"));
        // The message is only a notice: the player is still connected to the matchmaking.
        Play.Until(() => BattleMatchManager.Instance.IsConnected);
    }

    [Fact]
    public void ASpectatorAlsoSeesThePlacesThatNobodyTook()
    {
        Play.EnterLobby();
        EndBattle("spectator");
        var units = ModelCenter.Battle.BattleEndObserverProtocol!.Units!;
        // Leaves eleven units for twelve places. The list must keep twelve rows, the last with a
        // dash for its rank.
        units.Remove(units.Keys.First());
        Play.Until(() => Panel?.closeButton.Shown == true);

        var ranks = Panel!.Node.All<BattleEndObserverPlayerScore>(hidden: false).Select(row => row.rankLabel.Text).ToList();
        Assert.Equal((12, "-"), (ranks.Count, ranks[^1]));
    }

    /// <summary>
    /// With Most at zero there is nothing to divide by, so the share must be 0 even for a value of
    /// 5.
    /// </summary>
    [Fact]
    public void ALeagueThatAsksForNothingHasAnEmptyBar() =>
        Assert.Equal(0, new LeagueStanding(Value: 5, Most: 0, Marks: null, IsTop: false).Share);

    /// <summary>
    /// The first opening is answered with yes, the second is left alone for 32 seconds and counts
    /// as no. Exactly two answers also prove that the first opening does not answer again later.
    /// </summary>
    [Fact]
    public void TheRematchQuestionIsAnsweredOnceAtEveryOpening()
    {
        Play.EnterLobby();
        EndBattle("solo");
        Play.Until(() => Panel?.closeButton.Shown == true);
        var window = GameResultUIController.Instance!.resultWindow;
        var answers = new List<bool>();
        window.receiveRematchPopup.onResult = answers.Add;

        window.OpenReceiveRematchPopup(new PlayerIconInfo { Nickname = "Dorn" });
        Play.Seconds(1);
        Play.Tap("yesButton");
        Play.Seconds(1);
        window.OpenReceiveRematchPopup(new PlayerIconInfo { Nickname = "Dorn" });
        Play.Seconds(32);

        Assert.Equal([true, false], answers);
    }

    static StagedBattle BeginTeamMode() => StagedResult.Begin(eBattleMatchType.TeamDeathMatch, GameConfig.BattleModeId_TeamPlay);

    /// <summary>
    /// A spectator watches the same battle as "solo" and differs only in how it ends; any other
    /// unknown kind is played as solo too.
    /// </summary>
    static void EndBattle(string kind)
    {
        var battle = kind switch
        {
            "duel" => StagedResult.Begin(eBattleMatchType.SingleRoundMatch),
            "team" => BeginTeamMode(),
            _ => StagedResult.Begin(),
        };

        if (kind == "spectator")
            StagedResult.EndAsSpectator(battle);
        else
            StagedResult.End(battle, StagedResult.Reward(rank: 1, medals: 7));
    }
}
