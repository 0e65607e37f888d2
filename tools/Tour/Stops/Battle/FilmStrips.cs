namespace Tour;

/// <summary>A page of film strips: each row shows one action of a running battle, moment by moment.</summary>
sealed class FilmStrips(Stage stage)
{
    const int Columns = 7;

    readonly Gallery frames = new(stage, Columns, width: 520, height: 330);

    /// <summary>Plays for so many seconds, looking at that point from so far away.</summary>
    /// <param name="meanwhile">Runs before every frame.</param>
    public void Film(Vector3 focus, float distance, double seconds, Action? meanwhile = null) =>
        Film(() => frames.Take(focus, distance), seconds, meanwhile);

    /// <summary>Films what a player sees round that point, as large as he sees it.</summary>
    /// <param name="meanwhile">Runs before every frame.</param>
    public void FilmAsInBattle(Vector3 focus, double seconds, Action? meanwhile = null) =>
        Film(() => frames.TakeAsInBattle(focus, caption: ""), seconds, meanwhile);

    /// <summary>Saves the rows filmed since the last page.</summary>
    public void Shoot(string view) => frames.Shoot(view);

    void Film(Action take, double seconds, Action? meanwhile)
    {
        for (var column = 0; column < Columns; column++)
        {
            var due = Time.Now + seconds / Columns;
            while (Time.Now < due)
            {
                meanwhile?.Invoke();
                stage.Play(0.01);
            }

            take();
        }
    }
}
