/*
 * Shows the chosen inventory stack in full and sends the player to the screen where it is spent.
 * SetData fills labels and pictures and lets HasUse decide whether the button appears; UseItem,
 * reached from the button or called directly with a stack, picks the destination by goods type.
 * The two decide separately, so a goods type has to be handled in both for its button to show and
 * to lead somewhere. Coins are matched to running events by IsCoinOf, which both paths share.
 * onUsedItem is raised only through the callbacks handed to the reward popup, the shop and the
 * arena shop.
 */
using Brimzel.Design;
using Tolvan;
using static GameTextManager;
using static GameTextTag;

/// <summary>The chosen item of the inventory in full, with the button that leads to where it is spent.</summary>
public sealed class InventoryItemDetailView : Component
{
    public Node mainGroup = null!;
    public Node emptyGroup = null!;
    public Label nameLabel = null!;
    public Sprite thumbnail = null!;
    public Sprite costumeThumbnail = null!;
    public Label countLabel = null!;
    public Scroll descriptionScroll = null!;
    public Label description = null!;
    public Node useButton = null!;

    /// <summary>
    /// The stack last given to SetData, kept for the button; null while nothing is chosen, in which
    /// case UseItem returns at once.
    /// </summary>
    InventoryItem? _inventoryItem;

    /// <summary>The screen in which an item is used has closed again.</summary>
    public Signal onUsedItem { get; } = new();

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    /// <param name="item">None when nothing is chosen.</param>
    public void SetData(InventoryItem? item)
    {
        _inventoryItem = item;
        (mainGroup.Active, emptyGroup.Active) = (item is not null, item is null);
        if (item is null)
            return;

        nameLabel.Text = Utils.GetGoodsName(item.goodsType, item.referenceId);
        countLabel.Text = $"x{item.count}";
        description.Text = $"[C1D0E7]{DescriptionOf(item)}[-]{PlacesOf(item)}";
        // Without this, a long text that was scrolled down would leave the next item's text
        // scrolled too.
        descriptionScroll.ResetPosition();
        InventoryItemElement.ShowPicture(item, thumbnail, costumeThumbnail);
        useButton.Active = HasUse(item);
    }

    public void OnClickUseButton() => UseItem(_inventoryItem);

