/*
 * Turns the server's answers to the handshake and the sign-ins into the codes the game acts on,
 * and keeps the session alive afterwards. Each sign-in builds its own request and goes through
 * SignIn, which adds the device's facts, sends it and takes the answer. An error answer is wrapped
 * as an ordinary one, so both kinds run through OutcomeOf and a table of refusals to the callback.
 * The alive loop shares its pause flag with the sign-ins: it is set before a request and cleared
 * when the answer comes. The loop itself starts after the first sign-in that is answered with OK.
 */
using TolvanGame;

namespace Tolvan;

// The handshake, the sign-ins and the alive call.
public partial class WebClient
{
    /// <summary>
    /// Both places that run the loop use this one name, so that a new loop takes the place of the
    /// running one.
    /// </summary>
    const string AliveRoutine = "alive";

    /// <summary>
    /// The refusals common to all sign-ins. It must stay above the two tables below, which copy it:
    /// static fields are initialized in the order of the text, and a copy made earlier would get
    /// null and throw.
    /// </summary>
    static readonly Dictionary<Result, AuthCode> refusals = new()
    {
        [Result.AuthentificationWaitingParentalConsent] = AuthCode.FAILED_WaitParentalConsent,
        [Result.TooManyAccountCreated] = AuthCode.FAILED_TooManyAccountCreated,
        [Result.NewAccountProhibitedInEmulator] = AuthCode.FAILED_NewAccountProhibitedInEmulator,
        [Result.AuthenticationExpired] = AuthCode.FAILED_AuthExpired,
        [Result.UserNotExist] = AuthCode.FAILED_NotExist,
    };

    /// <summary>
    /// Only the sign-in with the kept id can report a failed creation this way; in the linked
    /// sign-ins the same result falls back to FAILED.
    /// </summary>
    static readonly Dictionary<Result, AuthCode> guestRefusals = new(refusals)
    {
        [Result.UserCreationFailed] = AuthCode.FAILED_CreationFailed,
    };

    /// <summary>
    /// Adds the answers that ask the player for a decision about linking, and those about account
    /// transfer.
    /// </summary>
    static readonly Dictionary<Result, AuthCode> platformRefusals = new(refusals)
    {
        [Result.AuthenticationNeedToLink] = AuthCode.NEED_TO_LINK,
        [Result.AuthenticationNeedToSelect] = AuthCode.NEED_TO_SELECT,
        [Result.AuthenticationNeedToLogout] = AuthCode.NEED_TO_LOGOUT,
        [Result.AuthenticationNeedToLogoutAndClear] = AuthCode.NEED_TO_LOGOUT_CLEAR,
        [Result.AlreadyAccountTransfer] = AuthCode.FAILED_TRANSFER_CODE_ALREADY_TRANSFERED,
        [Result.TransferCodeExpired] = AuthCode.FAILED_TRANSFER_CODE_EXPIRED,
        [Result.InvalidTransferCode] = AuthCode.FAILED_TRANSFER_CODE_INVALID,
        [Result.InvalidParameter] = AuthCode.FAILED_TRANSFER_CODE_SUID_NOT_MATCHED,
        [Result.AuthExistKelvoAccount] = AuthCode.FAILED_TRANSFER_CODE_ORIGIN_ACCOUNT_ALREADY_EXIST,
        [Result.TransferUserNotExist] = AuthCode.FAILED_TRANSFER_USER_NOT_EXIST,
    };

    AliveNoticeExist? aliveNoticeExist;
    /// <summary>
    /// In seconds. The loop takes the value when it starts, so a change reaches it only through a
    /// restart.
    /// </summary>
    int aliveDuration = 30;
    bool bAliveStarted;
    /// <summary>
    /// Read by the loop at each turn; it holds back the calls without ending the loop.
    /// </summary>
    bool bAlivePaused;

    public delegate void AliveNoticeExist(AliveRes res);

    /// <summary>
    /// Look at the error first: after a failed call the code is LATEST and versionInfo is null,
    /// which says nothing about the version.
    /// </summary>
    public delegate void HandshakedResult(ErrorCode error, VersionCheckCode code, string? versionInfo);

