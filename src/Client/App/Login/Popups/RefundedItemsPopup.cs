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
        // TODO(IAP): under a busy hold IAP.purchaseProduct(refundedItemId, …), then a toast by its code: PURCHASE_SUCCESS
        //   StringTag.Purchased and RefreshItems(); USER_CANCEL Cancelled; FAIL, INVALID_RECEIPT, DEFERRED, UNKNOWN_PRODUCT_ID
        //   FailedToPurchase
    }

    // TODO(IAP): RefreshItems(): under a busy hold IAP.getRefundRefundedItemsForReactivateAccount(GetsLocalIfExists, …); on success
    //   SetData(GetsLocalIfExists, items) and StartProcess(), else DialogManager.Instance.ShowErrorRestartPopup()

    public void OnClickHelp() => DialogManager.Instance.ShowWebViewPopup(
        Help.HelpItem.ZendeskMain, GameTextManager.GetText(GameTextTag.option_help), GameConfig.WEBVIEW_BASE_URL);

    public void OnClickGameStartTooEarly() =>
        DialogManager.Instance.SystemMessage(TextManager.GetString(StringTag.RefundPlayFailPopup));

    public void OnClickGameStart()
    {
        Close();
        LoginManager.Instance.Login((int)Account.GameServiceAccountType);
    }
}
