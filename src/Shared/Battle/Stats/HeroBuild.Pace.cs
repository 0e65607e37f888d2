using Brimzel.Design;
using Tolvan;

namespace Shared;

// How the hero dashes and strikes, and how far it charges its skill.
public sealed partial class HeroBuild
{
    /// <summary>The family of its weapon; null for bare hands.</summary>
    public eWeaponCategory? Family => (eWeaponCategory?)Weapon?.EquipmentCategory;

    Equipment? Weapon => tables.Equipment.GetData(Gear?.Id ?? 0);

    WeightAlteration WeightClass =>
        tables.WeightAlteration.GetData2Weight(Original.Weight) ?? tables.WeightAlteration.Rows[^1];

    /// <summary>In metres.</summary>
    public float DistanceOf(PlayItem dash) => dash.Variable2 * WeightClass.DashDistanceAlteration * Current.DashDistanceRate;

    /// <summary>In seconds. Only a condition makes it shorter than the dash itself.</summary>
    public float CoolTimeOf(PlayItem dash)
    {
        if (BuffStat.FixedDashCoolTime > 0)
            return BuffStat.FixedDashCoolTime;

        var quickening = 1 - Abilities[eAbilityType.DashCoolTime_Rate];
        var factor = WeightClass.DashCoolTimeAlteration * BuffStat.DashCoolTime * quickening;
        return MathF.Max(dash.CoolTime * factor, dash.Variable1);
    }

    /// <summary>The condition that its dash gives, with two of the legend weapons. Each client adds it by itself.</summary>
    public int? BuffOfDash(eStance stance) => Weapon is not { Rarity: (int)eEquipmentRarity.Legend } ? null : Family switch
    {
        eWeaponCategory.QuarterStaff => GameConstants.QuarterStaffLegendDashBuffID,
        eWeaponCategory.GiantHammer when stance == eStance.NormalStance => GameConstants.GiantHammerLegendNormalStanceDashBuffID,
        _ => null,
    };

    /// <summary>How many uses of its special skill can be charged, by the level to which its weapon has been trained.</summary>
    public int SkillCharges
    {
        get
        {
            var trainedLevel = (Loadout.Weapon?.Level ?? 0) - (int)DroneBonus(eDroneAbility.GearLvUp);
            return tables.TrainingCourse.GetData(Weapon?.TrainingCourse ?? 0, trainedLevel)?.MaxSpecialSkillCount ?? 1;
        }
    }

    /// <summary>How much faster than its clip it makes an attack: abilities quicken the first three of the giant weapons.</summary>
    public float QuickeningOf(eAttackNum attack)
    {
        if (Family is not (eWeaponCategory.GiantSword or eWeaponCategory.GiantHammer or eWeaponCategory.Halberd))
            return 1;

        return 1 + attack switch
        {
            eAttackNum.Attack1 => Abilities[eAbilityType.GiantGearAttack1Speed],
            eAttackNum.Attack2 => Abilities[eAbilityType.GiantGearAttack2Speed],
            eAttackNum.Attack3 => Abilities[eAbilityType.GiantGearAttack3Speed],
            _ => 0,
        };
    }
}
