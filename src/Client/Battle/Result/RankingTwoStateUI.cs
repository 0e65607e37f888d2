/// <summary>The player's points in the ranked season, as the server tells them after this battle.</summary>
public sealed class RankingTwoStateUI : PointsPanel
{
    public Label pointLabel = null!;

    protected override void OnShow()
    {
        pointLabel.Text = "";
        if (ModelCenter.Battle.BattleReward is not { } reward)
            return;

        ModelCenter.League.RequestRankingTwoList(_ =>
        {
            if (ModelCenter.League.rankingTwoListRes?.RankingTwoInfoMy is not { } own)
                return;

            var gained = reward.AddRoyalRumblePoint - reward.GiveupSubRoyalRumblePoint;
            Run(Counting(own.Point - gained, own.Point, (points, _) => pointLabel.Text = $"{points}"));
        });
    }
}
