using Brimzel.Character;
using Tolvan;

namespace Client.Tests;

/// <summary>The base of tests on the equipment page, with the items that they call by name.</summary>
public abstract class EquipmentTest : LobbyTest
{
    /// <summary>The weapon with which every player begins.</summary>
    protected const int Wayfarer = 10820;
    protected const int Windcutter = 10110;

    /// <summary>The helmet with which every player begins, and a legend.</summary>
    protected const int SquireHelm = 20411;
    protected const int WarlordHelmet = 20151;

    protected static EquipmentWindow Page => Scenes.FindOne<EquipmentWindow>()!;

    protected static Hero Hero => Player.CurrentHero!;

    protected static EquipmentModel Owned(int item) => ModelCenter.Inventory.GetEquipmentModel(item)!;

    protected static Node SlotOf(eEquipParts part) =>
        Scenes.FindAll<EquippedItemSlot>().Single(slot => slot.equipParts == part).Node;

    protected static Node CardOf(int item) =>
        Scenes.FindAll<EquipmentElement>().Single(card => card.equipmentModel?.Id == item).Node;

    protected void OpenPage()
    {
        Play.Tap("equipmentButton");
        AssertArrivesAt(LobbyTarget.Equipment);
        Play.Seconds(1.5);
    }

    /// <summary>In the upgrade popup: the first tap shows what the next level brings, the second pays for it.</summary>
    protected void TapUpgradeTwice()
    {
        var button = Scenes.FindOne<EquipmentUpgradePopup>()!.upgradeButton.Node;
        Play.Tap(button);
        Play.Tap(button);
    }

    /// <summary>By taps on the worn item, which lies in the middle: the first soul, which is made if need be, is put into it.</summary>
    protected void PutFirstSoulInto(int item)
    {
        Play.Tap(ChooseFirstSoulFor(item));
        Play.Until(() => Owned(item).ArmorSoulId > 0);
    }

    /// <returns>The button that puts it in.</returns>
    protected Node ChooseFirstSoulFor(int item)
    {
        Play.Tap(CardOf(item));
        Play.Seconds(0.5);
        Play.Tap(Scenes.FindAll<ArmorSoulListElement>()[0].Node);
        var souls = Scenes.FindOne<ArmorSoulListController>()!;
        Play.Until(() => souls.equipBtn.Node.Active);
        Play.Seconds(1);
        return souls.equipBtn.Node;
    }
}
