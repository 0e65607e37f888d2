using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="EventContentsChange"/> rows.</summary>
public sealed class EventContentsChangeData : Table<EventContentsChange>;

/// <summary>The table of <see cref="EventCoin"/> rows.</summary>
public sealed class EventCoinData : Table<EventCoin>;

/// <summary>The table of <see cref="Banner"/> rows.</summary>
public sealed class BannerData : Table<Banner>;
