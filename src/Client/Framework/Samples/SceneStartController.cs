/*
 * Takes the player from the gate to the download through a chain of callbacks. OnStart asks the
 * gate for its status; the answer brings the web client and the patch address, both of which must
 * be set before StartGame sends the handshake. A version that may go on leads to the terms, then
 * to the account login, whose outcome reaches OnLoggedIn, and a completed sign-in ends in
 * BeginPatch. NoticeOf turns a failed sign-in into a message whose actions enter the chain again.
 * Answers can arrive after the scene is gone, so the callbacks test IsAlive or run through
 * WhileHere before they touch it.
 */
using static Tolvan.UICommon;
using static Tolvan.WebClient.AuthCode;

namespace Tolvan;

/// <summary>The start-up of a game, step by step: gate, handshake, terms, sign-in, download, bundles, promotions.</summary>
public sealed partial class SceneStartController : SignInScene
{
    /// <summary>
    /// Goes to the gate with the status check, while ClientVersion goes to the web server with the
    /// handshake. The two are independent: changing one does not change the other.
    /// </summary>
    const string ServerName = "DevForClient.Android.1.0.1.0";

    static readonly ushort[] ClientVersion = [1, 0, 0, 1];

    public Prefab confirmDialog = null!;
    public Prefab updateMessage = null!;
    public Prefab promoEventFrame = null!;
    public Prefab serviceCheckDialog = null!;
    public Prefab refundItem = null!;
    public Prefab helpDialogPortrait = null!;
    public Prefab helpDialogLandscape = null!;

    /// <summary>Shows the link that has opened the application.</summary>
    public Label UrlScheme = null!;

    /// <summary>
    /// Chosen once in OnCreate from the shape of the screen at that moment; a later turn of the
    /// screen does not change it.
    /// </summary>
    Prefab helpDialog = null!;
    /// <summary>
    /// Null until the gate reports maintenance. The reference can outlive its window, so
    /// OnServerMaintenanceAction also tests IsAlive.
    /// </summary>
    Node? ServiceCheckDialogWin;

    protected override string WrongConsentCode => Text(StringTag.InvalidVerifyCode);

    public override void OnLoggedIn(bool result, WebClient.AuthCode code, TimeSpan blockRemainTime, long blockSuid)
    {
        // Noted before the base call, because on success that call already goes on to the terms
        // and from there to the patch.
        if (code == SUCCESS)
            Device.Current.Report(ReportKind.Crash, $"user {webClient!.Suid}");

        base.OnLoggedIn(result, code, blockRemainTime, blockSuid);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // A screen of 1080 by 1920 gets the portrait dialog; a square one counts as landscape,
        // since the comparison is strict.
        helpDialog = Screen.Height > Screen.Width ? helpDialogPortrait : helpDialogLandscape;
        URLScheme.Instance.OnOpenWithURLScheme += OnOpenURL;
        Account.Initialize(ProjectSettings.webClientOAuth2ClientId);
    }

    protected override void OnStart() => CheckServiceStatus();

    protected override void OnDestroy()
    {
        // The instance is shared and outlasts the scene, so without this a link opened later would
        // still call into a destroyed scene.
        URLScheme.Instance.OnOpenWithURLScheme -= OnOpenURL;
        patcher?.Dispose();
        base.OnDestroy();
    }

    protected override void OnSignedIn()
    {
        // The player's answer is ignored, and the patch does not depend on it.
        Notification.RequestPermissions(_ => WhileHere(ScheduleTestNotifications));
        BeginPatch();
    }

