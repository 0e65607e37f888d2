using Brimzel.Design;
using Tolvan;
using TolvanGame;

/// <summary>The event board of face-down blocks, which are opened one by one until its best prize is found.</summary>
public sealed class GachaBoardModel
{
    public Signal OnChangedGachBoardInfo { get; } = new();

    public GachaBoardInfo? Info { get; private set; }
    public GachaBoardSchedule? ScheduleData { get; private set; }

    /// <summary>Is looked up only in the lobby, where its table is loaded.</summary>
    public GachaBoardReward? RewardData { get; private set; }

    /// <summary>What the last card has paid: to the owner of its skin that was the price.</summary>
    public Reward? LastPrize { get; set; }

    public void SetGachaBoardInfo(GachaBoardInfoRes? res)
    {
        if (res?.Info is not { } info)
            return;

        Info = info;
        ScheduleData = GachaBoardScheduleData.Instance.GetData(info.ScheduleId);
        if (Utils.IsScene(eScene.Lobby) && ScheduleData is not null)
            RewardData = GachaBoardRewardData.Instance.GetData(ScheduleData.GroupId, info.BoardIndex);

        OnChangedGachBoardInfo.Raise();
    }

    public void SetNextGachaBoard(GachaBoardNextRes res)
    {
        if (Info is null || ScheduleData is null)
            return;

        Info.BoardIndex = (short)res.BoardIndex;
        Info.OpenBit = 0;
        Info.Rewardeds = "";
        Info.LastRewardId = 0;
        Info.IsBestPrize = 0;
        RewardData = GachaBoardRewardData.Instance.GetData(ScheduleData.GroupId, Info.BoardIndex);
    }

    public void RequestGachaBoardInfo(Action<bool>? onFinished)
    {
        var isRunning = GachaBoardScheduleData.Instance.GetCurrentData(GameConfig.NowTime) is not null;
        ModelRequest.AskIf(isRunning, new GachaBoardInfoReq(), Waiting.Spinner, onFinished);
    }

    /// <param name="block">Counted from 1.</param>
    /// <param name="onFinished">Gets the block, the id of its reward, and whether that is the best prize.</param>
    public void RequestGachaBoardOpen(sbyte block, Action<bool, sbyte, int, bool>? onFinished) =>
        ModelRequest.Send(new GachaBoardOpenReq { Block = block }, Waiting.Unseen, answer =>
        {
            if (answer.Succeeded)
                onFinished?.Invoke(true, answer.Block, answer.Rewardid, answer.IsBestPrize > 0);
            else
                onFinished?.Invoke(false, 0, 0, false);
        });

    /// <param name="onFinished">Is not called while the best prize has not been won.</param>
    public void RequestGachaBoardNext(Action<bool>? onFinished)
    {
        if (Info?.IsBestPrize == 1)
            ModelRequest.Ask(new GachaBoardNextReq(), Waiting.Spinner, onFinished);
    }
}
