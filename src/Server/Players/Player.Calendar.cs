using Brimzel.Design;

namespace Server;

// What the passing of time does to an account. A record that belongs to a schedule is renewed when it is asked for.
public sealed partial class Player
{
    const int DaysOfWeekBoard = 7;

    /// <summary>The pass season that runs or still pays.</summary>
    public BattleStarEventSchedule? PassSeason => Tables.BattleStarEventSchedule.GetScheduleFromDate(Now);

    /// <summary>Null between two seasons.</summary>
    public BattleStarEventInfo? RunningPass()
    {
        if (PassSeason is not { } season)
            return null;

        // With a wrong date, a pass may have been put aside before its season was over.
        var passes = Account.Lapsed.Passes.ConvertAll(entry => entry.Record).Append(Account.Pass);
        foreach (var ended in passes.Where(pass => pass.ScheduleId < season.Id))
            MailUntakenSteps(ended);

        return Account.Pass = Resume(Account.Pass, Account.Lapsed.Passes, pass => pass.ScheduleId - season.Id)
            ?? new BattleStarEventInfo { ScheduleId = season.Id };
    }

    /// <summary>
    /// What a pass that has ended still owes: the steps that were reached and never taken. They count as taken if the season comes
    /// back with the right date.
    /// </summary>
    void MailUntakenSteps(BattleStarEventInfo pass)
    {
        var reached = Tables.BattleStarEventReward.GetDataListFromScheduleID(pass.ScheduleId)
            .LastOrDefault(step => step.RewardBattleStarCondition <= pass.WinPoint)?.RewardStep ?? 0;

        Mail(eMailType.BattleStarEventStepUpFree, Owed(eBattlePassType.None));
        foreach (var lane in PassLanes.Paid.Where(lane => PassLanes.IsBought(pass, lane)))
            Mail(eMailType.BattleStarEventStepUpPass, Owed(lane));

        pass.RewardedStep = Math.Max(pass.RewardedStep, reached);

        List<GoodsInfo> Owed(eBattlePassType lane) =>
            Goods.Merge(PassLanes.GoodsOf(Tables, pass, lane, pass.RewardedStep, reached));
    }

    public SeasonQuestInfo RunningSeasonQuest()
    {
        if (Tables.SeasonQuestSchedule.Rows.LastOrDefault(season => season.ScheduledStartTime <= Now) is not { } season)
            return Account.SeasonQuest;

        return Account.SeasonQuest =
            Resume(Account.SeasonQuest, Account.Lapsed.SeasonQuests, quest => quest.SeasonId - season.Id) ?? new SeasonQuestInfo
            {
                SeasonId = season.Id,
                Id = Tables.SeasonQuest.GetAllData(season.SeasonQuestSet).MinBy(quest => quest.Order)?.Id ?? 0,
            };
    }

    /// <summary>The player's part in the ranking season; null between two seasons.</summary>
    public RankingRecord? RunningRanking()
    {
        if (Tables.RankingDates.GetCurrentData(Now) is not { } season)
            return null;

        Account.Rankings.RemoveAll(record => record.SeasonId != season.Id && record.Info.BattleCnt == 0);
        var record = Account.Rankings.FindOrAdd(
            record => record.SeasonId == season.Id, () => new RankingRecord { SeasonId = season.Id, SetTime = Now });

        // The first battle fixes the league in which the season is rewarded.
        if (record.Info.BattleCnt == 0)
            record.Info.League = Account.League.League;

        return record;
    }

    public EventContentsChange? RunningEvent(eEventContentChangeType type) =>
        Tables.EventContentsChange.GetCurrentDataByType(type, Now);

    /// <summary>Offers a check-in board to somebody who has been away for long, unless another one still runs.</summary>
    public void WelcomeBack()
    {
        const byte AfterAWeek = 2;
        const byte AfterAMonth = 3;

        var board = (Now - Account.LastSeen).TotalDays switch
        {
            >= 28 => AfterAMonth,
            >= 7 => AfterAWeek,
            _ => 0,
        };
        var isChecking = Now < Info.CheckInRewardlimitTime && Info.CheckInRewardDay < DaysOfWeekBoard;
        if (!isChecking && Tables.CheckInReward.GetData(board) is { } row)
        {
            (Info.CheckInRewardId, Info.CheckInRewardDay, Info.CheckInRewardedDate) = ((byte)row.Id, 0, default);
            Info.CheckInRewardlimitTime = Now.Date.AddDays(row.LimitDays);
        }
    }

