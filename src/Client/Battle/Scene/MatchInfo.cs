/// <summary>The standing of a match of teams or of rounds: the scores, what wins it, and when its present phase ends.</summary>
public sealed class MatchInfo
{
    const sbyte NoTeam = -1;

    public MatchInfo() => Setting();

    /// <summary>Whether the present battle is fought in rounds.</summary>
    public static bool IsRoundMatch => MatchType is eBattleMatchType.SingleRoundMatch or eBattleMatchType.TeamRoundMatch;

    /// <summary>Whether the present battle is one of teams, without rounds.</summary>
    public static bool IsTeamMatch => MatchType is eBattleMatchType.TeamDeathMatch or eBattleMatchType.TeamBattleRoyal;

    /// <summary>Whether the last one standing, or the last team, wins the present battle.</summary>
    public static bool IsRoyal => MatchType is eBattleMatchType.BattleRoyal or eBattleMatchType.TeamBattleRoyal;

    public int MatchWinScore { get; private set; }

    public DateTime? EndTime { get; private set; }

    public bool IsRebirthMap { get; private set; }

    public bool IsSuddenDeath { get; set; }

    public byte CreditShopGroupID { get; private set; }

    /// <summary>The player's team comes first; that of an observer is empty.</summary>
    public Dictionary<sbyte, TeamInfo> TeamInfos { get; } = [];

    static eBattleMatchType MatchType => ModelCenter.Battle.MatchType;

    public void Setting()
    {
        IsSuddenDeath = false;
        if (MapManager.Instance.CurrentMapData is { } map)
            TakeRules(map);

        var heroes = HeroManager.Instance;
        var teams = heroes.OtherHeros.Values.Select(hero => hero.HeroInfo.Team).Prepend(heroes.MyHero?.HeroInfo.Team ?? NoTeam);
        TeamInfos.Clear();
        foreach (var team in teams.Distinct())
            TeamInfos[team] = new TeamInfo(team);
    }

    public void SetEndTime(DateTime? endTime) => EndTime = endTime;

    public TeamInfo? GetTeamInfo(sbyte team) => TeamInfos.GetValueOrDefault(team);

    /// <summary>False for a team that is not in the match.</summary>
    public bool SetScore(sbyte team, int score)
    {
        var info = GetTeamInfo(team);
        info?.Score = score;
        return info != null;
    }

    public void SetScores(Dictionary<sbyte, int>? scores)
    {
        foreach (var (team, score) in scores ?? [])
            SetScore(team, score);
    }

    public void InitScore()
    {
        foreach (var team in TeamInfos.Values)
            team.Score = 0;
    }

    public bool IsInitialScore() => TeamInfos.Values.All(team => team.Score <= 0);

    public int TotalScore() => TeamInfos.Values.Sum(team => team.Score);

    public int CurrentRound() => TotalScore() + 1;

    public int TeamCount() => TeamInfos.Count;

    public int CurrentLiveTeamCount() => TeamInfos.Values.Count(team => team.IsLiveTeam());

    public int GetCurrentLiveTeamHeroCount(sbyte team) => GetTeamInfo(team)?.GetLiveTeamUserCount() ?? 0;

    public List<BattleHero>? GetMyTeamUser(sbyte team) => GetTeamInfo(team)?.teamUsers;

    /// <summary>The team that has won the rounds or is the last one standing; -1 while there is none.</summary>
    public sbyte WinTeam()
    {
        if (IsRoundMatch)
            return TeamInfos.Values.FirstOrDefault(team => team.Score == MatchWinScore)?.TeamNo ?? NoTeam;

        return IsTeamMatch && CurrentLiveTeamCount() == 1 ? TeamInfos.Values.First(team => team.IsLiveTeam()).TeamNo : NoTeam;
    }

    public bool IsTimeOut() =>
        !IsSuddenDeath && EndTime <= GameConfig.NowTime && TeamInfos.Values.All(team => team.Score < MatchWinScore);

    void TakeRules(Brimzel.Design.Map map)
    {
        if (IsRoundMatch)
        {
            MatchWinScore = map.RoundWin;
            CreditShopGroupID = map.RoundMatchCreditShopGroupId;
        }
        else if (MatchType == eBattleMatchType.TeamDeathMatch)
        {
            MatchWinScore = map.TeamMatchWinScore;
            CreditShopGroupID = map.TeamMatchCreditShopGroupId;
            IsRebirthMap = map.TeamMatchRebirthDelayTime > 0;
            EndTime = map.TeamMatchTimeLimit < 1
                ? null
                : GameSceneManager.Instance.startServerTime.AddSeconds(map.TeamMatchTimeLimit);
        }
    }
}
