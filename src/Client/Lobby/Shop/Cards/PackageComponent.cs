using Tolvan;

namespace Brimzel.Shop;

/// <summary>One of the goods of a package on its card: picture and count, and on a large card the name.</summary>
public sealed class PackageComponent : Component
{
    public Sprite icon = null!;
    public Label? goodsName;
    public Label count = null!;

    public void SetData(GoodsInfo goods)
    {
        GoodsPicture.Show(icon, goods.Type, goods.Id);
        goodsName?.Text = Utils.GetGoodsName(goods.Type, goods.Id);
        count.Text = $"{goods.Cnt:n0}";
        count.Node.Active = true;
        Node.Get<Table>()?.Reposition();
    }

    /// <summary>Shows a sign alone, such as a kind of weapon that a box can hold.</summary>
    public void SetData(string sign)
    {
        (icon.SpriteName, icon.KeepAspect) = (sign, true);
        count.Node.Active = false;
        Node.Get<Table>()?.Reposition();
    }
}
