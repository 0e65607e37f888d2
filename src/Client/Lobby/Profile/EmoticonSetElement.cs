/*
 * Presents one emoticon set and lets the player use or buy it. Set works out whether the set is in
 * use and whether it is owned, and the labels, icons and buttons follow from these two flags and
 * the product. The taps change the player's model only once an answer has come.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;
using static GameTextTag;

/// <summary>A set of four emoticons: in use, owned, for sale, or with the way to get it.</summary>
public sealed class EmoticonSetElement : Component
{
    /// <summary>
    /// An ExplanationKey of this value marks a set that is bought; otherwise the key names the text
    /// on how to get it.
    /// </summary>
    const string ForSale = "none";

    public Node equipped = null!;
    public Label emoticonName = null!;
    public Table state = null!;
    public Label stateText = null!;
    public Node lockIcon = null!;
    public Label howToGetText = null!;
    public EmoticonImage[] emoticons = [];
    public Node equipButton = null!;
    public PriceButton buyButton = null!;

    Emoticon _data = null!;

    static PlayerModel Player => ModelCenter.Player;

    ProductList? Product => _data.ExplanationKey == ForSale ? ProductListData.Instance.GetData(_data.ProductId) : null;

    public void Set(Emoticon data)
    {
        _data = data;
        var isEquip = data.Id == Player.SelEmoticonId;
        // A default set counts as owned even when the player's list lacks it.
        var isHave = data.IsDefault == 1 || Player.EmoticonIds.Contains(data.Id);
        emoticonName.Text = GameTextManager.GetText(data.NameKey);
        equipped.Active = isEquip;
        stateText.Text = isEquip ? GameTextManager.GetText(GameTextTag.equipped)
            : isHave ? ""
            : GameTextManager.GetText(common_not_have);
        stateText.Color = isHave ? UiColors.Bone : UiColors.Enemy;
        lockIcon.Active = !isHave;
        // Comes after the text and the lock have changed, so that the table is laid out for their
        // new state.
        state.Reposition();
        howToGetText.Text = isHave || data.ExplanationKey == ForSale ? "" : GameTextManager.GetText(data.ExplanationKey);

        foreach (var emoticon in emoticons)
            emoticon.Set(data.Id, isEquip, isHave);

        equipButton.Active = isHave && !isEquip;
        // An unowned set without a product gets no button, which is why Product can be taken as
        // present just below.
        buyButton.Node.Active = !isHave && Product != null;
        if (buyButton.Node.Active)
            buyButton.Show(new Price(((eProductPayMoneyType)Product!.PayMoneyType).AsGoods(), Product.SellPrice));
    }

    public void OnClickEquip() => this.Send(
        new EmoticonChangeReq { EmoticonId = _data.Id }, answer => Player.SelEmoticonId = answer.EmoticonId);

    public void OnClickBuy()
    {
        if (Product is not { } product)
            return;

        Popups.Confirm(GameTextManager.GetText(emoticon_purchase1, product.SellPrice), () =>
            ModelCenter.Product.BuyProduct(product, (_, answer) =>
            {
                // A missing answer or list counts as empty, so nothing is added then; goods of
                // other types are passed over.
                foreach (var goods in answer?.Takes?.Where(goods => goods.Type == eGoodsType.Emoticon) ?? [])
                    Player.AddEmoticon((short)goods.Id);
            }));
    }
}
