namespace Brimzel.Character;

/// <summary>Lays two conditions on all in a sector, and then hits them.</summary>
public sealed class DualSwordLegend : SpecialSkill
{
    int[] ConditionEffectIds => field ??= [(int)Skill1Data.VariableValue3, (int)Skill1Data.VariableValue4];

    protected override void TakeEffect(eSpecialSkillCommand command)
    {
        SendSpecialSkillFire();
        Area.Sector(Skill1Data.VariableValue2 / 2, opening: Skill1Data.VariableValue1).Buff(ConditionEffectIds).Hit(Skill1Data.Hit1);
    }
}