    public void UseItem(InventoryItem? item)
    {
        // One pattern turns away null as well as a count of zero or less.
        if (item is not { count: > 0 })
            return;

        switch (item.goodsType)
        {
            // Stands first, so a type that IsModule accepts does not reach the cases below.
            case var type when type.IsModule():
                Lobby.GoAwakeningWindow(equipmentId: 0);
                break;
            case eGoodsType.SelectableReward:
                Lobby.OpenSelectableRewardPopup(item, onClose: onUsedItem.Raise);
                break;
            case eGoodsType.FreeGachaCoupon:
                Popups.Confirm(
                    inventory_goToShop_question, () => Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Gacha, onUsedItem.Raise));
                break;
            case eGoodsType.Paint:
                Popups.Confirm(inventory_goToCharacter_question, () => Lobby.GoEquipmentWindow());
                break;
            case eGoodsType.SkinCoupon:
                Popups.Confirm(inventory_goToSkin_question, () => Lobby.GoSkinWindow());
                break;
            case eGoodsType.EquipCostume:
                Lobby.GoEquipmentWindow();
                break;
            // Has to precede the general EventCoin case: these three reference ids go to the arena
            // shop without a question, the other coins fall through to WayToEvent. If that returns
            // null, no case matches and nothing happens.
            case eGoodsType.EventCoin when item.referenceId is GameConfig.ARENACOIN1 or GameConfig.ARENACOIN2 or GameConfig.ARENACOIN3:
                Lobby.OpenArenaShopWindow(onUsedItem.Raise);
                break;
            case eGoodsType.EventCoin or eGoodsType.GachaBoardCoin when WayToEvent(item) is { } go:
                Popups.Confirm(inventory_goToEventPage_question, go, popup_title_info);
                break;
        }
    }

    /// <summary>
    /// Without current data for the kind the left side is null, which equals no id, so the answer
    /// is false.
    /// </summary>
    static bool IsCoinOf(eEventContentChangeType kind, InventoryItem item) =>
        EventContentsChangeData.Instance.GetCurrentDataByType(kind)?.ReferenceValue2 == item.referenceId;

    /// <summary>
    /// The first match wins: a coin named by both the event page and the board event leads to the
    /// event page. Null means that no current event takes the coin.
    /// </summary>
    static Action? WayToEvent(InventoryItem coin)
    {
        // Matched by type alone; the reference id plays no part, so this coin gets an action
        // whatever events are current.
        if (coin.goodsType == eGoodsType.GachaBoardCoin)
            return GoToBoard;
        if (IsCoinOf(eEventContentChangeType.EventPage, coin))
            return () => Lobby.GoEventPageWindow();
        if (IsCoinOf(eEventContentChangeType.GachaBoardEvent, coin))
            return GoToBoard;

        return IsCoinOf(eEventContentChangeType.MarbleEventDate, coin) ? GoToDice : null;

        static void GoToBoard()
        {
            // Asked when the action runs, not when it is handed out, because the question may stay
            // open while the event ends.
            if (LobbySceneUIController.IsUseGachaBoardPage())
                Lobby.GoGachaBoardWindow();
        }

        static void GoToDice()
        {
            if (ModelCenter.MarbleModel.IsMarbleEvent())
                Lobby.GoMarbleWindow();
        }
    }

    /// <summary>
    /// Governs the button only. Types that depend on data need their row to exist, and coins need a
    /// current event or a board page in use, so the answer can change while the stack stays the
    /// same.
    /// </summary>
    static bool HasUse(InventoryItem item) => item.goodsType switch
    {
        eGoodsType.FreeGachaCoupon or eGoodsType.Paint or eGoodsType.SkinCoupon => true,
        eGoodsType.SelectableReward => item.count > 0 && SelectableRewardData.Instance.GetData(item.referenceId) is not null,
        eGoodsType.EquipCostume => GearCostumeData.Instance.GetData(item.referenceId) is not null,
        eGoodsType.EventCoin => IsCoinOf(eEventContentChangeType.EventPage, item)
            || IsCoinOf(eEventContentChangeType.MarbleEventDate, item)
            || (IsCoinOf(eEventContentChangeType.GachaBoardEvent, item) && LobbySceneUIController.IsUseGachaBoardPage()),
        eGoodsType.GachaBoardCoin => LobbySceneUIController.IsUseGachaBoardPage(),
        var type => type.IsModule(),
    };

    /// <summary>
    /// AbilityChangeModule stands before the IsModule arm so that its own text wins. A coin whose
    /// row or DescriptionKey is null falls back to a key built from its id: reference id 7 asks for
    /// eventCoin_desc_7.
    /// </summary>
    static string DescriptionOf(InventoryItem item) => item.goodsType switch
    {
        eGoodsType.SelectableReward => GetOptional(RewardOf(item)?.InventoryDescriptionKey),
        eGoodsType.AbilityChangeModule => GetText(ability_change_module_inventory_help),
        var type when type.IsModule() => GetText(awakening_module_inventory_help),
        eGoodsType.FreeGachaCoupon => GetText(inventory_item_freeGachaCoupon_desc),
        eGoodsType.Paint => GetText(inventory_item_paint_desc),
        eGoodsType.SkinCoupon => GetText(inventory_item_skincoupon_des),
        eGoodsType.EventCoin or eGoodsType.GachaBoardCoin =>
            GetOptional(EventCoinData.Instance.GetData(item.referenceId)?.DescriptionKey ?? $"eventCoin_desc_{item.referenceId}"),
        eGoodsType.EquipCostume when GearCostumeData.Instance.GetData(item.referenceId) is { } costume =>
            GetText(inventory_costumeTicket_des, GetText(costume.NameKey)),
        _ => "",
    };

    /// <summary>Where such a thing is found, as far as its reward says so.</summary>
    static string PlacesOf(InventoryItem item)
    {
        if (RewardOf(item) is not { } reward)
            return "";

        string[] keys = [reward.GetPlaceInfo1, reward.GetPlaceInfo2, reward.GetPlaceInfo3];
        // Empty texts are dropped before joining: "Shop", "" and "Arena" become "Shop, Arena". If
        // all are empty, the heading and its blank lines are left out as well.
        var places = string.Join(", ", keys.Select(key => GetOptional(key)).Where(place => place.Length > 0));
        return places.Length > 0 ? $"[00FF00]\n\n[{GetText(event_accquire_place)}] {places}[-]" : "";
    }

    static Reward? RewardOf(InventoryItem item) => RewardData.Instance.GetData(item.goodsType, item.referenceId);
}
