/*
 * Enter provides money, one set, one single skin and another skin that is still in the mail. Visit
 * tries pieces on, moves the camera and tries to leave with the choice unsaved. At the end it
 * rewrites product rows in the client's data to get cards that the present goods do not produce;
 * those rows are not put back, so that part has to stay last.
 */
using Tolvan;

namespace Tour;

/// <summary>The skins page: nothing owned, a set and single pieces tried on, something bought, and the question on the way out.</summary>
sealed class SkinStop : LobbyStop
{
    protected override double Pause => 2.5;

    protected override void Enter() => play.EnterLobbyAs(player =>
    {
        player.Credit(eGoodsType.XCoin, 0, 5000);
        player.Credit(eGoodsType.Cash, 0, 1200);
        player.Credit(eGoodsType.SkinSet, 2, 1);
        player.Credit(eGoodsType.Skin, 103, 1);
        // This skin is only mailed, so it is waiting and not yet owned.
        player.Mail(eMailType.CouponReward, [new GoodsInfo { Type = eGoodsType.Skin, Id = 105, Cnt = 1 }]);
    });

    protected override void Visit()
    {
        LobbySceneUIController.Instance.GoSkinWindow();
        Look("saved");

        var page = Scenes.FindOne<SkinWindow>()!;
        play.Tap(Scenes.FindAll<SkinSetElement>()[2].skinSetNameLabel.Node);
        Look("set");
        play.Tap(page.skinListPanel.tabController.TabList[1].Node);
        play.Seconds(0.5);
        // Looks for the owned skin by its id, so the order of the cards does not matter.
        play.Tap(Scenes.FindAll<SpecialSkinElement>().First(element => element.skinCard.skinModel!.skinData!.Id == 103).skinCard.Node);
        Look("singles");

        page.lobbyHeroTouchContoller!.AutoCamCape();
        Look("behind");
        page.lobbyHeroTouchContoller!.AutoCamHead();
        Look("face");
        // Brings the camera back from the close view before the page is left.
        page.lobbyHeroTouchContoller!.ResetCam();
        play.Seconds(1);
        play.Tap("homeButton");
        Look("leaving");
        // Answering no keeps the player on the page, whose tabs are used again below.
        play.Tap("noButton");
        play.Seconds(0.5);
        play.Tap(page.skinListPanel.tabController.TabList[0].Node);
        play.Seconds(0.5);
        play.Tap(Scenes.FindAll<SkinSetElement>()[0].buyButton.Node);
        Look("buying");
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(0.5);

        // No skin is sold for money or as a part of something else so far.
        var (skins, products) = (SkinData.Instance, ProductListData.Instance);
        // The product of skin 106 borrows its kind of payment and its store id from a gem product
        // that costs real money.
        var mantle = products.GetData(skins.GetData(106)!.ProductId)!;
        var gems = products.GetAllDataByCategory(eShopCategory.GoldGem).First(row => row.PayMoneyType == (int)eProductPayMoneyType.Real);
        (mantle.PayMoneyType, mantle.GoogleProductId) = (gems.PayMoneyType, gems.GoogleProductId);
        // Takes the first special product that is not ruled out as unsold, and makes set 4 its
        // first content.
        var pack = products.GetAllDataByCategory(eShopCategory.Special).First(row => !ModelCenter.Product.IsUnsoldProduct(row));
        (pack.Product1Type, pack.Product1ReferenceId) = ((int)eGoodsType.SkinSet, 4);
        // The list is already drawn, so it must be refreshed to take in the changed rows.
        page.skinListPanel.UpdateUI();
        Look("sold-in-a-pack");
        play.Tap(page.skinListPanel.tabController.TabList[1].Node);
        Look("sold-for-money");
    }
}
