using Brimzel.Design;
using Shared;

/// <summary>The pieces of the daily wheels.</summary>
public sealed class RouletteRewardData : Table<RouletteReward>
{
    public IReadOnlyList<RouletteReward>? GetAllData() => Datas;

    public List<RouletteReward> GetAllDataByGroupID(int groupId) => FindAll(piece => piece.GroupId == groupId);
}

/// <summary>The pieces that attendance puts on the special wheel.</summary>
public sealed class SpecialRouletteRewardData : Table<SpecialRouletteReward>
{
    public IReadOnlyList<SpecialRouletteReward>? GetAllData() => Datas;
}

/// <summary>The weeks of the special wheel.</summary>
public sealed class SpecialRouletteScheduleData : Table<SpecialRouletteSchedule>
{
    public SpecialRouletteSchedule? GetData(DateTime dateTime) =>
        Find(week => week.ScheduledStartTime <= dateTime && dateTime <= week.ScheduledEndTime);

    /// <summary>The running week's pieces by day, counted from 1; a day without a piece is left out.</summary>
    public Dictionary<int, SpecialRouletteReward>? GetNowTimeDatas(DateTime nowTime)
    {
        if (GetData(nowTime) is not { } week)
            return null;

        int[] pieces =
        [
            week.Day1RouletteReward, week.Day2RouletteReward, week.Day3RouletteReward, week.Day4RouletteReward,
            week.Day5RouletteReward, week.Day6RouletteReward, week.Day7RouletteReward,
        ];
        return pieces.Select(Tables.SpecialRouletteReward.GetData).Index()
            .Where(day => day.Item is not null)
            .ToDictionary(day => day.Index + 1, day => day.Item!);
    }

    public Dictionary<int, Reward?>? GetRewards(DateTime nowTime) =>
        GetNowTimeDatas(nowTime)?.ToDictionary(day => day.Key, day => Tables.Reward.GetData(day.Value.RewardId));
}

/// <summary>The runs of the card board.</summary>
public sealed class GachaBoardScheduleData : Table<GachaBoardSchedule>
{
    public GachaBoardSchedule? GetCurrentData(DateTime now) =>
        Find(run => run.ScheduleStartTime < now && now < run.ScheduleEndTime);
}

/// <summary>The prizes under the cards; a board without rows of its own repeats the last one of its group.</summary>
public sealed class GachaBoardRewardData : Table<GachaBoardReward>
{
    public int GetLastBoardIndex(int groupId) =>
        FindAll(prize => prize.GroupId == groupId).Aggregate(0, (last, prize) => Math.Max(last, prize.BoardIndex));

    public GachaBoardReward? GetData(int groupId, int boardIndex) => GetGachaBoardRewardDatas(groupId, boardIndex).FirstOrDefault();

    public List<GachaBoardReward> GetGachaBoardRewardDatas(int groupId, int boardIndex) =>
        PrizesOf(groupId, boardIndex) is { Count: > 0 } prizes ? prizes : PrizesOf(groupId, GetLastBoardIndex(groupId));

    public Reward? GetBestRewardData(int groupId, int boardIndex)
    {
        var best = BestOf(groupId, boardIndex) ?? BestOf(groupId, GetLastBoardIndex(groupId));
        return best is null ? null : Tables.Reward.GetData(best.RewardId);
    }

    List<GachaBoardReward> PrizesOf(int groupId, int boardIndex) =>
        FindAll(prize => prize.GroupId == groupId && prize.BoardIndex == boardIndex);

    GachaBoardReward? BestOf(int groupId, int boardIndex) => PrizesOf(groupId, boardIndex).Find(prize => prize.BestPrize == 1);
}

/// <summary>The runs of the dice board.</summary>
public sealed class MarbleScheduleData : Table<MarbleSchedule>
{
    public MarbleSchedule? GetCurrentData(DateTime now) => Find(run => run.ScheduleStartTime < now && now < run.ScheduleEndTime);
}

/// <summary>The prizes on the squares of the dice board.</summary>
public sealed class MarbleBoardBlockData : Table<MarbleBoardBlock>
{
    /// <summary>By square number; null for a board without squares.</summary>
    public Dictionary<int, Reward?>? GetBlockRewards(int boardIndex) =>
        FindAll(block => block.BoardIndex == boardIndex) is { Count: > 0 } blocks
            ? blocks.DistinctBy(block => block.BlockNumber)
                .ToDictionary(block => block.BlockNumber, block => Tables.Reward.GetData(block.RewardId))
            : null;
}

/// <summary>The prizes for the laps of the dice board.</summary>
public sealed class MarbleCycleRewardData : Table<MarbleCycleReward>
{
    /// <summary>By lap number; null for a board without lap prizes.</summary>
    public Dictionary<int, (Reward? First, Reward? Second)>? GetCyccleRewards(int boardIndex) =>
        FindAll(lap => lap.BoardIndex == boardIndex) is { Count: > 0 } laps
            ? laps.DistinctBy(lap => lap.CycleNumber)
                .ToDictionary(lap => lap.CycleNumber,
                    lap => (Tables.Reward.GetData(lap.RewardId1), Tables.Reward.GetData(lap.RewardId2)))
            : null;
}

/// <summary>The faces of each board's die.</summary>
public sealed class MarbleDiceData : Table<MarbleDice>
{
    public List<MarbleDice> GetDiceDatas(int boardIndex) => FindAll(face => face.BoardIndex == boardIndex);
}
