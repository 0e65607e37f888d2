/*
 * Runs the lobby's countdowns to the ends of events, shop offers, energy waits, seasons and daily
 * limits. Each Set method works out an end and hands it to Count, which makes the timer once,
 * keeps its first callback and only restarts it later. At the end a callback changes local state
 * or sends a request, and the answer usually leads back to the same Set method. StartDay sets the
 * daily group again at each midnight. An unknown end is either null, which leaves the timer as it
 * was, or DateTime.MaxValue, which keeps it running without a near end.
 */
using Brimzel.Design;
using Tolvan;

// The countdowns to all that runs out while the lobby is open. Each is null until it first has an end.
public sealed partial class LobbyTimers
{
    /// <summary>
    /// Seconds before the first mail request; each later one waits MAIL_REFRASH_DELAY after the
    /// answer before it.
    /// </summary>
    const float MAIL_REFRASH_DELAY_FIRST = 5;
    const float MAIL_REFRASH_DELAY = 360;
    /// <summary>
    /// Minutes between the end of a ranking season and the request for its reward.
    /// </summary>
    const int ScoreRewardMinutes = 30;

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
    public MultiTimer? dailyDroneBatteryTimer;
    public MultiTimer? dailyGemTimer;
    public MultiTimer? rirerFreeOpenedTimer;
    public MultiTimer? energyCountTimer;
    public MultiTimer? teamEnergyCountTimer;
    public MultiTimer? rouletteInfoTimer;
    /// <summary>
    /// Shared by SetBoostTimer and SetPeriodBoostTimer, so the last call that has an end decides
    /// when it runs out.
    /// </summary>
    public MultiTimer? boostTimer;
    public MultiTimer? challengeTimer;
    public MultiTimer? mailRefreshTimer;
    public MultiTimer? freeRewardTimer;
    public MultiTimer? adDateTimer;
    public MultiTimer? battleStarEventStartTimer;
    public MultiTimer? seasonQuestTimer;
    public MultiTimer? gameModeChallengeTimer;
    public MultiTimer? rankingTwoTimer;
    public MultiTimer? requestRankingTwoScoreRewardTimer;

    /// <summary>
    /// No callback is given, so the end itself does nothing; StartDay looks up the event again at
    /// midnight.
    /// </summary>
    public void SetEventContentsTimer() =>
        Count(ref eventContentsTimer, "Event Contents Timer", Running(eEventContentChangeType.EventPage)?.EndTime);

    public void SetEventShopTimer() =>
        Count(ref eventShopTimer, "Event Shop Timer", Running(eEventContentChangeType.EventShop)?.EndTime);

    public void SetGachaBoardTimer()
    {
        var end = GachaBoardScheduleData.Instance.GetCurrentData(Now)?.ScheduleEndTime;
        // The board is requested only while a schedule runs and nothing is held yet, so the daily
        // call does not fetch it again.
        if (Count(ref gachaBoardTimer, "GachaBoard Timer", end) && ModelCenter.GachaBoard.Info == null)
            ModelCenter.GachaBoard.RequestGachaBoardInfo(null);
    }

    public void SetMarbleEventTimer()
    {
        var end = MarbleScheduleData.Instance.GetCurrentData(Now)?.ScheduleEndTime;
        if (Count(ref marbleEventTimer, "Marble Event Timer", end) && ModelCenter.MarbleModel.Info == null)
            ModelCenter.MarbleModel.RequestEventMarbleInfo(null);
    }

    public void SetWeeklyEventTimer() => Count(ref weeklyEventTimer, "Weekly Event Shop Timer", EndOfWeeklyShop(),
        () => Restock(SetWeeklyEventTimer, Guide.CheckRefreshWeeklyEventShop));

    /// <summary>
    /// Ahead drops an end that has passed. Otherwise an answer that still carries the old date
    /// would start another request straight away.
    /// </summary>
    public void SetSpecialEventShopTimer() => Count(ref specialEventShopTimer, "Special Event Shop Timer",
        Ahead(Shop.specialEventShopMinTime), () => Restock(SetSpecialEventShopTimer));

    public void SetGroupPurchaseEventTimer() => Count(ref groupPurchaseEventTimer, "Group Purchase Event Shop Timer",
        Ahead(Shop.groupPurchaseEventShopMinTime), () =>
            Restock(SetGroupPurchaseEventTimer, Guide.CheckRefreshGroupPurchaseEventShop));