    /// <summary>Puts a record aside unless its period runs, and returns the one whose period does; null when there is none yet.</summary>
    /// <param name="timeOf">Below 0 for a record whose period is over, above 0 for one whose period lies ahead.</param>
    public T? Resume<T>(T record, List<Lapsed<T>> lapsed, Func<T, int> timeOf) where T : class
    {
        List<T> held = [record];
        SortOut(held, lapsed, timeOf);
        return held.FirstOrDefault();
    }

    /// <summary>Brings the account up to now; runs whenever it is opened.</summary>
    internal void Roll()
    {
        // Mail that came, or was put back, while the clock was behind is no older for that.
        if (Account.DaysAhead.RemoveAll(day => day <= Now.Date) > 0)
            Account.Mails.ForEach(mail => mail.RecvDate = Now);

        var oldestMail = Now.AddDays(-Factors.MailStoragePeriod);
        SortOut(Account.Mails, Account.Lapsed.Mails,
            mail => mail.RecvDate < oldestMail && mail.MailType != (sbyte)eMailType.ProductBuy ? -1 : 0);
        SortOut(Account.Packages, Account.Lapsed.Packages, package => package.EndDate <= Now ? -1 : 0);
        SortOut(Account.Boosts, Account.Lapsed.Boosts,
            boost => Tables.Boost.GetData(boost.Id) is { } row ? boost.PeriodId - PeriodOf(row) : -1);

        if (Account.Day > Now.Date)
            ForgetTheFuture();

        if (Account.Day < Now.Date)
            BeginDay();

        BringFirstDrone();
        Stack(isTeam: false).Regain(Now);
        Stack(isTeam: true).Regain(Now);

        // Older accounts hold the way down from a league as a count below 0.
        Account.League.DemotionPoint = Math.Abs(Account.League.DemotionPoint);

        // And rare items from when they still came at level 1.
        foreach (var item in Account.Equipment)
            item.Lv = short.Max(item.Lv, (short)(Tables.Equipment.GetData(item.Id)?.TrainingStartLevel ?? 0));

        Account.PeriodBoosts.RemoveAll(boost => boost.EndTime <= Now);
        Account.Shop.ProductBuyCycleHistoryInfos?.RemoveAll(history => history.CycleLimitDate <= Now);
        Account.Shop.GoodsExchangeCycleHistoryInfos?.RemoveAll(history => history.CycleLimitDate <= Now);
    }

    /// <summary>
    /// Leaves in a list what has its time now. Since the date may be wrong, what has run out is kept until the account has been
    /// opened on as many further days as mail lasts.
    /// </summary>
    void SortOut<T>(List<T> held, List<Lapsed<T>> lapsed, Func<T, int> timeOf)
    {
        var all = lapsed.Concat(held.Select(record => new Lapsed<T>(record, Account.DaysPlayed)))
            .ToLookup(entry => Math.Sign(timeOf(entry.Record)));
        held.Clear();
        held.AddRange(all[0].Select(entry => entry.Record));
        lapsed.Clear();
        lapsed.AddRange(all[1]);
        lapsed.AddRange(all[-1].Where(entry => Account.DaysPlayed < entry.Since + Factors.MailStoragePeriod));
    }

    /// <summary>
    /// The machine's clock was ahead for a while. What the player did then must not keep him from doing it again until that day
    /// comes.
    /// </summary>
    void ForgetTheFuture()
    {
        var yesterday = Now.Date.AddDays(-1);
        Account.DaysAhead.Add(Account.Day);
        Account.Day = yesterday;
        Account.Mails.ForEach(mail => PutBack(ref mail.RecvDate, Now));
        Account.Packages.ForEach(package => PutBack(ref package.AbleDate, Now));
        PutBack(ref Account.MonthlyCheck.RecvDate, yesterday);
        PutBack(ref Info.CheckInRewardedDate, yesterday);
        PutBack(ref Account.AddInfo.PersonalCheckInRewardedDate, yesterday);
        PutBack(ref Info.ChallengeDailyReplaceTime, yesterday);
        PutBack(ref Stack(isTeam: false).LastRegain, Now);
        PutBack(ref Stack(isTeam: true).LastRegain, Now);
        PutBack(ref Account.Shop.ProductArenaLimitDate, Now);
        Account.Shop.FreeBuyProductIdDates?.Clear();
        Account.Shop.ProductBuyCycleHistoryInfos?.Clear();
        Account.Shop.GoodsExchangeCycleHistoryInfos?.Clear();
        Account.PurchaseBonusEvent = new();
        Account.PeriodBoosts.Clear();

        static void PutBack(ref DateTime time, DateTime latest) => time = time < latest ? time : latest;
    }

