/*
 * Defines the game's protocol records, which MessagePack writes as arrays: the number in Key is a
 * member's position, so a changed number shifts the layout for data written before. The records
 * are mostly bare fields that other code fills and reads, with small helpers for bit masks, joined
 * text and fractions sent as shorts. SyncInfoPos is the base of the sync records, which extend its
 * CopyFrom and number their keys on from 6. Subclasses of ZoneObject name their kind through
 * GetZOType and can stand in the lists of BattleZoneInfo. The static BattleZoneInfo.Grid is
 * shared, changeable state, and InitZoneLengthCount has to run for a map before positions on it
 * are turned into zone indexes.
 */
using System.Globalization;
using System.Numerics;
using MessagePack;
using Shared;

namespace Tolvan;

/// <summary>
/// RirerRewardInfo derives from this record and adds no key, so both have the same array of three;
/// a new key here would widen the subclass too. ToString leaves the id out for kinds below
/// eGoodsType.Equip, so the order of that enum's values decides the text: one Equip with id 12
/// reads [Equip,12,1], while a lower kind shows its name and count.
/// </summary>
[MessagePackObject]
public class GoodsInfo
{
    [Key(0)] public eGoodsType Type;
    [Key(1)] public int Id;
    [Key(2)] public int Cnt;

    /// <summary>Currencies and counters have no id worth showing.</summary>
    public override string ToString() => Type < eGoodsType.Equip ? $"[{Type},{Cnt}]" : $"[{Type},{Id},{Cnt}]";
}

[MessagePackObject]
public sealed class RirerTakeInfo
{
    [Key(0)] public int RirerId;
    [Key(1)] public List<RirerRewardInfo>? Rewards;

    /// <summary>
    /// Joins the rewards without a separator, since the brackets from GoodsInfo.ToString keep them
    /// apart: id 7 with two rewards may read &lt;7:[Equip,12,1][Equip,15,1]&gt;. A null list counts
    /// as empty and gives &lt;7:&gt;.
    /// </summary>
    public override string ToString() => $"<{RirerId}:{string.Concat(Rewards ?? [])}>";
}

/// <summary>
/// Energy1 has two pairs of stack time and count. The team pair has keys 8 and 9, after Energy2,
/// and not beside the first pair at 5 and 6.
/// </summary>
[MessagePackObject]
public sealed class RirerState
{
    [Key(0)] public DateTime FreeOpenedDate;
    [Key(1)] public sbyte FreeOpenedCycle;
    [Key(2)] public ushort FreeAdGetMin;
    [Key(3)] public int Energy1;
    [Key(4)] public int Energy1RirerId;
    [Key(5)] public DateTime Energy1StackTime;
    [Key(6)] public ushort Energy1StackCnt;
    [Key(7)] public int Energy2;
    [Key(8)] public DateTime Energy1TeamStackTime;
    [Key(9)] public ushort Energy1TeamStackCnt;
}

/// <summary>
/// Has the key order and types of GoodsInfo (kind, id, count) but isn't a subclass of it, so one
/// can't be passed for the other in C#.
/// </summary>
[MessagePackObject]
public sealed class InvenItemInfo
{
    [Key(0)] public eGoodsType GoodsType;
    [Key(1)] public int Id;
    [Key(2)] public int Cnt;
}

/// <summary>
/// The four goods slots are flattened into twelve fields. Slots 1 to 3 take keys 5 to 13, MailType
/// takes 14 and slot 4 takes 15 to 17, so a slot's keys don't follow from one formula. The field
/// names count from 1, while GetGoods counts from 0.
/// </summary>
[MessagePackObject]
public sealed class MailInfo
{
    /// <summary>
    /// Matches cases 0 to 3 of GetGoods, so a loop from 0 to below this number visits each slot.
    /// Another slot needs new keys, a new case there and a higher number here. As a constant it
    /// isn't serialized.
    /// </summary>
    public const int MAX_GOODS_CNT = 4;

    [Key(0)] public long Idx;
    [Key(1)] public string? Title;
    [Key(2)] public string? Contents;
    [Key(3)] public DateTime RecvDate;
    [Key(4)] public sbyte State;
    [Key(5)] public sbyte Goodstype1;
    [Key(6)] public int GoodsId1;
    [Key(7)] public int GoodsCnt1;
    [Key(8)] public sbyte Goodstype2;
    [Key(9)] public int GoodsId2;
    [Key(10)] public int GoodsCnt2;
    [Key(11)] public sbyte Goodstype3;
    [Key(12)] public int GoodsId3;
    [Key(13)] public int GoodsCnt3;
    [Key(14)] public sbyte MailType;
    [Key(15)] public sbyte Goodstype4;
    [Key(16)] public int GoodsId4;
    [Key(17)] public int GoodsCnt4;

    /// <summary>The goods of slot 0 to 3; null for an empty slot and for any other number.</summary>
    public GoodsInfo? GetGoods(int i)
    {
        // Separate fields can't be indexed, so the switch picks a slot's three by number. A number
        // outside 0 to 3 gets the default tuple (0, 0, 0), whose zero count sends it down the same
        // path as an empty slot instead of raising an exception.
        var (type, id, count) = i switch
        {
            0 => (Goodstype1, GoodsId1, GoodsCnt1),
            1 => (Goodstype2, GoodsId2, GoodsCnt2),
            2 => (Goodstype3, GoodsId3, GoodsCnt3),
            3 => (Goodstype4, GoodsId4, GoodsCnt4),
            _ => default,
        };

        // The count alone decides whether a slot is empty. With GoodsId2 = 40 and GoodsCnt2 = 0,
        // GetGoods(1) is null; with GoodsCnt2 = 3 it has id 40 and count 3. Each call makes a new
        // object, so changing the result doesn't change the mail.
        return count == 0 ? null : new GoodsInfo { Type = (eGoodsType)type, Id = id, Cnt = count };
    }
}

[MessagePackObject]
public sealed class StoreProduct
{
    [Key(0)] public int ProductId;
    [Key(1)] public string? ProductCode;
    [Key(2)] public string? ProductName;
    [Key(3)] public string? PriceId;
}

[MessagePackObject]
public sealed class RefundAbusingProduct
{
    [Key(0)] public string? ProductId;
    [Key(1)] public DateTime RefundTime;

    /// <summary>
    /// As the only constructor, this is the one MessagePack uses to build the record, and with
    /// integer keys it matches parameters by position. Parameter 0 therefore has to fit key 0 and
    /// parameter 1 key 1; swapping them would break decoding.
    /// </summary>
    public RefundAbusingProduct(string? productId, DateTime refundTime) => (ProductId, RefundTime) = (productId, refundTime);
}

[MessagePackObject]
public sealed class ProductSpecialInfo
{
    [Key(0)] public sbyte Slot;
    [Key(1)] public int ProductId;
    [Key(2)] public byte AmountOfStock;
    [Key(3)] public DateTime LimitDate;
}

[MessagePackObject]
public sealed class ProductDailyInfo
{
    [Key(0)] public int EquipId;
    [Key(1)] public byte BuyCnt;
    [Key(2)] public byte PdcId;
}

[MessagePackObject]
public sealed class ProductOpenInfo
{
    [Key(0)] public int ProductId;
    [Key(1)] public DateTime StartTime;
    [Key(2)] public DateTime EndTime;
    [Key(3)] public byte SaleCycleEndTime;
    [Key(4)] public byte UserLimitCountForCycle;

    /// <summary>
    /// Either byte is enough: with SaleCycleEndTime 0 and UserLimitCountForCycle 3 the result is
    /// true, and it is false just when both are 0. SaleCycleEndTime is a byte, not a DateTime like
    /// EndTime, so it can't be compared with a clock directly.
    /// </summary>
    public bool IsUseCycle() => SaleCycleEndTime != 0 || UserLimitCountForCycle != 0;
}

/// <summary>
/// The price stands in the three Cost fields, which have the shape of a GoodsInfo: kind, id and
/// count.
/// </summary>
[MessagePackObject]
public sealed class ProductArenaInfo
{
    [Key(0)] public byte ApId;
    [Key(1)] public int EquipId;
    [Key(2)] public int EquipCnt;
    [Key(3)] public eGoodsType CostGoodsType;
    [Key(4)] public int CostGoodsId;
    [Key(5)] public int CostGoodsCnt;
    [Key(6)] public sbyte State;
}

[MessagePackObject]
public sealed class ProductGachaFailInfo
{
    [Key(0)] public int Id;
    [Key(1)] public byte FailCnt;
}

/// <summary>
/// Cnt is a byte and so holds at most 255, while ProductBuyTotalHistoryInfo and
/// GoodsExchangeCycleHistoryInfo count in an int.
/// </summary>
[MessagePackObject]
public sealed class ProductBuyCycleHistoryInfo
{
    [Key(0)] public int ProductId;
    [Key(1)] public DateTime CycleLimitDate;
    [Key(2)] public byte Cnt;
}

[MessagePackObject]
public sealed class ProductBuyTotalHistoryInfo
{
    [Key(0)] public int ProductId;
    [Key(1)] public int Cnt;
}

