using Brimzel.Design;
using Tolvan;

// What particular tabs, banners and markers ask of the shop, and the passes of the battle-star event.
public partial class ProductModel
{
    // Up to these a player counts as new.
    const int NewPlayerVipGrade = 2;
    const int NewPlayerLevel = 8;
    const eLeague NewPlayerLeague = eLeague.Junior3;

    ProductInfo? epicPass;
    ProductInfo? royalPass;
    ProductInfo? passPackage;

    /// <summary>Whether a shop's main product has been bought.</summary>
    public enum eBuyMainProduct
    {
        NoneData = 0,
        FirstBuy = 1,
        DontBuy = 2,
    }

    public int CurrentEpicPassProductId { get; private set; }
    public int CurrentRoyalPassProductId { get; private set; }

    /// <summary>0 when the season has no product with both passes.</summary>
    public int CurrentPassPackageProductId { get; private set; }

    public ProductInfo? BattlePassProductInfo => MadeOnFirstUse(ref epicPass);
    public ProductInfo? BattlePass2ProductInfo => MadeOnFirstUse(ref royalPass);
    public ProductInfo? PackagePassProductInfo => MadeOnFirstUse(ref passPackage);

    static BattleStarEventSchedule? PassSeason =>
        Player.BattleStarEventInfo is { } info ? BattleStarEventScheduleData.Instance.GetData(info.ScheduleId) : null;

    static bool OwnsEpicPass => Player.BattleStarEventInfo?.IsBattlePass == true;
    static bool OwnsRoyalPass => Player.BattleStarEventInfo?.IsBattlePass2 == true;

    bool IsNewPlayer =>
        (VipInfo?.vipGrade?.Id ?? 0) <= NewPlayerVipGrade && Player.Level <= NewPlayerLevel
            && ModelCenter.League.League <= NewPlayerLeague;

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

    public List<ProductInfo> GetPromotionProduct() => GetLoginPackageProductInfoList().FindAll(product => !product.isLock);

    public bool CheckDailyDroneBatteryProduct() => FindIn(eShopCategory.Goods, dailyDroneBatteryProductID)?.amountOfStock > 0;

    public bool CheckDailyGemProduct() => FindIn(eShopCategory.GoldGem, dailyGemProductID)?.amountOfStock > 0;

    /// <summary>Whether something in the category can still be had for a video.</summary>
    public bool CheckRemainADProductCount(eShopCategory category) => category switch
    {
        eShopCategory.Daily => productListRes?.ProductDailyInfos?.Exists(CostsVideoNext) == true,
        eShopCategory.Goods => Player.GetAdCount(eAdType.DroneBattery) < Factors.AdDroneMaxViewCount,
        _ => false,
    };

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

    /// <summary>Makes the records of the running season's passes. Each has a stock of 1 for as long as it can be bought.</summary>
    public void MakeBattlePassProductInfo()
    {
        if (PassSeason is not { } season)
            return;

        (CurrentEpicPassProductId, CurrentRoyalPassProductId) = (season.BattlePassProductId, season.BattlePassProductId2);
        var package = Products.GetAllDataByCategory(eShopCategory.None).Find(IsPassPackage);
        CurrentPassPackageProductId = package?.Id ?? 0;

        passPackage = Pass(package, OwnsEpicPass || OwnsRoyalPass);
        epicPass = Pass(Products.GetData(CurrentEpicPassProductId), OwnsEpicPass);
        royalPass = Pass(Products.GetData(CurrentRoyalPassProductId), OwnsRoyalPass);

        ProductInfo? Pass(ProductList? row, bool isOwned) =>
            row is null ? null : new ProductInfo(row) { limitDate = EndOfPassSale(season), amountOfStock = isOwned ? 0 : 1 };
    }

    public bool IsBattlePassProduct(int productId) => productId != 0
        && (productId == CurrentEpicPassProductId || productId == CurrentRoyalPassProductId
            || productId == CurrentPassPackageProductId);

    public bool IsBuyBattlePassPossibleTime() => PassSeason is { } season && EndOfPassSale(season) >= Now;

    /// <summary>Makes the passes' records when they are missing. Nothing can be wrong with them.</summary>
    public bool ValidationBattlePass()
    {
        MadeOnFirstUse(ref epicPass);
        return true;
    }

    static DateTime EndOfPassSale(BattleStarEventSchedule season) =>
        season.ScheduledRewardTime.AddHours(-Factors.BattlestareventBattlepassImpossibletime);

    static bool CostsVideoNext(ProductDailyInfo offer) => ProductDailyConditionData.Instance.GetData(offer.PdcId) is { } steps
        && (byte)eProductPayMoneyType.Ad == offer.BuyCnt switch
        {
            0 => steps.Step1MoneyType,
            1 => steps.Step2MoneyType,
            2 => steps.Step3MoneyType,
            _ => 0,
        };

    ProductInfo? MadeOnFirstUse(ref ProductInfo? pass)
    {
        if (pass is null)
            MakeBattlePassProductInfo();

        return pass;
    }

    ProductInfo? FindIn(eShopCategory category, int productId) =>
        RowsOf(category).Find(row => row.Id == productId) is { } row ? Describe(row) : null;

    bool IsPassPackage(ProductList row) =>
        row is { Product1Type: (short)eGoodsType.BattleStarEventPass, Product2Type: (short)eGoodsType.BattleStarEventPass }
        && row.Id != CurrentEpicPassProductId && row.Id != CurrentRoyalPassProductId && row.SaleEndDate > Now
        && Products.GetGoodsInfos(row).Select(goods => (eBattlePassType)goods.Id).ToHashSet()
            .IsSupersetOf([eBattlePassType.EpicPass, eBattlePassType.RoyalPass]);

    /// <summary>A player without a pass is offered both at once, one who has one the other.</summary>
    bool IsPassWorthOffering(int productId) =>
        IsBuyBattlePassPossibleTime() && (Ledger.IsInspection || (OwnsEpicPass, OwnsRoyalPass) switch
        {
            (false, false) => productId == CurrentPassPackageProductId,
            (false, true) => productId == CurrentEpicPassProductId,
            (true, false) => productId == CurrentRoyalPassProductId,
            _ => false,
        });

    bool IsSoldElsewhere(eGoodsType type, int id, int ownProductId)
    {
        var twinId = Products.GetData(ownProductId)?.ChangeProductId;
        var other = Products.GetAllDataByCategory(eShopCategory.None).Find(row =>
            row.Id != ownProductId && row.Id != twinId
                && Products.GetGoodsInfos(row).Exists(goods => goods.Type == type && goods.Id == id));
        return other is not null && !IsUnsoldProduct(other);
    }
}
