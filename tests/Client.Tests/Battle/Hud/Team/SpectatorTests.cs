/*
 * Checks whom the camera follows once the player's hero is dead, and what the spectator's screen
 * offers meanwhile. Fall starts a crowded battle and has hero 5 kill the player; the game then
 * asks the server for a hero to watch, and Grant checks that request, answers it and waits for the
 * view to change. Because Grant expects exactly one open request, each test must use up or clear
 * earlier ones in order. An observer's battle starts without Fall.
 */
using Tolvan;
using TolvanBattle;

namespace Client.Tests;

/// <summary>Watching others, in a battle of twelve in which the player's hero has the index 1.</summary>
public sealed class SpectatorTests : GameTest
{
    StagedBattle battle = null!;

    static SpectatorMode Spectator => GameSceneUIController.Instance.battleWindow.spectatorMode;

    static int? Followed => HeroCameraController.Current!.Target?.Index;

    /// <summary>
    /// A missing fade panel counts as free, and so does one that is shown but fully transparent.
    /// </summary>
    static bool IsScreenFree =>
        !DialogManager.IsShowIndicator && DialogManager.Instance.fadePanel is not { Node.Shown: true, Alpha: > 0 };

    [Fact]
    public void TheViewPassesFromKillerToKillerAndStaysOnTheSurvivor()
    {
        Fall(eBattleMatchType.BattleRoyal);
        Assert.True(DialogManager.IsShowIndicator);
        Grant(5);

        // Hero 5 is already followed and hero 2 is dead when his card is tapped, so neither
        // attempt may send a request.
        Spectator.SendTarget(5);
        battle.Kill(2, 3);
        Hand.Tap(CardOf(2).nonSelectUI);
        Assert.Empty(battle.Take<ObserveHeroQ>());
        Assert.True(CardOf(2).deathUI.Shown);

        // An update without positions must not turn the mark of a dead hero back into an ordinary
        // icon.
        MinimapUI.Shown!.UpdateMinimapPosToServer(isAllHeroExposureTime: false, []);
        Assert.Equal(MinimapIcon.eIconType.EnmeyTeamDead, Hand.Find("MinimapIcon_2").Get<MinimapIcon>()!.iconType);

        battle.Kill(5, 9);
        Grant(9);
        // The killer, hero 2, is dead himself, so the view goes to the first one living, hero 3.
        battle.Kill(9, 2);
        Grant(3);
        Hand.Tap(CardOf(11).nonSelectUI);
        Grant(11);
        // Hero 12 is exposed first, so that his icon is there to be tapped.
        MinimapUI.Shown.UpdateMinimapPosToServer(isAllHeroExposureTime: false, [new() { HeroIndex = 12, PosX = 30 }]);
        Hand.TapAt(Hand.Find("MinimapIcon_12").WorldPosition.XY());
        Grant(12);

        // With 1, 2, 5 and 9 already dead, these seven leave only hero 12. Watching ends, but the
        // camera stays on him.
        foreach (var index in (int[])[3, 4, 6, 7, 8, 10, 11])
            battle.Kill(index, 12);

        Assert.Equal((false, 12), (Spectator.IsShow, Followed));
    }

    /// <summary>The map is loaded anew for each view, and takes whoever stands there away with it.</summary>
    [Fact]
    public void TheViewPassesStraightToAHeroNearby()
    {
        Fall(eBattleMatchType.BattleRoyal);
        var place = battle[5].Node.WorldPosition;
        // Reloads the zone in which hero 5 stands, with no objects in it.
        battle.Receive(new ZoneChange
        {
            InBattleZoneInfos = [new() { Index = BattleZoneInfo.GetZoneIndexPos(place.X, place.Z), Objects = [] }],
        });
        // Grant would let 0.6 seconds pass; here the hero has to be on the map directly after the
        // answer.
        battle.GrantView(5);
        Assert.True(battle[5].IsOnMap);
    }

    [Fact]
    public void ATeamIsWatchedUntilItsLastHeroFalls()
    {
        Fall(eBattleMatchType.TeamBattleRoyal);
        Assert.Equal([2, 3], Spectator.userButtons.Where(card => card.Node.Shown).Select(card => card.Target!.Index));
        Grant(2);
        battle.Kill(2, 5);
        // In a team the view passes to the remaining mate and not to the killer, hero 5.
        Grant(3);
        MinimapUI.Shown!.UpdateMinimapPosToServer(isAllHeroExposureTime: false, [new() { HeroIndex = 5, PosX = 30 }]);
        Hand.TapAt(Hand.Find("MinimapIcon_5").WorldPosition.XY());
        // An exposed enemy has an icon on the map, but tapping it must not ask for his view.
        Assert.Empty(battle.Take<ObserveHeroQ>());
        battle.Kill(3, 5);
        Assert.Equal((false, null), (Spectator.IsShow, Followed));
    }

