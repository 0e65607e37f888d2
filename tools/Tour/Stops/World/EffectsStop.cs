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
        var gallery = new Gallery(stage, Columns, width: 180, height: 160) { Yaw = 0 };
        foreach (var (number, effects) in paths.Chunk(Columns * Rows).Index())
        {
            foreach (var path in effects)
                Photograph(stage, gallery, path);

            gallery.Shoot($"{number + 1}");
        }
    }

    static void Photograph(Stage stage, Gallery gallery, string path)
    {
        var effect = Node.Spawn(path).Get<EffectSystem>()!;
        effect.Enabled = false;
        effect.Node.Yaw = 210;
        effect.Node.Position = Vector3.UnitY * effect.Pos switch { eEffectPos.Body => 1.3f, eEffectPos.Head => 1.9f, _ => 0 };
        if (effect.Node.Down<Particles>() is { } look && look.Effect.Split('-')[0] is "area" or "aura")
            look.Node.Scale = new Vector3(AreaRadius);

        stage.Play(Age);
        gallery.Take(Vector3.UnitY * .9f, distance: 9, Path.GetFileName(path));
        effect.Node.DestroyNow();
    }
}
