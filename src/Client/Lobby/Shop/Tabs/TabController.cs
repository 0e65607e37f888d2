namespace Brimzel.Shop;

/// <summary>The page of cards that all tabs but that of the boxes share: large cards first, and the others in two rows.</summary>
public sealed class TabController : Component
{
    const float SpringStrength = 16;

    /// <summary>So few cards stand side by side.</summary>
    const int CardsInOneRow = 4;

    public Scroll shopItemScrollView = null!;
    public Table shelves = null!;
    public Grid largeCards = null!;
    public Grid cards = null!;

    ShopTab? shown;

    /// <summary>The shown cards, in the order of the list.</summary>
    public List<ProductItem> productItemList { get; private set; } = [];

    /// <summary>Redraws the cards in place, or brings in those of another tab.</summary>
    public void SetData(ShopTab tab, List<ProductInfo> productInfos)
    {
        productInfos.ForEach(product => product.shopCategory = tab.Category);
        cards.Rows = productInfos.Count > CardsInOneRow ? 2 : 1;
        productItemList =
        [
            .. Fill(largeCards, productInfos.FindAll(IsLarge)), .. Fill(cards, productInfos.FindAll(product => !IsLarge(product))),
        ];
        shelves.Reposition();
        if (tab == shown)
        {
            shopItemScrollView.Refresh();
            return;
        }

        shown = tab;
        shopItemScrollView.ResetPosition();
        Run(RevealCards(), nameof(RevealCards));
    }

    /// <summary>Brings the last card of these products into view.</summary>
    public void ScrollTo(Predicate<ProductInfo> product)
    {
        if (productItemList.FindLast(card => product(card.productInfo)) is { } card)
            Utils.TargetSpringScroll(shopItemScrollView, card.Node, padding: 0, withHidden: true, SpringStrength);
    }

    protected override void OnHide()
    {
        StopRoutines();
        productItemList.ForEach(card => card.SetActiveProduct(true));
        shown = null;
    }

    static bool IsLarge(ProductInfo product) =>
        (eProductDesignTypeIndex?)product.productData?.ProductDesignTypeIndex == eProductDesignTypeIndex.New;

    static List<ProductItem> Fill(Grid grid, List<ProductInfo> products)
    {
        var cards = Lists.Bind(grid, products, (ProductItem card, ProductInfo product) => card.SetProduct(product));
        grid.Node.Active = products.Count > 0;
        return cards;
    }

    IEnumerator<Wait> RevealCards()
    {
        productItemList.ForEach(card => card.SetActiveProduct(false));
        foreach (var card in productItemList)
        {
            card.SetActiveProduct(true);
            yield return Wait.Frame;
        }
    }
}
