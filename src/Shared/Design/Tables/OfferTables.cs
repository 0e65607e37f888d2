using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="PopupProduct"/> rows.</summary>
public sealed class PopupProductData : Table<PopupProduct>;

/// <summary>The table of <see cref="ProductDailyCondition"/> rows.</summary>
public sealed class ProductDailyConditionData : Table<ProductDailyCondition>;

/// <summary>The table of <see cref="ProductDailyRenewCost"/> rows.</summary>
public sealed class ProductDailyRenewCostData : Table<ProductDailyRenewCost>;

/// <summary>The table of <see cref="ArenaProduct"/> rows.</summary>
public sealed class ArenaProductData : Table<ArenaProduct>;

/// <summary>The table of <see cref="GoodsExchange"/> rows.</summary>
public sealed class GoodsExchangeData : Table<GoodsExchange>;

/// <summary>The table of <see cref="VipGrade"/> rows.</summary>
public sealed class VipGradeData : Table<VipGrade>;
