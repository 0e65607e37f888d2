/*
 * Puts received goods, purchase questions, account choices, web pages, boxes and special offers on
 * screen. A popup is first fetched, then filled through SetData and only then opened over
 * dialogWindow, while boxes and offers are handed to dialogWindow, which creates and keeps their
 * popups. The shorter overloads only adapt their arguments and end in the fuller one. Callbacks
 * carry the flow onward: closing a reward list is what starts its boxes, and the answer to a
 * single offer reaches the shop's model before it reaches the caller.
 */
using Tolvan;

// The popups that show content: goods, prices, pages, boxes and offers.
public partial class DialogManager
{
    static string HelpAddress => PageAddress("HELP_URL", "/pages/help");
    static string ChancesArticleAddress => PageAddress("CHANCES_URL", "/pages/odds.html");

    public bool isOpenSpecialOfferPopup => dialogWindow.isOpenSpecialOfferPopup;

    /// <summary>What a reward looks like before its boxes are opened: each box in place of what came out of it.</summary>
    public static List<GoodsInfo> WithBoxesClosed(IEnumerable<GoodsInfo> goodsInfos, IEnumerable<RirerTakeInfo>? boxes)
    {
        // Works on copies because the counts are lowered below; the caller's entries must keep
        // their real amounts. Only type, id and count are carried over.
        var shown = goodsInfos.Select(goods => new GoodsInfo { Type = goods.Type, Id = goods.Id, Cnt = goods.Cnt }).ToList();
        foreach (var box in boxes ?? [])
        {
            foreach (var reward in box.Rewards ?? [])
            {
                // Takes what the box gave out of the total, and drops the entry once nothing is
                // left. With 500 gold in the list and 300 of it from a box, 200 stays; had all 500
                // come from it, the line would go. A reward that is not in the list is passed
                // over.
                if (Find(reward.Type, reward.Id) is { } goods && (goods.Cnt -= reward.Cnt) < 1)
                    shown.Remove(goods);
            }

            // Equal boxes share one entry, so three boxes of the same id end up as a single line
            // with a count of 3.
            if (Find(eGoodsType.Rirer, box.RirerId) is { } sameBoxes)
                sameBoxes.Cnt++;
            else
                shown.Add(new GoodsInfo { Type = eGoodsType.Rirer, Id = box.RirerId, Cnt = 1 });
        }

        return shown;

        GoodsInfo? Find(eGoodsType type, int id) => shown.Find(goods => goods.Type == type && goods.Id == id);
    }

    /// <summary>Shows goods that were received, merging equal ones in the list. With nothing to show it is closed at once.</summary>
    public void ShowGoodsInfoPopup(
        eGoodsInfoType goodsInfoType, List<GoodsInfo>? goodsInfos, Window.ChageWindowStatus? onClosed = null)
    {
        if (goodsInfos is not { Count: > 0 })
        {
            // Callers continue from onClosed, so it must run even though no popup opens. It runs
            // before this method returns, with null as the result.
            onClosed?.Invoke(null);
            return;
        }

        Utils.SortGoodsList(goodsInfos);
        var popup = GetPopup<GoodsInfoPopup>(ePopupType.GoodsInfoPopup);
        popup.SetData(goodsInfoType, goodsInfos);
        popup.Open(null, dialogWindow, onClosed);
    }

    /// <summary>
    /// A null item becomes an empty list, which makes the list overload call onClosed at once.
    /// </summary>
    public void ShowGoodsInfoPopup(eGoodsInfoType goodsInfoType, GoodsInfo? goodsInfo, Window.ChageWindowStatus? onClosed = null) =>
        ShowGoodsInfoPopup(goodsInfoType, goodsInfo == null ? [] : new List<GoodsInfo> { goodsInfo }, onClosed);

    /// <summary>Shows a reward with its boxes closed, and then opens them.</summary>
    public void ShowGoodsInfoPopup(
        List<GoodsInfo>? goodsInfos, List<RirerTakeInfo>? rirerTakeInfos, Window.ChageWindowStatus? onClosed = null)
    {
        if (goodsInfos == null)
        {
            // Null goods end the whole sequence here: boxes passed along with them are not opened.
            // An empty list does go on, since the boxes alone can fill the reward popup.
            onClosed?.Invoke(null);
            return;
        }

        ShowGoodsInfoPopup(eGoodsInfoType.RirerOpen, WithBoxesClosed(goodsInfos, rirerTakeInfos), _ =>
        {
            // An empty list must not be passed on, because OpenRirerPopup returns early for it
            // without running the callback. When boxes do follow, onClosed is handed to them and
            // so waits until they are closed too.
            if (rirerTakeInfos is { Count: > 0 })
                OpenRirerBox(rirerTakeInfos, eRirerOpenType.None, onClosed);
            else
                onClosed?.Invoke(null);
        });
    }

