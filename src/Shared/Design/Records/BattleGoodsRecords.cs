using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>A pick-up that raises the weapon level or the health of its finder.</summary>
[MessagePackObject]
public sealed class Orb : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string NameKey { get; set; } = "";
    [Key(2)] public string CharacterNoticeKey { get; set; } = "";

    /// <summary>An <see cref="eOrbType"/>.</summary>
    [Key(3)] public int OrbType { get; set; }
    [Key(4)] public int Variable { get; set; }
    [Key(5)] public byte Level { get; set; }
    [Key(6)] public string ResourceName { get; set; } = "";
}

/// <summary>One prize of the draw that a full fever gauge sets off.</summary>
[MessagePackObject]
public sealed class FeverItemSelect : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int GroupId { get; set; }

    /// <summary>An <see cref="eFeverItemSelectType"/>.</summary>
    [Key(2)] public int Type { get; set; }
    [Key(3)] public int ReferenceId { get; set; }

    /// <summary>A weight, relative to the other rows.</summary>
    [Key(4)] public float Probability { get; set; }
}

/// <summary>A product of the credit shops in a battle royal.</summary>
[MessagePackObject]
public sealed class CreditShopData : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string NameKey { get; set; } = "";
    [Key(2)] public string ExplanationKey { get; set; } = "";
    [Key(3)] public int ProductType { get; set; }

    /// <summary>The orb, the play item, or the percent of health healed.</summary>
    [Key(4)] public int ReferenceIndex { get; set; }
    [Key(5)] public int Price { get; set; }
    [Key(6)] public string ResourceName { get; set; } = "";
}

/// <summary>A product of the credit shop in team and round matches.</summary>
[MessagePackObject]
public sealed class TeamCreditShop : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string NameKey { get; set; } = "";
    [Key(2)] public string ExplanationKey { get; set; } = "";
    [Key(3)] public byte CreditShopGroupId { get; set; }
    [Key(4)] public int ProductType { get; set; }
    [Key(5)] public int ReferenceIndex { get; set; }

    /// <summary>For a weapon orb, the price for each level already gained.</summary>
    [Key(6)] public int Price { get; set; }
    [Key(7)] public int PriceMax { get; set; }
    [Key(8)] public string ResourceName { get; set; } = "";
}
