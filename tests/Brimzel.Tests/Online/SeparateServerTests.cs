/*
 * Runs the servers as a child process and plays a battle against them from this process, then
 * starts the real program against the same gate. Both clients use the same data folder, which is
 * how the program comes to sign in as the guest made before.
 */
using Server;

namespace Brimzel.Tests;

/// <summary>The servers as a program of their own, and the game pointed at their gate.</summary>
public sealed class SeparateServerTests : GameTest
{
    [LinuxFact]
    public void AGuestPlaysABattleThereAndTheProgramSignsInAsThatGuest()
    {
        using var servers = new ChildProcess(
            ["dotnet", typeof(LocalServers).Assembly.Location, "--urls", LocalServers.AnyLoopbackPort, "--data",
                $"{DataFolder}/servers", "--seasoned"]);
        var gate = servers.Expect("^The gate is (.*)").Groups[1].Value;

        var player = new Duellist(new Playthrough(() => Session.Begin(CommandLine.Parse(["--server", gate]))));
        player.Obey(Order.SignIn);
        player.Obey(Order.Queue);
        servers.Until("the battle", () => player.Obey(Order.Wait).IsPlaying, pauseMilliseconds: 0);
        // Whoever leaves while all the others still stand gets the last rank, which equals the
        // number of heroes.
        Assert.Equal(Duellist.HeroCount, player.Obey(Order.Leave).Rank);
        RestartEngine();

        using var game = new ChildProcess(
            ["dotnet", typeof(Launcher).Assembly.Location, "--server", gate, "--data", DataFolder, "--for", "600"],
            ("SDL_AUDIO_DRIVER", "dummy"));
        game.Expect("Entered the scene Lobby");

        foreach (var program in new[] { game, servers })
        {
            // The game goes first, since losing its servers could put a warning into its output.
            program.Terminate();
            Assert.Equal(0, program.WaitForExit());
            Assert.DoesNotMatch("Warning|Error|Refused", program.Output);
        }
    }
}
