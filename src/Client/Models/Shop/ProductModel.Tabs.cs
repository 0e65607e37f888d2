using Brimzel.Design;
using Tolvan;

// What particular tabs, banners and markers ask of the shop.
public partial class ProductModel
{
    // Up to these a player counts as new.
    const int NewPlayerVipGrade = 2;
    const int NewPlayerLevel = 8;
    const eLeague NewPlayerLeague = eLeague.Junior3;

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

    static bool CostsVideoNext(ProductDailyInfo offer)
    {
        var steps = ProductDailyConditionData.Instance.GetData(offer.PdcId);
        var payment = offer.BuyCnt switch
        {
            0 => steps?.Step1MoneyType,
            1 => steps?.Step2MoneyType,
            2 => steps?.Step3MoneyType,
            _ => null,
        };
        return (eProductPayMoneyType?)payment == eProductPayMoneyType.Ad;
    }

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
