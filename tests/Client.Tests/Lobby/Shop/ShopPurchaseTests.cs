/*
 * Buys from the shops through the client's own screens and then checks the wallet, the inventory
 * and the cards. A test enters the lobby, some with an account adjusted beforehand through
 * EnterLobbyAs, opens a shop and tab, buys, and compares with values read before the purchase. The
 * order matters: balances and prices have to be noted before buying. Cards are mostly looked up
 * again after a purchase, by product or item id. CardOf fails unless exactly one card on show has
 * that product.
 */
using Brimzel.Design;
using Brimzel.Shop;
using Tolvan;

namespace Client.Tests;

/// <summary>What the shops sell, bought by taps from the real servers.</summary>
public sealed class ShopPurchaseTests : ShopTest
{
    static InventoryModel Inventory => ModelCenter.Inventory;

    static FactorREF Factors => FactorREFData.Instance.data;

    /// <summary>
    /// The paid button is only looked at and cancelled. The free one is then used, which must bring
    /// the tickets to zero and take the button off the tab.
    /// </summary>
    [Fact]
    public void TheFirstVisitLeadsToAFreePack()
    {
        Play.EnterLobby();
        Play.Tap("shopButton");
        Play.Until(() => Lobby.ShownShop != null);
        Play.Tap("button1");
        Play.Seconds(0.5);
        Assert.True(Hand.Sees("BuyDetailGachaPopup/buyButton"));

        Tap("cancelButton");
        Play.Tap("freeButton");
        Tap("BuyDetailGachaPopup/freeButton");
        Settle();
        Assert.Equal((0, false), (ModelCenter.Product.Free1Ticket, Hand.Sees("GachaTab/freeButton")));
    }

    [Fact]
    public void WhatCostsNothingComesByTheClockForVideosAndOnceADay()
    {
        Play.EnterLobby();
        OpenShop(eShopType.Common, eShopCategory.Goods);
        Buy(CardOf(Factors.ShopFree1Productid));
        Assert.True(Hand.Sees("freeSaleCycleTimer"));

        // The battery is read after the free product is taken, so the later sum holds only what
        // the videos add.
        var battery = Inventory.Battery;
        for (var video = 0; video < Factors.AdDroneMaxViewCount; video++)
            Buy(CardOf(Factors.ProductAdBatteryId));

        Assert.Equal(battery + (Factors.AdDroneMaxViewCount * Factors.AdDroneRewardAmount), Inventory.Battery);
        // This is one opening more than the day's count of videos, so a popup with a refusal is
        // expected in place of the offer.
        CardOf(Factors.ProductAdBatteryId).OnBuyDetailButton();
        Play.Seconds(0.5);
        Assert.StartsWith("No more videos", Scenes.FindOne<CommonPopup>()!._desc.Text);
        Settle();

        var gems = Inventory.Cash;
        Choose(eShopCategory.GoldGem);
        Buy(CardOf(ProductModel.dailyGemProductID));
        // The gift adds 5 gems, and the card stays in the tab marked as sold out.
        Assert.Equal((gems + 5, true), (Inventory.Cash, CardOf(ProductModel.dailyGemProductID).productInfo.isSoldout));
    }

    [Fact]
    public void WhoeverGoesOnClickingOnAPriceBuysOnce()
    {
        Play.EnterLobbyAs(player => player.Credit(eGoodsType.Cash, 0, 1000));
        OpenShop(eShopType.Common, eShopCategory.Goods);
        var (gems, card) = (Inventory.Cash, ShopCards[^1]);
        var price = card.productInfo.price;
        card.OnBuyDetailButton();
        // The point to click is worked out once, while the popup is open, so later clicks land on
        // the same spot of the screen even when the popup has gone. At 0.8 seconds apart for 4.8
        // seconds that is about six clicks, of which one may cost gems.
        Play.Seconds(1);

        // Another card lies behind it.
        KeepClicking(Hand.MiddleOf(Hand.Find("BuyDetailPopup/buyButton")), pause: 0.8, seconds: 4.8);
        Assert.Equal(gems - price, Inventory.Cash);
    }

