namespace Brimzel.Shop;

/// <summary>The page of cards that all tabs but that of the boxes share: large cards first, and the others in two rows.</summary>
public sealed class TabController : Component
{
    /// <summary>So few cards stand side by side, as large as the page lets them.</summary>
    const int CardsInOneRow = 4;

    const float LargestScale = 1.5f;
    const float Margin = 12;

    const int CardsInFrame = 3;

    public Scroll shopItemScrollView = null!;
    public Table shelves = null!;
    public Grid largeCards = null!;
    public Grid cards = null!;

    ShopTab? shown;
    List<ProductInfo> products = [];
    int largeCount;

    /// <summary>The shown cards, in the order of the list.</summary>
    public List<ProductItem> productItemList { get; private set; } = [];

    /// <summary>Redraws the cards in place, or brings in those of another tab.</summary>
    public void SetData(ShopTab tab, List<ProductInfo> productInfos)
    {
        products = [.. productInfos.OrderByDescending(IsLarge)];
        products.ForEach(product => product.shopCategory = tab.Category);
        largeCount = products.Count(IsLarge);
        cards.Rows = products.Count > CardsInOneRow ? 2 : 1;
        FitToPage();
        Stop(nameof(BringInCards));
        if (tab == shown)
        {
            Fill(0, products.Count);
            shopItemScrollView.Refresh();
            return;
        }

        shown = tab;
        Run(BringInCards(), nameof(BringInCards));
        shopItemScrollView.ResetPosition();
    }

    /// <summary>Brings the last card of these products into view.</summary>
    public void ScrollTo(Predicate<ProductInfo> product)
    {
        if (productItemList.FindLast(card => product(card.productInfo)) is { } card)
            Utils.TargetSpringScroll(card.Node, padding: 0, withHidden: true);
    }

    protected override void OnShow() => Listen(Ui.Resized, () =>
    {
        var place = shopItemScrollView.Amount;
        FitToPage();
        shelves.Reposition();
        shopItemScrollView.Amount = place;
    });

    protected override void OnHide()
    {
        StopRoutines();
        shown = null;
    }

    static bool IsLarge(ProductInfo product) =>
        (eProductDesignTypeIndex?)product.productData?.ProductDesignTypeIndex == eProductDesignTypeIndex.New;

    void FitToPage()
    {
        var room = shopItemScrollView.Size.X - (2 * Margin);
        var wide = largeCount * largeCards.Cell.X;
        var ordinary = (products.Count - largeCount + cards.Rows - 1) / cards.Rows * cards.Cell.X;
        var scale = cards.Rows > 1 || ordinary == 0 ? 1 : Math.Clamp((room - wide) / ordinary, 1, LargestScale);
        cards.Node.Scale = new Vector3(scale, scale, 1);
        shopItemScrollView.Padding = Margin + Math.Max(0, MathF.Round((room - wide - (ordinary * scale)) / 2));
    }

    /// <summary>Draws the cards between the two places; those before them stay as they are.</summary>
    void Fill(int from, int to)
    {
        productItemList = [.. Bind(largeCards, 0, Math.Min(to, largeCount)), .. Bind(cards, largeCount, to)];
        shelves.Reposition();

        List<ProductItem> Bind(Grid grid, int first, int end)
        {
            grid.Node.Active = end > first;
            return Lists.Bind(grid, products.Take(end).Skip(first), (ProductItem card, ProductInfo product, int index) =>
            {
                if (first + index >= from)
                    card.SetProduct(product);
            });
        }
    }

    /// <summary>A few in each frame, so that a full tab does not hold one up.</summary>
    IEnumerator<Wait> BringInCards()
    {
        Fill(0, 0);
        yield return Wait.Frame;

        for (var done = 0; done < products.Count; done += CardsInFrame)
        {
            Fill(done, Math.Min(done + CardsInFrame, products.Count));
            yield return Wait.Frame;
        }
    }
}
