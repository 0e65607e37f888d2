using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="CheckInReward"/> rows.</summary>
public sealed class CheckInRewardData : Table<CheckInReward>;

/// <summary>The table of <see cref="MonthlyCheckEvent"/> rows.</summary>
public sealed class MonthlyCheckEventData : Table<MonthlyCheckEvent>;

/// <summary>The table of <see cref="PersonalCheckIn"/> rows.</summary>
public sealed class PersonalCheckInData : Table<PersonalCheckIn>;
