/// <summary>
/// One block of a hero's statistics. Rates, chances and resistances are fractions. It is a value, so that an assignment copies all
/// of them; whoever changes one does so through the <see cref="Shared.HeroBuild"/> that holds the block.
/// </summary>
public struct HeroStats
{
    public float BodySize { get; set; }
    public eSex HeroSex { get; set; }
    public float HitPointMax { get; set; }
    public float HyperArmorMax { get; set; }
    public float HyperArmor { get; set; }
    public float ConditionRecorvery { get; set; }
    public float BeParriedRecorvery { get; set; }
    public float DamageEffectResist { get; set; }
    public float Luck { get; set; }
    public float SpeedGuard { get; set; }
    public float SpeedCombat { get; set; }
    public float SpeedNormal { get; set; }
    public float StaminaIncreaseGuard { get; set; }
    public float StaminaIncreaseCombat { get; set; }
    public float StaminaIncreaseNormal { get; set; }
    public float DashDistanceRate { get; set; }

    /// <summary>The squared speed from which the hero leaves footprints.</summary>
    public float PrintFootMarkSpeed { get; set; }

    public float FastPostureRecovery { get; set; }
    public float RebirthDeleyTime { get; set; }
    public float AutoHeal { get; set; }
    public float MonsterToDamage_Add { get; set; }
    public float WeightDamageAlteration { get; set; }
    public float CreditShopDiscount_Rate { get; set; }
    public float DamageVariableAttack1 { get; set; }
    public float DamageVariableAttack2 { get; set; }
    public float DamageVariableAttack3 { get; set; }
    public float SpecialSkillCoolTimeSub_Rate { get; set; }
    public float DefenceDamageSub_Rate { get; set; }
    public int StartCreditAdd { get; set; }
    public float BurningImmune { get; set; }
    public float BleedImmune { get; set; }
    public bool KnockBackImmune { get; set; }
    public bool KnockDownImmune { get; set; }
    public bool BlowImmune { get; set; }

    /// <summary>The hit points at or below which hits heal the hero.</summary>
    public float BloodSuckHp { get; set; }

    public float BloodSuckRate { get; set; }
    public float BonusHitMaxCount { get; set; }
    public float DefenceDamageSub_AttackNum1_Rate { get; set; }
    public float DefenceDamageSub_AttackNum2_Rate { get; set; }
    public float DefenceDamageSub_AttackNum3_Rate { get; set; }
    public float DefenceDamageSub_AttackNum4_Rate { get; set; }
    public float StaminaDamageAdd { get; set; }
    public float AdditionalDamage { get; set; }
    public float BleedDamageAddRate { get; set; }
    public float FrostbiteDamageAddRate { get; set; }
    public float HideNoCombatSub { get; set; }
    public float FootMarkDuration { get; set; }
    public float BurningDamageSub { get; set; }
    public float FrostbiteFixMoveSpeedSub { get; set; }

    /// <summary>The weapon's damage before the damage-rate ability, which a hit adds together with the buffs.</summary>
    public float CalcDamage { get; set; }

    public float CriticalDamageRateSub { get; set; }
    public float Weight { get; set; }
    public float StaminaMax { get; set; }
    public float Visibility { get; set; }
    public float Toughness { get; set; }
    public float CriticaltResist { get; set; }
    public float Damage { get; set; }
    public float Stability { get; set; }
    public float CriticalChance { get; set; }
    public float CriticalDamageRate { get; set; }
    public float GuardRange { get; set; }
    public float MinHpAttackRate { get; set; }
    public int FeverPoint { get; set; }

    public void Init() => this = new() { HeroSex = eSex.Female };
}
