using Tolvan;

namespace Staging;

/// <summary>The road through the framework's sample scenes, by taps.</summary>
public sealed class SampleVisit : IDisposable
{
    public Playthrough Play { get; } = new(application: SampleScenes.Begin);

    /// <summary>From the choice of a server to the game services, as a guest. The first time there is a download.</summary>
    /// <param name="asked">Called while the download's question is open.</param>
    public void EnterAsGuest(string server, Action? asked = null)
    {
        Play.Tap(server);
        Reach(() => Scenes.Find("ButtonAllAgree") != null || Scenes.Current == SampleScenes.GameService);
        if (Scenes.Current == SampleScenes.GameService)
            return;

        Play.Tap("ButtonAllAgree");
        Play.Tap("DialogGuest");
        Reach(() => Scenes.Find("Okay") != null || Scenes.Current == SampleScenes.GameService);
        if (Scenes.Find("Okay") != null)
        {
            asked?.Invoke();
            Play.Tap("Okay");
        }

        ReachScene(SampleScenes.GameService);
    }

    /// <summary>In the login scene: as a new player of that platform, to whom the account is then linked.</summary>
    public void SignIn(string button, string name)
    {
        Play.Tap(button);
        Play.CreateIdentity(name);
        Play.Tap("Yes");
        ReachScene(SampleScenes.GameService);
    }

    public void ReachScene(string scene)
    {
        Reach(() => Scenes.Current == scene);
        Play.Seconds(0.1);
    }

    /// <summary>Downloads take real time, and what follows them takes the game's.</summary>
    public void Reach(Func<bool> holds) => Play.Until(() =>
    {
        Thread.Sleep(1);
        return holds();
    });

    public void Dispose() => Play.Dispose();
}
