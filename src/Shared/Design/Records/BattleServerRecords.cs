using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>How the battle server plays the map of the same id.</summary>
[MessagePackObject]
public sealed class MatchRules : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>An <see cref="eBattleMatchType"/>.</summary>
    [Key(1)] public int MatchType { get; set; }

    [Key(2)] public int StartCredit { get; set; }

    /// <summary>The safe zone's radius at the start and after each step; the last is 0.</summary>
    [Key(3)] public float[] ZoneRadii { get; set; } = [];

    /// <summary>The seconds for which each step stands still. Without any the map has no zone.</summary>
    [Key(4)] public float[] ZoneWaits { get; set; } = [];

    /// <summary>The seconds for which it then shrinks.</summary>
    [Key(5)] public float[] ZoneShrinks { get; set; } = [];

    /// <summary>The share of its most hit points that a hero outside loses each second.</summary>
    [Key(6)] public float[] ZoneDamages { get; set; } = [];

    /// <summary>The giant's row in the character table; 0 for none.</summary>
    [Key(7)] public int GiantId { get; set; }

    [Key(8)] public float GiantSeconds { get; set; }

    /// <summary>The x and z of each hole that kills whoever steps into it. They are read off the map's own source.</summary>
    [Key(9)] public float[][] Pits { get; set; } = [];
}

/// <summary>What is found, sold and paid in every battle; the table has one row. Inner lists are drawn from.</summary>
[MessagePackObject]
public sealed class BattleRates : IRow
{
    [Key(0)] public int Id { get; set; }

    // Credits
    [Key(1)] public int PileCredit { get; set; }
    [Key(2)] public int[] BreakableCredits { get; set; } = [];
    [Key(3)] public int[] DeviceCredits { get; set; } = [];
    [Key(4)] public float DeviceSeconds { get; set; }

    // By the level of a chest or a relic
    [Key(5)] public int[][] ChestItems { get; set; } = [];
    [Key(6)] public int[][] ChestOrbs { get; set; } = [];
    [Key(7)] public int[] ChestCredits { get; set; } = [];
    [Key(8)] public float[] ChestPassChances { get; set; } = [];
    [Key(9)] public int[] RelicOrbs { get; set; } = [];

    /// <summary>For each place of a credit shop, the products among which it is drawn.</summary>
    [Key(10)] public int[][] ShopShelves { get; set; } = [];

    [Key(11)] public int[] SupplyOrbs { get; set; } = [];

    // For a hero
    [Key(12)] public int KillCredit { get; set; }
    [Key(13)] public int[] KillOrbs { get; set; } = [];
    [Key(14)] public int BountyPerKill { get; set; }

    // By a monster's reward group
    [Key(15)] public int[] MonsterCredits { get; set; } = [];
    [Key(16)] public int[][] MonsterOrbs { get; set; } = [];
    [Key(17)] public int[] MonsterOrbCounts { get; set; } = [];

    [Key(18)] public int[] GiantTeamBuffs { get; set; } = [];
    [Key(19)] public int EventMonsterId { get; set; }
    [Key(20)] public float EventMonsterChance { get; set; }

    // By league. A body is the male one of a pair.
    [Key(21)] public int[] BotBodies { get; set; } = [];
    [Key(22)] public int[] BotRarities { get; set; } = [];
    [Key(23)] public short[] BotLevels { get; set; } = [];

    /// <summary>Bots open nothing, so each starts with two of these.</summary>
    [Key(24)] public int[] BotItems { get; set; } = [];

    /// <summary>In a battle royal a bot is given one of these about every so many seconds.</summary>
    [Key(35)] public int[] BotOrbs { get; set; } = [];

    [Key(36)] public float BotOrbSeconds { get; set; }

    // By rank
    [Key(25)] public int[] RankGold { get; set; } = [];
    [Key(26)] public int[] RankExperience { get; set; } = [];
    [Key(27)] public int[] RankEnergy { get; set; } = [];
    [Key(28)] public int[] RankStars { get; set; } = [];

    [Key(29)] public int KillGold { get; set; }
    [Key(30)] public int KillExperience { get; set; }
    [Key(31)] public int CreditsPerGold { get; set; }
    [Key(32)] public int CreditsPerExperience { get; set; }

    // By an achievement's grade, from gold to bronze
    [Key(33)] public int[] AchievementGold { get; set; } = [];
    [Key(34)] public int[] AchievementExperience { get; set; } = [];
}

/// <summary>How quickly a family of weapons strikes at best. Its id is an <see cref="eWeaponCategory"/>.</summary>
[MessagePackObject]
public sealed class WeaponPace : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public float BlowsPerSecond { get; set; }
}
