using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks, after sign-in, for all that the player is and owns.</summary>
[MessagePackObject]
public sealed class PlayerInfoReq : Protocol<PlayerInfoRes>;

/// <summary>The player's profile, heroes and equipment, and any battle or room to return to.</summary>
[MessagePackObject]
public sealed class PlayerInfoRes : ProtocolRes
{
    [Key(2)] public PlayerInfo? PlayerInfo;
    [Key(3)] public DateTime ServerUTCNow;
    [Key(4)] public List<MissionModeInfo>? MissionModeInfos;
    [Key(5)] public WeekendBZInfo? WeekendBZInfo;
    [Key(6)] public List<ADInfo>? ADInfos;
    [Key(7)] public List<MissionModeFinishGroupInfo>? MissionModeFinishGroupInfos;

    /// <summary>The weapons.</summary>
    [Key(8)] public List<EquipInfo>? Gears;

    [Key(9)] public List<EquipInfo>? Armors;
    [Key(10)] public List<HeroEquipInfo>? Heroes;

    /// <summary>Where the server finds the player to be, whatever flag they chose.</summary>
    [Key(11)] public string? CountryCode;

    [Key(12)] public List<short>? EmoticonIds;
    [Key(13)] public List<SkinInfo>? SkinInfos;
    [Key(14)] public ReconnectBattleServerInfo? ReconnectBattleServerInfo;
    [Key(15)] public ReconnectMatchServerInfo? ReconnectMatchServerInfo;
    [Key(17)] public GachaMileageInfo? GachaMileageInfo;
    [Key(18)] public IapInfo? IapInfo;
    [Key(19)] public string? FacebookToken;
    [Key(20)] public PlayerAddInfo? PlayerAddInfo;
    [Key(21)] public EventChangeGetInGameBoxBonusInfo? EventChangeGetInGameBoxBonusInfo;
    [Key(22)] public EventChangeProductBuyBonusInfo? EventChangeProductBuyBonusInfo;
    [Key(23)] public EventChangeRankRewardInfo? EventChangeRankRewardInfo;
    [Key(24)] public EventChangeMonsterKillRewardInfo? EventChangeMonsterKillRewardInfo;
    [Key(25)] public List<ContentsOpenInfo>? ContentsOpenInfos;
}

/// <summary>Asks for the wallet and the league alone.</summary>
[MessagePackObject]
public sealed class PlayerInfoSimpleReq : Protocol<PlayerInfoSimpleRes>;

/// <summary>The player's balances and league.</summary>
[MessagePackObject]
public sealed class PlayerInfoSimpleRes : ProtocolRes
{
    [Key(2)] public long Gold;
    [Key(3)] public long FreeGold;
    [Key(4)] public int Cash;
    [Key(5)] public int FreeCash;
    [Key(6)] public int DroneBatteryCnt;
    [Key(7)] public byte League;
}

/// <summary>Asks for the first state of all the lobby's features at once.</summary>
[MessagePackObject]
public sealed class StartInfoSetReq : Protocol<StartInfoSetRes>
{
    [Key(1)] public sbyte ServerZone;
    [Key(2)] public byte Language;
}

/// <summary>Whole answers of other requests, each with a result of its own.</summary>
[MessagePackObject]
public sealed class StartInfoSetRes : ProtocolRes
{
    [Key(2)] public ProductListRes? ProductListRes;
    [Key(3)] public PIconListRes? PIconListRes;
    [Key(4)] public RirerListRes? RirerListRes;
    [Key(5)] public DroneListRes? DroneListRes;
    [Key(6)] public ChallengeListRes? ChallengeListRes;
    [Key(7)] public QuestListRes? QuestListRes;
    [Key(8)] public PeriodBoostListRes? PeriodBoostListRes;
    [Key(9)] public BattleStarEventInfoRes? BattleStarEventInfoRes;
    [Key(10)] public BoostListRes? BoostListRes;
    [Key(11)] public MonthlyCheckEventInfoRes? MonthlyCheckEventInfoRes;
    [Key(12)] public ServerLocationRes? ServerLocationRes;
    [Key(13)] public PeriodPackageListRes? PeriodPackageListRes;
    [Key(14)] public FriendGameListRes? FriendGameListRes;
    [Key(15)] public FriendGameAskListRes? FriendGameAskListRes;
    [Key(16)] public SeasonQuestInfoRes? SeasonQuestInfoRes;
    [Key(17)] public ArmorSoulListRes? ArmorSoulListRes;
    [Key(18)] public RouletteInfoRes? RouletteInfoRes;
    [Key(19)] public LeagueTwoInfoRes? LeagueTwoInfoRes;
    [Key(20)] public InvenItemListRes? InvenItemListRes;
    [Key(21)] public GachaBoardInfoRes? GachaBoardInfoRes;
    [Key(22)] public EventMarbleInfoRes? EventMarbleInfoRes;
}
