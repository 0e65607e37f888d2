/*
 * Turns through the festival's boards, from the player's own to the last, and shows how many of
 * each prize remain. OpenReady sets the range and the first page, OnClickTurn moves
 * _currentBoardIndex within it, and Redraw reads the prize rows of that page. OpenReady has to
 * succeed first, because MyBoard clamps to _maxBoardIndex and Redraw uses the schedule without a
 * check.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>What is left on the player's board, and what the boards after it hold.</summary>
public sealed class GachaBoardRemainListPopup : LobbyPopup
{
    public Label step = null!;
    public Node prevButton = null!;
    public Node nextButton = null!;
    public Sprite bestGiftThumbnail = null!;
    public Label bestGiftName = null!;
    public Label bestGiftValue = null!;
    public Label bestGiftRemainCount = null!;
    public Grid etcElements = null!;

    int _maxBoardIndex;
    int _currentBoardIndex;

    static GachaBoardModel Model => ModelCenter.GachaBoard;

    static GachaBoardRewardData Prizes => GachaBoardRewardData.Instance;

    /// <summary>After the last board, that one comes again and again.</summary>
    int MyBoard => Math.Clamp(Model.Info!.BoardIndex, 1, _maxBoardIndex);

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        var isReady = Model is { Info: not null, ScheduleData: not null };
        if (isReady)
        {
            _maxBoardIndex = Prizes.GetLastBoardIndex(Model.ScheduleData!.GroupId);
            _currentBoardIndex = MyBoard;
        }

        onFinished?.Invoke(isReady);
    }

    public void OnClickTurn(int by)
    {
        // Boards already left cannot be reached. On board 3 of 5, a step of -1 from 3 stays at 3
        // and a step of 1 from 5 stays at 5.
        _currentBoardIndex = Math.Clamp(_currentBoardIndex + by, MyBoard, _maxBoardIndex);
        UpdateUI();
    }

    protected override void Redraw()
    {
        step.Text = GameTextManager.GetText(GameTextTag.event_board_gradeNumber, $"{_currentBoardIndex}/{_maxBoardIndex}");
        (prevButton.Active, nextButton.Active) = (_currentBoardIndex > MyBoard, _currentBoardIndex < _maxBoardIndex);

        var rows = Prizes.GetGachaBoardRewardDatas(Model.ScheduleData!.GroupId, _currentBoardIndex);
        // The best prize has its own place above the grid; without such a row, or without its
        // reward data, that place keeps its earlier content.
        if (rows.Find(row => row.BestPrize == 1) is { } best && RewardData.Instance.GetData(best.RewardId) is { } prize)
        {
            GoodsPicture.Show(bestGiftThumbnail, prize);
            bestGiftName.Text = Utils.GetGoodsName((eGoodsType)prize.Type, prize.ReferenceIndex);
            bestGiftValue.Text = GachaBoardBestPrizePopup.CountOf(prize);
            bestGiftRemainCount.Text = $"{LeftOf(best)}/{best.InBoardCount}";
        }

        Lists.Bind(etcElements, rows.Where(row => row.BestPrize != 1),
            (GachaBoardRemainElement line, GachaBoardReward row) => line.Set(row.RewardId, LeftOf(row), row.InBoardCount));
    }

    /// <summary>
    /// Only the player's own board has prizes taken out, so later boards count as full. With 5 on
    /// the board and 2 won, 3 are left; a missing tally or a missing row counts as none won.
    /// </summary>
    int LeftOf(GachaBoardReward row)
    {
        var won = _currentBoardIndex == MyBoard ? Model.Info!.GetOpenRewardIdCnt()?.GetValueOrDefault(row.RewardId) : null;
        return row.InBoardCount - (won ?? 0);
    }
}
