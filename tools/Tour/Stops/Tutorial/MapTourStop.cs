/*
 * Follows a new player through the tour of the map and photographs each phase. Visit alternates
 * between waiting for a state read from the running game, such as an animator state or a widget
 * being shown, and taking a picture. The waits must stay in the order in which the tour reaches
 * those states.
 */
namespace Tour;

/// <summary>What a newcomer sees between the title and the first battle: the flight over the temple and all that it lights up.</summary>
sealed class MapTourStop : Stop
{
    public override void Visit(Stage stage)
    {
        var play = stage.Hold(new Playthrough(seasoned: false));
        var newcomer = new Newcomer(play);
        newcomer.Arrive();
        play.Until(() => GameManager.Instance.isTutorial, what: "the map's tour");
        var tour = Scenes.FindOne<MapTutorial_AncientTemple>()!;

        stage.Look("opening", 2.5);
        var camera = GameCameraController.Instance.mapTutorialCam!.animator;
        newcomer.FollowUntil(() => camera.In("Flight"));
        // The second argument is the gap since the picture before: 1, then 2 and 2, which add up
        // to 1, 3 and 5.
        foreach (var second in (int[])[1, 3, 5])
            stage.Look($"flight-{second}", second == 1 ? 1 : 2);

        play.Until(() => tour.overwrapMap!.Shown);
        stage.Look("start", 1.5);
        stage.Look("starts", 4);
        newcomer.FollowUntil(() => tour.limitzone!.Shown);
        stage.Look("zone", 1.5);
        newcomer.FollowUntil(() => tour.supply!.Shown);
        stage.Look("supplies", 3);
        newcomer.FollowUntil(() => camera.In("Return"));
        stage.Look("return", 2);
        newcomer.FollowUntil(() => GameSceneUIController.Instance.battleWindow.optionWindow.Node.Shown);
        stage.Look("guide", 3.5);
        newcomer.FollowUntil(() => !GameManager.Instance.isTutorial);
        play.AwaitBattle();
        stage.Look("battle", 1);
    }
}
