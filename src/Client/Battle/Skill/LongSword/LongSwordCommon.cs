using Tolvan;

namespace Brimzel.Character;

/// <summary>
/// A long sword has two skills. Put away, it dashes to the aimed point and cuts all on the way; drawn, it does what its rarity does.
/// </summary>
public abstract class LongSwordCommon : SpecialSkill
{
    public override bool IsDualSkill => true;
    public override bool IsChangeGuideSkill => true;

    protected override bool TravelsToTarget => true;
    protected override bool TurnsToAim => IsDash;

    bool IsDash => skillNo == (byte)eSkillNo.SpecialSkill2;

    /// <summary>In metres a second.</summary>
    float DashSpeed => Skill2Data!.VariableValue1 / Skill2Data.VariableValue3;

    public override Design.Skill GetCurrentSkillData() => owner.Stance == eStance.NormalStance ? Skill2Data! : Skill1Data;

    /// <summary>Strikes the whole way of the dash.</summary>
    public void SetDamage(float distance) =>
        Area.Box(distance, width: Skill2Data!.VariableValue2).Hit(Skill2Data.Hit1, eAttackNum.SpecialSkill2);

    protected sealed override IEnumerator<Wait> UseProcess() => IsDash ? DashSlash() : DrawnProcess();

    /// <summary>The steps of the first skill.</summary>
    protected virtual IEnumerator<Wait> DrawnProcess() => base.UseProcess();

    /// <summary>What the first skill reports at a marked moment of its clip. The dash reports at its start.</summary>
    protected abstract void TakeDrawnEffect(eSpecialSkillCommand command);

    protected sealed override void TakeEffect(eSpecialSkillCommand command)
    {
        if (!IsDash)
            TakeDrawnEffect(command);
    }

    protected void StrikeAround(eSpecialSkillCommand step) => Area.Circle(Skill1Data.VariableValue1 / 2).Hit(HitOf(step));

    IEnumerator<Wait> DashSlash()
    {
        var distance = Vector3.Distance(Here, Target);
        yield return Play(eHeroAnimationState.SpecialSkill2Start);

        SendSpecialSkillFire();
        Turn();
        Rush(distance / DashSpeed, distance);
        SetDamage(distance);
        yield return Play(eHeroAnimationState.SpecialSkill2Action1);
        yield return Play(eHeroAnimationState.SpecialSkill2Action2);
        End();
    }
}
