using Brimzel.Design;

/// <summary>The ladder of the leagues, with the battle stars that it takes from the very first to reach each.</summary>
public sealed class LeagueTwoInfoPage : View
{
    public Grid ladder = null!;

    static LeagueTwoData Leagues => LeagueTwoData.Instance;

    protected override void Redraw() => Lists.Bind(ladder, Leagues.Rows.Where(IsStep), (LeagueStepElement step, LeagueTwo league) =>
        step.Set(league, Leagues.Rows.Where(lower => lower.Id < league.Id).Sum(lower => lower.PromotionAvailableScore)));

    /// <summary>Everybody begins in the lowest league, and beyond the first Challenger league stars no longer count.</summary>
    static bool IsStep(LeagueTwo league) => (eLeague)league.Id is >= eLeague.Junior1 and <= eLeague.Challenger1;
}

/// <summary>One league on the ladder.</summary>
public sealed class LeagueStepElement : Component
{
    public Sprite emblem = null!;
    public Label leagueName = null!;
    public Label battleStar = null!;

    public void Set(LeagueTwo league, int stars)
    {
        emblem.SpriteName = league.LeagueEmblemResource;
        (leagueName.Text, battleStar.Text) = (LeagueStanding.NameOf(league), $"{stars}+");
    }
}
