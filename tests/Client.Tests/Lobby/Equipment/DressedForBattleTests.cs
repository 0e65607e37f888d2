/*
 * Changes the hero by presets, costumes, upgrades, awakening, souls, drones and skins, and checks
 * that battles show the same hero. EnterRich fills the account and opens the equipment page, and
 * helper methods then make one change each. OnThePage and InBattle read the same six figures from
 * the lobby and from the fighter, and AssertFightsAsShown compares them in a practice battle and
 * in one run by a server. The test of the sex switch fights no battle and looks at the hero after
 * the restart instead.
 */
using Brimzel.UI.AwakeningUI;
using Server;
using Tolvan;
using HeroInfo = Brimzel.Character.HeroInfo;

namespace Client.Tests;

/// <summary>What a player does to the hero on the equipment page, and whom the others then meet.</summary>
public sealed class DressedForBattleTests : EquipmentTest
{
    /// <summary>
    /// A costume's id, while the equal number below is the id of a skin set.
    /// </summary>
    const int GildedWayfarer = 1;
    const int Corsair = 1;
    const int CorsairHat = 11;
    const int Aegis = 302;

    /// <summary>One for him only, one for her only.</summary>
    const int FestivalJacket = 104;
    const int RoyalMantle = 106;

    /// <summary>The server then draws a success for the first try.</summary>
    const int Awakens = 2;

    static LobbyHero StageHero => Lobby.lobbyHeroController.hero;

    /// <summary>
    /// Builds a new value on each read, so figures stored before a change keep the old state for
    /// comparison.
    /// </summary>
    static Figures OnThePage =>
        new(Hero.Damage, Hero.HitPoint, Hero.Stamina, Hero.Weight, Hero.CriticalChance, Hero.CriticalDamage);

    static Figures InBattle
    {
        get
        {
            var stat = HeroManager.Instance.MyHero!.Stat;
            // The maxima of hit points and stamina are taken, since the current values may fall
            // during a battle.
            return new(stat.Damage, stat.HitPointMax, stat.StaminaMax, stat.Weight, stat.CriticalChance, stat.CriticalDamageRate);
        }
    }

    [Fact]
    public void TheFighterHasTheLooksAndFiguresOfTheSecondPreset()
    {
        EnterRich();
        Play.Tap(Scenes.FindOne<PresetUI>()!.tabController.TabList[1].Node);
        // Presets count from 1 and tabs from 0, so TabList[1] is preset 2.
        Play.Until(() => Hero.SelSlot == 2);
        Play.Seconds(1);

        // Read after the preset has changed, so that a later gain comes from the costume and the
        // upgrade alone.
        var plain = OnThePage;
        var look = Scenes.FindAll<CostumeChangeToolElement>().Single(costume => costume.CostumeId == GildedWayfarer);
        Play.Tap(look.buyButton.Node);
        Play.Seconds(0.5);
        Assert.Equal("Buy Gilded Wayfarer for 200 gems?", Scenes.FindOne<CommonPopup>()!._desc.Text);
        Play.Tap("yesButton");
        // The look is stored per preset, and SelectCostume2 is the field of the second.
        Play.Until(() => Hero.EquippedGear!.SelectCostume2 == GildedWayfarer);
        Play.Seconds(2);
        Play.Tap(Page.equipmentListController.upgradeButton.usable.Node);
        Play.Seconds(1);
        TapUpgradeTwice();
        Play.Until(() => Hero.EquippedGear!.Level == 4);
        Play.Seconds(4);
        Inject.Tap(Key.Escape);
        Play.Seconds(1);
        Assert.True(OnThePage.Attack > plain.Attack && OnThePage.CriticalChance > plain.CriticalChance);

        // A color that is only tried stays behind.
        Play.Tap(SlotOf(eEquipParts.Head));
        Play.Seconds(1);
        Play.Tap(Scenes.FindAll<EquipmentColorUI>()[1].Node);
        Play.Seconds(0.5);
        // The second color, tried but not bought, would be 1 << 1 = 2. The fighter must still have
        // 1, which is 1 << 0, the first color.
        AssertFightsAsShown(fighter => Assert.Equal(
            (Wayfarer, GildedWayfarer, 1),
            (fighter.GearDataInfo!.Id, fighter.GearCostumeDataInfo!.CostumeId, fighter.Head!.GetSelectColor(fighter.SelSlot))));
    }

