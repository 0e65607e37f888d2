/*
 * Shows one challenge with its reward, and claims that reward when the player taps. SetData fixes
 * the type, and StateOf derives the state from the player's weekend counters whenever it is
 * needed, so the card stores no state of its own. A claim goes to the server; its answer marks the
 * reward as taken, then PlayEffect runs the effect, shows the goods and redraws the card once that
 * popup has closed. WBZWindow uses the same StateOf, through IsReached, for its guide mark.
 */
using Tolvan;
using TolvanGame;
using static GameConfig;

/// <summary>A challenge of the weekend, which any of its battles may meet.</summary>
public sealed class WBZChallengeElement : GoalRow
{
    const float BeforeReward = 0.5f;

    static readonly string[] Medals = ["Ranking_First", "Ranking_Second", "Ranking_Third"];

    static readonly GoalColors Open =
        new(PROGRESS_BACK_COMMON, PROGRESS_TITLE_COMMON, PROGRESS_TITLE_COMMON, PROGRESS_TITLE_COMMON, PROGRESS_TITLE_COMMON);

    public Sprite titleThumbnailSprite = null!;
    public GoodsInfoCard goodsInfoCard = null!;
    public Node fx_DailyElement_Complete_Button = null!;
    public Node fx_DailyElement_ChangeStep = null!;

    eWBZSpecialChallengeType _type;

    static PlayerModel Player => ModelCenter.Player;

    /// <summary>Whether the reward of that challenge waits to be taken.</summary>
    public static bool IsReached(eWBZSpecialChallengeType type) => StateOf(type) == eColorState.Complete;

    public void SetData(eWBZSpecialChallengeType type, string name, int rewardId)
    {
        _type = type;
        title.Text = name;
        // The types count from 1 and the medals from 0, so type 1 takes Ranking_First.
        titleThumbnailSprite.SpriteName = Medals[(int)type - 1];
        goodsInfoCard.SetData(RewardData.Instance.GetData(rewardId));
        UpdateUI();
    }

    public void OnClickReceiveButton()
    {
        this.Send(new WeekendBZSpecialChallengeCompleteReq { WBZSpecialChallengeType = _type }, answer =>
        {
            // The reward is noted before the effect starts, so the player's data is already up to
            // date when UpdateUI reads the state at the end.
            NoteReward(answer.WBZSpecialChallengeType);
            Run(PlayEffect(answer.Reward), nameof(PlayEffect));
        });
        fx_DailyElement_Complete_Button.Restart();
        fx_DailyElement_ChangeStep.Restart();
    }

    /// <summary>
    /// Both effects start hidden, so that showing the card does not play them; Restart brings them
    /// up.
    /// </summary>
    protected override void OnShow() => fx_DailyElement_Complete_Button.Active = fx_DailyElement_ChangeStep.Active = false;

    static eColorState StateOf(eWBZSpecialChallengeType type)
    {
        var counters = Player.WeekendBZInfo;
        var (count, rewarded) = type switch
        {
            eWBZSpecialChallengeType.BattleCnt => (counters.BattleCnt, counters.BattleCntRewarded),
            eWBZSpecialChallengeType.Top3Cnt => (counters.Top3Cnt, counters.Top3CntRewarded),
            _ => (counters.Bet3Cnt, counters.Bet3CntRewarded),
        };
        // The order matters, since a claimed challenge still has its count: count 3 with rewarded
        // 3 is Finished, 3 with 0 is Complete, 0 with 0 is Progress.
        return rewarded > 0 ? eColorState.Finished : count > 0 ? eColorState.Complete : eColorState.Progress;
    }

    static void NoteReward(eWBZSpecialChallengeType type)
    {
        var counters = Player.WeekendBZInfo;
        switch (type)
        {
            case eWBZSpecialChallengeType.BattleCnt:
                // The current count serves as the mark. StateOf asks no more than whether it is
                // above zero.
                Player.BattleCntRewarded = counters.BattleCnt;
                break;
            case eWBZSpecialChallengeType.Top3Cnt:
                Player.Top3CntRewarded = counters.Top3Cnt;
                break;
            case eWBZSpecialChallengeType.Bet3Cnt:
                Player.Bet3CntRewarded = counters.Bet3Cnt;
                break;
        }
    }

    void UpdateUI()
    {
        var state = StateOf(_type);
        ShowState(state, state == eColorState.Progress ? Open : null);
        goodsInfoCard.Node.Active = state != eColorState.Finished;
    }

    IEnumerator<Wait> PlayEffect(GoodsInfo? reward)
    {
        // Touches are blocked just for the effect. The block ends before the popup opens, so that
        // the player can close it.
        using (DialogManager.BlockTouches())
        {
            fx_DailyElement_Complete_Button.Restart();
            UiSound.Play(eSound.challenge_clear);
            yield return Wait.Seconds(BeforeReward);
        }

        DialogManager.Instance.ShowGoodsInfoPopup(eGoodsInfoType.Common, reward, _ =>
        {
            // The card may have been destroyed while the popup was open.
            if (!IsAlive)
                return;

            fx_DailyElement_ChangeStep.Restart();
            UiSound.Play(eSound.challenge_change);
            UpdateUI();
        });
    }
}
