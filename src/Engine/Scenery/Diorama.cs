/*
 * Builds a node tree from a text of one instruction a line. Parse reads all lines first, each
 * adding to the root or setting the camera or picture size, and only then starts the actors'
 * clips, because their delays depend on the whole cast. An actor's line is gathered completely
 * before its model is dressed, given its shader values and marked for its team.
 */
namespace Engine;

/// <summary>A staged picture from <c>content/dioramas</c>: a map, a camera, actors and effects. Art is judged on these.</summary>
public sealed class Diorama
{
    const string Folder = "dioramas";
    const string Extension = ".diorama";

    /// <summary>The edge light of an enemy.</summary>
    const float EnemyRim = .65f;

    /// <summary>
    /// Only actors with a clip are in here, each with the clip time it should have reached at
    /// Moment.
    /// </summary>
    readonly List<(Acting Actor, float Time)> cast = [];

    Diorama(string name)
    {
        Root = new Node(name);
        Camera = new Node("camera", Root).Add(new Camera { Bloom = true });
    }

    public static IEnumerable<string> Names => Assets.List(Folder, Extension).Select(path => path[(Folder.Length + 1)..]);

    public Node Root { get; }

    public Camera Camera { get; }

    /// <summary>The size at which it is meant to be seen, in pixels.</summary>
    public (int Width, int Height) Picture { get; private set; } = (1280, 720);

    /// <summary>The seconds after which every actor has reached the time of its clip that the text names.</summary>
    public float Moment => cast.Select(role => role.Time).DefaultIfEmpty().Max();

    /// <exception cref="ContentException">There is none of that name, or its text is broken.</exception>
    public static Diorama Build(string name)
    {
        var file = $"{Folder}/{name}{Extension}";
        return Parse(Assets.Text(file) ?? throw new ContentException(file, 1, "it is missing"), file);
    }

    /// <summary>A diorama that is no file, for tools.</summary>
    public static Diorama Parse(string text, string file)
    {
        // The path serves twice: its bare name becomes the root's, and the whole of it goes to the
        // line reader.
        var diorama = new Diorama(Path.GetFileNameWithoutExtension(file));
        foreach (var line in WordLine.Split(text, file))
        {
            diorama.Read(line);
            line.End();
        }

        // Each clip waits for the difference to the longest time, so all arrive together. With
        // times 0.5 and 1.2 the first starts after 0.7 seconds, the second at once, and both are
        // in place at 1.2.
        foreach (var (actor, time) in diorama.cast)
            actor.BeginAfter(diorama.Moment - time);

        return diorama;
    }

    void Read(WordLine line)
    {
        switch (line.Word())
        {
            case "map":
                new Node("map", Root).Add(new Scenery { Map = line.Word() });
                break;
            case "picture":
                Picture = (line.Whole(1), line.Whole(1));
                break;
            case "camera":
                // Arguments are evaluated from left to right, so this order is the order of the
                // words in the text; the field of view comes last.
                Camera.Orbit(ArtSpace.ToWorld(line.Triple()), line.Number(), line.Number(), line.Number());
                Camera.Fov = line.Number();
                break;
            case "effect":
                AddEffect(line);
                break;
            case "actor":
                AddActor(line);
                break;
            case var word:
                throw line.Unknown(word);
        }
    }

    void AddEffect(WordLine line)
    {
        var particles = AddEffect(line.Word(), Root);
        // The spot is replaced with each option and put on the node only after the last, so
        // options may come in any sequence.
        var spot = new Spot(line.Pair());
        while (line.HasMore)
        {
            var option = line.Word();
            if (option == "age")
                (particles.Age, particles.Speed) = (line.Number(), 0);
            else if (option == "team")
                particles.StartColor = line.Colour().Color;
            else
                spot = Spot.IsOption(option) ? spot.With(option, line.Number()) : throw line.Unknown(option);
        }

        spot.Put(particles.Node);
    }

