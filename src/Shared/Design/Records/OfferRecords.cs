using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>An offer that pops up when something happens to the player.</summary>
[MessagePackObject]
public sealed class PopupProduct : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>Days until the offer may come again; -1 is never.</summary>
    [Key(1)] public int UnpurchasedReexposure { get; set; }
    [Key(2)] public int PurchasedReexposure { get; set; }

    /// <summary>An <see cref="ePopupProductExposureType"/>, which gives the values and counts their meaning.</summary>
    [Key(3)] public int ExposureType { get; set; }

    /// <summary>The lowest grade addressed, and next the highest; -1 is no bound.</summary>
    [Key(4)] public int VipGrade1 { get; set; }
    [Key(5)] public int VipGrade2 { get; set; }
    [Key(6)] public int ExposureValue1 { get; set; }
    [Key(7)] public int ExposureValue2 { get; set; }
    [Key(8)] public int ExposureValue3 { get; set; }
    [Key(9)] public int ExposureCount1 { get; set; }
    [Key(10)] public int ExposureCount2 { get; set; }
    [Key(11)] public int ProductId1 { get; set; }
    [Key(12)] public int ProductId2 { get; set; }
    [Key(13)] public int ExposureLocation { get; set; }
    [Key(14)] public string NameKey { get; set; } = "";
    [Key(15)] public string ExplanationKey { get; set; } = "";
    [Key(16)] public int Available { get; set; }

    /// <summary>A Roman numeral after the title; -1 is none.</summary>
    [Key(17)] public int TitleId { get; set; }
}

/// <summary>The prices and amounts of the three purchases of a daily offer.</summary>
[MessagePackObject]
public sealed class ProductDailyCondition : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int Rarity { get; set; }
    [Key(2)] public byte Step1MoneyType { get; set; }
    [Key(3)] public int Step1Cost { get; set; }
    [Key(4)] public int Step1Quantity { get; set; }
    [Key(5)] public byte Step2MoneyType { get; set; }
    [Key(6)] public int Step2Cost { get; set; }
    [Key(7)] public int Step2Quantity { get; set; }
    [Key(8)] public byte Step3MoneyType { get; set; }
    [Key(9)] public int Step3Cost { get; set; }
    [Key(10)] public int Step3Quantity { get; set; }
}

/// <summary>The price of a renewal of the daily shop; the rows are read by position.</summary>
[MessagePackObject]
public sealed class ProductDailyRenewCost : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int CashCost { get; set; }
}

/// <summary>An offer of the arena shop.</summary>
[MessagePackObject]
public sealed class ArenaProduct : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int Rarity { get; set; }
    [Key(2)] public int EquipmentCategory { get; set; }
    [Key(3)] public int EquipmentType { get; set; }
    [Key(4)] public int TpQuantity { get; set; }
    [Key(5)] public int MoneyType { get; set; }
    [Key(6)] public int MoneyTypeReference { get; set; }
    [Key(7)] public int MoneyCost { get; set; }
}

/// <summary>A trade of one kind of goods for another.</summary>
[MessagePackObject]
public sealed class GoodsExchange : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>An <see cref="Tolvan.eGoodsType"/>.</summary>
    [Key(1)] public sbyte PayGoodsType { get; set; }
    [Key(2)] public int PayGoodsId { get; set; }
    [Key(3)] public int ExchangePrice { get; set; }

    /// <summary>An <see cref="Tolvan.eGoodsType"/>.</summary>
    [Key(4)] public sbyte RewardGoodsType { get; set; }
    [Key(5)] public int RewardGoodsId { get; set; }
    [Key(6)] public int RewardGoodsQuantity { get; set; }
    [Key(7)] public short ProductOrder { get; set; }
    [Key(8)] public byte SaleCycle { get; set; }
    [Key(9)] public byte SalePeriod { get; set; }
    [Key(10)] public DateTime SaleCycleStartDate { get; set; }
    [Key(11)] public DateTime SaleCycleEndDate { get; set; }
    [Key(12)] public int UserLimitCountForCycle { get; set; }
    [Key(13)] public byte SoldoutState { get; set; }
    [Key(14)] public string ResourceName { get; set; } = "";
    [Key(15)] public string BackgroundResourceName { get; set; } = "";
    [Key(16)] public string NameKey1 { get; set; } = "";
    [Key(17)] public string NameKey2 { get; set; } = "";
    [Key(18)] public int IsMailDeliver { get; set; }
    [Key(19)] public string MailTitle { get; set; } = "";
    [Key(20)] public string MailContents { get; set; } = "";
    [Key(21)] public int MultipleBuying { get; set; }
    [Key(22)] public byte Available { get; set; }
}

/// <summary>A grade of customer, reached by spending.</summary>
[MessagePackObject]
public sealed class VipGrade : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int PaymentAmount { get; set; }
}
