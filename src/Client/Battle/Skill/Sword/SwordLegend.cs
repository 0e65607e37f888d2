using static eGame_Hero_Sword_LegendEffect;

namespace Brimzel.Character;

/// <summary>Throws the blade, dashes to where it comes down, and bursts there.</summary>
public sealed class SwordLegend : SpecialSkill
{
    /// <summary>How long after the blade's longest flight the hero stops waiting for its end.</summary>
    public const float WAIT_SECONDS_DELAY = 1;

    const float DashDelay = 0.1f;

    bool isThrown;

    float BlastDiameter => Skill1Data.VariableValue2;

    /// <summary>In metres a second.</summary>
    float DashSpeed => Skill1Data.GuideUiRangeRadius / Skill1Data.VariableValue3;

    public void WaitMaxTime() => ProjectileEnd(Target);

    /// <summary>The blade has come down at that point.</summary>
    public void ProjectileEnd(Vector3 point)
    {
        if (!isThrown)
            return;

        Cancel(WaitMaxTime);
        ShowOnGround(Fx_SortSword_Legend_Skill_ThrowHit, point)?.Node.Yaw = Maths.YawOf(point - Here);
        Run(DashTo(point), nameof(DashTo));
    }

    public override void End()
    {
        isThrown = false;
        Cancel(WaitMaxTime);
        Stop(nameof(DashTo));
        Land();
        base.End();
    }

    /// <summary>The throwing pose is held until the dash takes over, or until something else does.</summary>
    protected override IEnumerator<Wait> UseProcess()
    {
        owner.SetAnimationState(eHeroAnimationState.SpecialSkill1Start);
        yield return Wait.Until(() => !IsInSkillState);
        End();
    }

    protected override void Show(eSpecialSkillCommand command)
    {
        if (command == eSpecialSkillCommand.Command2 && owner.IsOnMap)
            ShowOnGround(Fx_SortSword_Legend_Skill_Explosion, Here, BlastDiameter);
    }

    protected override void TakeEffect(eSpecialSkillCommand command)
    {
        if (command == eSpecialSkillCommand.Command2)
            Area.Circle(BlastDiameter / 2).Hit(Skill1Data.Hit1);
        else if (IsRunning(nameof(UseProcess)))
            Throw();
    }

    void Throw()
    {
        isThrown = true;
        SendSpecialSkillFire();
        if (ProjectileData.Instance.GetData((int)Skill1Data.VariableValue1) is { } blade)
            After(blade.MaxDistance / blade.Speed + WAIT_SECONDS_DELAY, WaitMaxTime);
    }

    IEnumerator<Wait> DashTo(Vector3 point)
    {
        yield return Wait.Seconds(DashDelay);

        owner.Effect(ePrefabResourceType.Hero_Sword_Legend, "Fx_SortSword_Legend_Skill_Dash");
        owner.SetAnimationState(eHeroAnimationState.SpecialSkill1Action1);
        var distance = Vector3.Distance(Here, Utils.JumpCheckPosition(owner, Here, point, show: true));
        yield return Rush(distance / DashSpeed, distance);

        yield return Play(eHeroAnimationState.SpecialSkill1Action2);
        End();
    }
}
