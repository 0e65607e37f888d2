/*
 * Leads an unseasoned player through the map tour, a first battle and four tours of the lobby, and
 * reports the seconds of each. Follow counts from its call until isTutorial turns false, so a tour
 * must be running by then; the waits between the calls see to that.
 */
namespace Bench;

/// <summary>How long a newcomer is led before the first battle and in the lobby, who reads at an ordinary pace.</summary>
sealed class TutorialPace : Measurement
{
    const double SecondsAWord = 0.25;
    const double LongestMapTour = 90;
    const double LongestTour = 60;

    public override string[] Names => ["newcomer.pace"];

    public override void Take(Report report)
    {
        using var play = new Playthrough(seasoned: false);
        var newcomer = new Newcomer(play) { SecondsAWord = SecondsAWord };
        newcomer.Arrive();
        play.Until(() => GameManager.Instance.isTutorial, what: "the first tour");
        Follow("map", LongestMapTour);

        play.AwaitBattle();
        new Autopilot(play).PlayToTheEnd();
        play.ReachResult();
        play.Seconds(20);
        play.LeaveResult();
        Follow("shop", LongestTour);

        newcomer.FollowUntil(() => GameManager.Instance.isTutorial);
        Follow("equipment", LongestTour);

        play.Tap("goDroneWindowbutton");
        play.Until(() => GameManager.Instance.isTutorial);
        Follow("drones", LongestTour);

        // The count is set directly instead of fighting another battle, before he goes home to
        // wait for the missions tour.
        ModelCenter.Player.PlayerInfo.BattleCnt = 2;
        LobbySceneUIController.Instance.GoHomewWindow();
        newcomer.FollowUntil(() => GameManager.Instance.isTutorial);
        Follow("missions", LongestTour);

        void Follow(string tour, double longest)
        {
            var start = Time.Real;
            // The limit of 300 lies far above the longest allowed tour, so a slow one is still
            // measured: 70 s in the shop gives both a figure and a fault.
            newcomer.FollowUntil(() => !GameManager.Instance.isTutorial, seconds: 300);
            var seconds = Math.Round(Time.Real - start);
            report.Figure($"newcomer.pace.{tour}", seconds, "s");
            if (seconds > longest)
                report.Fault($"The tour of {tour} takes {seconds} s.");
        }
    }
}
