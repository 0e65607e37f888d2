using Brimzel.Design;
using static GameTextTag;

namespace Client;

/// <summary>One of the sixteen figures that a hero fights with, and the most that the game shows of it.</summary>
/// <param name="Factor">100 for a rate, which is written in percent.</param>
/// <param name="Start">What the written figure starts from: a critical blow does 100 percent and more.</param>
sealed record HeroFigure(
    GameTextTag Name, GameTextTag? Explanation, Func<Hero, float> Of, Func<FactorREF, float> Most, float Factor = 1, float Start = 0)
{
    /// <summary>In the order of <see cref="eAllStats"/>.</summary>
    public static readonly HeroFigure[] All =
    [
        new(expertness, null, hero => hero.Expertness, most => most.CharacterExpertnessMax),
        new(gear_info_damage, gear_info_damage_des, hero => hero.Damage, most => most.CharacterDamageMax),
        new(armor_info_hitPoint, armor_info_hitPoint_des, hero => MathF.Truncate(hero.HitPoint), most => most.CharacterHitpointMax),
        new(armor_info_stamina, armor_info_stamina_des, hero => hero.Stamina, most => most.CharacterStaminaMax),
        new(gear_info_criticalChance, gear_info_criticalChance_des, hero => hero.CriticalChance,
            most => most.CharacterCriticalchanceMax, Factor: 100),
        new(gear_info_criticalDamage, gear_info_criticalDamage_des, hero => hero.CriticalDamage,
            most => most.CharacterCriticaldamageMax, Factor: 100, Start: 100),
        new(conditionRecovery, conditionRecovery_des, hero => hero.ConditionEffectRecovery,
            most => most.CharacterConditionrecoveryMax, Factor: 100),
        new(fastposturerecovery, fastposturerecovery_des, hero => hero.FastPostureRecovery,
            most => most.CharacterFastposturerecoveryMax, Factor: 100),
        new(armor_info_cape, armor_info_cape_des, hero => hero.CriticalResist, most => most.CharacterCriticalresistMax, Factor: 100),
        new(damageEffectResist, damageEffectResist_des, hero => hero.DamageEffectResist,
            most => most.CharacterDamageeffectresistMax, Factor: 100),
        new(beParriedRecovery, beParriedRecovery_des, hero => hero.BeParriedRecovery,
            most => most.CharacterDamageeffectrecoveryMax, Factor: 100),
        new(armor_info_body, armor_info_body_des, hero => hero.Toughness, most => most.CharacterToughnessMax),
        new(gear_info_stability, gear_info_stability_des, hero => hero.Stability, most => most.CharacterStabilityMax),
        new(gear_info_weight, gear_info_weight_des, hero => hero.Weight, most => most.CharacterWeightMax),
        new(armor_info_head, armor_info_head_des, hero => hero.Visibility, most => most.CharacterVisivilityMax),
        new(gear_info_guardrange, gear_info_guardrange_des, hero => hero.GuardRange, most => most.CharacterGuardrangeMax),
    ];
}
