/// <summary>The guide to the conditions that some weapons leave behind.</summary>
public sealed class ConditionEffectPage : GuidePage
{
    /// <summary>
    /// The condition ID becomes the sign's ReferenceId and is looked up directly, so the order of
    /// the rows decides nothing but the order of the signs.
    /// </summary>
    static readonly (eSkillConditionEffectIcon Icon, int Id)[] Conditions =
    [
        (eSkillConditionEffectIcon.Burn, GameConfig.BurnConditionID),
        (eSkillConditionEffectIcon.FrostBite, GameConfig.FrostBiteConditionID),
        (eSkillConditionEffectIcon.Bleeding, GameConfig.BleedingConditionID),
        (eSkillConditionEffectIcon.ElectricShock, GameConfig.ElectricShockCondtionID),
        (eSkillConditionEffectIcon.Exhaustion, GameConfig.ExhaustionConditionID),
    ];

    /// <summary>
    /// With a maximum level of 1, a further tap steps to 2, wraps back to 1 and draws the same
    /// entry again. The empty frame name hides the frame.
    /// </summary>
    protected override void SetElements() => elementController.SetElements(Conditions, (element, entry) =>
        element.Set(entry.Id, 1, Utils.GetConditionEffectIcon(entry.Icon), ""));

    protected override void UpdateUI()
    {
        if (ConditionEffectData.Instance.GetData(_currentElement.ReferenceId) is { } condition)
            Describe(GameTextManager.GetText(condition.NameKey), ConditionEffectData.Instance.GetDesciption(condition));
    }
}
