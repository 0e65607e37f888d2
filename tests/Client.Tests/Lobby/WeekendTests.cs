/*
 * Checks when the weekend's page opens, what it pays and sells, and how a player leaves it.
 * EnterOnSaturday moves the clock to the weekend and prepares the account, and OpenPage then goes
 * to the page, so the two are called in that order. Some tests set values straight in the client's
 * models and call UpdateUI or open the page to make them visible, while purchases and rewards run
 * through taps.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>The weekend's page, worked by taps against the real servers.</summary>
public sealed class WeekendTests : LobbyTest
{
    static WBZWindow Page => Scenes.FindOne<WBZWindow>()!;

    /// <summary>
    /// Asking for the page outside the weekend must answer with false, leave the player at home and
    /// show no button for it.
    /// </summary>
    [Fact]
    public void DuringTheWeekItIsShut()
    {
        // Starts as null, so a callback that never came is told apart from one that answered
        // false.
        bool? isOpen = null;
        Play.EnterLobby();
        Lobby.GoWBZWindow(opened => isOpen = opened);
        Play.Seconds(0.5);
        Assert.Equal((false, LobbyTarget.Home), (isOpen, Lobby.CurrentPage));
        Assert.False(Hand.Sees("weekendButton"));
    }

    [Fact]
    public void OnASaturdayItPaysItsChallengesAndIsLeftByTheHomeButton()
    {
        // These counts complete two of the three challenges: the label goes from 0 / 3 to 2 / 3,
        // and the third leaves no button to tap.
        EnterOnSaturday(player => (player.Account.Weekend.BattleCnt, player.Account.Weekend.Top3Cnt) = (2, 1));
        Play.Tap("weekendButton");
        AssertArrivesAt(LobbyTarget.WBZ);
        Play.Seconds(1);
        // The visit to the shop is there for the music, which must be the weekend's own again once
        // the shop is left.
        Lobby.OpenShopPopup(eShopType.Common);
        Play.Seconds(1);
        LeaveShop();
        Assert.Equal(nameof(eSound.BGM_Wbz), SoundManager.Instance.currentBGMSound);
        Assert.Equal(("0 / 3", true), (Page.challengeCountLabel.Text, Page.challengeGuideSprite.Active));

        var (gold, gems) = (ModelCenter.Inventory.Gold, ModelCenter.Inventory.Cash);
        Play.Tap("challengeButton");
        for (var challenge = 0; challenge < 2; challenge++)
        {
            Play.Tap("receiveButton");
            Play.Tap("OkayButton");
            Play.Seconds(0.5);
        }

        Assert.False(Hand.Sees("receiveButton"));
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
        Assert.Equal(("2 / 3", false), (Page.challengeCountLabel.Text, Page.challengeGuideSprite.Active));
        // Both rewards together: 500 gold and 30 gems.
        Assert.Equal((gold + 500, gems + 30), (ModelCenter.Inventory.Gold, ModelCenter.Inventory.Cash));

        // A taken reward is not announced again by further battles.
        Player.WeekendBZInfo.BattleCnt = 9;
        Page.UpdateUI();
        Assert.False(Page.challengeGuideSprite.Active);

        Inject.Tap(Key.Escape);
        Play.Seconds(1);
        Assert.Equal(LobbyTarget.WBZ, Lobby.CurrentPage);
        Play.Tap("homeButton");
        AssertArrivesAt(LobbyTarget.Home);
    }

    [Fact]
    public void TheBackKeyLeadsPastAWeekendThatIsOver()
    {
        EnterOnSaturday(_ => { });
        OpenPage();
        Lobby.GoDroneWindow();
        AssertArrivesAt(LobbyTarget.Drone);

        // Two days on, the weekend has ended while its page still lies behind the drone page. The
        // first Escape ends on the drone page and the second at home, without a stop at the closed
        // page.
        Play.Skip(TimeSpan.FromDays(2));
        foreach (var page in (LobbyTarget[])[LobbyTarget.Drone, LobbyTarget.Home])
        {
            Inject.Tap(Key.Escape);
            AssertArrivesAt(page);
        }
    }

    [Fact]
    public void AnOfferIsSoldOnceAndOneThatIsUnknownNotAtAll()
    {
        // The offer costs 40 gems, so 100 more make sure that it can be paid.
        EnterOnSaturday(player => player.Credit(eGoodsType.FreeCash, 0, 100));
        OpenPage();
        var (gold, gems) = (ModelCenter.Inventory.Gold, ModelCenter.Inventory.Cash);
        var offer = Scenes.FindAll<WBZProductElement>()[0];
        Play.Tap(offer.Node);
        Play.Seconds(0.5);
        Play.Tap(Page.specialSellPopup.buyButton.Node);
        Play.Until(() => offer.coverSprite.Active && !Page.specialSellPopup.IsShown);
        Assert.Equal((gold + 500, gems - 40), (ModelCenter.Inventory.Gold, ModelCenter.Inventory.Cash));
        Assert.True(Page.wbzEquipItem.boosterThumbnail.Active);

        // The offer is covered now, so a tap on it must not bring the popup back.
        Play.Tap(offer.Node);
        Play.Seconds(0.5);
        Assert.False(Page.specialSellPopup.IsShown);
        // An index of -1 matches no product, and the popup has to stay closed.
        Page.OpenSpecialSellPopup(SpecialSellPopup.ePopupType.Common, index: -1, eSpecialSellBoostType.None);
        Assert.False(Page.specialSellPopup.IsShown);

        // Nothing is sold any more when the weekend is over.
        Play.Skip(TimeSpan.FromDays(2));
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.Home);
    }

    [Fact]
    public void ADroneWithoutBatteryIsNamedAllTheSame()
    {
        EnterOnSaturday();
        OpenPage();
        // The drone must be one that uses battery, since the sign for lacking it is expected
        // below. It is set in the client only, so UpdateUI has to be called to show it.
        var thirsty = DroneData.Instance.Rows.First(drone => drone.BatteryConsumtion > 0);
        Player.PlayerInfo.SelDroneId = thirsty.Id;
        Page.UpdateUI();
        Assert.Equal(GameTextManager.GetText(thirsty.NameKey), Page.wbzEquipItem.equippedDroneNameLabel.Text);
        Assert.True(Page.wbzEquipItem.lackBatterySprite.Active);
    }

    /// <summary>
    /// Gold comes first: at 100 the fifth offer wins even over 4 bad ranks in a row, at 101 the
    /// streaks decide. Bad runs of 4 and 6 give offers 1 and 2, good runs of 3 and 7 give offers 3
    /// and 4, and runs of 2 give none.
    /// </summary>
    [Theory]
    [InlineData(100, 4, 0, 5)]
    [InlineData(101, 4, 0, 1)]
    [InlineData(101, 6, 0, 2)]
    [InlineData(101, 2, 3, 3)]
    [InlineData(101, 2, 7, 4)]
    [InlineData(101, 2, 2, 0)]
    public void AfterAWeekendBattleGoldAndStreaksDecideWhatIsRecommended(int gold, int bad, int good, int offer)
    {
        EnterOnSaturday();
        ModelCenter.Inventory.SetGold(gold, 0);
        (Player.WeekendBZInfo.rank9UnderContinue, Player.WeekendBZInfo.rank4UpContinue) = ((ushort)bad, (ushort)good);
        // Marks the last match as a weekend battle before the page opens, because the
        // recommendation appears on arrival.
        ModelCenter.Battle.SetMatchMode(eMatchMode.WeekendBrimZel);
        OpenPage();

        Assert.Equal(offer > 0, Page.specialSellPopup.IsShown);
        if (offer == 0)
            return;

        // The column is found by a name built from the number, for example PopupOffer3ProductIndex
        // for 3. Renaming such a property breaks this lookup at run time and not at compile time.
        var column = typeof(Brimzel.Design.WeekendBrimzel).GetProperty($"PopupOffer{offer}ProductIndex")!;
        var row = ProductListData.Instance.GetData((int)column.GetValue(Page.WeekendBrimzelData)!)!;
        Assert.Equal($"{row.SellPrice}", Page.specialSellPopup.buyButton.amount.Text);

        // It asks before it is lost.
        Inject.Tap(Key.Escape);
        Play.Tap("yesButton");
        Play.Until(() => !Page.specialSellPopup.IsShown);
    }

    /// <summary>
    /// Enters once, moves three days ahead, changes the account on the server and restarts, so that
    /// the client loads the new day and the changed account together. Without a change the account
    /// stays as it is.
    /// </summary>
    void EnterOnSaturday(Action<Server.Player>? change = null)
    {
        Play.EnterLobby();
        Play.Skip(TimeSpan.FromDays(3));
        Play.Servers.Accounts.Change(Play.PlayerId, change ?? delegate { });
        Play.RestartClient();
        Play.EnterLobby();
    }

    void OpenPage()
    {
        Lobby.GoWBZWindow();
        AssertArrivesAt(LobbyTarget.WBZ);
        Play.Seconds(1);
    }
}
