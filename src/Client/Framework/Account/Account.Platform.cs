/*
 * Signs the player in at Google or Facebook, passes the proof to the game's server and settles
 * which account the device keeps. Start obtains a platform session; Google's leads straight to a
 * Request, Facebook's first through AskForName. OnFirstAnswer reports the outcome or puts a
 * question to the player, whose choice leads to a second Request with another LinkOption or back
 * to the stored kind of sign-in. Outcomes leave through signIn, which lets just the first Report
 * or Restart through, so a late answer cannot report twice.
 */
using System.Globalization;
using static Tolvan.WebClient;

namespace Tolvan;

public static partial class Account
{
    /// <summary>Signs in at a platform, and settles with the player which account is kept when the device has another.</summary>
    sealed class PlatformSignIn(SignIn signIn, Provider provider)
    {
        /// <summary>
        /// Set before the first Request, by OnPlatformAnswer for Google and by AskForName for
        /// Facebook; Request and Ask read it without a null check.
        /// </summary>
        PlatformIdentity identity = null!;

        /// <summary>
        /// Facebook skips its dialog when a session is open and, if _reloginCheckPermissions is
        /// set, the permissions are all granted; a missing one leads to a new sign-in with
        /// askAgain.
        /// </summary>
        public void Start()
        {
            var permissions = _reloginPerms ?? [ProfilePermission];
            if (provider.IsGoogle)
            {
                provider.Service.SignIn(permissions, askAgain: false, OnPlatformAnswer);
            }
            else if (IsLoggedInFacebook() && (!_reloginCheckPermissions || permissions.TrueForAll(IsFBPermissionGranted)))
            {
                GameServices.Social.RefreshAccessToken(OnTokenRefreshed);
            }
            else
            {
                // Set before SignIn, because OnPlatformAnswer removes it and could otherwise run
                // first, leaving the callback behind. Once it has fired, the attempt has ended as
                // Cancel, and a later platform answer stops at IsRunning.
                ThreadSafeDispatcher.Instance.SetOnApplicationResumeTimerCallback(() => signIn.Report(false, AuthCode.Cancel));
                provider.Service.SignIn(permissions, askAgain: true, OnPlatformAnswer);
            }
        }

        void OnTokenRefreshed()
        {
            // An ended sign-in is caught further on: Report ignores it, and AskForName checks for
            // it when the name arrives.
            if (GetFBToken() == "")
                signIn.Report(false, AuthCode.FAILED_SocialClientLoginFailed);
            else
                AskForName();
        }

        /// <summary>The social network itself must say who the player is.</summary>
        void AskForName() => GameServices.Social.RefreshAccessToken(() =>
            GameServices.Social.Graph("/me?fields=name", HttpMethod.Post, answer =>
            {
                // Without this, a name that arrives after a change of scene would still send a
                // request to the server.
                if (!signIn.IsRunning)
                    return;

                if (answer is { Error: null, Result: { } player } && player["name"] is { } name)
                {
                    identity = new() { Name = name.ToString(), Token = GetFBToken(), UserId = GetFBUserId() };
                    Request(LinkOption.None, OnFirstAnswer);
                }
                else
                {
                    Fail(false, AuthCode.FAILED);
                }
            }));

        void OnPlatformAnswer(PlatformIdentity? signedIn, bool cancelled)
        {
            if (!signIn.IsRunning)
                return;

            ThreadSafeDispatcher.Instance.ResetOnApplicationResumeTimerCallback();
            if (signedIn == null)
            {
                if (cancelled && provider.IsGoogle)
                    provider.Service.SignOut();

                signIn.Report(false, cancelled ? AuthCode.Cancel : AuthCode.FAILED_SocialClientLoginFailed);
            }
            else if (provider.IsGoogle)
            {
                identity = signedIn;
                Request(LinkOption.None, OnFirstAnswer);
            }
            else
            {
                // The identity that came with the answer is not used for Facebook; AskForName
                // reads name, token and user id anew.
                AskForName();
            }
        }

