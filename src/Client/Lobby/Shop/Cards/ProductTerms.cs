using Brimzel.Design;
using Tolvan;
using static GameTextManager;

namespace Brimzel.Shop;

/// <summary>The line on a product's card that tells how often, for how long and instead of what price it can be had.</summary>
public sealed class ProductTerms : Component
{
    public Label recommad = null!;
    public Label remainCount = null!;
    public Label originalPrice = null!;
    public Node limitTimer = null!;
    public RemainingTime remainTime = null!;

    public void Show(ProductInfo product)
    {
        var row = product.productData;
        var mark = (eRecommendMark?)row?.RecommendMark;
        var remark = mark switch
        {
            eRecommendMark.JustOnce => GetText(GameTextTag.product_shop_condition_02),
            eRecommendMark.Discount => GetText(GameTextTag.common_event),
            _ when IsDailyGift(row) => GetText(GameTextTag.product_shop_condition_01),
            _ when product.Countdown != null =>
                GetText(product.WaitsToBeFree ? GameTextTag.shop_rirer_free1 : GameTextTag.battlestar_event_helptext2),
            _ => null,
        };
        Say(recommad, remark ?? product.Bonus);

        // All remarks but that of a discount tell already how often it can be had.
        Say(remainCount, remark == null || mark == eRecommendMark.Discount ? CountOf(product) : "");
        Say(originalPrice, row is { OriginalPrice: > 0 } && product.payMoneyType != eProductPayMoneyType.Real
            ? GetText("shop_before", row.OriginalPrice)
            : "");

        // A tab whose goods all change at once says so itself.
        ShowEnd(ShopTab.Of(product.shopCategory)?.End() == null ? product.End : null);
    }

    public void ShowEnd(DateTime? end)
    {
        limitTimer.Active = end != null;
        if (end is { } date)
            remainTime.Show(() => date, text: Utils.ToStringBrimzel);

        Node.Get<Table>()!.Reposition();
    }

    static bool IsDailyGift(ProductList? row) =>
        row is { PayMoneyType: (byte)eProductPayMoneyType.Free, SaleType: (byte)eProductSaleType.SpecialCycle };

    static string CountOf(ProductInfo product) => product.Purchases is not var (count, limit) ? ""
        : product.CountsDown ? GetText(GameTextTag.ranking_text_time_1, $"{limit - count}/{limit}")
        : $"{GetText(GameTextTag.shop_purchase_count)} {count}/{limit}";

    static void Say(Label label, string text) => (label.Text, label.Node.Active) = (text, text.Length > 0);
}
