/*
 * Covers the promotion popup, the special offers that follow spending, and the gift drone.
 * Promotion and Offer search the scene anew at each use, and null means that no such popup exists.
 * Several tests prepare the server's account first, because what the lobby opens by itself depends
 * on what the player owns and has already seen that day. Purchases then go through the real shop
 * dialogs, and the balances are compared at the end.
 */
using Brimzel.Shop;
using Tolvan;

namespace Client.Tests;

/// <summary>The offers that come to the player by themselves.</summary>
public sealed class OfferTests : LobbyTest
{
    static ProductPromotionPopup? Promotion => Scenes.FindOne<ProductPromotionPopup>();

    static SpecialOfferPopup? Offer => Scenes.FindOne<SpecialOfferPopup>();

    [Fact]
    public void ThePromotionTurnsItsPagesAndStaysAwayForTheDayWhenToldTo()
    {
        // Whoever is still to be given the drone is offered nothing else on that visit.
        Play.EnterLobby().Servers.Accounts.Change(
            Play.PlayerId, player => player.Credit(eGoodsType.Drone, FactorREFData.Instance.data.AllUserGiftEventDroneIndex, 1));
        // The drone was credited on the server only; the restarted client signs in with it and is
        // free to show the promotion.
        Play.RestartClient();
        Play.Until(() => Promotion != null);
        var first = Promotion!.pager.Current;
        // Long enough for the pager to turn by itself, with no tap.
        Play.Seconds(6);
        Assert.NotEqual(first, Promotion.pager.Current);

        // Whoever comes back from a battle is not bothered again, but can look once more.
        Inject.Tap(Key.Escape);
        Play.ArriveInLobby();
        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        Play.ArriveInLobby();
        Hand.Tap("shopButton_PromotionBanner");

        // The tick is made before closing, and the restart shows that it outlives the client.
        Hand.Tap("checkBox");
        Inject.Tap(Key.Escape);
        Play.ArriveInLobby();
        Play.RestartClient();
        Play.Until(() => Playthrough.IsSettledIn(eScene.Lobby));
        Play.Seconds(2);
        Assert.Null(Promotion);

        // The new day's boards would come first.
        Play.Skip(TimeSpan.FromDays(1));
        // Marking both check-ins as done today keeps their boards from standing before the
        // promotion.
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
            player.Account.MonthlyCheck.RecvDate = player.Info.CheckInRewardedDate = player.Now);
        Play.RestartClient();
        Play.Until(() => Promotion != null);
    }

    [Fact]
    public void WhoeverHasSpentTheirGemsIsOfferedMoreOnceAndMayDecline()
    {
        Play.EnterLobby();
        var gold = ModelCenter.Inventory.Gold;
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.GoldGem);
        Play.Seconds(1);
        // The card that costs 100 gems is bought to empty the purse, which calls up the offer once
        // the shop is closed.
        ShopCards.Single(card => card.productInfo is { price: 100, payMoneyType: eProductPayMoneyType.Cash }).OnBuyDetailButton();
        Play.Tap("buyButton");
        Play.Seconds(3);
        Assert.True(ModelCenter.Inventory.Gold > gold);

        CloseShop();
        Play.Until(() => Offer != null);
        Inject.Tap(Key.Escape);
        Play.Seconds(1);
        // Escape alone does not end the offer; it takes the decline and its confirmation.
        Play.Tap("declineButton");
        Play.Tap("yesButton");
        Play.Until(() => Offer == null);

        // A second visit to the shop shows that a declined offer does not return.
        Lobby.OpenShopPopup(eShopType.Common);
        CloseShop();
        Assert.Null(Offer);

        bool? answer = null;
        // Since the shop no longer brings the offer, it is opened directly. The answer stays null
        // until the callback runs, so the wait below covers both the purchase and the closing.
        DialogManager.Instance.OpenSpecialOfferPopup(6, null, isBought => answer = isBought);
        Play.Tap("productPriceButton");
        Play.Tap("okButton");
        Play.Tap("confirmPurchase");
        Play.Until(() => answer != null && Offer == null);
        Assert.Equal((true, 400), (answer!.Value, ModelCenter.Inventory.Cash));
    }

    [Fact]
    public void ThePromotionSellsAPackWhoseCouponPaysForALook()
    {
        const int ChampionsPack = 40063;
        Play.EnterLobby();
        Lobby.homeWindow.OpenProductPromotionPopup(null, null);
        Play.Until(() => Promotion != null);
        var place = Pages().FindIndex(page => page.productInfo.productId == ChampionsPack);
        // The pager is turned straight to the pack instead of waiting for it to come round.
        Promotion!.pager.Refresh(place);
        Play.Seconds(1);
        Play.Tap(Pages()[place].packageBuyButton.Node);
        Tap("okButton");
        Tap("confirmPurchase");
        Settle();
        // A pack that has been bought loses its page.
        Assert.DoesNotContain(Pages(), page => page.productInfo.productId == ChampionsPack);

        Inject.Tap(Key.Escape);
        Play.Seconds(1);
        Lobby.OpenShopPopup(eShopType.XCoin, eShopCategory.XCoin_Skin);
        Play.Seconds(1);
        Buy(ShopCards.Find(card => card.productInfo.payMoneyType == eProductPayMoneyType.SkinCoupon)!);
        Assert.Equal(0, ModelCenter.Inventory.CountOf(eGoodsType.SkinCoupon));
        // With the only coupon spent, the look is owned and its card is gone too.
        Assert.DoesNotContain(ShopCards, card => card.productInfo.payMoneyType == eProductPayMoneyType.SkinCoupon);

        static List<ProductPromotionElement> Pages() => Promotion!.Node.All<ProductPromotionElement>(hidden: false);
    }

    [Fact]
    public void TenBoxesBoughtWithGemsBringAnOfferThatThePlayerTakes()
    {
        Play.EnterLobbyAs(player =>
        {
            player.Account.Shop.Free1Ticket = 0;
            player.Credit(eGoodsType.Cash, 0, 200);
        });
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Gacha);
        Play.Tap("button2");
        Tap("BuyDetailGachaPopup/buyButton");
        Settle();
        CloseShop();
        Play.Until(() => Offer != null);
        Play.Tap("productPriceButton");
        Tap("okButton");
        Tap("confirmPurchase");
        Play.Until(() => Offer == null);
        // The 300 gems are the 200 credited above and the 100 the account had; the boxes take 180
        // and the offer brings 100, which leaves 220.
        Assert.Equal((20, 300 - 180 + 100),
            (ModelCenter.Inventory.GetInvenItem(eGoodsType.FreeGachaCoupon)!.count, (int)ModelCenter.Inventory.Cash));
    }

    [Fact]
    public void TheGiftDroneIsTakenOnceAndARefusalThanksForNothing()
    {
        var gift = Play.EnterLobby().Servers.Tables.Factors.AllUserGiftEventDroneIndex;
        Assert.True(Player.HasDrone(gift));
        Assert.False(Opens());

        // Only the client forgets the drone. The server still counts it as owned, so it refuses
        // the gift that the window now offers.
        Player.DroneList!.Drones!.Clear();
        Assert.True(Opens());
        Inject.Tap(Key.Escape);
        Play.Seconds(1);
        Play.Tap("takeGiftButton");
        Play.Until(() => Scenes.FindOne<DroneGiftWindow>() == null);
        // A refusal shows a notice instead of the result of a purchase, and the client's list
        // stays without the drone.
        Assert.False(DialogManager.Instance.shopResult.IsShown);
        Assert.True(Hand.Sees("CommonPopup"));
        Assert.False(Player.HasDrone(gift));

        bool Opens()
        {
            bool? isOpen = null;
            Lobby.OpenDroneGiftWindow(opened => isOpen = opened);
            // The callback must have run before the call returns; otherwise this throws.
            return isOpen!.Value;
        }
    }

    void CloseShop()
    {
        Play.Seconds(1);
        LeaveShop();
        Play.Seconds(1);
    }
}
