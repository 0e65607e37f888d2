namespace Brimzel.Character;

/// <summary>Lays two conditions on all in a cone, and does no damage.</summary>
public sealed class DualSwordEpic : SpecialSkill
{
    int[] ConditionEffectIds => field ??= [(int)Skill1Data.VariableValue1, (int)Skill1Data.VariableValue4];

    protected override void TakeEffect(eSpecialSkillCommand command)
    {
        SendSpecialSkillFire();
        Area.Cone(Skill1Data.VariableValue3 / 2, opening: Skill1Data.VariableValue2).Buff(ConditionEffectIds);
    }
}
