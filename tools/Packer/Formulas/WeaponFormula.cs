/*
 * Builds the rows of each weapon from two sheets: one line a family for the numbers its category
 * shares, and one line a weapon for what sets it apart. Generate indexes the families by category,
 * then hands each weapon with its family to AddCatalogueRow, AddGear and AddSkillSet. AddSkillSet
 * calls AddCombo for both chains, and AddCombo calls AddHit for each strike before it writes the
 * skill that points to the hit. The rows find one another through ids computed from Weapon.Id, so
 * a change to that sum moves them all together.
 */
using Tolvan;

namespace Content;

/// <summary>Makes every weapon, with its attacks and skill set, from its family's line and its own.</summary>
/// <remarks>A skill set has its weapon's id, an attack that id plus its slot, a hit ten times its skill's plus one.</remarks>
sealed class WeaponFormula : EquipmentFormula
{
    public const string Families = "tables/sheets/weapon-families.json";

    const int BasicSkill = 10010;
    const int LongSwordDashSkill = 10089;
    /// <summary>
    /// A skill set has eight slots, two combos of four. A chain of more than four strikes runs past
    /// the slot array in AddCombo and throws.
    /// </summary>
    const int SlotsInACombo = 4;

    /// <summary>
    /// A share of the weapon's own damage: 50 damage gives a curve of 1.5. The critical and
    /// stability growths below are passed on as they stand, the same for all weapons.
    /// </summary>
    const float DamageGrowth = 0.03f;
    const float StabilityStair = 1;
    const float CriticalChanceGrowth = 0.002f;
    const float CriticalDamageStair = 0.03f;
    const float AwakenedStaminaCost = 0.9f;

    /// <summary>
    /// Scaled by a strike's damage in AddHit, so a strike of 1.5 earns 12 points. The points for
    /// being hit are not scaled.
    /// </summary>
    const int FeverForAHit = 8;
    const int FeverForBeingHit = 4;

    /// <summary>The digit of each rarity in a weapon's id, which the effects are found by.</summary>
    static readonly int[] RarityDigits = [4, 1, 2, 3, 5];

    protected override void Generate()
    {
        // Two families of one category make ToDictionary throw, and a weapon whose category has no
        // family fails at the lookup below.
        var families = Sheet<Family>(Families).ToDictionary(family => family.Category);
        // The pace belongs to the family and is keyed by category alone, so it is written even for
        // a family that no weapon uses.
        foreach (var family in families.Values)
            Add(new WeaponPace { Id = (int)family.Category, BlowsPerSecond = family.BlowsPerSecond });

        foreach (var weapon in Sheet<Weapon>("tables/sheets/weapons.json"))
        {
            var family = families[weapon.Category];
            AddCatalogueRow(weapon, family);
            AddGear(weapon, family);
            AddSkillSet(weapon, family);
        }
    }

    void AddCatalogueRow(Weapon weapon, Family family)
    {
        var item = Add(CatalogueRow(weapon.Id, eEquipParts.Weapon, (int)weapon.Category, weapon.Rarity));
        item.ExplanationKey = $"equipment_desc_{weapon.Id}";
        item.Weight = family.Weight;
        // A family shares one model name, told apart by the rarity's name: the model "Axe" in Rare
        // gives "Axe_Rare". Renaming a member of the rarity enum therefore renames the resource
        // asked for.
        item.ResourceName = $"{family.Model}_{weapon.Rarity}";
    }

