/*
 * Checks what the player is told during a battle: the countdown, deaths, queued texts, found
 * cards, the wanted poster, and the warnings about idleness and the network. The tests stage a
 * battle, cause an event and move simulated time to just before and just after the moment at which
 * the screen should change. Many expected values therefore depend on the sum of the waits before
 * them. Most network and idle checks use small time steps of 0.05.
 */
using Brimzel.String.Notification;
using TolvanBattle;
using static Staging.StagedBattle;

namespace Client.Tests;

/// <summary>What the battle's screen announces, counts and warns of.</summary>
public sealed class NoticeTests : BattleScreenTest
{
    const int RareSword = 10120;

    static GameNotificationUI Notices => GameNotificationUI.Instance;

    static GameSceneUIController Controller => GameSceneUIController.Instance;

    [Theory]
    [InlineData(eGameMode.Battle, 3)]
    [InlineData(eGameMode.Practice, 0)]
    public void OnlyARealBattleCountsDownBeforeItStarts(eGameMode mode, double seconds)
    {
        new StagedBattle { Mode = mode }.Start(Fighter(1));
        Seconds(4);

        var starts = 0;
        // The observer has to be in place before GameReady is posted, or an immediate start would
        // be missed.
        NotificationCenter.Instance.AddObserver(Notices, GameMessage.BattleStart, () => starts++);
        NotificationCenter.Instance.PostNotification(GameMessage.GameReady);
        // Stops 0.1 seconds short of the start, and never below zero for practice. Even there the
        // start must not come within the posting itself, but only in the 0.2 seconds that follow.
        Seconds(Math.Max(seconds - 0.1, 0));
        Assert.Equal(0, starts);
        Seconds(0.2);
        Assert.Equal(1, starts);
        Assert.True(FollowHUDUIPool.Instance.myHeroHp.Node.Shown);
    }

    [Fact]
    public void DeathsTakeTurnsInTheirPanelAndCountTheFewWhoAreLeft()
    {
        Start(eBattleMatchType.BattleRoyal, GameConfig.PracticeMapId,
            [.. Enumerable.Range(1, 7).Select(index => Fighter(index, index))]);
        var (panel, line) = (Notices.deathNotification, Notices.infoNotificationUI.notificationElements);
        Battle.Kill(2, 3);
        Seconds(0.2);
        Battle.Kill(4, 1);
        Seconds(0.6);
        // After 0.8 seconds the panel still shows the first death, while the counters already
        // include both: 7 - 2 = 5 alive, and one kill for the player. The kill count is hidden
        // because hero 3 struck that blow.
        Assert.Equal(("Hero 3", "Hero 2", false),
            (panel.killerNickName.Text, panel.deadUserNickName.Text, panel.killCount.Node.Shown));
        Assert.False(line[0].Node.Shown);
        Assert.Equal(("5", "1"), (Window.killCountUI.userCount.Text, Window.killCountUI.killCount.Text));

        // At 1.4 seconds the second death has its turn. It is the player's own kill, so the
        // takedown text appears, and with it the line about the five who remain.
        Seconds(0.6);
        Assert.Equal(("Hero 4", "Takedown!"), (panel.deadUserNickName.Text, panel.killCount.Text));
        Assert.Equal("5 heroes remain!", line[0].Node.Get<Label>()!.Text);
        Seconds(3);
        Assert.False(panel.mainChildren.Shown);
    }

    [Fact]
    public void TheKillFeedKeepsTheNewestTwoInOrder()
    {
        var battle = CrowdedBattle.Start(eBattleMatchType.TeamDeathMatch);
        foreach (var dead in new[] { 8, 9, 10, 11, 12 })
            battle.Kill(dead, 2);

        Seconds(0.5);
        // Sorted by height from the top, since the order of the entries need not be the order on
        // screen. The query runs anew at each use, so the check after TestUpdateData sees the new
        // state.
        var shown = Notices.teamMatchDeathNotification.infos.Where(entry => entry.Node.Shown).OrderBy(entry =>
            -entry.Node.Position.Y);
        Assert.Equal(["Sable", "Fenn"], shown.Select(entry => entry.deadIconInfo.nickNameLabel!.Text));
        Assert.False(Notices.deathNotification.mainChildren.Shown);

        Notices.teamMatchDeathNotification.TestUpdateData();
        Seconds(0.5);
        // The newest entry stands on top; one more pushes the former top entry down to second
        // place.
        Assert.Equal("Sable", shown.Last().deadIconInfo.nickNameLabel!.Text);
    }

