using Brimzel.Design;
using Tolvan;

// What particular tabs, banners and markers ask of the shop.
public partial class ProductModel
{
    // Up to these a player counts as new.
    const int NewPlayerVipGrade = 2;
    const int NewPlayerLevel = 8;
    const eLeague NewPlayerLeague = eLeague.Junior3;

    static readonly int[] LuckyPacks = [1014, 1015, 1514, 1515, 1130, 1131, 1132, 1133];

    /// <summary>Whether a shop's main product has been bought.</summary>
    public enum eBuyMainProduct
    {
        NoneData = 0,
        FirstBuy = 1,
        DontBuy = 2,
    }

    bool IsNewPlayer => (VipInfo?.vipGrade?.Id ?? 0) <= NewPlayerVipGrade
        && Player.Level <= NewPlayerLevel
        && ModelCenter.League.League <= NewPlayerLeague;

    /// <summary>
    /// The special offers, the pass that is worth offering, and what the server displays today. Of the level packages only the next.
    /// </summary>
    public List<ProductInfo> GetSpecialProductInfoList()
    {
        var products = CreateProductInfoList(eShopCategory.Special).FindAll(product =>
            !IsBattlePassProduct(product.productId) && product.productSaleType != eProductSaleType.SpecialDisplay);
        products.AddRange(((ProductInfo?[])[PackagePassProductInfo, BattlePassProductInfo, BattlePass2ProductInfo]).OfType<ProductInfo>()
            .Where(pass => IsPassWorthOffering(pass.productId)));
        products.AddRange(Ledger.ProductSpecialInfos?.Select(Describe).OfType<ProductInfo>() ?? []);

        var next = products.Where(IsOpenLevelPackage).MinBy(package => package.productData!.SaleLimitUserLevel);
        if (next is not null && !Ledger.IsInspection)
            products.RemoveAll(package => package.productData!.SaleLimitUserLevel > 0 && package != next);

        ValidationProduct(ref products);
        foreach (var offer in products.Where(product => product.productSaleType == eProductSaleType.SpecialDisplay))
            offer.isSoldout |= offer.amountOfStock < 1;

        return [.. products.OrderBy(product => product.productOrder)];

        static bool IsOpenLevelPackage(ProductInfo product) =>
            product is { productData.SaleLimitUserLevel: > 0, amountOfStock: > 0 };
    }

    /// <summary>The day's offers of training points, in the order of the server.</summary>
    public List<ProductInfo> GetDailyProductInfoList() =>
        [.. Ledger.ProductDailyInfos?.Where(offer => offer.EquipId != 0).Select(Describe) ?? []];

    /// <summary>
    /// The boxes on sale in the groups that share a page of the shop, each with its smaller draw first. What is on sale for a time
    /// comes before all others, and the lucky packs before the rest.
    /// </summary>
    public List<List<ProductInfo>> GetGachaGroups()
    {
        var groups = ListOnSale(eShopCategory.Gacha).GroupBy(box => box.productData!.NameKey2)
            .Select(group => group.OrderBy(box => box.productData!.GachaCardCount).ToList())
            .OrderBy(group => group[0].productData!.SaleDateDisplay)
            .ThenBy(group => group[0].productId)
            .ToList();
        MoveForward(IsLuckyPack);
        MoveForward(group => group[0].productData!.SaleCycle != 0);
        return groups;

        // One by one, so that the last of them ends up first.
        void MoveForward(Predicate<List<ProductInfo>> which)
        {
            var chosen = groups.FindAll(which);
            groups.RemoveAll(which);
            groups.InsertRange(0, Enumerable.Reverse(chosen));
        }
    }

    public static bool IsLuckyPack(List<ProductInfo> group) => LuckyPacks.Contains(group[0].productId);

    /// <summary>The ordinary packages, and of those bound to a level only the next.</summary>
    public List<ProductInfo> GetPackageProductInfoList()
    {
        var packages = ListOnSale(eShopCategory.Package);
        if (Ledger.IsInspection)
            return packages;

        var next = packages.Where(package => LevelOf(package) > 0).MinBy(LevelOf);
        return packages.FindAll(package => LevelOf(package) <= 0 || package == next);

        static short LevelOf(ProductInfo package) => package.productData!.SaleLimitUserLevel;
    }

    public List<ProductInfo> GetLoginPackageProductInfoList() =>
        ListOnSale(eShopCategory.None).FindAll(product => (eLoginPackagePopup)product.productData!.LoginPackagePopup switch
        {
            eLoginPackagePopup.Common_Show => true,
            eLoginPackagePopup.NewUser_Show =>
                IsNewPlayer && (!IsBattlePassProduct(product.productId) || IsPassWorthOffering(product.productId)),
            _ => false,
        });

    /// <summary>What the player can buy of them now: a shelf may keep a card that is sold out, an offer may not.</summary>
    public List<ProductInfo> GetPromotionProduct() =>
        GetLoginPackageProductInfoList().FindAll(product => product is { isLock: false, isSoldout: false });

