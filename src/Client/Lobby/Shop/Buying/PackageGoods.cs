using Tolvan;

/// <summary>One of the goods that a purchase brings, with a way to look at it first.</summary>
public sealed class PackageGoods : Component
{
    public GoodsInfoCard card = null!;
    public Label goodsName = null!;
    public Label goodsCount = null!;

    /// <summary>Joins it to the row above.</summary>
    public Node plus = null!;

    /// <summary>Explains an item or a drone.</summary>
    public Node detailButton = null!;

    /// <summary>Leads to the chances of a box.</summary>
    public Node questionButton = null!;

    GoodsInfo goods = null!;

    public void Set(GoodsInfo shown)
    {
        goods = shown;
        card.SetData(goods);
        card.ActiveTextUI(false);

        // The card pictures an item already, and its name is on the product.
        var name = goods.Type == eGoodsType.Equip
            ? Utils.PartName((eEquipParts?)EquipmentData.Instance.GetData(goods.Id)?.EquipParts)
            : Utils.GetGoodsName(goods.Type, goods.Id);
        goodsName.Text = name.Length > 0 ? name : card.GoodsName;
        goodsCount.Text = $"x{goods.Cnt:n0}";
        detailButton.Active = goods.Type is eGoodsType.Equip or eGoodsType.Drone;
        questionButton.Active = goods.Type is eGoodsType.Rirer or eGoodsType.RirerRandom;
    }

    public void OnClickDetailButton() => LobbySceneUIController.Instance.OpenOfferInfo(goods.Type, goods.Id);

    public void OnClickQuestionButton() => DialogManager.Instance.ShowAcquirePossibilityWebViewPopup();
}
