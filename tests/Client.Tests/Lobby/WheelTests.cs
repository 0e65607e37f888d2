/*
 * Checks the daily and the weekly wheel: what a spin costs and pays, when it is refused, and where
 * the wheel stops. The server's prize arrives as mail, so the tests compare the piece under the
 * arrow with the newest mail. Spins are given 7 seconds to finish before the next tap.
 * PieceAtTheArrow, Pieces and Uncovered read the wheel's visible pieces directly from its nodes.
 */
using Tolvan;
using TolvanGame;

namespace Client.Tests;

/// <summary>The wheel, worked by taps against the real servers.</summary>
public sealed class WheelTests : LobbyTest
{
    static RouletteWindow Window => Scenes.FindOne<RouletteWindow>()!;

    static CheckInModel CheckIn => ModelCenter.CheckIn;

    /// <summary>
    /// Spins once for free and twice for videos, and each time compares the piece under the arrow
    /// with the goods in the mail.
    /// </summary>
    [Fact]
    public void AFreeSpinAndTwoForVideosRestOnThePiecesThatLieInTheMailbox()
    {
        Play.EnterLobby();
        Play.Tap("spinButton");
        Play.Seconds(0.5);
        var mails = Player.MailInfos.Count;
        foreach (var button in (Button[])[Window.spinButton, Window.spinButton_ad, Window.spinButton_ad])
        {
            Play.Tap(button.Node);
            Play.Until(() => Window.rouletteController.IsSpinning);
            Play.Seconds(4.5);
            // After 4.5 seconds the wheel still turns and the indicator is up; one second later
            // both must be over.
            Assert.True(Window.rouletteController.IsSpinning && DialogManager.IsShowIndicator);

            Play.Seconds(1);
            var prize = PieceAtTheArrow(Window.rouletteController).pieceInfo.rewardData!;
            // Each spin adds exactly one mail, and the newest stands at index 0.
            Assert.Equal(++mails, Player.MailInfos.Count);
            var won = Player.MailInfos[0].GetGoods(0)!;
            Assert.Equal((prize.Type, prize.ReferenceIndex, prize.RewardMin), ((int)won.Type, won.Id, won.Cnt));
            Assert.False(DialogManager.IsShowIndicator);
        }

        Assert.False(Window.spinButton.LooksUsable);
        Play.Tap(Window.spinButton.Node);
        Play.Seconds(1);
        Assert.False(Window.rouletteController.IsSpinning);
    }

    /// <summary>
    /// The weekly wheel needs the daily spin first, which uncovers the piece of that day. The test
    /// then pays for a missed day, tries to turn the wheel too early, and comes back on its last
    /// day.
    /// </summary>
    [Fact]
    public void TheWeeksWheelUncoversTodayFillsMissedDaysForGemsAndTurnsOnItsLastDayOnly()
    {
        Play.EnterLobby();
        Play.Tap("spinButton");
        Play.Tap(Window.spinButton.Node);
        Play.Seconds(7);
        Play.Tap("specialtab");
        // Today is the third of seven days here. The first two were missed and hold the comfort
        // reward, the third was uncovered by the spin just made.
        Assert.Equal([true, true, true, false, false, false, false], Uncovered());
        var (comfort, gems) = (CheckIn.RouletteSpecialSchedule!.DefaultRewardId, ModelCenter.Inventory.Cash);
        Assert.Equal([comfort, comfort], Pieces().Take(2).Select(piece => piece.rewardData!.Id));

        Play.Tap(Window.changePrice.Button.Node);
        Play.Tap("buyButton");
        Play.Until(() => Pieces()[0].rewardData!.Id != comfort);
        // The cost is taken once, for one changed piece.
        Assert.Equal(gems - CheckIn.RouletteSpecialSchedule.RewardChangeCost, ModelCenter.Inventory.Cash);
        Play.Tap(Window.changePrice.Button.Node);
        Play.Seconds(0.5);
        Assert.False(DialogManager.Instance.IsShowPopup);

        Play.Tap(Window.spinButton.Node);
        Play.Seconds(0.5);
        Assert.Equal((Window.specialDay.Text, false), (Hand.Read("systemMessageUI"), DialogManager.Instance.IsShowPopup));

        // Moves to nine hours into the day of the weekly spin. After the restart the daily spin
        // comes first again, as on the first day.
        Play.Skip(CheckIn.RouletteInfo!.DateSpecial.AddHours(9) - GameConfig.NowTime);
        Play.RestartClient();
        Play.EnterLobby();
        Play.Tap("spinButton");
        Play.Tap(Window.spinButton.Node);
        Play.Seconds(7);
        Play.Tap("specialtab");
        Play.Tap(Window.spinButton.Node);
        Play.Seconds(7);
        Assert.Equal((1, false), (CheckIn.RouletteInfo!.CntSpecial, Window.spinButton.LooksUsable));
    }

