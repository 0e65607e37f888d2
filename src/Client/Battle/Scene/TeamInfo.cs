/// <summary>One team of a match: the heroes it started with, and its kills or the rounds it has won.</summary>
public sealed class TeamInfo(sbyte team)
{
    public readonly List<BattleHero> teamUsers = [.. HeroManager.Instance.AllHeros.Where(hero => hero.IsMyTeam(team))];

    public sbyte TeamNo => team;

    public int Score { get; set; }

    public int GetLiveTeamUserCount()
    {
        var count = 0;
        foreach (var hero in teamUsers)
            count += hero.IsDead ? 0 : 1;

        return count;
    }

    public bool IsLiveTeam() => GetLiveTeamUserCount() > 0;
}
