/*
 * Animates the player's change of rank between two lists kept in LeagueModel. OpenReady takes down
 * both ranks and decides whether to open; StartProcess shows the old list and starts
 * ChangePosition, which lifts a separate copy of the own row, flies it and drops it as the new
 * list comes in. The coroutines only advance the fields closed, opened and strength, while
 * LateFrame turns these into positions on each frame as long as isAway is set. Ranks count from 1
 * with 0 for unranked, whereas from and to are list indices, so -1 means no place.
 */
using static GameTextTag;

/// <summary>
/// Shows once after a ranked battle how the player has moved in the ranking: the own row is lifted out of the old list, flies
/// past those it has overtaken and drops into its new place.
/// </summary>
public sealed class MiniRankingPopup : LobbyPopup
{
    const float OutSeconds = 0.25f;
    const float LiftSeconds = 0.2f;
    const float DropSeconds = 0.05f;
    const float CloseGapSeconds = 0.2f;
    const float OpenGapSeconds = 0.1f;
    const float FlightSeconds = 0.3f;
    const float RestSeconds = 1;
    const float LiftedScale = 1.2f;

    /// <summary>The longer the way, the slower the spring; it must arrive even over hundreds of places.</summary>
    const float Strength = 16;
    /// <summary>
    /// Ten places leave a strength of 15.2; from 175 places on, the lower limit of 2 holds.
    /// </summary>
    const float StrengthLostAPlace = 0.08f;
    const float LeastStrength = 2;

    public Sprite leagueIcon = null!;
    public Sprite leagueIconShadow = null!;
    public Label leagueTitle = null!;
    public Label scoreCategoryLabel = null!;
    public RemainingTime raminTimerLabel = null!;
    public RankingList rankingList = null!;

    /// <summary>Stands above the list for the player's row while that moves.</summary>
    public MiniRankingElement myRow = null!;

    /// <summary>
    /// Both ranks are taken before CheckChangedRankingTwoList is called and serve the whole
    /// animation.
    /// </summary>
    int _myRank;
    int _prevRank;

    /// <summary>The own row is out of the list, and the others make room around its old and its new place.</summary>
    bool isAway;
    /// <summary>
    /// How far the gap at the old place has closed, from 0 to 1; opened says the same of the room
    /// at the new place.
    /// </summary>
    float closed;
    float opened;
    /// <summary>
    /// At 0 the lifted row hovers where it is; FlyTo sets it going.
    /// </summary>
    float strength;

