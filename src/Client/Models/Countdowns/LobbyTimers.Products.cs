/*
 * Follows what the player may collect by waiting: package deliveries, two free shop products, the
 * daily goods and one refresh of shop products. One endless timer serves all packages, and each of
 * its ticks passes through TickPackages to a UserBuffTimer per package, held in dicUserBuffTimer.
 * The shop timers instead run to a date from the shop's last answer and act on the guide or fetch
 * the goods again when they end. Enable methods may be called again after new data, while the
 * Destroy methods drop the timers.
 */
using Tolvan;

namespace Client;

// The countdowns to what the player may collect: the deliveries of packages, free products and the shop's daily goods.
public sealed partial class LobbyTimers
{
    public MultiTimer? userBuffTimer;
    public MultiTimer? shopFree1ProductTimer;
    public MultiTimer? shopFree2ProductTimer;
    public MultiTimer? shopDailyRefreshTimer;
    public MultiTimer? xCoinRefreshTPTimer;

    /// <summary>By the package's index; null once the lobby is being left.</summary>
    public Dictionary<long, UserBuffTimer>? dicUserBuffTimer { get; private set; } = [];

    /// <summary>
    /// Reads the player's packages directly, so it answers without a running timer. A date equal to
    /// Now counts as due, and an empty list gives false.
    /// </summary>
    public static bool HaveCanGetDailyBonus() => Player.PeriodPackageInfos.Any(package => package.AbleDate <= Now);

    public static bool IsCanRefreshDailyProduct() => Guide.CheckDailyProductDate.isNew;

    /// <summary>
    /// A comparison with null is false, so a product without a countdown does not count as free.
    /// </summary>
    public bool HaveFreeProduct() =>
        shopFree1ProductTimer?.RemainTime <= TimeSpan.Zero || shopFree2ProductTimer?.RemainTime <= TimeSpan.Zero;

    public void EnableDailyBonusTimer()
    {
        // DestroyDailyBonusTimer leaves null here, so a late call cannot start the countdown
        // again.
        if (dicUserBuffTimer == null)
            return;

        // The dictionary is built anew so that packages no longer listed fall out. Known watchers
        // are carried over because they remember whether the guide was already told.
        var known = dicUserBuffTimer;
        dicUserBuffTimer = [];
        foreach (var package in Player.PeriodPackageInfos)
        {
            var watcher = dicUserBuffTimer[package.Idx] = known.GetValueOrDefault(package.Idx) ?? new UserBuffTimer(package);
            watcher.SetData(package);
        }

        // The end is DateTime.MaxValue because only the ticks matter. Count then returns true and
        // has set the timer.
        if (dicUserBuffTimer.Count == 0)
            Destroy(ref userBuffTimer);
        else if (Count(ref userBuffTimer, "UserBuff", DateTime.MaxValue))
            userBuffTimer!.OnChangedTime.Add(TickPackages);
    }

    /// <summary>
    /// TickPackages calls this inside its loop, which current .NET allows for Dictionary.Remove but
    /// not for adding.
    /// </summary>
    public void CheckPeriodPackage(UserBuffTimer ended)
    {
        dicUserBuffTimer?.Remove(ended.periodPackageInfo.Idx);
        Guide.CheckPeriodPackage();
    }

    public void DestroyDailyBonusTimer()
    {
        // The timer goes first, as its tick expects the dictionary to be there.
        Destroy(ref userBuffTimer);
        dicUserBuffTimer = null;
    }

    public void EnableProductTimer()
    {
        Count(ref shopFree1ProductTimer, "ShopFree1Product Timer", FreeAgain(Factors.ShopFree1Productid), UpdateCheckFreeProduct);
        Count(ref shopFree2ProductTimer, "ShopFree2Product Timer", FreeAgain(Factors.ShopFree2Productid), UpdateCheckFreeProduct);
    }

    public void DestroyShopFreeProductTimer()
    {
        Destroy(ref shopFree1ProductTimer);
        Destroy(ref shopFree2ProductTimer);
    }

