/*
 * Describes the shop tabs as one table of records, in which the tabs differ by their data and by a
 * few delegates. CustomToggleController pairs its tabs with All by position and uses its selected
 * index on All as well, so the order of the entries must match the bar. The delegates are created
 * with the table but read the models only when called. HasNews decides the mark on the bar; Visit
 * records a look at the tab, by way of NoteDay or NoteCycle where goods are renewed or a daily
 * mark is kept.
 */
namespace Brimzel.Shop;

/// <summary>A tab of one of the shops: what it lists, when it calls for a look, and until when its goods stay.</summary>
public sealed record ShopTab(eShopTab Index, eShopCategory Category, eShopType Shop, string NameKey, string Icon)
{
    /// <summary>In the order of <see cref="eShopTab"/>, which is that of the bar.</summary>
    public static readonly ShopTab[] All =
    [
        new(eShopTab.Special, eShopCategory.Special, eShopType.Common, "shop_tab_special", "BattleStar")
        {
            // An entry states only where it departs from the defaults: without Products it lists
            // its whole category, without HasNews it bears no mark, without Visit it records
            // nothing and answers false, and without End it has no common time of change.
            SellsChances = true,
            Products = () => Model.GetSpecialProductInfoList(),
            HasNews = () => Model.IsFirstBuyMainProduct(eShopCategory.Special) == ProductModel.eBuyMainProduct.DontBuy,
        },
        new(eShopTab.Package, eShopCategory.Package, eShopType.Common, "shop_tab_package", "Home_Icon_Pack")
        {
            SellsChances = true,
            IsOffered = false,
            Products = () => Model.GetPackageProductInfoList(),
            HasNews = () => Model.IsFirstBuyMainProduct(eShopCategory.Package) == ProductModel.eBuyMainProduct.DontBuy,
        },
        new(eShopTab.Daily, eShopCategory.Daily, eShopType.Common, "shop_tab_daily", "Icon_Clock")
        {
            Products = () => Model.GetDailyProductInfoList(),
            HasNews = LobbySceneUIController.IsCanRefreshDailyProduct,
            End = () => Model.productListRes?.DailyLimitDate,
        },
        new(eShopTab.Gold_Gem, eShopCategory.GoldGem, eShopType.Common, "shop_tab_money", "Gold")
        {
            HasNews = () => OnceADay.IsDue(Etc.CheckGoldGemTabDate),
            Visit = () => NoteDay(Etc.CheckGoldGemTabDate, now => Etc.CheckGoldGemTabDate = now),
        },
        new(eShopTab.Gacha, eShopCategory.Gacha, eShopType.Common, "shop_tab_boxes", "Rirerbox_01")
        {
            SellsChances = true,
            HasNews = () => Guide.CheckShopFree1Ticket(notify: true) || ModelCenter.Player.IsNewGachaMileageReward,
        },
        new(eShopTab.Goods, eShopCategory.Goods, eShopType.Common, "shop_tab_goods", "Ticket_Common")
        {
            HasNews = () => OnceADay.IsDue(Etc.CheckGoodsTabDate),
            Visit = () => NoteDay(Etc.CheckGoodsTabDate, now => Etc.CheckGoodsTabDate = now),
        },
        new(eShopTab.XCoinSkin, eShopCategory.XCoin_Skin, eShopType.XCoin, "shop_tab_looks", "Nav_Skin"),
        new(eShopTab.XCoinTP, eShopCategory.XCoin_TP, eShopType.XCoin, "shop_tab_packs", "TrainingPack_Legend")
        {
            HasNews = () => Guide.CheckXCoinTPProductRefresh(notify: true),
            Visit = () => NoteCycle(
                Model.xCoinTpProductMinTime, Guide.CheckInXCoinTPTime,
                end => Guide.CheckInXCoinTPTime = end, Guide.SaveCheckInXCoinTPTime),
        },
        new(eShopTab.DailyEvent, eShopCategory.DailyEvent, eShopType.Event, "shop_tab_today", "Icon_Clock")
        {
            SellsChances = true,
            HasNews = () => Guide.CheckRefreshDailyEventShop(notify: true),
            Visit = () => NoteCycle(
                Model.dailyEventShopMinTime, Guide.CheckInDailyEventShop,
                end => Guide.CheckInDailyEventShop = end, Guide.SaveCheckInDailyEventShop),
            End = () => LobbyTimers.Instance?.passTheDayTimer?.EndTime,
        },
        new(eShopTab.WeeklyEvent, eShopCategory.WeeklyEvent, eShopType.Event, "shop_tab_week", "Home_Icon_CheckIn")
        {
            SellsChances = true,
            HasNews = () => Guide.CheckRefreshWeeklyEventShop(notify: true),
            Visit = () => NoteCycle(
                Model.weeklyEventShopMinTime, Guide.CheckInWeeklyEventShop,
                end => Guide.CheckInWeeklyEventShop = end, Guide.SaveCheckInWeeklyEventShop),
            End = () => LobbyTimers.Instance?.weeklyEventTimer?.EndTime,
        },
        new(eShopTab.BlackFriday, eShopCategory.BlackFriday, eShopType.BlackFriday, "shop_tab_modules", "Awaken_Icon_01")
        {
            SellsChances = true,
            End = () => LobbyTimers.Instance?.blackFridayShopTimer?.EndTime,
        },
        new(eShopTab.SpecialEvent, eShopCategory.SpecialEvent, eShopType.Event, "shop_tab_festival", "Event_1st_Coin")
        {
            SellsChances = true,
            End = () => LobbyTimers.Instance?.specialEventShopTimer?.EndTime,
        },
        new(eShopTab.SpecialBlackFriday, eShopCategory.SpecialBlackFriday, eShopType.BlackFriday, "shop_tab_pack", "Home_Icon_Pack")
        {
            SellsChances = true,
            End = () => LobbyTimers.Instance?.blackFridayShopTimer?.EndTime,
        },
        new(eShopTab.GroupPurchaseEvent, eShopCategory.GroupPurchaseEvent, eShopType.Event, "shop_tab_trio", "Home_Icon_Sale")
        {
            HasNews = () => Guide.CheckRefreshGroupPurchaseEventShop(notify: true),
            Visit = () => NoteCycle(
                Model.groupPurchaseEventShopMinTime, Guide.CheckInGroupPurchaseEventShop,
                end => Guide.CheckInGroupPurchaseEventShop = end, Guide.SaveCheckInGroupPurchaseEventShop),
            End = () => LobbyTimers.Instance?.groupPurchaseEventTimer?.EndTime,
        },
        Training(eShopTab.NormalTP, eShopCategory.NormalTP, eEquipmentRarity.Normal),
        Training(eShopTab.RareTP, eShopCategory.RareTP, eEquipmentRarity.Rare),
        Training(eShopTab.EpicTP, eShopCategory.EpicTP, eEquipmentRarity.Epic),
    ];

