using Tolvan;
using TolvanGame;
using OnFailure = WaterfallProcess.FailedProcessType;

/// <summary>Leads from the title screen into the game: one chain of steps before the sign-in, and one after it.</summary>
public sealed partial class LoginManager : SingletonBehaviour<LoginManager>, IManager
{
    const string PermissionsGrantedCounter = "adjust_1";
    const string HeroCreatedCounter = "adjust_6";

    BusyHold? signingIn;

    static DialogManager Dialogs => DialogManager.Instance;

    static WebManager Web => WebManager.Instance;

    static LoginWindow? TitleScreen => LoginSceneUIController.Instance?.loginWindow;

    public void Initialize()
    {
    }

    /// <summary>Readies tables, connection and terms; then a known player is signed in, and a new one chooses how.</summary>
    public void ReadyForLogin()
    {
        var chain = new WaterfallProcess();
        chain.Add(PatchManager.Instance.Patch, OnFailure.Stop);
        chain.Add(Web.CheckServiceStatus, OnFailure.Stop);
        chain.Add(Web.ReqHandShake, OnFailure.Stop);
        chain.Add(RequestLoginBeforeEULA, OnFailure.Stop);
        chain.Add(Web.ReqAuth, OnFailure.Stop);
        chain.Add(RequestPermissions, OnFailure.Stop);
        chain.Start(ready =>
        {
            if (ready && Option.Instance.IsNew)
                OpenLogin();
            else if (ready)
                Login((int)Account.GameServiceAccountType);
        });
    }

    public void Login(int type) => SignIn(type, StartLogin);

    /// <summary>Links or switches the account from the options, and starts the game afresh with it.</summary>
    public void LoginOptionWindow(int type) => SignIn(type, RestartWithOtherAccount);

    /// <summary>Loads the signed-in player, and then leaves the title screen.</summary>
    public void StartLogin()
    {
        Option.Instance.IsNew = false;

        var chain = new WaterfallProcess();
        chain.Add(RequestLoginFinishedEULA, OnFailure.Stop);
        chain.Add(RequestPlayerInfo, OnFailure.Stop);
        chain.Add(RequestProductListPurchase, OnFailure.Next);
        chain.Add(RequestStartInfoSet, OnFailure.Stop);
        chain.Add(RequestMailList, OnFailure.Stop);
        chain.Add(LoadLocalData, OnFailure.Stop);
        chain.Add(Option.Instance.RequestGraphicsOptionGet, OnFailure.Stop);
        chain.Start(loaded =>
        {
            if (!loaded)
            {
                Dialogs.ShowErrorRestartPopup();
                return;
            }

            LoginSceneUIController.Instance?.OpenTapToLogin();
            TitleScreen?.OnClickTapToLogin();
        });
    }

    /// <summary>Goes back into a battle that is still running, into the first battle, or to the lobby.</summary>
    public void StartGame()
    {
        if (BattleNetManager.Instance.ReconnectType == TolvanBattle.eReconnectType.Reconnect_In_Login)
            Popups.Inform(GameTextTag.reconnect_text_2, () => BattleNetManager.Instance.Connect(isReconnect: false));
        else if (!ModelCenter.Player.CheckTutorial(FactorREFData.Instance.data.EventTutorialAncienttemple))
            BattleMatchManager.Instance.MatchEnterConnect(GameConfig.BattleModeId_Tutorial_AncientTemple, 0, eBettingType.None,
                eMatchMode.None);
        else
            SceneControlManager.Instance.LoadScene(eScene.Lobby);
    }

    /// <summary>Gives a player without a hero the first one, and loads the player again.</summary>
    public void ReqHeroCreate() => ReqHeroCreate(eSex.Female, created =>
    {
        if (created)
            StartLogin();
        else
            Dialogs.ShowErrorRestartPopup();
    });

    public void ReqHeroCreate(eSex sex, Action<bool> callback) => ReqHeroCreate(
        sex, GameConfig.DefaultWeaponId, GameConfig.DefaultHeadId, GameConfig.DefaultBodyId, GameConfig.DefaultCapeId, callback);

    public void ReqHeroCreate(eSex sex, int gearId, int headId, int bodyId, int capeId, Action<bool> callback)
    {
        var request = new HeroCreateReq
        {
            HeroId = sex == eSex.Male ? 1 : 2,
            gearId = gearId,
            headId = headId,
            bodyId = bodyId,
            capeId = capeId,
        };
        ModelRequest.Ask(request, Waiting.Spinner, callback, () => Web.RequestKeyCount(HeroCreatedCounter));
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

    protected override void OnCreate() => ListenForLife(Account.LinkWanted, kind => LoginOptionWindow((int)kind));

    static void OpenLogin() => LoginSceneUIController.Instance?.OpenLogin();

    static void RestartWithOtherAccount()
    {
        Option.Instance.ChangedAccount();
        GameManager.Instance.RestartGame();
    }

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

    void CheckTerms(Action<bool> callback, bool isLoginFinished) =>
        EULA.CheckEULA(TitleScreen!.OpenEULADialog, result => OnFinishEULA(result, callback), isLoginFinished);

    void SignIn(int type, Action signedIn)
    {
        HoldWhileSigningIn();
        Account.LoginAccount((Account.TolvanAccountType)type, OpenSelectDialog, OnLoggedIn, [Account.ProfilePermission], false);

        void OnLoggedIn(bool result, WebClient.AuthCode code, TimeSpan blockRemainTime, long blockSuid)
        {
            signingIn?.Dispose();
            if (result && code == WebClient.AuthCode.SUCCESS)
                signedIn();
            else
                ShowLoginErrorMsg((int)code, blockRemainTime, blockSuid);
        }
    }

    void HoldWhileSigningIn()
    {
        signingIn?.Dispose();
        signingIn = DialogManager.ShowIndicator();
    }
}
