/*
 * Puts the running client into battles on the battle server and asserts that both sides agree on
 * what has happened. Tests order a battle through Enter or Play.EnterBattle, provoke an event such
 * as a death, a lost line or a purchase, and wait with Play.Until for the client to show it.
 * OnServer reaches the same battle from the server's side, to change it unseen or to compare it
 * with the client's heroes. AssertModelsEqualAccount comes last, once the server has booked the
 * outcome.
 */
using Brimzel.Character;
using Brimzel.Map;
using Server;

namespace Client.Tests;

/// <summary>The real client in real battles on the battle server, driving every bot and monster.</summary>
[Trait(Lane.Name, Lane.Online)]
public sealed class OnlineBattleTests : WholeGameTest
{
    /// <summary>The team shop's orb of hit points.</summary>
    const int Vigour = 102;

    /// <summary>The blessing of a relic.</summary>
    const int Zeal = 703;

    /// <summary>
    /// Looked up at every use, like the two properties below, so that a test which restarts the
    /// client does not hold on to an object from before.
    /// </summary>
    static HeroManager Heroes => HeroManager.Instance;

    static UISpecialCreditShopItemSelect Shop => GameSceneUIController.Instance.battleWindow.specialCreditShop;

    /// <summary>
    /// Null until the server has sent the reward, so tests also use it to tell whether the battle
    /// is settled for the player.
    /// </summary>
    static TolvanBattle.BattleReward? Reward => ModelCenter.Battle.BattleReward;

    [Theory]
    [InlineData(2, 2)]
    [InlineData(30, 4)]
    public void ABattleIsPlayedToItsRewardAndTheModelsEqualTheAccount(int mode, int map)
    {
        Enter(mode, map);
        new Autopilot(Play).PlayToTheEnd();

        // Without this, a battle in which the bots never harmed anyone would pass as well.
        Assert.Contains(Heroes.AllHeros, hero => hero.HeroInfo.KillScore > 0);
        Assert.Equal(Reward!.Credit, GameSceneManager.Instance!.Credit);
        Assert.DoesNotContain(TakeLog(LogLevel.Info), line => line.StartsWith("Server: Refused"));
        AssertModelsEqualAccount();
    }

    [Fact]
    public void ACutOffPlayerComesBackToItsBotsAndGivesUp()
    {
        Enter(mode: 2, map: 2);
        BattleNetManager.Instance.ForceReconnect();
        // The loss has to be seen first: the next wait asks for the opposite and could otherwise
        // pass at once on the state before the cut.
        Play.Until(() => BattleNetManager.Instance.IsReconnecting);
        Play.Until(() => Heroes.AllHeros.All(hero => hero.IsControlMe()) && !BattleNetManager.Instance.IsReconnecting);

        BattleNetManager.Instance.SendBattleLeaveQ();
        Play.Until(() => Reward is not null);
        // Giving up yields the last free rank, which is 12 as long as all twelve heroes are alive.
        Assert.Equal((12, 2), (Reward!.BattleRank, Reward.GiveupSubWinPoint));
        AssertModelsEqualAccount();
    }

    /// <summary>What has become of the player's hero when he is back.</summary>
    public enum Fate
    {
        /// <summary>
        /// Killed in mode 30, which brings the fallen back by itself.
        /// </summary>
        Reborn,
        /// <summary>
        /// Felled, then revived on the server with half of his hit points while the client is cut
        /// off.
        /// </summary>
        Rescued,
        /// <summary>
        /// Killed for good, so he returns as a spectator, and his second slot is emptied.
        /// </summary>
        Watching,
    }

