namespace Tour;

/// <summary>A page of film strips: each row shows one action of a running battle, moment by moment.</summary>
sealed class FilmStrips(Stage stage)
{
    const int Columns = 7;
    const int Width = 270;
    const int Height = 190;

    readonly List<Texture> frames = [];

    /// <summary>Plays for so many seconds, looking at that point from so far away.</summary>
    /// <param name="meanwhile">Runs before every frame.</param>
    public void Film(Vector3 focus, float distance, double seconds, Action? meanwhile = null)
    {
        var camera = new Node("film").Add(new Camera { Fov = 34, Layers = Camera.Main!.Layers, Enabled = false });
        camera.Orbit(focus, 180, 40, distance);
        for (var column = 0; column < Columns; column++)
        {
            var due = Time.Now + seconds / Columns;
            while (Time.Now < due)
            {
                meanwhile?.Invoke();
                stage.Play(0.01);
            }

            Gpu.SkipsFrames = false;
            frames.Add(camera.Photograph(Width, Height));
            Gpu.SkipsFrames = true;
        }

        camera.Node.DestroyNow();
    }

    /// <summary>Saves the rows filmed since the last page.</summary>
    public void Shoot(string view)
    {
        var (width, height, rows) = (Screen.Width, Screen.Height, frames.Count / Columns);
        Screen.SetSize(Columns * Width, rows * Height);
        stage.Play(0.05);

        var page = new Node("page").Add(new Panel { Depth = short.MaxValue }).Node;
        var cell = Ui.Size / new Vector2(Columns, rows);
        foreach (var (i, frame) in frames.Index())
        {
            var place = new Vector2(i % Columns - (Columns - 1) / 2f, (rows - 1) / 2f - i / Columns) * cell;
            new Node("frame", page) { Position = new Vector3(place, 0) }.Add(new Picture { Texture = frame, Size = cell });
        }

        stage.Shoot(view);
        Screen.SetSize(width, height);
        page.DestroyNow();
        frames.Clear();
    }
}
