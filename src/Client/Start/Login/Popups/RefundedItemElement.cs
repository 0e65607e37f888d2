/*
 * Fills one row of the refund list from a refunded purchase, and hands that purchase's item id to
 * the callback given to Set when its button is clicked.
 */
using Tolvan;
using static GameTextManager;

/// <summary>One refunded purchase, with the button that buys it again.</summary>
public sealed class RefundedItemElement : Component
{
    public Label date = null!;
    public Label itemName = null!;

    Action<string>? _onClickRepuchase;
    RefundedItemInfo _info = null!;

    public void Set(RefundedItemInfo info, Action<string> onClickRepuchase)
    {
        (_info, _onClickRepuchase) = (info, onClickRepuchase);

        // An item that the product table does not know is shown under the name that came with the
        // refund data.
        var product = ProductListData.Instance.GetMarketProductData(info.refundedItemId);
        var name = product != null ? GetText(product.NameKey2) : info.refundedItemName;
        date.Text = $"{GetText(GameTextTag.notice_refundDate)} : {info.refundedTime}";
        itemName.Text = $"{GetText(GameTextTag.notice_refundProduct)} : {name} ({info.refundedItemPrice})";
    }

    public void OnClickRePurchase() => _onClickRepuchase?.Invoke(_info.refundedItemId);
}
