using Tolvan;

namespace Client.Tests;

/// <summary>Opening boxes by taps and keys: the cards are those that the server has booked.</summary>
public sealed class BoxShowTests : LobbyTest
{
    static RirerPopup Show => Scenes.FindOne<RirerPopup>()!;

    static InventoryModel Inventory => ModelCenter.Inventory;

    [Fact]
    public void TheHomePagesBoxOpensAndOffersTheNextWhileEnergyLasts()
    {
        var cost = EnterWithEnergyForBoxes(2);
        var (gold, items) = (Inventory.Gold, CountItems());

        Play.Tap("normalRirerButton");
        WatchToTheEnd();
        var won = ShownCards();
        Assert.Equal(cost, Inventory.Energy1);

        Play.Tap("normalRirerAgainButton");
        WatchToTheEnd();
        won.AddRange(ShownCards());
        Assert.False(Hand.Sees("normalRirerAgainButton"));

        Assert.Equal(Inventory.Gold - gold, won.Where(card => card.Name == "Gold").Sum(card => card.Count));
        Assert.Equal(CountItems() - items, won.Where(card => card.Name != "Gold").Sum(card => card.Count));

        Play.Tap("closeButton");
        Play.Until(() => !DialogManager.Instance.dialogWindow.IsOpenRirer);
        var picture = ModelPicture.Take();
        Play.RestartClient();
        Play.EnterLobby();
        ModelPicture.AssertStill(picture, "After a restart");
    }

    [Fact]
    public void BoxesInARowGoOnByKeysAndNeitherBurstTwiceNorCloseByEscape()
    {
        Play.EnterLobby();
        var isClosed = false;
        List<RirerTakeInfo> boxes = [Box(1), new() { RirerId = 1, Rewards = [] }, Box(12_345), Box(2)];
        DialogManager.Instance.OpenRirerBox(boxes, eRirerOpenType.None, _ => isClosed = true);

        foreach (var left in (int[])[2, 1])
        {
            WatchToTheEnd();
            Assert.Equal($"Boxes left: {left}", Show.continueRemainCount.Text);
            Assert.False(Hand.Sees("closeButton"));
            Inject.Tap(Key.Escape);
            Inject.Tap(Key.Enter);
            Play.Seconds(0.1);
        }

        // The first key opens, and the box then bursts by itself.
        Play.Until(() => Show.openBoxTrigger.Active && !Show.lockTouch.Active);
        Inject.Tap(Key.Space);
        Play.Seconds(0.5);
        Assert.True(Show.openBoxTrigger.Active);
        Play.Until(() => Show.closeButton.Active && !Show.lockTouch.Active, seconds: 5);
        Inject.Tap(Key.Space);
        Play.Until(() => isClosed);

        static RirerTakeInfo Box(int id) => new() { RirerId = id, Rewards = [new() { Type = eGoodsType.FreeGold, Cnt = 5 }] };
    }

    static List<(string Name, int Count)> ShownCards() =>
        [.. Scenes.FindAll<ResultCard>().Select(card => (card.card.equipmentName.Text, int.Parse(card.countLabel.Text[1..])))];

    static int CountItems() => Inventory.AllEquipment.Sum(item => item.Count);

    int EnterWithEnergyForBoxes(int count)
    {
        Play.EnterLobby();
        var cost = FactorREFData.Instance.data.RequireRirerEnergy;
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Credit(eGoodsType.Energy1, 0, count * cost));
        Play.RestartClient();
        Play.EnterLobby();
        return (count - 1) * cost;
    }

    /// <summary>Two taps: one opens the box, the next skips the build-up.</summary>
    void WatchToTheEnd()
    {
        Play.Tap("openBoxTrigger");
        Play.Tap("openBoxTrigger");
        Play.Until(() => !Show.lockTouch.Active && !Show.openBoxTrigger.Active, what: "the ways on");
    }
}
