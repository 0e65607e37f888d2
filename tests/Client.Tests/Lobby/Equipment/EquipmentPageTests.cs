using Tolvan;

namespace Client.Tests;

/// <summary>The equipment page, worked by taps against the real servers.</summary>
public sealed class EquipmentPageTests : EquipmentTest
{
    const int Swiftfangs = 10310;
    const int ScrapperVisor = 20611;

    static EquipmentListController List => Page.equipmentListController;

    [Fact]
    public void AHeroPutsOnWhatIsNewAndEachPresetKeepsItsOwn()
    {
        Enter((Windcutter, 5), (Swiftfangs, 5), (ScrapperVisor, 5));
        // Kept as a number, since Hero.Damage changes with the weapon.
        var damage = Hero.Damage;
        AssertShowsTotals();
        Assert.Equal(Wayfarer, List.Centred!.equipmentModel!.Id);

        // The worn weapon first, then from new item to new item, and round again.
        var weapon = SlotOf(eEquipParts.Weapon);
        // The Wayfarer is already in the middle, so the first tap moves on to the Windcutter. The
        // taps happen one by one as the assertion runs through the sequence.
        Assert.Equal([Windcutter, Swiftfangs, Wayfarer, Windcutter], Enumerable.Range(0, 4).Select(_ => TapAndRest(weapon)));

        Play.Tap(List.equipButton.Node);
        Play.Until(() => Hero.EquippedGear!.Id == Windcutter);
        Play.Seconds(0.5);
        Assert.NotEqual(damage, Hero.Damage);
        AssertShowsTotals();
        // What is worn cannot be put on again, so the button is gone.
        Assert.False(List.equipButton.Node.Active);

        // The flash of the button is over when the next card has its buttons.
        TapAndRest(SlotOf(eEquipParts.Head));
        Assert.False(List.fx_Equipment_Equip_Button.Node.Active);
        var visor = Owned(ScrapperVisor);
        Play.Tap(List.categoryController.TabList[visor.EquipmentData.EquipmentCategory].Node);
        Play.Seconds(1);
        // The tab narrows the list to its category, in which the visor is the only item owned.
        Assert.Equal([visor], Scenes.FindAll<EquipmentElement>().Select(card => card.equipmentModel));
        Play.Tap(List.equipButton.Node);
        Play.Until(() => Hero.EquippedHead!.Id == ScrapperVisor);
        // One piece of a set does not bring its bonus.
        Assert.False(Page.setBonus.setAbilityText.Node.Active);

        Play.Tap(Scenes.FindOne<PresetUI>()!.tabController.TabList[1].Node);
        Play.Until(() => Hero.SelSlot == 2);
        Play.Seconds(1);
        // The second preset still has the starting things, so the changes above went to the first
        // preset only.
        Assert.Equal((Wayfarer, SquireHelm), (Hero.EquippedGear!.Id, Hero.EquippedHead!.Id));

        Play.Tap(Scenes.FindOne<PresetUI>()!.tabController.TabList[0].Node);
        Play.Until(() => Hero.SelSlot == 1);
        // The new login shows that the choice was kept by the servers and not only by this client.
        Play.RestartClient();
        Play.EnterLobby();
        Assert.Equal((Windcutter, ScrapperVisor), (Hero.EquippedGear!.Id, Hero.EquippedHead!.Id));

        // Hit points are cut and not rounded: 1234.7 is shown as 1,234, where n0 alone would give
        // 1,235. The other two are left to the rounding of n0.
        static void AssertShowsTotals() => Assert.Equal(
            new[] { MathF.Truncate(Hero.HitPoint), Hero.Damage, Hero.Weight }.Select(total => $"{total:n0}"),
            Scenes.FindOne<EquipmentSimpleStats>()!.values.Select(label => label.Text));
    }