[MessagePackObject]
public sealed class GoodsExchangeCycleHistoryInfo
{
    [Key(0)] public int Id;
    [Key(1)] public DateTime CycleLimitDate;
    [Key(2)] public int Cnt;
}

[MessagePackObject]
public sealed class ProductBuyCntInfo
{
    [Key(0)] public int Id;
    [Key(1)] public int Cnt;
}

[MessagePackObject]
public sealed class TodayProductInfo
{
    [Key(0)] public int Id1;
    [Key(1)] public int Id2;
    [Key(2)] public int Id3;
    [Key(3)] public int Id4;
}

/// <summary>
/// Keys 0 to 2 are the same as in CouponData, but key 3 is a list of strings here and a single
/// string there, so the two layouts aren't interchangeable. The lists can be null as well as empty.
/// </summary>
[MessagePackObject]
public sealed class PurchasedData
{
    [Key(0)] public List<GoodsInfo>? Takes;
    [Key(1)] public List<RirerTakeInfo>? RirerTakes;
    [Key(2)] public List<long>? MailIdxs;
    [Key(3)] public List<string>? OrderIds;

    /// <summary>
    /// The nullable result means that a caller has to check for null before it reads a member.
    /// </summary>
    public static PurchasedData? Deserialize(byte[] bytes) => Codec.Decode<PurchasedData>(bytes);
}

[MessagePackObject]
public sealed class CouponData
{
    [Key(0)] public List<GoodsInfo>? Takes;
    [Key(1)] public List<RirerTakeInfo>? RirerTakes;
    [Key(2)] public List<long>? MailIdxs;
    [Key(3)] public string? Coupon;
}

[MessagePackObject]
public sealed class PurchasedInfo
{
    [Key(0)] public string? TransactionId;
    [Key(1)] public string? ProductId;

    public static PurchasedInfo? Deserialize(byte[] bytes) => Codec.Decode<PurchasedInfo>(bytes);
}

[MessagePackObject]
public sealed class IapInfo
{
    [Key(0)] public int Cnt;
    [Key(1)] public double MaxPrice;
    [Key(2)] public double SumPrice;

    /// <summary>
    /// Keeps the three totals in step, so a purchase should be entered through this method and not
    /// by setting one field. Prices 5 and then 3 give Cnt 2, MaxPrice 5 and SumPrice 8. Prices are
    /// added as given, with no conversion, so they have to share one currency for the sum to mean
    /// anything.
    /// </summary>
    public void Add(double price)
    {
        Cnt++;
        MaxPrice = Math.Max(MaxPrice, price);
        SumPrice += price;
    }
}

/// <summary>
/// No member has key 3. MessagePack writes nil at that position, and PeriodId has to stay at 4 to
/// be found.
/// </summary>
[MessagePackObject]
public sealed class BoostInfo
{
    [Key(0)] public byte Id;
    [Key(1)] public byte Category;
    [Key(2)] public int Cnt;
    [Key(4)] public short PeriodId;
}

/// <summary>
/// The record doesn't work out its two sums from Infos, so code that changes the list has to bring
/// them up to date itself.
/// </summary>
[MessagePackObject]
public sealed class BoostValue
{
    [Key(0)] public int AddValueSum;
    [Key(1)] public float RateValueSum;
    [Key(2)] public List<BoostInfo>? Infos;
}

[MessagePackObject]
public sealed class PeriodBoostInfo
{
    [Key(0)] public DateTime EndTime;
    [Key(1)] public byte BoostType;
    [Key(2)] public float Rate;
    [Key(3)] public int Amount;
    [Key(4)] public int LimitAmount;
    [Key(5)] public int GetAmount;
}

[MessagePackObject]
public sealed class PeriodBoostGetAmount
{
    [Key(0)] public ushort Idx;
    [Key(1)] public int GetAmount;
}

[MessagePackObject]
public sealed class PeriodPackageInfo
{
    [Key(0)] public long Idx;
    [Key(1)] public int Id;
    [Key(2)] public DateTime EndDate;
    [Key(3)] public DateTime AbleDate;
}

[MessagePackObject]
public sealed class ADInfo
{
    [Key(0)] public byte AdType;
    [Key(1)] public DateTime LimitDate;
    [Key(2)] public byte Cnt;
}

/// <summary>
/// The date has key 0 and the count key 1, the reverse of the box bonus and monster kill records
/// that follow, so their layouts can't be exchanged.
/// </summary>
[MessagePackObject]
public sealed class EventChangeRankRewardInfo
{
    [Key(0)] public DateTime LimitDate;
    [Key(1)] public int RankRewardLimitGetCnt;

    /// <summary>
    /// Passes both fields by reference, so that DailyCounter.Renew can replace date and count
    /// together. C# allows this for fields but not for properties, so the two have to remain
    /// fields.
    /// </summary>
    public void CheckLimitDate(DateTime now) => DailyCounter.Renew(ref LimitDate, ref RankRewardLimitGetCnt, now);

    /// <summary>
    /// Not a plain getter: it runs CheckLimitDate first, so the number is the one that holds after
    /// renewal for the given time, and the call may change the record. Reading the field directly
    /// skips that step.
    /// </summary>
    public int GetRankRewardLimitGetCnt(DateTime now)
    {
        CheckLimitDate(now);
        return RankRewardLimitGetCnt;
    }
}

[MessagePackObject]
public sealed class EventChangeGetInGameBoxBonusInfo
{
    [Key(0)] public int InGameBoxBonusLimitGetCnt;
    [Key(1)] public DateTime LimitDate;

    public void CheckLimitDate(DateTime now) => DailyCounter.Renew(ref LimitDate, ref InGameBoxBonusLimitGetCnt, now);

    /// <summary>
    /// Renews before reading, as EventChangeRankRewardInfo does, so it needs the current time and
    /// may write to both fields.
    /// </summary>
    public int GetInGameBoxBonusLimitGetCnt(DateTime now)
    {
        CheckLimitDate(now);
        return InGameBoxBonusLimitGetCnt;
    }
}

[MessagePackObject]
public sealed class EventChangeMonsterKillRewardInfo
{
    [Key(0)] public int MonsterKillRewardLimitGetCnt;
    [Key(1)] public DateTime LimitDate;

    /// <summary>
    /// This record has no getter that renews, so a caller has to run this method itself before it
    /// reads MonsterKillRewardLimitGetCnt.
    /// </summary>
    public void CheckLimitDate(DateTime now) => DailyCounter.Renew(ref LimitDate, ref MonsterKillRewardLimitGetCnt, now);
}

[MessagePackObject]
public sealed class EventChangeProductBuyBonusInfo
{
    [Key(0)] public DateTime LimitDate1;
    [Key(1)] public DateTime LimitDate2;
    [Key(2)] public DateTime LimitDate3;
}

/// <summary>
/// Has the counters of the three renewable records above, but one date for them together and no
/// method that renews them.
/// </summary>
[MessagePackObject]
public sealed class EventChangeInfo
{
    [Key(0)] public DateTime LimitDate;
    [Key(1)] public int InGameBoxBonusLimitGetCnt;
    [Key(2)] public int RankRewardLimitGetCnt;
    [Key(3)] public int MonsterKillRewardLimitGetCnt;
}

[MessagePackObject]
public sealed class EventMarbleInfo
{
    [Key(0)] public int ScheduleId;
    /// <summary>
    /// Cycle and block both begin at 1 with either constructor, because field initializers run
    /// before the constructor's body.
    /// </summary>
    [Key(1)] public short CycleNo = 1;
    [Key(2)] public short BlockNo = 1;

    /// <summary>
    /// With two constructors to choose from, the attribute tells MessagePack to take this one. The
    /// object is made empty and its fields are then filled from their keys, which replaces the
    /// initial values of 1.
    /// </summary>
    [SerializationConstructor]
    public EventMarbleInfo()
    {
    }

    public EventMarbleInfo(int scheduleId) => ScheduleId = scheduleId;
}

[MessagePackObject]
public sealed class ContentsOpenInfo
{
    [Key(0)] public eContentsOpenType Type;
    [Key(1)] public DateTime StartTime;
    [Key(2)] public DateTime EndTime;
}

[MessagePackObject]
public sealed class MonthlyCheckEventInfo
{
    [Key(0)] public int Id;
    [Key(1)] public sbyte DayCnt;
    [Key(2)] public DateTime RecvDate;
}

/// <summary>
/// A board of up to 64 blocks whose progress is held in two forms: OpenBit says which blocks are
/// open, and Rewardeds lists the reward ids in the order of opening. AddOpenBlockRewardId writes
/// both, OpenCnt reads the first and GetOpenRewardIdCnt the second. As long as each block is added
/// once, there are as many ids as set bits.
/// </summary>
[MessagePackObject]
public sealed class GachaBoardInfo
{
    /// <summary>
    /// Used both to join and to split. With another character, text stored earlier such as 5|7
    /// would stay in one piece, fail to parse and drop out of the counts.
    /// </summary>
    const char RewardSeparator = '|';

