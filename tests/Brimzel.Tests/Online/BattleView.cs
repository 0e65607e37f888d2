using Engine;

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

    public long PartyLeader { get; init; }

    public bool IsSearching { get; init; }

    public bool IsInPartyRoom { get; init; }

    public RoomView Room { get; init; } = new(false, "", 0, [], "");

    /// <summary>A friend's invitation waits for an answer.</summary>
    public bool IsInvited { get; init; }

    /// <summary>The line that the game shows in passing.</summary>
    public string News { get; init; } = "";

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
        PartyLeader = ModelCenter.Battle.TeamRoomEnterA?.BossPlayerId ?? 0,
        IsSearching = ModelCenter.Battle.IsMatching,
        IsInPartyRoom = LobbySceneUIController.Instance is { CurrentFrameWindow: PartyRoomWindow },
        Room = RoomView.Take(),
        IsInvited = Scenes.FindOne<ReceiveInvitePopup>() is { IsShown: true },
        News = DialogManager.Instance.systemMessageUI is { Node.Active: true } news ? news.messageLabel.Text : "",
    };
}

/// <summary>What one client believes of the friend room in which it sits.</summary>
/// <param name="Members">The players, each with their position.</param>
/// <param name="Rules">The map, the bots and the levels that the leader has chosen.</param>
sealed record RoomView(bool IsShown, string Number, long Leader, List<(long Player, int Position)> Members, string Rules)
{
    public static RoomView Take()
    {
        var (match, room) = (BattleMatchManager.Instance, Scenes.FindOne<FriendRoomPopup>());
        return new(
            room is { IsShown: true },
            room?.roomNumber.Text ?? "",
            match.BossPlayerId,
            match.PlayerMatchInfos.ConvertAll(member => (member.PlayerId, (int)member.SlotPos)),
            room is TogetherPlayRoomWindow rules ? $"{rules.mapName.Text}, {rules.aiLevelLabel.Text}, {match.IsGearLvFix}" : "");
    }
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
