/*
 * Walks the equipment window from a new account to a rich one and has each state pictured under a
 * name. Visit opens the window as the account starts, lets GrowRich enter the lobby again with
 * goods credited, and opens it anew. Browse, ShowInfos, Upgrade, ChangeLooks and ChooseReward then
 * run on that one window, each starting from the screen the step before leaves, so their order
 * matters. Show and Leave are the pair that opens and closes an item's information.
 */
using Tolvan;

namespace Tour;

/// <summary>The equipment page: a newcomer's, and that of a player with much to choose from.</summary>
sealed class EquipmentStop : LobbyStop
{
    protected override double Pause => 1.5;

    /// <summary>
    /// Looked up at each use, so it finds the window of the present lobby even after GrowRich has
    /// entered it again. The window has to be open by then.
    /// </summary>
    static EquipmentWindow Page => Scenes.FindOne<EquipmentWindow>()!;

    protected override void Visit()
    {
        LobbySceneUIController.Instance.GoEquipmentWindow();
        Look("newcomer");

        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);
        GrowRich();
        LobbySceneUIController.Instance.GoEquipmentWindow();
        Look("rich");

        Browse();
        ShowInfos();
        Upgrade();
        ChangeLooks();
        ChooseReward();
    }

    void GrowRich() => play.EnterLobbyAs(player =>
    {
        // The count is the id's remainder by 40, which spreads items from 0 to 39: 10820 gives 20,
        // 10110 gives 30, and an id divisible by 40 gives 0.
        foreach (var item in player.Tables.Equipment.Rows)
            player.Credit(eGoodsType.Equip, item.Id, item.Id % 40);
        foreach (var money in (eGoodsType[])[eGoodsType.Gold, eGoodsType.Cash, eGoodsType.XCoin])
            player.Credit(money, 0, 25_000);
        foreach (var skin in player.Tables.Skin.Rows)
            player.Credit(eGoodsType.Skin, skin.Id, 1);
    });

    void Browse()
    {
        Page.equipmentListController.OnClickNextEquipment();
        Look("next");
        // The weapon's slot is left out here, as Upgrade taps it later to come back to the
        // weapons.
        foreach (var slot in Scenes.FindAll<EquippedItemSlot>().Where(slot => slot.equipParts != eEquipParts.Weapon))
        {
            play.Tap(slot.Node);
            Look(slot.equipParts.ToString());
        }

        play.Tap(Scenes.FindAll<EquipmentColorUI>()[^1].Node);
        Look("color-tried");
        // Ends the trial of the last colour found, so that the information views don't start from
        // within it.
        Page.EndPreview();
    }

    void ShowInfos()
    {
        Show("info-weapon", 10820);
        // Needs at least two combo buttons: this takes the second, and the later call takes the
        // last.
        Scenes.FindOne<GearInfoController>()!.OnClickCombo(Scenes.FindAll<ComboButton>()[1]);
        Look("info-blow");
        Scenes.FindOne<GearInfoController>()!.OnClickCombo(Scenes.FindAll<ComboButton>()[^1]);
        Look("info-skill");
        Leave();
        Show("info-compared", 10110);
        Leave();
        Show("info-legend", 10650, isCompared: false);
        Leave();
        Show("info-armor-compared", 20611);
        Leave();
        // First throws when no legendary head is owned, so this relies on what GrowRich credited.
        // The view below reads the id back from the hero and thus shows the item being worn.
        ModelCenter.Player.CurrentHero!.Equip(
            ModelCenter.Inventory.HeadList.First(item => item.EquipmentData.Rarity == (int)eEquipmentRarity.Legend));
        Show("info-souls", ModelCenter.Player.CurrentHero!.EquippedHead!.Id);
        Leave();
        ModelCenter.Player.CurrentHero!.Equip(ModelCenter.Inventory.GetEquipmentModel(20411));

        Page.OnClickFigures();
        play.Seconds(1);
        Look("figures");
    }

    void Upgrade()
    {
        // Browse left another part chosen, and the upgrade button used next belongs to the list of
        // the chosen part.
        play.Tap(Scenes.FindAll<EquippedItemSlot>().First(slot => slot.equipParts == eEquipParts.Weapon).Node);
        play.Seconds(1);
        play.Tap(Page.equipmentListController.upgradeButton.usable.Node);
        Look("upgrade");
        var upgrade = Scenes.FindOne<EquipmentUpgradePopup>()!;
        play.Tap(upgrade.upgradeButton.Node);
        Look("upgrade-asked");
        // The same button is tapped twice: once to be asked, once to agree. The short wait then
        // catches the result while it is still fresh.
        play.Tap(upgrade.upgradeButton.Node);
        play.Seconds(0.3);
        stage.Shoot("upgraded");
        Leave();

        play.Tap(Page.equipmentListController.toXCoinButton.usable.Node);
        play.Seconds(0.5);
        Scenes.FindOne<ExchangeXCoinPopup>()!.Step(7);
        Look("exchange");
        Leave();
    }

    void ChangeLooks()
    {
        play.Tap(Page.equipmentListController.costumePopupOpenButton.usable.Node);
        Look("costume");
        Page.costumeDetailPopup.SetData(10820, 1);
        Look("costume-for-gems");
        Leave();

        // ToDictionary throws on a repeated key, so set 1 may hold only one skin for each part.
        var skins = SkinData.Instance.GetDataAllList().Where(skin => skin.SkinSetId == 1)
            .ToDictionary(skin => (eEquipParts)skin.EquipParts, skin => skin.Id);
        ModelCenter.Inventory.ReqSkinChange(skins, null);
        Look("skins-hidden");
        play.Tap(Page.hideSkinToggle.Node);
        Look("skins-shown");
    }

    void ChooseReward()
    {
        LobbySceneUIController.Instance.Open(LobbyTarget.SelectableReward, null, null, SelectableRewardData.Instance.Rows[0].Id, 9);
        play.Seconds(1);
        var choice = Scenes.FindAll<SelectableRewardElement>()[0];
        choice.counter.Step(5);
        Look("choice");
        choice.OnClickDetail();
        play.Seconds(1);
        Scenes.FindOne<EquipmentUpgradePopup>()!.OnClickLevel(1);
        Look("choice-levels");
    }

    void Show(string view, int id, bool isCompared = true)
    {
        // One flag drives both the controller and the comparison, so false turns off the two
        // together. The id must be in the inventory.
        LobbySceneUIController.Instance.OpenItemInfo(
            ModelCenter.Inventory.GetEquipmentModel(id)!, isUseController: isCompared, isCompared, isUseArmorSoulListController: true);
        Look(view);
    }

    void Leave()
    {
        play.Seconds(2);
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);
    }
}
