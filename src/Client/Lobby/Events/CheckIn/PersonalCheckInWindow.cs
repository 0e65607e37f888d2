/*
 * Shows an endless cycle of check-in days, five at a time, with the progress towards a bonus for
 * completing it. OpenReady loads the rewards and works out the next day, which the cards, the
 * progress bar and the end of the cycle all derive from _todayPersonalCheckInId. When the base
 * board has had a reward granted through Request, Celebrate moves that day on and, after the last
 * one, stamps the bonus too. OpenReady has to run before the first drawing, since the rewards and
 * the bonus come from it.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>The board of the months without one of their own: an endless cycle of days, with a bonus for the last.</summary>
public sealed class PersonalCheckInWindow : CheckInBoard
{
    const int ELEMENT_COUNT = 5;

    public Label bonusRewardName = null!;
    public Sprite bonusRewardThumbnail = null!;
    public BrimZelTooltip bonusRewardTooltip = null!;
    public Bar bonusRewardProgressBar = null!;
    public Label bonusRewardProgressLabel = null!;
    public Node bonusRewardEffect = null!;
    public Tween bonusCheckTween = null!;
    public Node cover = null!;
    public Node fx_MonthlyCheck_Normal_Appear = null!;
    public Node fx_MonthlyCheck_Normal_Get = null!;
    public Node fx_MonthlyCheck_Normal_Deco = null!;

    Dictionary<int, PersonalRewardInfo> _rewards = [];
    Reward? _bonusRewardData;

    /// <summary>The day to take next. It starts again after the last.</summary>
    int _todayPersonalCheckInId = 1;

    protected override CheckInModel.eType Type => CheckInModel.eType.PersonalCheck;

    int DaysTaken => _todayPersonalCheckInId - 1;

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        _rewards = PersonalCheckInData.Instance.GetRewardDatas();
        // The bonus is taken from the first row that carries one; without it DrawBoard draws no
        // cards.
        _bonusRewardData = _rewards.Values.FirstOrDefault(day => day.bonusRewardData != null)?.bonusRewardData;
        // Missing player info counts as no day taken. With ten days in the table, a last rewarded
        // id of 4 gives day 5, while 10 gives 11, which is not in the table, so the cycle starts
        // again at 1.
        var next = (ModelCenter.Player.PlayerAddInfo?.PersonalCheckInRewardedId ?? 0) + 1;
        _todayPersonalCheckInId = _rewards.ContainsKey(next) ? next : 1;
        onFinished?.Invoke(_rewards.Count > 0);
    }

    protected override void Request(Action<bool> onFinished) => CheckIn.RequestPersonalCheckIn(onFinished);

    protected override void DrawBoard()
    {
        bonusRewardEffect.Active = fx_MonthlyCheck_Normal_Appear.Active = fx_MonthlyCheck_Normal_Deco.Active = true;
        bonusCheckTween.Node.Active = cover.Active = fx_MonthlyCheck_Normal_Get.Active = false;
        if (_bonusRewardData == null)
            return;

        UpdateBonusRewardUI(_bonusRewardData);
        // With day 3 next the cards stand for days 1 to 5, with day 7 next for days 6 to 10.
        var firstDay = _todayPersonalCheckInId > ELEMENT_COUNT ? ELEMENT_COUNT + 1 : 1;
        foreach (var (index, element) in elements.Index())
        {
            var (card, day) = ((CheckInElement)element, firstDay + index);
            if (_rewards.GetValueOrDefault(day) is { personalCheckIn: { } row, rewardData: { } reward })
            {
                var count = row.RewardTpcount > 0 ? $"TPx{row.RewardTpcount}" : $"x{reward.RewardMin}";
                DrawCard(card, reward, day, count, (eCheckInRewardState)row.RewardState, isNext: day == _todayPersonalCheckInId);
                // This comes after DrawCard, which writes the day of the cycle on the label. On
                // the second page day 6 then reads as 1, while its Day stays 6.
                card.UpdateDayLabel(index + 1);
            }

            // The comparison needs Day and not the label: with day 8 next, the cards of days 6 and
            // 7 are marked although they read 1 and 2.
            card.UpdateReceiveUI(card.Day < _todayPersonalCheckInId);
        }
    }

    protected override IEnumerator<Wait> Celebrate(DayCard card)
    {
        bonusRewardEffect.Active = false;
        // The day moves on before the bar is drawn, so that DaysTaken already includes today.
        // After the tenth of ten days it is 11, DaysTaken equals the count and the bonus is
        // stamped; the next OpenReady starts the cycle again.
        _todayPersonalCheckInId++;
        // The bonus cannot be null here, as without one DrawBoard offers no card to celebrate.
        UpdateBonusRewardUI(_bonusRewardData!);
        yield return Wait.For(card.PlayCheckAnimation());
        if (DaysTaken == _rewards.Count)
            yield return Wait.For(CheckAnimation());
    }

    void UpdateBonusRewardUI(Reward bonus)
    {
        bonusRewardName.Text = Utils.GetGoodsName((eGoodsType)bonus.Type, bonus.ReferenceIndex);
        GoodsPicture.Show(bonusRewardThumbnail, bonus, bonusRewardTooltip);
        bonusRewardProgressLabel.Text = $"{DaysTaken}/{_rewards.Count}";
        // The cast keeps the fraction: 3 of 10 days give 0.3, where whole numbers would give 0.
        bonusRewardProgressBar.Value = (float)DaysTaken / _rewards.Count;
    }

    /// <summary>
    /// Follows the same beats as PlayCheckAnimation of the cards, but for the bonus and its own
    /// nodes.
    /// </summary>
    IEnumerator<Wait> CheckAnimation()
    {
        DayCard.PlayStampSounds();
        fx_MonthlyCheck_Normal_Get.Restart();
        yield return Wait.Seconds(DayCard.BeforeStamp);

        bonusCheckTween.Node.Active = true;
        bonusCheckTween.Play();
        yield return Wait.Seconds(DayCard.BeforeCover);

        cover.Active = true;
        fx_MonthlyCheck_Normal_Deco.Active = false;
        yield return Wait.Seconds(DayCard.BeforeEnd);
    }
}
