/// <summary>A weapon in full, with a button for each of its blows and for its skill.</summary>
public sealed class GearInfoController : ItemInfoController
{
    public Label equipmentExpertness = null!;
    public ComboButton[] comboButtons = null!;
    public Grid buttonGrid = null!;
    public AttackInfoPopup attackinfoPopup = null!;

    public override void UpdateUI()
    {
        base.UpdateUI();
        var expertness = TrainingCourseData.Instance.GetData(Item.EquipmentData.TrainingCourse, Math.Max(1, Level))?.Expertness ?? 1;
        (equipmentExpertness.Text, equipmentExpertness.Color) = Mastery.Of(expertness);

        SkillSetData.Instance.MakeSkillSet(Item.GearData!.SkillSetIndex, Item.Awakening != eEquipmentAwakening.None, out var skills);
        for (var i = 0; i < comboButtons.Length; i++)
            comboButtons[i].Set(i, skills?[i < ComboButton.Blows ? i : SkillSetData.FirstSpecialSkill]);

        buttonGrid.Reposition();
        if (attackinfoPopup.IsShown)
            attackinfoPopup.Show(Item, Level);

        ShowLights();
    }

    /// <summary>Explains a blow; a second tap on it shows the figures again.</summary>
    public void OnClickCombo(ComboButton button)
    {
        Ui.EndDoubleClick();
        if (attackinfoPopup.IsShown && attackinfoPopup.Skill == button.Skill)
        {
            attackinfoPopup.Node.Active = false;
        }
        else
        {
            attackinfoPopup.Skill = button.Skill!;
            attackinfoPopup.Show(Item, Level);
        }

        foreach (var other in comboButtons)
            other.selectSprite.Active = attackinfoPopup.IsShown && other == button;

        ShowLights();
    }

    protected override void OnHide()
    {
        attackinfoPopup.Node.Active = false;
        foreach (var button in comboButtons)
            button.selectSprite.Active = false;
    }

    /// <summary>The lights of an awakened weapon rest while one of its blows is explained.</summary>
    void ShowLights() => ItemLooks.ShowAwakening(
        attackinfoPopup.IsShown ? eEquipmentAwakening.None : Item.Awakening, fx_Normal_Awakening, fx_Super_Awakening);
}
