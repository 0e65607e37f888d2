/*
 * Writes one row for each level from 1 to 50, with the experience it needs and the reward it
 * brings.
 */
using Tolvan;
using static Content.Goods;
using static eEquipmentRarity;

namespace Content;

/// <summary>The player levels: a battle earns some 20 experience, so the first level takes two and the last some 300.</summary>
sealed class LevelFormula : EconomyFormula
{
    const int TopLevel = 50;
    const int VeteranIcon = 301;
    const int LegendIcon = 302;

    protected override void Generate()
    {
        for (short level = 1; level <= TopLevel; level++)
        {
            // Level 1 needs 20 + 18 + 2 = 40 experience and level 50 needs 5920. Level 1 brings no
            // reward, and every fifth level is emphasised.
            Add(new UserLevel
            {
                Id = level,
                Level = level,
                RequireExpforNextLevel = 20 + 18 * level + 2 * level * level,
                RewardId = level == 1 ? 0 : Grant(RewardOf(level)),
                RewardIdEmphasis = Flag(level % 5 == 0),
            });
        }
    }

    /// <summary>
    /// The two icons take the place of the rare boxes that levels ending in 5 otherwise give.
    /// </summary>
    static Goods RewardOf(int level) => level switch
    {
        25 => One(eGoodsType.PIcon, VeteranIcon),
        45 => One(eGoodsType.PIcon, LegendIcon),
        _ => RewardByLastDigit(level),
    };

    /// <summary>
    /// Dividing before multiplying rounds down to steps of five: level 33 gives 20 + 6 * 5 = 50
    /// gems.
    /// </summary>
    static Goods RewardByLastDigit(int level) => (level % 10) switch
    {
        0 => Box(level < 30 ? BoxKind.Epic : BoxKind.Legend),
        5 => Box(BoxKind.Rare, 1 + level / 10),
        2 or 7 => Gold(100 * level),
        3 or 8 => Gems(20 + level / 5 * 5),
        4 or 9 => Pack(level < 20 ? Normal : Rare, 30),
        _ => XCoins(10 * level),
    };
}
