/// <summary>A row of the season's ranking, with the box that its place would earn.</summary>
public sealed class RankingElement : RankingRow
{
    public Sprite rewardIcon = null!;
    public BrimZelTooltip rewardTooltip = null!;

    protected override void Redraw()
    {
        var league = ModelCenter.League;
        // A row without a place, or a time without a schedule, earns nothing. Otherwise season
        // group, league and rank together pick the reward.
        var reward = Place != null && league.rankingTwoSchedule is { } season
            ? RankingTwoRewardData.Instance.GetRewardData(season.GroupId, (int)league.League_RankingTwoList, Ranking)
            : null;
        // The reward only refers to a box; if either is missing, the icon's node is hidden and its
        // old contents do not matter.
        var box = reward == null ? null : RirerData.Instance.GetData(reward.ReferenceIndex);
        rewardTooltip.Node.Active = box != null;
        if (box != null)
            (rewardIcon.SpriteName, rewardTooltip.text) = (box.SpriteResourceName, GameTextManager.GetText(box.NameKey));
    }
}