    [Fact]
    public void AnAwakenedWeaponASoulSkinsAndADroneCountInBattleAsOnThePage()
    {
        Seed = Awakens;
        var soul = 0;
        EnterRich(player =>
        {
            // The soul and its armors come from the server's tables, so the test needs no fixed
            // ids. The id is kept for the check in battle, and the three armors are credited
            // because the soul is made of them.
            var row = player.Tables.ArmorSouls.Rows[0];
            soul = row.Id;
            foreach (var id in (int[])[row.RelatedArmorId1, row.RelatedArmorId2, row.RelatedArmorId3, WarlordHelmet])
                player.Credit(eGoodsType.Equip, id, 1);
            // These come on top of the 10 that EnterRich credits first, which makes 35.
            player.Credit(eGoodsType.Equip, Wayfarer, 25);
            player.Credit(eGoodsType.AwakeningModuleGear, 0, 4);
            player.Credit(eGoodsType.SkinSet, Corsair, 1);
            player.Credit(eGoodsType.Drone, Aegis, 1);
            player.Credit(eGoodsType.DroneBattery, 0, 10);
        });
        var plain = OnThePage;
        // Comes first because it taps on the equipment page, where EnterRich ends. The other three
        // go to their own pages.
        WearLegendWithSoul();
        AwakenTheWeapon();
        TakeAegisAlong();
        DressAsCorsair();

        var shown = OnThePage;
        Assert.True(shown.Attack > plain.Attack && shown.HitPoints > plain.HitPoints && shown.CriticalChance > plain.CriticalChance);
        Play.Seconds(1);
        Play.Tap("homeButton");
        AssertArrivesAt(LobbyTarget.Home);
        Play.ArriveInLobby();
        // The head carries two ids: the skin's, which is only the look, and the helmet's below it,
        // which must still be the one put on.
        AssertFightsAsShown(fighter => Assert.Equal(
            (eEquipmentAwakening.Normal, soul, Aegis, CorsairHat, WarlordHelmet),
            (fighter.AwakeningGear, fighter.Head!.ArmorSoulId, fighter.DroneId, fighter.HeadSkin?.skinData?.Id, fighter.Head.Id)));
    }

    [Fact]
    public void TheSexSwitchStartsTheGameAnewWithTheOtherHeroInTheSameThings()
    {
        // Both skins are credited because the hero's sex is known only once the lobby stands.
        EnterRich(player => Array.ForEach((int[])[FestivalJacket, RoyalMantle], skin => player.Credit(eGoodsType.Skin, skin, 1)));
        // Picks the skin that only the present hero can wear, so that the switch has something to
        // take off.
        var (other, bound) = StageHero.Sex == eSex.Male ? (eSex.Female, FestivalJacket) : (eSex.Male, RoyalMantle);
        var skin = ModelCenter.Inventory.GetSkinModel(StageHero.Sex, bound)!;
        ModelCenter.Inventory.ReqSkinChange((eEquipParts)skin.skinData!.EquipParts, skin, null);
        Play.Until(() => Hero.IsEquipped(skin));
        Play.Tap("genderButton");
        Play.Tap("noButton");
        Play.Seconds(1);
        // A refusal must leave the hero as he was, the skin included.
        Assert.True(Hero.IsEquipped(skin));

        Play.Tap("genderButton");
        Play.Tap("yesButton");
        // The old lobby has to go first, or the checks could still read the hero from before the
        // switch.
        Play.Until(() => !LobbySceneUIController.IsLive());
        Play.ArriveInLobby();
        Assert.Equal((other, Wayfarer, SquireHelm), (StageHero.Sex, Hero.EquippedGear!.Id, Hero.EquippedHead!.Id));
        // One of the two parts held the skin, depending on the sex at the start, so both are
        // checked.
        Assert.Equal((null, null), (Hero.EquippedBody_Skin, Hero.EquippedCape_Skin));
    }

