/// <summary>A day of the seven-day boards and of the personal one.</summary>
public sealed class CheckInElement : DayCard
{
    protected override bool AlwaysGlows => true;

    /// <summary>Names the card by another day than its own, for a board that shows a cycle in pages.</summary>
    public void UpdateDayLabel(int day) => ShowDay(day);
}