    [Theory]
    [InlineData(4, Fate.Reborn, 20, false)]
    [InlineData(4, Fate.Reborn, 0, true)]
    [InlineData(3, Fate.Rescued, 5, false)]
    [InlineData(3, Fate.Rescued, 25, false)]
    [InlineData(3, Fate.Rescued, 5, true)]
    [InlineData(3, Fate.Watching, 5, false)]
    [InlineData(3, Fate.Watching, 5, true)]
    [InlineData(2, Fate.Watching, 5, false)]
    public void WhoeverComesBackFindsTheBattleAsTheServerHasIt(int map, Fate fate, int secondsAway, bool afterARestart)
    {
        // The mode follows from the map: map 4 is played in mode 30, maps 2 and 3 in mode 2.
        Enter(mode: map == 4 ? 30 : 2, map);
        var me = Heroes.MyHero!;
        if (fate == Fate.Rescued)
            new Stagehand(Play).Fell(me);
        else
            Kill(me);

        // In a team match the comparison picks a mate, otherwise someone who is not on the
        // player's side. Either way a second hero has changed by the time the states are compared.
        Kill(Heroes.AllHeros.First(hero => hero != me && hero.IsMyTeam(me) == MatchInfo.IsTeamMatch));
        Play.Seconds(3);

        OnServer((battle, player) =>
        {
            // The line is dropped before anything is changed, so the client hears nothing of what
            // follows and must learn it on its return.
            battle.Exits.Drop(player.Seat!, player.Seat!.Line!);
            player.Slots[1].Take(fate == Fate.Watching ? null : battle.Tables.PlayItem.GetData(battle.Rates.BotItems[0]));
            if (fate == Fate.Rescued)
            {
                player.Revive(shareOfHitPoints: 0.5f);
                player.Buffs.ReplaceRelicBuffs([Buff.Fresh(battle.Tables.ConditionEffect.GetData(Zeal)!, battle.Now)]);
            }

            // The bots do not fight yet, and would be held up by monsters.
            battle.Monsters.Living.Clear();

            foreach (var hero in battle.Heroes)
            {
                // Two levels more than the client has heard of, so the texts of StateOf differ for
                // every living hero until the return has brought them over.
                hero.GearLevel += 2;
                hero.Rebuild();
            }
        });
        // An item that only the client believes in. The return must replace it by what the server
        // has in that slot, or the comparison of the slots fails.
        me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem1, PlayItemData.Instance.Rows[5].Id);
        Return(afterARestart, TimeSpan.FromSeconds(secondsAway));
        // No answered ping leaves a negative value, so the later wait for zero or more passes only
        // on an answer that came after the return.
        BattleNetManager.Instance.Ping = -1;

        Play.Seconds(0.5);
        OnServer((battle, player) =>
        {
            // Heroes are paired by index, which both sides share, and reduced to texts, so a
            // failure names the state that differs.
            Assert.Equal(battle.Heroes.Select(StateOf), battle.Heroes.Select(hero => StateOf(Heroes.FindHero(hero.Index)!)));
            // A dead hero's charge is compared with itself and so passes. For a living one the two
            // sides may differ by half a second at most.
            Assert.Equal(player.ChargeTime, player.IsDead ? player.ChargeTime : Heroes.MyHero!.SpecialSkill!.ChargeTime, 0.5f);
            Assert.Equal(
                player.Slots.Select(slot => slot.ItemId),
                [ItemIn(ePlayItemPos.PlayItem1), ItemIn(ePlayItemPos.PlayItem2)]);
            Assert.Equal(player.Buffs.RelicBuffs.Count, Heroes.MyHero!.BuffMgr.RelicBuffs.Count);
        });

        var window = GameSceneUIController.Instance.battleWindow;
        Play.Until(() => HeroCameraController.Current!.Target is { IsLive: true });
        // Only a player who is out of the battle follows someone else; in the other cases the
        // camera must be back on his own hero.
        Assert.Equal(fate == Fate.Watching, HeroCameraController.Current!.Target != Heroes.MyHero);
        Assert.Equal((true, MatchInfo.IsTeamMatch), (window.minimapUI.background.Shown, window.teamPin.root.Shown));
        Assert.False(GameNotificationUI.Instance.myDeathNotification.Shown);

        var bots = Heroes.AllHeros.Where(hero => !hero.IsMe && hero.IsOnFeet).ToDictionary(bot => bot, PlaceOf);
        // The bots are driven by this client, so their moving shows that it has taken them over
        // again. One that falls meanwhile counts as done, since it may never move.
        Play.Until(() => bots.All(bot => !bot.Key.IsOnFeet || PlaceOf(bot.Key) != bot.Value), what: "all bots to move");
        Play.Until(() => BattleNetManager.Instance.Ping >= 0, what: "a ping's answer");

