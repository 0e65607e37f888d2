/*
 * Turns one fired special skill into its effects and the answer that reports them. SkillRules.Fire
 * builds one object per firing, and TakeEffect picks the effect by skill id. Helpers fill the
 * shared answer with projectiles, obstacles, auras and buffs, which Fire then delivers. What lasts
 * runs as a routine on the timeline, kept in the hero's memory so that the next firing or an
 * explicit end can stop it.
 */
using System.Numerics;
using Brimzel.Design;
using Tolvan;
using TolvanBattle;
using static Shared.SkillIds;

namespace Shared;

/// <summary>One special skill as it takes effect. Each skill gives the four values of its row a meaning of its own.</summary>
sealed class SkillFiring(BattleRules battle, IFighter hero, Skill skill, SyncInfoSpecialSkill info)
{
    static readonly int[] AuraConditions =
    [
        GameConstants.BurnConditionID, GameConstants.FrostBiteConditionID,
        GameConstants.BleedingConditionID, GameConstants.ElectricShockCondtionID,
    ];

    readonly SpecialSkillFireA answer = new() { HeroIndex = hero.Index, InfoSpecialSkill = info };
    readonly Vector2 target = new(info.TargetX, info.TargetZ);

    public SpecialSkillFireA TakeEffect()
    {
        var (first, second, third, fourth) = (skill.VariableValue1, skill.VariableValue2, skill.VariableValue3, skill.VariableValue4);
        // The plain ids reach up to 10087 and the awakened ones begin at 20010, so one comparison
        // separates them, even for the long sword whose forms are not 10000 apart.
        var isAwakened = skill.Id >= Basic + Awakened;

        switch (skill.Id)
        {
            case Basic:
                Keep(DefaltGearSpecialSkillProcess(interval: first, each: second, total: third));
                break;
            case SwordNormal or SwordNormal + Awakened:
                // The projectile starts on the aimed spot itself, so there is no way ahead to move
                // it.
                Launch(first, from: target, ahead: 0);
                break;
            // These are thrown from the position in the client's report, and the fourth value
            // moves the start towards the target.
            case SwordLegend or SwordLegend + Awakened or GiantHammerLegend or GiantHammerLegend + Awakened
                or LongSwordRare or LongSwordRare + Awakened:
                Launch(first, from: new Vector2(info.PosX, info.PosZ), ahead: fourth);
                break;
            case SwordRare or SwordRare + Awakened:
                KeepAura(eAuraType.SpecialSkillSwordDamage, skill.ControlWaitMaxTime, SwordTypeASpecialSkillProcess());
                BuffSelf(fourth);
                break;
            case DualSwordRare or DualSwordRare + Awakened:
                KeepAura(eAuraType.SpecialSkillDualSwordDamage, skill.ControlWaitMaxTime, DualSwordTypeASpecialSkillProcess());
                break;
            case SwordEpic or HammerEpic or HammerEpic + Awakened or DualSwordNormal or DualSwordNormal + Awakened:
                BuffSelf(first);
                break;
            case SwordEpic + Awakened:
                BuffSelf(first);
                battle.Health.HealShare(hero, second, eHpChangeType.SpecialSkillHeal);
                break;
            case HammerNormal or HammerNormal + Awakened:
                MarkGround(isAwakened);
                break;
            case GiantSwordNormal or GiantSwordNormal + Awakened:
                // The time shown for the aura has to agree with the time its ticks run. Here both
                // use the first value, while the two whirling auras use ControlWaitMaxTime for
                // both.
                KeepAura(eAuraType.RandomGearStack, seconds: first, GiantSwordSpecialSkill());
                if (isAwakened)
                    BuffSelf(fourth);

                break;
            case GiantHammerNormal or GiantHammerNormal + Awakened:
                // The client reports how long the skill was held, so the time is brought into the
                // row's range. It then becomes whole steps: 2.9 seconds count as step 2.
                info.GageTimeSec = Math.Clamp(info.GageTimeSec, 0, skill.ControlWaitMaxTime);
                battle.MemoryOf(hero).GreatHammerStep = (int)info.GageTimeSec;
                break;
            case GiantHammerRare or QuarterStaffEpic or QuarterStaffEpic + Awakened:
                BuffSelf(first, second);
                break;
            case GiantHammerRare + Awakened:
                BuffSelf(first, second, third);
                break;
            // Only the awakened form has a case. The plain one gets an answer without effects.
            case HalberdRare + Awakened:
                battle.Health.HealShare(hero, fourth, eHpChangeType.SpecialSkillHeal);
                break;
            case QuarterStaffNormal or QuarterStaffNormal + Awakened:
                var ring = isAwakened ? eObstacleType.QuarterStaffNormalSkill_Awakening : eObstacleType.QuarterStaffNormalSkill;
                Place(ring, diameter: second, seconds: first);
                // The buff is given once, to those touched at the moment of firing. No routine
                // here watches for enemies who come later.
                BuffEnemies(hero.Place, diameter: second, third);
                break;
            case QuarterStaffLegend + Awakened:
                BuffSelf(third);
                break;
            case LongSwordEpic or LongSwordEpic + Awakened or LongSwordLegend or LongSwordLegendAwakened:
                BuffSelf(second);
                break;
        }

        // An id without a case still yields an answer, holding just the hero and the skill's
        // details.
        return answer;
    }

