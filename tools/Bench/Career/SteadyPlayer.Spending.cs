using Brimzel.Character;
using Brimzel.Design;
using Brimzel.Shop;
using Shared;
using Tolvan;

namespace Bench;

// What he does with gold, gems, X coins and points.
sealed partial class SteadyPlayer
{
    /// <summary>Each of which costs next to nothing.</summary>
    const int FirstLevels = 2;

    /// <summary>He has one of the drones that the shop sells.</summary>
    public static bool HasBoughtDrone => DroneData.Instance.Rows.Any(drone =>
        drone.DescriptionKey == nameof(GameTextTag.drone_source_shop) && ModelCenter.Player.HasDrone(drone.Id));

    /// <summary>A slot that is tapped again leads on to the next item that can be improved.</summary>
    void Improve()
    {
        Open("equipmentButton");
        var page = (EquipmentWindow)Lobby.CurrentFrameWindow!;
        foreach (var slot in page.Node.All<EquippedItemSlot>())
        {
            HashSet<EquipmentModel> seen = [];
            do
            {
                Press(slot.Node);
                Raise(page.equipmentListController);
                if (page.equipmentListController.Centred?.equipmentModel is { } item && IsRipe(item) && LacksModules(item) == 0)
                    Awaken();
            }
            while (page.equipmentListController.Centred?.equipmentModel is { } next && seen.Add(next));
        }

        GoHome();
    }

    /// <summary>The item in the middle, for as long as he has the points and the gold.</summary>
    void Raise(EquipmentListController list)
    {
        while (list.Centred?.equipmentModel is { } item && IsWorthIt(item) && Offered("upgradeButton") is { } button)
        {
            Press(button.Node);
            if (Lobby.Links.Find<EquipmentUpgradePopup>(LobbyTarget.EquipmentUpgrade) is not { IsShown: true } popup)
                continue;

            Press(popup.upgradeButton.Node);
            Press(popup.upgradeButton.Node);
            play.Seconds(3);
            Inject.Tap(Key.Escape);
            play.Seconds(1);
        }
    }

    /// <summary>The item in the middle. He tries for as long as he can pay, and comes back.</summary>
    void Awaken()
    {
        Press(Offered("awakeningButton")!.Node);
        PressAll("awakeningButton");
        play.Seconds(5);
        play.AnswerPopups();
        Inject.Tap(Key.Escape);
        play.Until(() => Lobby.CurrentPage == LobbyTarget.Equipment && !DialogManager.IsShowIndicator, what: "the way back to the items");
        play.Seconds(1);
    }

    static Awakening? NextAwakening(EquipmentModel item) => item.EquipmentData.Rarity == (int)eEquipmentRarity.Basic
        ? null
        : AwakeningTries.RowFor(AwakeningData.Instance, item.EquipmentData, item.Awakening);

    /// <summary>It has the points for its first awakening.</summary>
    static bool IsRipe(EquipmentModel item) => item.Awakening == eEquipmentAwakening.None
        && NextAwakening(item) is { } row && item.Count >= AwakeningTries.PointCost(row, item.EquipmentData);

    static int LacksModules(EquipmentModel item) => Math.Max(0, AwakeningTries.ModuleCost(NextAwakening(item)!, item.EquipmentData)
        - (ModelCenter.Inventory.GetInvenItem(AwakeningTries.ModuleOf(item.EquipmentData))?.count ?? 0));

    /// <summary>Raising and awakening take the same points, so he keeps enough of them for the latter.</summary>
    static bool IsWorthIt(EquipmentModel item)
    {
        if (EquipmentUpgradePopup.IsCheckUpgradeTrainingPoint(item) != EquipmentUpgradePopup.eCheckUpgrade.CanUpgrade)
            return false;

        var saved = item.Awakening == eEquipmentAwakening.None && NextAwakening(item) is { } row
            ? AwakeningTries.PointCost(row, item.EquipmentData)
            : 0;
        return item.Level < FirstLevels || item.Count - item.GetNextTrainingCourseData()!.RequireTrainingPoint >= saved;
    }

    /// <summary>First a drone, and then whatever brings him nearer to an awakening.</summary>
    void Shop()
    {
        var inventory = ModelCenter.Inventory;
        if (!HasBoughtDrone)
            BuyGoods(eGoodsType.Drone);
        else if (inventory.AllEquipment.FirstOrDefault(item => IsRipe(item) && LacksModules(item) > 0) is { } item)
            BuyGoods(AwakeningTries.ModuleOf(item.EquipmentData));

        // Small packs would scatter his points over too many items.
        Buy("xCoinShopButton", eShopTab.NormalTP, inventory.XCoin, cards => cards.MaxBy(card => card.productInfo.price));

        void BuyGoods(eGoodsType kind) => Buy("shopButton", eShopTab.Goods, inventory.Cash, cards => cards
            .Where(card => card.productInfo.productData?.Product1Type == (short)kind)
            .MinBy(card => card.productInfo.price));
    }

    void Buy(string opener, eShopTab tab, long funds, Func<List<ProductItem>, ProductItem?> choose)
    {
        if (!Open(opener))
            return;

        var shop = Lobby.Links.Find<ShopWindow>(LobbyTarget.Shop)!;
        Press(shop.Node.All<CustomToggleTab>()[(int)tab].Node);
        if (choose(shop.Node.All<ProductItem>(hidden: false)) is { } card && card.productInfo.price <= funds)
        {
            BringIntoView(card.Node);
            Press(card.Node);
            play.Tap("buyButton");
        }

        GoHome();
    }

    void BringIntoView(Node card)
    {
        var list = card.Up<Scroll>()!;
        while (!Playthrough.CanTap(card) && list.Amount < 1)
        {
            Inject.Wheel(Ui.ToScreen(list.Bounds.Center), -1);
            play.Seconds(0.1);
        }

        play.Seconds(1);
    }
}
