/*
 * Checks the windows that open at a chest, a jar, a shop or a warp, from how they open through
 * what they ask of the server to how they close. Approach stands the hero at a thing and returns
 * the window that belongs to it; Open goes on to fire the function button, let time pass and
 * answer a list request if one was sent. The tests then act by taps, keys and server messages, and
 * read the result from the window's state and the requests left in the battle. Simulated time has
 * to pass between such steps, since windows open and close over time.
 */
using Brimzel.Map;
using TolvanBattle;
using static Staging.ObjectYard;

namespace Client.Tests;

[Trait(Lane.Name, Lane.Fights)]
public sealed class MapObjectWindowTests : GameTest
{
    static GameSceneManager Scene => GameSceneManager.Instance;

    static GameSceneUIController Screen => GameSceneUIController.Instance;

    /// <summary>
    /// Pairs each of the four places with each of the six ways out, which makes 24 cases.
    /// </summary>
    public static IEnumerable<object[]> WaysOut =>
        from place in (string[])["chest", "jar", "shop", "warp"]
        from way in (string[])["button", "escape", "away", "fall", "death", "end"]
        select new object[] { place, way };

    [Theory]
    [MemberData(nameof(WaysOut))]
    public void EveryWayOutOfAWindowFreesTheHero(string place, string way)
    {
        var yard = new ObjectYard(credit: 100);
        var window = Open(yard, place);
        // While a window is open the pad's attack place is faded, so an alpha below 1 shows that
        // the window has taken hold of the controls.
        Assert.Equal((true, true), (Screen.IsOpenedUI(), Screen.dPad.attackPlace.Alpha < 1));

        if (way == "button")
            Hand.Tap(window.Node.Search("closeButton")!);
        else if (way == "escape")
            Inject.Tap(Key.Escape);
        else if (way == "away")
            yard.StepAway();
        else if (way == "fall")
            yard.Battle.Me.SetBehaviourState(eBehaviourState.Groggy, isClient: true);
        else if (way == "death")
            yard.Battle.Receive(new DeadCharacter { DeadCharacterIndex = 1, KillCharacterIndex = 2, AliveHeroCnt = 2 });
        else
            Screen.BattleEnd();

        // Closing takes time, so both the controller and the window's own ui are looked at only
        // after 0.4 seconds.
        Seconds(0.4);
        Assert.Equal((false, false), (Screen.IsOpenedUI(), window.ui.Shown));
        // The other three ways put the hero down, kill him or end the battle, so only after these
        // three is he expected to move again.
        if (way is "button" or "escape" or "away")
            Until(() => yard.Battle.Me.IsCanMove, seconds: 2);
    }

    [Theory]
    [InlineData(10120)]
    [InlineData(0)]
    public void AHeroWhoIsDrivenAwayIsNotHeldByAWindowThatIsStillToOpen(int bonusCard)
    {
        var yard = new ObjectYard();
        Approach(yard, "chest");
        Scene.FireFunctionButton();
        Seconds(1.5);
        var chest = ChestOf(201);
        (chest.BonusTpEquipId, chest.BonusTpEquipAmount) = (bonusCard, 5);
        // With card 10120 the bonus card comes before the window, with 0 there is none; the two
        // cases cover both paths from the answer to the opening.
        yard.Battle.Receive(chest);
        // Long enough for the answer to be taken in, but short of the window being open, so that
        // the hero leaves in between.
        Seconds(0.1);

        yard.StepAway();
        // A delayed opening would have come by now: the bonus card test below allows the window
        // the same five seconds to appear.
        Seconds(5);

        Assert.False(Screen.IsOpenedUI());
    }

    [Fact]
    public void EscapeAnswersAQuestionBeforeItClosesTheWindowBelow()
    {
        var window = Open(new ObjectYard(), "shop");
        DialogManager.Instance.ShowPopup(ePopupBtnType.YesNo, "Title", "Question", _ => { });
        // The first Escape removes the popup and leaves the shop open, the second reaches the
        // shop. The popup is expected to be gone both times.
        foreach (var isOpenAfterwards in (bool[])[true, false])
        {
            Seconds(0.5);
            Inject.Tap(Key.Escape);
            Seconds(0.5);
            Assert.Equal((false, isOpenAfterwards), (DialogManager.Instance.IsShowPopup, window.IsOpen));
        }
    }

