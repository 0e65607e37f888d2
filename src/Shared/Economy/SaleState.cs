using Brimzel.Design;
using Tolvan;
using TolvanGame;

namespace Shared;

/// <summary>What the sale test needs to know of a player besides the purchase histories.</summary>
public interface IShopper
{
    bool OwnsEquipment(int equipmentId);

    /// <summary>Whether the player has that drone, skin, set of skins or costume. Of other goods one can always have more.</summary>
    bool OwnsForGood(eGoodsType type, int id);

    /// <summary>
    /// Whether this player can be offered the product at all, by what only one side knows: the store, a countdown.
    /// </summary>
    bool CanBeOffered(ProductList product) => true;

    /// <summary>How often all players together have bought the product; null while that is not known.</summary>
    int? SoldToAll(int productId) => null;
}

/// <summary>
/// Whether a product is listed now, and whether one of its limits is reached. It can be bought when listed and not sold out.
/// </summary>
/// <param name="IsSoldOut">Null when the product is withheld before its limits are looked at.</param>
public readonly record struct SaleState(bool IsListed, bool? IsSoldOut)
{
    public bool CanBeBought => IsListed && IsSoldOut != true;

    public static SaleState Of(ProductList product, ProductListRes list, IShopper shopper, DateTime now)
    {
        if (product.Available == 0 || (list.IsInspection && product.HideInspectionServer == 1) || !shopper.CanBeOffered(product)
            || (eGoodsType)product.Product1Type == eGoodsType.HeroGenderChange)
            return default;

        // A store's reviewers must be able to buy everything that costs money.
        if (list.IsInspection && (eProductPayMoneyType)product.PayMoneyType == eProductPayMoneyType.Real)
            return new SaleState(true, false);

        if (now < product.SaleStartDate || now > product.SaleEndDate || !SuitsSaleType(product, shopper, now))
            return default;

        var window = list.WindowOf(product);
        var reached = new ReachedLimits(
            IsCycleFull(product, list, window, now),
            product.UserTotalLimitCount > 0 && list.BoughtInAll(product.Id) >= product.UserTotalLimitCount,
            product.ServerTotalLimitCount > 0 && shopper.SoldToAll(product.Id) >= product.ServerTotalLimitCount);
        if (reached.Hide(product, window))
            return new SaleState(false, true);

        var isOpen = product.IsServerControl != 1 || (window?.StartTime <= now && now <= window.EndTime);
        return new SaleState(isOpen && !GrantsWhatIsOwned(product, shopper), reached.SellOut(product));
    }

    /// <summary>The purchases that a cycle allows; a sale window's own limit holds over the row's.</summary>
    public static int CycleLimit(ProductList product, ProductOpenInfo? window) =>
        window is { UserLimitCountForCycle: not 0 } ? window.UserLimitCountForCycle : product.UserLimitCountForCycle;

    public static bool UsesCycle(ProductList product, ProductOpenInfo? window) =>
        product.UserLimitCountForCycle != 0 || window?.IsUseCycle() == true;

    static bool SuitsSaleType(ProductList product, IShopper shopper, DateTime now) => (eProductSaleType)product.SaleType switch
    {
        eProductSaleType.SpecialCommonTPNew => !shopper.OwnsEquipment(product.Product1ReferenceId),
        eProductSaleType.SpecialCommonTPOld => shopper.OwnsEquipment(product.Product1ReferenceId),
        eProductSaleType.SpecialCycle or eProductSaleType.DailyBonus =>
            SaleCycles.Start(product, now) <= now && now <= SaleCycles.End(product, now),
        _ => true,
    };

    static bool IsCycleFull(ProductList product, ProductListRes list, ProductOpenInfo? window, DateTime now) =>
        UsesCycle(product, window)
        && (window is null || window.EndTime > now)
        && (list.RunningCycle(product.Id, now)?.Cnt ?? 0) >= CycleLimit(product, window);

    static bool GrantsWhatIsOwned(ProductList product, IShopper shopper) =>
        shopper.OwnsForGood((eGoodsType)product.Product1Type, product.Product1ReferenceId)
        || shopper.OwnsForGood((eGoodsType)product.Product2Type, product.Product2ReferenceId)
        || shopper.OwnsForGood((eGoodsType)product.Product3Type, product.Product3ReferenceId)
        || shopper.OwnsForGood((eGoodsType)product.Product4Type, product.Product4ReferenceId);

    /// <summary>Which of a product's limits are reached: the player's for a cycle and for good, and that of all players.</summary>
    readonly record struct ReachedLimits(bool Cycle, bool Total, bool Server)
    {
        public bool Hide(ProductList product, ProductOpenInfo? window) => (eSoldoutState)product.SoldoutState switch
        {
            eSoldoutState.HideSoldOut => Cycle || Total || Server,
            eSoldoutState.None => Cycle && (window is not null || (eShopCategory)product.ShopCategory != eShopCategory.Goods),
            _ => false,
        };

        /// <summary>Of several limits the widest speaks.</summary>
        public bool SellOut(ProductList product) => product switch
        {
            { ServerTotalLimitCount: > 0 } => Server,
            { UserTotalLimitCount: > 0 } => Total,
            _ => Cycle,
        };
    }
}