    [Key(0)] public int ScheduleId;
    [Key(1)] public short BoardIndex;
    [Key(2)] public int LastRewardId;
    [Key(3)] public ulong OpenBit;
    [Key(4)] public string? Rewardeds;
    [Key(5)] public sbyte IsBestPrize;

    /// <summary>
    /// Counts bits, not ids: OpenBit 13 is binary 1101, so blocks 1, 3 and 4 are open and the
    /// result is 3.
    /// </summary>
    public int OpenCnt() => BitOperations.PopCount(OpenBit);

    /// <summary>
    /// Blocks run from 1 to 64 and block n takes bit n - 1. Callers have to keep to that range,
    /// since C# uses only the low six bits of the shift: block 65 would set the bit of block 1, and
    /// block 0 that of block 64. They also have to add a block just once, as a repeat leaves the
    /// bit unchanged but appends the id again.
    /// </summary>
    public void AddOpenBlockRewardId(int block, int rewardid)
    {
        // The invariant culture gives a number the same text on each machine, and
        // GetOpenRewardIdCnt parses it under the same culture.
        var id = rewardid.ToString(CultureInfo.InvariantCulture);

        // Block 3 sets the value 4. The suffix UL matters: a plain 1 is a 32-bit int, whose shift
        // would wrap round for blocks above 32.
        OpenBit |= 1UL << (block - 1);
        // The first id goes in without a separator, so that Split later yields no empty part.
        // Rewards 5, 7 and 5 in turn give 5|7|5.
        Rewardeds = string.IsNullOrEmpty(Rewardeds) ? id : Rewardeds + RewardSeparator + id;
    }

    /// <summary>How often each reward has been drawn on this board; null before the first block is opened.</summary>
    public SortedDictionary<int, int>? GetOpenRewardIdCnt()
    {
        if (string.IsNullOrEmpty(Rewardeds))
            return null;

        // Sorted by reward id and not by the order of drawing: 5|7|5 gives 2 for id 5, then 1 for
        // id 7.
        var counts = new SortedDictionary<int, int>();
        foreach (var part in Rewardeds.Split(RewardSeparator))
        {
            // A part that isn't a whole number is passed over instead of failing the whole board,
            // so in that case the counts add up to less than the number of parts.
            if (int.TryParse(part, CultureInfo.InvariantCulture, out var id))
                counts[id] = counts.GetValueOrDefault(id) + 1;
        }

        return counts;
    }
}

[MessagePackObject]
public sealed class GachaMileageInfo
{
    [Key(0)] public int MileageAll;
    [Key(1)] public short Mileage;
    [Key(2)] public byte Rewarded;
}

[MessagePackObject]
public sealed class RouletteInfo
{
    [Key(0)] public DateTime DateDay;
    [Key(1)] public byte CntFree;
    [Key(2)] public byte CntAd;
    [Key(3)] public DateTime DateSpecial;
    [Key(4)] public ushort AttendState;
    [Key(5)] public byte CntSpecial;

    /// <summary>
    /// Day n has bit n - 1, so AttendState 5, binary 101, means days 1 and 3. A ushort has room for
    /// days 1 to 16; for day 17 the mask lies above its bits and the answer is false.
    /// </summary>
    public bool IsAttendDay(int day) => (AttendState & (1 << (day - 1))) != 0;
}

/// <summary>
/// The awakening figures travel as shorts in Awk1Value and Awk2Value, and the two float properties
/// convert them for use. Colours and costumes have three selected values each beside a single Have
/// field.
/// </summary>
[MessagePackObject]
public sealed class EquipInfo
{
    [Key(0)] public int Id;
    [Key(1)] public short Lv;
    [Key(2)] public int Cnt;
    [Key(3)] public ushort HaveColor;
    [Key(4)] public ushort SelColor;
    [Key(5)] public ushort SelColor2;
    [Key(6)] public ushort SelColor3;
    [Key(7)] public int ArmorSoulId;
    [Key(8)] public byte Awakening;
    [Key(9)] public byte Awakening1Type;
    [Key(10)] public short Awk1Value;
    [Key(11)] public byte Awakening2Type;
    [Key(12)] public short Awk2Value;
    [Key(13)] public byte HaveCostume;
    [Key(14)] public byte SelCostume1;
    [Key(15)] public byte SelCostume2;
    [Key(16)] public byte SelCostume3;

    /// <summary>
    /// Worked out from the short on each read, so there is no second copy to keep in step.
    /// MessagePack wants a key or IgnoreMember on a public member, and the attribute keeps the
    /// float out of the data.
    /// </summary>
    [IgnoreMember] public float Awakening1Value => AwakeningValue.FromWire(Awk1Value);
    [IgnoreMember] public float Awakening2Value => AwakeningValue.FromWire(Awk2Value);
}

/// <summary>
/// A shorter form of EquipInfo with one colour and one costume. From key 2 on its numbering
/// differs, with ArmorSoulId at 3 here and at 7 there, so one has to be turned into the other field
/// by field and not by decoding the same bytes.
/// </summary>
[MessagePackObject]
public sealed class EquipSimpleInfo
{
    [Key(0)] public int Id;
    [Key(1)] public short Lv;
    [Key(2)] public ushort SelColor;
    [Key(3)] public int ArmorSoulId;
    [Key(4)] public byte Awakening;
    [Key(5)] public byte Awakening1Type;
    [Key(6)] public short Awk1Value;
    [Key(7)] public byte Awakening2Type;
    [Key(8)] public short Awk2Value;
    [Key(9)] public byte SelCostume;

    [IgnoreMember]
    public float Awakening1Value
    {
        get => AwakeningValue.FromWire(Awk1Value);
        // What is kept is the short, so a float read back can differ from the one that was set: a
        // short has only 65,536 values.
        set => Awk1Value = AwakeningValue.ToWire(value);
    }

    [IgnoreMember]
    public float Awakening2Value
    {
        get => AwakeningValue.FromWire(Awk2Value);
        set => Awk2Value = AwakeningValue.ToWire(value);
    }
}

/// <summary>
/// Weapon, head, body and cape ids come in three sets, at keys 2 to 5, 11 to 14 and 15 to 18. The
/// skin ids at 6 to 9 come just once. Code that handles a slot has to pick the fields by name, as
/// the sets aren't a list.
/// </summary>
[MessagePackObject]
public sealed class HeroEquipInfo
{
    [Key(0)] public int Id;
    [Key(1)] public short Lv;
    [Key(2)] public int WeaponId;
    [Key(3)] public int HeadId;
    [Key(4)] public int BodyId;
    [Key(5)] public int CapeId;
    [Key(6)] public int WeaponSkinId;
    [Key(7)] public int HeadSkinId;
    [Key(8)] public int BodySkinId;
    [Key(9)] public int CapeSkinId;
    [Key(10)] public byte SelSlot;
    [Key(11)] public int WeaponId2;
    [Key(12)] public int HeadId2;
    [Key(13)] public int BodyId2;
    [Key(14)] public int CapeId2;
    [Key(15)] public int WeaponId3;
    [Key(16)] public int HeadId3;
    [Key(17)] public int BodyId3;
    [Key(18)] public int CapeId3;
}

[MessagePackObject]
public sealed class SkinInfo
{
    [Key(0)] public int Id;
    [Key(1)] public ushort HaveColor;
    [Key(2)] public ushort SelColor;
}

/// <summary>
/// Key 1 has no member, so SelColor has the same position as in SkinInfo; nil is written where that
/// record has HaveColor.
/// </summary>
[MessagePackObject]
public sealed class SkinSimpleInfo
{
    [Key(0)] public int Id;
    [Key(2)] public ushort SelColor;
}

[MessagePackObject]
public sealed class DroneInfo
{
    [Key(0)] public int Id;
}

[MessagePackObject]
public sealed class ArmorSoulInfo
{
    [Key(0)] public int Id;
}

[MessagePackObject]
public sealed class AchieveInfo
{
    [Key(0)] public int AchieveId;
    [Key(1)] public int Cnt;
}

[MessagePackObject]
public sealed class GearAchieveInfo
{
    [Key(0)] public int GearId;
    [Key(1)] public int DoCnt;
    [Key(2)] public int WinCnt;
}

