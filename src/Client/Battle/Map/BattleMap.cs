using Brimzel.Map;

namespace Client;

/// <summary>Gives a map's scenery its body: walls, walkable ground, bushes, roofs and fixtures, from the map's one source.</summary>
public sealed class BattleMap : SingletonBehaviour<BattleMap>
{
    const float SolidHeight = 3;
    const float RoofHeight = 4;

    /// <summary>The prefabs of the marks that no server knows of.</summary>
    static readonly Dictionary<string, string> Fixtures = new()
    {
        ["watcher"] = "Prefabs/Map/Watcher",
        ["pit"] = "Prefabs/Map/FallArea",
        ["welcome"] = "Prefabs/Map/BeginnerBanners",
    };

    public bool IsWater(Vector3 place) => Node.Get<Scenery>()?.Plan?.IsWater(place) == true;

    /// <summary>Makes a hiding place; its grass is scenery.</summary>
    public Node AddBush(Vector3 place, float radius, int id)
    {
        var bush = Put("Bush", place, 0);
        bush.Tag = (int)eMapObjectTag.Bush;

        // Heroes do not touch the layer that their test for leaving asks, so entering needs a volume of its own.
        var inside = new Node("Inside", bush) { Layer = (int)eLayer.MapBushColliders };
        var entrance = new Node("Entrance", bush);
        inside.Add(new RoundCollider { Radius = radius });
        entrance.Add(new RoundCollider { Radius = radius });

        bush.Add(new Bush { bushId = id });
        entrance.Add<BushCollider>();
        return bush;
    }

    protected override void OnCreate()
    {
        var scenery = Node.Get<Scenery>()!;
        var plan = scenery.Plan!;
        foreach (var (shape, bits) in plan.Areas)
            Put("Area", shape.Place, shape.Yaw).Add(new GroundArea { Areas = bits, Size = shape.Size, Radius = shape.Radius });

        foreach (var solid in plan.Solids)
            AddSolid(solid);

        foreach (var (index, mark) in plan.Marks.Where(mark => mark.Name == "bush").Index())
            AddBush(mark.Place, mark.Value(0), index + 1);

        foreach (var mark in plan.Marks.Where(mark => mark.Name == "roof"))
            AddRoof(mark);

        Ground.Bake();
        foreach (var mark in plan.Marks.Where(mark => Fixtures.ContainsKey(mark.Name)))
            Node.Spawn(Fixtures[mark.Name], Put("Fixture", mark.Place, mark.Yaw));

        AddLessons(plan);
        Node.Add(new FogPlan { plane = new Node("Fog", Node) });
        scenery.Prepare();
    }

    Node Put(string name, Vector3 place, float yaw) => new(name, Node) { Position = place, Yaw = yaw };

    void AddSolid(MapSolid solid)
    {
        var shape = solid.Shape;
        var node = Put("Solid", shape.Place, shape.Yaw);
        node.Layer = (int)(solid.IsOpaque ? eLayer.Wall : eLayer.MapStatic);
        node.Tag = (int)eMapObjectTag.Wall;

        Collider body = shape.Radius > 0
            ? new RoundCollider { Radius = shape.Radius, Height = SolidHeight }
            : new BoxCollider { Size = shape.Size.OnGround(SolidHeight) };
        body.Center = Vector3.UnitY * (SolidHeight / 2);
        body.Solid = body.Carves = true;
        node.Add(body);
    }

    /// <summary>What the main tutorial finds its way by.</summary>
    void AddLessons(MapPlan plan)
    {
        Node[] Marked(string name, Func<MapMark, Node> make) => [.. plan.Marks.Where(mark => mark.Name == name).Select(make)];

        var gates = Marked("lesson-gate", mark => Node.Spawn("Prefabs/Map/TutorialObstructGate", Put("LessonGate", mark.Place, mark.Yaw)));
        if (gates.Length == 0)
            return;

        Node.Add(new TutorialObstructGateMananger
        {
            tutorialObstructGates = [.. gates.Select(gate => gate.Get<TutorialObstructGate>()!)],
        });
        new Node("TutorialPositions", Node).Add(new TutorialPositionsManager
        {
            startPositions = Marked("lesson-place", mark => Put("LessonPlace", mark.Place, mark.Yaw)),
        });
    }

    void AddRoof(MapMark mark)
    {
        var roof = Put("Roof", mark.Place, mark.Yaw);
        roof.Add(new Renderer { Model = "roof", Conceals = true });
        var cover = new Node("Cover", roof) { Layer = (int)eLayer.Roof, Tag = (int)eMapObjectTag.Roof };

        // The roof also goes when it would hide a hero who stands just behind it.
        var side = mark.Value(0) + 2;
        cover.Add(new BoxCollider { Center = Vector3.UnitY * RoofHeight, Size = new Vector3(side, RoofHeight, side) });
    }
}
