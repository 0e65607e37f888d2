using Brimzel.Design;

namespace Shared;

/// <summary>
/// What keeps harm, a hit's effect or a condition off a character. Where hero values are asked for, null is a monster.
/// </summary>
public static class Immunity
{
    const float ResistanceCap = 0.5f;

    public static bool IsImmortal(bool isDead, eBehaviourState state, BuffStat buffs) =>
        !isDead && (buffs.IsExisteAbnormal(eAbnormal.Immortal)
            || state is eBehaviourState.Dead or eBehaviourState.Groggy or eBehaviourState.Landing);

    /// <summary>Draws whether a hit's knock-back, stun or the like takes hold.</summary>
    public static bool EffectTakesHold(HitReference? hit, HeroStats? hero, BuffStat buffs, Random random)
    {
        var isProof = hit is not null && (eDamageEffect)hit.DamageEffectIndex switch
        {
            eDamageEffect.KnockBack => hero?.KnockBackImmune == true,
            eDamageEffect.KnockDown => hero?.KnockDownImmune == true,
            eDamageEffect.Blow => hero?.BlowImmune == true,
            _ => false,
        };
        if (isProof || buffs.IsExisteAbnormal(eAbnormal.DamageEffectImmune))
            return false;

        var resistance = hero is { } stats ? Math.Min(stats.DamageEffectResist + buffs.DamageEffectResist, ResistanceCap) : 0;
        return random.NextSingle() > resistance;
    }

    /// <summary>The immunity, if any, by which the live buffs turn another one away.</summary>
    public static eImmuneBuffType AgainstBuff(ConditionEffect? buff, BuffStat buffs) => (eConditionType?)buff?.ConditionType switch
    {
        eConditionType.Confuse_Default or eConditionType.Confuse_Special when buffs.IsExisteAbnormal(eAbnormal.ConfuseImmune) =>
            eImmuneBuffType.Confuse,
        eConditionType.Snare when buffs.IsExisteAbnormal(eAbnormal.SnareImmune) => eImmuneBuffType.Snare,
        _ => eImmuneBuffType.None,
    };

    /// <summary>Whether a hero's armour or drone keeps a condition away, stacked up or granted.</summary>
    public static bool AgainstStack(ConditionEffect condition, HeroBuild? hero) =>
        hero is not null && (eConditionType)condition.ConditionType switch
        {
            eConditionType.Bleed => hero.Current.BleedImmune > 0,
            eConditionType.Burn => hero.Current.BurningImmune > 0,
            eConditionType.Frostbite => hero.HasDroneAbility(eDroneAbility.FrostbiteImmune),
            _ => false,
        };
}
