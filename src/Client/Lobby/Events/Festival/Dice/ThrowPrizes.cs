using Tolvan;
using TolvanGame;

namespace Client;

/// <summary>What a throw has granted, parted into the prizes of a finished lap and those of the square.</summary>
/// <remarks>The server answers with all of it in one list, in which equal goods may have run together.</remarks>
public sealed class ThrowPrizes
{
    public ThrowPrizes(EventMarbleRewardRes answer)
    {
        (BlockGoods, BlockBoxes) = ([.. answer.Takes ?? []], [.. answer.RirerTakes ?? []]);
        var laps = answer.GoodsInfosCycle?.ToList() ?? [];

        // A box of the lap is known by its id alone, and brings what was in it along.
        foreach (var box in answer.RirerTakes ?? [])
        {
            var prize = laps.FindIndex(prize => prize.Id == box.RirerId);
            if (prize < 0)
                continue;

            laps.RemoveAt(prize);
            BlockBoxes.Remove(box);
            LapBoxes.Add(box);
        }

        foreach (var goods in LapBoxes.SelectMany(box => box.Rewards ?? []).Concat(laps))
            MoveToLap(goods);
    }

    public List<GoodsInfo> BlockGoods { get; }
    public List<RirerTakeInfo> BlockBoxes { get; }
    public List<GoodsInfo> LapGoods { get; } = [];
    public List<RirerTakeInfo> LapBoxes { get; } = [];

    /// <summary>Takes the same entry, or else its count out of a larger one.</summary>
    void MoveToLap(GoodsInfo goods)
    {
        var alike = BlockGoods.FindAll(entry => entry.Id == goods.Id && entry.Type == goods.Type);
        if (alike.Find(entry => entry.Cnt == goods.Cnt) is { } same)
        {
            BlockGoods.Remove(same);
            LapGoods.Add(same);
        }
        else if (alike.Count > 0)
        {
            var rest = new GoodsInfo { Type = goods.Type, Id = goods.Id, Cnt = alike[0].Cnt - goods.Cnt };
            BlockGoods[BlockGoods.IndexOf(alike[0])] = rest;
            LapGoods.Add(new GoodsInfo { Type = goods.Type, Id = goods.Id, Cnt = goods.Cnt });
        }
    }
}
