namespace Tour;

/// <summary>Every page and popup that the lobby leads to, as a rich player finds it.</summary>
sealed class LobbyRowsStop : Stop
{
    public override void Visit(Stage stage)
    {
        var play = stage.Hold(new Playthrough());
        var visits = new LobbyVisits(play);
        foreach (var target in LobbyVisits.Targets)
        {
            visits.Open(target);
            play.Seconds(1.5);
            stage.Shoot($"{target}");
            visits.Leave(target);
        }
    }
}
