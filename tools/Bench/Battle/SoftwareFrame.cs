using System.Diagnostics;
using SDL;
using Silk.NET.OpenGL;

namespace Bench;

/// <summary>A whole frame of a battle with 12 heroes in view and the screen over it, up to its last pixel.</summary>
sealed class SoftwareFrame : Measurement
{
    const int WarmUpFrames = 30;
    const int Frames = 120;

    public override string[] Names => ["frame.software"];

    public override void Take(Report report)
    {
        using var window = GameWindow.Open(new() { Offscreen = true });
        if (!Gpu.IsSoftware)
        {
            report.Fault($"frame.software wants a software rasteriser, not {Gpu.Name}: set LIBGL_ALWAYS_SOFTWARE=1.");
            return;
        }

        CrowdedBattle.Start(eBattleMatchType.BattleRoyal).Sent = null;
        var gl = GL.GetApi(name => SDL3.SDL_GL_GetProcAddress(name));
        var milliseconds = Enumerable.Range(0, WarmUpFrames + Frames).Select(_ => DrawFrame(gl)).ToList();
        report.Figure("frame.software", Math.Round(Median(milliseconds.Skip(WarmUpFrames)), 1), "ms");
    }

    static double DrawFrame(GL gl)
    {
        var start = Stopwatch.GetTimestamp();
        Game.Step(FrameTime);
        gl.Finish();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
