/// <summary>A day of the month's board.</summary>
public sealed class MonthlyCheckEvenetElement : DayCard;
