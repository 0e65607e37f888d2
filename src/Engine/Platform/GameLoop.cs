using System.Diagnostics;

namespace Engine;

/// <summary>
/// Steps the game in a window by the real clock, at <see cref="Time.FrameRate"/>, in the background too, where nothing is drawn.
/// </summary>
public static class GameLoop
{
    /// <summary>No frame takes this long: the machine was asleep. Desktop systems do not tell a program so.</summary>
    static readonly TimeSpan Suspension = TimeSpan.FromSeconds(60);

    /// <summary>Returns when the game has quit or has been played for that long; a stall does not count as play.</summary>
    public static void Run(GameWindow window, double seconds = double.PositiveInfinity)
    {
        var clock = Stopwatch.StartNew();
        var calendar = DateTime.UtcNow;
        double previous = 0, due = 0, played = 0;
        while (true)
        {
            // The stopwatch stands still while some systems sleep; the calendar never does.
            var away = DateTime.UtcNow - calendar;
            calendar += away;
            var now = clock.Elapsed.TotalSeconds;

            window.Pump();
            Gpu.SkipsFrames = window.IsHidden;
            if (away > Suspension)
                Wake(away);
            else
                Game.Step(now - previous);

            previous = now;
            played += Time.RealDelta;

            // A frame that has been shown cannot be captured any more, and somebody may want the last one.
            if (Game.HasQuit || played >= seconds)
                return;

            // Counting from when the frame was due keeps the rate exact though sleep is not; a late frame is not made up for.
            due = Math.Max(due + 1.0 / Time.FrameRate, clock.Elapsed.TotalSeconds);
            if (!window.IsHidden)
                window.Present(TimeLeft());

            Thread.Sleep(TimeLeft());
        }

        TimeSpan TimeLeft() => TimeSpan.FromSeconds(Math.Max(0, due - clock.Elapsed.TotalSeconds));
    }

    static void Wake(TimeSpan away)
    {
        Game.SetPaused(true);
        Game.Step(away.TotalSeconds);
        Game.SetPaused(false);
    }
}