    [Fact]
    public void TwoTapsUpgradeAnItemAndItsRivalsAreMeasuredAnew()
    {
        Enter((Wayfarer, 12), (Windcutter, 5));
        // The player's own item and not a copy, so its level can be read again after the upgrade.
        var weapon = Hero.EquippedGear!;
        var gold = ModelCenter.Inventory.Gold;

        // A rival that is a little better until the worn weapon has its next level.
        var rival = Owned(Windcutter);
        // Changed in the client's model only. The figures must be worked out anew and the list
        // restocked before a card shows the new level.
        rival.Level = 9;
        rival.ResetEquipmentStatusInfo();
        List.Restock();
        Play.Seconds(1);
        // Found after the restock and kept to the end, where this same card has to change its
        // color without another restock.
        var rivalCard = Scenes.FindAll<EquipmentElement>().Single(card => card.equipmentModel == rival).equipmentCard;
        Assert.Equal(GameConfig.STATUP, rivalCard.equipmentStats.Color);
        Play.Tap(List.upgradeButton.usable.Node);
        Play.Seconds(1);
        var upgrade = Scenes.FindOne<EquipmentUpgradePopup>()!;
        // Asked while the weapon is still at level 3, as the next level may have another price.
        var price = EquipmentUpgradePopup.GetUpgradePrice(weapon);

        Play.Tap(upgrade.upgradeButton.Node);
        Play.Seconds(1);
        // The first tap only asks for confirmation: neither level nor gold has changed.
        Assert.Equal((3, gold), (weapon.Level, ModelCenter.Inventory.Gold));

        // A tap beside the button takes the first one back.
        Assert.Equal(GameTextManager.GetText(GameTextTag.upgrade_confirm), upgrade.buttonGroupInformationLabel.Text);
        Play.Tap(upgrade.cancelTrigger.Node);
        Assert.NotEqual(GameTextManager.GetText(GameTextTag.upgrade_confirm), upgrade.buttonGroupInformationLabel.Text);
        // After the withdrawal this counts as a first tap again, so the next one pays.
        Play.Tap(upgrade.upgradeButton.Node);
        Play.Seconds(1);

        // A double tap pays once.
        TapUpgradeTwice();
        Play.Seconds(4);
        // Two more taps follow, but the level rises by one and the price is taken once.
        Assert.Equal((4, gold - price, weapon.EquipmentStatusInfo.Damage), (weapon.Level, ModelCenter.Inventory.Gold, Hero.Damage));
        Assert.Equal($"{weapon.EquipmentStatusInfo.Damage:n0}", upgrade.stats[0].value1Label.Text);

        Inject.Tap(Key.Escape);
        Play.Seconds(1);
        // The rival has not changed. It is now worse because the worn weapon has become better.
        Assert.Equal(GameConfig.STATDOWN, rivalCard.equipmentStats.Color);
    }

    [Fact]
    public void SparePointsBecomeXCoins()
    {
        Enter((Wayfarer, 12));
        var weapon = Hero.EquippedGear!;
        Play.Tap(List.toXCoinButton.usable.Node);
        Play.Seconds(1);
        var exchange = Scenes.FindOne<ExchangeXCoinPopup>()!;
        // Worked out before the exchange, which brings the count to 0.
        var coins = weapon.Count * weapon.EquipmentData.XCoinRate;
        var (gold, price) = (ModelCenter.Inventory.Gold, exchange.exchangeButton.amount);
        var grey = price.Color;
        // Takes the gold away in the client only, to see the price change color when it cannot be
        // paid. The true sum has to be put back before the exchange.
        ModelCenter.Inventory.SetGold(0, 0);
        Play.Tap("maxButton");
        Assert.NotEqual(grey, price.Color);

        ModelCenter.Inventory.SetGold(0, gold);
        Play.Tap("maxButton");
        Play.Tap(exchange.exchangeButton.Node);
        Play.Until(() => !exchange.IsShown, what: "the popup to close over an item without points");
        // The whole balance is compared, so the player must start without any of these coins.
        Assert.Equal((0, coins), (weapon.Count, ModelCenter.Inventory.XCoin));
    }

