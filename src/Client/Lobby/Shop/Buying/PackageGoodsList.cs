using Tolvan;

namespace Client;

/// <summary>All that a purchase brings, with a note when it holds a special training pack.</summary>
public sealed class PackageGoodsList : Component
{
    const int SpecialPack = 3;

    /// <summary>Whether a plus stands between the rows.</summary>
    public bool addsUp;

    public Grid goodsGrid = null!;
    public Node specialTPPackageInfo = null!;

    public void SetData(List<GoodsInfo> goods)
    {
        Lists.Bind(goodsGrid, goods, (PackageGoods row, GoodsInfo each, int index) =>
        {
            row.Set(each);
            row.plus.Active = addsUp && index > 0;
        });
        specialTPPackageInfo.Active = goods.Exists(each =>
            each.Type == eGoodsType.Rirer && RirerData.Instance.GetData(each.Id)?.RirerTypeTextIndex == SpecialPack);
    }
}
