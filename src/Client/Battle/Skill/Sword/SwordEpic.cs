/*
 * Shows the shield on every client at a marked moment of the clip, for the duration in the buff
 * row that VariableValue1 names; without that row nothing appears.
 */
namespace Brimzel.Character;

/// <summary>Shields the hero for a while.</summary>
public sealed class SwordEpic : FiringSkill
{
    protected override bool TurnsToAim => false;

    protected override void Show(eSpecialSkillCommand command)
    {
        if (ConditionEffectData.Instance.GetData((int)Skill1Data.VariableValue1) is not { } buff)
            return;

        var shield = owner.Effect(ePrefabResourceType.Hero_Sword_Epic, "Fx_SortSword_SpecialSkill_Type_B");
        (shield as SwordTypeBEffect)?.Play(buff.DurationTime);
    }
}
