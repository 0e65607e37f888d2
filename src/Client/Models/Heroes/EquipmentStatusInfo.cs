/*
 * Turns an equipment id, a level and a grade into display figures, and adds or subtracts two such
 * sets. Set clears the struct, looks up the row and branches by part into the weapon or the armour
 * calculation, which gets its values from GearValues or ArmorValues and scales the fractions to
 * percent. Figures that the other kind of item would have stay 0, so a weapon and a piece of
 * armour can be summed field by field.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>The values of one item at a level and grade as the equipment screens show them: chances and rates in percent.</summary>
public struct EquipmentStatusInfo
{
    /// <summary>
    /// Turns a fraction into percent: 0.05 becomes 5.
    /// </summary>
    const float Percent = 100;

    /// <summary>
    /// The three rows are null until Set finds them, and null again in the result of + or -, which
    /// carries figures only.
    /// </summary>
    public Equipment? EquipmentData { get; set; }
    public Gear? GearData { get; set; }
    public Armor? ArmorData { get; set; }
    public float HitPoint { get; set; }
    public float Stamina { get; set; }
    public float FastPostureRecovery { get; set; }
    public float DamageEffectResist { get; set; }
    public float CriticaltResist { get; set; }
    public float Damage { get; set; }
    public float Stability { get; set; }
    public float CriticalChance { get; set; }

    /// <summary>A critical hit in percent of a plain one.</summary>
    public float CriticalDamageRate { get; set; }

    public float GuardRange { get; set; }
    public float Toughness { get; set; }
    public float BeParriedRecorvery { get; set; }
    public float ConditionRecorvery { get; set; }
    public float Weight { get; set; }
    public short Level { get; set; }
    public eEquipmentAwakening Awakening { get; set; }

    static DesignTables Tables => DesignDataManager.Tables;

    public static EquipmentStatusInfo operator +(EquipmentStatusInfo a, EquipmentStatusInfo b) => Sum(a, b, 1);

    /// <summary>
    /// Gives the change from b to a: critical damage of 170 less 150 is 20, as the 100 contained in
    /// both cancels out.
    /// </summary>
    public static EquipmentStatusInfo operator -(EquipmentStatusInfo a, EquipmentStatusInfo b) => Sum(a, b, -1);

    /// <summary>
    /// Builds a finished value to assign. Calling Set on a struct that a property returns would
    /// change only a temporary copy.
    /// </summary>
    public static EquipmentStatusInfo Of(int equipmentId, short level, eEquipmentAwakening awakening)
    {
        var status = default(EquipmentStatusInfo);
        status.Set(equipmentId, level, awakening);
        return status;
    }

    public void Set(int equipmentId, short level, eEquipmentAwakening awakening)
    {
        // Needed when a struct is used again: each calculation writes only its own kind's figures,
        // so an earlier weapon's Damage would otherwise remain on a piece of armour.
        Clear();
        EquipmentData = Tables.Equipment.GetData(equipmentId);
        Level = level;
        Awakening = awakening;

        // An unknown id gives a null row, which fails both tests: level and grade are kept and the
        // figures stay 0.
        if (EquipmentData?.EquipParts == (int)eEquipParts.Weapon)
        {
            GearData = Tables.Gear.GetData(equipmentId);
            CalculateWeaponStatus();
        }
        else if (EquipmentData is not null)
        {
            ArmorData = Tables.Armor.GetData(equipmentId);
            CalculateArmorStatus();
        }
    }

    /// <summary>
    /// Drops the rows, level and grade as well as the figures.
    /// </summary>
    public void Clear() => this = default;

    /// <summary>
    /// Works from the GearData, Level and Awakening already in the struct, so Set fills those
    /// first. Without a gear row nothing is changed.
    /// </summary>
    public void CalculateWeaponStatus()
    {
        if (GearData is null)
            return;

        var values = GearValues.Of(GearData, Level, Awakening, Tables);
        Damage = values.Damage;
        Stability = values.Stability;
        CriticalChance = values.CriticalChance * Percent;
        // The added 100 stands for the plain hit: a rate of 0.5 gives 50 + 100 = 150.
        CriticalDamageRate = values.CriticalDamageRate * Percent + Percent;
        GuardRange = values.GuardRange;
        Weight = EquipmentData?.Weight ?? 0;
    }

    /// <summary>
    /// The counterpart for armour, with the same need for ArmorData, Level and Awakening to be set
    /// before.
    /// </summary>
    public void CalculateArmorStatus()
    {
        if (ArmorData is null)
            return;

        var values = ArmorValues.Of(ArmorData, Level, Awakening, Tables);
        HitPoint = values.HitPoint;
        Stamina = values.Stamina;
        FastPostureRecovery = values.FastPostureRecovery * Percent;
        DamageEffectResist = values.DamageEffectResist * Percent;
        CriticaltResist = values.CriticalResist * Percent;
        // This and the next two come straight from the armour row, so level and grade do not move
        // them. Toughness is not scaled to percent.
        Toughness = ArmorData.Toughness;
        BeParriedRecorvery = ArmorData.BeParriedRecorvery * Percent;
        ConditionRecorvery = ArmorData.ConditionRecorvery * Percent;
        Weight = EquipmentData?.Weight ?? 0;
    }

    /// <summary>
    /// The sign of 1 or -1 lets both operators share one list of fields. A new figure has to be
    /// added here too, or sums and differences would show it as 0.
    /// </summary>
    static EquipmentStatusInfo Sum(in EquipmentStatusInfo a, in EquipmentStatusInfo b, int sign) => new()
    {
        HitPoint = a.HitPoint + sign * b.HitPoint,
        Stamina = a.Stamina + sign * b.Stamina,
        FastPostureRecovery = a.FastPostureRecovery + sign * b.FastPostureRecovery,
        DamageEffectResist = a.DamageEffectResist + sign * b.DamageEffectResist,
        CriticaltResist = a.CriticaltResist + sign * b.CriticaltResist,
        Damage = a.Damage + sign * b.Damage,
        Stability = a.Stability + sign * b.Stability,
        CriticalChance = a.CriticalChance + sign * b.CriticalChance,
        CriticalDamageRate = a.CriticalDamageRate + sign * b.CriticalDamageRate,
        GuardRange = a.GuardRange + sign * b.GuardRange,
        Toughness = a.Toughness + sign * b.Toughness,
        BeParriedRecorvery = a.BeParriedRecorvery + sign * b.BeParriedRecorvery,
        ConditionRecorvery = a.ConditionRecorvery + sign * b.ConditionRecorvery,
        Weight = a.Weight + sign * b.Weight,
    };
}
