/*
 * Draws one step of the pass from its data row and the player's info, and hands each of its lanes
 * a reward, a box, a stamp and a lock. Set must run before anything else, as the other members
 * read the row it stores, and the player's info must exist by then. The video button is worked out
 * apart from the lanes, so that it can be updated alone after steps are taken or a video was
 * watched.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;

/// <summary>A step of the battle pass: the stars that it takes, its three lanes, and what a video adds.</summary>
public sealed class BattleStarEventRewardElement : Component
{
    public Label battleStarPoint = null!;
    public PassLane normalReward = null!;
    public PassLane battlePassReward = null!;
    public PassLane battlePass2Reward = null!;
    public Node adButton = null!;

    BattleStarEventReward _rewardData = null!;

    public int RewardStep => _rewardData.RewardStep;

    public int WinPoint => _rewardData.RewardBattleStarCondition;

    static PlayerModel Player => ModelCenter.Player;

    static BattleStarEventInfo Info => Player.BattleStarEventInfo!;

    /// <param name="isLast">The last step is drawn apart, and keeps its own boxes.</param>
    public void Set(BattleStarEventReward row, bool isLockEpicPass, bool isLockRoyalPass, bool isLast)
    {
        // Stored first, because WinPoint and RewardStep below read from it.
        _rewardData = row;
        battleStarPoint.Text = $"{WinPoint}";
        // A pass that is owned but still drawn as locked counts as missing here. With RewardedStep
        // 5, step 3 is stamped in the free lane, while an epic lane waiting for its unlocking
        // shows a lock and no stamp.
        var (isTaken, hasEpic, hasRoyal) =
            (RewardStep <= Info.RewardedStep, Info.IsBattlePass && !isLockEpicPass, Info.IsBattlePass2 && !isLockRoyalPass);

        normalReward.Set(
            Reward(row.RewardIdFree),
            Box(row.RewardIdFreeEmphasis, "Season_BattleStarBox_Royal_Special", "Season_NormalBox"), isTaken, isLocked: false);
        battlePassReward.Set(
            Reward(row.RewardIdBattlePass),
            Box(row.RewardIdBattlePassEmphasis, "Season_BattleStarBox_Royal_Special", "Season_EpicBox"), isTaken && hasEpic, !hasEpic);
        battlePass2Reward.Set(
            Reward(row.RewardIdBattlePass2),
            Box(row.RewardIdBattlePass2Emphasis, "Season_BattleStarBox_Special", "Season_RoyalBox"), isTaken && hasRoyal, !hasRoyal);
        UpdateAdButton();

        // Null makes PassLane.Set leave the background alone, which is how the last step keeps its
        // own boxes.
        string? Box(byte isGreat, string great, string plain) => isLast ? null : isGreat == 1 ? great : plain;
    }

    /// <summary>
    /// The reward is requested from the callback of the video, not on the click itself.
    /// </summary>
    public void OnClickAdButton() => VideoADManager.Instance.Show(VideoADManager.ePlacement.BattleStarEvent, () =>
        this.Send(new BattleStarEventRewardAdReq { RewardStep = _rewardData.RewardStep, ScheduleId = Info.ScheduleId }, answer =>
        {
            // The button is worked out again from RewardedAd, where a bit for this step hides it.
            UpdateAdButton();
            DialogManager.Instance.ShowGoodsInfoPopup(answer.GoodsInfos, answer.RirerTakes);
        }));

    /// <summary>A step's video is offered once the step itself was taken.</summary>
    public void UpdateAdButton() => adButton.Active = _rewardData.RewardIdAd != 0 && RewardStep <= Info.RewardedStep
        && (Info.RewardedAd & Player.GetRewardAdFromStep(RewardStep)) == 0;

    static Reward? Reward(int id) => RewardData.Instance.GetData(id);
}