        // The time is up that a hero has who lies on the ground.
        Play.Skip(TimeSpan.FromSeconds(15));
        Play.Seconds(0.5);
        OnServer((_, player) => Assert.Equal(player.IsDead, Heroes.MyHero!.IsDead));
        // The outcome is decided on the spot, which spares the test the rest of the battle.
        OnServer((battle, _) => battle.Contest.DecideNow());
        Play.Until(() => Playthrough.IsSettledIn(eScene.GameResult));
        Assert.NotNull(Reward);

        static Vector3 PlaceOf(BattleHero hero) => hero.Node.WorldPosition;

        // An empty slot counts as 0, to match the item id of an empty slot on the server.
        static int ItemIn(ePlayItemPos slot) => Heroes.MyHero!.PlayItemMgr.GetPlayItem(slot)?.playItemData.Id ?? 0;
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void APlayerWhoFallsEarlyWatchesOthersAndLeavesWithAReward(int map)
    {
        Enter(mode: 2, map);
        var spectator = GameSceneUIController.Instance.battleWindow.spectatorMode;
        Kill(Heroes.MyHero!);
        Play.Until(() => spectator.PrevSelectHero is not null);

        // The card must belong to a living hero who is not being watched yet; with the current one
        // the wait for the camera would pass without the tap having done anything.
        var card = spectator.userButtons.First(card => card.Target is { IsLive: true } hero && hero != spectator.PrevSelectHero);
        Play.Seconds(1);
        Hand.Tap(card.nonSelectUI);
        Play.Until(() => HeroCameraController.Current!.Target == card.Target);
        Play.Seconds(1);
        Assert.True(card.Target!.Node.Shown);
        // On map 2 the player's own death settles his rank, so the reward is there already. On map
        // 3 his team fights on, and none may have come yet.
        Assert.Equal(map == 2, Reward is not null);

        Play.ReachResult();
        Play.Until(() => Scenes.FindOne<ResultPanel>() is not null);
        AssertModelsEqualAccount();
    }

    [Fact]
    public void ADeathMatchBringsTheFallenBackSellsAndEndsATieBySuddenDeath()
    {
        Enter(mode: 30, map: 4, heroes: 4);
        var (window, match) = (GameSceneUIController.Instance.battleWindow, GameSceneManager.Instance.MatchInfo!);
        var bots = Heroes.AllHeros.Where(hero => !hero.IsMe).ToList();
        // With the bots idle nobody scores but by the test's own kills.
        bots.ForEach(bot => bot.StopAI());

        var most = Heroes.MyHero!.Stat.HitPointMax;
        Inject.Tap(Key.E);
        Play.Seconds(0.5);
        var wares = window.specialCreditShop.Node.All<UISpecialCreditShopItemButton>();
        Hand.Tap(wares.Single(ware => ware.TeamCreditShopID == Vigour));
        // The purchase must show twice: in the hero's hit points, and as the one ware that is sold
        // out.
        Play.Until(() => Heroes.MyHero.Stat.HitPointMax > most && window.specialCreditShop.SoldOutTeamCreditShopIds is [Vigour]);
        Play.Seconds(0.5);
        // The shop is still open here, so this also shows that guarding and dashing work behind
        // it.
        Inject.KeyDown(Key.MouseRight);
        Play.Until(() => Heroes.MyHero.IsGuarding);
        Inject.KeyUp(Key.MouseRight);
        Play.Until(() => Heroes.MyHero.IsCanAction);
        Inject.Tap(Key.Space);
        Play.Until(() => Heroes.MyHero.behaviourState == eBehaviourState.Dash);
        // The shop has been open since the first press of E, so the next press closes it and the
        // one after that opens it again.
        foreach (var isOpenAfterwards in (bool[])[false, true])
        {
            Inject.Tap(Key.E);
            Play.Seconds(0.5);
            Assert.Equal(isOpenAfterwards, window.specialCreditShop.IsOpen);
        }

        Hand.TapAt(Vector2.Zero);
        Assert.False(window.specialCreditShop.IsOpen);

        // One death on each side makes the score 1 to 1. That tie lasts into sudden death, where a
        // single kill ends the match at 2 to 1.
        Kill(Heroes.MyHero);
        Kill(bots.First(bot => !bot.IsMyTeam(Heroes.MyHero)));
        // The counter must be seen before its absence is awaited, or the next wait could pass
        // before the client has heard of the death.
        Play.Until(() => window.rebirthCounter.root.Shown);
        Play.Until(() => Heroes.MyHero.IsLive && !window.rebirthCounter.root.Shown);
        Assert.Equal(1, window.killDeathUI.kdaDeath.Value);
        // A new life puts the wares on sale again, the orb bought above included.
        Assert.Empty(window.specialCreditShop.SoldOutTeamCreditShopIds);

        // The tie holds while no bot stirs. Changing stance keeps the player from counting as away.
        for (var second = 0; !match.IsSuddenDeath; second++)
        {
            // Each turn plays one second, so this fails the test when sudden death is overdue
            // instead of looping forever. With a limit of 60, the turn with second at 61 would
            // fail.
            Assert.InRange(second, 0, MapManager.Instance.CurrentMapData!.TeamMatchTimeLimit);
            // Repeated at every turn, so that a bot whose AI has been started again is halted
            // within a second.
            bots.ForEach(bot => bot.StopAI());
            Inject.Tap(Key.F);
            Play.Seconds(1);
        }

        Play.Until(() => window.teamDeathMatchScoreBoard.suddenDeathUI.Shown);
        bots.ForEach(bot => bot.StartAI());
        new Autopilot(Play).PlayToTheEnd();
        Assert.Equal([1, 2], match.TeamInfos.Values.Select(team => team.Score).Order());
        Play.Until(() => GameNotificationUI.Instance.teamResultNotification.uiRoot.Shown);
        Play.Seconds(0.5);
        var board = window.teamDeathMatchScoreBoard;
        // The order matters: the player's team comes first in TeamInfos, as it does on the board.
        Assert.Equal(
            match.TeamInfos.Values.Select(team => (long)team.Score),
            [board.myTeamScore.score.currentScore, board.enemyTeamScore.score.currentScore]);
        Play.Until(() => Playthrough.IsSettledIn(eScene.GameResult));
    }

