using System.Diagnostics;
using Brimzel;

namespace Bench;

/// <summary>What a returning guest waits for the lobby, from the start of the process, beyond the pauses that are meant.</summary>
sealed class StartLobby : Measurement
{
    public const string Command = "--to-lobby";

    const string ArrivedLine = "The lobby takes taps.";
    const int Runs = 3;

    /// <summary>Both splashes, the pauses of two scene changes, the title's farewell and the fade of the loading panel.</summary>
    const double PausesMeant = 8.8;

    /// <summary>The tables on the way, each of which is given a frame.</summary>
    const int TableFrames = 89;

    public override string[] Names => ["start.lobby"];

    /// <summary>The program as it is, but that it says when the lobby is ready, and ends.</summary>
    public static void PlayToLobby(CommandLine line)
    {
        Session.Begin(line);
        Routine.Start(Watch());

        static IEnumerator<Wait> Watch()
        {
            yield return Wait.Until(() => Playthrough.IsSettledIn(eScene.Lobby));
            Console.WriteLine(ArrivedLine);
            Game.Quit();
        }
    }

    /// <summary>The best run counts, which leaves out whatever else the machine is doing.</summary>
    public override void Take(Report report)
    {
        SignInOnce();
        var best = Enumerable.Range(0, Runs).Min(_ => SecondsToLobby());
        report.Figure("start.lobby", best - PausesMeant - TableFrames * FrameTime, "s");
    }

    static double SecondsToLobby()
    {
        var clock = Stopwatch.StartNew();
        using var process = Start(typeof(StartLobby), Command, "--for", "60", "--data", Game.DataFolder);
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (line != ArrivedLine)
                continue;

            var seconds = clock.Elapsed.TotalSeconds;
            process.WaitForExit();
            return seconds;
        }

        throw new InvalidOperationException("The second start did not reach the lobby by itself.");
    }
}
