using Brimzel.Design;

/// <summary>The enlarged medal that drops into its place as it is awarded.</summary>
public sealed class AchievementScale : Component
{
    public Sprite achievementIcon = null!;

    public void SetAchievement(BattleAchievement medal)
    {
        achievementIcon.SpriteName = medal.ResourceName;
        Node.Restart();
    }
}
