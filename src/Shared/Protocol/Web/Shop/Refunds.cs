using System.Diagnostics.CodeAnalysis;
using MessagePack;
using Shared;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks which refunded purchases keep the account blocked.</summary>
[MessagePackObject]
public sealed class RefundAbusingGetListReq : Protocol<RefundAbusingGetListRes>;

/// <summary>The purchases to pay for again.</summary>
[MessagePackObject]
public sealed class RefundAbusingGetListRes : ProtocolRes
{
    [Key(2)] public List<RefundAbusingProduct>? Products;
}

/// <summary>The outcome of paying again for refunded purchases, with those that still block the account.</summary>
[MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class RefundReceiptRes : ReceiptRes
{
    [Key(4)] public List<RefundAbusingProduct>? RefundAbusingProducts;
}

/// <summary>Pays off refunds with Google Play purchases.</summary>
[MessagePackObject]
public sealed class RefundAbusingGoogleConsumeReq : ReceiptReq
{
    [Key(3)] public List<GooglePurchasedProduct>? Products;
}

/// <summary>A verdict on each Google Play repayment.</summary>
[MessagePackObject]
public sealed class RefundAbusingGoogleConsumeRes : RefundReceiptRes
{
    [Key(2)] public List<GoogleConsumedProduct>? Products;
}

/// <summary>Pays off refunds with an App Store receipt.</summary>
[MessagePackObject]
public sealed class RefundAbusingAppleConsumeReq : ReceiptReq
{
    [Key(3)] public string? Receipt;
}

/// <summary>A verdict on each repayment in the receipt.</summary>
[MessagePackObject]
public sealed class RefundAbusingAppleConsumeRes : RefundReceiptRes
{
    [Key(2)] public List<StoreKitTransaction>? Transactions;
}

/// <summary>Pays off refunds with App Store transactions.</summary>
[MessagePackObject]
public sealed class RefundAbusingAppleConsume2Req : ReceiptReq
{
    [Key(3)] public List<string>? TransactionIds;
}

/// <summary>A verdict on each of those repayments.</summary>
[MessagePackObject]
public sealed class RefundAbusingAppleConsume2Res : RefundReceiptRes
{
    [Key(2)] public List<StoreKitTransaction>? Transactions;
}
