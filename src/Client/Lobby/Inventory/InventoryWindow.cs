/// <summary>The inventory page: everything that is used up, where it was found, and the way to where it is spent.</summary>
public sealed class InventoryWindow : LobbyPage
{
    const string Vault = "sprites/stills/Inventory_Vault";
    const string EmptyVault = "sprites/stills/Inventory_None";

    public UITabController tabController = null!;
    public InventoryListController inventoryListController = null!;
    public InventoryItemDetailView inventoryItemDetailView = null!;
    public Picture vault = null!;

    /// <summary>
    /// Cast to and from the tab controller's index, so the order here has to match the order of its
    /// tabs.
    /// </summary>
    public enum eTab
    {
        All,
        SelectableReward,
        Etc,
    }

    public override void StartProcess()
    {
        Listen(inventoryListController.onSelect, OnSelect);
        Listen(inventoryListController.onDoubleClick, OnDoubleClick);
        // Using an item may have changed the stacks, so the list is brought up to date when that
        // screen closes.
        Listen(inventoryItemDetailView.onUsedItem, inventoryListController.UpdateUI);
        tabController.OnChange += OnChagedTab;
        // Comes last, so that the listeners above are in place for whatever the first tab sets
        // off.
        tabController.SetTab((int)eTab.All);
    }

    /// <summary>Everything counts as seen by then.</summary>
    public override void Close()
    {
        ModelCenter.Inventory.CheckAllInventoryItemState();
        base.Close();
    }

    void OnSelect(InventoryItem? item)
    {
        inventoryItemDetailView.SetData(item);
        // An empty category also ends up here with null, since the list then selects None.
        vault.Texture = Assets.Load<Texture>(item is null ? EmptyVault : Vault);
    }

    void OnDoubleClick(InventoryItem item)
    {
        // Fills the view first, so it shows the stack that was tapped even when UseItem leads
        // nowhere.
        inventoryItemDetailView.SetData(item);
        inventoryItemDetailView.UseItem(item);
    }

    void OnChagedTab(int currentTabIndex, bool notify)
    {
        // A change without notify leaves the list, its scroll position and its choice as they are.
        if (notify)
        {
            inventoryListController.SetList((eTab)currentTabIndex switch
            {
                eTab.SelectableReward => eInventoryCategory.SelectableReward,
                eTab.Etc => eInventoryCategory.Etc,
                _ => eInventoryCategory.All,
            });
        }
    }
}
