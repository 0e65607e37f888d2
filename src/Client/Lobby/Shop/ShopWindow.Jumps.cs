using Tolvan;

namespace Brimzel.Shop;

// The ways in which other screens bring a kind of goods into view, once the shop has opened.
public sealed partial class ShopWindow
{
    const float JumpDelay = 0.2f;

    /// <summary>The first card beyond those that every player sees at once.</summary>
    ProductInfo? Featured
    {
        get
        {
            var isWide = _currentCategory is eShopCategory.Special or eShopCategory.Package;
            var cards = productTab.productItemList;
            return cards.ElementAtOrDefault(Math.Min(isWide ? 2 : 4, cards.Count - 1))?.productInfo;
        }
    }

    /// <summary>Brings into view what sells gold, gems, batteries or modules; for any other goods the tab is enough.</summary>
    public void Go(eGoodsType goods)
    {
        eGoodsType[] kinds = goods switch
        {
            eGoodsType.Gold or eGoodsType.FreeGold => [eGoodsType.Gold, eGoodsType.FreeGold],
            eGoodsType.Cash or eGoodsType.FreeCash => [eGoodsType.Cash, eGoodsType.FreeCash],
            _ when goods == eGoodsType.DroneBattery || goods.IsModule() => [goods],
            _ => [],
        };
        if (kinds.Length > 0)
            Jump(product => product.Goods is [var first, ..] && kinds.Contains(first.Type));
    }

    /// <summary>The free boxes lie among the goods, but a ticket for one is used among the boxes.</summary>
    public void GoFreeRirer()
    {
        if (Model.Free1Ticket > 0 || GameManager.Instance.isTutorial)
            return;

        GoTo(eShopType.Common, eShopCategory.Goods);
        Jump(product => product.Countdown?.RemainTime <= TimeSpan.Zero);
    }

    /// <summary>Brings into view what the chosen tab sells beyond the first cards.</summary>
    public void GoProduct() => Jump(product => product == Featured);

    void Jump(Predicate<ProductInfo> which)
    {
        var hold = DialogManager.BlockTouches(this);
        After(JumpDelay, () =>
        {
            hold.Dispose();
            productTab.ScrollTo(which);
        });
    }
}
