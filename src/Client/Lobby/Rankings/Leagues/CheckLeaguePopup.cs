/*
 * Tells the player how the season ended and plays the move between leagues on the strip. OpenReady
 * reports whether there is a result to show, Redraw fills the labels and binds one icon for each
 * league, and StartProcess then runs ChangeLeague over those icons. The outcome is not stored but
 * worked out from the earlier league in the reward response and the present one in the model. That
 * response must therefore be there before anything is drawn.
 */
using Brimzel.Design;

/// <summary>How the last season ended: the player's rank, and on the strip of all leagues the way from the old one to the new.</summary>
public sealed class CheckLeaguePopup : LobbyPopup
{
    const float MoveSeconds = 0.75f;
    const float RestSeconds = 1;

    public Node promotionTitleGroup = null!;
    public Node remainTitleGroup = null!;
    public Node demotionTitleGroup = null!;
    public Table textGrid = null!;
    public Label rank = null!;
    public Grid grid = null!;
    public SnapList centerOnChild = null!;
    public Node bottomGroup = null!;
    public Node mailInfo = null!;

    List<LeagueIconElement> _elements = [];

    static LeagueModel League => ModelCenter.League;

    /// <summary>The league in which the player began the season.</summary>
    static eLeague FirstLeague => (eLeague)League.rankingTwoRewardRes!.RankingTwoPrevInfo!.League;

    /// <summary>
    /// Relies on eLeague rising with the league's height: from 3 to 4 the comparison is negative,
    /// hence a promotion.
    /// </summary>
    static eLeagueState Outcome => FirstLeague.CompareTo(League.League) switch
    {
        < 0 => eLeagueState.Promotion,
        0 => eLeagueState.Remain,
        _ => eLeagueState.Demotion,
    };

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // The flag is read before CheckSeasonResult is called; keep that order, since the call
        // works on the same result.
        onFinished?.Invoke(League.HasNewSeasonResult);
        League.CheckSeasonResult();
    }

    public override void StartProcess() => Run(ChangeLeague(Outcome));

    protected override void Redraw()
    {
        promotionTitleGroup.Active = Outcome == eLeagueState.Promotion;
        remainTitleGroup.Active = Outcome == eLeagueState.Remain;
        demotionTitleGroup.Active = Outcome == eLeagueState.Demotion;
        var result = League.rankingTwoRewardRes!;
        rank.Text = $"{result.RankingTwoPrevInfo!.Rank:n0}";
        textGrid.Reposition();
        mailInfo.Active = result.MailIdx > 0;
        // Stays hidden until ChangeLeague comes to its end.
        bottomGroup.Active = false;
        _elements = Lists.Bind(grid, LeagueTwoData.Instance.Rows, (LeagueIconElement icon, LeagueTwo league) => icon.Set(league));
    }

    IEnumerator<Wait> ChangeLeague(eLeagueState outcome)
    {
        // Touches are held until the iterator is disposed, so the early exits below release them
        // too.
        using var hold = DialogManager.BlockTouches(this);
        yield return Wait.Frame;

        var (before, now) = (IconOf(FirstLeague), IconOf(League.League));
        if (before == null)
            yield break;

        centerOnChild.JumpTo(before.Node);
        if (outcome == eLeagueState.Remain)
        {
            before.Remain();
        }
        else
        {
            yield return Wait.For(before.PlaySmalllight());

            UiSound.Play(eSound.Rank_move);
            // With no icon to travel to, the popup only waits 1.75 seconds and leaves the bottom
            // group hidden.
            if (now == null)
            {
                yield return Wait.Seconds(MoveSeconds + RestSeconds);
                yield break;
            }

            centerOnChild.CenterOn(now.Node);
            yield return Wait.Seconds(MoveSeconds);
            yield return Wait.For(now.PlayHighlight(isPlayEffect: outcome == eLeagueState.Promotion));
        }

        bottomGroup.Active = true;
        UiSound.Play(eSound.League_up);
        yield return Wait.Seconds(outcome == eLeagueState.Remain ? RestSeconds : MoveSeconds);
    }

    /// <summary>
    /// Gives null when no icon carries the league, as before the first Redraw, when the list is
    /// empty.
    /// </summary>
    LeagueIconElement? IconOf(eLeague league) => _elements.Find(icon => icon.league == (int)league);
}