    [Fact]
    public void EverythingThatIsListedCanBeBoughtAndIsKept()
    {
        // With no free ticket left, boxes have to be paid for, and the 100,000 of each currency is
        // there to pay for the whole round of purchases.
        Play.EnterLobbyAs(player =>
        {
            player.Info.Lv = 30;
            player.Account.Shop.Free1Ticket = 0;
            foreach (var money in (eGoodsType[])[eGoodsType.Gold, eGoodsType.Cash, eGoodsType.XCoin])
                player.Credit(money, 0, 100_000);
        });

        // Holds product and item id together, as cards can share a product id and differ in the
        // item. It also ends the buying loop, since an offer that can be bought again and again is
        // taken once.
        var bought = new HashSet<(int, int)>();
        foreach (var shop in Enum.GetValues<eShopType>())
        {
            OpenShop(shop);
            // The filter runs as the loop reaches each tab, so it sees what earlier purchases have
            // left.
            foreach (var tab in ShopTab.All.Where(tab => tab.Shop == shop && tab.IsOffered && tab.Products().Count > 0))
            {
                Choose(tab.Category);
                // An offer may be listed as sold out only if this player has bought it.
                Assert.DoesNotContain(tab.Products(), product => product.isSoldout && product.Purchases is not { Count: > 0 });
                if (tab.Category == eShopCategory.Gacha)
                {
                    BuyEachBox();
                    continue;
                }

                // The cards are searched anew after each purchase, as buying can change them.
                // IsNew records a card as a side effect, and does so as its last condition, so
                // cards that are locked, sold out or passes are never recorded. Find stops at the
                // first match, so one card is recorded per turn.
                while (ShopCards.Find(IsNew) is { } card)
                    Buy(card);
            }

            LeaveShop();
        }

        // The picture has to be taken before the restart, because the client's models after it
        // must be filled again and still match.
        var picture = ModelPicture.Take();
        Play.RestartClient();
        Play.EnterLobby();
        ModelPicture.AssertStill(picture, "After a restart");

        // The passes have a popup of their own.
        bool IsNew(ProductItem card) => card.productInfo is { isSoldout: false, isLock: false } product
            && !ModelCenter.Product.IsBattlePassProduct(product.productId) && bought.Add((product.productId, product.equipId));
    }

    [Fact]
    public void ACancelledSheetCostsNothingAndWhatIsBoughtForMoneyLasts()
    {
        Play.EnterLobby();
        var gems = Inventory.Cash;
        OpenShop(eShopType.Common);
        CardOf(StarterPack).OnBuyDetailButton();
        Tap("buyButton");
        Tap("okButton");
        Tap("cancelPurchase");
        Settle();
        // After the cancelled payment the gems are unchanged and the card still calls for a look,
        // as if it had not been opened for buying.
        Assert.Equal((gems, true), (Inventory.Cash, CardOf(StarterPack).productInfo.CallsForLook));

        Buy(CardOf(StarterPack));
        Assert.DoesNotContain(ShopCards, card => card.productInfo.productId == StarterPack);
        // The assertion also raises the baseline by 300, so the next check counts from the balance
        // after this package.
        Assert.Equal(gems += 300, Inventory.Cash);

        // The first day is paid at once.
        Buy(CardOf(MonthOfGems));
        // 300 gems come at once and 30 for the first day, so 330 in all.
        Assert.Equal(gems + 300 + 30, Inventory.Cash);
        Assert.Contains(Player.UserBuffList, buff => buff.buffType == eUserBuffType.PeriodPackage);
        Assert.DoesNotContain(ModelCenter.Product.GetPromotionProduct(), product => product.productId == MonthOfGems);
    }

    [Fact]
    public void EachPileOfGemsIsSoldOnceAndStaysInTheShopAsBought()
    {
        // Somebody has bought the first one twice, when that was still allowed.
        int[] piles = [201, 202, 203, 204, 205];
        // The first pile starts with a count of 2 and is left out of the buying below. It must
        // read as sold out just like the four bought once, so a count above the limit has to be
        // treated as reached.
        Play.EnterLobbyAs(player => player.Account.Shop.ProductBuyTotalHistoryInfos = [new() { ProductId = piles[0], Cnt = 2 }]);
        OpenShop(eShopType.Common, eShopCategory.GoldGem);
        foreach (var pile in piles[1..])
            Buy(CardOf(pile));

        Assert.All(piles, pile => Assert.Equal("Sold out", CardOf(pile).productElement.productPriceButton!.amount.Text));
    }

