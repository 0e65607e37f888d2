using Tolvan;

/// <summary>A stack of things that are used up: modules, coupons, paint, event coins, tickets.</summary>
public sealed class InventoryItem(InvenItemInfo info)
{
    public readonly eGoodsType goodsType = info.GoodsType;
    public readonly int referenceId = info.Id;
    public int count = info.Cnt;

    public readonly eInventoryCategory category =
        info.GoodsType == eGoodsType.SelectableReward ? eInventoryCategory.SelectableReward : eInventoryCategory.Etc;

    /// <summary>Whether the stack has appeared or grown since the player last looked.</summary>
    public eInventoryItemState state => ModelCenter.Inventory.InventoryItemStateDic.GetValueOrDefault(Type);

    internal InventoryModel.ItemType Type => new(goodsType, referenceId);
}
