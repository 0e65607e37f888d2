namespace Shared;

// How buffs run out: by time, by what the character does, and with the low hit points that they depend on.
public sealed partial class BuffBook
{
    /// <summary>
    /// Ends what has run out, and keeps the buffs of low hit points and the stacks up to date. Called every frame or step.
    /// </summary>
    public void Update()
    {
        var changed = Expire(RelicBuffs) | Expire(Buffs);

        if (holder.HeroStats is { } stats)
        {
            if (stats.MinHpAttackRate > 0)
            {
                var threshold = tables.Factors.ArmorAbilityType25HpCondition;
                changed |= KeepWhileLow(GameConstants.MinHpAttackDamageRateID, eAbnormal.MinHpAttackDamageRate, threshold);
            }

            if (stats.BloodSuckRate > 0)
                changed |= KeepWhileLow(GameConstants.BloodSuckBuffID, eAbnormal.MinHpBloodSuck, stats.BloodSuckHp);
        }

        if (changed | Expire(PersonalBuffs))
            RefoldAndTell();

        UpdateStacks();
    }

    /// <summary>Uses up or ends the buffs that an action of the character bears on.</summary>
    public void Spend(eBuffUpdateAction action)
    {
        var changed = false;
        foreach (var list in lists)
        {
            for (var i = list.Count - 1; i >= 0; i--)
                changed |= list[i].IsLive && Spend(action, list, i);
        }

        if (changed)
            RefoldAndTell();
    }

    bool Spend(eBuffUpdateAction action, List<Buff> list, int index)
    {
        var buff = list[index];
        if (IsEndedBy(action, buff.ConditionType, list))
        {
            Drop(list, index);
            return true;
        }

        if (!IsUsedBy(action, buff.ConditionType, list))
            return false;

        buff.UseCount();
        if (buff.IsLive)
            return true;

        // A relic's spent attack buff keeps its place until the next relic.
        if (list == RelicBuffs && action == eBuffUpdateAction.AttackSuccess)
            End(buff);
        else
            Drop(list, index);

        return true;
    }

    bool IsEndedBy(eBuffUpdateAction action, eConditionType type, List<Buff> list)
    {
        var reveals = action is not (eBuffUpdateAction.AttackSuccess or eBuffUpdateAction.HideInBush);

        return type switch
        {
            eConditionType.AttackExpire_Invisible_MoveSpeed => reveals && list != PersonalBuffs,
            eConditionType.Cloaking => reveals && list == Buffs,
            eConditionType.AttackSuccessShowInBush => action == eBuffUpdateAction.HideInBush && list == PersonalBuffs,
            _ => false,
        };
    }

    bool IsUsedBy(eBuffUpdateAction action, eConditionType type, List<Buff> list) => list != PersonalBuffs && type switch
    {
        eConditionType.DefenceDamage or eConditionType.DefenceDamage_FillSpecialSkill => action == eBuffUpdateAction.Damage,
        eConditionType.AttackPower or eConditionType.AttackPower_FillSpecialSkill => action == eBuffUpdateAction.AttackSuccess,
        eConditionType.HalberdLegendSkillTransform => action == eBuffUpdateAction.HalberdLegendSkillShieldDamage && list == Buffs,
        _ => false,
    };

    /// <returns>Whether a buff was dropped, which the stat does not show yet.</returns>
    bool KeepWhileLow(int id, eAbnormal state, float threshold)
    {
        if (holder.HitPoint <= threshold)
        {
            if (Stat.IsNotExisteAbnormal(state))
                AddPersonal(id);

            return false;
        }

        var index = IndexOf(PersonalBuffs, id);
        if (index >= 0)
            Drop(PersonalBuffs, index);

        return index >= 0;
    }

    bool Expire(List<Buff> list)
    {
        var changed = false;
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (list == RelicBuffs && !list[i].IsLive)
                continue;

            list[i].Update(holder.Now);
            if (list[i].IsLive)
                continue;

            Drop(list, i);
            changed = true;
        }

        return changed;
    }
}