    void AddActor(WordLine line)
    {
        // The first word is both the node's name and the model's path; its own style is the one
        // that later options alter.
        var node = new Node(line.Word(), Root);
        var (spot, style) = (new Spot(line.Pair()), MeshOrder.Parse(node.Name).Style);
        var options = new Dictionary<string, string>();
        while (line.HasMore)
        {
            // The order of these tests matters: a word that none of them claims is taken for a
            // style option. Values that need the finished model wait in the dictionary, where a
            // repeated option keeps its last value.
            var option = line.Word();
            if (Spot.IsOption(option))
                spot = spot.With(option, line.Number());
            else if (option is "head" or "body" or "cape" or "right" or "left" or "team")
                options[option] = line.Word();
            else if (option == "clip")
                cast.Add((node.Add(new Acting(line.Word())), line.Number()));
            else if (option.StartsWith('_'))
                options[option] = line.Word();
            else
                style = style.With(option, line);
        }

        spot.Put(node);
        Dress(node.Add(new Skeleton { Model = node.Name }), style, options);
        // This has to follow Dress, which makes the renderers that the values are set on.
        foreach (var (property, value) in options.Where(option => option.Key.StartsWith('_')))
            node.All<Renderer>().ForEach(renderer => renderer.Set(property, line.ToNumber(value)));

        // Marking comes last, so an enemy's rim colour and range replace any that the line set.
        Mark(node, options.GetValueOrDefault("team"));
    }

    static void Dress(Skeleton skeleton, ModelStyle style, Dictionary<string, string> worn)
    {
        foreach (var (slot, word) in new[] { (Slot.Body, "body"), (Slot.Head, "head"), (Slot.Cape, "cape") })
        {
            // A slot that the line doesn't name takes its piece from the actor's own model.
            var piece = worn.GetValueOrDefault(word, skeleton.Model);
            var order = Order(piece, style) with { Wearer = skeleton.Model, Slot = slot };
            new Node(slot.ToString(), skeleton.Node).Add(new Renderer { Mesh = order.Make() });
        }

        // Hands stay empty unless named. Acting looks for the arc below these same bones when a
        // clip's attack events arm and disarm it, so arc and weapon must hang there.
        foreach (var (bone, word) in new[] { ("weaponR", "right"), ("weaponL", "left") })
        {
            if (!worn.TryGetValue(word, out var weapon))
                continue;

            var held = new Node(weapon, skeleton.Find(bone));
            held.Add(new Renderer { Mesh = Order(weapon, style).Make() });
            held.Add(new SlashArc { Weapon = weapon })
                .Set(ShaderProperty.Color, Palette.Find(worn.GetValueOrDefault("team", "gold")).Color);
        }
    }

    /// <summary>On an actor without a style of his own, each piece keeps that of its path.</summary>
    static MeshOrder Order(string piece, ModelStyle style) =>
        style == ModelStyle.Plain ? MeshOrder.Parse(piece) : new MeshOrder(piece) { Style = style };

    static void Mark(Node actor, string? team)
    {
        foreach (var renderer in team == "enemy" ? actor.All<Renderer>() : [])
        {
            renderer.Set(ShaderProperty.RimColor, Palette.Find(team!).Color);
            renderer.Set(ShaderProperty.RimRange, EnemyRim);
        }

        // Only a rig that has bones and no Armed value gets the contact effect.
        if (actor.Get<Skeleton>()!.Rig is { Bones.Count: > 0, Armed: null })
            AddEffect("contact", actor);

        // Any team gets a mark, not just enemies: "enemy" plays the effect "mark-enemy" in the
        // palette's colour of that name.
        if (team is not null)
            AddEffect($"mark-{team}", actor).StartColor = Palette.Find(team).Color;
    }

    static Particles AddEffect(string name, Node parent) => new Node(name, parent).Add(new Particles { Effect = name, Loop = true });
}