    public void SetBlackFridayShopTimer() => Count(ref blackFridayShopTimer, "Black Friday Shop Timer",
        Running(eEventContentChangeType.BlackFridaySchedule)?.EndTime, () => Restock(SetBlackFridayShopTimer));

    /// <summary>
    /// StartDay calls this method again, so the countdown renews itself for each following
    /// midnight.
    /// </summary>
    public void SetPassTheDayTimer() => Count(ref passTheDayTimer, "Pass The Day Timer", Midnight, StartDay);

    public void SetChristmasTimer()
    {
        var season = GameConfig.ChristmasDate;
        // Outside the season the end is null, Count returns false, and neither the decoration nor
        // the music starts.
        if (!Count(ref christmasTimer, "Christmas Timer", season.IsToday ? season.end : null, EndChristmas))
            return;

        Christmas.Raise(true);
        // StartDay comes here on each day of the season, so music that already plays is not queued
        // again.
        if (!SoundManager.Instance.isPlayChristmasBGM)
            SoundManager.Instance.ReservationBGM(eSound.ChristmasBGM1);
    }

    public void SetDailyDroneBatteryTimer() => Count(ref dailyDroneBatteryTimer, "Daily Drone Battery Timer",
        Ahead(Shop.GetCycleEndDate(ProductModel.dailyDroneBatteryProductID)),
        () => Restock(SetDailyDroneBatteryTimer, Guide.CheckDailyDroneBatteryProduct));

    public void SetDailyGemTimer() => Count(ref dailyGemTimer, "Daily Gem Timer",
        Ahead(Shop.GetCycleEndDate(ProductModel.dailyGemProductID)), () => Restock(SetDailyGemTimer, Guide.CheckDailyGemProduct));

    /// <summary>
    /// At the end the box is made free on the spot: the date becomes Now and the cycle 0, without a
    /// request.
    /// </summary>
    public void SetRirerFreeOpenedTimer() => Count(ref rirerFreeOpenedTimer, "Rirer Free Opened Timer",
        Player.rirerState.FreeOpenedDate, () => (Player.rirerState.FreeOpenedDate, Player.rirerState.FreeOpenedCycle) = (Now, 0));

    /// <summary>
    /// The next unit is due a fixed number of seconds after the last change of the stack, so
    /// RefillEnergy must renew that time before it calls this again.
    /// </summary>
    public void SetEnergyCountTimer() => Count(ref energyCountTimer, "Energy Count Timer",
        Player.rirerState.Energy1StackTime.AddSeconds(Factors.RegainEnergyUnitTime), RefillEnergy);

    public void SetTeamEnergyCountTimer() => Count(ref teamEnergyCountTimer, "Energy Count Timer",
        Player.rirerState.Energy1TeamStackTime.AddSeconds(Factors.RegainEnergyUnitTimeTeamMode), RefillTeamEnergy);

    public void SetRouletteInfoTimer()
    {
        var checkIn = ModelCenter.CheckIn;
        // Data of today lasts until midnight; data of another day is asked for at once. Without
        // any data nothing is done.
        if (checkIn.RouletteInfo?.DateDay.Date == Now.Date)
            Count(ref rouletteInfoTimer, "RouletteInfo Timer", Midnight, () => checkIn.RequestRouletteInfo(OnRouletteInfo));
        else if (checkIn.RouletteInfo != null)
            checkIn.RequestRouletteInfo(OnRouletteInfo);
    }

    public void SetBoostTimer() => Count(ref boostTimer, "Boost Timer", Player.BoostInfos.Min(EndOf), UpdateBoostTimer);

    /// <summary>
    /// The cast to a nullable date makes Min return null for an empty list, where a plain DateTime
    /// would throw.
    /// </summary>
    public void SetPeriodBoostTimer() =>
        Count(ref boostTimer, "Boost Timer", Player.PeriodBoostInfos.Min(boost => (DateTime?)boost.EndTime), UpdateBoostTimer);

    public void SetChallengeTimer() =>
        Count(ref challengeTimer, "Challenge Timer", Player.ChallengeList?.DailyEndDate, UpdateChallengeTimer);

    /// <summary>
    /// The next wait starts only when the answer has come, and also after a failed request, so one
    /// failure does not stop the mail checks.
    /// </summary>
    public void SetMailRefreshTimer(float seconds) => Count(ref mailRefreshTimer, "Mail Refresh Timer", Now.AddSeconds(seconds),
        () => WebManager.Instance.RequestMailList(Then(() => SetMailRefreshTimer(MAIL_REFRASH_DELAY))));

