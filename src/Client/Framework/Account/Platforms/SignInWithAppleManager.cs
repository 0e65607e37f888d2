namespace Tolvan;

/// <summary>Sign in with Apple. This platform does not have it, so <see cref="Login"/> fails at once.</summary>
public sealed class SignInWithAppleManager : Component
{
    public const string AppleUserIdKey = "AppleUserId";
    public const string AppleUserNameKey = "AppleUserName";
    public const string AppleUserEmailKey = "AppleUserEmail";

    const string NodeName = "TolvanSIWAManager";
    const string NotGiven = "NA";

    public delegate void SIWACallback(
        bool result, string? identityToken, string? authCode, string? appleId, string? fullname, string? email, bool isCancel);

    /// <summary>What Apple says of a user who has signed in before.</summary>
    public enum CredentialState
    {
        Revoked,
        Authorized,
        NotFound,
        Transferred,
    }

    /// <summary>Apple's client library; every answer is null for a failure.</summary>
    public interface ILibrary
    {
        void GetCredentialState(string userId, Action<CredentialState?> answered);

        void QuickLogin(Action<Credential?> answered);

        /// <summary>Asks for name and e-mail address too; the flag says that the player cancelled.</summary>
        void Login(Action<Credential?, bool> answered);
    }

    /// <summary>Null on a platform that has none, where every sign-in fails.</summary>
    public ILibrary? Library { get; set; }

    public static SignInWithAppleManager GetInstance() =>
        (Scenes.Find(NodeName) ?? new Node(NodeName) { OutlivesScenes = true }).Ensure<SignInWithAppleManager>();

    public bool IsSupported() => false;

    public bool IsLoggedIn() => false;

    public void Login(SIWACallback callback, bool forceRelogin) => Fail(callback, cancelled: false);

    public void Logout()
    {
        Settings.Delete(AppleUserIdKey);
        Settings.Delete(AppleUserNameKey);
        Settings.Delete(AppleUserEmailKey);
        Settings.Flush();
    }

    public void CheckCredentialStatusForUserId(string userId, string name, string email, SIWACallback callback) =>
        Ask(callback, library => library.GetCredentialState(userId, state =>
        {
            if (state == CredentialState.Authorized)
                callback(true, null, null, userId, name, email, false);
            else if (state == CredentialState.Revoked)
                AttemptQuickLogin(callback);
            else if (state != CredentialState.Transferred)
                SignInWithApple(callback, false);
        }));

    public void AttemptQuickLogin(SIWACallback callback) => Ask(callback, library => library.QuickLogin(credential =>
    {
        if (credential != null)
            Deliver(credential, callback);
        else
            SignInWithApple(callback, false);
    }));

    public void SignInWithApple(SIWACallback callback, bool forceRelogin) =>
        Ask(callback, library => library.Login((credential, cancelled) =>
        {
            if (credential != null)
                Deliver(credential, callback);
            else
                Fail(callback, cancelled);
        }));

    static void Fail(SIWACallback callback, bool cancelled) => callback(false, null, null, null, null, null, cancelled);

    /// <summary>Apple tells name and address only the first time, so what is stored stays when they are missing.</summary>
    static void Deliver(Credential credential, SIWACallback callback)
    {
        Settings.Set(AppleUserIdKey, credential.User);
        if (credential.Name != null)
            Settings.Set(AppleUserNameKey, credential.Name);

        if (credential.Email != null)
            Settings.Set(AppleUserEmailKey, credential.Email);

        Settings.Flush();
        var (name, email) = (credential.Name ?? NotGiven, credential.Email ?? NotGiven);
        callback(true, credential.Token, credential.Code, credential.User, name, email, false);
    }

    void Ask(SIWACallback callback, Action<ILibrary> question)
    {
        if (Library != null)
            question(Library);
        else
            Fail(callback, cancelled: false);
    }

    /// <summary>A signed-in Apple user.</summary>
    public sealed record Credential(string User, string? Token, string? Code, string? Name, string? Email);
}
