/*
 * Opens boxes from the home page, the shop, a special offer and straight through the
 * DialogManager, and compares the cards shown with what the inventory and the servers hold.
 * WatchToTheEnd taps a box through to its result, ShownCards reads the cards, and CountItems gives
 * the total to compare them with. Accounts are changed on the server, so a client that is already
 * running must restart before it sees the change. Several tests end with a ModelPicture, which
 * must still hold after a restart.
 */
using Tolvan;
using TolvanGame;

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
        // The cards are read now because the next box replaces them.
        var won = ShownCards();
        // Energy for two boxes was there, so the price of one is left.
        Assert.Equal(cost, Inventory.Energy1);

        Play.Tap("normalRirerAgainButton");
        WatchToTheEnd();
        won.AddRange(ShownCards());
        Assert.False(Hand.Sees("normalRirerAgainButton"));

        // Gold is checked against the balance and the other cards against the number of items,
        // summed over both boxes.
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
    public void WithABoostTheTapAsksForThePriceThatTheGaugeShows()
    {
        const int EnergyBoost = 1;
        var cost = EnterWithEnergyForBoxes(2);
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
        {
            player.Credit(eGoodsType.Boost, EnergyBoost, 5);
            // The boost raises the price by AddValue. At a price of 100 and a boost of 50, the
            // player holds 250, pays 150 and keeps 100: a plain price, but too little for a second
            // boosted box.
            player.Credit(eGoodsType.Energy1, 0, BoostData.Instance.GetData(EnergyBoost)!.AddValue);
        });
        Play.RestartClient();
        Play.EnterLobby();
        Play.Tap("normalRirerButton");
        WatchToTheEnd();
        Assert.Equal((cost, false), (Inventory.Energy1, Hand.Sees("normalRirerAgainButton")));

        Play.Tap("closeButton");
        Play.Until(() => !DialogManager.Instance.dialogWindow.IsOpenRirer);
        Play.Seconds(0.5);
        Play.Tap("normalRirerButton");
        Play.Seconds(1);
        // A tap that cannot be paid costs nothing and opens neither a box nor a popup.
        Assert.Equal((cost, false, false), (Inventory.Energy1, DialogManager.Instance.dialogWindow.IsOpenRirer, Playthrough.IsPopupOpen));

        // Exactly the price is enough.
        Inventory.SetEnergy1(ModelCenter.Product.GetBoxPrice(isSpecial: false));
        Assert.True(ModelCenter.Product.CanPayBox(isSpecial: false));
    }

    [Fact]
    public void BoxesInARowGoOnByKeysAndNeitherBurstTwiceNorCloseByEscape()
    {
        Play.EnterLobby();
        var isClosed = false;
        // The four entries, one of them without rewards, make three shows: the label counts 2 left
        // after the first and 1 after the second.
        List<RirerTakeInfo> boxes = [Box(1), new() { RirerId = 1, Rewards = [] }, Box(12_345), Box(2)];
        DialogManager.Instance.OpenRirerBox(boxes, eRirerOpenType.None, _ => isClosed = true);

        foreach (var left in (int[])[2, 1])
        {
            Play.Until(() => Scenes.FindOne<RirerPopup>() is { openBoxTrigger.Active: true, lockTouch.Active: false });
            // A box that has burst must not leave the next one at a changed scale.
            Assert.Equal(Vector3.One, Scenes.FindOne<RirerBoxModule>()!.front.Parent!.Scale);
            WatchToTheEnd();
            Assert.Equal($"Boxes left: {left}", Show.waysOn.continueRemainCount.Text);
            Assert.False(Hand.Sees("closeButton"));
            // Escape must do nothing here, and Enter goes on to the next box.
            Inject.Tap(Key.Escape);
            Inject.Tap(Key.Enter);
            Play.Seconds(0.1);
        }

        // The first key opens, and the box then bursts by itself.
        Play.Until(() => Show.openBoxTrigger.Active && !Show.lockTouch.Active);
        Inject.Tap(Key.Space);
        Play.Seconds(0.5);
        // The one key press has not skipped the build-up, so the trigger is still there after half
        // a second.
        Assert.True(Show.openBoxTrigger.Active);
        Play.Until(() => Show.waysOn.closeButton.Shown && !Show.lockTouch.Active, seconds: 5);
        Inject.Tap(Key.Space);
        Play.Until(() => isClosed);

        static RirerTakeInfo Box(int id) => new() { RirerId = id, Rewards = [new() { Type = eGoodsType.FreeGold, Cnt = 5 }] };
    }

    [Fact]
    public void ADragTurnsTheBoxAndATapOpensItFacingThePlayer()
    {
        Play.EnterLobby();
        DialogManager.Instance.OpenRirerBox(new RirerTakeInfo { RirerId = 1, Rewards = [new() { Type = eGoodsType.FreeGold, Cnt = 5 }] });
        Play.Until(() => Scenes.FindOne<RirerPopup>() is { openBoxTrigger.Active: true, lockTouch.Active: false });
        var box = Scenes.FindOne<RirerBoxModule>()!;

        var middle = Ui.ToScreen(Vector2.Zero);
        Inject.Press(middle);
        Play.Seconds(0.05);
        Inject.Move(middle - new Vector2(60, 0));
        Play.Seconds(0.05);
        Inject.Release(middle - new Vector2(60, 0));
        Play.Seconds(1);
        // The press ended 60 pixels away from its start, so it counts as a drag and opens nothing.
        Assert.False(box.isOpening);
        // Angles run round the circle, so this range asks for a turn of at least 20 degrees to
        // either side.
        Assert.InRange(box.turntable.Angles.Y, 20, 340);

        Play.Tap("openBoxTrigger");
        Play.Seconds(0.5);
        Assert.True(box.isOpening);
        // A forward direction of 1 along Z means that opening has turned the box back to the
        // front.
        Assert.Equal(1, box.turntable.Forward.Z, 0.01f);
    }

    [Fact]
    public void ARestartTakesTheOpenBoxAndTheOpenPageAway()
    {
        Play.EnterLobby();
        var dialogs = DialogManager.Instance;
        dialogs.OpenRirerBox(new RirerTakeInfo { RirerId = 1, Rewards = [new() { Type = eGoodsType.FreeGold, Cnt = 5 }] });
        dialogs.ShowTerms();
        Play.Until(() => dialogs.dialogWindow.IsOpenRirer && dialogs.webViewPopup.IsShown);

        GameManager.Instance.RestartGame();
        Play.Until(() => Utils.IsScene(eScene.Splash));

        // The same DialogManager is asked before and after, so whatever the restart left open
        // would show here.
        Assert.Equal((false, false), (dialogs.dialogWindow.IsOpenRirer, dialogs.webViewPopup.IsShown));
    }

    [Fact]
    public void CouponsPayOnceOverABadLineAndTheCardsOutliveTheShow()
    {
        Play.EnterLobby().Servers.Accounts.Change(Play.PlayerId, player =>
        {
            player.Account.Shop.Free1Ticket = 0;
            player.Credit(eGoodsType.FreeGachaCoupon, 0, 5);
        });
        Play.RestartClient();
        using var line = new FaultyLine(() => Play.Servers.Address, Play.KillServers);
        // Faults strike just the first sending of a purchase: the first purchase is lost on its
        // way, later ones kill the servers afterwards. Retries and other requests pass, so each
        // purchase can still succeed.
        line.Plan = envelope => envelope is not { Protocol: ProductBuyReq, Retry: 0 } ? Fault.None
            : line.Faults.IsEmpty ? Fault.Lost : Fault.KilledAfter;
        Play.EnterLobby();
        var (gems, items) = (Inventory.Cash, CountItems());
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Gacha);

        BuyForACoupon();
        // With the servers gone, the show has to run on what the client already received.
        Play.KillServers();
        WatchToTheEnd();
        items += ShownCards().Sum(card => card.Count);
        // One of five coupons is spent and no gems, and the items grow by exactly the cards shown.
        Assert.Equal((4, gems, items), (Coupons(), Inventory.Cash, CountItems()));
        Play.Tap("closeButton");
        Play.Until(() => !DialogManager.Instance.dialogWindow.IsOpenRirer);
        Assert.Equal((nameof(eSound.BGM_shop), 0.3f), (SoundManager.Instance.currentBGMSound, SoundManager.Instance.currentBGMVolume));

        BuyForACoupon();
        // Two faults for two purchases: the second tap on the buy button has sent no further first
        // request.
        Assert.Equal([Fault.Lost, Fault.KilledAfter], line.Faults.Select(fault => fault.Fault));
        // The picture is taken while the second show is still open, so its goods must be booked
        // before the cards are seen.
        var picture = ModelPicture.Take();
        Play.RestartClient();
        Play.EnterLobby();
        ModelPicture.AssertStill(picture, "After a show that never ended");
        Assert.Equal(3, Coupons());

        // Counts the coupons in the client's inventory, where a missing entry would throw.
        static int Coupons() => Inventory.GetInvenItem(eGoodsType.FreeGachaCoupon)!.count;

        // In a hurry, with two taps.
        void BuyForACoupon()
        {
            Play.Tap("button1");
            Play.Until(() => Hand.FindAll("BuyDetailGachaPopup/buyButton").Exists(Playthrough.CanTap));
            var button = Hand.Find("BuyDetailGachaPopup/buyButton");
            Play.Tap(button);
            Play.Tap(button);
            Play.Until(() => DialogManager.Instance.dialogWindow.IsOpenRirer);
        }
    }

    /// <summary>
    /// Each round pays one box and then expects the button for another just when the remaining gems
    /// cover it. With 100 gems at a price of 40, the rounds leave 60 and 20, and the second round
    /// ends the loop.
    /// </summary>
    [Fact]
    public void ARareBoxIsBoughtAgainAsLongAsTheGemsLastAndItsGaugeCountsTheMisses()
    {
        const int RareBox = 7;
        Play.EnterLobbyAs(player =>
        {
            player.Account.Shop.Free1Ticket = 0;
            player.Credit(eGoodsType.Cash, 0, 90);
        });
        var box = ProductListData.Instance.GetData(RareBox)!;
        var gems = (int)Inventory.Cash;
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Gacha, subTabIndex: 2);
        Play.Tap("button1");
        Tap("BuyDetailGachaPopup/buyButton");
        while (true)
        {
            WatchToTheEnd();
            var misses = 0;
            // The misses are read from the server's account, so the gauge is checked against the
            // booking; no entry counts as 0.
            Play.Servers.Accounts.Change(Play.PlayerId, player =>
                misses = player.Account.Shop.ProductGachaFailInfos!.Find(entry => entry.Id == RareBox)?.FailCnt ?? 0);
            gems -= box.SellPrice;
            Assert.Equal((gems, gems >= box.SellPrice), ((int)Inventory.Cash, Hand.Sees("shopAgainButton")));
            if (gems < box.SellPrice)
                break;

            Assert.Equal($"{misses}/{box.CheckGachaFailCount}", Show.waysOn.confirmCountGroup.confirmCountLabel.Text);
            Play.Tap("shopAgainButton");
        }
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.8)]
    public void TwoPacksThatAreClickedThroughCostTwoPacks(double pause)
    {
        Play.EnterLobbyAs(player =>
        {
            player.Account.Shop.Free1Ticket = 0;
            player.Credit(eGoodsType.Cash, 0, 100_000);
        });
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Gacha, subTabIndex: 3);
        for (var pack = 1; pack <= 2; pack++)
        {
            var gems = Inventory.Cash;
            Play.Tap("button2");
            Tap("BuyDetailGachaPopup/buyButton");
            Play.Until(() => Hand.Sees("openHint"));
            // The clicks go on for 15 seconds at one place beside the hint, whatever appears there
            // in the meantime. They may skip the show but must not buy again.
            KeepClicking(Hand.MiddleOf(Hand.Find("openHint")) - new Vector2(40, 0), pause, seconds: 15);
            // The balance is taken anew for each pack, so exactly one price may be missing.
            Assert.Equal(gems - ModelCenter.Product.lastBuyProduct!.price, Inventory.Cash);
            Play.AnswerDialogs();
        }
    }

    [Fact]
    public void TheOfferAfterAStreakOpensItsBoxOverTheResultWhereNoLobbyIs()
    {
        const int Streak = 4;
        Play.EnterLobby();
        StagedResult.End(StagedResult.Begin(), StagedResult.Reward(rank: 6));
        Play.Until(() => Playthrough.IsSettledIn(eScene.GameResult) && Hand.Sees("closeButton"));
        Play.AnswerPopups();

        bool? isBought = null;
        DialogManager.Instance.OpenSpecialOfferPopup(Streak, null, answer => isBought = answer);
        Play.Tap("productPriceButton");
        Play.Tap("okButton");
        Play.Tap("confirmPurchase");
        WatchToTheEnd();
        // The answer has arrived and the offer is closed while the box is still open, and there is
        // no lobby behind it.
        Assert.Equal((true, false, false), (isBought, DialogManager.Instance.isOpenSpecialOfferPopup, Lobby is not null));
        Play.Tap(Show.waysOn.closeButton);
        Play.Until(() => !DialogManager.Instance.dialogWindow.IsOpenRirer);
        Play.LeaveResult();
    }

    /// <summary>
    /// The first character of the count label is cut off before parsing, so a label such as x12
    /// gives 12.
    /// </summary>
    static List<(string Name, int Count)> ShownCards() =>
        [.. Scenes.FindAll<ResultCard>().Select(card => (card.card.equipmentName.Text, int.Parse(card.countLabel.Text[1..])))];

    /// <summary>
    /// Copies are summed rather than kinds, so a card for an item already owned counts too.
    /// </summary>
    static int CountItems() => Inventory.AllEquipment.Sum(item => item.Count);

    /// <summary>
    /// Credits the energy on the server, restarts so that the client loads it, and returns what
    /// must remain after the first box: for two boxes at 100 each, 100.
    /// </summary>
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
        // An unlocked screen alone is not enough: a box that still waits to be opened has that
        // too, with its trigger active.
        Play.Until(() => !Show.lockTouch.Active && !Show.openBoxTrigger.Active, what: "the ways on");
    }
}
