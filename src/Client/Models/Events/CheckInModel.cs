/*
 * Keeps the player's progress on the check-in boards and asks the server for their rewards.
 * InitCheckInInfo copies the seven-day record out of the player model, and
 * SetMonthlyCheckEventInfo takes the monthly record and looks up its board. IsReadyForCheck judges
 * them by today's date, and the seven-day and monthly reward requests pass its answer to
 * ModelRequest as their condition. A monthly record that arrives outside the lobby has to be set
 * again there before its reward can be claimed.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;

/// <summary>The rewards for coming back day after day: the check-in boards and the wheel.</summary>
/// <remarks>Their rows are lobby tables. What arrives elsewhere is only stored, and its screen sets it again.</remarks>
public sealed partial class CheckInModel
{
    // Which seven-day board runs.
    public const int NONE_DATA_ID = 0;
    public const int NEW_USER_DATA_ID = 1;
    /// <summary>
    /// This id and the next both mark the returning player's board; IsReadyForCheck accepts either.
    /// </summary>
    public const int RETURN_USER_DATA_ID = 2;
    public const int RETURN_USER_DATA_ID_2 = 3;

    /// <summary>
    /// With 6 days rewarded the board is still open for the last; at 7 it closes, even before its
    /// time limit.
    /// </summary>
    const int DaysOnWeekBoard = 7;

    Dictionary<int, Reward?>? monthlyCheckRewards;

    /// <summary>The kinds of check-in board.</summary>
    public enum eType
    {
        None = 0,
        MonthlyCheckEvent = 1,
        NewUserCheck = 2,
        ReturnUserCheck = 3,
        PersonalCheck = 4,
    }

    public Signal ChangeMonthlyCheckEventInfo { get; } = new();
    public Signal ChangeMonthlyCheckReward { get; } = new();
    public Signal ChangeCheckInfo { get; } = new();
    public Signal ChangeCheckInReward { get; } = new();

    /// <summary>
    /// One object for the life of the model, refilled in place, so whoever holds it sees later
    /// changes.
    /// </summary>
    public CheckInRewardInfo CheckInInfo { get; } = new();
    public MonthlyCheckEventInfo? MonthlyCheckEventInfo { get; private set; }

    /// <summary>Null unless the server's board is that of this month.</summary>
    public MonthlyCheckEvent? CurrentMonthlyCheckEventData { get; private set; }

    public MonthlyCheckEvent? NextMonthlyCheckEventData { get; private set; }

    /// <summary>Whether another month has begun since the record was fetched. In one without a board its number is 0.</summary>
    public bool HasNewMonth => MonthlyCheckEventInfo is { } info
        && info.Id != (MonthlyCheckEventData.Instance.Rows.FirstOrDefault(month => IsThisMonth(month.ScheduledStartTime))?.Id ?? 0);

    /// <summary>Whether the seven-day board still has days to reward.</summary>
    public bool IsWeekBoardOpen =>
        CheckInInfo.checkInRewardlimitTime > GameConfig.NowTime && CheckInInfo.checkInRewardDay < DaysOnWeekBoard;

    static DateTime Today => GameConfig.NowTime.Date;

    /// <summary>
    /// Days are compared, not hours: a reward taken at 23:50 allows the next at midnight.
    /// </summary>
    bool IsWeekBoardReady => CheckInInfo.checkInRewardedDate.Date < Today && IsWeekBoardOpen;

    /// <summary>
    /// Without a player record the old state stays and no signal is raised.
    /// </summary>
    public void InitCheckInInfo()
    {
        if (ModelCenter.Player is not { HasRecord: true, PlayerInfo: var player })
            return;

        CheckInInfo.SetCheckInInfo(
            player.CheckInRewardId, player.CheckInRewardedDate, player.CheckInRewardDay, player.CheckInRewardlimitTime);
        ChangeCheckInfo.Raise();
    }

    public void SetCheckInInfo(byte checkInRewardId, DateTime checkInRewardedDate, byte checkInRewardDay)
    {
        if (ModelCenter.Player is not { HasRecord: true, PlayerInfo: var player })
            return;

        // The player's record is written first, because InitCheckInInfo copies from it; a change
        // to CheckInInfo alone would be undone by the next copy. The time limit stays as the
        // record has it.
        player.CheckInRewardId = checkInRewardId;
        player.CheckInRewardedDate = checkInRewardedDate;
        player.CheckInRewardDay = checkInRewardDay;
        InitCheckInInfo();
    }

    public void SetMonthlyCheckEventInfo(MonthlyCheckEventInfo? info)
    {
        if (info is null)
            return;

        MonthlyCheckEventInfo = info;
        // Cleared before the scene is tested, so that no board of an earlier record outlives it
        // where the tables are not looked up.
        CurrentMonthlyCheckEventData = null;
        NextMonthlyCheckEventData = null;
        if (!Utils.IsScene(eScene.Lobby))
            return;

        var months = MonthlyCheckEventData.Instance;
        monthlyCheckRewards = months.GetRewards(info.Id);
        // For a board of another month the property stays null, which bars the monthly reward and
        // lets IsReadyForCheck offer the personal one.
        if (months.GetData(info.Id) is { } month && IsThisMonth(month.ScheduledStartTime))
        {
            CurrentMonthlyCheckEventData = month;
            NextMonthlyCheckEventData = months.GetNextData(info.Id);
        }
    }

    /// <summary>By day, counted from 1.</summary>
    public Dictionary<int, Reward?>? GetMonthlyCheckRewards() =>
        monthlyCheckRewards ??= MonthlyCheckEventInfo is { } info ? MonthlyCheckEventData.Instance.GetRewards(info.Id) : null;

    /// <summary>Whether that board has a reward for today.</summary>
    public bool IsReadyForCheck(eType type) => type switch
    {
        eType.MonthlyCheckEvent => CurrentMonthlyCheckEventData is not null && MonthlyCheckEventInfo is { } info
            && info.RecvDate.Date < Today && GetMonthlyCheckRewards()?.GetValueOrDefault(info.DayCnt + 1) is not null,
        eType.NewUserCheck => CheckInInfo.checkInRewardId == NEW_USER_DATA_ID && IsWeekBoardReady,
        eType.ReturnUserCheck => CheckInInfo.checkInRewardId is RETURN_USER_DATA_ID or RETURN_USER_DATA_ID_2 && IsWeekBoardReady,
        eType.PersonalCheck =>
            CurrentMonthlyCheckEventData is null && ModelCenter.Player.PlayerAddInfo?.PersonalCheckInRewardedDate < Today,
        _ => false,
    };

    /// <summary>
    /// The count holds days already rewarded, so 3 asks for day 4. The condition needs a count
    /// below 7, hence the day asked for is 7 at most.
    /// </summary>
    public void RequestCheckInReward(Action<bool>? onFinished) => ModelRequest.AskIf(
        IsReadyForCheck(eType.NewUserCheck) || IsReadyForCheck(eType.ReturnUserCheck),
        new CheckInRewardReq
        {
            CheckInRewardId = (byte)CheckInInfo.checkInRewardId,
            CheckInRewardDay = (byte)(CheckInInfo.checkInRewardDay + 1),
        },
        Waiting.Unseen, onFinished, ChangeCheckInReward.Raise);

    public void RequestMonthlyCheckEventInfo(Action<bool>? onFinished) =>
        ModelRequest.Ask(new MonthlyCheckEventInfoReq(), Waiting.Spinner, onFinished, ChangeMonthlyCheckEventInfo.Raise);

    public void RequestMonthlyCheckReward(Action<bool>? onFinished)
    {
        // The request is built before AskIf tests the condition, so a missing record needs an
        // empty one here; IsReadyForCheck is then false.
        var board = MonthlyCheckEventInfo ?? new();
        // With 4 days taken it asks for day 5, the day whose reward IsReadyForCheck looks up.
        var request = new MonthlyCheckEventRewardReq { MonthlyCheckEventId = board.Id, DayCnt = (sbyte)(board.DayCnt + 1) };
        ModelRequest.AskIf(
            IsReadyForCheck(eType.MonthlyCheckEvent), request, Waiting.Unseen, onFinished, ChangeMonthlyCheckReward.Raise);
    }

    public void RequestPersonalCheckIn(Action<bool>? onFinished) =>
        ModelRequest.Ask(new PersonalCheckInRewardReq(), Waiting.Unseen, onFinished);

    /// <summary>
    /// The year counts too, so a board from the same month of last year does not pass.
    /// </summary>
    static bool IsThisMonth(DateTime date) => date.Year == Today.Year && date.Month == Today.Month;

    /// <summary>How far the player has come on a seven-day board.</summary>
    public sealed class CheckInRewardInfo
    {
        public int checkInRewardId;
        public DateTime checkInRewardedDate;

        /// <summary>The days rewarded so far.</summary>
        public byte checkInRewardDay;

        /// <summary>
        /// From this moment on the board is closed, whatever days are left.
        /// </summary>
        public DateTime checkInRewardlimitTime;

        public void SetCheckInInfo(int rewardId, DateTime rewardedDate, byte rewardDay, DateTime limitTime)
        {
            UpdateCheckInInfo(rewardId, rewardedDate, rewardDay);
            checkInRewardlimitTime = limitTime;
        }

        /// <summary>
        /// Leaves the time limit alone, which SetCheckInInfo sets as well.
        /// </summary>
        public void UpdateCheckInInfo(int rewardId, DateTime rewardedDate, byte rewardDay) =>
            (checkInRewardId, checkInRewardedDate, checkInRewardDay) = (rewardId, rewardedDate, rewardDay);
    }
}
