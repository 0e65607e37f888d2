using Tolvan;
using static Client.HandlerSteps;
using static Client.ModelRequest;
using static ModelCenter;

namespace TolvanGame;

/// <summary>Keeps the battle-star event, and sets the reminders of its end and of the next.</summary>
public sealed class HandlerBattleStarEventInfo : ProtocolHandler<BattleStarEventInfoRes>
{
    protected override void Apply(BattleStarEventInfoRes answer, Protocol? request)
    {
        Player.SetBattleStarEventInfoRes(answer);
        Option.Instance.RenewLocalPush(Option.eLocalPush.BattleStarEventStart);
        Option.Instance.RenewLocalPush(Option.eLocalPush.BattleStarEventReward);
    }
}

/// <summary>Grants the steps of the battle-star event, in every lane.</summary>
public sealed class HandlerBattleStarEventRewardStep : ProtocolHandler<BattleStarEventRewardStepRes>
{
    protected override void Apply(BattleStarEventRewardStepRes answer, Protocol? request)
    {
        Player.BattleStarEventInfo?.RewardedStep = answer.RewardStep;
        GrantAndFetchBoxes([.. answer.FreeGoodsInfos ?? [], .. answer.PassGoodsInfos ?? []]);
    }
}

/// <summary>Notes that the new event has been announced.</summary>
public sealed class HandlerBattleStarEventNewPopup : ProtocolHandler<BattleStarEventNewPopupRes>
{
    protected override void Apply(BattleStarEventNewPopupRes answer, Protocol? request) =>
        Player.BattleStarEventInfo?.SetNewPopup();
}

/// <summary>Grants a step's reward for a video.</summary>
public sealed class HandlerBattleStarEventRewardAd : ProtocolHandler<BattleStarEventRewardAdRes>
{
    protected override void Apply(BattleStarEventRewardAdRes answer, Protocol? request)
    {
        if (Player.BattleStarEventInfo is not { } info)
            return;

        info.RewardedAd |= Player.GetRewardAdFromStep(answer.RewardStep);
        Inventory.AddGoods(answer.GoodsInfos);
    }
}

/// <summary>Keeps the board of blocks.</summary>
public sealed class HandlerGachaBoardInfo : ProtocolHandler<GachaBoardInfoRes>
{
    protected override void Apply(GachaBoardInfoRes answer, Protocol? request) => ModelCenter.GachaBoard.SetGachaBoardInfo(answer);
}

/// <summary>Opens a block, grants what lay under it and pays for it.</summary>
public sealed class HandlerGachaBoardOpen : ProtocolHandler<GachaBoardOpenRes>
{
    protected override void Apply(GachaBoardOpenRes answer, Protocol? request)
    {
        // The counters follow when the player has seen the prize.
        Inventory.AddGoods(answer.GoodsInfos, isUpdateUI: false);
        FetchBoxes(answer.GoodsInfos);
        if (answer.GoodsInfos is [var prize, ..])
            ModelCenter.GachaBoard.LastPrize = new() { Type = (int)prize.Type, ReferenceIndex = prize.Id, RewardMin = prize.Cnt };

        if (ModelCenter.GachaBoard.Info is { } board)
        {
            board.AddOpenBlockRewardId(answer.Block, answer.Rewardid);
            board.LastRewardId = answer.Rewardid;
            if (answer.IsBestPrize == 1)
                board.IsBestPrize = 1;
        }

        if (ModelCenter.GachaBoard.ScheduleData is { } run)
            Inventory.UseInventoryItem((eGoodsType)run.PaymentType, run.CoinId, run.TryCost);
    }
}

/// <summary>Starts the next board of blocks.</summary>
public sealed class HandlerGachaBoardNext : ProtocolHandler<GachaBoardNextRes>
{
    protected override void Apply(GachaBoardNextRes answer, Protocol? request) => ModelCenter.GachaBoard.SetNextGachaBoard(answer);
}

/// <summary>Keeps the player's place on the dice board.</summary>
public sealed class HandlerEventMarbleInfo : ProtocolHandler<EventMarbleInfoRes>
{
    protected override void Apply(EventMarbleInfoRes answer, Protocol? request) =>
        ModelCenter.MarbleModel.SetEventMarbleInfo(answer.Info);
}

/// <summary>Moves the marker on the dice board, grants what it passed and pays for the roll.</summary>
public sealed class HandlerEventMarbleReward : ProtocolHandler<EventMarbleRewardRes>
{
    protected override void Apply(EventMarbleRewardRes answer, Protocol? request)
    {
        var board = ModelCenter.MarbleModel;
        Inventory.AddGoods(answer.Takes, isUpdateUI: false);
        board.ResponseMarbleDiceResult(answer.DiceNo, answer.CycleNo, answer.BlockNo);
        if (board.ScheduleData is { } run)
            Inventory.UseInventoryItem((eGoodsType)run.PaymentType, run.PaymentCoinId, 1);

        RefreshMail();
    }
}
