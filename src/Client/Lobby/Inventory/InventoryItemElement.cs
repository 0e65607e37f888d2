/*
 * Draws one inventory slot, either a stack with picture, name, count and news marks or an empty
 * sign. SetData refills the slot completely, so the same element can change between the two.
 * ShowPicture is static because the detail view draws its pictures through it too.
 */
using Tolvan;

/// <summary>A slot of the inventory: what lies in it, how many, and whether that is news.</summary>
public sealed class InventoryItemElement : Component
{
    public Node mainGroup = null!;
    public Node emptySign = null!;
    public Label nameLabel = null!;
    public Sprite thumbnail = null!;
    public Sprite costumeThumbnail = null!;
    public Label countLabel = null!;
    public Node select = null!;
    public Node newGroup = null!;
    public Node updateGroup = null!;

    public InventoryItem? InventoryItem { get; private set; }

    /// <summary>Pictures a stack; a costume's voucher shows which costume it is for.</summary>
    public static void ShowPicture(InventoryItem item, Sprite picture, Sprite costume)
    {
        var isVoucher = item.goodsType == eGoodsType.EquipCostume;
        GoodsPicture.Show(picture, item.goodsType, item.referenceId);
        // Comes after GoodsPicture.Show, since the atlas check reads the sprite name found on the
        // picture by then.
        if (isVoucher)
            picture.SpriteName = "Inventory_Ticket_GearCostume";
        else if (!SpriteAtlas.Has(picture.SpriteName))
            picture.SpriteName = "NoneIcon";

        // A voucher without a costume row keeps its ticket picture, and only the costume sprite is
        // hidden.
        var voucherFor = isVoucher ? GearCostumeData.Instance.GetData(item.referenceId) : null;
        costume.Node.Active = voucherFor is not null;
        costume.SpriteName = voucherFor?.ResourceName ?? "";
    }

    /// <param name="item">None for an empty slot.</param>
    public void SetData(InventoryItem? item)
    {
        InventoryItem = item;
        mainGroup.Active = Node.Get<Widget>()!.Touchable = item is not null;
        emptySign.Active = item is null;
        // For a null item both comparisons are false, so a slot that becomes empty loses its
        // marks.
        newGroup.Active = item?.state == eInventoryItemState.New;
        updateGroup.Active = item?.state == eInventoryItemState.Update;
        if (item is null)
            return;

        nameLabel.Text = Utils.GetGoodsName(item.goodsType, item.referenceId);
        countLabel.Text = item.count.ToString();
        ShowPicture(item, thumbnail, costumeThumbnail);
    }
}
