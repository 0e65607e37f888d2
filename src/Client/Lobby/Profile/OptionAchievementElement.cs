/*
 * Shows one achievement with its icon, name, count and a tooltip on its condition. Stars run
 * against the grade: grade 1 gets three stars and the first colour, grade 3 one star and the last.
 */
using System.Globalization;
using Brimzel.Design;

/// <summary>One of the battles' achievements: its grade in stars, and how often the player has earned it.</summary>
public sealed class OptionAchievementElement : Component
{
    static readonly Color[] GradeColors =
        [Color.FromBytes(255, 174, 0), Color.FromBytes(165, 217, 254), Color.FromBytes(188, 133, 117)];

    public Sprite icon = null!;
    public Label rate = null!;
    public Label title = null!;
    public Label count = null!;

    public void SetData(BattleAchievement achievement, int times)
    {
        icon.SpriteName = achievement.ResourceName;
        title.Text = GameTextManager.GetText(achievement.NameKey);
        count.Text = $"{times}";
        // The invariant culture keeps the number's format from changing with the device's region.
        Node.Ensure<BrimZelTooltip>().text = GameTextManager.GetText(
            achievement.ExplanationKey, achievement.ConditionValue1.ToString(CultureInfo.InvariantCulture));

        // Any other grade keeps the stars and colours as they were, and never reaches the array,
        // whose indexes end at 2.
        if (achievement.Grade is < 1 or > 3)
            return;

        rate.Text = new string('★', 4 - achievement.Grade);
        rate.Color = title.Color = count.Color = GradeColors[achievement.Grade - 1];
    }
}