    [Fact]
    public void ADailyOfferSellsThreeTimesForRisingPrices()
    {
        Play.EnterLobbyAs(player =>
        {
            player.Credit(eGoodsType.Gold, 0, 2000);
            player.Credit(eGoodsType.Cash, 0, 200);
        });
        OpenShop(eShopType.Common, eShopCategory.Daily);
        // The item's id is kept because the card is found again by it on each turn, while its
        // price changes.
        var item = ShopCards[0].productInfo.equipId;
        List<eProductPayMoneyType> prices = [];
        // Points start from a literal 0, so Points is first called after a purchase, when the
        // player owns the item. The way of paying is noted before each purchase, since buying
        // moves the card on to the next: a video, then gold, then gems.
        for (var points = 0; !Card().productInfo.isSoldout; points = Points())
        {
            prices.Add(Card().productInfo.payMoneyType);
            Buy(Card());
            Assert.True(Points() > points);
        }

        Assert.Equal([eProductPayMoneyType.Ad, eProductPayMoneyType.Gold, eProductPayMoneyType.Cash], prices);

        ProductItem Card() => ShopCards.Single(card => card.productInfo.equipId == item);
        int Points() => Inventory.GetEquipmentModel(item)!.Count;
    }

    [Fact]
    public void XCoinsBuyPacksThatComeByMailAndALookThatIsWornAtOnce()
    {
        Play.EnterLobbyAs(player => player.Credit(eGoodsType.XCoin, 0, 1000));
        var mails = Mails();
        OpenShop(eShopType.XCoin, eShopCategory.NormalTP);
        var pack = ShopCards[0];
        pack.OnBuyDetailButton();
        Tap("plusButton");
        Tap("plusButton");
        Tap("buyButton");
        Settle();
        // Two taps on plus raise the amount from 1 to 3, so three prices leave the 1000 coins.
        Assert.Equal((1000 - (3 * pack.productInfo.price), true), ((int)Inventory.XCoin, Mails() > mails));

        Choose(eShopCategory.XCoin_Skin);
        // The look costs 900 of the coins that are left, so the three packs may take 100 at most.
        var look = ShopCards.First(card => card.productInfo.price == 900);
        var skin = SkinData.Instance.GetData(look.productInfo.productData!.Product1ReferenceId)!;
        Buy(look);
        Assert.True(Player.CurrentHero!.IsEquipped(skin));

        Choose(eShopCategory.EpicTP);
        ShopCards[^1].OnBuyDetailButton();
        Play.Seconds(0.5);
        // What remains after the look does not cover the last offer, so its button must look
        // unusable.
        Assert.False(Scenes.FindOne<BuyDetailPopup>()!.buyButton.Button.LooksUsable);

        // Counts on the server's account, so mail that the client has not fetched yet is included.
        int Mails()
        {
            var count = 0;
            Play.Servers.Accounts.Change(Play.PlayerId, player => count = player.Account.Mails.Count);
            return count;
        }
    }

    [Fact]
    public void WhoeverLacksGemsLandsWhereTheyAreSold()
    {
        Play.EnterLobbyAs(player => player.Account.Shop.Free1Ticket = 0);
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Gacha, subTabIndex: 3);
        Play.Tap("button1");
        Tap("BuyDetailGachaPopup/buyButton");
        // The purchase turns into a visit to the tab that sells gems, with a popup naming what is
        // missing, and the 100 gems stay untouched.
        Assert.Equal(eShopCategory.GoldGem, ShownTab);
        Assert.Equal("You need more: Gems", Scenes.FindOne<ShopResultPopup>()!._text.Text);
        Assert.Equal(100, Inventory.Cash);
    }

    [Fact]
    public void TheMileageOfBoxesPaysOutStepByStep()
    {
        Play.EnterLobbyAs(player => player.Account.Mileage.Mileage = 100);
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Gacha);
        Play.Tap("getButton");
        Play.Tap("OkayButton");
        Play.Seconds(0.5);
        // One tap pays one step, worth 20 selectable rewards, even though the points reach
        // further.
        Assert.Equal((1, 20), (Player.GachaMileage.Rewarded, Inventory.InvenItems.Single(item =>
            item.goodsType == eGoodsType.SelectableReward).count));

        // The points of the next step are reached exactly.
        Assert.Equal((true, true), (Hand.Sees("getButton"), Player.IsNewGachaMileageReward));
        // Only the step that was collected is ticked. The next one is open but not yet taken.
        Assert.Single(Scenes.FindAll<GachaMileageRewardItem>(), slot => slot.checkImage.Active);
    }

    /// <summary>
    /// Boxes are not bought through cards, so each one's popup is opened directly. The list is
    /// fixed before the first purchase, so changes to the groups cannot disturb the loop.
    /// </summary>
    void BuyEachBox()
    {
        foreach (var product in ModelCenter.Product.GetGachaGroups().SelectMany(group => group).ToList())
        {
            Shop.OpenBuyDetailRirerEventPopup(product);
            Tap("BuyDetailGachaPopup/buyButton");
            Settle();
        }
    }
}