    /// <summary>
    /// The remaining time belongs to a block or, with FAILED_Withdrawing, to the withdrawal. It is
    /// zero in other cases.
    /// </summary>
    public delegate void AuthResult(
        ErrorCode error, AuthCode code, AccountType accountType, TimeSpan blockRemainTime, long blockSuid, byte[]? subMetaInfo);

    /// <param name="accountInfo">The encoded <see cref="AuthInfos"/> of the two accounts to choose between.</param>
    public delegate void LinkAuthResult(
        ErrorCode error, AuthCode code, string? accountId, AccountType localAccountType, string? localAccountName,
        byte[]? accountInfo, TimeSpan blockRemainTime, long blockSuid, byte[]? subMetaInfo);

    public void RequestHandshake2(ushort[] clientVersion, string language, HandshakedResult callback) => Call(
        new Handshake2Req
        {
            ProtocolVersion = HandshakeReq.PROTOCOL_VERSION,
            ClientVersion = clientVersion,
            Language = language,
            MarketType = MarketType.GooglePlay,
        },
        (Handshake2Res answer) =>
        {
            // The format pads each part to eight digits, so 0x1F becomes 0000001f and the borders
            // between the parts stay fixed. The key is set before the callback, which can already
            // read it.
            HandshakeKey = $"{answer.Key1:x8}{answer.Key2:x8}{answer.Key3:x8}{answer.Key4:x8}";
            var (error, code) = VerdictOn(answer);
            callback(error, code, answer.ContentsForUpdate);
        },
        failure => callback(ErrorOf(failure), VersionCheckCode.LATEST, null));

    /// <summary>Signs in with the account id kept on the device, and keeps the one that the server answers.</summary>
    public void RequestAuth(bool needToRecover, AuthResult? callback) => SignIn(
        new AuthReq { AccountPass = Account.GetAccountId() },
        needToRecover,
        (AuthRes answer) =>
        {
            // An answer without an id leaves the kept one alone. The test is on the raw result, so
            // the id of an account that is being withdrawn is kept as well, although its code will
            // be a failure.
            if (answer.Result == Result.OK && !string.IsNullOrEmpty(answer.AccountPass))
                Account.SetAccountId(answer.AccountPass, Account.GameServiceAccountType);

            var outcome = OutcomeOf(answer.Result, answer, guestRefusals);
            callback?.Invoke(outcome.Error, outcome.Code, answer.AccountType, outcome.RemainTime, outcome.BlockedSuid, null);
        });

    public void RequestAuthGoogle(bool needToRecover, string token, string accountId, LinkOption linkOption, LinkAuthResult callback)
    {
        // The service may have no current user, or one without a name; the request then carries
        // this fixed name.
        var name = SignInServices.Google.Current?.Name ?? "noname";
        var request = new AuthGoogleReq { AccountPass = accountId, Link = linkOption, AuthCode = token, Name = name };
        LinkSignIn<AuthGoogleReq, AuthGoogleRes>(request, needToRecover, callback);
    }

    public void RequestFacebookAuth(
        bool needToRecover, long fbid, string token, string accountId, string? name, LinkOption linkOption, LinkAuthResult callback)
    {
        var request = new AuthFacebookReq
        {
            AccountPass = accountId,
            Link = linkOption,
            UserId = fbid,
            AccessToken = token,
            Name = name,
        };
        LinkSignIn<AuthFacebookReq, AuthFacebookRes>(request, needToRecover, callback);
    }

    public void RequestAppleIdAuth(
        bool needToRecover, string appleId, string? email, string identityToken, string authCode, string accountId, string? name,
        LinkOption linkOption, LinkAuthResult callback)
    {
        var request = new AuthAppleIdReq
        {
            AccountPass = accountId,
            Link = linkOption,
            AppleId = appleId,
            Email = email,
            IdentityToken = identityToken,
            AuthCode = authCode,
            Name = name,
        };
        LinkSignIn<AuthAppleIdReq, AuthAppleIdRes>(request, needToRecover, callback);
    }

