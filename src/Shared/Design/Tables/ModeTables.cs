using Brimzel.Design;
using Shared;

/// <summary>The modes of battle, with the maps that the lobby shows for them.</summary>
public sealed class BattleModeData : Table<BattleMode>
{
    /// <summary>The maps that a battle of the mode can be fought on, without the empty slots.</summary>
    public static int[] MapsOf(BattleMode mode) => Array.FindAll(
        [mode.MapIndex1, mode.MapIndex2, mode.MapIndex3, mode.MapIndex4, mode.MapIndex5, mode.MapIndex6, mode.MapIndex7],
        map => map >= 0);
}

/// <summary>The maps: their scenes, pools, match rules and pictures.</summary>
public sealed class MapData : Table<Map>;

/// <summary>The feats of battle.</summary>
public sealed class BattleAchievementData : Table<BattleAchievement>
{
    public List<BattleAchievement> GetValidData() => [.. Rows];
}

/// <summary>The opening missions.</summary>
public sealed class MissionModeData : Table<MissionMode>
{
    public IReadOnlyList<MissionMode>? GetAllData() => Datas;
}

/// <summary>The rewards for finishing a whole group of missions.</summary>
public sealed class MissionModeFinishGroupData : Table<MissionModeFinishGroup>;

/// <summary>The settings of the weekend mode.</summary>
public sealed class WeekendBRIMZELData : Table<WeekendBrimzel>
{
    /// <summary>The gold that a battle at this level costs, by the first row whatever its id.</summary>
    public int GetEnterCost(eBettingType level) => (Rows, level) switch
    {
        ([var mode, ..], eBettingType.Level_1) => mode.EntryFee1Level,
        ([var mode, ..], eBettingType.Level_2) => mode.EntryFee2Level,
        ([var mode, ..], eBettingType.Level_3) => mode.EntryFee3Level,
        _ => 0,
    };
}