    public void SetFreeRewardTimer() => Count(ref freeRewardTimer, "FreeRewardTimer Timer", Midnight, SetFreeRewardTimer);

    /// <summary>
    /// The earliest limit decides; without adverts the countdown runs to midnight.
    /// </summary>
    public void SetADTimer() =>
        Count(ref adDateTimer, "AD Date Timer", Player.AdInfos.Min(views => (DateTime?)views.LimitDate) ?? Midnight, ResetAdverts);

    /// <summary>
    /// Without a change ahead it waits until DateTime.MaxValue. A failed request does not set the
    /// timer again.
    /// </summary>
    public void SetBattleStarEventStartTimer() => Count(ref battleStarEventStartTimer, "BattleStarEvent Start Timer",
        Ahead(NextBattleStarChange()) ?? DateTime.MaxValue,
        () => WebManager.Instance.RequestBattleStarEventInfo(Then(SetBattleStarEventStartTimer, onlyOnSuccess: true)));

    /// <summary>
    /// Counts to the start of the season after the current one, not to the current one's end.
    /// Without a next season, or with an unset start, no timer is started.
    /// </summary>
    public void SetSeasonQuestTimer() => Count(ref seasonQuestTimer, "SeasonQuest Timer",
        ModelCenter.SeasonQuest.QuestScheduleData is { } season
            && SeasonQuestScheduleData.Instance.NextSchedule(season.Id)?.ScheduledStartTime is { } start && start > DateTime.MinValue
            ? start
            : null,
        UpdateSeasonQuestTimer);

    public void SetGameModeChallengeTimer() => Count(ref gameModeChallengeTimer, "GameMode Challenge Timer",
        Player.GameModeChallengeSchedule?.ScheduledEndTime, RenewGameModeChallenge);

    public void SetRankingTwoTimer()
    {
        var league = ModelCenter.League;
        // The start of the next season takes precedence over the end of the present one.
        var change = league.rankingTwoSchedule_Next?.ScheduledStartTime ?? league.rankingTwoSchedule?.ScheduledEndTime;
        Count(ref rankingTwoTimer, "RankingTwo Timer", Ahead(change) ?? DateTime.MaxValue,
            () => ModelCenter.League.RequestRankingTwoList(Then(SetRankingTwoTimer)));
    }

    public void SetRequestRankingTwoScoreRewardTimer()
    {
        var league = ModelCenter.League;
        // While a season runs its own end counts, otherwise that of the previous season in the
        // last answer.
        var season = league.IsProcessRankingTwo
            ? league.rankingTwoSchedule
            : league.rankingTwoListRes?.RankingTwoPrevInfo?.RankingTwoSchedule;
        // A season that ends at 12:00 leads to the request at 12:30.
        Count(ref requestRankingTwoScoreRewardTimer, "Request RankingTwoScoreReward Timer",
            season?.ScheduledEndTime.AddMinutes(ScoreRewardMinutes), RequestScoreReward);
    }

    static EventContentsChange? Running(eEventContentChangeType type) => EventContentsChangeData.Instance.GetCurrentDataByType(type);

    /// <summary>
    /// Null for a missing end, a past end and one equal to Now, since a comparison with null is
    /// false.
    /// </summary>
    static DateTime? Ahead(DateTime? end) => end > Now ? end : null;

    /// <summary>
    /// A boost without a period or a data row gets DateTime.MaxValue, so it never hides the earlier
    /// end of another in Min.
    /// </summary>
    static DateTime? EndOf(BoostInfo boost) => boost.PeriodId != 0 && BoostData.Instance.GetData(boost.Id) is { } row
        ? BoostData.Instance.ConvertPeriodToDateTime((eBoostPeriod)row.ConsumeTypePeriod, boost.PeriodId)
        : DateTime.MaxValue;

    static DateTime? EndOfWeeklyShop()
    {
        var first = Shop.ListOnSale(eShopCategory.WeeklyEvent)
            .Select(product => product.productData)
            .MinBy(row => row?.SaleStartDate);
        // Also catches an empty sale list, and a cycle of 0, which would make the remainder below
        // divide by zero.
        if (first is not { SaleCycle: > 0 })
            return null;

        var days = Math.Abs((Now.Date - first.SaleStartDate.Date).Days);
        // With a start on 1 March, a cycle of 7 and today 11 March, 10 days have passed, the
        // remainder is 3, and the end is 4 days on, 15 March. On the 15th the remainder is 0 and a
        // full cycle of 7 days follows.
        return Now.Date.AddDays(first.SaleCycle - (days % first.SaleCycle));
    }

