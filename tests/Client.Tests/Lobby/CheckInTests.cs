/*
 * Plays the check-in boards in a running client against real servers. A test usually enters the
 * lobby, makes a day due by moving the clock or by editing counters, opens a board by a tap or a
 * lobby call, and reads the cards, labels and models. Progress lives on the server and again in
 * the client's static models, and a test chooses which of the two it edits. Await stands before
 * work on an open board, since a board counts as ready only once it is shown and no request is
 * pending.
 */
namespace Client.Tests;

/// <summary>The boards that reward coming back, by taps and against the real servers.</summary>
public sealed class CheckInTests : LobbyTest
{
    static CheckInModel CheckIn => ModelCenter.CheckIn;

    [Fact]
    public void AFirstVisitStampsTwoBoardsOfWhichOneIsLeftByEscapeAndNoneComesAgainThatDay()
    {
        Play.ReachSignInButtons();
        Play.Tap("Guest");
        var month = Await<MonthlyCheckEventWindow>();
        Play.Tap("trigger");
        Play.Until(() => month.elements[0].checkTween.Node.Shown);
        // The indicator still being up proves that the stamp is seen before the claim is finished;
        // Await below then waits for it to go.
        Assert.True(DialogManager.IsShowIndicator);

        var newcomer = Await<CheckInNewUserWindow>();
        // Escape does not skip the gift: the first card is stamped just as by a tap, and the
        // second stays bare.
        Inject.Tap(Key.Escape);
        Play.Until(() => newcomer.elements[0].checkTween.Node.Shown && !newcomer.elements[1].checkTween.Node.Shown);

        // The game ends in the middle of the stamp.
        Play.RestartClient();
        Play.ArriveInLobby();
        Assert.Empty(Scenes.FindAll<CheckInBoard>(hidden: true));
        // Both day counters stand at 1, so the claim made by Escape survived the restart and
        // signing in again did not count a second visit.
        Assert.Equal((1, 1, 3), (CheckIn.MonthlyCheckEventInfo!.DayCnt, CheckIn.CheckInInfo.checkInRewardDay, Player.MailInfos.Count));
    }

    [Fact]
    public void TheMonthsBoardTurnsItsPageAfterTheFifteenthDayAndEndsWithTheThirtieth()
    {
        Play.EnterLobby();
        (sbyte, int, int?)[] days = [(0, 1, 1), (14, 1, 15), (15, 16, 16), (29, 16, 30), (30, 16, null)];
        // Each row gives the days taken, the day on the first card and the day offered. With 14
        // taken the page still begins at 1 and offers 15; with 15 taken it begins at 16; with 30
        // taken nothing is offered.
        foreach (var (taken, firstDay, offered) in days)
        {
            (CheckIn.MonthlyCheckEventInfo!.DayCnt, CheckIn.MonthlyCheckEventInfo.RecvDate) = (taken, GameConfig.NowTime.AddDays(-1));
            Lobby.Open(LobbyTarget.MonthlyCheckEvent);
            var board = Await<MonthlyCheckEventWindow>();
            // The count taken stands on both sides only so that a failure names its row.
            Assert.Equal(
                (taken, firstDay, offered),
                (taken, board.elements[0].Day, Array.Find(board.elements, card => card.trigger.Active)?.Day));
            // A board with a gift due shows no close button, so the way out appears only in the
            // last row.
            Assert.Equal(offered == null, board.closeButton.Node.Shown);

            // Closing at once claims nothing, which leaves the count to be set by the next row.
            board.CloseAtOnce();
            Play.AnswerPopups();
        }
    }

    [Fact]
    public void AfterAMonthWithABoardTheDailyGiftsBeginOnTheFirst()
    {
        Start = new(2026, 1, 31, 10, 0, 0, TimeSpan.Zero);
        // Thirty days taken and the last of them today leave nothing due on 31 January, so the
        // board awaited below can only come from 1 February.
        Play.EnterLobbyAs(player => (player.Account.MonthlyCheck.DayCnt, player.Account.MonthlyCheck.RecvDate) = (30, player.Now));
        Play.Skip(TimeSpan.FromDays(1));
        Lobby.GoInventoryWindow();
        Play.Until(() => Lobby.CurrentPage == LobbyTarget.Inventory);
        Play.Seconds(1);
        Lobby.GoHomewWindow();
        Await<PersonalCheckInWindow>();
    }

