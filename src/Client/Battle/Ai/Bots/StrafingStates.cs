using static Brimzel.Character.CharacterMove;

namespace Brimzel.Character.AI;

/// <summary>Steps aside or back for a drawn time, facing its target. Sharper bots draw shorter times.</summary>
public abstract class StrafingState(Hero owner) : HeroFsmState(owner)
{
    WeightedRandomizer<MinMaxTime>? _delayTimeRandom;
    float _duration;

    /// <summary>Seconds spent strafing.</summary>
    protected float Elapsed { get; set; }

    public override void Initialize()
    {
        var row = Mind.AiCharacterData;
        Elapsed = 0;
        _delayTimeRandom ??= WeightedRandomizer.From(new Dictionary<MinMaxTime, int>
        {
            { new(row.AttackDelay1Min, row.AttackDelay1Max), row.AttackDelay1Probability },
            { new(row.AttackDelay2Min, row.AttackDelay2Max), row.AttackDelay2Probability },
            { new(row.AttackDelay3Min, row.AttackDelay3Max), row.AttackDelay3Probability },
        });
    }

    public override void OnUpdate()
    {
        if (Owner.IsCanMove)
            Owner.KeepState(eBehaviourState.Move);

        Owner.FaceAiTarget();
        Elapsed += Time.Delta;
        if (Elapsed > _duration)
            OnTimeOver();
    }

    protected void BeginStrafing()
    {
        var band = _delayTimeRandom!.TakeOne();
        _duration = Rand.Range(band.min, band.max);
        if (Owner.Has(eAbnormal.Snare))
            return;

        var direction = (eDirection)Rand.Range((int)eDirection.Left, (int)eDirection.Max);
        Owner.MoveController.ForceRandomMove(_duration, Owner.Stat.SpeedGuard, direction);
    }

    protected abstract void OnTimeOver();

    readonly record struct MinMaxTime(float min, float max);
}

/// <summary>The pause before its next move in a fight: skill, guard or attack.</summary>
/// <remarks>A pause that was cut short counts towards the next, or a target that backs away would never be struck.</remarks>
public sealed class AttackDelayState(Hero owner) : StrafingState(owner)
{
    bool CanUseSkill =>
        GameManager.Instance.IsBattleMode && Owner.SpecialSkill is { IsCanUse: true }
        && Owner.IsCanAction && !Owner.Has(eAbnormal.NoSkill);

    bool SeesBlowComing =>
        !Owner.Has(eAbnormal.NoGaurd)
        && Owner.AiTarget?.behaviourState is >= eBehaviourState.Attack1 and <= eBehaviourState.Attack4;

    public override void OnStateEnter()
    {
        Mind.ResetPath();
        if (Owner.Stance == eStance.NormalStance)
            OnTimeOver();
        else
            BeginStrafing();
    }

    protected override void OnTimeOver()
    {
        Elapsed = 0;
        Mind.ChangeState(
            CanUseSkill && Mind.GetSpecailSkillProbability() > Rand.Range(0, 100) ? HeroAI.UsingSkill
            : SeesBlowComing && Mind.GetGuardProbability() > Rand.Range(0, 100) ? HeroAI.Guarding
            : HeroAI.Attacking);
    }
}

/// <summary>Circles its target until it has some stamina again.</summary>
public sealed class TargetingMoveState(Hero owner) : StrafingState(owner)
{
    public override void OnStateEnter()
    {
        Mind.ResetPath();
        Elapsed = 0;
        if (Owner.Stance == eStance.NormalStance)
            Owner.FireChangeStance();

        BeginStrafing();
    }

    protected override void OnTimeOver() => DecideAgain();
}
