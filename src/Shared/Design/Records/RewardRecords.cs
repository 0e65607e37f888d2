using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>An amount of one kind of goods, named by whatever grants it.</summary>
[MessagePackObject]
public sealed class Reward : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string NameKey { get; set; } = "";

    /// <summary>An <see cref="Tolvan.eGoodsType"/>.</summary>
    [Key(2)] public int Type { get; set; }

    /// <summary>The id of the goods in their own table, or a picture's variant.</summary>
    [Key(3)] public int ReferenceIndex { get; set; }

    /// <summary>The amount.</summary>
    [Key(4)] public int RewardMin { get; set; }
    [Key(5)] public int RewardMax { get; set; }
    [Key(6)] public int InventoryCategory { get; set; }
    [Key(7)] public string InventoryNameKey { get; set; } = "";
    [Key(8)] public string InventoryDescriptionKey { get; set; } = "";
    [Key(9)] public string GetPlaceInfo1 { get; set; } = "";
    [Key(10)] public string GetPlaceInfo2 { get; set; } = "";
    [Key(11)] public string GetPlaceInfo3 { get; set; } = "";
}

/// <summary>Up to five rewards that are granted together.</summary>
[MessagePackObject]
public sealed class RewardGroup : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string NameKey { get; set; } = "";
    [Key(2)] public int Reward1Id { get; set; }
    [Key(3)] public int Reward2Id { get; set; }
    [Key(4)] public int Reward3Id { get; set; }
    [Key(5)] public int Reward4Id { get; set; }
    [Key(6)] public int Reward5Id { get; set; }
    [Key(7)] public string ResourceName { get; set; } = "";
}

/// <summary>A ticket that is exchanged for one of up to twenty rewards.</summary>
[MessagePackObject]
public sealed class SelectableReward : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int SortOrder { get; set; }
    [Key(2)] public string SelectionUitype { get; set; } = "";
    [Key(3)] public int OptionReward1 { get; set; }
    [Key(4)] public int OptionReward2 { get; set; }
    [Key(5)] public int OptionReward3 { get; set; }
    [Key(6)] public int OptionReward4 { get; set; }
    [Key(7)] public int OptionReward5 { get; set; }
    [Key(8)] public int OptionReward6 { get; set; }
    [Key(9)] public int OptionReward7 { get; set; }
    [Key(10)] public int OptionReward8 { get; set; }
    [Key(11)] public int OptionReward9 { get; set; }
    [Key(12)] public int OptionReward10 { get; set; }
    [Key(13)] public int OptionReward11 { get; set; }
    [Key(14)] public int OptionReward12 { get; set; }
    [Key(15)] public int OptionReward13 { get; set; }
    [Key(16)] public int OptionReward14 { get; set; }
    [Key(17)] public int OptionReward15 { get; set; }
    [Key(18)] public int OptionReward16 { get; set; }
    [Key(19)] public int OptionReward17 { get; set; }
    [Key(20)] public int OptionReward18 { get; set; }
    [Key(21)] public int OptionReward19 { get; set; }
    [Key(22)] public int OptionReward20 { get; set; }
    [Key(23)] public string ResourceName { get; set; } = "";
}

/// <summary>A loot box or a pack of training points.</summary>
[MessagePackObject]
public sealed class Rirer : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string NameKey { get; set; } = "";
    [Key(2)] public byte RirerRarity { get; set; }

    /// <summary>Its group of <see cref="RirerContents"/>.</summary>
    [Key(3)] public short ContentsTpid1 { get; set; }
    [Key(4)] public short ContentsTpid2 { get; set; }

    /// <summary>An <see cref="eRirerType"/>.</summary>
    [Key(5)] public byte RirerType { get; set; }
    [Key(6)] public byte RirerTypeTextIndex { get; set; }
    [Key(7)] public string SpriteResourceName { get; set; } = "";
    [Key(8)] public string ResourceName { get; set; } = "";
    [Key(9)] public string IconName { get; set; } = "";
    [Key(10)] public string SpriteIconName { get; set; } = "";
    [Key(11)] public byte SpecialEffect { get; set; }
}

/// <summary>One category of equipment that a box can hold.</summary>
[MessagePackObject]
public sealed class RirerContents : IRow
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public short ContentsId { get; set; }
    [Key(2)] public short GoodsType { get; set; }
    [Key(3)] public byte EquipmentType { get; set; }
    [Key(4)] public byte EquipmentCategory { get; set; }

    int IRow.Id => Id;
}

/// <summary>A step on the track that the purchase of boxes fills.</summary>
[MessagePackObject]
public sealed class GachaMileage : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int RewardIndex { get; set; }
    [Key(2)] public int GachaMileageCondition { get; set; }
}

/// <summary>A temporary advantage in earnings or prices.</summary>
[MessagePackObject]
public sealed class Boost : IRow
{
    [Key(0)] public byte Id { get; set; }

    /// <summary>An <see cref="eBoostCategory"/>.</summary>
    [Key(1)] public byte BoostCategory { get; set; }
    [Key(2)] public short AddValue { get; set; }
    [Key(3)] public float RateValue { get; set; }

    /// <summary>1 for a boost that is counted in uses.</summary>
    [Key(4)] public byte ConsumeTypeCount { get; set; }

    /// <summary>An <see cref="eBoostPeriod"/>.</summary>
    [Key(5)] public byte ConsumeTypePeriod { get; set; }
    [Key(6)] public string NameKey { get; set; } = "";
    [Key(7)] public string ExplanationKey { get; set; } = "";
    [Key(8)] public string ResourceName { get; set; } = "";

    int IRow.Id => Id;
}
