/*
 * Keeps its own copy of a chest's contents and turns the player's choices into take requests.
 * SetChest fills the copy before OpenChestUI shows it; LoseItems then clears what other heroes
 * took, and Request clears what this player takes before it tells the server. An index in the
 * array is also the position sent to the server, so a taken item leaves null behind and the others
 * keep their places.
 */
using Brimzel.Map;
using Tolvan;
using TolvanBattle;

/// <summary>Lists what an opened chest holds; the player takes it piece by piece or, with the right drone, all at once.</summary>
public sealed class UIChestItemSelect : ItemSelectWindow
{
    public Node getAllButton = null!;
    public Node getAllButtonBottom = null!;

    short chestIndex;
    ChestItem?[] items = [];
    Action? onClose;

    protected override eBehaviourState? LootingState => eBehaviourState.SelectingChest;

    /// <summary>Takes in what the chest holds. Others may take from it until the window opens.</summary>
    public void SetChest(ChestItemListA chest) => (chestIndex, items) = (chest.ChestIndex, [.. chest.ChestItems ?? []]);

    public void OpenChestUI(Action? onClose)
    {
        this.onClose = onClose;
        Open();
        getAllButton.WorldPosition = GameSceneUIController.Instance.dPad.functionButton.uiRoot.WorldPosition;
        ShowGetAll();
    }

    /// <summary>
    /// Both steps are needed, because a change in the contents can also leave nothing for the
    /// get-all buttons to take.
    /// </summary>
    public void RefreshChestUI()
    {
        Redraw();
        ShowGetAll();
    }

    /// <summary>Another hero has taken things from that chest.</summary>
    public void LoseItems(short chestIndex, List<ChestItemTakeAInfo> takes)
    {
        if (chestIndex != this.chestIndex)
            return;

        foreach (var take in takes.Where(static take => take.Result == Result.OK))
            items[take.ChestItemPos] = null;

        RefreshChestUI();
        CloseWhenNothingIsLeft();
    }

    public bool IsEnableGetAll() => MyHero?.HasDroneAbility(eDroneAbility.GetAllChestItem) == true && AllTakes().Count > 0;

    public void OnGetAllClick()
    {
        if (!TakesChoices || AllTakes() is not { Count: > 0 } takes)
            return;

        StopWaiting();
        MyHero?.MyHeroActionDetect();
        Request(takes);
        CloseWhenNothingIsLeft();
    }

    public override void Closed()
    {
        base.Closed();
        // The field is emptied before the call, so the callback runs once per opening, even if it
        // leads back into Closed.
        var closed = onClose;
        onClose = null;
        closed?.Invoke();
    }

    protected override void Draw(ItemSelectButton button, int index) =>
        ((UIChestItemButton)button).SetItem(items.ElementAtOrDefault(index));

    protected override void Take(int index, ePlayItemPos slot) => Request([TakeOf(index, slot)]);

    protected override void OnOpened()
    {
        ShowGetAll();

        // An emptied chest can be opened again, but must not hold the hero.
        if (Array.TrueForAll(items, static item => item == null))
            Close();
    }

    protected override void OnClosing()
    {
        base.OnClosing();
        getAllButton.Active = getAllButtonBottom.Active = false;
        DungeonComponentManager.Instance?.GetChest(chestIndex)?.Close();
    }

    static ChestItemTakeQInfo TakeOf(int index, ePlayItemPos slot) =>
        new() { ChestItemPos = (sbyte)index, PlayItemSlot = (sbyte)slot };

    void ShowGetAll()
    {
        // The bottom button needs only a choice and something to take; the one over the pad also
        // waits for the Opened state, which is why OnOpened calls this again.
        getAllButtonBottom.Active = TakesChoices && IsEnableGetAll();
        getAllButton.Active = getAllButtonBottom.Active && CurrentState == eState.Opened;
    }

    void Request(List<ChestItemTakeQInfo> takes)
    {
        // The places are emptied without waiting for the answer, so a later AllTakes no longer
        // offers them.
        takes.ForEach(take => items[take.ChestItemPos] = null);
        RefreshChestUI();
        Net.SendChestItemTake(chestIndex, takes);
    }

    /// <summary>All that can be taken without a question, and without one play item replacing another.</summary>
    List<ChestItemTakeQInfo> AllTakes()
    {
        List<ChestItemTakeQInfo> takes = [];
        // Maps the kind of a play item to the slot given to it in this batch, since the hero's
        // slots still look empty until the server answers. With both slots free, items of kinds 5
        // and 7 get PlayItem1 and PlayItem2; a third kind gets null from SlotFor and stays in the
        // chest. A second item of kind 5 is stopped by TryAdd.
        Dictionary<int, ePlayItemPos> promised = [];
        foreach (var (index, item) in items.Index())
        {
            if (item?.Category is eGoodsType.Credit or eGoodsType.Orb or eGoodsType.Free_FinalStageGatePass)
            {
                takes.Add(TakeOf(index, ePlayItemPos.None));
            }
            else if (item?.Category == eGoodsType.PlayItem
                && PlayItemData.Instance.GetData(item.Id) is { } row
                && !PlayItemSlotChooser.HoldsAsGood(row)
                && PlayItemSlotChooser.SlotFor(row, [.. promised.Values]) is { } slot
                && promised.TryAdd(row.ItemType, slot))
            {
                takes.Add(TakeOf(index, slot));
            }
        }

        return takes;
    }
}
