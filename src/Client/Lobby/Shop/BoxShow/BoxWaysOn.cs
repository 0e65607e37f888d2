using Brimzel.Shop;
using Tolvan;

namespace Client;

/// <summary>What the player can do when a box lies open: go on to the next one, get another of its kind, or leave.</summary>
public sealed class BoxWaysOn : Component
{
    public Node closeButton = null!;
    public Node continueButton = null!;
    public Label continueRemainCount = null!;
    public RirerButton normalRirerAgainButton = null!;
    public RirerButton specialRirerAgainButton = null!;
    public PriceButton shopAgainButton = null!;
    public GuaranteeGauge confirmCountGroup = null!;
    public UserProperty gemProperty = null!;

    static ProductModel Products => ModelCenter.Product;

    /// <summary>The last purchase was one kind of boxes for gems, and the player can pay for as many again.</summary>
    static bool CanBuyAgain => Products.lastBuyProduct is
    {
        productData.Product1Type: (short)eGoodsType.Rirer, productSaleType: eProductSaleType.Common,
        payMoneyType: eProductPayMoneyType.Cash,
    } last && Utils.ValidationBuy(eGoodsType.Cash, last.price);

    /// <param name="waiting">The boxes that are still closed; another one is offered only after the last of them.</param>
    /// <param name="source">What produced the boxes.</param>
    public void Show(int waiting, eRirerOpenType source)
    {
        continueRemainCount.Text = $"{GameTextManager.GetText(GameTextTag.rirer_left_count)} {waiting}";
        (continueButton.Active, closeButton.Active) = (waiting > 0, waiting == 0);

        var offered = waiting == 0 ? source : eRirerOpenType.None;
        normalRirerAgainButton.Node.Active = offered == eRirerOpenType.NormalEnergy && Products.CanPayBox(isSpecial: false);
        specialRirerAgainButton.Node.Active = offered == eRirerOpenType.SpecialEnergy && Products.CanPayBox(isSpecial: true);

        var product = offered == eRirerOpenType.Shop && CanBuyAgain ? Products.lastBuyProduct : null;
        shopAgainButton.Node.Active = gemProperty.Node.Active = product != null;
        confirmCountGroup.Show(product?.productData);
        if (product != null)
            shopAgainButton.Show(product);

        Node.Active = true;
    }
}
