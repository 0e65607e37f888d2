using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>A colour in which a piece of armour can be painted; its place among the piece's rows is its bit.</summary>
[MessagePackObject]
public sealed class EquipmentColor : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int EquipmentId { get; set; }
    [Key(2)] public int ColorSequence { get; set; }
    [Key(3)] public string FemaleExpressRgb { get; set; } = "";
    [Key(4)] public string MaleExpressRgb { get; set; } = "";
    [Key(5)] public int Available { get; set; }
}

/// <summary>Another look for a weapon, with an ability of its own.</summary>
[MessagePackObject]
public sealed class GearCostume : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int EqiupmentId { get; set; }

    /// <summary>The costume's bit within its weapon: 1, 2, 4 and so on.</summary>
    [Key(2)] public int CostumeId { get; set; }
    [Key(3)] public int Ability1Type { get; set; }
    [Key(4)] public float Ability1Value1 { get; set; }
    [Key(5)] public int PurchaseCost { get; set; }
    [Key(6)] public int ProductId { get; set; }
    [Key(7)] public string NameKey { get; set; } = "";
    [Key(8)] public string ExplanationKey { get; set; } = "";
    [Key(9)] public string ResourceName { get; set; } = "";
}

/// <summary>A look worn over one piece of armour.</summary>
[MessagePackObject]
public sealed class Skin : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>An <see cref="eAvailableSex"/>.</summary>
    [Key(1)] public int AvailableSex { get; set; }
    [Key(2)] public int EquipmentCategory { get; set; }

    /// <summary>0 for a skin that is sold on its own.</summary>
    [Key(3)] public int SkinSetId { get; set; }
    [Key(4)] public int EquipParts { get; set; }
    [Key(5)] public int ProductId { get; set; }
    [Key(6)] public string ResourceName { get; set; } = "";
    [Key(7)] public string NameKey { get; set; } = "";
    [Key(8)] public string DescriptionKey { get; set; } = "";
    [Key(9)] public int Available { get; set; }
    [Key(10)] public int Ability1Type { get; set; }
    [Key(11)] public float Ability1Value1 { get; set; }
    [Key(12)] public string SkinPassiveAbility1Key { get; set; } = "";
}

/// <summary>Three skins that are bought and owned together.</summary>
[MessagePackObject]
public sealed class SkinSet : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int HeadReferenceId { get; set; }
    [Key(2)] public int BodyReferenceId { get; set; }
    [Key(3)] public int CapeReferenceId { get; set; }
    [Key(4)] public int ProductId { get; set; }
    [Key(5)] public string NameKey { get; set; } = "";
    [Key(6)] public int Available { get; set; }
    [Key(7)] public string ResourceName { get; set; } = "";
    [Key(8)] public int Order { get; set; }
    [Key(9)] public int EmoticonId { get; set; }
}
