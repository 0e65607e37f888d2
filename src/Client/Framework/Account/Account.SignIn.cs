/*
 * Starts the player's sign-in, ends platform sessions and asks the server to delete or restore the
 * account. LoginAccount and ReloginAccount both claim the single turn through SignIn.Begin and
 * then give Route the kind to sign in with; the result comes back through the OnLoggedIn callback.
 * Questions to the player go out through OpenSelectDialog, and the button pressed returns through
 * OnSelect. Who is signed in on a platform is read from SignInServices, while the kind and id of
 * the account come from the stored state of the Account class.
 */
using TolvanGame;
using static Tolvan.WebClient;

namespace Tolvan;

// Signing in and out, and deleting and restoring the account.
public static partial class Account
{
    public const string ProfilePermission = "public_profile";

    /// <summary>The sign-in has succeeded only when the result is true and the code is a success.</summary>
    public delegate void OnLoggedIn(bool result, AuthCode code, TimeSpan blockRemainTime, long blockSuid);

    /// <param name="accountInfo">The encoded <see cref="AuthInfos"/> of the two accounts to choose between.</param>
    public delegate void OpenSelectDialog(
        DialogType type, AccountType localAccountType, string localAccountName, string authAccountName, byte[]? accountInfo,
        OnSelect callback);

    public delegate void OnSelect(SelectButton selectButton, string input = "", byte[]? data = null);

    public delegate void OnDeleteAccount(bool result);

    public delegate void OnRestoreAccount(bool result);

    /// <summary>What the player is asked while signing in.</summary>
    public enum DialogType
    {
        Link,
        LinkOrNew,
        Select,
        MustLogout,
        Logout,
        CannotLogin,
        LoginFromIOSSetting,
        SelectSocialAccount,
        WarningRemovingFacebook,
        TolvanIdEmailInput,
        TolvanIdVerifyCodeInput,
        TolvanIdEmailList,
        TolvanIdProfileImage,
        RestartApp,
    }

    /// <summary>The player's answer to a dialog.</summary>
    public enum SelectButton
    {
        YES,
        NO,
        GUEST,
        AppleId,
        AppleGameCenter,
        GooglePlayGames,
        Facebook,
        Steam,
        TolvanID,
    }

    static WebClient Web => GetInstance(null, DontDestroy: true);

    /// <summary>Signs in. One sign-in runs at a time: another that is asked for meanwhile fails.</summary>
    public static void LoginAccount(
        TolvanAccountType kind, OpenSelectDialog dialog, OnLoggedIn callback, List<string>? permissions, bool checkPermission)
    {
        // Null means the turn was refused. Returning before the permissions are stored keeps those
        // of the sign-in that is already running.
        if (SignIn.Begin(dialog, callback) is not { } signIn)
            return;

        (_reloginPerms, _reloginCheckPermissions) = (permissions, checkPermission);
        // Both must come before the check of the Google session below: a session whose dialog was
        // left unanswered would still count as open there, and the guest would not be asked.
        Provider.Facebook.DropHalfChosen();
        Provider.Google.DropHalfChosen();

        // Only a guest with neither an account nor an open Google session is asked where to sign
        // in. With an account id already loaded, the guest kind goes straight to Route.
        if (kind == TolvanAccountType.Guest && IsAccountCreationRequired() && !IsLoggedInGameService())
            dialog(DialogType.SelectSocialAccount, AccountType.All, "", "", null, (button, _, _) => signIn.Route(KindOf(button)));
        else
            signIn.Route(kind);
    }

    /// <summary>
    /// Uses the kind stored with the account, and leaves the permissions of the last LoginAccount
    /// as they are.
    /// </summary>
    public static void ReloginAccount(OpenSelectDialog dialog, OnLoggedIn callback) =>
        SignIn.Begin(dialog, callback)?.Route(GameServiceAccountType);

    /// <summary>
    /// Looks at Google alone; an open Facebook session does not count.
    /// </summary>
    public static bool IsLoggedInGameService() => SignInServices.Google.Current != null;

    public static bool IsLoggedInFacebook() => SignInServices.Facebook.Current != null;

    public static bool IsFBPermissionGranted(string permission) =>
        SignInServices.Facebook.Current?.Permissions.Contains(permission) ?? false;

