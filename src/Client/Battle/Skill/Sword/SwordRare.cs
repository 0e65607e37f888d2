/*
 * The driving client plays the start clip, fires, lets the player steer for ControlWaitMaxTime
 * seconds and plays the closing clip. Another client runs just a timeout, which ends the whirl
 * there if the skill state lasts too long. Both paths finish in End.
 */
namespace Brimzel.Character;

/// <summary>A whirl that the player steers for a while.</summary>
public sealed class SwordRare : SpecialSkill
{
    /// <summary>Seconds beyond the steering after which another client's whirl is taken for lost.</summary>
    const float RemotePatience = 4;

    public override void Use(bool isClient)
    {
        base.Use(isClient);
        if (!isClient && !IsDrivenHere)
            Run(OtherUseTimeOutProcess(), nameof(OtherUseTimeOutProcess));
    }

    /// <summary>
    /// Also reached when the owner is thrown out of the skill during a clip, so steering is
    /// withdrawn here as well as in UseProcess.
    /// </summary>
    public override void End()
    {
        Land();
        AllowSteering(false);
        base.End();
    }

    protected override IEnumerator<Wait> UseProcess()
    {
        owner.Stance = eStance.NormalStance;
        yield return Play(eHeroAnimationState.SpecialSkill1Start);

        SendSpecialSkillFire();
        AllowSteering(true);
        // Leaving the skill state closes the steering early; the Play below then starts no clip
        // and ends the use.
        for (var elapsed = 0f; elapsed < Skill1Data.ControlWaitMaxTime && IsInSkillState; elapsed += Time.Delta)
            yield return Wait.Frame;

        AllowSteering(false);
        yield return Play(eHeroAnimationState.SpecialSkill1Action1);
        End();
    }

    protected override void TakeEffect(eSpecialSkillCommand command) =>
        Area.Circle(Skill1Data.VariableValue3 / 2).Hit(Skill1Data.Hit1);

    void AllowSteering(bool allow) => owner.IsSpecialSkillMove = owner.IsSpecialSkillRotate = allow;

    IEnumerator<Wait> OtherUseTimeOutProcess()
    {
        // With a ControlWaitMaxTime of 3, this gives up after about 7 seconds.
        for (var elapsed = 0f; elapsed < Skill1Data.ControlWaitMaxTime + RemotePatience; elapsed += Time.Delta)
        {
            if (!IsInSkillState)
                yield break;

            yield return Wait.Frame;
        }

        owner.SetBehaviourState(eBehaviourState.Idle, isClient: false);
        owner.SetAnimationState(eHeroAnimationState.ImmediatelyNormal, isSendAState: false);
        End();
    }
}
