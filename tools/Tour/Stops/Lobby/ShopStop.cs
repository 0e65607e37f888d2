/*
 * Enter stocks the account, and Visit then shoots the shops in separate scenes. Only
 * ShootAfterPurchases really buys, and it takes just the free goods; Buy merely opens the purchase
 * popup of a product and closes it again. Each scene clears away what it opened, so that the next
 * one starts with nothing in front of the lobby.
 */
using Brimzel.Shop;
using Tolvan;

namespace Tour;

/// <summary>Every tab of the four shops, and the popups in which a player buys.</summary>
sealed class ShopStop : LobbyStop
{
    protected override void Enter() => play.EnterLobbyAs(player =>
    {
        // Plenty of each currency, so that the purchase popups are seen by a player who has money.
        foreach (var money in (eGoodsType[])[eGoodsType.Gold, eGoodsType.Cash, eGoodsType.XCoin])
            player.Credit(money, 0, 12_000);
        player.Credit(eGoodsType.FreeGachaCoupon, 0, 2_000);
        (player.Account.Mileage.Mileage, player.Account.Mileage.Rewarded) = (190, 1);

        // The two smallest piles of gems are bought.
        player.Account.Shop.ProductBuyTotalHistoryInfos = [new() { ProductId = 201, Cnt = 1 }, new() { ProductId = 202, Cnt = 1 }];

        // Of the day's offers the first three are new, and the others on their way.
        foreach (var (index, offer) in player.Account.Shop.ProductDailyInfos!.Index().Skip(3))
            player.Credit(eGoodsType.Equip, offer.EquipId, index * index * 3 - 26);
    });

    protected override void Visit()
    {
        ShootAfterPurchases();
        // Goes through the shops in the order of their enum values, calling GoThrough once for
        // each.
        Array.ForEach(Enum.GetValues<eShopType>(), GoThrough);
        ShootPromotion();
        ShootPasses();
        ShootOffers();
    }

    void GoThrough(eShopType shop)
    {
        LobbySceneUIController.Instance.OpenShopPopup(shop);
        play.Seconds(0.5);
        // Tabs that are empty or not offered are passed over, so the set of pictures follows the
        // product data.
        foreach (var tab in ShopTab.All.Where(tab => tab.Shop == shop && tab.Products().Count > 0 && tab.IsOffered))
        {
            LobbySceneUIController.Instance.OpenShopPopup(shop, tab.Category);
            Look($"{tab.Index}");
            if (tab.Category == eShopCategory.Gacha)
            {
                // This tab has inner tabs of its own, and one more of them is shot before the
                // purchase popup.
                Scenes.FindOne<GachaTab>()!.tabController.SetTab(2);
                Look("Gacha-guaranteed");
            }

            Buy(tab);
        }

        if (shop == eShopType.XCoin)
        {
            // The loop has shot only the first product of this tab that can be bought. This call
            // insists on a single skin, and the name "skin" keeps the picture apart from the tab's
            // own.
            Buy(ShopTab.Of(eShopCategory.XCoin_Skin)!, product => product.productData!.Product1Type == (short)eGoodsType.Skin, "skin");
            LobbySceneUIController.Instance.ShownShop!.OnClickHelpTPRirerButton();
            Look("chances");
        }

        LobbySceneUIController.Instance.ShownShop!.CloseAtOnce();
        play.Seconds(0.5);
    }

    void ShootPromotion()
    {
        LobbySceneUIController.Instance.homeWindow.OpenProductPromotionPopup(null, null);
        Look("promotion");
        Inject.Tap(Key.Escape);
        play.Seconds(0.5);
    }

    void ShootPasses()
    {
        var scrim = Stage.Dim();
        ProductInfo?[] passes = [ModelCenter.Product.BattlePassProductInfo, ModelCenter.Product.BattlePass2ProductInfo];
        // OfType drops a pass that is null, and the index is counted after that. Two passes stand
        // at x = -200 and 200, and one alone at -200.
        foreach (var (index, pass) in passes.OfType<ProductInfo>().Index())
        {
            var card = Node.Spawn(nameof(BattlePassProduct), DialogManager.Instance.popupParents);
            card.Position = new Vector3(index * 400 - 200, 0, 0);
            card.Get<BattlePassProduct>()!.SetProduct(pass);
        }

        Look("passes");
        // The cards were spawned by hand and belong to no window, so they and the scrim must be
        // destroyed here or they would cover the offers.
        Scenes.FindAll<BattlePassProduct>().ForEach(card => card.Node.Destroy());
        scrim.Destroy();
    }

    void ShootOffers()
    {
        foreach (var offer in PopupProductData.Instance.Rows.Where(offer => offer.Id is 2 or 5 or 6 or 7))
        {
            DialogManager.Instance.OpenSpecialOfferPopup(offer.Id);
            // The picture is named after the exposure type and not the id, so two offers of one
            // type would share a name.
            Look($"offer-{(ePopupProductExposureType)offer.ExposureType}");
            play.AnswerDialogs();
        }

        // The same popup given several offers at once.
        DialogManager.Instance.OpenSpecialOfferPopup([1, 2, 6, 7]);
        Look("offers");
        play.AnswerDialogs();
    }

    /// <summary>What is taken waits or is sold out, and what lies ahead is locked.</summary>
    void ShootAfterPurchases()
    {
        LobbySceneUIController.Instance.OpenShopPopup(eShopType.Common, eShopCategory.Goods);
        play.Seconds(1);
        // FindAll makes a list of its own, so buying inside the loop cannot disturb what is being
        // walked through.
        var free = ModelCenter.Product.ListOnSale(eShopCategory.Goods).FindAll(product => product.payMoneyType == eProductPayMoneyType.Free);
        foreach (var product in free)
        {
            ModelCenter.Product.BuyProduct(product, ModelCenter.Product.ResultBuy);
            play.Seconds(2);
            // A purchase may bring up dialogs, and they have to be gone before the next one.
            play.AnswerDialogs();
        }

        Look("taken");
        LobbySceneUIController.Instance.ShownShop!.GoTo(eShopType.Common, eShopCategory.Special);
        play.Seconds(1);
        Scenes.FindOne<TabController>()!.shopItemScrollView.Amount = 1;
        Look("locked");
        LobbySceneUIController.Instance.ShownShop!.CloseAtOnce();
        play.Seconds(0.5);
    }

    /// <summary>
    /// Shoots the popup for the first product that is neither sold out nor locked, and does nothing
    /// if there is none.
    /// </summary>
    void Buy(ShopTab tab, Predicate<ProductInfo>? which = null, string? name = null)
    {
        var window = LobbySceneUIController.Instance.ShownShop!;
        // Without a predicate the call yields null, and null != false is true, so the product
        // passes. Only a predicate that returns false rejects it.
        var product = tab.Products().Find(product => !product.isSoldout && !product.isLock && which?.Invoke(product) != false);
        if (product is null)
            return;

        // The product is told its category before the popup that shows it opens.
        product.shopCategory = tab.Category;
        if (tab.Category == eShopCategory.Gacha)
            window.OpenBuyDetailRirerEventPopup(product);
        else
            window.OpenBuyDetailPopup(product);

        // The tab's index gives names such as "3-buying", and a given name gives "skin-buying".
        Look($"{name ?? $"{tab.Index}"}-buying");
        // The last child is the popup just opened; closing it leaves the shop itself open for the
        // next tab.
        window.childrenWindows[^1].CloseAtOnce();
    }
}
