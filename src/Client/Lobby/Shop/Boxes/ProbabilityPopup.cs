using static GameTextManager;

namespace Brimzel.Shop;

/// <summary>The chances of the four training packs that take turns in the X coin shop.</summary>
public sealed class ProbabilityPopup : PopupWindow
{
    static readonly int[] Packs = [605, 607, 609, 611];

    public Grid packs = null!;

    protected override void Redraw()
    {
        var onSale = Array.Find(Packs, ModelCenter.Product.IsSaleNow);
        Lists.Bind(packs, Packs, (ProbabilityElement pack, int id) => pack.SetUI(id == onSale, id));
    }
}

/// <summary>One training pack with its chances, and when it is the pack of the day, until when.</summary>
public sealed class ProbabilityElement : Component
{
    public Sprite picture = null!;
    public Label packName = null!;
    public Label chances = null!;
    public Node currentProductBadge = null!;
    public RemainingTime remainTime = null!;
    public Node cover = null!;

    public void SetUI(bool isEnable, int productID)
    {
        (currentProductBadge.Active, remainTime.Node.Active, cover.Active) = (isEnable, isEnable, !isEnable);
        if (isEnable)
            remainTime.Show(() => ModelCenter.Product.GetCycleEndDateFromXCoinTP(productID), text: Utils.ToStringBrimzel);

        if (ProductListData.Instance.GetData(productID) is not { } row
            || RirerData.Instance.GetData(row.Product1ReferenceId) is not { } box)
        {
            return;
        }

        (picture.SpriteName, packName.Text) = (row.ResourceName, GetText(row.NameKey2));

        // A pack holds the points of one item of its rarity.
        var items = RirerContentsData.Instance.ItemsIn(box, box.RirerRarity).Count;
        chances.Text = items > 0 ? GetText("shop_pack_chance", items, 100f / items) : "";
    }
}
