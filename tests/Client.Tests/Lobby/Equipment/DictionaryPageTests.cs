/*
 * Follows one visit to the collection from trying on a weapon and three pieces of armor, through a
 * practice battle in them, back to the page and home. TryOn taps a card and returns its item's id,
 * and Worn reads the ids off a hero, so the two can be compared. The steps build on each other:
 * the weapon tried first must survive the change to the armor tab, the battle and the return, and
 * only leaving for home ends the preview.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>The collection page, whose preview hero tries on what the player does not own.</summary>
public sealed class DictionaryPageTests : LobbyTest
{
    const int Wayfarer = 10820;

    /// <summary>
    /// Looked up on each use, so it also finds the page that stands after the battle.
    /// </summary>
    static DictionaryWindow Page => Scenes.FindOne<DictionaryWindow>()!;

    static DictionaryController Catalogue => Page.controller;

    static Hero Preview => Player.DictionaryHero!;

    static LobbyHero StageHero => Lobby.lobbyHeroController.hero;

    [Fact]
    public void APreviewFightsInLegendsAndTheHeroStaysHimself()
    {
        Play.EnterLobbyAs(player => player.Account.FindEquipment(Wayfarer)!.Lv = 12);
        Lobby.GoDictionaryWindow();
        AssertArrivesAt(LobbyTarget.Dictionary);
        Play.Seconds(2);
        var (weapons, armor) = (GearData.Instance.Rows.Count, ArmorData.Instance.Rows.Count);
        Assert.Equal(
            (weapons, "1", $"/{weapons}"), (Catalogue.cards.Cards.Count, Catalogue.currentCounter.Text, Catalogue.totalCounter.Text));

        // Legends come first. Each tap tries one on, and its card explains it beside the worn one.
        var weapon = TryOn(0);
        Play.Tap("detailButton");
        Play.Until(() => Scenes.FindOne<GearInfoPopup>() is { IsShown: true });
        Play.Seconds(0.5);
        var (worn, tried) = (Scenes.FindOne<GearInfoPopup>()!.leftController, Scenes.FindOne<GearInfoPopup>()!.rightController);
        Assert.Equal(("Lv. 12", true), (worn.levelCommonLabel.Text, worn.levelCommonLabel.Node.Active));
        // The format puts a sign before the difference: 130 against 100 gives (+30), 95 against
        // 100 gives (-5), and equal values give (+0).
        Assert.Equal($"({int.Parse(tried.mainLabel.Text) - int.Parse(worn.mainLabel.Text):+0;-0})", tried.mainDiffLabel.Text);
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        Play.Tap(Catalogue.mainTabController.TabList[1].Node);
        Play.Seconds(2);
        Assert.Equal((armor, $"/{armor}"), (Catalogue.cards.Cards.Count, Catalogue.totalCounter.Text));
        // The order is that of Worn: weapon, head, body, cape. The first three armor cards must
        // therefore be one of each part, in this order.
        int[] legends = [weapon, TryOn(0), TryOn(1), TryOn(2)];
        Assert.True(Catalogue.setBonus.setAbilityText.Node.Active);
        Assert.Equal(legends, Worn(Preview));

        Play.Tap("experienceButton");
        Play.Tap("yesButton");
        Play.AwaitBattle();
        Assert.Equal(weapon, HeroManager.Instance.MyHero!.HeroInfo.GearDataInfo!.Id);
        Play.Tap("ExitButton");
        Play.Tap("yesButton");
        Play.ArriveInLobby();
        Assert.Equal((LobbyTarget.Dictionary, weapon), (Lobby.CurrentPage, StageHero.HeroInfo.GearDataInfo!.Id));
        Assert.Equal(legends, Worn(Preview));

        // A slot finds its card, wherever the list stands.
        Play.Seconds(2);
        // The slot must also bring up the right list, because Single below fails if the weapon's
        // card is not among the cards.
        Play.Tap(Scenes.FindAll<DictionaryEquipmentSlot>().Single(slot => slot.equipParts == eEquipParts.Weapon).Node);
        Play.Seconds(1);
        Assert.True(Catalogue.cards.Cards.Single(card => card.EquipmentModel.Id == weapon).selectSprite.Active);

        Play.Tap("homeButton");
        AssertArrivesAt(LobbyTarget.Home);
        // Both the figure on the stage and the player's own hero are checked, so a preview that
        // leaked into either would show.
        Assert.Equal((Wayfarer, Wayfarer), (StageHero.HeroInfo.GearDataInfo!.Id, Player.CurrentHero!.EquippedGear!.Id));
        Lobby.GoDictionaryWindow();
        AssertArrivesAt(LobbyTarget.Dictionary);
        // A new visit starts from what the hero wears, not from the legends of the last one.
        Assert.Equal(Worn(Player.CurrentHero), Worn(Preview));
    }

    static int[] Worn(Hero hero) =>
        [hero.EquippedGear!.Id, hero.EquippedHead!.Id, hero.EquippedBody!.Id, hero.EquippedCape!.Id];

    int TryOn(int card)
    {
        var item = Catalogue.cards.Cards[card].EquipmentModel;
        Play.Tap(Catalogue.cards.Cards[card].Node);
        Play.Seconds(0.3);
        Assert.True(Catalogue.cards.Cards[card].checkSprite.Active);
        return item.Id;
    }
}
