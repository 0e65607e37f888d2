/*
 * Binds one card to each received item, measures the popup around cards and texts, and then
 * reveals the cards on a timer. SetData must come before StartProcess, which lays everything out
 * and starts two routines side by side, one for the burst effects and one for the cards. Both are
 * started under their names, so that a tap on the skip layer can stop them and finish their work
 * at once. The reveal position and the animation flag are fields because the card routine and the
 * skip share them. The OK button appears only when either path has ended the reveal.
 */
using Tolvan;
using static GameTextManager;

/// <summary>Shows received goods one after another, and keeps them until the player confirms.</summary>
public sealed class GoodsInfoPopup : PopupWindow
{
    /// <summary>
    /// With five cards the last appears at 0.3 + 4 × 0.15 = 0.9 seconds, and the OK button one
    /// interval later, at 1.05.
    /// </summary>
    const float INTERVAL_TIME = 0.15f;
    const float LeadSeconds = 0.3f;
    /// <summary>
    /// Equal to LeadSeconds, so the burst goes out as the first card appears; change the two
    /// together.
    /// </summary>
    const float GatherSeconds = 0.3f;
    const float SkippedSeconds = 0.25f;

    // Of the popup: its narrowest, its widest, and its two margins. The first and the last card keep a little room beside them.
    const float Narrowest = 480;
    const float Widest = 784;
    const float Margins = 48;
    const float CardRoom = 8;
    const float TextGap = 24;

    public Widget mainGroup = null!;
    public Scroll scrollView = null!;
    public Grid goodsInfoElementGroup = null!;
    public Sprite titleThumbnail = null!;
    public Label titleText = null!;
    public Label countInfoText = null!;
    public Label rirerInfoText = null!;
    public Button OkayButton = null!;
    public Widget skipEventTrigger = null!;
    public Node fx_PopUp_Appear_Center = null!;
    public Node fx_PopUp_Appear_Down = null!;
    public Node fx_PopUp_Appear_Up = null!;

    eGoodsInfoType _goodsInfoType;
    List<GoodsInfo> _goodsInfoList = [];
    List<GoodsInfoElement> _goodsInfoElementList = [];
    /// <summary>
    /// Index into the goods and their cards alike, which works because both lists are in the same
    /// order.
    /// </summary>
    int _currentCnt;
    bool _isPlayAnimation;

    /// <summary>Whether this reward brought something that the player did not have before.</summary>
    public static bool IsNewItem(List<GoodsInfo> goodsInfList, GoodsInfo goodsInfo) => goodsInfo.Type switch
    {
        eGoodsType.PIcon or eGoodsType.Drone or eGoodsType.PlayerIconFrame => true,
        eGoodsType.Equip => ModelCenter.Inventory.GetEquipmentModel(goodsInfo.Id) is { } item
            && ModelCenter.Guide.GetIndexList(eGuideType.Equipment)?.Contains(item.Id) == true
            && goodsInfList.Where(goods => (goods.Type, goods.Id) == (goodsInfo.Type, goodsInfo.Id)).Sum(goods => goods.Cnt) == item.Count,
        _ => false,
    };

    public void SetData(eGoodsInfoType goodsInfoType, List<GoodsInfo> goodsInfoList)
    {
        (_goodsInfoType, _goodsInfoList) = (goodsInfoType, goodsInfoList);
        _goodsInfoElementList = Lists.Bind(goodsInfoElementGroup, goodsInfoList, (GoodsInfoElement element, GoodsInfo goods) =>
            element.SetData(goods, IsNewItem(goodsInfoList, goods)));
    }

    public override void StartProcess()
    {
        // Clears what an earlier showing left on, since the centre effect has to play before the
        // other two.
        fx_PopUp_Appear_Center.Active = fx_PopUp_Appear_Down.Active = fx_PopUp_Appear_Up.Active = false;
        // Texts come before the layout, which measures their widths.
        ShowTexts();
        LayOut();
        Run(PlayFxAnimation(), nameof(PlayFxAnimation));
        Run(PlayCardAnimation(), nameof(PlayCardAnimation));
    }

    public void OnClickSkipEventTrigger()
    {
        // The skip clears this flag first, so a second tap during its closing pause does nothing.
        if (_isPlayAnimation)
            Run(SkipCardAnimation(), nameof(SkipCardAnimation));
    }

    void ShowTexts()
    {
        var isSeason = _goodsInfoType == eGoodsInfoType.SeasonLvUp;
        titleThumbnail.Node.Active = isSeason;
        titleText.Text = isSeason ? GetText(GameTextTag.season_lv, SeasonLevel()) : GetText(GameTextTag.popup_notice_reward);
        countInfoText.Text = GetText(GameTextTag.season_lv_reward, _goodsInfoList.Count);
        // A kind of reward without a matching arm gets an empty text, which hides the label below
        // and takes its width out of the layout.
        rirerInfoText.Text = _goodsInfoType switch
        {
            eGoodsInfoType.SeasonLvUp => GetText(GameTextTag.season_reward_rirer),
            eGoodsInfoType.RirerOpen when Brings(eGoodsType.Rirer) => GetText(GameTextTag.mail_rirer_alarm_text),
            eGoodsInfoType.Inventory when Brings(eGoodsType.SelectableReward, eGoodsType.FreeGachaCoupon, eGoodsType.Paint) =>
                GetText(GameTextTag.reward_send_inventory),
            _ => "",
        };
        rirerInfoText.Node.Active = rirerInfoText.Text != "";
    }

