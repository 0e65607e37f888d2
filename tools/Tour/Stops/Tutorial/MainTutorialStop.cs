namespace Tour;

/// <summary>The main tutorial, played from its first card to its last, each with its words for keys and for touch.</summary>
sealed class MainTutorialStop : LobbyStop
{
    protected override void Visit()
    {
        var newcomer = new Newcomer(play);
        newcomer.StartMainTutorial();

        var seen = 0;
        newcomer.Reading = () =>
        {
            play.Seconds(0.4);
            stage.Shoot($"{++seen:00}");
            if (Scenes.FindOne<PointerCard>() is not { IsShown: true })
                return;

            // The same card for a finger, which is not lifted and so answers nothing.
            Inject.Press(Vector2.One, touch: 1);
            play.Seconds(0.1);
            stage.Shoot($"{seen:00}-touch");
            Inject.LoseFocus();
        };
        newcomer.FollowUntil(() => Utils.IsScene(eScene.Lobby), seconds: 900);
    }
}
