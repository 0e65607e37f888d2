using MapRow = Brimzel.Design.Map;

namespace Client;

/// <summary>
/// Photographs of the maps, taken at their <c>@view</c> mark and kept on disk. A screen gets a clear picture at once, which fills
/// when a worker has read the file or, the first time, when the photograph has been taken.
/// </summary>
public static class MapPictures
{
    /// <summary>The folders of all that a photograph shows. After a change in any of them it is taken anew.</summary>
    static readonly string[] Ingredients = ["maps", "models", "effects", "shaders"];

    static readonly Dictionary<string, Texture> Asked = [];
    static readonly Queue<Order> Waiting = [];

    static MapPictures() => Game.OnReset(() =>
    {
        foreach (var picture in Asked.Values)
            picture.Dispose();

        Asked.Clear();
        Waiting.Clear();
    });

    public static bool AreAllFilled => Waiting.Count == 0;

    /// <summary>The background of the loading screen.</summary>
    public static Texture Thumbnail(MapRow map) => Ask(map, map.ThumbnailName, 1280, 720, pitch: 20, distance: 19);

    /// <summary>The picture on the map's card in the lobby.</summary>
    public static Texture Flag(MapRow map) => Ask(map, map.FlagName, 480, 270, pitch: 28, distance: 20);

    /// <summary>For a large picture that is no longer shown: it takes 8 MB, and is soon read from the disk again.</summary>
    public static void Forget(Texture? picture)
    {
        if (picture is not null && Asked.Remove(picture.Name))
            picture.Dispose();
    }

    static Texture Ask(MapRow map, string name, int width, int height, float pitch, float distance)
    {
        if (Asked.TryGetValue(name, out var known))
            return known;

        var picture = Asked[name] = new Texture(width, height, name);
        if (!Gpu.IsPresent || Assets.Locate<MapPlan>($"battle/{map.SceneName}") is not { } source)
            return picture;

        var folder = Path.Combine(Game.TempFolder, "maps", $"{Path.GetFileName(map.SceneName)}-{width}");
        Waiting.Enqueue(new Order(picture, source, folder, pitch, distance));
        if (Waiting.Count == 1)
            Routine.Start(FillInTurn());

        return picture;
    }

    /// <summary>One at a time, since a map that is being photographed takes much memory.</summary>
    static IEnumerator<Wait> FillInTurn()
    {
        for (; Waiting.TryPeek(out var next); Waiting.Dequeue())
            yield return Wait.For(Routine.Start(Fill(next)));
    }

    static IEnumerator<Wait> Fill(Order order)
    {
        var looking = Task.Run(() => LookUp(order));
        yield return Wait.For(looking);

        var (file, kept) = looking.Result;
        if (kept is not null)
        {
            order.Picture.Take(kept);
            yield break;
        }

        // The map is a copy of its own, so that its meshes do not stay.
        var reading = Task.Run(() => MapPlan.Read(order.Source));
        yield return Wait.For(reading);

        var view = reading.Result.Marks.First(mark => mark.Name == "view").Place + Vector3.UnitY;
        yield return Wait.For(new MapPhoto(reading.Result, view, order.Pitch, order.Distance).TakeInto(order.Picture));

        var encoding = Task.Run(order.Picture.ToPng);
        yield return Wait.For(encoding);

        Keep(file, encoding.Result);
    }

    /// <summary>The file in which a photograph of today's content belongs, and that photograph if it is there and whole.</summary>
    static (string File, Texture? Kept) LookUp(Order order)
    {
        var file = Path.Combine(order.Folder, $"{Assets.Stamp(Ingredients)}.png");
        try
        {
            var kept = File.Exists(file) ? Texture.Decode(File.ReadAllBytes(file)) : null;
            return (file, kept?.Size == order.Picture.Size ? kept : null);
        }
        catch (Exception failure) when (SafeFile.IsFileFailure(failure))
        {
            Log.Info($"The picture {order.Picture.Name} is taken anew: {failure.Message}");
            return (file, null);
        }
    }

    /// <summary>It takes the place of the photographs of older content. Its loss costs little, so nothing waits for the disk.</summary>
    static void Keep(string file, byte[] png)
    {
        try
        {
            foreach (var older in Directory.CreateDirectory(Path.GetDirectoryName(file)!).GetFiles())
                older.Delete();

            File.WriteAllBytes(file, png);
        }
        catch (Exception failure) when (SafeFile.IsFileFailure(failure))
        {
            Log.Warning($"Could not keep the picture of a map: {failure.Message}");
        }
    }

    /// <param name="Folder">Holds nothing but this picture.</param>
    sealed record Order(Texture Picture, AssetFile Source, string Folder, float Pitch, float Distance);
}
