/*
 * Fetches the refunded purchases from the server, joins each with the store's title and price for
 * display, and keeps the list so that a later caller may be answered at once without a request.
 */
namespace Tolvan;

// The refunded purchases that keep an account blocked until they are bought again.
public static partial class IAP
{
    /// <summary>
    /// Null means not known, so a request is needed; an empty list means that the server named
    /// none, and is served as a kept answer. A failed request puts it back to null.
    /// </summary>
    static List<RefundedItemInfo>? _refundedItemsForReactivateAccount;

    public delegate void OnGetRefundRefundedItemsForReactivateAccount(bool result, List<RefundedItemInfo>? refundedItems);

    public static void getRefundRefundedItemsForReactivateAccount(
        bool bGetLocalDataIfExists, OnGetRefundRefundedItemsForReactivateAccount callback)
    {
        if (bGetLocalDataIfExists && _refundedItemsForReactivateAccount is { } kept)
        {
            callback(true, kept);
            return;
        }

        Web.RequestRefundedItemsForReactivateAccount((error, refunded) =>
        {
            if (error == WebClient.ErrorCode.SUCCESS)
                setRefundedItemsForReactivateAccount(refunded);
            else
                _refundedItemsForReactivateAccount = null;

            callback(error == WebClient.ErrorCode.SUCCESS, _refundedItemsForReactivateAccount);
        });
    }

    public static void setRefundedItemsForReactivateAccount(List<RefundAbusingProduct>? refundedItems) =>
        _refundedItemsForReactivateAccount = refundedItems?.ConvertAll(Describe) ?? [];

    static RefundedItemInfo Describe(RefundAbusingProduct refund)
    {
        var id = refund.ProductId ?? "";
        // A product that the store has not described stays in the list, with an error title and no
        // price.
        var details = Bridge.GetProductDetails(id);
        var time = refund.RefundTime.ToLocalTime();
        return new($"{time:d} {time:t}", details?.Title ?? "Error : Not Found", details?.Price ?? "", id);
    }
}
