using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>What each frame of a played game costs the processor: its time and its garbage.</summary>
sealed partial class WatchedFrames
{
    public WatchedFrames(Playthrough play) => play.Step = Watch;

    public List<double> Milliseconds { get; } = [];

    public List<double> Bytes { get; } = [];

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

    void Watch(double seconds)
    {
        var (start, allocated) = (ThreadMilliseconds(), GC.GetAllocatedBytesForCurrentThread());
        Game.Step(seconds);
        Milliseconds.Add(ThreadMilliseconds() - start);
        Bytes.Add(GC.GetAllocatedBytesForCurrentThread() - allocated);
    }

    [StructLayout(LayoutKind.Sequential)]
    readonly struct Timespec
    {
        public readonly long Seconds;
        public readonly long Nanoseconds;
    }
}
