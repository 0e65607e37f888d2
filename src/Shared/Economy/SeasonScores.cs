using RankingTwoSchedule = Brimzel.Design.RankingTwoSchedule;

namespace Shared;

/// <summary>What a place is worth in a ranking season: battle stars in the one kind, points of place in the other.</summary>
public static class SeasonScores
{
    public static bool CountsStars(this RankingTwoSchedule season) =>
        season.RankCategory == (int)eRankingTwoScheduleRankCategory.BattleStar;

    public static int[] PointsByRank(this RankingTwoSchedule season) =>
    [
        season.RoyalRumblePointRank1, season.RoyalRumblePointRank2, season.RoyalRumblePointRank3, season.RoyalRumblePointRank4,
        season.RoyalRumblePointRank5, season.RoyalRumblePointRank6, season.RoyalRumblePointRank7, season.RoyalRumblePointRank8,
        season.RoyalRumblePointRank9, season.RoyalRumblePointRank10, season.RoyalRumblePointRank11, season.RoyalRumblePointRank12,
    ];
}
