using Tolvan;

namespace Client;

/// <summary>
/// Marks on the map's picture where the battle has its things of one kind. Its first child is the mark, and a child "nearest" of
/// that shows at the one nearest to the player's hero.
/// </summary>
public sealed class MapMarks : Component
{
    public eDungeonComponentType kind;

    List<Node>? marks;

    /// <summary>Those nearest to the player's hero come first.</summary>
    public IReadOnlyList<Node> Marks => marks ??= Make();

    protected override void OnCreate() => _ = Marks;

    List<Node> Make()
    {
        var template = Node.Children[0];
        template.Active = false;
        var hero = HeroManager.Instance?.MyHero?.Node.WorldPosition ?? default;
        var places = MapManager.Instance?.CurrentMapData is { } map
            ? DungeonComponentData.Instance.GetMapData(map.Id, kind).ConvertAll(row => new Vector3(row.PositionX, 0, row.PositionZ))
            : [];

        return [.. places.OrderBy(place => Vector3.DistanceSquared(place, hero)).Select((place, order) =>
        {
            var mark = template.CopyAtOrigin(Node);
            mark.Position = MinimapScale.Of(place, zoom: 1);
            mark.Find("nearest")?.Active = order == 0;
            mark.Active = true;
            return mark;
        })];
    }
}
