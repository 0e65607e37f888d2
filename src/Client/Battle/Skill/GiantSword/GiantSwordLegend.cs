/*
 * Adds marks, effects and a strike to the movement of LeapSkill. Fire marks the target, Command1
 * sends a trail there, and Command2 strikes. The mark and the strike share Radius.
 */
using Tolvan;
using static eGame_Hero_GiantSword_LegendEffect;

namespace Brimzel.Character;

/// <summary>A leap that takes the same time however far it goes; the landing hits and lays a condition.</summary>
public sealed class GiantSwordLegend : LeapSkill
{
    float Radius => Skill1Data.VariableValue2 / 2;

    int[] ConditionEffectIds => field ??= [(int)Skill1Data.VariableValue1];

    public override void Fire(SyncInfoSpecialSkill info)
    {
        base.Fire(info);
        ShowOnGround(Fx_GreatSword_SpecialSkill_Aim, Target, Radius);
    }

    /// <summary>
    /// Speed follows distance: at 0.8 seconds, 4 metres means 5 metres a second, and 8 metres means
    /// 10.
    /// </summary>
    protected override float SecondsFor(float distance) => Skill1Data.VariableValue3;

    protected override void Show(eSpecialSkillCommand command)
    {
        if (!owner.IsOnMap)
            return;

        if (command == eSpecialSkillCommand.Command1)
            (ShowOnGround(Fx_GiantSword_Legend_SpecialSkill_Trail, Here) as EffectSystemHommingObject)?.Show(Here, Target, null);
        else
            ShowOnGround(Fx_GiantSword_Legend_SpecialSkill, Here);
    }

    protected override void TakeEffect(eSpecialSkillCommand command)
    {
        // One search serves both reports, so those hit are also those who get the condition.
        if (command == eSpecialSkillCommand.Command2)
            Area.Circle(Radius).Hit(Skill1Data.Hit1).Buff(ConditionEffectIds);
    }
}