    [Fact]
    public void WhatIsBoughtDuringADeathServesTheNextLife()
    {
        // A ware that has the special skill ready for use, which is asserted after the rebirth.
        const int Charge = 103;
        // A ware that fills an item slot and, when used, lowers the damage that the hero takes.
        const int Shelter = 109;
        Enter(GameConfig.BattleModeId_TogetherTeamPlay, map: 4, heroes: 2);
        var me = Heroes.MyHero!;
        new Stagehand(Play).Pay(500);
        Buy(Shelter);
        UseShelter();

        Kill(me);
        // Buy waits for the first slot to be filled, so it has to be empty by now; an item left
        // from the former life would satisfy that wait at once.
        Play.Until(() => me.IsDead && !me.PlayItemMgr.IsExistItem(ePlayItemPos.PlayItem1));
        Buy(Shelter);
        BattleNetManager.Instance.SendTeamCreditShopBuy(me.Index, Charge, 0);
        Play.Until(() => me.IsLive);
        Play.Seconds(0.5);
        Assert.True(me.SpecialSkill!.IsCanUse);
        UseShelter();

        void Buy(int ware)
        {
            BattleNetManager.Instance.SendTeamCreditShopBuy(me.Index, ware, (sbyte)ePlayItemPos.PlayItem1);
            Play.Until(() => me.PlayItemMgr.IsExistItem(ePlayItemPos.PlayItem1));
        }

        void UseShelter()
        {
            me.FirePlayItem(ePlayItemPos.PlayItem1, 0, 0, angle: 0, isUseCameraRelativeInput: false);
            // A rate below 1 means that the item's buff has reached the hero, and it has one
            // second to do so.
            Play.Until(() => me.BuffMgr.Stat.DefenceDamageRate < 1, 1);
        }
    }