    bool Brings(params ReadOnlySpan<eGoodsType> types)
    {
        foreach (var goods in _goodsInfoList)
        {
            if (types.Contains(goods.Type))
                return true;
        }

        return false;
    }

    static int SeasonLevel()
    {
        var player = ModelCenter.Player;
        var levels = SeasonLevelData.Instance.GetSeasonData(player.SeasonInfo?.Id ?? 0);
        // Takes the last row with the player's level, else the season's first row, else the bare
        // level when the season has no rows.
        return (levels.FindLast(row => row.Level == player.SeasonLevel) ?? levels.FirstOrDefault())?.Level ?? player.SeasonLevel;
    }

    /// <summary>
    /// Each card gets its place before the first is seen, so that none moves while they appear. A few stand in the middle.
    /// </summary>
    void LayOut()
    {
        var cards = _goodsInfoList.Count * goodsInfoElementGroup.Cell.X;
        var texts = countInfoText.Width + (rirerInfoText.Node.Active ? TextGap + rirerInfoText.Width : 0);
        // Halving, rounding and doubling keeps the content width even. Three cards of 120 under
        // short texts need 360 + 16 + 48 = 424 and get the minimum of 480; ten need 1264 and are
        // held at 784.
        mainGroup.Width = Math.Clamp(MathF.Round(Math.Max(cards + 2 * CardRoom, texts) / 2) * 2 + Margins, Narrowest, Widest);
        // Spare width is split evenly beside the cards: three cards of 120 in a popup of 480 get
        // (480 - 48 - 360) / 2 = 36. When the cards overflow, the result is negative and CardRoom
        // takes over.
        scrollView.Padding = Math.Max(CardRoom, MathF.Round((mainGroup.Width - Margins - cards) / 2));
        scrollView.ResetPosition();
        foreach (var element in _goodsInfoElementList)
            element.Node.Active = false;
    }

    IEnumerator<Wait> PlayFxAnimation()
    {
        UiSound.Play(eSound.reward_open);
        fx_PopUp_Appear_Center.Restart();
        yield return Wait.Seconds(GatherSeconds);

        BurstOut();
    }

    /// <summary>
    /// Reached from the end of the gathering or from a skip that cuts it short.
    /// </summary>
    void BurstOut()
    {
        fx_PopUp_Appear_Center.Active = false;
        fx_PopUp_Appear_Up.Restart();
        fx_PopUp_Appear_Down.Restart();
    }

    IEnumerator<Wait> PlayCardAnimation()
    {
        SetRevealing(true);
        // Starts from zero here because the popup may be shown again after an earlier run.
        _currentCnt = 0;
        yield return Wait.Seconds(LeadSeconds);

        for (; _currentCnt < _goodsInfoList.Count; _currentCnt++)
        {
            UiSound.Play(eSound.UI_Reward_Get);
            Reveal(_goodsInfoElementList[_currentCnt]);
            BringIntoView(_goodsInfoElementList[_currentCnt]);
            yield return Wait.Seconds(INTERVAL_TIME);
        }

        SetRevealing(false);
    }

    IEnumerator<Wait> SkipCardAnimation()
    {
        _isPlayAnimation = false;
        // Stopped before the rest is revealed, or the routine would go on to reveal the same cards
        // again.
        Stop(nameof(PlayCardAnimation));
        foreach (var element in _goodsInfoElementList.Take(_goodsInfoList.Count).Skip(_currentCnt))
            Reveal(element);

        BringIntoView(_goodsInfoElementList[_goodsInfoList.Count - 1]);
        // Once the gathering is over the burst has already gone out, and must not play twice.
        if (IsRunning(nameof(PlayFxAnimation)))
        {
            Stop(nameof(PlayFxAnimation));
            BurstOut();
        }

        // The skip layer stays and the OK button stays hidden for this pause, so a hasty second
        // tap does not confirm.
        yield return Wait.Seconds(SkippedSeconds);

        SetRevealing(false);
    }

    static void Reveal(GoodsInfoElement element)
    {
        element.Node.Active = true;
        element.PlayFx();
    }

    void BringIntoView(GoodsInfoElement element)
    {
        // Ends a scroll still under way before the next one starts towards the new card.
        scrollView.Stop();
        Utils.TargetSpringScroll(element.Node, padding: 0, withHidden: false);
    }

    void SetRevealing(bool isRevealing)
    {
        // Layer and OK button are opposites: while cards appear a tap skips, and afterwards only
        // the button is offered.
        _isPlayAnimation = skipEventTrigger.Node.Active = isRevealing;
        OkayButton.Node.Active = !isRevealing;
    }
}
