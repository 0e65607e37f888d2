using Tolvan;
using static GameTextManager;

namespace Brimzel.Shop;

/// <summary>The page of one kind of boxes, which are bought singly or as a spread.</summary>
public sealed class GachaProduct : Component
{
    const float TEXT2_DEFAULT_FONT_SIZE = 60;

    public Sprite Image = null!;
    public Label mainTitle = null!;

    /// <summary>What a lucky pack holds.</summary>
    public Label text1 = null!;

    /// <summary>What a special box promises, in the size that its row asks for.</summary>
    public Label text2 = null!;

    public Node gachaTicketGroup = null!;
    public Label gachaTicketCount = null!;
    public Node mileageGroup = null!;
    public GuaranteeGauge? singleGauge;
    public GuaranteeGauge? spreadGauge;
    public PriceButton? button1;
    public PriceButton? button2;

    /// <summary>In place of the second button for a player who holds a free ticket.</summary>
    public PriceButton? freeButton;

    ProductInfo _productInfo1 = null!;
    ProductInfo? _productInfo2;

    /// <summary>An even amount, nothing among them, stands for doubled mileage.</summary>
    public static bool DoublesMileage(ProductInfo box) => box.productData?.GachaMileageAmount % 2 == 0;

    public static string DrawsOf(ProductInfo box) => $"{GetText(GameTextTag.goods_pack)} x{box.productData?.GachaCardCount}";

    public void SetProduct(ProductInfo single, ProductInfo spread)
    {
        (_productInfo1, _productInfo2) = (single, spread);
        ShowBox(single, countsCoupons: TakesCoupons(single) || TakesCoupons(spread));
        mileageGroup.Active = DoublesMileage(single);
        singleGauge?.Show(single.productData);
        spreadGauge?.Show(spread.productData);

        var hasTicket = ModelCenter.Product.Free1Ticket > 0;
        if (hasTicket)
            spread.payMoneyType = eProductPayMoneyType.Free1Ticket;

        ShowButton(button1!, single);
        ShowButton(hasTicket ? freeButton! : button2!, spread);
        (button2!.Node.Active, freeButton!.Node.Active) = (!hasTicket, hasTicket);
        if (hasTicket)
            EventTutorial_FreeRirer.Current?.onClickEventRirer = OnClickButton2;
    }

    /// <summary>Without the buttons, for the popup that has its own.</summary>
    public void SetProductOnlyInfo(ProductInfo product)
    {
        _productInfo1 = product;
        mileageGroup.Active = false;
        ShowBox(product, PaysWithCoupons(product));
    }

    public void OnClickButton1() => Buy(_productInfo1);

    public void OnClickButton2() => Buy(_productInfo2!);

    static void ShowButton(PriceButton button, ProductInfo box)
    {
        button.Show(box);
        button.Node.Find("draws")!.Get<Label>()!.Text = DrawsOf(box);
    }

    static bool PaysWithCoupons(ProductInfo box) => box.payMoneyType == eProductPayMoneyType.FreeGachaCoupon;

    /// <summary>Now, or as soon as the player has enough of them.</summary>
    static bool TakesCoupons(ProductInfo box) => PaysWithCoupons(box) || box.productData?.ChangeProductId > 0;

    void ShowBox(ProductInfo box, bool countsCoupons)
    {
        Image.SpriteName = box.Picture;
        mainTitle.Text = box.Name;
        ShowPromise(box);

        gachaTicketGroup.Active = countsCoupons;
        gachaTicketCount.Text = $"{ModelCenter.Inventory.CountOf(eGoodsType.FreeGachaCoupon):n0}";
        gachaTicketGroup.Get<Table>()!.Reposition();
    }

    void ShowPromise(ProductInfo box)
    {
        var design = (eProductDesignTypeIndex?)box.productData?.ProductDesignTypeIndex;
        text1.Text = design == eProductDesignTypeIndex.LuckyPack ? box.Description : "";
        text2.Text = design == eProductDesignTypeIndex.SpecialPack ? box.Description : "";
        text2.FontSize = box.productData?.NameKey1.Split(':') is [var size, _] && int.TryParse(size, out var points)
            ? points
            : TEXT2_DEFAULT_FONT_SIZE;
    }

    void Buy(ProductInfo product) => Node.Up<ShopWindow>()!.OpenBuyDetailRirerEventPopup(product);
}
