/*
 * Starts the store when the scene starts and lets buttons try out purchases, coupons, ads, account
 * deletion and support. OnCreate must have taken over the signed-in web client before UserId can
 * be worked out, which the support forms and mails then carry. The result of the store's start
 * decides how the buy button is opened, and both purchase buttons go through Purchase.
 * PurchaseLabel is shared: store starts, purchases and the ad request each overwrite what the last
 * one wrote.
 */
using static Tolvan.IAP.PurchaseResultCode;

namespace Tolvan;

/// <summary>A bench of buttons over what an application has after the sign-in: the store, support, and the device.</summary>
public sealed partial class SceneStoreController : SampleScene
{
    const string GuestAdvice =
        "게스트 계정의 데이터는 복구할 수 없습니다.|구매하기 전에 TOLVAN.ID 계정에 연동하시기를 권장합니다.";

    public Prefab requestPermissionDialog = null!;

    public Button ButtonBuy = null!;
    public Button ButtonSubscribe = null!;
    public Button ButtonSubscribeList = null!;
    public Button ButtonRestore = null!;
    public Label PurchaseLabel = null!;
    public Label ProductInfoLabel = null!;

    string UserId = "";

    /// <summary>
    /// Starts the store again but, unlike OnStart, leaves the buttons as they are.
    /// </summary>
    public void OnButtonInitIAP() => InitStore((isStarted, hasGranted) => PurchaseLabel.Text = isStarted
        ? $"재초기화 성공. {Unfinished(hasGranted)}"
        : "재초기화 실패.");

    public void OnButtonBuyClick()
    {
        // Confirming and going back both lead to Buy: the advice informs a guest and does not stop
        // the purchase.
        if (Account.IsGuestAccount())
            Tell("게스트 사용자 안내", GuestAdvice, Buy, onBack: Buy);
        else
            Buy();
    }

    public void OnButtonSubscribeClick() => Purchase(ButtonSubscribe, SampleSettings.Subscription);

    public void OnButtonRestoreClick() => Tell("구매 복원", "계정 로그인을 사용하시면 구매하셨던 아이템과 구독 상품들이 복원됩니다.");

    public void OnButtonDeleteAccount() => Ask(
        StringTag.DeleteAccountTilte, StringTag.DeleteAccountMessage, () => Account.DeleteAccount(isDeleted => WhileHere(() =>
        {
            if (isDeleted)
                Restart();
            else
                Toast.ShowToast(Text(StringTag.FailedToDeleteAccount));
        })));

    public void OnButtonRedeemCoupon() => Coupon.RedeemCoupon(
        SampleSettings.Coupon, (verdict, _) => WhileHere(() => Tell("Coupon", $"Result : {verdict}")));

    /// <summary>
    /// The answer given in the dialog is ignored; goOn runs whatever it was.
    /// </summary>
    public void OnButtonRewardVideoAds() => ATT.RequestAppTrackingAuthorizationIfRequired(
        goOn => UICommon.ShowRequestPermission(
            requestPermissionDialog, canvas, Text(StringTag.ATTAdsTitle), Text(StringTag.ATTAdsMessage), _ => goOn()),
        () => PurchaseLabel.Text = "AdsNotAvailable");

    protected override void OnCreate()
    {
        base.OnCreate();
        // Must precede the next line, which reads the player's id from this client.
        Hear(WebClient.GetInstance(null, DontDestroy: true));
        UserId = Account.SuidToString(webClient!.Suid, Account.PlayerCodeGroup);
    }

    /// <summary>
    /// A started store opens the buy button only once product data has arrived, through Describe; a
    /// failed start opens it at once.
    /// </summary>
    protected override void OnStart() => InitStore((isStarted, hasGranted) =>
    {
        PurchaseLabel.Text = isStarted ? $"초기화 성공. {Unfinished(hasGranted)}" : "초기화 실패.";
        if (isStarted)
            IAP.requestProductData([SampleSettings.Product], Describe);
        else
            OfferSingleProduct();
    });

    static string Unfinished(bool hasGranted) => hasGranted ? "미지급상품 처리완료" : "미지급상품 없음";

    void InitStore(Action<bool, bool> ended) => IAP.init(
        [SampleSettings.Product], (isStarted, hasGranted, _) => WhileHere(() => ended(isStarted, hasGranted)), IAP.IAPOperationMode.Normal);

    void Describe(List<IAPProduct> products)
    {
        // Only the first product is described. An empty list changes neither the buttons nor the
        // label.
        if (products is [var product, ..])
        {
            OfferSingleProduct();
            ProductInfoLabel.Text = $"{Text(StringTag.NameTag)}{product.title}\n{Text(StringTag.DescTag)}{product.description}\n"
                + $"{Text(StringTag.PriceTag)}{product.price}\n";
        }
    }

    void OfferSingleProduct()
    {
        ButtonBuy.Usable = true;
        ButtonSubscribe.Usable = ButtonSubscribeList.Usable = ButtonRestore.Usable = false;
    }

    void Buy() => Purchase(ButtonBuy, SampleSettings.Product);

    void Purchase(Button button, string product)
    {
        // Locked until the result arrives, so that a second press cannot start another purchase
        // meanwhile.
        button.Usable = false;
        PurchaseLabel.Text = Text(StringTag.Purchasing);
        IAP.purchaseProduct(product, (result, _, _) => WhileHere(() =>
        {
            button.Usable = true;
            // A result without an arm of its own leaves the label's text unchanged.
            PurchaseLabel.Text = result switch
            {
                PURCHASE_SUCCESS => Text(StringTag.Purchased),
                PURCHASE_FAIL => Text(StringTag.FailedToPurchase),
                PURCHASE_USER_CANCEL => Text(StringTag.Cancelled),
                PURCHASE_INVALID_RECEIPT => Text(StringTag.VerificationFailed),
                PURCHASE_UNKNOWN_PRODUCT_ID => $"{Text(StringTag.VerificationFailed)}(Unknown ProductId)",
                _ => PurchaseLabel.Text,
            };
        }));
    }
}
