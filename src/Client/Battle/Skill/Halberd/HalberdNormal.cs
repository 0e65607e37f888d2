namespace Brimzel.Character;

/// <summary>A charge that hits three times and drives its victims before it, and a final blow.</summary>
public sealed class HalberdNormal : SpecialSkill
{
    const int Blade = 0;
    const int ChargeHits = 3;

    /// <summary>The share of the charge's time that each of its hits is armed for.</summary>
    const float WindowShare = 0.25f;

    /// <summary>The blade takes hold of whoever it touches.</summary>
    public bool IsPushTriggerOn { get; private set; }

    public override bool IsCanTargeting(Character? target) => base.IsCanTargeting(target) && !target!.IsIgnorePhysicsState;

    public override void End()
    {
        IsPushTriggerOn = false;
        Stop(nameof(FinalBlow));
        owner.Disarm();
        base.End();
    }

    protected override IEnumerator<Wait> UseProcess()
    {
        yield return Play(eHeroAnimationState.SpecialSkill1Start);

        var (time, distance) = (Skill1Data.VariableValue1, Skill1Data.VariableValue2);
        IsPushTriggerOn = true;
        SendSpecialSkillFire();
        Rush(time, distance, collides: true);
        for (var hit = 0; hit < ChargeHits && IsInSkillState; hit++)
        {
            if (hit > 0)
            {
                owner.Disarm();
                yield return Wait.EndOfFrame;
            }

            owner.EnableAttackTrigger(true, Blade, hit);
            yield return Wait.Seconds(time * WindowShare);
        }

        IsPushTriggerOn = false;
        yield return Wait.Frame;
        yield return Play(eHeroAnimationState.SpecialSkill1Action1);
        End();
    }

    protected override void TakeEffect(eSpecialSkillCommand command) => Run(FinalBlow(), nameof(FinalBlow));

    IEnumerator<Wait> FinalBlow()
    {
        owner.Disarm();
        yield return Wait.FixedStep;
        yield return Wait.FixedStep;

        owner.EnableAttackTrigger(true, Blade, ChargeHits);
        yield return Wait.FixedStep;
        yield return Wait.FixedStep;

        owner.Disarm();
    }
}
