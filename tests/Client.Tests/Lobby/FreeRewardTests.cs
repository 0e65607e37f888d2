/*
 * Takes the day's five gifts from one window and compares the model, the wallet's label and the
 * event coins with fixed sums. After a skipped day the same window, still open, has to offer a
 * gift again.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>The day's gifts for watching videos.</summary>
public sealed class FreeRewardTests : LobbyTest
{
    [Fact]
    public void FiveGiftsAreTakenInOrderWithTheFestivalsCoinsAndNoneIsLeftUntilTomorrow()
    {
        Play.EnterLobby();
        var inventory = ModelCenter.Inventory;
        var (gold, gems, battery, energy) = (inventory.Gold, inventory.Cash, inventory.Battery, inventory.Energy1);
        Play.Tap("freeRewardButton");
        for (var gift = 1; gift <= 5; gift++)
        {
            Play.Tap("receiveButton");
            Play.AnswerNextDialog();
            // The count and the label are read only once the indicator has gone, when the gift has
            // been settled.
            Play.Until(() => !DialogManager.IsShowIndicator);
            Assert.Equal(gift, Player.CurrentFreeRirer());
            // After the second gift, for example, the label reads 3/5.
            Assert.Equal($"{5 - gift}/5", Hand.Read("freeRewardButton/adCount"));
        }

        Assert.False(Hand.Sees("receiveButton"));
        Assert.Equal(
            (gold + 50, gems + 5, battery + 5, energy + 20),
            (inventory.Gold, inventory.Cash, inventory.Battery, inventory.Energy1));
        Assert.Equal($"{inventory.Gold:n0}", Lobby.commonWindow.walletController.gold.amount.Text);
        var coins = inventory.InvenItems.FindAll(item => item.goodsType is eGoodsType.EventCoin or eGoodsType.GachaBoardCoin);
        // Sorting makes the check independent of the order in which the inventory holds the three
        // stacks.
        Assert.Equal([1, 15, 15], coins.Select(item => item.count).Order());

        Play.Skip(TimeSpan.FromDays(1));
        Play.Until(() => Hand.Sees("receiveButton"), seconds: 5);
    }
}
