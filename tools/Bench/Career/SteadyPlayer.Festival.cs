/*
 * Goes to each festival board by way of its banner in the menu, plays there until nothing more can
 * be paid or pressed, and returns to the lobby with the menu closed. Visit holds the way there and
 * back, which both boards share, and takes the play itself as an action.
 */
using Tolvan;

namespace Bench;

// How he spends what the festival's boards take. The menu's banners lead to them.
sealed partial class SteadyPlayer
{
    static bool HasBestPrize => ModelCenter.GachaBoard.Info?.IsBestPrize == 1;

    void PlayFestival()
    {
        Visit<GachaBannerPage, GachaBoardWindow>(TurnCards);
        Visit<MarbleBannerPage, MarbleWindow>(ThrowDice);
    }

    void Visit<TBanner, TBoard>(Action playAway)
        where TBanner : BannerPage
        where TBoard : FestivalPage
    {
        play.AnswerPopups();
        play.Tap("menuButton");
        play.Seconds(1);
        var banners = Scenes.FindAll<BannerPage>();
        // The banner's place in this list also serves as its page in the scroller, so both must
        // have the same order.
        var place = banners.FindIndex(banner => banner is TBanner);
        Scenes.FindOne<BannerScroll>()!.MoveToPage(place);
        play.Seconds(1);
        play.Tap(banners[place].Node);
        play.Until(() => Lobby.CurrentFrameWindow is TBoard && !DialogManager.IsShowIndicator, what: "the festival's board");
        play.Seconds(1);
        play.AnswerPopups();
        playAway();
        GoHome();
        CloseMenu();
    }

    /// <summary>It is still open when he comes back from where it led.</summary>
    void CloseMenu()
    {
        // Escape is pressed only while the menu is showing, since otherwise it would go to
        // whatever else is on the screen.
        if (Scenes.FindOne<BannerScroll>() is { Node.Shown: true })
            Inject.Tap(Key.Escape);

        play.Seconds(1);
    }

    /// <summary>Card after card; the best prize opens the way to the next board.</summary>
    void TurnCards()
    {
        var run = ModelCenter.GachaBoard.ScheduleData!;
        // Without the coin in his inventory the count is null, the comparison is false, and the
        // loop ends.
        while (ModelCenter.Inventory.GetInvenItem((eGoodsType)run.PaymentType, run.CoinId)?.count >= run.TryCost)
        {
            // Checked before each card, so that the next one is turned on the new board.
            if (HasBestPrize)
            {
                Press(Offered("nextButton")!.Node);
                play.Until(() => !HasBestPrize && !DialogManager.IsShowIndicator, what: "the next board");
                play.Seconds(3);
            }

            Press(Scenes.FindAll<GachaBoardElement>().First(card => !card.IsOpend).Node);
            play.Seconds(1);
        }
    }

    void ThrowDice()
    {
        // The button is looked up afresh for each throw, and the loop ends once it is no longer
        // offered.
        while (Offered("playButton") is { } die)
        {
            play.Tap(die.Node);
            play.AnswerNextDialog();
            play.Seconds(1);
        }
    }
}
