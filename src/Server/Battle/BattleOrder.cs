namespace Server;

/// <summary>What a battle is opened with. Bots that suit the players' league fill it up to its number of heroes.</summary>
/// <param name="HeroCount">0 for the mode's own number.</param>
public sealed record BattleOrder(int ModeId, int MapId, IReadOnlyList<Entrant> Entrants, int HeroCount = 0);

/// <summary>A player of a battle, with the way in by which the fee and the rewards are reckoned.</summary>
public sealed record Entrant(long PlayerId)
{
    public int ChallengeScheduleId { get; init; }

    /// <summary>The gems for a play beyond the day's free ones.</summary>
    public int ChallengeGems { get; init; }

    public int RankingScheduleId { get; init; }
    public int RankingGold { get; init; }

    /// <summary>From 1; 0 leaves it to the battle, which spreads the players over the teams.</summary>
    public sbyte Team { get; init; }
}