/// <summary>
/// Keys 20 and 28 have no member, so nil is written there and the later keys keep their positions.
/// Bought and free money are separate fields, so a full balance is Gold plus FreeGold, which are
/// longs, or Cash plus FreeCash, which are ints.
/// </summary>
[MessagePackObject]
public sealed class PlayerInfo
{
    [Key(0)] public long PlayerId;
    [Key(1)] public string? Nickname;
    [Key(2)] public long Gold;
    [Key(3)] public int SelectHeroId;
    [Key(4)] public int FreeCash;
    [Key(5)] public int Cash;
    [Key(6)] public string? Country;
    [Key(7)] public string? PhotoUrl;
    [Key(8)] public int SelPIcon;
    [Key(9)] public int SelDroneId;
    [Key(10)] public int DroneBatteryCnt;
    [Key(11)] public int BattleCnt;
    [Key(12)] public int WinCnt;
    [Key(13)] public byte RewardedEntryDivisionId;
    [Key(14)] public byte TutorialStep;
    [Key(15)] public byte NickChange;
    [Key(16)] public byte CountryChange;
    [Key(17)] public ushort ChatAll;
    [Key(18)] public uint TutorialDone;
    [Key(19)] public ushort ChatRecvOption;
    [Key(21)] public DateTime ChallengeDailyReplaceTime;
    [Key(22)] public DateTime RewardedEventRankTime;
    [Key(23)] public int SelPIconFrame;
    [Key(24)] public int PreferGearId;
    [Key(25)] public short Lv;
    [Key(26)] public int Expe;
    [Key(27)] public int SumWinPoint;
    [Key(29)] public short LvRewarded;
    [Key(30)] public long FreeGold;
    [Key(31)] public DateTime BattleRewardGoldDate;
    [Key(32)] public int BattleRewardGold;
    [Key(33)] public ushort MatchPoint;
    [Key(34)] public DateTime ReviewPopupTime;
    [Key(35)] public byte ReviewDone;
    [Key(36)] public short SelEmoticonId;
    [Key(37)] public byte League;
    [Key(38)] public byte HighLeague;
    [Key(39)] public DateTime LeagueStart;
    [Key(40)] public int MvpCnt;
    [Key(41)] public short StreakPt;
    [Key(42)] public DateTime RewardedLeagueTime;
    [Key(43)] public int XCoin;
    [Key(44)] public int TeamBattleRewardGold;
    [Key(45)] public sbyte FriendGiftPush;
    [Key(46)] public byte CheckInRewardId;
    [Key(47)] public DateTime CheckInRewardedDate;
    [Key(48)] public byte CheckInRewardDay;
    [Key(49)] public DateTime CheckInRewardlimitTime;
    [Key(50)] public DateTime GMChallengeDate;
    [Key(51)] public byte GMChallengeCnt;
    [Key(52)] public int BattleRewardEnergy1;
}

[MessagePackObject]
public sealed class PlayerAddInfo
{
    [Key(0)] public long PlayerId;
    [Key(1)] public DateTime PersonalCheckInRewardedDate;
    [Key(2)] public byte PersonalCheckInRewardedId;
}

[MessagePackObject]
public sealed class OtherPlayerInfo
{
    [Key(0)] public long PlayerId;
    [Key(1)] public string? Nickname;
    [Key(2)] public int SelectHeroId;
    [Key(3)] public string? Country;
    [Key(4)] public string? PhotoUrl;
    [Key(5)] public int SelPIcon;
    [Key(6)] public int SelDroneId;
    [Key(7)] public int BattleCnt;
    [Key(8)] public int WinCnt;
    [Key(9)] public byte HighLeague;
    [Key(10)] public int SelPIconFrame;
    [Key(11)] public int PreferGearId;
    [Key(12)] public short Lv;
    [Key(13)] public byte League;
}

[MessagePackObject]
public sealed class PlayerIconInfo
{
    [Key(0)] public string? Nickname;
    [Key(1)] public string? Country;
    [Key(2)] public string? PhotoUrl;
    [Key(3)] public int SelPIcon;
    [Key(4)] public int SelPIconFrame;
    [Key(5)] public int PreferGearId;
    [Key(6)] public short Lv;
    [Key(7)] public byte League;

    /// <summary>
    /// Overwrites the whole badge, nulls included. The two records number the same fields
    /// differently, Lv being key 12 there and key 6 here, so they are matched by name. A field
    /// added to both has to be added here too, or the badge keeps its old value. The argument must
    /// not be null.
    /// </summary>
    public void CopyFrom_ForClient(OtherPlayerInfo info)
    {
        Nickname = info.Nickname;
        Country = info.Country;
        PhotoUrl = info.PhotoUrl;
        SelPIcon = info.SelPIcon;
        SelPIconFrame = info.SelPIconFrame;
        PreferGearId = info.PreferGearId;
        Lv = info.Lv;
        League = info.League;
    }
}

[MessagePackObject]
public sealed class PIconInfo
{
    [Key(0)] public int Id;
    [Key(1)] public DateTime GetDate;
}

/// <summary>
/// The counters at keys 0 to 7 aren't tied to a day, while the Day counters from key 9 on belong to
/// DayDate. Unlike some EventChange records this one has no method that renews them, so a reader
/// has to look at DayDate before using the numbers.
/// </summary>
[MessagePackObject]
public sealed class PlayerArenaInfo
{
    [Key(0)] public short StraightWinSingle;
    [Key(1)] public short StraightLoseSingle;
    [Key(2)] public int BattleCntSingle;
    [Key(3)] public int WinCntSingle;
    [Key(4)] public short StraightWinTeam;
    [Key(5)] public short StraightLoseTeam;
    [Key(6)] public int BattleCntTeam;
    [Key(7)] public int WinCntTeam;
    [Key(8)] public DateTime DayDate;
    [Key(9)] public int DayRewardSingle;
    [Key(10)] public int DayGoldSingle;
    [Key(11)] public int DayBattleCntSingle;
    [Key(12)] public int DayWinCntSingle;
    [Key(13)] public int DayRewardTeam;
    [Key(14)] public int DayGoldTeam;
    [Key(15)] public int DayBattleCntTeam;
    [Key(16)] public int DayBinCntTeam;
}

[MessagePackObject]
public sealed class PlayerMatchInfo
{
    [Key(0)] public long PlayerId;
    [Key(1)] public PlayerIconInfo? PlayerIconInfo;
    [Key(2)] public sbyte SlotPos;
    [Key(3)] public int GearId;
    [Key(4)] public byte GearAwakening;
}

/// <summary>
/// Keys 0 to 7 have the same members as PlayerTeamMatchInfo, and the arena's own two follow at 8
/// and 9. The classes aren't related in C#, so a change to the common part has to be made in both.
/// </summary>
[MessagePackObject]
public sealed class PlayerArenaMatchInfo
{
    [Key(0)] public long PlayerId;
    [Key(1)] public PlayerIconInfo? PlayerIconInfo;
    [Key(2)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(3)] public List<SkinSimpleInfo>? SkinInfos;
    [Key(4)] public bool IsReady;
    [Key(5)] public int SelectHeroId;
    [Key(6)] public int SelDroneId;
    [Key(7)] public int PlayerState;
    [Key(8)] public PlayerArenaInfo? PlayerArenaInfo;
    [Key(9)] public byte ArenaArmorSetId;
}

[MessagePackObject]
public sealed class RivalRankUser
{
    [Key(0)] public long Suid;
    [Key(1)] public long RankPoint;
    [Key(2)] public int BattleCnt;
    [Key(3)] public int WinBattleCnt;
    [Key(4)] public int HighBattleCnt;
    [Key(5)] public int KillCnt;
    [Key(6)] public string? Nickname;
    [Key(7)] public string? Country;
    [Key(8)] public string? PhotoUrl;
    [Key(9)] public int SelPIcon;
}

[MessagePackObject]
public sealed class AuthInfo
{
    [Key(0)] public AccountType AccountType;
    [Key(1)] public string? Nickname;
    [Key(2)] public long Gold;
    [Key(3)] public int Cash;
    [Key(4)] public byte League;
}

[MessagePackObject]
public sealed class AuthInfos
{
    [Key(0)] public AuthInfo? Local;
    [Key(1)] public AuthInfo? Remote;

    /// <summary>
    /// The pair and each account in it can be null, so a caller has to check the result first and
    /// then Local and Remote one by one.
    /// </summary>
    public static AuthInfos? GetAuthInfos(byte[] bytes) => Codec.Decode<AuthInfos>(bytes);
}

[MessagePackObject]
public sealed class FriendGameInfo
{
    [Key(0)] public long FriendPlayerId;
    [Key(1)] public DateTime AddTime;
    [Key(2)] public ePlayerConnectionType ConnectionType;
    [Key(3)] public PlayerIconInfo? PlayerIconInfo;
    [Key(4)] public DateTime LastConnectedTime;
}

/// <summary>
/// ConnectionType and PlayerIconInfo stand two keys later than in FriendGameInfo, because the
/// account fields come before them. AccountType is a plain sbyte here, while AuthInfo uses the enum
/// type.
/// </summary>
[MessagePackObject]
public sealed class FriendSnsInfo
{
    [Key(0)] public long FriendPlayerId;
    [Key(1)] public DateTime AddTime;
    [Key(2)] public sbyte AccountType;
    [Key(3)] public string? AccountId;
    [Key(4)] public ePlayerConnectionType ConnectionType;
    [Key(5)] public PlayerIconInfo? PlayerIconInfo;
}

[MessagePackObject]
public sealed class LeagueTwoInfo
{
    [Key(0)] public byte League;
    [Key(1)] public byte HighLeague;
    [Key(2)] public int WinPoint;
    [Key(3)] public eLeagueTwoState State;
    [Key(4)] public sbyte PromotionBattleCnt;
    [Key(5)] public short PromotionPoint;
    [Key(6)] public short DemotionPoint;
    [Key(7)] public DateTime LastBattleDate;
    [Key(8)] public DateTime CalcBattleDate;
}

