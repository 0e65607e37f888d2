/*
 * Fills a guide page from one fixed table: SetElements makes a sign for each row, and UpdateUI
 * finds the row again through the selected sign's ReferenceId.
 */
using static GameTextTag;

/// <summary>The guide to what blows do to the one who is hit.</summary>
public sealed class AttackEffectPage : GuidePage
{
    /// <summary>
    /// Rows must follow the numeric values of the enum, starting from 1 without gaps, because
    /// UpdateUI uses that value as a position.
    /// </summary>
    static readonly (eSkillDamageEffectIcon Effect, GameTextTag Name, GameTextTag Description)[] Effects =
    [
        (eSkillDamageEffectIcon.KnockBack, knockBack, knockBack_des),
        (eSkillDamageEffectIcon.KnockDown, knockDown, knockDown_des),
        (eSkillDamageEffectIcon.Impact, impact, impact_des),
        (eSkillDamageEffectIcon.Blow, blow, blow_des),
        (eSkillDamageEffectIcon.HeavyHit, heavyHit, heavyHit_des),
        (eSkillDamageEffectIcon.OverPower, overpower, overpower_des),
    ];

    protected override void SetElements() => elementController.SetElements(Effects, (element, entry) =>
        element.Set((int)entry.Effect, 1, Utils.GetDamageEffectIcon(entry.Effect), ""));

    protected override void UpdateUI()
    {
        // A sign whose effect has the value 1 reads row 0.
        var (_, name, description) = Effects[_currentElement.ReferenceId - 1];
        Describe(GameTextManager.GetText(name), GameTextManager.GetText(description));
    }
}
