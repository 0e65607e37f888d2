using System.Diagnostics.CodeAnalysis;
using Brimzel.Design;
using Shared;
using Tolvan;

/// <summary>Everything that the shop sells.</summary>
public sealed class ProductListData : Table<ProductList>
{
    /// <summary>The product that has this id in any of the stores.</summary>
    public ProductList? GetMarketProductData(string marketPID) => Find(product =>
        product.GoogleProductId == marketPID || product.AppleProductId == marketPID
        || product.OneStoreProductId == marketPID || product.SamsungStoreProductId == marketPID);

    /// <param name="category"><see cref="eShopCategory.None"/> stands for every category.</param>
    public List<ProductList> GetAllDataByCategory(eShopCategory category) => FindAll(product =>
        product.Available == 1 && (eProductSaleType)product.SaleType != eProductSaleType.SpecialDisplay
        && (category == eShopCategory.None || (eShopCategory)product.ShopCategory == category));

    /// <summary>The products that a store sells, available or not; null while the table is not loaded.</summary>
    public List<ProductList>? GetAllMarketProduct(MarketType market) =>
        IsLoaded() ? FindAll(product => StoreIdOf(product, market) is not null) : null;

    public List<GoodsInfo>? GetGoodsInfos(int productId) => GetGoodsInfos(GetData(productId));

    /// <summary>What one purchase delivers; the bonus is part of the first total already.</summary>
    [return: NotNullIfNotNull(nameof(data))]
    public List<GoodsInfo>? GetGoodsInfos(ProductList? data)
    {
        if (data is null)
            return null;

        List<GoodsInfo> slots =
        [
            new() { Type = (eGoodsType)data.Product1Type, Id = data.Product1ReferenceId, Cnt = data.Product1TotalQuantity },
            new() { Type = (eGoodsType)data.Product2Type, Id = data.Product2ReferenceId, Cnt = data.Product2TotalQuantity },
            new() { Type = (eGoodsType)data.Product3Type, Id = data.Product3ReferenceId, Cnt = data.Product3TotalQuantity },
            new() { Type = (eGoodsType)data.Product4Type, Id = data.Product4ReferenceId, Cnt = data.Product4TotalQuantity },
        ];
        return slots.FindAll(goods => goods.Type != eGoodsType.None);
    }

    /// <summary>The product's id in a store; null when that store does not sell it.</summary>
    public static string? StoreIdOf(ProductList product, MarketType market)
    {
        var id = market switch
        {
            MarketType.AppleStore => product.AppleProductId,
            MarketType.GooglePlay => product.GoogleProductId,
            MarketType.OneStore => product.OneStoreProductId,
            MarketType.SamsungStore => product.SamsungStoreProductId,
            _ => null,
        };
        return id is "" or "none" ? null : id;
    }
}

/// <summary>The packages that pay out every day for a time.</summary>
public sealed class PeriodPackageListData : Table<PeriodPackageList>
{
    /// <summary>What each of the package's days brings.</summary>
    public static List<GoodsInfo> GoodsOfDay(PeriodPackageList package) =>
    [
        new() { Type = (eGoodsType)package.Goods1Type, Id = package.Goods1RefernceId, Cnt = package.Goods1Quantity },
        new() { Type = (eGoodsType)package.Goods2Type, Id = package.Goods2RefernceId, Cnt = package.Goods2Quantity },
        new() { Type = (eGoodsType)package.Goods3Type, Id = package.Goods3RefernceId, Cnt = package.Goods3Quantity },
    ];
}
