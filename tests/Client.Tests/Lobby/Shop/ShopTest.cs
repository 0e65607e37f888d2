using Brimzel.Shop;

namespace Client.Tests;

/// <summary>The base of tests in the four shops, with the offers that they call by name.</summary>
public abstract class ShopTest : LobbyTest
{
    /// <summary>Two packages for money: gems with gold and boxes, once; and gems at once and on every day of a month.</summary>
    protected const int StarterPack = 2008;
    protected const int MonthOfGems = 2009;

    /// <summary>A package for gems: weapon boxes and gold.</summary>
    protected const int Armory = 2013;

    protected static ShopWindow Shop => Lobby.ShownShop!;

    protected static eShopCategory? ShownTab => Shop.toggleController.Current?.Category;

    protected static ProductItem CardOf(int productId) => ShopCards.Single(card => card.productInfo.productId == productId);

    protected void OpenShop(eShopType shop, eShopCategory tab = default)
    {
        Lobby.OpenShopPopup(shop, tab);
        Settle();
    }

    protected void Choose(eShopCategory tab)
    {
        Play.Tap(Scenes.FindAll<CustomToggleTab>().Single(toggle =>
            toggle.nameLabel.Text == GameTextManager.GetText(ShopTab.Of(tab)!.NameKey)).Node);
        Settle();
    }
}
