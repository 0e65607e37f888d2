/// <summary>The side of the lucky board: its period, and the coins that monsters and good places still pay today.</summary>
public sealed class GachaBoardInformation : FestivalPanel
{
    const string DateForm = "M-d";

    public Label schedule = null!;
    public Label monsterKillCount = null!;
    public Label monsterKillTotal = null!;
    public Bar monsterKillProgressBar = null!;
    public Label arenaCount = null!;
    public Label arenaTotal = null!;
    public Bar arenaProgressBar = null!;

    protected override eShopCategory ShopTab => eShopCategory.DailyEvent;

    /// <summary>
    /// Each count comes from the player's data and its limit from the running event, so a line
    /// needs both to be filled.
    /// </summary>
    protected override void Redraw()
    {
        schedule.Text = PeriodOf(FestivalPage.Running(eEventContentChangeType.GachaBoardEvent), DateForm);

        var (kills, places) = (ModelCenter.Player.EventChangeMonsterKillRewardInfo, ModelCenter.Player.EventChangeRankRewardInfo);
        // The counters are checked against the present time before they are read, so that the
        // counts belong to the current day.
        kills.CheckLimitDate(GameConfig.NowTime);
        places.CheckLimitDate(GameConfig.NowTime);
        // The two events keep their limits in different columns. If an event is not running, the
        // limit is null.
        Show(monsterKillCount, monsterKillTotal, monsterKillProgressBar, kills.MonsterKillRewardLimitGetCnt,
            FestivalPage.Running(eEventContentChangeType.KillEventMonster)?.ReferenceValue10);
        Show(arenaCount, arenaTotal, arenaProgressBar, places.RankRewardLimitGetCnt,
            FestivalPage.Running(eEventContentChangeType.PlayArena)?.ReferenceValue5);
    }

    /// <summary>
    /// A null limit means that the event is over: the count is emptied and the total says so. With
    /// 3 taken of 10 the labels read 3 and /10.
    /// </summary>
    static void Show(Label count, Label total, Bar bar, int taken, int? most)
    {
        count.Text = most is null ? "" : $"{taken}";
        total.Text = most is null ? GameTextManager.GetText(GameTextTag.event_collectDate_end) : $"/{most}";
        bar.Value = ShareOf(taken, most);
    }
}
