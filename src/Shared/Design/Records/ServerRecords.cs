using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>What the web server gives and picks by itself; the table has one row.</summary>
[MessagePackObject]
public sealed class HouseRules : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int[] StartRewardIds { get; set; } = [];
    [Key(2)] public int FriendGiftRewardId { get; set; }
    [Key(3)] public int EnergyBoxId { get; set; }

    /// <summary>The weight of a wheel's piece, by its grade.</summary>
    [Key(4)] public int[] WheelWeights { get; set; } = [];

    /// <summary>For each slot of the daily shop, the price rows among which it is drawn.</summary>
    [Key(5)] public int[][] DailyOfferConditions { get; set; } = [];

    /// <summary>A suggested nickname is a start, an ending and perhaps a number.</summary>
    [Key(6)] public string[] NameStarts { get; set; } = [];

    [Key(7)] public string[] NameEndings { get; set; } = [];

    /// <summary>When the notice page last changed.</summary>
    [Key(8)] public DateTime NoticeDate { get; set; }

    /// <summary>What a battle pays on top on Saturdays and Sundays, as a share of its energy.</summary>
    [Key(9)] public float WeekendEnergyRate { get; set; }

    /// <summary>The same share of its gold.</summary>
    [Key(10)] public float WeekendGoldRate { get; set; }
}

/// <summary>What the box of the same id holds. Training packs need no row: their id says it.</summary>
[MessagePackObject]
public sealed class BoxOdds : IRow
{
    [Key(0)] public int Id { get; set; }

    [Key(1)] public int Cards { get; set; }

    /// <summary>The chance of a card's rarity in thousandths, from basic to legend.</summary>
    [Key(2)] public int[] Chances { get; set; } = [];

    /// <summary>The training points on a card, by rarity.</summary>
    [Key(3)] public int[] Points { get; set; } = [];

    [Key(4)] public int GoldMin { get; set; }
    [Key(5)] public int GoldMax { get; set; }
}

/// <summary>A code that every account can redeem once.</summary>
[MessagePackObject]
public sealed class CouponCode : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string Code { get; set; } = "";
    [Key(2)] public int[] RewardIds { get; set; } = [];
    [Key(3)] public DateTime StartTime { get; set; }
    [Key(4)] public DateTime EndTime { get; set; }

    /// <summary>How many accounts may redeem it; 0 for all.</summary>
    [Key(5)] public int MaxUses { get; set; }
}

/// <summary>The dates of the ranking season of the same id.</summary>
[MessagePackObject]
public sealed class RankingDates : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public DateTime StartTime { get; set; }
    [Key(2)] public DateTime EndTime { get; set; }
}

/// <summary>A permanent player who keeps the rankings and friend lists company.</summary>
[MessagePackObject]
public sealed class Robot : IRow
{
    /// <summary>Also its player id.</summary>
    [Key(0)] public int Id { get; set; }

    [Key(1)] public string Nickname { get; set; } = "";
    [Key(2)] public string Country { get; set; } = "";
    [Key(3)] public int HeroId { get; set; }
    [Key(4)] public int IconId { get; set; }
    [Key(5)] public byte League { get; set; }
    [Key(6)] public short Level { get; set; }

    /// <summary>Head, body, cape and weapon.</summary>
    [Key(7)] public int[] EquipmentIds { get; set; } = [];

    [Key(8)] public short EquipmentLevel { get; set; }

    /// <summary>From 1 to 100: how well it does in the rankings.</summary>
    [Key(9)] public int Skill { get; set; }

    [Key(10)] public bool AsksNewcomers { get; set; }
}
