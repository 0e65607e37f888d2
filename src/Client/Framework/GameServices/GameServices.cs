namespace Tolvan;

/// <summary>The two platforms of this build that keep records and friends.</summary>
public static class GameServices
{
    static GameServices() => Game.OnReset(() => (Games, Social) = (new LocalGameService(), new LocalSocialNetwork()));

    public static IGameService Games { get; set; } = new LocalGameService();

    public static ISocialNetwork Social { get; set; } = new LocalSocialNetwork();

    /// <summary>Asks the game service, unless nobody is signed in to it. A failure is logged, and nobody is called back.</summary>
    internal static void Ask(Action<IGameService> request)
    {
        if (Account.IsLoggedInGameService())
            Guarded.Call(request, Games, "Asking the game service");
    }
}
