using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks for the player's friends.</summary>
[MessagePackObject]
public sealed class FriendGameListReq : Protocol<FriendGameListRes>
{
    [Key(1)] public DateTime LastAddTime;
}

/// <summary>The friends, and who of them has had a gift.</summary>
[MessagePackObject]
public sealed class FriendGameListRes : ProtocolRes
{
    [Key(2)] public bool IsInit;
    [Key(3)] public List<FriendGameInfo>? FriendGameInfos;
    [Key(4)] public DateTime GiftDate;
    [Key(5)] public List<long>? FriendGiftSends;
}

/// <summary>Asks who wants to be the player's friend.</summary>
[MessagePackObject]
public sealed class FriendGameAskListReq : Protocol<FriendGameAskListRes>
{
    [Key(1)] public DateTime LastAskTime;
}

/// <summary>The friend requests that wait for an answer.</summary>
[MessagePackObject]
public sealed class FriendGameAskListRes : ProtocolRes
{
    [Key(2)] public bool IsInit;
    [Key(3)] public List<FriendGameAskInfo>? FriendGameAskInfos;
}

/// <summary>Asks another player to be a friend.</summary>
[MessagePackObject]
public sealed class FriendGameAskReq : Protocol<FriendGameAskRes>
{
    [Key(1)] public long FriendPlayerId;
}

/// <summary>The player who was asked.</summary>
[MessagePackObject]
public sealed class FriendGameAskRes : ProtocolRes
{
    [Key(2)] public long FriendPlayerId;
}

/// <summary>Accepts or refuses friend requests.</summary>
[MessagePackObject]
public sealed class FriendGameAllowReq : Protocol<FriendGameAllowRes>
{
    [Key(1)] public bool IsAllow;
    [Key(2)] public List<long>? FriendPlayerIds;
}

/// <summary>The outcome for each asker, and the new friends.</summary>
[MessagePackObject]
public sealed class FriendGameAllowRes : ProtocolRes
{
    [Key(2)] public bool IsAllow;
    [Key(3)] public Dictionary<long, Result>? FriendPlayerId_Results;
    [Key(4)] public List<FriendGameInfo>? FriendGameInfos;
}

/// <summary>Ends a friendship.</summary>
[MessagePackObject]
public sealed class FriendGameDelReq : Protocol<FriendGameDelRes>
{
    [Key(1)] public long FriendPlayerId;
}

/// <summary>The friend who was removed.</summary>
[MessagePackObject]
public sealed class FriendGameDelRes : ProtocolRes
{
    [Key(2)] public long FriendPlayerId;
}

/// <summary>Befriends at once the player whose invitation link was opened.</summary>
[MessagePackObject]
public sealed class FriendGameLinkAddReq : Protocol<FriendGameLinkAddRes>
{
    [Key(1)] public long FriendPlayerId;
}

/// <summary>The new friend.</summary>
[MessagePackObject]
public sealed class FriendGameLinkAddRes : ProtocolRes
{
    [Key(2)] public long FriendPlayerId;
    [Key(3)] public FriendGameInfo? FriendGameInfo;
}

/// <summary>Asks where some players are.</summary>
[MessagePackObject]
public sealed class FriendConnectionListReq : Protocol<FriendConnectionListRes>
{
    [Key(1)] public List<long>? PlayerIds;
}

/// <summary>Where each of those players is.</summary>
[MessagePackObject]
public sealed class FriendConnectionListRes : ProtocolRes
{
    [Key(2)] public Dictionary<long, ePlayerConnectionType>? PlayerId_ConnectionTypes;
}

/// <summary>Sends a friend a gift.</summary>
[MessagePackObject]
public sealed class FriendGiftSendReq : Protocol<FriendGiftSendRes>
{
    [Key(1)] public long FriendPlayerId;
}

/// <summary>The friend who got the gift.</summary>
[MessagePackObject]
public sealed class FriendGiftSendRes : ProtocolRes
{
    [Key(2)] public long FriendPlayerId;
}

/// <summary>Turns push notices of gifts on with 1, or off with 0.</summary>
[MessagePackObject]
public sealed class FriendGiftPushReq : Protocol<FriendGiftPushRes>
{
    [Key(1)] public sbyte FriendGiftPush;
}

/// <summary>The setting now in force.</summary>
[MessagePackObject]
public sealed class FriendGiftPushRes : ProtocolRes
{
    [Key(2)] public sbyte FriendGiftPush;
}

/// <summary>Asks for the friends found through a platform.</summary>
[MessagePackObject]
public sealed class FriendSnsListReq : Protocol<FriendSnsListRes>
{
    [Key(1)] public AccountType AccountType;
    [Key(2)] public DateTime LastAddTime;
}

/// <summary>The friends on that platform.</summary>
[MessagePackObject]
public sealed class FriendSnsListRes : ProtocolRes
{
    [Key(2)] public bool IsInit;
    [Key(3)] public AccountType AccountType;
    [Key(4)] public List<FriendSnsInfo>? FriendSnsInfos;
}

/// <summary>Adds friends by their platform accounts.</summary>
[MessagePackObject]
public sealed class FriendSnsAddReq : Protocol<FriendSnsAddRes>
{
    [Key(1)] public AccountType AccountType;
    [Key(2)] public List<string>? AccountIds;
}

/// <summary>The platform friends that were added.</summary>
[MessagePackObject]
public sealed class FriendSnsAddRes : ProtocolRes
{
    [Key(2)] public bool IsInit;
    [Key(3)] public List<FriendSnsInfo>? FriendSnsInfos;
}

/// <summary>Removes friends found through a platform.</summary>
[MessagePackObject]
public sealed class FriendSnsDelReq : Protocol<FriendSnsDelRes>
{
    [Key(1)] public AccountType AccountType;
    [Key(2)] public List<long>? PlayerIds;
}

/// <summary>The platform friends that were removed.</summary>
[MessagePackObject]
public sealed class FriendSnsDelRes : ProtocolRes
{
    [Key(2)] public AccountType AccountType;
    [Key(3)] public List<long>? PlayerIds;
}