    static LeagueModel League => ModelCenter.League;

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        (_myRank, _prevRank) = (League.MyRank, League.PrevMyRank);
        isPlayOpenSound = false;
        // Opens only for a changed list in a known league and only if the rank itself differs.
        onFinished?.Invoke(League is { IsChangedRankingTwoList: true, League_RankingTwoList: not eLeague.None } && _myRank != _prevRank);
        League.CheckChangedRankingTwoList();
    }

    public override void StartProcess()
    {
        (isAway, myRow.Node.Active) = (false, false);
        Fill(League.prevRankingTwoInfoList);
        rankingList.scrollView.ResetPosition();
        // Without an old rank there is no row to lift, so the old list just stays on show.
        if (_prevRank > 0)
            Run(ChangePosition());
    }

    protected override void Redraw()
    {
        var league = LeagueTwoData.Instance.GetData((int)League.League_RankingTwoList);
        leagueIcon.SpriteName = leagueIconShadow.SpriteName = LeagueStanding.EmblemOf(league);
        leagueTitle.Text = LeagueStanding.NameOf(league);
        scoreCategoryLabel.Text = GameTextManager.GetText(League.IsRankedByPoints ? battleclash_point : goods_battlestar);

        // Without a schedule the end is the default value, which lies in the past, so the timer is
        // hidden.
        var end = League.rankingTwoSchedule?.ScheduledEndTime ?? default;
        raminTimerLabel.Node.Active = end > GameConfig.NowTime;
        raminTimerLabel.Show(() => end, () => raminTimerLabel.Node.Active = false, Utils.ToStringBrimzel);
    }

    protected override void LateFrame()
    {
        if (!isAway)
            return;

        var (rows, from, to) = (rankingList.rows, _prevRank - 1, _myRank - 1);
        for (var slot = 0; slot < rows.Node.Children.Count; slot++)
        {
            var (row, entry) = (rows.Node.Children[slot], rows.EntryOf(slot));
            // Compares the row's index as it would be without the own row, since the target index
            // counts places in the finished list.
            var isAbove = (entry < from ? entry : entry - 1) < to;
            // Each gap is shared by both sides, half a row each. Going from index 5 to 2 with both
            // values at 1, rows 0 and 1 get -1 + 1 and stay, rows 2 to 4 get -2 halves and sink
            // one full row, and rows from 6 on get 1 - 1 and stay. That is just the new order, so
            // swapping the lists causes no jump.
            var shift = ((entry < from ? -closed : closed) + (isAbove ? opened : -opened)) * rows.Cell.Y / 2;
            row.Position = new Vector3(rows.PlaceOf(entry).Center + new Vector2(0, shift), 0);
            // The own entry keeps its slot but is invisible, as myRow stands in for it.
            row.Get<Widget>()!.Alpha = entry == from ? 0 : 1;
        }

        // It heads for where its place will be once the list has come to rest, so it stays in view while the others rush by.
        var goal = AboveRow(to) + new Vector3(rankingList.scrollView.WayAhead, 0);
        // Covers a share of the remaining way that depends on the time passed, so the pace does
        // not change with the frame rate.
        if (strength > 0)
            myRow.Node.Position += (goal - myRow.Node.Position) * (1 - MathF.Exp(-strength * Time.Delta));
    }

    IEnumerator<Wait> ChangePosition()
    {
        using var hold = DialogManager.BlockTouches(this);
        var (from, to) = (_prevRank - 1, _myRank - 1);
        yield return Wait.For(LiftFrom(from));
        // A player who has dropped out has the index -1: there is nowhere to fly, and DropAt only
        // clears the row away.
        if (to >= 0)
            yield return Wait.For(FlyTo(to, places: Math.Abs(to - from)));

        yield return Wait.For(DropAt(to));
    }

    IEnumerator<Wait> LiftFrom(int from)
    {
        rankingList.JumpTo(from);
        // Lets the jump take effect before the row's place is read.
        yield return Wait.Frame;

        myRow.Set(League.prevRankingTwoInfoList[from].At(_prevRank), isSelected: true);
        (myRow.Node.Position, myRow.Node.Scale, myRow.Node.Active) = (AboveRow(from), Vector3.One, true);
        myRow.fx_LeagueElement_Out.Restart();
        yield return Wait.Seconds(OutSeconds);

        (isAway, closed, opened, strength) = (true, 0, 0, 0);
        Tween.Scale(myRow.Node, new Vector3(LiftedScale, LiftedScale, 1), LiftSeconds);
        // The loop stops at exactly 1, which the shifts in LateFrame need to come out as whole
        // rows.
        for (; closed < 1; closed = Math.Min(1, closed + Time.Delta / CloseGapSeconds))
            yield return Wait.Frame;

        UiSound.Play(eSound.Rank_move);
    }

    IEnumerator<Wait> FlyTo(int to, int places)
    {
        var room = rankingList.rows.Cell.Y * (to == 0 ? 0.5f : 1);
        // The same strength drives the list and the lifted row, so that they travel together.
        strength = Math.Max(LeastStrength, Strength - StrengthLostAPlace * places);
        rankingList.GoTo(to, room, strength);
        yield return Wait.Seconds(FlightSeconds);
        // The room opens only when the list has stopped, however long that takes beyond the fixed
        // flight time.
        yield return Wait.Until(() => !rankingList.scrollView.Springing);

        for (; opened < 1; opened = Math.Min(1, opened + Time.Delta / OpenGapSeconds))
            yield return Wait.Frame;
    }

    /// <summary>Who is no longer ranked vanishes.</summary>
    IEnumerator<Wait> DropAt(int to)
    {
        Tween.Scale(myRow.Node, Vector3.One, DropSeconds);
        yield return Wait.Seconds(DropSeconds);

        // Must come before the new list is filled in, or LateFrame would go on shifting its rows
        // and hiding the one at the old index.
        isAway = false;
        Fill(League.rankingTwoInfoList);
        UiSound.Play(eSound.Rank_up);
        myRow.Node.Active = to >= 0;
        if (to >= 0)
        {
            myRow.Set(League.rankingTwoInfoList[to].At(_myRank), isSelected: true);
            myRow.Node.Position = AboveRow(to);
            myRow.fx_LeagueElement_In.Restart();
            myRow.fx_LeagueElement_Ranking.Restart();
        }

        yield return Wait.Seconds(RestSeconds);
        // Until here the copy covers the same row in the list, which then shows in its stead.
        myRow.Node.Active = false;
    }

    /// <summary>
    /// Takes an index from 0 and converts the centre of that place from the scroll view's space to
    /// that of myRow's parent.
    /// </summary>
    Vector3 AboveRow(int row) =>
        new(Ui.Carry(rankingList.PlaceOf(row).Center, rankingList.scrollView.Node, myRow.Node.Parent), 0);

    void Fill(List<LeagueModel.RankingTwoInfo> ranking)
    {
        // Undoes the transparency that LateFrame gave to the own entry, as the row nodes outlive
        // the animation.
        foreach (var row in rankingList.rows.Node.Children)
            row.Get<Widget>()!.Alpha = 1;

        // Passes the larger of both counts each time, so the old and the new list are filled with
        // the same number.
        rankingList.Fill(
            ranking.Select((entry, index) => entry.At(index + 1)),
            Math.Max(League.prevRankingTwoInfoList.Count, League.rankingTwoInfoList.Count));
        rankingList.Mark(ModelCenter.Player.PlayerId);
    }
}
