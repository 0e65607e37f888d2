/// <summary>A piece of armour in full, with its brand and what it does for its wearer.</summary>
public sealed class ArmorInfoController : ItemInfoController
{
    public Label brandNameLabel = null!;
    public Table armorEffectTable = null!;
    public Label armorEffectStatInfo_1 = null!;
    public Label armorEffectStatInfo_2 = null!;

    /// <summary>Only legends can carry a soul.</summary>
    public Node soulGroup = null!;
    public Node armorSoulEmpty = null!;
    public Node armorSoulActive = null!;
    public Sprite armorSoulIcon = null!;
    public Label armorSoulName = null!;
    public Label armorSoulDesc = null!;

    /// <summary>
    /// Runs again through ArmorInfoPopup.UpdateArmorSoul when a soul goes in or out, so it must set
    /// both states of the soul's place, not just switch things on. Item has to be armour, since
    /// ShowAbility takes its ArmorData as present.
    /// </summary>
    public override void UpdateUI()
    {
        base.UpdateUI();
        brandNameLabel.Text = EquipmentUtil.GetCategoryText(isGear: false, Item.EquipmentData.EquipmentCategory);
        ShowAbility(armorEffectStatInfo_1, ArmorData.ePassiveAbility.Type1);
        ShowAbility(armorEffectStatInfo_2, ArmorData.ePassiveAbility.Type2);
        // Has to follow both ShowAbility calls, as they decide which lines are visible.
        armorEffectTable.Reposition();

        // The group depends on the item being a legend, the two nodes on the soul's id: 0 shows
        // the empty one, 1 or more the active one.
        soulGroup.Active = EquipmentData.IsLegend(Item.EquipmentData);
        (armorSoulEmpty.Active, armorSoulActive.Active) = (Item.ArmorSoulId < 1, Item.ArmorSoulId > 0);
        if (ArmorSoulsData.Instance.GetData(Item.ArmorSoulId) is { } soul)
            ArmorSoulListElement.Describe(soul, armorSoulIcon, armorSoulName, armorSoulDesc);
    }

    /// <summary>
    /// An ability without text hides its label, so no blank line is left.
    /// </summary>
    void ShowAbility(Label label, ArmorData.ePassiveAbility ability)
    {
        label.Text = ArmorData.Instance.GetArmorPassiveAbliltyText(Item.ArmorData!, ability);
        label.Node.Active = label.Text.Length > 0;
    }
}
