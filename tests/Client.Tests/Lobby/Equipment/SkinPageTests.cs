/*
 * Tests trying on, buying, saving and taking off skins, with the worn state read from the hero and
 * the tried state from the page. The two differ until the save button is tapped or a purchase puts
 * the skin on, and the tests depend on that difference. Enter changes the account, then opens the
 * page. Sets are found by CorsairRow, while single skins are found by Element once the second tab
 * has been opened.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>The skins page, worked by taps against the real servers.</summary>
public sealed class SkinPageTests : LobbyTest
{
    const int Corsair = 1;
    const int CorsairHat = 11;
    const int CorsairCoat = 12;
    const int Laurel = 103;
    const int FestivalJacket = 104;
    const int RoyalMantle = 106;

    static SkinWindow Page => Scenes.FindOne<SkinWindow>()!;

    static Hero Hero => Player.CurrentHero!;

    /// <summary>
    /// Only effects that are shown count, and they are sorted, so a comparison does not depend on
    /// the order in which the scene yields them.
    /// </summary>
    static IEnumerable<eEffectPos> Effects =>
        Scenes.FindAll<LobbyCharacterEffectInfo>().Where(effect => effect.Node.Shown).Select(effect => effect.pos).Order();

    static SkinSetElement CorsairRow => Scenes.FindAll<SkinSetElement>().Single(element => element.SkinSetInfo.setId == Corsair);

    /// <summary>
    /// Null when nothing is worn on that part.
    /// </summary>
    static int? Worn(eEquipParts part) => Hero.SkinOn(part)?.skinData?.Id;

    [Fact]
    public void ALookThatIsOnlyTriedOnIsLostOnlyAfterAQuestion()
    {
        Enter(delegate { });
        // A tap on the name tries the set on. The player does not own it, so the look appears
        // while saving stays impossible.
        Play.Tap(CorsairRow.skinSetNameLabel.Node);
        Assert.Equal((CorsairHat, false), (Page.HeadSkin?.skinData?.Id, Page.saveSkinButton.Usable));
        Assert.Equal([eEffectPos.Root], Effects);

        // Home, back and the equipment button must all ask first. Answering no keeps both page and
        // look, which leaves the same state for the next way.
        foreach (var leave in (Action[])[
            () => Play.Tap("homeButton"), () => Inject.Tap(Key.Escape), () => Play.Tap("goEquipmentWindowButton")])
        {
            leave();
            Play.Tap("noButton");
            Play.Seconds(0.5);
            Assert.Equal((LobbyTarget.Skin, CorsairHat), (Lobby.CurrentPage, Page.HeadSkin?.skinData?.Id));
        }
    }

    [Fact]
    public void ABoughtSetIsWornAtOnceAndASingleSkinGoesOverItWhenSaved()
    {
        Enter(player =>
        {
            player.Credit(eGoodsType.Skin, Laurel, 1);
            player.Credit(eGoodsType.XCoin, 0, 5000);
        });
        var coins = ModelCenter.Inventory.XCoin;
        Play.Tap(CorsairRow.buyButton.Node);
        Play.Seconds(1);
        // One tap is enough to buy, as with the coupon below. The second follows at once and must
        // not pay again: the 5000 coins or more must fall by 2400 and no further.
        Play.Tap(Page.skinBuyPopup.buyButton.Node);
        Play.Tap(Page.skinBuyPopup.buyButton.Node);
        Play.Until(() => Worn(eEquipParts.Head) == CorsairHat, what: "the bought set to be worn");
        Play.AnswerDialogs();
        Play.Until(() => !Page.skinBuyPopup.IsShown);
        Assert.Equal((coins - 2400, false), (ModelCenter.Inventory.XCoin, CorsairRow.isLock));
        Play.Seconds(2);

        // An owned set's pieces are put on and taken off one by one, and never together.
        Play.Tap(CorsairRow.skinSetNameLabel.Node);
        Assert.Equal(CorsairHat, Page.HeadSkin?.skinData?.Id);
        Play.Tap(Page.skinListPanel.tabController.TabList[1].Node);
        Play.Seconds(0.5);
        // The laurel replaces the set's hat, the cape is taken off, and the coat is left alone;
        // one save then sends all of it.
        Play.Tap(Element(Laurel).skinCard.Node);
        Play.Tap(Page.skinEquippedGroup.capeEquippedSlot.unequipButton);
        Play.Tap(Page.saveSkinButton.usable.Node);
        Play.Until(() => Worn(eEquipParts.Head) == Laurel);
        Assert.Equal((CorsairCoat, null), (Worn(eEquipParts.Body), Worn(eEquipParts.Cape)));
        Assert.Equal([eEffectPos.Root, eEffectPos.Head], Effects);

        // What is taken off and not saved is on again at the next visit.
        Play.Tap(Element(Laurel).skinCard.Node);
        // A tap on the worn skin takes it off, on the page only, and its effect at the head goes
        // with it.
        Assert.Null(Page.HeadSkin);
        Assert.Equal([eEffectPos.Root], Effects);
        Play.Seconds(1);
        Play.Tap("homeButton");
        Play.Tap("yesButton");
        AssertArrivesAt(LobbyTarget.Home);
        // The client starts afresh and enters again, so the clothes compared below come from the
        // saved account and not from the old page.
        Play.RestartClient();
        Play.EnterLobby();
        Assert.Equal((Laurel, CorsairCoat, null), (Worn(eEquipParts.Head), Worn(eEquipParts.Body), Worn(eEquipParts.Cape)));
    }

    [Fact]
    public void ASkinForTheOtherHeroIsRefusedAndACouponPaysForOneThatFits()
    {
        Enter(player => player.Credit(eGoodsType.SkinCoupon, 0, 1));
        Play.Tap(Page.skinListPanel.tabController.TabList[1].Node);
        Play.Seconds(0.5);
        // Which skin fits depends on the hero's sex, so both the jacket's slot and the mantle's
        // are checked for emptiness after the refusal.
        var (fitting, other) = Hero.Sex == eSex.Male ? (FestivalJacket, RoyalMantle) : (RoyalMantle, FestivalJacket);
        Play.Tap(Element(other).skinName.Node);
        Play.Seconds(0.5);
        Assert.True(DialogManager.Instance.IsShowPopup);
        Assert.Equal((null, null), (Page.BodySkin, Page.CapeSkin));

        Play.AnswerDialogs();
        Play.Tap(Element(fitting).buyButton.Node);
        Play.Seconds(1);
        Play.Tap(Page.skinBuyPopup.buyButton.Node);
        Play.Until(() => ModelCenter.Inventory.HasSkin(fitting));
        Play.AnswerDialogs();
        // The single coupon credited at the start has been spent, and the bought skin is worn
        // without a save.
        Assert.Equal("0", Page.skinListPanel.skinCouponCount.Text);
        Assert.True(Hero.IsEquipped(SkinData.Instance.GetData(fitting)));

        // One that the shop sold as part of something else.
        ModelCenter.Inventory.AddSkin(Laurel);
        // The skin was added straight to the inventory, so the open page must drop the lock by
        // itself.
        Assert.False(Element(Laurel).lockGroup.Active);
    }

    /// <summary>
    /// Fails unless exactly one card has the skin, so the tab with the single skins must be open.
    /// </summary>
    static SpecialSkinElement Element(int skin) =>
        Scenes.FindAll<SpecialSkinElement>().Single(element => element.skinCard.skinModel!.skinData!.Id == skin);

    void Enter(Action<Server.Player> enrich)
    {
        Play.EnterLobbyAs(enrich);
        Lobby.GoSkinWindow();
        AssertArrivesAt(LobbyTarget.Skin);
        Play.Seconds(1);
    }
}
