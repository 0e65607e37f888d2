namespace Brimzel.Character;

/// <summary>A thrown thing that hits all around it, at its first enemy or at the end of its way.</summary>
public abstract class BurstingProjectile : ProjectileObject, IContact
{
    /// <summary>The thrower's skill, where it is this client that finds the hits.</summary>
    SpecialSkill? JudgingSkill =>
        BattleNetManager.Instance.IsSingleServer && Owner is Hero thrower && thrower.IsControlMe() ? thrower.SpecialSkill : null;

    public void Enter(Collider mine, Collider other)
    {
        if (JudgingSkill?.IsCanTargeting(Character.On(other)) == true)
            SetDamage();
    }

    public override void ExpireTimeOut() => SetDamage();

    public void SetDamage()
    {
        if (JudgingSkill is { } skill && skill.WideArea.Circle(Node.WorldPosition, HitRadius).Targets is { Count: > 0 } targets)
            BattleNetManager.Instance.SendProjectileHit(targets, Index);
    }
}
