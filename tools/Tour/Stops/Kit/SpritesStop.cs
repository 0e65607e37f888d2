/*
 * Draws atlas sprites on pages of 12 by 7, which makes 84 to a page, and shoots each page under
 * its number. Visit picks the names, while the static ShowPages takes any sequence of them and can
 * serve other callers. A page is destroyed before the next is built, so they never overlap.
 */
namespace Tour;

/// <summary>Every drawing of the atlas above its name, a page at a time.</summary>
sealed class SpritesStop : Stop
{
    const int Columns = 12;
    const int Rows = 7;

    public override void Visit(Stage stage)
    {
        stage.Backdrop(UiColors.Basalt2);
        // A name that leads to a sprite called something else is left out.
        ShowPages(stage, SpriteAtlas.Names.Where(name => SpriteAtlas.Find(name)!.Name == name).Order(StringComparer.Ordinal));
    }

    public static void ShowPages(Stage stage, IEnumerable<string> sprites)
    {
        var cell = Ui.Size / new Vector2(Columns, Rows);
        foreach (var (number, names) in sprites.Chunk(Columns * Rows).Index())
        {
            var page = new Node("page");
            foreach (var (index, name) in names.Index())
            {
                // Rows are counted down from the top while y grows upwards: index 13 lands 1.5
                // cells from the left and 7 - 1 - 0.5 = 5.5 cells from the bottom.
                var centre = new Vector2(index % Columns + 0.5f, Rows - index / Columns - 0.5f) * cell + Ui.Rect.Min;
                new Node(name, page) { Position = new Vector3(centre.X, centre.Y + 14, 0) }
                    .Add(new Sprite { SpriteName = name, Size = new Vector2(60), Type = SpriteType.Simple, KeepAspect = true });
                new Node("name", page) { Position = new Vector3(centre.X, centre.Y - 32, 0) }
                    .Add(new Label { Text = name, Markup = false, FontSize = 13, Size = new Vector2(cell.X - 4, 30), Color = UiColors.Stone });
            }

            stage.Shoot($"{number + 1}");
            page.DestroyNow();
        }
    }
}
