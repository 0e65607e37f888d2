using System.Diagnostics;
using System.Runtime.InteropServices;
using Client;

namespace Bench;

/// <summary>
/// A rich player opens each of the lobby's screens, scrolls its lists to their ends and closes it: the longest frame of it all,
/// and the garbage of an ordinary frame while a screen is looked at or scrolled for the second time.
/// </summary>
sealed partial class LobbyPages : Measurement
{
    const double LongestAllowed = 50;
    const double SecondsAtRest = 1;
    const int FramesANotch = 6;

    readonly List<double> milliseconds = [];
    readonly List<double> bytes = [];

    public override string[] Names => ["lobby.pages", "lobby.alloc"];

    public override void Take(Report report)
    {
        using var drawing = new DroppedDraws();
        using var play = new Playthrough();
        var visits = new LobbyVisits(play);
        play.Step = Watch;

        List<(double Longest, double Garbage, LobbyTarget Target)> costs = [];
        foreach (var target in LobbyVisits.Targets)
        {
            milliseconds.Clear();
            var screen = visits.Open(target);
            var lists = screen.Node.All<Scroll>().FindAll(list => list is { Node.Shown: true, MustScroll: true });
            lists.ForEach(list => ScrollToEnd(play, list));

            var garbage = GarbageOf(() => play.Seconds(SecondsAtRest));
            foreach (var list in lists)
            {
                list.ResetPosition();
                garbage = Math.Max(garbage, GarbageOf(() =>
                {
                    ScrollToEnd(play, list);
                    play.Seconds(SecondsAtRest);
                }));
            }

            visits.Leave(target);
            costs.Add((milliseconds.Max(), garbage, target));
            Console.Error.WriteLine($"{target,-20} {milliseconds.Max(),6:0.0} ms {garbage,8:0} bytes");
        }

        var slowest = costs.MaxBy(cost => cost.Longest);
        report.Figure("lobby.pages", slowest.Longest, $"ms ({slowest.Target})");
        if (slowest.Longest > LongestAllowed)
            report.Fault($"A frame of {slowest.Target} takes {slowest.Longest:0} ms.");

        var dirtiest = costs.MaxBy(cost => cost.Garbage);
        report.Figure("lobby.alloc", dirtiest.Garbage, $"bytes ({dirtiest.Target})");
    }

    static void ScrollToEnd(Playthrough play, Scroll list)
    {
        for (var frame = 0; list.Amount < 0.999f; frame++)
        {
            if (frame % FramesANotch == 0)
                Inject.Wheel(Ui.ToScreen(list.Bounds.Center), -1);

            play.Seconds(FrameTime);
        }
    }

    /// <summary>The processor's time alone: on a busy machine the clock on the wall would count other programs too.</summary>
    static double ThreadMilliseconds()
    {
        const int ThreadCpuTime = 3;
        if (!OperatingSystem.IsLinux() || GetTime(ThreadCpuTime, out var time) != 0)
            return Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;

        return time.Seconds * 1000.0 + time.Nanoseconds / 1e6;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Timespec time);

    double GarbageOf(Action play)
    {
        bytes.Clear();
        play();
        return Median(bytes);
    }

    void Watch(double seconds)
    {
        var (start, allocated) = (ThreadMilliseconds(), GC.GetAllocatedBytesForCurrentThread());
        Game.Step(seconds);
        milliseconds.Add(ThreadMilliseconds() - start);
        bytes.Add(GC.GetAllocatedBytesForCurrentThread() - allocated);
    }

    [StructLayout(LayoutKind.Sequential)]
    readonly struct Timespec
    {
        public readonly long Seconds;
        public readonly long Nanoseconds;
    }
}
