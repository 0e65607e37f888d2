/*
 * Works the shop windows in a running client and checks what is shown against what the player then
 * owns. Each test enters the lobby, in some cases with an account changed on the way in, opens a
 * shop and finds its goods among the cards of the shown tab. Shop and Card look up live objects on
 * each use, so they follow a tab or shop that has changed, but they need a shop to be on screen.
 * Because purchases and tab changes take time in the client, steps are followed by Settle,
 * Play.Seconds or Play.Until before anything is asserted.
 */
using Brimzel.Shop;
using Tolvan;

namespace Client.Tests;

/// <summary>The four shops, worked by taps against the real servers.</summary>
public sealed class ShopVisitTests : LobbyTest
{
    static ProductModel Model => ModelCenter.Product;

    /// <summary>
    /// Looked up on each use, so it stays right when one shop turns into another. With no shop
    /// shown it is null despite the mark, and the next member access throws, so wait for
    /// Lobby.ShownShop first.
    /// </summary>
    static ShopWindow Shop => Lobby.ShownShop!;

    /// <summary>
    /// Follows one player through the free things in order: the free box, the free goods, the video
    /// batteries and the daily gems. Later sums rest on what the earlier steps left behind, so the
    /// steps cannot be swapped freely.
    /// </summary>
    [Fact]
    public void TheFirstVisitLeadsToAFreePackAndBackToTheGoodsThatCostNothing()
    {
        Play.EnterLobby();
        Play.Tap("shopButton");
        Play.Until(() => Lobby.ShownShop != null);
        Play.Tap("button1");
        Play.Seconds(0.5);
        // The popup is cancelled once before the free pack is taken, which shows that merely
        // looking at a box does not use up the ticket.
        Assert.True(Hand.Sees("BuyDetailGachaPopup/freeButton"));
        Tap("cancelButton");
        Play.Tap("freeButton");
        Tap("BuyDetailGachaPopup/freeButton");
        Settle();
        Assert.Equal((0, false), (Model.Free1Ticket, Hand.Sees("GachaTab/freeButton")));

        Choose(eShopCategory.Goods);
        // Read before the free goods and the videos, so the gain of 5 checked further down also
        // proves that neither of them touched the gems.
        var gems = ModelCenter.Inventory.Cash;
        Buy(Card(FactorREFData.Instance.data.ShopFree1Productid));
        Assert.True(Hand.Sees("freeSaleCycleTimer"));

        // The battery is read before the first video. With 3 views of 10 each, for instance, the
        // balance would have to end exactly 30 higher.
        var (factors, battery) = (FactorREFData.Instance.data, ModelCenter.Inventory.Battery);
        for (var video = 0; video < factors.AdDroneMaxViewCount; video++)
            Buy(Card(factors.ProductAdBatteryId));

        Assert.Equal(battery + (factors.AdDroneMaxViewCount * factors.AdDroneRewardAmount), ModelCenter.Inventory.Battery);
        // This is one try more than the allowed number of views. The card is opened directly
        // instead of through Buy, because a message is expected here and not a purchase.
        Card(factors.ProductAdBatteryId).OnBuyDetailButton();
        Play.Seconds(0.5);
        Assert.StartsWith("No more videos", Scenes.FindOne<CommonPopup>()!._desc.Text);
        Settle();

        Choose(eShopCategory.GoldGem);
        Buy(Card(ProductModel.dailyGemProductID));
        Assert.Equal(gems + 5, ModelCenter.Inventory.Cash);
        Assert.True(Card(ProductModel.dailyGemProductID).productInfo.isSoldout);

        Inject.Tap(Key.Escape);
        Play.Until(() => Lobby.ShownShop == null);
    }

