/*
 * Runs a hero's slow gains as routines on the battle's timeline, where a yielded number is the
 * wait in seconds before the routine goes on. Charging and orbs end with the hero's death, while
 * the two armour routines look at the hero on every step. Their countdowns live in the battle's
 * memory of the hero and not in the routines, which lets Disturb restart them from outside when
 * combat begins.
 */
using Brimzel.Character;
using Tolvan;

namespace Shared;

/// <summary>What comes to a hero with time: the special skill's charge, orbs, and the healing and hiding of calm moments.</summary>
public sealed class PassiveRules(BattleRules battle)
{
    const float ChargeDelay = 3;
    const float ChargeTick = 0.1f;
    const eAbnormal Ailments = eAbnormal.Burn | eAbnormal.Frostbite | eAbnormal.Bleed | eAbnormal.ElectricShock;

    /// <summary>
    /// The position in the factor array decides the meaning: share of health, wait before healing,
    /// pause between pulses. The array needs three entries, and their order must match these
    /// properties.
    /// </summary>
    float HealBelowShare => battle.Factors.ArmorAbilityType26Conditions[0];
    float HealWait => battle.Factors.ArmorAbilityType26Conditions[1];
    float HealInterval => battle.Factors.ArmorAbilityType26Conditions[2];
    int HideWait => battle.Factors.ArmorAbility55NoncombatBuff[0];
    int HideBuffId => battle.Factors.ArmorAbility55NoncombatBuff[1];

    /// <summary>Charging and orbs end with the hero's life, so a rebirth starts them again.</summary>
    public Timeline.Run StartCharging(IFighter hero) => battle.Timeline.Start(SpecilSkillChargeTime(hero));

    /// <inheritdoc cref="StartCharging"/>
    public List<Timeline.Run> StartTimeOrbs(IFighter hero) =>
    [
        .. hero.Hero!.Abilities.Entries
            .FindAll(ability => ability.AbilityType == eAbilityType.TimeOrbGet)
            .Select(ability => battle.Timeline.Start(TimerAbilityProcess(hero, ability))),
    ];

    /// <summary>Does nothing for a hero whose armour lacks the ability; otherwise it lasts for the battle.</summary>
    public void StartAutoHeal(IFighter hero)
    {
        if (hero.Hero!.Current.AutoHeal > 0)
            battle.Timeline.Start(ArmorAblityAuthHealCheck(hero));
    }

    /// <inheritdoc cref="StartAutoHeal"/>
    public void StartHiding(IFighter hero)
    {
        if (hero.Hero!.Current.HideNoCombatSub > 0)
            battle.Timeline.Start(ArmorAblityHideNoCombatCheck(hero));
    }

    /// <summary>The fighter has been drawn into combat: the waits for healing and hiding start again.</summary>
    public void Disturb(IFighter fighter)
    {
        // Others have no such waits, and the resets below rely on hero data.
        if (!fighter.IsHero)
            return;

        ResetSetArmorAblityAutoHealRemainTime(fighter);
        ResetSetArmorArmorAblityHideNoCombatRemainTime(fighter);
    }

    static bool IsTroubled(IFighter hero) =>
        hero.IsDead || hero.Has(Ailments) || hero.State.IsAttackOrSkill
        || hero.State is eBehaviourState.GuardOn or eBehaviourState.Groggy;

    static IEnumerator<float> SpecilSkillChargeTime(IFighter hero)
    {
        yield return ChargeDelay;
        while (!hero.IsDead)
        {
            // A tenth is added every tenth of a second, so the charge grows by one per second up
            // to the hero's maximum.
            hero.ChargeTime = Math.Min(hero.MaxChargeTime, hero.ChargeTime + ChargeTick);
            yield return ChargeTick;
        }
    }

    IEnumerator<float> TimerAbilityProcess(IFighter hero, AbilityInfo ability)
    {
        yield return ability.Value1;
        while (!hero.IsDead)
        {
            // An orb that falls due while the hero is groggy is lost, not put off: the full wait
            // runs again before the next.
            if (hero.State != eBehaviourState.Groggy)
                battle.Goods.SendOrbTakeA(hero, (int)ability.Value2);

            yield return ability.Value1;
        }
    }

    IEnumerator<float> ArmorAblityAuthHealCheck(IFighter hero)
    {
        var memory = battle.MemoryOf(hero);
        ResetSetArmorAblityAutoHealRemainTime(hero);

        // There is no way out of this loop. A dead hero counts as troubled, which keeps the wait
        // at its full length, and the count goes on after a rebirth without a new start.
        while (true)
        {
            yield return Timeline.NextStep;

            // Reaching full health also comes through here, which clears the finished HealRun.
            // Without that, the test below would bar every later healing.
            if (hero.HitPoint >= hero.HitPointMax || IsTroubled(hero))
            {
                ResetSetArmorAblityAutoHealRemainTime(hero);
            }
            else if (memory.HealRun is null && hero.HitPoint / hero.HitPointMax <= HealBelowShare)
            {
                // The count runs only at or below the health share. Above it the count pauses
                // without being reset. Once healing has begun it is not tied to the share and goes
                // on up to full health.
                memory.SecondsToHeal -= battle.Timeline.Delta;
                if (memory.SecondsToHeal <= 0)
                    memory.HealRun = battle.Timeline.Start(ArmorAblityAuthHeal(hero));
            }
        }
    }

    IEnumerator<float> ArmorAblityAuthHeal(IFighter hero)
    {
        while (hero.HitPoint < hero.HitPointMax)
        {
            // The first pulse comes at once and the interval follows it. The amount is read anew
            // for each pulse.
            battle.Health.SendBuffHp(hero, hero.Hero!.Current.AutoHeal, eHpChangeType.AutoHeal);
            yield return HealInterval;
        }
    }

    IEnumerator<float> ArmorAblityHideNoCombatCheck(IFighter hero)
    {
        var memory = battle.MemoryOf(hero);
        ResetSetArmorArmorAblityHideNoCombatRemainTime(hero);

        while (true)
        {
            yield return Timeline.NextStep;

            // Being cloaked restarts the wait. This is what keeps the buff below from being sent
            // again on every step once it has brought the cloaking about.
            if (hero.Has(eAbnormal.Cloaking) || IsTroubled(hero))
            {
                ResetSetArmorArmorAblityHideNoCombatRemainTime(hero);
                continue;
            }

            memory.SecondsToHide -= battle.Timeline.Delta;
            if (memory.SecondsToHide <= 0)
                battle.Conditions.SendCharacterBuffAdd([hero], HideBuffId);
        }
    }

    void ResetSetArmorAblityAutoHealRemainTime(IFighter hero)
    {
        var memory = battle.MemoryOf(hero);
        // The run is stopped before its reference is dropped, since nothing could halt the healing
        // afterwards.
        memory.HealRun?.Stop();
        memory.HealRun = null;
        memory.SecondsToHeal = HealWait;
    }

    /// <summary>
    /// The armour's value shortens the common wait: 10 seconds less 3 leaves 7.
    /// </summary>
    void ResetSetArmorArmorAblityHideNoCombatRemainTime(IFighter hero) =>
        battle.MemoryOf(hero).SecondsToHide = HideWait - hero.Hero!.Current.HideNoCombatSub;
}
