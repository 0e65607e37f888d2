using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="LeagueTwo"/> rows.</summary>
public sealed class LeagueTwoData : Table<LeagueTwo>;

/// <summary>The table of <see cref="RankingTwoSchedule"/> rows.</summary>
public sealed class RankingTwoScheduleData : Table<RankingTwoSchedule>;

/// <summary>The table of <see cref="RankingTwoReward"/> rows.</summary>
public sealed class RankingTwoRewardData : Table<RankingTwoReward>;

/// <summary>The table of <see cref="RankingTwoPlayReward"/> rows.</summary>
public sealed class RankingTwoPlayRewardData : Table<RankingTwoPlayReward>;
