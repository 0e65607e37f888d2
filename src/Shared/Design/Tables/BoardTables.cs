using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="RouletteReward"/> rows.</summary>
public sealed class RouletteRewardData : Table<RouletteReward>;

/// <summary>The table of <see cref="SpecialRouletteReward"/> rows.</summary>
public sealed class SpecialRouletteRewardData : Table<SpecialRouletteReward>;

/// <summary>The table of <see cref="SpecialRouletteSchedule"/> rows.</summary>
public sealed class SpecialRouletteScheduleData : Table<SpecialRouletteSchedule>;

/// <summary>The table of <see cref="GachaBoardSchedule"/> rows.</summary>
public sealed class GachaBoardScheduleData : Table<GachaBoardSchedule>;

/// <summary>The table of <see cref="GachaBoardReward"/> rows.</summary>
public sealed class GachaBoardRewardData : Table<GachaBoardReward>;

/// <summary>The table of <see cref="MarbleSchedule"/> rows.</summary>
public sealed class MarbleScheduleData : Table<MarbleSchedule>;

/// <summary>The table of <see cref="MarbleBoardBlock"/> rows.</summary>
public sealed class MarbleBoardBlockData : Table<MarbleBoardBlock>;

/// <summary>The table of <see cref="MarbleCycleReward"/> rows.</summary>
public sealed class MarbleCycleRewardData : Table<MarbleCycleReward>;

/// <summary>The table of <see cref="MarbleDice"/> rows.</summary>
public sealed class MarbleDiceData : Table<MarbleDice>;
