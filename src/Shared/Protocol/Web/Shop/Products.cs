using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks for the shop's state.</summary>
[MessagePackObject]
public sealed class ProductListReq : Protocol<ProductListRes>;

/// <summary>What is on offer and what the player has bought of it.</summary>
[MessagePackObject]
public sealed class ProductListRes : ProtocolRes
{
    [Key(2)] public DateTime DailyLimitDate;
    [Key(3)] public List<ProductDailyInfo>? ProductDailyInfos;
    [Key(4)] public List<ProductSpecialInfo>? ProductSpecialInfos;
    [Key(5)] public List<ProductBuyCycleHistoryInfo>? ProductBuyCycleHistoryInfos;
    [Key(6)] public List<ProductBuyTotalHistoryInfo>? ProductBuyTotalHistoryInfos;

    /// <summary>When each free product can be taken again.</summary>
    [Key(7)] public Dictionary<int, DateTime>? FreeBuyProductIdDates;

    /// <summary>Paid refreshes of the daily shop so far, with which their price rises.</summary>
    [Key(8)] public short DailyReplaceCnt;

    [Key(9)] public List<ProductGachaFailInfo>? ProductGachaFailInfos;

    /// <summary>The shop is being reviewed and shows nearly everything, whatever its dates and limits.</summary>
    [Key(10)] public bool IsInspection;

    /// <summary>Tickets for a free single draw.</summary>
    [Key(12)] public byte Free1Ticket;

    [Key(13)] public List<ProductOpenInfo>? ProductOpenInfos;
    [Key(14)] public List<GoodsExchangeCycleHistoryInfo>? GoodsExchangeCycleHistoryInfos;
    [Key(15)] public DateTime ProductArenaLimitDate;
    [Key(16)] public List<ProductArenaInfo>? ProductArenaInfos;

    /// <summary>The entry itself, also when its cycle has ended.</summary>
    public ProductBuyCycleHistoryInfo? GetProductBuyCycleHistoryInfo(int productId) =>
        ProductBuyCycleHistoryInfos?.Find(history => history.ProductId == productId);

    public ProductBuyTotalHistoryInfo? GetProductBuyTotalHistoryInfo(int productId) =>
        ProductBuyTotalHistoryInfos?.Find(history => history.ProductId == productId);
}

/// <summary>Buys a product for anything but real money.</summary>
[MessagePackObject]
public sealed class ProductBuyReq : Protocol<ProductBuyRes>
{
    [Key(1)] public eProductSaleType ProductSaleType;

    /// <summary>The slot of the special display; else 0.</summary>
    [Key(2)] public sbyte Slot;

    [Key(3)] public int ProductId;

    /// <summary>The equipment of a daily slot, which has no product id; else 0.</summary>
    [Key(4)] public int EquipId;

    [Key(5)] public ushort EquipCnt;
    [Key(7)] public eProductPayMoneyType PayMoneyType;
    [Key(8)] public int Price;
}

/// <summary>The purchase repeated, what it granted and the balances afterwards.</summary>
[MessagePackObject]
public sealed class ProductBuyRes : ProtocolRes
{
    [Key(2)] public eProductSaleType ProductSaleType;

    /// <summary>The slot of the special display; else 0.</summary>
    [Key(3)] public sbyte Slot;

    [Key(4)] public int ProductId;

    /// <summary>The equipment of a daily slot, which has no product id; else 0.</summary>
    [Key(5)] public int EquipId;

    [Key(6)] public ushort EquipCnt;
    [Key(8)] public eProductPayMoneyType PayMoneyType;
    [Key(9)] public int Price;
    [Key(10)] public List<GoodsInfo>? Takes;
    [Key(11)] public List<RirerTakeInfo>? RirerTakes;
    [Key(12)] public long MyGold;
    [Key(13)] public int MyCash;
    [Key(14)] public int MyFreeCash;
    [Key(15)] public List<long>? MailIdxs;
    [Key(16)] public long MyFreeGold;
    [Key(17)] public byte FailCnt;
    [Key(18)] public short MyGachaMileage;

