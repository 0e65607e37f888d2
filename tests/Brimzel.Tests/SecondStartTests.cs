namespace Brimzel.Tests;

/// <summary>The program, left alone with a data folder in which somebody has signed in once.</summary>
public sealed class SecondStartTests : GameTest
{
    const string ClosedPort = "http://127.0.0.1:9";

    [LinuxFact]
    public void ItReachesTheLobbyByItselfAndKeepsTheFolderToItself()
    {
        using (var play = new Playthrough())
            play.EnterLobby();

        RestartEngine();
        string[] command = ["dotnet", typeof(Launcher).Assembly.Location, "--data", DataFolder, "--for", "600"];

        // A proxy for the web knows nothing of this machine's own servers.
        using var game = new ChildProcess(
            command, ("SDL_AUDIO_DRIVER", "dummy"), ("http_proxy", ClosedPort), ("no_proxy", null), ("NO_PROXY", null));
        game.Expect("Entered the scene Lobby");

        using var intruder = new ChildProcess([.. command, "--server", ClosedPort], ("SDL_AUDIO_DRIVER", "dummy"));
        Assert.Equal(1, intruder.WaitForExit());
        Assert.Matches($"Another game is running with the data in {DataFolder}.*--data", intruder.Output);

        game.Terminate();
        Assert.Equal(0, game.WaitForExit());
        Assert.DoesNotMatch("Warning|Error|Refused", game.Output);
    }
}
