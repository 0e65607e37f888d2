/*
 * Takes the player round a loop until nothing is left to buy back. SetData stores the list and
 * StartProcess draws it, so they must run in that order. A click on a row reaches OnRefundedItem,
 * and a successful purchase leads on to RefreshItems, which asks for the list anew and goes
 * through SetData and StartProcess again.
 */
using Tolvan;

/// <summary>Lists the refunded purchases that keep an account blocked; once all are bought again, the player may start.</summary>
public sealed class RefundedItemsPopup : PopupWindow
{
    public TwinButton gameStartBtn = null!;
    public Scroll scrollView = null!;
    public Grid grid = null!;

    List<RefundedItemInfo> _refundedItems = [];

    /// <summary>The store may answer from the list that it already holds.</summary>
    public bool GetsLocalIfExists { get; private set; }

    /// <summary>
    /// A null list becomes an empty one, which StartProcess takes to mean that nothing is left to
    /// buy back.
    /// </summary>
    public void SetData(bool bGetLocalIfExists, List<RefundedItemInfo>? refundedItems) =>
        (GetsLocalIfExists, _refundedItems) = (bGetLocalIfExists, refundedItems ?? []);

    public override void StartProcess()
    {
        isEnableBackKey = false;
        blockTouch?.Clicked.Set(null);

        gameStartBtn.Usable = _refundedItems.Count == 0;
        Lists.Bind(grid, _refundedItems, (RefundedItemElement row, RefundedItemInfo item) => row.Set(item, OnRefundedItem));
        scrollView.ResetPosition();
    }

    public void OnRefundedItem(string refundedItemId)
    {
        var hold = DialogManager.ShowIndicator(this);
        IAP.purchaseProduct(refundedItemId, (code, _, _) =>
        {
            // Released first and for every result code, so the indicator does not outlive a
            // cancelled or failed purchase.
            hold.Dispose();
            Popups.Toast(TextManager.GetString(code switch
            {
                IAP.PurchaseResultCode.PURCHASE_SUCCESS => StringTag.Purchased,
                IAP.PurchaseResultCode.PURCHASE_USER_CANCEL => StringTag.Cancelled,
                _ => StringTag.FailedToPurchase,
            }));

            if (code == IAP.PurchaseResultCode.PURCHASE_SUCCESS)
                RefreshItems();
        });
    }

    public void RefreshItems()
    {
        var hold = DialogManager.ShowIndicator(this);
        IAP.getRefundRefundedItemsForReactivateAccount(GetsLocalIfExists, (isKnown, items) =>
        {
            hold.Dispose();
            // An unknown answer must stop here: passed on as an empty list, it would make the
            // start button usable.
            if (!isKnown)
            {
                DialogManager.Instance.ShowErrorRestartPopup();
                return;
            }

            SetData(GetsLocalIfExists, items);
            StartProcess();
        });
    }

    public void OnClickHelp() => DialogManager.Instance.ShowWebViewPopup(
        Help.HelpItem.ZendeskMain, GameTextManager.GetText(GameTextTag.option_help), GameConfig.WEBVIEW_BASE_URL);

    public void OnClickGameStartTooEarly() => Popups.Toast(TextManager.GetString(StringTag.RefundPlayFailPopup));

    public void OnClickGameStart()
    {
        Close();
        LoginManager.Instance.Login((int)Account.GameServiceAccountType);
    }
}
