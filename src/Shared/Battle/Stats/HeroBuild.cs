using Brimzel.Design;
using Tolvan;

namespace Shared;

/// <summary>
/// A hero's statistics: what the loadout gives, what the battle has added, and the two together under the live buffs.
/// </summary>
public sealed partial class HeroBuild(DesignTables tables)
{
    Character row = null!;
    List<DroneAbility> droneAbilities = [];
    HeroStats original;
    HeroStats added;
    HeroStats current;

    public Loadout Loadout { get; private set; } = null!;
    public Gear? Gear { get; private set; }
    public AbilityStore Abilities { get; } = new();

    public ref HeroStats Original => ref original;
    public ref HeroStats Added => ref added;
    public ref HeroStats Current => ref current;

    /// <summary>The live modifiers: neutral ones until a buff book's are put here.</summary>
    public BuffStat BuffStat { get; set; } = new();

    public bool IsAwakened => Loadout.Weapon is { Awakening: not eEquipmentAwakening.None };

    float NormalSpeedCap => tables.Factors.SpeedMax[0];
    float CombatSpeedCap => tables.Factors.SpeedMax[1];
    float GuardSpeedCap => tables.Factors.SpeedMax[2];

    public bool HasDroneAbility(eDroneAbility type)
    {
        foreach (var ability in droneAbilities)
        {
            if (ability.AbliltyType == (int)type)
                return true;
        }

        return false;
    }

    /// <summary>The sum of the first values of the drone's abilities of one type.</summary>
    public float DroneBonus(eDroneAbility type) => DroneValues(type).Sum();

    /// <summary>How long it takes to open a supply.</summary>
    public float SupplySeconds =>
        tables.Factors.SupplyOpenTime * (HasDroneAbility(eDroneAbility.SupplyUseTime) ? DroneBonus(eDroneAbility.SupplyUseTime) : 1);

    /// <summary>Makes the current block from the other two and the buffs.</summary>
    public void Update()
    {
        current = original;
        Current.Luck = 0;
        Current.BonusHitMaxCount = 0;

        Current.CriticalChance += Added.CriticalChance;
        Current.CriticalDamageRate += Added.CriticalDamageRate;
        Current.CriticaltResist += BuffStat.CriticalResist;

        Current.SpeedNormal = Math.Min(NormalSpeedCap, Original.SpeedNormal * BuffStat.MoveSpeed);
        Current.SpeedCombat = Math.Min(CombatSpeedCap, Original.SpeedCombat * BuffStat.MoveSpeed);
        Current.SpeedGuard = Math.Min(GuardSpeedCap, Original.SpeedGuard * BuffStat.MoveSpeed);
        Current.PrintFootMarkSpeed = Current.SpeedGuard * Current.SpeedGuard;

        ScaleStaminaRecovery(ref current, BuffStat.StaminaIncrease);
        Current.StaminaMax *= BuffStat.MaxStamina;

        Current.Visibility = BuffStat.SightFixed > 0 ? BuffStat.SightFixed : row.Visibility + Loadout.MapVisibilityModification;
    }

    /// <summary>Takes over the values that the battle server has the last word on.</summary>
    public void Override(HeroStat stat)
    {
        Original.HitPointMax = stat.HitPointMax;
        Original.Weight = stat.Weight;
        Original.StaminaMax = stat.StaminaMax;
        Original.Visibility = stat.Visibility;
        Original.GuardRange = stat.GuardRange;
        Original.Damage = stat.Damage;
        Original.CriticalChance = stat.CriticalChance;
        Original.CriticalDamageRate = stat.CriticalDamageRate;
        Update();
    }

    /// <summary>
    /// The record for <see cref="Override"/>. It is free of buffs and bonuses, since the receiver puts its own on top.
    /// </summary>
    public HeroStat ToRecord() => new()
    {
        HitPointMax = Original.HitPointMax,
        Weight = Original.Weight,
        StaminaMax = Original.StaminaMax,
        Visibility = Original.Visibility,
        GuardRange = Original.GuardRange,
        Damage = Original.Damage,
        CriticalChance = Original.CriticalChance,
        CriticalDamageRate = Original.CriticalDamageRate,
    };

    public void SetHitPointMax(float value) => Original.HitPointMax = Current.HitPointMax = value;

    public void SetStaminaMax(float value) => Original.StaminaMax = Current.StaminaMax = value;

    public void SetFeverPoint(int point) => Original.FeverPoint = Current.FeverPoint = point;

    public void SetCriticalBonus(float chance, float damageRate)
    {
        Added.CriticalChance = chance;
        Added.CriticalDamageRate = damageRate;
        Update();
    }

    IEnumerable<float> DroneValues(eDroneAbility type) =>
        droneAbilities.Where(ability => ability.AbliltyType == (int)type).Select(ability => ability.VariableValue1);

    static void ScaleStaminaRecovery(ref HeroStats stats, float factor)
    {
        stats.StaminaIncreaseNormal *= factor;
        stats.StaminaIncreaseCombat *= factor;
        stats.StaminaIncreaseGuard *= factor;
    }
}
