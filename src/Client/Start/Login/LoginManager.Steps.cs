using Tolvan;
using TolvanGame;

// The steps of the two chains. Each tells whether the chain may go on.
public sealed partial class LoginManager
{
    const string PermissionsGrantedCounter = "adjust_1";
    const string LastPlayerKey = "LastPlayer";

    /// <summary>Finds the hero again on a friend's server that has moved to another address. It never fails.</summary>
    public void RecognizeServer(Action<bool> callback)
    {
        var key = Web.webClient!.HandshakeKey;
        Account.LeaveFormerServer(key);
        if (Account.FindFormerAddress(key) is not { } former)
            callback(true);
        else if (former.IsOnThisHost)
            GoOn(isSame: true);
        else
            Dialogs.ShowAccountPopup(
                ePopupBtnType.YesNo,
                InformTitle,
                GameTextManager.GetText(GameTextTag.server_moved, new Uri(former.Gate).Authority),
                answer => GoOn(isSame: answer == ePopupEventType.Yes),
                isEnableBackKey: false);

        void GoOn(bool isSame)
        {
            if (isSame)
                Account.SetAccountInfoStore(former.StorePrefix);

            callback(true);
        }
    }

    public void RequestLoginBeforeEULA(Action<bool> callback) => CheckTerms(callback, isLoginFinished: false);

    public void RequestLoginFinishedEULA(Action<bool> callback) => CheckTerms(callback, isLoginFinished: true);

    public void OnFinishEULA(EULA.EULAResult result, Action<bool> callback)
    {
        callback(result == EULA.EULAResult.OK);
        if (result != EULA.EULAResult.OK)
            GameManager.Instance.RestartGame();
    }

    /// <summary>Succeeds whether or not the player allows notifications.</summary>
    public void RequestPermissions(Action<bool> callback)
    {
        var hold = DialogManager.ShowIndicator();

        Tolvan.Notification.RequestPermissions(granted =>
        {
            hold.Dispose();
            if (granted && !Settings.Has(PermissionsGrantedCounter))
            {
                Web.RequestKeyCount(PermissionsGrantedCounter);
                Settings.Set(PermissionsGrantedCounter, 1);
            }

            if (granted)
                Tolvan.Notification.RegisterPushNotificationDevice();

            callback(true);
        });
    }

    /// <summary>For a player without a hero it never answers: the chain starts again once there is one.</summary>
    public void RequestPlayerInfo(Action<bool> callback) => ModelRequest.Send(new PlayerInfoReq(), Waiting.Spinner, answer =>
    {
        if (answer.Result != Result.OK)
            callback(false);
        else if (answer is { PlayerInfo: not null, Heroes.Count: > 0 })
            callback(true);
        else
            ReqHeroCreate();
    });

    /// <summary>Starts the store's billing and takes its prices. It succeeds without them too.</summary>
    public void RequestProductListPurchase(Action<bool> callback) => StartBilling(IAP.IAPOperationMode.Normal, (_, hasGranted) =>
    {
        // The goods of an earlier run's purchase came after the player was loaded.
        if (hasGranted)
            RequestPlayerInfo(callback);
        else
            callback(true);
    });

    /// <summary>The store's ids of all products that it sells; null when there are none.</summary>
    public string[]? GetProducts()
    {
        var market = ModelCenter.Product.marketType = IAP.GetMarketType();
        return ProductListData.Instance.GetAllMarketProduct(market) is { Count: > 0 } products
            ? [.. products.Select(product => ProductListData.StoreIdOf(product, market) ?? "")]
            : null;
    }

    public void RequestStartInfoSet(Action<bool> callback)
    {
        var language = (byte)Option.Instance.GetTextTypeToSystemLanguage();
        var request = new StartInfoSetReq { Language = language, ServerZone = Option.Instance.ServerZone };
        ModelRequest.Ask(request, Waiting.Spinner, callback);
    }

    public void RequestMailList(Action<bool> callback) => Web.RequestMailList(callback);

    public void LoadLocalData(Action<bool> callback)
    {
        ForgetOtherPlayer();
        ModelCenter.Battle.LoadPreBattleData();
        callback(true);
    }

    public void PlayVideo(Action<bool> callback)
    {
        if (LoginSceneUIController.Instance is { } scene)
            scene.PlayLoginVideo(() => callback(true));
        else
            callback(true);
    }

    public void RequestAppTrackingAuthorizationIfRequired(Action<bool> callback) => ATT.RequestAppTrackingAuthorizationIfRequired(
        goOn =>
        {
            TitleScreen?.ShowATTGuidePopup();
            goOn();
        },
        () =>
        {
            TitleScreen?.HideATTGuidePopup();
            callback(true);
        });

    /// <param name="ended">Told whether billing runs, and whether it has had an unfinished purchase granted.</param>
    void StartBilling(IAP.IAPOperationMode mode, Action<bool, bool> ended)
    {
        if (GetProducts() is not { } ids)
        {
            ended(false, false);
            return;
        }

        var hold = DialogManager.ShowIndicator();
        IAP.init(ids, OnInitialized, mode);

        void OnInitialized(bool isStarted, bool hasGranted, byte[]? purchasedData)
        {
            hold.Dispose();
            if (isStarted)
                IAP.requestProductData(ids, KeepPrices);

            ended(isStarted, hasGranted);
        }

        static void KeepPrices(List<IAPProduct> products)
        {
            if (products.Count > 0)
                ModelCenter.Product.iAPProducts = products;
        }
    }

    /// <summary>What the device remembers of one player, it does not tell the next.</summary>
    static void ForgetOtherPlayer()
    {
        var player = $"{ModelCenter.Player.PlayerId}";
        var isOther = Settings.GetString(LastPlayerKey, player) != player;
        Settings.Set(LastPlayerKey, player);
        if (!isOther)
            return;

        ModelCenter.Battle.SaveInitializePreBattleData();
        ModelCenter.Product.ClearPopupProductData();
        ModelCenter.Etc.IsNotifyOpenMap = ModelCenter.Etc.IsNotifyOpenChallengeMode = false;
        ModelCenter.Guide.Forget();
        ModelCenter.Inventory.CheckAllInventoryItemState();
    }

    void CheckTerms(Action<bool> callback, bool isLoginFinished) =>
        EULA.CheckEULA(TitleScreen!.OpenEULADialog, result => OnFinishEULA(result, callback), isLoginFinished);
}
