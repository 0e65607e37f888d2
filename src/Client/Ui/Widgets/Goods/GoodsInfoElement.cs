/*
 * Wraps a GoodsInfoCard with a name label, a new mark and an appearing effect. SetData fills the
 * card first, then reads its name and tooltip text back for the element itself. PlayFx is a
 * separate call, to be made after the element is shown, because OnShow hides the effect.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>A goods card with its name, a mark for what is new, and a flash when it appears.</summary>
public sealed class GoodsInfoElement : Component
{
    const float PopSeconds = 0.1f;
    static readonly Vector3 PopScale = new(0.1f, 0.1f, 1);

    public GoodsInfoCard goodsInfoCard = null!;
    public Label nameLabel = null!;
    public Node? newMark;
    public Node fx_PopUp_IconAppear = null!;

    /// <summary>Shows the most that the row grants.</summary>
    public void SetData(Reward reward, bool isNew = false) =>
        SetData((eGoodsType)reward.Type, reward.ReferenceIndex, reward.RewardMax, isNew);

    public void SetData(GoodsInfo goods, bool isNew = false) => SetData(goods.Type, goods.Id, goods.Cnt, isNew);

    public void SetData(eGoodsType type, int referenceId, int count, bool isNew = false)
    {
        goodsInfoCard.SetData(type, referenceId, count);
        // The card's short name comes first; the fuller one stands in when that is empty.
        nameLabel.Text = goodsInfoCard.GoodsName is { Length: > 0 } name ? name : Utils.GetGoodsName(type, referenceId);
        newMark?.Active = isNew;
        if (Node.Get<BrimZelTooltip>() is not { } tooltip)
            return;

        // With a tooltip of its own, the element takes over the card's text and lets touches pass
        // through the card.
        goodsInfoCard.ActiveTooltip(false);
        tooltip.text = goodsInfoCard.tooltip.text;
    }

    public void PlayFx()
    {
        fx_PopUp_IconAppear.Restart();

        // Starts at a tenth of the size and fully transparent; both tweens then reach 1 in 0.1
        // seconds.
        var card = goodsInfoCard.Node.Ensure<Widget>();
        (card.Node.Scale, card.Alpha) = (PopScale, 0);
        Tween.Scale(card.Node, Vector3.One, PopSeconds, Ease.OutCubic);
        Tween.Fade(card, 1, PopSeconds);
    }

    protected override void OnShow() => fx_PopUp_IconAppear.Active = false;
}
