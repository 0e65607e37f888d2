using MapRow = Brimzel.Design.Map;

/// <summary>A map as a popup lists it; without a map it is a place kept free.</summary>
public sealed record BattleModeInfos(MapRow? mapData, bool isAvailable = false, bool isNew = false);

/// <summary>The card of a map.</summary>
public sealed class MapInfoElement : Component
{
    static readonly Color LockedTint = new(0.3f, 0.3f, 0.3f);

    public MapFacts facts = null!;
    public Picture mapThumbnail = null!;
    public Node newMark = null!;
    public Node lockGroup = null!;

    public void Set(BattleModeInfos entry)
    {
        (newMark.Active, lockGroup.Active) = (entry.isNew, !entry.isAvailable);
        facts.Node.Active = mapThumbnail.Node.Active = entry.mapData != null;
        if (entry.mapData is not { } map)
            return;

        (mapThumbnail.Texture, mapThumbnail.Color) = (MapPictures.Flag(map), entry.isAvailable ? Color.White : LockedTint);
        facts.Show(map, entry.isAvailable);
    }
}
