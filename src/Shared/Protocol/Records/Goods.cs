using MessagePack;

namespace Tolvan;

/// <summary>Every kind of thing that can be owned, paid or granted.</summary>
public enum eGoodsType : sbyte
{
    None = 0,
    FreeGold = 1,

    /// <summary>Gems that were earned; <see cref="Cash"/> are those that were bought.</summary>
    FreeCash = 2,

    Cash = 3,

    /// <summary>The energy that opens the normal loot box; <see cref="Energy2"/> opens the special one.</summary>
    Energy1 = 4,

    DroneBattery = 5,
    SeasonChip = 6,
    Energy2 = 7,
    Gold = 8,
    XCoin = 9,
    Equip = 10,

    /// <summary>A loot box.</summary>
    Rirer = 11,

    PIcon = 12,
    Boost = 13,
    Drone = 14,
    AwakeningModuleArmor = 15,
    Megaphone = 16,
    AwakeningModuleGear = 17,
    AbilityChangeModule = 18,
    PlayerIconFrame = 19,
    HeroGenderChange = 20,
    BattleStarEventPass = 21,
    UserLevelEXP = 22,
    PeriodPackage = 23,
    Emoticon = 24,
    Skin = 25,
    EquipColor = 26,
    SkinColor = 27,
    SkinSet = 28,
    SelectableReward = 29,
    FreeGachaCoupon = 30,
    Paint = 31,
    SkinCoupon = 32,
    EventCoin = 33,
    GachaBoardCoin = 34,
    EquipCostume = 35,
    AwakeningModuleLegend = 36,

    /// <summary>This and the next seven exist inside a battle only.</summary>
    Credit = 51,

    Orb = 52,
    PlayItem = 53,
    Free_FinalStageGatePass = 54,
    SpecialSkillCount = 55,
    HPHeal = 56,
    CreditShop_FinalStageGatePass = 57,
    Original_FinalStageGatePass = 58,
    EquipRandom_New = 101,
    EquipRandom_DailyFree = 102,
    RirerRandom = 126,
    DB_BOOST = 127,
}

/// <summary>An amount of one kind of goods: any reward, price or grant.</summary>
[MessagePackObject]
public class GoodsInfo
{
    [Key(0)] public eGoodsType Type;
    [Key(1)] public int Id;
    [Key(2)] public int Cnt;

    /// <summary>Currencies and counters have no id worth showing.</summary>
    public override string ToString() => Type < eGoodsType.Equip ? $"[{Type},{Cnt}]" : $"[{Type},{Id},{Cnt}]";
}

/// <summary>A stack in the player's inventory.</summary>
[MessagePackObject]
public sealed class InvenItemInfo
{
    [Key(0)] public eGoodsType GoodsType;
    [Key(1)] public int Id;
    [Key(2)] public int Cnt;
}
