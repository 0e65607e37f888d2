using Brimzel.Character;

/// <summary>The halberd's hit volume, which during the normal halberd's charge also takes hold of whoever it touches.</summary>
public sealed class HalberdBasicTrigger : WeaponTrigger
{
    public override void Stay(Collider mine, Collider other)
    {
        if (Owner is not BattleHero { behaviourState: eBehaviourState.SpecialSkill1, SpecialSkill: HalberdNormal skill }
            || !skill.IsPushTriggerOn
            || Character.On(other) is not { behaviourState: not eBehaviourState.HalberdNormalSkillTarget } target
            || !skill.IsCanTargeting(target))
        {
            return;
        }

        target.SetBehaviourState(eBehaviourState.HalberdNormalSkillTarget, isClient: false);
        BattleNetManager.Instance.SendSpecialSkillTarget(Owner.Index, target.Index);
    }
}
