/*
 * Takes the battle pass from its first explanation to the gap between two seasons. No battles are
 * fought for it: ReachStep writes the points that a step needs, and the season's times are moved
 * to bring on the pause. Begin makes the open popup take up data that was changed beneath it.
 */
namespace Tour;

/// <summary>
/// The battle pass: explained, stamping steps, on sale, with its locks breaking, at its last step, and between two seasons.
/// </summary>
sealed class BattlePassStop : LobbyStop
{
    protected override double Pause => 1.2;

    protected override void Visit()
    {
        play.Tap("battleStarButton");
        play.Until(() => Scenes.FindOne<BattleStarEventInfoPopup>() is { IsShown: true } && !DialogManager.IsShowIndicator);
        Look("explained");

        ReachStep(12);
        Inject.Tap(Key.Escape);
        play.Seconds(0.9);
        stage.Shoot("stamps");
        play.AnswerDialogs();
        Look("taken");

        play.Tap("buyButton_Enable");
        Look("sale");

        play.Tap("buyPassPackageButton");
        play.Tap("okButton");
        play.Tap("confirmPurchase");
        play.Until(() => DialogManager.Instance.IsShowPopup);
        // Enter is pressed every tenth of a second until the bought boxes have all been opened,
        // however many presses that takes.
        while (DialogManager.Instance.dialogWindow.IsOpenRirer)
        {
            Inject.Tap(Key.Enter);
            play.Seconds(0.1);
        }

        // Six shots, from 0.7 to 4.2 seconds, follow the locks as they break.
        for (var moment = 1; moment <= 6; moment++)
        {
            play.Seconds(0.7);
            stage.Shoot($"breaks-{moment}");
        }

        play.AnswerDialogs();
        Look("owned");

        ReachStep(30);
        Scenes.FindOne<BattleStarEventPopup>()!.Begin();
        play.AnswerNextDialog();
        Look("last-step");

        // With the end an hour ago and the reward time an hour ahead, the present falls between
        // the two, which is the state to be shown.
        var season = ModelCenter.Player.currentBattleStarEventScheduleData!;
        (season.ScheduledEndTime, season.ScheduledRewardTime) = (GameConfig.NowTime.AddHours(-1), GameConfig.NowTime.AddHours(1));
        Scenes.FindOne<BattleStarEventPopup>()!.Begin();
        Look("pause");

        // Sets the server's account and the client's model alike, so that a reward claimed on the
        // page is also due on the server. The step must exist in the reward table, or First
        // throws.
        void ReachStep(byte step)
        {
            var stars = BattleStarEventRewardData.Instance.Rows.First(row => row.RewardStep == step).RewardBattleStarCondition;
            play.Servers.Accounts.Change(play.PlayerId, player => player.Account.Pass.WinPoint = stars);
            ModelCenter.Player.BattleStarEventInfo!.WinPoint = stars;
        }
    }
}
