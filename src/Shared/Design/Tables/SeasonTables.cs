using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="Season"/> rows.</summary>
public sealed class SeasonData : Table<Season>;

/// <summary>The table of <see cref="SeasonLevel"/> rows.</summary>
public sealed class SeasonLevelData : Table<SeasonLevel>;

/// <summary>The table of <see cref="SeasonQuest"/> rows.</summary>
public sealed class SeasonQuestData : Table<SeasonQuest>;

/// <summary>The table of <see cref="SeasonQuestSchedule"/> rows.</summary>
public sealed class SeasonQuestScheduleData : Table<SeasonQuestSchedule>;

/// <summary>The table of <see cref="BattleStarEventSchedule"/> rows.</summary>
public sealed class BattleStarEventScheduleData : Table<BattleStarEventSchedule>;

/// <summary>The table of <see cref="BattleStarEventReward"/> rows.</summary>
public sealed class BattleStarEventRewardData : Table<BattleStarEventReward>;
