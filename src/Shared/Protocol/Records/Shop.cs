using MessagePack;

namespace Tolvan;

/// <summary>What a shop product is paid with.</summary>
public enum eProductPayMoneyType : byte
{
    None = 0,
    Gold = 1,
    Cash = 2,
    Real = 3,
    Free = 4,
    XCoin = 5,
    Ad = 6,
    DroneBattery = 7,
    FreeGachaCoupon = 30,
    SkinCoupon = 32,
    EventCoin = 33,
    Free1Ticket = 40,
    AdDummy = 50,
}

/// <summary>How a shop product is sold, which decides where its purchases are counted.</summary>
public enum eProductSaleType : byte
{
    Common = 1,
    DailyBonus = 2,
    DailyTP = 3,
    SpecialCommonTPOld = 5,
    SpecialDisplay = 6,
    SpecialCommonTPNew = 7,
    WBZSpecialOffer = 8,
    WBZPopupOffer = 9,
    DailyFree = 11,
    SpecialCycle = 12,
    MonthlyCycle = 13,
    CheckGachaReplace = 99,
}

/// <summary>A slot of the daily equipment shop.</summary>
[MessagePackObject]
public sealed class ProductDailyInfo
{
    /// <summary>0 for an empty slot.</summary>
    [Key(0)] public int EquipId;

    /// <summary>Purchases today, which pick the price step; three sell the slot out.</summary>
    [Key(1)] public byte BuyCnt;

    /// <summary>The daily condition that prices the slot.</summary>
    [Key(2)] public byte PdcId;
}

/// <summary>A slot of the special display, with its stock and its end.</summary>
[MessagePackObject]
public sealed class ProductSpecialInfo
{
    [Key(0)] public sbyte Slot;
    [Key(1)] public int ProductId;
    [Key(2)] public byte AmountOfStock;
    [Key(3)] public DateTime LimitDate;
}

/// <summary>The sale window that the server sets for a product.</summary>
[MessagePackObject]
public sealed class ProductOpenInfo
{
    [Key(0)] public int ProductId;
    [Key(1)] public DateTime StartTime;
    [Key(2)] public DateTime EndTime;

    /// <summary>Not 0 when <see cref="EndTime"/> is shown as the product's limit.</summary>
    [Key(3)] public byte SaleCycleEndTime;

    /// <summary>When not 0, replaces the product's own limit of purchases in a cycle.</summary>
    [Key(4)] public byte UserLimitCountForCycle;

    public bool IsUseCycle() => SaleCycleEndTime != 0 || UserLimitCountForCycle != 0;
}

/// <summary>An offer of the arena shop.</summary>
[MessagePackObject]
public sealed class ProductArenaInfo
{
    /// <summary>The arena product that gives quantity and price.</summary>
    [Key(0)] public byte ApId;

    [Key(1)] public int EquipId;
    [Key(2)] public int EquipCnt;
    [Key(3)] public eGoodsType CostGoodsType;
    [Key(4)] public int CostGoodsId;
    [Key(5)] public int CostGoodsCnt;

    /// <summary>Below 1 the offer is sold out.</summary>
    [Key(6)] public sbyte State;
}

/// <summary>The failed draws that count towards a gacha's guaranteed one.</summary>
[MessagePackObject]
public sealed class ProductGachaFailInfo
{
    [Key(0)] public int Id;
    [Key(1)] public byte FailCnt;
}

/// <summary>The player's purchases of a product in a sale cycle, void once the cycle has ended.</summary>
[MessagePackObject]
public sealed class ProductBuyCycleHistoryInfo
{
    [Key(0)] public int ProductId;
    [Key(1)] public DateTime CycleLimitDate;
    [Key(2)] public byte Cnt;
}

/// <summary>How often the player has ever bought a product.</summary>
[MessagePackObject]
public sealed class ProductBuyTotalHistoryInfo
{
    [Key(0)] public int ProductId;
    [Key(1)] public int Cnt;
}

/// <summary>How often the player has taken an exchange offer in its cycle.</summary>
[MessagePackObject]
public sealed class GoodsExchangeCycleHistoryInfo
{
    [Key(0)] public int Id;
    [Key(1)] public DateTime CycleLimitDate;
    [Key(2)] public int Cnt;
}

/// <summary>How many of a product all players together have bought.</summary>
[MessagePackObject]
public sealed class ProductBuyCntInfo
{
    [Key(0)] public int Id;
    [Key(1)] public int Cnt;
}

/// <summary>The four products of a day.</summary>
[MessagePackObject]
public sealed class TodayProductInfo
{
    [Key(0)] public int Id1;
    [Key(1)] public int Id2;
    [Key(2)] public int Id3;
    [Key(3)] public int Id4;
}
