/*
 * Checks what an open shop displays: the wallet above it, the card scrolled into view, the texts
 * on cards and in their popups, and the tab it turns to when offers run out. Tests open a shop
 * through the lobby, wait for it to move, and read the controls. Those about time skip the clock
 * to just past a deadline or change the offers' dates, and then wait for the shop to react by
 * itself.
 */
using Brimzel.Shop;
using Tolvan;

namespace Client.Tests;

/// <summary>What the shops show, and how they change while they are open.</summary>
public sealed class ShopVisitTests : ShopTest
{
    static ProductModel Model => ModelCenter.Product;

    [Fact]
    public void AShopThatTurnsIntoAnotherShowsTheMoneyOfThatOne()
    {
        Play.EnterLobby();
        var wallet = Lobby.commonWindow.walletController;
        // What the lobby shows is noted before a shop opens, as the wallet must return to exactly
        // this at the end.
        var home = wallet.Shown;
        Lobby.OpenShopPopup(eShopType.XCoin, onClose: Lobby.homeWindow.StartProcess);
        Play.Seconds(1);
        Assert.Equal(WalletEntries.XCoin, wallet.Shown);

        // The second shop replaces the first without a LeaveShop between them, so the wallet has
        // to follow the change while the shop is open.
        Lobby.OpenShopFor(eGoodsType.Cash, eShopCategory.GoldGem);
        Play.Seconds(1);
        Assert.Equal(WalletEntries.Battery | WalletEntries.Gold | WalletEntries.Gem, wallet.Shown);

        LeaveShop();
        Assert.Equal(home, wallet.Shown);
    }

    [Fact]
    public void AJumpBringsWhatItIsAboutIntoView()
    {
        Play.EnterLobby();
        Lobby.OpenShopFor(eGoodsType.Gold, eShopCategory.GoldGem);
        Play.Seconds(2);
        // The jump for gold must end at the last card of the tab. The two seconds before it leave
        // time for the scrolling.
        Assert.True(Hand.CanTouch(ShopCards[^1].Node));

        Choose(eShopCategory.Goods);
        // Scrolling to the far end puts the fifth card out of reach first. Without that check,
        // GoProduct could pass without moving anything.
        Shop.productTab.shopItemScrollView.Amount = 1;
        Play.Seconds(0.1);
        Assert.False(Hand.CanTouch(ShopCards[4].Node));
        Shop.GoProduct();
        Play.Seconds(2);
        Assert.True(Hand.CanTouch(ShopCards[4].Node));

        // So do the buttons beside the modules in the wallet.
        LeaveShop();
        // The shop is left after each module, so every jump starts from the lobby and not from
        // where the last one scrolled to. A module without a card makes the test fail.
        foreach (var module in Enum.GetValues<eGoodsType>().Where(goods => goods.IsModule()))
        {
            Lobby.OpenShopFor(module, eShopCategory.Goods);
            Play.Seconds(2);
            Assert.True(Hand.CanTouch(ShopCards.Find(card => card.productInfo.productData!.Product1Type == (short)module)!.Node));
            LeaveShop();
        }
    }

    [Fact]
    public void ABannerOfABoxOpensThatVeryBox()
    {
        Play.EnterLobby();
        var banner = Scenes.FindOne<BannerButton>()!;
        // The banner changes its picture over time, so the wait is long, and the click follows at
        // once while the right picture is still up.
        Play.Until(() => banner.image.SpriteName == "Banner_Gacha_Epic", seconds: 120);
        banner.OnClick();
        Play.Until(() => Lobby.ShownShop != null);
        Play.Seconds(0.5);
        Assert.Equal("Epic Box", Hand.Read("gachaProduct/mainTitle"));
    }

