using MessagePack;

namespace TolvanMatch;

/// <summary>Joins the queue for a random match.</summary>
[MessagePackObject]
public sealed class RoomEnterQ : Protocol
{
    [Key(1)] public sbyte AllPlayerCount;
    [Key(3)] public int BattleModeId;
    [Key(4)] public sbyte ServerZone;
    [Key(5)] public sbyte BettingType;

    /// <summary>With the gems that follow, set only for a challenge match.</summary>
    [Key(6)] public int GMChallengeScheduleId;

    [Key(7)] public int GMChallengeUseCash;

    /// <summary>With the gold that follows, set only for a ranking match.</summary>
    [Key(8)] public int RankingTwoScheduleId;

    [Key(9)] public int RankingTwoUseGold;
}

/// <summary>The player now waits in the queue.</summary>
[MessagePackObject]
public sealed class RoomEnterA : Protocol;

/// <summary>Leaves the queue.</summary>
[MessagePackObject]
public sealed class RoomLeaveQ : Protocol;

/// <summary>The player has left the queue.</summary>
[MessagePackObject]
public sealed class RoomLeaveA : Protocol
{
    [Key(1)] public bool IsNowBattle;
}

/// <summary>The queue has changed.</summary>
[MessagePackObject]
public sealed class RoomState : Protocol;

/// <summary>Asks the server to look after a player who has waited long.</summary>
[MessagePackObject]
public sealed class CheckMatchOKQ : Protocol;

/// <summary>Sends the player on to a battle server.</summary>
[MessagePackObject]
public sealed class MatchOK : Protocol
{
    [Key(1)] public string? BattleServer;
    [Key(2)] public int BattlePort;
    [Key(3)] public string? BattleKey;
    [Key(4)] public long BattleIdx;
}
