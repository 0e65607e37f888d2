namespace Tolvan;

/// <summary>A platform that vouches for who the player is.</summary>
public interface ISignInService
{
    /// <summary>Who is signed in on this device; a session lasts from one run to the next.</summary>
    PlatformIdentity? Current { get; }

    /// <summary>Renews the open session, or asks the player. Answers on a later frame.</summary>
    /// <param name="answered">Told who has signed in, or else whether the player cancelled.</param>
    void SignIn(IReadOnlyList<string> permissions, bool askAgain, Action<PlatformIdentity?, bool> answered);

    void SignOut();
}

/// <summary>A player as a platform knows them. Only the token proves it, so it never goes into a log.</summary>
public sealed class PlatformIdentity
{
    public required string Name { get; init; }

    public required string Token { get; init; }

    /// <summary>Local time.</summary>
    public DateTime TokenEnds { get; init; }

    /// <summary>A web token that names the user itself; all that the social network gives after a limited sign-in.</summary>
    public string? AuthenticationToken { get; init; }

    /// <summary>Null after a limited sign-in.</summary>
    public string? UserId { get; init; }

    public IReadOnlyList<string> Permissions { get; init; } = [];
}

/// <summary>The two platforms of this build.</summary>
public static class SignInServices
{
    static SignInServices() => Game.OnReset(() => (Google, Facebook) = (LocalSignInService.Google, LocalSignInService.Facebook));

    public static ISignInService Google { get; set; } = LocalSignInService.Google;

    public static ISignInService Facebook { get; set; } = LocalSignInService.Facebook;
}
