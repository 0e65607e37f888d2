using MessagePack;

namespace TolvanBattle;

/// <summary>The phases of a round.</summary>
public enum eRoundState : byte
{
    Ready = 0,
    Started = 1,
    End = 2,
}

/// <summary>The phase and the score of a round match, for a client that has reconnected.</summary>
[MessagePackObject]
public sealed class RoundSyncAllInfo
{
    [Key(0)] public eRoundState RoundState;
    [Key(1)] public DateTime StateEndTime;
    [Key(2)] public Dictionary<sbyte, int>? TeamRoundWins;
}

/// <summary>Begins the time to get ready for a round.</summary>
[MessagePackObject]
public sealed class RoundReadyWait : Protocol
{
    [Key(1)] public DateTime ServerTime;
    [Key(2)] public DateTime ReadyEndTime;
}

/// <summary>Declares the player ready for the round.</summary>
[MessagePackObject]
public sealed class RoundReadyQ : Protocol;

/// <summary>A player is ready for the round.</summary>
[MessagePackObject]
public sealed class RoundReady : Protocol
{
    [Key(1)] public short HeroIndex;
}

/// <summary>Starts a round.</summary>
[MessagePackObject]
public sealed class RoundStart : Protocol
{
    [Key(1)] public DateTime ServerTime;
    [Key(2)] public DateTime RoundEndTime;

    /// <summary>From when the special skill counts as last used.</summary>
    [Key(3)] public DateTime SpecialSkillUseTime;
}

/// <summary>Ends a round, with the rounds that each team has won.</summary>
[MessagePackObject]
public sealed class RoundEnd : Protocol
{
    [Key(1)] public sbyte WinTeam;
    [Key(2)] public Dictionary<sbyte, int>? TeamRoundWins;
}

/// <summary>Accepts or declines a rematch.</summary>
[MessagePackObject]
public sealed class ReMatchAskQ : Protocol
{
    [Key(1)] public bool IsReMatch;
}

/// <summary>A player's answer to the offer of a rematch.</summary>
[MessagePackObject]
public sealed class ReMatchAsk : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public bool IsReMatch;
}

/// <summary>Begins the rematch.</summary>
[MessagePackObject]
public sealed class ReMatchBattle : Protocol;