/// <summary>
/// No member has key 3, so the array has a nil between the end time and GroupId.
/// </summary>
[MessagePackObject]
public sealed class RankingTwoSchedule
{
    [Key(0)] public int Id;
    [Key(1)] public DateTime ScheduledStartTime;
    [Key(2)] public DateTime ScheduledEndTime;
    [Key(4)] public int GroupId;
    [Key(5)] public int EnterGoldFee;
    [Key(6)] public int PlayRewardGroupId;
}

[MessagePackObject]
public sealed class RankingTwoInfo
{
    [Key(0)] public byte League;
    [Key(1)] public int Point;
    [Key(2)] public int BattleCnt;
    [Key(3)] public int WinCnt;
    [Key(4)] public int KillCnt;
    [Key(5)] public int MvpCnt;
    [Key(6)] public sbyte State;
    [Key(7)] public int BattleCntReward;
}

[MessagePackObject]
public sealed class SeasonQuestInfo
{
    [Key(0)] public short SeasonId;
    [Key(1)] public short CompletedCnt;
    [Key(2)] public int Id;
    [Key(3)] public int Cnt;
}

[MessagePackObject]
public sealed class ChallengeDailyInfo
{
    [Key(0)] public sbyte Slot;
    [Key(1)] public int Id;
    [Key(2)] public int Cnt;
    [Key(3)] public eChallengeState State;
}

[MessagePackObject]
public sealed class QuestInfo
{
    [Key(0)] public byte Category;
    [Key(1)] public int CondV1;
    [Key(2)] public long DoValue;
    [Key(3)] public byte CompletedStep;
}

/// <summary>
/// Stat packs three marks into one byte. The masks 1, 2 and 4 are separate bits, so marks combine
/// freely: Stat 5 makes IsBattlePass and IsNewPopup true and IsBattlePass2 false. The Set methods
/// only turn bits on, and nothing in this class clears one.
/// </summary>
[MessagePackObject]
public sealed class BattleStarEventInfo
{
    const byte FirstPassBit = 1;
    const byte SecondPassBit = 2;
    const byte PopupShownBit = 4;

    [Key(0)] public short ScheduleId;
    [Key(1)] public byte RewardedStep;
    [Key(2)] public int WinPoint;
    [Key(3)] public byte Stat;
    [Key(4)] public ulong RewardedAd;

    /// <summary>
    /// Derived from Stat, which is what gets serialized; IgnoreMember keeps the same fact from
    /// being sent twice.
    /// </summary>
    [IgnoreMember] public bool IsBattlePass => (Stat & FirstPassBit) != 0;
    [IgnoreMember] public bool IsBattlePass2 => (Stat & SecondPassBit) != 0;

    /// <summary>The event's introduction has already been shown.</summary>
    [IgnoreMember] public bool IsNewPopup => (Stat & PopupShownBit) != 0;

    /// <summary>
    /// The OR leaves the other marks alone and makes a second call harmless: Stat 4 becomes 5 and
    /// then stays 5.
    /// </summary>
    public void SetBattlePass() => Stat |= FirstPassBit;

    public void SetBattlePass2() => Stat |= SecondPassBit;

    /// <summary>
    /// Makes IsNewPopup true from here on, so that property answers whether the popup is done with
    /// and not whether one is waiting.
    /// </summary>
    public void SetNewPopup() => Stat |= PopupShownBit;
}

/// <summary>
/// PingSpeed has no key and isn't sent. In a decoded record it is 0 until the client measures it,
/// so 0 can mean that no measurement has been made yet.
/// </summary>
[MessagePackObject]
public sealed class ServerLocationInfo
{
    [Key(0)] public sbyte ServerZone;
    [Key(1)] public string? NameKey;
    [Key(2)] public string? PingUrl;
    [Key(3)] public ushort PingPort;
    [Key(4)] public string? ClientToBattleEncKey;

    /// <summary>The round trip that the client measured, in milliseconds; negative when there was no answer.</summary>
    [IgnoreMember] public int PingSpeed;
}

[MessagePackObject]
public sealed class RirerRewardInfo : GoodsInfo
{
    /// <summary>
    /// An Equip reward with Id 12 gives 12, and another kind gives 0, so the id of other goods
    /// can't be taken for a piece of equipment.
    /// </summary>
    [IgnoreMember] public int EquipmentId => Type == eGoodsType.Equip ? Id : 0;
}

[MessagePackObject]
public sealed class RirerHistoryInfo
{
    [Key(0)] public int Id;
    [Key(1)] public short Cnt;
    [Key(2)] public eRirerHistoryType History;
    [Key(3)] public DateTime AddTime;
}

[MessagePackObject]
public sealed class RirerInvenInfo
{
    [Key(0)] public int Id;
    [Key(1)] public short Cnt;
}

[MessagePackObject]
public sealed class RankingTwoInfoPoint
{
    [Key(0)] public long PlayerId;
    [Key(1)] public int Point;
    [Key(2)] public PlayerIconInfo? PlayerIconInfo;
    [Key(3)] public DateTime SetTime;
}

[MessagePackObject]
public sealed class RankingTwoPrevInfo
{
    [Key(0)] public int ScheduleId;
    [Key(1)] public int Point;
    [Key(2)] public int Rank;
    [Key(3)] public int AllCnt;
    [Key(4)] public RankingTwoSchedule? RankingTwoSchedule;
    [Key(5)] public byte League;
}

/// <summary>
/// As a struct this is copied on assignment, but PlayerIconInfo is a class, so the copies still
/// point to the same badge object.
/// </summary>
[MessagePackObject]
public struct SRankPointInfo
{
    [Key(0)] public int Rank;
    [Key(1)] public long PlayerId;
    [Key(2)] public int RankPoint;
    [Key(3)] public PlayerIconInfo? PlayerIconInfo;
}

[MessagePackObject]
public sealed class SeasonInfo
{
    [Key(0)] public short Id;
    [Key(1)] public byte Lv;
    [Key(2)] public int Chip;
    [Key(3)] public sbyte Pg;
    [Key(4)] public int WinPoint;
    [Key(5)] public byte Stat;
}

/// <summary>
/// The counters at keys 0 to 2 each have a Rewarded partner at keys 5 to 7; the two Continue
/// counters between them have none.
/// </summary>
[MessagePackObject]
public sealed class WeekendBZInfo
{
    [Key(0)] public ushort BattleCnt;
    [Key(1)] public ushort Top3Cnt;
    [Key(2)] public ushort Bet3Cnt;
    [Key(3)] public ushort rank4UpContinue;
    [Key(4)] public ushort rank9UnderContinue;
    [Key(5)] public ushort BattleCntRewarded;
    [Key(6)] public ushort Top3CntRewarded;
    [Key(7)] public ushort Bet3CntRewarded;
}

[MessagePackObject]
public sealed class PlayerTeamMatchInfo
{
    [Key(0)] public long PlayerId;
    [Key(1)] public PlayerIconInfo? PlayerIconInfo;
    [Key(2)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(3)] public List<SkinSimpleInfo>? SkinInfos;
    [Key(4)] public bool IsReady;
    [Key(5)] public int SelectHeroId;
    [Key(6)] public int SelDroneId;
    [Key(7)] public int PlayerState;
}

[MessagePackObject]
public sealed class HeroInfo
{
    [Key(0)] public long PlayerId;
    /// <summary>
    /// The null! only quiets the compiler. A new HeroInfo really holds null here and in SyncInfo
    /// and HeroStat, so the three have to be set before the record is used.
    /// </summary>
    [Key(1)] public PlayerIconInfo PlayerIconInfo = null!;
    [Key(2)] public sbyte Team;
    [Key(3)] public short HeroIndex;
    [Key(4)] public SyncInfoHero SyncInfo = null!;
    [Key(5)] public HeroStat HeroStat = null!;
    [Key(6)] public int HeroId;
    [Key(7)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(8)] public int SelDroneId;
    [Key(9)] public sbyte BettingType;
    [Key(10)] public short SelEmoticonId;
    [Key(11)] public short StartPosition;
    [Key(12)] public List<SkinSimpleInfo>? SkinInfos;
    [Key(13)] public int SelectedBonusTpId;
    [Key(14)] public int SelectedBonusTpAmount;
    [Key(15)] public PlayerArenaInfo? PlayerArenaInfo;
}

[MessagePackObject]
public sealed class HeroBattleInfo
{
    [Key(0)] public short KillCntAll;
    [Key(1)] public short KillCntAfterRebirth;
    [Key(2)] public short DeathCnt;
    [Key(3)] public int DeathMatchScore;
    [Key(4)] public int BonusTpId;
    [Key(5)] public int BonusTpAmount;
}

[MessagePackObject]
public sealed class DeadHeroInfo
{
    [Key(0)] public short HeroIndex;
    [Key(1)] public float PosX;
    [Key(2)] public float PosZ;
    [Key(3)] public float AngleY;
    [Key(4)] public eHpChangeType HpChangeType;
    [Key(5)] public short KillCharacterIndex;
    [Key(6)] public List<GoodsInfo>? JarOfSouls;
    [Key(7)] public DateTime RebirthTime;
}

