using Tolvan;

namespace Client.Tests;

/// <summary>The lobby's pages, popups and timers, against the real servers.</summary>
public sealed class LobbyTests : LobbyTest
{
    const int PagesOfAWalk = 4;

    [Fact]
    public void TheHomePageShowsTheDressedHeroAndOnlyButtonsThatLeadSomewhere()
    {
        Play.EnterLobby();
        Assert.Equal(LobbyTarget.Home, Lobby.CurrentPage);
        Assert.Equal(eWeaponCategory.LongSword, Lobby.lobbyHeroController.hero.WeaponCategory);
        Assert.True(Hand.Sees("leagueTwoButton"));

        Lobby.Links.Rows.Remove(LobbyTarget.UserBuff);
        Assert.True(Hand.Sees("userBuffButton"));
        Play.Tap("menuButton");
        Play.Tap("homeButton");
        Assert.False(Hand.Sees("userBuffButton"));

        List<bool> answers = [];
        Lobby.Open(LobbyTarget.UserBuff, answers.Add);
        Lobby.Go(LobbyTarget.None, answers.Add);
        Lobby.Go(LobbyTarget.Home, answers.Add);
        Assert.Equal([false, false, true], answers);

        Play.Tap("trainingButton");
        Play.Until(() => DialogManager.Instance.IsShowPopup);
        Play.Seconds(1);
        Hand.Tap(ButtonsInReach().Single(IsMain));
        Play.Until(() => SceneControlManager.Instance.CurrentScene == eScene.GameRoom);
        Assert.Equal(eGameMode.Practice, GameManager.Instance.GameMode);
        Assert.False(LobbySceneUIController.IsLive());
    }

    [Fact]
    public void TheBackKeyRetracesThePagesWithoutRepeatingOne()
    {
        EnterLobbyWithPages(LobbyTarget.Equipment, LobbyTarget.Skin);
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
        }