    [Theory]
    [InlineData("no answer", 5)]
    [InlineData("no connection", 5)]
    [InlineData("battle over", null)]
    public void ASwitchThatComesToNothingLeavesTheScreenFree(string trouble, int? followed)
    {
        Fall(eBattleMatchType.BattleRoyal);
        Grant(5);
        battle.IsSendable = trouble != "no connection";
        Hand.Tap(CardOf(7).nonSelectUI);
        if (trouble == "battle over")
            GameSceneUIController.Instance.BattleEnd();

        // An unanswered request is given up only after a longer wait, hence 5.6 seconds; the other
        // two cases must be settled within 0.6.
        Seconds(trouble == "no answer" ? 5.6 : 0.6);
        Assert.Equal((true, followed), (IsScreenFree, Followed));
    }

    [Fact]
    public void ARefusalFallsBackToTheFirstLivingHero()
    {
        Fall(eBattleMatchType.BattleRoyal);
        // Removes the request for hero 5 that Fall has left behind, so that Grant finds only the
        // one that follows the refusal.
        battle.Sent!.Clear();
        battle.Receive(new ObserveHeroA { Result = Result.CharacterInfoNull, ObserveHeroIndex = 5 });
        Grant(2);
    }

    [Theory]
    [InlineData("before", 0)]
    [InlineData("while he is asked", 0)]
    [InlineData("not yet", 1)]
    public void TheBackKeyAsksForTheRewardUnlessItHasCome(string comes, int requests)
    {
        Fall(eBattleMatchType.TeamBattleRoyal);
        Grant(2);

        // A click that was still meant for the fight.
        Hand.Tap(Spectator.exitSpectatorModeButton);
        Assert.Empty(battle.Take<BattleLeaveQ>());
        ModelCenter.Battle.BattleReward = comes == "before" ? StagedResult.Reward(rank: 4) : null;
        Inject.Tap(Key.Escape);
        Seconds(0.5);
        // A reward that is already there lets Escape leave without a question. Otherwise nothing
        // is sent until the yes, and then only if the reward is still missing.
        if (comes != "before")
        {
            Assert.Equal((0, true), (battle.Take<BattleLeaveQ>().Count, Spectator.IsShow));
            ModelCenter.Battle.BattleReward = comes == "while he is asked" ? StagedResult.Reward(rank: 4) : null;
            Hand.Tap("yesButton");
            Seconds(0.5);
        }

        Assert.Equal((requests, false), (battle.Take<BattleLeaveQ>().Count, Spectator.IsShow));
    }

    [Fact]
    public void AnObserverSeesTheFirstTeamAgainstAllOthersWithTheItemsOfTheFollowed()
    {
        battle = CrowdedBattle.Start(eBattleMatchType.TeamBattleRoyal, asObserver: true);
        Assert.Equal(
            [.. Enumerable.Repeat("SpectatorMode_Userslot", 3), .. Enumerable.Repeat("SpectatorMode_Userslot_02", 9)],
            Spectator.userButtons.Select(card => card.background.SpriteName));

        Hand.Tap(CardOf(8).nonSelectUI);
        Grant(8);
        var (first, second) = (CardOf(8).playItem1, CardOf(8).playItem2);
        // The 2.4 seconds still to wait are shown rounded up as 3, with a dimmed icon. The empty
        // second entry hides the second icon.
        Sync(new() { PlayItemId = 101, AbleTime = GameConfig.NowTime.AddSeconds(2.4) }, new());
        // A list with one entry instead of two must leave both slots as they were.
        Sync(new HeroObservePlayItem());
        Assert.Equal((3, 0.3f, 0f, false), (first.timeText.Value, first.icon.Alpha, first.loading.Fill, second.icon.Node.Shown));

        // A time in the past means that the item is ready: no number, full alpha and a full ring.
        Sync(new() { PlayItemId = 101, AbleTime = GameConfig.NowTime.AddSeconds(-1) }, new());
        Assert.Equal((false, 1f, 1f), (first.timeText.Node.Shown, first.icon.Alpha, first.loading.Fill));

        void Sync(params HeroObservePlayItem[] items) =>
            battle.Receive(new SyncForObserve { HeroObserveInfo = new() { HeroIndex = 8, PlayItems = [.. items] } });
    }

    [Fact]
    public void TheDetailPanelFollowsItsHerosCredits()
    {
        battle = CrowdedBattle.Start(eBattleMatchType.SingleRoundMatch);
        var panel = Node.Spawn<SpectatorSelectUserInfo>();
        panel.SetTarget(battle[2]);
        // Changed after the target was set, so the panel has to keep reading the credits rather
        // than copy them once.
        battle[2].HeroInfo.HaveCredit = 1500;
        Seconds(1);
        Assert.Equal("1,500", panel.creditValue.Node.Get<Label>()!.Text);
    }

    static SpectatorUserItem CardOf(int index) => Spectator.userButtons.Single(card => card.Target?.Index == index);

    void Fall(eBattleMatchType match)
    {
        battle = CrowdedBattle.Start(match);
        battle.Kill(1, 5);
        Until(() => Spectator.IsShow);
    }

    /// <summary>The game has asked for just that hero, and follows him once it may.</summary>
    void Grant(int index)
    {
        // Taking the request also removes it, so the next Grant sees only what was asked since. A
        // second open request fails here.
        Assert.Equal(index, Assert.Single(battle.Take<ObserveHeroQ>()).ObserveHeroIndex);
        battle.GrantView(index);
        Seconds(0.6);
        Assert.Equal((index, true, true), (Followed, CardOf(index).selectUI.Shown, IsScreenFree));
    }
}
