namespace Bench;

/// <summary>A whole frame of a battle with 12 heroes in view and the screen over it, up to its last pixel.</summary>
sealed class SoftwareFrame : Measurement
{
    const int WarmUpFrames = 30;
    const int Frames = 120;

    public override string[] Names => ["frame.software"];

    public override void Take(Report report)
    {
        using var drawn = new DrawnFrames();
        CrowdedBattle.Start(eBattleMatchType.BattleRoyal).Sent = null;
        for (var frame = 0; frame < WarmUpFrames + Frames; frame++)
            drawn.Step(FrameTime);

        report.Figure("frame.software", Median(drawn.Milliseconds.Skip(WarmUpFrames)), "ms");
    }
}
