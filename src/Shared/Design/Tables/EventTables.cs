using Brimzel.Design;
using Shared;

/// <summary>The switches that turn the features of an event on for a time.</summary>
public sealed class EventContentsChangeData : Table<EventContentsChange>
{
    /// <summary>Of overlapping switches only the first counts.</summary>
    public EventContentsChange? GetCurrentDataByType(eEventContentChangeType type, DateTime now) =>
        Find(change => change.Type == (int)type && change.StartTime <= now && now <= change.EndTime);

    /// <summary>The last switch of a type, whatever its dates.</summary>
    public EventContentsChange? GetDataByType(eEventContentChangeType type) => FindLast(change => change.Type == (int)type);
}

/// <summary>The currencies of events and of the arena.</summary>
public sealed class EventCoinData : Table<EventCoin>;

/// <summary>The lobby's scheduled banners.</summary>
public sealed class BannerData : Table<Banner>
{
    /// <param name="serverId">The zone in decimal. It is searched for as a substring, so zones must stay below 10.</param>
    public List<Banner> GetAbiliableBanners(DateTime nowTime, string serverId) => FindAll(banner =>
        banner.Available >= 1 && banner.ScheduledStartTime <= nowTime && nowTime < banner.ScheduledEndTime
        && banner.ServerSelection?.Contains(serverId, StringComparison.Ordinal) == true);
}