        /// <summary>
        /// Sends the platform's proof with the account id that is stored at the moment of sending.
        /// For Facebook a user id that is no number, such as the empty one from GetFBUserId, fails
        /// without a request.
        /// </summary>
        void Request(LinkOption link, Action<Answer> then)
        {
            if (provider.IsGoogle)
                GetRefreshedServerAuthCode(SendCode);
            else if (long.TryParse(identity.UserId, CultureInfo.InvariantCulture, out var userId))
                Web.RequestFacebookAuth(false, userId, identity.Token, GetAccountId(), identity.Name, link, Answered);
            else
                Fail(false, AuthCode.FAILED);

            // A code is good for one request only.
            void SendCode(string? code)
            {
                if (string.IsNullOrEmpty(code))
                    Fail(false, AuthCode.FAILED);
                else
                    Web.RequestAuthGoogle(false, code, GetAccountId(), link, Answered);
            }

            void Answered(
                ErrorCode error, AuthCode code, string? id, AccountType localType, string? localName, byte[]? accounts,
                TimeSpan remainTime, long blockSuid, byte[]? subMetaInfo) =>
                then(new Answer(error == ErrorCode.SUCCESS, code, id, localType, localName, accounts, remainTime, blockSuid));
        }

        void OnFirstAnswer(Answer answer)
        {
            // Cases are tried from the top, so a Google request that did not arrive ends in the
            // first one whatever its code, while a Facebook one is judged by its code.
            switch (answer.Code)
            {
                case var _ when !answer.Arrived && provider.IsGoogle:
                    Fail(false, AuthCode.FAILED);
                    break;

                case AuthCode.NEED_TO_LINK:
                    Ask(DialogType.Link, answer, Link, StayAsBefore);
                    break;

                case AuthCode.NEED_TO_SELECT:
                    Ask(DialogType.Select, answer, TakeLinkedAccount, KeepLocalAccount);
                    break;

                case AuthCode.NEED_TO_LOGOUT:
                    Ask(DialogType.Logout, answer, SwitchAccount, StayAsBefore);
                    break;

                case AuthCode.NEED_TO_LOGOUT_CLEAR:
                    Ask(DialogType.Logout, answer, StartNewAccount, StayAsBefore);
                    break;

                case var code when code == AuthCode.SUCCESS || IsSemiSuccess(code):
                    provider.IsChoosing = false;
                    isGuestAccount = false;
                    if (IsSaveAccountNeeded(code))
                        Keep(answer, provider.KindAfterLink);

                    // For a semi-success this passes false along with the code, because Succeeded
                    // accepts SUCCESS alone.
                    Report(answer);
                    break;

                default:
                    provider.Service.SignOut();
                    // Unlike a Fail with its defaults, this hands on the remaining time and the
                    // block id from the server's answer.
                    Report(answer);
                    break;
            }
        }

        void Ask(DialogType dialog, Answer answer, Action yes, Action no)
        {
            provider.IsChoosing = true;
            var (localName, authName) = (TypedName(answer.LocalType, answer.LocalName), TypedName(provider.Type, identity.Name));
            if (localName == "")
                localName = GameTextManager.GetText("login_guest_name");  // Whoever has not played yet has no name.

            signIn.Ask(dialog, answer.LocalType, localName, authName, answer.Accounts, agreed =>
            {
                // Cleared before the choice runs, because StayAsBefore can route to a platform
                // again, whose dialog sets it anew.
                provider.IsChoosing = false;
                (agreed ? yes : no)();
            });
        }

        void StayAsBefore()
        {
            // Signing out comes first, as Route prefers an open session to the stored kind: a
            // guest whose Facebook session were still open would be sent back to Facebook.
            provider.Service.SignOut();
            signIn.Route(GameServiceAccountType);
        }

        /// <summary>
        /// A failed link is reported as FAILED whatever the server's code, whereas KeepLocalAccount
        /// passes that code on.
        /// </summary>
        void Link() => Request(LinkOption.Link, answer => Settle(answer, AuthCode.FAILED));

