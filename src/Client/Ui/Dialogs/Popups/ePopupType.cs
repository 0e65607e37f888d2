/// <summary>The popups that the dialog service makes itself, each from the layout of its name.</summary>
public enum ePopupType
{
    AccountPopup,
    BuyPopup,
    CommonPopup,
    GameLoadingPanel,
    GoodsInfoPopup,
    NormalLoadingPanel,
    SelectAccountPopup,
    WebViewPopup,
}

public sealed class ePopupTypeComparer : EnumComparer<ePopupType>;
