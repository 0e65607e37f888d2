/*
 * Fills the shop section of a player's account with offers drawn from the game tables. BeginDay
 * rebuilds the product lists, has StockDaily replace the daily offers, and turns to StockArena
 * only while the account holds no arena offers. Both pick their items through DrawItem and write
 * the result straight into player.Account.Shop.
 */
using Brimzel.Design;

namespace Server;

/// <summary>Stocks the shelves that are drawn for each player: the daily shop, the special slots and the arena's offers.</summary>
static class ShopShelves
{
    /// <summary>
    /// Histories and free-product dates are created only where null, so what is already recorded
    /// survives; the open, special and daily lists are overwritten on every call.
    /// </summary>
    public static void BeginDay(Player player)
    {
        var shop = player.Account.Shop;
        shop.ProductBuyCycleHistoryInfos ??= [];
        shop.ProductBuyTotalHistoryInfos ??= [];
        shop.GoodsExchangeCycleHistoryInfos ??= [];
        shop.ProductGachaFailInfos ??= [];

        // The client never lists a free product whose date is the minimum.
        shop.FreeBuyProductIdDates ??= [];
        // Yesterday's date goes in only for a product without an entry; TryAdd leaves an existing
        // date alone.
        shop.FreeBuyProductIdDates.TryAdd(player.Tables.Factors.ShopFree1Productid, player.Now.AddDays(-1));
        shop.FreeBuyProductIdDates.TryAdd(player.Tables.Factors.ShopFree2Productid, player.Now.AddDays(-1));

        var products = player.Tables.ProductList.Rows.Where(product => product.Available == 1).ToList();
        shop.ProductOpenInfos =
        [
            .. products.Where(product => product.IsServerControl == 1).Select(product =>
                new ProductOpenInfo { ProductId = product.Id, StartTime = product.SaleStartDate, EndTime = product.SaleEndDate }),
        ];
        // Slots count from 1 in table order. Stock is at least 1: a cycle limit of 0 gives 1, a
        // limit of 3 gives 3.
        shop.ProductSpecialInfos =
        [
            .. products.Where(product => product.SaleType == (byte)eProductSaleType.SpecialDisplay).Select((product, index) =>
                new ProductSpecialInfo
                {
                    Slot = (sbyte)(index + 1),
                    ProductId = product.Id,
                    AmountOfStock = Math.Max(product.UserLimitCountForCycle, (byte)1),
                    LimitDate = player.Midnight,
                }),
        ];

        shop.DailyReplaceCnt = 0;
        StockDaily(player);
        if (shop.ProductArenaInfos is null)
            StockArena(player);
    }

    public static void StockDaily(Player player)
    {
        List<ProductDailyInfo> offers = [];
        foreach (var conditionIds in player.Tables.House.DailyOfferConditions)
        {
            var condition = player.Tables.ProductDailyCondition.GetData(player.Random.Pick(conditionIds))!;
            // The test reads the offers already made in this loop, so no item appears twice; each
            // must be added before the next draw.
            var id = DrawItem(player, item => item.Rarity == condition.Rarity && !offers.Exists(offer => offer.EquipId == item.Id));
            offers.Add(new ProductDailyInfo { EquipId = id, PdcId = (byte)condition.Id });
        }

        player.Account.Shop.ProductDailyInfos = offers;
        player.Account.Shop.DailyLimitDate = player.Midnight;
    }

    public static void StockArena(Player player)
    {
        var daysOnOffer = player.Tables.Factors.ArenaShopRefresh[0];
        // Days count from midnight: with 7 on offer, stocking at 15:00 on the 3rd ends at 00:00 on
        // the 10th.
        player.Account.Shop.ProductArenaLimitDate = player.Now.Date.AddDays(daysOnOffer);
        player.Account.Shop.ProductArenaInfos = [.. player.Tables.ArenaProduct.Rows.Select(row => ArenaOffer(player, row))];
    }

    /// <summary>
    /// EquipmentType only separates weapons from all else, and category 0 admits any category. Rows
    /// draw independently, so two may offer the same item.
    /// </summary>
    static ProductArenaInfo ArenaOffer(Player player, ArenaProduct row) => new()
    {
        ApId = (byte)row.Id,
        EquipId = DrawItem(player, item => item.Rarity == row.Rarity
            && EquipmentData.IsWeapon(item) == (row.EquipmentType == (int)eEquipType.Weapon)
            && (row.EquipmentCategory == 0 || row.EquipmentCategory == item.EquipmentCategory)),
        EquipCnt = row.TpQuantity,
        CostGoodsType = (eGoodsType)row.MoneyType,
        CostGoodsId = row.MoneyTypeReference,
        CostGoodsCnt = row.MoneyCost,
        State = 1,
    };

    static int DrawItem(Player player, Func<Equipment, bool> suits) =>
        player.Random.Pick([.. player.Tables.Equipment.Rows.Where(item => item.Available == 1 && suits(item))]).Id;
}
