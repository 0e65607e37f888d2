namespace Tour;

/// <summary>A page of film strips: each row shows one action of a running battle, moment by moment.</summary>
sealed class FilmStrips(Stage stage)
{
    const int Columns = 7;

    readonly Gallery frames = new(stage, Columns, width: 270, height: 190);

    /// <summary>Plays for so many seconds, looking at that point from so far away.</summary>
    /// <param name="meanwhile">Runs before every frame.</param>
    public void Film(Vector3 focus, float distance, double seconds, Action? meanwhile = null)
    {
        for (var column = 0; column < Columns; column++)
        {
            var due = Time.Now + seconds / Columns;
            while (Time.Now < due)
            {
                meanwhile?.Invoke();
                stage.Play(0.01);
            }

            frames.Take(focus, distance);
        }
    }

    /// <summary>Saves the rows filmed since the last page.</summary>
    public void Shoot(string view) => frames.Shoot(view);
}
