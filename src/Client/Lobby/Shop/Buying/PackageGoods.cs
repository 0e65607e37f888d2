using Tolvan;
using static GameTextManager;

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
        goodsName.Text = goods.Type switch
        {
            eGoodsType.Equip => PartOf(goods.Id) ?? card.GoodsName,
            _ when Utils.GetGoodsName(goods.Type, goods.Id) is { Length: > 0 } name => name,
            _ => card.GoodsName,
        };
        goodsCount.Text = $"x{goods.Cnt:n0}";
        detailButton.Active = goods.Type is eGoodsType.Equip or eGoodsType.Drone;
        questionButton.Active = goods.Type is eGoodsType.Rirer or eGoodsType.RirerRandom;
    }

    public void OnClickDetailButton() => LobbySceneUIController.Instance.OpenOfferInfo(goods.Type, goods.Id);

    public void OnClickQuestionButton() => DialogManager.Instance.ShowAcquirePossibilityWebViewPopup();

    /// <summary>The card pictures the item already; its name is on the product.</summary>
    static string? PartOf(int itemId) => (eEquipParts?)EquipmentData.Instance.GetData(itemId)?.EquipParts switch
    {
        eEquipParts.Head => GetText(GameTextTag.armor_type_head),
        eEquipParts.Body => GetText(GameTextTag.armor_type_body),
        eEquipParts.Cape => GetText(GameTextTag.armor_type_cape),
        eEquipParts.Weapon => GetText(GameTextTag.weapon),
        _ => null,
    };
}
