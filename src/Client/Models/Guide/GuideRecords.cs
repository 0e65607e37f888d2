/// <summary>What a marker on a lobby button shows.</summary>
public readonly record struct GuideMark(int Count, bool IsActive, bool IsNew = false)
{
    /// <summary>A marker that shows while there is something to count.</summary>
    public static GuideMark Counting(int count, bool isNew = false) => new(count, count > 0 || isNew, isNew);

    internal bool Tell(out int count, out bool isNew)
    {
        (count, isNew) = (Count, IsNew);
        return IsActive;
    }
}

/// <summary>A line of the lobby's helper, which points to something that waits for the player.</summary>
public sealed class GuideHelperInfo
{
    public eGuideHelperType type;

    /// <summary>The number shown with the line.</summary>
    public int referenceValue;

    public bool isActive;
}

/// <summary>The daily offers that the player saw last, and whether there are newer ones.</summary>
public sealed class CheckDailyProductDate
{
    public DateTime dailyLimitDate;
    public bool isNew;
}