    [Fact]
    public void AColorIsTriedOnBeforeItIsBoughtAndOneThatWasOnlyTriedIsGoneAfterwards()
    {
        Enter((SquireHelm, 5));
        TapAndRest(SlotOf(eEquipParts.Head));

        // The paint in the bag pays for the first color, gems for the next.
        var gems = ModelCenter.Inventory.Cash;
        // Colors are single bits: color 1 is 1 << 1 = 2, color 2 is 4. Each pair names the color
        // to try and the bits the own item still has meanwhile: 1 at first, then 2 from the first
        // purchase.
        foreach (var (color, worn) in ((int, int)[])[(1, 1), (2, 2)])
        {
            Play.Tap(Scenes.FindAll<EquipmentColorUI>()[color].Node);
            Play.Seconds(0.5);
            Assert.Equal((1 << color, worn), (Hero.EquippedHead!.SelectColor1, Owned(SquireHelm).SelectColor1));

            Play.Tap(Page.colorChangeTool.buyButton.Node);
            Play.Tap("yesButton");
            Play.Until(() => Owned(SquireHelm).SelectColor1 == 1 << color);
            Play.Seconds(2);
        }

        // Two colors were bought but gems paid for just one, because Enter credits a single paint.
        Assert.Equal(gems - FactorREFData.Instance.data.EquipcolorPurchasePrice, ModelCenter.Inventory.Cash);
        Play.Tap(Scenes.FindAll<EquipmentColorUI>()[3].Node);
        Play.Seconds(0.5);
        // Color 3 is 1 << 3 = 8. It is not bought, so only the item shown on the hero has it.
        Assert.Equal(8, Hero.EquippedHead!.SelectColor1);

        // An upgrade is of the player's own item, which the hero wears again by then.
        Play.Tap(List.upgradeButton.usable.Node);
        Play.Seconds(1);
        // The same object and not just an equal one: an upgrade of the item that was tried on
        // would miss the player's own.
        Assert.Same(Owned(SquireHelm), Hero.EquippedHead);
        Inject.Tap(Key.Escape);
        Play.Seconds(1);

        Play.Tap(Scenes.FindAll<EquipmentColorUI>()[3].Node);
        Play.Seconds(0.5);
        Assert.Equal(8, Hero.EquippedHead!.SelectColor1);
        Play.Tap("homeButton");
        AssertArrivesAt(LobbyTarget.Home);
        // Leaving the page ends a trial as well, with no purchase and no popup.
        Assert.Same(Owned(SquireHelm), Hero.EquippedHead);
    }

    [Fact]
    public void AFinishedItemOffersNoFurtherLevel()
    {
        Enter((Wayfarer, 100));
        // Set in the client's model, which is enough for a popup that only shows the limit.
        Owned(Wayfarer).Level = (short)Owned(Wayfarer).EquipmentData.TrainingMaxLevel;
        Lobby.OpenEquipmentUpgradePopup(EquipmentUpgradePopup.ePopupMode.Normal, Owned(Wayfarer));
        Play.Seconds(1);
        var upgrade = Scenes.FindOne<EquipmentUpgradePopup>()!;
        Assert.Equal(
            (GameTextManager.GetText(GameTextTag.upgrade_maxLv), true, false),
            (upgrade.buttonGroupInformationLabel.Text, upgrade.maxButton.Active, upgrade.upgradeButton.Node.Active));

        Inject.Tap(Key.Escape);
        Play.Seconds(1);
        Lobby.OpenEquipmentUpgradePopup(EquipmentUpgradePopup.ePopupMode.EquipmentTestMode, Owned(Wayfarer));
        Play.Seconds(1);
        // The space before the number matters: without it, a label ending in 115 would pass for
        // level 15.
        Assert.EndsWith($" {Owned(Wayfarer).Level}", upgrade.levelControllerGroup.levelLabel.Text);
        upgrade.CloseAtOnce();

        // Levels are tried out also without a single point, though none is in reach.
        (Owned(Wayfarer).Level, Owned(Wayfarer).Count) = (1, 0);
        Lobby.OpenEquipmentUpgradePopup(EquipmentUpgradePopup.ePopupMode.EquipmentTestMode, Owned(Wayfarer));
        Play.Seconds(1);
        Assert.Equal(("0", "Lv. 1"), (upgrade.card.materialCount.Text, upgrade.levelControllerGroup.levelLabel.Text));
    }

    [Fact]
    public void WheelAndKeysStepTheCardsAndWhatTheShopBringsJoinsThem()
    {
        Enter((Windcutter, 1));
        var view = Page.lobbyHeroTouchContoller!;
        Inject.Wheel(Ui.ToScreen(List.scrollView.Bounds.Center), -1);
        Play.Seconds(1);
        // The wheel over the cards steps to the next one and must not reach the hero's view, whose
        // zoom stays at 0.
        Assert.Equal((Windcutter, 0), (List.Centred!.equipmentModel!.Id, view.Zoom));

        Inject.Tap(Key.Left);
        Play.Seconds(1);
        Assert.Equal(Wayfarer, List.Centred!.equipmentModel!.Id);

        Play.Tap(List.costumePopupOpenButton.usable.Node);
        Play.Seconds(0.5);
        Inject.Tap(Key.Right);
        Play.Seconds(1);
        // While the costume popup is open, the key must not move the cards behind it.
        Assert.Equal((true, Wayfarer), (Page.costumeDetailPopup.IsShown, List.Centred!.equipmentModel!.Id));
        Inject.Tap(Key.Escape);
        Play.Seconds(1);

        ModelCenter.Inventory.AddEquipmentModel(Swiftfangs, 1);
        List.Restock();
        Play.Seconds(1);
        // Restocking adds the new card but keeps the one in the middle where it was.
        Assert.Equal(Wayfarer, List.Centred!.equipmentModel!.Id);
        Assert.True(CardOf(Swiftfangs).Get<EquipmentElement>()!.IsEnableNew);

        // The same wheel over the hero zooms instead of stepping.
        Inject.Wheel(Ui.ToScreen(view.Node.Get<Widget>()!.Bounds.Center), 2);
        Play.Seconds(0.2);
        Assert.True(view.Zoom > 0);
        Play.Tap("resetZoomButton");
        Play.Seconds(1);
        Assert.Equal(0, view.Zoom);
    }

