/*
 * Sizes a leaping slam by gageStep. SlamRadius feeds the aim mark, the landing effect and the
 * struck circle alike, so change it there to keep them in step.
 */
using Tolvan;

namespace Brimzel.Character;

/// <summary>A leap and a slam, which is the wider the further along its chain the hero was.</summary>
public sealed class GiantHammerNormal : LeapSkill
{
    public override bool IsChangeGuideSkill => true;

    /// <summary>
    /// With a combo of 3, attack 2 gives 3, and attack 3 wraps to 1.
    /// </summary>
    public override int GuideUIPointerScale => (int)owner.AttackNum < owner.HeroInfo.AttackComboMax ? (int)owner.AttackNum + 1 : 1;

    /// <summary>
    /// Only whole steps count: gageStep 2.7 under a cap of 3, with VariableValue2 at 4, gives 2 * 4
    /// / 2 = 4.
    /// </summary>
    float SlamRadius
    {
        get
        {
            var steps = MathF.Floor(MathF.Min(gageStep, Skill1Data.ControlWaitMaxTime));
            return (Skill1Data.VariableValue2 * steps + (owner.IsAwakeningGear ? Skill1Data.GuideUiPointerLength : 0)) / 2;
        }
    }

    public override void Fire(SyncInfoSpecialSkill info)
    {
        base.Fire(info);
        ShowOnGround(eGame_Hero_GiantHammer_NormalEffect.Fx_GreatHammer_SpecialSkill_Aim, Target, SlamRadius);
    }

    /// <summary>
    /// Time grows with distance, so half the range takes half of VariableValue1.
    /// </summary>
    protected override float SecondsFor(float distance) => Skill1Data.VariableValue1 * distance / Skill1Data.GuideUiRangeRadius;

    protected override void Show(eSpecialSkillCommand command) =>
        owner.Effect(ePrefabResourceType.None, "Fx_GreatHammer_SpecialSkill_Target", scale: SlamRadius);

    protected override void TakeEffect(eSpecialSkillCommand command) => Area.Circle(SlamRadius).Hit(Skill1Data.Hit1);
}