    /// <summary>
    /// Most awakened values are the plain one times Awakened or GreatlyAwakened; stability instead
    /// rises by 1 and by 2. The numbers come from the family, scaled by rarity for damage only,
    /// while times, fever and ability come from the weapon's own line.
    /// </summary>
    void AddGear(Weapon weapon, Family family)
    {
        // Rounded first, and the awakened damage and both damage curves start from the rounded
        // number. 40 at a strength of 1.26 is 50.4, so they all work from 50.
        var damage = MathF.Round(family.Damage * StrengthOf(weapon.Rarity));
        var isLegend = weapon.Rarity == eEquipmentRarity.Legend;
        // A Buff fever counts as a fever in HasFever and earns points, but like None it gets
        // "none" for its icon and texts.
        var hasOwnFeverTexts = weapon.Fever is not (eGearFeverType.None or eGearFeverType.Buff);
        Add(new Gear
        {
            Id = weapon.Id,
            GearParts = (int)(family.IsPair ? eGearParts.GearAndGear : eGearParts.Gear),
            ParentPosPart1 = (int)eGearPartsPos.Right,
            ParentPosPart2 = (int)eGearPartsPos.Left,
            MaxCombo = family.Chain.Length,
            ParryTime = family.ParryTime,
            SkillSetIndex = weapon.Id,
            SpecialSkillChargeTime = weapon.ChargeTime,
            SpecialSkillCoolTime = weapon.CoolTime,
            NomalStanceRotateSpeed = weapon.RotateSpeed,

            DamageBase = damage,
            AwakeningDamageBase = MathF.Round(damage * Awakened),
            Awakening2DamageBase = MathF.Round(damage * GreatlyAwakened),
            DamageTrainingConstantsId = Curve(MathF.Round(damage * DamageGrowth, 1)),
            AwakeningDamageTrainingConstantsId = Curve(MathF.Round(damage * Awakened * DamageGrowth, 1)),

            Stability = family.Stability,
            AwakeningStability = family.Stability + 1,
            Awakening2Stability = family.Stability + 2,
            StabilityTrainingConstantsId = Stairs(StabilityStair),
            AwakeningStabilityTrainingConstantsId = Stairs(StabilityStair),

            CriticalChanceBase = family.CriticalChance,
            AwakeningCriticalChanceBase = family.CriticalChance * Awakened,
            Awakening2CriticalChanceBase = family.CriticalChance * GreatlyAwakened,
            CriticalChanceTrainingConstantsId = Curve(CriticalChanceGrowth),
            AwakeningCriticalChanceTrainingConstantsId = Curve(CriticalChanceGrowth),

            CriticalDamageRateBase = family.CriticalDamage,
            AwakeningCriticalDamageRateBase = family.CriticalDamage * Awakened,
            Awakening2CriticalDamageRateBase = family.CriticalDamage * GreatlyAwakened,
            CriticalDamageRateTrainingConstantsId = Stairs(CriticalDamageStair),
            AwakeningCriticalDamageRateTrainingConstantsId = Stairs(CriticalDamageStair),

            GuardRange = family.GuardRange,
            AwakeningGuardRange = MathF.Round(family.GuardRange * Awakened),
            Awakening2GuardRange = MathF.Round(family.GuardRange * GreatlyAwakened),

            FeverType = (int)weapon.Fever,
            FeverPointNonAttack = weapon.HasFever ? FeverForBeingHit : 0,
            FeverReferenceIndex = weapon.FeverReference,
            FeverReferenceValue = weapon.FeverRadius,
            FeverIcon = hasOwnFeverTexts ? $"Fever_{weapon.Fever}" : "none",
            FeverTitle = hasOwnFeverTexts ? $"fever_name_{weapon.Fever}" : "none",
            FeverExplanation = hasOwnFeverTexts ? $"fever_desc_{weapon.Fever}" : "none",

            Ability1Type = (int)weapon.Ability.Type,
            Ability1Value1 = weapon.Ability.Value1,
            Ability1Value2 = weapon.Ability.Value2,
            LegendAbilityIcon = isLegend ? $"LegendAbility_{family.Model}" : "none",
            LegendAbilityIconFrameType = (int)(isLegend ? eLegendAbilityIconFrameType.BuffType : eLegendAbilityIconFrameType.None),
            LegendAbilityExplanation = isLegend ? $"legend_ability_{weapon.Id}" : "none",
        });
    }

