/*
 * Takes the player from the title screen into the game. ReadyForLogin runs the first chain and
 * ends either at the sign-in buttons or directly in Login. SignIn hands the work to
 * Account.LoginAccount, which asks through OpenSelectDialog and reports to OnLoggedIn; success
 * leads to StartLogin, whose chain loads the player and ends at the title screen, which calls
 * StartGame. A player without a hero leaves that chain at RequestPlayerInfo, and StartLogin begins
 * again once the hero is made. Sign-ins share one busy indicator, signingIn.
 */
using Tolvan;
using TolvanGame;
using OnFailure = WaterfallProcess.FailedProcessType;

/// <summary>Leads from the title screen into the game: one chain of steps before the sign-in, and one after it.</summary>
public sealed partial class LoginManager : SingletonBehaviour<LoginManager>, IManager
{
    const string HeroCreatedCounter = "adjust_6";

    /// <summary>
    /// The indicator of the sign-in under way. It is not set to null when released, so a value here
    /// does not mean that a sign-in is running.
    /// </summary>
    BusyHold? signingIn;

    static DialogManager Dialogs => DialogManager.Instance;

    static WebManager Web => WebManager.Instance;

    static LoginWindow? TitleScreen => LoginSceneUIController.Instance?.loginWindow;

    /// <summary>
    /// A tuple compares by value, so LoginOptionWindow notices a change in any one part, such as
    /// HasFacebook going from false to true while the id stays the same.
    /// </summary>
    static (string Id, Account.TolvanAccountType Kind, bool HasFacebook) SignedIn =>
        (Account.GetAccountId(), Account.GameServiceAccountType, Account.IsLoggedInFacebook());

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
        // This reads the key that the handshake leaves in the web client, so it cannot come before
        // ReqHandShake.
        chain.Add(RecognizeServer, OnFailure.Stop);
        chain.Add(RequestLoginBeforeEULA, OnFailure.Stop);
        chain.Add(Web.ReqAuth, OnFailure.Stop);
        chain.Add(RequestPermissions, OnFailure.Stop);
        chain.Start(ready =>
        {
            // Nothing is shown here when a step fails: Patch, for one, opens its own restart
            // popup, and refused terms restart the game.
            if (ready && Option.Instance.IsNew)
                OpenLogin();
            else if (ready)
                Login((int)Account.GameServiceAccountType);
        });
    }

    public void Login(int type) => SignIn(type, StartLogin);

    /// <summary>Links or switches the account from the options, and starts the game afresh if that changed anything.</summary>
    public void LoginOptionWindow(int type)
    {
        var before = SignedIn;
        SignIn(type, () =>
        {
            if (SignedIn != before)
                RestartWithOtherAccount();
        });
    }

    /// <summary>Loads the signed-in player, and then leaves the title screen.</summary>
    public void StartLogin()
    {
        // From now on ReadyForLogin signs in directly instead of showing the buttons, and a Select
        // question may open its popup.
        Option.Instance.IsNew = false;

        var chain = new WaterfallProcess();
        chain.Add(RequestLoginFinishedEULA, OnFailure.Stop);
        chain.Add(RequestPlayerInfo, OnFailure.Stop);
        // This fails only when a granted purchase made it load the player again and that load
        // failed. Next lets the chain go on with the player loaded in the step before.
        chain.Add(RequestProductListPurchase, OnFailure.Next);
        chain.Add(RequestStartInfoSet, OnFailure.Stop);
        chain.Add(RequestMailList, OnFailure.Stop);
        // It compares the player's id with the last one on this device, so the player must be
        // loaded by now.
        chain.Add(LoadLocalData, OnFailure.Stop);
        chain.Add(Option.Instance.RequestGraphicsOptionGet, OnFailure.Stop);
        chain.Start(loaded =>
        {
            if (!loaded)
            {
                Dialogs.ShowErrorRestartPopup();
                return;
            }

            // The player need not tap: the second call acts as the tap, hides the node that the
            // first one shows, and starts the game after a short wait. In the other order the node
            // would stay visible.
            LoginSceneUIController.Instance?.OpenTapToLogin();
            TitleScreen?.OnClickTapToLogin();
        });
    }

    /// <summary>Goes back into a battle that is still running, into the first battle, or to the lobby.</summary>
    public void StartGame()
    {
        // A running battle comes first, even for a player who has yet to pass the tutorial.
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

    protected override void OnCreate() => ListenForLife(Account.LinkWanted, kind => LoginOptionWindow((int)kind));

    static void OpenLogin() => LoginSceneUIController.Instance?.OpenLogin();

    static void RestartWithOtherAccount()
    {
        Option.Instance.ChangedAccount();
        GameManager.Instance.RestartGame();
    }

    void SignIn(int type, Action signedIn)
    {
        // The hold is taken before the call, because a result that arrived at once would otherwise
        // release nothing and leave the indicator on.
        HoldWhileSigningIn();
        Account.LoginAccount((Account.TolvanAccountType)type, OpenSelectDialog, OnLoggedIn, [Account.ProfilePermission], false);

        void OnLoggedIn(bool result, WebClient.AuthCode code, TimeSpan blockRemainTime, long blockSuid)
        {
            signingIn?.Dispose();
            // Both must agree: a true result with any other code is shown as an error.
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
