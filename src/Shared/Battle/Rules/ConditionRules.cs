using Brimzel.Design;
using Tolvan;
using TolvanBattle;

namespace Shared;

/// <summary>How buffs reach fighters: granted outright, through a special skill, or stacked up hit by hit.</summary>
public sealed class ConditionRules(BattleRules battle)
{
    ConditionEffectData Rows => battle.Tables.ConditionEffect;

    /// <summary>Whether a hit with this result adds to the stack of its condition.</summary>
    public static bool CarriesCondition(eAttackResultType result) =>
        result is < eAttackResultType.AttackFail or eAttackResultType.Guard or eAttackResultType.ParryFailGuard;

    public static SpecialSkillBuffQ Plain(SpecialSkillBuffCircleQ circle) => new()
    {
        DoHeroIndex = circle.DoHeroIndex,
        ConditionEffectIds = circle.ConditionEffectIds,
        BuffCharacterIndexs = circle.BuffCharacterIndexs,
    };

    public static SpecialSkillBuffQ Plain(SpecialSkillBuffRectQ rect) => new()
    {
        DoHeroIndex = rect.DoHeroIndex,
        ConditionEffectIds = rect.ConditionEffectIds,
        BuffCharacterIndexs = rect.BuffCharacterIndexs,
    };

    /// <summary>One message that says for each buff who gets it and who is immune. None is sent without targets.</summary>
    public void SendCharacterBuffAdd(IReadOnlyList<IFighter> targets, params ReadOnlySpan<int> buffIds)
    {
        if (targets.Count == 0)
            return;

        var message = new CharacterBuffAdd { BuffId_CharacterIndexs = [], BuffId_ImmuneCharacterIndexs = [] };
        foreach (var id in buffIds)
        {
            var byImmunity = targets.ToLookup(target => IsImmune(target, Rows.GetData(id)), target => target.Index);
            message.BuffId_CharacterIndexs[id] = [.. byImmunity[false]];
            message.BuffId_ImmuneCharacterIndexs[id] = [.. byImmunity[true]];
        }

        battle.Deliver(message);
    }

    public void Grant(SpecialSkillBuffQ request)
    {
        var answer = new SpecialSkillBuffA { DoHeroIndex = request.DoHeroIndex };
        foreach (var id in request.ConditionEffectIds ?? [])
        {
            answer.BuffInfos ??= [];
            if (Rows.GetData(id) is not { } row)
                continue;

            var entry = new _SpecialSkillBuff { ConditionEffectId = id };
            foreach (var target in battle.FindAll(request.BuffCharacterIndexs).Where(target => !target.IsDead))
            {
                if (IsImmune(target, row))
                    (entry.ImmuneCharacters ??= []).Add(target.Index);
                else
                    (entry.CharacterBuffs ??= [])[target.Index] = Buff.Fresh(row, battle.Now);
            }

            answer.BuffInfos.Add(entry);
        }

        battle.Deliver(answer);
    }

    /// <summary>The record of a buff that begins now, or null when there is no such buff.</summary>
    public BuffInfo? Fresh(int buffId) => Rows.GetData(buffId) is { } row ? Buff.Fresh(row, battle.Now) : null;

    /// <summary>
    /// The count that a hit leaves on the target's stack. One that it fills reads 0, and the target joins the list.
    /// </summary>
    internal sbyte StackAfter(HitReference hit, IFighter target, List<IFighter> fullyStacked)
    {
        if (hit.ConditionEffectParameter1 < 1 || Rows.GetData(hit.ConditionEffectIndex) is not { } row
            || Immunity.AgainstStack(row, target.Hero))
        {
            return 0;
        }

        var count = target.Buffs.StackCount(row) + hit.ConditionEffectParameter1;
        if (count < row.StackCount)
            return (sbyte)count;

        fullyStacked.Add(target);
        return 0;
    }

    /// <summary>Adds one to a stack without any hit.</summary>
    internal void AddStack(IFighter source, IFighter target, int conditionId)
    {
        if (Rows.GetData(conditionId) is not { } row || Immunity.AgainstStack(row, target.Hero))
            return;

        var isFull = target.Buffs.AddToStack(row, 1);
        battle.Host.OnStackWritten(source, target, row);
        if (isFull)
            TakeHold(target, conditionId);
    }

    /// <summary>A stack is full: its condition begins.</summary>
    internal void TakeHold(IFighter target, int conditionId) =>
        battle.Deliver(new DamageStackBuff { CharacterIndex = target.Index, Buff = Fresh(conditionId)! });

    static bool IsImmune(IFighter target, ConditionEffect? row) =>
        Immunity.AgainstBuff(row, target.BuffStat) != eImmuneBuffType.None
        || (row is not null && Immunity.AgainstStack(row, target.Hero));
}
