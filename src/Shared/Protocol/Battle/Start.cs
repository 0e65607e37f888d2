using MessagePack;
using Tolvan;

namespace TolvanBattle;

/// <summary>The map, the mode and the heroes of the battle to load; a player without a hero in it watches.</summary>
[MessagePackObject]
public sealed class BattleMatch : Protocol
{
    [Key(1)] public List<HeroInfo> HeroInfos = null!;
    [Key(2)] public int BattleModeId;
    [Key(3)] public int StartCredit;
    [Key(4)] public int MapId;

    /// <summary>1 battle royal, 2 team death match, 3 team battle royal, 4 and 5 single and team round match.</summary>
    [Key(5)] public int MatchType;

    [Key(6)] public int EventContentsChangeID;
}

/// <summary>How many of the expected players have come.</summary>
[MessagePackObject]
public sealed class EnterPlayerCnt : Protocol
{
    [Key(1)] public sbyte PlayerCnt;
    [Key(2)] public sbyte AllPlayerCnt;
}

/// <summary>Reports how far this client has loaded.</summary>
[MessagePackObject]
public sealed class LoadingPercentQ : Protocol
{
    [Key(1)] public sbyte Percent;
}

/// <summary>How far a player has loaded.</summary>
[MessagePackObject]
public sealed class LoadingPercentA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public sbyte Percent;
}

/// <summary>Reports that the map is loaded.</summary>
[MessagePackObject]
public sealed class LoadingEndQ : Protocol;

/// <summary>The player's hero, the hero to watch and whether the battle has begun.</summary>
[MessagePackObject]
public sealed class LoadingEndA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public eLoadingGameState GameState;
    [Key(3)] public short ObserveHeroIndex;
}

/// <summary>Starts the battle and its clock.</summary>
[MessagePackObject]
public sealed class BattleStart : Protocol
{
    [Key(1)] public DateTime ServerTime;
    [Key(2)] public DateTime SupplyActiveTime;
}

/// <summary>An announcement to everybody in the battle.</summary>
[MessagePackObject]
public sealed class BattleNotice : Protocol
{
    [Key(1)] public eBattleNoticeType BattleNoticeType;
}
