using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks for the loot boxes' state.</summary>
[MessagePackObject]
public sealed class RirerListReq : Protocol<RirerListRes>;

/// <summary>The player's box energies and counters.</summary>
[MessagePackObject]
public sealed class RirerListRes : ProtocolRes
{
    [Key(2)] public RirerState? RirerState;
}

/// <summary>Opens the day's next free box after an advert.</summary>
[MessagePackObject]
public sealed class RirerTimeOpenReq : Protocol<RirerTimeOpenRes>
{
    [Key(1)] public sbyte FreeOpenCycle;
}

/// <summary>What the free box gave.</summary>
[MessagePackObject]
public sealed class RirerTimeOpenRes : ProtocolRes
{
    [Key(2)] public sbyte FreeOpenedCycle;
    [Key(3)] public DateTime FreeOpenedDate;
    [Key(4)] public List<GoodsInfo>? Takes;
    [Key(5)] public List<RirerTakeInfo>? RirerTakes;
}

/// <summary>Opens the normal box with energy.</summary>
[MessagePackObject]
public sealed class RirerEnergy1OpenReq : Protocol<RirerEnergy1OpenRes>;

/// <summary>What the normal box gave, and the energy left.</summary>
[MessagePackObject]
public sealed class RirerEnergy1OpenRes : ProtocolRes
{
    [Key(2)] public List<RirerRewardInfo>? RirerRewardInfos;
    [Key(3)] public int MyEnergy1;
    [Key(4)] public int UseEnergy1;
}

/// <summary>Opens the special box with its energy.</summary>
[MessagePackObject]
public sealed class RirerEnergy2OpenReq : Protocol<RirerEnergy2OpenRes>;

/// <summary>What the special box gave, and the energy left.</summary>
[MessagePackObject]
public sealed class RirerEnergy2OpenRes : ProtocolRes
{
    [Key(2)] public List<RirerRewardInfo>? RirerRewardInfos;
    [Key(3)] public int MyEnergy2;
}

/// <summary>Buys saved energy for the normal mode.</summary>
[MessagePackObject]
public sealed class RirerEnergy1StackBuyReq : Protocol<RirerEnergy1StackBuyRes>
{
    [Key(1)] public int UseCash;
}

/// <summary>The gems charged and the normal mode's saved energy.</summary>
[MessagePackObject]
public sealed class RirerEnergy1StackBuyRes : ProtocolRes
{
    [Key(2)] public int UseCash;
    [Key(3)] public int AddEnergy1StackCnt;
    [Key(4)] public int MyEnergy1StackCnt;
    [Key(5)] public DateTime Energy1StackTime;
}

/// <summary>Buys saved energy for the team mode.</summary>
[MessagePackObject]
public sealed class RirerEnergy1TeamStackBuyReq : Protocol<RirerEnergy1TeamStackBuyRes>
{
    [Key(1)] public int UseCash;
}

/// <summary>The gems charged and the team mode's saved energy.</summary>
[MessagePackObject]
public sealed class RirerEnergy1TeamStackBuyRes : ProtocolRes
{
    [Key(2)] public int UseCash;
    [Key(3)] public int AddEnergy1TeamStackCnt;
    [Key(4)] public int MyEnergy1TeamStackCnt;
    [Key(5)] public DateTime Energy1TeamStackTime;
}

/// <summary>Collects a reward for gacha mileage.</summary>
[MessagePackObject]
public sealed class GachaMileageRewardReq : Protocol<GachaMileageRewardRes>
{
    [Key(1)] public byte GachaMileageRewardId;
}

/// <summary>The reward and the mileage left.</summary>
[MessagePackObject]
public sealed class GachaMileageRewardRes : ProtocolRes
{
    [Key(2)] public byte GachaMileageRewardId;
    [Key(3)] public GoodsInfo? GoodsInfo;
    [Key(4)] public short MyMileage;
}

/// <summary>Asks for the gacha board.</summary>
[MessagePackObject]
public sealed class GachaBoardInfoReq : Protocol<GachaBoardInfoRes>;

/// <summary>The player's gacha board.</summary>
[MessagePackObject]
public sealed class GachaBoardInfoRes : ProtocolRes
{
    [Key(2)] public GachaBoardInfo? Info;
}

/// <summary>Turns over a block of the board, counted from 1.</summary>
[MessagePackObject]
public sealed class GachaBoardOpenReq : Protocol<GachaBoardOpenRes>
{
    [Key(1)] public sbyte Block;
}

/// <summary>The prize under the block.</summary>
[MessagePackObject]
public sealed class GachaBoardOpenRes : ProtocolRes
{
    [Key(2)] public sbyte Block;
    [Key(3)] public int Rewardid;
    [Key(4)] public sbyte IsBestPrize;
    [Key(5)] public long MailIdx;
    [Key(6)] public List<GoodsInfo>? GoodsInfos;
}

/// <summary>Leaves a board whose best prize is won.</summary>
[MessagePackObject]
public sealed class GachaBoardNextReq : Protocol<GachaBoardNextRes>;

/// <summary>The number of the new board.</summary>
[MessagePackObject]
public sealed class GachaBoardNextRes : ProtocolRes
{
    [Key(2)] public int BoardIndex;
}