[MessagePackObject]
public sealed class HeroInfoExtra
{
    /// <summary>
    /// The two masks are separate bits of FinalStagePass, so the value 3 means both passes. They
    /// are public constants because this class only tests the bits; code that grants a pass has to
    /// set them in the field itself.
    /// </summary>
    public const sbyte FreePassBit = 1;
    public const sbyte CreditPassBit = 2;

    [Key(0)] public int Credit;
    [Key(1)] public sbyte FinalStagePass;
    [Key(2)] public Dictionary<byte, GearBuffStackInfo>? GearBuffStackInfos;
    [Key(3)] public List<int>? SlotPlayItemIndexs;
    [Key(4)] public Dictionary<int, DateTime>? PlayItemCoolTimes;
    [Key(5)] public List<int>? CompleteBattleAchieves;
    [Key(6)] public DateTime SpecialSkillUseTime;
    [Key(7)] public int SeasonQuestInfoCnt;
    [Key(8)] public int SeasonQuestThisBattleAddCnt;
    [Key(9)] public int FeverPoint;
    [Key(10)] public List<int>? SoldOutTeamCreditShopIds;

    [IgnoreMember] public bool IsFinalStageFreePass => (FinalStagePass & FreePassBit) != 0;
    [IgnoreMember] public bool IsFinalStageCreditPass => (FinalStagePass & CreditPassBit) != 0;
}

/// <summary>
/// Takes keys 0 to 5, and its five subclasses number on from 6 in the same array. A key added here
/// must therefore not be one that a subclass already uses. The fields are plain values, so CopyFrom
/// leaves no object shared between source and target.
/// </summary>
[MessagePackObject]
public class SyncInfoPos
{
    [Key(0)] public float PosX;
    [Key(1)] public float PosZ;
    [Key(2)] public float AngleY;
    [Key(3)] public float VelocityX;
    [Key(4)] public float VelocityZ;
    [Key(5)] public DateTime SyncTime;

    /// <summary>Takes over what the source has in common with this record; the other members keep their values.</summary>
    public virtual void CopyFrom(SyncInfoPos? source)
    {
        // A null source leaves the target as it was. The overrides depend on this, because they
        // pass the source on before they test its type.
        if (source is null)
            return;

        PosX = source.PosX;
        PosZ = source.PosZ;
        AngleY = source.AngleY;
        VelocityX = source.VelocityX;
        VelocityZ = source.VelocityZ;
        // The time is copied with the position and velocity that it belongs to. No check is made
        // that the source is newer, so a caller that can receive records out of order has to
        // compare SyncTime first.
        SyncTime = source.SyncTime;
    }
}

/// <summary>
/// An instance holds the contents of one zone, while the static part describes the map's grid.
/// Static members aren't serialized, so a decoded zone has to be read with the grid of the process
/// that holds it. Entries in both lists can be null, so a loop has to test for that before it calls
/// GetZOType.
/// </summary>
[MessagePackObject]
public sealed class BattleZoneInfo
{
    [Key(0)] public short Index;
    [Key(1)] public List<ZoneObject?>? Characters;
    [Key(2)] public List<ZoneObject?>? Objects;

    /// <summary>The grid of the map that the client has loaded. A server keeps a grid of its own for each battle.</summary>
    public static ZoneGrid Grid { get; set; } = ZoneGrid.BeforeAnyMap;

    /// <summary>
    /// This and the next four properties read Grid anew each time, so they change together when it
    /// is replaced. A value kept across a change of map belongs to the old grid.
    /// </summary>
    public static float ZoneSideLength => Grid.SideLength;
    public static int ZoneCountX => Grid.CountX;
    public static int ZoneCountZ => Grid.CountZ;
    public static float ZoneMinX => Grid.MinX;
    public static float ZoneMinZ => Grid.MinZ;

    /// <summary>
    /// Puts a new grid in place for the whole process. It has to run when a map is loaded and
    /// before GetZoneIndexPos is asked about that map; until then the grid is
    /// ZoneGrid.BeforeAnyMap.
    /// </summary>
    public static void InitZoneLengthCount(float zoneSideLength, int zoneCountX, int zoneCountZ) =>
        Grid = ZoneGrid.Centred(zoneSideLength, zoneCountX, zoneCountZ);

    /// <summary>
    /// Takes zone numbers along X and Z, not map positions, and doesn't go through Grid.
    /// </summary>
    public static short MakeIndex(int iX, int iZ) => ZoneGrid.MakeIndex(iX, iZ);

    /// <summary>
    /// Answers for the map whose grid is set in Grid. Code that keeps its own grid has to ask that
    /// one, or it gets indexes for another map.
    /// </summary>
    public static short GetZoneIndexPos(float x, float z) => Grid.IndexAt(x, z);
}

/// <summary>
/// The index is held here and not in SyncInfo. SyncInfo and HeroStat are null in a new record until
/// they are set, and no member declared here has key 1 or 5.
/// </summary>
[MessagePackObject]
public sealed class HeroInfoZone : ZoneObject
{
    [Key(0)] public short Index;
    [Key(2)] public SyncInfoHero SyncInfo = null!;
    [Key(3)] public List<BuffInfo>? Buffs;
    [Key(4)] public List<BuffInfo>? RelicBuffs;
    [Key(6)] public eActionState ActionState;
    [Key(7)] public HeroStat HeroStat = null!;
    [Key(8)] public List<AuraInfo>? Auras;
    [Key(9)] public int AiControlRemoteId;
    [Key(10)] public short BehaviourState;
    [Key(11)] public DateTime SpecialSkillUseTime;
    [Key(12)] public DateTime GroggyAwakeLimitTime;
    [Key(13)] public DateTime DamageEffectEndTime;

    /// <summary>
    /// The class itself fixes the kind, so code that holds a ZoneObject can tell the kind without a
    /// type test, and no field has to be kept in step. As a method it isn't serialized.
    /// </summary>
    public override eZoneObjectType GetZOType() => eZoneObjectType.Hero;
}

[MessagePackObject]
public sealed class BuffInfo
{
    [Key(0)] public int DataIndex;
    [Key(1)] public DateTime ExpireTime;
    [Key(2)] public sbyte Count;
}

[MessagePackObject]
public sealed class AuraInfo
{
    [Key(0)] public eAuraType AuraType;
    [Key(1)] public DateTime ExpireTime;
    [Key(2)] public float AreaLength;
}

/// <summary>
/// Holds the same values in the same key order as GoodsInfo, with the kind named Category and the
/// count named Amount.
/// </summary>
[MessagePackObject]
public sealed class ChestItem
{
    [Key(0)] public eGoodsType Category;
    [Key(1)] public int Id;
    [Key(2)] public int Amount;
}

/// <summary>
/// Two numbered pairs of item and cooldown time, not a list, so there is room for two items; each
/// index has to be changed along with its own time.
/// </summary>
[MessagePackObject]
public sealed class AiBotPlayItem
{
    [Key(0)] public int PlayItemIndex1;
    [Key(1)] public DateTime PlayItemCoolTime1;
    [Key(2)] public int PlayItemIndex2;
    [Key(3)] public DateTime PlayItemCoolTime2;
}

[MessagePackObject]
public sealed class PIconFrameInfo
{
    [Key(0)] public int Id;
    [Key(1)] public DateTime GetDate;
}

[MessagePackObject]
public sealed class ChallengeWeeklyInfo
{
    [Key(0)] public sbyte Slot;
    [Key(1)] public int Id;
    [Key(2)] public int Cnt;
    [Key(3)] public eChallengeState State;
}

[MessagePackObject]
public sealed class FriendGameAskInfo
{
    [Key(0)] public long FriendPlayerId;
    [Key(1)] public DateTime AskTime;
    [Key(2)] public PlayerIconInfo? PlayerIconInfo;
}

[MessagePackObject]
public sealed class ChatChannelInfo
{
    [Key(0)] public byte LanguageType;
    [Key(1)] public byte Channel;
    [Key(2)] public string? Name;
}

[MessagePackObject]
public sealed class EventRankInfo
{
    [Key(0)] public int RoomIdx;
    [Key(1)] public long Gold;
    [Key(2)] public int WinPoint;
    [Key(3)] public int BattleCnt;
    [Key(4)] public int WinBattleCnt;
    [Key(5)] public int HighBattleCnt;
    [Key(6)] public int KillCnt;
}

/// <summary>
/// Gives a rank for five of the values in EventRankInfo; BattleCnt has none.
/// </summary>
[MessagePackObject]
public sealed class MyEventRank
{
    [Key(0)] public int RoomPlayerCnt;
    [Key(1)] public int GoldRank;
    [Key(2)] public int WinPointRank;
    [Key(3)] public int WinBattleCntRank;
    [Key(4)] public int HighBattleCntRank;
    [Key(5)] public int KillCntRank;
}

