/*
 * Draws the buttons below the centred card and carries out what they ask: unlocking, improving,
 * equipping, changing the look, exchanging and awakening. The click handlers take their item from
 * Centred and either send a request or open a popup of the page. When a request succeeds or a
 * popup reports spending, UpdateUI draws the card and its buttons afresh, compares all cards again
 * and renews the category badges. OnFinished also uses Draw, when a card comes to rest.
 */
using Brimzel.Character;
using TolvanGame;

// What the player can do with the item in the middle.
public sealed partial class EquipmentListController
{
    public Table buttonGroup = null!;
    public TwinButton upgradeButton = null!;
    public Button equipButton = null!;
    public TwinButton costumePopupOpenButton = null!;
    public TwinButton toXCoinButton = null!;
    public Button awakeningButton = null!;
    public Node boostBalloon = null!;
    public Fx fx_Equipment_Upgrade_Button = null!;
    public Fx fx_Equipment_Equip_Button = null!;
    public Fx fx_Equipment_Open_Card = null!;
    public Fx fx_Equipment_Equip_Card = null!;

    EquipmentWindow Page => Node.Up<EquipmentWindow>()!;

    public void UpdateUI()
    {
        if (Centred is { } element)
            Draw(element);

        // The worn item may be another, or a better one, than that with which the cards were compared.
        shown.ForEach(card => card.equipmentCard.UpdateMainAbility());
        categoryController.ResetGuideUI();
    }

    public void OnClickUpgradeButton()
    {
        // A click still arrives while the button is not usable, and is answered with a message
        // that tells why nothing happens.
        if (!upgradeButton.Usable)
        {
            Popups.Inform(GameTextTag.upgrade_unavailable);
            return;
        }

        if (Centred?.equipmentModel is not { } item)
            return;

        // An item that is not owned is unlocked at once by a request; an owned one goes through
        // the upgrade popup, which reports back through OnSpent.
        if (item.Level < 1)
        {
            ReqEquipUpgrade(item);
            return;
        }

        Flash(fx_Equipment_Upgrade_Button, tint: 1);
        Page.OpenUpgradePopup(item, () => OnSpent(item));
    }

    public void OnClickEquipButton()
    {
        if (Centred?.equipmentModel is { } item)
            ReqEquipChange(item);
    }

    public void OnClickCostumeEquipButton()
    {
        if (Centred?.equipmentModel is { } item)
            Page.OpenCostumeDetailPopup(item.Id, item.GetSelectCostume(Hero!.SelSlot));
    }

    public void OnClickToXCoinButton()
    {
        if (Centred?.equipmentModel is { } item)
            Page.OpenExchangeXCoinPopup(item, () => OnSpent(item));
    }

    /// <summary>
    /// With no card in the middle, the awakening window is asked for with item 0.
    /// </summary>
    public void OnClickaAakeningButton() =>
        LobbySceneUIController.Instance.GoAwakeningWindow(Centred?.equipmentModel?.Id ?? 0);

    /// <summary>
    /// Basic items are excluded, and so is an item that already has the highest grade its row
    /// allows.
    /// </summary>
    static bool CanAwaken(EquipmentModel item) => (eEquipmentRarity)item.EquipmentData.Rarity != eEquipmentRarity.Basic
        && item.Awakening != AwakeningTries.HighestGrade(item.EquipmentData);

    static void Flash(Fx effect, int tint)
    {
        effect.Tint = tint;
        effect.Node.Restart();
    }

    void Draw(EquipmentElement element)
    {
        element.equipmentCard.UpdateUI();
        element.equipmentCard.UpdateMainAbility();
        UpdateCommonButtonUI(element);
    }

    void UpdateCommonButtonUI(EquipmentElement element)
    {
        // An effect begins anew whenever it is shown again, as with the buttons of the next card.
        fx_Equipment_Upgrade_Button.Node.Active = fx_Equipment_Equip_Button.Node.Active = false;

        var item = element.equipmentModel!;
        var (isOwned, isWorn) = (item.Level > 0, Hero?.IsEquipped(item) == true);
        // The arrows end with the row: of three cards the first has only the next arrow, the last
        // only the previous one, and the middle one both.
        if (shown.Count > 1)
            (prevButton.Active, nextButton.Active) = (element != shown[0], element != shown[^1]);

        // Unlocking is open for every item that is not owned; only an owned one has to be ready
        // for its upgrade.
        upgradeButton.Usable = !isOwned || item.IsReadyForUpgrade();
        upgradeButton.Text = GameTextManager.GetText(isOwned ? "equip_upgrade" : "equip_unlock");
        // Equipping and changing the look exclude each other: an item not owned offers neither, an
        // owned one the first, and the worn one the second.
        equipButton.Node.Active = isOwned && !isWorn;
        costumePopupOpenButton.Node.Active = isOwned && isWorn;
        costumePopupOpenButton.Usable = GearCostumeData.Instance.GetCostumeCount(item.Id) > 0;
        toXCoinButton.Usable = ExchangeXCoinPopup.IsAvilableOpen(item);
        // Both must hold: the item has a grade left to reach, and the lobby has a link to the
        // awakening page.
        awakeningButton.Node.Active = CanAwaken(item) && LobbySceneUIController.Instance.Links.Has(LobbyTarget.Awakening);
        boostBalloon.Active = ModelCenter.Player.IsHaveBoostFromCategory(eBoostCategory.BattleStarEvent_XCoin);
        buttonGroup.Reposition();
    }

    /// <summary>
    /// The request names the level wanted, not the step, so an item at level 0 asks for level 1.
    /// Drawing and effects wait for the success callback.
    /// </summary>
    void ReqEquipUpgrade(EquipmentModel item) =>
        this.Send(new EquipLvUpReq { EquipId = item.Id, EquipLv = (short)(item.Level + 1) }, _ =>
        {
            UpdateUI();
            Flash(fx_Equipment_Upgrade_Button, tint: 0);
            Flash(fx_Equipment_Open_Card, item.EquipmentData.Rarity);
            if (item.Level <= 1)
                UiSound.Play(eSound.UI23);
        });

    void ReqEquipChange(EquipmentModel item) => this.Send(
        new EquipChangeReq { HeroId = Hero!.Id, Pos = item.EquipParts, EquipId = item.Id, SelSlot = Hero.SelSlot },
        _ =>
        {
            // UpdateUI comes before the effect on the equip button, because drawing the buttons
            // switches that effect off.
            UpdateUI();
            Flash(fx_Equipment_Equip_Card, item.EquipmentData.Rarity);
            fx_Equipment_Equip_Button.Node.Restart();
        });

    /// <summary>A popup may have spent points of the item, and with them the mark that it can be improved.</summary>
    void OnSpent(EquipmentModel item)
    {
        UpdateUI();
        // While the item can still be improved, its mark remains right and the tabs need no news.
        // Otherwise the guide checks the equipment again before the signal goes out, so that
        // listeners find its marks renewed.
        if (item.IsReadyForUpgrade())
            return;

        ModelCenter.Guide.CheckEquipment(notify: true);
        OnUpdateTab.Raise();
    }

    /// <summary>
    /// Called when the list is shown and when cards and figures change places, so that no effect
    /// from before plays on.
    /// </summary>
    void RestEffects()
    {
        fx_Equipment_Upgrade_Button.Node.Active = fx_Equipment_Equip_Button.Node.Active = false;
        fx_Equipment_Open_Card.Node.Active = fx_Equipment_Equip_Card.Node.Active = false;
    }
}
