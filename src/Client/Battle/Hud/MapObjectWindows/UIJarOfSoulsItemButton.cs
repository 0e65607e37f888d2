using Tolvan;

/// <summary>One of the things in a jar of souls.</summary>
public sealed class UIJarOfSoulsItemButton : LootButton
{
    public void SetItem(GoodsInfo? item) => ShowLoot(item?.Type, item?.Id ?? 0, item?.Cnt ?? 0);
}
