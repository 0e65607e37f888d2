using Brimzel.Character;

/// <summary>The hit volume on a monster's limb. It hurts any hero, even through a wall.</summary>
public sealed class MonsterAttackTrigger : BaseTrigger
{
    protected override void Strike(Character owner, Collider target)
    {
        if (owner is not Monster { behaviourState.IsAttackOrSkill: true } monster
            || !IsHero(target) || target.Node.Get<BattleHero>() is not { } hero)
        {
            return;
        }

        IncIgnoreHitCount(target.Node);
        // TODO(MainTutorial): in its parry lesson StartParringTutorial(owner, target, skillHitReferenceIndex) in place
        // of the report
        Report(owner, hero, monster.GetCurrentAttackNum());
    }
}
