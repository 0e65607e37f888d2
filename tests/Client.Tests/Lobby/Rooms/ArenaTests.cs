/*
 * Plays arena duels and shops in the arena against the real servers. EnterArena lifts the player
 * to the league that opens the arena, FindDuel takes him from the match button into the battle,
 * and WinDuel wins all rounds of one duel, leaving the rematch question to the test. Me reads the
 * account on the server's side, so that the client's figures can be held against it.
 * AssertKeepsModels comes last in the tests that use it, because it ends the run and enters again.
 */
using Server;
using Tolvan;
using ShopState = UISpecialCreditShopItemSelect.eState;

namespace Client.Tests;

/// <summary>The arena, by taps against the real servers: duels in lent armour, rematches, and what they pay.</summary>
[Trait(Lane.Name, Lane.Online)]
public sealed class ArenaTests : RoomTest
{
    /// <summary>What every third win in a row pays in.</summary>
    const int GoldCoin = 1003;
    /// <summary>
    /// What three wins in a row yield, and also the exact price of one offer: the shop test starts
    /// with 10 and ends with 0.
    /// </summary>
    const int CoinsOfADuel = 10;

    static ArenaWindow Page => (ArenaWindow)Lobby.CurrentFrameWindow!;

    static BattleWindow Screen => GameSceneUIController.Instance.battleWindow;

    static MatchInfo Score => GameSceneManager.Instance.MatchInfo!;

    [Fact]
    public void ADuellistInLentArmourWinsThreeTimesAndIsPaidInTheBestCoin()
    {
        EnterArena(player => (player.Info.SelDroneId, player.Info.DroneBatteryCnt) = (GameConfig.DRONEID_ZEPHYR, 100));
        // The same index picks the set from the table and its card on the page, so both have to be
        // in the same order.
        var set = ArenaArmorSetData.Instance.Rows[2];
        Play.Tap(Scenes.FindAll<FreeRecommendEquipmentSetElement>()[2].Node);
        Play.Seconds(0.5);
        FindDuel();
        var hero = Heroes.MyHero!.HeroInfo;
        // The hero must wear the lent set in battle and not what the player owns.
        Assert.Equal((set.EquipmentId1, set.EquipmentId2, set.EquipmentId3), (hero.Head!.Id, hero.Body!.Id, hero.Cape!.Id));

        for (var duel = 1; duel <= 3; duel++)
        {
            WinDuel();
            // The third rematch is left unanswered, so that the question runs out and the result
            // follows.
            if (duel == 3)
                break;

            Play.Until(() => Screen.roundMatchResult.root.Shown);
            Play.Seconds(1);
            Hand.Tap(Screen.roundMatchResult.acceptBtn);
            // The accepted rematch has to clear the score first. WinDuel waits for the score to
            // equal the round, and figures left from the last duel could end that wait too early.
            Play.Until(() => Score.IsInitialScore());
        }

        Play.ReachResult();
        Play.LeaveResult();
        EnterArenaAgain();
        Assert.Equal((true, "Wins in a row: 3"), (Page.winStreakGroup.Active, Page.winStreak.Text));
        // The page is compared with the servers' account, not with the client's own models.
        Assert.Equal($"{Me.Arena.DayGoldSingle:n0}", Page.dailyGold.Text);
        Assert.Equal(CoinsOfADuel, ModelCenter.Inventory.CountOf(eGoodsType.EventCoin, GoldCoin));
        AssertKeepsModels("After three duels");
    }

    [Fact]
    public void TheBestCoinsOfOneDuelBuyOneEpicItemAndGemsRenewTheOffers()
    {
        EnterArena(player => player.Credit(eGoodsType.EventCoin, GoldCoin, CoinsOfADuel));
        Play.Tap("shopButton");
        Play.Seconds(1);
        Assert.True(Lobby.commonWindow.walletController.gem.Node.Shown);
        var offers = Scenes.FindAll<ArenaProductElement>()
            .FindAll(card => card.ArenaProductInfo.arenaProductData!.MoneyTypeReference == GoldCoin);
        // Remembered before buying, to find the purchased item in the inventory by its id.
        var item = offers[0].ArenaProductInfo.equipmentData!.Id;
        Play.Tap(offers[0].Node);
        Play.Tap(Scenes.FindOne<BuyArenaProductPopup>()!.buyButton.usable.Node);
        Play.Seconds(2.5);
        Assert.Equal((true, 3), (offers[0].soldOutObject.Active, ModelCenter.Inventory.GetEquipmentModel(item)!.Count));

        Play.Tap(offers[^1].Node);
        Play.Seconds(0.5);
        // Ten coins bought one item, so the last offer for the same coin can be opened but not
        // paid.
        Assert.False(Scenes.FindOne<BuyArenaProductPopup>()!.buyButton.Usable);
        Assert.Equal("0", Scenes.FindAll<Brimzel.Shop.ShopUserProperty>().Single(coins => coins.referenceId == GoldCoin).propertyValue.Text);
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);

