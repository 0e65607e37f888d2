/*
 * Builds the shop's ProductList rows. A derived formula calls Shelf to choose the tab and theme,
 * then Sell for each product, and Sell fills in the defaults and adds the row. The methods of
 * ProductTerms then alter that same row in place and return it, so they are chained onto the
 * result of Sell. Where two terms set the same column, the later call wins.
 */
using Tolvan;

namespace Content;

/// <summary>What a product costs. Real money is counted in cents.</summary>
readonly record struct Price(eProductPayMoneyType Money, int Amount = 0)
{
    /// <summary>
    /// The amount stays 0 here and for Video, so Sell writes a SellPrice of 0 for both.
    /// </summary>
    public static Price Nothing => new(eProductPayMoneyType.Free);

    public static Price Video => new(eProductPayMoneyType.Ad);

    public static Price InCents(int amount) => new(eProductPayMoneyType.Real, amount);

    public static Price InGems(int amount) => new(eProductPayMoneyType.Cash, amount);

    public static Price InGold(int amount) => new(eProductPayMoneyType.Gold, amount);

    public static Price InXCoins(int amount) => new(eProductPayMoneyType.XCoin, amount);
}

/// <summary>A formula that fills the shop: a product is on sale for good until it is told otherwise.</summary>
abstract class ProductFormula : EconomyFormula
{
    /// <summary>
    /// Sell reads both fields, so one Shelf call holds for all products up to the next one. Before
    /// the first call they are the enum's zero value and theme 0.
    /// </summary>
    eShopCategory category;
    int theme;

    /// <summary>Chooses the tab, and the colour theme of the cards, for the products that follow.</summary>
    protected void Shelf(eShopCategory tab, int cardTheme = 0) => (category, theme) = (tab, cardTheme);

    protected ProductList Sell(int id, string nameKey, string picture, Price price, params Goods[] goods)
    {
        // Only a product for real money gets a store id, the same in all four stores and ending in
        // the product's own id.
        var storeId = price.Money == eProductPayMoneyType.Real ? $"brimzel.product.{id}" : "none";
        var product = new ProductList
        {
            Id = id,
            ShopCategory = (byte)category,
            PayMoneyType = (byte)price.Money,
            SellPrice = price.Amount,
            GoogleProductId = storeId,
            AppleProductId = storeId,
            OneStoreProductId = storeId,
            SamsungStoreProductId = storeId,
            SaleType = (byte)eProductSaleType.Common,
            SaleStartDate = Calendar.First,
            SaleEndDate = Calendar.Last,
            ProductOrder = (short)NextId<ProductList>(),
            Available = 1,
            BannerResourceName = "none",
            ResourceName = picture,
            BackgroundResourceName = "Shop_Item_Background",
            BackgroundThemeIndex = theme,
            NameKey1 = "none",
            NameKey2 = nameKey,
        };
        // All three calls go through the goods in the same order, so position n of type, id and
        // quantity describes one good. Sorting or filtering just one of them would mix the goods
        // up.
        Fill(product, "Product{0}Type", goods.Select(each => Stock(each).Type));
        Fill(product, "Product{0}ReferenceId", goods.Select(each => each.Id));
        return Add(Fill(product, "Product{0}TotalQuantity", goods.Select(each => each.Count)));
    }
}

/// <summary>The terms on which a product is sold, to be chained.</summary>
static class ProductTerms
{
    extension(ProductList product)
    {
        public ProductList With(Action<ProductList> change)
        {
            change(product);
            return product;
        }

        /// <summary>So many purchases in each cycle of that many days.</summary>
        public ProductList Every(byte days, byte times = 1, eProductSaleType type = eProductSaleType.SpecialCycle)
        {
            // Every(7, 2) allows two purchases in each seven days. It also replaces the sale type
            // set by Sell or by an earlier As.
            product.SaleCycle = product.SalePeriod = days;
            product.UserLimitCountForCycle = times;
            product.SoldoutState = (byte)eSoldoutState.ShowSoldOut;
            return product.As(type);
        }

        // Shares SoldoutState with Every and RecommendMark with Marked: after Once().Every(7) the
        // sold-out product is shown instead of hidden, and a later Marked replaces the JustOnce
        // mark.
        public ProductList Once()
        {
            product.UserTotalLimitCount = 1;
            product.SoldoutState = (byte)eSoldoutState.HideSoldOut;
            product.RecommendMark = (byte)eRecommendMark.JustOnce;
            return product;
        }

        public ProductList As(eProductSaleType type) => product.With(row => row.SaleType = (byte)type);

        public ProductList Timed() => product.With(row => row.SaleDateDisplay = (byte)eSaleDateDisplay.Show);

        public ProductList Was(int price) => product.With(row => row.OriginalPrice = price);

        public ProductList Worth(byte times) => product.With(row => row.WorthMultiplyValue = times);

        public ProductList Described(string key) => product.With(row => row.NameKey1 = key);

        public ProductList Marked(eRecommendMark mark) => product.With(row => row.RecommendMark = (byte)mark);

        /// <summary>Shows the product on the large card.</summary>
        public ProductList Large() => product.With(row => row.ProductDesignTypeIndex = (int)eProductDesignTypeIndex.New);

        public ProductList AtLogin(eLoginPackagePopup audience) => product.With(row => row.LoginPackagePopup = (int)audience);
    }
}
