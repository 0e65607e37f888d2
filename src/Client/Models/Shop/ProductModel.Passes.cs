/*
 * Holds the product records of the season's epic pass, royal pass and package of both, and decides
 * which to offer. MakeBattlePassProductInfo makes all three together, along with their ids; the
 * properties call it when their record is missing. Ownership is read from the player's event info,
 * but a record's stock is fixed when it is made, so it must be made again to show a purchase.
 */
using Brimzel.Design;
using Tolvan;

// The passes of the running battle-star event.
public partial class ProductModel
{
    ProductInfo? epicPass;
    ProductInfo? royalPass;
    ProductInfo? passPackage;

    /// <summary>
    /// The ids stay 0 until MakeBattlePassProductInfo has run in a season, and IsBattlePassProduct
    /// recognises nothing before that.
    /// </summary>
    public int CurrentEpicPassProductId { get; private set; }
    public int CurrentRoyalPassProductId { get; private set; }

    /// <summary>0 when the season has no product with both passes.</summary>
    public int CurrentPassPackageProductId { get; private set; }

    public ProductInfo? BattlePassProductInfo => MadeOnFirstUse(ref epicPass);
    public ProductInfo? BattlePass2ProductInfo => MadeOnFirstUse(ref royalPass);
    public ProductInfo? PackagePassProductInfo => MadeOnFirstUse(ref passPackage);

    static BattleStarEventSchedule? PassSeason =>
        Player.BattleStarEventInfo is { } info ? BattleStarEventScheduleData.Instance.GetData(info.ScheduleId) : null;

    /// <summary>
    /// Missing event info counts as not owned.
    /// </summary>
    static bool OwnsEpicPass => Player.BattleStarEventInfo?.IsBattlePass == true;
    static bool OwnsRoyalPass => Player.BattleStarEventInfo?.IsBattlePass2 == true;

    /// <summary>Makes the records of the running season's passes. Each has a stock of 1 for as long as it can be bought.</summary>
    public void MakeBattlePassProductInfo()
    {
        // Without a season, earlier records and ids are left as they were.
        if (PassSeason is not { } season)
            return;

        // Both ids must be set before the search for the package, because IsPassPackage uses them
        // to rule out the single passes.
        CurrentEpicPassProductId = season.BattlePassProductId;
        CurrentRoyalPassProductId = season.BattlePassProductId2;
        var package = Products.GetAllDataByCategory(eShopCategory.None).Find(IsPassPackage);
        CurrentPassPackageProductId = package?.Id ?? 0;

        // Owning either pass is enough to leave the package without stock.
        passPackage = Pass(package, OwnsEpicPass || OwnsRoyalPass);
        epicPass = Pass(Products.GetData(CurrentEpicPassProductId), OwnsEpicPass);
        royalPass = Pass(Products.GetData(CurrentRoyalPassProductId), OwnsRoyalPass);

        ProductInfo? Pass(ProductList? row, bool isOwned) =>
            row is null ? null : new ProductInfo(row) { limitDate = EndOfPassSale(season), amountOfStock = isOwned ? 0 : 1 };
    }

    /// <summary>
    /// The check for 0 matters because an id that is not set is 0 and would match.
    /// </summary>
    public bool IsBattlePassProduct(int productId) => productId != 0 && (productId == CurrentEpicPassProductId
        || productId == CurrentRoyalPassProductId
        || productId == CurrentPassPackageProductId);

    public bool IsBuyBattlePassPossibleTime() => PassSeason is { } season && EndOfPassSale(season) >= Now;

    /// <summary>Makes the passes' records when they are missing. Nothing can be wrong with them.</summary>
    public bool ValidationBattlePass()
    {
        // One pass is enough, as all three are made together.
        MadeOnFirstUse(ref epicPass);
        return true;
    }

    /// <summary>
    /// Sale closes a number of hours before the rewards: with a factor of 24 and rewards on the
    /// 10th at noon, it ends on the 9th at noon.
    /// </summary>
    static DateTime EndOfPassSale(BattleStarEventSchedule season) =>
        season.ScheduledRewardTime.AddHours(-Factors.BattlestareventBattlepassImpossibletime);

    /// <summary>
    /// The ref points at the field that MakeBattlePassProductInfo fills, so the return sees the new
    /// record. A pass without a product row stays null and is looked up again at each access.
    /// </summary>
    ProductInfo? MadeOnFirstUse(ref ProductInfo? pass)
    {
        if (pass is null)
            MakeBattlePassProductInfo();

        return pass;
    }

    /// <summary>
    /// Two pass goods are not enough: together they must cover both the epic and the royal type, in
    /// either order.
    /// </summary>
    bool IsPassPackage(ProductList row) =>
        row is { Product1Type: (short)eGoodsType.BattleStarEventPass, Product2Type: (short)eGoodsType.BattleStarEventPass }
        && row.Id != CurrentEpicPassProductId && row.Id != CurrentRoyalPassProductId && row.SaleEndDate > Now
        && Products.GetGoodsInfos(row).Select(goods => (eBattlePassType)goods.Id).ToHashSet()
            .IsSupersetOf([eBattlePassType.EpicPass, eBattlePassType.RoyalPass]);

    /// <summary>A player without a pass is offered both at once, one who has one the other.</summary>
    bool IsPassWorthOffering(int productId) =>
        IsBuyBattlePassPossibleTime() && (Ledger.IsInspection || (OwnsEpicPass, OwnsRoyalPass) switch
        {
            (false, false) => productId == CurrentPassPackageProductId,
            (false, true) => productId == CurrentEpicPassProductId,
            (true, false) => productId == CurrentRoyalPassProductId,
            _ => false,
        });

    void NotePassPurchase(int productId)
    {
        if (!IsBattlePassProduct(productId))
            return;

        // The id is known to be one of the three here, so the last branch can only be the package.
        if (productId == CurrentEpicPassProductId)
            Player.BuyBattlePass();
        else if (productId == CurrentRoyalPassProductId)
            Player.BuyBattlePass2();
        else
            Player.BuyBattlePassPackage();
    }
}
