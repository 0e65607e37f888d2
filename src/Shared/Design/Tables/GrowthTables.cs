using Brimzel.Design;
using Shared;
using Tolvan;

/// <summary>The curves along which the stats of equipment grow.</summary>
public sealed class TrainingConstantsData : Table<TrainingConstants>
{
    /// <summary>All that a stat has gained between level 1 and this level.</summary>
    public float UpgradeEquipment(int id, int currentLevel) => TrainingEquipmentData(id, 1, currentLevel - 1);

    /// <summary>The step from this level to the next.</summary>
    public float TrainingEquipmentData(int id, int currentLevel) => TrainingEquipmentData(id, currentLevel, currentLevel);

    /// <summary>The sum of the steps that start at these levels, both included.</summary>
    public float TrainingEquipmentData(int id, int currentLevel, int targetLevel)
    {
        if (GetData(id) is not { } curve)
            return 0;

        var growth = 0f;
        for (var level = currentLevel; level <= targetLevel; level++)
            growth += Step(curve, level);

        return growth;
    }

    static float Step(TrainingConstants curve, int level) => level switch
    {
        1 => curve.Level1Constant,
        2 => curve.Level2Constant,
        3 => curve.Level3Constant,
        4 => curve.Level4Constant,
        5 => curve.Level5Constant,
        6 => curve.Level6Constant,
        7 => curve.Level7Constant,
        8 => curve.Level8Constant,
        9 => curve.Level9Constant,
        10 => curve.Level10Constant,
        11 => curve.Level11Constant,
        12 => curve.Level12Constant,
        13 => curve.Level13Constant,
        14 => curve.Level14Constant,
        15 => curve.Level15Constant,
        16 => curve.Level16Constant,
        17 => curve.Level17Constant,
        18 => curve.Level18Constant,
        19 => curve.Level19Constant,
        20 => curve.Level20Constant,
        21 => curve.Level21Constant,
        22 => curve.Level22Constant,
        23 => curve.Level23Constant,
        24 => curve.Level24Constant,
        _ => curve.LevelAddtoryConstant,
    };
}

/// <summary>The prices and grants of every item level.</summary>
public sealed class TrainingCourseData : Table<TrainingCourse>
{
    /// <summary>What an item has been granted at this level: the last row of its course that it has reached.</summary>
    public TrainingCourse? GetData(int trainingCourseIndex, int level) =>
        FindLast(step => step.TrainingCourseIndex == trainingCourseIndex && step.Level <= level);

    public List<TrainingCourse> GetDatas(int trainingCourseId) => FindAll(step => step.TrainingCourseIndex == trainingCourseId);
}

/// <summary>The six kinds of awakening try.</summary>
public sealed class AwakeningData : Table<Awakening>
{
    public const int TRY_GEAR_NORAL = 1;
    public const int TRY_GEAR_GREAT = 2;
    public const int TRY_ARMOR_NORAL = 3;
    public const int TRY_ARMOR_GREAT = 4;
    public const int TRY_GEAR_LEGEND = 5;
    public const int TRY_ARMOR_LEGEND = 6;
}

/// <summary>The abilities that an awakening can roll.</summary>
public sealed class AwakeningAbilityData : Table<AwakeningAbility>
{
    public AwakeningAbility? GetDataFromAbilityType(eAbilityType abilityType) =>
        Find(ability => (eAbilityType)ability.AbilityType == abilityType);

    public IReadOnlyList<AwakeningAbility>? GetAllDatas() => Datas;
}

/// <summary>The player experience that an upgrade earns.</summary>
public sealed class UserLevelExpReferenceData : Table<UserLevelExpReference>
{
    /// <param name="lv">The level to which the item rises.</param>
    public short GetExp(int lv, eEquipmentRarity rarity)
    {
        if (Find(row => row.EquipmentLevel == lv) is not { } gains)
            return 0;

        return rarity switch
        {
            eEquipmentRarity.Basic => gains.MadenExpBasic,
            eEquipmentRarity.Normal => gains.MadenExpNormal,
            eEquipmentRarity.Rare => gains.MadenExpRare,
            eEquipmentRarity.Epic => gains.MadenExpEpic,
            eEquipmentRarity.Legend => gains.MadenExpLegend,
            _ => 0,
        };
    }
}
