using Brimzel.Design;

/// <summary>The side of the dice trail: its period, what places still pay today, and what each range of laps pays.</summary>
public sealed class MarbleInformation : FestivalPanel
{
    const string DateForm = "MM-dd";

    public Label scheduleLabel = null!;
    public Label myDiceCount = null!;
    public MarbleCycleRewardElement[] cycleRewradElements = [];

    static MarbleModel Model => ModelCenter.MarbleModel;

    protected override void Redraw()
    {
        var trail = FestivalPage.Running(eEventContentChangeType.MarbleEventDate);
        scheduleLabel.Text = PeriodOf(trail, DateForm);

        var places = ModelCenter.Player.EventChangeRankRewardInfo;
        places.CheckLimitDate(GameConfig.NowTime);
        var most = trail == null ? null : FestivalPage.Running(eEventContentChangeType.RankInReward)?.ReferenceValue5;
        myDiceCount.Text = most == null ? "" : $"[{places.RankRewardLimitGetCnt}/{most}]";
        ShowLaps();
    }

    /// <summary>Laps in a row that begin with the same prize are one range. The last line stands for all further laps.</summary>
    void ShowLaps()
    {
        var (lap, end) = (Model.Info?.CycleNo ?? 1, 0);
        foreach (var (index, line) in cycleRewradElements.Index())
        {
            var (start, prizes) = (0, Model.GetCycleReward(end + 1));
            if (prizes is { } range)
                (start, end) = (end + 1, LastLapOf(range.First, end + 1));

            var isLast = index == cycleRewradElements.Length - 1;
            var reached = start > 0 ? end : 0;
            var (isCurrent, isPassed) = (start <= lap && lap <= reached, !isLast && reached < lap);
            line.Set(prizes, start, isLast ? 0 : reached, isCurrent, isPassed);
        }
    }

    static int LastLapOf(Reward? first, int start)
    {
        var last = start;
        while (Model.GetCycleReward(last + 1) is { } next && next.First == first)
            last++;

        return last;
    }
}
