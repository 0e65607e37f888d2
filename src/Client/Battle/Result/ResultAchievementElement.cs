using Brimzel.Design;

/// <summary>One place of the medal row; it tells its medal's name when asked.</summary>
public sealed class ResultAchievementElement : Component
{
    public Sprite achievementIcon = null!;
    public Node effect = null!;

    public BattleAchievement? battleAchievement { get; private set; }

    public void SetAchievement(BattleAchievement? medal)
    {
        battleAchievement = medal;
        achievementIcon.Node.Active = medal is not null;
        Node.Ensure<BrimZelTooltip>().Enabled = medal is not null;
        if (medal is null)
            return;

        achievementIcon.SpriteName = medal.ResourceName;
        Node.Ensure<BrimZelTooltip>().SetTextKey(medal.NameKey);
    }

    public void EnableEffect() => effect.Restart();

    /// <summary>Keeps the medal back while its enlarged twin is on its way down.</summary>
    public void Enable_First() => achievementIcon.Node.Active = false;

    public void Enable_Second() => achievementIcon.Node.Active = true;
}