    [Fact]
    public void QueuedLinesWaitForAnInstantTextAndThenStack()
    {
        StartSkirmish();
        Notices.Text("first", 2, eGameNotificationUIType.Text, instant: true);
        foreach (var text in new[] { "a", "b", "c" })
            Notices.Text(text, 1, eGameNotificationUIType.Info);

        Seconds(1);
        // Replaces the first text after one second and starts its own two seconds. At 2.9 seconds
        // it must still be there, although the first would have ended at 2, and the queue has to
        // keep waiting.
        Notices.Text("second", 2, eGameNotificationUIType.Text, instant: true);
        Seconds(1.9);
        Assert.Equal(("second", true), (Notices.normalText.Text, Notices.normalText.Node.Shown));
        Assert.Empty(Notices.infoNotificationUI.Node.All<Label>(hidden: false));

        Seconds(0.8);
        // Once the instant text is gone the queued lines appear with the newest on top, and a no
        // longer stands among them.
        Assert.Equal(["c", "b"], Lines());
        Assert.False(Notices.normalObject.Shown);

        // What is said again does not stand there twice.
        Notices.Text("c", 1, eGameNotificationUIType.Info);
        Seconds(0.2);
        Assert.Equal(["c", "b"], Lines());

        static IEnumerable<string> Lines() => Notices.infoNotificationUI.Node.All<Label>(hidden: false)
            .OrderBy(line => -line.Node.Position.Y).Select(line => line.Text);
    }

    [Fact]
    public void AFoundCardIgnoresAnEarlyTapAndThenFliesToTheTop()
    {
        StartSkirmish();
        var card = Controller.gameTPGet;
        card.TPGet(RareSword, 12);
        // This tap comes before any time has passed and must not close the card, so that nobody
        // dismisses it unseen.
        Hand.Tap(card.blockBackground);
        Seconds(0.5);
        Assert.True(card.blockBackground.Shown);

        Hand.Tap(card.blockBackground);
        Seconds(0.3);
        Assert.Equal((false, "X12"), (card.IsOpened, Controller.gameTPGetUI.amount.Text));
    }

    [Fact]
    public void TheWantedPosterOpensAndGoesAfterTheArrest()
    {
        StartSkirmish();
        var poster = Controller.wantedUI;
        Battle.Hunt(2, 12500, 3725.9);
        Until(() => poster.baseUI.Shown, 2);
        Assert.Equal(("Hero 2", "12,500"), (poster.nickName.Text, poster.creditValue.Text));
        // 3725.9 seconds are 1 hour, 2 minutes and about 5 seconds, and the label begins with the
        // minutes. The last digit is left open because time has run while the poster opened.
        Assert.StartsWith("02:0", poster.timeLabel.Text);
        // A second message for the same hero updates the open poster at once.
        Battle.Hunt(2, 15600, 3725.9);
        Assert.Equal("15,600", poster.creditValue.Text);

        Battle.Kill(2, 3);
        Assert.True(poster.arrestEffectImage.Shown);
        Until(() => !poster.baseUI.Shown, 2);
    }

