using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="BattleMode"/> rows.</summary>
public sealed class BattleModeData : Table<BattleMode>;

/// <summary>The table of <see cref="Map"/> rows.</summary>
public sealed class MapData : Table<Map>;

/// <summary>The table of <see cref="BattleAchievement"/> rows.</summary>
public sealed class BattleAchievementData : Table<BattleAchievement>;

/// <summary>The table of <see cref="MissionMode"/> rows.</summary>
public sealed class MissionModeData : Table<MissionMode>;

/// <summary>The table of <see cref="MissionModeFinishGroup"/> rows.</summary>
public sealed class MissionModeFinishGroupData : Table<MissionModeFinishGroup>;

/// <summary>The table of <see cref="WeekendBrimzel"/> rows.</summary>
public sealed class WeekendBRIMZELData : Table<WeekendBrimzel>;

/// <summary>The table of <see cref="PlayHint"/> rows.</summary>
public sealed class PlayHintData : Table<PlayHint>;
