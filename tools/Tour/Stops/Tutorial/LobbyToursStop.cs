/*
 * Takes an unseasoned player through the tutorial and a first battle, then photographs the cards
 * of the lobby's tours. Newcomer does the following, and its Reading callback is set after the
 * result is left, so the cards before that give no pictures. A tour counts as over when the
 * player's record holds it and the tutorial flag is down.
 */
namespace Tour;

/// <summary>All that a newcomer is shown in the lobby, from the end of the first battle to the opening missions.</summary>
sealed class LobbyToursStop : Stop
{
    public override void Visit(Stage stage)
    {
        var play = stage.Hold(new Playthrough(seasoned: false));
        var newcomer = new Newcomer(play);
        newcomer.Arrive();
        newcomer.FollowUntil(() => GameSceneManager.Instance is { IsPlaying: true } && !GameManager.Instance.isTutorial);
        new Autopilot(play).PlayToTheEnd();
        play.ReachResult();
        play.Seconds(20);
        stage.Shoot("result");
        play.LeaveResult();

        var seen = 0;
        newcomer.Reading = () =>
        {
            play.Seconds(0.4);
            stage.Shoot($"{++seen:00}");
        };
        var factors = FactorREFData.Instance.data;
        foreach (var tour in (uint[])[factors.EventTutorialFreerirer, factors.EventTutorialCharacter])
            newcomer.FollowUntil(() => ModelCenter.Player.CheckTutorial(tour) && !GameManager.Instance.isTutorial);

        play.Tap("goDroneWindowbutton");
        newcomer.FollowUntil(() => ModelCenter.Player.CheckTutorial(factors.EventTutorialDrone) && !GameManager.Instance.isTutorial);
        // Sets the battle count and goes home before awaiting the opening tour, the last of the
        // four.
        ModelCenter.Player.PlayerInfo.BattleCnt = 2;
        LobbySceneUIController.Instance.GoHomewWindow();
        newcomer.FollowUntil(() => ModelCenter.Player.CheckTutorial(factors.EventTutorialOpening) && !GameManager.Instance.isTutorial);
    }
}
