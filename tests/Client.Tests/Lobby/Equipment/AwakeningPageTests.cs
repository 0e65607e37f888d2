/*
 * Works the awakening page for one sword, from paying through the charge-up to the result. Enter
 * prepares the account on the server, restarts the client so that it signs in to that state, and
 * opens the page. The tests then tap and compare labels with the client's models, which the static
 * properties look up anew at every use. One test also puts a faulty line between client and
 * servers and compares the client's stock with the server's.
 */
using Brimzel.Character;
using Brimzel.UI.AwakeningUI;
using Tolvan;
using TolvanGame;

namespace Client.Tests;

/// <summary>The awakening page, worked by taps against the real servers.</summary>
public sealed class AwakeningPageTests : LobbyTest
{
    const int Wayfarer = 10820;
    const int WarlordHelmet = 20151;

    /// <summary>The server then draws a failure, a success and a great success.</summary>
    const int FailsThenSucceeds = 6;

    /// <summary>
    /// Looked up at each use, so a window from before a restart is never held.
    /// </summary>
    static AwakeningWindow Page => Scenes.FindOne<AwakeningWindow>()!;

    static AwakeningResultPopup Result => Page.awakeningResultPopup;

    static EquipmentModel Sword => ModelCenter.Inventory.GetEquipmentModel(Wayfarer)!;

    static int Modules(eGoodsType kind) => ModelCenter.Inventory.CountOf(kind);

    [Fact]
    public void AWeaponFailsAwakensAndAwakensGreatlyAndItsHeroHasItsLights()
    {
        Seed = FailsThenSucceeds;
        Enter(modules: 40, points: 200);
        Play.Tap(Page.awakeningController.cost.awakeningButton.usable.Node);
        Play.Seconds(0.5);
        Assert.False(Page.awakeningPopup.awakeningPercentGroup.Active);
        // The chances are visible only while the trigger is held, so they are read between press
        // and release.
        var chances = Hand.Press("awakeningPercentTrigger");
        Assert.Equal("40.00%", Page.awakeningPopup.awakeningPercentEelement_Failed.rate.Text);
        Assert.True(Page.awakeningPopup.awakeningPercentGroup.Active);
        Hand.ReleaseAt(chances);

        // A second tap pays nothing more, and cuts the long charge-up short.
        var button = Page.awakeningPopup.cost.awakeningButton.usable.Node;
        Play.Tap(button);
        // An empty title shows that the charge-up is still running when the second tap comes.
        Assert.Equal("", Result.failTitle.Text);
        Play.Tap(button);
        Play.Seconds(1);
        // One try costs 4 modules and 25 copies: 40 becomes 36 and 200 becomes 175. A second
        // payment would leave 32 and 150.
        Assert.Equal((36, 175), (Modules(eGoodsType.AwakeningModuleGear), Sword.Count));
        AssertShows(GameTextTag.conmmon_failed, eEquipmentAwakening.None, hasFigures: false);

        Play.Tap(Result.cost.awakeningButton.usable.Node);
        // This time nothing is tapped, so the show runs to its end uncut.
        Play.Seconds(6);
        AssertShows(GameTextTag.awakening_result_title_success, eEquipmentAwakening.Normal, hasFigures: true);
        Assert.Equal($">> {Sword.EquipmentStatusInfo.Damage:0.#}", Result.statusGroup.rows[0].addValue.Text);

        // After a success the next step is a great awakening, which has its own button.
        Play.Tap(Result.cost.greatAwakeningButton.usable.Node);
        Play.Seconds(6);
        AssertShows(GameTextTag.awakening_result_title_greatsuccess, eEquipmentAwakening.Great, hasFigures: true);
        // The hero keeps its own copy of the grade and the damage, which must follow the sword
        // without equipping it again.
        Assert.Equal((eEquipmentAwakening.Great, Sword.EquipmentStatusInfo.Damage),
            (Player.CurrentHero!.heroInfo.AwakeningGear, Player.CurrentHero.Damage));

        Play.Tap("cancelButton");
        Play.Seconds(0.5);
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        Play.Tap("homeButton");
        AssertArrivesAt(LobbyTarget.Home);
        Assert.Contains(Lobby.lobbyHeroController.hero.Node.All<AwakeningEquipment>(),
            lights => lights.GreateAwakeningEffect is { Shown: true });
    }

    [Fact]
    public void AnAbilityIsDrawnAnewForGoldOrAModuleAndTheOtherOneStays()
    {
        // The forged sword is already greatly awakened and has two equal abilities, so one
        // remembered value serves as the old value of both.
        Enter(modules: 0, points: 0, forge: sword =>
        {
            sword.Awakening = (byte)eEquipmentAwakening.Great;
            sword.Awakening1Type = sword.Awakening2Type = (byte)eAbilityType.CriticalChance;
            sword.Awk1Value = sword.Awk2Value = 500;
        });
        var (gold, drawn) = (ModelCenter.Inventory.Gold, Sword.Awakening1Value);
        Play.Tap("changeAbilityButton");
        Play.Seconds(0.5);
        // The second tab selects the second ability; the first must keep its value.
        Play.Tap(Page.abilityDetailPopup.abilityTabController.TabList[1].Node);
        // Clicks go on through the whole show, yet only one change may be paid for, as the gold
        // worked out next demands.
        KeepClicking(Hand.MiddleOf(Page.abilityDetailPopup.goldButton.Node), pause: 0.4, seconds: 5);
        gold -= FactorREFData.Instance.data.AwakeningAbilityChangeCostGold[0];
        Assert.Equal((gold, drawn), (ModelCenter.Inventory.Gold, Sword.Awakening1Value));
        Assert.NotEqual(drawn, Sword.Awakening2Value);

        Play.Tap(Page.abilityDetailPopup.abilityModuleButton.Node);
        Play.Seconds(3);
        // Enter credits exactly one such module, so zero means that the change was paid with it.
        Assert.Equal(0, Modules(eGoodsType.AbilityChangeModule));
    }

