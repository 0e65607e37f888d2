/*
 * Turns the check-in model's reward rows into the two lists of pieces that RouletteWindow hands to
 * the wheel. OfDay follows the rows as they come, while OfWeek sorts by day and lets PieceOf
 * decide what each day may show.
 */
using Brimzel.Design;

namespace Client;

/// <summary>The pieces of the day's wheel, and of the week's as far as the player's attendance has uncovered them.</summary>
static class RoulettePieces
{
    static CheckInModel CheckIn => ModelCenter.CheckIn;

    public static List<PieceInfo> OfDay()
    {
        var pieces = new List<PieceInfo>();
        foreach (var row in CheckIn.RouletteRewardDatas!)
        {
            // A row whose reward is not in the table is left out, and the other pieces grow to
            // fill the circle.
            if (RewardData.Instance.GetData(row.RewardId) is { } reward)
                pieces.Add(PieceInfo.Of(reward, row.ReferenceValue, row.RewardState));
        }

        return pieces;
    }

    public static List<PieceInfo> OfWeek() =>
        [.. CheckIn.DaySpecialRewards!.OrderBy(day => day.Key).Select(day => PieceOf(day.Key, day.Value))];

    static PieceInfo PieceOf(int day, Reward? prize)
    {
        var (week, today) = (CheckIn.RouletteSpecialSchedule!, CheckIn.RouletteTodayCount);
        // Without RouletteInfo the comparison with true fails as well, so a past day then counts
        // as missed.
        var isMissed = day < today && CheckIn.RouletteInfo?.IsAttendDay(day) != true;
        if (isMissed)
        {
            return RewardData.Instance.GetData(week.DefaultRewardId) is { } comfort
                ? new PieceInfo(comfort, comfort.RewardMin, eRouletteRewardState.Basic)
                : PieceInfo.Covered;
        }

        // With today at 4, day 2 shows its prize if attended and the default reward if not, day 4
        // shows its own once today is attended, and day 5 stays covered.
        var isUncovered = day < today || (day == today && CheckIn.IsRouletteTodayAttend);
        return isUncovered && prize != null && CheckIn.SpecialRouletteRewardDatas!.TryGetValue(day, out var row)
            ? PieceInfo.Of(prize, row.ReferenceValue, row.RewardState)
            : PieceInfo.Covered;
    }
}
