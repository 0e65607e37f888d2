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
        _equipmentModels =
            [.. ModelCenter.Inventory.AllEquipment.Where(item => item.EquipmentData.Rarity != (int)eEquipmentRarity.Basic)];
        var wanted = _equipmentModels.Find(item => item.Id == equipmentId);
        equipmentTypeTabController.SetTab(wanted is null or { EquipParts: eEquipParts.Weapon } ? 0 : 1, notify: false);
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
        var shown = ShowCards(0);
        categoryBar.ShowCategories(Type, category => shown.Exists(item => item.EquipmentData.EquipmentCategory == category));
        categoryBar.SetTab(0, notify: false);
        Select(wanted ?? shown.FirstOrDefault());
    }

    void Select(EquipmentModel? item)
    {
        selectedEquipmentModel = item;
        cards.Select(item);
        onSelectEquipment.Raise(item);
    }

    List<EquipmentModel> ShowCards(int category)
    {
        var shown = ItemCardList.Choose(_equipmentModels, Type, category);
        cards.Show(shown, (card, item) => card.SetData(item, isOwned: true));
        return shown;
    }
}
