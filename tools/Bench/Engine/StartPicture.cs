using System.Diagnostics;
using Brimzel;

namespace Bench;

/// <summary>From the start of the process to the first picture, against a process that only opens a window and clears it.</summary>
sealed class StartPicture : Measurement
{
    const int Runs = 9;

    public override string[] Names => ["start.picture"];

    /// <summary>The two take turns and the best run of each counts, which leaves out whatever else the machine is doing.</summary>
    public override void Take(Report report)
    {
        var (game, bare) = (double.MaxValue, double.MaxValue);
        for (var run = 0; run < Runs; run++)
        {
            bare = Math.Min(bare, SecondsToPicture(typeof(BareWindow), BareWindow.Command));
            game = Math.Min(game, SecondsToPicture(typeof(Launcher), "--for", "0", "--data", Game.TempFolder));
        }

        report.Figure("start.picture", game / bare, "x");
    }

    static double SecondsToPicture(Type program, params string[] arguments)
    {
        var clock = Stopwatch.StartNew();
        using var process = Start(program, arguments);
        var line = process.StandardOutput.ReadLine();
        var seconds = clock.Elapsed.TotalSeconds;
        process.Kill();
        process.WaitForExit();
        return line?.Contains(Launcher.FirstPictureLine) is true
            ? seconds
            : throw new InvalidOperationException($"{program.Assembly.GetName().Name} showed no picture.");
    }
}
