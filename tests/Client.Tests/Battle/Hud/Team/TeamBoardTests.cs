/*
 * Drives the team and round matches' HUD by staging a match with CrowdedBattle.Start, feeding it
 * scores, notices, pins and rematch offers, and reading labels, pulses and effects back from the
 * battle window. The static properties look up singletons at each use, so a match must be started
 * before they are read. Changes on screen take time, so most checks follow a wait through Seconds,
 * Frames or Until. What the client sends is fetched with battle.Take, and server messages are
 * handed in with battle.Receive.
 */
using TolvanBattle;

namespace Client.Tests;

/// <summary>The boards and banners of matches of teams and of rounds.</summary>
public sealed class TeamBoardTests : GameTest
{
    /// <summary>
    /// Looked up anew at each use, so it gives the window of the match just started; read before
    /// Start it has no staged match behind it.
    /// </summary>
    static BattleWindow Window => GameSceneUIController.Instance.battleWindow;

    static MatchInfo Match => GameSceneManager.Instance.MatchInfo!;

    static TeamResultEffect Banner => GameNotificationUI.Instance.teamResultNotification;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ScoresRollAndPulseFromTheFeverScoreOn(bool asObserver)
    {
        var battle = CrowdedBattle.Start(eBattleMatchType.TeamDeathMatch, CrowdedBattle.DeathMatchMap, asObserver);
        // The threshold comes from the map's own data, so one side can be put exactly on it and
        // the other one point short, whatever the map sets.
        var (board, fever) = (Window.teamDeathMatchScoreBoard, MapManager.Instance.CurrentMapData!.TeamMatchFeverUivalue);
        battle.Score(8, 2, fever, fever - 1);
        Seconds(0.3);
        // The pulse plays from the fever score itself, not from one above it: a score equal to
        // fever pulses and fever - 1 does not.
        Assert.Equal(($"{fever}", true), (TextOf(board.myTeamScore.score), board.myTeamScore.pulse.Playing));
        Assert.Equal(($"{fever - 1}", false), (TextOf(board.enemyTeamScore.score), board.enemyTeamScore.pulse.Playing));
        Assert.Equal($"{Match.MatchWinScore}", TextOf(board.maxScore));

        GameSceneManager.Instance.BattleNotice(Tolvan.eBattleNoticeType.SuddenDeath);
        Frames();
        // Sudden death takes the clock's place, so the time must go in the same step as the new
        // sign comes.
        Assert.Equal((false, true), (board.timeText.Node.Shown, board.suddenDeathUI.Shown));
    }

    /// <summary>
    /// The clock drops fractions, so 58.5 seconds read 00:58. A team death match is already red
    /// there, while a single round is still white at 58.5 and red at 28.5, which puts its warning
    /// somewhere between the two.
    /// </summary>
    [Theory]
    [InlineData(eBattleMatchType.TeamDeathMatch, 58.5, "00:58", true)]
    [InlineData(eBattleMatchType.SingleRoundMatch, 58.5, "00:58", false)]
    [InlineData(eBattleMatchType.SingleRoundMatch, 28.5, "00:28", true)]
    public void EachBoardHasTheOnlyClockAndItsOwnTimeOfWarning(eBattleMatchType match, double left, string text, bool isRed)
    {
        CrowdedBattle.Start(match, CrowdedBattle.DeathMatchMap);
        Match.SetEndTime(GameConfig.NowTime.AddSeconds(left));
        Frames();
        var clocks = GameSceneUIController.Instance.Node.All<MatchClock>(hidden: false).Select(clock => clock.Node.Get<Label>()!);
        // Several clocks may exist in the scene, so those with no alpha are left out;
        // Assert.Single then fails both when no clock is visible and when a second board's clock
        // shows too.
        var shown = Assert.Single(clocks, clock => clock.FinalAlpha > 0);
        Assert.Equal((text, isRed), (shown.Text, shown.Color != Color.White));
    }

