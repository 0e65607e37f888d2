/*
 * Keeps the player's standing in timed events and the gacha mileage, with signals through which
 * screens can follow. SetBattleStarEventInfoRes takes in the battle-star answer, and the reward
 * checks then compare the points won with the steps not yet taken. The challenge schedule and the
 * weekend counters are renewed on demand, so merely reading them can replace state and, for the
 * challenge, raise a signal. Passes and mileage are changed in place on the objects held.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;

// The battle-star event with its passes, the challenges, the weekend mode and the gacha mileage.
public partial class PlayerModel
{
    /// <summary>
    /// One bit of a ulong per step; a shift by 64 would wrap round to the first step's bit.
    /// </summary>
    const int AdRewardSteps = 64;

    BattleStarEventInfoRes? battleStarEventInfoRes;
    GameModeChallengeSchedule? challengeSchedule;
    /// <summary>
    /// The start of the weekend that the counters belong to. The property's initializer bypasses
    /// the setter, so this stays at its default until the first read.
    /// </summary>
    DateTime countedWeekend;

    public Signal ChangeBattleStarInfo { get; } = new();
    public Signal OnBuyBattlePass { get; } = new();
    public Signal OnBuyBattlePass2 { get; } = new();
    public Signal OnBuyBattlePassPackage { get; } = new();
    public Signal OnChangedGMChallengeMode { get; } = new();
    public Signal ChangeChallengeList { get; } = new();
    public Signal ChangeWBZInfo { get; } = new();
    public Signal OnChangeGachaMileage { get; } = new();

    public BattleStarEventInfo? BattleStarEventInfo => battleStarEventInfoRes?.BattleStarEventInfo;
    public bool IsBattleStarEventSchedule => battleStarEventInfoRes?.IsEventSchedule == true;
    public BattleStarEventSchedule? currentBattleStarEventScheduleData { get; private set; }
    public BattleStarEventSchedule? nextBattleStarEventScheduleData { get; private set; }
    public BattleStarEventSchedule? prevBattleStarEventScheduleData { get; private set; }
    public IReadOnlyList<BattleStarEventReward> battleStarEventRewardDataList { get; private set; } = [];

    /// <summary>Today's challenge mode. Reading this while none is held starts a new day.</summary>
    public GameModeChallengeSchedule? GameModeChallengeSchedule
    {
        get
        {
            // A held schedule is returned without a look at the date. If the lookup finds no row,
            // null stays held and the next read tries again.
            if (challengeSchedule is null)
                SetGMChallengeSchedule();

            return challengeSchedule;
        }
    }

    public ChallengeListRes? ChallengeList
    {
        get;
        set => Write(out field, value, ChangeChallengeList);
    }

    /// <summary>Reading this when a weekend is over starts the next one's counters.</summary>
    public WeekendBZInfo WeekendBZInfo
    {
        get
        {
            // Assigning through the setter also stamps the weekend, so the next read keeps these
            // counters. The reward counts below write through this getter, and so land in the
            // current weekend's object.
            if (countedWeekend != GameConstants.WeekendStart(GameConfig.NowTime))
                WeekendBZInfo = new();

            return field;
        }

        private set => (field, countedWeekend) = (value, GameConstants.WeekendStart(GameConfig.NowTime));
    } = new();

    public ushort BattleCntRewarded
    {
        get => WeekendBZInfo.BattleCntRewarded;
        set => Write(out WeekendBZInfo.BattleCntRewarded, value, ChangeWBZInfo);
    }

    public ushort Top3CntRewarded
    {
        get => WeekendBZInfo.Top3CntRewarded;
        set => Write(out WeekendBZInfo.Top3CntRewarded, value, ChangeWBZInfo);
    }

    public ushort Bet3CntRewarded
    {
        get => WeekendBZInfo.Bet3CntRewarded;
        set => Write(out WeekendBZInfo.Bet3CntRewarded, value, ChangeWBZInfo);
    }

    public GachaMileageInfo GachaMileage { get; private set; } = new();

    /// <summary>
    /// With step 2 rewarded and a mileage of 30, a step 3 that needs 30 counts as new.
    /// </summary>
    public bool IsNewGachaMileageReward => GachaMileageData.Instance.Rows.Any(
        step => step.Id > GachaMileage.Rewarded && step.GachaMileageCondition <= GachaMileage.Mileage);

    /// <summary>The steps whose stars are won and whose rewards are not taken. Step n stands at place n - 1.</summary>
    IEnumerable<BattleStarEventReward> ReachedSteps => IsBattleStarEventSchedule && BattleStarEventInfo is { } info
        ? battleStarEventRewardDataList.Skip(info.RewardedStep).Where(step => info.WinPoint >= step.RewardBattleStarCondition)
        : [];

    public void SetBattleStarEventInfoRes(BattleStarEventInfoRes res)
    {
        // Held before the products are rebuilt, so that whatever reads the event info from there
        // on gets the new answer.
        battleStarEventInfoRes = res;
        ModelCenter.Product.MakeBattlePassProductInfo();
        // Without a running event or its info, the earlier schedules and rewards stay in place;
        // ReachedSteps then yields nothing, so they are not counted.
        if (res is { IsEventSchedule: true, BattleStarEventInfo.ScheduleId: var id })
        {
            var schedules = BattleStarEventScheduleData.Instance;
            currentBattleStarEventScheduleData = schedules.GetData(id);
            nextBattleStarEventScheduleData = schedules.GetNextScheduleData(id);
            prevBattleStarEventScheduleData = schedules.GetPrevScheduleData(id);
            battleStarEventRewardDataList = BattleStarEventRewardData.Instance.GetDataListFromScheduleID(id);
        }

        ChangeBattleStarInfo.Raise();
    }

    /// <param name="requierRewardStep">The highest step reached beyond those taken; 0 when there is none.</param>
    public bool IsBattleStarLvUp(out byte requierRewardStep)
    {
        // With step 2 taken, 35 points and conditions of 10, 20, 30 and 40, steps 3 and 4 are left
        // and only 3 is reached: the result is 3 and true.
        requierRewardStep = ReachedSteps.Select(step => step.RewardStep).DefaultIfEmpty().Max();
        return BattleStarEventInfo?.RewardedStep < requierRewardStep;
    }

    /// <summary>Whether a reward waits in the free lane or in a bought one.</summary>
    public bool IsGetBattleStarReward() => BattleStarEventInfo is { } info && ReachedSteps.Any(step =>
        step.RewardIdFree != 0
        || (info.IsBattlePass && step.RewardIdBattlePass != 0)
        || (info.IsBattlePass2 && step.RewardIdBattlePass2 != 0));

    /// <summary>
    /// A negative amount counts as 0, and without event info nothing happens. No signal is raised
    /// here.
    /// </summary>
    public void AddBattleStarEventWinPoint(int winPoint) => BattleStarEventInfo?.WinPoint += Math.Max(winPoint, 0);

    /// <summary>The bit of a step among the advertisement rewards taken.</summary>
    public ulong GetRewardAdFromStep(int step) => step is >= 1 and <= AdRewardSteps ? 1UL << (step - 1) : 0;

    public void BuyBattlePass() => GainPasses(first: true, second: false, OnBuyBattlePass);

    public void BuyBattlePass2() => GainPasses(first: false, second: true, OnBuyBattlePass2);

    public void BuyBattlePassPackage() => GainPasses(first: true, second: true, OnBuyBattlePassPackage);

    public void SetGMChallengeSchedule()
    {
        // The date must be moved to today first, because the lookup below goes by it.
        if (PlayerInfo.GMChallengeDate.Date != GameConfig.NowTime.Date)
            StartChallengeDay();

        HoldChallengeSchedule(GameModeChallengeScheduleData.Instance.GetData(PlayerInfo.GMChallengeDate));
    }

    /// <summary>
    /// Leaves the player's challenge date and count as they are.
    /// </summary>
    public void SetGMChallengeSchedule(int scheduleId) =>
        HoldChallengeSchedule(GameModeChallengeScheduleData.Instance.GetData(scheduleId));

    public void ResetGMChallengeModeDate()
    {
        // Clears the count even if the date is already today; the call after it then finds the
        // dates equal and only looks up the schedule.
        StartChallengeDay();
        SetGMChallengeSchedule();
    }

    public void UpdateGachaMileage(short mileage) => Write(out GachaMileage.Mileage, mileage, OnChangeGachaMileage);

    public void UpdateGachaMileage(short mileage, byte rewardedId)
    {
        // Set before the mileage, whose write is handed the signal, so that a listener checking
        // for new rewards sees both values.
        GachaMileage.Rewarded = rewardedId;
        UpdateGachaMileage(mileage);
    }

    void GainPasses(bool first, bool second, Signal bought)
    {
        // Without event info no pass is set, yet the products are still rebuilt and the signal
        // raised. Listeners come last, when both are up to date.
        if (first)
            BattleStarEventInfo?.SetBattlePass();

        if (second)
            BattleStarEventInfo?.SetBattlePass2();

        ModelCenter.Product.MakeBattlePassProductInfo();
        bought.Raise();
    }

    void StartChallengeDay() => (PlayerInfo.GMChallengeDate, PlayerInfo.GMChallengeCnt) = (GameConfig.NowTime.Date, 0);

    void HoldChallengeSchedule(GameModeChallengeSchedule? schedule)
    {
        challengeSchedule = schedule;
        // The schedule is already held when listeners run, so one that reads the property gets it
        // without starting another lookup.
        if (schedule is not null)
            OnChangedGMChallengeMode.Raise();
    }
}
