namespace Tour;

/// <summary>All pictures of a tour side by side, each above its name.</summary>
static class ContactSheet
{
    public const string Name = "_sheet";

    const int CellWidth = 480;
    const int Gap = 12;
    const int CaptionHeight = 28;
    const int MostColumns = 8;

    public static void Save(IReadOnlyList<string> pictures, string folder)
    {
        var thumbnail = new Vector2(CellWidth, MathF.Round(CellWidth * Screen.Size.Y / Screen.Size.X));
        var cell = thumbnail + new Vector2(Gap, CaptionHeight + Gap);
        var columns = Math.Min(MostColumns, (int)Math.Ceiling(Math.Sqrt(pictures.Count)));
        var size = cell * new Vector2(columns, (pictures.Count + columns - 1) / columns) + new Vector2(Gap);
        Screen.SetSize((int)size.X, (int)size.Y);

        using var stage = new Stage(Name, folder);
        Game.Step(0);
        stage.Backdrop(UiColors.Ink);

        // Scaled so that a unit of the sheet is a pixel.
        var sheet = new Node("sheet") { Scale = new Vector3(1 / Ui.Scale), Position = new Vector3(Ui.Rect.Left, Ui.Rect.Top, 0) };
        foreach (var (index, file) in pictures.Index())
        {
            var corner = new Vector3(Gap + index % columns * cell.X, -Gap - index / columns * cell.Y, 0);
            var texture = Texture.Decode(File.ReadAllBytes(file))!.Scaled((int)thumbnail.X, (int)thumbnail.Y);
            var picture = new Node("picture", sheet) { Position = corner };
            picture.Add(new Picture { Texture = texture }).SetPivot(Pivots.TopLeft);

            var caption = new Node("caption", picture) { Position = new Vector3(0, -thumbnail.Y - CaptionHeight / 2, 0) };
            caption.Add(new Label { Text = Path.GetFileNameWithoutExtension(file), FontSize = 18 }).SetPivot(Pivots.Left);
        }

        stage.Shoot();
    }
}