        void KeepLocalAccount() => Request(LinkOption.Local, answer => Settle(answer, answer.Code));

        void TakeLinkedAccount() => Request(LinkOption.Auth, answer =>
        {
            // IsSaveAccountNeeded decides here, not Succeeded, so the restart does not depend on
            // the code being SUCCESS.
            if (answer.Arrived && IsSaveAccountNeeded(answer.Code))
                RestartWith(answer, provider.KindAfterLink);
            else
                Fail(answer.Arrived, answer.Code);
        });

        void SwitchAccount() => Request(LinkOption.Auth, answer =>
        {
            if (answer.Succeeded)
            {
                LogoutAllSocialAccountExcept(provider.Kind);
                RestartWith(answer, provider.KindAfterSwitch);
            }
            else
            {
                Fail(answer.Arrived, provider.IsGoogle ? AuthCode.FAILED : answer.Code);
            }
        });

        void StartNewAccount()
        {
            LogoutAllSocialAccountExcept(provider.Kind);
            // Stored before the requests below, since Request sends whatever id the device holds
            // by then.
            SetAccountId(ProjectSettings.accountIdToCreate, TolvanAccountType.Guest);
            if (!provider.IsGoogle)
            {
                Request(LinkOption.Auth, OnNewAccount);
                return;
            }

            // Google's request waits until the guest sign-in has succeeded; Facebook's above goes
            // out at once.
            signIn.AsGuest((succeeded, code, remainTime, blockSuid) =>
            {
                if (succeeded)
                    Request(LinkOption.Auth, OnNewAccount);
                else
                    Fail(false, code, remainTime, blockSuid);
            });
        }

        /// <summary>
        /// After a failure Google is signed out, but the Facebook session stays open, so a later
        /// Route for a guest goes to Facebook.
        /// </summary>
        void OnNewAccount(Answer answer)
        {
            if (answer.Succeeded)
                RestartWith(answer, provider.KindAfterSwitch);
            else if (provider.IsGoogle)
                Fail(answer.Arrived, AuthCode.FAILED);
            else
                signIn.Report(answer.Arrived, AuthCode.FAILED);
        }

        void Settle(Answer answer, AuthCode failure)
        {
            if (!answer.Succeeded)
            {
                Fail(answer.Arrived, failure);
                return;
            }

            Keep(answer, provider.KindAfterLink);
            Report(answer);
        }

        void RestartWith(Answer answer, TolvanAccountType kind)
        {
            // The account must be stored before the restart that loads it. Restart ends the
            // sign-in without calling onLoggedIn.
            Keep(answer, kind);
            signIn.Restart();
        }

        /// <summary>An answer without an id must not cost the device the one it has.</summary>
        static void Keep(Answer answer, TolvanAccountType kind)
        {
            isGuestAccount = false;
            // The call matters even when the id stays the same, because it also sets the kind.
            SetAccountId(string.IsNullOrEmpty(answer.AccountId) ? GetAccountId() : answer.AccountId, kind);
        }

        void Report(Answer answer) => signIn.Report(answer.Succeeded, answer.Code, answer.RemainTime, answer.BlockSuid);

        /// <summary>
        /// The callback gets answered as its result, so true can come with a failure code: a link
        /// that the server refuses gives true and FAILED, one that never arrives gives false and
        /// FAILED.
        /// </summary>
        void Fail(bool answered, AuthCode code, TimeSpan remainTime = default, long blockSuid = 0)
        {
            provider.Service.SignOut();
            signIn.Report(answered, code, remainTime, blockSuid);
        }

        sealed record Answer(
            bool Arrived, AuthCode Code, string? AccountId, AccountType LocalType, string? LocalName, byte[]? Accounts,
            TimeSpan RemainTime, long BlockSuid)
        {
            public bool Succeeded => Arrived && Code == AuthCode.SUCCESS;
        }
    }
}
