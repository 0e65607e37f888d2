/// <summary>The medal of a feat in battle.</summary>
public sealed class AchievementBadge : Component
{
    public Sprite _background = null!;

    public void Set(int id, int depth)
    {
        if (BattleAchievementData.Instance.GetData(id) is { } row)
            (_background.SpriteName, _background.Depth) = (row.ResourceName, depth);
    }
}