    [Fact]
    public void ADuelGoesFromShopToFightThroughItsRoundsAndIntoARematch()
    {
        Play.EnterLobby();
        Play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_Arena, 11, [new Entrant(Play.PlayerId)]));
        var (window, match) = (GameSceneUIController.Instance.battleWindow, GameSceneManager.Instance.MatchInfo!);
        var shop = window.specialCreditShop;
        var bot = Heroes.AllHeros.Single(hero => !hero.IsMe);
        for (var round = 1; round <= match.MatchWinScore; round++)
        {
            // The bot was killed in the round before, so its return to life is awaited along with
            // the shop.
            Play.Until(() => shop.CurrentState == UISpecialCreditShopItemSelect.eState.Opened && bot.IsLive);
            // Each round adds 100 and the test spends nothing, so the credit is 100, then 200, and
            // so on.
            Assert.Equal(100 * round, GameSceneManager.Instance.Credit);
            Play.Seconds(1);
            Hand.Tap(shop.roundMatchReadyButton);
            // The fight has begun only when the shop is closed and the bot has been handed to this
            // client; a kill before that would not fall into the round.
            Play.Until(() => shop.CurrentState == UISpecialCreditShopItemSelect.eState.Close && bot.IsControlMe());
            Kill(bot);
            Play.Until(() => match.TeamInfos.Values.First().Score == round);
        }

        Play.Until(() => window.roundMatchResult.root.Shown);
        AssertModelsEqualAccount();
        Play.Seconds(1);
        Hand.Tap(window.roundMatchResult.acceptBtn);
        Play.Until(() => match.IsInitialScore() && shop.CurrentState == UISpecialCreditShopItemSelect.eState.Opened);
        // The rematch starts from scratch: what was saved up over the earlier rounds is gone, and
        // the first round's 100 is all there is.
        Assert.Equal(100, GameSceneManager.Instance.Credit);

        BattleNetManager.Instance.SendBattleLeaveQ();
        Play.Until(() => Playthrough.IsSettledIn(eScene.GameResult));
        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        Play.ArriveInLobby();
        var picture = ModelPicture.Take();
        // A new run has only what the server tells it, so an equal picture proves that the models
        // were right before, without a fresh sign-in.
        EndRun();
        Play.EnterLobby();
        ModelPicture.AssertStill(picture, "After the duel");
    }

    [Fact]
    public void ADuellistWhoWasCutOffOrRestartedFindsTheRoundAsItStands()
    {
        Play.EnterLobby();
        Play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_Arena, 11, [new Entrant(Play.PlayerId)]));
        Play.Seconds(2);
        // Only a product with a play item ends up in the slot that HoldsPurchase looks at.
        Hand.Tap(Scenes.FindAll<UISpecialCreditShopItemButton>().First(product => product.PlayItem != null).Node);
        Play.Until(HoldsPurchase);
        BattleNetManager.Instance.ForceReconnect();
        Play.Until(() => BattleNetManager.Instance.IsReconnecting);
        Play.Until(() => !BattleNetManager.Instance.IsReconnecting);
        Play.Until(() => Shop.CurrentState == UISpecialCreditShopItemSelect.eState.Opened, 2);
        Assert.True(HoldsPurchase());

        // The bot fights, and its blows are still felt after a restart.
        Play.Until(() => Heroes.MyHero!.SyncInfo.HitPoint < Heroes.MyHero.Stat.HitPointMax);
        Play.RestartClient();
        Play.Tap("okButton");
        Play.AwaitBattle();
        Play.Seconds(0.5);
        // The restart fell into the fight, so the shop must not open again as it did after the cut
        // during the buying phase.
        Assert.Equal(UISpecialCreditShopItemSelect.eState.Close, Shop.CurrentState);
        Assert.True(Heroes.MyHero!.SyncInfo.HitPoint < Heroes.MyHero.Stat.HitPointMax);

        // A player who gives no command for half a minute would be taken out of the battle before its round ends.
        Play.Until(() =>
        {
            Scenes.FindOne<UIMyHeroActionDetect>()?.DetectReset();
            return GameSceneManager.Instance.MatchInfo!.TotalScore() == 1;
        }, 100);

        static bool HoldsPurchase() => Heroes.MyHero!.PlayItemMgr.IsExistItem(ePlayItemPos.PlayItem1);
    }

    [Fact]
    public void AnObserverFollowsWhomHeLikesAndSeesTheScoreOfABattleOfBots()
    {
        Play.EnterLobby();
        var (robot, weapon) = (Play.Servers.Tables.Robot.Rows[0].Id, GameConfig.DefaultWeaponId);
        // The player takes part as an observer only, and the order names a single robot; the rest
        // of the field is filled up to the twelve units counted at the end.
        Play.EnterBattle(new BattleOrder(9, 2, [new Entrant(Play.PlayerId) { IsObserver = true }])
        {
            Robots = [new RobotEntrant(robot, new Tolvan.EquipSimpleInfo { Id = weapon, Lv = 1, SelColor = 1 })],
        });
        Play.Seconds(5);
        var spectator = GameSceneUIController.Instance.battleWindow.spectatorMode;
        Assert.True(spectator.IsShow && Heroes.AllHeros.All(hero => hero.IsControlMe()));

        var card = spectator.userButtons.First(card => card.Target is { IsLive: true } hero && hero != spectator.PrevSelectHero);
        Hand.Tap(card.nonSelectUI);
        Play.Until(() => HeroCameraController.Current!.Target == card.Target);
        BattleNetManager.Instance.ForceReconnect();
        Play.Until(() => BattleNetManager.Instance.IsReconnecting);
        // The battle goes on during the cut, and the dead are not handed back, so only the living
        // need to be under this client's control.
        Play.Until(() => !BattleNetManager.Instance.IsReconnecting && Heroes.AllHeros.All(hero => hero.IsDead || hero.IsControlMe()));
        Assert.Equal(card.Target, HeroCameraController.Current!.Target);

        Play.Until(() => Scenes.FindOne<ResultObserver>() is not null, Autopilot.LongestBattle);
        Assert.Equal(12, ModelCenter.Battle.BattleEndObserverProtocol!.Units!.Count);
        // An observer earns nothing, so his account and models must agree without any reward.
        Assert.Null(Reward);
        AssertModelsEqualAccount();
    }

    /// <summary>
    /// Must give the same words as the overload for the client's hero, since the two texts are
    /// compared directly.
    /// </summary>
    static string StateOf(Contender hero) =>
        hero.IsDead ? "dead" : $"{(hero.IsStanding ? "up" : "down")}, level {hero.GearLevel}";

    static string StateOf(BattleHero hero) =>
        hero.IsDead ? "dead" : $"{(hero.IsGroggy ? "down" : "up")}, level {hero.HeroInfo.GearLevel}";

    /// <summary>
    /// Works only in a battle with exactly one seat, as Single throws otherwise, and that seat
    /// needs a hero.
    /// </summary>
    void OnServer(Action<Server.Battle, Contender> work) => Play.Servers.Battles.Visit(
        BattleNetManager.Instance.BattleIdx, battle => work(battle, battle.Seats.Single().Hero!));

    /// <summary>The player is back that long after the line was cut or the game killed.</summary>
    void Return(bool afterARestart, TimeSpan later)
    {
        // The clock moves on before the client reconnects or restarts, so the whole absence is
        // over when it asks for the battle's state.
        Play.Skip(later);
        if (afterARestart)
        {
            Play.RestartClient();
            Play.Tap("okButton");
            Play.AwaitBattle();
            return;
        }

        BattleNetManager.Instance.ForceReconnect();
        Play.Until(() => BattleNetManager.Instance.IsReconnecting);
        Play.Until(() => !BattleNetManager.Instance.IsReconnecting);
    }

    void Kill(Character character) => new Stagehand(Play).Kill(character.Index);

    /// <summary>
    /// With heroes left at 0 the order asks for no particular number; tests that need a small field
    /// pass 2 or 4.
    /// </summary>
    void Enter(int mode, int map, int heroes = 0)
    {
        Play.EnterLobby();
        Play.EnterBattle(new BattleOrder(mode, map, [new Entrant(Play.PlayerId)], heroes));
        Play.Seconds(5);
    }

    void AssertModelsEqualAccount()
    {
        // Copied inside the change, so the comparison below works on a snapshot and not on the
        // live account.
        var account = Play.Servers.Accounts.Change(Play.PlayerId, player => Shared.Codec.Copy(player.Account));
        var (mine, booked) = (ModelCenter.Player.PlayerInfo, account.Info);
        // The account keeps two kinds of gold where the client shows their sum: 70 and 30 there
        // must be 100 here.
        Assert.Equal(
            (booked.Gold + booked.FreeGold, booked.BattleCnt, booked.WinCnt, booked.Lv, booked.Expe, account.League.WinPoint),
            (ModelCenter.Inventory.Gold, mine.BattleCnt, mine.WinCnt, mine.Lv, mine.Expe, ModelCenter.League.BattleStar));
    }
}
