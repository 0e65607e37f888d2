namespace Tour;

/// <summary>Every effect of battle around a hero, held at an early moment of its life.</summary>
sealed class EffectsStop : Stop
{
    const int Columns = 8;
    const int Rows = 5;
    const float Age = .09f;

    /// <summary>In battle the game scales an area to what it reaches.</summary>
    const float AreaRadius = 2.5f;

    public override void Visit(Stage stage)
    {
        Diorama.Parse("map studio\ncamera 0 .9 0 0 40 9.5 34\nactor hero-male 0 0 turn 150 clip idle 0", "effects");

        // A name that several weapons share, such as that of a swing, is shown once.
        var paths = Assets.ListLed("Prefabs/Effect/").DistinctBy(Path.GetFileName);
        var cell = Ui.Size / new Vector2(Columns, Rows);
        foreach (var (number, effects) in paths.Chunk(Columns * Rows).Index())
        {
            var page = new Node("page").Add(new Panel()).Node;
            foreach (var (index, path) in effects.Index())
            {
                var centre = new Vector2(index % Columns + .5f, Rows - index / Columns - .5f) * cell + Ui.Rect.Min;
                var frame = new Node("frame", page) { Position = new Vector3(centre, 0) };
                frame.Add(new Picture { Texture = Photograph(stage, path), Size = cell });
                new Node("name", frame) { Position = new Vector3(0, 14 - cell.Y / 2, 0) }
                    .Add(new Label { Text = Path.GetFileName(path), FontSize = 11, Size = new Vector2(cell.X - 4, 26) });
            }

            stage.Shoot($"{number + 1}");
            page.DestroyNow();
        }
    }

    static Texture Photograph(Stage stage, string path)
    {
        var effect = Node.Spawn(path).Get<EffectSystem>()!;
        effect.Enabled = false;
        effect.Node.Yaw = 210;
        effect.Node.Position = Vector3.UnitY * effect.Pos switch { eEffectPos.Body => 1.3f, eEffectPos.Head => 1.9f, _ => 0 };
        if (effect.Node.Down<Particles>() is { } look && look.Effect.Split('-')[0] is "area" or "aura")
            look.Node.Scale = new Vector3(AreaRadius);

        stage.Play(Age);

        Gpu.SkipsFrames = false;
        var picture = Camera.Main!.Photograph(Screen.Width / Columns, Screen.Height / Rows);
        Gpu.SkipsFrames = true;
        effect.Node.DestroyNow();
        return picture;
    }
}
