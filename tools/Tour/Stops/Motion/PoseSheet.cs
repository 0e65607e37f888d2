namespace Tour;

/// <summary>One picture of movements: each row is an actor who plays states of its graph, stopped at even moments.</summary>
sealed class PoseSheet
{
    const int Columns = 8;
    const float ColumnWidth = 3.3f;
    const float RowDepth = 6;
    const float Pitch = 30;
    const float PixelsAMetre = 72;

    /// <summary>The share of a clip at which the game asks for the next state.</summary>
    const float PlayedThrough = .8f;

    /// <summary>How long a state that holds is shown beyond that, as a dash or a leap would.</summary>
    const float HeldSeconds = .35f;

    readonly Node root = new(nameof(PoseSheet));
    readonly float size;
    int rows;
    float longest;

    /// <param name="size">How much larger than a hero the actors are.</param>
    public PoseSheet(float size = 1) => this.size = size;

    public static Node Hero(string weapon, int tier = 3)
    {
        var hero = Actor("hero-male", $"armour-warden on hero-male tier {tier} dye teal dye2 dye3");
        foreach (var bone in weapon == "twinblade" ? new[] { "weaponR", "weaponL" } : ["weaponR"])
            new Node(weapon, hero.Search(bone)).Add(new Renderer { Model = $"{weapon} tier {tier}" });

        return hero;
    }

    public static Node Actor(string rig, string? model = null)
    {
        var actor = new Node(rig).Add(new Skeleton { Model = rig }).Node;
        new Node("model", actor).Add(new Renderer { Model = model ?? rig });
        return actor;
    }

    /// <summary>A row that shows the states, one after the other, as they are played.</summary>
    public void AddStrip(Func<Node> actor, StateGraph graph, params string[] states)
    {
        var seconds = states.Sum(state => SecondsOf(graph.Find(state)!));
        for (var column = 0; column < Columns; column++)
            Put(actor(), column, graph, states, seconds * (column + 1) / (Columns + .5f));

        rows++;
    }

    /// <summary>A row of different states, each at its own moment; an actor with a velocity walks.</summary>
    public void AddMoments(Func<Node> actor, StateGraph graph, params (string Trigger, float Seconds, Vector2 Velocity)[] moments)
    {
        foreach (var (column, (trigger, seconds, velocity)) in moments.Index())
        {
            var animator = Put(actor(), column, graph, [trigger], seconds);
            animator.Set("Velocity X", velocity.X);
            animator.Set("Velocity Z", velocity.Y);
        }

        rows++;
    }

    public void Shoot(Stage stage, string view)
    {
        var (width, height) = (Screen.Width, Screen.Height);
        var metres = new Vector2(Columns * ColumnWidth + 1, rows * RowDepth * float.SinPi(Pitch / 180) + 1);
        var studio = new Node("studio").Add(new Scenery { Map = "studio" }).Node;
        new Node("camera", studio).Add(new Camera { FlatSize = metres.Y / 2 }).Orbit(new Vector3(0, 1.4f, 0), 0, Pitch, 22);
        root.Position = new Vector3(0, 0, -(rows - 1) * RowDepth / 2);

        Screen.SetSize((int)(metres.X * PixelsAMetre), (int)(metres.Y * PixelsAMetre));
        stage.Play(longest + .1);
        stage.Shoot(view);
        Screen.SetSize(width, height);
        root.DestroyNow();
        studio.DestroyNow();
    }

    static float SecondsOf(GraphState state) => state.Clip.Length * PlayedThrough + (state.Holds ? HeldSeconds : 0);

    static IEnumerator<Wait> Perform(Animator animator, string[] states)
    {
        foreach (var state in states)
        {
            animator.Fire(state);
            yield return Wait.Seconds(animator.Graph!.Find(state) is { } played ? SecondsOf(played) : 0);
        }
    }

    Animator Put(Node actor, int column, StateGraph graph, string[] states, float seconds)
    {
        actor.Attach(root);
        actor.Position = ArtSpace.ToWorld(new Vector3((column - (Columns - 1) / 2f) * ColumnWidth, 0, rows * RowDepth));
        actor.Forward = ArtSpace.Heading(48);
        actor.Scale = new Vector3(1 / size);

        var animator = actor.Add(new Animator { Graph = graph });
        animator.Run(Perform(animator, states));
        animator.After(seconds, () =>
        {
            animator.Speed = 0;
            animator.StopRoutines();
        });
        longest = MathF.Max(longest, seconds);
        return animator;
    }
}
