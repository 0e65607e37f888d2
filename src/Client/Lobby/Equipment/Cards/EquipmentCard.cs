/*
 * Draws one item on a card, or whatever a screen writes through the setters. SetEquipmentModel
 * stores the item, looks up its special skill and calls UpdateUI, which redraws nearly every part
 * from the item's present state. The card does not follow changes to the item, so a caller has to
 * redraw after one; only the worn mark follows the hero by itself, through OnShow. Setters for
 * parts that UpdateUI also writes hold only until the next redraw.
 */
using Brimzel.Character;
using Brimzel.Design;
using static GameTextTag;

/// <summary>A weapon or a piece of armour as a card: what it is, how good, how far it has come, and what can be done with it.</summary>
/// <remarks>Screens that show something else in the same form, such as the shop, use its setters without an item.</remarks>
public sealed class EquipmentCard : Component
{
    /// <summary>Off, the card never shows that an item is new, worn or ready for its next level.</summary>
    public bool isUseMarkUI = true;
    /// <summary>
    /// Fills the points bar while points are lacking; the other colour takes over once there are
    /// enough.
    /// </summary>
    public Color materialColor_normal = UiColors.Jade;
    public Color materialColor_over = UiColors.Gold;

    public Sprite equipmentThumbnail = null!;
    public Sprite cardFrame = null!;
    public Sprite cardFrame_Front = null!;
    public Node cardFrameCover = null!;
    public Node equipmentLevelGroup = null!;
    public Label equipmentLevelLabel = null!;
    public Node equipmentLockGroup = null!;
    public Node equipmentStatsGroup = null!;
    public Label equipmentStatsType = null!;
    public Label equipmentStats = null!;
    public Node newMark = null!;
    public Node upgradeMark = null!;
    public Node equippedMark = null!;
    public Table markGrid = null!;
    public Node awakening1Mark = null!;
    public Node awakening2Mark = null!;
    public Node fx_Normal_Awakening = null!;
    public Node fx_Super_Awakening = null!;
    public Sprite equipmentTitleIcon = null!;
    public Label equipmentName = null!;
    public Node specialSkillIconGroup = null!;
    public Sprite specialSkillIcon = null!;
    public Node materialGroup = null!;
    public Label materialCount = null!;
    public Label materialMaxCount = null!;
    public Table pointLine = null!;
    public Bar materialProgress = null!;
    public Node effectGroup = null!;

    /// <summary>
    /// Found anew for each item by SetEquipmentModel; null for armour, for an empty card and where
    /// no skill set was made.
    /// </summary>
    Skill? _specialSkill;

    public BrimZelTooltip specialSkillTooltip => specialSkillIcon.Node.Ensure<BrimZelTooltip>();

    /// <summary>
    /// Null on cards that show goods without an item; methods that need the item then return early
    /// or leave out that part.
    /// </summary>
    public EquipmentModel? equipmentModel { get; private set; }

    /// <summary>
    /// Kept apart from the item and read by UpdateUI, so a card that is given another item needs a
    /// new value, or it shows the old one.
    /// </summary>
    public bool IsEnableNew { get; set; }

    /// <summary>
    /// Holds the readiness itself, even when isUseMarkUI keeps the mark hidden.
    /// </summary>
    public bool IsEnableUpgrade { get; private set; }

    static Hero? Wearer => ModelCenter.Player.CurrentHero;

    public void SetEquipmentModel(EquipmentModel? model)
    {
        (equipmentModel, _specialSkill) = (model, null);
        // Only weapons have GearData; armour leaves the skill at the null set above, so the
        // previous weapon's skill cannot linger.
        if (model?.GearData is { } gear)
        {
            // The flag tells whether the item is awakened at all, so both higher grades ask for
            // the same set.
            SkillSetData.Instance.MakeSkillSet(gear.SkillSetIndex, model.Awakening != eEquipmentAwakening.None, out var skills);
            _specialSkill = skills?[SkillSetData.FirstSpecialSkill];
        }

        UpdateUI();
    }