    [Fact]
    public void WhatIsShortLeadsToTheShopAndCountsOnTheWayBack()
    {
        // The 25 copies are enough for one try, so only the 4 modules are short.
        Enter(modules: 0, points: 25);
        var cost = Page.awakeningController.cost;
        Assert.Equal("[FF0000]0[-]/4", cost.moduleCount.Text);
        // The greyed button still takes taps and leads to the shop.
        Play.Tap(cost.awakeningButton.greyed.Node);
        Play.Until(() => Lobby.ShownShop != null);
        // Credited in the client's inventory only, which is enough because nothing is awakened
        // afterwards.
        ModelCenter.Inventory.AddInventoryItem(eGoodsType.AwakeningModuleGear, 0, 4);
        Play.Seconds(2);
        LeaveShop();
        Play.Seconds(0.5);
        Assert.Equal(("4/4", true), (cost.moduleCount.Text, cost.awakeningButton.Usable));

        // A newcomer's armor is too plain.
        Play.Tap(Page.cardListController.equipmentTypeTabController.TabList[1].Node);
        // The second tab has nothing to awaken, so a notice takes the place of the content.
        Assert.Equal((true, false), (Page.awakeningController.emptyInfo.Active, Page.awakeningController.content.Active));

        // A legend awakens once.
        Page.awakeningController.Set(new EquipmentModel(eEquipParts.Head, WarlordHelmet, 1, awakening: eEquipmentAwakening.Normal));
        // The helmet is a model made for this check. Once complete it has no further price, so the
        // counts stand without a slash and a cost.
        Assert.Equal(
            ("0", "1", true, false),
            (cost.moduleCount.Text, cost.tpCount.Text, Page.awakeningController.completeInfo.Active,
                Page.awakeningController.helpText.Active));
    }

    [Fact]
    public void ALostAnswerAndAKilledServerTakeNothingTwiceAndTheShowGoesOn()
    {
        // The line has to stand before the client signs in, so Enter opens it through its
        // callback, after the restart; it is set once Enter returns.
        FaultyLine? opened = null;
        Enter(modules: 100, points: 400, () => opened = new FaultyLine(() => Play.Servers.Address, Play.KillServers));
        using var line = opened!;
        // Only the first sending of an awakening request is disturbed, and its retries pass. The
        // first request loses its answer; later ones have the server killed after handling them.
        line.Plan = envelope => envelope is not { Protocol: EquipAwakeningReq, Retry: 0 } ? Fault.None
            : line.Faults.IsEmpty ? Fault.Lost : Fault.KilledAfter;
        Play.Tap(Page.awakeningController.cost.awakeningButton.usable.Node);
        Play.Seconds(0.5);
        Play.Tap(Page.awakeningPopup.cost.awakeningButton.usable.Node);
        for (var tries = 1; tries <= 3; tries++)
        {
            Play.Until(() => Result.touchEventTriger.Active, what: $"the charge-up of try {tries}");

            // Also in the middle of the show.
            Play.KillServers();
            Play.Seconds(9);
            var (spent, points) = (100 - Modules(eGoodsType.AwakeningModuleGear), Sword.Count);
            // The expected pair is the client's own stock, since 100 - spent is what it still
            // holds. A retry charged twice on the server alone would break the equality.
            Play.Servers.Accounts.Change(Play.PlayerId, player => Assert.Equal(
                (100 - spent, points),
                (player.CountOf(eGoodsType.AwakeningModuleGear), player.Account.FindEquipment(Wayfarer)!.Cnt)));
            // A great awakening is the last grade, so there is nothing left to try.
            if (Sword.Awakening == eEquipmentAwakening.Great)
                break;

            var cost = Result.cost;
            // A failure leaves the ordinary button active, a success the one for the great
            // awakening.
            Play.Tap((cost.awakeningButton.Node.Active ? cost.awakeningButton : cost.greatAwakeningButton).Node);
        }

        // Both kinds must have occurred, in this order, so the test needs at least two tries
        // before the sword is done.
        Assert.Equal([Fault.Lost, Fault.KilledAfter], line.Faults.Select(fault => fault.Fault).Distinct());
    }

    /// <summary>
    /// A result fills one of the two titles. Comparing them joined also proves that the other is
    /// empty.
    /// </summary>
    static void AssertShows(GameTextTag title, eEquipmentAwakening grade, bool hasFigures) => Assert.Equal(
        (GameTextManager.GetText(title), grade, hasFigures),
        (Result.resultTitle.Text + Result.failTitle.Text, Sword.Awakening, Result.statusGroup.Node.Active));

    void Enter(int modules, int points, Action? beforeSignIn = null, Action<EquipInfo>? forge = null)
    {
        Play.EnterLobby();
        // Changed on the server while the old client still runs, so the restart below is what
        // brings the new stock into the client.
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
        {
            player.Credit(eGoodsType.Equip, Wayfarer, points);
            player.Credit(eGoodsType.AwakeningModuleGear, 0, modules);
            player.Credit(eGoodsType.AbilityChangeModule, 0, 1);
            player.Credit(eGoodsType.Gold, 0, 5000);
            // Runs after the credits, so that the sword is there to be found.
            forge?.Invoke(player.Account.FindEquipment(Wayfarer)!);
        });
        Play.RestartClient();
        beforeSignIn?.Invoke();
        Play.EnterLobby();
        Lobby.GoAwakeningWindow(Wayfarer);
        AssertArrivesAt(LobbyTarget.Awakening);
        Play.Seconds(1.5);
    }
}
