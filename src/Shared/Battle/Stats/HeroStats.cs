/// <summary>One block of a hero's statistics. Rates, chances and resistances are fractions.</summary>
public sealed class HeroStats
{
    static readonly HeroStats Blank = new() { HeroSex = eSex.Female };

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

    public void Init() => CopyFrom(Blank);

    public void CopyFrom(HeroStats source)
    {
        BodySize = source.BodySize;
        HeroSex = source.HeroSex;
        HitPointMax = source.HitPointMax;
        HyperArmorMax = source.HyperArmorMax;
        HyperArmor = source.HyperArmor;
        ConditionRecorvery = source.ConditionRecorvery;
        BeParriedRecorvery = source.BeParriedRecorvery;
        DamageEffectResist = source.DamageEffectResist;
        Luck = source.Luck;
        SpeedGuard = source.SpeedGuard;
        SpeedCombat = source.SpeedCombat;
        SpeedNormal = source.SpeedNormal;
        StaminaIncreaseGuard = source.StaminaIncreaseGuard;
        StaminaIncreaseCombat = source.StaminaIncreaseCombat;
        StaminaIncreaseNormal = source.StaminaIncreaseNormal;
        DashDistanceRate = source.DashDistanceRate;
        PrintFootMarkSpeed = source.PrintFootMarkSpeed;
        FastPostureRecovery = source.FastPostureRecovery;
        RebirthDeleyTime = source.RebirthDeleyTime;
        AutoHeal = source.AutoHeal;
        MonsterToDamage_Add = source.MonsterToDamage_Add;
        WeightDamageAlteration = source.WeightDamageAlteration;
        CreditShopDiscount_Rate = source.CreditShopDiscount_Rate;
        DamageVariableAttack1 = source.DamageVariableAttack1;
        DamageVariableAttack2 = source.DamageVariableAttack2;
        DamageVariableAttack3 = source.DamageVariableAttack3;
        SpecialSkillCoolTimeSub_Rate = source.SpecialSkillCoolTimeSub_Rate;
        DefenceDamageSub_Rate = source.DefenceDamageSub_Rate;
        StartCreditAdd = source.StartCreditAdd;
        BurningImmune = source.BurningImmune;
        BleedImmune = source.BleedImmune;
        KnockBackImmune = source.KnockBackImmune;
        KnockDownImmune = source.KnockDownImmune;
        BlowImmune = source.BlowImmune;
        BloodSuckHp = source.BloodSuckHp;
        BloodSuckRate = source.BloodSuckRate;
        BonusHitMaxCount = source.BonusHitMaxCount;
        DefenceDamageSub_AttackNum1_Rate = source.DefenceDamageSub_AttackNum1_Rate;
        DefenceDamageSub_AttackNum2_Rate = source.DefenceDamageSub_AttackNum2_Rate;
        DefenceDamageSub_AttackNum3_Rate = source.DefenceDamageSub_AttackNum3_Rate;
        DefenceDamageSub_AttackNum4_Rate = source.DefenceDamageSub_AttackNum4_Rate;
        StaminaDamageAdd = source.StaminaDamageAdd;
        AdditionalDamage = source.AdditionalDamage;
        BleedDamageAddRate = source.BleedDamageAddRate;
        FrostbiteDamageAddRate = source.FrostbiteDamageAddRate;
        HideNoCombatSub = source.HideNoCombatSub;
        FootMarkDuration = source.FootMarkDuration;
        BurningDamageSub = source.BurningDamageSub;
        FrostbiteFixMoveSpeedSub = source.FrostbiteFixMoveSpeedSub;
        CalcDamage = source.CalcDamage;
        CriticalDamageRateSub = source.CriticalDamageRateSub;
        Weight = source.Weight;
        StaminaMax = source.StaminaMax;
        Visibility = source.Visibility;
        Toughness = source.Toughness;
        CriticaltResist = source.CriticaltResist;
        Damage = source.Damage;
        Stability = source.Stability;
        CriticalChance = source.CriticalChance;
        CriticalDamageRate = source.CriticalDamageRate;
        GuardRange = source.GuardRange;
        MinHpAttackRate = source.MinHpAttackRate;
        FeverPoint = source.FeverPoint;
    }
}
