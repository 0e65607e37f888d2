using MessagePack;

namespace Tolvan;

/// <summary>The player's totals in an event ranking.</summary>
[MessagePackObject]
public sealed class EventRankInfo
{
    [Key(0)] public int RoomIdx;
    [Key(1)] public long Gold;
    [Key(2)] public int WinPoint;
    [Key(3)] public int BattleCnt;
    [Key(4)] public int WinBattleCnt;
    [Key(5)] public int HighBattleCnt;
    [Key(6)] public int KillCnt;
}

/// <summary>The player's place in each category of an event ranking.</summary>
[MessagePackObject]
public sealed class MyEventRank
{
    [Key(0)] public int RoomPlayerCnt;
    [Key(1)] public int GoldRank;
    [Key(2)] public int WinPointRank;
    [Key(3)] public int WinBattleCntRank;
    [Key(4)] public int HighBattleCntRank;
    [Key(5)] public int KillCntRank;
}

/// <summary>A row of the event ranking by gold.</summary>
[MessagePackObject]
public sealed class EventRankInfoGold
{
    [Key(0)] public long PlayerId;
    [Key(1)] public long Gold;
    [Key(2)] public int WinPoint;
}

/// <summary>A row of the event ranking by win points.</summary>
[MessagePackObject]
public sealed class EventRankInfoWinPoint
{
    [Key(0)] public long PlayerId;
    [Key(1)] public int WinPoint;
}

/// <summary>A row of the event ranking by high places.</summary>
[MessagePackObject]
public sealed class EventRankInfoHighBattleCnt
{
    [Key(0)] public long PlayerId;
    [Key(1)] public int HighBattleCnt;
    [Key(2)] public int WinPoint;
}

/// <summary>A row of the event ranking by kills.</summary>
[MessagePackObject]
public sealed class EventRankInfoKillCnt
{
    [Key(0)] public long PlayerId;
    [Key(1)] public int KillCnt;
    [Key(2)] public int WinPoint;
}

/// <summary>A row of the event ranking by wins.</summary>
[MessagePackObject]
public sealed class EventRankInfoWinBattleCnt
{
    [Key(0)] public long PlayerId;
    [Key(1)] public int WinBattleCnt;
    [Key(2)] public int WinPoint;
}

/// <summary>The loot box for a place in a category of the event ranking.</summary>
[MessagePackObject]
public sealed class EventRankingRewardInfo
{
    [Key(0)] public byte Category;
    [Key(1)] public int Rank;
    [Key(2)] public int RirerId;
}
