/*
 * Shows a finished battle to a spectator, as two groups in a team match and as one list otherwise.
 * Reveal joins the units of the end message to the battle scores by key, leaving out units without
 * a score, then sorts them. RevealRows fills a group and uncovers it row by row, and its pauses
 * are passed on to the base class.
 */
using TolvanBattle;

/// <summary>The result as a spectator sees it: everybody by rank, or the two sides by kills.</summary>
public sealed class ResultObserver : ResultPanel
{
    const float RowPause = .075f;

    /// <summary>Of both sides together; places that nobody takes are shown empty.</summary>
    const int Places = 12;
    const int PlacesOfLosers = 6;

    public Node backgroundGroup = null!;
    public Node normalGroup = null!;
    public Node winGroup = null!;
    public Node loseGroup = null!;
    public Node winner = null!;
    public Label winnerName = null!;

    public readonly record struct ScoreInfo(BattleEndObserverUnit battleEndObserverUnit, BattleModel.BattleScore battleScore);

    protected override bool HasResult()
    {
        // Without the end message the spectator goes straight to the lobby, where the base class
        // would show an error popup.
        if (Battle.BattleEndObserverProtocol is null)
            OnClickCloseButton();

        return Battle.BattleEndObserverProtocol is not null;
    }

    protected override IEnumerable<float> Reveal()
    {
        var end = Battle.BattleEndObserverProtocol!;

        // Of two equal ranks the later one goes first.
        var ranked = (end.Units ?? []).Where(unit => Battle.BattleScores.ContainsKey(unit.Key))
            .Select(unit => new ScoreInfo(unit.Value, Battle.BattleScores[unit.Key]))
            .Reverse().OrderBy(info => info.battleEndObserverUnit.BattleRank).ToList();
        // The sort is stable and the lookup keeps its order, so players with equal kills stay in
        // order of rank.
        var sides = ranked.OrderByDescending(info => info.battleEndObserverUnit.KillCount)
            .ToLookup(info => info.battleEndObserverUnit.Team == end.WinTeam);
        yield return 1;

        backgroundGroup.Active = skipEventTrigger.Active = winner.Active = true;
        winnerName.Text = GameResultUIController.FindWinner()?.PlayerIconInfo?.Nickname ?? "";
        // The losers get at least six places and the winners the rest of the twelve: 4 losers
        // leave 6 and 6, while 8 losers leave 8 and 4.
        var losers = Math.Max(sides[false].Count(), PlacesOfLosers);
        // Concat is lazy, so the losing group is filled and shown only after the last winner's
        // row.
        var pauses = MatchInfo.IsTeamMatch
            ? RevealRows(winGroup, sides[true], Places - losers).Concat(RevealRows(loseGroup, sides[false], losers))
            : RevealRows(normalGroup, ranked, Places);
        foreach (var pause in pauses)
            yield return pause;
    }

    static IEnumerable<float> RevealRows(Node group, IEnumerable<ScoreInfo> scores, int places)
    {
        var taken = scores.Select(info => (ScoreInfo?)info).ToList();
        // Cut off at zero, because Repeat throws on a negative count when there are more players
        // than places.
        var empty = Enumerable.Repeat<ScoreInfo?>(null, Math.Max(places - taken.Count, 0));
        var rows = Lists.Bind(group.Down<Grid>()!, taken.Concat(empty), (BattleEndObserverPlayerScore row, ScoreInfo? info) =>
        {
            if (info is var (unit, score))
                row.Set(unit, score);
            else
                row.Set(null);
        });
        // Hidden before the group is switched on, or the rows would all appear at once.
        rows.ForEach(row => row.Node.Active = false);
        group.Active = true;
        group.Parent!.Get<Table>()?.Reposition();
        foreach (var row in rows)
        {
            row.Node.Active = true;
            yield return RowPause;
        }
    }
}