    /// <summary>False for a tab that stands ready, but that no shop shows at present.</summary>
    public bool IsOffered { get; init; } = true;

    /// <summary>What it lists; unless told, all that its category has on sale.</summary>
    public Func<List<ProductInfo>> Products
    {
        // The fallback stands in the getter because a property initializer cannot use the
        // instance's Category. It is not stored, and it reads Category when called: the Gold_Gem
        // entry sets no Products, so it lists what is on sale under GoldGem.
        get => field ?? (() => Model.ListOnSale(Category));
        init;
    }

    /// <summary>Boxes are among its goods, so the player can look up their chances.</summary>
    public bool SellsChances { get; init; }

    /// <summary>Whether the tab bears a mark.</summary>
    public Func<bool> HasNews { get; init; } = () => false;

    /// <summary>Notes that the player has looked in, and answers whether to tell them that the goods are new.</summary>
    public Func<bool> Visit { get; init; } = () => false;

    /// <summary>When all its goods change at once.</summary>
    public Func<DateTime?> End { get; init; } = () => null;

    /// <summary>
    /// Looked up again at each use, so the delegates in All, which are built once, work on the
    /// model that ModelCenter holds at the time of the call.
    /// </summary>
    static ProductModel Model => ModelCenter.Product;
    static GuideModel Guide => ModelCenter.Guide;
    static EtcModel Etc => ModelCenter.Etc;

    /// <summary>
    /// Gives null when no entry has the category, so a caller must be ready for that. IsOffered
    /// plays no part: Package is found although it is not offered.
    /// </summary>
    public static ShopTab? Of(eShopCategory category) => Array.Find(All, tab => tab.Category == category);

    /// <summary>
    /// Derives both strings from the name of the rarity: Rare gives "pack_name_Rare" and
    /// "TrainingPack_Rare", so renaming an enum member would change the text key and the icon
    /// without a compile error. A null list becomes an empty one, because users of Products
    /// enumerate it without a check.
    /// </summary>
    static ShopTab Training(eShopTab index, eShopCategory category, eEquipmentRarity rarity) =>
        new(index, category, eShopType.XCoin, $"pack_name_{rarity}", $"TrainingPack_{rarity}")
        {
            Products = () => Model.GetXcoinProductFromGoodsExchange(category) ?? [],
        };

    /// <summary>These goods stay the same, so there is nothing to tell.</summary>
    static bool NoteDay(DateTime lastVisit, Action<DateTime> store)
    {
        // Called only for what it does with the stored date through the setter; its result is not
        // used, so the visit answers false either way.
        OnceADay.TryTake(lastVisit, store);
        return false;
    }

    /// <summary>
    /// Compares the end of the present cycle with the end stored at an earlier visit, so that each
    /// cycle is reported once. If day 7 is stored and the cycle ends on day 14, the first visit
    /// stores day 14 and answers true; the next finds 14 &lt;= 14 and answers false until the model
    /// holds a later end.
    /// </summary>
    static bool NoteCycle(DateTime? end, DateTime seen, Action<DateTime> see, Action save)
    {
        // Without an end nothing is stored, so the cycle can still be reported at a later visit
        // once its end is known.
        if (end is not { } next || next <= seen)
            return false;

        // The new end has to be set before the save, since save is handed no value of its own.
        see(next);
        save();
        return true;
    }
}
