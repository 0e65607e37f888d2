/*
 * Keeps the level 1 row of each item type in a list and shows one of them between its two
 * neighbours. Showing the guide picks a random place, Step moves from there and a tap switches
 * between level 1 and the highest level. All three end in Redraw, which reads the index and the
 * level flag and sets the whole view from them.
 */
using PlayItemRow = Brimzel.Design.PlayItem;

namespace Client;

/// <summary>Lets a waiting player leaf through the items of battle; a tap on one shows it at its highest level.</summary>
public sealed class PlayItemGuide : Component
{
    const int IdsPerType = 100;

    public Button previous = null!;
    public Sprite previousIcon = null!;
    public Label previousName = null!;
    public Button next = null!;
    public Sprite nextIcon = null!;
    public Label nextName = null!;
    public Sprite itemIcon = null!;
    public Label itemName = null!;
    public Label itemDescription = null!;

    List<PlayItemRow> items = [];
    int index;
    bool showsTopLevel;

    /// <summary>
    /// The index is not clamped here: Redraw hides the button at either end of the list, and an
    /// index outside it hides the guide.
    /// </summary>
    public void Step(int places)
    {
        (index, showsTopLevel) = (index + places, false);
        Redraw();
    }

    public void OnClickItem()
    {
        showsTopLevel = !showsTopLevel;
        Redraw();
    }

    /// <summary>
    /// Types that have no level 1 row are dropped by OfType, so the list holds no nulls.
    /// </summary>
    protected override void OnCreate() => items =
    [
        .. Enum.GetValues<ePlayItemType>().Where(type => type is not (ePlayItemType.Dash or ePlayItemType.Max))
            .Select(type => RowOf((int)type, level: 1)).OfType<PlayItemRow>(),
    ];

    /// <summary>
    /// Subtracting the current index turns the relative step into a jump to the random place.
    /// </summary>
    protected override void OnShow() => Step(Rand.Range(0, items.Count - 1) - index);

    /// <summary>
    /// Type 3 at level 1 has the id 301.
    /// </summary>
    static PlayItemRow? RowOf(int type, int level) => PlayItemData.Instance.GetData(type * IdsPerType + level);

    static void DrawNeighbour(Button button, Sprite icon, Label name, PlayItemRow? item)
    {
        button.Node.Active = item != null;
        if (item != null)
            (icon.SpriteName, name.Text) = ($"PlayItem_{item.ItemType:D2}", GameTextManager.GetText(item.NameKey));
    }

    void Redraw()
    {
        if (items.ElementAtOrDefault(index) is not { } item)
        {
            Node.Active = false;
            return;
        }

        // Only the local row is swapped, and level 1 stays if there is no row for the highest
        // level.
        if (showsTopLevel)
            item = RowOf(item.ItemType, GameConfig.MaxPlayItemLevel) ?? item;

        itemIcon.SetPlayItemIcon(item);
        (itemName.Text, itemDescription.Text) = (GameTextManager.GetText(item.NameKey), PlayItemData.Instance.GetDescription(item));
        DrawNeighbour(previous, previousIcon, previousName, items.ElementAtOrDefault(index - 1));
        DrawNeighbour(next, nextIcon, nextName, items.ElementAtOrDefault(index + 1));
    }
}
