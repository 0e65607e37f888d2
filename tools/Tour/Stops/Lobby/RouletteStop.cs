/*
 * Spins today's wheel and then moves the clock on twice to reach the others. After each skip the
 * client is restarted and enters the lobby again before the wheel is opened.
 */
namespace Tour;

/// <summary>The wheel: a spin from its start to its prize, the special wheel of the week, and the festival's.</summary>
sealed class RouletteStop : LobbyStop
{
    /// <summary>
    /// These are gaps and not times: the shots fall about 0.4, 1.9, 3.4 and 5.2 seconds after the
    /// tap.
    /// </summary>
    static readonly double[] Moments = [0.4, 1.5, 1.5, 1.8];

    protected override void Visit()
    {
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
        Look("league");
        LobbySceneUIController.Instance.BackPress();

        // Lands nine hours after DateSpecial, however far the earlier skip has already gone.
        play.Skip(ModelCenter.CheckIn.RouletteInfo!.DateSpecial.AddHours(9) - GameConfig.NowTime);
        play.RestartClient();
        play.EnterLobby();
        play.Tap("spinButton");
        play.Tap(Scenes.FindOne<RouletteWindow>()!.spinButton.Node);
        play.Seconds(7);
        play.Tap("specialtab");
        play.Tap(Scenes.FindOne<RouletteWindow>()!.spinButton.Node);
        play.Seconds(7);
        stage.Shoot("sunday");
    }
}