    [Fact]
    public void ACardSaysWhatItSellsAndWhatThatCosts()
    {
        Play.EnterLobby();
        OpenShop(eShopType.Common, eShopCategory.GoldGem);
        Assert.Equal("Free", CardOf(ProductModel.dailyGemProductID).productElement.productPriceButton!.amount.Text);
        // The title gives the total of 420, and the terms split it into 400 and a coloured bonus
        // of 20.
        Assert.Contains(ShopCards, card => card.productElement is { title1.Text: "420", terms.recommad.Text: "400 [FFFF00]+20[-]" });

        OpenShop(eShopType.Common);
        Assert.StartsWith("Gems now, and more every day", CardOf(MonthOfGems).productElement.descLabel!.Text);
        Assert.Equal("Gems x300, Gems x30", GoodsOf(CardOf(MonthOfGems)));
        Assert.Equal("Weapon Lucky Pack x5, Gold x1,000", GoodsOf(CardOf(Armory)));

        OpenShop(eShopType.XCoin, eShopCategory.XCoin_Skin);
        // The first card that sells a single skin is picked, to be told apart from the set on the
        // first card of the tab.
        var skin = ShopCards.First(card => card.productInfo.productData!.Product1Type == (short)eGoodsType.Skin);
        Assert.Equal(Utils.GetGoodsSprite(eGoodsType.Skin, skin.productInfo.productData!.Product1ReferenceId),
            skin.productElement._thumbnailSprite.SpriteName);
        Assert.Equal(TextOf(SkinData.Instance.GetData(skin.productInfo.productData.Product1ReferenceId)!), AbilitiesOf(skin));
        // A set lists the abilities of all its parts, joined in the order of the design rows.
        Assert.Equal(string.Join(", ", SkinData.Instance.Rows.Where(part => part.SkinSetId == 1).Select(TextOf)), AbilitiesOf(ShopCards[0]));

        static string TextOf(Brimzel.Design.Skin skin) => SkinData.Instance.GetPassiveAbilityText(skin);

        // The text is read before Escape closes the popup, and the pause after it lets the popup
        // go before the next card is opened.
        string AbilitiesOf(ProductItem card)
        {
            card.OnBuyDetailButton();
            Play.Seconds(0.5);
            var text = Scenes.FindOne<SkinBuyPopup>()!.packageDesc.Text;
            Inject.Tap(Key.Escape);
            Play.Seconds(0.5);
            return text;
        }

        string GoodsOf(ProductItem card)
        {
            card.OnBuyDetailButton();
            Play.Seconds(0.5);
            // This query reads the labels only when it is joined, so the join has to come before
            // Escape.
            var rows = Scenes.FindAll<PackageGoods>().Select(row => $"{row.goodsName.Text} {row.goodsCount.Text}");
            var goods = string.Join(", ", rows);
            Inject.Tap(Key.Escape);
            Play.Seconds(0.5);
            return goods;
        }
    }

    [Fact]
    public void MidnightBringsNewOffersIntoTheOpenShopAndTheEndOfAFestivalClosesIts()
    {
        Play.EnterLobby();
        OpenShop(eShopType.Common, eShopCategory.Daily);
        var before = Model.productListRes!.DailyLimitDate;
        // Skips to one second past the deadline. With a deadline at 00:00:00 and the clock at
        // 21:30:00, that is 2:30:01.
        Play.Skip(before - GameConfig.NowTime + TimeSpan.FromSeconds(1));
        Play.Until(() => Model.productListRes!.DailyLimitDate > before);
        // The new list must not throw the player back to another tab.
        Assert.Equal(eShopCategory.Daily, ShownTab);

        Lobby.OpenShopPopup(eShopType.Event);
        Assert.Equal(eShopCategory.DailyEvent, ShownTab);
        // The time left is worked out from the clock as it stands after the first skip. Nothing is
        // tapped afterwards, so the shop has to close on its own.
        Play.Skip(Lobby.eventShopTimer!.EndTime - GameConfig.NowTime + TimeSpan.FromSeconds(1));
        Play.Until(() => Lobby.ShownShop == null);
    }

    [Fact]
    public void WhenTheLastTabHasNothingLeftTheShopTurnsToTheFirst()
    {
        Play.EnterLobby();
        OpenShop(eShopType.Event, eShopCategory.GroupPurchaseEvent);
        Assert.Equal(eShopCategory.GroupPurchaseEvent, ShownTab);

        // Ending the sale of every row in this category empties the tab that is open.
        foreach (var row in ProductListData.Instance.Rows.Where(row => row.ShopCategory == (int)eShopCategory.GroupPurchaseEvent))
            row.SaleEndDate = GameConfig.NowTime;

        // The dates alone announce nothing, so the event is raised by hand to make the open shop
        // look at its tabs again.
        Model.ChangeProducts.Raise();
        Play.Seconds(0.1);
        Assert.Equal(eShopCategory.DailyEvent, ShownTab);
    }

    [Fact]
    public void OffersThatStayOldAreNotAskedForEverySecond()
    {
        var lists = 0;
        Play.EnterLobby();
        // Each new list is counted and at once given a deadline of yesterday, so the offers look
        // overdue however often they are fetched.
        Model.ChangeProducts.Add(() =>
        {
            lists++;
            Model.productListRes!.DailyLimitDate = GameConfig.NowTime.AddDays(-1);
        });
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Daily);
        Play.Seconds(25);
        // Asking every second would give about 25 lists in this time. Two or three show that the
        // shop keeps asking, but with long pauses.
        Assert.InRange(lists, 2, 3);
    }
}
