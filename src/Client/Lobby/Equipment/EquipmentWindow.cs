using Brimzel.Character;
using Tolvan;

/// <summary>The equipment page: the hero on the stage, what they wear, and all that they could wear instead.</summary>
public sealed partial class EquipmentWindow : StagePage
{
    public EquipmentListController equipmentListController = null!;
    public SetBonus setBonus = null!;

    /// <summary>The four pieces that the hero wears.</summary>
    public Widget worn = null!;
    public LinkButton goDroneWindowbutton = null!;
    public Toggle hideSkinToggle = null!;
    public ColorChangeTool colorChangeTool = null!;
    public CostumeChangeTool costumeChangeTool = null!;
    public ExchangeXCoinPopup exchangeXCoinPopup = null!;
    public CostumeDetailPopup costumeDetailPopup = null!;

    static Hero? Hero => ModelCenter.Player.CurrentHero;

    /// <summary>The hero shows the armour that skins cover. So it is on this page, unless the player looks at the skins.</summary>
    public bool IsHideSkin
    {
        get;
        set
        {
            field = value;
            if (Lobby?.lobbyHeroController.hero is { IsAlive: true } hero)
                hero.HidesSkins = value;
        }
    } = true;

    public override void StartProcess()
    {
        IsHideSkin = true;
        hideSkinToggle.Set(true, notify: false);
        Node.All<LinkButton>().ForEach(button => button.Refresh());
        ChildPopupClose();
        ModelCenter.Player.SavePrevLevelExp();
        EndPreview();

        // However the page is left, also into a battle, nothing stays on that was only tried.
        WhenHidden(EndPreview);
        WhenHidden(() => IsHideSkin = false);
        if (Hero is { } hero)
            Listen(hero.ChangeEquippedEquipment, ChangeEquippedItem);

        Listen(equipmentListController.OnScrollViewMove, HideTools);
        Listen(equipmentListController.OnChangedCurrentEquipType, HideTools);
        Listen(equipmentListController.OnChangedCard, card => ShowTools(card.equipmentModel));
        ChangeEquippedItem(null);
    }

    /// <summary>The hero wears the player's own items again, in place of copies in a colour or costume that was only tried.</summary>
    public void EndPreview()
    {
        if (Hero is { } hero && Enum.GetValues<eEquipParts>().Any(part => IsTried(hero.ItemOn(part))))
            hero.ResetEquippedModel();
    }

    /// <summary>A tap on a card brings it to the middle; there a second tap explains the item, and a third ends that.</summary>
    public void OnClickEquipment(EquipmentElement element)
    {
        if (element.equipmentModel is not { } item || equipmentListController.Centred is not { } centred)
            return;

        if (centred != element)
            equipmentListController.CenterOn(element);
        else if (InfoPopup(item.EquipParts) is { IsShown: true } popup)
            popup.Close();
        else
            Lobby.OpenItemInfo(item, isUseController: true, isUseCompareView: true, isUseArmorSoulListController: true);
    }

    /// <summary>Lists the items of a part.</summary>
    /// <param name="part">Null for the one that is listed already, which then starts at the worn item.</param>
    public void OnClickEquipSlot(eEquipParts? part) => equipmentListController.SwitchingEquipmentCategory(
        part ?? equipmentListController.CurrentEquipmentType, isOnEnable: false, isInitSwitching: part == null);

    public void OpenUpgradePopup(EquipmentModel item, Action onClose)
    {
        EndPreview();
        Lobby.OpenEquipmentUpgradePopup(EquipmentUpgradePopup.ePopupMode.Normal, item, onClose: onClose);
    }

    public void OpenExchangeXCoinPopup(EquipmentModel item, Action onClose)
    {
        if (item.EquipmentData.XCoinRate > 0)
            exchangeXCoinPopup.Open(null, this, _ => onClose(), args: item);
        else
            onClose();
    }

    /// <summary>Shows one look of the weapon in full. The strip of all its looks stays beside it.</summary>
    public void OpenCostumeDetailPopup(int equipmentId, int costumeId)
    {
        if (!costumeDetailPopup.SetData(equipmentId, costumeId) || costumeDetailPopup.IsShown)
            return;

        costumeChangeTool.StayOn(costumeId);
        costumeDetailPopup.Open(null, this, _ => costumeChangeTool.StartDelayHide());
        costumeDetailPopup.onEquip.Set(() => costumeChangeTool.mainGroup.Active = false);
    }

    /// <summary>Shows all figures of the hero in place of the cards, or the cards again.</summary>
    public void OnClickFigures() => equipmentListController.SwitchingGroup(isEquipmentGroupOn: false);

    public void OnClickGoSkinWindowButton() => Lobby.GoSkinWindow();

    public void OnClickGoInventoryWindowButton() => Lobby.GoInventoryWindow();

    public void OnClickGoDroneWindowbutton() => Lobby.GoDroneWindow();

    public void OnClickTrainingButton() => PracticeGround.Ask(() =>
    {
        EndPreview();
        return ModelCenter.Hero.MakeCurrentMyHeroInfo()!;
    });

    public void OnChangeHideSkinToggle(bool isOn) => IsHideSkin = isOn;

    public void ChildPopupClose()
    {
        foreach (var part in (eEquipParts[])[eEquipParts.Weapon, eEquipParts.Head])
        {
            if (InfoPopup(part) is { IsShown: true } popup)
                popup.Close();
        }
    }

    static ItemInfoPopup? InfoPopup(eEquipParts part) =>
        Lobby.Links.Find<ItemInfoPopup>(part == eEquipParts.Weapon ? LobbyTarget.GearInfo : LobbyTarget.ArmorInfo);

    static bool IsTried(EquipmentModel? worn) =>
        worn != null && ModelCenter.Inventory.GetEquipmentModel(worn.EquipParts, worn.Id) != worn;

    void HideTools() => colorChangeTool.Node.Active = costumeChangeTool.Node.Active = false;

    /// <summary>Worn armour can be dyed, and the weapon in hand has its looks.</summary>
    void ShowTools(EquipmentModel? item)
    {
        HideTools();
        if (item == null || Hero is not { } hero || !hero.IsEquipped(item))
            return;

        if (item.EquipParts == eEquipParts.Weapon)
            costumeChangeTool.ShowFor(item);
        else
            colorChangeTool.SetData(hero.ItemOn(item.EquipParts)!);
    }

    void ChangeEquippedItem(eEquipParts? part)
    {
        if (part == equipmentListController.CurrentEquipmentType && !equipmentListController.IsMoving)
            ShowTools(equipmentListController.Centred?.equipmentModel);

        if (Hero is { } hero)
            setBonus.Show(hero);
    }
}