    /// <summary>One more balance that the purchase changed, to <see cref="MyGoodsCnt"/>.</summary>
    [Key(19)] public eGoodsType SubGoodsType;

    [Key(20)] public int MyGoodsCnt;
}

/// <summary>Asks how many of the limited products are sold.</summary>
[MessagePackObject]
public sealed class ProductBuyCntTotalListReq : Protocol<ProductBuyCntTotalListRes>;

/// <summary>The sales of those products to all players.</summary>
[MessagePackObject]
public sealed class ProductBuyCntTotalListRes : ProtocolRes
{
    [Key(3)] public List<ProductBuyCntInfo>? ServerTotalProductBuyCnts;

    public ProductBuyCntInfo? GetServerTotalProductBuyCnts(int productId) =>
        ServerTotalProductBuyCnts?.Find(sales => sales.Id == productId);
}

/// <summary>Refreshes the daily shop for gems.</summary>
[MessagePackObject]
public sealed class ProductDailyReplaceReq : Protocol<ProductDailyReplaceRes>
{
    [Key(1)] public int UseCash;
}

/// <summary>The new daily offers.</summary>
[MessagePackObject]
public sealed class ProductDailyReplaceRes : ProtocolRes
{
    [Key(2)] public int UseCash;
    [Key(3)] public DateTime DailyLimitDate;
    [Key(4)] public List<ProductDailyInfo>? ProductDailyInfos;
    [Key(5)] public short DailyReplaceCnt;
}

/// <summary>Draws a purchase's random result again.</summary>
[MessagePackObject]
public sealed class ProductResultChangeReq : Protocol<ProductResultChangeRes>
{
    [Key(1)] public int ProductId;
}

/// <summary>The goods taken back and those granted instead.</summary>
[MessagePackObject]
public sealed class ProductResultChangeRes : ProtocolRes
{
    [Key(2)] public int ProductId;
    [Key(3)] public List<GoodsInfo>? OldTakes;
    [Key(4)] public int UseCash;
    [Key(5)] public List<GoodsInfo>? Takes;
    [Key(6)] public List<RirerTakeInfo>? RirerTakes;
    [Key(7)] public int MyFreeCash;
    [Key(8)] public int MyCash;
}

/// <summary>Takes an exchange offer a number of times.</summary>
[MessagePackObject]
public sealed class GoodsExchangeReq : Protocol<GoodsExchangeRes>
{
    [Key(1)] public int Id;
    [Key(2)] public int Count;
}

/// <summary>The goods exchanged for, at once or by mail.</summary>
[MessagePackObject]
public sealed class GoodsExchangeRes : ProtocolRes
{
    [Key(2)] public int Id;
    [Key(3)] public int Count;
    [Key(4)] public long MailIdx;
    [Key(5)] public List<GoodsInfo>? GoodsInfos;
}

/// <summary>Buys an offer of the arena shop.</summary>
[MessagePackObject]
public sealed class ProductArenaBuyReq : Protocol<ProductArenaBuyRes>
{
    [Key(1)] public byte ApId;
    [Key(2)] public int EquipId;
}

/// <summary>Whether the arena offer was bought.</summary>
[MessagePackObject]
public sealed class ProductArenaBuyRes : ProtocolRes;

/// <summary>Refreshes the arena shop, free once its offers have run out.</summary>
[MessagePackObject]
public sealed class ProductArenaRefreshReq : Protocol<ProductArenaRefreshRes>
{
    [Key(1)] public int UseCash;
}

/// <summary>The new arena offers.</summary>
[MessagePackObject]
public sealed class ProductArenaRefreshRes : ProtocolRes
{
    [Key(2)] public int UseCash;
    [Key(3)] public DateTime ArenaLimitDate;
    [Key(4)] public List<ProductArenaInfo>? ProductArenaInfos;
}
