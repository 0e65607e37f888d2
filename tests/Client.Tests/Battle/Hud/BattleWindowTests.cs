/*
 * Checks what the battle window shows and allows as a fight goes on: shop, options, clock, quest,
 * banners, coins and markers. Most tests start a small staged battle, feed it server messages or
 * kills through Battle, let time run and read the controls. In Battle.Kill the first number is the
 * fallen hero and the second the killer. Waiting times matter, since many panels appear or vanish
 * with a delay.
 */
using Brimzel.String.Notification;
using Tolvan;
using TolvanBattle;
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class BattleWindowTests : BattleScreenTest
{
    const int Colosseum = 4;

    static GameSceneUIController Controller => GameSceneUIController.Instance;

    [Theory]
    [InlineData(eBattleMatchType.BattleRoyal, false, true)]
    [InlineData(eBattleMatchType.TeamBattleRoyal, false, true)]
    [InlineData(eBattleMatchType.TeamDeathMatch, true, false)]
    public void AfterHisDeathThePlayerShopsOrWatches(eBattleMatchType match, bool keepsShop, bool watches)
    {
        // In a battle royal the second hero belongs to another team, otherwise to the player's
        // own. With the third hero alive the battle goes on after the player's death.
        Start(match, Colosseum, Fighter(1), Fighter(2, 3, team: match == eBattleMatchType.BattleRoyal ? 3 : 1),
            Fighter(3, 6, team: 2));
        Assert.Equal(match != eBattleMatchType.BattleRoyal, Hand.Sees("shortButton"));

        Battle.Receive(new DeadCharacter { DeadCharacterIndex = 1, KillCharacterIndex = 3, AliveHeroCnt = 2 });
        Seconds(6.5);

        Assert.False(Pad.rootUI.Shown);
        Assert.Equal((keepsShop, keepsShop), (Pad.functionButton.uiRoot.Shown, Window.infoButton.Shown));
        Assert.Equal(watches, Window.minimapUI.touchPosition.Node.Shown);

        Tap(Key.Escape);
        // Escape opens the options only for a player who is not watching; for a watcher they must
        // stay closed.
        Assert.Equal(!watches, Window.optionWindow.Node.Shown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GivingUpUnlocksAfterThirtySecondsAndWaitsOnlyForARequestThatWentOut(bool isConnected)
    {
        StartRoyal();
        // 28.1 of the 30 seconds are over, and the 1.9 left are shown rounded up as 2s. The 2.2
        // seconds that follow carry the clock past the limit.
        GameConfig.ServerTime = GameSceneManager.Instance.startServerTime.AddSeconds(28.1);
        Tap(Key.Escape);
        Assert.EndsWith(" (2s)", Window.optionWindow.gameExitText.Text);
        Assert.False(Window.optionWindow.gameExitButton.Usable);

        Seconds(2.2);
        Battle.IsSendable = isConnected;
        Hand.Tap("gameExitButton");
        Seconds(0.5);
        Hand.Tap("yesButton");
        Seconds(0.5);

        // Without a connection no request goes out, so no indicator may appear, or the player
        // would wait for an answer that cannot come.
        Assert.Equal(isConnected ? 1 : 0, Battle.Take<BattleLeaveQ>().Count);
        Assert.Equal(isConnected, DialogManager.IsShowIndicator);
    }

    [Theory]
    [InlineData(eMatchMode.Normal, eLeagueTwoState.Normal, "this battle?")]
    [InlineData(eMatchMode.Normal, eLeagueTwoState.Promotion, "promotion battle")]
    [InlineData(eMatchMode.RankingTwo, eLeagueTwoState.Promotion, "Battle Clash")]
    public void TheQuestionOfGivingUpNamesItsPrice(eMatchMode mode, eLeagueTwoState state, string wording)
    {
        StartRoyal();
        var league = LeagueTwoData.Instance.Rows.Last();
        ModelCenter.Battle.SetMatchMode(mode);
        ModelCenter.League.SetLeagueTwo(new LeagueTwoInfo { League = (byte)league.Id, State = state });

        // Calls the handler directly, which avoids waiting for the button to unlock. The third row
        // also has a promotion running, and there the ranking mode decides the wording.
        Window.optionWindow.OnClickExitButton();
        Seconds(0.5);

        var question = Assert.Single(Scenes.FindAll<Label>(), label => label.Node.Shown && label.Text.StartsWith("Give up"));
        Assert.Contains(wording, question.Text);
        Assert.Contains($"lose {league.GiveupBattleStarDeductionAmount} extra Battle Stars", question.Text);
    }

    [Theory]
    [InlineData(247.5, "04:07", false)]
    [InlineData(3660.5, "01:00", false)]
    [InlineData(45.5, "00:45", false)]
    [InlineData(44.5, "00:44", true)]
    [InlineData(-1, "00:00", true)]
    public void ACountDownBlinksNearItsEnd(double secondsLeft, string text, bool isRed)
    {
        var label = new Node("clock").Add<Label>();
        // The end time moves along with the present, so the time left stays fixed. 247.5 seconds
        // read 04:07; 3660.5 read 01:00, because the full hour is dropped; a negative rest reads
        // 00:00. Red sets in between 45.5 and 44.5 seconds.
        label.Node.Add<MatchClock>().CountDown(() => GameConfig.NowTime.AddSeconds(secondsLeft));

        Assert.Equal((text, isRed), (label.Text, label.Color != Color.White));
    }

    [Theory]
    [InlineData(-1, true)]
    [InlineData(0, false)]
    public void TheSeasonQuestIsShownUntilItsLastRoundIsDone(int roundsBeyond, bool isShown)
    {
        StartRoyal();
        var season = SeasonQuestScheduleData.Instance.Rows.First();
        ModelCenter.SeasonQuest.SetInfo(new SeasonQuestInfo
        {
            Id = (short)SeasonQuestData.Instance.Rows.First(quest => quest.IsBattle == 1).Id,
            SeasonId = (short)season.Id,
            CompletedCnt = (short)(season.MaxRound + roundsBeyond),
        });

        // The first BattleStart went out before the quest was set, so it is posted again to make
        // the window look anew. One round short of the maximum shows the quest, the maximum itself
        // hides it.
        NotificationCenter.Instance.PostNotification(GameMessage.BattleStart, true);
        Assert.Equal(isShown, Window.seasonQuestUI.Node.Shown);
    }

    [Fact]
    public void WhoIsRebornBeforeHeHearsOfHisDeathHasNothingToWaitFor()
    {
        var me = Fighter(1);
        Start(eBattleMatchType.TeamDeathMatch, Colosseum, me, Fighter(2, 3));
        Battle.Kill(1, 2);
        // The rebirth arrives in the same frame as the death, before the counter had time to
        // appear. The wait then shows that the delayed death does not open it after all.
        Battle.Receive(new TolvanBattle.Rebirth { HeroIndex = 1, SyncInfo = me.SyncInfo, HeroStat = me.HeroStat, GearLv = 1 });
        Seconds(0.5);
        Assert.False(Window.rebirthCounter.root.Shown);
    }

    [Fact]
    public void TheWinnersBannerTakesThePlaceOfTheFallensAndNamesHim()
    {
        StartRoyal();
        Battle.Kill(1, 2);
        Seconds(2);
        // The player's own death banner is still due or showing when the last enemy falls, and the
        // winner's banner has to replace it.
        Battle.Kill(3, 2);
        var notices = GameNotificationUI.Instance;
        Until(() => notices.winNotification.Shown, 5);
        Seconds(3);
        Assert.False(notices.myDeathNotification.Shown);
        Assert.Equal("Hero 2 wins", notices.winNotification.All<Label>().Single().Text);
    }

    [Fact]
    public void TheWinnerPosesForTheCameraAndThenComesToRest()
    {
        StartRoyal();
        var camera = HeroCameraController.Current!.mainCamera;
        // The winner is cloaked on purpose, to show that the pose makes him visible again.
        Battle.Me.Cloaking(true);
        Battle.Kill(2, 1);
        Battle.Kill(3, 1);
        Until(() => GameNotificationUI.Instance.winNotification.Shown, 5);
        // Measured as the banner appears, before the camera zooms in, so the later checks are
        // fractions of the normal view.
        var widest = camera.Fov;
        // A stick still pushed must not break the pose.
        Battle.Me.MoveJoyStickHero(1, 0);
        Seconds(1);

        Assert.Equal(eBehaviourState.VictoryPose, Battle.Me.behaviourState);
        Assert.Equal(0, Battle.Me.RenderController.body.mRenderer.GetFloat(ShaderPropertyToID.Instance.Cloaking));
        Assert.Equal(180, Battle.Me.Node.Yaw, 5f);
        Assert.InRange(camera.Fov, 0.4f * widest, 0.6f * widest);

        Seconds(6);
        Assert.Equal(eBehaviourState.Idle, Battle.Me.behaviourState);
        Assert.InRange(camera.Fov, 0.9f * widest, widest);
    }

    [Fact]
    public void AChestIsExplainedOnceAndThePassEveryTime()
    {
        StartRoyal();
        eMapObjPrefab[] visits =
            [eMapObjPrefab.Chest, eMapObjPrefab.FinalStageGate, eMapObjPrefab.Chest, eMapObjPrefab.FinalStageGate];

        // The visits take place one by one as the assertion reads the sequence, so their order
        // counts: only the second chest stays without an explanation.
        Assert.Equal([true, true, false, true], visits.Select(thing =>
        {
            StagedBattle.Offer(thing);
            return Window.mapObjDescription.root.Shown;
        }));
    }

    [Fact]
    public void APassWithoutAButtonToFlyFromIsGrantedAllTheSame()
    {
        StartRoyal();
        var granted = 0;
        // No button belongs to position 99, so there is nothing to animate, and the grant must
        // follow at once and only once.
        Controller.TakeChestFreePass(pos: 99, () => granted++);
        Assert.Equal(1, granted);
    }

    [Fact]
    public void EveryCoinTellsTheCounterWhenItLands()
    {
        StartRoyal();
        var landed = 0;
        NotificationCenter.Instance.AddObserver(Pad, GameMessage.UpdateGameCredit, () => landed++);
        for (var coin = 0; coin < 14; coin++)
            Controller.EatCredit(Vector3.Zero);

        // No frame has run yet, so the coins are still in flight. A second later each of the 14
        // has reported by itself, with none merged.
        Assert.Equal(0, landed);
        Seconds(1);
        Assert.Equal(14, landed);
    }

    [Fact]
    public void OnlyAnExposedEnemyBeyondTheEdgeGetsAMarker()
    {
        Start(eBattleMatchType.TeamBattleRoyal, Colosseum, Fighter(1), Fighter(2, 3, team: 1), Fighter(3, 6), Fighter(4, -3));
        // The range is set before Show, so that team mates are left out from the start.
        Window.heroDistanceUI.checkRange = HeroDistanceUI.eCheckRange.OnlyOtherTeam;
        Window.heroDistanceUI.Show();
        // The reported positions count, not where the fighters were staged. Hero 2 is far off but
        // a team mate, and hero 4 is an enemy but near, which leaves hero 3 at 37 units, marked at
        // the right edge.
        Window.heroDistanceUI.UpdateHeroDistanceUIToServer(
            [new() { HeroIndex = 2, PosX = -37 }, new() { HeroIndex = 3, PosX = 37 }, new() { HeroIndex = 4, PosX = 1 }]);

        var marker = Assert.Single(Window.Node.All<CheckHeroDistance>(), marker => marker.main.Node.Shown);
        Assert.Equal((3, "37m", Ui.Rect.Max.X), (marker.Target!.Index, marker.label.Text, marker.main.Bounds.Max.X));
    }

    /// <summary>
    /// Two enemies are needed: the battle then survives one death and ends with the second.
    /// </summary>
    void StartRoyal() => Start(eBattleMatchType.BattleRoyal, Colosseum, Fighter(1), Fighter(2, 3), Fighter(3, 6));
}
