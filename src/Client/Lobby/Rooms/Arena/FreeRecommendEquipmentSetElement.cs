/// <summary>The button of one armour set.</summary>
public sealed class FreeRecommendEquipmentSetElement : Component
{
    public int arenaArmorSetId;
    public Label setName = null!;
    public Sprite setSign = null!;
    public Node selectObject = null!;

    protected override void OnCreate()
    {
        // An id without a row leaves the name and sign as they were.
        if (ArenaArmorSetData.Instance.GetData(arenaArmorSetId) is not { } set)
            return;

        // The first piece speaks for the whole set. If its equipment row is missing, category 0 is
        // asked for.
        setName.Text = EquipmentUtil.GetCategoryText(isGear: false, EquipmentData.Instance.GetData(set.EquipmentId1)?.EquipmentCategory ?? 0);
        setSign.SpriteName = EquipmentUtil.GetBrandIconSpriteName(set.EquipmentId1);
    }
}
