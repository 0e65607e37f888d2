/*
 * Works the inventory page by taps and checks its new marks, the way from an item to where it is
 * spent, and which slot is chosen once an item runs out. Each test fills the inventory before it
 * calls Enter, which opens the page and waits for it. Page, Details and Slot search the live scene
 * on each use, so they only hold while the page is there.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>The inventory page, worked by taps against the real servers.</summary>
public sealed class InventoryPageTests : LobbyTest
{
    const int RareWeaponTicket = 1;

    static InventoryWindow Page => Scenes.FindOne<InventoryWindow>()!;

    static InventoryItemDetailView Details => Page.inventoryItemDetailView;

    [Fact]
    public void AnItemIsNewUntilItIsLookedAtAndLeadsToWhereItIsSpent()
    {
        Play.EnterLobby();
        ModelCenter.Inventory.AddInventoryItem(eGoodsType.Paint, 0, 1);
        ModelCenter.Inventory.AddInventoryItem(eGoodsType.SkinCoupon, 0, 1);
        Enter();
        Assert.Equal((16, "Paint"), (Scenes.FindAll<InventoryItemElement>().Count, Details.nameLabel.Text));

        // What was chosen by itself still counts as unseen; a press clears that one mark.
        Assert.Equal((true, true), (IsNew(eGoodsType.Paint), IsNew(eGoodsType.SkinCoupon)));
        Play.Tap(Slot(eGoodsType.SkinCoupon).Node);
        Assert.Equal((true, false), (IsNew(eGoodsType.Paint), IsNew(eGoodsType.SkinCoupon)));

        Play.Tap("useButton");
        Play.Tap("yesButton");
        AssertArrivesAt(LobbyTarget.Skin);
        // Paint was never pressed, yet leaving the page for the skin page was enough to drop its
        // entry.
        Assert.False(ModelCenter.Inventory.InventoryItemStateDic.ContainsKey(new(eGoodsType.Paint, 0)));

        Enter();
        // Two presses on the same slot bring up the question that yesButton answers, without a
        // press on useButton.
        Hand.Tap(Slot(eGoodsType.Paint));
        Hand.Tap(Slot(eGoodsType.Paint));
        Play.Tap("yesButton");
        AssertArrivesAt(LobbyTarget.Equipment);
    }

    [Fact]
    public void WhenTheLastTicketIsSpentTheSlotBeforeItIsChosen()
    {
        Play.EnterLobbyAs(player =>
        {
            player.Credit(eGoodsType.Paint, 0, 2);
            player.Credit(eGoodsType.SelectableReward, RareWeaponTicket, 1);
        });
        Enter();
        Play.Tap(Slot(eGoodsType.SelectableReward).Node);
        Play.Tap("useButton");
        Play.Seconds(1);
        Scenes.FindAll<SelectableRewardElement>()[0].counter.Step(1);
        Play.Tap(Scenes.FindOne<SelectableRewardPopup>()!.okayButton.usable.Node);
        // The model loses the ticket first; the seconds after it give the page time to choose
        // another slot.
        Play.Until(() => ModelCenter.Inventory.GetInvenItem(eGoodsType.SelectableReward, RareWeaponTicket) is null);
        Play.Seconds(2.5);
        Assert.Equal(("Paint", "x2"), (Details.nameLabel.Text, Details.countLabel.Text));
        Assert.True(Slot(eGoodsType.Paint).select.Active);
    }

    /// <summary>
    /// First throws when no slot holds the kind, so a missing item fails the test here.
    /// </summary>
    static InventoryItemElement Slot(eGoodsType kind) =>
        Scenes.FindAll<InventoryItemElement>().First(slot => slot.InventoryItem?.goodsType == kind);

    static bool IsNew(eGoodsType kind) => Slot(kind).newGroup.Active;

    void Enter()
    {
        Lobby.GoInventoryWindow();
        AssertArrivesAt(LobbyTarget.Inventory);
        Play.Seconds(1);
    }
}
