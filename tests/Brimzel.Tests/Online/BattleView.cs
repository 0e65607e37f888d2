namespace Brimzel.Tests;

/// <summary>What one client believes of its battle.</summary>
/// <param name="Rank">0 until its reward has come.</param>
sealed record BattleView(bool IsPlaying, short Me, int Rank, HeroView[] Heroes)
{
    public List<string> Errors { get; init; } = [];

    /// <summary>By team: the rounds or points of the present match.</summary>
    public Dictionary<sbyte, int> Scores { get; init; } = [];

    /// <summary>The teams that have won the games of a duel, while another one is offered.</summary>
    public List<sbyte> Winners { get; init; } = [];

    /// <summary>The members of the player's party.</summary>
    public List<long> Party { get; init; } = [];

    public string PartyCode { get; init; } = "";

    /// <summary>Null outside the lobby.</summary>
    public LobbyView? Lobby { get; init; }

    public HeroView this[int index] => Heroes[index - 1];

    public static BattleView Take() => new(
        GameSceneManager.Instance is { IsPlaying: true } && !BattleNetManager.Instance.IsReconnecting,
        HeroManager.Instance.MyHeroIndex,
        ModelCenter.Battle.BattleReward?.BattleRank ?? 0,
        HeroManager.Instance is { } heroes ? [.. heroes.AllHeros.OrderBy(hero => hero.Index).Select(HeroView.Of)] : [])
    {
        Scores = GameSceneManager.Instance?.MatchInfo?.TeamInfos.ToDictionary(team => team.Key, team => team.Value.Score) ?? [],
        Winners = ModelCenter.Battle.BattleReward?.WinTeamHistorys ?? [],
        Party = ModelCenter.Battle.TeamRoomEnterA?.PlayerMatchInfos?.ConvertAll(member => member.PlayerId) ?? [],
        PartyCode = ModelCenter.Battle.TeamRoomEnterA?.RoomCode ?? "",
        Lobby = LobbyView.Take(),
    };
}

/// <summary>What one client believes of a hero. Place and hit points mean something only while it is on that client's map.</summary>
sealed record HeroView(short Index, sbyte Team, bool IsDead, int Kills, bool IsDriven, bool IsOnMap, int HitPoints, float X, float Z)
{
    public static HeroView Of(Character.Hero hero) => new(
        hero.Index,
        hero.HeroInfo.Team,
        hero.IsDead,
        hero.HeroInfo.KillScore,
        hero.IsControlMe() && !hero.IsDead,
        hero.Node.WorldPosition != GameConfig.HideCharacterPosition && !hero.IsDead,
        (int)hero.SyncInfo.HitPoint,
        hero.Node.WorldPosition.X,
        hero.Node.WorldPosition.Z);
}
