using static Tolvan.WebClient;

namespace Tolvan;

public static partial class Account
{
    static List<string>? _reloginPerms;
    static bool _reloginCheckPermissions;

    /// <summary>One sign-in, from the choice of its kind to its one outcome.</summary>
    sealed class SignIn(OpenSelectDialog dialog, OnLoggedIn onLoggedIn)
    {
        static SignIn? running;

        readonly WebClient web = Web;
        readonly string scene = Scenes.Current;

        static SignIn() => Game.OnReset(() => running = null);

        /// <summary>A restart or another scene takes the requests and the dialogs with it, and so ends a sign-in too.</summary>
        public bool IsRunning => running == this && web.Enabled && scene == Scenes.Current;

        /// <summary>Null, and a failure for the callback, while another is running.</summary>
        public static SignIn? Begin(OpenSelectDialog dialog, OnLoggedIn onLoggedIn)
        {
            if (running is not { IsRunning: true })
                return running = new SignIn(dialog, onLoggedIn);

            onLoggedIn(false, AuthCode.FAILED, TimeSpan.Zero, 0);
            return null;
        }

        /// <summary>A platform session that is open on the device goes before the kind asked for.</summary>
        public void Route(TolvanAccountType kind)
        {
            var storedForPlatform = GameServiceAccountType
                is TolvanAccountType.GooglePlayGameService or TolvanAccountType.AppleGameCenter or TolvanAccountType.Steam;

            if (kind == TolvanAccountType.GooglePlayGameService || (IsLoggedInGameService() && !storedForPlatform))
                new PlatformSignIn(this, Provider.Google).Start();
            else if (kind == TolvanAccountType.Facebook || (kind == TolvanAccountType.Guest && IsLoggedInFacebook()))
                new PlatformSignIn(this, Provider.Facebook).Start();
            else if (kind == TolvanAccountType.Guest)
                AsGuest(Report);
            else
                Report(false, AuthCode.FAILED_UNKNOWN_LOGIN_METHOD);
        }

        public void AsGuest(OnLoggedIn then) => web.RequestAuth(false, (error, code, accountType, remainTime, blockSuid, _) =>
        {
            if (error == ErrorCode.SUCCESS)
                isGuestAccount = accountType == AccountType.None;
            else
                code = AuthCode.FAILED;

            then(code == AuthCode.SUCCESS, code, remainTime, blockSuid);
        });

        public void Ask(
            DialogType type, AccountType localType, string localName, string authName, byte[]? accounts, Action<bool> then) =>
            dialog(type, localType, localName, authName, accounts, (button, _, _) => then(button == SelectButton.YES));

        public void Report(bool result, AuthCode code, TimeSpan remainTime = default, long blockSuid = 0)
        {
            if (End())
                onLoggedIn(result, code, remainTime, blockSuid);
        }

        /// <summary>The device now holds another account, which only a fresh start can load.</summary>
        public void Restart()
        {
            if (End())
                Ask(DialogType.RestartApp, AccountType.None, "", "", null, _ => { });
        }

        bool End()
        {
            if (!IsRunning)
                return false;

            running = null;
            return true;
        }
    }
}
