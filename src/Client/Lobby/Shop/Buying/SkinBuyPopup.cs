/*
 * Sells one skin or a set of head, body and cape, then puts on what was bought. OpenReady turns
 * the product row into skin ids and skin rows, and the other methods rely on the product and skins
 * it stores. A successful purchase leads to Wear, which asks for the change of skin and closes the
 * popup once that is answered well.
 */
using Brimzel.Character;
using Brimzel.Design;
using Tolvan;

namespace Brimzel.Shop;

/// <summary>Sells a skin or a whole set, and dresses the player's hero in what fits.</summary>
public sealed class SkinBuyPopup : PopupWindow
{
    public Label productTitle = null!;
    public Sprite productBG = null!;
    public Sprite frameEdge = null!;
    public Sprite Thumbnail = null!;
    public Label packageDesc = null!;
    public Label sexType = null!;
    public Table contents = null!;
    public Grid packageGroup = null!;
    public PriceButton buyButton = null!;

    ProductInfo product = null!;
    List<Skin> skins = [];

    static InventoryModel Inventory => ModelCenter.Inventory;

    /// <param name="args">The product's row.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        var row = args is [ProductList { Id: var id }] ? ProductListData.Instance.GetData(id) : null;
        var ids = row is null ? [] : SkinIdsOf((eGoodsType)row.Product1Type, row.Product1ReferenceId);
        var parts = ids.Select(SkinData.Instance.GetData).OfType<Skin>().ToList();
        // Each id needs its row: a set with 3 ids but 2 known skins is refused, and so is a
        // product that is no skin at all, which yields no ids.
        var isComplete = parts.Count > 0 && parts.Count == ids.Length;
        if (isComplete)
            (product, skins) = (new ProductInfo(row!), parts);

        onFinished?.Invoke(isComplete);
    }

    public override void StartProcess() => LobbySceneUIController.Instance.SetWalletUI(this, product.payMoneyType switch
    {
        eProductPayMoneyType.Cash => WalletEntries.Gem,
        eProductPayMoneyType.XCoin => WalletEntries.XCoin,
        _ => WalletEntries.None,
    });

    public void OnClickBuyButton() => ModelCenter.Product.BuyProduct(product, (isBought, _) =>
    {
        // The answer can arrive after the popup has gone; the skin is then bought but not put on.
        if (isBought && IsShown)
            Wear();
    });

    protected override void Redraw()
    {
        var thema = ProductUIThemaController.GetThema(product);
        (productTitle.Text, productTitle.Color) = (product.Name, thema.TitleColor);
        (productBG.SpriteName, frameEdge.Color) = (thema.BackgroundSpriteName, thema.EdgeColor);
        Thumbnail.SpriteName = product.Picture;
        packageDesc.Text = string.Join(", ", skins.Select(SkinData.Instance.GetPassiveAbilityText).Where(text => text.Length > 0));
        // Only a single skin names its sex; a set leaves the label empty.
        sexType.Text = skins is [var only] ? SkinCard.SexOf(only) : "";
        packageGroup.Node.Active = skins.Count > 1;
        Lists.Bind(packageGroup, skins, (SkinMiniIconSlot slot, Skin skin) => slot.SetSkin(skin));
        contents.Reposition();
        buyButton.Show(product);
    }

    static int[] SkinIdsOf(eGoodsType type, int id) => type switch
    {
        eGoodsType.Skin => [id],
        eGoodsType.SkinSet when SkinSetData.Instance.GetData(id) is { } set =>
            [set.HeadReferenceId, set.BodyReferenceId, set.CapeReferenceId],
        _ => [],
    };

    void Wear()
    {
        // Without a current hero the skins are checked against a male one.
        var sex = ModelCenter.Player.CurrentHero?.Sex ?? eSex.Male;
        // Keyed by the part of the body, so two fitting skins for the same part would make
        // ToDictionary throw.
        var fitting = skins.Where(skin => HeroRenderController.CheckEquipSkin(sex, Inventory.GetSkinModel(sex, skin.Id)))
            .ToDictionary(skin => (eEquipParts)skin.EquipParts, skin => skin.Id);
        // Nothing fits this hero, so there is no change to request and the purchase alone ends the
        // popup.
        if (fitting.Count == 0)
        {
            Close();
            return;
        }

        Inventory.ReqSkinChange(fitting, answer =>
        {
            // A failed change leaves the popup open and the hero as before; ExecuteChangeSkin runs
            // after a success alone.
            if (!answer.Succeeded)
                return;

            Inventory.ExecuteChangeSkin();
            Close();
        });
    }
}
