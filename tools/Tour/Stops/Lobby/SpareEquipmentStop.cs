/*
 * Spawns parts of the equipment screens onto the dictionary page, which serves only as a place to
 * hang them. The paint button and an item card share the first picture; after that a single info
 * popup is filled, shot and closed for a weapon and then for a piece of armor.
 */
using Tolvan;
using EquipmentModel = Brimzel.Character.EquipmentModel;

namespace Tour;

/// <summary>What is built for the equipment screens and used by none so far.</summary>
sealed class SpareEquipmentStop : LobbyStop
{
    protected override void Visit()
    {
        LobbySceneUIController.Instance.GoDictionaryWindow();
        play.Seconds(2);
        var page = Scenes.FindOne<DictionaryWindow>()!;
        var armor = new EquipmentModel(eEquipParts.Head, 20611, EquipmentModel.StartLevel);
        page.paintButton.Node.Active = true;
        page.paintButton.SetData(armor);
        // Calls the button's handler directly, so the result does not depend on where the button
        // lies.
        page.paintButton.OnClickPaintButton();
        var entry = Node.Spawn(nameof(ItemElement), page.Node).Get<ItemElement>()!;
        entry.Node.Position = new Vector3(-420, -160, 0);
        entry.SetItem(1, null);
        play.Seconds(1);
        stage.Shoot("paint");

        var popup = Node.Spawn(nameof(EquipmentInfoPopup), page.Node).Get<EquipmentInfoPopup>()!;
        // Kept hidden until it has an item, and opened only after SetData.
        popup.Node.Active = false;
        foreach (var item in (EquipmentModel[])[new(eEquipParts.Weapon, 10650, EquipmentModel.StartLevel), armor])
        {
            var isWeapon = item.EquipParts == eEquipParts.Weapon;
            popup.SetData(item);
            popup.Open(null, page);
            (popup.gearContents.Node.Active, popup.armorContents.Node.Active) = (isWeapon, !isWeapon);
            (popup.equipmentName.Text, popup.equipmentType.Text) = (GameTextManager.GetText(item.EquipmentData.NameKey), "");
            // The popup has a panel for each kind: the weapon fills gearContents and the head
            // piece armorContents, and the other panel stays off.
            if (isWeapon)
                popup.gearContents.SetData(item);
            else
                popup.armorContents.SetData(item);

            play.Seconds(1);
            stage.Shoot($"{item.EquipParts}");
            // The same popup serves the next item, so it has to be closed before the loop goes on.
            popup.CloseAtOnce();
        }
    }
}
