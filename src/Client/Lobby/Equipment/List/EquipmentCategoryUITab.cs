/// <summary>One category's tab.</summary>
public sealed class EquipmentCategoryUITab : UITab
{
    public CountBadge badge = null!;
}
