using static Brimzel.Character.CharacterMarking;

namespace Brimzel.Character;

/// <summary>A skill that fires at once, leaps high to the aimed point and strikes as it lands.</summary>
public abstract class LeapSkill : SpecialSkill
{
    bool isAloft;

    protected override bool TravelsToTarget => true;

    public override void End()
    {
        if (isAloft)
            SetAloft(false);

        Land();
        base.End();
    }

    protected abstract float SecondsFor(float distance);

    protected override IEnumerator<Wait> UseProcess()
    {
        SendSpecialSkillFire();
        var distance = Vector3.Distance(Here, Target);
        yield return Play(eHeroAnimationState.SpecialSkill1Start);

        SetAloft(true);
        yield return Rush(SecondsFor(distance), distance);
        yield return Play(eHeroAnimationState.SpecialSkill1Action1);
        End();
    }

    /// <summary>A hero in the air has no marks under it. Only the own hero has one for its direction at all.</summary>
    void SetAloft(bool aloft)
    {
        isAloft = aloft;
        var hasMarks = !aloft && owner.IsLive;
        owner.marking.VisibleMark(eMarkType.Shadow, hasMarks);
        owner.marking.VisibleMark(eMarkType.Direction, hasMarks && owner.IsMe);
    }
}
