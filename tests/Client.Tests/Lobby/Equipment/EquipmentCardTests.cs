/*
 * Sets up a single equipment card on a model filled from a snapshot, with no lobby page around it,
 * and checks what it shows for items made up by each test. The list's static sort is checked
 * beside it, as it needs no card at all. Items that are changed by hand need
 * ResetEquipmentStatusInfo before the card compares them.
 */
using Brimzel.Character;
using Tolvan;

namespace Client.Tests;

/// <summary>The card that shows an item wherever there are items.</summary>
public sealed class EquipmentCardTests : ModelTest
{
    const int Wayfarer = 10820;

    readonly EquipmentCard card;

    public EquipmentCardTests()
    {
        // Themes and model stand before the card is spawned, so it finds both from the start.
        new Node("themes").Add<EquipmentColorUIThemaController>();
        Receive(Snapshot());
        card = Node.Spawn("Prefabs/UI/Lobby/Equipment/Cards/EquipmentCard").Get<EquipmentCard>()!;
    }

    [Theory]
    [InlineData(0, 0, false, false)]
    [InlineData(3, -1, true, false)]
    [InlineData(3, 0, true, true)]
    public void ACardTellsWhetherTheItemIsOwnedAndReadyForItsNextLevel(short level, int spare, bool isOwned, bool isReady)
    {
        var item = new EquipmentModel(eEquipParts.Weapon, Wayfarer, level);
        // The count is set relative to what the next level needs: a spare of -1 is one point
        // short, and 0 is just enough. The item of level 0 has enough points but is not owned, so
        // its bar is full and its mark stays off.
        item.Count = item.GetNextTrainingCourseData()!.RequireTrainingPoint + spare;
        card.SetEquipmentModel(item);

        Assert.Equal((isOwned, !isOwned), (card.equipmentLevelGroup.Active, card.equipmentLockGroup.Active));
        Assert.Equal(isReady, card.upgradeMark.Active);
        Assert.Equal(spare >= 0, card.materialProgress.Value == 1);
    }

    [Fact]
    public void AnAwakenedItemIsNeitherBetterNorWorseThanItself()
    {
        var worn = ModelCenter.Player.CurrentHero!.EquippedGear!;
        worn.Awakening = eEquipmentAwakening.Great;
        worn.ResetEquipmentStatusInfo();
        card.SetEquipmentModel(worn);
        card.UpdateMainAbility();
        // White means no difference. The worn item is compared with itself, so its awakening must
        // count on both sides.
        Assert.Equal((true, Color.White), (card.equippedMark.Active, card.equipmentStats.Color));

        // A copy, so that the worn item keeps its level as the measure.
        var better = worn.Clone();
        better.Level += 5;
        better.ResetEquipmentStatusInfo();
        card.SetEquipmentModel(better);
        card.UpdateMainAbility();
        Assert.Equal(GameConfig.STATUP, card.equipmentStats.Color);
    }

    /// <summary>
    /// The items come in as 2, 0, 5, 1, and level 0 is locked. Basic puts the highest first. Level
    /// keeps the given order and, if locks are checked, only moves the 0 to the end: 2, 5, 1, 0.
    /// </summary>
    [Theory]
    [InlineData(EquipmentListController.eSort.Basic, true, new[] { 5, 2, 1, 0 })]
    [InlineData(EquipmentListController.eSort.Level, true, new[] { 2, 5, 1, 0 })]
    [InlineData(EquipmentListController.eSort.Level, false, new[] { 2, 0, 5, 1 })]
    public void OnlyTheBasicOrderSortsAndWhatIsLockedComesLast(
        EquipmentListController.eSort sort, bool isCheckLockList, int[] expected)
    {
        var items = new[] { 2, 0, 5, 1 }.Select(level => new EquipmentModel(eEquipParts.Weapon, Wayfarer, (short)level));
        var sorted = EquipmentListController.SortEquipemntModelList(items, sort, isCheckLockList);
        Assert.Equal(expected, sorted.Select(item => (int)item.Level));
    }
}
