// When each marker of the shop shows.
public partial class GuideModel
{
    public Signal<GuideMark> OnGuideFreeProduct { get; } = new();
    public Signal<GuideMark> OnGuideRefreshDailyProduct { get; } = new();
    public Signal<GuideMark> OnGuideRefreshDailyDroneBattery { get; } = new();
    public Signal<GuideMark> OnGuideRefreshDailyGem { get; } = new();
    public Signal<GuideMark> OnGuideRefreshDailyEventShop { get; } = new();
    public Signal<GuideMark> OnGuideRefreshWeeklyEventShop { get; } = new();
    public Signal<GuideMark> OnGuideRefreshGroupPurchaseEventShop { get; } = new();
    public Signal<GuideMark> OnGuideShopCommon { get; } = new();
    public Signal<GuideMark> OnGuideXcoinRefreshTP { get; } = new();
    public Signal<GuideMark> OnGuideShopFree1Ticket { get; } = new();

    static ProductModel Shop => ModelCenter.Product;

    /// <summary>
    /// Notifies at each call. The count is 1 even without a free product, so listeners have to go
    /// by IsActive.
    /// </summary>
    public bool CheckFreeProduct() => Report(notify: true, OnGuideFreeProduct, new(1, LobbyState.HasFreeProduct)).IsActive;

    public bool CheckDailyProduct(bool notify) =>
        Report(notify, OnGuideRefreshDailyProduct, new(1, CheckDailyProductDate.isNew), mark =>
        {
            // The line is set by force, so it moves to the top at each notified check and is
            // active just when the products are new.
            SetGuideHelper(eGuideHelperType.ShopDaily_Refresh, 1, isSet: true, mark.IsActive);
            // Runs after the line above, so a reminder of remaining videos is placed over that of
            // the refresh.
            CheckDailyAdProducts();
        }).IsActive;

    public bool CheckDailyDroneBatteryProduct(bool notify)
    {
        // Both are needed: the product is there, and the date kept for the goods tab is not
        // today's. Noting that date again puts the marker out until midnight.
        var isActive = Shop.CheckDailyDroneBatteryProduct() && ModelCenter.Etc.CheckGoodsTabDate.Date != Today;
        return Report(notify, OnGuideRefreshDailyDroneBattery, new(1, isActive)).IsActive;
    }

    public bool CheckDailyGemProduct(bool notify)
    {
        // Follows the same rule as the drone battery, but with the date of the gold and gem tab,
        // so the two markers go out independently.
        var isActive = Shop.CheckDailyGemProduct() && ModelCenter.Etc.CheckGoldGemTabDate.Date != Today;
        return Report(notify, OnGuideRefreshDailyGem, new(1, isActive)).IsActive;
    }

    /// <summary>
    /// Shows while the products' time is later than the last check-in. Equal times leave it dark.
    /// </summary>
    public bool CheckXCoinTPProductRefresh(bool notify) =>
        Report(notify, OnGuideXcoinRefreshTP, new(0, Shop.xCoinTpProductMinTime > CheckInXCoinTPTime)).IsActive;

    /// <summary>
    /// While the event is closed or sells nothing, the result is false and no signal is raised,
    /// even with notify.
    /// </summary>
    public bool CheckRefreshDailyEventShop(bool notify) => IsOpen(eEventContentChangeType.EventShop, eShopCategory.DailyEvent)
        && Report(notify, OnGuideRefreshDailyEventShop, new(0, Shop.dailyEventShopMinTime > CheckInDailyEventShop)).IsActive;

    public bool CheckRefreshWeeklyEventShop(bool notify) => IsOpen(eEventContentChangeType.EventShop, eShopCategory.WeeklyEvent)
        && Report(notify, OnGuideRefreshWeeklyEventShop, new(0, Shop.weeklyEventShopMinTime > CheckInWeeklyEventShop)).IsActive;

    /// <summary>
    /// Works like the daily and weekly checks, but hangs on the group purchase event instead of the
    /// event shop.
    /// </summary>
    public bool CheckRefreshGroupPurchaseEventShop(bool notify) =>
        IsOpen(eEventContentChangeType.GroupPurchaseEvent, eShopCategory.GroupPurchaseEvent)
        && Report(notify, OnGuideRefreshGroupPurchaseEventShop,
            new(0, Shop.groupPurchaseEventShopMinTime > CheckInGroupPurchaseEventShop)).IsActive;

    /// <summary>
    /// Before the product list has arrived there is nothing to count, so the signal and the helper
    /// are left alone. Later the line is woken at each notified check for as long as the marker
    /// shows.
    /// </summary>
    public bool CheckShopFree1Ticket(bool notify) => Shop.productListRes is not null
        && Report(notify, OnGuideShopFree1Ticket, GuideMark.Counting(Shop.Free1Ticket),
            mark => Remind(eGuideHelperType.ShopFree1Ticket, mark.IsActive)).IsActive;

    /// <summary>Whether one of the shop's two main products has never been bought.</summary>
    public bool CheckShopCommon()
    {
        // One unbought product is enough; the second category is asked only when the first gives
        // no hit.
        var isActive = Shop.IsFirstBuyMainProduct(eShopCategory.Special) == ProductModel.eBuyMainProduct.DontBuy
            || Shop.IsFirstBuyMainProduct(eShopCategory.Package) == ProductModel.eBuyMainProduct.DontBuy;
        return Report(notify: true, OnGuideShopCommon, new(0, isActive)).IsActive;
    }

    /// <summary>
    /// Can be run without the refresh check, to renew just this line. With videos left it is woken
    /// again at each call, even after the player has followed it.
    /// </summary>
    internal void CheckDailyAdProducts() =>
        Remind(eGuideHelperType.ShopDaily_Ad, Shop.CheckRemainADProductCount(eShopCategory.Daily));

    /// <summary>
    /// A running event alone is not enough; at least one product of the category has to be on sale,
    /// or the marker would lead to an empty shop.
    /// </summary>
    static bool IsOpen(eEventContentChangeType eventType, eShopCategory category) =>
        EventContentsChangeData.Instance.GetCurrentDataByType(eventType) is not null && Shop.ListOnSale(category).Count > 0;
}
