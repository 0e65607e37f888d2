/*
 * Sets the countdowns by handing Count a timer field by reference, a name and an end time, which
 * is null when nothing is running. Some also pass a handler for the end, through which the shops
 * are restocked and Christmas is closed. The day's own countdown ends in StartDay, which looks the
 * schedules up again and then sets itself for the next midnight.
 */
using Brimzel.Design;

namespace Client;

// The countdowns to the ends of what the whole game celebrates: festivals and their shops, the day itself, Christmas.
public sealed partial class LobbyTimers
{
    public MultiTimer? eventContentsTimer;
    public MultiTimer? eventShopTimer;
    public MultiTimer? gachaBoardTimer;
    public MultiTimer? marbleEventTimer;
    public MultiTimer? weeklyEventTimer;
    public MultiTimer? specialEventShopTimer;
    public MultiTimer? groupPurchaseEventTimer;
    public MultiTimer? blackFridayShopTimer;
    public MultiTimer? passTheDayTimer;
    public MultiTimer? christmasTimer;

    public void SetEventContentsTimer() =>
        Count(ref eventContentsTimer, "Event Contents Timer", Running(eEventContentChangeType.EventPage)?.EndTime);

    public void SetEventShopTimer() =>
        Count(ref eventShopTimer, "Event Shop Timer", Running(eEventContentChangeType.EventShop)?.EndTime);

    public void SetGachaBoardTimer()
    {
        var end = GachaBoardScheduleData.Instance.GetCurrentData(Now)?.ScheduleEndTime;
        // The board is requested only while its countdown runs and no info is held, so setting the
        // timer again each day does not ask for it twice.
        if (Count(ref gachaBoardTimer, "GachaBoard Timer", end) && ModelCenter.GachaBoard.Info == null)
            ModelCenter.GachaBoard.RequestGachaBoardInfo(null);
    }

    public void SetMarbleEventTimer()
    {
        var end = MarbleScheduleData.Instance.GetCurrentData(Now)?.ScheduleEndTime;
        if (Count(ref marbleEventTimer, "Marble Event Timer", end) && ModelCenter.MarbleModel.Info == null)
            ModelCenter.MarbleModel.RequestEventMarbleInfo(null);
    }

    /// <summary>
    /// Restock is handed this same method, so that the end can be worked out afresh for the next
    /// cycle.
    /// </summary>
    public void SetWeeklyEventTimer() => Count(ref weeklyEventTimer, "Weekly Event Shop Timer", EndOfWeeklyShop(),
        () => Restock(SetWeeklyEventTimer, Guide.CheckRefreshWeeklyEventShop));

    public void SetSpecialEventShopTimer() => Count(ref specialEventShopTimer, "Special Event Shop Timer",
        Ahead(Shop.specialEventShopMinTime), () => Restock(SetSpecialEventShopTimer));

    public void SetGroupPurchaseEventTimer() => Count(ref groupPurchaseEventTimer, "Group Purchase Event Shop Timer",
        Ahead(Shop.groupPurchaseEventShopMinTime), () =>
            Restock(SetGroupPurchaseEventTimer, Guide.CheckRefreshGroupPurchaseEventShop));

    public void SetBlackFridayShopTimer() => Count(ref blackFridayShopTimer, "Black Friday Shop Timer",
        Running(eEventContentChangeType.BlackFridaySchedule)?.EndTime, () => Restock(SetBlackFridayShopTimer));

    public void SetPassTheDayTimer() => Count(ref passTheDayTimer, "Pass The Day Timer", Midnight, StartDay);

    public void SetChristmasTimer()
    {
        var season = GameConfig.ChristmasDate;
        // Out of season the end is null, and a false answer from Count leaves both signal and
        // music alone.
        if (!Count(ref christmasTimer, "Christmas Timer", season.IsToday ? season.end : null, EndChristmas))
            return;

        // StartDay comes through here too, so listeners can hear true again on each day of the
        // season.
        Christmas.Raise(true);
        if (!SoundManager.Instance.isPlayChristmasBGM)
            SoundManager.Instance.ReservationBGM(eSound.ChristmasBGM1);
    }

    static EventContentsChange? Running(eEventContentChangeType type) => EventContentsChangeData.Instance.GetCurrentDataByType(type);

    static DateTime? EndOfWeeklyShop()
    {
        // Products without a row give a null date, which MinBy passes over; an empty list gives
        // null.
        var first = Shop.ListOnSale(eShopCategory.WeeklyEvent)
            .Select(product => product.productData)
            .MinBy(row => row?.SaleStartDate);
        // This also keeps a cycle of zero away from the remainder below.
        if (first is not { SaleCycle: > 0 })
            return null;

        var days = Math.Abs((Now.Date - first.SaleStartDate.Date).Days);
        // The remainder runs from 0 to one less than the cycle, so the end is a midnight after
        // today. With a cycle of 7 and a start 10 days ago, 10 % 7 is 3 and the shop ends in 4
        // days; on day 7 a full cycle of 7 begins.
        return Now.Date.AddDays(first.SaleCycle - (days % first.SaleCycle));
    }

    /// <summary>
    /// The event page, event shop, gacha board and marble countdowns have no end handler of their
    /// own and rely on this to find their next schedule.
    /// </summary>
    void StartDay()
    {
        SetEventContentsTimer();
        SetGachaBoardTimer();
        SetMarbleEventTimer();
        SetEventShopTimer();
        SetWeeklyEventTimer();
        SetSpecialEventShopTimer();
        SetBlackFridayShopTimer();
        SetChristmasTimer();
        // Without this the chain would stop after one midnight.
        SetPassTheDayTimer();
    }

    void EndChristmas()
    {
        SoundManager.Instance.ReservationBGM(eSound.BGM6);
        Christmas.Raise(false);
    }
}
