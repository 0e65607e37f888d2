using MessagePack;

namespace Tolvan;

/// <summary>The event goods that the player has got for final ranks today.</summary>
[MessagePackObject]
public sealed class EventChangeRankRewardInfo
{
    [Key(0)] public DateTime LimitDate;
    [Key(1)] public int RankRewardLimitGetCnt;

    public void CheckLimitDate(DateTime now) => DailyCounter.Renew(ref LimitDate, ref RankRewardLimitGetCnt, now);

    public int GetRankRewardLimitGetCnt(DateTime now)
    {
        CheckLimitDate(now);
        return RankRewardLimitGetCnt;
    }
}

/// <summary>The event goods that the player has found in battle chests today.</summary>
[MessagePackObject]
public sealed class EventChangeGetInGameBoxBonusInfo
{
    [Key(0)] public int InGameBoxBonusLimitGetCnt;
    [Key(1)] public DateTime LimitDate;

    public void CheckLimitDate(DateTime now) => DailyCounter.Renew(ref LimitDate, ref InGameBoxBonusLimitGetCnt, now);

    public int GetInGameBoxBonusLimitGetCnt(DateTime now)
    {
        CheckLimitDate(now);
        return InGameBoxBonusLimitGetCnt;
    }
}

/// <summary>The event goods that the player has got for monsters today.</summary>
[MessagePackObject]
public sealed class EventChangeMonsterKillRewardInfo
{
    [Key(0)] public int MonsterKillRewardLimitGetCnt;
    [Key(1)] public DateTime LimitDate;

    public void CheckLimitDate(DateTime now) => DailyCounter.Renew(ref LimitDate, ref MonsterKillRewardLimitGetCnt, now);
}

/// <summary>The limit dates of an event's three purchase bonuses.</summary>
[MessagePackObject]
public sealed class EventChangeProductBuyBonusInfo
{
    [Key(0)] public DateTime LimitDate1;
    [Key(1)] public DateTime LimitDate2;
    [Key(2)] public DateTime LimitDate3;

    /// <summary>Counts one of the three purchases until midnight; any other index is no part of the event.</summary>
    public void NotePurchase(int index, DateTime now)
    {
        var midnight = now.Date.AddDays(1);
        LimitDate1 = index == 1 ? midnight : LimitDate1;
        LimitDate2 = index == 2 ? midnight : LimitDate2;
        LimitDate3 = index == 3 ? midnight : LimitDate3;
    }
}

/// <summary>All three daily event counters under one date.</summary>
[MessagePackObject]
public sealed class EventChangeInfo
{
    [Key(0)] public DateTime LimitDate;
    [Key(1)] public int InGameBoxBonusLimitGetCnt;
    [Key(2)] public int RankRewardLimitGetCnt;
    [Key(3)] public int MonsterKillRewardLimitGetCnt;
}

/// <summary>The player's progress on the month's check-in board.</summary>
[MessagePackObject]
public sealed class MonthlyCheckEventInfo
{
    [Key(0)] public int Id;
    [Key(1)] public sbyte DayCnt;
    [Key(2)] public DateTime RecvDate;
}

/// <summary>The player's progress in the season pass.</summary>
[MessagePackObject]
public sealed class BattleStarEventInfo
{
    const byte FirstPassBit = 1;
    const byte SecondPassBit = 2;
    const byte PopupShownBit = 4;

    [Key(0)] public short ScheduleId;
    [Key(1)] public byte RewardedStep;
    [Key(2)] public int WinPoint;

    /// <summary>Flags: the two passes, and whether the introduction was shown.</summary>
    [Key(3)] public byte Stat;

    /// <summary>Bit s - 1 is set once the advert reward of step s is taken.</summary>
    [Key(4)] public ulong RewardedAd;

    [IgnoreMember] public bool IsBattlePass => (Stat & FirstPassBit) != 0;
    [IgnoreMember] public bool IsBattlePass2 => (Stat & SecondPassBit) != 0;

    /// <summary>The event's introduction has already been shown.</summary>
    [IgnoreMember] public bool IsNewPopup => (Stat & PopupShownBit) != 0;

    public void SetBattlePass() => Stat |= FirstPassBit;

    public void SetBattlePass2() => Stat |= SecondPassBit;

    public void SetNewPopup() => Stat |= PopupShownBit;
}

/// <summary>The player's streaks in the weekend mode and the counters of its three special challenges.</summary>
[MessagePackObject]
public sealed class WeekendBZInfo
{
    [Key(0)] public ushort BattleCnt;
    [Key(1)] public ushort Top3Cnt;
    [Key(2)] public ushort Bet3Cnt;

    /// <summary>Battles in a row finished fourth or better.</summary>
    [Key(3)] public ushort rank4UpContinue;

    /// <summary>Battles in a row finished ninth or worse.</summary>
    [Key(4)] public ushort rank9UnderContinue;

    /// <summary>The counter's value when its reward was taken, 0 until then; likewise the next two.</summary>
    [Key(5)] public ushort BattleCntRewarded;

    [Key(6)] public ushort Top3CntRewarded;
    [Key(7)] public ushort Bet3CntRewarded;
}
