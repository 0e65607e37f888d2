using Brimzel.Design;
using static GameTextManager;

/// <summary>One special offer: what it is called, what it holds and what it costs.</summary>
public sealed class SpecialOfferElement : Component
{
    const int Untitled = -1;

    public Label title = null!;
    public Label subTitle = null!;
    public Sprite thumbnail = null!;
    public Label desc = null!;
    public Node recommendMark = null!;
    public PriceButton productPriceButton = null!;

    /// <summary>Null for an offer whose product this client does not know.</summary>
    public ProductList? Product { get; private set; }

    public void SetData(PopupProduct offer)
    {
        Product = ProductListData.Instance.GetData(offer.ProductId1);
        title.Text = offer.TitleId == Untitled
            ? GetText(offer.NameKey)
            : $"{GetText(offer.NameKey)} {Utils.ConvertRomanosNumber(offer.TitleId)}";
        subTitle.Text = GetText(offer.ExplanationKey);
        recommendMark.Active = (eRecommendMark?)Product?.RecommendMark == eRecommendMark.JustOnce;
        thumbnail.Node.Active = productPriceButton.Node.Active = Product != null;
        desc.Text = "";
        if (Product == null)
            return;

        thumbnail.SpriteName = Product.ResourceName;
        productPriceButton.Show(new ProductInfo(Product));

        // A single kind of goods has room for two lines.
        var goods = ProductListData.Instance.GetGoodsInfos(Product);
        var between = goods.Count > 1 ? ' ' : '\n';
        desc.Text = string.Join('\n', goods.Select(each => $"{Utils.GetGoodsName(each.Type, each.Id)}{between}x{each.Cnt}"));
    }
}