    void AddSkillSet(Weapon weapon, Family family)
    {
        // A weapon's own chain replaces the family's whole; the two are never mixed strike by
        // strike. It fills slots 1 to 4.
        var first = AddCombo(weapon, family, weapon.Chain.Length > 0 ? weapon.Chain : family.Chain, firstSlot: 1);
        // Slots 5 to 8. There is no family chain to fall back on here, so a weapon without a
        // second chain gets four zeros.
        var second = AddCombo(weapon, family, weapon.SecondChain, firstSlot: SlotsInACombo + 1);
        var dash = weapon.Category == eWeaponCategory.LongSword ? LongSwordDashSkill : 0;

        // Uses the enum's own value of the rarity, not the digit from RarityDigits that Weapon.Id
        // uses. For a category of 3 and a rarity of 2 the skill is 32 above the weapon base, while
        // the weapon itself is 320 above it.
        var byRule = (int)eEquipType.Weapon + 10 * (int)weapon.Category + (int)weapon.Rarity;
        // The weapon's own skill wins, then the one skill that Basic weapons share, and only then
        // the id by rule.
        var special = weapon.Skill > 0 ? weapon.Skill : weapon.Rarity == eEquipmentRarity.Basic ? BasicSkill : byRule;
        // The awakened skill is found by rule even when the weapon names its own plain skill; only
        // KeepsSkill or the shared basic skill makes the awakened set repeat the plain one.
        var staysAsItIs = weapon.KeepsSkill || special == BasicSkill;
        Add(new SkillSet
        {
            Id = weapon.Id,
            Skill1 = first[0],
            Skill2 = first[1],
            Skill3 = first[2],
            Skill4 = first[3],
            Skill5 = second[0],
            Skill6 = second[1],
            Skill7 = second[2],
            Skill8 = second[3],
            SpecialSkillIndex1 = special,
            SpecialSkillIndex2 = dash,
            AwakeningSpecialSkillIndex1 = staysAsItIs ? special : byRule + AwakenedSkillFormula.IdOffset,
            AwakeningSpecialSkillIndex2 = dash,
        });
    }

    /// <summary>The skill ids of one combo's four slots, 0 where the chain has ended.</summary>
    int[] AddCombo(Weapon weapon, Family family, Strike[] chain, int firstSlot)
    {
        // Starts as zeros, so the slots after the chain's last strike stay 0 without further work.
        var ids = new int[SlotsInACombo];
        foreach (var (step, strike) in chain.Index())
        {
            // The slot goes into the last digit of the weapon's id, which ends in 0: the third
            // strike of the first combo ends in 3, that of the second in 7.
            var id = ids[step] = weapon.Id + firstSlot + step;
            // The last strike carries two stacks of the weapon's condition and the closing name.
            // In a chain of one, the only strike is also the last.
            var isLast = step == chain.Length - 1;
            var hit = AddHit(10 * id + 1, weapon, family, strike, stacks: isLast ? 2 : 1);
            // Cost grows with the root of the damage, so heavy strikes are cheaper for what they
            // do: a strike of 2.25 costs 1.5 times the family's stamina.
            var stamina = MathF.Round(family.Stamina * MathF.Sqrt(strike.Damage));
            Add(new Skill
            {
                Id = id,
                InvokeAttackDistance = family.Reach,
                UseStamina = stamina,
                UseStaminaAwakening = MathF.Round(stamina * AwakenedStaminaCost),
                Hit1 = hit.Id,
                DamageEffectIcon1 = (int)IconOf(strike.Effect),
                DamageEffectIcon2 = (int)(strike.IsHeavy ? eSkillDamageEffectIcon.HeavyHit : eSkillDamageEffectIcon.None),
                CondtionEffectIcon1 = weapon.Condition / 100,
                NameKey = isLast ? "attack_name_last" : $"attack_name_{step + 1}",
                ExplanationKey = $"attack_desc_{strike.Effect}",
                SkillTypeKey = "skill_type_attack",
            });
        }

        return ids;
    }

    /// <summary>
    /// Adds what one strike does on contact and returns the row, so that the caller can take its
    /// id. Only the damage is multiplied by the weapon's Force; guard damage and fever follow the
    /// strike alone. A heavy strike can still be guarded but not parried, and without a condition
    /// the stacks are written as 0.
    /// </summary>
    HitReference AddHit(int id, Weapon weapon, Family family, Strike strike, int stacks)
    {
        var staminaDamage = MathF.Round(family.GuardDamage * strike.Damage);
        // One weapon has a look of its own, the Legend long sword; the others take their family's.
        var look = weapon is { Category: eWeaponCategory.LongSword, Rarity: eEquipmentRarity.Legend }
            ? eHitEffectType.LongSwordLegengHit
            : family.Look;
        return Add(new HitReference
        {
            Id = id,
            DamageVariable = strike.Damage * weapon.Force,
            FeverPointAttack = weapon.HasFever ? (int)MathF.Round(FeverForAHit * strike.Damage) : 0,
            StaminaDamage = staminaDamage,
            StaminaDamageAwakening = MathF.Round(staminaDamage * Awakened),
            HitEffectType = (int)look,
            ConditionEffectIndex = weapon.Condition,
            ConditionEffectParameter1 = weapon.Condition > 0 ? stacks : 0,
            DamageEffectIndex = (int)strike.Effect,
            DamageEffectParameter1 = strike.Seconds,
            DamageEffectParameter2 = strike.Metres,
            DamageEffectParameter3 = strike.Down,
            CanGuard = 1,
            CanParrying = (byte)(strike.IsHeavy ? 0 : 1),
            IsHeavyHit = (byte)(strike.IsHeavy ? 1 : 0),
        });
    }

