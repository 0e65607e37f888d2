/*
 * Walks the rows of the map data and gives each map two pictures: a sheet of its thumbnail, flag
 * and minimap, and a gallery page from its loaded scene. The page takes its views from the plan of
 * the scenery, first at the marks named in Sights, then at the farthest reachable points along the
 * headings in Edges.
 */
using Map = Brimzel.Design.Map;

namespace Tour;

/// <summary>Each battle map: its three pictures, and a page of what the battle camera sees at its marks and along its edge.</summary>
sealed class MapsStop : Stop
{
    const float CameraDistance = 13.5f;
    const float WalkStep = 0.5f;

    static readonly string[] Sights =
        ["start", "shop", "monsters", "heal", "relic", "supply", "final-gate", "obstruct-gate", "warp", "pit", "watcher", "bush"];

    static readonly (string Name, float Yaw)[] Edges = [("north", 0), ("east", 80), ("south-west", 230), ("south", 180)];

    public override void Visit(Stage stage)
    {
        DesignDataManager.LoadAtOnce();
        foreach (var map in MapData.Instance.Rows)
        {
            ShootPictures(stage, map);
            ShootGround(stage, map);
        }
    }

    static void ShootPictures(Stage stage, Map map)
    {
        var sheet = new Node("Sheet").Add<Panel>().Node;
        Place(0, 0).Add(new Picture { Texture = MapPictures.Thumbnail(map), Size = new Vector2(1280, 720) });
        Place(390, -215).Add(new Picture { Texture = MapPictures.Flag(map), Size = new Vector2(480, 270) });
        Place(-390, -110).Add(new Sprite { SpriteName = map.MinimapResourceName });
        stage.Shoot(map.SceneName);
        sheet.DestroyNow();

        Node Place(float x, float y) => new("Picture", sheet) { Position = new Vector3(x, y, 0) };
    }

    static void ShootGround(Stage stage, Map map)
    {
        var load = Scenes.Load($"{map.SceneName}_01");
        // The scenery and its plan are looked up in the loaded scene, so the load has to finish
        // first.
        stage.Until(() => load.Done);
        new Node("Camera").Add<Camera>();

        var plan = Scenes.FindOne<Scenery>()!.Plan!;
        var page = new Gallery(stage, columns: 4, width: 480, height: 270);
        // DistinctBy keeps the first mark of a name, so a map with three shops gives one shop
        // picture. Names that the plan lacks are skipped.
        foreach (var mark in plan.Marks.Where(mark => Sights.Contains(mark.Name)).DistinctBy(mark => mark.Name))
            Take(mark.Place, mark.Name);

        foreach (var (name, yaw) in Edges)
            Take(EdgeOf(plan, yaw), name);

        page.Shoot($"{map.SceneName}-ground");

        void Take(Vector3 place, string name) => page.Take(place + Vector3.UnitY, CameraDistance, name);
    }

    /// <summary>The farthest place in that direction where a hero can stand.</summary>
    static Vector3 EdgeOf(MapPlan plan, float yaw)
    {
        var reach = new MapReach(plan, plan.Marks.First(mark => mark.Name == "start").Place);
        // Tries places from the centre outwards to just under half the size: a size of 100 gives
        // 100 steps, from 0 to 49.5. Taking the last that holds, not stopping at the first that
        // fails, lets the search cross a gap on the way. It throws if none holds.
        return Enumerable.Range(0, (int)(plan.Size / 2 / WalkStep))
            .Select(step => Maths.Heading(yaw) * (step * WalkStep))
            .Last(place => reach.Holds(place));
    }
}
