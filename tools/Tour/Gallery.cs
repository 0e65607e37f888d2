namespace Tour;

/// <summary>A page of photographs of the running game, in rows.</summary>
sealed class Gallery(Stage stage, int columns, int width, int height)
{
    // The battle's camera, and the height of the picture at which its width of view is meant.
    const float Pitch = 40;
    const float Distance = 13.5f;
    const float Fov = 34;
    const float ScreenHeight = 720;

    const int CaptionPixels = 12;

    readonly List<(Texture Picture, string Caption)> photographs = [];

    /// <summary>From which side it looks; unless told, from that of the battle's camera.</summary>
    public float Yaw { get; init; } = 180;

    /// <summary>Looks at a point from so far away, with the battle's whole width of view.</summary>
    public void Take(Vector3 focus, float distance, string caption = "") => Take(focus, distance, Fov, caption);

    /// <summary>Cuts out what a player sees round a point: each thing is as many pixels large as in battle.</summary>
    public void TakeAsInBattle(Vector3 focus, string caption)
    {
        var halfFov = MathF.Atan(MathF.Tan(float.DegreesToRadians(Fov / 2)) * height / ScreenHeight);
        Take(focus, Distance, 2 * float.RadiansToDegrees(halfFov), caption);
    }

    /// <summary>Saves the photographs taken since the last page.</summary>
    public void Shoot(string view)
    {
        if (!stage.TakesPictures)
        {
            stage.Shoot(view);
            return;
        }

        var (screenWidth, screenHeight, rows) = (Screen.Width, Screen.Height, (photographs.Count + columns - 1) / columns);
        Screen.SetSize(columns * width, rows * height);
        stage.Play(0.05);

        var page = new Node("page").Add(new Panel { Depth = short.MaxValue }).Node;
        var cell = Ui.Size / new Vector2(columns, rows);
        var captionSize = (int)(CaptionPixels * cell.Y / height);
        new Node("paper", page).Add(new Picture { Texture = Texture.White, Color = UiColors.Basalt1, Size = Ui.Size });
        foreach (var (i, (picture, caption)) in photographs.Index())
        {
            var place = new Vector2(i % columns - (columns - 1) / 2f, (rows - 1) / 2f - i / columns) * cell;
            var frame = new Node("frame", page) { Position = new Vector3(place, 0) };
            frame.Add(new Picture { Texture = picture, Size = cell });
            new Node("caption", frame) { Position = new Vector3(0, captionSize - cell.Y / 2, 0) }
                .Add(new Label { Text = caption, FontSize = captionSize, Size = new Vector2(cell.X, 2 * captionSize) });
        }

        stage.Shoot(view);
        Screen.SetSize(screenWidth, screenHeight);
        page.DestroyNow();
        photographs.Clear();
    }

    void Take(Vector3 focus, float distance, float fov, string caption)
    {
        if (!stage.TakesPictures)
            return;

        var camera = new Node("gallery").Add(new Camera { Fov = fov, Layers = Camera.Main!.Layers, Enabled = false });
        camera.Orbit(focus, Yaw, Pitch, distance);

        Gpu.SkipsFrames = false;
        photographs.Add((camera.Photograph(width, height), caption));
        Gpu.SkipsFrames = true;
        camera.Node.DestroyNow();
    }
}
