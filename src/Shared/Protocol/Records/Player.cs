using MessagePack;

namespace Tolvan;

/// <summary>The signed-in player's own profile, wallet and daily counters.</summary>
[MessagePackObject]
public sealed class PlayerInfo
{
    [Key(0)] public long PlayerId;
    [Key(1)] public string? Nickname;

    /// <summary>Bought gold, which is spent before <see cref="FreeGold"/>.</summary>
    [Key(2)] public long Gold;

    [Key(3)] public int SelectHeroId;
    [Key(4)] public int FreeCash;

    /// <summary>Bought gems, which are spent before <see cref="FreeCash"/>.</summary>
    [Key(5)] public int Cash;

    [Key(6)] public string? Country;
    [Key(7)] public string? PhotoUrl;
    [Key(8)] public int SelPIcon;
    [Key(9)] public int SelDroneId;
    [Key(10)] public int DroneBatteryCnt;
    [Key(11)] public int BattleCnt;
    [Key(12)] public int WinCnt;
    [Key(13)] public byte RewardedEntryDivisionId;
    [Key(14)] public byte TutorialStep;

    /// <summary>Free changes of nickname that are left.</summary>
    [Key(15)] public byte NickChange;

    /// <summary>Free changes of country that are left.</summary>
    [Key(16)] public byte CountryChange;

    /// <summary>Lines that the player may still send to the world chat.</summary>
    [Key(17)] public ushort ChatAll;

    /// <summary>Bit n - 1 is set once tutorial n is finished.</summary>
    [Key(18)] public uint TutorialDone;

    [Key(19)] public ushort ChatRecvOption;
    [Key(21)] public DateTime ChallengeDailyReplaceTime;
    [Key(22)] public DateTime RewardedEventRankTime;
    [Key(23)] public int SelPIconFrame;
    [Key(24)] public int PreferGearId;
    [Key(25)] public short Lv;
    [Key(26)] public int Expe;
    [Key(27)] public int SumWinPoint;

    /// <summary>The level up to which level rewards have been taken.</summary>
    [Key(29)] public short LvRewarded;

    [Key(30)] public long FreeGold;
    [Key(31)] public DateTime BattleRewardGoldDate;

    /// <summary>Gold earned in battles on the day <see cref="BattleRewardGoldDate"/>.</summary>
    [Key(32)] public int BattleRewardGold;

    [Key(33)] public ushort MatchPoint;
    [Key(34)] public DateTime ReviewPopupTime;

    /// <summary>The answers given to the review prompt so far, a bit each.</summary>
    [Key(35)] public byte ReviewDone;

    [Key(36)] public short SelEmoticonId;
    [Key(37)] public byte League;
    [Key(38)] public byte HighLeague;
    [Key(39)] public DateTime LeagueStart;
    [Key(40)] public int MvpCnt;
    [Key(41)] public short StreakPt;
    [Key(42)] public DateTime RewardedLeagueTime;
    [Key(43)] public int XCoin;
    [Key(44)] public int TeamBattleRewardGold;

    /// <summary>1 while push notices of friends' gifts are on.</summary>
    [Key(45)] public sbyte FriendGiftPush;

    [Key(46)] public byte CheckInRewardId;
    [Key(47)] public DateTime CheckInRewardedDate;
    [Key(48)] public byte CheckInRewardDay;
    [Key(49)] public DateTime CheckInRewardlimitTime;
    [Key(50)] public DateTime GMChallengeDate;

    /// <summary>Challenge-mode battles played on the day <see cref="GMChallengeDate"/>.</summary>
    [Key(51)] public byte GMChallengeCnt;

    [Key(52)] public int BattleRewardEnergy1;
}

/// <summary>The player's progress in the personal check-in.</summary>
[MessagePackObject]
public sealed class PlayerAddInfo
{
    [Key(0)] public long PlayerId;
    [Key(1)] public DateTime PersonalCheckInRewardedDate;
    [Key(2)] public byte PersonalCheckInRewardedId;
}

/// <summary>What a profile screen shows of another player.</summary>
[MessagePackObject]
public sealed class OtherPlayerInfo
{
    [Key(0)] public long PlayerId;
    [Key(1)] public string? Nickname;
    [Key(2)] public int SelectHeroId;
    [Key(3)] public string? Country;
    [Key(4)] public string? PhotoUrl;
    [Key(5)] public int SelPIcon;
    [Key(6)] public int SelDroneId;
    [Key(7)] public int BattleCnt;
    [Key(8)] public int WinCnt;
    [Key(9)] public byte HighLeague;
    [Key(10)] public int SelPIconFrame;
    [Key(11)] public int PreferGearId;
    [Key(12)] public short Lv;
    [Key(13)] public byte League;
}

/// <summary>The badge that stands for a player in every list.</summary>
[MessagePackObject]
public sealed class PlayerIconInfo
{
    [Key(0)] public string? Nickname;
    [Key(1)] public string? Country;
    [Key(2)] public string? PhotoUrl;
    [Key(3)] public int SelPIcon;
    [Key(4)] public int SelPIconFrame;
    [Key(5)] public int PreferGearId;
    [Key(6)] public short Lv;
    [Key(7)] public byte League;

    public void CopyFrom_ForClient(OtherPlayerInfo info)
    {
        Nickname = info.Nickname;
        Country = info.Country;
        PhotoUrl = info.PhotoUrl;
        SelPIcon = info.SelPIcon;
        SelPIconFrame = info.SelPIconFrame;
        PreferGearId = info.PreferGearId;
        Lv = info.Lv;
        League = info.League;
    }
}

/// <summary>A profile icon that the player owns.</summary>
[MessagePackObject]
public sealed class PIconInfo
{
    [Key(0)] public int Id;
    [Key(1)] public DateTime GetDate;
}

/// <summary>An icon frame that the player owns.</summary>
[MessagePackObject]
public sealed class PIconFrameInfo
{
    [Key(0)] public int Id;
    [Key(1)] public DateTime GetDate;
}

/// <summary>A player's streaks and counts in the single and the team arena.</summary>
[MessagePackObject]
public sealed class PlayerArenaInfo
{
    [Key(0)] public short StraightWinSingle;
    [Key(1)] public short StraightLoseSingle;
    [Key(2)] public int BattleCntSingle;
    [Key(3)] public int WinCntSingle;
    [Key(4)] public short StraightWinTeam;
    [Key(5)] public short StraightLoseTeam;
    [Key(6)] public int BattleCntTeam;
    [Key(7)] public int WinCntTeam;

    /// <summary>The day that the counters below belong to.</summary>
    [Key(8)] public DateTime DayDate;

    [Key(9)] public int DayRewardSingle;
    [Key(10)] public int DayGoldSingle;
    [Key(11)] public int DayBattleCntSingle;
    [Key(12)] public int DayWinCntSingle;
    [Key(13)] public int DayRewardTeam;
    [Key(14)] public int DayGoldTeam;
    [Key(15)] public int DayBattleCntTeam;

    /// <summary>Team-arena wins of that day.</summary>
    [Key(16)] public int DayBinCntTeam;
}
