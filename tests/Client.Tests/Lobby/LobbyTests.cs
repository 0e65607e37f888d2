/*
 * Plays through the lobby's own behaviour: page switches and the way back, the stage with its
 * hero, drone and camera, the popup chain of the home page, banners, and timers. Each test first
 * enters the lobby, some with bare pages standing in for links that have no row, then acts by taps
 * or direct calls and lets game time pass before it looks. Many checks read the state of the Lobby
 * instance, which is replaced when the scene is loaded again.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>The lobby's pages, popups and timers, against the real servers.</summary>
public sealed class LobbyTests : LobbyTest
{
    [Fact]
    public void TheHomePageShowsTheDressedHeroAndOnlyButtonsThatLeadSomewhere()
    {
        Play.EnterLobby();
        Assert.Equal(LobbyTarget.Home, Lobby.CurrentPage);
        Assert.Equal(eWeaponCategory.LongSword, Lobby.lobbyHeroController.hero.WeaponCategory);
        Assert.True(Hand.Sees("leagueTwoButton"));

        // The button stays until the home page is entered anew, so the test goes to the menu and
        // back before it expects it gone.
        Lobby.Links.Rows.Remove(LobbyTarget.UserBuff);
        Assert.True(Hand.Sees("userBuffButton"));
        Play.Tap("menuButton");
        Play.Tap("homeButton");
        Assert.False(Hand.Sees("userBuffButton"));

        // No time passes before the check, so all three answers must come within the calls: no row
        // gives false, None gives false, and the page already shown gives true.
        List<bool> answers = [];
        Lobby.Open(LobbyTarget.UserBuff, answers.Add);
        Lobby.Go(LobbyTarget.None, answers.Add);
        Lobby.Go(LobbyTarget.Home, answers.Add);
        Assert.Equal([false, false, true], answers);

        Play.Tap("trainingButton");
        Play.Until(() => DialogManager.Instance.IsShowPopup);
        Play.Seconds(1);
        // Single also fails the test when two main buttons are in reach.
        Hand.Tap(ButtonsInReach().Single(IsMain));
        Play.Until(() => SceneControlManager.Instance.CurrentScene == eScene.GameRoom);
        Assert.Equal(eGameMode.Practice, GameManager.Instance.GameMode);
        Assert.False(LobbySceneUIController.IsLive());
    }

    [Fact]
    public void TheBackKeyRetracesThePagesWithoutRepeatingOne()
    {
        EnterLobbyWithPages(LobbyTarget.Equipment, LobbyTarget.Skin);
        var loud = SoundManager.Instance.Music!.Volume;
        // The way is Home, Equipment, Skin, Equipment. Going back gives Skin and then Home: the
        // first visit to Equipment is dropped because the page was visited again.
        foreach (var page in (LobbyTarget[])[LobbyTarget.Equipment, LobbyTarget.Skin, LobbyTarget.Equipment])
        {
            Lobby.Go(page);
            AssertArrivesAt(page);
        }

        Assert.Equal(Lobby.Links.Find<LobbyPage>(LobbyTarget.Equipment)!.wallet, Lobby.commonWindow.walletController.Shown);
        foreach (var page in (LobbyTarget[])[LobbyTarget.Skin, LobbyTarget.Home])
        {
            Inject.Tap(Key.Escape);
            AssertArrivesAt(page);
            Play.Seconds(1);
            // Away from the home page the music plays at 0.4 of its volume. The second before this
            // check lets the change finish, and 0.01 is allowed either way.
            Assert.Equal(page == LobbyTarget.Home ? loud : 0.4f * loud, SoundManager.Instance.Music!.Volume, 0.01f);
        }

        Assert.False(DialogManager.Instance.isFadeIn);
        Assert.True(Lobby.commonWindow.walletController.IsEnableGold);
        Assert.Equal(Lobby.mainLobbyCamPosition.Position, Lobby.mainCamera.Position);
    }

    [Fact]
    public void EveryPageSetsItsStageAndLeavesItAsTheHomePageWantsIt()
    {
        var pages = LobbyVisits.Targets.Where(LobbyVisits.IsPage).ToList();
        // BattleRoom is kept off the list so that it is tested with its real page, the one that
        // moves the background.
        EnterLobbyWithPages([.. pages.Except([LobbyTarget.BattleRoom])]);

        // The real one opens only at weekends.
        Lobby.Links.Rows.Remove(LobbyTarget.WBZ);
        // AddBarePages leaves a page alone when it has a row, so the row has to be removed first.
        AddBarePages(LobbyTarget.WBZ);
        var hero = Lobby.lobbyHeroController.hero;
        foreach (var page in pages)
        {
            // The second switch overtakes the first, and must not play the page's coming again.
            Lobby.Go(page);
            Lobby.Go(page);
            AssertArrivesAt(page);
            Play.Seconds(0.1);
            var dresses = page is LobbyTarget.Dictionary or LobbyTarget.Skin;
            // The page is part of each compared pair only so that a failure names it.
            Assert.Equal((page, dresses), (page, hero.Node.Parent!.Name == "characterPosition"));
            Assert.Equal((page, dresses || page == LobbyTarget.Equipment), (page, Hand.Sees("lobbyHeroTouchContoller")));
            // Only these pages bring a camera place of their own. For the rest ownPlace is null,
            // the comparison with the camera below gives false, and false is what is expected.
            var ownPlace = dresses || page is LobbyTarget.PartyRoom or LobbyTarget.Arena
                ? (Lobby.CurrentFrameWindow as StagePage)?.camPosition
                : null;
            Assert.Equal((page, ownPlace != null), (page, ownPlace?.Position == Lobby.mainCamera.Position));
            Assert.Equal((page, page == LobbyTarget.BattleRoom), (page, Lobby.mainLobbyBackgroundAnim.In("Lobby_Move")));
            Assert.False(Lobby.flag_Loop.Active || DialogManager.Instance.isFadeIn);

            // One step back must reach Home although Go was called twice, so the doubled switch
            // may leave only one entry in the history.
            Lobby.BackPress();
            AssertArrivesAt(LobbyTarget.Home);
            Play.Seconds(0.3);
            Assert.Equal((page, Lobby.mainLobbyCamPosition.Position), (page, Lobby.mainCamera.Position));
            Assert.Same(Player.CurrentHero!.heroInfo, hero.HeroInfo);
            Assert.True(hero.Node.Shown && Lobby.flag_Loop.Shown && Lobby.mainLobbyBackgroundAnim.In("Lobby_Idle"));
        }
    }

    [Fact]
    public void APageSwitchFromOutsideEndsTheHomeChainAndSoDoesANewStart()
    {
        EnterLobbyWithPages(LobbyTarget.Skin);
        // This is the live list of open popups, so it can be read again after each step without
        // another lookup.
        var popups = Lobby.commonWindow.childrenWindows;
        // Both targets open the same prefab, so only TargetOf can tell which step of the chain a
        // popup belongs to.
        Lobby.Links.Rows[LobbyTarget.MiniRanking] = Lobby.Links.Rows[LobbyTarget.DroneGift] =
            new("Prefabs/UI/Lobby/Home/Buffs/UserBuffPopup");
        // With the mode set and the previous ranking saved, the chain has a MiniRanking popup to
        // begin with.
        ModelCenter.Battle.SetMatchMode(eMatchMode.RankingTwo);
        ModelCenter.League.SavePrevRankingTwoList();
        Lobby.homeWindow.StartProcess();
        Play.Until(() => popups.Count == 1 && !DialogManager.IsShowIndicator);

        // The first chain has its answer, but must not go on to the drone beside the second.
        popups[0].CloseAtOnce();
        Lobby.homeWindow.StartProcess();
        Play.Seconds(1);
        Assert.Equal(LobbyTarget.MiniRanking, Lobby.Links.TargetOf(Assert.Single(popups)));
        Assert.True(Lobby.homeWindow.IsStartProcessing);

        Lobby.GoSkinWindow();
        AssertArrivesAt(LobbyTarget.Skin);
        // Closing a popup would normally let the chain go on. After the switch to the skin page it
        // must open nothing more.
        popups[0].CloseAtOnce();
        Play.Seconds(0.1);
        Assert.Empty(popups);
        Assert.False(Lobby.homeWindow.IsStartProcessing);
        Assert.False(DialogManager.IsShowIndicator);
    }

    [Fact]
    public void EachKindOfBannerHasItsOwnPageUntilItEnds()
    {
        EnterLobbyWithPages(LobbyTarget.EventPage, LobbyTarget.GachaBoard, LobbyTarget.Marble);
        Play.Tap("menuButton");
        Play.Seconds(1);
        var pager = Scenes.FindOne<BannerScroll>()!.pager;
        // Compares exact types in node order, so a BannerPage does not pass for one of its
        // subclasses.
        Assert.Equal(
            [typeof(BannerPage), typeof(EventBannerPage), typeof(GachaBannerPage), typeof(MarbleBannerPage), typeof(BannerPage)],
            pager.pages.Node.All<BannerPage>(hidden: false).Select(page => page.GetType()));

        // Ending the banners now must empty the pager while the page stays open, without a new
        // visit.
        foreach (var banner in BannerData.Instance.Rows)
            banner.ScheduledEndTime = GameConfig.NowTime;

        Play.Seconds(5);
        Assert.Equal((0, 0), (pager.Count, pager.Current));
    }

    [Fact]
    public void TimersRefillEnergyDropEndedPackagesAndPassMidnight()
    {
        Play.EnterLobby();
        var (state, factors) = (Player.rirerState, FactorREFData.Instance.data);
        // An empty stack last filled three units ago must catch up by three portions at once, not
        // by one.
        var threePortionsAgo = GameConfig.NowTime.AddSeconds(-3 * factors.RegainEnergyUnitTime);
        (state.Energy1StackCnt, state.Energy1StackTime) = (0, threePortionsAgo);
        Lobby.SetEnergyCountTimer();
        Play.Seconds(2);
        Assert.Equal(3 * factors.RegainEnergyPerUnitTime, state.Energy1StackCnt);

        // The package ends in an hour, so the one-day skip below passes both its end and midnight.
        Player.PeriodPackageInfos.Add(new PeriodPackageInfo { Idx = 1, EndDate = GameConfig.NowTime.AddHours(1) });
        Lobby.EnableDailyBonusTimer();
        var midnight = Lobby.passTheDayTimer!.EndTime;

        Play.Skip(TimeSpan.FromDays(1));
        Play.Seconds(10);
        // A whole day would refill more than can be saved, so the stack stops at MaxEnergySave.
        Assert.Equal(factors.MaxEnergySave, state.Energy1StackCnt);
        Assert.Empty(Lobby.dicUserBuffTimer!);
        Assert.Equal(midnight.AddDays(1), Lobby.passTheDayTimer.EndTime);
        Assert.False(DialogManager.IsShowIndicator);

        // With the timers destroyed and no running package left, enabling them again creates no
        // dictionary: it is null here, where it was merely empty before.
        Lobby.DestroyDailyBonusTimer();
        Lobby.EnableDailyBonusTimer();
        Assert.Null(Lobby.dicUserBuffTimer);
    }

    [Fact]
    public void ABonusThatIsStillDueStaysSettledOnceThePlayerHasSeenIt()
    {
        Play.EnterLobby();
        Player.PeriodPackageInfos.Add(
            new PeriodPackageInfo { Id = PeriodPackageListData.Instance.Rows[0].Id, EndDate = GameConfig.NowTime.AddHours(1) });
        // With notify set, the check lights the mark because the package still runs for an hour.
        ModelCenter.Guide.CheckDailyBonus(notify: true);
        var mark = ModelCenter.Guide.guideHelperList.Single(line => line.type == eGuideHelperType.UserBuff);
        Assert.True(mark.isActive);

        Lobby.OpenUserBuffPopup();
        Play.Until(() => Lobby.commonWindow.childrenWindows.Count == 1 && !DialogManager.IsShowIndicator);
        Lobby.commonWindow.childrenWindows[0].CloseAtOnce();
        // The package has not ended; having opened the popup is what settles the mark.
        Assert.False(mark.isActive);
    }

    [Fact]
    public void TheStageFollowsTheDroneAndLetsGoOfTheModelsWhenLeft()
    {
        Play.EnterLobby().Seconds(1);
        Player.SelDroneId = GameConfig.DRONEID_BASIC;
        Assert.Equal(GameConfig.DRONEID_BASIC, Lobby.lobbyDroneController.MyDrone!.Data!.Id);

        var drone = Lobby.lobbyDroneController.MyDrone;
        Play.Seconds(0.5);
        // Aims 1.6 units above the drone's origin, in its own space, and turns that point into
        // world and then UI coordinates for the tap.
        Hand.TapAt(Camera.Main!.ToUi(drone.Node.ToWorld(1.6f * Vector3.UnitY)).XY());
        Assert.Equal(eDroneAnimationState.Emotion_Lobby, drone.AnimController.State);

        // The new lobby adds its own listeners, so equal counts mean that the old one removed its
        // own. A listener left behind would raise a count and keep the old models in use.
        var listeners = Listeners();
        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        Play.ArriveInLobby();
        Play.Seconds(1);
        Assert.Equal(listeners, Listeners());

        static int[] Listeners() =>
            [Player.ChangeDrone.Count, Player.ChangeBoost.Count, Player.CurrentHero!.ChangeEquippedEquipment.Count];
    }

    [Fact]
    public void TheViewCirclesToTheCapeAndZoomsWithinItsLimits()
    {
        Play.EnterLobby();
        // The controller is put on a bare node, so the test needs no page that shows the hero.
        var view = new Node("view").Add<LobbyHeroTouchContoller>();
        var front = view.ViewAngle;
        view.AutoCamCape();
        Play.Seconds(1);
        // The turn may go either way round, so only the size of the angle counts, to within half a
        // degree.
        Assert.Equal(180, Math.Abs(LobbyHeroTouchContoller.ConvertAngle(view.ViewAngle - front)), 0.5);

        view.AutoCamHead();
        Play.Seconds(1);
        // Five notches of the wheel at once push the zoom to its limit, where it must stop at 0.7.
        Inject.Wheel(Vector2.Zero, 5);
        Play.Seconds(0.1);
        Assert.Equal(0.7, view.Zoom, 0.001);
        Assert.Equal(3.25, view.LookPoint.Y, 0.001);
    }

    [Fact]
    public void AProfileWithAnUnknownHeroShowsTheMaleDefault()
    {
        Play.EnterLobby();
        var preview = Node.Spawn<CharacterInfoUIController>(null);
        // No hero has the id 77, and the equipment list is empty, so the preview must fall back on
        // the default hero and still work out hit points above nothing.
        preview.Set(new TolvanGame.OtherPlayerInfoRes { OtherPlayerInfo = new() { SelectHeroId = 77 }, EquipInfos = [] });
        Assert.Equal(Hero.MaleId, preview.heroParent.Down<LobbyHero>()!.HeroInfo.CharacterData.Id);
        Assert.NotEqual("0", preview.hitPoint.Text);
    }

    /// <summary>
    /// Tells the main button by the start of its sprite's name, so variants with other endings
    /// count too.
    /// </summary>
    static bool IsMain(Button button) => button.SpriteName.StartsWith("Btn_Enable_02");
}
