using Brimzel.Character;
using Brimzel.Shop;
using Tolvan;

namespace Client.Tests;

/// <summary>Whoever is short of something on the equipment page buys it in the shop, and goes on where they left.</summary>
public sealed class ShopTripTests : LobbyTest
{
    const int Wayfarer = 10820;
    const int JadeWayfarer = 2;

    static EquipmentWindow Page => Scenes.FindOne<EquipmentWindow>()!;

    static EquipmentModel Sword => ModelCenter.Inventory.GetEquipmentModel(Wayfarer)!;

    [Fact]
    public void GoldFromTheShopPaysForTheUpgrade()
    {
        Enter(gold: 0);
        Play.Tap(Page.equipmentListController.upgradeButton.usable.Node);
        Play.Seconds(1);
        var upgrade = Scenes.FindOne<EquipmentUpgradePopup>()!.upgradeButton;
        var red = upgrade.amount.Color;
        Play.Tap(upgrade.Node);
        Play.Tap(upgrade.Node);
        BuyInShop(product => product is { payMoneyType: eProductPayMoneyType.Cash, productData.Product1Type: (int)eGoodsType.FreeGold });
        Assert.NotEqual(red, upgrade.amount.Color);

        Play.Tap(upgrade.Node);
        Play.Tap(upgrade.Node);
        Play.Until(() => Sword.Level == 2);
    }

    [Fact]
    public void AVoucherFromTheShopIsExchangedForItsCostume()
    {
        Enter(gold: 0);
        Page.OpenCostumeDetailPopup(Wayfarer, JadeWayfarer);
        Play.Seconds(0.5);
        Play.Tap(Page.costumeDetailPopup.goShopButton);
        BuyInShop(product => product.productData is { Product1Type: (int)eGoodsType.EquipCostume });
        Play.Tap(Page.costumeDetailPopup.exchangeButton.Node);
        Play.Until(() => Sword.IsHaveCostume(JadeWayfarer));
        Assert.Null(ModelCenter.Inventory.GetInvenItem(eGoodsType.EquipCostume, JadeWayfarer));
    }

    void BuyInShop(Predicate<ProductInfo> which)
    {
        Play.Until(() => Lobby.ShownShop != null);
        Settle();
        Buy(Scenes.FindAll<ProductItem>().Find(card => which(card.productInfo))!);
        Inject.Tap(Key.Escape);
        Play.Until(() => Lobby.ShownShop == null);
        Play.Seconds(0.5);
    }

    void Enter(int gold)
    {
        Play.EnterLobby();
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
        {
            player.Credit(eGoodsType.Equip, Wayfarer, 5);
            player.Credit(eGoodsType.Cash, 0, 5000);
            (player.Info.Gold, player.Info.FreeGold) = (gold, 0);
        });
        Play.RestartClient();
        Play.EnterLobby();
        Play.Tap("equipmentButton");
        AssertArrivesAt(LobbyTarget.Equipment);
        Play.Seconds(1.5);
    }
}
