/// <summary>How a chat line is coloured.</summary>
public enum eTextColorType
{
    None = 0,
    Rainbow = 1,
}

/// <summary>Which kind of row shows a chat line.</summary>
public enum eChattingUIType
{
    Common = 0,
    System = 1,
    Notice = 2,
}

/// <summary>One line of a chat. Its text and nickname come from other players, and are shown without mark-up.</summary>
/// <param name="type">The category under which it came.</param>
/// <param name="playerId">0 for system lines and notices.</param>
public readonly record struct ChattingLog(ushort type, string text, long playerId = 0, string nickname = "", eLeague league = 0)
{
    /// <summary>A running number, shared by the copies of a line.</summary>
    public long index { get; init; }

    /// <summary>The line advertises a friend room.</summary>
    public bool isLink { get; init; }

    /// <summary>The number of the advertised room.</summary>
    public string linkStr { get; init; } = "";

    public DateTime date { get; init; }
    public eTextColorType textColorType { get; init; }
    public eChattingUIType uiType { get; init; }
}
