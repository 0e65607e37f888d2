using Brimzel.Design;

/// <summary>All leagues with what each of them grants, the highest first; it opens at the player's own.</summary>
public sealed class LeagueInfoPopup : LobbyPopup
{
    public Scroll scrollView = null!;
    public Grid grid = null!;

    List<LeagueInfoElement> _elements = [];

    public override void StartProcess()
    {
        scrollView.ResetPosition();
        var mine = _elements.Find(row => row.leagueId == (int)ModelCenter.League.League);
        Utils.TargetSpringScroll(mine?.Node, padding: 0, withHidden: false);
    }

    protected override void Redraw() => _elements = Lists.Bind(
        grid, LeagueTwoData.Instance.Rows.Reverse(), (LeagueInfoElement row, LeagueTwo league) => row.Set(league));
}