    /// <summary>
    /// Buys everything on offer in each shop, then restarts the client and compares the models, so
    /// a purchase that lived only in the client's memory would show up as a difference.
    /// </summary>
    [Fact]
    public void EverythingThatIsListedCanBeBoughtAndIsKept()
    {
        Play.EnterLobbyAs(player =>
        {
            // Without a free ticket the boxes have to be paid for, which BuyEachBox relies on when
            // it taps buyButton. The money is meant to outlast the whole round.
            player.Info.Lv = 30;
            player.Account.Shop.Free1Ticket = 0;
            foreach (var money in (eGoodsType[])[eGoodsType.Gold, eGoodsType.Cash, eGoodsType.XCoin])
                player.Credit(money, 0, 100_000);
        });

        // Keyed by product and equipment together, so two cards with the same productId but
        // different equipId both get bought.
        var bought = new HashSet<(int, int)>();
        foreach (var shop in Enum.GetValues<eShopType>())
        {
            Lobby.OpenShopPopup(shop);
            Play.Until(() => Lobby.ShownShop != null);
            // The filter is evaluated lazily, tab by tab, so a tab emptied by a purchase in an
            // earlier one is skipped instead of being chosen.
            foreach (var tab in ShopTab.All.Where(tab => tab.Shop == shop && tab.IsOffered && tab.Products().Count > 0))
            {
                Choose(tab.Category);
                // A product may be sold out only if it has purchases to show for it; a null list
                // of purchases counts the same as an empty one.
                Assert.DoesNotContain(tab.Products(), product => product.isSoldout && product.Purchases is not { Count: > 0 });
                // Boxes are bought through their own popup and not through the cards in
                // productItemList.
                if (tab.Category == eShopCategory.Gacha)
                {
                    BuyEachBox();
                    continue;
                }

                // The list is searched again after each purchase, because buying may change the
                // cards. IsNew also records the card it accepts, so one that stays on sale is
                // bought once and the loop ends.
                while (Shop.productTab.productItemList.Find(IsNew) is { } card)
                    Buy(card);
            }

            Inject.Tap(Key.Escape);
            Play.Until(() => Lobby.ShownShop == null);
        }

        // Taken after the last shop has closed and before the restart, so that the picture holds
        // the result of all purchases.
        var picture = ModelPicture.Take();
        Play.RestartClient();
        Play.EnterLobby();
        ModelPicture.AssertStill(picture, "After a restart");

        // The passes have a popup of their own.
        bool IsNew(ProductItem card) => card.productInfo is { isSoldout: false, isLock: false } product
            && !Model.IsBattlePassProduct(product.productId) && bought.Add((product.productId, product.equipId));
    }

    /// <summary>
    /// Covers both ends of a purchase with real money: a cancelled sheet leaves the gems and the
    /// offer as they were, and a completed one pays out, removes the offer and leaves a running
    /// package.
    /// </summary>
    [Fact]
    public void ACancelledSheetCostsNothingAndWhatIsBoughtForMoneyLasts()
    {
        const int Starter = 2008;
        const int MonthOfGems = 2009;
        Play.EnterLobby();
        var gems = ModelCenter.Inventory.Cash;
        Lobby.OpenShopPopup(eShopType.Common);
        Play.Seconds(1);
        Card(Starter).OnBuyDetailButton();
        Tap("buyButton");
        Tap("okButton");
        Tap("cancelPurchase");
        Settle();
        // The card must still be there and still call for a look, since Card throws when the
        // product has left the tab.
        Assert.Equal((gems, true), (ModelCenter.Inventory.Cash, Card(Starter).productInfo.CallsForLook));

        Buy(Card(Starter));
        Assert.DoesNotContain(Shop.productTab.productItemList, card => card.productInfo.productId == Starter);
        Buy(Card(MonthOfGems));
        // The starter pack gives 300 gems and the month gives 300 at once plus 30 for its first
        // day, 630 in all.
        Assert.Equal(gems + 300 + 300 + 30, ModelCenter.Inventory.Cash);
        Assert.Contains(Player.UserBuffList, buff => buff.buffType == eUserBuffType.PeriodPackage);
        Assert.DoesNotContain(Model.GetPromotionProduct(), product => product.productId == MonthOfGems);
    }

    /// <summary>
    /// Buys the same offer until it is sold out and records how each round was paid: by video, then
    /// gold, then gems.
    /// </summary>
    [Fact]
    public void ADailyOfferSellsThreeTimesForRisingPrices()
    {
        Play.EnterLobbyAs(player =>
        {
            player.Credit(eGoodsType.Gold, 0, 2000);
            player.Credit(eGoodsType.Cash, 0, 200);
        });
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Daily);
        Play.Seconds(3);
        // The offer is followed by its equipment and not by its place in the list, because the
        // cards are read afresh after each purchase.
        var item = Offers()[0].equipId;
        List<eProductPayMoneyType> prices = [];
        // The count starts at 0 and is read again after each round, so the first purchase must
        // leave more than 0 pieces and each later one more than the one before.
        for (var points = 0; !Offer().isSoldout; points = Points())
        {
            // Noted before buying, since the purchase moves the offer on to its next price.
            prices.Add(Offer().payMoneyType);
            Buy(Shop.productTab.productItemList.Single(card => card.productInfo.equipId == item));
            Assert.True(Points() > points);
        }

