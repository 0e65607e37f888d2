using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Tells the server every half minute that the player is still there.</summary>
[MessagePackObject]
public sealed class AliveReq : Protocol<AliveRes>
{
    [Key(1)] public AccountType AccountType;
    [Key(2)] public string? Language;
}

/// <summary>The server's time and its current notice.</summary>
[MessagePackObject]
public sealed class AliveRes : ProtocolRes
{
    /// <summary>The notice's number, by which a closed one stays closed; below 1 there is none.</summary>
    [Key(2)] public int Seq;

    [Key(3)] public BannerType Type;
    [Key(4)] public string? Title;

    /// <summary>The label of the countdown under the body.</summary>
    [Key(5)] public string? Sub;

    [Key(6)] public string? Message;
    [Key(7)] public TimeSpan RemainedTime;
    [Key(8)] public DateTime ServerUTCNow;
}

/// <summary>Asks for the notice page in a language.</summary>
[MessagePackObject]
public sealed class NoticeReq : Protocol<NoticeRes>
{
    [Key(1)] public string? Lang;
}

/// <summary>The page's address and when it last changed.</summary>
[MessagePackObject]
public sealed class NoticeRes : ProtocolRes
{
    [Key(2)] public string? Url;
    [Key(3)] public DateTime UpdateTime;
}

/// <summary>Asks for the running promotions.</summary>
[MessagePackObject]
public sealed class EventListReq : Protocol<EventListRes>;

/// <summary>The promotions, in the order to show them.</summary>
[MessagePackObject]
public sealed class EventListRes : ProtocolRes
{
    [Key(2)] public List<EventItem>? Events;
}

/// <summary>A promotion: a picture and the address that it leads to.</summary>
[MessagePackObject]
public sealed class EventItem
{
    [Key(0)] public string? Image;
    [Key(1)] public string? Uri;
    [Key(2)] public DateTime StartTime;
    [Key(3)] public DateTime EndTime;
}

/// <summary>Redeems a coupon code.</summary>
[MessagePackObject]
public sealed class CouponReq : Protocol<CouponRes>
{
    [Key(1)] public string? Coupon;
}

/// <summary>Whether the coupon was good; its reward comes by mail.</summary>
[MessagePackObject]
public sealed class CouponRes : ProtocolRes
{
    [Key(2)] public byte[]? Data;
}

/// <summary>Asks whether the connection's origin is allowed.</summary>
[MessagePackObject]
public sealed class VpnCheckReq : Protocol<VpnCheckRes>;

/// <summary>The verdict on the connection's origin.</summary>
[MessagePackObject]
public sealed class VpnCheckRes : ProtocolRes;

/// <summary>Counts one step of the start-up in the server's statistics.</summary>
[MessagePackObject]
public sealed class KeyCountReq : Protocol<KeyCountRes>
{
    [Key(1)] public string? Key;
    [Key(2)] public string? Language;
}

/// <summary>Confirms the count; nobody waits for it.</summary>
[MessagePackObject]
public sealed class KeyCountRes : ProtocolRes;

/// <summary>Asks which graphics quality suits a device model.</summary>
[MessagePackObject]
public sealed class GraphicsOptionGetReq : Protocol<GraphicsOptionGetRes>
{
    [Key(1)] public string? DeviceModel;
}

/// <summary>The quality level recommended for the device.</summary>
[MessagePackObject]
public sealed class GraphicsOptionGetRes : ProtocolRes
{
    [Key(2)] public int Level;
}

/// <summary>Reports the graphics quality that the player chose.</summary>
[MessagePackObject]
public sealed class GraphicsSettingReq : Protocol<GraphicsSettingRes>
{
    [Key(1)] public string? DeviceModel;
    [Key(2)] public int Level;
}

/// <summary>Confirms the reported quality.</summary>
[MessagePackObject]
public sealed class GraphicsSettingRes : ProtocolRes;
