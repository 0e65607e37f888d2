namespace Tour;

/// <summary>Every diorama on which art is judged, at the size for which it was staged.</summary>
sealed class DioramasStop : Stop
{
    public override void Visit(Stage stage)
    {
        var (width, height) = (Screen.Width, Screen.Height);
        foreach (var name in Diorama.Names.Except(StillsStop.Names))
        {
            var diorama = Diorama.Build(name);
            Screen.SetSize(diorama.Picture.Width, diorama.Picture.Height);
            PlayTo(diorama.Moment);
            stage.Shoot(name);
            diorama.Root.DestroyNow();
        }

        Screen.SetSize(width, height);
    }

    /// <summary>Steps so finely that a blade does not cross half the picture in one.</summary>
    public static void PlayTo(float moment)
    {
        const float Step = .002f;
        for (var played = 0f; played < moment; played += Step)
            Game.Step(Step);
    }
}
