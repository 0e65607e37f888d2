using Brimzel.Design;

namespace Shared;

/// <summary>The servers' own copy of every table, together with those that the client never sees.</summary>
/// <remarks>It is filled once and only read from then on, so any thread may use it.</remarks>
public sealed class ServerTables : DesignTables
{
    public HouseRulesData HouseRules { get; } = new();
    public BoxOddsData BoxOdds { get; } = new();
    public CouponCodeData CouponCode { get; } = new();
    public RankingDatesData RankingDates { get; } = new();
    public RobotData Robot { get; } = new();
    public MatchRulesData MatchRules { get; } = new();
    public BattleRatesData BattleRates { get; } = new();
    public WeaponPaceData WeaponPace { get; } = new();

    public HouseRules House => HouseRules.Rows[0];

    public BattleRates Rates => BattleRates.Rows[0];

    /// <param name="read">The bytes of a packed file by its path, or null when there is none.</param>
    /// <exception cref="InvalidDataException">A table is missing or damaged.</exception>
    public static ServerTables Load(Func<string, byte[]?> read)
    {
        var tables = new ServerTables();
        foreach (var table in tables.All)
        {
            if (!table.TryLoad(read(table.GetFileDataPath()), out var failure))
                throw new InvalidDataException(failure);
        }

        return tables;
    }
}