/// <summary>
/// The five row types from here on share a pattern: player id at key 0, the ranked value at key 1
/// and, except in the win point row, WinPoint at key 2. Gold is a long, while the other ranked
/// values are ints.
/// </summary>
[MessagePackObject]
public sealed class EventRankInfoGold
{
    [Key(0)] public long PlayerId;
    [Key(1)] public long Gold;
    [Key(2)] public int WinPoint;
}

[MessagePackObject]
public sealed class EventRankInfoWinPoint
{
    [Key(0)] public long PlayerId;
    [Key(1)] public int WinPoint;
}

[MessagePackObject]
public sealed class EventRankInfoHighBattleCnt
{
    [Key(0)] public long PlayerId;
    [Key(1)] public int HighBattleCnt;
    [Key(2)] public int WinPoint;
}

[MessagePackObject]
public sealed class EventRankInfoKillCnt
{
    [Key(0)] public long PlayerId;
    [Key(1)] public int KillCnt;
    [Key(2)] public int WinPoint;
}

[MessagePackObject]
public sealed class EventRankInfoWinBattleCnt
{
    [Key(0)] public long PlayerId;
    [Key(1)] public int WinBattleCnt;
    [Key(2)] public int WinPoint;
}

[MessagePackObject]
public sealed class EventRankingRewardInfo
{
    [Key(0)] public byte Category;
    [Key(1)] public int Rank;
    [Key(2)] public int RirerId;
}

[MessagePackObject]
public sealed class LeagueInfoWinPoint
{
    [Key(0)] public long PlayerId;
    [Key(1)] public int WinPoint;
    [Key(2)] public PlayerIconInfo? PlayerIconInfo;
    [Key(3)] public DateTime SetTime;
}

[MessagePackObject]
public sealed class LeaguePrevInfo
{
    [Key(0)] public DateTime StartTime;
    [Key(1)] public int WinPoint;
    [Key(2)] public int Rank;
    [Key(3)] public int AllCnt;
    [Key(4)] public int LeagueDataSetId;
}

[MessagePackObject]
public sealed class SeasonWeeklyChipInfo
{
    [Key(0)] public DateTime WeeklyEndDate;
    [Key(1)] public int Cnt;
}

/// <summary>
/// CondV1 has key 2 here but key 1 in QuestInfo, where key 2 is DoValue. Decoding one as the other
/// would take a progress value for a condition, so convert by field.
/// </summary>
[MessagePackObject]
public sealed class QuestCompliteInfo
{
    [Key(0)] public byte Category;
    [Key(2)] public int CondV1;
    [Key(3)] public byte CompletedStep;
}

[MessagePackObject]
public sealed class MissionModeInfo
{
    [Key(0)] public short Id;
}

[MessagePackObject]
public sealed class MissionModeFinishGroupInfo
{
    [Key(0)] public byte FinishGroup;
}

[MessagePackObject]
public sealed class BattleModeCurrentInfo
{
    [Key(0)] public int BattleModeId;
    [Key(1)] public int UserCount;
    [Key(2)] public int BattleCount;
    [Key(3)] public int UserSlotCount;
}

[MessagePackObject]
public sealed class HeroStat
{
    [Key(0)] public float Weight;
    [Key(1)] public float StaminaMax;
    [Key(2)] public float Visibility;
    [Key(3)] public float Damage;
    [Key(4)] public float CriticalChance;
    [Key(5)] public float CriticalDamageRate;
    [Key(6)] public float GuardRange;
    [Key(7)] public float HitPointMax;
}

[MessagePackObject]
public sealed class ExposeMiniMapInfo : IComparable<ExposeMiniMapInfo>
{
    [Key(0)] public short HeroIndex;
    [Key(1)] public float PosX;
    [Key(2)] public float PosZ;

    /// <summary>
    /// Compares hero indexes alone, so a sorted list keeps its order while heroes move, and two
    /// entries for one hero compare as equal even at different positions. A null sorts first, as is
    /// usual in .NET.
    /// </summary>
    public int CompareTo(ExposeMiniMapInfo? other) => other is null ? 1 : HeroIndex.CompareTo(other.HeroIndex);
}

[MessagePackObject]
public sealed class HeroObservePlayItem
{
    [Key(0)] public int PlayItemId;
    [Key(1)] public DateTime AbleTime;
}

[MessagePackObject]
public sealed class HeroObserveInfo
{
    [Key(0)] public short HeroIndex;
    [Key(1)] public int Credit;
    [Key(2)] public DateTime SpecialSkillUseTime;
    [Key(3)] public float SpecialSkillChargeTime;
    [Key(4)] public List<HeroObservePlayItem>? PlayItems;
}

/// <summary>
/// Has the first three fields and keys of SyncInfoPos but isn't related to it, so it can't be
/// passed to CopyFrom.
/// </summary>
[MessagePackObject]
public sealed class InfoPos
{
    [Key(0)] public float PosX;
    [Key(1)] public float PosZ;
    [Key(2)] public float AngleY;
}

[MessagePackObject]
public sealed class GearBuffStackInfo
{
    [Key(0)] public int Cnt;
    /// <summary>
    /// A new record starts at the moment it is made and not at the default date in year 1, while a
    /// decoded one takes the time that was sent. The clock is UTC, so compare it with UTC times.
    /// </summary>
    [Key(1)] public DateTime DoTime = DateTime.UtcNow;
}

[MessagePackObject]
public sealed class AbilityPlayerKillInfo
{
    [Key(0)] public eAbilityType AbilityType;
    [Key(1)] public float DataValue1;
    [Key(2)] public int MaxKillCnt;
    [Key(3)] public int KillCnt;
}

[MessagePackObject]
public sealed class MapPlayItemInfo
{
    [Key(0)] public short Index;
    [Key(1)] public int PlayItemIndex;
}

/// <summary>
/// Declares just an index, with no position or state, as do the chest, credit shop and summon
/// trigger records that follow. A reader has to know from elsewhere what stands at that index.
/// </summary>
[MessagePackObject]
public sealed class MapBreakableObjectInfo : ZoneObject
{
    [Key(0)] public short Index;

    public override eZoneObjectType GetZOType() => eZoneObjectType.BreakableObject;
}

[MessagePackObject]
public sealed class MapChestInfo : ZoneObject
{
    [Key(0)] public short Index;

    public override eZoneObjectType GetZOType() => eZoneObjectType.Chest;
}

[MessagePackObject]
public sealed class MapCreditShopInfo : ZoneObject
{
    [Key(0)] public short Index;

    public override eZoneObjectType GetZOType() => eZoneObjectType.CreditShop;
}

[MessagePackObject]
public sealed class MapSummonAreaTriggerInfo : ZoneObject
{
    [Key(0)] public short Index;

    public override eZoneObjectType GetZOType() => eZoneObjectType.SummonAreaTrigger;
}

[MessagePackObject]
public sealed class MapRelicInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public sbyte Lv;
    [Key(2)] public DateTime ActiveTime;

    public override eZoneObjectType GetZOType() => eZoneObjectType.Relic;
}

[MessagePackObject]
public sealed class MapSupplyInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public eMapSupplyState State;

    public override eZoneObjectType GetZOType() => eZoneObjectType.Supply;
}

/// <summary>
/// ActiveTime has key 5 and nothing declared here has keys 1 to 4. IsOpen in MapFinalStageGateInfo
/// is placed the same way.
/// </summary>
[MessagePackObject]
public sealed class MapSummonAreaInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(5)] public DateTime ActiveTime;

    public override eZoneObjectType GetZOType() => eZoneObjectType.SummonArea;
}

[MessagePackObject]
public sealed class MapFinalStageGateInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(5)] public bool IsOpen;

    public override eZoneObjectType GetZOType() => eZoneObjectType.FinalStageGate;
}

[MessagePackObject]
public sealed class MapFileCreditInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public int Credit;

    public override eZoneObjectType GetZOType() => eZoneObjectType.FileCredit;
}

[MessagePackObject]
public sealed class MapObstructGateInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public eMapObstructGateState State;
    [Key(2)] public int Life;

    public override eZoneObjectType GetZOType() => eZoneObjectType.ObstructGate;
}

[MessagePackObject]
public sealed class MapOrbDeviceInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public int Id;
    [Key(2)] public DateTime ActiveTime;
    [Key(3)] public sbyte Step;

    public override eZoneObjectType GetZOType() => eZoneObjectType.OrbDevice;
}

/// <summary>
/// ActiveTime comes before Lv here, at keys 1 and 2, while MapRelicInfo has them the other way
/// round.
/// </summary>
[MessagePackObject]
public sealed class MapCreditDeviceInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public DateTime ActiveTime;
    [Key(2)] public sbyte Lv;
    [Key(3)] public int CreditAmount;

    public override eZoneObjectType GetZOType() => eZoneObjectType.CreditDevice;
}

/// <summary>
/// Carries its own position and expiry time, as area buffs, obstacles and projectiles do, so it can
/// be placed without looking up its index.
/// </summary>
[MessagePackObject]
public sealed class MapServerCreditInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public int Credit;
    [Key(2)] public float PosX;
    [Key(3)] public float PosZ;
    [Key(4)] public DateTime ExpireTime;

    public override eZoneObjectType GetZOType() => eZoneObjectType.ServerCredit;
}

