using Brimzel.Design;
using Tolvan;

/// <summary>A product, an exchange or a daily offer as a shop screen shows it.</summary>
public sealed class ProductInfo
{
    public eShopCategory shopCategory;
    public eProductSaleType productSaleType;
    public sbyte slot;

    /// <summary>The id of the product's row, or of the exchange's.</summary>
    public int productId;

    public int equipId;
    public ushort equipCnt;

    /// <summary>The purchases left to this player, in the cycle or in all.</summary>
    public int amountOfStock;

    public DateTime limitDate;
    public eProductPayMoneyType payMoneyType;
    public int price;
    public short productOrder;

    /// <summary>The player's level is too low.</summary>
    public bool isLock;

    public bool isPackage;
    public ProductList? productData;
    public Equipment? equipmentData;
    public GoodsExchange? goodsExchangeData;

    /// <summary>True until <see cref="ProductModel.IsUnsoldProduct(ProductInfo)"/> has settled it.</summary>
    public bool isSoldout = true;

    public ProductInfo()
    {
    }

    public ProductInfo(ProductList row)
    {
        productData = row;
        productId = row.Id;
        shopCategory = (eShopCategory)row.ShopCategory;
        productSaleType = (eProductSaleType)row.SaleType;
        payMoneyType = (eProductPayMoneyType)row.PayMoneyType;
        price = row.SellPrice;
        productOrder = row.ProductOrder;
        amountOfStock = row.UserTotalLimitCount;
        limitDate = row.SaleEndDate;
        isSoldout = row.UserTotalLimitCount < 1;
    }

    /// <summary>Whether the stock shows that the player has bought the product before.</summary>
    public bool IsFirstBuyRecord => productData is { } row
        && amountOfStock < (row.UserLimitCountForCycle != 0 ? row.UserLimitCountForCycle : row.UserTotalLimitCount);

    public ProductInfo Copy() => (ProductInfo)MemberwiseClone();
}
