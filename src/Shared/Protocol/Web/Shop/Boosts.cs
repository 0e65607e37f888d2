using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks for the player's boosts.</summary>
[MessagePackObject]
public sealed class BoostListReq : Protocol<BoostListRes>;

/// <summary>The boosts that the player holds.</summary>
[MessagePackObject]
public sealed class BoostListRes : ProtocolRes
{
    [Key(2)] public List<BoostInfo>? BoostInfos;
}

/// <summary>Asks for the running period boosts.</summary>
[MessagePackObject]
public sealed class PeriodBoostListReq : Protocol<PeriodBoostListRes>;

/// <summary>The period boosts that are running.</summary>
[MessagePackObject]
public sealed class PeriodBoostListRes : ProtocolRes
{
    [Key(2)] public List<PeriodBoostInfo>? PeriodBoostInfos;
}

/// <summary>Asks for the player's period packages.</summary>
[MessagePackObject]
public sealed class PeriodPackageListReq : Protocol<PeriodPackageListRes>;

/// <summary>The packages and when each can be collected.</summary>
[MessagePackObject]
public sealed class PeriodPackageListRes : ProtocolRes
{
    [Key(2)] public List<PeriodPackageInfo>? PeriodPackageInfos;
}

/// <summary>Collects the due rewards of period packages.</summary>
[MessagePackObject]
public sealed class PeriodPackageRewardReq : Protocol<PeriodPackageRewardRes>
{
    [Key(1)] public List<long>? PeriodPackageInfoIdxs;
}

/// <summary>Each package's goods, and when more are due.</summary>
[MessagePackObject]
public sealed class PeriodPackageRewardRes : ProtocolRes
{
    [Key(2)] public Dictionary<long, List<GoodsInfo>>? IdxRewards;
    [Key(3)] public DateTime NextAbleDate;
}

/// <summary>Asks whether an advert of a kind may be watched.</summary>
[MessagePackObject]
public sealed class AdAbleCheckReq : Protocol<AdAbleCheckRes>
{
    [Key(1)] public byte AdType;
}

/// <summary>The verdict and that kind's counter.</summary>
[MessagePackObject]
public sealed class AdAbleCheckRes : ProtocolRes
{
    [Key(2)] public ADInfo? ADInfo;
    [Key(3)] public bool IsAble;
}

/// <summary>Claims the reward of a watched advert.</summary>
[MessagePackObject]
public sealed class AdRewardGetReq : Protocol<AdRewardGetRes>
{
    [Key(1)] public byte AdType;
}

/// <summary>The amount granted and the total afterwards.</summary>
[MessagePackObject]
public sealed class AdRewardGetRes : ProtocolRes
{
    [Key(2)] public ADInfo? ADInfo;
    [Key(3)] public int RewardCnt;
    [Key(4)] public int MyCnt;
}
