/*
 * Draws one cell of the round's path and supplies name keys for prizes.
 * SeasonQuestProgressController binds a quest to each cell through Set, finds the current cell by
 * its Order, and calls PlayEffectAttention once its bar has reached it. In GetNameKey a missing
 * table row falls back to the same key as a type without a name.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>A step on the way through a round: its number, its extra prize if it has one, and a tick once it is behind.</summary>
public sealed class SeasonQuestProgressElement : Component
{
    const float TakenAlpha = 0.5f;

    public Label number = null!;
    public Sprite rewardIcon = null!;
    public Node checkIcon = null!;
    public Node fx_QuestScroll_Attention = null!;

    public int Order { get; private set; }

    public BrimZelTooltip tooltip => rewardIcon.Node.Ensure<BrimZelTooltip>();

    /// <summary>The key of a prize's name; that of the empty text for a prize without one.</summary>
    public static string GetNameKey(eGoodsType type, int referenceId) => type switch
    {
        eGoodsType.DroneBattery => nameof(GameTextTag.goods_battery),
        eGoodsType.Equip => EquipmentData.Instance.GetData(referenceId)?.NameKey,
        eGoodsType.PIcon => PlayerIconData.Instance.GetData(referenceId)?.NameKey,
        eGoodsType.Drone => DroneData.Instance.GetData(referenceId)?.NameKey,
        eGoodsType.Skin or eGoodsType.SkinSet => nameof(GameTextTag.skin_text),
        eGoodsType.FreeGold or eGoodsType.Gold or eGoodsType.FreeCash or eGoodsType.Cash or eGoodsType.Energy1 or eGoodsType.Energy2
            or eGoodsType.SeasonChip or eGoodsType.XCoin or eGoodsType.Megaphone or eGoodsType.UserLevelEXP
            or eGoodsType.Rirer or eGoodsType.Boost or eGoodsType.PlayerIconFrame => Utils.TooltipKey(type, referenceId),
        _ => null,
    } ?? nameof(GameTextTag.None);

    public void Set(SeasonQuest quest)
    {
        Order = quest.Order;
        number.Text = $"{quest.Order}";
        // Set runs again when the window redraws or is resized, so an effect from an earlier
        // binding is switched off.
        fx_QuestScroll_Attention.Active = false;

        var prize = RewardData.Instance.GetData(quest.AddionalRewardId);
        rewardIcon.Node.Active = prize != null;
        // With quest 4 at hand, steps 1 to 3 are behind and 4 is not. Once the completed rounds
        // reach MaxRound, all steps are, whatever their order. If the model lacks one of the
        // three, none is.
        var isBehind = ModelCenter.SeasonQuest is { QuestData: { } current, QuestScheduleData: { } season, Info: { } info }
            && (quest.Order < current.Order || info.CompletedCnt >= season.MaxRound);
        // The tick belongs to the prize, so a step without one shows only its number even when it
        // is behind.
        checkIcon.Active = prize != null && isBehind;
        rewardIcon.Alpha = isBehind ? TakenAlpha : 1;
        if (prize != null)
            GoodsPicture.Show(rewardIcon, prize, tooltip);
    }

    public void PlayEffectAttention()
    {
        UiSound.Play(eSound.mission_clear);
        fx_QuestScroll_Attention.Restart();
    }
}