    /// <summary>
    /// The set must hold Facebook and nothing else, so an account with no link, or with Facebook
    /// and Google Play, gives false.
    /// </summary>
    public static bool IsFacebookOnlyUser() => Web.LinkedAccountTypes.SetEquals([AccountType.Facebook]);

    /// <summary>The player wants to link the account to a platform; the sign-in hears it.</summary>
    public static Signal<TolvanAccountType> LinkWanted { get; } = new();

    public static void LogoutGameService() => SignInServices.Google.SignOut();

    public static void LogoutFacebook() => SignInServices.Facebook.SignOut();

    /// <summary>
    /// A kind that is neither of the two platforms ends both sessions; ForgetAccount passes Guest
    /// for this.
    /// </summary>
    public static void LogoutAllSocialAccountExcept(TolvanAccountType kind)
    {
        if (kind != TolvanAccountType.GooglePlayGameService)
            LogoutGameService();

        if (kind != TolvanAccountType.Facebook)
            LogoutFacebook();
    }

    /// <summary>
    /// A withdrawal that is still under way counts as deleted. Both states belong to one pattern,
    /// so either of them also needs SUCCESS. The answer is posted through the Dispatcher.
    /// </summary>
    public static void DeleteAccount(OnDeleteAccount callback) => Web.RequestWithdraw(WithdrawAction.Withdraw, (error, state, _) =>
        Dispatcher.Post(() => callback(error == ErrorCode.SUCCESS && state is WithdrawState.Withdrawing or WithdrawState.Withdrawn)));

    /// <summary>
    /// True only when the server reports that no withdrawal is left; SUCCESS with any other state
    /// is a failure.
    /// </summary>
    public static void RestoreAccount(OnRestoreAccount callback) => Web.RequestWithdraw(WithdrawAction.Cancel, (error, state, _) =>
        Dispatcher.Post(() => callback(error == ErrorCode.SUCCESS && state == WithdrawState.None)));

    /// <summary>
    /// Gives null without an open Google session. A second request before the answer replaces the
    /// first callback, which then hears nothing.
    /// </summary>
    public static void GetRefreshedServerAuthCode(Action<string?> callback) =>
        GPGSServerAuthCode.GetInstance().GetServerAuthCode(ProjectSettings.webClientOAuth2ClientId, callback);

    public static void PreOnLoggedInSuccess(
        OpenSelectDialog dialog, OnLoggedIn callback, bool result, AuthCode code, TimeSpan blockRemainTime, long blockSuid) =>
        callback(result, code, blockRemainTime, blockSuid);

    /// <summary>The server knows the account, but it may not play now.</summary>
    public static bool IsSemiSuccess(AuthCode code) =>
        code is >= AuthCode.FAILED_WaitParentalConsent and <= AuthCode.FAILED_Blocked_RefundAbusing or AuthCode.FAILED_Withdrawing;

    /// <summary>
    /// An account being withdrawn is stored although it may not play yet; a blocked one is not.
    /// </summary>
    public static bool IsSaveAccountNeeded(AuthCode code) => code is AuthCode.SUCCESS or AuthCode.FAILED_Withdrawing;

    /// <summary>
    /// A null name leaves the platform's label with a trailing space, as in "Steam ". A type
    /// without a label gives the bare name, or the empty text.
    /// </summary>
    public static string TypedName(AccountType type, string? name) => type switch
    {
        AccountType.AppleGameCenter => $"GameCenter {name}",
        AccountType.GooglePlay => $"GooglePlay {name}",
        AccountType.Facebook => $"Facebook {name}",
        AccountType.Steam => $"Steam {name}",
        AccountType.AppleId => $"AppleID {name}",
        _ => name ?? "",
    };

    /// <summary>
    /// A button without a case of its own, such as NO or GUEST, becomes Guest, so the sign-in goes
    /// on as a guest instead of stopping.
    /// </summary>
    static TolvanAccountType KindOf(SelectButton button) => button switch
    {
        SelectButton.AppleId => TolvanAccountType.AppleId,
        SelectButton.AppleGameCenter => TolvanAccountType.AppleGameCenter,
        SelectButton.GooglePlayGames => TolvanAccountType.GooglePlayGameService,
        SelectButton.Facebook => TolvanAccountType.Facebook,
        SelectButton.Steam => TolvanAccountType.Steam,
        _ => TolvanAccountType.Guest,
    };
}
