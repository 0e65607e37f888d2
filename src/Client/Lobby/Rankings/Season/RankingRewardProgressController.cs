using Brimzel.Design;
using Tolvan;

/// <summary>
/// The track for layouts that want it to count battles, whatever the season rewards. Its bar grows each time it is shown.
/// </summary>
public sealed class RankingRewardProgressController : RankingTwoPlayRewardProgressController
{
    protected override List<RankingTwoPlayReward> StepsOf(Tolvan.RankingTwoSchedule season) =>
        RankingTwoPlayRewardData.Instance.GetDatas(season.GroupId);

    protected override eRankingTwoPlayRewardType TypeOf(List<RankingTwoPlayReward> steps) => eRankingTwoPlayRewardType.BattleCnt;

    protected override void ShowProgress() => PlayProgress(progressBar.Value, withEffect: false);

    protected override void OnReceived(RankingTwoPlayRewardProgressElement step)
    {
    }
}
