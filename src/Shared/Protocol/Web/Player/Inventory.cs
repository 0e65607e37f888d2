using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks for the player's inventory.</summary>
[MessagePackObject]
public sealed class InvenItemListReq : Protocol<InvenItemListRes>;

/// <summary>Every stack in the inventory.</summary>
[MessagePackObject]
public sealed class InvenItemListRes : ProtocolRes
{
    [Key(2)] public List<InvenItemInfo>? InvenItems;
}

/// <summary>Spends tickets on rewards of the player's choice.</summary>
[MessagePackObject]
public sealed class SelectableRewardItemUseReq : Protocol<SelectableRewardItemUseRes>
{
    [Key(1)] public int Id;
    [Key(2)] public List<SelectableRewardItemUseReqUnit>? RewardIdCnts;
}

/// <summary>The outcome of each pick and the tickets left.</summary>
[MessagePackObject]
public sealed class SelectableRewardItemUseRes : ProtocolRes
{
    [Key(2)] public int Id;
    [Key(3)] public List<SelectableRewardItemUseResUnit>? Rewards;
    [Key(4)] public int AfterCnt;
}

/// <summary>A chosen reward and the tickets spent on it.</summary>
[MessagePackObject]
public sealed class SelectableRewardItemUseReqUnit
{
    [Key(0)] public int RewardId;
    [Key(1)] public int Cnt;
}

/// <summary>What one chosen reward granted.</summary>
[MessagePackObject]
public sealed class SelectableRewardItemUseResUnit
{
    [Key(0)] public int RewardId;
    [Key(1)] public int Cnt;
    [Key(2)] public Result Result;
    [Key(3)] public GoodsInfo? GoodsInfo;
}

/// <summary>Asks for the mail that has come since a date.</summary>
[MessagePackObject]
public sealed class MailListReq : Protocol<MailListRes>
{
    [Key(1)] public DateTime LastRecvDate;
}

/// <summary>The mails since that date.</summary>
[MessagePackObject]
public sealed class MailListRes : ProtocolRes
{
    [Key(2)] public List<MailInfo>? MailInfos;
}

/// <summary>Marks mails as read.</summary>
[MessagePackObject]
public sealed class MailReadReq : Protocol<MailReadRes>
{
    [Key(1)] public List<long>? MailIdxs;
}

/// <summary>The mails that are now read.</summary>
[MessagePackObject]
public sealed class MailReadRes : ProtocolRes
{
    [Key(2)] public List<long>? MailIdxs;
}

/// <summary>Takes the goods out of mails.</summary>
[MessagePackObject]
public sealed class MailTakeReq : Protocol<MailTakeRes>
{
    [Key(1)] public List<long>? MailIdxs;
}

/// <summary>The mails emptied and what they held.</summary>
[MessagePackObject]
public sealed class MailTakeRes : ProtocolRes
{
    [Key(2)] public List<long>? MailIdxs;
    [Key(3)] public List<GoodsInfo>? Takes;
    [Key(4)] public List<RirerTakeInfo>? RirerTakes;
}

/// <summary>Deletes mails.</summary>
[MessagePackObject]
public sealed class MailDeleteReq : Protocol<MailDeleteRes>
{
    [Key(1)] public List<long>? MailIdxs;
}

/// <summary>The mails that are gone.</summary>
[MessagePackObject]
public sealed class MailDeleteRes : ProtocolRes
{
    [Key(2)] public List<long>? MailIdxs;
}
