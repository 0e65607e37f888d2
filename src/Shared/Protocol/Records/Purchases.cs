using MessagePack;
using Shared;

namespace Tolvan;

/// <summary>How far a store purchase has come in the server's books.</summary>
public enum PurchaseState : sbyte
{
    FailedInServer = -3,
    FailedInClient = -2,
    CanceledByClient = -1,
    Initialized = 0,
    Confirmed = 1,
    Consumed = 2,
    Duplicated = 3,
}

/// <summary>A shop product as the store lists it.</summary>
[MessagePackObject]
public sealed class StoreProduct
{
    [Key(0)] public int ProductId;
    [Key(1)] public string? ProductCode;
    [Key(2)] public string? ProductName;
    [Key(3)] public string? PriceId;
}

/// <summary>The identity of a store purchase.</summary>
[MessagePackObject]
public sealed class PurchasedInfo
{
    [Key(0)] public string? TransactionId;
    [Key(1)] public string? ProductId;

    public static PurchasedInfo? Deserialize(byte[] bytes) => Codec.Decode<PurchasedInfo>(bytes);
}

/// <summary>What a confirmed real-money purchase granted.</summary>
[MessagePackObject]
public sealed class PurchasedData
{
    [Key(0)] public List<GoodsInfo>? Takes;
    [Key(1)] public List<RirerTakeInfo>? RirerTakes;
    [Key(2)] public List<long>? MailIdxs;
    [Key(3)] public List<string>? OrderIds;

    public static PurchasedData? Deserialize(byte[] bytes) => Codec.Decode<PurchasedData>(bytes);
}

/// <summary>What a coupon granted.</summary>
[MessagePackObject]
public sealed class CouponData
{
    [Key(0)] public List<GoodsInfo>? Takes;
    [Key(1)] public List<RirerTakeInfo>? RirerTakes;
    [Key(2)] public List<long>? MailIdxs;
    [Key(3)] public string? Coupon;
}

/// <summary>A store purchase that the player had refunded.</summary>
[MessagePackObject]
public sealed class RefundAbusingProduct
{
    [Key(0)] public string? ProductId;
    [Key(1)] public DateTime RefundTime;

    public RefundAbusingProduct(string? productId, DateTime refundTime) => (ProductId, RefundTime) = (productId, refundTime);
}

/// <summary>The sum of the player's real-money purchases, in whole currency units.</summary>
[MessagePackObject]
public sealed class IapInfo
{
    [Key(0)] public int Cnt;
    [Key(1)] public double MaxPrice;
    [Key(2)] public double SumPrice;

    public void Add(double price)
    {
        Cnt++;
        MaxPrice = Math.Max(MaxPrice, price);
        SumPrice += price;
    }
}