[MessagePackObject]
public sealed class MapAreaBuffInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public eAreaBuffType BuffType;
    [Key(2)] public int DataId;
    [Key(3)] public float PosX;
    [Key(4)] public float PosZ;
    [Key(5)] public DateTime ExpireTime;
    [Key(6)] public sbyte OwnerTeam;

    public override eZoneObjectType GetZOType() => eZoneObjectType.AreaBuff;
}

[MessagePackObject]
public sealed class MapObstacleInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public eObstacleType ObstacleType;
    [Key(2)] public float PosX;
    [Key(3)] public float PosZ;
    [Key(4)] public float Angle;
    [Key(5)] public float AreaLength;
    [Key(6)] public int Life;
    [Key(7)] public DateTime ExpireTime;
    [Key(8)] public short UseCharacterIndex;
    [Key(9)] public int ReferenceId;

    public override eZoneObjectType GetZOType() => eZoneObjectType.Obstacle;
}

[MessagePackObject]
public sealed class SyncInfoHero : SyncInfoPos
{
    [Key(6)] public float HitPoint;
    [Key(7)] public float Stamina;
    [Key(8)] public float SpecialSkillChargeTime;

    /// <summary>
    /// Copies the common part first, then the hero's values if the source is a SyncInfoHero too.
    /// From a SyncInfoMonster it takes position, velocity and time but keeps its own HitPoint,
    /// although both classes have that field: the type decides, not the name.
    /// </summary>
    public override void CopyFrom(SyncInfoPos? source)
    {
        base.CopyFrom(source);
        // This test also stops a null source, which the base method has already ignored, so null
        // passes through without an exception.
        if (source is not SyncInfoHero same)
            return;

        HitPoint = same.HitPoint;
        Stamina = same.Stamina;
        SpecialSkillChargeTime = same.SpecialSkillChargeTime;
    }
}

[MessagePackObject]
public sealed class SyncInfoMonster : SyncInfoPos
{
    [Key(6)] public float HitPoint;

    /// <summary>
    /// Works as in SyncInfoHero. A monster with HitPoint 50 that copies from a hero with 80 takes
    /// over the position and stays at 50.
    /// </summary>
    public override void CopyFrom(SyncInfoPos? source)
    {
        base.CopyFrom(source);
        if (source is not SyncInfoMonster same)
            return;

        HitPoint = same.HitPoint;
    }
}

[MessagePackObject]
public sealed class SyncInfoBState : SyncInfoPos
{
    [Key(6)] public short BehaviourState;
    [Key(7)] public short TargetIdx;
    [Key(8)] public eActionState ActionState;

    /// <summary>
    /// The three state fields are replaced together or not at all, so copying a plain position
    /// record moves the character and leaves behaviour, target and action alone.
    /// </summary>
    public override void CopyFrom(SyncInfoPos? source)
    {
        base.CopyFrom(source);
        if (source is not SyncInfoBState same)
            return;

        BehaviourState = same.BehaviourState;
        TargetIdx = same.TargetIdx;
        ActionState = same.ActionState;
    }
}

[MessagePackObject]
public sealed class SyncInfoPlayItem : SyncInfoPos
{
    [Key(6)] public int PlayItemIndex;
    [Key(7)] public float TargetX;
    [Key(8)] public float TargetZ;
    [Key(9)] public float TargetAngle;
    [Key(10)] public short TargetIdx;
    [Key(11)] public sbyte PlayItemSlot;

    /// <summary>
    /// A field left out of this list would keep its old value without any error, so a new key in
    /// this class needs a line here as well.
    /// </summary>
    public override void CopyFrom(SyncInfoPos? source)
    {
        base.CopyFrom(source);
        if (source is not SyncInfoPlayItem same)
            return;

        PlayItemIndex = same.PlayItemIndex;
        TargetX = same.TargetX;
        TargetZ = same.TargetZ;
        TargetAngle = same.TargetAngle;
        TargetIdx = same.TargetIdx;
        PlayItemSlot = same.PlayItemSlot;
    }
}

[MessagePackObject]
public sealed class SyncInfoSpecialSkill : SyncInfoPos
{
    [Key(6)] public int SpecialSkillId;
    [Key(7)] public float TargetX;
    [Key(8)] public float TargetZ;
    [Key(9)] public float TargetAngle;
    [Key(10)] public short TargetIdx;
    [Key(11)] public float GageTimeSec;
    [Key(12)] public sbyte CombatStanceStateNo;
    [Key(13)] public byte SkillNo;

    /// <summary>
    /// The target fields have the same names and keys, 7 to 10, as in SyncInfoPlayItem, but the
    /// classes are siblings, so a copy between them ends after the base part.
    /// </summary>
    public override void CopyFrom(SyncInfoPos? source)
    {
        base.CopyFrom(source);
        if (source is not SyncInfoSpecialSkill same)
            return;

        SpecialSkillId = same.SpecialSkillId;
        TargetX = same.TargetX;
        TargetZ = same.TargetZ;
        TargetAngle = same.TargetAngle;
        TargetIdx = same.TargetIdx;
        GageTimeSec = same.GageTimeSec;
        CombatStanceStateNo = same.CombatStanceStateNo;
        SkillNo = same.SkillNo;
    }
}

[MessagePackObject]
public sealed class MonsterInfo
{
    [Key(0)] public short Index;
    [Key(1)] public int Id;
    [Key(2)] public SyncInfoMonster SyncInfo = null!;
}

/// <summary>
/// Wraps MonsterInfo, so a monster's index is MonsterInfo.Index, whereas HeroInfoZone has an Index
/// of its own. MonsterInfo and the SyncInfo inside it are null until filled, so both have to be set
/// before the index or position is read. No member declared here has key 2.
/// </summary>
[MessagePackObject]
public sealed class MonsterInfoZone : ZoneObject
{
    [Key(0)] public MonsterInfo MonsterInfo = null!;
    [Key(1)] public List<BuffInfo>? Buffs;
    [Key(3)] public int AiControlRemoteId;
    [Key(4)] public DateTime DamageEffectEndTime;

    public override eZoneObjectType GetZOType() => eZoneObjectType.Monster;
}

[MessagePackObject]
public sealed class ProjectileInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public int DataId;
    [Key(2)] public float PosX;
    [Key(3)] public float PosZ;
    [Key(4)] public float Angle;
    [Key(5)] public int HpCnt;
    [Key(6)] public DateTime ExpireTime;
    [Key(7)] public short UseCharacterIndex;

    public override eZoneObjectType GetZOType() => eZoneObjectType.Projectile;
}

[MessagePackObject]
public sealed class MonsterStat
{
    [Key(0)] public float HitPointMax;
    [Key(1)] public float AttackDamage;
    [Key(2)] public float HyperArmor;
}

[MessagePackObject]
public sealed class TeamHeroInfo
{
    [Key(0)] public bool IsAbleSpecialSkillUse;
    [Key(1)] public float Hp;
    [Key(2)] public float HpMax;
}

/// <summary>
/// Two floats serve several abilities, and the properties are names for them: the first is read as
/// gear level, maximum HP or critical chance, the second as HP or critical damage rate. AbilityType
/// isn't checked, so the caller has to choose the property that fits it; with _CurValue1 at 0.2 as
/// a critical chance, CurMaxHp would also return 0.2.
/// </summary>
[MessagePackObject]
public sealed class AbilityPlayerKillCurValue
{
    [Key(0)] public eAbilityType AbilityType;
    [Key(1)] public float _CurValue1;
    [Key(2)] public float _CurValue2;

    /// <summary>
    /// A level is a whole number that travels in a float here, so it is turned back into a short;
    /// the other properties return the float as it came.
    /// </summary>
    [IgnoreMember] public short CurGearLv => WireNumber.Truncate(_CurValue1);
    [IgnoreMember] public float CurMaxHp => _CurValue1;
    [IgnoreMember] public float CurHp => _CurValue2;
    [IgnoreMember] public float CurCriticalChance => _CurValue1;
    [IgnoreMember] public float CurCriticalDamageRate => _CurValue2;
}

/// <summary>
/// Laid out like AbilityPlayerKillInfo, with deaths in place of kills. The record doesn't hold
/// DeathCnt to MaxDeathCnt; that is left to the code that counts.
/// </summary>
[MessagePackObject]
public sealed class AbilityAniPlayerDeathInfo
{
    [Key(0)] public eAbilityType AbilityType;
    [Key(1)] public float DataValue1;
    [Key(2)] public int MaxDeathCnt;
    [Key(3)] public int DeathCnt;
}

/// <summary>
/// Keys 0 to 2 match QuestInfo, so an entry finds its quest line by Category and CondV1 together,
/// not by Category alone.
/// </summary>
[MessagePackObject]
public sealed class QuestDoValue
{
    [Key(0)] public byte Category;
    [Key(1)] public int CondV1;
    [Key(2)] public long DoValue;
}
