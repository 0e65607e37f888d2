namespace Client;

/// <summary>The scores of two teams on both sides of the match's clock, in the place of the battle's own timer.</summary>
public abstract class ScoreBoard : Component
{
    public Node root = null!;
    public TeamScore myTeamScore = null!;
    public TeamScore enemyTeamScore = null!;
    public MatchClock timeText = null!;

    TeamInfo? _myTeamInfo;
    TeamInfo? _enemyTeamInfo;

    protected static MatchInfo? Match => GameSceneManager.Instance is { IsPlaying: true } scene ? scene.MatchInfo : null;

    /// <summary>From this score on, each point of a team makes its figure pulse.</summary>
    protected virtual int FeverScore => int.MaxValue;

    /// <summary>An observer has no team: his left side is that of the first hero, as in his row of heroes.</summary>
    static sbyte LeftTeam => (HeroManager.Instance.MyHero ?? HeroManager.Instance.AllHeros.First()).HeroInfo.Team;

    public virtual void Show()
    {
        root.Active = true;
        GameSceneUIController.Instance.battleTimer.GiveWay();
        Frame();
    }

    public void Hide()
    {
        StopTimer();
        root.Active = false;
    }

    public void StopTimer() => timeText.Halt();

    protected void StartTimer() => timeText.CountDown(static () => GameSceneManager.Instance?.MatchInfo?.EndTime);

    protected virtual void Refresh(MatchInfo match)
    {
        _myTeamInfo ??= match.GetTeamInfo(LeftTeam);
        _enemyTeamInfo ??= FindEnemy(match);
        myTeamScore.Show(_myTeamInfo?.Score ?? 0, FeverScore);
        enemyTeamScore.Show(_enemyTeamInfo?.Score ?? 0, FeverScore);
    }

    protected override void Frame()
    {
        if (root.Active && Match is { } match)
            Refresh(match);
    }

    static TeamInfo? FindEnemy(MatchInfo match) =>
        HeroManager.Instance.OtherHeros.Values.FirstOrDefault(static hero => !hero.IsMyTeam(LeftTeam)) is { } enemy
            ? match.GetTeamInfo(enemy.HeroInfo.Team)
            : null;
}
