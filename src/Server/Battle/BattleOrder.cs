namespace Server;

/// <summary>What a battle is opened with. Bots that suit the players' league fill it up to its number of heroes.</summary>
/// <param name="HeroCount">0 for the mode's own number.</param>
public sealed record BattleOrder(int ModeId, int MapId, IReadOnlyList<Entrant> Entrants, int HeroCount = 0)
{
    /// <summary>Robots who come with the players, and fight as bots in their own gear.</summary>
    public IReadOnlyList<RobotEntrant> Robots { get; init; } = [];

    /// <summary>From 1, the hardest, to 3; 0 for bots that suit the players' league.</summary>
    public int BotLevel { get; init; }

    /// <summary>The level of every hero's items; 0 leaves them as they are.</summary>
    public short FixedLevel { get; init; }

    /// <summary>The weapons that no bot may carry.</summary>
    public IReadOnlyList<int> BannedWeapons { get; init; } = [];
}

/// <summary>A player of a battle, with the way in by which the fee and the rewards are reckoned.</summary>
public sealed record Entrant(long PlayerId)
{
    public int ChallengeScheduleId { get; init; }

    /// <summary>The gems for a play beyond the day's free ones.</summary>
    public int ChallengeGems { get; init; }

    public int RankingScheduleId { get; init; }
    public int RankingGold { get; init; }

    public bool IsForPrizes => ChallengeScheduleId != 0 || RankingScheduleId != 0;

    /// <summary>From 1; 0 leaves it to the battle, which spreads the players over the teams.</summary>
    public sbyte Team { get; init; }

    /// <summary>He watches, and has no hero in the battle.</summary>
    public bool IsObserver { get; init; }

    /// <summary>The set that the hero wears in place of its own armour; 0 for none.</summary>
    public byte ArmorSetId { get; init; }

    /// <summary>The room to which the client returns from the battle, if it does so by itself.</summary>
    public string? RoomCode { get; init; }
}

/// <summary>A robot who fights beside or against players, with the weapon that it has shown them.</summary>
public sealed record RobotEntrant(long PlayerId, EquipSimpleInfo Weapon)
{
    /// <inheritdoc cref="Entrant.Team"/>
    public sbyte Team { get; init; }
}
