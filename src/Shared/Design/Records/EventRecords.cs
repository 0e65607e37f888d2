using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>A switch that turns a feature on for a period.</summary>
[MessagePackObject]
public sealed class EventContentsChange : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public DateTime StartTime { get; set; }
    [Key(2)] public DateTime EndTime { get; set; }

    /// <summary>An <see cref="eEventContentChangeType"/>, which gives the values their meaning.</summary>
    [Key(3)] public int Type { get; set; }
    [Key(4)] public int ReferenceValue1 { get; set; }
    [Key(5)] public int ReferenceValue2 { get; set; }
    [Key(6)] public int ReferenceValue3 { get; set; }
    [Key(7)] public int ReferenceValue4 { get; set; }
    [Key(8)] public int ReferenceValue5 { get; set; }
    [Key(9)] public int ReferenceValue6 { get; set; }
    [Key(10)] public int ReferenceValue7 { get; set; }
    [Key(11)] public int ReferenceValue8 { get; set; }
    [Key(12)] public int ReferenceValue9 { get; set; }
    [Key(13)] public int ReferenceValue10 { get; set; }
    [Key(14)] public int ReferenceValue11 { get; set; }
}

/// <summary>The currency of an event.</summary>
[MessagePackObject]
public sealed class EventCoin : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string IconResourceKey { get; set; } = "";
    [Key(2)] public string NameKey { get; set; } = "";
    [Key(3)] public string DescriptionKey { get; set; } = "";
    [Key(4)] public string GetPlaceInfo { get; set; } = "";
}

/// <summary>An advertisement in the lobby.</summary>
[MessagePackObject]
public sealed class Banner : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string NameKey { get; set; } = "";
    [Key(2)] public string LobbyResourceName { get; set; } = "";
    [Key(3)] public string MenuResourceName { get; set; } = "";

    /// <summary>Shown as it stands: no text key.</summary>
    [Key(4)] public string TimeText { get; set; } = "";
    [Key(5)] public DateTime ScheduledStartTime { get; set; }
    [Key(6)] public DateTime ScheduledEndTime { get; set; }

    /// <summary>An <see cref="eBannerLinkedContents"/>.</summary>
    [Key(7)] public int LinkedContents { get; set; }
    [Key(8)] public int Available { get; set; }

    /// <summary>The zones in which it shows; without any it never does.</summary>
    [Key(9)] public string ServerSelection { get; set; } = "";
}
