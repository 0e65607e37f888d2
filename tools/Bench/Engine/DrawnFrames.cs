using System.Diagnostics;

namespace Bench;

/// <summary>Times whole frames as they are on a machine without a graphics card, up to their last pixel.</summary>
sealed class DrawnFrames : IDisposable
{
    readonly GameWindow window = GameWindow.Open(new() { Offscreen = true });

    public DrawnFrames()
    {
        if (Gpu.IsSoftware)
            return;

        var name = Gpu.Name;
        window.Dispose();
        throw new InvalidOperationException($"This figure wants a software rasteriser, not {name}: set LIBGL_ALWAYS_SOFTWARE=1.");
    }

    public List<double> Milliseconds { get; } = [];

    public void Step(double seconds)
    {
        var start = Stopwatch.GetTimestamp();
        Game.Step(seconds);
        window.Present();
        Milliseconds.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    public void Dispose() => window.Dispose();
}
