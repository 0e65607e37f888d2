using Brimzel.Design;
using Tolvan;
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
        descriptionScroll.ResetPosition();
        InventoryItemElement.ShowPicture(item, thumbnail, costumeThumbnail);
        useButton.Active = HasUse(item);
    }

    public void OnClickUseButton() => UseItem(_inventoryItem);

    public void UseItem(InventoryItem? item)
    {
        if (item is not { count: > 0 })
            return;

        switch (item.goodsType)
        {
            case eGoodsType.AwakeningModuleArmor or eGoodsType.AwakeningModuleGear
                or eGoodsType.AwakeningModuleLegend or eGoodsType.AbilityChangeModule:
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
            case eGoodsType.EventCoin when item.referenceId is GameConfig.ARENACOIN1 or GameConfig.ARENACOIN2 or GameConfig.ARENACOIN3:
                Lobby.OpenArenaShopWindow(onUsedItem.Raise);
                break;
            case eGoodsType.EventCoin or eGoodsType.GachaBoardCoin when WayToEvent(item) is { } go:
                Popups.Confirm(inventory_goToEventPage_question, go, popup_title_info);
                break;
        }
    }

    static bool IsCoinOf(eEventContentChangeType kind, InventoryItem item) =>
        EventContentsChangeData.Instance.GetCurrentDataByType(kind)?.ReferenceValue2 == item.referenceId;

    static Action? WayToEvent(InventoryItem coin)
    {
        if (coin.goodsType == eGoodsType.GachaBoardCoin)
            return GoToBoard;
        if (IsCoinOf(eEventContentChangeType.EventPage, coin))
            return () => Lobby.GoEventPageWindow();
        if (IsCoinOf(eEventContentChangeType.GachaBoardEvent, coin))
            return GoToBoard;

        return IsCoinOf(eEventContentChangeType.MarbleEventDate, coin) ? GoToDice : null;

        static void GoToBoard()
        {
            if (LobbySceneUIController.IsUseGachaBoardPage())
                Lobby.GoGachaBoardWindow();
        }

        static void GoToDice()
        {
            if (ModelCenter.MarbleModel.IsMarbleEvent())
                Lobby.GoMarbleWindow();
        }
    }

    static bool HasUse(InventoryItem item) => item.goodsType switch
    {
        eGoodsType.AwakeningModuleArmor or eGoodsType.AwakeningModuleGear or eGoodsType.AwakeningModuleLegend
            or eGoodsType.AbilityChangeModule or eGoodsType.FreeGachaCoupon or eGoodsType.Paint or eGoodsType.SkinCoupon => true,
        eGoodsType.SelectableReward => item.count > 0 && SelectableRewardData.Instance.GetData(item.referenceId) is not null,
        eGoodsType.EquipCostume => GearCostumeData.Instance.GetData(item.referenceId) is not null,
        eGoodsType.EventCoin when IsCoinOf(eEventContentChangeType.EventPage, item) => LobbySceneUIController.IsUseEventPage(),
        eGoodsType.EventCoin => IsCoinOf(eEventContentChangeType.GachaBoardEvent, item) && LobbySceneUIController.IsUseGachaBoardPage(),
        eGoodsType.GachaBoardCoin => LobbySceneUIController.IsUseGachaBoardPage(),
        _ => false,
    };

    static string DescriptionOf(InventoryItem item) => item.goodsType switch
    {
        eGoodsType.SelectableReward => TextOf(RewardOf(item)?.InventoryDescriptionKey),
        eGoodsType.AwakeningModuleArmor or eGoodsType.AwakeningModuleGear or eGoodsType.AwakeningModuleLegend =>
            GameTextManager.GetText(awakening_module_inventory_help),
        eGoodsType.AbilityChangeModule => GameTextManager.GetText(ability_change_module_inventory_help),
        eGoodsType.FreeGachaCoupon => GameTextManager.GetText(inventory_item_freeGachaCoupon_desc),
        eGoodsType.Paint => GameTextManager.GetText(inventory_item_paint_desc),
        eGoodsType.SkinCoupon => GameTextManager.GetText(inventory_item_skincoupon_des),
        eGoodsType.EventCoin or eGoodsType.GachaBoardCoin =>
            TextOf(EventCoinData.Instance.GetData(item.referenceId)?.DescriptionKey ?? $"eventCoin_desc_{item.referenceId}"),
        eGoodsType.EquipCostume when GearCostumeData.Instance.GetData(item.referenceId) is { } costume =>
            GameTextManager.GetText(inventory_costumeTicket_des, GameTextManager.GetText(costume.NameKey)),
        _ => "",
    };

    /// <summary>Where such a thing is found, as far as its reward says so.</summary>
    static string PlacesOf(InventoryItem item)
    {
        var places = RewardOf(item) is { } reward
            ? ((string[])[reward.GetPlaceInfo1, reward.GetPlaceInfo2, reward.GetPlaceInfo3]).Select(TextOf).Where(place => place != "").ToList()
            : [];
        return places.Count == 0 ? "" : $"[00FF00]\n\n[{GameTextManager.GetText(event_accquire_place)}] {string.Join(", ", places)}[-]";
    }

    static Reward? RewardOf(InventoryItem item) => RewardData.Instance.GetData(item.goodsType, item.referenceId);

    static string TextOf(string? key) => key is null or "" or "none" ? "" : GameTextManager.GetText(key);
}