    [Fact]
    public void ACostumeIsTriedOnByATapAndTheStripStepsFromTheOneThatWasDraggedToTheMiddle()
    {
        Enter();
        var own = Held();
        Play.Tap(Scenes.FindAll<CostumeChangeToolElement>()[1].thumbnail.Node);
        // Checked right after the tap, with no wait: the weapon in the hero's hand is already
        // another object.
        Assert.NotSame(own, Held());
        Play.Seconds(0.5);
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);

        // Also one that only swings back to where it stood is tried on, and so is explained again.
        Hand.Drag("strip", new Vector2(-20, 0));
        Play.Seconds(1);
        Assert.True(Page.costumeDetailPopup.IsShown);
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);

        Play.Tap(Page.costumeChangeTool.leftButton);
        Play.Seconds(1);
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        // The left button has led back to the first look, and this drag brings the second to the
        // middle. The right button must then reach the third, Jade. Counting from the first look
        // it would show Gilded once more.
        Hand.Drag("strip", new Vector2(-116, 0));
        Play.Seconds(1);
        Assert.Equal("Gilded Wayfarer", Page.costumeDetailPopup.title.Text);
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        Play.Tap(Page.costumeChangeTool.rightButton);
        Play.Seconds(1);
        Assert.Equal("Jade Wayfarer", Page.costumeDetailPopup.title.Text);
        Inject.Tap(Key.Escape);

        // The strip, which has gone meanwhile, comes back on the look that is explained.
        Play.Seconds(4);
        Play.Tap(List.costumePopupOpenButton.usable.Node);
        Play.Seconds(1);
        // The tried looks were not bought, so the weapon's own look is explained. It is the first
        // of the strip, so there is nothing to its left.
        Assert.Equal(("Wayfarer", false), (Page.costumeDetailPopup.title.Text, Page.costumeChangeTool.leftButton.Active));

        static AwakeningEquipment Held() => Lobby.lobbyHeroController.hero.Node.Down<AwakeningEquipment>()!;
    }

    /// <summary>
    /// With a voucher for costume 2 the popup offers the ticket, although the player has gems
    /// enough. Without one it names the price in gems.
    /// </summary>
    [Theory]
    [InlineData(0, "Buy Jade Wayfarer for 200 gems?", "Yes")]
    [InlineData(1, "Jade Wayfarer", "Use ticket")]
    public void ALockedCostumeNamesWhatPaysForIt(int vouchers, string question, string yes)
    {
        Enter();
        ModelCenter.Inventory.AddInventoryItem(eGoodsType.EquipCostume, 2, vouchers);
        // Calls the button's handler directly, so the third costume need not be in view.
        Page.costumeChangeTool.OnClickBuyButton(Scenes.FindAll<CostumeChangeToolElement>()[2]);
        Play.Seconds(0.5);
        var popup = Scenes.FindOne<CommonPopup>()!;
        Assert.Equal((question, yes), (popup._desc.Text, popup._yesButton.Text));
    }

    int TapAndRest(Node slot)
    {
        Play.Tap(slot);
        // Gives the list time to come to rest, since the middle card is read right after.
        Play.Seconds(1);
        return List.Centred!.equipmentModel!.Id;
    }

    void Enter(params (int Id, int Count)[] items)
    {
        Play.EnterLobbyAs(player =>
        {
            foreach (var (id, count) in items)
                player.Credit(eGoodsType.Equip, id, count);
            player.Credit(eGoodsType.Gold, 0, 10_000);
            player.Credit(eGoodsType.Cash, 0, 1000);
            player.Credit(eGoodsType.Paint, 0, 1);
        });
        // The guide entries exist before the page opens, so it finds them when it builds its
        // cards. The Wayfarer gets none, as the hero wears it from the start.
        foreach (var (id, _) in items.Where(item => item.Id != Wayfarer))
            ModelCenter.Guide.AddData(eGuideType.Equipment, id);

        OpenPage();
    }
}
