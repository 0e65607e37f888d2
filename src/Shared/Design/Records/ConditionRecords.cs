using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>A buff or debuff, whose id is its kind times 100 plus its level.</summary>
[MessagePackObject]
public sealed class ConditionEffect : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int Level { get; set; }
    [Key(2)] public int Category { get; set; }
    [Key(3)] public string NameKey { get; set; } = "";
    [Key(4)] public string ExplanationKey { get; set; } = "";
    [Key(5)] public string CharacterNoticeKey { get; set; } = "";

    /// <summary>An <see cref="eConditionType"/>, which gives the two variables their meaning.</summary>
    [Key(6)] public int ConditionType { get; set; }

    /// <summary>The stacks that hits must add before the condition takes hold.</summary>
    [Key(7)] public int StackCount { get; set; }
    [Key(8)] public float DurationTime { get; set; }

    /// <summary>The uses that it lasts when it has no time.</summary>
    [Key(9)] public int DurationCount { get; set; }
    [Key(10)] public float Variable1 { get; set; }
    [Key(11)] public float Variable2 { get; set; }
    [Key(12)] public string ResourceName { get; set; } = "";
    [Key(13)] public string ResourceName2 { get; set; } = "";
    [Key(14)] public string IconName { get; set; } = "";

    /// <summary>An <see cref="eConditionSide"/>.</summary>
    [Key(15)] public int Side { get; set; }
}

/// <summary>A usable item in one of a hero's slots.</summary>
[MessagePackObject]
public sealed class PlayItem : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string NameKey { get; set; } = "";
    [Key(2)] public string ExplanationKey { get; set; } = "";

    /// <summary>An <see cref="ePlayItemType"/>, which gives the four variables their meaning.</summary>
    [Key(3)] public int ItemType { get; set; }

    /// <summary>1 to 3, where 3 is the special form.</summary>
    [Key(4)] public int ItemLevel { get; set; }
    [Key(5)] public float CoolTime { get; set; }

    /// <summary>1 for an item that works even while the hero cannot act.</summary>
    [Key(6)] public byte CanUseAction { get; set; }
    [Key(7)] public int GuideUiPointerType { get; set; }
    [Key(8)] public int GuideUiRangeType { get; set; }
    [Key(9)] public float GuideUiRangeRadius { get; set; }
    [Key(10)] public int GuideUiRotate { get; set; }
    [Key(11)] public byte GuideUiTarget { get; set; }
    [Key(12)] public float PreDelayTime { get; set; }
    [Key(13)] public float DurationTime { get; set; }

    /// <summary>Metres: the diameter of the item's area, or the length of its wall.</summary>
    [Key(14)] public float GuideUiPointerLength { get; set; }
    [Key(15)] public float Variable1 { get; set; }
    [Key(16)] public float Variable2 { get; set; }
    [Key(17)] public float Variable3 { get; set; }
    [Key(18)] public float Variable4 { get; set; }
    [Key(19)] public int Revocable { get; set; }
    [Key(20)] public int Available { get; set; }
    [Key(21)] public string ResourceName { get; set; } = "";
}
