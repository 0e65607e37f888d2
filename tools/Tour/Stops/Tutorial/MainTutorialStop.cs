namespace Tour;

/// <summary>The main tutorial, played from its first card to its last.</summary>
sealed class MainTutorialStop : Stop
{
    public override void Visit(Stage stage)
    {
        var play = stage.Hold(new Playthrough()).EnterLobby();
        var newcomer = new Newcomer(play);
        newcomer.StartMainTutorial();

        var seen = 0;
        newcomer.Reading = () =>
        {
            play.Seconds(0.4);
            stage.Shoot($"{++seen:00}");
        };
        newcomer.FollowUntil(() => Utils.IsScene(eScene.Lobby), seconds: 900);
    }
}