    /// <summary>By taps on the equipment page: the helmet is worn, its soul made and set.</summary>
    void WearLegendWithSoul()
    {
        Play.Tap(SlotOf(eEquipParts.Head));
        Play.Seconds(1);
        // The equip button acts on the card in the middle, so the helmet has to be brought there
        // before the tap.
        Page.equipmentListController.CenterOn(CardOf(WarlordHelmet).Get<EquipmentElement>()!);
        Play.Seconds(1);
        Play.Tap("equipButton");
        Play.Until(() => Hero.EquippedHead!.Id == WarlordHelmet);
        Play.Seconds(1);
        PutFirstSoulInto(WarlordHelmet);
        Play.Seconds(1);
        Inject.Tap(Key.Escape);
        Play.Seconds(1);
    }

    void AwakenTheWeapon()
    {
        Lobby.GoAwakeningWindow(Wayfarer);
        AssertArrivesAt(LobbyTarget.Awakening);
        Play.Seconds(1);
        var altar = Scenes.FindOne<AwakeningWindow>()!;
        // This button only opens the popup, and the one in the popup starts the awakening.
        Play.Tap(altar.awakeningController.cost.awakeningButton.Node);
        Play.Seconds(0.5);
        Play.Tap(altar.awakeningPopup.cost.awakeningButton.Node);
        // A fixed wait with no check of the outcome. A failed try shows only in the caller's
        // comparison with the battle.
        Play.Seconds(8);
    }

    void TakeAegisAlong()
    {
        Lobby.GoDroneWindow();
        AssertArrivesAt(LobbyTarget.Drone);
        Play.Seconds(1);
        Play.Tap(Scenes.FindAll<DroneElement>().Single(element => element.Drone.Id == Aegis).Node);
        Play.Tap("mountButton");
        // Selection is complete only when the player's model names the drone, so leaving earlier
        // could miss it.
        Play.Until(() => Player.SelDroneId == Aegis);
    }

    void DressAsCorsair()
    {
        Lobby.GoSkinWindow();
        AssertArrivesAt(LobbyTarget.Skin);
        Play.Seconds(1);
        // Each tap puts on one piece of the set, and nothing is kept until the save button is
        // tapped. Cards without a set give null here and are passed over.
        foreach (var card in Scenes.FindAll<SkinCard>().FindAll(card => card.Set?.SkinSetInfo.setId == Corsair))
            Play.Tap(card.Node);

        Play.Tap("saveSkinButton");
        Play.Until(() => Hero.EquippedCape_Skin != null);
    }

    /// <summary>
    /// In practice, where the client works the hero out, and in a battle whose server does so, the figures are those of the page.
    /// </summary>
    void AssertFightsAsShown(Action<HeroInfo> checkLooks)
    {
        // Taken once before leaving the page, so both battles are measured against the same
        // figures.
        var shown = OnThePage;
        Play.Tap("trainingButton");
        Play.Tap("yesButton");
        Play.AwaitBattle();
        AssertMyHero();

        // Leaves the practice battle by a restart, so the second fighter is built from what the
        // servers have kept and not from what this client remembers.
        Play.RestartClient();
        Play.EnterLobby();
        Play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_NormalBattleRoyal, 1, [new Entrant(Play.PlayerId)]));
        AssertMyHero();

        void AssertMyHero()
        {
            Assert.Equal(shown, InBattle);
            checkLooks(HeroManager.Instance.MyHero!.HeroInfo);
        }
    }

    /// <summary>
    /// The extra credits run after the basic ones in the same change of the account, so all of them
    /// are there at login.
    /// </summary>
    void EnterRich(Action<Server.Player>? more = null)
    {
        Play.EnterLobbyAs(player =>
        {
            player.Credit(eGoodsType.Equip, Wayfarer, 10);
            player.Credit(eGoodsType.Gold, 0, 10_000);
            player.Credit(eGoodsType.Cash, 0, 1000);
            more?.Invoke(player);
        });
        OpenPage();
    }

    /// <summary>
    /// A record struct compares by value: Assert.Equal wants all six floats exactly equal, with no
    /// tolerance.
    /// </summary>
    readonly record struct Figures(
        float Attack, float HitPoints, float Stamina, float Weight, float CriticalChance, float CriticalDamage);
}
