using Tolvan;

namespace Client.Tests;

/// <summary>The festival's pages, worked by taps against the real servers.</summary>
public sealed class FestivalTests : LobbyTest
{
    const int Coin = 6;

    [Fact]
    public void CoinsAreTradedWhileTheyAndTheStockLast()
    {
        EnterWith(Coin, 320);
        Lobby.GoEventPageWindow();
        AssertArrivesAt(LobbyTarget.EventPage);
        Play.Seconds(1);

        // One that the player cannot pay does nothing.
        Play.Tap(Card("Epic Box").exchangeButton.Node);
        Play.Seconds(0.5);
        Assert.Equal(0, Lobby.CurrentFrameWindow!.childrenWindows.Count);

        Play.Tap(Card("Epic Training Pack").exchangeButton.Node);
        Play.Seconds(0.5);
        var popup = Scenes.FindOne<EventBuyProductPopup>()!;
        Assert.False(popup.exchangeButton.Usable);
        var finger = Hand.Press("exchangeCount/plusButton");
        Play.Seconds(1.5);
        Hand.ReleaseAt(finger);
        Assert.Equal((2, "20"), (popup.exchangeCount.Count, popup.eventCoinCountText.Text));

        Play.Tap(popup.exchangeButton.usable.Node);
        Play.AnswerDialogs();
        Play.Until(() => Card("Epic Training Pack").productName.Text.EndsWith("(3/5)"));
        Assert.Equal("20", Scenes.FindOne<EventShop>()!.eventCoinCount.Text);
        Assert.False(Card("Epic Training Pack").CanExchange);
    }

    [Fact]
    public void ThePageIsLeftForHomeWhenItsFestivalEnds()
    {
        Play.EnterLobby();
        Lobby.GoEventPageWindow();
        AssertArrivesAt(LobbyTarget.EventPage);
        Play.Skip(FestivalPage.Running(eEventContentChangeType.EventPage)!.EndTime - GameConfig.NowTime - TimeSpan.FromSeconds(3));
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.Home);
    }

    static EventProductElement Card(string name) =>
        Scenes.FindAll<EventProductElement>().Single(card => card.productName.Text.StartsWith(name));

    void EnterWith(int coin, int count)
    {
        Play.EnterLobby().Servers.Accounts.Change(Play.PlayerId, player => player.Credit(eGoodsType.EventCoin, coin, count));
        Play.RestartClient();
        Play.EnterLobby();
    }
}