        Assert.Equal([eProductPayMoneyType.Ad, eProductPayMoneyType.Gold, eProductPayMoneyType.Cash], prices);

        List<ProductInfo> Offers() => Shop.productTab.productItemList.ConvertAll(card => card.productInfo);
        ProductInfo Offer() => Offers().Find(offer => offer.equipId == item)!;
        int Points() => ModelCenter.Inventory.GetEquipmentModel(item)!.Count;
    }

    /// <summary>
    /// Starts from 1000 coins and spends them in a fixed order, since the last check needs a player
    /// who has become too poor for the dearest pack.
    /// </summary>
    [Fact]
    public void XCoinsBuyPacksThatComeByMailAndALookThatIsWornAtOnce()
    {
        Play.EnterLobbyAs(player => player.Credit(eGoodsType.XCoin, 0, 1000));
        var mails = Mails();
        Lobby.OpenShopPopup(eShopType.XCoin, eShopCategory.NormalTP);
        Play.Seconds(1);
        var pack = Shop.productTab.productItemList[0];
        pack.OnBuyDetailButton();
        // The amount starts at 1, so two taps make it 3 and the price is charged three times.
        Tap("plusButton");
        Tap("plusButton");
        Tap("buyButton");
        Settle();
        Assert.Equal((1000 - (3 * pack.productInfo.price), true), ((int)ModelCenter.Inventory.XCoin, Mails() > mails));

        Choose(eShopCategory.XCoin_Skin);
        // At a price of 900 the look can be bought only if the three packs took no more than 100
        // of the 1000 coins.
        var look = Shop.productTab.productItemList.First(card => card.productInfo.price == 900);
        var skin = SkinData.Instance.GetData(look.productInfo.productData!.Product1ReferenceId)!;
        Buy(look);
        Assert.True(Player.CurrentHero!.IsEquipped(skin));

        Choose(eShopCategory.EpicTP);
        // At most 100 coins are left by now, so the last pack in the list must show a buy button
        // that looks unusable.
        Shop.productTab.productItemList[^1].OnBuyDetailButton();
        Play.Seconds(0.5);
        Assert.False(Scenes.FindOne<BuyDetailPopup>()!.buyButton.Button.LooksUsable);

        // Counts on the server's account and not in the client's list, so it shows what was really
        // delivered. The value is set inside the callback, which has to run before Change returns.
        int Mails()
        {
            var count = 0;
            Play.Servers.Accounts.Change(Play.PlayerId, player => count = player.Account.Mails.Count);
            return count;
        }
    }

    /// <summary>
    /// A purchase without enough gems must move the shop to the tab that sells them, say why, and
    /// leave the balance of 100 untouched.
    /// </summary>
    [Fact]
    public void WhoeverLacksGemsLandsWhereTheyAreSold()
    {
        Play.EnterLobbyAs(player => player.Account.Shop.Free1Ticket = 0);
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Gacha, subTabIndex: 3);
        Play.Tap("button1");
        Tap("BuyDetailGachaPopup/buyButton");
        Assert.Equal(eShopCategory.GoldGem, Shop.toggleController.Current?.Category);
        Assert.Equal("Not enough Gems.", Scenes.FindOne<ShopResultPopup>()!._text.Text);
        Assert.Equal(100, ModelCenter.Inventory.Cash);
    }

    /// <summary>
    /// The wallet has to follow the shop on screen: coins only at first, then battery, gold and
    /// gems, and at the end whatever the home page showed before.
    /// </summary>
    [Fact]
    public void AShopThatTurnsIntoAnotherShowsTheMoneyOfThatOne()
    {
        Play.EnterLobby();
        var wallet = Lobby.commonWindow.walletController;
        var home = wallet.Shown;
        Lobby.OpenShopPopup(eShopType.XCoin, onClose: Lobby.homeWindow.StartProcess);
        Play.Seconds(1);
        Assert.Equal(WalletEntries.XCoin, wallet.Shown);

        // Called while the coin shop is still open, so the shop changes without being closed in
        // between.
        Lobby.OpenShopFor(eGoodsType.Cash, eShopCategory.GoldGem);
        Play.Seconds(1);
        Assert.Equal(WalletEntries.Battery | WalletEntries.Gold | WalletEntries.Gem, wallet.Shown);

        Inject.Tap(Key.Escape);
        Play.Until(() => Lobby.ShownShop == null);
        Assert.Equal(home, wallet.Shown);
    }

    /// <summary>
    /// Checks that a jump scrolls to its goods, first by opening the shop for gold and then by
    /// calling GoProduct from a list that was scrolled away.
    /// </summary>
    [Fact]
    public void AJumpBringsWhatItIsAboutIntoView()
    {
        Play.EnterLobby();
        Lobby.OpenShopFor(eGoodsType.Gold, eShopCategory.GoldGem);
        Play.Seconds(2);
        Assert.True(Hand.CanTouch(Shop.productTab.productItemList[^1].Node));

        Choose(eShopCategory.Goods);
        // Scrolls to the far end first. Without the check that card 4 is out of reach there,
        // GoProduct could pass by doing nothing.
        Shop.productTab.shopItemScrollView.Amount = 1;
        Play.Seconds(0.1);
        Assert.False(Hand.CanTouch(Shop.productTab.productItemList[4].Node));
        Shop.GoProduct();
        Play.Seconds(2);
        Assert.True(Hand.CanTouch(Shop.productTab.productItemList[4].Node));
    }

    [Fact]
    public void ABannerOfABoxOpensThatVeryBox()
    {
        Play.EnterLobby();
        var banner = Scenes.FindOne<BannerButton>()!;
        // The banner changes its picture over time, so the test waits up to 120 seconds for the
        // one it needs before clicking.
        Play.Until(() => banner.image.SpriteName == "Banner_Gacha_Epic", seconds: 120);
        banner.OnClick();
        Play.Until(() => Lobby.ShownShop != null);
        Play.Seconds(0.5);
        Assert.Equal("Epic Box", Hand.Read("gachaProduct/mainTitle"));
    }

    /// <summary>
    /// Compares labels, prices and pictures of cards with the goods behind them, in three openings
    /// of a shop.
    /// </summary>
    [Fact]
    public void ACardSaysWhatItSellsAndWhatThatCosts()
    {
        Play.EnterLobby();
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.GoldGem);
        Play.Seconds(1);
        Assert.Equal("Free", Card(ProductModel.dailyGemProductID).productElement.productPriceButton!.amount.Text);
        // The title holds the sum and the second label its parts: 400 + 20 = 420. The brackets are
        // colour marks inside the text.
        Assert.Contains(Shop.productTab.productItemList, card =>
            card.productElement is { title1.Text: "420", terms.recommad.Text: "400 [FFFF00]+20[-]" });

        Lobby.OpenShopPopup(eShopType.Common);
        Play.Seconds(1);
        Assert.StartsWith("Gems now, and more every day", Card(2009).productElement.descLabel!.Text);
        Assert.Equal("Gems x300, Gems x30", GoodsOf(Card(2009)));
        Assert.Equal("Weapon Lucky Pack x5, Gold x1,000", GoodsOf(Card(2013)));

        Lobby.OpenShopPopup(eShopType.XCoin, eShopCategory.XCoin_Skin);
        Play.Seconds(1);
        var skin = Shop.productTab.productItemList.First(card => card.productInfo.productData!.Product1Type == (short)eGoodsType.Skin);
        Assert.Equal(Utils.GetGoodsSprite(eGoodsType.Skin, skin.productInfo.productData!.Product1ReferenceId),
            skin.productElement._thumbnailSprite.SpriteName);

        // Opens a card's popup, reads its goods as "name count" pairs and closes it again, so that
        // the rows of one card do not mix with those of the next.
        string GoodsOf(ProductItem card)
        {
            card.OnBuyDetailButton();
            Play.Seconds(0.5);
            var rows = Scenes.FindAll<PackageGoods>().Select(row => $"{row.goodsName.Text} {row.goodsCount.Text}");
            // Join is what actually reads the rows, so it has to run before Escape closes the
            // popup.
            var goods = string.Join(", ", rows);
            Inject.Tap(Key.Escape);
            Play.Seconds(0.5);
            return goods;
        }
    }

    /// <summary>
    /// A mileage of 120 covers more than one step. Taking the first must tick exactly one slot, pay
    /// a single stack of 20, and leave the button there for the next.
    /// </summary>
    [Fact]
    public void TheMileageOfBoxesPaysOutStepByStep()
    {
        Play.EnterLobbyAs(player => player.Account.Mileage.Mileage = 120);
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Gacha);
        Play.Tap("getButton");
        Play.Tap("OkayButton");
        Play.Seconds(0.5);
        Assert.Equal((1, 20), (ModelCenter.Player.GachaMileage.Rewarded, ModelCenter.Inventory.InvenItems.Single(item =>
            item.goodsType == eGoodsType.SelectableReward).count));
        Assert.True(Hand.Sees("getButton"));
        Assert.Single(Scenes.FindAll<GachaMileageRewardItem>(), slot => slot.checkImage.Active);
    }

    /// <summary>
    /// Time is skipped while the shop is open, so the client itself has to notice that the offers
    /// or the event have run out.
    /// </summary>
    [Fact]
    public void MidnightBringsNewOffersIntoTheOpenShopAndTheEndOfAFestivalClosesIts()
    {
        Play.EnterLobby();
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Daily);
        Play.Seconds(3);
        var before = Model.productListRes!.DailyLimitDate;
        // Goes one second past the limit: with 9 hours left, it skips 9 hours and 1 second.
        Play.Skip(before - GameConfig.NowTime + TimeSpan.FromSeconds(1));
        Play.Until(() => Model.productListRes!.DailyLimitDate > before);
        Assert.Equal(eShopCategory.Daily, Shop.toggleController.Current?.Category);

        Lobby.OpenShopPopup(eShopType.Event);
        Assert.Equal(eShopCategory.DailyEvent, Shop.toggleController.Current?.Category);
        Play.Skip(Lobby.eventShopTimer!.EndTime - GameConfig.NowTime + TimeSpan.FromSeconds(1));
        Play.Until(() => Lobby.ShownShop == null);
    }

    [Fact]
    public void WhenTheLastTabHasNothingLeftTheShopTurnsToTheFirst()
    {
        Play.EnterLobby();
        Lobby.OpenShopPopup(eShopType.Event, eShopCategory.GroupPurchaseEvent);
        Play.Seconds(1);
        Assert.Equal(eShopCategory.GroupPurchaseEvent, Shop.toggleController.Current?.Category);

        // Ends the sale of each product of the tab by changing the loaded rows in place. Raising
        // ChangeProducts afterwards is what makes the open shop look at them again.
        foreach (var row in ProductListData.Instance.Rows.Where(row => row.ShopCategory == (int)eShopCategory.GroupPurchaseEvent))
            row.SaleEndDate = GameConfig.NowTime;

        Model.ChangeProducts.Raise();
        Play.Seconds(0.1);
        Assert.Equal(eShopCategory.DailyEvent, Shop.toggleController.Current?.Category);
    }

    /// <summary>
    /// Makes each new list look a day old on arrival, so the client always has a reason to ask
    /// again, and then counts how often it does.
    /// </summary>
    [Fact]
    public void OffersThatStayOldAreNotAskedForEverySecond()
    {
        var lists = 0;
        Play.EnterLobby();
        Model.ChangeProducts.Add(() =>
        {
            lists++;
            Model.productListRes!.DailyLimitDate = GameConfig.NowTime.AddDays(-1);
        });
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Daily);
        Play.Seconds(25);
        // Asking every second would give about 25 lists in this time. At least 2 shows that the
        // client does try again, at most 3 that it waits several seconds in between.
        Assert.InRange(lists, 2, 3);
    }

    /// <summary>
    /// Searches only the shown tab and throws if the product is missing or listed twice, so a call
    /// is also a check that exactly one such card exists.
    /// </summary>
    static ProductItem Card(int productId) => Shop.productTab.productItemList.Single(card => card.productInfo.productId == productId);

    /// <summary>
    /// Taps a tab by the name written on it, as a player would. The name must belong to exactly one
    /// tab in the scene, and the category must be known to ShopTab.
    /// </summary>
    void Choose(eShopCategory category)
    {
        Play.Tap(Scenes.FindAll<CustomToggleTab>().Single(tab =>
            tab.nameLabel.Text == GameTextManager.GetText(ShopTab.Of(category)!.NameKey)).Node);
        Settle();
    }

    /// <summary>
    /// Opens each box directly and pays for it. The products are copied into a list first, so that
    /// a purchase that changes the groups cannot disturb the loop.
    /// </summary>
    void BuyEachBox()
    {
        foreach (var product in Model.GetGachaGroups().SelectMany(group => group).ToList())
        {
            Shop.OpenBuyDetailRirerEventPopup(product);
            Tap("BuyDetailGachaPopup/buyButton");
            Settle();
        }
    }
}