    protected override SignInNotice NoticeOf(SignInFailure failure)
    {
        // Two arms compare codes by number, so the order of the enum's values matters. A new block
        // code gets the restriction notice only if it lies from FAILED_Blocked up to, but not
        // including, FAILED_Blocked_RefundAbusing; outside the listed codes and ranges it falls to
        // the general error in the last arm.
        return failure.Code switch
        {
            FAILED_AuthExpired => Retry(Text(StringTag.LoginErrorMessage3)),
            FAILED_NotExist or FAILED_NotExistWithdrawn => new(
                Text(StringTag.LoginErrorTitle), Text(StringTag.LoginErrorMessage5), StartNewAccount,
                Text(StringTag.RestartWithNewAccount)),
            FAILED_Blocked_RefundAbusing => Restriction(() => BuyBack(failure.BlockedPlayer), "임의 환불 목록 보기"),
            >= FAILED_Blocked and < FAILED_Blocked_RefundAbusing => Restriction(SignInAgain),
            FAILED_Withdrawing => OfferToRestore(failure),
            FAILED_NewAccountProhibitedInEmulator => Retry(Text(StringTag.FailedToCreateGuestAccountOnEmulator)),
            FAILED_TooManyAccountCreated => Retry(Text(StringTag.TooManyGuestAccountCreatedOnSameIPorDevice)),
            >= FAILED_TRANSFER_CODE_EXPIRED and <= FAILED_TRANSFER_USER_NOT_EXIST => Retry($"트랜스퍼 실패 {failure.Code}"),
            FAILED_TRANSFER_CODE_ORIGIN_ACCOUNT_ALREADY_EXIST =>
                Retry(TransferAccountExists) with { Then = SignInWithoutTerms, OnBack = SignInWithoutTerms },
            FAILED_SocialClientLoginFailed => Retry(Text(StringTag.LoginErrorMessage6)),
            _ => Retry(Text(StringTag.LoginErrorMessage1)),
        };

        SignInNotice Retry(string text) => new(Text(StringTag.LoginErrorTitle), text, SignInAgain);

        // Then is the only way on from a block: signing in again for most reasons, buying back the
        // refunded items for refund abuse, which also brings its own button text.
        SignInNotice Restriction(Action then, string? button = null) => new(
            Text(StringTag.RESTRICT_LoginRestricted), failure.RestrictionText(ReasonOf(failure.Code)), then, button);
    }

    void CheckServiceStatus() => ServiceMaintenance.CheckStatus(
        ProjectSettings.GateAddress, ServerName, ShowServerMaintenanceWin, OnServerMaintenanceAction, (serverUrl, patchUrl) =>
        {
            if (!IsAlive)
                return;

            // Must come before StartGame, which uses the web client without a null check.
            // SceneStoreController later asks for the instance without an address and reads the
            // player's id from it, so the client has to outlast this scene.
            Hear(WebClient.GetInstance(serverUrl, DontDestroy: true));
            url = patchUrl ?? "";
            // A maintenance notice from an earlier answer may still cover the screen when the gate
            // finally lets the player in.
            if (ServiceCheckDialogWin != null)
                CloseServiceCheckDialog(ServiceCheckDialogWin);

            StartGame();
        });

    void ShowServerMaintenanceWin(bool isError, string contents, string time, Action onRetry)
    {
        if (!IsAlive)
            return;

        // Maintenance gets a window that OnServerMaintenanceAction can update later; an error gets
        // a plain question and leaves contents and time unused.
        if (!isError)
        {
            ServiceCheckDialogWin = ShowServiceCheckDialog(serviceCheckDialog, canvas, contents, time, onRetry);
            return;
        }

        // The gate may answer after all while the question is still open.
        Ask(StringTag.MaintenanceNetworkError, StringTag.MaintenanceNetworkErrorMessage, onRetry, () =>
        {
            // The web client comes with the gate's answer, so null means that the start-up is
            // still held up at the gate.
            if (webClient == null)
                ThreadSafeDispatcher.ApplicationQuit();
        });
    }

    void OnServerMaintenanceAction(ServiceMaintenance.Action op, string contents, string time)
    {
        // Covers both a notice that was never shown and one that has been closed.
        if (ServiceCheckDialogWin is not { IsAlive: true } notice)
            return;

        // Any action other than EnableInput locks the retry button and leaves the texts alone;
        // EnableInput unlocks it and writes the new texts.
        notice.Search("ServerCheckWinButtonRetry")!.Get<Button>()!.Usable = op == ServiceMaintenance.Action.EnableInput;
        if (op != ServiceMaintenance.Action.EnableInput)
            return;

        notice.Search("MaintenanceContents")!.Get<Label>()!.Text = contents;
        notice.Search("MaintenanceTime")!.Get<Label>()!.Text = time;
    }

