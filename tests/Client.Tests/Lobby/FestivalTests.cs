/*
 * Covers the festival's three pages: the coin shop, the board of cards and the dice trail.
 * EnterWith credits the page's currency and may change the account further before the client
 * enters; a test then opens the page and acts by taps, by setting the models or by moving the
 * clock. Much of it concerns timing: the result is known to the model at once, while the cards,
 * the marker and the purse follow in a show that can be left halfway. Such an interruption must
 * leave no popup, waiting indicator or flying card behind.
 */
using Tolvan;
using TolvanGame;

namespace Client.Tests;

/// <summary>The festival's pages, worked by taps against the real servers.</summary>
public sealed class FestivalTests : LobbyTest
{
    /// <summary>
    /// Ids that mean something only along with a goods type: 6 and 8 are credited as EventCoin, 7
    /// as GachaBoardCoin.
    /// </summary>
    const int Coin = 6;
    const int Token = 7;
    const int Die = 8;

    /// <summary>
    /// Searched anew at each use, so after a new deal it yields the cards then in the scene.
    /// </summary>
    static List<GachaBoardElement> Cards => Scenes.FindAll<GachaBoardElement>();

    [Fact]
    public void CoinsAreTradedWhileTheyAndTheStockLast()
    {
        EnterWith(eGoodsType.EventCoin, Coin, 320);
        Lobby.GoEventPageWindow();
        AssertArrivesAt(LobbyTarget.EventPage);
        Play.Seconds(1);

        // One that the player cannot pay does nothing.
        Play.Tap(Card("Epic Box").exchangeButton.Node);
        Play.Seconds(0.5);
        Assert.Empty(Lobby.CurrentFrameWindow!.childrenWindows);

        Play.Tap(Card("3 epic training points").exchangeButton.Node);
        Play.Seconds(0.5);
        var popup = Scenes.FindOne<EventBuyProductPopup>()!;
        // Before a number is chosen there is nothing to exchange.
        Assert.False(popup.exchangeButton.Usable);
        // The button is held down, not tapped, so the count runs up by itself until the coins stop
        // it. Of 320 coins two pieces take 300, and the 20 left do not pay for a third.
        var finger = Hand.Press("exchangeCount/plusButton");
        Play.Seconds(1.5);
        Hand.ReleaseAt(finger);
        Assert.Equal((2, "20"), (popup.exchangeCount.Count, popup.eventCoinCountText.Text));

        Play.Tap(popup.exchangeButton.usable.Node);
        Play.AnswerDialogs();
        // The name ends in the remaining stock: 5 less the 2 taken gives "(3/5)". Waiting for it
        // also waits for the exchange to be done.
        Play.Until(() => Card("3 epic training points").productName.Text.EndsWith("(3/5)"));
        Assert.Equal("20", Scenes.FindOne<EventShop>()!.eventCoinCount.Text);
        // Stock is left, but 20 coins are too few.
        Assert.False(Card("3 epic training points").CanExchange);
    }

    [Fact]
    public void EachOfItsBannersLeadsToItsPage()
    {
        Play.EnterLobby();
        foreach (var (page, name) in new[]
        {
            (LobbyTarget.EventPage, "Monster Festival"), (LobbyTarget.GachaBoard, "Lucky Board"), (LobbyTarget.Marble, "Dice Trail"),
        })
        {
            Play.Tap("menuButton");
            var banners = Scenes.FindOne<BannerScroll>()!;
            // Hidden banners are left out, because the place within the shown ones is what
            // MoveToPage is given. A missing banner gives -1 and the test fails.
            var pages = banners.Node.All<BannerPage>().FindAll(banner => banner.Node.Shown);
            var place = pages.FindIndex(banner => banner.title.Text == name);
            banners.MoveToPage(place);
            Play.Seconds(1);
            Play.Tap(pages[place].Node);
            AssertArrivesAt(page);
            Play.Tap("homeButton");
            AssertArrivesAt(LobbyTarget.Home);
            Play.Seconds(0.5);
        }
    }