    [Fact]
    public void TheFallenOfADeathMatchAreCountedAndAwaited()
    {
        var battle = CrowdedBattle.Start(eBattleMatchType.TeamDeathMatch, CrowdedBattle.DeathMatchMap);
        battle.Sent = null;
        Seconds(2);

        // The clocks are written anew once a second.
        Assert.Equal(0, Garbage(() => Frames(20)));

        var (row, delay) = (Window.teamHeroBoard.teamHeros[0], (int)battle.Me.Stat.RebirthDeleyTime);
        // The first argument is the fallen hero, the second the one who felled him, then come the
        // own and the enemy team's new scores. Hero 2 thus gets a kill from the first call and a
        // death from the second, which his row shows as 1 and 1; the own hero gets only the death
        // of the third.
        battle.Score(7, 2, 1, 0);
        battle.Score(2, 8, 1, 1);
        battle.Score(1, 8, 1, 2);
        Seconds(0.5);
        Assert.Equal((1, 1, false), (row.killDeathUI.kdaKill.Value, row.killDeathUI.kdaDeath.Value, row.hp.Node.Shown));
        // Half a second has run off already, yet the full delay is still shown, so the countdown
        // rounds up. The row of the mate puts it in brackets with an s, the own counter shows the
        // bare number.
        Assert.Equal(($"({delay:00}s)", $"{delay:00}"), (TextOf(row.rebirthTime), TextOf(Window.rebirthCounter.count)));
        Assert.Equal((0, 1), (Window.killDeathUI.kdaKill.Value, Window.killDeathUI.kdaDeath.Value));

        // Together with the half second before, this outlasts the whole delay, so the counter must
        // have closed by itself.
        Seconds(delay);
        Assert.False(Window.rebirthCounter.root.Shown);
    }

    [Fact]
    public void AMatesRowShowsHisLastSignAndTheTimeToHelpHimUp()
    {
        var battle = CrowdedBattle.Start(eBattleMatchType.TeamBattleRoyal);
        // Row 1 belongs to hero 3, the sender of the signs below; row 0 is another mate's, which
        // the check of the voices relies on.
        var row = Window.teamHeroBoard.teamHeros[1];
        battle.Receive(new PinA { DoHeroIndex = 3, PinType = (byte)ePinType.Wait });
        Assert.True(row.pinNotification.uiRoot.Shown);
        battle.Receive(new EmoticonA { DoHeroIndex = 3, Emoticon = (short)eEmoticonType.Emoticon_Sad });
        // A row has room for one sign: the emoticon pushes out the pin at once, although the pin's
        // own time has not run out.
        Assert.Equal((false, true), (row.pinNotification.uiRoot.Shown, row.emoticon.root.Shown));
        Assert.Equal((eSex.Female, eSex.Male), (Window.teamHeroBoard.teamHeros[0].emoticon.preview.Voice, row.emoticon.preview.Voice));
        Until(() => !row.emoticon.root.Shown);

        battle[3].SetBehaviourState(eBehaviourState.Groggy, isClient: true);
        Frames();
        battle[3].groggyAwakeGage.GroggyAwakeLimitTime = GameConfig.NowTime.AddSeconds(3.2);
        Frames();
        // 3.2 seconds left read as 04, so this countdown rounds up as well. Health and deaths make
        // room for it while the mate is down.
        Assert.Equal(("(04s)", false, false), (TextOf(row.rebirthTime), row.hp.Node.Shown, row.killDeathUI.kdaDeath.Node.Shown));
        battle.Kill(3, 5);
        Frames();
        // In this match a dead mate does not come back by a timer, so the help countdown must be
        // cleared and not replaced by another.
        Assert.Equal("", TextOf(row.rebirthTime));
    }

    [Fact]
    public void TheBannerSaysThatTimeIsUpFirstAndLosesNoCompletion()
    {
        CrowdedBattle.Start(eBattleMatchType.SingleRoundMatch);
        var ended = new List<string>();
        Banner.Show(isTimeOut: true, isWin: false, () => ended.Add("first"));
        // This second call comes while the first banner is still up. It must not change what is
        // shown, yet its completion still has to run.
        Banner.Show(isTimeOut: false, isWin: true, () => ended.Add("second"));
        Assert.Equal((true, false), (Banner.timeOutEffect.Shown, Banner.loseEffect.Shown));

        Seconds(1.6);
        // The time-out sign gives way to the first call's outcome, a loss; the win asked for by
        // the second call never takes over.
        Assert.Equal((false, true, false), (Banner.timeOutEffect.Shown, Banner.loseEffect.Shown, Banner.winEffect.Shown));
        Banner.Hide();
        Seconds(5);
        // Hiding the banner midway does not drop the first completion. The second one is run
        // before it, since its banner has no turn of its own.
        Assert.Equal(["second", "first"], ended);
    }

