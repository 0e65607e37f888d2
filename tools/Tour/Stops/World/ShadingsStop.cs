/*
 * Builds one scene in steps and photographs it twice. The first picture has the gauge, signs,
 * ribbons and widgets; sight, a haze over the camera and low picture quality come only after it,
 * so that they appear in the second alone. The helpers add nodes to the current scene and return
 * nothing, so their order in Visit decides what each picture holds.
 */
namespace Tour;

/// <summary>What the world can draw besides plain models: shader properties, lines, signs, sight, and models among widgets.</summary>
sealed class ShadingsStop : Stop
{
    public override void Visit(Stage stage)
    {
        var diorama = Diorama.Build("shadings");
        AddGaugeAndSigns();
        AddRibbons(stage);
        AddWidgets();
        stage.Play(.05);
        stage.Shoot();

        AddSight();
        diorama.Camera.Filter = Material.Parse("haze _Color frost .8");
        WorldRenderer.Quality = PictureQuality.Low;
        stage.Shoot("sight");
    }

    /// <summary>
    /// The text takes the Sign's default pose, while the mark asks for the one that lies down.
    /// </summary>
    static void AddGaugeAndSigns()
    {
        var gauge = new Node("gauge") { Position = new Vector3(-3, .03f, 2), Scale = new Vector3(2) };
        gauge.Add(new Renderer { Mesh = Mesh.Square, Material = Material.Parse("gauge _Color own _RadialGage .7") });

        var text = new Node("text") { Position = new Vector3(-3, 1, 2) };
        text.Add(new Label { Text = "C1,500", FontSize = 40, Outline = true });
        text.Add<Sign>();

        var mark = new Node("mark") { Position = new Vector3(0, .03f, 2.4f), Yaw = 180 };
        mark.Add(new Label { Text = "ON THE GROUND", FontSize = 40 });
        mark.Add(new Sign { Stands = SignPose.Lying });
    }

    static void AddRibbons(Stage stage)
    {
        var beam = new Node("beam").Add(new Line { Color = Palette.Find("rage").Color });
        (beam.Points[0], beam.Points[1]) = (new Vector3(4, 1.5f, -4), new Vector3(-2, 1, -5));

        var trail = new Node("trail").Add(new Trail { Width = .5f, IsLevel = true, Color = Palette.Find("frost").Color });
        // A trail is made by movement over time, so each new position is followed by a short play.
        // Yaw runs from 0 to 290 in 30 steps of .01 seconds, .3 in all, and leaves the ring open.
        for (var yaw = 0; yaw < 300; yaw += 10)
        {
            trail.Node.Position = new Vector3(3, .03f, 2) + Maths.Heading(yaw);
            stage.Play(.01);
        }
    }

    /// <summary>
    /// Widgets draw under a Panel, so all of these hang from one. The hero is a child of the View3D
    /// instead, which shows it as a model among the widgets.
    /// </summary>
    static void AddWidgets()
    {
        var panel = new Node("panel").Add<Panel>().Node;
        var view = new Node("view", panel) { Position = new Vector3(-520, -190, 0) }.Add(new View3D { Size = new Vector2(220, 320) });
        new Node("hero", view.Node).Add(new Renderer { Model = "armour-stalker on hero-female tier 4 dye wine bone dye3" });

        var fx = new Node("fx", panel) { Position = new Vector3(-520, 250, 0) }.Add<Fx>();
        (fx.Effect, fx.Tints, fx.Tint) = ("hit", "own,enemy", 1);

        string[] items = ["greatsword tier 5", "armour-warden on hero-male slot head alone tier 3", "chest tier 4"];
        for (var i = 0; i < items.Length; i++)
        {
            // Only the greatsword is rolled, by -45 degrees. The photos stand in a column at y
            // -10, -145 and -280.
            var photo = Photo.Of(Mesh.Of(items[i])!, 128, 128, new Vector3(10, -25, i == 0 ? -45 : 0));
            new Node("photo", panel) { Position = new Vector3(560, -10 - 135 * i, 0) }.Add(new Picture { Texture = photo });
        }
    }

    static void AddSight()
    {
        var cone = new Mesh("cone");
        // Four corners on the floor make two triangles that share the edge from corner 0 to corner
        // 2.
        cone.Set([new(-6, 0, -3), new(-3, 0, 4), new(5, 0, 3), new(4, 0, -5)], [0, 1, 2, 0, 2, 3]);
        new Node("sight").Add(new Renderer { Mesh = cone, Material = new Material(Shading.Sight) });
    }
}
