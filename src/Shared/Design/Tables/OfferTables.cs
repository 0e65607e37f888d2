using Brimzel.Design;
using Shared;

/// <summary>The offers that pop up when something happens to the player.</summary>
public sealed class PopupProductData : Table<PopupProduct>
{
    public List<PopupProduct> GetAllData() => FindAll(offer => offer.Available == 1);
}

/// <summary>The three price steps of the daily offers.</summary>
public sealed class ProductDailyConditionData : Table<ProductDailyCondition>
{
    public ProductDailyCondition? GetDataByRarity(int rarity) => Find(steps => steps.Rarity == rarity);
}

/// <summary>What new daily offers cost, by the number of renewals so far that day.</summary>
public sealed class ProductDailyRenewCostData : Table<ProductDailyRenewCost>
{
    public IReadOnlyList<ProductDailyRenewCost>? GetAllData() => Datas;
}

/// <summary>The amounts and prices of the arena shop.</summary>
public sealed class ArenaProductData : Table<ArenaProduct>;

/// <summary>The trades of the event shop and the training-point shops.</summary>
public sealed class GoodsExchangeData : Table<GoodsExchange>
{
    public List<GoodsExchange> GetAllData() => FindAll(exchange => exchange.Available == 1);
}

/// <summary>The grades of paying players, by their largest single purchase.</summary>
public sealed class VipGradeData : Table<VipGrade>
{
    public IReadOnlyList<VipGrade>? GetAllData() => Datas;

    /// <summary>A grade begins above its amount; the first one has no lower bound.</summary>
    public VipGrade? GetVIPGrade(double price) =>
        Rows.TakeWhile((grade, place) => place == 0 || price > grade.PaymentAmount).LastOrDefault();
}