    [Fact]
    public void WhoIsInTheLobbyWhenTheMonthTurnsFindsItsOwnBoardAlsoInPlaceOfAnOpenOne()
    {
        Start = new(2026, 2, 28, 10, 0, 0, TimeSpan.Zero);
        Play.EnterLobby();
        // 28 February 2026 plus one day is 1 March, a month with a board of its own.
        Play.Skip(TimeSpan.FromDays(1));
        Play.Tap("monthlyCheckEventButton");
        Await<MonthlyCheckEventWindow>();
        Play.Tap("checkButton");
        Play.Until(() => CheckIn.MonthlyCheckEventInfo!.DayCnt == 1 && !Playthrough.IsPopupOpen);

        // Thirty days on is 31 March, still the same month. The board is left open unstamped, and
        // the next day, 1 April, must put the daily board in its place.
        Play.Skip(TimeSpan.FromDays(30));
        Play.Tap("monthlyCheckEventButton");
        Await<MonthlyCheckEventWindow>();
        Play.Skip(TimeSpan.FromDays(1));
        Await<PersonalCheckInWindow>();
        Play.Tap("checkButton");
        Play.Until(() => Player.PlayerAddInfo!.PersonalCheckInRewardedDate.Date == GameConfig.NowTime.Date && !Playthrough.IsPopupOpen);
    }

    [Fact]
    public void ARefusedBoardStaysOpenAndThenClosesWithoutAskingAgain()
    {
        Play.EnterLobby();
        // Only the client's copy is set back, so it offers a card that the server refuses as
        // already taken.
        CheckIn.MonthlyCheckEventInfo!.RecvDate = GameConfig.NowTime.AddDays(-1);
        Lobby.Open(LobbyTarget.MonthlyCheckEvent);
        var board = Await<MonthlyCheckEventWindow>();
        // Taking the log also empties it, so the later checks see only lines written since.
        TakeLog(LogLevel.Info);

        Inject.Tap(Key.Escape);
        Play.AnswerNextDialog();
        Assert.True(board.IsShown && board.closeButton.Node.Shown);
        Assert.Single(TakeLog(LogLevel.Info), line => line.Contains("Server: Refused"));

        Play.Seconds(1.1);
        Play.Tap(board.closeButton.Node);
        Play.Until(() => !board.IsShown, seconds: 1);
        // No new line means that closing sent no second claim.
        Assert.Empty(TakeLog(LogLevel.Info));
    }

    [Fact]
    public void TheLastDayOfTheDailyBoardBringsItsBonusAndItStartsAgain()
    {
        Play.EnterLobby();
        Play.Skip(TimeSpan.FromDays(30));
        // Server and client are both set to nine days, because the claim is judged by the one and
        // the board is drawn from the other.
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Account.AddInfo.PersonalCheckInRewardedId = 9);
        Player.PlayerAddInfo!.PersonalCheckInRewardedId = 9;
        CheckIn.RequestMonthlyCheckEventInfo(null);
        Play.Seconds(0.1);

        // In a month without a board the button of the month's leads here.
        Lobby.OpenMonthlyCheckEventWindow();
        var board = Await<PersonalCheckInWindow>();
        // With nine days taken, the tenth lies on the fifth card, at index 4.
        Assert.Equal(("9/10", 10), (board.bonusRewardProgressLabel.Text, board.elements[4].Day));
        Play.Tap("checkButton");
        Play.Until(() => board.bonusCheckTween.Node.Shown);
        Assert.Equal("10/10", board.bonusRewardProgressLabel.Text);

        Play.Until(() => !board.IsShown);
        Assert.Equal(2, Player.MailInfos[0].GoodsTypes);
        Lobby.Open(LobbyTarget.PersonalCheckIn);
        // The count returns to zero only when the board is opened anew; the open one ended at
        // 10/10.
        Assert.Equal("0/10", Await<PersonalCheckInWindow>().bonusRewardProgressLabel.Text);
    }

    [Fact]
    public void ABoardOutOfUseOpensWithoutCards()
    {
        Play.EnterLobby();
        CheckInRewardData.Instance.GetData(CheckInModel.NEW_USER_DATA_ID)!.Available = 0;
        Lobby.Open(LobbyTarget.CheckInNewUser);
        Assert.DoesNotContain(Await<CheckInNewUserWindow>().elements, card => card.IsShown);
    }

    /// <summary>Waits until the board is open and offers the day's card, if one is due.</summary>
    T Await<T>() where T : CheckInBoard
    {
        // The pattern also fails while the board does not exist yet, so waiting may begin before
        // it is created.
        Play.Until(() => Scenes.FindOne<T>() is { IsShown: true } && !DialogManager.IsShowIndicator, what: typeof(T).Name);
        Play.Seconds(0.6);
        return Scenes.FindOne<T>()!;
    }
}
