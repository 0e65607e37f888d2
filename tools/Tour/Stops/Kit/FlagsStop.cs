namespace Tour;

/// <summary>Every country's flag that is drawn, and the neutral one.</summary>
sealed class FlagsStop : Stop
{
    public override void Visit(Stage stage)
    {
        stage.Backdrop();
        var grid = Prefab.Parse("""
            panel flags
              grid grid cell=124x124 columns=10
                sprite flag 108x72 =flag_unknown
                  label name 0,-52 120x24 18
            """).Spawn().Down<Grid>()!;
        Lists.Bind(grid, [.. SpriteAtlas.Names.Where(name => name.StartsWith("flag_")).Order()], (Sprite flag, string name) =>
            (flag.SpriteName, flag.Node.Down<Label>()!.Text) = (name, name));
    }
}
