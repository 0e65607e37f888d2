/*
 * Draws one item's picture, names, level, figures and abilities, and serves either side of an
 * ItemInfoPopup. SetData stores the item and the two modes, and then UpdateUI draws everything
 * from them; a level step changes only the level and draws again. Level decides which figures are
 * looked up, while the item's own level still decides whether it counts as owned. Subclasses
 * extend UpdateUI and call this one first, since it sets the common parts that they may then
 * change.
 */
using Brimzel.Character;
using static GameTextTag;

namespace Client;

/// <summary>
/// One item in full: its picture, its figures and what they are beside those of the worn one, and its awakened abilities.
/// </summary>
public abstract class ItemInfoController : Component
{
    static readonly Color[] RarityColors =
    [
        Color.FromBytes(116, 116, 116), Color.FromBytes(0, 174, 255), Color.FromBytes(255, 174, 0),
        Color.FromBytes(127, 0, 216), Color.FromBytes(201, 17, 17),
    ];

    public Node closeButton = null!;
    public Sprite cardFrame = null!;
    public Sprite cardFrame_Front = null!;
    public Sprite cardThumbnail = null!;
    public Node lockGroup = null!;
    public Label levelCommonLabel = null!;
    public Node levelGroup_Controller = null!;
    public Label levelControllerLabel = null!;
    public Button levelDownButton = null!;
    public Button levelUpButton = null!;
    public Sprite sign = null!;
    public Label equipmentName = null!;
    public Label equipmentType = null!;
    public Label equipmentRarity = null!;
    public Sprite equipmentTitleBG = null!;
    public Label mainName = null!;
    public Label mainLabel = null!;
    public Label mainDiffLabel = null!;

    /// <summary>All figures but the main one, which stands beside the picture.</summary>
    public StatInfoElement[] stats = null!;
    public Label equipmentDescription = null!;
    public Node abilityGroup = null!;
    public AbilityProgressBar abilityProgressBar1 = null!;
    public AbilityProgressBar abilityProgressBar2 = null!;
    public Node fx_Normal_Awakening = null!;
    public Node fx_Super_Awakening = null!;

    /// <summary>
    /// True means that the item's own level is shown, with the plain label; false brings the
    /// buttons for stepping.
    /// </summary>
    bool isUseController;
    bool isUseCompareView;
    /// <summary>
    /// The level stepped to. It is read only while the item's own level is not in use.
    /// </summary>
    int _tempLevel;

    protected EquipmentModel Item { get; private set; } = null!;

    /// <summary>The item's own level, or the one that the player has stepped to.</summary>
    protected int Level => isUseController ? Item.Level : _tempLevel;

    /// <param name="usesOwnLevel">Otherwise the player steps through all levels, from the first.</param>
    /// <param name="compares">Every figure tells its difference to the worn item's.</param>
    public void SetData(EquipmentModel item, bool usesOwnLevel, bool compares)
    {
        (Item, isUseController, isUseCompareView) = (item, usesOwnLevel, compares);
        // Each call starts the stepping over, so a level chosen for an earlier item does not carry
        // on to this one.
        _tempLevel = item.EquipmentData.TrainingStartLevel;
        Node.Active = true;
        UpdateUI();
    }

    public void OnClickLevel(int step)
    {
        // The clamp holds the level within the item's training range even if a step comes at its
        // end: from 10 of 10, a step of 1 stays at 10.
        _tempLevel = Math.Clamp(_tempLevel + step, Item.EquipmentData.TrainingStartLevel, Item.EquipmentData.TrainingMaxLevel);
        UpdateUI();
    }

    public void OnClickCloseButton() => Node.Up<ItemInfoPopup>()!.Close();

    public virtual void UpdateUI()
    {
        var row = Item.EquipmentData;
        var hero = ModelCenter.Player.CurrentHero;
        ItemPicture.ShowFrame(row, cardFrame, cardFrame_Front);
        ItemPicture.ShowThumbnail(row, cardThumbnail);
        ItemPicture.ShowSign(row, sign);
        ItemLooks.ShowAwakening(Item.Awakening, fx_Normal_Awakening, fx_Super_Awakening);

        equipmentName.Text = GameTextManager.GetText(row.NameKey)
            + (hero?.IsEquipped(Item) == true ? $" [00ff00]({GameTextManager.GetText(equipped)})[-]" : "");
        equipmentType.Text = EquipmentUtil.GetEquipmentTypeName(row.Id);
        equipmentRarity.Text = EquipmentUtil.GetRariryName((eEquipmentRarity)row.Rarity);
        // The rarity is the index into the five colours, so their order matters. A rarity beyond
        // them gives the default colour instead of an exception.
        equipmentTitleBG.Color = RarityColors.ElementAtOrDefault(row.Rarity);

        ShowLevel();
        // An item that is not owned has level 0, and its figures are looked up as for level 1.
        var shown = EquipmentStatusInfo.Of(row.Id, (short)Math.Max(1, Level), Item.Awakening);
        // When nothing is compared, or the hero wears nothing on that part, the item is compared
        // with itself. Every difference is then 0, and ShowDifference hides its label.
        var worn = isUseCompareView && hero?.ItemOn(Item.EquipParts) is { } other
            ? EquipmentStatusInfo.Of(other.Id, other.Level, other.Awakening)
            : shown;
        ShowFigures(shown, worn);
        ShowAbilities();
    }

    void ShowLevel()
    {
        var (isOwned, row) = (Item.Level != 0, Item.EquipmentData);
        // Level 0 marks an item that is not owned: the lock shows, and both ways of showing the
        // level are hidden, whichever mode is set.
        lockGroup.Active = !isOwned;
        (levelCommonLabel.Node.Active, levelGroup_Controller.Active) = (isOwned && isUseController, isOwned && !isUseController);
        levelCommonLabel.Text = levelControllerLabel.Text = $"{GameTextManager.GetText(level_0)} {Level}";
        // Each button rests at its own end of the range. In a range of 1 to 10, level 1 can only
        // go up and level 10 only down.
        levelDownButton.Usable = Level > row.TrainingStartLevel;
        levelUpButton.Usable = Level < row.TrainingMaxLevel;
    }

    void ShowFigures(EquipmentStatusInfo shown, EquipmentStatusInfo worn)
    {
        var rows = ItemStat.Of(Item.EquipParts);
        mainName.Text = GameTextManager.GetText(rows[0].Name);
        // The main figure loses its fraction, but the difference is taken from the full values:
        // 120.9 against 118.4 reads 120 with +2.5.
        mainLabel.Text = MathF.Truncate(rows[0].Value(shown)).ToString("n0");
        StatInfoElement.ShowDifference(mainDiffLabel, rows[0].Value(shown) - rows[0].Value(worn));
        // The first row is the main figure drawn above, so element 0 takes row 1. The item's part
        // must therefore have at least one row more than there are elements.
        for (var i = 0; i < stats.Length; i++)
            stats[i].Set(rows[i + 1], shown, worn);
    }

    /// <summary>Only what has never been awakened has room for its story.</summary>
    void ShowAbilities()
    {
        var isAwakened = Item.Awakening != eEquipmentAwakening.None;
        (abilityGroup.Active, equipmentDescription.Node.Active) = (isAwakened, !isAwakened);
        equipmentDescription.Text = GameTextManager.GetText(Item.EquipmentData.ExplanationKey);
        AbilityProgressBar.ShowBoth(Item, abilityProgressBar1, abilityProgressBar2);
    }
}
