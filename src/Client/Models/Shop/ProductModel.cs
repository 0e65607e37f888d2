using Brimzel.Design;
using Tolvan;
using TolvanGame;

/// <summary>The shop: what is on sale to this player, what has been bought, and the buying itself.</summary>
public sealed partial class ProductModel : IShopper
{
    public const int dailyDroneBatteryProductID = 9;
    public const int dailyGemProductID = 206;
    public const int SPECIAL_MAIN_PRODUCT_ID = 2008;
    public const int PACKAGE_MAIN_PRODUCT_ID = 40063;

    public Signal ChangeFree1Ticket { get; } = new();

    /// <summary>The player has opened all boxes of a purchase.</summary>
    public Signal BoxesClosed { get; } = new();

    /// <summary>A new product list has come.</summary>
    public Signal ChangeProducts { get; } = new();

    /// <summary>The server's last product list, which purchases patch until the next one.</summary>
    public ProductListRes? productListRes { get; private set; }

    /// <summary>The purchases of all players together.</summary>
    public ProductBuyCntTotalListRes? productBuyCntTotalListRes { get; set; }

    public ProductInfo? lastBuyProduct { get; private set; }

    // When each of these shops next changes its goods: null before the first product list, the maximum date for never.
    public DateTime? xCoinTpProductMinTime { get; private set; }
    public DateTime? dailyEventShopMinTime { get; private set; }
    public DateTime? weeklyEventShopMinTime { get; private set; }
    public DateTime? specialEventShopMinTime { get; private set; }
    public DateTime? groupPurchaseEventShopMinTime { get; private set; }

    public int Free1Ticket => productListRes?.Free1Ticket ?? 0;

    static ProductListData Products => ProductListData.Instance;
    static FactorREF Factors => FactorREFData.Instance.data;
    static PlayerModel Player => ModelCenter.Player;
    static DateTime Now => GameConfig.NowTime;

    /// <summary>Without a product list, nothing has been bought.</summary>
    ProductListRes Ledger => productListRes ?? new();

    public void SetProductList(ProductListRes res)
    {
        productListRes = res;
        ChangeFree1Ticket.Raise();

        var now = Now;
        var special = RowsOf(eShopCategory.SpecialEvent);
        var specialCycles = special.Exists(row => row.UserLimitCountForCycle != 0);
        xCoinTpProductMinTime = Earliest(RowsOf(eShopCategory.XCoin_TP).Select(row => SaleCycles.EndInXCoinShop(row, now)));
        dailyEventShopMinTime = Earliest(RowsOf(eShopCategory.DailyEvent).Select(CycleEnd));
        weeklyEventShopMinTime = Earliest(RowsOf(eShopCategory.WeeklyEvent).Select(row => SaleCycles.EndInWeeklyShop(row, now)));
        specialEventShopMinTime = Earliest(
            special.Select(row => specialCycles ? CycleEnd(row) : row.SaleEndDate).Where(IsAfterToday));
        groupPurchaseEventShopMinTime = Earliest(RowsOf(eShopCategory.GroupPurchaseEvent).Select(CycleEnd).Where(IsAfterToday));

        var guide = ModelCenter.Guide;
        guide.CheckRefreshDailyEventShop(notify: true);
        guide.CheckRefreshWeeklyEventShop(notify: true);
        guide.CheckRefreshGroupPurchaseEventShop(notify: true);
        guide.CheckDailyAdProducts();
        ChangeProducts.Raise();

        DateTime CycleEnd(ProductList row) => SaleCycles.End(row, now);
        bool IsAfterToday(DateTime end) => end.Date > now.Date;
        static DateTime Earliest(IEnumerable<DateTime> ends) => ends.DefaultIfEmpty(DateTime.MaxValue).Min();
    }

    /// <summary>The records of a category, or of all for <see cref="eShopCategory.None"/>, whether on sale or not.</summary>
    public List<ProductInfo> CreateProductInfoList(eShopCategory category) => RowsOf(category).ConvertAll(Describe);

    /// <summary>The records of a category that are on sale now, in their order.</summary>
    public List<ProductInfo> ListOnSale(eShopCategory category) =>
        [.. CreateProductInfoList(category).Where(product => !IsUnsoldProduct(product)).OrderBy(product => product.productOrder)];

    /// <summary>How often the player has bought a product and may buy it, and until when that count holds.</summary>
    /// <returns>A limit of 0 for a product without one.</returns>
    public (int Count, int Limit, DateTime End) GetPurchaseLimit(ProductList row)
    {
        var window = Ledger.WindowOf(row);
        var (count, limit, end) = (0, 0, row.SaleEndDate);
        if (SaleState.UsesCycle(row, window))
        {
            var history = Ledger.RunningCycle(row.Id, Now);
            (count, limit) = (history?.Cnt ?? 0, SaleState.CycleLimit(row, window));
            end = (eProductSaleType)row.SaleType is eProductSaleType.DailyBonus or eProductSaleType.SpecialCycle
                ? SaleCycles.End(row, Now)
                : history?.CycleLimitDate ?? row.SaleEndDate;
            if (window is not null && (end > window.EndTime || window.SaleCycleEndTime != 0))
                end = window.EndTime;
        }

        return row.UserTotalLimitCount > 0 ? (Ledger.BoughtInAll(row.Id), row.UserTotalLimitCount, end) : (count, limit, end);
    }

