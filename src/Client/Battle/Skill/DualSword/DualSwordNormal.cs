namespace Brimzel.Character;

/// <summary>Dashes to the aimed point, and fires on arrival.</summary>
public sealed class DualSwordNormal : SpecialSkill
{
    protected override bool TravelsToTarget => true;

    /// <summary>In metres a second.</summary>
    float DashSpeed => Skill1Data.VariableValue3 / Skill1Data.VariableValue2;

    protected override IEnumerator<Wait> UseProcess()
    {
        yield return Play(eHeroAnimationState.SpecialSkill1Start);

        var distance = Vector3.Distance(Here, Target);
        yield return Rush(distance / DashSpeed, distance);

        SendSpecialSkillFire();
        yield return Play(eHeroAnimationState.SpecialSkill1Action1);
        End();
    }
}
