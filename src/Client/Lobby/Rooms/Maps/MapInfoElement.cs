/*
 * Draws a map card in one of three states: an open map, a locked map with darkened picture and
 * reddened ground, or a free place without a map. Popups bind a list of BattleModeInfos to such
 * cards through Set, which derived cards extend by calling the base first.
 */
using MapRow = Brimzel.Design.Map;

/// <summary>A map as a popup lists it; without a map it is a place kept free.</summary>
public sealed record BattleModeInfos(MapRow? mapData, bool isAvailable = false, bool isNew = false);

/// <summary>The card of a map.</summary>
public class MapInfoElement : Component
{
    static readonly Color LockedTint = new(0.3f, 0.3f, 0.3f);
    static readonly Color LockedGround = new(1, 0.55f, 0.55f);

    public MapFacts facts = null!;
    public Sprite ground = null!;
    public Sprite underline = null!;
    public Node placeholder = null!;
    public Picture mapThumbnail = null!;
    public Node newMark = null!;
    public Node lockGroup = null!;

    public virtual void Set(BattleModeInfos entry)
    {
        (newMark.Active, lockGroup.Active) = (entry.isNew, !entry.isAvailable);
        facts.Node.Active = mapThumbnail.Node.Active = entry.mapData != null;
        placeholder.Active = entry.mapData == null;
        // A free place has isAvailable false by default, so the map is tested too; otherwise empty
        // cards would turn red.
        ground.Color = entry is { mapData: not null, isAvailable: false } ? LockedGround : Color.White;
        // Everything below reads the map. The picture and facts of a free place are hidden by now,
        // so their old content does not matter.
        if (entry.mapData is not { } map)
            return;

        (mapThumbnail.Texture, mapThumbnail.Color) = (MapPictures.Flag(map), entry.isAvailable ? Color.White : LockedTint);
        underline.Color = entry.isAvailable ? UiColors.Gold : UiColors.Enemy;
        facts.Show(map, entry.isAvailable);
    }
}
