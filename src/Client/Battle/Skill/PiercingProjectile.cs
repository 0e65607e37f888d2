namespace Brimzel.Character;

/// <summary>A thrown thing that hits each enemy in its way. Without a network it finds them itself.</summary>
public abstract class PiercingProjectile : ProjectileObject, IContact
{
    public void Enter(Collider mine, Collider other)
    {
        if (Owner is Hero { SpecialSkill: { } skill } && Character.On(other) is { } target && skill.IsCanTargeting(target))
            BattleNetManager.Instance.SendProjectileHit([target.Index], Index);
    }
}
