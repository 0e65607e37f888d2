/*
 * Plays one lucky board until its best prize turns up, then shows the rest, the help and the
 * dealing of the next board. Enter credits the coins that the turns are paid with.
 */
using Tolvan;

namespace Tour;

/// <summary>The lucky board: cards that are turned, the best prize, what is left, and the next board being dealt.</summary>
sealed class LuckyBoardStop : LobbyStop
{
    const int Token = 7;

    protected override void Enter() => play.EnterLobbyAs(player => player.Credit(eGoodsType.GachaBoardCoin, Token, 500));

    protected override void Visit()
    {
        LobbySceneUIController.Instance.GoGachaBoardWindow();
        stage.Look("new", 2.5);

        var popup = Scenes.FindOne<GachaBoardWindow>()!.gachaBoardBestPrizePopup;
        // Turns the cards in order until the popup shows, which must happen before the cards run
        // out.
        for (var card = 0; !popup.IsShown; card++)
        {
            play.Tap(Scenes.FindAll<GachaBoardElement>()[card].Node);
            // Filmed as soon as the model reports the prize; the wait below gives the popup time
            // to show before the loop tests it.
            if (ModelCenter.GachaBoard.Info!.IsBestPrize == 1)
                stage.Film("best", frames: 7, each: 0.22);
            play.Seconds(2);
        }

        stage.Look("prize", 0.5);
        play.Tap("noButton");
        stage.Look("found", 1);

        play.Tap("bestGift");
        stage.Look("left", 1);
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);
        play.Tap("infoButton");
        stage.Look("help", 1);
        play.Tap("okButton");
        play.Seconds(1);

        play.Tap("nextButton");
        play.Tap("yesButton");
        stage.Film("shuffle", frames: 9, each: 0.35);
    }
}
