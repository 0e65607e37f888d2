using Brimzel.Design;
using Tolvan;

namespace Client;

/// <summary>Where a player stands in their league: the stars towards a promotion series, or the points within one.</summary>
/// <param name="Marks">The battles of the series that were played; null outside a series.</param>
/// <param name="IsTop">No league lies above.</param>
public readonly record struct LeagueStanding(int Value, int Most, int? Marks, bool IsTop)
{
    const int NoPromotion = -1;

    /// <summary>How full the bar is; a league that asks for nothing shows an empty one.</summary>
    public float Share => IsTop ? 1 : Most > 0 ? Maths.Clamp01(Value / (float)Most) : 0;

    public string Text => IsTop ? $"{Value}/{GameTextManager.GetText(GameTextTag.max_level)}" : $"{Math.Min(Value, Most)}/{Most}";

    public static LeagueStanding Of(LeagueTwo league, eLeagueTwoState state, int stars, int promotionPoints, int promotionBattles)
    {
        var isTop = league.PromotionScore == NoPromotion;
        return state == eLeagueTwoState.ResultShow_PromotionSuccess || (state == eLeagueTwoState.Promotion && !isTop)
            ? new LeagueStanding(promotionPoints, league.PromotionScore, promotionBattles, IsTop: false)
            : new LeagueStanding(stars, league.PromotionAvailableScore, null, isTop);
    }

    /// <summary>Where the player stands; nowhere while they have no league.</summary>
    /// <param name="league">The player's own, or the one just left, as long as the promotion has not been celebrated.</param>
    public static LeagueStanding OfPlayer(LeagueTwo? league)
    {
        if (league == null || ModelCenter.League is not { LeagueTwoInfo: { } info } mine)
            return default;

        // The series that was won belongs to the league that was left.
        var isNew = info.State == eLeagueTwoState.ResultShow_PromotionSuccess && league.Id == info.League;
        var state = isNew ? eLeagueTwoState.Normal : info.State;
        return Of(league, state, mine.BattleStar, mine.PromotionPoint, info.PromotionBattleCnt);
    }

    /// <summary>The league's emblem, or the sign of those who have none.</summary>
    public static string EmblemOf(LeagueTwo? league) => league?.LeagueEmblemResource ?? GameConfig.DEFAULT_LEAGUE_ICON;

    public static string EmblemOf(int leagueId) => EmblemOf(LeagueTwoData.Instance.GetData(leagueId));

    /// <summary>The league's name with its tier in Roman numerals; empty for no league.</summary>
    public static string NameOf(LeagueTwo? league) =>
        league is null ? "" : GameTextManager.GetText(league.LeagueNameKey, Utils.ConvertRomanosNumber(league.LeagueTier));

    /// <returns>Null for a league that the tables do not know.</returns>
    public static string? NameOf(int leagueId) => LeagueTwoData.Instance.GetData(leagueId) is { } league ? NameOf(league) : null;

    /// <summary>Names the league with which ranked battles and the arena open; empty when the tables do not know it.</summary>
    /// <param name="text">Has a place for the name.</param>
    public static string TellClashLeague(GameTextTag text) =>
        NameOf(FactorREFData.Instance.data.BattleclashAvailableLeague) is { } league ? GameTextManager.GetText(text, league) : "";
}
