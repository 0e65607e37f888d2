using Tolvan;

namespace Brimzel.Character.AI;

/// <summary>A question that a monster's mind asks.</summary>
public abstract class MonsterFsmCondition(Monster owner) : FsmCondition
{
    public Monster Owner => owner;
}

/// <summary>Its target is in reach, and it has had one for longer than the interval since its last blow.</summary>
public sealed class MonsterAttackAreaCondition(Monster owner, float interval) : MonsterFsmCondition(owner)
{
    readonly float reach = owner.Row.AttackDistance;
    float _attackIntervalTemp;

    public override void Initialize() => _attackIntervalTemp = 0;

    public override bool IsSatisfied(FsmState? curr, FsmState? next)
    {
        if (Owner.AiTarget is not { IsLive: true } target || !Owner.IsCanAction)
            return false;

        var strikes = _attackIntervalTemp > interval && Owner.IsWithin(reach, target);
        _attackIntervalTemp = strikes ? 0 : _attackIntervalTemp + Time.Delta;
        return strikes;
    }
}

/// <summary>Its target stands far enough off for a special attack, the chance of one has come, and the draw is won.</summary>
public sealed class MonsterSpecialAttackAreaCondition(Monster owner, eAttackNum attackNum) : MonsterFsmCondition(owner)
{
    /// <summary>At 0 the attack is never made.</summary>
    readonly float leastDistance =
        GameManager.Instance.GameMode == eGameMode.MainTutorial ? 0 : owner.GetSkillData(attackNum)?.VariableValue1 ?? 0;

    float _specialAttackIntervalTemp;

    public override void Initialize() => _specialAttackIntervalTemp = 0;

    public override bool IsSatisfied(FsmState? curr, FsmState? next)
    {
        if (leastDistance == 0 || Owner.AiTarget is not { } target || !Owner.IsCanAction)
            return false;

        var isFarEnough = Owner.SquaredDistanceTo(target) >= leastDistance * leastDistance;
        if (isFarEnough && _specialAttackIntervalTemp > Owner.specialAttackInterval)
        {
            _specialAttackIntervalTemp = 0;
            if (Owner.specialAttackPercentage > Rand.Range(0, 100))
                return true;
        }

        _specialAttackIntervalTemp += Time.Delta;
        return false;
    }
}
