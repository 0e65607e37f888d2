using MessagePack;
using Tolvan;

namespace TolvanBattle;

/// <summary>A hero has dropped credits.</summary>
[MessagePackObject]
public sealed class CreditDrop : Protocol
{
    [Key(1)] public short DropHeroIndex;
    [Key(2)] public int HeroDropCredit;
    [Key(3)] public int HeroCurrentCredit;
    [Key(4)] public List<MapServerCreditInfo> DropCreditInfos = null!;
    [Key(5)] public eDropCreditType DropCreditType;
}

/// <summary>Picks credits up.</summary>
[MessagePackObject]
public sealed class CreditGetQ : Protocol
{
    [Key(1)] public short DoHeroIndex;

    /// <summary>Which credits on the map; in an answer negative for those that never lay there.</summary>
    [Key(2)] public short CreditIndex;
}

/// <summary>A hero has picked credits up.</summary>
[MessagePackObject]
public sealed class CreditGetA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public short GetHeroIndex;

    /// <summary>Which credits on the map; in an answer negative for those that never lay there.</summary>
    [Key(3)] public short CreditIndex;

    [Key(4)] public int AddCredit;
    [Key(5)] public int HeroCurrentCredit;
}

/// <summary>Empties a credit device.</summary>
[MessagePackObject]
public sealed class CreditDeviceTakeQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short CreditDeviceIndex;
}

/// <summary>A hero has emptied a credit device.</summary>
[MessagePackObject]
public sealed class CreditDeviceTakeA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public MapCreditDeviceInfo CreditDeviceInfo = null!;
    [Key(3)] public int HeroCredit;
    [Key(4)] public int AddCredit;
}

/// <summary>Opens a credit shop.</summary>
[MessagePackObject]
public sealed class CreditShopItemListQ : Protocol
{
    [Key(1)] public short CreditShopIndex;
}

/// <summary>What a credit shop offers.</summary>
[MessagePackObject]
public sealed class CreditShopItemListA : Protocol
{
    [Key(1)] public short CreditShopIndex;
    [Key(2)] public List<int>? ShopProductIds;
}

/// <summary>Buys in a credit shop.</summary>
[MessagePackObject]
public sealed class CreditShopBuyQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short CreditShopIndex;
    [Key(3)] public int CreditShopProductId;
    [Key(4)] public sbyte CreditShopPos;
    [Key(5)] public sbyte PlayItemSlot;
}

/// <summary>A purchase in a credit shop and the buyer's values afterwards.</summary>
[MessagePackObject]
public sealed class CreditShopBuyA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public short CreditShopIndex;
    [Key(3)] public int CreditShopProductId;
    [Key(4)] public sbyte CreditShopPos;
    [Key(5)] public sbyte PlayItemSlot;
    [Key(6)] public int HeroCurrentCredit;
    [Key(7)] public Result Result;
    [Key(8)] public float HeroSpecialSkillChargeTime;
    [Key(9)] public float HeroHitPoint;
    [Key(10)] public float HeroHitPointMax;
}

/// <summary>Buys in the team's shop.</summary>
[MessagePackObject]
public sealed class TeamCreditShopBuyQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public int TeamCreditShopId;
    [Key(3)] public sbyte PlayItemSlot;
}

/// <summary>A purchase in the team's shop and the buyer's values afterwards.</summary>
[MessagePackObject]
public sealed class TeamCreditShopBuyA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public int TeamCreditShopId;
    [Key(3)] public sbyte PlayItemSlot;
    [Key(4)] public int HeroCurrentCredit;
    [Key(5)] public Result Result;
    [Key(6)] public float HeroSpecialSkillChargeTime;
    [Key(7)] public float HeroHitPoint;
    [Key(8)] public float HeroHitPointMax;
}

/// <summary>Buys the pass to the final stage.</summary>
[MessagePackObject]
public sealed class FinalStagePassBuyQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
}

/// <summary>A hero has bought the pass to the final stage.</summary>
[MessagePackObject]
public sealed class FinalStagePassBuyA : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public int PassCredit;
    [Key(3)] public int HeroCurrentCredit;
}
