namespace Tolvan;

/// <summary>A product as the store's catalogue describes it.</summary>
public sealed class IAPProduct
{
    public string productId = "";
    public string title = "";

    /// <summary>The price as the store writes it, with its currency.</summary>
    public string price = "";

    public string description = "";
    public string currencyCode = "";

    /// <summary>The price as a number.</summary>
    public float priceOnly;

    public override string ToString() =>
        $"[IAPProduct[: productId: {productId}, title: {title}, price: {price}, "
        + $"description: {description}, priceCurrencyCode: {currencyCode}]";
}