    void StartGame()
    {
        Notification.SetAppIconBadgeCount(0);
        webClient!.RequestHandshake2(ClientVersion, TextManager.GetLanguageSetting(), (error, code, versionInfo) =>
        {
            if (!IsAlive)
                return;

            // The error is tested first, because the version code is an answer only when the
            // request itself succeeded.
            if (error != WebClient.ErrorCode.SUCCESS)
            {
                OnNetworkError();
            }
            else if (code == WebClient.VersionCheckCode.LATEST)
            {
                PreEULACheckAndLogin();
            }
            else if (code is WebClient.VersionCheckCode.UPDATE_IF_YOU_WANT or WebClient.VersionCheckCode.UPDATE_REQUIRED)
            {
                // Both kinds of update pass the same next step; isOption alone tells the optional
                // one from the required one.
                ShowVersionUpWindow(
                    updateMessage, eulaText, canvas, PreEULACheckAndLogin,
                    isOption: code == WebClient.VersionCheckCode.UPDATE_IF_YOU_WANT, versionInfo, SampleSettings.StorePage);
            }
        });
    }

    void PreEULACheckAndLogin() => CheckTerms(isLoginFinished: false, LogIn);

    void LogIn() => Account.LoginAccount(
        Account.GameServiceAccountType, accountDialog.OpenSelectDialog, OnLoggedIn, permissions: null, checkPermission: false);

    // What follows a popup waits for the next frame, when the popup is gone.
    void SignInAgain() => Later(PreEULACheckAndLogin);

    /// <summary>
    /// Enters the chain at the login and skips the first check of the terms. They are still checked
    /// after a successful sign-in, by OnLoggedIn.
    /// </summary>
    void SignInWithoutTerms() => Later(LogIn);

    void StartNewAccount() => Later(() =>
    {
        // Forgotten before the restart, so that the new start-up does not pick up the same account
        // again.
        Account.ForgetAccount();
        Restart();
    });

    /// <summary>Lists what was refunded, until the player has bought all of it again.</summary>
    void BuyBack(string player) => IAP.init(
        [SampleSettings.Product],
        (isStarted, _, _) =>
        {
            if (IsAlive && isStarted)
                ShowRefundedItemsDialog(player);
        },
        IAP.IAPOperationMode.Repurchase);

    void ShowRefundedItemsDialog(string player) => IAP.getRefundRefundedItemsForReactivateAccount(true, (isKnown, items) =>
    {
        if (!IsAlive)
            return;

        if (!isKnown)
        {
            OnNetworkError();
            return;
        }

        // A missing list is shown as an empty one. Yes goes back to the sign-in, Ok fetches the
        // list afresh, and any other answer opens the help, which returns here when it is closed.
        UICommon.ShowRefundedItemsDialog(systemDialog, refundItem, canvas, items ?? [], answer =>
        {
            if (answer == ButtonType.Yes)
                SignInAgain();
            else if (answer == ButtonType.Ok)
                Later(() => ShowRefundedItemsDialog(player));
            else
                ShowHelp(player);
        });
    });

    void ShowHelp(string player) => ShowHelpWindow(
        helpDialog, canvas, Help.HelpItem.ZendeskMain, SampleSettings.SupportSite, new(player, "Nickname", "AppVersion"), action =>
        {
            if (action == HelpDialogAction.Close)
                Later(() => ShowRefundedItemsDialog(player));
        });

    void OnOpenURL(string address, IReadOnlyDictionary<string, string> parameters)
    {
        // With the parameter match=42 the label shows the address, four spaces and [42]; without
        // it, the address alone.
        UrlScheme.Text = parameters.TryGetValue("match", out var match) ? $"{address}    [{match}]" : address;
        URLScheme.Instance.ClearUrlScheme();
    }

    /// <summary>
    /// WhileHere stands inside the posted action, so the scene is tested when the step runs and not
    /// when it is posted; it may go in between.
    /// </summary>
    void Later(Action step) => Dispatcher.Post(() => WhileHere(step));
}