        Assert.False(DialogManager.Instance.isFadeIn);
        Assert.True(Lobby.commonWindow.walletController.IsEnableGold);
        Assert.Equal(Lobby.mainLobbyCamPosition.Position, Lobby.mainCamera.Position);
    }

    [Fact]
    public void EveryPageSetsItsStageAndLeavesItAsTheHomePageWantsIt()
    {
        var pages = LobbyVisits.Targets.Where(LobbyVisits.IsPage).ToList();
        EnterLobbyWithPages([.. pages.Except([LobbyTarget.BattleRoom])]);

        // The real one opens only at weekends.
        Lobby.Links.Rows.Remove(LobbyTarget.WBZ);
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
            Assert.Equal((page, dresses), (page, hero.Node.Parent!.Name == "characterPosition"));
            Assert.Equal((page, dresses || page == LobbyTarget.Equipment), (page, Hand.Sees("lobbyHeroTouchContoller")));
            var ownPlace = dresses || page is LobbyTarget.PartyRoom or LobbyTarget.Arena ? (Lobby.CurrentFrameWindow as StagePage)?.camPosition : null;
            Assert.Equal((page, ownPlace != null), (page, ownPlace?.Position == Lobby.mainCamera.Position));
            Assert.Equal((page, page == LobbyTarget.BattleRoom), (page, Lobby.mainLobbyBackgroundAnim.In("Lobby_Move")));
            Assert.False(Lobby.flag_Loop.Active || DialogManager.Instance.isFadeIn);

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
        var popups = Lobby.commonWindow.childrenWindows;
        Lobby.Links.Rows[LobbyTarget.MiniRanking] = Lobby.Links.Rows[LobbyTarget.DroneGift] = new("Prefabs/UI/Lobby/Home/Buffs/UserBuffPopup");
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
        popups[0].CloseAtOnce();
        Play.Seconds(0.1);
        Assert.Empty(popups);
        Assert.False(Lobby.homeWindow.IsStartProcessing);
        Assert.False(DialogManager.IsShowIndicator);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARandomWalkNeverLeavesADeadScreen(bool isRich)
    {
        if (isRich)
            _ = new LobbyVisits(Play);
        else
            EnterLobbyWithPages(LobbyTarget.Skin);

        HashSet<LobbyTarget> seen = [];
        Walk(steps: 3000, LeavesTheLobby, () => seen.Add(Lobby.ShownBattleReady != null ? LobbyTarget.BattleReady : Lobby.CurrentPage));

        // Which pages lie on the way changes with every new button, but it must have got about.
        Assert.True(seen.Count >= PagesOfAWalk, $"The walk only saw {string.Join(", ", seen)}.");
    }

    [Theory]
    [InlineData(LobbyTarget.PartyRoom)]
    [InlineData(LobbyTarget.TogetherPlay)]
    [InlineData(LobbyTarget.Arena)]
    public void ARandomWalkThroughARoomNeverLeavesADeadScreen(LobbyTarget room)
    {
        _ = new LobbyVisits(Play);
        var (match, steps) = (BattleMatchManager.Instance, 0);
        Walk(steps: 800, button => LeavesTheLobby(button) || StartsASearch(button), () =>
        {
            switch (room, Lobby.CurrentFrameWindow)
            {
                case var _ when DialogManager.IsShowIndicator || DialogManager.Instance.IsShowPopup:
                    break;
                case (LobbyTarget.PartyRoom, not PartyRoomWindow):
                    match.CreateTeamRoomConnect(GameConfig.BattleModeId_TeamPlay, 0);
                    break;
                case (LobbyTarget.Arena, not ArenaWindow):
                    match.CreateArenaRoomConnect(isSingle: true, 0);
                    break;
                case (LobbyTarget.TogetherPlay, not BattleRoomWindow):
                    Lobby.Go(LobbyTarget.BattleRoom, _ => { });
                    break;
                case (LobbyTarget.TogetherPlay, BattleRoomWindow { ShownFriendRoom: null }):
                    match.CreateTogetherPlayRoomConnect(GameConfig.BattleModeId_TogetherSinglePlay_AncientTemple, isTeam: false);
                    break;
                default:
                    steps++;
                    break;
            }
        });
        Assert.True(steps > 100, $"The walk was in its room for only {steps} steps.");

        static bool StartsASearch(Button button) => button.Node.Name is "usable" or "readyButton" or "matchButton" or "playButton";
    }

    [Fact]
    public void EachKindOfBannerHasItsOwnPageUntilItEnds()
    {
        EnterLobbyWithPages(LobbyTarget.EventPage, LobbyTarget.GachaBoard, LobbyTarget.Marble);
        Play.Tap("menuButton");
        Play.Seconds(1);
        var pager = Scenes.FindOne<BannerScroll>()!.pager;
        Assert.Equal(
            [typeof(BannerPage), typeof(EventBannerPage), typeof(GachaBannerPage), typeof(MarbleBannerPage), typeof(BannerPage)],
            pager.pages.Node.All<BannerPage>(hidden: false).Select(page => page.GetType()));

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
        (state.Energy1StackCnt, state.Energy1StackTime) = ((ushort)(factors.MaxEnergySave - 1), GameConfig.NowTime);
        Lobby.SetEnergyCountTimer();
        Player.PeriodPackageInfos.Add(new PeriodPackageInfo { Idx = 1, EndDate = GameConfig.NowTime.AddHours(1) });
        Lobby.EnableDailyBonusTimer();
        var midnight = Lobby.passTheDayTimer!.EndTime;

        Play.Skip(TimeSpan.FromDays(1));
        Play.Seconds(10);
        Assert.Equal(factors.MaxEnergySave, state.Energy1StackCnt);
        Assert.Empty(Lobby.dicUserBuffTimer!);
        Assert.Equal(midnight.AddDays(1), Lobby.passTheDayTimer.EndTime);
        Assert.False(DialogManager.IsShowIndicator);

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
        ModelCenter.Guide.CheckDailyBonus(notify: true);
        var mark = ModelCenter.Guide.guideHelperList.Single(line => line.type == eGuideHelperType.UserBuff);
        Assert.True(mark.isActive);

        Lobby.OpenUserBuffPopup();
        Play.Until(() => Lobby.commonWindow.childrenWindows.Count == 1 && !DialogManager.IsShowIndicator);
        Lobby.commonWindow.childrenWindows[0].CloseAtOnce();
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
        Hand.TapAt(Camera.Main!.ToUi(drone.Node.ToWorld(1.6f * Vector3.UnitY)).XY());
        Assert.Equal(eDroneAnimationState.Emotion_Lobby, drone.AnimController.State);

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
        var view = new Node("view").Add<LobbyHeroTouchContoller>();
        var front = view.ViewAngle;
        view.AutoCamCape();
        Play.Seconds(1);
        Assert.Equal(180, Math.Abs(LobbyHeroTouchContoller.ConvertAngle(view.ViewAngle - front)), 0.5);

        view.AutoCamHead();
        Play.Seconds(1);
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
        preview.Set(new TolvanGame.OtherPlayerInfoRes { OtherPlayerInfo = new() { SelectHeroId = 77 }, EquipInfos = [] });
        Assert.Equal(Hero.MaleId, preview.heroParent.Down<LobbyHero>()!.HeroInfo.CharacterData.Id);
        Assert.NotEqual("0", preview.hitPoint.Text);
    }

    /// <summary>By buttons, Escape and the edge of the screen.</summary>
    void Walk(int steps, Predicate<Button> isBarred, Action look)
    {
        var random = new Random(11);
        for (var step = 1; step <= steps; step++)
        {
            var buttons = ButtonsInReach().FindAll(button => !isBarred(button));
            var choice = random.Next(buttons.Count + 2);
            if (choice < buttons.Count)
                Hand.Tap(buttons[choice]);
            else if (choice == buttons.Count)
                Inject.Tap(Key.Escape);
            else
                Hand.TapAt(new Vector2(-630, 0));

            // Every third step follows at once, so that it may fall into a running request.
            Play.Seconds(step % 3 == 0 ? 0 : random.NextDouble() * 0.3);
            look();

            // The store's sheet waits for the player above a busy screen.
            if (step % 25 == 0)
                Play.Until(() => ButtonsInReach().Count > 0, 10);
        }
    }

    static bool IsMain(Button button) => button.SpriteName.StartsWith("Btn_Enable_02");

    /// <summary>
    /// The Yes to the practice ground, to another hero or to the end of the game. A queue is left again before it finds a match.
    /// </summary>
    static bool LeavesTheLobby(Button button) => button.Node.Up<CommonPopup>() is { } question && button == question._yesButton
        && (question._desc.Text == GameTextManager.GetText(GameTextTag.dictionary_practice)
            || question._desc.Text == GameTextManager.GetText(GameTextTag.tutorial_replay_confirm)
            || question._desc.Text.Contains("Start the mission", StringComparison.Ordinal)
            || question._desc.Text == GameTextManager.GetText(GameTextTag.close_game_1)
            || question._desc.Text.StartsWith(GameTextManager.GetText(GameTextTag.shop_changesex_popup_text1)));
}
