/*
 * Plays one real throw on the dice trail from the tap to the prize, then runs the die's animation
 * once for each face. The player starts on the last square, so whatever the die shows, the throw
 * finishes a lap.
 */
using Tolvan;

namespace Tour;

/// <summary>The dice trail: a throw from the die's fall to its prize, a finished lap, and every face of the die.</summary>
sealed class DiceTrailStop : LobbyStop
{
    const int Die = 8;
    const int LastSquare = 20;

    protected override void Enter() => play.EnterLobbyAs(player =>
    {
        player.Credit(eGoodsType.EventCoin, Die, 12);
        (player.Account.DiceBoard.CycleNo, player.Account.DiceBoard.BlockNo) = (3, LastSquare);
    });

    protected override void Visit()
    {
        LobbySceneUIController.Instance.GoMarbleWindow();
        stage.Look("page", 2.5);

        play.Tap("playButton");
        stage.Film("throw", frames: 7, each: 0.17);
        // Either sign ends the wait, so the tour does not hang if the prize comes up without the
        // paper being seen.
        play.Until(() => Scenes.FindOne<MarbleBoard>()!.fx_flowerPaper.Active || DialogManager.Instance.IsShowPopup);
        stage.Look("lap", 0.5);
        play.Until(() => DialogManager.Instance.IsShowPopup);
        stage.Look("prize", 0.7);
        play.AnswerDialogs();
        play.Until(() => !DialogManager.IsShowIndicator);
        // More dialogs may have come up while the indicator was shown, so they are answered a
        // second time.
        play.AnswerDialogs();

        var die = Scenes.FindOne<DiceAnimation>()!;
        for (var face = 1; face <= 6; face++)
        {
            // The face is passed in, so all six appear without waiting for luck.
            die.Run(die.ThrowDice(face));
            stage.Look($"face-{face}", 2);
        }

        play.Tap("infoButton");
        stage.Look("help", 1);
    }
}
