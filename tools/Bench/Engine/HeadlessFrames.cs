using System.Diagnostics;

namespace Bench;

/// <summary>How fast the null device steps the proving scene while nobody moves in it.</summary>
sealed class HeadlessFrames : Measurement
{
    static readonly TimeSpan Duration = TimeSpan.FromSeconds(2);

    public override string[] Names => ["headless.frames"];

    public override void Take(Report report)
    {
        ProvingScene.Build();
        Scenes.FindAll<Runner>().ForEach(runner => runner.Enabled = false);

        var frames = 0;
        var clock = Stopwatch.StartNew();
        for (; clock.Elapsed < Duration; frames++)
            Game.Step(FrameTime);

        report.Figure("headless.frames", Math.Round(frames / clock.Elapsed.TotalSeconds), "frames/s");
    }
}
