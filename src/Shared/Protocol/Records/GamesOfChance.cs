using System.Globalization;
using System.Numerics;
using MessagePack;

namespace Tolvan;

/// <summary>Where the player stands on the dice board; laps and blocks count from 1.</summary>
[MessagePackObject]
public sealed class EventMarbleInfo
{
    [Key(0)] public int ScheduleId;
    [Key(1)] public short CycleNo = 1;
    [Key(2)] public short BlockNo = 1;

    [SerializationConstructor]
    public EventMarbleInfo()
    {
    }

    public EventMarbleInfo(int scheduleId) => ScheduleId = scheduleId;
}

/// <summary>The player's board of face-down prizes.</summary>
[MessagePackObject]
public sealed class GachaBoardInfo
{
    const char RewardSeparator = '|';

    [Key(0)] public int ScheduleId;
    [Key(1)] public short BoardIndex;
    [Key(2)] public int LastRewardId;

    /// <summary>Bit b - 1 is set once block b is open.</summary>
    [Key(3)] public ulong OpenBit;

    /// <summary>The ids of the rewards drawn so far, with vertical bars between them.</summary>
    [Key(4)] public string? Rewardeds;

    [Key(5)] public sbyte IsBestPrize;

    public int OpenCnt() => BitOperations.PopCount(OpenBit);

    public void AddOpenBlockRewardId(int block, int rewardid)
    {
        var id = rewardid.ToString(CultureInfo.InvariantCulture);

        OpenBit |= 1UL << (block - 1);
        Rewardeds = string.IsNullOrEmpty(Rewardeds) ? id : Rewardeds + RewardSeparator + id;
    }

    /// <summary>How often each reward has been drawn on this board; null before the first block is opened.</summary>
    public SortedDictionary<int, int>? GetOpenRewardIdCnt()
    {
        if (string.IsNullOrEmpty(Rewardeds))
            return null;

        var counts = new SortedDictionary<int, int>();
        foreach (var part in Rewardeds.Split(RewardSeparator))
        {
            if (int.TryParse(part, CultureInfo.InvariantCulture, out var id))
                counts[id] = counts.GetValueOrDefault(id) + 1;
        }

        return counts;
    }
}

/// <summary>The mileage that gacha draws have earned.</summary>
[MessagePackObject]
public sealed class GachaMileageInfo
{
    [Key(0)] public int MileageAll;
    [Key(1)] public short Mileage;

    /// <summary>The last mileage reward that was collected.</summary>
    [Key(2)] public byte Rewarded;
}

/// <summary>The player's spins of the daily and the special wheel.</summary>
[MessagePackObject]
public sealed class RouletteInfo
{
    /// <summary>The day that the free and the advert spins are counted for.</summary>
    [Key(0)] public DateTime DateDay;

    [Key(1)] public byte CntFree;
    [Key(2)] public byte CntAd;

    /// <summary>Names the special schedule that is counted for: the day before its end.</summary>
    [Key(3)] public DateTime DateSpecial;

    /// <summary>Bit d - 1 is set for each attended day d.</summary>
    [Key(4)] public ushort AttendState;

    [Key(5)] public byte CntSpecial;

    public bool IsAttendDay(int day) => (AttendState & (1 << (day - 1))) != 0;
}