    /// <summary>Whether the product must not be offered now. Also settles whether its record is sold out.</summary>
    public bool IsUnsoldProduct(ProductInfo data)
    {
        if (data.productData is null)
            return false;

        var state = SaleState.Of(data.productData, Ledger, this, Now);
        data.isSoldout = state.IsSoldOut ?? data.isSoldout;
        return !state.IsListed;
    }

    public bool IsUnsoldProduct(ProductList row) => !SaleState.Of(row, Ledger, this, Now).IsListed;

    public bool IsSaleNow(int id) => Products.GetData(id) is { } row && !IsUnsoldProduct(row);

    public bool IsEventProduct(int id) => IsSaleNow(id);

    /// <summary>Removes what must not be offered now.</summary>
    public void ValidationProduct(ref List<ProductInfo> list) => list.RemoveAll(IsUnsoldProduct);

    /// <summary>Whether the product gives way to its twin, which the player can pay with coupons.</summary>
    public bool IsChangeProduct(int productId)
    {
        if (Products.GetData(productId) is not { } row || Products.GetData(row.ChangeProductId) is not { } twin)
            return false;

        return !IsUnsoldProduct(twin) && (eProductPayMoneyType)twin.PayMoneyType switch
        {
            eProductPayMoneyType.SkinCoupon => Utils.ValidationBuy(eGoodsType.SkinCoupon, 1),
            eProductPayMoneyType.FreeGachaCoupon => Utils.ValidationBuy(eGoodsType.FreeGachaCoupon, Math.Max(row.GachaCardCount, 1)),
            _ => false,
        };
    }

    public DateTime GetCycleStartDate(int productId) => CycleDate(productId, SaleCycles.Start, DateTime.MinValue);

    public DateTime GetCycleEndDate(int productId) => CycleDate(productId, SaleCycles.End, DateTime.MinValue);

    public DateTime GetCycleEndDateFromXCoinTP(int productId) => CycleDate(productId, SaleCycles.EndInXCoinShop, DateTime.MaxValue);

    public DateTime GetCycleEndDateFromWeeklyEventShop(int productId) =>
        CycleDate(productId, SaleCycles.EndInWeeklyShop, DateTime.MaxValue);

    bool IShopper.OwnsEquipment(int equipmentId) => ModelCenter.Inventory.GetEquipmentModel(equipmentId) is not null;

    bool IShopper.OwnsForGood(eGoodsType type, int id) => OwnsForGood(type, id);

    bool IShopper.CanBeOffered(ProductList product) => (eProductPayMoneyType)product.PayMoneyType == eProductPayMoneyType.Real
        ? FindStoreProduct(product) is not null
        : !LobbyState.IsFreeProduct(product.Id) || LobbyState.CountdownOf(product.Id) is not null;

    int? IShopper.SoldToAll(int productId) => productBuyCntTotalListRes?.GetServerTotalProductBuyCnts(productId)?.Cnt;

    static bool OwnsForGood(eGoodsType type, int id) => type switch
    {
        eGoodsType.Drone => Player.HasDrone(id),
        eGoodsType.Skin => ModelCenter.Inventory.SkinModelList.Exists(skin => skin.skinData?.Id == id),
        eGoodsType.SkinSet => ModelCenter.Inventory.SkinSetDic.ContainsKey(id),
        eGoodsType.EquipCostume => ModelCenter.Inventory.GetInvenItem(type, id) is { count: > 0 }
            || (GearCostumeData.Instance.GetData(id) is { } costume
                && (ModelCenter.Inventory.GetEquipmentModel(costume.EqiupmentId)?.HaveCostume & costume.CostumeId) > 0),
        _ => false,
    };

    static DateTime CycleDate(int productId, Func<ProductList, DateTime, DateTime> date, DateTime withoutRow) =>
        Products.GetData(productId) is { } row ? date(row, Now) : withoutRow;

    /// <summary>The rows of a category. A product's coupon twin is shown in its place or not at all.</summary>
    List<ProductList> RowsOf(eShopCategory category)
    {
        var rows = Products.GetAllDataByCategory(category);
        foreach (var row in rows.FindAll(row => row.ChangeProductId != 0))
        {
            if (rows.Find(twin => twin.Id == row.ChangeProductId) is not { } twin)
                continue;

            rows.Remove(twin);
            if (IsChangeProduct(row.Id) && rows.IndexOf(row) is >= 0 and var place)
                rows[place] = twin;
        }

        return rows;
    }

    ProductInfo Describe(ProductList row)
    {
        var (count, limit, end) = GetPurchaseLimit(row);
        var isPackage = Products.GetGoodsInfos(row).Count > 1;
        var isOneItem = !isPackage && (eGoodsType)row.Product1Type == eGoodsType.Equip;
        return new ProductInfo(row)
        {
            amountOfStock = Math.Max(limit - count, 0),
            limitDate = end,
            isLock = row.SaleLimitUserLevel > Player.Level,
            isPackage = isPackage,
            equipmentData = isOneItem ? EquipmentData.Instance.GetData(row.Product1ReferenceId) : null,
            isSoldout = true,
        };
    }
}
