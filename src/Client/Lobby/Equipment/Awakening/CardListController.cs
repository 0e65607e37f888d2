using Brimzel.Character;
using Tolvan;

namespace Brimzel.UI.AwakeningUI;

/// <summary>The player's items that can be awakened, by kind and category.</summary>
public sealed class CardListController : Component
{
    public UITabController equipmentTypeTabController = null!;
    public CategoryBar categoryBar = null!;
    public ItemCardList cards = null!;

    List<EquipmentModel> _equipmentModels = [];

    public EquipmentModel? selectedEquipmentModel { get; private set; }

    /// <summary>None where there is nothing to choose.</summary>
    public Signal<EquipmentModel?> onSelectEquipment { get; } = new();

    eEquipType Type => equipmentTypeTabController.CurrentTabIndex == 0 ? eEquipType.Weapon : eEquipType.Armor;

    /// <summary>Lists the items as they are now. One that is won later joins them at the next visit.</summary>
    /// <param name="equipmentId">The item to begin with; without it, the first.</param>
    public void Initialize(int equipmentId)
    {
        var inventory = ModelCenter.Inventory;
        _equipmentModels = [.. inventory.HeadList, .. inventory.BodyList, .. inventory.CapeList, .. inventory.GearList];
        _equipmentModels.RemoveAll(item => item.EquipmentData.Rarity == (int)eEquipmentRarity.Basic);

        var wanted = _equipmentModels.Find(item => item.Id == equipmentId);
        equipmentTypeTabController.SetTab(wanted is null || IsWeapon(wanted) ? 0 : 1, notify: false);
        ShowType(wanted);
    }

    public void OnClickCard(ItemCard card) => Select(card.EquipmentModel);

    /// <summary>The chosen item may have changed since its card was drawn.</summary>
    public void ResetTargetCard()
    {
        if (cards.Cards.Find(card => card.EquipmentModel == selectedEquipmentModel) is { } card)
            card.SetData(card.EquipmentModel, isOwned: true);

        onSelectEquipment.Raise(selectedEquipmentModel);
    }

    protected override void OnShow()
    {
        equipmentTypeTabController.OnChange += OnChangeTab;
        categoryBar.OnChange += OnChangedCategory;
    }

    protected override void OnHide()
    {
        equipmentTypeTabController.OnChange -= OnChangeTab;
        categoryBar.OnChange -= OnChangedCategory;
    }

    static bool IsWeapon(EquipmentModel item) => item.EquipParts == eEquipParts.Weapon;

    void OnChangeTab(int index, bool notify)
    {
        if (notify)
            ShowType(null);
    }

    /// <summary>The choice stays, even when its card is not among those that are left.</summary>
    void OnChangedCategory(int category, bool notify)
    {
        if (notify)
            ShowCards(category);
    }

    void ShowType(EquipmentModel? wanted)
    {
        categoryBar.ShowCategories(Type, category =>
            _equipmentModels.Exists(item => IsOfType(item) && item.EquipmentData.EquipmentCategory == category));
        categoryBar.SetTab(0, notify: false);
        var shown = ShowCards(0);
        Select(wanted ?? shown.FirstOrDefault());
    }

    bool IsOfType(EquipmentModel item) => IsWeapon(item) == (Type == eEquipType.Weapon);

    void Select(EquipmentModel? item)
    {
        selectedEquipmentModel = item;
        cards.Select(item);
        onSelectEquipment.Raise(item);
    }

    List<EquipmentModel> ShowCards(int category)
    {
        List<EquipmentModel> shown = [.. _equipmentModels
            .Where(item => IsOfType(item) && (category == 0 || item.EquipmentData.EquipmentCategory == category))
            .OrderByDescending(item => item.EquipmentData.Rarity)
            .ThenBy(item => item.EquipmentData.Order)
            .ThenBy(item => item.Id)];
        cards.Show(shown, (card, item) => card.SetData(item, isOwned: true));
        return shown;
    }
}
