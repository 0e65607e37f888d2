/*
 * Shows the atlas sprites whose names begin with "flag_" in one sorted grid, 20 to a row.
 */
namespace Tour;

/// <summary>Every country's flag that is drawn, and the neutral one.</summary>
sealed class FlagsStop : Stop
{
    public override void Visit(Stage stage)
    {
        stage.Backdrop();
        var grid = Prefab.Parse("""
            panel flags
              grid grid cell=62x54 columns=20
                sprite flag 54x36 =flag_unknown
                  label name 0,-25 60x14 11
            """).Spawn().Down<Grid>()!;
        // The range drops the five characters of "flag_", so flag_unknown is captioned "unknown".
        Lists.Bind(grid, [.. SpriteAtlas.Names.Where(name => name.StartsWith("flag_")).Order()], (Sprite flag, string name) =>
            (flag.SpriteName, flag.Node.Down<Label>()!.Text) = (name, name[5..]));
    }
}