    /// <summary>
    /// The former run is overwritten, not stopped. This relies on Fire having called End
    /// beforehand; otherwise the old routine would go on with nothing left to stop it.
    /// </summary>
    void Keep(IEnumerator<float> routine) => battle.MemoryOf(hero).SkillRun = battle.Timeline.Start(routine);

    void BuffSelf(params ReadOnlySpan<float> buffIds)
    {
        // AddBuff makes the list with the first buff that it finds, so it stays null if no id
        // leads to one.
        foreach (var id in buffIds)
            battle.Skills.AddBuff(ref answer.CharacterBuffs, hero, id);
    }

    void BuffEnemies(Vector2 centre, float diameter, float buffId)
    {
        foreach (var enemy in battle.EnemiesTouching(hero, centre, diameter / 2))
            battle.Skills.AddBuff(ref answer.CharacterBuffs, enemy, buffId);
    }

    void Launch(float projectileId, Vector2 from, float ahead)
    {
        // An unknown projectile id leaves the answer without projectiles, and the rest of the
        // skill still counts.
        if (battle.Tables.Projectile.GetData((int)projectileId) is { } row)
            answer.Projectiles = [battle.Projectiles.CrateProjectile(hero, row, from, target, info.TargetAngle, ahead)];
    }

    void Place(eObstacleType type, float diameter, float seconds)
    {
        var obstacle = battle.Obstacles.Place(type, target, info.TargetAngle, diameter, seconds);
        obstacle.UseCharacterIndex = hero.Index;
        answer.Obstacles = [obstacle];
    }

    void KeepAura(eAuraType type, float seconds, IEnumerator<float> ticks)
    {
        // AreaLength is the full width. The ticks halve the same third value for their radius, so
        // what is shown and what is hit stay alike.
        var aura = new AuraInfo { AuraType = type, ExpireTime = battle.Now.AddSeconds(seconds), AreaLength = skill.VariableValue3 };
        answer.HeroAuras = new() { [hero.Index] = aura };
        Keep(ticks);
    }

    void MarkGround(bool isAwakened)
    {
        var diameter = skill.GuideUiPointerLength;
        Place(eObstacleType.HammerNormalSkill, diameter, skill.ControlWaitMaxTime);

        // The user gets the buff only when standing inside the marked circle, whose radius is half
        // the row's length.
        if (hero.IsWithin(target, diameter / 2))
            BuffSelf(skill.VariableValue1);

        if (isAwakened)
            BuffEnemies(target, diameter, skill.VariableValue2);
    }

    IEnumerator<float> SwordTypeASpecialSkillProcess() => Whirl(eHpChangeType.AuraSpecialSkillSwordDamage);

    IEnumerator<float> DualSwordTypeASpecialSkillProcess() => Whirl(eHpChangeType.AuraSpecialSkillDualSwordDamage);

    IEnumerator<float> GiantSwordSpecialSkill() => Pulse(skill.VariableValue1, StackOnEnemies);

    IEnumerator<float> Whirl(eHpChangeType type)
    {
        var (damage, radius) = (skill.VariableValue1, skill.VariableValue3 / 2);
        // Place and enemies are read inside the tick, so the aura moves along with the hero. The
        // damage is negated because SendBuffHp takes a change in health.
        return Pulse(skill.ControlWaitMaxTime, () =>
            battle.Health.SendBuffHp(battle.EnemiesTouching(hero, hero.Place, radius), -damage, type, hero.Index));
    }

    void StackOnEnemies()
    {
        foreach (var enemy in battle.EnemiesWithin(hero, hero.Place, skill.VariableValue3 / 2))
        {
            // Each enemy gets a draw of its own, so one tick can put different conditions on
            // different enemies. Immortal or unseen enemies are passed over before the draw.
            if (!enemy.IsImmortal && battle.Host.CanSee(hero, enemy))
                battle.Conditions.AddStack(hero, enemy, AuraConditions[battle.Host.Random.Next(AuraConditions.Length)]);
        }
    }

    /// <summary>The ticks of an aura, each after the row's interval, for as long as the hero lives.</summary>
    IEnumerator<float> Pulse(float seconds, Action tick)
    {
        var interval = skill.VariableValue2;
        // An interval of zero or less must not enter the loop, since elapsed would never grow. The
        // wait comes before the tick: 3 seconds at an interval of 1 give ticks at 1, 2 and 3. A
        // time of 2.5 gives the same three, the last one after the time is up.
        for (var elapsed = 0f; interval > 0 && elapsed < seconds; elapsed += interval)
        {
            yield return interval;
            if (hero.IsDead)
                yield break;

            tick();
        }
    }

    IEnumerator<float> DefaltGearSpecialSkillProcess(float interval, float each, float total)
    {
        // The goal is fixed at the start: 950 of 1000 with a total of 200 aims at 1000, not 1150.
        var goal = Math.Min(hero.HitPoint + total, hero.HitPointMax);
        for (var healed = 0f; !hero.IsDead && hero.HitPoint < goal && healed < total;)
        {
            var before = hero.HitPoint;
            battle.Health.SendBuffHp(hero, each, eHpChangeType.SpecialSkillHeal, hero.Index);
            // What counts is the health really gained, not the amount asked for, so weakened
            // pulses are made up by further ones. Damage between pulses does not enter the sum, as
            // the health is read anew just before each pulse.
            healed += hero.HitPoint - before;
            yield return interval;
        }
    }
}