    /// <summary>Starts the alive calls; only the first call has an effect.</summary>
    public void StartSendAlive()
    {
        // SignIn comes here after every success, and a second sign-in must not restart the rhythm
        // of the loop.
        if (bAliveStarted)
            return;

        bAliveStarted = true;
        Run(SendAlive(aliveDuration), AliveRoutine);
    }

    /// <summary>
    /// The loop goes on ticking while paused. After resuming, the next call waits for the next
    /// tick, so with 30 seconds it can come up to 30 seconds later.
    /// </summary>
    public void PauseSendAlive() => bAlivePaused = true;

    public void ResumeSendAlive() => bAlivePaused = false;

    /// <summary>Sets the seconds between alive calls and who takes their answers; calls that were started begin anew.</summary>
    public void SetAliveConfig(int aDuration, AliveNoticeExist? callback)
    {
        // Replaces the receiver even for a call already under way, because the field is read only
        // when the answer arrives.
        aliveNoticeExist = callback;
        aliveDuration = aDuration;
        if (bAliveStarted)
            Run(SendAlive(aliveDuration), AliveRoutine);
    }

    /// <summary>
    /// Failures are ignored on purpose of the empty handler: the loop simply asks again at its next
    /// turn.
    /// </summary>
    public void RequestAlive() =>
        Call(new AliveReq { Language = LanguageSetting }, (AliveRes answer) => aliveNoticeExist?.Invoke(answer), _ => { });

    /// <summary>
    /// The first matching arm wins, so the order counts. A client that must update and whose
    /// protocol is refused as well gets SUCCESS with UPDATE_REQUIRED, and the player can be told to
    /// update instead of seeing a network error.
    /// </summary>
    static (ErrorCode, VersionCheckCode) VerdictOn(Handshake2Res answer) => answer switch
    {
        { Result: not Result.OK } => (ErrorOf(answer.Result), VersionCheckCode.LATEST),
        { ClientVersionCheck: VersionCheck.UpdateRequired } => (ErrorCode.SUCCESS, VersionCheckCode.UPDATE_REQUIRED),

        // With its protocol refused the client has no key, so it must not go on.
        { ProtocolVersionCheck: not VersionCheck.Ok } => (ErrorCode.NETWORK_ERROR, VersionCheckCode.LATEST),
        { ClientVersionCheck: VersionCheck.UpdateRecommended } => (ErrorCode.SUCCESS, VersionCheckCode.UPDATE_IF_YOU_WANT),
        { ClientVersionCheck: VersionCheck.Ok } => (ErrorCode.SUCCESS, VersionCheckCode.LATEST),
        _ => (ErrorCode.NETWORK_ERROR, VersionCheckCode.LATEST),
    };

    /// <summary>
    /// A result of OK is not yet a success, since the account may be in withdrawal. Results missing
    /// from the table become FAILED. For example, TransferCodeExpired gives 25, which is at least
    /// 23, so the account's number goes along; UserNotExist gives 8 and leaves that number at 0.
    /// </summary>
    static SignInOutcome OutcomeOf(Result result, IAccountStanding account, Dictionary<Result, AuthCode> codes) => result switch
    {
        Result.OK => account.WithdrawState switch
        {
            WithdrawState.Withdrawing => new(AuthCode.FAILED_Withdrawing, account.WithdrawRemainTime),
            WithdrawState.Withdrawn => new(AuthCode.FAILED_NotExistWithdrawn),
            _ => new(AuthCode.SUCCESS),
        },
        Result.UserBlocked => new(BlockCodeOf(account.BlockType), account.BlockRemainTime, account.BlockedSuid),
        _ => codes.GetValueOrDefault(result, AuthCode.FAILED) switch
        {
            // The refusals from here on name the account concerned.
            >= AuthCode.FAILED_NewAccountProhibitedInEmulator and var code => new(code, TimeSpan.Zero, account.BlockedSuid),
            var code => new(code),
        },
    };

