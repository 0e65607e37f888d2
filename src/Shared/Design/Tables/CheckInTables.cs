/*
 * Turns attendance rows, which hold one column per day, into prizes and states that can be looked
 * up by day. The fixed boards line their columns up in arrays in day order, then hand the prize
 * ids to the reward table or pick a state by position. The endless board has one row per day
 * instead, so it is keyed by row id. Prize lookups go through the shared tables, so the reward
 * table must be loaded too.
 */
using Brimzel.Design;
using Shared;

/// <summary>The seven-day boards for new and returning players.</summary>
public sealed class CheckInRewardData : Table<CheckInReward>
{
    /// <summary>
    /// Availability is part of the search, so a switched-off or unknown board gives an empty
    /// dictionary, and a switched-off row does not hide a later available one with the same id.
    /// </summary>
    public Dictionary<int, Reward?> GetRewards(int id) =>
        Find(row => row.Id == id && row.Available == 1) is { } board ? Tables.Reward.ByDay(RewardsOf(board)) : [];

    /// <summary>
    /// Days count from 1, so day 1 reads index 0. A day outside 1 to 7, such as 0 or 8, gives the
    /// state numbered 0 instead of throwing.
    /// </summary>
    public eCheckInRewardState GetRewardStateColor(CheckInReward? data, int day) =>
        data is null ? eCheckInRewardState.Default : (eCheckInRewardState)StatesOf(data).ElementAtOrDefault(day - 1);

    /// <summary>
    /// The order matters: a prize's position is its day less 1.
    /// </summary>
    static int[] RewardsOf(CheckInReward row) =>
        [row.DayReward1, row.DayReward2, row.DayReward3, row.DayReward4, row.DayReward5, row.DayReward6, row.DayReward7];

    static byte[] StatesOf(CheckInReward row) =>
    [
        row.RewardState1, row.RewardState2, row.RewardState3, row.RewardState4,
        row.RewardState5, row.RewardState6, row.RewardState7,
    ];
}

/// <summary>The thirty-day board of each month.</summary>
public sealed class MonthlyCheckEventData : Table<MonthlyCheckEvent>
{
    /// <summary>
    /// Takes the first later-starting row in file order, not the nearest by date, so rows must be
    /// sorted by start time. Null after the last month or for an unknown id.
    /// </summary>
    public MonthlyCheckEvent? GetNextData(int currentId) =>
        GetData(currentId) is { } current ? Find(month => month.ScheduledStartTime > current.ScheduledStartTime) : null;

    public Dictionary<int, Reward?> GetRewards(int id) => GetData(id) is { } month ? Tables.Reward.ByDay(RewardsOf(month)) : [];

    /// <summary>
    /// Day 30 reads index 29; day 31 falls back to the state numbered 0.
    /// </summary>
    public eCheckInRewardState GetRewardStateColor(MonthlyCheckEvent? data, int day) =>
        data is null ? eCheckInRewardState.Default : (eCheckInRewardState)StatesOf(data).ElementAtOrDefault(day - 1);

    static int[] RewardsOf(MonthlyCheckEvent row) =>
    [
        row.DayReward1, row.DayReward2, row.DayReward3, row.DayReward4, row.DayReward5, row.DayReward6,
        row.DayReward7, row.DayReward8, row.DayReward9, row.DayReward10, row.DayReward11, row.DayReward12,
        row.DayReward13, row.DayReward14, row.DayReward15, row.DayReward16, row.DayReward17, row.DayReward18,
        row.DayReward19, row.DayReward20, row.DayReward21, row.DayReward22, row.DayReward23, row.DayReward24,
        row.DayReward25, row.DayReward26, row.DayReward27, row.DayReward28, row.DayReward29, row.DayReward30,
    ];

    static byte[] StatesOf(MonthlyCheckEvent row) =>
    [
        row.RewardState1, row.RewardState2, row.RewardState3, row.RewardState4, row.RewardState5, row.RewardState6,
        row.RewardState7, row.RewardState8, row.RewardState9, row.RewardState10, row.RewardState11, row.RewardState12,
        row.RewardState13, row.RewardState14, row.RewardState15, row.RewardState16, row.RewardState17, row.RewardState18,
        row.RewardState19, row.RewardState20, row.RewardState21, row.RewardState22, row.RewardState23, row.RewardState24,
        row.RewardState25, row.RewardState26, row.RewardState27, row.RewardState28, row.RewardState29, row.RewardState30,
    ];
}

/// <summary>The endless ten-day board for the times without a monthly one.</summary>
public sealed class PersonalCheckInData : Table<PersonalCheckIn>
{
    public IReadOnlyList<PersonalCheckIn>? GetAllData() => Datas;

    /// <summary>
    /// Keeps the first row of a repeated id, since a duplicate key would make the dictionary throw.
    /// </summary>
    public Dictionary<int, PersonalRewardInfo> GetRewardDatas() =>
        Rows.DistinctBy(day => day.Id).ToDictionary(day => day.Id, day => new PersonalRewardInfo(day, Tables.Reward));
}
