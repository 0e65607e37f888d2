using MapRow = Brimzel.Design.Map;

namespace Client;

/// <summary>Photographs of the maps, taken at their <c>@view</c> mark the first time a screen asks.</summary>
public static class MapPictures
{
    /// <summary>No other camera draws this layer, so the map can stand for a moment in any scene.</summary>
    const int StudioLayer = 28;

    static readonly Dictionary<string, Texture> Taken = [];

    static MapPictures() => Game.OnReset(() =>
    {
        foreach (var picture in Taken.Values)
            picture.Dispose();

        Taken.Clear();
    });

    /// <summary>The background of the loading screen.</summary>
    public static Texture Thumbnail(MapRow map) => Take(map, map.ThumbnailName, 1280, 720, pitch: 20, distance: 19);

    /// <summary>The picture on the map's card in the lobby.</summary>
    public static Texture Flag(MapRow map) => Take(map, map.FlagName, 480, 270, pitch: 28, distance: 20);

    static Texture Take(MapRow map, string name, int width, int height, float pitch, float distance)
    {
        if (Taken.TryGetValue(name, out var known))
            return known;

        var studio = new Node(name) { Layer = StudioLayer };
        var scenery = studio.Add(new Scenery { Map = $"battle/{map.SceneName}", FogDensity = Scenery.UsualFogDensity * .8f });
        var view = scenery.Plan!.Marks.First(mark => mark.Name == "view");
        var camera = new Node("Camera", studio).Add(new Camera { Fov = 34, Layers = 1 << StudioLayer, Enabled = false });
        camera.Node.Angles = new Vector3(pitch, 0, 0);
        camera.Node.Position = view.Place + Vector3.UnitY - camera.Node.Forward * distance;

        var picture = camera.Photograph(width, height);
        picture.Name = name;
        studio.DestroyNow();
        return Taken[name] = picture;
    }
}
