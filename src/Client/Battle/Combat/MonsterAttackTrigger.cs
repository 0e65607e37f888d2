using Brimzel.Character;

/// <summary>The hit volume on a monster's limb. It hurts any hero, even through a wall.</summary>
public sealed class MonsterAttackTrigger : BaseTrigger
{
    protected override void Strike(Character owner, Collider target)
    {
        if (owner is not Monster monster || !StrikesWithLimbs(monster) || Character.On(target) is not BattleHero hero)
            return;

        IncIgnoreHitCount(target.Node);
        if (IMainTutorial.Current?.StartParringTutorial(monster, skillHitReferenceIndex) != true)
            Report(owner, hero, monster.GetCurrentAttackNum());
    }

    /// <summary>The first special attack reaches from afar, and finds its victims by itself.</summary>
    static bool StrikesWithLimbs(Monster monster) =>
        monster.behaviourState is (>= eBehaviourState.Attack1 and <= eBehaviourState.Attack4) or eBehaviourState.SpecialSkill2;
}