    /// <summary>Everybody owns the first drone, and has it along until he chooses another.</summary>
    void BringFirstDrone()
    {
        if (OwnsDrone(GameConstants.DRONEID_BASIC))
            return;

        Credit(eGoodsType.Drone, GameConstants.DRONEID_BASIC, 1);
        if (Info.SelDroneId == 0)
            Info.SelDroneId = GameConstants.DRONEID_BASIC;
    }

    void BeginDay()
    {
        Account.Day = Now.Date;
        Account.DaysPlayed++;
        Account.Challenges = DailyChallenges.Deal(this);
        Account.HasChallengePrize = false;
        ShopShelves.BeginDay(this);

        Account.Adverts.Clear();
        (Account.Boxes.FreeOpenedDate, Account.Boxes.FreeOpenedCycle) = (Now.Date, 0);
        (Account.Roulette.DateDay, Account.Roulette.CntFree, Account.Roulette.CntAd) = (Now.Date, 0, 0);
        Account.GiftsSent.Clear();
        Account.GiftsReceived = 0;

        Info.BattleRewardGoldDate = Now.Date;
        Info.BattleRewardGold = Info.TeamBattleRewardGold = Info.BattleRewardEnergy1 = 0;
        (Info.GMChallengeDate, Info.GMChallengeCnt) = (Now.Date, 0);

        var arena = Account.Arena;
        arena.DayDate = Now.Date;
        arena.DayRewardSingle = arena.DayGoldSingle = arena.DayBattleCntSingle = arena.DayWinCntSingle = 0;
        Account.BoxBonusEvent.CheckLimitDate(Now);
        Account.RankEvent.CheckLimitDate(Now);
        Account.MonsterEvent.CheckLimitDate(Now);

        if (Account.WeekendStart != GameConstants.WeekendStart(Now))
            BeginWeekend();

        if (GameConstants.IsWeekend(Now))
        {
            BoostWeekend(ePeriodBoostType.BattleEnergy1Plus, Tables.House.WeekendEnergyRate);
            BoostWeekend(ePeriodBoostType.BattleGoldPlus, Tables.House.WeekendGoldRate);
        }
    }

    void BeginWeekend()
    {
        var start = GameConstants.WeekendStart(Now);
        var boosts = Account.Boosts.FindAll(boost => Tables.Boost.GetData(boost.Id)?.ConsumeTypePeriod == (byte)eBoostPeriod.WBZ);
        Account.Boosts.RemoveAll(boosts.Contains);

        var weekend = Resume(new WeekendRecord(Account.WeekendStart, Account.Weekend, boosts), Account.Lapsed.Weekends,
            weekend => weekend.Start.CompareTo(start)) ?? new WeekendRecord(start, new(), []);
        (Account.WeekendStart, Account.Weekend) = (weekend.Start, weekend.Counters);
        Account.Boosts.AddRange(weekend.Boosts);
    }

    /// <summary>Raises what battles pay until the weekend is over.</summary>
    void BoostWeekend(ePeriodBoostType type, float rate)
    {
        var end = GameConstants.WeekendEnd(Now);
        Account.PeriodBoosts.FindOrAdd(
            boost => boost.BoostType == (byte)type && boost.EndTime == end,
            () => new PeriodBoostInfo { BoostType = (byte)type, Rate = rate, EndTime = end });
    }

    /// <summary>The period to which a boost granted now is bound; 0 for one that is used up by charges.</summary>
    short PeriodOf(Boost boost) => (eBoostPeriod)boost.ConsumeTypePeriod switch
    {
        eBoostPeriod.BattleStarEvent => PassSeason?.Id ?? 0,
        eBoostPeriod.Season => Tables.Season.Rows.LastOrDefault(season => season.ScheduledStartTime <= Now)?.Id ?? 0,
        eBoostPeriod.WBZ => GameConstants.WeekendPeriodId,
        _ => 0,
    };
}
