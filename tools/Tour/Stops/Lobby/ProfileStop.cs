/*
 * Opens another player's profile, then puts the player's own level track into two states by
 * writing levels and claimed rewards before the profile window is opened.
 */
namespace Tour;

/// <summary>The track of levels, new and with rewards to take, and the profile of another player.</summary>
sealed class ProfileStop : LobbyStop
{
    const long RobotId = 10020;

    protected override void Visit()
    {
        var lobby = LobbySceneUIController.Instance;
        lobby.OpenUserInfoPopup(RobotId);
        play.Seconds(3);
        stage.Shoot("other-player");
        lobby.BackPress();
        play.Seconds(1);

        // Server and client must agree before the claim below: level 12 with rewards taken up to 9
        // leaves 10, 11 and 12 due.
        play.Servers.Accounts.Change(play.PlayerId, player => (player.Info.Lv, player.Info.LvRewarded) = (12, 9));
        ModelCenter.Player.ChangeLevelExp(12, 400, isUpdateUI: false);
        ModelCenter.Player.SetRecievedLeveRewarded(9);
        lobby.GoProfileWindow();
        play.Seconds(3);
        stage.Shoot("track");

        play.Tap(Scenes.FindOne<ProfileWindow>()!.Node.Search("rewardButton", hidden: false)!);
        play.Seconds(1);
        stage.Shoot("claimed");
        play.AnswerPopups();

        // Level and claimed rewards both stand at the last level, so nothing is left to take.
        var last = UserLevelData.Instance.GetMaxLevelData()!.Level;
        ModelCenter.Player.ChangeLevelExp(last, 0, isUpdateUI: false);
        ModelCenter.Player.SetRecievedLeveRewarded(last);
        lobby.GoHomewWindow();
        play.Seconds(2);
        lobby.GoProfileWindow();
        play.Seconds(3);
        stage.Shoot("last-level");
    }
}