    /// <summary>Draws the item afresh, as it is by now.</summary>
    public void UpdateUI()
    {
        // Comes before the check for an item, so that an empty card passes on a null grade too.
        // Everything below is left as it was when there is no item.
        ItemLooks.ShowAwakening(equipmentModel?.Awakening, fx_Normal_Awakening, fx_Super_Awakening);
        ItemLooks.ShowAwakening(equipmentModel?.Awakening, awakening1Mark, awakening2Mark);
        if (equipmentModel is not { } item)
            return;

        ItemPicture.ShowFrame(item.EquipmentData, cardFrame, cardFrame_Front);
        ItemPicture.ShowThumbnail(item.EquipmentData, equipmentThumbnail);
        ItemPicture.ShowSign(item.EquipmentData, equipmentTitleIcon);
        ItemPicture.ShowName(item.EquipmentData, equipmentName);

        // Level 0 means that the player does not own the item: the lock and the cover replace the
        // level.
        var isOwned = item.Level != 0;
        (equipmentLevelGroup.Active, equipmentLockGroup.Active, cardFrameCover.Active) = (isOwned, !isOwned, !isOwned);
        SetLevel(item.Level);
        UpdateStats();
        ShowPoints(item);
        UpdateSpecialSkillIconUI(true);

        // Passes the stored flag back in, which keeps the new mark through the redraw.
        UpdateNewMark(IsEnableNew);
        UpdateUpgradeMark(item.IsReadyForUpgrade());
        UpdateEquippedMark();
    }

    /// <summary>
    /// Writes the name and value of the main figure, hit points for armour and damage for weapons,
    /// but leaves their colour alone; UpdateMainAbility sets that.
    /// </summary>
    public void UpdateStats()
    {
        if (equipmentModel is not { } item)
            return;

        equipmentStatsType.Text = GameTextManager.GetText(item.GearData is null ? armor_info_hitPoint : gear_info_damage);
        SetMainAbilityUI(MainFigureOf(item));
    }

    /// <summary>Colours the main figure by whether the item beats the one that is worn in its place.</summary>
    public void UpdateMainAbility()
    {
        // With no item, no hero or nothing worn in that place there is nothing to compare, and the
        // colour stays as it was.
        if (equipmentModel is not { } item || Wearer?.ItemOn(item.EquipParts) is not { } worn)
            return;

        // The worn figure is compared with this one, so below zero means that this item is better:
        // 80 worn against 100 here gives STATUP.
        SetMainAbilityColor(MainFigureOf(worn).CompareTo(MainFigureOf(item)) switch
        {
            < 0 => GameConfig.STATUP,
            > 0 => GameConfig.STATDOWN,
            _ => Color.White,
        });
    }

    public void UpdateEquippedMark()
    {
        // Without a current hero the comparison with true yields false, and the mark is hidden.
        if (equipmentModel is { } item)
            UpdateEquippedMark(Wearer?.IsEquipped(item) == true);
    }

    public void UpdateEquippedMark(bool isEquipped) => ShowMark(equippedMark, isEquipped);

    /// <summary>The flag outlasts a redraw, since the card cannot know which items are new.</summary>
    public void UpdateNewMark(bool isNew) => ShowMark(newMark, IsEnableNew = isNew);

    public void UpdateUpgradeMark(bool isReady) => ShowMark(upgradeMark, IsEnableUpgrade = isReady);

    public void UpdateSpecialSkillIconUI(bool isActive)
    {
        // A wish to show the icon is not enough; the item must have a skill as well. The sprite
        // and tooltip are written only then.
        specialSkillIconGroup.Active = isActive && _specialSkill is not null;
        if (!isActive || _specialSkill is not { } skill)
            return;

        // The same key names both the sprite and the text of the title.
        specialSkillIcon.SpriteName = skill.NameKey;
        specialSkillTooltip.text = SkillData.Instance.GetSpecialSkillDesc(skill);
        specialSkillTooltip.title = GameTextManager.GetText(skill.NameKey);
    }

    /// <summary>For goods that are no equipment: the frame alone, without a legend's corners.</summary>
    public void SetCardFrame(string spriteName)
    {
        cardFrame.SpriteName = spriteName;
        // Without an item the front frame is always off; with one it shows only for a legend.
        cardFrame_Front.Node.Active = equipmentModel is { } item && EquipmentData.IsLegend(item.EquipmentData);
    }

    public void SetThumbnail(string spriteName) => equipmentThumbnail.SpriteName = spriteName;

    /// <summary>Shows other points than the item has, such as those that an exchange would leave.</summary>
    public void UpdateMaterialCount(int count, Color color)
    {
        (materialCount.Text, materialCount.Color) = (count.ToString("n0"), color);
        // The needed points come from the item's next level. Without one only the number and its
        // colour change, and the bar stays as it was.
        if (equipmentModel?.GetNextTrainingCourseData() is { } next)
            ShowProgress(count, next.RequireTrainingPoint);
    }

