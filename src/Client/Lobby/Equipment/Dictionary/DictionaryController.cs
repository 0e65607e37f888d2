/*
 * Holds a catalogue of weapons and armour, lists it by tab and category, and dresses the preview
 * hero in what is picked. CreateEquipmentModelList has to run before RestoreEquipment,
 * TargetMoveCard or the filling of a list, since they all search the catalogue. A tab change goes
 * through ShowType, which rebuilds the category bar, to UpdateCardListUI, which fills the cards
 * and the counter. Tapping a card equips the preview, whose ChangeEquippedEquipment is the signal
 * for Redraw to renew the worn marks and the set bonus.
 */
using Brimzel.Character;
using Tolvan;

/// <summary>The catalogue of all equipment, and what of it the preview hero wears.</summary>
public sealed class DictionaryController : View
{
    public UITabController mainTabController = null!;
    public CategoryBar categoryBar = null!;
    public ItemCardList cards = null!;
    public Table counter = null!;
    public Label currentCounter = null!;
    public Label totalCounter = null!;
    public SetBonus setBonus = null!;

    List<EquipmentModel> catalogue = [];

    protected override ISignal[] Signals => [Preview.ChangeEquippedEquipment];

    static PlayerModel Player => ModelCenter.Player;

    static Hero Preview => Player.DictionaryHero!;

    eEquipType Type => mainTabController.CurrentTabIndex == 0 ? eEquipType.Weapon : eEquipType.Armor;

    /// <summary>Lists every available item afresh, in the player's own colours.</summary>
    public void CreateEquipmentModelList()
    {
        catalogue = [.. EquipmentData.Instance.GetGearList()
            .Concat(Hero.ArmorParts.SelectMany(EquipmentData.Instance.GetArmorList))
            .Select(row => InventoryModel.CatalogueCopy(row.Id)!)];
        foreach (var item in catalogue)
        {
            // Only owned items have colours to take over; the rest keep those that came with
            // CatalogueCopy.
            if (Owned(item) is not { } owned)
                continue;

            (item.SelectColor1, item.SelectColor2, item.SelectColor3) =
                (owned.SelectColor1, owned.SelectColor2, owned.SelectColor3);
        }
    }

    /// <summary>The preview wears the hero's own items and preset, without skins.</summary>
    public void RestoreEquipment()
    {
        var hero = Player.CurrentHero!;
        var plain = EquipmentUtil.GetDefaultEquipSimpleInfo();
        Preview.UpdateSlot(hero.SelSlot);
        foreach (var part in Hero.WeaponFirst)
        {
            // Looks for the hero's item by id, so that the preview is given the catalogue's model
            // of it. Where the hero wears nothing on the part, or the item is not in the
            // catalogue, the default item of that part is taken.
            var item = catalogue.Find(item => item.Id == hero.ItemOn(part)?.Id)
                ?? catalogue.Find(item => item.EquipParts == part && plain.Exists(entry => entry.Id == item.Id));
            Preview.Equip(item, isFxSound: false);
            Preview.UnEquipSkin(part);
        }

        cards.Select(null);
    }

    public void OnClickUnEquipButton()
    {
        RestoreEquipment();
        SwingNewWeapon();
    }

    /// <summary>Chooses the card, and tries its item on.</summary>
    public void OnClickCard(ItemCard card)
    {
        var item = card.EquipmentModel;
        Select(item);
        card.cardScaleTween.Play();
        Preview.Equip(item);
        if (item.EquipParts == eEquipParts.Weapon)
            SwingNewWeapon();
    }

    /// <summary>Shows the whole list that an item is in, and chooses its card.</summary>
    public void TargetMoveCard(int equipmentId)
    {
        if (catalogue.Find(item => item.Id == equipmentId) is not { } item)
            return;

        // With notify false, OnChangeMainTab does not fill the list, so ShowType is called here.
        // It must come before Select, which marks and scrolls to a card of the list that is shown.
        mainTabController.SetTab(item.EquipParts == eEquipParts.Weapon ? 0 : 1, notify: false);
        ShowType();
        Select(item);
    }

    public override void StartProcess()
    {
        // The handlers are attached before the first SetTab, because SetTab(0) below relies on
        // OnChangeMainTab to fill the list.
        mainTabController.OnChange += OnChangeMainTab;
        categoryBar.OnChange += OnChangeCategory;
        if (Player.selectedEquipmentID > 0)
            TargetMoveCard(Player.selectedEquipmentID);
        else
            mainTabController.SetTab(0);
    }

    /// <summary>The preview has changed its clothes.</summary>
    protected override void Redraw()
    {
        cards.Cards.ForEach(ShowWorn);
        setBonus.Show(Preview);
    }

    static void SwingNewWeapon() =>
        LobbySceneUIController.Instance.lobbyHeroController.hero.SetAnimState(LobbyHero.eAnimState.ChangeGear);

    static EquipmentModel? Owned(EquipmentModel item) => ModelCenter.Inventory.GetEquipmentModel(item.EquipParts, item.Id);

    static void ShowWorn(ItemCard card) =>
        card.SetActiveCheck(Preview.ItemOn(card.EquipmentModel.EquipParts)?.Id == card.EquipmentModel.Id);

    void OnChangeMainTab(int index, bool notify)
    {
        if (notify)
            ShowType();
    }

    void OnChangeCategory(int category, bool notify)
    {
        if (notify)
            UpdateCardListUI(category);
    }

    /// <summary>A brand has its tab when it makes a helmet.</summary>
    void ShowType()
    {
        var rows = Type == eEquipType.Weapon
            ? EquipmentData.Instance.GetGearList()
            : EquipmentData.Instance.GetArmorList(eEquipParts.Head);
        // Armour of a category that gets no tab is still listed under 0, which Choose takes as
        // all.
        categoryBar.ShowCategories(Type, category => rows.Exists(row => row.EquipmentCategory == category));
        categoryBar.SetTab(0, notify: false);
        UpdateCardListUI(0);
    }

    /// <summary>
    /// The counter follows the tab and category, not the whole catalogue: with 40 items listed, 12
    /// of them owned, it reads 12 and /40.
    /// </summary>
    void UpdateCardListUI(int category)
    {
        var shown = ItemCardList.Choose(catalogue, Type, category);
        cards.Show(shown, (card, item) =>
        {
            card.SetData(item, isOwned: Owned(item) is not null);
            ShowWorn(card);
        });
        (currentCounter.Text, totalCounter.Text) = ($"{shown.Count(item => Owned(item) is not null)}", $"/{shown.Count}");
        counter.Reposition();
    }

    void Select(EquipmentModel item)
    {
        cards.Select(item);
        Player.selectedEquipmentID = item.Id;
    }
}
