/*
 * Drives the wallet display and a price question through the client's own UI and reads the results
 * back from labels. Amounts come from `ModelCenter.Inventory`, and `Seconds` must pass before a
 * label catches up, so every check of a changed amount follows a wait.
 */
using Tolvan;

namespace Client.Tests;

public sealed class WalletTests : DialogTest
{
    [Fact]
    public void TheWalletShowsTheAskedEntriesAndCountsBeyondThirtyTwoBits()
    {
        var wallet = Spawn<WalletController>("WalletController");
        wallet.SetUI(WalletEntries.Gold | WalletEntries.XCoin);
        Assert.Equal([wallet.gold, wallet.xCoin], wallet.Node.All<UserProperty>(hidden: false));

        ModelCenter.Inventory.SetGold(6_000_000_000, 0);
        Seconds(0.1);
        // The label is caught counting upwards after 0.1 s, neither at 0 nor yet at 6,000,000,000,
        // which exceeds the 32-bit limit of 4,294,967,295.
        Assert.InRange(long.Parse(wallet.gold.amount.Text.Replace(",", "")), 1_000_000_000, 5_000_000_000);

        wallet.AddMoney(eGoodsType.FreeGold, 5);
        Seconds(0.3);
        Assert.Equal(("6,000,000,005", "0"), (wallet.gold.amount.Text, wallet.xCoin.amount.Text));

        ModelCenter.Inventory.AddXCoin(40);
        Seconds(0.3);
        Assert.Equal("40", wallet.xCoin.amount.Text);
    }

    [Theory]
    [InlineData(1500, true)]
    [InlineData(1499, false)]
    public void APriceIsPaidOnlyByWhoAgreesAndHasTheMoney(long gold, bool pays)
    {
        var paid = false;
        ModelCenter.Inventory.SetGold(gold, 0);
        new Price(eGoodsType.Gold, 1500).Ask("Buy it?", () => paid = true);
        Assert.Equal("1500", Hand.Read("BuyPopup/buyButton"));

        Hand.Tap("BuyPopup/buyButton");
        Seconds(0.3);

        // At 1499 the tap agrees but the callback stays uncalled, and `shopResult` appears
        // instead.
        Assert.Equal((pays, !pays), (paid, Hand.Sees("shopResult")));
    }
}
