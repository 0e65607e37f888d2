using Tolvan;

namespace Shared;

/// <summary>What the battles royal of a Saturday or Sunday count for: three challenges, each met by a count of one.</summary>
public static class WeekendChallenges
{
    const int TopRanks = 3;

    public static void Count(WeekendBZInfo counters, int rank, DateTime now)
    {
        if (!GameConstants.IsWeekend(now))
            return;

        counters.BattleCnt++;
        counters.Top3Cnt += (ushort)(rank <= TopRanks ? 1 : 0);
        counters.Bet3Cnt += (ushort)(rank == 1 ? 1 : 0);
    }
}
