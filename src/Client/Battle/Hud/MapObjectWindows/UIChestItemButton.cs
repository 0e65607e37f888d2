using Tolvan;

/// <summary>One of the things in a chest.</summary>
public sealed class UIChestItemButton : LootButton
{
    public void SetItem(ChestItem? item) => ShowLoot(item?.Category, item?.Id ?? 0, item?.Amount ?? 0);
}