    public bool CheckDailyDroneBatteryProduct() => FindIn(eShopCategory.Goods, dailyDroneBatteryProductID)?.amountOfStock > 0;

    public bool CheckDailyGemProduct() => FindIn(eShopCategory.GoldGem, dailyGemProductID)?.amountOfStock > 0;

    /// <summary>Whether something in the category can still be had for a video.</summary>
    public bool CheckRemainADProductCount(eShopCategory category) => category switch
    {
        eShopCategory.Daily => productListRes?.ProductDailyInfos?.Exists(CostsVideoNext) == true,
        eShopCategory.Goods => Player.GetAdCount(eAdType.DroneBattery) < Factors.AdDroneMaxViewCount,
        _ => false,
    };

    /// <summary>What the day's first purchase from the group brings; null once it has been had.</summary>
    public Reward? GroupPurchaseBonus => !HasGroupPurchaseBonus
        && EventContentsChangeData.Instance.GetCurrentDataByType(eEventContentChangeType.GroupPurchaseEvent) is { } bonus
            ? RewardData.Instance.GetData(bonus.ReferenceValue1)
            : null;

    public bool HasGroupPurchaseBonus => Player.EventChangeProductBuyBonusInfo.LimitDate1.Date > GameConfig.NowTime.Date;

    /// <summary>The gems that new daily offers cost now; -1 without a price list.</summary>
    public int GetDailyRefreshPrice() => ProductDailyRenewCostData.Instance.Rows is { Count: > 0 } costs
        ? costs[Math.Clamp(Ledger.DailyReplaceCnt, 0, costs.Count - 1)].CashCost
        : -1;

    /// <summary>Whether the set, or else the skin, is on sale in another product than its own.</summary>
    public bool IsSaleSkinProductInShop(Skin? skin, SkinSet? skinSet) => skinSet is not null
        ? IsSoldElsewhere(eGoodsType.SkinSet, skinSet.Id, skinSet.ProductId)
        : skin is not null && IsSoldElsewhere(eGoodsType.Skin, skin.Id, skin.ProductId);

    public eBuyMainProduct IsFirstBuyMainProduct(eShopCategory category)
    {
        var main = category switch
        {
            eShopCategory.Package => FindIn(category, PACKAGE_MAIN_PRODUCT_ID),
            eShopCategory.Special => FindIn(category, SPECIAL_MAIN_PRODUCT_ID),
            _ => null,
        };
        if (main is null || IsUnsoldProduct(main))
            return eBuyMainProduct.NoneData;

        return main.IsFirstBuyRecord ? eBuyMainProduct.FirstBuy : eBuyMainProduct.DontBuy;
    }

    static bool CostsVideoNext(ProductDailyInfo offer) =>
        offer.BuyCnt < DailyOffer.Purchases && NextStep(offer).Money == eProductPayMoneyType.Ad;

    static (eProductPayMoneyType Money, int Price, int Points) NextStep(ProductDailyInfo offer) =>
        ProductDailyConditionData.Instance.GetData(offer.PdcId) is { } steps ? DailyOffer.NextStep(steps, offer.BuyCnt) : default;

    static ProductInfo Describe(ProductDailyInfo offer)
    {
        var (money, price, points) = NextStep(offer);
        return new ProductInfo
        {
            productSaleType = eProductSaleType.DailyTP,
            equipId = offer.EquipId,
            equipCnt = (ushort)points,
            equipmentData = EquipmentData.Instance.GetData(offer.EquipId),
            payMoneyType = money,
            price = price,
            amountOfStock = Math.Max(0, DailyOffer.Purchases - offer.BuyCnt),
            isSoldout = offer.BuyCnt >= DailyOffer.Purchases,
        };
    }

    /// <summary>A place of the special display; null for a product that this client does not know.</summary>
    static ProductInfo? Describe(ProductSpecialInfo offer) => Products.GetData(offer.ProductId) is not { } row ? null : new ProductInfo(row)
    {
        productSaleType = eProductSaleType.SpecialDisplay,
        slot = offer.Slot,
        amountOfStock = offer.AmountOfStock,
        limitDate = offer.LimitDate,
        isLock = row.SaleLimitUserLevel > Player.Level,
    };

    ProductInfo? FindIn(eShopCategory category, int productId) =>
        RowsOf(category).Find(row => row.Id == productId) is { } row ? Describe(row) : null;

    bool IsSoldElsewhere(eGoodsType type, int id, int ownProductId)
    {
        var twinId = Products.GetData(ownProductId)?.ChangeProductId;
        var other = Products.GetAllDataByCategory(eShopCategory.None)
            .Find(row => row.Id != ownProductId && row.Id != twinId && Grants(row));
        return other is not null && !IsUnsoldProduct(other);

        bool Grants(ProductList row) => Products.GetGoodsInfos(row).Exists(goods => goods.Type == type && goods.Id == id);
    }
}
