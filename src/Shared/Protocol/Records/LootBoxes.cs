using MessagePack;

namespace Tolvan;

/// <summary>One thing drawn from a loot box.</summary>
[MessagePackObject]
public sealed class RirerRewardInfo : GoodsInfo
{
    [IgnoreMember] public int EquipmentId => Type == eGoodsType.Equip ? Id : 0;
}

/// <summary>
/// An opened loot box with what it gave. The goods list beside it already holds these: never credit them twice.
/// </summary>
[MessagePackObject]
public sealed class RirerTakeInfo
{
    [Key(0)] public int RirerId;
    [Key(1)] public List<RirerRewardInfo>? Rewards;

    public override string ToString() => $"<{RirerId}:{string.Concat(Rewards ?? [])}>";
}

/// <summary>The energies and counters by which the player opens loot boxes.</summary>
[MessagePackObject]
public sealed class RirerState
{
    [Key(0)] public DateTime FreeOpenedDate;

    /// <summary>Free boxes opened on the day <see cref="FreeOpenedDate"/>.</summary>
    [Key(1)] public sbyte FreeOpenedCycle;

    [Key(2)] public ushort FreeAdGetMin;
    [Key(3)] public int Energy1;

    /// <summary>The box that the normal energy opens.</summary>
    [Key(4)] public int Energy1RirerId;

    /// <summary>When the saved energy of the normal mode last grew.</summary>
    [Key(5)] public DateTime Energy1StackTime;

    [Key(6)] public ushort Energy1StackCnt;
    [Key(7)] public int Energy2;

    /// <summary>When the saved energy of the team mode last grew.</summary>
    [Key(8)] public DateTime Energy1TeamStackTime;

    [Key(9)] public ushort Energy1TeamStackCnt;
}

/// <summary>A kind of loot box that the player keeps unopened.</summary>
[MessagePackObject]
public sealed class RirerInvenInfo
{
    [Key(0)] public int Id;
    [Key(1)] public short Cnt;
}

/// <summary>Where a loot box came from.</summary>
public enum eRirerHistoryType : sbyte
{
    ChallengeDailyComplete = 1,
    ChallengeWeeklyComplete = 2,
    ChallengeWeeklyCntComplete = 3,
    MailTake = 4,
    ProductBuyAdd = 5,
    RirerEnergy1Open = 6,
    RirerInvenOpen = 7,
    RirerTimeOpen = 8,
    SeasonLvUp = 9,
    SeasonPGBuy = 10,
    DivisionEntry = 11,
    SeasonEndDivisionReward = 12,
    EventRankReward = 13,
    Coupon = 13,
    RirerEnergy2Open = 14,
    Test = 99,
}

/// <summary>Where and when the player got a loot box.</summary>
[MessagePackObject]
public sealed class RirerHistoryInfo
{
    [Key(0)] public int Id;
    [Key(1)] public short Cnt;
    [Key(2)] public eRirerHistoryType History;
    [Key(3)] public DateTime AddTime;
}
