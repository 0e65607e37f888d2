namespace Tour;

/// <summary>The wheel: a spin from its start to its prize, the special wheel of the week, and the festival's.</summary>
sealed class RouletteStop : Stop
{
    static readonly double[] Moments = [0.4, 1.5, 1.5, 1.8];

    public override void Visit(Stage stage)
    {
        var play = stage.Hold(new Playthrough()).EnterLobby();
        play.Tap("spinButton");
        Look("today");

        play.Tap(Scenes.FindOne<RouletteWindow>()!.spinButton.Node);
        foreach (var (index, wait) in Moments.Index())
        {
            play.Seconds(wait);
            stage.Shoot($"spin-{index + 1}");
        }

        Look("prize");

        play.Tap("specialtab");
        Look("week");

        LobbySceneUIController.Instance.BackPress();
        play.Skip(TimeSpan.FromDays(7));
        play.RestartClient();
        play.EnterLobby();
        play.Tap("spinButton");
        Look("festival");

        void Look(string view)
        {
            play.Seconds(1);
            stage.Shoot(view);
        }
    }
}
