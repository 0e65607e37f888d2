/*
 * Shows the rank and the prize of a challenge battle, both read from the battle reward in the
 * model. A redraw fills the labels and the card first and then starts a short coroutine that holds
 * the goods back before they appear with their sound. Without a challenge prize the redraw changes
 * nothing.
 */
using Tolvan;
using static GameTextTag;

/// <summary>What a challenge battle has won, by the place that the player came in on.</summary>
public sealed class ChallengeModeRewardWindow : PopupWindow
{
    const float BeforeGoods = 0.3f;

    public Color _rankColor_1 = Color.FromBytes(255, 174, 0);
    public Color _rankColor_2 = Color.FromBytes(165, 217, 254);
    public Color _rankColor_3 = Color.FromBytes(188, 133, 117);
    public Color _rankColor_Default = Color.FromBytes(195, 206, 235);
    public Label rankLabel = null!;
    public Sprite thumbnail = null!;
    public Label rewardName = null!;
    public Node goodsGroup = null!;
    public GoodsInfoCard goodsInfoCard = null!;

    public override void StartProcess() => UiSound.Play(eSound.reward_open);

    protected override void Redraw()
    {
        if (ModelCenter.Battle.BattleReward is not { GMChallengeReward: { } prize, BattleRank: var rank })
            return;

        rankLabel.Text = GameTextManager.GetText(rank_reward_text_1, rank);
        rankLabel.Color = rank switch
        {
            1 => _rankColor_1,
            2 => _rankColor_2,
            3 => _rankColor_3,
            _ => _rankColor_Default,
        };
        // The card is filled first, since the name on the next line is read back from it.
        goodsInfoCard.SetData(prize);
        rewardName.Text = goodsInfoCard.GoodsName;
        // A kind of goods without an icon of its own here keeps the sprite that the thumbnail
        // already has.
        thumbnail.SpriteName = prize.Type switch
        {
            eGoodsType.FreeGold or eGoodsType.Gold => "Icon_GameMode_Gold",
            eGoodsType.FreeCash or eGoodsType.Cash => "Icon_GameMode_Gem",
            eGoodsType.XCoin => "Icon_GameMode_Xcoin",
            eGoodsType.Rirer => "Icon_GameMode_TP",
            _ => thumbnail.SpriteName,
        };
        Run(PlayGoodsUI(), nameof(PlayGoodsUI));
    }

    IEnumerator<Wait> PlayGoodsUI()
    {
        // Hidden before the first wait, so that the goods come up together with their sound 0.3
        // seconds later.
        goodsGroup.Active = false;
        yield return Wait.Seconds(BeforeGoods);

        UiSound.Play(eSound.UI_Reward_Get);
        goodsGroup.Active = true;
    }
}
