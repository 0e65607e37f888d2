/*
 * Plays the ways from a shortage to the shop and back, and checks that the screen left behind has
 * taken in what was bought. Enter prepares the account and opens the equipment page; a test then
 * opens a popup, lets it lead to the shop or opens the shop itself, and calls BuyInShop, which
 * buys one product and leaves the shop. The popup is not opened again after the purchase, so its
 * colors and buttons must have refreshed by themselves. The last test pays nothing: it adds the
 * goods to the client's models while the shop is open and compares the look of several pages
 * before and after.
 */
using Brimzel.Character;
using Brimzel.Shop;
using Brimzel.UI.AwakeningUI;
using Tolvan;

namespace Client.Tests;

/// <summary>Whoever is short of something on the equipment page buys it in the shop, and goes on where they left.</summary>
public sealed class ShopTripTests : EquipmentTest
{
    const int JadeWayfarer = 2;

    /// <summary>
    /// Looked up in the inventory at every use, so the waits below read the current level and not
    /// that of an old model.
    /// </summary>
    static EquipmentModel Sword => Owned(Wayfarer);

    [Fact]
    public void GoldFromTheShopPaysForTheUpgrade()
    {
        Enter(gold: 0);
        Play.Tap(Page.equipmentListController.upgradeButton.usable.Node);
        Play.Seconds(1);
        var upgrade = Scenes.FindOne<EquipmentUpgradePopup>()!.upgradeButton;
        // The color of the price while gold is missing, kept to see that it changes after the
        // purchase.
        var red = upgrade.amount.Color;
        // With no gold, the second tap leads to the shop instead of paying.
        TapUpgradeTwice();
        BuyInShop(product => product is { payMoneyType: eProductPayMoneyType.Cash, productData.Product1Type: (int)eGoodsType.FreeGold });
        Assert.NotEqual(red, upgrade.amount.Color);

        // The same popup is used on; these taps now show the next level and pay for it.
        TapUpgradeTwice();
        Play.Until(() => Sword.Level == 4);
    }

    [Fact]
    public void TrainingPointsFromTheShopPayForTheUpgrade()
    {
        Enter(gold: 1000, points: 0);
        Page.OpenUpgradePopup(Sword, () => { });
        Play.Seconds(1);
        var upgrade = Scenes.FindOne<EquipmentUpgradePopup>()!;
        TapUpgradeTwice();
        // Missing points are first asked about, unlike missing gold above; only the yes opens the
        // shop.
        Play.Tap("yesButton");
        Play.Until(() => Lobby.ShownShop != null);
        // Enter has put the sword's points among the daily offers, so the shop is turned to that
        // category before BuyInShop looks for them.
        Scenes.FindOne<ShopWindow>()!.GoTo(eShopType.Common, eShopCategory.Daily);
        BuyInShop(product => product.equipId == Wayfarer);
        Assert.True(upgrade.upgradeStateGroup.Active);

        TapUpgradeTwice();
        Play.Until(() => Sword.Level == 4);
    }

    [Fact]
    public void TheLegendOfferBringsAWholeSet()
    {
        Enter(gold: 0);
        Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Special);
        BuyInShop(product => product.productData is { Product1Type: (int)eGoodsType.SelectableReward });
        Lobby.GoInventoryWindow();
        AssertArrivesAt(LobbyTarget.Inventory);
        Play.Seconds(1);
        // Single fails unless exactly one stack holds more than one ticket, which tells the wanted
        // tickets from other selectable rewards.
        var armor = ModelCenter.Inventory.GetInvenItems(eInventoryCategory.SelectableReward).Single(tickets => tickets.count > 1);
        Play.Tap(Scenes.FindAll<InventoryItemElement>().Single(slot => slot.InventoryItem == armor).Node);
        Play.Tap("useButton");
        Play.Seconds(1);
        // GroupBy has already gathered the cards, so the loops below go through the same ones
        // again without a new search, even after the popup has been confirmed.
        var set = Scenes.FindAll<SelectableRewardElement>().GroupBy(card => card.EquipmentModel.EquipmentData.EquipmentCategory).First();
        foreach (var card in set)
            card.counter.Step(1);

        Play.Tap(Scenes.FindOne<SelectableRewardPopup>()!.okayButton.usable.Node);
        Play.Until(() => set.All(card => ModelCenter.Inventory.GetEquipmentModel(card.EquipmentModel.Id) != null));
        foreach (var card in set)
            Hero.Equip(Owned(card.EquipmentModel.Id));

