/// <summary>The slots of the inventory. One is chosen as long as there is anything to choose.</summary>
public sealed class InventoryListController : View
{
    const int MIN_ELEMENT_COUNT = 16;
    const int None = -1;

    public Scroll scrollView = null!;
    public Grid grid = null!;

    List<InventoryItemElement> _elements = [];
    eInventoryCategory _currentCategory = eInventoryCategory.All;
    /// <summary>
    /// An index into _elements, not an item, so a redraw can put a different stack under the same
    /// choice.
    /// </summary>
    int selected = None;

    public Signal<InventoryItem?> onSelect { get; } = new();

    public Signal<InventoryItem> onDoubleClick { get; } = new();

    /// <summary>The coins of an event come and go with it.</summary>
    protected override ISignal[] Signals =>
    [
        ModelCenter.Inventory.ChangeInventory,
        .. ((MultiTimer?[])[Lobby.eventContentsTimer, Lobby.gachaBoardTimer, Lobby.marbleEventTimer])
            .OfType<MultiTimer>().Select(timer => timer.OnTimeEnd),
    ];

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    /// <summary>
    /// With the index forgotten, the next redraw finds nothing at None and chooses the first slot.
    /// </summary>
    public override void StartProcess() => WhenHidden(() => selected = None);

    /// <summary>
    /// The chosen index outlives a change of category: with slot 3 chosen, the new list tries slot
    /// 3, then 2, then 0.
    /// </summary>
    public void SetList(eInventoryCategory category)
    {
        _currentCategory = category;
        Redraw();
        scrollView.ResetPosition();
    }

    public void OnClickElement(InventoryItemElement slot)
    {
        if (slot.InventoryItem is not { } item)
            return;

        ModelCenter.Inventory.CheckInventoryItemState(item);
        // Drawn again after the check, so that the marks follow the state the item has now.
        slot.SetData(item);
        Select(_elements.IndexOf(slot));
    }

    public void OnDoubleClickElement(InventoryItemElement slot)
    {
        if (slot.InventoryItem is { } item)
            onDoubleClick.Raise(item);
    }

    protected override void Redraw()
    {
        var items = ModelCenter.Inventory.GetInvenItems(_currentCategory);
        // Counts the whole inventory, not the category: 5 matching items out of 40 give 40 slots,
        // 35 of them empty, because ElementAtOrDefault yields null past the end.
        var slots = Math.Max(MIN_ELEMENT_COUNT, ModelCenter.Inventory.InvenItems.Count);
        _elements = Lists.Bind(
            grid,
            Enumerable.Range(0, slots).Select(items.ElementAtOrDefault),
            (InventoryItemElement slot, InventoryItem? item) => slot.SetData(item));
        scrollView.Refresh();

        // The choice keeps its place. When that was the last item, it moves to the one before.
        Select(Holds(selected) ? selected : Holds(selected - 1) ? selected - 1 : Holds(0) ? 0 : None);
    }

    /// <summary>
    /// Also answers false for indexes outside the list, such as the -1 and -2 that Redraw asks
    /// about when nothing is chosen.
    /// </summary>
    bool Holds(int slot) => _elements.ElementAtOrDefault(slot)?.InventoryItem is not null;

    /// <summary>
    /// Raises onSelect even if the index is unchanged, so listeners get the item that lies there
    /// after a redraw, or null for None.
    /// </summary>
    void Select(int slot)
    {
        selected = slot;
        for (var i = 0; i < _elements.Count; i++)
            _elements[i].select.Active = i == slot;

        onSelect.Raise(_elements.ElementAtOrDefault(slot)?.InventoryItem);
    }
}
