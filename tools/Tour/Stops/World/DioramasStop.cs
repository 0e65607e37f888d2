namespace Tour;

/// <summary>Every diorama, at the size for which it was staged.</summary>
sealed class DioramasStop : Stop
{
    /// <summary>Seconds; a blade crosses half the picture in a frame, so the moment is approached in finer steps.</summary>
    const float Step = .002f;

    public override void Visit(Stage stage)
    {
        var (width, height) = (Screen.Width, Screen.Height);
        foreach (var name in Diorama.Names)
        {
            var diorama = Diorama.Build(name);
            Screen.SetSize(diorama.Picture.Width, diorama.Picture.Height);
            for (var played = 0f; played < diorama.Moment; played += Step)
                Game.Step(Step);

            stage.Shoot(name);
            diorama.Root.DestroyNow();
        }

        Screen.SetSize(width, height);
    }
}
