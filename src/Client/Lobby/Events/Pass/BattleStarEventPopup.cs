/*
 * Shows the season and then runs a chain of waiting steps: the explanation if it is due, the
 * stamps, the request that takes the reached steps and, after a purchase, the breaking of the
 * locks. The two purchase flags and _resultGetGoodsList steer that chain. They must be set before
 * Begin, because Redraw passes the flags to the reward list as locks still to be drawn. A change
 * of the player's battle star info clears them and begins again. Requests and popups answer
 * through callbacks, which Ask and Show turn into waits on a local flag.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;
using static GameTextManager;
using static GameTextTag;

/// <summary>The battle pass. Opening it takes every step that is reached, and after a purchase breaks the locks of its lane.</summary>
public sealed class BattleStarEventPopup : LobbyPopup
{
    public BattleStarEventInfoPopup battleStarEventInfoPopup = null!;
    public BattleStarEventRewardListUI battleStarEventRewardListUI = null!;
    public Sprite background = null!;
    public Label title = null!;
    public Label battleStarEventPoint = null!;
    public RemainingTime remainTime = null!;
    public Label scheduleTitle = null!;
    public Label buyBattlePassDesc = null!;
    public Node buyButton_Enable = null!;
    public Node canNotBuyButton = null!;
    public Node ownedPasses = null!;

    bool _isBuyEpicPass;
    bool _isBuyRoyalPass;
    /// <summary>
    /// Goods to show once the locks are broken: those that came with the purchase, joined by those
    /// of the steps taken in the same run.
    /// </summary>
    List<GoodsInfo> _resultGetGoodsList = [];

    static PlayerModel Player => ModelCenter.Player;

    static BattleStarEventInfo? Info => Player.BattleStarEventInfo;

    static BattleStarEventSchedule? Season => Player.currentBattleStarEventScheduleData;

    bool IsAfterPurchase => _isBuyEpicPass || _isBuyRoyalPass;

    /// <param name="args">Which passes were just bought, and what else came with them.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // The pattern needs exactly these three arguments, with a list that is not null. Anything
        // else leaves the flags and goods as they are.
        if (args is [bool isBuyEpicPass, bool isBuyRoyalPass, List<GoodsInfo> goodsInfos])
            SetData(isBuyEpicPass, isBuyRoyalPass, goodsInfos);
        onFinished?.Invoke(true);
    }

    public void SetData(bool isBuyEpicPass, bool isBuyRoyalPass, List<GoodsInfo> goodsInfos) =>
        (_isBuyEpicPass, _isBuyRoyalPass, _resultGetGoodsList) = (isBuyEpicPass, isBuyRoyalPass, goodsInfos);

    public override void StartProcess()
    {
        Listen(Player.ChangeBattleStarInfo, () =>
        {
            // The flags are cleared first, so that the new drawing shows bought lanes as owned and
            // the unlocking is not played for them.
            SetData(false, false, []);
            Begin();
        });
        Begin();
    }

    /// <summary>Draws the season and starts its show from the beginning; one that is still running ends.</summary>
    public void Begin()
    {
        UpdateUI();
        Run(CheckBuyButtonActive(), nameof(CheckBuyButtonActive));
        // Process reads Info without a test, so it is started only when both the info and the
        // season exist.
        if (Info != null && Season != null)
            Run(Process(), nameof(Process));
    }

    public void OnClickBuyButton()
    {
        if (Player.IsBattleStarEventSchedule && Season != null)
            Lobby.OpenBattlePassBuyPopup();
    }

    /// <summary>A locked lane leads to its pass, and so does the lane's last reward.</summary>
    public void OnClickLane(eBattlePassType pass)
    {
        // Without an info this is null, not false, and the click does nothing.
        var isOwned = pass == eBattlePassType.EpicPass ? Info?.IsBattlePass : Info?.IsBattlePass2;
        if (isOwned == false && ModelCenter.Product.IsBuyBattlePassPossibleTime())
            OnClickBuyButton();
    }

    public void OnClickHelpButton() => battleStarEventInfoPopup.Open(null, this);

    protected override void Redraw()
    {
        // This comes before the return below, so the buttons are right even when there is no
        // season or info.
        UpdateBuyButtonUI();
        if (Season is not { } season || Info is not { } info)
            return;

        title.Text = GetOptional(season.NameKeyEventTitle);
        if (SpriteAtlas.Has(season.BackgroundResourceName))
            background.SpriteName = season.BackgroundResourceName;
        battleStarEventPoint.Text = $"{info.WinPoint:n0}";

        var isOver = season.ScheduledEndTime < GameConfig.NowTime;
        scheduleTitle.Text = GetText(isOver ? battlestar_event_subtitle4 : battlestar_event_subtitle3);
        buyBattlePassDesc.Text = $"{GetText(isOver ? battlepass_reward_info_2 : pg_reward_info_1)}\n{GetText(BSEvent_boost_text)}";
        // A finished season counts down to the start of the next one. If none is known, end is
        // null and the countdown is hidden.
        var end = isOver ? Player.nextBattleStarEventScheduleData?.ScheduledStartTime : season.ScheduledEndTime;
        remainTime.Node.Active = end != null;
        remainTime.Show(() => end ?? default, text: left => left > TimeSpan.Zero
            ? GetText(isOver ? ranking_text_time_2 : battlestar_event_info1) + left.ToStringBrimzel()
            : GetText(time_info_remain_2));

        // A lane that was just bought is passed as locked, although the info already calls it
        // owned, so that BuyPassProcess has locks to break.
        battleStarEventRewardListUI.Initialize(_isBuyEpicPass, _isBuyRoyalPass);
    }

    void UpdateBuyButtonUI()
    {
        var product = ModelCenter.Product;
        var isInspection = product.productListRes?.IsInspection == true;
        var ownsBoth = Info is { IsBattlePass: true, IsBattlePass2: true };
        // Just one of the three nodes is active. Under inspection it is the buy button, even for
        // an owner of both passes; otherwise owners of both see ownedPasses, and the rest see the
        // buy button or, outside the sale, canNotBuyButton.
        buyButton_Enable.Active = isInspection || (!ownsBoth && product.IsBuyBattlePassPossibleTime());
        canNotBuyButton.Active = !buyButton_Enable.Active && !ownsBoth;
        ownedPasses.Active = !buyButton_Enable.Active && ownsBoth;
    }

    /// <summary>The sale ends before the season does.</summary>
    IEnumerator<Wait> CheckBuyButtonActive()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            UpdateBuyButtonUI();
        }
    }

    IEnumerator<Wait> Process()
    {
        // A run that follows a purchase skips the explanation and goes straight to the stamps.
        if (!IsAfterPurchase && !Info!.IsNewPopup)
        {
            var isTold = false;
            yield return Wait.For(Ask(new BattleStarEventNewPopupReq { ScheduleId = Info.ScheduleId }, _ => isTold = true));
            // If the request fails, the whole run ends here: nothing is stamped or taken until
            // Begin is called again.
            if (!isTold)
                yield break;

            var isClosed = false;
            // Either callback can end the wait. The first does so when it reports false, so a
            // popup that did not open cannot hold up the run.
            battleStarEventInfoPopup.Open(isOpen => isClosed |= !isOpen, this, _ => isClosed = true);
            yield return Wait.Until(() => isClosed);
        }

        // The stamps are played before the request, because they are chosen by comparing each step
        // with RewardedStep. Once the steps count as taken, none would be left to stamp.
        yield return Wait.For(battleStarEventRewardListUI.PlayCheckReward());
        if (Player.IsBattleStarLvUp(out var step))
            yield return Wait.For(RequestBattleStarEventRewardStep(step));

        // This is reached even when the request for the steps failed, since that ends only its own
        // routine. The bought lanes are still unlocked.
        if (IsAfterPurchase)
            yield return Wait.For(BuyPassProcess());
    }

    /// <summary>Takes all steps up to that one. When that fails, they lose their stamps again.</summary>
    IEnumerator<Wait> RequestBattleStarEventRewardStep(byte step)
    {
        BattleStarEventRewardStepRes? taken = null;
        var request = new BattleStarEventRewardStepReq { RewardStep = step, ScheduleId = Info!.ScheduleId };
        yield return Wait.For(Ask(request, answer => taken = answer));
        // Ask also returns after a failure; an answer that is still null is the sign of it.
        if (taken == null)
        {
            // The stamps were played ahead of the answer. Drawing the list again from RewardedStep
            // takes them away.
            battleStarEventRewardListUI.Initialize(_isBuyEpicPass, _isBuyRoyalPass);
            yield break;
        }

        battleStarEventRewardListUI.UpdateAdButtons();
        List<GoodsInfo> goods = [.. taken.FreeGoodsInfos ?? [], .. taken.PassGoodsInfos ?? []];
        // After a purchase the goods wait for BuyPassProcess, so the player gets one popup with
        // everything instead of two.
        if (IsAfterPurchase)
            _resultGetGoodsList = [.. _resultGetGoodsList, .. goods];
        else
            yield return Wait.For(Show(goods));
    }

    /// <summary>The boxes of the lanes just unlocked have been opened first, above this popup.</summary>
    IEnumerator<Wait> BuyPassProcess()
    {
        yield return Wait.Until(() => !DialogManager.Instance.IsShowPopup);
        yield return Wait.For(battleStarEventRewardListUI.PlayUnlockAnimation(_isBuyEpicPass, _isBuyRoyalPass));
        yield return Wait.For(Show(_resultGetGoodsList));
        // Cleared last, because the animation and the goods popup above still need the values. If
        // they stayed set, the next Begin would lock the lanes and break them again.
        SetData(false, false, []);
    }

    IEnumerator<Wait> Ask<TAnswer>(Protocol<TAnswer> request, Action<TAnswer> onSuccess) where TAnswer : ProtocolRes
    {
        // Success and failure both set the flag, so the wait ends either way. On success the
        // caller's action runs first, and its result is in place when the caller goes on.
        var isAnswered = false;
        this.Send(request, answer =>
        {
            onSuccess(answer);
            isAnswered = true;
        }, () => isAnswered = true);
        yield return Wait.Until(() => isAnswered);
    }

    static IEnumerator<Wait> Show(List<GoodsInfo> goods)
    {
        var isClosed = false;
        DialogManager.Instance.ShowGoodsInfoPopup(eGoodsInfoType.Common, goods, _ => isClosed = true);
        yield return Wait.Until(() => isClosed);
    }
}
