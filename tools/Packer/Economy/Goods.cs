using Tolvan;

namespace Content;

/// <summary>An amount of one kind of goods, in the words in which the formulas speak of rewards and products.</summary>
/// <remarks>The scale of all prices: a battle earns some 80 gold, and a gem is worth 20 gold or 2 X coins.</remarks>
readonly record struct Goods(eGoodsType Type, int Id, int Count)
{
    public const int FestivalCoinId = 6;

    const int CardTokenId = 7;
    const int DieId = 8;
    const int FirstPackId = 1000;
    const int MostPackPoints = 99;

    /// <summary>The training points in a pack; 0 for all other goods.</summary>
    public int PackPoints => Type == eGoodsType.Rirer && Id >= FirstPackId ? Id % 100 : 0;

    /// <summary>Follows from the goods alone, so that a reward keeps its id whatever is added around it.</summary>
    public int RewardId => (Type, Count) switch
    {
        (eGoodsType.FreeGold, _) => 1_000_000 + Count,
        (eGoodsType.FreeCash, _) => 2_000_000 + Count,
        (eGoodsType.XCoin, _) => 3_000_000 + Count,
        (eGoodsType.Equip, 1) => 100_000 + Id,
        (eGoodsType.Drone, 1) => 200_000 + Id,
        (eGoodsType.Skin, 1) => 300_000 + Id,
        (eGoodsType.SkinSet, 1) => 400_000 + Id,
        (eGoodsType.EquipCostume, 1) => 500_000 + Id,
        (eGoodsType.Equip, _) => 1_000_000_000 + Id * 1_000 + Count,
        _ => (int)Type * 10_000_000 + Id * 1_000 + Count,
    };

    public static Goods Gold(int count) => new(eGoodsType.FreeGold, 0, count);

    public static Goods Gems(int count) => new(eGoodsType.FreeCash, 0, count);

    public static Goods BoughtGems(int count) => new(eGoodsType.Cash, 0, count);

    public static Goods XCoins(int count) => new(eGoodsType.XCoin, 0, count);

    public static Goods Experience(int count) => new(eGoodsType.UserLevelEXP, 0, count);

    public static Goods Energy(int count) => new(eGoodsType.Energy1, 0, count);

    public static Goods SpecialEnergy(int count) => new(eGoodsType.Energy2, 0, count);

    public static Goods Battery(int count) => new(eGoodsType.DroneBattery, 0, count);

    public static Goods Megaphones(int count) => new(eGoodsType.Megaphone, 0, count);

    public static Goods Paint(int count) => new(eGoodsType.Paint, 0, count);

    public static Goods PackCoupons(int count) => new(eGoodsType.FreeGachaCoupon, 0, count);

    public static Goods SkinCoupons(int count) => new(eGoodsType.SkinCoupon, 0, count);

    public static Goods WeaponModules(int count) => new(eGoodsType.AwakeningModuleGear, 0, count);

    public static Goods ArmorModules(int count) => new(eGoodsType.AwakeningModuleArmor, 0, count);

    public static Goods LegendModules(int count) => new(eGoodsType.AwakeningModuleLegend, 0, count);

    public static Goods AbilityModules(int count) => new(eGoodsType.AbilityChangeModule, 0, count);

    public static Goods FestivalCoins(int count) => new(eGoodsType.EventCoin, FestivalCoinId, count);

    public static Goods CardTokens(int count) => new(eGoodsType.GachaBoardCoin, CardTokenId, count);

    public static Goods Dice(int count) => new(eGoodsType.EventCoin, DieId, count);

    /// <summary>Training points of an item; the first one is the item itself.</summary>
    public static Goods Points(int equipmentId, int count) => new(eGoodsType.Equip, equipmentId, count);

    public static Goods Box(BoxKind kind, int count = 1) => new(eGoodsType.Rirer, (int)kind, count);

    /// <summary>A pack of points for one item of a rarity. The screens read the points from the id's last two digits.</summary>
    public static Goods Pack(eEquipmentRarity rarity, int points) => points is > 0 and <= MostPackPoints
        ? new(eGoodsType.Rirer, FirstPackId + 100 * (int)rarity + points, 1)
        : throw new ContentException($"A training pack holds from 1 to {MostPackPoints} points, not {points}.");

    public static Goods Tickets(TicketKind kind, int count) => new(eGoodsType.SelectableReward, (int)kind, count);

    public static Goods Boost(BoostKind kind, int uses = 1) => new(eGoodsType.Boost, (int)kind, uses);

    public static Goods One(eGoodsType type, int id) => new(type, id, 1);
}

/// <summary>The rows of tables/Rirer.json.</summary>
enum BoxKind
{
    Energy = 1,
    Special = 2,
    Small = 3,
    Rare = 7,
    Epic = 8,
    Legend = 9,
    ArmorPack = 11,
    WeaponPack = 12,
}

/// <summary>The choice tickets; each is one training point of the item that the player picks.</summary>
enum TicketKind
{
    RareWeapon = 1,
    RareArmor,
    EpicWeapon,
    EpicArmor,
    LegendWeapon,
    LegendArmor,
}

/// <summary>The rows of tables/Boost.json.</summary>
enum BoostKind
{
    Energy = 1,
    Gold = 2,
    PassGold = 3,
    SeasonGold = 4,
    WeekendPrize = 5,
    WeekendInsurance = 6,
    XCoinDiscount = 7,
}
