/*
 * Runs the card board and the dice ring, whose progress is kept on the account as CardBoard and
 * DiceBoard. Each public method starts with RunningCards or RunningRing, which refuses outside a
 * festival and otherwise resumes the player's state or begins a new one. A turn or a roll is paid
 * for before chance decides, then the progress is recorded and the prizes are granted. A refusal
 * after the payment undoes that too.
 */
using Brimzel.Design;
using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>A festival's two games: the board of cards and the ring with the die.</summary>
sealed class BoardDesk(Visit visit) : Desk(visit)
{
    /// <summary>
    /// Even this question may write to the account, since RunningCards begins a board where there
    /// is none to resume.
    /// </summary>
    public GachaBoardInfoRes Cards(GachaBoardInfoReq _) => new() { Info = RunningCards().Board };

    public GachaBoardOpenRes TurnCard(GachaBoardOpenReq request)
    {
        var (run, board) = RunningCards();
        Require(request.Block >= 1 && request.Block <= run.BlockCount, Result.DataGachaBoardScheduleBlockCount);
        // Blocks count from 1 and bits from 0, so block 3 is tested with the value 4. The range
        // check above keeps the shift from going negative.
        Require((board.OpenBit & (1UL << (request.Block - 1))) == 0, Result.GachaBoardOpenBlock);
        Player.Pay((eGoodsType)run.PaymentType, run.CoinId, run.TryCost, Result.GachaBoardOpenCost);

        var turned = board.GetOpenRewardIdCnt() ?? [];
        // Each prize weighs as many copies as are still unturned: with 5 on the board and 2 turned
        // it weighs 3, and once used up 0. The chosen block has no influence on the prize.
        var prize = Random.Pick(Tables.GachaBoardReward.GetGachaBoardRewardDatas(run.GroupId, board.BoardIndex),
            prize => prize.InBoardCount - turned.GetValueOrDefault(prize.RewardId));
        // The block and its prize are recorded together, because the next turn takes its weights
        // from these records.
        board.AddOpenBlockRewardId(request.Block, prize.RewardId);
        board.LastRewardId = prize.RewardId;
        if (prize.BestPrize == 1)
            board.IsBestPrize = 1;

        return new()
        {
            Block = request.Block,
            Rewardid = prize.RewardId,
            IsBestPrize = (sbyte)prize.BestPrize,
            GoodsInfos = Player.GrantListed(Tables.GoodsOf(prize.RewardId).Select(PriceIfOwned)),
        };
    }

    public GachaBoardNextRes NextCards(GachaBoardNextReq _)
    {
        var (run, board) = RunningCards();
        // The best prize must have been found; the cards still unturned are then given up with the
        // old board.
        Require(board.IsBestPrize == 1, Result.GachaBoardInfoIsBestPrize);
        Account.CardBoard = FreshCards(run, board.BoardIndex + 1);
        return new() { BoardIndex = Account.CardBoard.BoardIndex };
    }

    public EventMarbleInfoRes Ring(EventMarbleInfoReq _) => new() { Info = RunningRing().Marker };

    public EventMarbleRewardRes RollDie(EventMarbleRewardReq _)
    {
        var (run, marker) = RunningRing();
        Player.Pay((eGoodsType)run.PaymentType, run.PaymentCoinId, 1, Result.EventMarbleCost);

        var moves = Random.Pick(Tables.MarbleDice.GetDiceDatas(run.BoardIndex)).MoveCount;
        // Squares run from 1 to BlockCount. On a ring of 20, going 5 on from 18 gives 23, which
        // becomes square 3 of the next lap; going 2 on gives 20, which is still the old lap.
        var square = marker.BlockNo + moves;
        List<GoodsInfo>? lapPrizes = null;
        if (square > run.BlockCount)
        {
            // Beyond the last lap of the table, that one goes on paying.
            var lap = Tables.MarbleCycleReward.Rows
                .LastOrDefault(lap => lap.BoardIndex == run.BoardIndex && lap.CycleNumber <= marker.CycleNo);
            // The lap was looked up before CycleNo rises, so the prize is for the lap just
            // finished. Without a matching row there is none.
            lapPrizes = lap is null ? null : Tables.GoodsOf(lap.RewardId1, lap.RewardId2);
            square -= run.BlockCount;
            marker.CycleNo++;
        }

        marker.BlockNo = (short)square;
        // Looked up after the wrap, so it is the prize of the square on which the marker comes to
        // rest.
        var prize = Goods.Of((Tables.MarbleBoardBlock.GetBlockRewards(run.BoardIndex)?.GetValueOrDefault(square))
            .OrRefuse(Result.DataMarbleBoardBlockNull));
        var haul = Player.GrantOpened([prize, .. lapPrizes ?? []]);
        return new()
        {
            DiceNo = (sbyte)moves,
            CycleNo = marker.CycleNo,
            BlockNo = marker.BlockNo,
            GoodsInfoBlock = prize,
            GoodsInfosCycle = lapPrizes,
            Takes = haul.Goods,
            RirerTakes = haul.Boxes,
        };
    }

    /// <summary>Who has the skin already gets what it costs.</summary>
    GoodsInfo PriceIfOwned(GoodsInfo prize) => prize.Type == eGoodsType.Skin && Player.OwnsForGood(prize.Type, prize.Id)
        ? Goods.Of(eGoodsType.XCoin, 0, Tables.ProductList.GetData(Tables.Skin.GetData(prize.Id)!.ProductId)!.SellPrice)
        : prize;

    static GachaBoardInfo FreshCards(GachaBoardSchedule run, int number) =>
        new() { ScheduleId = run.Id, BoardIndex = (short)number, Rewardeds = "" };

    (GachaBoardSchedule Run, GachaBoardInfo Board) RunningCards()
    {
        var run = Tables.GachaBoardSchedule.GetCurrentData(Now).OrRefuse(Result.GachaBoardScheduleNone);
        // The difference is 0 for a board of the present schedule. What Resume returns, or else a
        // first board, is stored back, so callers change the account's own board.
        Account.CardBoard = Player.Resume(Account.CardBoard, Account.Lapsed.CardBoards, board => board.ScheduleId - run.Id)
            ?? FreshCards(run, 1);
        return (run, Account.CardBoard);
    }

    (MarbleSchedule Run, EventMarbleInfo Marker) RunningRing()
    {
        // Follows the same course as RunningCards, with its own schedule and its own lapsed
        // records.
        var run = Tables.MarbleSchedule.GetCurrentData(Now).OrRefuse(Result.DataMarbleScheduleNone);
        Account.DiceBoard = Player.Resume(Account.DiceBoard, Account.Lapsed.DiceBoards, marker => marker.ScheduleId - run.Id)
            ?? new EventMarbleInfo(run.Id);
        return (run, Account.DiceBoard);
    }
}
