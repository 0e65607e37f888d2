namespace Brimzel.Shop;

/// <summary>A box on a card of its own, with the gauge that counts towards the one that is sure to hold a hit.</summary>
public sealed class RirerProduct : ProductItem
{
    public GuaranteeGauge confirmCountGroup = null!;

    public override void SetProduct(ProductInfo product)
    {
        base.SetProduct(product);
        confirmCountGroup.Show(product.productData);
    }
}

/// <summary>A box that is sold for a time, on a card that always says how long.</summary>
public sealed class EventRirerProduct : ProductItem
{
    public override void SetProduct(ProductInfo product)
    {
        base.SetProduct(product);
        productElement.ShowEnd(product.limitDate);
    }
}
