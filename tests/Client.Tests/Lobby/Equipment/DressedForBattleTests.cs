using Server;
using Tolvan;

namespace Client.Tests;

/// <summary>What a player does to the hero on the equipment page, and whom the others then meet.</summary>
public sealed class DressedForBattleTests : LobbyTest
{
    const int Wayfarer = 10820;
    const int SquireHelm = 20411;
    const int GildedWayfarer = 1;

    static Hero Hero => Player.CurrentHero!;

    static LobbyHero StageHero => Lobby.lobbyHeroController.hero;

    static EquipmentWindow Page => Scenes.FindOne<EquipmentWindow>()!;

    static Figures OnThePage =>
        new(Hero.Damage, Hero.HitPoint, Hero.Stamina, Hero.Weight, Hero.CriticalChance, Hero.CriticalDamage);

    static Figures InBattle
    {
        get
        {
            var stat = HeroManager.Instance.MyHero!.Stat;
            return new(stat.Damage, stat.HitPointMax, stat.StaminaMax, stat.Weight, stat.CriticalChance, stat.CriticalDamageRate);
        }
    }

    [Fact]
    public void TheFighterHasTheLooksAndFiguresOfTheSecondPreset()
    {
        EnterRich();
        Play.Tap(Scenes.FindOne<PresetUI>()!.tabController.TabList[1].Node);
        Play.Until(() => Hero.SelSlot == 2);
        Play.Seconds(1);

        var plain = OnThePage;
        var look = Scenes.FindAll<CostumeChangeToolElement>().Single(costume => costume.CostumeId == GildedWayfarer);
        Play.Tap(look.buyButton.Node);
        Play.Tap("yesButton");
        Play.Until(() => Hero.EquippedGear!.SelectCostume2 == GildedWayfarer);
        Play.Seconds(2);
        Play.Tap(Page.equipmentListController.upgradeButton.usable.Node);
        Play.Seconds(1);
        var upgrade = Scenes.FindOne<EquipmentUpgradePopup>()!;
        Play.Tap(upgrade.upgradeButton.Node);
        Play.Tap(upgrade.upgradeButton.Node);
        Play.Until(() => Hero.EquippedGear!.Level == 2);
        Play.Seconds(4);
        Inject.Tap(Key.Escape);
        Play.Seconds(1);
        Assert.True(OnThePage.Attack > plain.Attack && OnThePage.CriticalChance > plain.CriticalChance);

        // A color that is only tried stays behind.
        Play.Tap(Scenes.FindAll<EquippedItemSlot>().Single(slot => slot.equipParts == eEquipParts.Head).Node);
        Play.Seconds(1);
        Play.Tap(Scenes.FindAll<EquipmentColorUI>()[1].Node);
        Play.Seconds(0.5);
        var shown = OnThePage;
        Play.Tap("trainingButton");
        Play.Tap("yesButton");
        Play.AwaitBattle();
        AssertDressed(shown);

        Play.RestartClient();
        Play.EnterLobby();
        Play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_NormalBattleRoyal, 1, [new Entrant(Play.PlayerId)]));
        AssertDressed(shown);

        static void AssertDressed(Figures expected)
        {
            Assert.Equal(expected, InBattle);
            var fighter = HeroManager.Instance.MyHero!.HeroInfo;
            Assert.Equal(
                (Wayfarer, GildedWayfarer, 1),
                (fighter.GearDataInfo!.Id, fighter.GearCostumeDataInfo!.CostumeId, fighter.Head!.GetSelectColor(fighter.SelSlot)));
        }
    }

    [Fact]
    public void TheSexSwitchStartsTheGameAnewWithTheOtherHeroInTheSameThings()
    {
        EnterRich();
        var other = StageHero.Sex == eSex.Male ? eSex.Female : eSex.Male;
        Play.Tap("genderButton");
        Play.Tap("yesButton");
        Play.Until(() => !LobbySceneUIController.IsLive());
        Play.ArriveInLobby();
        Assert.Equal((other, Wayfarer, SquireHelm), (StageHero.Sex, Hero.EquippedGear!.Id, Hero.EquippedHead!.Id));
    }

    void EnterRich()
    {
        Play.EnterLobby();
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
        {
            player.Credit(eGoodsType.Equip, Wayfarer, 10);
            player.Credit(eGoodsType.Gold, 0, 10_000);
            player.Credit(eGoodsType.Cash, 0, 1000);
        });
        Play.RestartClient();
        Play.EnterLobby();
        Play.Tap("equipmentButton");
        AssertArrivesAt(LobbyTarget.Equipment);
        Play.Seconds(1.5);
    }

    readonly record struct Figures(
        float Attack, float HitPoints, float Stamina, float Weight, float CriticalChance, float CriticalDamage);
}