    [Fact]
    public void ThePageIsLeftForHomeWhenItsFestivalEnds()
    {
        Play.EnterLobby();
        Lobby.GoEventPageWindow();
        AssertArrivesAt(LobbyTarget.EventPage);
        // Jumps to three seconds before the end, so that the festival runs out while the page is
        // open.
        Play.Skip(FestivalPage.Running(eEventContentChangeType.EventPage)!.EndTime - GameConfig.NowTime - TimeSpan.FromSeconds(3));
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.Home);
    }

    [Fact]
    public void CardsAreTurnedUntilTheBestPrizeComesAndTheNextBoardIsDealt()
    {
        var page = OpenBoard();
        var board = ModelCenter.GachaBoard.Info!;
        // The number of turns depends on where the best prize lies, so the loop runs until the
        // model reports it, with two seconds between turns for the show.
        for (var turned = 0; board.IsBestPrize == 0; Play.Seconds(2))
        {
            var last = LastPrize();
            Play.Tap(Cards[turned++].Node);
            // After the first tap the model already counts 1 open card, while the thumbnail of the
            // last prize must still be the old one: it may change only when the card has been
            // turned.
            Assert.Equal((turned, last), (board.OpenCnt(), LastPrize()));
        }

        // The box of which the popup speaks is there.
        var box = GachaBoardRewardData.Instance.GetBestRewardData(ModelCenter.GachaBoard.ScheduleData!.GroupId, board.BoardIndex)!;
        Assert.Contains(Player.MailInfos, mail => (mail.Goodstype1, mail.GoodsId1) == ((sbyte)box.Type, box.ReferenceIndex));
        // Puts off the next board, so that the list of what remains can be looked at first.
        Play.Tap("noButton");
        Play.Seconds(0.5);
        Play.Tap("bestGift");
        Play.Seconds(0.5);
        Assert.Equal("0/1", page.gachaBoardRemainListPopup.bestGiftRemainCount.Text);
        // A row reads like "2/5", and the part before the slash is what is left. With 7 cards
        // turned, the rows must add up to 20 - 7 = 13.
        var left = Scenes.FindAll<GachaBoardRemainElement>().Sum(row => int.Parse(row.remainCount.Text.Split('/')[0]));
        Assert.Equal(20 - board.OpenCnt(), left);
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);

        Play.Tap("nextButton");
        Play.Tap("yesButton");
        // Waits for the new index and for the indicator to go, since the cards are checked right
        // after.
        Play.Until(() => board.BoardIndex == 2 && !DialogManager.IsShowIndicator);
        Assert.All(Cards, card => Assert.True(card.backGroup.Shown));
        Assert.Equal(20, Cards.Count);

        // Null while no thumbnail is shown, so a first turn compares null with null.
        string? LastPrize() => page.gachaBoard.lastRewardThumbnail is { Node.Shown: true, SpriteName: var prize } ? prize : null;
    }

    [Fact]
    public void ToTheOwnerOfTheSkinTheBestPrizeIsShownAsTheCoinsThatItPays()
    {
        const int SkinBoard = 3;
        const int SkinPrize = 102;
        EnterWith(eGoodsType.GachaBoardCoin, Token, 200, player =>
        {
            player.Credit(eGoodsType.Skin, SkinPrize, 1);
            var tables = Play.Servers.Tables;
            var run = tables.GachaBoardSchedule.GetCurrentData(player.Now)!;
            var board = player.Account.CardBoard = new() { ScheduleId = run.Id, BoardIndex = SkinBoard, Rewardeds = "" };
            // Opens every place except that of the best prize. Each ordinary reward is repeated as
            // often as the board holds it, and Index counts from 0 while places count from 1:
            // rewards held 3 and 2 times fill places 1 to 3 and 4 to 5.
            foreach (var (place, prize) in tables.GachaBoardReward.GetGachaBoardRewardDatas(run.GroupId, SkinBoard)
                .Where(row => row.BestPrize == 0).SelectMany(row => Enumerable.Repeat(row.RewardId, row.InBoardCount)).Index())
            {
                board.AddOpenBlockRewardId(place + 1, prize);
            }
        });
        Lobby.GoGachaBoardWindow();
        AssertArrivesAt(LobbyTarget.GachaBoard);
        Play.Seconds(1);
        // One card is left closed, and it must hold the best prize. The coins are read before the
        // tap for the comparison at the end.
        var (last, coins) = (Cards.Single(card => !card.IsOpend), ModelCenter.Inventory.XCoin);
        Play.Tap(last.Node);
        // The skin is already owned, so the card names coins instead; the blank after the number
        // belongs to the text.
        Assert.Equal("x900 ", last.getValue.Text);

        // Where the next board will be offered.
        KeepClicking(new(118, -218), pause: 0.4, seconds: 5);
        var popup = Scenes.FindOne<GachaBoardBestPrizePopup>()!;
        Assert.True(popup.IsShown);
        Assert.Equal((Utils.GetGoodsName(eGoodsType.XCoin, 0), "x900"), (popup.prizeName.Text, popup.count.Text));
        Assert.Equal(coins + 900, ModelCenter.Inventory.XCoin);
    }

    [Fact]
    public void AVisitElsewhereEndsAPrizesFlightAndLeavesTheCardsAsTheyWere()
    {
        OpenBoard();
        // The colors are noted before the tap, because the turning alters them and an interrupted
        // show has to put them back.
        var backs = Cards.ConvertAll(card => card.backThumbnail.Color);
        Play.Tap(Cards[^1].Node);
        // Leaves without a pause, while the prize is still on its way.
        Lobby.GoHomewWindow();
        AssertArrivesAt(LobbyTarget.Home);
        Lobby.GoGachaBoardWindow();
        AssertArrivesAt(LobbyTarget.GachaBoard);
        Play.Seconds(1);
        Assert.Equal(backs, Cards.ConvertAll(card => card.backThumbnail.Color));
        Assert.False(DialogManager.IsShowIndicator || DialogManager.Instance.IsShowPopup);
    }

    [Fact]
    public void AfterTheLastBoardThatOneIsDealtAgainAndTheListStillKnowsWhatWasWon()
    {
        var page = OpenBoard();
        // Only the client's model is set to board 9 with its best prize won, and the list is
        // opened from that. It must read "0/1", that is, none of the one left.
        var bestOfLast = GachaBoardRewardData.Instance.GetBestRewardData(ModelCenter.GachaBoard.ScheduleData!.GroupId, 9)!;
        (ModelCenter.GachaBoard.Info!.BoardIndex, ModelCenter.GachaBoard.Info.Rewardeds) = (9, $"{bestOfLast.Id}");
        Play.Tap("bestGift");
        Play.Seconds(0.5);
        Assert.Equal("0/1", page.gachaBoardRemainListPopup.bestGiftRemainCount.Text);
    }

    [Fact]
    public void AShuffleThatIsCutShortLeavesNoCardsInTheAir()
    {
        var board = OpenBoard().gachaBoard;
        var air = board.getCardTargetPosition;
        air.Suffle(Cards, Cards.ConvertAll(card => card.backThumbnail.Color), board.cardbundleGroup, () => { });
        Play.Seconds(0.5);
        // Shows that cards really are in flight at this moment; without it the check after leaving
        // would prove nothing.
        Assert.Contains(air.Node.Children, card => card.Active);
        Lobby.GoHomewWindow();
        AssertArrivesAt(LobbyTarget.Home);
        Assert.DoesNotContain(air.Node.Children, card => card.Active);
    }

    [Fact]
    public void TheMarkerGoesAsFarAsTheDieShowsAndALapPaysBeforeTheSquare()
    {
        Seed = 2;
        const int LastSquare = 20;
        // From the last square a throw of 3 leads to square 3 of the second lap, so the new
        // square's number equals the die and both kinds of prize are due.
        EnterWith(eGoodsType.EventCoin, Die, 1, player => player.Account.DiceBoard.BlockNo = LastSquare);
        Lobby.GoMarbleWindow();
        AssertArrivesAt(LobbyTarget.Marble);
        Play.Seconds(1);
        var purse = Lobby.commonWindow.walletController.gold;
        var before = purse.Node.All<Label>().ConvertAll(label => label.Text);
        Play.Tap("playButton");
        var (board, place) = (Scenes.FindOne<MarbleBoard>()!, ModelCenter.MarbleModel.Info!);
        // Read straight after the tap: the model already stands at the end of the throw, though
        // the marker has yet to move.
        Assert.Equal(((int)ModelCenter.MarbleModel.ResponseDiceNo, 2), (place.BlockNo, place.CycleNo));

        Play.Seconds(1);
        // The purse on the screen must not give the prize away before the popups have told of it.
        Assert.Equal(before, purse.Node.All<Label>().ConvertAll(label => label.Text));

        Assert.Equal("Gold x 500", Prize());
        // The marker halts on the first square while the lap's prize is shown, and goes on only
        // after the okay.
        Assert.Equal(board.Node.All<MarbleBlock>()[0].Node.WorldPosition, board.marker.WorldPosition);
        Play.Tap("OkayButton");
        Play.Seconds(1);

        var square = ModelCenter.MarbleModel.GetBlockReward(place.BlockNo)!;
        Assert.Equal($"{GoodsPicture.NameOf((eGoodsType)square.Type, square.ReferenceIndex)} x {square.RewardMin}", Prize());
        Play.AnswerDialogs();
        Play.Seconds(2);
        Assert.NotEqual(before, purse.Node.All<Label>().ConvertAll(label => label.Text));
        // The only die is spent, so the tap that follows must not leave the waiting indicator
        // standing.
        Assert.Equal(("0", "1"), (board.myDiceCount.Text, board.completeCycleCount.Text));
        Play.Tap("playButton");
        Assert.False(DialogManager.IsShowIndicator);

        // Waits for a popup and gives its prize as text. Single fails if more than one card is
        // shown, so prizes of lap and square that were mixed together would be noticed.
        string Prize()
        {
            Play.Until(() => DialogManager.Instance.IsShowPopup);
            Play.Seconds(0.5);
            var card = Assert.Single(Scenes.FindOne<GoodsInfoPopup>()!.Node.All<GoodsInfoCard>().FindAll(card => card.Node.Shown));
            return $"{card.GoodsName} x {card.GoodsCount}";
        }
    }

    [Fact]
    public void MidnightBeginsTheDaysCountersAgainAndLeavesTheMarkerOnItsWay()
    {
        // Three of the day's six are used up, and the limit is to lapse at the coming midnight.
        EnterWith(eGoodsType.EventCoin, Die, 1, player =>
            (player.Account.RankEvent.RankRewardLimitGetCnt, player.Account.RankEvent.LimitDate) = (3, GameConfig.NowTime.Date.AddDays(1)));
        Lobby.GoMarbleWindow();
        AssertArrivesAt(LobbyTarget.Marble);
        Play.Seconds(1);
        var (board, panel) = (Scenes.FindOne<MarbleBoard>()!, Scenes.FindOne<MarbleInformation>()!);
        var start = board.marker.WorldPosition;
        Assert.Equal("[3/6]", panel.myDiceCount.Text);

        // One second before midnight, so that the throw is made on the old day and its show runs
        // over into the new one.
        Play.Skip(GameConfig.NowTime.Date.AddDays(1) - GameConfig.NowTime - TimeSpan.FromSeconds(1));
        Play.Tap("playButton");
        // The wait is kept short, so that the counter is seen to change before the marker sets
        // out. The refresh must not move the marker to its goal early either.
        Play.Until(() => panel.myDiceCount.Text == "[0/6]", seconds: 1.8);
        Assert.Equal(start, board.marker.WorldPosition);
        Play.Until(() => DialogManager.Instance.IsShowPopup);
        Assert.NotEqual(start, board.marker.WorldPosition);
    }

    [Fact]
    public void TheNextFestivalsTrailBeginsAtItsStart()
    {
        EnterWith(eGoodsType.EventCoin, Die, 1, player => player.Account.DiceBoard.BlockNo = 9);
        Lobby.GoMarbleWindow();
        AssertArrivesAt(LobbyTarget.Marble);
        // Jumps to the very end of the running schedule; the page then closes for home by itself.
        Play.Skip(MarbleScheduleData.Instance.GetCurrentData(GameConfig.NowTime)!.ScheduleEndTime - GameConfig.NowTime);
        Play.Seconds(2);
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.Home);
        Play.ArriveInLobby();

        Lobby.GoMarbleWindow();
        AssertArrivesAt(LobbyTarget.Marble);
        var board = Scenes.FindOne<MarbleBoard>()!;
        // The marker stood on square 9 in the festival that ended, and the next one must not take
        // that over.
        Assert.Equal(board.Node.All<MarbleBlock>()[0].Node.WorldPosition, board.marker.WorldPosition);
    }

    [Fact]
    public void AThrowsPrizesArePartedIntoThoseOfTheLapAndThoseOfTheSquare()
    {
        // Takes holds the whole throw, lap included, so the square's share is what remains. Gold
        // is 600 less the lap's 500, which leaves 100; the 5 of Equip 101 came out of the lap's
        // box and leave nothing.
        var lapBox = new RirerTakeInfo { RirerId = 3, Rewards = [new() { Type = eGoodsType.Equip, Id = 101, Cnt = 5 }] };
        var squareBox = new RirerTakeInfo { RirerId = 3 };
        var prizes = new ThrowPrizes(new EventMarbleRewardRes
        {
            GoodsInfosCycle = [Goods(eGoodsType.Rirer, 3, 1), Goods(eGoodsType.Gold, 0, 500)],
            Takes = [Goods(eGoodsType.Gold, 0, 600), Goods(eGoodsType.Equip, 101, 5), Goods(eGoodsType.FreeCash, 0, 10)],
            RirerTakes = [lapBox, squareBox],
        });
        Assert.Equal(["Equip 101 x 5", "Gold 0 x 500"], prizes.LapGoods.Select(Tell));
        Assert.Equal(["Gold 0 x 100", "FreeCash 0 x 10"], prizes.BlockGoods.Select(Tell));
        // Both boxes have the id 3. The lap's goods name one such box, so the first in the list
        // goes to the lap and the second to the square, which only a comparison by reference can
        // tell.
        Assert.Same(lapBox, Assert.Single(prizes.LapBoxes));
        Assert.Same(squareBox, Assert.Single(prizes.BlockBoxes));

        static GoodsInfo Goods(eGoodsType type, int id, int count) => new() { Type = type, Id = id, Cnt = count };
        static string Tell(GoodsInfo goods) => $"{goods.Type} {goods.Id} x {goods.Cnt}";
    }

    [Fact]
    public void AShowThatIsCutShortAnywhereHoldsNothingAndCanBeSeenAgain()
    {
        // Tokens and dice are credited in plenty, because the loop goes through six moments and
        // plays both pages at each.
        EnterWith(eGoodsType.GachaBoardCoin, Token, 1000, player => player.Credit(eGoodsType.EventCoin, Die, 50));
        foreach (var moment in (double[])[0.05, 0.3, 0.8, 1.4, 2.2, 3])
        {
            Cut(LobbyTarget.GachaBoard, moment, () =>
                Play.Tap(Scenes.FindAll<GachaBoardElement>().First(card => !card.IsOpend).Node));
            Cut(LobbyTarget.GachaBoard, moment, () =>
            {
                // The best prize is marked as won on the server and in the client's model alike,
                // so that both agree when the next board is requested.
                Play.Servers.Accounts.Change(Play.PlayerId, player => player.Account.CardBoard.IsBestPrize = 1);
                ModelCenter.GachaBoard.Info!.IsBestPrize = 1;
                Scenes.FindOne<GachaBoard>()!.RequestNextBoard();
            });
            Cut(LobbyTarget.Marble, moment, () => Play.Tap("playButton"));
        }

        // Begins a show, leaves after the given time and must reach home. As the pages are opened
        // again at the next moment, anything still held from an earlier round would make a later
        // one fail.
        void Cut(LobbyTarget page, double moment, Action begin)
        {
            Lobby.Go(page);
            AssertArrivesAt(page);
            Play.Seconds(0.5);
            begin();
            Play.Seconds(moment);
            Lobby.GoHomewWindow();
            AssertArrivesAt(LobbyTarget.Home);
            Play.ArriveInLobby();
        }
    }

    /// <summary>
    /// Matched by its beginning, because the stock at the end of the name changes with each
    /// exchange.
    /// </summary>
    static EventProductElement Card(string name) =>
        Scenes.FindAll<EventProductElement>().Single(card => card.productName.Text.StartsWith(name));

    GachaBoardWindow OpenBoard()
    {
        EnterWith(eGoodsType.GachaBoardCoin, Token, 200);
        Lobby.GoGachaBoardWindow();
        AssertArrivesAt(LobbyTarget.GachaBoard);
        Play.Seconds(1);
        return Scenes.FindOne<GachaBoardWindow>()!;
    }

    /// <summary>
    /// The credit comes before the further change, so a test can still overwrite what the account
    /// holds.
    /// </summary>
    void EnterWith(eGoodsType type, int coin, int count, Action<Server.Player>? change = null)
    {
        Play.EnterLobbyAs(player =>
        {
            player.Credit(type, coin, count);
            change?.Invoke(player);
        });
    }
}
