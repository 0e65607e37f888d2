using Tolvan;
using TolvanGame;

// The stacks of items, and the marks of those that the player has not looked at.
public partial class InventoryModel
{
    const string INVENTORY_ITEM_STATE_LIST_NAME = "InventoryItemState";

    /// <summary>The events whose coins are shown, in the order in which they head the list.</summary>
    static readonly eEventContentChangeType[] CoinEvents =
        [eEventContentChangeType.MarbleEventDate, eEventContentChangeType.GachaBoardEvent, eEventContentChangeType.EventPage];

    public Signal ChangeInventory { get; } = new();

    /// <summary>By category, then by id.</summary>
    public List<InventoryItem> InvenItems { get; } = [];

    /// <summary>The mark of a used-up item stays until the inventory is closed.</summary>
    public Dictionary<ItemType, eInventoryItemState> InventoryItemStateDic { get; } = [];

    /// <summary>What the inventory shows: the coins of the running events first, and none of the others.</summary>
    public List<InventoryItem> GetInvenItems(eInventoryCategory category)
    {
        var coins = CoinEvents.Select(type => EventContentsChangeData.Instance.GetCurrentDataByType(type))
            .Select(running => running is null ? null : GetInvenItem(eGoodsType.EventCoin, running.ReferenceValue2))
            .OfType<InventoryItem>();
        var others = InvenItems.Where(item => item.goodsType != eGoodsType.EventCoin);
        return [.. coins.Union(others).Where(item => category == eInventoryCategory.All || item.category == category)];
    }

    public InventoryItem? GetInvenItem(eGoodsType goodsType, int referenceId = 0) =>
        InvenItems.Find(item => item.goodsType == goodsType && item.referenceId == referenceId);

    /// <summary>0 for what the player does not have.</summary>
    public int CountOf(eGoodsType goodsType, int referenceId = 0) => GetInvenItem(goodsType, referenceId)?.count ?? 0;

    public void SetInvenItemList(InvenItemListRes res)
    {
        InventoryItemStateDic.Clear();
        foreach (var mark in StoredObject.ReadList<StoredMark>(INVENTORY_ITEM_STATE_LIST_NAME))
            InventoryItemStateDic[new ItemType(mark.GoodsType, mark.ReferenceId)] = mark.State;

        InvenItems.Clear();
        InvenItems.AddRange((res.InvenItems ?? []).Select(info => new InventoryItem(info)));
        SortInventoryItemList();
        ChangeInventory.Raise();
    }

    public void AddInventoryItem(eGoodsType goodsType, int referenceId, int count)
    {
        var type = new ItemType(goodsType, referenceId);
        if (GetInvenItem(goodsType, referenceId) is { } held)
        {
            held.count += count;
            InventoryItemStateDic.TryAdd(type, eInventoryItemState.Update);
        }
        else
        {
            InvenItems.Add(new InventoryItem(new InvenItemInfo { GoodsType = goodsType, Id = referenceId, Cnt = count }));
            InventoryItemStateDic[type] = eInventoryItemState.New;
        }

        SortInventoryItemList();
        SaveMarks();
        ChangeInventory.Raise();
    }

    public void UseInventoryItem(eGoodsType type, int referenceId, int useCount)
    {
        if (GetInvenItem(type, referenceId) is { } item)
            SetInventoryItem(type, item.count - useCount, referenceId);
    }

    public bool RemoveInventoryItem(eGoodsType goodsType, int referenceId)
    {
        var wasHeld = GetInvenItem(goodsType, referenceId) is { } item && InvenItems.Remove(item);
        ChangeInventory.Raise();
        return wasHeld;
    }

    /// <summary>Takes the server's count of a held item; none is made.</summary>
    public void SetInventoryItem(eGoodsType type, int count, int referenceId = 0)
    {
        if (GetInvenItem(type, referenceId) is { } item)
        {
            item.count = count;
            if (count < 1)
                RemoveInventoryItem(type, referenceId);
        }

        ChangeInventory.Raise();
    }

    public void SortInventoryItemList() => InvenItems.SortStably(item => (item.category, item.referenceId));

    /// <summary>The player has looked at this item.</summary>
    public void CheckInventoryItemState(InventoryItem item)
    {
        InventoryItemStateDic.Remove(item.Type);
        SaveMarks();
    }

    public void CheckAllInventoryItemState()
    {
        InventoryItemStateDic.Clear();
        SaveMarks();
    }

    public void RequestSelectableRewardItemUse(
        int selectableRewardId, List<SelectableRewardItemUseReqUnit> rewardIdCnts, Action<bool>? onFinished) =>
        ModelRequest.Ask(
            new SelectableRewardItemUseReq { Id = selectableRewardId, RewardIdCnts = rewardIdCnts }, Waiting.Spinner, onFinished);

    public void RequestSelectableRewardItemUse(
        int selectableRewardId, SelectableRewardItemUseReqUnit rewardIdCnt, Action<bool>? onFinished) =>
        RequestSelectableRewardItemUse(selectableRewardId, [rewardIdCnt], onFinished);

    void SaveMarks()
    {
        var marks = InventoryItemStateDic.Select(mark => new StoredMark(mark.Key.goodsType, mark.Key.referenceId, mark.Value));
        Utils.Save(INVENTORY_ITEM_STATE_LIST_NAME, marks.ToList());
        ModelCenter.Guide.CheckInventory();
    }

    /// <summary>What tells one stack of items from another.</summary>
    public readonly record struct ItemType(eGoodsType goodsType, int referenceId);

    sealed record StoredMark(eGoodsType GoodsType, int ReferenceId, eInventoryItemState State);
}
