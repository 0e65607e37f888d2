/*
 * Offers the kinds of sign-in as buttons, two of which sign out instead when that platform is
 * already signed in. SignIn passes the account dialog and OnLoggedIn to LoginAccount; the answer
 * refreshes the labels and then goes to the base class. OnSignedIn holds what follows a success,
 * and NoticeOf chooses what the player reads after a failure. Apart from that, leaving the
 * application schedules reminders.
 */
using static Tolvan.Account;
using static Tolvan.WebClient.AuthCode;

namespace Tolvan;

/// <summary>A button for each kind of sign-in. Whoever gets in goes on to the game services.</summary>
public sealed class SceneLoginController : SignInScene
{
    const string LoginCompletedKey = "AccountLoginCompleted";

    /// <summary>When the application is left, it calls the player back after so many days.</summary>
    static readonly int[] ReminderDays = [1, 3, 7, 15, 30, 60, 90];

    public Label GameCenterText = null!;
    public Label FacebookText = null!;

    protected override string WrongConsentCode => "인증을 성공하지 못했습니다. ";

    public void OnGuestLoginButtonClick()
    {
        Device.Current.Report(ReportKind.Analytics, "Guest_Login");
        SignIn(TolvanAccountType.Guest);
    }

    /// <summary>Signing out forgets the account of this device too.</summary>
    public void OnGameCenterLoginButtonClick()
    {
        // The same test decides the label in WriteLabels, so change both together or the button
        // will do something other than it says.
        if (!IsLoggedInGameService())
        {
            SignIn(TolvanAccountType.GooglePlayGameService);
            return;
        }

        // The account is forgotten before the restart, so the scenes that follow no longer find
        // it.
        ForgetAccount();
        Restart();
    }

    /// <summary>After signing out the label stays as it is until the next sign-in has ended.</summary>
    public void OnFacebookLoginButtonClick()
    {
        if (IsLoggedInFacebook())
            LogoutFacebook();
        else
            SignIn(TolvanAccountType.Facebook);
    }

    public void OnTOLVANIDLoginButtonClick() => SignIn(TolvanAccountType.TolvanID);

    public void OnTOLVANIDProfileImageButtonClick() => SignIn(TolvanAccountType.TolvanID);

    public override void OnLoggedIn(bool result, WebClient.AuthCode code, TimeSpan blockRemainTime, long blockSuid)
    {
        // The labels come first, because the base may go on to OnSignedIn, which loads another
        // scene.
        WriteLabels();
        base.OnLoggedIn(result, code, blockRemainTime, blockSuid);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Hear(WebClient.GetInstance(null, DontDestroy: true));
        WriteLabels();
        ListenForLife(Game.PauseChanged, OnPauseChanged);
    }

    protected override void OnSignedIn()
    {
        Settings.Set(LoginCompletedKey, 1);
        // Written out before the scene changes instead of being left to a later save.
        Settings.Flush();
        Scenes.Load(SampleScenes.GameService);
    }

    protected override SignInNotice NoticeOf(SignInFailure failure)
    {
        // The range arms depend on the numeric order of the codes: a code added between two bounds
        // silently gets that arm's text. FAILED_Blocked itself is outside the restriction range,
        // whose lower bound is exclusive. Codes without an arm get the general message.
        return failure.Code switch
        {
            FAILED_AuthExpired => Error(Text(StringTag.LoginErrorMessage3)),
            FAILED_NotExist or FAILED_NotExistWithdrawn =>
                Error(Text(StringTag.LoginErrorMessage5)) with { Button = Text(StringTag.RestartWithNewAccount) },
            > FAILED_Blocked and <= FAILED_Blocked_RefundAbusing =>
                new(Text(StringTag.RESTRICT_LoginRestricted), failure.RestrictionText(ReasonOf(failure.Code))),
            FAILED_Withdrawing => OfferToRestore(failure),
            FAILED_NewAccountProhibitedInEmulator => Error(Text(StringTag.FailedToCreateGuestAccountOnEmulator)),
            FAILED_TooManyAccountCreated => Error(Text(StringTag.TooManyGuestAccountCreatedOnSameIPorDevice)),
            >= FAILED_TRANSFER_CODE_EXPIRED and <= FAILED_TRANSFER_USER_NOT_EXIST => Error($"트랜스퍼 실패 {failure.Code}"),
            FAILED_TRANSFER_CODE_ORIGIN_ACCOUNT_ALREADY_EXIST => Error(TransferAccountExists),
            _ => Error(Text(StringTag.LoginErrorMessage1)),
        };

        static SignInNotice Error(string text) => new(Text(StringTag.LoginErrorTitle), text);
    }

    static void OnPauseChanged(bool isPaused)
    {
        if (!isPaused)
            return;

        // The index serves as the id, so every pause schedules under the same ids "0" to "6".
        // Index 2, for example, stands for 7 days, or 604800 seconds.
        foreach (var (i, days) in ReminderDays.Index())
        {
            Notification.ScheduleUserNotification(
                $"{i}", $"Tolvan Focus{i}", $"Content Focus{i}", -1, (long)TimeSpan.FromDays(days).TotalSeconds, ReminderColor);
        }
    }

    /// <summary>
    /// Asks for no extra permissions; the friends scene requests its own when it needs them.
    /// </summary>
    void SignIn(TolvanAccountType kind) =>
        LoginAccount(kind, accountDialog.OpenSelectDialog, OnLoggedIn, permissions: null, checkPermission: false);

    void WriteLabels()
    {
        GameCenterText.Text = $"GooglePlayGames {(IsLoggedInGameService() ? "Logout" : "Login")}";
        FacebookText.Text = $"Facebook {(IsLoggedInFacebook() ? "Logout" : "Login")}";
    }
}
