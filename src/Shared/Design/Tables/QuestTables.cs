using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="Quest"/> rows.</summary>
public sealed class QuestData : Table<Quest>;

/// <summary>The table of <see cref="ChallengeDaily"/> rows.</summary>
public sealed class ChallengeDailyData : Table<ChallengeDaily>;

/// <summary>The table of <see cref="ChallengeWeekly"/> rows.</summary>
public sealed class ChallengeWeeklyData : Table<ChallengeWeekly>;

/// <summary>The table of <see cref="ChallengeWeeklySchedule"/> rows.</summary>
public sealed class ChallengeWeeklyScheduleData : Table<ChallengeWeeklySchedule>;

/// <summary>The table of <see cref="GameModeChallengeSchedule"/> rows.</summary>
public sealed class GameModeChallengeScheduleData : Table<GameModeChallengeSchedule>;