    /// <summary>
    /// A spin must not run across midnight, so it is refused shortly before and offered anew once
    /// the day has changed.
    /// </summary>
    [Fact]
    public void TheLastSecondsOfADayHaveNoSpinAndTheNextDayHasItsOwn()
    {
        Play.EnterLobby();
        Play.Tap("spinButton");
        Play.Tap(Window.spinButton.Node);
        Play.Seconds(7);
        // Stops 6 seconds before midnight. After the wait of 2 only 4 are left, less than a spin
        // takes.
        Play.Skip(GameConfig.NowTime.Date.AddDays(1) - GameConfig.NowTime - TimeSpan.FromSeconds(6));
        Play.Seconds(2);
        Assert.False(Window.spinButton_ad.LooksUsable);
        Play.Tap(Window.spinButton_ad.Node);
        Play.Seconds(1);
        Assert.False(Window.rouletteController.IsSpinning || DialogManager.IsShowIndicator);

        Play.Until(() => Window.spinButton is { Node.Shown: true, LooksUsable: true });
        Play.Tap(Window.spinButton.Node);
        Play.Until(() => Window.rouletteController.IsSpinning);
    }

    /// <summary>
    /// A failed fetch must not be remembered as an answer: once the proper handler is registered
    /// again, the same call has to open the window.
    /// </summary>
    [Fact]
    public void AWheelThatCouldNotBeFetchedIsAskedForAgain()
    {
        Play.EnterLobby();
        WebManager.Instance.Register(new Mishearing(new RouletteInfoRes()));
        Assert.False(Opens());

        WebManager.Instance.Register(new HandlerRouletteInfo());
        Assert.True(Opens());

        // Waits for the answer, whichever it is, and then clears the dialogs so that a message
        // from a failed try does not stand in the way of the next.
        bool Opens()
        {
            bool? isOpen = null;
            Lobby.OpenRouletteWindow(opened => isOpen = opened);
            Play.Until(() => isOpen != null);
            Play.AnswerDialogs();
            return isOpen!.Value;
        }
    }

    [Fact]
    public void EveryPieceOfEveryWheelComesToRestUnderTheArrow()
    {
        Play.EnterLobby();
        Play.Tap("spinButton");
        Play.Seconds(0.5);
        // The callbacks are removed so that the window does not react to these spins, and a
        // duration of 0.1 seconds lets each one end within the 0.2 waited below.
        var wheel = Window.rouletteController;
        (wheel.durationTime, wheel.onStart, wheel.onStop) = (0.1f, null, null);
        foreach (var group in RouletteRewardData.Instance.Rows.GroupBy(row => row.GroupId))
        {
            var prizes = group.Select(row => RewardData.Instance.GetData(row.RewardId)!).ToList();
            // Zip pairs rows and prizes by position, which works because the prizes were made from
            // the same rows in the same order.
            wheel.SetRoulette([.. group.Zip(prizes, (row, prize) => PieceInfo.Of(prize, row.ReferenceValue, row.RewardState))]);
            foreach (var prize in prizes)
            {
                wheel.StartSpin(prize.Id);
                Play.Seconds(0.2);
                Assert.Same(prize, PieceAtTheArrow(wheel).pieceInfo.rewardData);
            }
        }
    }

    /// <summary>
    /// Closes the window 2 seconds into a spin. The mail is there all the same and the free spin is
    /// used up, so the payment does not depend on the wheel coming to rest.
    /// </summary>
    [Fact]
    public void ASpinThatIsCutShortHoldsNothingAndHasPaid()
    {
        Play.EnterLobby();
        Play.Tap("spinButton");
        Play.Tap(Window.spinButton.Node);
        Play.Seconds(2);
        Window.CloseAtOnce();
        Assert.False(DialogManager.IsShowIndicator);

        Play.Tap("spinButton");
        Play.Seconds(0.5);
        Assert.True(Window.spinButton_ad.Node.Shown);
        Assert.Contains(Player.MailInfos, mail => mail.MailType == (sbyte)eMailType.RouletteDayGet);
    }

    /// <summary>
    /// The remainder is the distance to the nearest full turn, positive or negative: 359.95 gives
    /// -0.05 and passes, where a plain modulo would give 359.95 and fail. Exactly one visible piece
    /// may match.
    /// </summary>
    static PieceElement PieceAtTheArrow(RouletteController wheel) => wheel.Node.All<PieceElement>().Single(piece =>
        piece.Node.Shown && Math.Abs(Math.IEEERemainder(wheel.wheel.Angles.Z + piece.Angle_Center, 360)) < 0.1);

    static List<PieceInfo> Pieces() =>
        Window.rouletteController.Node.All<PieceElement>().FindAll(piece => piece.Node.Shown).ConvertAll(piece => piece.pieceInfo);

    /// <summary>
    /// A piece that is still covered has no reward data.
    /// </summary>
    static IEnumerable<bool> Uncovered() => Pieces().Select(piece => piece.rewardData != null);
}
