/*
 * Starts six event tours and then the main tutorial, and reports the longest frame of them all
 * with the name of its tutorial. Watch clears the frame list, begins a tutorial, plays two more
 * seconds and keeps the maximum.
 */
using static TutorialManager;

namespace Bench;

/// <summary>The longest frame while the script of a tutorial is loaded and speaks its first words.</summary>
sealed class TutorialStart : Measurement
{
    const uint Tours = 6;

    public override string[] Names => ["newcomer.start"];

    public override void Take(Report report)
    {
        using var drawing = new DroppedDraws();
        using var play = new Playthrough().EnterLobby();
        var frames = new WatchedFrames(play);
        List<(double Longest, string Name)> costs = [];
        for (var tour = 1u; tour <= Tours; tour++)
        {
            Watch($"tour {tour}", () => TutorialManager.Instance.StartTutorial(eTutorialType.EventTutorial, tour, null));
            // The tour is stopped before the next one starts, and the frames of its ending are
            // cleared by the next Watch.
            TutorialManager.Instance.ForceStopTutorial(null);
            play.Seconds(1);
        }

        play.Tap("menuButton");
        play.Tap("tutorialButton");
        play.Tap("yesButton");
        // The way into the scene is played before Watch, so its loading frames do not count.
        play.Until(() => GameSceneManager.Instance is { IsPlaying: true });
        Watch("main tutorial", () => play.Until(() => GameManager.Instance.isTutorial));

        var slowest = costs.MaxBy(cost => cost.Longest);
        report.Hitch("newcomer.start", slowest.Longest, slowest.Name);

        void Watch(string name, Action begin)
        {
            frames.Milliseconds.Clear();
            begin();
            play.Seconds(2);
            costs.Add((frames.Milliseconds.Max(), name));
        }
    }
}
