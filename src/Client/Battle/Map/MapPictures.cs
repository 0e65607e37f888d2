using System.Security.Cryptography;
using MapRow = Brimzel.Design.Map;

namespace Client;

/// <summary>
/// Photographs of the maps, taken at their <c>@view</c> mark and kept on disk. A screen gets a clear picture at once, which fills
/// when a worker has read the file or, the first time, has built the map.
/// </summary>
public static class MapPictures
{
    /// <summary>No other camera draws this layer, so the map can stand for a moment in any scene.</summary>
    const int StudioLayer = 28;

    static readonly Dictionary<string, Texture> Asked = [];
    static readonly Queue<Order> Waiting = [];
    static Routine? working;

    static MapPictures() => Game.OnReset(() =>
    {
        foreach (var picture in Asked.Values)
            picture.Dispose();

        Asked.Clear();
        Waiting.Clear();
        working = null;
    });

    /// <summary>The background of the loading screen.</summary>
    public static Texture Thumbnail(MapRow map) => Ask(map, map.ThumbnailName, 1280, 720, pitch: 20, distance: 19);

    /// <summary>The picture on the map's card in the lobby.</summary>
    public static Texture Flag(MapRow map) => Ask(map, map.FlagName, 480, 270, pitch: 28, distance: 20);

    /// <summary>Fills all pictures that were asked for, however long it takes: for tools.</summary>
    public static void Finish()
    {
        while (Waiting.TryDequeue(out var order))
            Fill(order);
    }

    static Texture Ask(MapRow map, string name, int width, int height, float pitch, float distance)
    {
        if (Asked.TryGetValue(name, out var known))
            return known;

        var picture = Asked[name] = new Texture(width, height, name);
        if (!Gpu.IsPresent || Assets.Locate<MapPlan>($"battle/{map.SceneName}") is not { } source)
            return picture;

        // A map that has changed gets a new photograph.
        var stamp = Convert.ToHexStringLower(SHA256.HashData(source.ReadBytes()), 0, 4);
        var file = Path.Combine(Game.TempFolder, $"{Path.GetFileName(map.SceneName)}-{width}-{stamp}.png");
        Waiting.Enqueue(new Order(picture, file, pitch, distance, new(() => Task.Run(() => Prepare(source, file, picture.Size)))));
        if (working is not { Done: false })
            working = Routine.Start(FillInTurn());

        return picture;
    }

    static IEnumerator<Wait> FillInTurn()
    {
        while (Waiting.TryPeek(out var next))
        {
            if (next.Preparation.Value.IsCompleted)
                Fill(Waiting.Dequeue());

            yield return Wait.Frame;
        }
    }

    /// <summary>The kept photograph, or else the map with its meshes built. The map is a copy, so that they do not stay.</summary>
    static (Texture? Kept, MapPlan? Plan) Prepare(AssetFile source, string file, Vector2 size)
    {
        if (File.Exists(file) && Texture.Decode(File.ReadAllBytes(file)) is { } kept && kept.Size == size)
            return (kept, null);

        var plan = MapPlan.Read(source);
        plan.Prepare();
        return (null, plan);
    }

    static void Fill(Order order)
    {
        var (kept, plan) = order.Preparation.Value.Result;
        var photograph = kept ?? Photograph(plan!, order);
        photograph.Pixels.CopyTo(order.Picture.Pixels, 0);
        order.Picture.Apply();
        if (kept is null)
            Task.Run(() => Keep(photograph, order.File));
    }

    static void Keep(Texture photograph, string file)
    {
        var png = photograph.ToPng();
        Dispatcher.Post(() => SafeFile.TryWrite(file, png));
    }

    static Texture Photograph(MapPlan plan, Order order)
    {
        var studio = new Node(order.Picture.Name) { Layer = StudioLayer };
        studio.Add(new Scenery { Plan = plan, FogDensity = Scenery.UsualFogDensity * .8f });
        var view = plan.Marks.First(mark => mark.Name == "view");
        var camera = new Node("Camera", studio).Add(new Camera { Fov = 34, Layers = 1 << StudioLayer, Enabled = false });
        camera.Node.Angles = new Vector3(order.Pitch, 0, 0);
        camera.Node.Position = view.Place + Vector3.UnitY - camera.Node.Forward * order.Distance;

        var photograph = camera.Photograph(order.Picture.Width, order.Picture.Height);
        studio.DestroyNow();
        return photograph;
    }

    /// <param name="Preparation">Begins when its turn comes, so that one map is built at a time.</param>
    sealed record Order(Texture Picture, string File, float Pitch, float Distance, Lazy<Task<(Texture?, MapPlan?)>> Preparation);
}
