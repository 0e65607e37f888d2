using Brimzel.Design;
using static Server.Refusals;

namespace Server;

/// <summary>Turns the rows that name rewards into lists of goods.</summary>
public static class Goods
{
    /// <exception cref="RefusedException">The count is beyond what a message can carry.</exception>
    public static GoodsInfo Of(eGoodsType type, int id, long count)
    {
        Require(count <= int.MaxValue, Result.GoodsAddAsyncResult);
        return new GoodsInfo { Type = type, Id = id, Cnt = (int)count };
    }

    /// <summary>A reward gives its minimum, the number that screens show.</summary>
    public static GoodsInfo Of(Reward reward, long times = 1) =>
        Of((eGoodsType)reward.Type, reward.ReferenceIndex, reward.RewardMin * times);

    /// <summary>Ids without a row, such as the 0 of an empty column, are passed over.</summary>
    public static List<GoodsInfo> GoodsOf(this DesignTables tables, params IEnumerable<int> rewardIds) =>
        [.. rewardIds.Select(tables.Reward.GetData).OfType<Reward>().Select(reward => Of(reward))];

    public static List<GoodsInfo> OfDay(PeriodPackageList package) => Merge(PeriodPackageListData.GoodsOfDay(package));

    /// <summary>One entry a kind, as the client expects when it takes the contents of boxes out of a list again.</summary>
    public static List<GoodsInfo> Merge(IEnumerable<GoodsInfo> goods) =>
    [
        .. goods.Where(each => each.Cnt > 0)
            .GroupBy(each => (each.Type, each.Id))
            .Select(kind => Of(kind.Key.Type, kind.Key.Id, kind.Sum(each => (long)each.Cnt))),
    ];
}
