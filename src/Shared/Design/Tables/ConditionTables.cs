using Brimzel.Design;
using Shared;

/// <summary>The buffs and debuffs.</summary>
public sealed class ConditionEffectData : Table<ConditionEffect>
{
    public const int CONDITIONEFFECTID_ZEAL_LV3 = 703;
    public const int CONDITIONEFFECTID_SHIELD_LV3 = 803;
    public const int CONDITIONEFFECTID_SWIFT_LV3 = 903;
    public const int CONDITIONEFFECTID_CRITICAL_LV3 = 2203;
    public const int CONDITIONEFFECTID_FEVER_MASIN = 50001;
    public const int CONDITIONEFFECTID_FEVER_BIKE = 50002;

    /// <summary>The first row of that type, which tells how many stacks the type needs.</summary>
    public ConditionEffect? GetData(eConditionType conditionType) => Find(row => row.ConditionType == (int)conditionType);
}

/// <summary>The play items, by type and level.</summary>
public sealed class PlayItemData : Table<PlayItem>
{
    public PlayItem? GetLevelData(int itemType, int level) => Find(item => item.ItemType == itemType && item.ItemLevel == level);

    public PlayItem? GetLevelData(ePlayItemType itemType, int level) => GetLevelData((int)itemType, level);

    /// <summary>Every item but the dash.</summary>
    public List<PlayItem> GetPracticeData() => FindAll(item => item.ItemType != (int)ePlayItemType.Dash);
}
