namespace Tour;

/// <summary>All pictures of a tour side by side, each above its name. A long tour fills several sheets.</summary>
static class ContactSheet
{
    public const string Name = "_sheet";

    const int CellWidth = 480;
    const int Gap = 12;
    const int CaptionHeight = 28;
    const int MostColumns = 8;
    const int MostRows = 12;

    public static void Save(IReadOnlyList<string> pictures, string folder)
    {
        var thumbnail = new Vector2(CellWidth, MathF.Round(CellWidth * Screen.Size.Y / Screen.Size.X));
        var columns = Math.Min(MostColumns, (int)Math.Ceiling(Math.Sqrt(pictures.Count)));

        // Each row is a screen, and a stage, of its own: a whole sheet would be a huge one.
        Screen.SetSize(Gap + columns * (CellWidth + Gap), Gap + (int)thumbnail.Y + CaptionHeight);
        foreach (var (index, part) in pictures.Chunk(columns * MostRows).Index())
        {
            var rows = part.Chunk(columns).Reverse().ToList();
            var sheet = new Texture(Screen.Width, Screen.Height * rows.Count);
            foreach (var (above, row) in rows.Index())
            {
                using var stage = new Stage(Name, folder);
                Game.Step(0);
                stage.Backdrop(UiColors.Ink);
                Lay(row, thumbnail);
                using var drawn = stage.Draw();
                drawn.Pixels.CopyTo(sheet.Pixels, above * drawn.Pixels.Length);
            }

            File.WriteAllBytes(Path.Combine(folder, index == 0 ? $"{Name}.png" : $"{Name}-{index + 1}.png"), sheet.ToPng());
        }
    }

    static void Lay(string[] pictures, Vector2 thumbnail)
    {
        // Scaled so that a unit of the row is a pixel.
        var strip = new Node("row") { Scale = new Vector3(1 / Ui.Scale), Position = new Vector3(Ui.Rect.Left, Ui.Rect.Top, 0) };
        foreach (var (column, file) in pictures.Index())
        {
            var texture = Texture.Decode(File.ReadAllBytes(file))!.Scaled((int)thumbnail.X, (int)thumbnail.Y);
            var picture = new Node("picture", strip) { Position = new Vector3(Gap + column * (CellWidth + Gap), -Gap, 0) };
            picture.Add(new Picture { Texture = texture }).SetPivot(Pivots.TopLeft);

            var caption = new Node("caption", picture) { Position = new Vector3(0, -thumbnail.Y - CaptionHeight / 2, 0) };
            caption.Add(new Label { Text = Path.GetFileNameWithoutExtension(file), FontSize = 18 }).SetPivot(Pivots.Left);
        }
    }
}
