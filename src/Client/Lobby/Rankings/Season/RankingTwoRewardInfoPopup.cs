using static GameTextManager;

/// <summary>The points that each place of a battle earns, in a season that counts them.</summary>
public sealed class RankingTwoRewardInfoPopup : LobbyPopup
{
    /// <summary>One for each place, the first first.</summary>
    public Label[] rankPoint = [];

    static Brimzel.Design.RankingTwoSchedule? Season =>
        ModelCenter.League.rankingTwoSchedule is { } season ? RankingTwoScheduleData.Instance.GetData(season.Id) : null;

    public override void OpenReady(Action<bool>? onFinished, params object[] args) => onFinished?.Invoke(Season != null);

    protected override void Redraw()
    {
        var points = Season!.PointsByRank();
        foreach (var (place, label) in rankPoint.Index())
            label.Text = $"{GetText(GameTextTag.common_point)} {(points[place] > 0 ? "+" : "-")}{Math.Abs(points[place])}";
    }
}
