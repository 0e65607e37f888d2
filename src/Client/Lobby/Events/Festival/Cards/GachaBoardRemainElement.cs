/// <summary>A prize in the list of what the board still holds.</summary>
public sealed class GachaBoardRemainElement : Component
{
    public GoodsInfoCard card = null!;
    public Label rewardName = null!;
    public Label remainCount = null!;

    public void Set(int rewardId, int remain, int total)
    {
        if (RewardData.Instance.GetData(rewardId) is not { } reward)
            return;

        card.SetData(reward);
        card.valueLabel.Text = $"x{card.valueLabel.Text}";
        rewardName.Text = card.GoodsName;
        remainCount.Text = $"{remain}/{total}";
    }
}