        // The balance before the purchase, from which exactly the price in the factor table has to
        // go.
        var gems = ModelCenter.Inventory.Cash;
        Play.Tap("refreshButton");
        Play.Tap("yesButton");
        Play.Until(() => ModelCenter.Inventory.Cash == gems - FactorREFData.Instance.data.ArenaShopRefresh[1]);
        // The cards stay the same objects when the offers are renewed, so the one bought from must
        // lose its mark.
        Assert.False(offers[0].soldOutObject.Active);
        Lobby.OpenShopPopup(eShopType.Common);
        Play.Seconds(1);
        // A dialog over the shop must leave the shop's music playing. Only closing the shop brings
        // the arena's back.
        Popups.Inform("A notice over the shop");
        Play.AnswerNextDialog();
        Assert.Equal(nameof(eSound.BGM_shop), SoundManager.Instance.currentBGMSound);
        Inject.Tap(Key.Escape);
        Play.Seconds(1);
        Assert.Equal(nameof(eSound.BGM_Arena), SoundManager.Instance.currentBGMSound);
        AssertKeepsModels("After the arena's shop");
    }

    /// <summary>
    /// Without a tap the question simply runs out. Both ways must lead to the result and keep the
    /// one win.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARematchThatIsDeclinedOrRunsOutEndsTheDuel(bool declines)
    {
        EnterArena();
        FindDuel();
        WinDuel();
        Play.Until(() => Screen.roundMatchResult.root.Shown);
        Play.Seconds(1);
        if (declines)
            Hand.Tap(Screen.roundMatchResult.rejectBtn);

        Play.ReachResult();
        Assert.Equal(1, Me.Arena.StraightWinSingle);
    }

    [Fact]
    public void OffersThatRunOutBeforeTheBuyersEyesAreRenewedForFree()
    {
        EnterArena();
        Play.Tap("shopButton");
        Play.Seconds(1);
        var (shop, gems) = (ModelCenter.Product.productListRes!, ModelCenter.Inventory.Cash);
        var end = shop.ProductArenaLimitDate;
        // One second past the limit, with the shop open, so the renewal happens before the
        // player's eyes.
        Play.Skip(end - GameConfig.NowTime + TimeSpan.FromSeconds(1));
        // Waits for a later limit than the old one, which shows that new offers have come and not
        // just that the old ones were redrawn.
        Play.Until(() => ModelCenter.Product.productListRes!.ProductArenaLimitDate > end && !DialogManager.IsShowIndicator);
        Assert.Equal(gems, ModelCenter.Inventory.Cash);
    }

    /// <summary>
    /// Asks the servers anew at each read and hands out a copy, so a test cannot change the account
    /// through it.
    /// </summary>
    AccountRecord Me => Play.Servers.Accounts.Change(Play.PlayerId, player => Shared.Codec.Copy(player.Account));

    /// <summary>
    /// Compares what the client's models hold after play with what they hold after a fresh entry. A
    /// difference means that the client and the servers had drifted apart.
    /// </summary>
    void AssertKeepsModels(string when)
    {
        var picture = ModelPicture.Take();
        EndRun();
        Play.EnterLobby();
        ModelPicture.AssertStill(picture, when);
    }

    void EnterArena(Action<Player>? change = null)
    {
        Play.EnterLobbyAs(player =>
        {
            // The caller's change runs first, so the league set after it stands whatever the
            // caller did.
            change?.Invoke(player);
            var league = player.Account.League;
            league.League = league.HighLeague = player.Info.League = player.Info.HighLeague =
                (byte)player.Tables.Factors.BattleclashAvailableLeague;
        });
        EnterArenaAgain();
    }

    void EnterArenaAgain()
    {
        Play.ChooseMode(eBattleSelect.Arena);
        Play.Until(() => Lobby.CurrentFrameWindow is ArenaWindow && !DialogManager.IsShowIndicator, what: "the arena");
        Play.Seconds(1);
    }

    void FindDuel()
    {
        Play.Tap("matchButton");
        Play.Until(() => DialogManager.Instance.CurrentSceneLoadingPanel is ArenaSceneLoadingPanel);
        // Gathered while the loading panel is still the current one. The percentages are checked
        // after the battle has begun, when each duellist must have reached Done.
        var duellists = DialogManager.Instance.CurrentSceneLoadingPanel!.Node.All<ArenaLoadingInfo>();
        Play.AwaitBattle();
        Assert.All(duellists, duellist => Assert.Equal(LoadingSlot.Done, duellist.Percent));
    }

    /// <summary>
    /// Needs a duel that has just begun with a clear score. With a MatchWinScore of 3 it goes
    /// through shop, ready button and kill three times, and the last kill ends the duel.
    /// </summary>
    void WinDuel()
    {
        var shop = Screen.specialCreditShop;
        var rival = Heroes.AllHeros.Single(hero => !hero.IsMe);
        for (var round = 1; round <= Score.MatchWinScore; round++)
        {
            // The rival fell in the round before, so an open shop is not enough: he must be alive
            // again.
            Play.Until(() => shop.CurrentState == ShopState.Opened && rival.IsLive);
            Play.Seconds(1);
            Hand.Tap(shop.roundMatchReadyButton);
            // A kill counts for the round only once the shop is shut and the rival can move.
            Play.Until(() => shop.CurrentState == ShopState.Close && rival.IsControlMe());
            new Stagehand(Play).Kill(rival.Index);
            Play.Until(() => Score.TeamInfos.Values.First().Score == round);
            Assert.False(GameSceneManager.Instance.LimitZone!.Node.Active);
        }
    }
}
