using Tolvan;

namespace Client;

/// <summary>How a boost that runs for everybody is named and pictured.</summary>
/// <param name="IsCounted">It ends after so many uses, if its time has not run out before.</param>
sealed record PeriodBoostLook(GameTextTag Name, GameTextTag Description, string Sprite, bool IsCounted = false)
{
    public static PeriodBoostLook? Of(ePeriodBoostType type) => type switch
    {
        ePeriodBoostType.BattleEnergy1Plus =>
            new(GameTextTag.boost_weekend_energy, GameTextTag.boost_weekend_energy_desc, "BuffIcon_EnergyDouble"),
        ePeriodBoostType.BattleGoldPlus =>
            new(GameTextTag.boost_weekend_gold, GameTextTag.boost_weekend_gold_desc, "BuffIcon_GoldBonus"),
        ePeriodBoostType.ChallengeDailyEnergy2Plus =>
            new(GameTextTag.boost_weekend_SE, GameTextTag.boost_weekend_SE_desc, "Energy2", true),
        ePeriodBoostType.EquipLvUpExpPlus =>
            new(GameTextTag.boost_weekend_userExp, GameTextTag.boost_weekend_userExp_desc, "Icon_Exp", true),
        _ => null,
    };
}