    [Fact]
    public void AnIdlePlayerIsWarnedAndAtLastTakenOut()
    {
        StartSkirmish();
        Window.myHeroActionDetect.Enabled = true;
        var warning = Window.myHeroActionDetect.root;
        Seconds(21, each: 0.05);
        Assert.True(warning.Shown);

        Tap(Key.F);
        // The key starts the count again: 19 seconds later there is still no warning, although 40
        // have passed since the beginning.
        Seconds(19, each: 0.05);
        Assert.False(warning.Shown);
        Assert.Empty(Battle.Take<ActionDetectedTimeOutQ>());

        // Now 30.5 seconds have passed since the key press, and the player is reported once and
        // told so in a popup.
        Seconds(11.5, each: 0.05);
        Assert.Single(Battle.Take<ActionDetectedTimeOutQ>());
        Assert.True(DialogManager.Instance.IsShowPopup);
    }

    [Fact]
    public void WhoeverWaitsForAMateIsNotIdleUntilHeHasBeenRescued()
    {
        StartSkirmish();
        Window.myHeroActionDetect.Enabled = true;
        var (me, warning) = (HeroManager.Instance.MyHero!, Window.myHeroActionDetect.root);
        Seconds(21, each: 0.05);
        me.SetBehaviourState(eBehaviourState.Groggy, isClient: false);
        Seconds(1, each: 0.05);
        Assert.False(warning.Shown);

        // By now 40 seconds have passed without input, more than the 30.5 that lead to a report
        // above, yet a hero who is down is not reported.
        Seconds(18, each: 0.05);
        Assert.Empty(Battle.Take<ActionDetectedTimeOutQ>());

        // Getting up starts a fresh count, so the warning is absent after 19 seconds and back
        // after 21.
        me.GroggyAwake();
        Seconds(19, each: 0.05);
        Assert.False(warning.Shown);
        Seconds(2, each: 0.05);
        Assert.True(warning.Shown);
    }

    [Fact]
    public void ThePingRaisesTheWarningAndALostNetworkTakesThePad()
    {
        StartSkirmish();
        // 350 and 351 lie on either side of the change of the sprite. The warning needs more: 351
        // does not raise it, 501 does.
        foreach (var (ping, sprite, warns) in new[] { (350, "WIFI_002", false), (351, "WIFI_003", false), (501, "WIFI_003", true) })
        {
            BattleNetManager.Instance.Ping = ping;
            NotificationCenter.Instance.PostNotification(GameMessage.RefreshPingUI);
            Assert.Equal((sprite, warns), (Window.pingUI.networkImage.SpriteName, Window.networkWarning.warningImage.Shown));
        }

        var device = (RecordingDevice)Device.Current;
        (device.Reachability, BattleNetManager.Instance.Ping) = (Reachability.None, 20);
        Frames();
        Assert.Equal((true, false), (Window.networkWarning.warningText.Shown, Pad.rootUI.Shown));

        device.Reachability = Reachability.LocalNetwork;
        Frames();
        Assert.Equal((false, true, false),
            (Window.networkWarning.warningText.Shown, Pad.rootUI.Shown, Window.networkWarning.IsPending()));
    }

    [Fact]
    public void ASilentServerRaisesTheWarningAndEndsOnlyItsOwn()
    {
        StartSkirmish();
        Battle.Receive(new HeroSyncAll());
        // Silence counts from the last HeroSyncAll: 1.5 seconds are tolerated, 2.5 are not.
        Seconds(1.5, each: 0.05);
        Assert.False(Window.networkWarning.warningImage.Shown);
        Seconds(1, each: 0.05);
        Assert.True(Window.networkWarning.warningImage.Shown);
        HearAgain();
        Assert.False(Window.networkWarning.warningImage.Shown);

        // This warning was raised by someone else. When the server is heard again after a silence,
        // it must stay.
        Window.networkWarning.SetState(NetworkWarnigUI.eState.Warning);
        Seconds(2.5, each: 0.05);
        HearAgain();
        Assert.True(Window.networkWarning.warningImage.Shown);

        void HearAgain()
        {
            Battle.Receive(new HeroSyncAll());
            Seconds(0.2, each: 0.05);
        }
    }

    void StartSkirmish() =>
        Start(eBattleMatchType.BattleRoyal, GameConfig.PracticeMapId, Fighter(1), Fighter(2, x: 5), Fighter(3, x: -5));
}
