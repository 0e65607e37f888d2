using System.Diagnostics;
using System.Globalization;
using Brimzel;
using static SDL.SDL3;

namespace Bench;

/// <summary>What the program takes of a processor core in the lobby while nobody sees its window.</summary>
sealed class HiddenLobby : Measurement
{
    public const string Command = "--hidden";

    const float SecondsToSettle = 5;
    const float SecondsWatched = 20;

    public override string[] Names => ["idle.hidden"];

    /// <summary>The program as it is, but that it hides its window in the lobby, prints its share of a core, and ends.</summary>
    public static void Idle(CommandLine line)
    {
        Session.Begin(line);
        Routine.Start(Watch());

        static IEnumerator<Wait> Watch()
        {
            yield return Wait.Until(() => Playthrough.IsSettledIn(eScene.Lobby));
            Hide();
            yield return Wait.Seconds(SecondsToSettle);

            var (clock, before) = (Stopwatch.StartNew(), Environment.CpuUsage.TotalTime);
            yield return Wait.Seconds(SecondsWatched);
            var share = (Environment.CpuUsage.TotalTime - before) / clock.Elapsed;
            Console.WriteLine((100 * share).ToString(CultureInfo.InvariantCulture));
            Game.Quit();
        }
    }

    public override void Take(Report report)
    {
        SignInOnce();
        using var process = Start(typeof(HiddenLobby), Command, "--for", "90", "--data", Game.DataFolder);
        var lines = process.StandardOutput.ReadToEnd().Split('\n');
        process.WaitForExit();
        var share = lines.Where(line => double.TryParse(line, CultureInfo.InvariantCulture, out _)).ToList();
        if (share is [var only])
            report.Figure("idle.hidden", double.Parse(only, CultureInfo.InvariantCulture), "% of a core");
        else
            report.Fault("The program did not reach the lobby with its window hidden.");
    }

    static unsafe void Hide()
    {
        int count;
        var windows = SDL_GetWindows(&count);
        SDL_HideWindow(windows[0]);
        SDL_free(windows);
    }
}