    [Fact]
    public void ARematchCostsBatteriesAndKeepsTheStreak()
    {
        var battle = CrowdedBattle.Start(eBattleMatchType.SingleRoundMatch);
        // A drone that costs nothing would prove nothing, so the first one with a real cost is
        // taken. The inventory then gets exactly that cost, which makes a correct charge end at 0.
        var (result, drone) = (Window.roundMatchResult, DroneData.Instance.Rows.First(drone => drone.BatteryConsumtion > 0));
        ModelCenter.Battle.InGameSelDroneId = drone.Id;
        ModelCenter.Inventory.AddBattery(drone.BatteryConsumtion);

        battle.OfferRematch(1);
        Seconds(5.5);
        // After 5.5 seconds the countdown stands close to a change of digit, so both 04 and 05 are
        // accepted.
        Assert.Matches(@"^Rematch \(0[45]s\)$", result.acceptBtn.Text);
        Assert.EndsWith("(0/2)", result.desc.Text);
        Assert.False(result.rewardInfo.goldlimitText.Node.Shown);

        // Somebody still strikes.
        foreach (var button in (Button[])[result.acceptBtn, result.rejectBtn, result.acceptBtn])
        {
            Hand.Tap(button);
            Seconds(0.3);
        }

        // The three taps, the last about 6.1 seconds after the offer, must send nothing at all,
        // neither a yes nor a no.
        Assert.Empty(battle.Take<ReMatchAskQ>());
        Seconds(7);
        // The count has reached zero here, but the question is still open and the next tap is
        // taken as an answer.
        Assert.Equal("Rematch (00s)", result.acceptBtn.Text);
        Hand.Tap(result.acceptBtn);
        Assert.True(Assert.Single(battle.Take<ReMatchAskQ>()).IsReMatch);
        // Saying yes costs nothing yet: the batteries are still whole, and only the way to refuse
        // has gone. The charge comes when the server starts the rematch.
        Assert.Equal((drone.BatteryConsumtion, false), (ModelCenter.Inventory.Battery, result.rejectBtn.Node.Shown));

        battle.Receive(new ReMatchBattle());
        // ReMatchBattle is the moment of payment, and it also closes the result and the banner,
        // without waiting for a frame.
        Assert.Equal((0, false, false), (ModelCenter.Inventory.Battery, result.root.Shown, Banner.uiRoot.Shown));
        battle.OfferRematch(1, 1);
        Seconds(7);
        Assert.Equal(("Wins in a row: 2", false), (result.myInfo.wins.Text, result.enemyInfo.winsGroup.Shown));
        // On this second offer there is no further rematch to accept, so only the reject button
        // remains, and it must still send an answer.
        Assert.Equal((false, false), (result.acceptBtn.Node.Shown, result.desc.Node.Shown));
        Assert.Equal("28", TextOf(result.rewardInfo.totalExp));
        Hand.Tap(result.rejectBtn);
        Assert.False(Assert.Single(battle.Take<ReMatchAskQ>()).IsReMatch);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void TheQuestionOfARematchLeavesTheResultInSight(sbyte winner)
    {
        CrowdedBattle.Start(eBattleMatchType.SingleRoundMatch).OfferRematch(winner);
        Seconds(5.5);

        // Takes the word that is actually on screen, so the same overlap check serves a win and a
        // loss. The 5.5 seconds before it let both the banner and the question arrive, as bounds
        // read earlier could belong to a layout still in motion.
        var word = (Banner.winEffect.Shown ? Banner.winEffect : Banner.loseEffect).Get<Widget>()!.Bounds;
        var question = Window.roundMatchResult.root.Get<Widget>()!.Bounds;
        Assert.Equal((winner == 1, false), (Banner.winEffect.Shown, question.Overlaps(word)));
    }

    /// <summary>
    /// The HUD fields are of various component types, so the text is read from the Label on the
    /// same node; a node without one makes the test fail here.
    /// </summary>
    static string TextOf(Component label) => label.Node.Get<Label>()!.Text;
}
