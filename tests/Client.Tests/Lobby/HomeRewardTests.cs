/*
 * Checks how the home page shows gains that the model already holds. Most battle tests share a
 * set-up: SaveInitializePreBattleData keeps the old values, didHomeUpdateUI is set to false and
 * isLobbyEffectBattleReward to true, and the model then changes with isUpdateUI: false so that the
 * counters lag behind. Loading the lobby or calling StartProcess plays the flights. Other tests
 * break such animations off and check that DialogManager.IsShowIndicator, which holds the screen,
 * is released.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>What battles and challenges have brought flies to its counters on the home page.</summary>
public sealed class HomeRewardTests : LobbyTest
{
    [Fact]
    public void AfterABattleTheCountersWaitForTheFlightsAndEndAtTheModels()
    {
        Play.EnterLobby();
        var (inventory, league, battle) = (ModelCenter.Inventory, ModelCenter.League, ModelCenter.Battle);
        var goldBefore = inventory.Gold;
        // The old values have to be saved before the model changes, or there would be no
        // difference to fly in.
        battle.SaveInitializePreBattleData();
        (battle.PreBattleData!.didHomeUpdateUI, battle.isLobbyEffectBattleReward) = (false, true);
        inventory.AddGold(1234, 0, isUpdateUI: false);
        inventory.AddEnergy1(12, isUpdateUI: false);
        Player.ChangeLevelExp(3, 10, isUpdateUI: false);
        league.LeagueTwoInfo!.WinPoint = 25;
        league.SetLeagueTwo(league.LeagueTwoInfo);

        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        Play.Until(() => Hand.Sees("rewardNotice"));
        // The notice is up but no flight has landed, so the counters still show the values from
        // before the battle.
        Assert.Equal(($"{goldBefore:n0}", 0, 0, "Lv. 1"), Counters());

        Play.ArriveInLobby();
        Assert.Equal(($"{goldBefore + 1234:n0}", 25, 12, "Lv. 3"), Counters());
        Assert.True(battle.PreBattleData.didHomeUpdateUI);

        static (string, int, int, string) Counters() => (
            Lobby.commonWindow.walletController.gold.amount.Text, Lobby.homeWindow.leagueTwoButton.CurrentBattleStar,
            Lobby.homeWindow.normalRirerButton.ShownEnergy, Lobby.commonWindow.myUserInfo.level.Text);
    }

    /// <summary>
    /// The gain adds what was left of each level passed. From level 1 with 30 to level 2 with 5 it
    /// is 10 + 5 = 15, which puts the need of level 1 at 40. Reaching level 3 with 5 gives 79, so
    /// level 2 needs 64.
    /// </summary>
    [Theory]
    [InlineData(1, 30, 1, 37, 7)]
    [InlineData(1, 30, 2, 5, 15)]
    [InlineData(1, 30, 3, 5, 79)]
    public void WhatABattleThatBrokeOffHasTaughtIsCountedAcrossLevels(short level, int exp, short newLevel, int newExp, int gain)
    {
        Play.EnterLobby();
        Player.ChangeLevelExp(level, exp, isUpdateUI: false);
        ModelCenter.Battle.SaveInitializePreBattleData();
        (ModelCenter.Battle.PreBattleData!.didHomeUpdateUI, ModelCenter.Battle.isLobbyEffectBattleReward) = (false, true);
        Player.ChangeLevelExp(newLevel, newExp, isUpdateUI: false);

        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        Play.Until(() => Hand.Sees("rewardNotice"));
        // The labels are joined into one text, so it does not matter which of them carries the
        // gain.
        Assert.Contains($"+{gain}", string.Join(' ', Hand.Find("rewardNotice").All<Label>(hidden: false).Select(label => label.Text)));
    }

    [Fact]
    public void TheLeagueBarRewindsWhatTheLastBattleChanged()
    {
        Play.EnterLobby();
        var (league, bar) = (ModelCenter.League, Lobby.homeWindow.leagueTwoButton);
        ModelCenter.Battle.SaveInitializePreBattleData();
        var before = ModelCenter.Battle.PreBattleData!;
        (before.didHomeUpdateUI, before.winPoint, before.promotionPoint) = (false, 10, 2);

        // Only a page that has not played its flights yet rewinds.
        Assert.Equal((15, 0), Shown(eLeagueTwoState.Normal, stars: 15, points: 2, battles: 0));
        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        ModelCenter.Battle.isLobbyEffectBattleReward = true;
        Play.Until(() => Hand.Sees("rewardNotice"));
        // Loading the lobby has built a new home page, so the bar is fetched again.
        bar = Lobby.homeWindow.leagueTwoButton;

        Assert.Equal((10, -4), Shown(eLeagueTwoState.Normal, stars: 6, points: 2, battles: 0));
        Assert.Equal((10, 5), Shown(eLeagueTwoState.Promotion, stars: 15, points: 0, battles: 0));
        // Once promotion battles have been fought, the bar counts promotion points: it starts from
        // the saved 2 and gains 3 - 2 = 1.
        Assert.Equal((2, 1), Shown(eLeagueTwoState.Promotion, stars: 10, points: 3, battles: 2));
        // A failed promotion goes back to stars, so 8 - 10 gives -2 and the 8 promotion points
        // play no part.
        Assert.Equal((10, -2), Shown(eLeagueTwoState.ResultShow_PromotionFail, stars: 8, points: 8, battles: 3));
        // After a demotion nothing is rewound: the 30 stars are shown at once, with no gain.
        Assert.Equal((30, 0), Shown(eLeagueTwoState.ResultShow_Demotion, stars: 30, points: 0, battles: 0));

        (int Value, int Gain) Shown(eLeagueTwoState state, short stars, short points, sbyte battles)
        {
            league.SetLeagueTwo(new LeagueTwoInfo
            {
                League = 2,
                State = state,
                WinPoint = stars,
                PromotionPoint = points,
                PromotionBattleCnt = battles,
            });
            // ResetUI works out both numbers afresh from the model and the saved values, so the
            // cases can follow one another on the same bar.
            bar.ResetUI();
            return (bar.CurrentBattleStar, bar.AddBattleStar);
        }
    }

    [Fact]
    public void AConfirmedPromotionIsNotCelebratedAgain()
    {
        Play.EnterLobby().Seconds(1);
        var (home, league) = (Lobby.homeWindow, ModelCenter.League);
        league.SetLeagueTwo(new LeagueTwoInfo { League = 2, State = eLeagueTwoState.ResultShow_PromotionSuccess });
        home.StartProcess();
        Play.Until(() => home.leagueUpdateAnimation.resultGroup.Shown && !DialogManager.IsShowIndicator);
        Play.Seconds(1);
        // Single also demands that nothing but the one button can be reached during the
        // celebration.
        Hand.Tap(ButtonsInReach().Single());
        Play.Until(() => !home.IsStartProcessing);
        Assert.Equal(league.MyLeagueTwoData!.LeagueIconFrameResource, Lobby.commonWindow.myUserInfo.portrait.frame!.SpriteName);

        home.StartProcess();
        // Nothing is tapped this time, so a second celebration would wait for its button and run
        // past the three seconds.
        Play.Until(() => !home.IsStartProcessing, seconds: 3);
    }

    [Fact]
    public void ASeasonThatHasEndedMeanwhileTellsItsResultOnceAfterTheDaysBoards()
    {
        Play.EnterLobby().Skip(TimeSpan.FromDays(1));
        // The result belongs to the season before the running one, and its battle count of 1 shows
        // that the player took part.
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Account.Rankings.Add(
            new() { SeasonId = player.RunningRanking()!.SeasonId - 1, Info = new() { League = 5, BattleCnt = 1 } }));
        Play.RestartClient();

        List<PopupWindow> shown = [];
        // The step is wrapped so that popups can be watched in each frame while EnterLobby answers
        // them.
        Play.Step = seconds =>
        {
            Game.Step(seconds);
            // Only a change of the topmost popup is recorded. One that comes back after another is
            // therefore listed twice, which the check for a single CheckLeaguePopup would notice.
            if (Lobby is { commonWindow.childrenWindows: [.., var newest] } && newest != shown.LastOrDefault())
                shown.Add(newest);
        };
        Play.EnterLobby();
        Assert.True(shown.Count > 1);
        Assert.IsType<CheckLeaguePopup>(shown[^1]);
        Assert.Single(shown.OfType<CheckLeaguePopup>());
    }

    [Fact]
    public void AStoppedCountUpLetsGoOfTheScreen()
    {
        Play.EnterLobby().Seconds(1);
        Lobby.commonWindow.myUserInfo.SetLevelExp(5, 0, isPlayFx: true);
        Assert.True(DialogManager.IsShowIndicator);

        Lobby.commonWindow.HideUI();
        // No frame runs after HideUI, so the hold has to be released within that call.
        Assert.False(DialogManager.IsShowIndicator);
    }

    [Fact]
    public void ACountUpHoldsTheScreenNoLongerOnASlowMachine()
    {
        Play.EnterLobby().Seconds(1);
        Lobby.commonWindow.myUserInfo.SetLevelExp(1, 30, isPlayFx: true);
        // Seven frames of 0.1 make 0.7 seconds, by which time the count must be over even with
        // such coarse steps.
        for (var frame = 0; frame < 7; frame++)
            Game.Step(0.1);

        Assert.False(DialogManager.IsShowIndicator);
    }

    [Fact]
    public void StoppedFlightsAndPromotionsLetGoOfTheScreen()
    {
        Play.EnterLobby().Seconds(1);
        var (home, battle) = (Lobby.homeWindow, ModelCenter.Battle);
        home.leagueUpdateAnimation.Play(3, 4);
        Assert.True(DialogManager.IsShowIndicator);
        // Switching the node off in mid-play must release the screen at once, before another
        // frame.
        home.leagueUpdateAnimation.Node.Active = false;
        Assert.False(DialogManager.IsShowIndicator);

        // A second count takes the place of the first, and neither keeps its hold.
        var balloon = home.Node.Down<XCoinBalloon>()!;
        balloon.PlayXCoinEffect(3);
        Play.Seconds(0.7);
        balloon.PlayXCoinEffect(3);
        Assert.True(DialogManager.IsShowIndicator);
        // Two counts were started, so a hold left over from either would keep the indicator on
        // here.
        balloon.Node.Restart();
        Assert.Equal((false, 0), (DialogManager.IsShowIndicator, balloon.Node.Get<Widget>()!.Alpha));

        // The reward is set by hand, so that UpdateChallengeResult has something to fly in and
        // StopRoutines something to break off.
        Lobby.challengeRewardCount_energy2 = 9;
        home.UpdateChallengeResult();
        Assert.True(DialogManager.IsShowIndicator);
        home.StopRoutines();
        Assert.False(DialogManager.IsShowIndicator);

        battle.SaveInitializePreBattleData();
        (battle.PreBattleData!.didHomeUpdateUI, battle.isLobbyEffectBattleReward) = (false, true);
        ModelCenter.Inventory.AddGold(400, 0, isUpdateUI: false);
        home.StartProcess();
        Play.Until(() => Hand.Sees("rewardNotice") && DialogManager.IsShowIndicator);
        // Here the whole page is switched off while the battle's flights still hold the screen.
        home.Node.Active = false;
        Assert.False(DialogManager.IsShowIndicator);
    }

    [Fact]
    public void CoinsFromAPopupAreCountedInOnceItHasClosed()
    {
        Play.EnterLobby().Seconds(1);
        var balloon = Lobby.homeWindow.Node.Down<XCoinBalloon>()!;
        Lobby.OpenMailWindow();
        Play.Until(() => Scenes.FindOne<MailWindow>() is { IsShown: true } && !DialogManager.IsShowIndicator);
        ModelCenter.Inventory.AddXCoin(30);
        ModelCenter.Inventory.AddXCoin(12);
        Play.Seconds(1);
        // The coins are in the model already, but the balloon has to stay invisible as long as the
        // mail window is open.
        Assert.Equal(0, balloon.Node.Get<Widget>()!.Alpha);

        Scenes.FindOne<MailWindow>()!.Close();
        Play.Until(() => balloon.Node.Get<Widget>()!.Alpha == 1);
        Play.Until(IsCounting);
        // Both additions are counted in together: 30 + 12 = 42.
        Play.Until(() => balloon.rollingScore.currentScore == 42 && !DialogManager.IsShowIndicator);

        // The same count is not heard again when the player comes back to the page.
        balloon.Node.Restart();
        Assert.False(IsCounting());

        // The routine is looked up by its name, so renaming CountTo means changing this text too.
        bool IsCounting() => balloon.rollingScore.IsRunning("CountTo");
    }

    [Fact]
    public void ANeedOfNothingShowsAnEmptyBar()
    {
        Play.EnterLobby();
        FactorREFData.Instance.data.RequireRirerEnergy = 0;
        // With each need at zero, the 5 given below to energy, experience and the league stands
        // against nothing, and the share must come out as 0 and not as a division by zero.
        foreach (var level in UserLevelData.Instance.Rows)
            level.RequireExpforNextLevel = 0;

        var (box, player) = (Lobby.homeWindow.normalRirerButton, Lobby.commonWindow.myUserInfo);
        box.UpdateUI();
        box.SetRirerGuage(5);
        player.SetLevelExp(1, 5, isPlayFx: false);
        var league = new LeagueStanding(Value: 5, Most: 0, Marks: null, IsTop: false);

        Assert.Equal((0, 0, 0), (box.gauge.Value, player.exp.Value, league.Share));
    }
}
