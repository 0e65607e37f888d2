using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="ConditionEffect"/> rows.</summary>
public sealed class ConditionEffectData : Table<ConditionEffect>;

/// <summary>The table of <see cref="PlayItem"/> rows.</summary>
public sealed class PlayItemData : Table<PlayItem>;