    /// <summary>Asks whether the player wants to pay this much.</summary>
    public void ShowBuyPopup(
        eBuyType buyType,
        string title = "",
        string desc = "",
        CommonPopup.PopupEvent? popupEvent = null,
        string? no = null,
        long buyValue = 0)
    {
        // There is one popup of this kind, so a second question reuses it. GetPopup first finishes
        // a close still under way, which is why it has to come before SetData.
        var popup = GetPopup<BuyPopup>(ePopupType.BuyPopup);
        popup.SetData(buyType, title, desc, popupEvent, no, buyValue, isEnableClose: false);
        popup.Open(null, dialogWindow);
    }

    public void ShowAccountPopup(
        ePopupBtnType type,
        string title = "",
        string desc = "",
        CommonPopup.PopupEvent? popupEvent = null,
        string firstButton = "",
        string secondButton = "",
        bool isEnableBackKey = true)
    {
        var popup = GetPopup<AccountPopup>(ePopupType.AccountPopup);
        popup.SetData(type, title, desc, popupEvent, firstButton, secondButton, isEnableBackKey);
        popup.Open(null, dialogWindow);
    }

    public void ShowWebViewPopup(Help.HelpItem item, string title, string baseUrl, bool isEnableBackKey = true)
    {
        // This popup is a field and does not come from GetPopup, so the close of its previous use
        // has to be finished here before new data replaces the old.
        webViewPopup.windowOpenEffect?.FinishClose();
        webViewPopup.SetData(item, title, baseUrl, isEnableBackKey);
        webViewPopup.Open(null, dialogWindow);
    }

    /// <param name="content">The page's address.</param>
    public void ShowWebViewPopup(string title, string content, bool isEnableBackKey = true) =>
        ShowWebViewPopup(Help.HelpItem.None, title, content, isEnableBackKey);

    /// <summary>Opens the page that lists the chances of every box.</summary>
    public void ShowAcquirePossibilityWebViewPopup(bool isInspection = false)
    {
        var title = GameTextManager.GetText(GameTextTag.shop_button_rirer_probability);
        // The inspection page is opened by its address alone, with no help item; otherwise the
        // help page is opened together with the item to show.
        if (isInspection)
            ShowWebViewPopup(title, ChancesArticleAddress);
        else
            ShowWebViewPopup(Help.HelpItem.ZendeskAcquirePossibility, title, HelpAddress);
    }

    public void ShowTerms() =>
        ShowWebViewPopup(Help.HelpItem.ZendeskTermsOfService, GameTextManager.GetText(GameTextTag.option_termsandconditions), HelpAddress);

    public void OpenRirerBox(
        RirerTakeInfo rirerTakeInfo,
        eRirerOpenType openType = eRirerOpenType.None,
        Window.ChageWindowStatus? onClosedWindow = null) =>
        OpenRirerBox([rirerTakeInfo], openType, onClosedWindow);

    /// <summary>
    /// The callback is dropped when the list is null or empty, and also when the box popup is
    /// already open and merely receives more boxes.
    /// </summary>
    public void OpenRirerBox(
        List<RirerTakeInfo>? rirerTakeInfos,
        eRirerOpenType openType = eRirerOpenType.None,
        Window.ChageWindowStatus? onClosedWindow = null) =>
        dialogWindow.OpenRirerPopup(rirerTakeInfos, openType, onClosedWindow);

    public void OpenSpecialOfferPopup(List<int> popupProductIds, Action<bool>? onFinished = null, Action<bool>? onBuyProduct = null)
    {
        // Each id is boxed separately because the popup picks its arguments out by type int; the
        // list passed as one object would yield no offers. With no ids nothing happens, and
        // neither callback runs.
        if (popupProductIds.Count > 0)
            dialogWindow.OpenSpecialOfferPopup(onFinished, onBuyProduct, [.. popupProductIds.Cast<object>()]);
    }

    /// <summary>Shows one offer, and remembers how the player answered it.</summary>
    public void OpenSpecialOfferPopup(int popupProductId, Action<bool>? onFinished = null, Action<bool>? onBuyProduct = null)
    {
        if (popupProductId == ProductModel.NoOffer)
        {
            // Tells the waiting caller that no offer came up, the same answer the popup gives when
            // an offer does not belong to the current scene.
            onFinished?.Invoke(false);
            return;
        }

        OpenSpecialOfferPopup([popupProductId], onFinished, isBuyProduct =>
        {
            // Recorded before the caller is told, so that the caller's code already finds the
            // answer in the model.
            ModelCenter.Product.RegisterPopupProductCheckList(popupProductId, isBuyProduct);
            onBuyProduct?.Invoke(isBuyProduct);
        });
    }

    /// <summary>Shows the offer that waits in the shop's model.</summary>
    public void OpenSpecialOfferPopup(Action<bool>? onFinished = null, Action<bool>? onBuyProduct = null) =>
        OpenSpecialOfferPopup(ModelCenter.Product.PopupProductId, onFinished, onBuyProduct);

    /// <summary>A deployment may name the page; otherwise it lies beside the gate.</summary>
    static string PageAddress(string setting, string path) => ProjectSettings.AddressOfPage(Deployment.Setting(setting, path));
}
