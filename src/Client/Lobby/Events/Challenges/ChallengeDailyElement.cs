/*
 * Runs one row of the daily challenges: its progress, its rewards, claiming them and swapping the
 * challenge for another. SetData stores the player's record with its design data and redraws; the
 * properties that read _dailyInfo need it to have run. A claim plays PlayEffect, then the popup of
 * gains, then PlayEffectComplete, while a swap plays PlayTitleScaleTween. Both of the latter go
 * through ChangeUnderFlash, which draws the row anew while the flash covers it.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;
using static GameConfig;
using static GameTextTag;

/// <summary>One of the day's three rows: its first challenge, and once that is paid, its second.</summary>
public sealed class ChallengeDailyElement : GoalRow
{
    const float DimStep = 0.2f;
    const float PaidSeconds = 0.5f;
    const float PauseSeconds = 0.15f;

    /// <summary>How soon after its start the flash hides the row.</summary>
    const float CoverSeconds = 0.16f;
    const float UncoverSeconds = 0.5f;
    const float TitleSeconds = 0.34f;
    const float StepUpSeconds = 1;

    static readonly GoalColors SecondInProgress =
        new(PROGRESS_BACK_PINK, PROGRESS_TITLE_COMMON, Color.White, Color.White, PROGRESS_CONTENT_PINK);

    static readonly GoalColors SecondReached =
        new(COMPLETE_BACK_PINK, COMPLETE_TITLE_PINK, Color.White, Color.White, PROGRESS_CONTENT_PINK);

    public Widget stepOneSprite = null!;
    public Widget stepTwoSprite = null!;
    public Node stepTwoLockSprite = null!;
    public Grid cardGrid = null!;
    public Node replaceButton = null!;
    public Label gemCost = null!;
    public Node gemIcon = null!;
    public Tween titleScaleTween = null!;
    public Node fx_DailyElement_Step_Up = null!;
    public Node fx_DailyElement_Complete_Button = null!;
    public Node fx_DailyElement_ChangeStep = null!;

    ChallengeDailyInfo? _dailyInfo;
    ChallengeDaily _dailyData = null!;

    static PlayerModel Player => ModelCenter.Player;

    /// <summary>
    /// 0 while the day's free swap is due, otherwise the configured price. It is worked out at each
    /// read, so it follows the stored time of the last swap.
    /// </summary>
    static int ReplaceCost => OnceADay.IsDue(Player.ChallengeDailyReplaceTime) ? 0 : FactorREFData.Instance.data.ChangeChallengeCost;

    /// <summary>
    /// First steps have slots below 10 and their second steps 10 more, as with 3 and 13.
    /// </summary>
    bool IsFirstStep => _dailyInfo!.Slot < ChallengeDailyController.SecondStep;

    bool IsOpen => _dailyInfo!.State == eChallengeState.Open;

    bool IsReached => _dailyInfo!.Cnt >= _dailyData.CheckCount;

    public void SetData(ChallengeDailyInfo dailyInfo)
    {
        // An id without design data leaves the row with what it showed before.
        if (ChallengeDailyData.Instance.GetData(dailyInfo.Id) is not { } challenge)
            return;

        (_dailyInfo, _dailyData) = (dailyInfo, challenge);
        UpdateUI();
    }

    public void OnClickReceiveButton()
    {
        // A tap is dropped unless the challenge is still open and its count is reached, so a paid
        // one sends no further request.
        if (_dailyInfo == null || !IsOpen || !IsReached)
            return;

        this.Send(new ChallengeDailyCompleteReq { Slot = _dailyInfo.Slot, Id = _dailyInfo.Id }, answer =>
        {
            // The home page lets these fly when the player is back on it.
            var (lobby, goods) = (LobbySceneUIController.Instance, answer.GoodsInfos ?? []);
            // Added and not assigned, because several rows can be paid before the home page uses
            // the sums.
            lobby.challengeRewardCount_energy1 += CountOf(eGoodsType.Energy1);
            lobby.challengeRewardCount_energy2 += CountOf(eGoodsType.Energy2);
            lobby.challengeRewardCount_season += CountOf(eGoodsType.SeasonChip);

            // IsFirstStep is read here, before SetData below can replace _dailyInfo with the
            // second step and turn it false.
            Run(PlayEffect(goods, IsFirstStep), nameof(PlayEffect));
            // A paid slot 3 looks for slot 13. A paid slot 13 looks for 23, and if there is none
            // the row keeps its finished challenge.
            if (ChallengeDailyController.InSlot(answer.Slot + ChallengeDailyController.SecondStep) is { } next)
                SetData(next);

            int CountOf(eGoodsType type) => goods.Where(gain => gain.Type == type).Sum(gain => gain.Cnt);
        });
    }

    public void OnClickReplaceButton()
    {
        // A free swap needs a plain confirmation, while a paid one goes through the price, which
        // asks with its own text.
        if (ReplaceCost == 0)
            Popups.Confirm(daily_challenge_text_2, () => RequestChallengeDailyReplace(0));
        else
            new Price(eGoodsType.Cash, ReplaceCost).Ask(daily_challenge_text_3, () => RequestChallengeDailyReplace(ReplaceCost));
    }

    /// <summary>
    /// UpdateUI_GemCost does not touch _dailyInfo, so the signal may arrive before the row has its
    /// data.
    /// </summary>
    protected override void OnCreate() => ListenForLife(Player.ChangeChallengeDailyReplaceTime, UpdateUI_GemCost);

    protected override void OnShow()
    {
        // Hiding the row can interrupt an effect halfway, so all three are switched off before it
        // is seen again.
        fx_DailyElement_Step_Up.Active = fx_DailyElement_Complete_Button.Active = fx_DailyElement_ChangeStep.Active = false;
        UpdateUI();
    }

    void UpdateUI()
    {
        // The row can be shown before SetData has given it a challenge.
        if (_dailyInfo == null)
            return;

        var isTaken = _dailyInfo.State == eChallengeState.Complite;
        // An open first step has alphas 1 and 0.2 with the lock on, an open second step 0.2 and 1
        // without it, and a finished challenge 0.2 for both.
        stepOneSprite.Alpha = !isTaken && IsFirstStep ? 1 : DimStep;
        stepTwoSprite.Alpha = isTaken || IsFirstStep ? DimStep : 1;
        stepTwoLockSprite.Active = !isTaken && IsFirstStep;

        title.Text = GameTextManager.GetText(_dailyData.ExplanationKey, _dailyData.CheckCount);
        Node.Ensure<BrimZelTooltip>().text = GameTextManager.GetText(
            _dailyData.ExplanationKey2, EquipmentUtil.GetCategoryText(isGear: false, _dailyData.ConditionValue2));
        ShowProgress(_dailyInfo.Cnt, _dailyData.CheckCount);

        // A challenge that is no longer open binds an empty list, which leaves the row without
        // reward cards.
        var rewards = IsOpen ? RewardsWithBonus() : [];
        Lists.BindFixed(cardGrid, rewards, (GoodsInfoCard card, Reward reward) =>
            card.SetData(reward, IsReached ? GoodsInfoCard.eState.Active : GoodsInfoCard.eState.Normal));
        UpdateUI_GemCost();
        ShowState();
    }

    void ShowState()
    {
        if (_dailyInfo!.State == eChallengeState.Complite)
            ShowState(eColorState.Finished);
        else if (IsOpen && IsReached)
            ShowState(eColorState.Complete, IsFirstStep ? null : SecondReached);
        else
            ShowState(eColorState.Progress, IsFirstStep ? null : SecondInProgress);

        // A challenge can be swapped only until its count is reached; from then on it can be
        // claimed instead.
        replaceButton.Active = squareSprite.Active = IsOpen && !IsReached;
    }

    void UpdateUI_GemCost()
    {
        // Read once, so that the icon and the text agree on the same price.
        var cost = ReplaceCost;
        gemIcon.Active = cost > 0;
        gemCost.Text = cost > 0 ? $"{cost}" : GameTextManager.GetText(free_stuff);
    }

    /// <summary>A festival adds a reward of its own to each step.</summary>
    List<Reward> RewardsWithBonus()
    {
        var rewards = ChallengeDailyData.Instance.GetRewardList(_dailyData.Id)?.OfType<Reward>().ToList() ?? [];
        var festival = FestivalPage.Running(eEventContentChangeType.DailyChallenge);
        // StepType1 decides unless it is 0: with 0 and a StepType2 of 2 the bonus is
        // ReferenceValue2. Other types, or no festival, give null, which is looked up as id 0 and
        // adds nothing if no reward is found.
        var bonus = (_dailyData.StepType1 != 0 ? _dailyData.StepType1 : _dailyData.StepType2) switch
        {
            1 => festival?.ReferenceValue1,
            2 => festival?.ReferenceValue2,
            _ => null,
        };
        if (RewardData.Instance.GetData(bonus ?? 0) is { } added)
            rewards.Add(added);

        return rewards;
    }

    void RequestChallengeDailyReplace(int useCash) => this.Send(
        new ChallengeDailyReplaceReq { Slot = _dailyInfo!.Slot, Id = _dailyInfo.Id, UseCash = useCash },
        _ => Run(PlayTitleScaleTween(), nameof(PlayTitleScaleTween)));

    /// <summary>Begins at the challenge that was paid, and goes on when the player has seen its rewards.</summary>
    IEnumerator<Wait> PlayEffect(List<GoodsInfo> goodsInfos, bool wasFirstStep)
    {
        // The block ends before the popup opens, so that the player can touch the popup.
        using (DialogManager.BlockTouches(this))
        {
            fx_DailyElement_Complete_Button.Restart();
            UiSound.Play(eSound.challenge_clear);
            yield return Wait.Seconds(PaidSeconds);
        }

        DialogManager.Instance.ShowGoodsInfoPopup(eGoodsInfoType.Common, goodsInfos, _ =>
        {
            // The player may have left while the popup was open; then the closing effects and the
            // redraw of the day's prize are skipped.
            if (!IsShown)
                return;

            Run(PlayEffectComplete(wasFirstStep), nameof(PlayEffectComplete));
            Node.Up<ChallengeDailyController>()!.cntReward.UpdateUI();
        });
    }

    IEnumerator<Wait> PlayEffectComplete(bool wasFirstStep)
    {
        // The whole takes about 0.15 + 0.16 + 0.5 + 1 = 1.81 seconds. The last second is waited
        // after a second step too, though only a first step plays the step-up effect.
        yield return Wait.Seconds(PauseSeconds);
        UiSound.Play(eSound.challenge_change);
        yield return Wait.For(ChangeUnderFlash());
        yield return Wait.Seconds(UncoverSeconds);

        if (wasFirstStep)
        {
            fx_DailyElement_Step_Up.Restart();
            UiSound.Play(eSound.challenge_change_step);
        }

        yield return Wait.Seconds(StepUpSeconds);
        fx_DailyElement_Step_Up.Active = false;
    }

    IEnumerator<Wait> PlayTitleScaleTween()
    {
        // Waits for the flash to change the row, so that the title which scales up is the new one.
        yield return Wait.For(ChangeUnderFlash());
        yield return Wait.Seconds(TitleSeconds);
        titleScaleTween.Play();
    }

    IEnumerator<Wait> ChangeUnderFlash()
    {
        fx_DailyElement_ChangeStep.Restart();
        yield return Wait.Seconds(CoverSeconds);

        // SetData and not UpdateUI, because it looks the design data up again by the record's id,
        // which a swap may have changed.
        SetData(_dailyInfo!);
    }
}