    [Fact]
    public void NoShopCoversTheCreditsInANarrowWindow()
    {
        // At 4:3 there is little width to spare, so a shop that is too wide would reach over the
        // credit bar.
        Engine.Screen.SetSize(960, 720);
        var window = Open(new ObjectYard(), "shop");
        var teamShop = Screen.battleWindow.specialCreditShop;
        teamShop.OpenBuyCreditShop();
        Seconds(0.5);

        var credits = Screen.creditBar.ui.Get<Widget>()!.Bounds;
        // Each frame must start inside the left edge of the screen and end no further right than
        // where the credits begin.
        Assert.All([window, teamShop], shop =>
        {
            var frame = shop.Node.Search("back")!.Get<Widget>()!.Bounds;
            Assert.True(frame.Min.X >= Ui.Rect.Min.X && frame.Max.X <= credits.Min.X);
        });
    }

    [Fact]
    public void TakeAllGivesEachNewPlayItemItsOwnSlotAndTheRestAsksForOne()
    {
        var yard = new ObjectYard(drone: FirstDrone);
        var window = (UIChestItemSelect)Open(yard, "chest");
        // One press asks for all that needs no decision: position 0 takes no slot and is sent with
        // -1, while the next two get the free slots 1 and 2. Position 3 finds no slot left and is
        // not sent.
        Inject.Tap(Key.E);
        Seconds(0.1);
        Assert.Equal([(0, -1), (1, 1), (2, 2)], Takes());

        // Puts the two items into the hero's slots, so that both are full when the fourth thing is
        // tapped.
        yard.Battle.Me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem1, 201);
        yard.Battle.Me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem2, 403);
        Hand.Tap(window.productItems[3]);
        // With full slots the tap alone sends nothing; the key 2 then names the slot to replace,
        // and only this sends position 3 with slot 2.
        Assert.Empty(Takes());
        Inject.Tap(Key.Digit2);
        Frames();
        Assert.Equal([(3, 2)], Takes());
        // Nothing is left to ask for, so the window is already closing although the test has
        // delivered no answer.
        Assert.Equal(ItemSelectWindow.eState.Closing, window.CurrentState);

        // One request may carry several takes, so they are flattened into pairs of position and
        // slot. Take also removes what it returns, which is why a second call comes back empty
        // unless something new was sent.
        List<(int, int)> Takes() => yard.Battle.Take<ChestItemTakeQ>()
            .SelectMany(request => request.ChestItemTakes!)
            .Select(take => ((int)take.ChestItemPos, (int)take.PlayItemSlot))
            .ToList();
    }

    [Theory]
    [InlineData("chest")]
    [InlineData("jar")]
    public void WhatAnotherHeroTakesLeavesTheWindow(string place)
    {
        var yard = new ObjectYard();
        // Both slots are filled beforehand, so tapping a play item opens the choice of a slot
        // instead of taking the item at once.
        yard.Battle.Me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem1, 101);
        yard.Battle.Me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem2, 801);
        var window = (ItemSelectWindow)Open(yard, place);
        var things = window.productItems.FindAll(button => button.IsCanSelect);
        var wanted = things.Find(button => button.PlayItem != null)!;
        Hand.Tap(wanted);

        // Losing something else must not disturb the choice of a slot that is open for the wanted
        // item; losing the wanted item itself must end it.
        Lose(things[^1]);
        Assert.Equal((false, true), (things[^1].IsCanSelect, window.selectPlayItems.Node.Shown));
        Lose(wanted);
        Assert.Equal((false, false), (wanted.IsCanSelect, window.selectPlayItems.Node.Shown));
        Assert.Equal(ItemSelectWindow.eState.Opened, window.CurrentState);
        // This reports the two lost things a second time as well. The repeats must do no harm, and
        // the window closes once nothing is left in it.
        things.ForEach(Lose);
        Assert.Equal(ItemSelectWindow.eState.Closing, window.CurrentState);

        // Reports a thing as taken by hero 2 or 3, never by the player's hero 1. The position is
        // the button's index among all productItems, not among the selectable ones.
        void Lose(ItemSelectButton thing)
        {
            var position = (sbyte)window.productItems.IndexOf(thing);
            yard.Battle.Receive(place == "chest"
                ? new ChestItemTakeA { DoHeroIndex = 2, ChestIndex = 1, ChestItemTakes = [new() { ChestItemPos = position }] }
                : new JarOfSoulsGetA { DoHeroIndex = 3, DeadHeroIndex = 2, JarOfSoulsPos = position });
        }
    }

    [Fact]
    public void WhatIsTakenWhileTheBonusCardIsShownIsNotOfferedAfterwards()
    {
        var yard = new ObjectYard();
        Approach(yard, "chest");
        Scene.FireFunctionButton();
        Seconds(1.5);
        var chest = ChestOf(201);
        (chest.BonusTpEquipId, chest.BonusTpEquipAmount) = (10120, 5);
        yard.Battle.Receive(chest);
        // Arrives right behind the chest's content, before any time has passed, so the window is
        // not open yet and has to remember the loss until the card is gone.
        yard.Battle.Receive(new ChestItemTakeA { DoHeroIndex = 2, ChestIndex = 1, ChestItemTakes = [new() { ChestItemPos = 0 }] });

        Until(() => Screen.chestItemSelect.IsOpen, seconds: 5);
        Assert.Equal([false, true], Screen.chestItemSelect.productItems.Take(2).Select(button => button.IsCanSelect));
    }

    [Theory]
    [InlineData("chest")]
    [InlineData("shop")]
    public void WhoTakesOrBuysSomethingIsNotIdle(string place)
    {
        var window = (ItemSelectWindow)Open(new ObjectYard(credit: 1000), place);
        var watch = Screen.battleWindow.myHeroActionDetect;
        watch.Enabled = true;
        watch.DetectReset();
        // The idle warning has to be up first, or its absence after the tap would prove nothing.
        Seconds(21, each: 0.05);
        Assert.True(watch.root.Shown);

        Hand.Tap(window.productItems[0]);
        Assert.False(watch.root.Shown);
    }

    [Fact]
    public void TheShopSellsOnlyWhatIsAffordableAndEachProductOnce()
    {
        var yard = new ObjectYard(mode: eGameMode.Practice);
        var window = Screen.creditShopItemSelect;
        // Open is not used here, because in practice mode the shop has its products without a
        // CreditShopItemListA from the test.
        yard.StandAt<CreditShop>(2);
        Scene.FireFunctionButton();
        Seconds(0.5);

        var item = (UICreditShopItemButton)window.productItems[3];
        var (price, kind) = (item.GetPrice(), (ePlayItemType)item.PlayItem!.ItemType);
        // One credit short, so the tap must leave the credits as they were.
        Scene.SetCredit(price - 1);
        Hand.Tap(item);
        Assert.Equal(price - 1, Scene.Credit);

        // The pointer stays on the item while the credits change; its description must still stand
        // there after the buttons have been refreshed.
        window.OnPointAtItem(item, isOver: true);
        // Exactly the price is enough, and buying then leaves 0.
        Scene.SetCredit(price);
        Seconds(0.1);
        Assert.Equal((true, item.Description), (item.IsCanSelect, window.description.Text));
        Hand.Tap(item);
        Assert.Equal((0, false), (Scene.Credit, item.IsCanSelect));
        Assert.NotNull(yard.Battle.Me.PlayItemMgr.GetPlayItem(kind));
    }

    [Theory]
    [InlineData("jar")]
    [InlineData("warp")]
    public void TheKeyPressThatOpensAWindowDoesNotCloseIt(string place)
    {
        var yard = new ObjectYard(credit: 100);
        Seconds(4);
        var window = Approach(yard, place);
        // The first press opens the window, which must stay open although the key is held for 0.6
        // seconds. Only a second, separate press closes it.
        foreach (var isOpenAfterwards in (bool[])[true, false])
        {
            Inject.KeyDown(Key.E);
            Seconds(0.6);
            Inject.KeyUp(Key.E);
            Seconds(0.4);
            Assert.Equal(isOpenAfterwards, window.IsOpen);
        }
    }

    [Fact]
    public void WarpsLeadToTheChosenZoneOrToTheGroundNearestTheMark()
    {
        var yard = new ObjectYard(credit: WarpCost);
        var zones = (UIWarpZoneSelect)Open(yard, "warp");
        // The zone the hero stands in is not offered. Zones count from 1 but the icons from 0, so
        // icon 2 leads to zone 3.
        Assert.Equal(["2", "3"], zones.arriveZoneIcons.Where(button => button.Node.Active).Select(button => button.Text));
        Hand.Tap(zones.arriveZoneIcons[2]);
        Assert.Equal(3, Assert.Single(yard.Battle.Take<WarpMoveQ>()).ArriveIndex);

        var spots = Screen.warpPositionSelect;
        // This window opens by standing in the zone, with no function button fired.
        yard.StandAt<WarpSelectStartZone>(0);
        Seconds(0.3);
        // The mark lies 200 to the right of the map's middle. The request is expected to hold an x
        // between 11 and 13, the ground nearest to it.
        Hand.TapAt(spots.mapImage.Node.WorldPosition.XY() + new Vector2(200, 0));
        Hand.Tap("goButton");
        var request = Assert.Single(yard.Battle.Take<WarpMoveQ>());
        // An index of -1 means that no zone was chosen and the position counts.
        Assert.Equal(-1, request.ArriveIndex);
        Assert.InRange(request.PosX, 11, 13);

        yard.Battle.Receive(new WarpMoveA { CharacterIndex = 1, StartIndex = 1, ArriveIndex = -1, PosX = request.PosX });
        Seconds(0.3);
        Assert.False(spots.IsOpen);
    }

    [Fact]
    public void WithoutWalkableGroundNoWarpIsAskedFor()
    {
        var yard = new ObjectYard();
        yard.StandAt<WarpSelectStartZone>(0);
        // With all ground switched off there is no nearest point to fall back on, so confirming
        // must send nothing.
        foreach (var area in Scenes.FindAll<GroundArea>())
            area.Node.Active = false;

        Screen.warpPositionSelect.OnClickGoPosition();
        Assert.Empty(yard.Battle.Take<WarpMoveQ>());
    }

    [Fact]
    public void InADuelTheTeamShopSellsEachProductOnceAndClosesWithTheRound()
    {
        var battle = new ObjectYard(credit: 500, match: eBattleMatchType.SingleRoundMatch).Battle;
        var shop = Screen.battleWindow.specialCreditShop;
        // In a duel the wait before the round opens the team shop by itself, without the hero
        // standing anywhere.
        battle.Receive(new RoundReadyWait { ServerTime = In(0), ReadyEndTime = In(20) });
        Seconds(0.5);

        var product = shop.Node.All<UISpecialCreditShopItemButton>()[0];
        Hand.Tap(product);
        var request = Assert.Single(battle.Take<TeamCreditShopBuyQ>());
        Assert.Equal((product.TeamCreditShopID, 1), (request.TeamCreditShopId, request.PlayItemSlot));

        // Marks the product as sold, after which the same tap must send no second request.
        shop.UpdateSoldOutShopInfo(product.TeamCreditShopID);
        Seconds(0.5);
        Hand.Tap(product);
        Assert.Empty(battle.Take<TeamCreditShopBuyQ>());

        Hand.Tap(shop.roundMatchReadyButton);
        Assert.Single(battle.Take<RoundReadyQ>());
        // The start of the round closes the shop at once; no time passes before the check.
        battle.Receive(new RoundStart { ServerTime = In(0), RoundEndTime = In(90) });
        Assert.False(Screen.IsOpenedUI());
    }

    /// <summary>
    /// Stands the hero at the named place and returns its window still closed. A name other than
    /// chest, jar or shop means the warp.
    /// </summary>
    static MapObjectWindow Approach(ObjectYard yard, string place)
    {
        yard.LeaveJar();
        (Component Thing, MapObjectWindow Window) met = place switch
        {
            "chest" => (yard.StandAt<Chest>(), Screen.chestItemSelect),
            "jar" => (yard.StandAt<JarOfSouls>(), Screen.jarOfSoulsSelect),
            "shop" => (yard.StandAt<CreditShop>(2), Screen.creditShopItemSelect),
            _ => (yard.StandAt<WarpStartZone>(), Screen.warpZoneSelect),
        };

        // The function button acts on the selected object, so a wrong selection is caught here
        // rather than as a window that fails to open.
        Assert.Same(met.Thing, Scene.SelectedFunctionMapObj);
        return met.Window;
    }

    /// <summary>
    /// Opens the window of a place and fills it. The chest and the shop ask the server for a list
    /// and are answered here; jar and warp send neither request and get no answer.
    /// </summary>
    static MapObjectWindow Open(ObjectYard yard, string place)
    {
        var window = Approach(yard, place);
        Scene.FireFunctionButton();
        Seconds(1.5);
        // Sent is only read, so the requests stay there. A chest request left from an earlier
        // opening would be answered first, even if a shop is opened now.
        if (yard.Battle.Sent!.OfType<ChestItemListQ>().Any())
            yard.Battle.Receive(ChestOf(201, 403, 701));
        else if (yard.Battle.Sent!.OfType<CreditShopItemListQ>().Any())
            yard.Battle.Receive(new CreditShopItemListA { CreditShopIndex = 1, ShopProductIds = [2, 5] });

        Seconds(0.4);
        return window;
    }
}
