using Tolvan;

/// <summary>The cards of an opened box, which turn over one after another when this is shown.</summary>
public sealed class RewardResultController : Component
{
    public Node resultCardGrid = null!;

    /// <summary>Fills a card for each reward and lays it in its place, still unseen.</summary>
    public List<ResultCard> SetRewardList(List<RirerRewardInfo> rewards) =>
        Lists.Bind(resultCardGrid, rewards, (ResultCard card, RirerRewardInfo reward, int index) =>
        {
            var (place, scale) = CardSpread.PlaceOf(index, rewards.Count);
            (card.Node.Position, card.Node.Scale) = (place, new Vector3(scale, scale, 1));

            // Everything is booked already, so what this card and those behind it bring is taken off again.
            var later = rewards.Skip(index).Where(other => (other.Type, other.Id) == (reward.Type, reward.Id)).Sum(other => other.Cnt);
            card.SetData(reward, index, GoodsInfoPopup.IsNewItem([.. rewards], reward), later);
        });
}
