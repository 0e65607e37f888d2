namespace Shared;

/// <summary>How experience raises the player's level.</summary>
public static class PlayerLevels
{
    /// <summary>
    /// The level reached and the experience left over. A level that is no step of the reward track stops the climb; at the last one
    /// the experience stays full.
    /// </summary>
    public static (short Level, int Experience) Climb(UserLevelData levels, short level, int experience)
    {
        var track = levels.GetExistRewardList() ?? [];
        while (track.FirstOrDefault(row => row.Level == level) is { } step && experience >= step.RequireExpforNextLevel)
        {
            experience -= step.RequireExpforNextLevel;
            level++;
        }

        return levels.GetMaxLevelData() is { } last && level > last.Level ? (last.Level, last.RequireExpforNextLevel) : (level, experience);
    }
}
