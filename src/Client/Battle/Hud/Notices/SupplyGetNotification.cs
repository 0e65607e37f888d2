using Brimzel.Design;

/// <summary>Tells who took a supply and what it does: good news when it was the own hero, bad when not.</summary>
public sealed class SupplyGetNotification : AppointedNotification
{
    public UserIconInfo userIconInfo = null!;
    public Label specialRelicText = null!;
    public Node positiveBG = null!;
    public Node negativeBG = null!;
    public Node positiveEffect = null!;
    public Node negativeEffect = null!;

    public void UpdateData(BattleHero user, SupplySkill skill)
    {
        userIconInfo.Set(user.HeroInfo);
        (positiveBG.Active, negativeBG.Active) = (positiveEffect.Active, negativeEffect.Active) = (user.IsMe, !user.IsMe);
        specialRelicText.Text = $"[{GameTextManager.GetText(skill.NameKey)}] {GameTextManager.GetText(skill.ExplanationKey)}";
    }
}
