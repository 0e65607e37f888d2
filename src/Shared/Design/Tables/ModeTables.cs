using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="BattleMode"/> rows.</summary>
public sealed class BattleModeData : Table<BattleMode>;

/// <summary>The table of <see cref="Map"/> rows.</summary>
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

/// <summary>The table of <see cref="MissionModeFinishGroup"/> rows.</summary>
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

/// <summary>The tips of the loading and waiting screens.</summary>
public sealed class PlayHintData : Table<PlayHint>
{
    readonly Dictionary<ePlayHintCategory, CategoryHintModel> _categoryHints = [];

    /// <summary>The rows that may be shown in a category.</summary>
    public List<PlayHint> GetHintText(ePlayHintCategory category) =>
        FindAll(hint => hint.Category == (int)category && hint.Available == 1);

    /// <summary>A random hint of a category, never the same twice in a row; null when it has none.</summary>
    public PlayHint? DrawHint(ePlayHintCategory category)
    {
        // A list made before the table is loaded would stay empty for the whole run.
        if (!_categoryHints.TryGetValue(category, out var hints) && IsLoaded())
            _categoryHints[category] = hints = new CategoryHintModel(GetHintText(category));

        return hints?.Draw();
    }

    /// <summary>The hints of one category, and which of them came last.</summary>
    sealed class CategoryHintModel(List<PlayHint> hintList)
    {
        int rastIndex = -1;

        public PlayHint? Draw()
        {
            if (hintList.Count < 2)
                return hintList.FirstOrDefault();

            var last = rastIndex;
            while (rastIndex == last)
                rastIndex = Random.Shared.Next(hintList.Count);

            return hintList[rastIndex];
        }
    }
}
