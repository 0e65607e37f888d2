using MessagePack;

namespace Tolvan;

/// <summary>A boost that the player holds.</summary>
[MessagePackObject]
public sealed class BoostInfo
{
    [Key(0)] public byte Id;
    [Key(1)] public byte Category;
    [Key(2)] public int Cnt;
    [Key(4)] public short PeriodId;
}

/// <summary>The sum of several boosts.</summary>
[MessagePackObject]
public sealed class BoostValue
{
    [Key(0)] public int AddValueSum;
    [Key(1)] public float RateValueSum;
    [Key(2)] public List<BoostInfo>? Infos;
}

/// <summary>What a period boost raises.</summary>
public enum ePeriodBoostType : byte
{
    BattleEnergy1Plus = 1,
    BattleGoldPlus = 2,
    ChallengeDailyEnergy2Plus = 3,
    EquipLvUpExpPlus = 4,
}

/// <summary>A boost that runs until a date or until its limit has been gained.</summary>
[MessagePackObject]
public sealed class PeriodBoostInfo
{
    [Key(0)] public DateTime EndTime;

    /// <summary>An <see cref="ePeriodBoostType"/>.</summary>
    [Key(1)] public byte BoostType;

    [Key(2)] public float Rate;
    [Key(3)] public int Amount;
    [Key(4)] public int LimitAmount;
    [Key(5)] public int GetAmount;
}

/// <summary>What one period boost has yielded.</summary>
[MessagePackObject]
public sealed class PeriodBoostGetAmount
{
    [Key(0)] public ushort Idx;
    [Key(1)] public int GetAmount;
}

/// <summary>A bought package that gives a reward again and again until it ends.</summary>
[MessagePackObject]
public sealed class PeriodPackageInfo
{
    [Key(0)] public long Idx;
    [Key(1)] public int Id;
    [Key(2)] public DateTime EndDate;

    /// <summary>When its next reward can be collected.</summary>
    [Key(3)] public DateTime AbleDate;
}

/// <summary>What watching an advert is rewarded with.</summary>
public enum eAdType : byte
{
    FreeRirer = 1,
    DroneBattery = 2,
    Energy1 = 3,
    Energy1Team = 4,
    MAX = 5,
    DailyTp = 11,
    RouletteDay = 12,
}

/// <summary>The adverts of one kind that the player has watched, void after the limit date.</summary>
[MessagePackObject]
public sealed class ADInfo
{
    /// <summary>An <see cref="eAdType"/>.</summary>
    [Key(0)] public byte AdType;

    [Key(1)] public DateTime LimitDate;
    [Key(2)] public byte Cnt;
}
