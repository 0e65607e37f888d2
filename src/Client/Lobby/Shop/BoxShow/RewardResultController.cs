using Tolvan;

/// <summary>The cards of an opened box, which turn over one after another when this is shown.</summary>
public sealed class RewardResultController : Component
{
    public Node resultCardGrid = null!;

    /// <summary>Fills a card for each reward and lays it in its place, still unseen.</summary>
    /// <remarks>PERF: a card takes milliseconds, and the box is flying in meanwhile: one a frame.</remarks>
    public IEnumerator<Wait> SetRewardList(List<RirerRewardInfo> rewards, Action<ResultCard> onFilled)
    {
        foreach (var card in resultCardGrid.Children)
            card.Active = false;

        for (var index = 0; index < rewards.Count; index++)
        {
            var card = index < resultCardGrid.Children.Count
                ? resultCardGrid.Children[index].Get<ResultCard>()!
                : Node.Spawn<ResultCard>(resultCardGrid);
            Fill(card, rewards, index);
            card.Node.Active = true;
            onFilled(card);
            yield return Wait.Frame;
        }
    }

    static void Fill(ResultCard card, List<RirerRewardInfo> rewards, int index)
    {
        var (reward, (place, scale)) = (rewards[index], CardSpread.PlaceOf(index, rewards.Count));
        (card.Node.Position, card.Node.Scale) = (place, new Vector3(scale, scale, 1));

        // Everything is booked already, so what this card and those behind it bring is taken off again.
        var brought = rewards.Skip(index).Where(other => (other.Type, other.Id) == (reward.Type, reward.Id)).Sum(other => other.Cnt);
        card.SetData(reward, index, GoodsInfoPopup.IsNewItem([.. rewards], reward), brought);
    }
}
