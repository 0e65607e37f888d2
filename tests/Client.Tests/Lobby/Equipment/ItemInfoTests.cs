/*
 * Checks the numbers and states that the item screens show against values computed from the design
 * tables or read from the models. One test spawns a card and opens two popups for freshly made
 * items, without going through the equipment page. The other two credit items while entering the
 * lobby, open the page and go on by taps, with fixed pauses between steps that wait for the
 * screens to settle. The soul test relies on its order: the soul is first put into the helmet,
 * then taken over by the vest, then removed.
 */
using Brimzel.Character;
using Tolvan;

namespace Client.Tests;

/// <summary>What the equipment screens tell about an item.</summary>
public sealed class ItemInfoTests : EquipmentTest
{
    const int WarlordVest = 20152;
    const int IronSlab = 10440;
    const int Earthshaker = 10510;

    /// <summary>Whatever shows an item has the values that decide the battle.</summary>
    [Fact]
    public void CardUpgradeAndInfoShowTheValuesOfTheBattle()
    {
        Play.EnterLobby();
        var tables = DesignDataManager.Tables;
        var card = Node.Spawn("Prefabs/UI/Lobby/Equipment/Cards/EquipmentCard").Get<EquipmentCard>()!;
        foreach (var grade in Enum.GetValues<eEquipmentAwakening>())
        {
            foreach (var level in (short[])[1, 25])
            {
                var weapon = new EquipmentModel(eEquipParts.Weapon, Wayfarer, level, awakening: grade);
                var head = new EquipmentModel(eEquipParts.Head, WarlordHelmet, level, awakening: grade);
                AssertShown(weapon, GearValues.Of(weapon.GearData!, level, grade, tables).Damage);
                AssertShown(head, ArmorValues.Of(head.ArmorData!, level, grade, tables).HitPoint);
            }
        }

        // The same value is written in three ways. For 12.6 the card reads "12.6", the upgrade row
        // rounds to "13", and the info popup cuts the fraction off first and reads "12".
        void AssertShown(EquipmentModel item, float expected)
        {
            card.SetEquipmentModel(item);
            Lobby.OpenEquipmentUpgradePopup(EquipmentUpgradePopup.ePopupMode.Normal, item);
            var upgrade = Scenes.FindOne<EquipmentUpgradePopup>()!;
            var row = upgrade.stats[0].value1Label.Text;
            // The row's text is read before this, and the popup is closed before the info popup
            // opens, so no popup is left over for the next item.
            upgrade.CloseAtOnce();

            Lobby.OpenItemInfo(item, isUseController: true, isUseCompareView: false);
            var info = Scenes.FindOne<ItemInfoPopup>()!;
            Assert.Equal(
                (expected.ToString("0.##"), expected.ToString("n0"), MathF.Truncate(expected).ToString("n0")),
                (card.equipmentStats.Text, row, info.rightController.mainLabel.Text));
            info.CloseAtOnce();
        }
    }

    [Fact]
    public void ASecondTapOnTheCardComparesTheItemWithTheWornOne()
    {
        Play.EnterLobbyAs(player => player.Credit(eGoodsType.Equip, Windcutter, 1));
        OpenPage();
        var other = CardOf(Windcutter);
        // The first tap only selects the card; the second, after a pause, opens the comparison.
        Play.Tap(other);
        Play.Seconds(1);
        Play.Tap(other);
        Play.Seconds(0.5);
        var info = Scenes.FindOne<GearInfoPopup>()!;
        Assert.True(info is { leftController.IsShown: true, rightController.IsShown: true });
        // The worn item is on the left, so a weaker item gives a negative number, as in "(-5)".
        // int.Parse takes no thousands separator, so both labels must stay below 1,000 here.
        var difference = int.Parse(info.rightController.mainLabel.Text) - int.Parse(info.leftController.mainLabel.Text);
        Assert.Equal($"({difference})", info.rightController.mainDiffLabel.Text);

        var skill = Scenes.FindAll<ComboButton>()[^1];
        Play.Tap(skill.Node);
        Assert.True(Scenes.FindOne<AttackInfoPopup>() is { specialSkillGroup.Active: true });
        info.CloseAtOnce();

        // Both are written as 8, though their sums differ in the last digit.
        Hero.Equip(new EquipmentModel(eEquipParts.Weapon, Earthshaker, 14));
        Lobby.OpenItemInfo(new EquipmentModel(eEquipParts.Weapon, IronSlab, 1), isUseController: true, isUseCompareView: true);
        var critical = info.rightController.stats[1];
        Assert.Equal(("Critical Chance", "8", false), (critical.nameLabel.Text, critical.value.Text, critical.subValue.Node.Active));
    }

    [Fact]
    public void ASoulGoesFromLegendToLegend()
    {
        // The first soul names three armor pieces. All of them are credited, and the helmet too,
        // so that PutFirstSoulInto has what it needs.
        Play.EnterLobbyAs(player =>
        {
            var soul = player.Tables.ArmorSouls.Rows[0];
            foreach (var id in (int[])[soul.RelatedArmorId1, soul.RelatedArmorId2, soul.RelatedArmorId3, WarlordHelmet])
                player.Credit(eGoodsType.Equip, id, 1);
        });
        var (legend, vest) = (Owned(WarlordHelmet), Owned(WarlordVest));
        Hero.Equip(legend);
        Hero.Equip(vest);
        OpenPage();

        Play.Tap(SlotOf(eEquipParts.Head));
        Play.Seconds(1);
        PutFirstSoulInto(WarlordHelmet);
        Assert.True(Scenes.FindOne<ArmorInfoController>()!.armorSoulActive.Active);
        // Leaves the helmet's screen, so that the slot of the body can be tapped next.
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);

        Play.Tap(SlotOf(eEquipParts.Body));
        Play.Seconds(1);
        PutFirstSoulInto(WarlordVest);
        // A soul sits in one item at a time: putting it into the vest has emptied the helmet, and
        // 0 stands for no soul.
        Assert.Equal(0, legend.ArmorSoulId);
        // The button that put the soul in takes it out again when tapped while the soul is worn.
        Play.Tap(Scenes.FindOne<ArmorSoulListController>()!.equipBtn.Node);
        Play.Until(() => vest.ArmorSoulId == 0);
    }
}
