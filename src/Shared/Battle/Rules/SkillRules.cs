/*
 * Handles the client's reports on a special skill: using it, aiming it and firing it. Use works
 * out the remaining charge and gives the buffs that come at once. Fire ends the hero's former
 * skill, then lets a SkillFiring bring about the effects and delivers its answer. The running
 * effect is kept in the battle's memory of the hero, where End finds it.
 */
using Brimzel.Design;
using TolvanBattle;

namespace Shared;

/// <summary>Special skills: using one spends its charge, and firing it brings about what it does.</summary>
public sealed class SkillRules(BattleRules battle)
{
    public void Use(SpecialSkillUseQ request)
    {
        if (battle.FindHero(request.DoHeroIndex) is not { } hero || request.InfoSpecialSkill is not { } info)
            return;

        var cost = hero.Hero!.Gear?.SpecialSkillChargeTime ?? 0;
        // A charge below the cost is not refused but ends at zero. The result goes into the
        // answer, and this method does not write it to the hero.
        var charge = Math.Max(hero.ChargeTime - cost, 0);
        // The refill comes once the rest cannot pay for another use. With a maximum of 30 and a
        // cost of 10 the charge goes 20, 10 and then back to 30.
        if (battle.Host.HasEndlessCharge && charge < cost)
            charge = hero.MaxChargeTime;

        var answer = new SpecialSkillUseA { HeroIndex = hero.Index, HeroSpecialSkillChargeTime = charge, InfoSpecialSkill = info };
        switch (battle.Tables.Skill.GetData(info.SpecialSkillId))
        {
            case { Id: SkillIds.Basic } skill:
                AddBuff(ref answer.CharacterBuffs, hero, skill.VariableValue4);
                break;
            case { Id: SkillIds.HalberdLegend } skill:
                AddBuff(ref answer.CharacterBuffs, hero, skill.VariableValue2);
                // This run is not kept in SkillRun, so End does not stop it and the later buff
                // still comes.
                battle.Timeline.Start(HalberdLegendTimer(hero, skill));
                break;
        }

        battle.Deliver(answer);
    }

    public void Aim(SpecialSkillTargetQ request) => battle.Deliver(
        new SpecialSkillTargetA { HeroIndex = request.DoHeroIndex, TargetCharacterIndex = request.TargetCharacterIndex });

    /// <summary>Stops whatever the hero's last skill is still doing.</summary>
    public void End(IFighter hero) => battle.MemoryOf(hero).SkillRun?.Stop();

    public void Fire(SpecialSkillFireQ request)
    {
        if (battle.FindHero(request.DoHeroIndex) is not { } hero)
            return;

        // The old run must end before TakeEffect, which may store a new one in its place. It ends
        // even when the report names no known skill.
        End(hero);
        battle.MemoryOf(hero).GreatHammerStep = 0;

        if (request.InfoSpecialSkill is { } info && battle.Tables.Skill.GetData(info.SpecialSkillId) is { } skill)
            battle.Deliver(new SkillFiring(battle, hero, skill, info).TakeEffect());
    }

    internal void AddBuff(ref List<CharacterBuffInfo>? buffs, IFighter target, float buffId)
    {
        // An id for which Fresh gives nothing adds no entry, and the list is made only when there
        // is one to hold.
        if (battle.Conditions.Fresh((int)buffId) is { } buff)
            (buffs ??= []).Add(new CharacterBuffInfo { CharacterIndex = target.Index, BuffInfo = buff });
    }

    IEnumerator<float> HalberdLegendTimer(IFighter hero, Skill skill)
    {
        yield return skill.VariableValue3;
        battle.Conditions.SendCharacterBuffAdd([hero], (int)skill.VariableValue1);
    }
}
