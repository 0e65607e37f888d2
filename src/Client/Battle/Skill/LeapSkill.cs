using static Brimzel.Character.CharacterMarking;

namespace Brimzel.Character;

/// <summary>A skill that fires at once, leaps high to the aimed point and strikes as it lands.</summary>
public abstract class LeapSkill : SpecialSkill
{
    protected override bool TravelsToTarget => true;

    public override void End()
    {
        if (IsAloft)
            ShowMarks(owner.IsLive);

        Land();
        base.End();
    }

    protected abstract float SecondsFor(float distance);

    protected override IEnumerator<Wait> UseProcess()
    {
        SendSpecialSkillFire();
        var distance = Vector3.Distance(Here, Target);
        yield return Play(eHeroAnimationState.SpecialSkill1Start);

        IsAloft = true;
        ShowMarks(false);
        yield return Rush(SecondsFor(distance), distance);
        yield return Play(eHeroAnimationState.SpecialSkill1Action1);
        End();
    }

    /// <summary>A hero in the air has no marks under it. Only the own hero has one for its direction at all.</summary>
    void ShowMarks(bool shown)
    {
        owner.marking.VisibleMark(eMarkType.Shadow, shown);
        owner.marking.VisibleMark(eMarkType.Direction, shown && owner.IsMe);
    }
}
