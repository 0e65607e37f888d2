namespace Brimzel.Character;

/// <summary>Strikes all around on the way up, and again on the way down.</summary>
public sealed class LongSwordEpic : LongSwordCommon
{
    public override void End()
    {
        Land();
        base.End();
    }

    protected override IEnumerator<Wait> DrawnProcess()
    {
        yield return Play(eHeroAnimationState.SpecialSkill1Start);

        SendSpecialSkillFire();
        yield return Play(eHeroAnimationState.SpecialSkill1Action1);
        yield return Play(eHeroAnimationState.SpecialSkill1Action2);
        End();
    }

    protected override void TakeDrawnEffect(eSpecialSkillCommand command) => StrikeAround(command);
}
