using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>A product of the shops: its price, up to four goods, when and how often it is sold, and its card.</summary>
[MessagePackObject]
public sealed class ProductList : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>An <see cref="eShopCategory"/>.</summary>
    [Key(1)] public byte ShopCategory { get; set; }

    /// <summary>An <see cref="Tolvan.eProductPayMoneyType"/>.</summary>
    [Key(2)] public byte PayMoneyType { get; set; }
    [Key(3)] public string GoogleProductId { get; set; } = "";
    [Key(4)] public string AppleProductId { get; set; } = "";
    [Key(5)] public string OneStoreProductId { get; set; } = "";
    [Key(6)] public string SamsungStoreProductId { get; set; } = "";
    [Key(7)] public int SellPrice { get; set; }
    [Key(8)] public int OriginalPrice { get; set; }
    [Key(9)] public short Product1Type { get; set; }
    [Key(10)] public int Product1ReferenceId { get; set; }
    [Key(11)] public int Product1TotalQuantity { get; set; }
    [Key(12)] public int Product1BonusQuantity { get; set; }
    [Key(13)] public short Product2Type { get; set; }
    [Key(14)] public int Product2ReferenceId { get; set; }
    [Key(15)] public int Product2TotalQuantity { get; set; }
    [Key(16)] public short Product3Type { get; set; }
    [Key(17)] public int Product3ReferenceId { get; set; }
    [Key(18)] public int Product3TotalQuantity { get; set; }
    [Key(19)] public short Product4Type { get; set; }
    [Key(20)] public int Product4ReferenceId { get; set; }
    [Key(21)] public int Product4TotalQuantity { get; set; }

    /// <summary>An <see cref="Tolvan.eProductSaleType"/>.</summary>
    [Key(22)] public byte SaleType { get; set; }
    [Key(23)] public int IsMailDeliver { get; set; }
    [Key(24)] public short SaleLimitUserLevel { get; set; }

    /// <summary>Days.</summary>
    [Key(25)] public byte SaleCycle { get; set; }

    /// <summary>Days on sale from the start of each cycle.</summary>
    [Key(26)] public byte SalePeriod { get; set; }

    /// <summary>An <see cref="eSoldoutState"/>.</summary>
    [Key(27)] public byte SoldoutState { get; set; }
    [Key(28)] public DateTime SaleStartDate { get; set; }

    /// <summary>A product without one is never on sale.</summary>
    [Key(29)] public DateTime SaleEndDate { get; set; }
    [Key(30)] public byte SaleDateDisplay { get; set; }
    [Key(31)] public byte UserLimitCountForCycle { get; set; }
    [Key(32)] public int UserTotalLimitCount { get; set; }
    [Key(33)] public int ServerTotalLimitCount { get; set; }
    [Key(34)] public byte WorthMultiplyValue { get; set; }
    [Key(35)] public short ProductOrder { get; set; }

    /// <summary>An <see cref="eRecommendMark"/>.</summary>
    [Key(36)] public byte RecommendMark { get; set; }
    [Key(37)] public short SpecialOfferMark { get; set; }
    [Key(38)] public short RirerInformationMark { get; set; }
    [Key(39)] public int ShopUidisplayType { get; set; }

    /// <summary>An <see cref="eLoginPackagePopup"/>.</summary>
    [Key(40)] public int LoginPackagePopup { get; set; }
    [Key(41)] public byte Available { get; set; }
    [Key(42)] public byte HideInspectionServer { get; set; }
    [Key(43)] public string BannerResourceName { get; set; } = "";
    [Key(44)] public string ResourceName { get; set; } = "";
    [Key(45)] public string BackgroundResourceName { get; set; } = "";
    [Key(46)] public int BackgroundThemeIndex { get; set; }

    /// <summary>An <see cref="eProductDesignTypeIndex"/>.</summary>
    [Key(47)] public int ProductDesignTypeIndex { get; set; }

    /// <summary>The subtitle; a font size and a colon may stand before the key.</summary>
    [Key(48)] public string NameKey1 { get; set; } = "";

    /// <summary>The name; boxes of one name share a tab.</summary>
    [Key(49)] public string NameKey2 { get; set; } = "";

    /// <summary>The boxes after which the best rarity is certain.</summary>
    [Key(50)] public byte CheckGachaFailCount { get; set; }
    [Key(51)] public int GachaMileageAmount { get; set; }
    [Key(52)] public int GachaCardCount { get; set; }
    [Key(53)] public int ResultChangeCost { get; set; }
    [Key(54)] public int FreeType { get; set; }

    /// <summary>The product that takes its place for a player who can pay with coupons.</summary>
    [Key(55)] public int ChangeProductId { get; set; }

    /// <summary>1 takes the dates of sale from the server.</summary>
    [Key(56)] public int IsServerControl { get; set; }
    [Key(57)] public int GroupPurchaseEventIndex { get; set; }
}

/// <summary>The goods that a subscription delivers each day.</summary>
[MessagePackObject]
public sealed class PeriodPackageList : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int Goods1Type { get; set; }
    [Key(2)] public int Goods1RefernceId { get; set; }
    [Key(3)] public int Goods1Quantity { get; set; }
    [Key(4)] public int Goods2Type { get; set; }
    [Key(5)] public int Goods2RefernceId { get; set; }
    [Key(6)] public int Goods2Quantity { get; set; }
    [Key(7)] public int Goods3Type { get; set; }
    [Key(8)] public int Goods3RefernceId { get; set; }
    [Key(9)] public int Goods3Quantity { get; set; }
    [Key(10)] public int AvailableCount { get; set; }
    [Key(11)] public string ResourceName { get; set; } = "";
    [Key(12)] public string ExplanationKey { get; set; } = "";
    [Key(13)] public string NameKey { get; set; } = "";
}
