using Server;

namespace Bench;

/// <summary>The real mix of a death match, recorded to a file: nothing may clip, and the music must lie under the effects.</summary>
sealed class BattleMix : Measurement
{
    const int Colosseum = 4;
    const double Seconds = 90;

    // In decibels.
    const double HighestPeak = -0.9;
    const double LeastLeadOfEffects = 3;

    /// <summary>Per cent of the time in which the limiter may have to hold the mix down; more is heard as pumping.</summary>
    const double MostLimited = 1;

    public override string[] Names => ["sound.mix"];

    public override void Take(Report report)
    {
        using var play = new Playthrough().EnterLobby();
        Audio.Mixer = new Mixer();
        try
        {
            play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_TeamPlay, Colosseum, [new Entrant(play.PlayerId)]));
            play.AwaitBattle();

            var recorder = new Node("Recorder").Add<MixRecorder>();
            var end = Time.Real + Seconds;
            new Autopilot(play).PlayUntil(() => Time.Real > end);
            Judge(recorder, report);
        }
        finally
        {
            Audio.Mixer = null;
        }
    }

    static void Judge(MixRecorder recorder, Report report)
    {
        var file = Path.Combine(Path.GetTempPath(), "brimzel-mix.wav");
        recorder.Save(file);
        Console.Error.WriteLine($"The mix is in {file}.");

        report.Figure("sound.mix.peak", Math.Round(recorder.Peak, 1), "dB");
        report.Figure("sound.mix.limited", Math.Round(recorder.LimitedPercent, 2), "% of the time");
        report.Figure("sound.mix.music", Math.Round(recorder.MusicLevel, 1), "dB");
        report.Figure("sound.mix.effects", Math.Round(recorder.EffectsLevel, 1), "dB");

        if (recorder.Peak > HighestPeak || recorder.LimitedPercent > MostLimited)
            report.Fault("The mix is too loud.");

        if (!double.IsFinite(recorder.MusicLevel))
            report.Fault("No music was heard.");
        else if (recorder.EffectsLevel - recorder.MusicLevel < LeastLeadOfEffects)
            report.Fault($"The music is not {LeastLeadOfEffects} dB under the effects.");
    }
}
