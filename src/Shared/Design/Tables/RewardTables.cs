using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="Reward"/> rows.</summary>
public sealed class RewardData : Table<Reward>;

/// <summary>The table of <see cref="RewardGroup"/> rows.</summary>
public sealed class RewardGroupData : Table<RewardGroup>;

/// <summary>The table of <see cref="SelectableReward"/> rows.</summary>
public sealed class SelectableRewardData : Table<SelectableReward>;

/// <summary>The table of <see cref="Rirer"/> rows.</summary>
public sealed class RirerData : Table<Rirer>;

/// <summary>The table of <see cref="RirerContents"/> rows.</summary>
public sealed class RirerContentsData : Table<RirerContents>;

/// <summary>The table of <see cref="GachaMileage"/> rows.</summary>
public sealed class GachaMileageData : Table<GachaMileage>;

/// <summary>The table of <see cref="Boost"/> rows.</summary>
public sealed class BoostData : Table<Boost>;
