/// <summary>The hits of one condition that a character has taken, counting up to the condition's taking hold.</summary>
public sealed class GearBuffStack(int maxCount)
{
    public int Count { get; set; }
    public int MaxCount => maxCount;
    public DateTime LastAddedTime { get; private set; }

    /// <summary>False once the stack has waited too long for the next hit.</summary>
    public bool IsLIve { get; private set; }

    public bool IsMax => Count >= MaxCount;

    public void SetLastAddedTime(DateTime time) => (IsLIve, LastAddedTime) = (true, time);

    public void UpdateTime(DateTime now, float patience)
    {
        if ((now - LastAddedTime).TotalSeconds > patience)
            (IsLIve, Count) = (false, 0);
    }
}