    /// <summary>The reasons for a block and their codes stand in the same order.</summary>
    static AuthCode BlockCodeOf(BlockType reason) =>
        AuthCode.FAILED_Blocked + (reason is >= BlockType.UnauthorizedProgram and <= BlockType.RefundAbusing ? (int)reason : 0);

    /// <summary>
    /// The shared path of the sign-ins through an outside account; they differ only in their
    /// request and answer classes.
    /// </summary>
    void LinkSignIn<TRequest, TAnswer>(TRequest request, bool needToRecover, LinkAuthResult callback)
        where TRequest : SignInReq, IDeviceDescription
        where TAnswer : LinkedSignInRes, new() =>
        SignIn(request, needToRecover, (TAnswer answer) =>
        {
            var outcome = OutcomeOf(answer.Result, answer, platformRefusals);
            // The account's details are passed on only for an OK result or when the player has to
            // decide (codes up to 4). Otherwise an empty answer supplies the defaults, while
            // ExtraData still comes from the real one.
            var named = answer.Result == Result.OK || outcome.Code <= AuthCode.NEED_TO_LOGOUT_CLEAR ? answer : new TAnswer();
            callback(
                outcome.Error, outcome.Code, named.AccountPass, named.LocalAccountType, named.LocalAccountName, answer.ExtraData,
                outcome.RemainTime, outcome.BlockedSuid, null);
        });

    /// <summary>
    /// What every kind of sign-in does. No alive call is made meanwhile, since its session is about to be replaced.
    /// </summary>
    void SignIn<TRequest, TAnswer>(TRequest request, bool needToRecover, Action<TAnswer> report)
        where TRequest : SignInReq, IDeviceDescription
        where TAnswer : SignInRes, IAccountStanding, new()
    {
        PauseSendAlive();
        // The request is completed and sent only once the advertising id is delivered.
        Account.GetAdvertisingId(advertisingId =>
        {
            var device = Device.Current.Facts;
            request.NeedToRecoverFromQuarantine = needToRecover;
            request.Duid = device.Id;
            request.Adid = advertisingId;
            request.Telecom = device.Operator;
            request.DeviceInfo = $"{device.System}|{device.Model}";
            request.Market = MarketType.GooglePlay;
            request.Os = OsType.Android;
            request.ClientVersion = GetClientVersionString();
            request.Language = LanguageSetting;
            // A failure becomes an answer that holds nothing but its result. A lost connection
            // thus arrives as UnknownError, is in no table, and ends as FAILED with NETWORK_ERROR.
            Call<TAnswer>(request, Answered, failure => Answered(new TAnswer { Result = failure }));
        });

        void Answered(TAnswer answer)
        {
            ResumeSendAlive();
            // Set before the report, so that the callback already reads the blocked account's
            // number from Suid.
            if (answer.Result == Result.UserBlocked)
                client.Suid = answer.BlockedSuid;

            report(answer);
            // Comes after the report, so an interval set by the callback through SetAliveConfig
            // already applies to the first loop.
            if (answer.Result == Result.OK)
                StartSendAlive();
        }
    }

    /// <summary>
    /// Asks first and waits afterwards, so a restart through SetAliveConfig brings a call without
    /// waiting out the interval, unless paused.
    /// </summary>
    IEnumerator<Wait> SendAlive(int seconds)
    {
        while (true)
        {
            if (!bAlivePaused)
                RequestAlive();

            yield return Wait.Seconds(seconds);
        }
    }

    /// <summary>
    /// The time and the account's number default to zero, for outcomes that have neither.
    /// </summary>
    readonly record struct SignInOutcome(AuthCode Code, TimeSpan RemainTime = default, long BlockedSuid = 0)
    {
        /// <summary>A refusal with a reason is still an answer: the call itself has succeeded.</summary>
        public ErrorCode Error => Code switch
        {
            AuthCode.FAILED => ErrorCode.NETWORK_ERROR,
            AuthCode.FAILED_AuthExpired => ErrorCode.OTHER_DEVICE_LOGIN_ERROR,
            _ => ErrorCode.SUCCESS,
        };
    }
}
