/*
 * Pictures the festival's page, its notice, a trade being set up and the winter dress, in one pass
 * over the same window. Enter prepares the account before the lobby opens, and each popup is
 * closed before the next step taps the page beneath.
 */
using Tolvan;

namespace Tour;

/// <summary>The festival's page with coins of all kinds and amounts, its notices, and its winter dress.</summary>
sealed class FestivalStop : LobbyStop
{
    protected override double Pause => 2.5;

    protected override void Enter() => play.EnterLobbyAs(player =>
    {
        player.Credit(eGoodsType.EventCoin, 6, 340);
        player.Account.MonsterEvent.MonsterKillRewardLimitGetCnt = 17;
        // The next midnight: at 10:00 on the 5th this gives 0:00 on the 6th.
        player.Account.MonsterEvent.LimitDate = GameConfig.NowTime.Date.AddDays(1);
    });

    protected override void Visit()
    {
        LobbySceneUIController.Instance.GoEventPageWindow();
        Look("page");

        play.Tap("infoButton");
        Look("info");
        play.Tap("okButton");
        play.Seconds(0.5);

        var cards = Scenes.FindAll<EventProductElement>();
        // First throws when no card can be exchanged.
        play.Tap(cards.First(card => card.CanExchange).exchangeButton.Node);
        play.Seconds(0.5);
        play.Tap("plusButton");
        Look("trade");

        play.Tap("noButton");
        play.Seconds(0.5);
        var information = Scenes.FindOne<EventInformation>()!;
        (information.defaultBGGroup.Active, information.christmasBGGroup.Active) = (false, true);
        Look("winter");
    }
}
