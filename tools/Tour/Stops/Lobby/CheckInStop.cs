/*
 * Signs in as a new guest, whose first boards come up by themselves, and then rewrites the
 * client's check-in data to reach days that would take weeks of play. It holds its own Playthrough
 * because the sign-in is part of what it shows. Show opens a board, shoots it and clears it away
 * before the next.
 */
namespace Tour;

/// <summary>The boards that reward coming back, from a new player's first morning to the last cards, and a card being stamped.</summary>
sealed class CheckInStop : Stop
{
    /// <summary>
    /// Waits between shots, which fall at 0.3, 0.63, 0.71, 0.86 and 1.31 seconds; they lie closest
    /// in the middle.
    /// </summary>
    static readonly double[] StampMoments = [0.3, 0.33, 0.08, 0.15, 0.45];

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    public override void Visit(Stage stage)
    {
        var play = stage.Hold(new Playthrough());
        play.ReachSignInButtons();
        play.Tap("Guest");
        play.Until(() => Playthrough.IsSettledIn(eScene.Lobby) && Playthrough.IsPopupOpen);
        Look("month-first-day");

        play.Tap("checkButton");
        foreach (var (index, seconds) in StampMoments.Index())
        {
            play.Seconds(seconds);
            stage.Shoot($"stamp-{index}");
        }

        // Nothing is tapped for this board: it follows the first one once the stamp is done.
        play.Until(() => Scenes.FindOne<CheckInNewUserWindow>() is { IsShown: true });
        Look("newcomer-first-day");
        play.AnswerPopups();

        // Yesterday serves as the date of the last reward, so that today's card is still to be
        // taken on the boards below.
        var (boards, yesterday) = (ModelCenter.CheckIn, GameConfig.NowTime.AddDays(-1));
        boards.SetMonthlyCheckEventInfo(new() { Id = boards.MonthlyCheckEventInfo!.Id, DayCnt = 22, RecvDate = yesterday });
        Show(LobbyTarget.MonthlyCheckEvent, "month-second-page");

        boards.CheckInInfo.SetCheckInInfo(CheckInModel.RETURN_USER_DATA_ID_2, yesterday, 6, yesterday.AddDays(9));
        Show(LobbyTarget.CheckInReturnUser, "returning-last-day");

        boards.SetMonthlyCheckEventInfo(new() { RecvDate = yesterday });
        (ModelCenter.Player.PlayerAddInfo!.PersonalCheckInRewardedId, ModelCenter.Player.PlayerAddInfo.PersonalCheckInRewardedDate) =
            (7, yesterday);
        Show(LobbyTarget.PersonalCheckIn, "daily");

        void Show(LobbyTarget board, string view)
        {
            Lobby.Open(board);
            Look(view);
            Lobby.Links.Find<PopupWindow>(board)!.CloseAtOnce();
            play.AnswerPopups();
        }

        void Look(string view) => stage.Look(view, after: 1.4);
    }
}
