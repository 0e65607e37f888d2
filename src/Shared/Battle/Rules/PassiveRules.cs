using Brimzel.Character;
using Tolvan;

namespace Shared;

/// <summary>What comes to a hero with time: the special skill's charge, orbs, and the healing and hiding of calm moments.</summary>
public sealed class PassiveRules(BattleRules battle)
{
    const float ChargeDelay = 3;
    const float ChargeTick = 0.1f;
    const eAbnormal Ailments = eAbnormal.Burn | eAbnormal.Frostbite | eAbnormal.Bleed | eAbnormal.ElectricShock;

    float HealBelowShare => battle.Factors.ArmorAbilityType26Conditions[0];
    float HealWait => battle.Factors.ArmorAbilityType26Conditions[1];
    float HealInterval => battle.Factors.ArmorAbilityType26Conditions[2];
    int HideWait => battle.Factors.ArmorAbility55NoncombatBuff[0];
    int HideBuffId => battle.Factors.ArmorAbility55NoncombatBuff[1];

    /// <summary>Charging and orbs end with the hero's life, so a rebirth starts them again.</summary>
    public Timeline.Run StartCharging(IFighter hero) => battle.Timeline.Start(Charge(hero));

    /// <inheritdoc cref="StartCharging"/>
    public List<Timeline.Run> StartTimeOrbs(IFighter hero) =>
    [
        .. hero.Hero!.Abilities.Entries
            .FindAll(ability => ability.AbilityType == eAbilityType.TimeOrbGet)
            .Select(ability => battle.Timeline.Start(GiveOrbs(hero, ability))),
    ];

    /// <summary>Does nothing for a hero whose armour lacks the ability; otherwise it lasts for the battle.</summary>
    public void StartAutoHeal(IFighter hero)
    {
        if (hero.Hero!.Current.AutoHeal > 0)
            battle.Timeline.Start(WatchWounds(hero));
    }

    /// <inheritdoc cref="StartAutoHeal"/>
    public void StartHiding(IFighter hero)
    {
        if (hero.Hero!.Current.HideNoCombatSub > 0)
            battle.Timeline.Start(WatchCalm(hero));
    }

    /// <summary>The fighter has been drawn into combat: the waits for healing and hiding start again.</summary>
    public void Disturb(IFighter fighter)
    {
        if (!fighter.IsHero)
            return;

        PutOffHealing(fighter);
        PutOffHiding(fighter);
    }

    static bool IsTroubled(IFighter hero) =>
        hero.IsDead || hero.Has(Ailments) || AttackRules.IsAttackState(hero.State) || hero.State == eBehaviourState.GuardOn;

    static IEnumerator<float> Charge(IFighter hero)
    {
        yield return ChargeDelay;
        while (!hero.IsDead)
        {
            hero.ChargeTime = Math.Min(hero.MaxChargeTime, hero.ChargeTime + ChargeTick);
            yield return ChargeTick;
        }
    }

    IEnumerator<float> GiveOrbs(IFighter hero, AbilityInfo ability)
    {
        yield return ability.Value1;
        while (!hero.IsDead)
        {
            battle.Goods.GiveOrb(hero, (int)ability.Value2);
            yield return ability.Value1;
        }
    }

    IEnumerator<float> WatchWounds(IFighter hero)
    {
        var memory = battle.MemoryOf(hero);
        PutOffHealing(hero);

        while (true)
        {
            yield return Timeline.NextStep;

            if (hero.HitPoint >= hero.HitPointMax || IsTroubled(hero))
            {
                PutOffHealing(hero);
            }
            else if (memory.HealRun is null && hero.HitPoint / hero.HitPointMax <= HealBelowShare)
            {
                memory.SecondsToHeal -= battle.Timeline.Delta;
                if (memory.SecondsToHeal <= 0)
                    memory.HealRun = battle.Timeline.Start(Heal(hero));
            }
        }
    }

    IEnumerator<float> Heal(IFighter hero)
    {
        while (hero.HitPoint < hero.HitPointMax)
        {
            battle.Health.Change(hero, hero.Hero!.Current.AutoHeal, eHpChangeType.AutoHeal);
            yield return HealInterval;
        }
    }

    IEnumerator<float> WatchCalm(IFighter hero)
    {
        var memory = battle.MemoryOf(hero);
        PutOffHiding(hero);

        while (true)
        {
            yield return Timeline.NextStep;

            if (hero.Has(eAbnormal.Cloaking) || IsTroubled(hero))
            {
                PutOffHiding(hero);
                continue;
            }

            memory.SecondsToHide -= battle.Timeline.Delta;
            if (memory.SecondsToHide <= 0)
                battle.Conditions.Grant([hero], HideBuffId);
        }
    }

    void PutOffHealing(IFighter hero)
    {
        var memory = battle.MemoryOf(hero);
        memory.HealRun?.Stop();
        memory.HealRun = null;
        memory.SecondsToHeal = HealWait;
    }

    void PutOffHiding(IFighter hero) => battle.MemoryOf(hero).SecondsToHide = HideWait - hero.Hero!.Current.HideNoCombatSub;
}
