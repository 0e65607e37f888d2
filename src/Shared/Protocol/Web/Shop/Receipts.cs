using System.Diagnostics.CodeAnalysis;
using MessagePack;
using Shared;
using Tolvan;

namespace TolvanGame;

/// <summary>Hands store purchases to the server to be checked and granted; each store's proof stands at key 3.</summary>
[MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class ReceiptReq : Protocol<ReceiptRes>
{
    [Key(1)] public MarketType Market;
    [Key(2)] public PublisherType Publisher;
    [Key(4)] public string? Language;
}

/// <summary>The outcome of a receipt check; each store's verdicts stand at key 2.</summary>
[MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class ReceiptRes : ProtocolRes
{
    /// <summary>The encoded <see cref="Tolvan.PurchasedData"/>; null when nothing was granted.</summary>
    [Key(3)] public byte[]? PurchasedData;
}

/// <summary>The server's verdict on one purchase.</summary>
public enum ConsumptionState
{
    None = 0,

    /// <summary>Good and not granted before: it is granted now.</summary>
    Yet = 1,

    Consumed = 2,
    Duplicated = 3,
    Canceled = 4,
    Unauthorized = 5,
    Invalid = 6,
    Unknown = 7,
    ConsumeSubscribe = 8,
    CancelSubscribe = 9,
    InGracePeriodSubscribe = 10,
    OnHoldSubscribe = 11,
    PausedSubscribe = 12,
    ExpiresSubscribe = 13,
    SubscriptionNull = 14,
    ProductIdNotExists = 90,
}

/// <summary>The other account that a subscription belongs to.</summary>
[MessagePackObject]
public sealed class SubscribeOtherUser
{
    [Key(0)] public long Suid;
    [Key(1)] public string? Nickname;
    [Key(2)] public DateTime ExpireTime;
}

/// <summary>Has Google Play purchases checked.</summary>
[MessagePackObject]
public sealed class ConsumeGoogleReceiptReq : ReceiptReq
{
    [Key(3)] public List<GooglePurchasedProduct>? Products;
}

/// <summary>A verdict on each Google Play purchase.</summary>
[MessagePackObject]
public sealed class ConsumeGoogleReceiptRes : ReceiptRes
{
    [Key(2)] public List<GoogleConsumedProduct>? Products;
}

/// <summary>The proof of a Google Play purchase.</summary>
[MessagePackObject]
public sealed class GooglePurchasedProduct
{
    [Key(0)] public string? PackageName;
    [Key(1)] public string? OrderId;
    [Key(2)] public string? ProductId;
    [Key(3)] public string? Token;
    [Key(4)] public bool IsSubscribe;
}

/// <summary>The verdict on a Google Play purchase.</summary>
[MessagePackObject]
public sealed class GoogleConsumedProduct
{
    [Key(0)] public string? OrderId;
    [Key(1)] public string? ProductId;
    [Key(2)] public ConsumptionState ConsumptionState;
    [Key(3)] public int PurchaseState;
    [Key(4)] public DateTime? ExpiryTime;
    [Key(5)] public SubscribeOtherUser? SubscribeOtherUser;
}

/// <summary>Has an App Store receipt checked.</summary>
[MessagePackObject]
public sealed class ConsumeAppleReceiptReq : ReceiptReq
{
    [Key(3)] public string? Receipt;
}

/// <summary>A verdict on each transaction of the receipt.</summary>
[MessagePackObject]
public sealed class ConsumeAppleReceiptRes : ReceiptRes
{
    [Key(2)] public List<StoreKitTransaction>? Transactions;
}

/// <summary>Has App Store transactions checked by their ids.</summary>
[MessagePackObject]
public sealed class ConsumeAppleReceipt2Req : ReceiptReq
{
    [Key(3)] public List<string>? TransactionIds;
}

/// <summary>A verdict on each of those transactions.</summary>
[MessagePackObject]
public sealed class ConsumeAppleReceipt2Res : ReceiptRes
{
    [Key(2)] public List<StoreKitTransaction>? Transactions;
}

/// <summary>Claims the reward for an App Store pre-order.</summary>
[MessagePackObject]
public sealed class ConsumeApplePreOrderReq : ReceiptReq
{
    [Key(3)] public string? Receipt;
}

/// <summary>Whether the pre-order was rewarded just now.</summary>
[MessagePackObject]
public sealed class ConsumeApplePreOrderRes : ProtocolRes
{
    [Key(2)] public bool IsRewardedNow;
}

/// <summary>The verdicts on App Store transactions, numbered unlike <see cref="ConsumptionState"/>.</summary>
public enum TransactionState
{
    None = 0,
    NotConsumed = 1,
    Consumed = 2,
    Duplicated = 3,
    ConsumeSubscribe = 4,
    CancelSubscribe = 5,
    InGracePeriodSubscribe = 6,
    OnHoldSubscribe = 7,
    PausedSubscribe = 8,
    ExpiresSubscribe = 9,
    SubscriptionNull = 10,
}

/// <summary>The verdict on an App Store transaction.</summary>
[MessagePackObject]
public sealed class StoreKitTransaction
{
    [Key(0)] public string? ProductId;
    [Key(1)] public long TransactionId;
    [Key(2)] public int Quantity;
    [Key(3)] public TransactionState TransactionState;
    [Key(4)] public DateTime? ExpiryTime;
    [Key(5)] public SubscribeOtherUser? SubscribeOtherUser;
}

/// <summary>Has ONE store purchases checked.</summary>
[MessagePackObject]
public sealed class ConsumeOneStoreReceiptReq : ReceiptReq
{
    [Key(3)] public List<OneStorePurchasedProduct>? Products;
}

/// <summary>The ONE store purchases with their verdicts.</summary>
[MessagePackObject]
public sealed class ConsumeOneStoreReceiptRes : ReceiptRes
{
    [Key(2)] public List<OneStorePurchasedProduct>? Products;
}

/// <summary>A ONE store purchase, into which the answer writes its verdict.</summary>
[MessagePackObject]
public sealed class OneStorePurchasedProduct
{
    [Key(0)] public string? OrderId;
    [Key(1)] public string? PackageName;
    [Key(2)] public string? ProductId;
    [Key(3)] public long PurchaseTime;
    [Key(4)] public string? PurchaseId;
    [Key(5)] public string? DeveloperPayload;
    [Key(6)] public int PurchaseState;
    [Key(7)] public int RecurringState;
    [Key(8)] public ConsumptionState ConsumptionState;
    [Key(9)] public string? PurchaseToken;
}

/// <summary>Has Samsung store purchases checked.</summary>
[MessagePackObject]
public sealed class ConsumeSamsungReceiptReq : ReceiptReq
{
    [Key(3)] public List<SamsungStorePurchasedProduct>? Products;
}

/// <summary>A verdict on each Samsung store purchase.</summary>
[MessagePackObject]
public sealed class ConsumeSamsungReceiptRes : ReceiptRes
{
    [Key(2)] public List<SamsungStoreConsumedProduct>? Products;
}

/// <summary>The proof of a Samsung store purchase.</summary>
[MessagePackObject]
public sealed class SamsungStorePurchasedProduct
{
    [Key(0)] public string? PurchaseId;
    [Key(1)] public string? ItemId;
    [Key(2)] public string? PaymentId;
    [Key(3)] public bool IsSubscribe;
}

/// <summary>The verdict on a Samsung store purchase.</summary>
[MessagePackObject]
public sealed class SamsungStoreConsumedProduct
{
    [Key(0)] public string? PurchaseId;
    [Key(1)] public string? ItemId;
    [Key(2)] public string? PaymentId;
    [Key(3)] public ConsumptionState ConsumptionState;
    [Key(4)] public int PurchaseState;
    [Key(5)] public DateTime? ExpiryTime;
    [Key(6)] public SubscribeOtherUser? SubscribeOtherUser;
}
