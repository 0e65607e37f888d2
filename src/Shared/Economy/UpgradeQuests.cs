using Brimzel.Design;

namespace Shared;

/// <summary>The quests of bringing a weapon to its top level.</summary>
public static class UpgradeQuests
{
    /// <summary>Where the quest of a normal, rare or epic weapon is met, however far it can be trained.</summary>
    const int UsualLevel = 20;

    public static int LevelFor(Equipment item) =>
        (eEquipmentRarity)item.Rarity is >= eEquipmentRarity.Normal and <= eEquipmentRarity.Epic
            ? UsualLevel
            : item.TrainingMaxLevel;
}
