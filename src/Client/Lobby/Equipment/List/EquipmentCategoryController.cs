using Tolvan;

/// <summary>The categories of the items that the player has of one part, with what is new or can be improved in each.</summary>
public sealed class EquipmentCategoryController : CategoryBar
{
    List<int> newIds = [];

    public eEquipParts CurrentType { get; private set; }

    EquipmentListController List => Node.Up<EquipmentListController>()!;

    /// <summary>Shows the categories of a part, without choosing one.</summary>
    public void SetUpdateTab(eEquipParts type)
    {
        CurrentType = type;
        var items = ModelCenter.Inventory.GetEquipmentList(type) ?? [];
        ShowCategories(
            type == eEquipParts.Weapon ? eEquipType.Weapon : eEquipType.Armor,
            category => items.Exists(item => item.EquipmentData.EquipmentCategory == category));
        ResetGuideUI();
    }

    public void ResetGuideUI()
    {
        newIds = [.. ModelCenter.Guide.GetIndexList(eGuideType.Equipment) ?? []];
        ShowBadges();
    }

    protected override void OnShow()
    {
        OnChange += OnChangeCategoryTab;
        Listen(ModelCenter.Guide.OnRemove, _ => ShowBadges());
    }

    void OnChangeCategoryTab(int category, bool notify)
    {
        if (notify)
            List.FilterElementList(CurrentType, category, isInitSwitching: false);
    }

    // What is new stays marked until the bar is shown afresh, so that a badge does not vanish from under the finger.
    void ShowBadges()
    {
        var improvable = ModelCenter.Guide.GetUpgradeEquipmentIndexs();
        for (var category = 0; category < TabList.Count; category++)
        {
            var badge = ((EquipmentCategoryUITab)TabList[category]).badge;
            badge.Show(CountOf(newIds, category), CountOf(improvable, category));
        }
    }

    int CountOf(List<int> ids, int category) => ids.Count(id =>
        EquipmentData.Instance.GetData(id) is { } row && row.EquipParts == (int)CurrentType && row.EquipmentCategory == category);
}
