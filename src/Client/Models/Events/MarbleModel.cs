/*
 * Keeps the state of the dice board and sends the requests for its info and its rolls.
 * SetEventMarbleInfo has to run before Initialize, because the schedule it finds gives the board
 * number by which the lap and block rewards are looked up. Until Initialize has run, the reward
 * getters return null. A roll's answer goes only to its caller; the face and the marker's place
 * change when ResponseMarbleDiceResult is called.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;

/// <summary>The event board around which a die moves the player's marker, one coin a roll.</summary>
public sealed class MarbleModel
{
    Dictionary<int, Reward?>? blockRewards;

    public Signal OnChangedEventMarbleInfo { get; } = new();
    public Signal OnChangedEventMarbleReward { get; } = new();

    public EventMarbleInfo? Info { get; private set; }
    public MarbleSchedule? ScheduleData { get; private set; }

    /// <summary>By lap number.</summary>
    public Dictionary<int, (Reward? First, Reward? Second)>? cycleRewardDatas { get; private set; }

    /// <summary>The face of the last roll.</summary>
    public sbyte ResponseDiceNo { get; private set; }

    /// <summary>All is there that it takes to show the board.</summary>
    public bool IsAvailableMarbleData { get; private set; }

    public void SetEventMarbleInfo(EventMarbleInfo? info)
    {
        if (info is null)
            return;

        Info = info;
        ScheduleData = MarbleScheduleData.Instance.GetData(info.ScheduleId);
        // Raised whether or not the schedule was found, so a listener has to reckon with a
        // ScheduleData of null.
        OnChangedEventMarbleInfo.Raise();
    }

    /// <summary>Looks up the board's rows, which are lobby tables.</summary>
    public void Initialize()
    {
        // Cleared first, so that a missing schedule leaves the board unavailable although the
        // rewards of an earlier one are still held.
        IsAvailableMarbleData = false;
        if (ScheduleData is not { BoardIndex: var board })
            return;

        cycleRewardDatas = MarbleCycleRewardData.Instance.GetCyccleRewards(board);
        blockRewards = MarbleBoardBlockData.Instance.GetBlockRewards(board);
        ModelCenter.Player.EventChangeRankRewardInfo.CheckLimitDate(GameConfig.NowTime);
        IsAvailableMarbleData = cycleRewardDatas is not null && blockRewards is not null
            && MarbleDiceData.Instance.GetDiceDatas(board).Count > 0;
    }

    public bool IsMarbleEvent() =>
        EventContentsChangeData.Instance.GetCurrentDataByType(eEventContentChangeType.MarbleEventDate) is not null;

    /// <summary>
    /// Null stands for three cases alike: rewards not loaded, no such block, and a block without a
    /// reward.
    /// </summary>
    public Reward? GetBlockReward(int blockIndex) => blockRewards?.GetValueOrDefault(blockIndex);

    public (Reward? First, Reward? Second)? GetCycleReward(int cycleIndex) =>
        cycleRewardDatas is not null && cycleRewardDatas.TryGetValue(cycleIndex, out var rewards) ? rewards : null;

    public void ResponseMarbleDiceResult(int diceNo, int cycleNo, int blockNo)
    {
        ResponseDiceNo = (sbyte)diceNo;
        // Without Info the marker's place is not noted, but the face is kept and the signal raised
        // all the same.
        Info?.CycleNo = (short)cycleNo;
        Info?.BlockNo = (short)blockNo;
        OnChangedEventMarbleReward.Raise();
    }

    public void RequestEventMarbleInfo(Action<bool>? onFinished) =>
        ModelRequest.Ask(new EventMarbleInfoReq(), Waiting.Spinner, onFinished);

    /// <summary>Rolls the die.</summary>
    /// <param name="onFinished">Is not called when the player has no coin.</param>
    public void RequestEventMarbleReward(Action<bool, EventMarbleRewardRes?>? onFinished)
    {
        // A missing schedule ends the call as silently as a missing coin. The coin is only checked
        // here, not taken from the inventory.
        if (ScheduleData is not { } run
            || ModelCenter.Inventory.GetInvenItem((eGoodsType)run.PaymentType, run.PaymentCoinId) is not { count: > 0 })
        {
            return;
        }

        ModelRequest.Send(new EventMarbleRewardReq(), Waiting.Spinner,
            answer => onFinished?.Invoke(answer.Succeeded, answer.Succeeded ? answer : null));
    }
}
