using Brimzel.Character;
using Tolvan;

/// <summary>The hit volume on a monster's limb. It hurts any hero, even through a wall.</summary>
public sealed class MonsterAttackTrigger : BaseTrigger
{
    protected override void Strike(Character owner, Collider target)
    {
        eAttackNum? attack = owner.behaviourState switch
        {
            eBehaviourState.Attack1 => eAttackNum.Attack1,
            eBehaviourState.Attack2 => eAttackNum.Attack2,
            eBehaviourState.Attack3 => eAttackNum.Attack3,
            eBehaviourState.Attack4 => eAttackNum.Attack4,
            eBehaviourState.SpecialSkill2 => eAttackNum.SpecialSkill2,
            _ => null,
        };

        if (attack is null || !IsHero(target) || target.Node.Get<BattleHero>() is not { } hero)
            return;

        IncIgnoreHitCount(target.Node);
        // TODO(MainTutorial): in its parry lesson StartParringTutorial(owner, target, skillHitReferenceIndex) in place
        // of the report
        Report(owner, hero, attack.Value);
    }
}
