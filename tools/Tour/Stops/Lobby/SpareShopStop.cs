/*
 * Brings out parts of the shop by switching on hidden nodes, calling handlers and filling tabs
 * directly. The daily refresh and the packages borrow the open shop window. The boxes on sale need
 * changed product data before their tab opens, and the box cards are laid out after the shop has
 * closed.
 */
using Brimzel.Shop;
using Tolvan;

namespace Tour;

/// <summary>What the shop has ready and no road leads to at present.</summary>
sealed class SpareShopStop : LobbyStop
{
    /// <summary>
    /// Looked up on each use, so it follows the shop that is shown at the moment and needs one to
    /// be open.
    /// </summary>
    static ShopWindow Shop => LobbySceneUIController.Instance.ShownShop!;

    static ProductModel Model => ModelCenter.Product;

    protected override void Enter() => play.EnterLobbyAs(player =>
    {
        player.Credit(eGoodsType.AwakeningModuleArmor, 0, 12);
        player.Credit(eGoodsType.AwakeningModuleGear, 0, 1_340);
        player.Credit(eGoodsType.EventCoin, 6, 85);
    });

    protected override void Visit()
    {
        LobbySceneUIController.Instance.OpenShopPopup(eShopType.Common, eShopCategory.Daily);
        play.Seconds(3);
        // Switched on for these two pictures and off again afterwards, so it does not appear in
        // the later ones.
        Shop.dailyRefreshButton.Active = true;
        stage.Shoot("refresh");
        Shop.OnClickDailyRefresh();
        play.Seconds(1);
        stage.Shoot("refresh-asks");
        Inject.Tap(Key.Escape);
        play.Seconds(1);
        Shop.dailyRefreshButton.Active = false;

        var packages = ShopTab.Of(eShopCategory.Package)!;
        // Fills the visible tab with the packages directly, without going through the shop's
        // navigation.
        Shop.productTab.SetData(packages, packages.Products());
        Shop.shopUserPropertyGroup.Active = true;
        play.Seconds(1);
        stage.Shoot("packages");
        Shop.shopUserPropertyGroup.Active = false;

        ShootBoxesOnSale();
        ShootBoxCards();

        // A sale of boxes ends, and brings double mileage until then.
        void ShootBoxesOnSale()
        {
            // Single demands exactly one group that begins with product 7, and throws if there is
            // none or more than one.
            foreach (var box in Model.GetGachaGroups().Single(group => group[0].productId == 7))
            {
                (box.productData!.SaleDateDisplay, box.productData.GachaMileageAmount) = (1, 2);
                box.productData.SaleEndDate = GameConfig.NowTime.AddHours(50);
            }

            // Opened only after the rows are changed, so that the cards are drawn with the sale on
            // them.
            LobbySceneUIController.Instance.OpenShopPopup(eShopType.Common, eShopCategory.Gacha);
            play.Seconds(1);
            Scenes.FindOne<GachaTab>()!.tabController.SetTab(3);
            play.Seconds(1);
            stage.Shoot("boxes-on-sale");
        }

        void ShootBoxCards()
        {
            Shop.CloseAtOnce();
            play.Seconds(0.5);
            Stage.Dim();
            // The three products take columns 0 to 2, which leaves column 3 for the event card.
            foreach (var (index, id) in ((int[])[7, 8, 1002]).Index())
                Lay(nameof(RirerProduct), id, index);

            Lay(nameof(EventRirerProduct), 7, 3);
            play.Seconds(1);
            stage.Shoot("box-cards");
        }

        void Lay(string card, int product, int column)
        {
            var node = Node.Spawn(card, DialogManager.Instance.popupParents);
            // Centres four columns around zero: x is -330, -110, 110 and 330.
            node.Position = new Vector3((column - 1.5f) * 220, 0, 0);
            // The product must be on sale in the gacha category, since Find gives null otherwise.
            node.Get<ProductItem>()!.SetProduct(Model.ListOnSale(eShopCategory.Gacha).Find(box => box.productId == product)!);
        }
    }
}
