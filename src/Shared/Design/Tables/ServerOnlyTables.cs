using Brimzel.Design;
using Shared;

/// <summary>The web server's own constants.</summary>
public sealed class HouseRulesData : Table<HouseRules>;

/// <summary>The odds and amounts of boxes.</summary>
public sealed class BoxOddsData : Table<BoxOdds>;

/// <summary>The coupons.</summary>
public sealed class CouponCodeData : Table<CouponCode>
{
    public CouponCode? GetData(string? code) => Find(coupon => coupon.Code.Equals(code, StringComparison.OrdinalIgnoreCase));
}

/// <summary>The calendar of ranking seasons.</summary>
public sealed class RankingDatesData : Table<RankingDates>
{
    public RankingDates? GetCurrentData(DateTime now) => Find(season => season.StartTime <= now && now < season.EndTime);
}

/// <summary>The robots.</summary>
public sealed class RobotData : Table<Robot>;

/// <summary>How the battle server plays each map.</summary>
public sealed class MatchRulesData : Table<MatchRules>;

/// <summary>The battle server's own constants.</summary>
public sealed class BattleRatesData : Table<BattleRates>;

/// <summary>How quickly each family of weapons strikes.</summary>
public sealed class WeaponPaceData : Table<WeaponPace>;
