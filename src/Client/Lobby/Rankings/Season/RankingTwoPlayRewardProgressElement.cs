using Brimzel.Design;

/// <summary>One step of the track: how many battles it takes, what it gives, and whether that waits or was taken.</summary>
public sealed class RankingTwoPlayRewardProgressElement : Component
{
    public Sprite circle = null!;
    public Label number = null!;
    public GoodsInfoCard card = null!;
    public Button receiveButton = null!;
    public Node fx_QuestScroll_Attention = null!;

    /// <summary>The count that the step needs; 0 for the start of the track.</summary>
    public int ReferenceValue { get; private set; }

    /// <param name="step">Null for the start of the track.</param>
    /// <param name="isReached">The player has come this far.</param>
    public void Set(RankingTwoPlayReward? step, bool isReached, bool isTaken, bool isCanReceive)
    {
        circle.SpriteName = isReached ? "Radio_On" : "Radio_Off";
        ReferenceValue = step?.ReferenceValue ?? 0;
        number.Text = $"{ReferenceValue}";
        fx_QuestScroll_Attention.Active = false;
        receiveButton.Node.Active = isCanReceive;

        var reward = step == null ? null : RewardData.Instance.GetData(step.RewardId);
        card.Node.Active = reward != null;
        card.SetData(reward, isTaken ? GoodsInfoCard.eState.Received
            : isCanReceive ? GoodsInfoCard.eState.Active
            : GoodsInfoCard.eState.Normal);
    }

    public void PlayEffectAttention()
    {
        UiSound.Play(eSound.mission_clear);
        fx_QuestScroll_Attention.Restart();
    }
}
