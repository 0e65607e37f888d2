namespace Tests;

/// <summary>
/// The base of tests that run the game: each gets a fresh engine on the null device, a data folder of its own, seeded chance
/// and a manual clock, and fails when an error was logged that it did not take. They take turns: there is one game a process.
/// </summary>
[Collection(Turns)]
public abstract class GameTest : IDisposable
{
    public const string Turns = "One game a process";

    protected const double FrameTime = 1.0 / 60;

    readonly List<(LogLevel Level, string Text)> log = [];

    protected GameTest()
    {
        Log.Sink = (level, text) =>
        {
            lock (log)
                log.Add((level, text));
        };

        Game.Start(DataFolder);
        Rand.Seed(1);
    }

    protected string DataFolder { get; } = Directory.CreateTempSubdirectory("brimzel-").FullName;

    public void Dispose()
    {
        End();
        Game.Reset();
        Log.Sink = Log.ToConsole;
        Directory.Delete(DataFolder, recursive: true);

        var errors = TakeLog(LogLevel.Error);
        Assert.True(errors.Count == 0, $"Errors were logged:\n{string.Join('\n', errors.Distinct().Take(5))}");
    }

    protected static void Frames(int count = 1, double each = FrameTime)
    {
        for (var i = 0; i < count; i++)
            Game.Step(each);
    }

    protected static void Seconds(double seconds, double each = FrameTime) => Frames((int)Math.Round(seconds / each), each);

    /// <summary>Runs frames until the condition holds; fails when the game's clock has run for that long in vain.</summary>
    protected static void Until(Func<bool> holds, double seconds = 30)
    {
        for (var end = Time.Real + seconds; !holds(); Frames())
            Assert.True(Time.Real < end, $"The condition did not come to hold within {seconds} s of play.");
    }

    /// <summary>Runs frames without moving the clock until a worker or a real socket has made the condition hold.</summary>
    public static void Await(Func<bool> holds)
    {
        for (var end = Environment.TickCount64 + 60_000; !holds(); Thread.Sleep(1))
        {
            Assert.True(Environment.TickCount64 < end, "What the test waits for did not arrive.");
            Game.Step(0);
        }
    }

    /// <summary>
    /// The bytes that this thread allocates during the action: the least of some tries, since the runtime itself allocates now and
    /// then.
    /// </summary>
    protected static long Garbage(Action action, int tries = 3)
    {
        var least = long.MaxValue;
        for (; tries > 0 && least > 0; tries--)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            action();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }

    /// <summary>Ends what the test started beside the game; the game itself is reset afterwards.</summary>
    protected virtual void End() { }

    /// <summary>Ends the game and starts it again on the same data folder, as a new process would.</summary>
    protected void RestartEngine()
    {
        Game.Reset();
        Game.Start(DataFolder);
    }

    /// <summary>The lines of that level logged so far; taken errors no longer fail the test.</summary>
    protected List<string> TakeLog(LogLevel level)
    {
        lock (log)
        {
            var lines = log.Where(line => line.Level == level).Select(line => line.Text).ToList();
            log.RemoveAll(line => line.Level == level);
            return lines;
        }
    }

    /// <summary>Writes files into a folder of the test's own and mounts it as content.</summary>
    protected void MountContent(params (string Path, string Text)[] files)
    {
        var folder = Path.Combine(DataFolder, Path.GetRandomFileName());
        foreach (var (path, text) in files)
            SafeFile.Write(Path.Combine(folder, path), System.Text.Encoding.UTF8.GetBytes(text));

        Assets.Mount(folder);
    }
}
