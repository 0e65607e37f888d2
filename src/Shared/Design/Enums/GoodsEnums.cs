/// <summary>The balances of the wallet.</summary>
public enum eMoneyType
{
    Gold = 0,
    Gem = 1,
    Cash = 2,
    Energy = 3,
    Battery = 4,
    SpecialEnergy = 5,
}

/// <summary>What the buy popup charges.</summary>
public enum eBuyType
{
    Gem = 0,
    Gold = 1,
    XCoin = 2,
}

/// <summary>How rare a player icon is.</summary>
public enum eIconRarity
{
    None = 0,
    Normal = 1,
    Rare = 2,
    Epic = 3,
}

/// <summary>What paid for the opening of a box.</summary>
public enum eRirerOpenType
{
    None = -1,
    Free = 0,
    NormalEnergy = 1,
    SpecialEnergy = 2,
    Shop = 3,
}

/// <summary>Whether a box is a loot box or a pack of training points.</summary>
public enum eRirerType
{
    Rirer = 1,
    TpPackage = 2,
}

/// <summary>The general name that a box goes by.</summary>
public enum eRirerTypeTextIndex
{
    Rirer = 1,
    TPPackage = 2,
    SpecialTPPackage = 3,
}

/// <summary>The tabs of the inventory.</summary>
public enum eInventoryCategory
{
    Etc = 0,
    SelectableReward = 1,
    All = int.MaxValue,
}

/// <summary>The mark on an item in the inventory.</summary>
public enum eInventoryItemState
{
    None = 0,
    New = 1,
    Update = 2,
}

/// <summary>The period with which a boost ends.</summary>
public enum eBoostPeriod
{
    None = 0,
    BattleStarEvent = 1,
    WBZ = 2,
    Season = 3,
}

/// <summary>What a boost improves.</summary>
public enum eBoostCategory
{
    Energy1 = 1,
    BattleRewordGold = 2,
    WBZMaxReward = 3,
    WBZInsurance = 4,
    BattleStarEvent_XCoin = 5,
}

/// <summary>Whether a boost is used up by count.</summary>
public enum eConsumeTypeCount
{
    None = 0,
    CheckCount = 1,
}

/// <summary>The boosts on special sale in the weekend mode.</summary>
public enum eSpecialSellBoostType
{
    None = 0,
    BoostMaxReward = 1,
    BoostInsurance = 2,
}