    static DateTime? NextBattleStarChange()
    {
        var (seasons, id) = (BattleStarEventScheduleData.Instance, Player.BattleStarEventInfo?.ScheduleId ?? 0);
        // Both bounds are strict. During a season its end is the next change; otherwise it is the
        // start of the following schedule, looked up with id 0 when the player has no event.
        return seasons.GetData(id) is { } season && season.ScheduledStartTime < Now && Now < season.ScheduledEndTime
            ? season.ScheduledEndTime
            : seasons.GetNextScheduleData(id)?.ScheduledStartTime;
    }

    /// <summary>Adds a unit of energy and answers whether there is room for more. Energy bought above the limit stays.</summary>
    static bool Refill(ref ushort count, ref DateTime since, int unit, int most)
    {
        (count, since) = ((ushort)Math.Max(count, Math.Min(count + unit, most)), Now);
        // With a limit of 10 and a unit of 5, a count of 8 becomes 10 and the answer is false; a
        // count of 12 stays 12.
        return count < most;
    }

    /// <summary>
    /// Does not restart the timer itself; StartSchedule binds both boost setters to
    /// Player.ChangeBoost for that.
    /// </summary>
    static void UpdateBoostTimer()
    {
        Player.UpdateBoostInfo();
        Player.UpdatePeriodBoostInfo();
    }

    static void UpdateChallengeTimer() => WebManager.Instance.RequestChallengeList(null);

    static void RequestScoreReward()
    {
        var league = ModelCenter.League;
        // Read at the end of the countdown, as the answer may have changed since it began. Without
        // a previous season there is nothing to ask for.
        if (league.rankingTwoListRes?.RankingTwoPrevInfo is not { } previous)
            return;

        if (previous.RankingTwoSchedule is { } season)
            league.RequestRankingTwoReward(season.Id, null);
        else
            league.RequestRankingTwoList(null);
    }

    /// <summary>Fetches the shop's goods, starts a timer afresh and renews a mark of the guide.</summary>
    void Restock(Action restart, Func<bool, bool>? checkGuide = null) => WebManager.Instance.RequestProductList(Then(() =>
    {
        // Runs after a failed request too, then with the goods already held. The timer is set
        // before the guide checks.
        restart();
        checkGuide?.Invoke(true);
    }));

    /// <summary>
    /// Called by StartSchedule and at each midnight, so that an event which begins today gets its
    /// timer without a new visit to the lobby.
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
        SetPassTheDayTimer();
    }

    void UpdateSeasonQuestTimer() => ModelCenter.SeasonQuest.RequestSeasonQuestInfo(Then(SetSeasonQuestTimer));

    void EndChristmas()
    {
        SoundManager.Instance.ReservationBGM(eSound.BGM6);
        Christmas.Raise(false);
    }

    void RefillEnergy()
    {
        var state = Player.rirerState;
        // Once the stack is full the countdown is not set again here.
        if (Refill(ref state.Energy1StackCnt, ref state.Energy1StackTime, Factors.RegainEnergyPerUnitTime, Factors.MaxEnergySave))
            SetEnergyCountTimer();
    }

    void RefillTeamEnergy()
    {
        var (state, unit) = (Player.rirerState, Factors.RegainEnergyPerUnitTimeTeamMode);
        if (Refill(ref state.Energy1TeamStackCnt, ref state.Energy1TeamStackTime, unit, Factors.MaxEnergySaveTeamMode))
            SetTeamEnergyCountTimer();
    }

    // An answer that is still of another day must not be asked for again and again.
    void OnRouletteInfo(bool succeeded)
    {
        // This callback does not pass through Then, so it must check for itself that the lobby
        // still exists.
        if (IsAlive && ModelCenter.CheckIn.RouletteInfo?.DateDay.Date == Now.Date)
            SetRouletteInfoTimer();
    }

    void ResetAdverts()
    {
        if (Player.AdInfos.Count == 0)
            return;

        // Only limits of today or earlier move on by a day and lose their count. This must come
        // before SetADTimer, which takes the earliest limit.
        foreach (var views in Player.AdInfos.Where(views => views.LimitDate.Date <= Now.Date))
            (views.LimitDate, views.Cnt) = (views.LimitDate.AddDays(1), 0);

        Guide.CheckDrone(notify: true);
        SetADTimer();
    }

    void RenewGameModeChallenge()
    {
        // Comes first because the setter reads the end from the player's schedule.
        Player.ResetGMChallengeModeDate();
        SetGameModeChallengeTimer();
    }
}
