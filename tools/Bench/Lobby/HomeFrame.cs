namespace Bench;

/// <summary>A whole frame of the home page with every button, without a graphics card.</summary>
sealed class HomeFrame : Measurement
{
    const double Seconds = 4;

    public override string[] Names => ["frame.lobby"];

    public override void Take(Report report)
    {
        using var drawn = new DrawnFrames();
        Gpu.SkipsFrames = true;
        using var play = new Playthrough().EnterLobby();
        FullHomePage.Show(play);

        Gpu.SkipsFrames = false;
        play.Step = drawn.Step;
        play.Seconds(Seconds);
        drawn.Milliseconds.Clear();
        play.Seconds(Seconds);
        report.Figure("frame.lobby", Median(drawn.Milliseconds), "ms");
    }
}
