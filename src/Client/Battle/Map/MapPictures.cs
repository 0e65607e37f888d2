using MapRow = Brimzel.Design.Map;

namespace Client;

/// <summary>The photographs of the maps.</summary>
public static class MapPictures
{
    const string Folder = "maps/pictures/";

    /// <summary>The background of the loading screen.</summary>
    public static Texture? Thumbnail(MapRow map) => Assets.Load<Texture>(Folder + map.ThumbnailName);

    /// <summary>The picture on the map's card in the lobby.</summary>
    public static Texture? Flag(MapRow map) => Assets.Load<Texture>(Folder + map.FlagName);
}
