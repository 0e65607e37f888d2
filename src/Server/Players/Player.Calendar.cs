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

        if (Account.Pass.ScheduleId != season.Id)
        {
            MailUntakenSteps(Account.Pass);
            Account.Pass = new BattleStarEventInfo { ScheduleId = season.Id };
        }

        return Account.Pass;
    }

    /// <summary>What a pass that has ended still owes: the steps that were reached and never taken.</summary>
    void MailUntakenSteps(BattleStarEventInfo pass)
    {
        var reached = Tables.BattleStarEventReward.GetDataListFromScheduleID(pass.ScheduleId)
            .LastOrDefault(step => step.RewardBattleStarCondition <= pass.WinPoint)?.RewardStep ?? 0;

        Mail(eMailType.BattleStarEventStepUpFree, Owed(eBattlePassType.None));
        foreach (var lane in PassLanes.Paid.Where(lane => PassLanes.IsBought(pass, lane)))
            Mail(eMailType.BattleStarEventStepUpPass, Owed(lane));

        List<GoodsInfo> Owed(eBattlePassType lane) =>
            Goods.Merge(PassLanes.GoodsOf(Tables, pass, lane, pass.RewardedStep, reached));
    }

    public SeasonQuestInfo RunningSeasonQuest()
    {
        var season = Tables.SeasonQuestSchedule.Rows.LastOrDefault(season => season.ScheduledStartTime <= Now);
        if (season is not null && Account.SeasonQuest.SeasonId != season.Id)
        {
            var first = Tables.SeasonQuest.GetAllData(season.SeasonQuestSet).MinBy(quest => quest.Order);
            Account.SeasonQuest = new SeasonQuestInfo { SeasonId = season.Id, Id = first?.Id ?? 0 };
        }

        return Account.SeasonQuest;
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

    /// <summary>Brings the account up to now; runs whenever it is opened.</summary>
    internal void Roll()
    {
        if (Account.Day > Now.Date.AddDays(1))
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

        var oldestMail = Now.AddDays(-Factors.MailStoragePeriod);
        Account.Mails.RemoveAll(mail => mail.RecvDate < oldestMail && mail.MailType != (sbyte)eMailType.ProductBuy);
        Account.Boosts.RemoveAll(boost => Tables.Boost.GetData(boost.Id) is not { } row || boost.PeriodId != PeriodOf(row));
        Account.PeriodBoosts.RemoveAll(boost => boost.EndTime <= Now);
        Account.Packages.RemoveAll(package => package.EndDate <= Now);
        Account.Shop.ProductBuyCycleHistoryInfos?.RemoveAll(history => history.CycleLimitDate <= Now);
        Account.Shop.GoodsExchangeCycleHistoryInfos?.RemoveAll(history => history.CycleLimitDate <= Now);
    }

    /// <summary>
    /// The machine's clock was ahead for a while. What the player did then must not keep him from doing it again until that day
    /// comes.
    /// </summary>
    void ForgetTheFuture()
    {
        var yesterday = Now.Date.AddDays(-1);
        Account.Day = yesterday;
        PutBack(ref Account.MonthlyCheck.RecvDate, yesterday);
        PutBack(ref Info.CheckInRewardedDate, yesterday);
        PutBack(ref Account.AddInfo.PersonalCheckInRewardedDate, yesterday);
        PutBack(ref Stack(isTeam: false).LastRegain, Now);
        PutBack(ref Stack(isTeam: true).LastRegain, Now);
        Account.Shop.ProductBuyCycleHistoryInfos?.Clear();
        Account.Shop.GoodsExchangeCycleHistoryInfos?.Clear();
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
        Account.WeekendStart = GameConstants.WeekendStart(Now);
        Account.Weekend = new WeekendBZInfo();
        Account.Boosts.RemoveAll(boost => Tables.Boost.GetData(boost.Id)?.ConsumeTypePeriod == (byte)eBoostPeriod.WBZ);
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
