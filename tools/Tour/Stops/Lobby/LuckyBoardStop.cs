using Tolvan;

namespace Tour;

/// <summary>The lucky board: cards that are turned, the best prize, what is left, and the next board being dealt.</summary>
sealed class LuckyBoardStop : Stop
{
    const int Token = 7;

    public override void Visit(Stage stage)
    {
        var play = stage.Hold(new Playthrough()).EnterLobby();
        play.Servers.Accounts.Change(play.PlayerId, player => player.Credit(eGoodsType.GachaBoardCoin, Token, 500));
        play.RestartClient();
        play.EnterLobby();
        LobbySceneUIController.Instance.GoGachaBoardWindow();
        Look("new", 2.5);

        var popup = Scenes.FindOne<GachaBoardWindow>()!.gachaBoardBestPrizePopup;
        for (var card = 0; !popup.IsShown; card++)
        {
            play.Tap(Scenes.FindAll<GachaBoardElement>()[card].Node);
            if (ModelCenter.GachaBoard.Info!.IsBestPrize == 1)
                Film("best", frames: 7, each: 0.22);
            play.Seconds(2);
        }

        Look("prize", 0.5);
        play.Tap("noButton");
        Look("found", 1);

        play.Tap("bestGift");
        Look("left", 1);
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);
        play.Tap("infoButton");
        Look("help", 1);
        play.Tap("okButton");
        play.Seconds(1);

        play.Tap("nextButton");
        play.Tap("yesButton");
        Film("shuffle", frames: 9, each: 0.35);

        void Look(string view, double seconds)
        {
            play.Seconds(seconds);
            stage.Shoot(view);
        }

        void Film(string show, int frames, double each)
        {
            for (var frame = 1; frame <= frames; frame++)
                Look($"{show}-{frame}", each);
        }
    }
}
