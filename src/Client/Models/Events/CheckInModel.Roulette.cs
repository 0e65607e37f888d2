using Brimzel.Design;
using Tolvan;
using TolvanGame;

// The daily wheel, and the special one that a week's attendance fills.
public partial class CheckInModel
{
    public Signal ChangeRouletteInfo { get; } = new();

    public RouletteInfo? RouletteInfo { get; private set; }

    /// <summary>The pieces of today's wheel.</summary>
    public List<RouletteReward>? RouletteRewardDatas { get; private set; }

    public SpecialRouletteSchedule? RouletteSpecialSchedule { get; private set; }

    // By the day of the special week, counted from 1.
    public Dictionary<int, SpecialRouletteReward>? SpecialRouletteRewardDatas { get; private set; }
    public Dictionary<int, Reward?>? DaySpecialRewards { get; private set; }

    public bool RouletteDataIsNull => RouletteRewardDatas is not { Count: > 0 };
    public bool IsRouletteFree => HasSpinLeft(RouletteInfo?.CntFree, ModelCenter.League.MyLeagueTwoData?.SpinCount);
    public bool IsRouletteAD => HasSpinLeft(RouletteInfo?.CntAd, ModelCenter.League.MyLeagueTwoData?.AdSpinCount);
    public bool IsRouletteTodayAttend => RouletteInfo is { CntFree: > 0 } spins && spins.DateDay.Date == Today;

    /// <summary>
    /// Also true before the week's last day, when it allows missed days to be bought back; the server refuses an early spin.
    /// </summary>
    public bool IsRouletteSpecial =>
        RouletteInfo is { } spins && (spins.DateSpecial.Date != Today || (spins.CntSpecial == 0 && IsRouletteTodayAttend));

    /// <summary>Today's number in the special week, from 1; -1 outside of one.</summary>
    public int RouletteTodayCount => RouletteSpecialSchedule is { } week ? (Today - week.ScheduledStartTime.Date).Days + 1 : -1;

    public bool IsRouletteAttendAll() => RouletteInfo is { } spins && RouletteSpecialSchedule is { } week
        && Enumerable.Range(1, Math.Max((week.ScheduledEndTime.Date - week.ScheduledStartTime.Date).Days, 0)).All(spins.IsAttendDay);

    public void SetRouletteInfo(RouletteInfo? info, bool notify)
    {
        if (info is null)
            return;

        if (info.DateDay.Date != Today)
            (info.DateDay, info.CntFree, info.CntAd) = (Today, 0, 0);

        RouletteInfo = info;
        if (Utils.IsScene(eScene.Lobby))
            LookUpWheels(info);

        if (notify)
            ChangeRouletteInfo.Raise();
    }

    public void RequestRouletteInfo(Action<bool>? onFinished) =>
        ModelRequest.Ask(new RouletteInfoReq(), Waiting.Spinner, onFinished);

    /// <param name="onFinished">Gets what was won.</param>
    public void RequestRouletteDayGet(bool isAD, Action<bool, Reward?>? onFinished) =>
        ModelRequest.Send(new RouletteDayGetReq { IsAd = isAD }, Waiting.Unseen, answer =>
        {
            var piece = answer.Succeeded ? RouletteRewardData.Instance.GetData(answer.RouletteRewardId) : null;
            onFinished?.Invoke(answer.Succeeded, piece is null ? null : RewardData.Instance.GetData(piece.RewardId));
        });

    /// <param name="onFinished">Gets the special reward of the day on which the wheel stopped, and what was won.</param>
    public void RequestRouletteSpecialGet(Action<bool, Reward?, Reward?>? onFinished) =>
        ModelRequest.Send(new RouletteSpecialGetReq(), Waiting.Unseen, answer =>
        {
            if (answer.Succeeded)
                onFinished?.Invoke(
                    true, DaySpecialRewards?.GetValueOrDefault(answer.Day), RewardData.Instance.GetData(answer.RewardId));
            else
                onFinished?.Invoke(false, null, null);
        });

    /// <summary>Buys back the days of the week that were missed.</summary>
    public void RequestRouletteSpecialAttendAll(int useCash, Action<bool>? onFinished) => ModelRequest.AskIf(
        RouletteInfo is not null && !IsRouletteAttendAll(),
        new RouletteSpecialAttendAllReq { UseCash = useCash }, Waiting.Spinner, onFinished);

    static List<RouletteReward>? TodaysWheel()
    {
        var pieces = RouletteRewardData.Instance;
        if (EventContentsChangeData.Instance.GetCurrentDataByType(eEventContentChangeType.Roulette) is { } running
            && pieces.GetAllDataByGroupID(running.ReferenceValue1) is { Count: > 0 } eventWheel)
        {
            return eventWheel;
        }

        return LeagueTwoData.Instance.GetData((int)ModelCenter.League.League) is { } league
            ? pieces.GetAllDataByGroupID(league.RouletteRewardId)
            : null;
    }

    bool HasSpinLeft(int? taken, int? allowed) =>
        RouletteInfo is { } spins && allowed is not null && (spins.DateDay.Date != Today || taken < allowed);

    void LookUpWheels(RouletteInfo spins)
    {
        var weeks = SpecialRouletteScheduleData.Instance;
        var now = GameConfig.NowTime;
        RouletteRewardDatas = TodaysWheel();
        RouletteSpecialSchedule = weeks.GetData(now);
        SpecialRouletteRewardDatas = weeks.GetNowTimeDatas(now);
        DaySpecialRewards = weeks.GetRewards(now);

        // The attendance belongs to the week that ends on its date.
        if (RouletteSpecialSchedule?.ScheduledEndTime.Date.AddDays(-1) is { } lastDay && spins.DateSpecial.Date != lastDay)
            (spins.DateSpecial, spins.CntSpecial, spins.AttendState) = (lastDay, 0, 0);
    }
}