    public void EnableDailyRefreshTimer()
    {
        if (Shop.productListRes?.DailyLimitDate is not { } limit || limit == DateTime.MinValue)
            return;

        var seen = Guide.CheckDailyProductDate;
        // A limit not seen before means new goods. With the same limit isNew keeps its stored
        // value.
        if (seen.dailyLimitDate != limit)
        {
            (seen.dailyLimitDate, seen.isNew) = (limit, true);
            Guide.SaveCheckDailyProductDate();
        }

        Count(ref shopDailyRefreshTimer, "ShopDailyProduct Timer", seen.dailyLimitDate, UpdateCheckDailyProduct);
    }

    public void DestroyShopDailyProductTimer() => Destroy(ref shopDailyRefreshTimer);

    public void EnableXCoinRefreshTPTimer()
    {
        if (Count(ref xCoinRefreshTPTimer, "XCoin Refresh TP Timer", Shop.xCoinTpProductMinTime, EndXCoinRefreshTPTimer))
            Guide.CheckXCoinTPProductRefresh(notify: true);
    }

    public void EndXCoinRefreshTPTimer() => Restock(EnableXCoinRefreshTPTimer, Guide.CheckXCoinTPProductRefresh);

    static void UpdateCheckFreeProduct() => Guide.CheckFreeProduct();

    static void UpdateCheckDailyProduct()
    {
        // Marks the goods as new without asking the server, and saves that before the guide
        // checks.
        Guide.CheckDailyProductDate.isNew = true;
        Guide.SaveCheckDailyProductDate();
        Guide.CheckDailyProduct(notify: true);
    }

    /// <summary>
    /// Null unless the product is available and has a real date. DateTime.MinValue, the default for
    /// a missing entry, counts as none.
    /// </summary>
    static DateTime? FreeAgain(int productId) => ProductListData.Instance.GetData(productId) is { Available: 1 }
        && Shop.productListRes?.FreeBuyProductIdDates?.GetValueOrDefault(productId) is { } date && date != DateTime.MinValue
        ? date
        : null;

    static void Destroy(ref MultiTimer? timer)
    {
        if (timer is { IsAlive: true })
            timer.Remove();

        // Clearing the caller's field makes Count create a new timer next time.
        timer = null;
    }

    void TickPackages()
    {
        foreach (var watcher in dicUserBuffTimer!.Values)
        {
            // Runs before the end is checked, so a delivery that falls due on the last tick is
            // still announced.
            watcher.OnChangedTime();
            if (watcher.remainEndTime <= TimeSpan.Zero)
                CheckPeriodPackage(watcher);
        }
    }

    /// <summary>Watches one package of the player's, and tells the guide once when its delivery has become due.</summary>
    public sealed class UserBuffTimer(PeriodPackageInfo package)
    {
        DateTime ableTime = package.AbleDate;
        DateTime endTime = package.EndDate;
        bool _isReceiveBonus;

        public PeriodPackageInfo periodPackageInfo { get; private set; } = package;

        public TimeSpan remainAbleTime => Utils.RemainTime(ableTime);

        public TimeSpan remainEndTime => Utils.RemainTime(endTime);

        public void SetData(PeriodPackageInfo info)
        {
            // _isReceiveBonus is left alone, so the next tick compares the new date with the old
            // state.
            periodPackageInfo = info;
            SetAbleTime(info.AbleDate);
            SetEndTime(info.EndDate);
        }

        public void SetAbleTime(DateTime date) => ableTime = date;

        public void SetEndTime(DateTime date) => endTime = date;

        public void OnChangedTime()
        {
            // Only the change to due is announced: with 1 second left nothing happens, at 0 the
            // guide is told, and at -1 wasDue stops it. A package already due on its first tick is
            // announced too.
            var wasDue = _isReceiveBonus;
            _isReceiveBonus = remainAbleTime <= TimeSpan.Zero;
            if (wasDue || !_isReceiveBonus)
                return;

            Guide.CheckDailyBonus(notify: true);
            Guide.CheckUserBuff(notify: true);
        }
    }
}
