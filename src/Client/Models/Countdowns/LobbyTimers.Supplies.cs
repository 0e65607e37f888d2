/*
 * Times what comes back or runs out by waiting, and renews it when the wait is over. Each Set
 * method passes an end to Count, whose callback either changes the player's state here or sends a
 * request. The timers keep going because the callback, the answer or a signal of the player's
 * leads back to the Set method. The shop's daily items go through Restock, so they are timed anew
 * from the fetched goods.
 */
using Tolvan;

namespace Client;

// The countdowns to what the player gets or loses by waiting: energy, free boxes, adverts, mail, boosts.
public sealed partial class LobbyTimers
{
    const float MAIL_REFRASH_DELAY_FIRST = 5;
    const float MAIL_REFRASH_DELAY = 360;

    public MultiTimer? dailyDroneBatteryTimer;
    public MultiTimer? dailyGemTimer;
    public MultiTimer? rirerFreeOpenedTimer;
    public MultiTimer? energyCountTimer;
    public MultiTimer? teamEnergyCountTimer;
    public MultiTimer? rouletteInfoTimer;
    public MultiTimer? boostTimer;
    public MultiTimer? mailRefreshTimer;
    public MultiTimer? freeRewardTimer;
    public MultiTimer? adDateTimer;

    /// <summary>
    /// Ahead turns a passed cycle end into null, so an old date in the answer cannot cause request
    /// after request.
    /// </summary>
    public void SetDailyDroneBatteryTimer() => Count(ref dailyDroneBatteryTimer, "Daily Drone Battery Timer",
        Ahead(Shop.GetCycleEndDate(ProductModel.dailyDroneBatteryProductID)),
        () => Restock(SetDailyDroneBatteryTimer, Guide.CheckDailyDroneBatteryProduct));

    public void SetDailyGemTimer() => Count(ref dailyGemTimer, "Daily Gem Timer",
        Ahead(Shop.GetCycleEndDate(ProductModel.dailyGemProductID)), () => Restock(SetDailyGemTimer, Guide.CheckDailyGemProduct));

    public void SetRirerFreeOpenedTimer() => Count(ref rirerFreeOpenedTimer, "Rirer Free Opened Timer",
        Player.rirerState.FreeOpenedDate, () => (Player.rirerState.FreeOpenedDate, Player.rirerState.FreeOpenedCycle) = (Now, 0));

    /// <summary>
    /// Counts from the time of the last stack change, which RefillEnergy brings up to date before
    /// it calls back.
    /// </summary>
    public void SetEnergyCountTimer() => Count(ref energyCountTimer, "Energy Count Timer",
        Player.rirerState.Energy1StackTime.AddSeconds(Factors.RegainEnergyUnitTime),
        () => RefillEnergy(isTeam: false, SetEnergyCountTimer));

    public void SetTeamEnergyCountTimer() => Count(ref teamEnergyCountTimer, "Energy Count Timer",
        Player.rirerState.Energy1TeamStackTime.AddSeconds(Factors.RegainEnergyUnitTimeTeamMode),
        () => RefillEnergy(isTeam: true, SetTeamEnergyCountTimer));

    public void SetRouletteInfoTimer()
    {
        var checkIn = ModelCenter.CheckIn;
        // Today's info is kept until midnight, older info is replaced at once, and missing info is
        // not requested here.
        if (checkIn.RouletteInfo?.DateDay.Date == Now.Date)
            Count(ref rouletteInfoTimer, "RouletteInfo Timer", Midnight, () => checkIn.RequestRouletteInfo(OnRouletteInfo));
        else if (checkIn.RouletteInfo != null)
            checkIn.RequestRouletteInfo(OnRouletteInfo);
    }

    // It shares its countdown with the next: whichever is set last looks after both.
    public void SetBoostTimer()
    {
        // Must come before the list is read, so that a dropped boost does not set the end.
        Player.DropWeekendBoosts();
        Count(ref boostTimer, "Boost Timer", Player.BoostInfos.Min(EndOf), UpdateBoostTimer);
    }

    /// <summary>
    /// The nullable cast gives null for an empty list, and Count then leaves the shared timer as it
    /// is.
    /// </summary>
    public void SetPeriodBoostTimer() =>
        Count(ref boostTimer, "Boost Timer", Player.PeriodBoostInfos.Min(boost => (DateTime?)boost.EndTime), UpdateBoostTimer);

    public void SetMailRefreshTimer(float seconds) => Count(ref mailRefreshTimer, "Mail Refresh Timer", Now.AddSeconds(seconds),
        () => WebManager.Instance.RequestMailList(Then(() => SetMailRefreshTimer(MAIL_REFRASH_DELAY))));

    public void SetFreeRewardTimer() => Count(ref freeRewardTimer, "FreeRewardTimer Timer", Midnight, SetFreeRewardTimer);

    public void SetADTimer() =>
        Count(ref adDateTimer, "AD Date Timer", Player.AdInfos.Min(views => (DateTime?)views.LimitDate) ?? Midnight, ResetAdverts);

    /// <summary>
    /// DateTime.MaxValue stands for no end, so Min prefers any boost that has one.
    /// </summary>
    static DateTime? EndOf(BoostInfo boost) => boost.PeriodId != 0 && BoostData.Instance.GetData(boost.Id) is { } row
        ? BoostData.Instance.ConvertPeriodToDateTime((eBoostPeriod)row.ConsumeTypePeriod, boost.PeriodId)
        : DateTime.MaxValue;

    /// <summary>Adds what has come by now, as the server does, and counts on while there is room for more.</summary>
    static void RefillEnergy(bool isTeam, Action countOn)
    {
        var stack = new EnergyStack(Player.rirerState, Factors, isTeam);
        stack.Regain(Now);
        // Read after Regain. A full stack ends the cycle, as countOn is what starts the next wait.
        if (stack.Count < stack.Max)
            countOn();
    }

    static void UpdateBoostTimer()
    {
        Player.UpdateBoostInfo();
        Player.UpdatePeriodBoostInfo();
    }

    // An answer that is still of another day must not be asked for again and again.
    void OnRouletteInfo(bool succeeded)
    {
        // The callback is passed without Then, so IsAlive is checked here.
        if (IsAlive && ModelCenter.CheckIn.RouletteInfo?.DateDay.Date == Now.Date)
            SetRouletteInfoTimer();
    }

    void ResetAdverts()
    {
        if (Player.AdInfos.Count == 0)
            return;

        // A limit on 5 March moves to 6 March once the 5th begins, and its count returns to 0.
        foreach (var views in Player.AdInfos.Where(views => views.LimitDate.Date <= Now.Date))
            (views.LimitDate, views.Cnt) = (views.LimitDate.AddDays(1), 0);

        Guide.CheckDrone(notify: true);
        // Raised after the limits have moved: StartSchedule ties this signal to SetADTimer, which
        // then counts to the new earliest limit.
        Player.ChangeAdInfos.Raise();
    }
}
