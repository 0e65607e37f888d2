using Tolvan;
using TolvanBattle;

namespace Shared;

/// <summary>Settles the strikes that clients report: a verdict for each target, and all that a hit sets off.</summary>
public sealed class AttackRules(BattleRules battle)
{
    /// <summary>A fighter has entered a state. An attack costs a hero stamina, and may hit everybody anew.</summary>
    public void Enter(HeroBStateQ request)
    {
        var state = (eBehaviourState?)request.SyncInfoBState?.BehaviourState ?? eBehaviourState.None;
        if (!state.IsAttackOrSkill || battle.Host.Find(request.CharacterIndex) is not { } fighter)
            return;

        var isFree = state > eBehaviourState.Attack8 || battle.Host.HasEndlessStamina || fighter.Has(eAbnormal.InfinityStamina);
        if (!isFree && fighter.Hero is { } hero && fighter.SkillOf(state.Attack) is { } skill)
            fighter.Stamina -= hero.IsAwakened ? skill.UseStaminaAwakening : skill.UseStamina;

        var memory = battle.MemoryOf(fighter);
        (memory.SettledHits ??= []).Clear();
        memory.IsElecticDamageCheckSingleServer = false;
    }

    // The client has chosen the targets already, so the shape of an area strike adds nothing.
    public static AttackDamageQ Plain(AttackDamageCircleQ circle) => Plain(
        circle.AttackIndex, circle.AttackTryType, circle.AttackNum, circle.HitReferenceId, circle.TargetIndexs, circle.AttackerSync);

    public static AttackDamageQ Plain(AttackDamageRectQ rect) => Plain(
        rect.AttackIndex, rect.AttackTryType, rect.AttackNum, rect.HitReferenceId, rect.TargetIndexs, rect.AttackerSync);

    /// <summary>An unknown attacker or hit gets no answer.</summary>
    public void Settle(AttackDamageQ request)
    {
        if (battle.Host.Find(request.AttackIndex) is { } attacker
            && battle.Tables.HitReference.GetData(request.HitReferenceId) is { } hit)
        {
            new Strike(battle, request, attacker, hit).Settle();
        }
    }

    static AttackDamageQ Plain(
        short attacker, eAttackTryType kind, eAttackNum attack, int hit, List<short>? targets, SyncInfoPos? place) =>
        new()
        {
            AttackIndex = attacker,
            AttackTryType = kind,
            AttackNum = attack,
            HitReferenceId = hit,
            TargetIndexs = targets,
            AttackerSync = place,
        };
}