    /// <summary>
    /// Needs no item. Reaching the maximum exactly is enough: 50 of 50 turns the count green and
    /// fills the bar.
    /// </summary>
    public void SetTPCount(int count, int maxCount)
    {
        (materialCount.Text, materialMaxCount.Text) = (count.ToString("n0"), $"/{maxCount:n0}");
        materialCount.Color = count >= maxCount ? Color.Green : Color.White;
        ShowProgress(count, maxCount);
    }

    public void SetLevel(int level) => equipmentLevelLabel.Text = $"{GameTextManager.GetText(level_0)} {level:n0}";

    public void SetMainAbilityUI(float value) => equipmentStats.Text = value.ToString("0.##");

    public void SetMainAbilityColor(Color color) => (equipmentStatsType.Color, equipmentStats.Color) = (color, color);

    public void SetTitleIcon(string spriteName) => equipmentTitleIcon.SpriteName = spriteName;

    public void SetActiveTitleIcon(bool isActive) => equipmentTitleIcon.Node.Active = isActive;

    public void SetEquipmentName(string text)
    {
        equipmentName.Text = text;
        equipmentName.ShowPlain(Color.White);
    }

    public void SetActiveStatsGroup(bool isActive) => equipmentStatsGroup.Active = isActive;

    /// <summary>
    /// UpdateUI sets this group again from the item's level, so call this after the item is set.
    /// </summary>
    public void SetActiveEuipmentLockGroup(bool isActive) => equipmentLockGroup.Active = isActive;

    /// <summary>
    /// ShowPoints decides this anew at every redraw, so hiding the group has to be repeated after
    /// each one.
    /// </summary>
    public void SetActiveMaterialGroup(bool isActive) => materialGroup.Active = isActive;

    /// <summary>
    /// No redraw touches this group, so the choice lasts until the next call.
    /// </summary>
    public void SetActiveEffectGroup(bool isActive) => effectGroup.Active = isActive;

    protected override void OnShow()
    {
        // Catches up with what the hero wears now; the listener below then handles later changes.
        UpdateEquippedMark();
        if (Wearer is { } hero)
            Listen(hero.ChangeEquippedEquipment, _ => UpdateEquippedMark());
    }

    /// <summary>On the equipment page a weapon hits as hard as it would with the armour that is worn.</summary>
    static float MainFigureOf(EquipmentModel item)
    {
        if (item.GearData is null)
            return item.EquipmentStatusInfo.HitPoint;

        var damage = item.EquipmentStatusInfo.Damage;
        if (LobbySceneUIController.Instance?.CurrentPage == LobbyTarget.Equipment && Wearer is { } hero)
        {
            // Each piece changes the running damage in place, so the next one works on the result
            // of the last. Elsewhere the weapon's own damage is shown.
            foreach (var armor in hero.WornArmor)
                EquipmentUtil.CalculateDamage(armor, ref damage);
        }

        return damage;
    }

    /// <summary>
    /// There are three cases: at the top level the spare count with a full orange bar, below it the
    /// count against what the next level needs, and with neither the whole group is hidden.
    /// </summary>
    void ShowPoints(EquipmentModel item)
    {
        materialGroup.Active = item.IsMaxLevel() || item.GetNextTrainingCourseData() is not null;
        if (item.IsMaxLevel())
        {
            (materialCount.Text, materialCount.Color) = (item.Count.ToString("n0"), Color.White);
            materialMaxCount.Text = $"[FFB000]/{GameTextManager.GetText(max_level)}[-]";
            pointLine.Reposition();
            materialProgress.Set(1);
            materialProgress.Front!.Color = GameConfig.ORANGECOLOR;
        }
        else if (item.GetNextTrainingCourseData() is { } next)
        {
            SetTPCount(item.Count, next.RequireTrainingPoint);
        }
    }

    void ShowProgress(int count, int needed)
    {
        var isEnough = count >= needed;
        pointLine.Reposition();
        // 30 of 40 gives 0.75; without the cast the whole-number division would give 0. A need of
        // 0 counts as enough, so it is never divided by.
        materialProgress.Set(isEnough ? 1 : count / (float)needed);
        materialProgress.Front!.Color = isEnough ? materialColor_over : materialColor_normal;
    }

    void ShowMark(Node mark, bool isWanted)
    {
        // The screen's switch overrides the wish. The grid is laid out again after each change, so
        // the visible marks close up.
        mark.Active = isWanted && isUseMarkUI;
        markGrid.Reposition();
    }
}
