using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks what a store sells.</summary>
[MessagePackObject]
public sealed class StoreProductListReq : Protocol<StoreProductListRes>
{
    [Key(1)] public MarketType Market;
    [Key(2)] public PublisherType Publisher;
    [Key(3)] public Language Language;
}

/// <summary>The store's products and prices.</summary>
[MessagePackObject]
public sealed class StoreProductListRes : ProtocolRes
{
    [Key(2)] public List<string>? PriceIds;
    [Key(3)] public List<StoreProduct>? Products;
}

/// <summary>Announces a store purchase.</summary>
[MessagePackObject]
public sealed class StorePurchaseInitReq : Protocol<StorePurchaseInitRes>
{
    [Key(1)] public MarketType Market;
    [Key(2)] public PublisherType Publisher;
    [Key(3)] public string? PriceId;
    [Key(4)] public int ProductId;
}

/// <summary>The number under which the purchase is booked.</summary>
[MessagePackObject]
public sealed class StorePurchaseInitRes : ProtocolRes
{
    [Key(2)] public long Seq;
}

/// <summary>Calls off an announced store purchase.</summary>
[MessagePackObject]
public sealed class StorePurchaseCancelReq : Protocol<StorePurchaseCancelRes>
{
    [Key(1)] public long Seq;
    [Key(2)] public MarketType Market;
    [Key(3)] public PublisherType Publisher;
    [Key(4)] public string? PriceId;
    [Key(5)] public bool IsFailed;
}

/// <summary>The state in which the purchase is left.</summary>
[MessagePackObject]
public sealed class StorePurchaseCancelRes : ProtocolRes
{
    [Key(2)] public PurchaseState State;
}

/// <summary>Opens a transaction for a price.</summary>
[MessagePackObject]
public sealed class TransactionPurchaseReq : Protocol<TransactionPurchaseRes>
{
    [Key(1)] public MarketType Market;
    [Key(2)] public PublisherType Publisher;
    [Key(3)] public string? PriceId;
}

/// <summary>The transaction's id.</summary>
[MessagePackObject]
public sealed class TransactionPurchaseRes : ProtocolRes
{
    [Key(2)] public string? TransactionId;
}

/// <summary>Asks for the player's subscriptions.</summary>
[MessagePackObject]
public sealed class SubscribeListReq : Protocol<SubscribeListRes>;

/// <summary>The subscriptions in all stores.</summary>
[MessagePackObject]
public sealed class SubscribeListRes : ProtocolRes
{
    [Key(2)] public List<SubscribeInfo>? SubscribeInfos;
}

/// <summary>A subscription of the player.</summary>
[MessagePackObject]
public sealed class SubscribeInfo
{
    [Key(0)] public string? ProductId;
    [Key(1)] public DateTime ExpireDate;
    [Key(2)] public MarketType Market;
    [Key(3)] public bool IsCancel;
    [Key(4)] public bool IsPaymentCheckRequired;
}

/// <summary>A product in the store's own words.</summary>
[MessagePackObject]
public sealed class ShopProductInfo
{
    [Key(0)] public string? ProductId;
    [Key(1)] public string? Title;
    [Key(2)] public string? Price;
    [Key(3)] public string? Description;
}

/// <summary>A line of a store order.</summary>
[MessagePackObject]
public sealed class LineItem
{
    [Key(0)] public int ItemId;
    [Key(1)] public int Quantity;
    [Key(2)] public long Amount;
    [Key(3)] public string? Description;
    [Key(4)] public string? Category;
}

/// <summary>Asks what is on sale on Steam.</summary>
[MessagePackObject]
public sealed class SteamProductListReq : Protocol<SteamProductListRes>
{
    [Key(1)] public ulong SteamId;
}

/// <summary>The products on Steam.</summary>
[MessagePackObject]
public sealed class SteamProductListRes : ProtocolRes
{
    [Key(2)] public List<SteamProductInfo>? Products;
}

/// <summary>A product on Steam with its local price.</summary>
[MessagePackObject]
public sealed class SteamProductInfo
{
    [Key(0)] public string? ProductId;
    [Key(1)] public string? Title;
    [Key(2)] public string? Currency;
    [Key(3)] public decimal? Price;
    [Key(4)] public string? Description;
}

/// <summary>Begins a purchase on Steam.</summary>
[MessagePackObject]
public sealed class SteamInitTransactionReq : Protocol<SteamInitTransactionRes>
{
    [Key(1)] public ulong SteamId;
    [Key(2)] public string? Sku;
}

/// <summary>The Steam order, or why there is none.</summary>
[MessagePackObject]
public sealed class SteamInitTransactionRes : ProtocolRes
{
    [Key(2)] public bool IsSucceeded;
    [Key(3)] public long OrderId;
    [Key(4)] public long TransId;
    [Key(5)] public string? SteamUrl;
    [Key(6)] public int ErrorCode;
    [Key(7)] public string? ErrorDesc;
}

/// <summary>Completes an order on Steam.</summary>
[MessagePackObject]
public sealed class SteamFinalizeTransactionReq : Protocol<SteamFinalizeTransactionRes>
{
    [Key(1)] public long OrderId;
}

/// <summary>What the Steam order granted, or why it failed.</summary>
[MessagePackObject]
public sealed class SteamFinalizeTransactionRes : ProtocolRes
{
    [Key(2)] public bool IsSucceeded;
    [Key(3)] public int ErrorCode;
    [Key(4)] public string? ErrorDesc;
    [Key(5)] public byte[]? PurchasedData;
}
