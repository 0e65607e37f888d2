using Brimzel.Design;

/// <summary>The reward of one band of places. The first three places have a medal of their own.</summary>
public sealed class RankingTwoRewardInfoElement : Component
{
    public Sprite rankIcon = null!;
    public Label rankText = null!;
    public GoodsInfoCard card1 = null!;

    /// <param name="prevRank">The last place of the band above.</param>
    public void Set(RankingTwoReward band, int prevRank)
    {
        var reward = RewardData.Instance.GetData(band.RewardId);
        var medal = RankingRow.MedalOf(band.GroupLimitRank);
        rankIcon.Node.Active = reward != null && medal != null;
        rankText.Node.Active = reward != null && medal == null;
        card1.Node.Active = reward != null;

        rankIcon.SpriteName = medal ?? rankIcon.SpriteName;
        rankText.Text = GameTextManager.GetText(GameTextTag.rank_reward_text_1, $"{prevRank + 1}~{band.GroupLimitRank}");
        card1.SetData(reward);
    }
}
