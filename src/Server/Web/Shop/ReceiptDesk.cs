/*
 * Turns purchase tokens into delivered products, with a verdict for each. The public Redeem passes
 * the purchases in order to the private one, which checks and delivers each through Sale and adds
 * its goods to one shared PurchasedData. A digest of each redeemed token stays on the account, and
 * new tokens are compared with those of all accounts.
 */
using TolvanGame;

namespace Server;

/// <summary>Purchases from the store. No money is involved, so every new token is taken at its word.</summary>
sealed class ReceiptDesk(Visit visit) : Desk(visit)
{
    const float DollarsInCent = 0.01f;

    public ConsumeGoogleReceiptRes Redeem(ConsumeGoogleReceiptReq request)
    {
        var granted = new PurchasedData { Takes = [], MailIdxs = [], OrderIds = [] };
        // The collection expression runs the query at once. Were it deferred, OrderIds would still
        // be empty when the answer below tests it.
        List<GoogleConsumedProduct> verdicts =
        [
            .. (request.Products ?? []).OfType<GooglePurchasedProduct>().Select(purchase => new GoogleConsumedProduct
            {
                OrderId = purchase.OrderId,
                ProductId = purchase.ProductId,
                ConsumptionState = Redeem(purchase, granted),
            }),
        ];
        return new() { Products = verdicts, PurchasedData = granted.OrderIds.Count == 0 ? null : Codec.Encode(granted) };
    }

    public RefundAbusingGetListRes Refunds(RefundAbusingGetListReq _) => new() { Products = [] };

    public RefundAbusingGoogleConsumeRes BuyBack(RefundAbusingGoogleConsumeReq _) =>
        throw new RefusedException(Result.NotImplemented);

    ConsumptionState Redeem(GooglePurchasedProduct purchase, PurchasedData granted)
    {
        var product = Tables.ProductList.Rows
            .FirstOrDefault(row => row.PayMoneyType == (byte)eProductPayMoneyType.Real && row.GoogleProductId == purchase.ProductId);
        if (product is null)
            return ConsumptionState.ProductIdNotExists;

        if (string.IsNullOrEmpty(purchase.Token))
            return ConsumptionState.Invalid;

        var token = Secrets.Digest(purchase.Token);
        if (Transaction.Accounts.Any(account => account.ReceiptDigests.Contains(token)))
            return ConsumptionState.Duplicated;

        var sale = new Sale(Player, product);
        // The token is not noted here, so the same purchase can be sent again once the product is
        // available.
        if (sale.Restriction() is not null)
            return ConsumptionState.Canceled;

        var delivery = sale.Deliver();
        Account.ReceiptDigests.Add(token);
        // A SellPrice of 499 adds 4.99.
        Account.Spending.Add(product.SellPrice * DollarsInCent);
        Player.CountQuest(eQuestCategory.FirstBuyProduct, 1);

        granted.Takes = Goods.Merge([.. granted.Takes!, .. delivery.Takes!]);
        granted.MailIdxs!.AddRange(delivery.MailIdxs!);
        granted.OrderIds!.Add(purchase.OrderId ?? "");
        // The list of boxes stays null until a purchase brings some.
        if (delivery.RirerTakes is { } boxes)
            (granted.RirerTakes ??= []).AddRange(boxes);

        // This is the verdict of a delivered purchase; the returns above grant nothing.
        return ConsumptionState.Yet;
    }
}
