/*
 * Draws a seven-day board from the table row that a derived class names with BoardId. OpenReady
 * reports failure if that row is missing, and DrawBoard combines the row's rewards with the
 * player's progress from Info. Offering and taking the due card is left to the base class, which
 * comes back here through Request.
 */
namespace Client;

/// <summary>A seven-day board, which ends after some weeks whether it is full or not.</summary>
public abstract class WeekBoard : CheckInBoard
{
    public RemainingTime scheduleText = null!;

    protected static CheckInModel.CheckInRewardInfo Info => CheckIn.CheckInInfo;

    /// <summary>Its row in the table of boards.</summary>
    protected abstract int BoardId { get; }

    static CheckInRewardData Boards => CheckInRewardData.Instance;

    public override void OpenReady(Action<bool>? onFinished, params object[] args) =>
        onFinished?.Invoke(Boards.GetData(BoardId) != null);

    protected override void Request(Action<bool> onFinished) => CheckIn.RequestCheckInReward(onFinished);

    protected override void DrawBoard()
    {
        // The end time is passed as a function, so it is read from Info at each call and not fixed
        // here.
        scheduleText.Show(() => Info.checkInRewardlimitTime, text: Utils.TimeLeft);

        var (board, rewards) = (Boards.GetData(BoardId), Boards.GetRewards(BoardId));
        // Info tells of one board at a time. If that is another one, all cards here are marked as
        // taken and none is due.
        var isRunning = Info.checkInRewardId == BoardId;
        foreach (var (taken, card) in elements.Index())
        {
            var day = taken + 1;
            if (rewards.GetValueOrDefault(day) is { } reward)
            {
                var points = PointsOf(board!, day);
                var count = points > 0 ? $"TPx{points}" : $"x{reward.RewardMin}";
                // The zero-based index is compared with the number of days taken: after 2 days,
                // index 2, which is day 3, is next.
                var isNext = isRunning && taken == Info.checkInRewardDay;
                DrawCard(card, reward, day, count, Boards.GetRewardStateColor(board, day), isNext);
            }

            card.UpdateReceiveUI(!isRunning || taken < Info.checkInRewardDay);
        }
    }

    /// <summary>How many training points a pack holds, which says more than "one pack".</summary>
    static byte PointsOf(Brimzel.Design.CheckInReward board, int day) => day switch
    {
        1 => board.Reward1Tpcount,
        2 => board.Reward2Tpcount,
        3 => board.Reward3Tpcount,
        4 => board.Reward4Tpcount,
        5 => board.Reward5Tpcount,
        6 => board.Reward6Tpcount,
        7 => board.Reward7Tpcount,
        _ => 0,
    };
}
