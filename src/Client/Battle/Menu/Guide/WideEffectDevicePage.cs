/*
 * Lists the supply skills as rows of name and explanation, filled once when the page is created.
 */
using Brimzel.Design;

/// <summary>The guide to what supply devices can do.</summary>
public sealed class WideEffectDevicePage : Component
{
    public Scroll scrollView = null!;
    public Grid table = null!;

    protected override void OnCreate()
    {
        Lists.Bind(table, SupplySkillData.Instance.GatValidData(), (GuideTextElement row, SupplySkill skill) =>
            row.SetText(GameTextManager.GetText(skill.NameKey), GameTextManager.GetText(skill.ExplanationKey)));
        // Comes after the rows are bound, so that the list starts from its reset position with its
        // content in place.
        scrollView.ResetPosition();
    }
}