    /// <summary>
    /// An effect without a line here gets the None icon rather than an error, so a new effect needs
    /// its own line to be shown.
    /// </summary>
    static eSkillDamageEffectIcon IconOf(eDamageEffect effect) => effect switch
    {
        eDamageEffect.KnockBack => eSkillDamageEffectIcon.KnockBack,
        eDamageEffect.KnockDown => eSkillDamageEffectIcon.KnockDown,
        eDamageEffect.Impact => eSkillDamageEffectIcon.Impact,
        eDamageEffect.Blow => eSkillDamageEffectIcon.Blow,
        eDamageEffect.Grab => eSkillDamageEffectIcon.Taken,
        _ => eSkillDamageEffectIcon.None,
    };

    /// <summary>
    /// The numbers that weapons of one category share. Damage is the value before rarity, and
    /// Stamina and GuardDamage are those of a strike of damage 1.
    /// </summary>
    public sealed class Family
    {
        public eWeaponCategory Category { get; set; }
        public string Model { get; set; } = "";
        public bool IsPair { get; set; }
        public eHitEffectType Look { get; set; }
        public int Weight { get; set; }
        public float Damage { get; set; }
        public float Reach { get; set; }
        public float Stamina { get; set; }
        public float GuardDamage { get; set; }
        public float Stability { get; set; }
        public float GuardRange { get; set; }
        public float ParryTime { get; set; }
        public float CriticalChance { get; set; }
        public float CriticalDamage { get; set; }
        public float BlowsPerSecond { get; set; }
        public float Rest { get; set; }
        /// <summary>
        /// Used by each weapon of the family that gives no chain of its own.
        /// </summary>
        public Strike[] Chain { get; set; } = [];
    }

    /// <summary>
    /// One blow of a chain. Damage is a factor, not points: it scales the hit, its guard damage,
    /// its fever points and, by its root, its stamina cost. Seconds, Metres and Down become the
    /// three parameters of Effect, in that order.
    /// </summary>
    public sealed class Strike
    {
        public float Damage { get; set; }
        public eDamageEffect Effect { get; set; }
        public float Seconds { get; set; }
        public float Metres { get; set; }
        public float Down { get; set; }
        public bool IsHeavy { get; set; }
    }

    sealed class Weapon
    {
        public eWeaponCategory Category { get; set; }
        public eEquipmentRarity Rarity { get; set; }
        /// <summary>
        /// Starts at 1, so a line that leaves it out deals the strikes' damage unchanged, where 0
        /// would make them harmless.
        /// </summary>
        public float Force { get; set; } = 1;
        public float ChargeTime { get; set; }
        public float CoolTime { get; set; }
        /// <summary>
        /// The id of a condition effect, or 0 for none. Its hundreds choose the icon by whole
        /// division, so 250 shows icon 2.
        /// </summary>
        public int Condition { get; set; }
        public int Skill { get; set; }
        public bool KeepsSkill { get; set; }
        public int RotateSpeed { get; set; }
        public eGearFeverType Fever { get; set; }
        public int FeverReference { get; set; }
        public float FeverRadius { get; set; }
        /// <summary>
        /// Never left null by a line without an ability, since AddGear reads its members without a
        /// check.
        /// </summary>
        public AbilityLine Ability { get; set; } = new();
        public Strike[] Chain { get; set; } = [];
        public Strike[] SecondChain { get; set; } = [];

        /// <summary>
        /// Leaves the last digit 0 for the slots of AddCombo. A category of 3 in Rare, whose digit
        /// is 2, lies 320 above the weapon base. Two lines of the same category and rarity would
        /// get the same id.
        /// </summary>
        public int Id => (int)eEquipType.Weapon + 100 * (int)Category + 10 * RarityDigits[(int)Rarity];

        public bool HasFever => Fever != eGearFeverType.None;
    }
}