        // The effect is worked out from what the hero wears, so every piece is equipped before
        // this.
        Assert.True(EquipmentUtil.GetSetEffect(Hero, out var effect));
        Assert.NotEmpty(effect);
    }

    [Fact]
    public void AVoucherFromTheShopIsExchangedForItsCostume()
    {
        Enter(gold: 0);
        Page.OpenCostumeDetailPopup(Wayfarer, JadeWayfarer);
        Play.Seconds(0.5);
        Play.Tap(Page.costumeDetailPopup.goShopButton);
        BuyInShop(product => product.productData is { Product1Type: (int)eGoodsType.EquipCostume });
        Play.Tap(Page.costumeDetailPopup.exchangeButton.Node);
        Play.Until(() => Sword.IsHaveCostume(JadeWayfarer));
        // The exchange uses up the voucher, and an emptied stack is no longer found in the
        // inventory.
        Assert.Null(ModelCenter.Inventory.GetInvenItem(eGoodsType.EquipCostume, JadeWayfarer));
    }

    /// <summary>
    /// Enter credits 5000 Cash, which covers the price of 30, while 1,000,000 is far beyond that
    /// credit. Both rows must end in the shop, for which BuyInShop waits, and leave no popup open
    /// afterwards.
    /// </summary>
    [Theory]
    [InlineData(30, "gem/buyButton")]
    [InlineData(1_000_000, "BuyPopup/buyButton")]
    public void AQuestionAboutAPriceLiesNotOverTheShopToWhichItLeads(int gems, string way)
    {
        Enter(gold: 0);
        new Price(eGoodsType.Cash, gems).Ask(GameTextTag.season_quest_skip, () => { });
        Play.Seconds(1);
        Tap(way);
        BuyInShop(product => product.payMoneyType == eProductPayMoneyType.Real);
        Assert.False(Playthrough.IsPopupOpen);
    }

    [Fact]
    public void WhatIsBoughtThroughTheWalletShowsOnWhateverLiesBelow()
    {
        Enter(gold: 0, points: 0);
        var inventory = ModelCenter.Inventory;
        Page.OpenUpgradePopup(Sword, () => { });
        var upgrade = Scenes.FindOne<EquipmentUpgradePopup>()!;
        AssertChanges(() => upgrade.upgradeButton.amount.Color, () => inventory.AddGoods(eGoodsType.FreeGold, 0, 1000));
        AssertChanges(() => upgrade.upgradeStateGroup.Active, () => inventory.AddGoods(eGoodsType.Equip, Wayfarer, 10));
        Leave();

        Page.OpenCostumeDetailPopup(Wayfarer, JadeWayfarer);
        // The voucher is credited under the id of the costume's table row, not under the costume's
        // number.
        var voucher = GearCostumeData.Instance.GetData(Wayfarer, JadeWayfarer)!.Id;
        AssertChanges(() => Page.costumeDetailPopup.exchangeButton.Node.Active,
            () => inventory.AddGoods(eGoodsType.EquipCostume, voucher, 1));
        Leave();

        Lobby.GoAwakeningWindow(Wayfarer);
        AssertArrivesAt(LobbyTarget.Awakening);
        var awakening = Scenes.FindOne<AwakeningWindow>()!;
        awakening.awakeningPopup.Open(null, awakening, args: Sword);
        AssertChanges(() => awakening.awakeningPopup.cost.moduleCount.Text,
            () => inventory.AddGoods(eGoodsType.AwakeningModuleGear, 0, 4));
        Leave();

        Lobby.GoDroneWindow();
        AssertArrivesAt(LobbyTarget.Drone);
        // The first drone still locked is remembered by its model, and its card is searched for
        // again at both looks.
        var drone = Scenes.FindAll<DroneElement>().Find(card => card.droneLockGroup.Active)!.Drone;
        AssertChanges(() => Scenes.FindAll<DroneElement>().Single(card => card.Drone == drone).droneLockGroup.Active,
            () => inventory.AddGoods(eGoodsType.Drone, drone.Id, 1));

        Lobby.GoSeasonQuestWindow();
        AssertArrivesAt(LobbyTarget.SeasonQuest);
        // The purse is emptied and the page redrawn first, so that the price has its unpayable
        // color when the first look is taken.
        inventory.UseCash((int)inventory.Cash);
        Scenes.FindOne<SeasonQuestWindow>()!.UpdateUI();
        AssertChanges(() => Scenes.FindOne<SeasonQuestWindow>()!.passButton.amount.Color,
            () => inventory.AddGoods(eGoodsType.FreeCash, 0, 1000));
        AssertChanges(() => Scenes.FindOne<SeasonQuestWindow>()!.questProgressCount.Text, () => ModelCenter.SeasonQuest.AddCount(1));

        // No single label is named here: all visible texts of the quest page are joined, and a
        // step forward in any quest line must alter them.
        Lobby.Open(LobbyTarget.Quest, null, null);
        AssertChanges(
            () => string.Join('\n', Scenes.FindOne<QuestWindowController>()!.Node.All<Label>(hidden: false).Select(label => label.Text)),
            () => Player.QuestList.ForEach(line => line.DoValue++));

        // Into the shop and back by the player's own way; the purchase itself is only its effect.
        void AssertChanges(Func<object> look, Action buy)
        {
            Play.Seconds(1);
            // The look is taken before the shop opens and again after it has closed, while the
            // purchase happens in between. A page that refreshes only when opened anew would
            // therefore fail.
            var before = look();
            Lobby.OpenShopPopup(eShopType.Common, eShopCategory.GoldGem);
            Play.Seconds(1);
            buy();
            LeaveShop();
            Play.Seconds(0.5);
            Assert.NotEqual(before, look());
        }

        void Leave()
        {
            Inject.Tap(Key.Escape);
            Play.Seconds(1);
        }
    }

    /// <summary>
    /// Expects the shop to be open or about to open, and buys the first product that matches. On
    /// return the shop is closed again and the screen below has had half a second to refresh.
    /// </summary>
    void BuyInShop(Predicate<ProductInfo> which)
    {
        Play.Until(() => Lobby.ShownShop != null);
        Settle();
        Buy(Scenes.FindAll<ProductItem>().Find(card => which(card.productInfo))!);
        LeaveShop();
        Play.Seconds(0.5);
    }

    /// <summary>
    /// The gold is set outright, with the free part at zero, so that the sum is exactly the given
    /// one. Points and Cash are credited on top of what the player has.
    /// </summary>
    void Enter(int gold, int points = 5)
    {
        Play.EnterLobbyAs(player =>
        {
            player.Credit(eGoodsType.Equip, Wayfarer, points);
            player.Credit(eGoodsType.Cash, 0, 5000);
            (player.Info.Gold, player.Info.FreeGold) = (gold, 0);
            // Fixes the first daily offer to the sword, so that the test of training points finds
            // its product whatever the day would have brought.
            player.Account.Shop.ProductDailyInfos![0] = new() { EquipId = Wayfarer, PdcId = 1 };
        });
        OpenPage();
    }
}
