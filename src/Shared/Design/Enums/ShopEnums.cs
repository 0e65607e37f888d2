/// <summary>The shops.</summary>
public enum eShopType
{
    Common = 0,
    XCoin = 1,
    Event = 2,
    BlackFriday = 3,
}

/// <summary>The tabs of the shops.</summary>
public enum eShopTab
{
    Special = 0,
    Package = 1,
    Daily = 2,
    Gold_Gem = 3,
    Gacha = 4,
    Goods = 5,
    XCoinSkin = 6,
    XCoinTP = 7,
    DailyEvent = 8,
    WeeklyEvent = 9,
    BlackFriday = 10,
    SpecialEvent = 11,
    SpecialBlackFriday = 12,
    GroupPurchaseEvent = 13,
    NormalTP = 14,
    RareTP = 15,
    EpicTP = 16,
}

/// <summary>The list in which a product is sold.</summary>
public enum eShopCategory
{
    None = 0,
    Special = 1,
    Daily = 2,
    GoldGem = 3,
    Gacha = 4,
    Goods = 5,
    WBZ_AlwaysSale = 6,
    WBZ_ConditionSale = 7,
    SeasonPG = 8,
    Package = 9,
    XCoin_TP = 10,
    XCoin_Skin = 11,
    Legacy_MainShop = 12,
    PopupProduct = 13,
    DailyEvent = 14,
    WeeklyEvent = 15,
    BlackFriday = 16,
    SpecialEvent = 17,
    SpecialBlackFriday = 18,
    GroupPurchaseEvent = 19,
    NormalTP = 20,
    RareTP = 21,
    EpicTP = 22,
}

/// <summary>Where a product is shown.</summary>
public enum eExposureType
{
    Normal = 0,
    ShopRirerEvent = 1,
}

/// <summary>The raised chance that a box advertises.</summary>
public enum eProductRirerInfoMark
{
    None = 0,
    RareHigh = 1,
    EpicHigh = 2,
}

/// <summary>Whether a purchase arrives by mail.</summary>
public enum eIsMailDeliver
{
    False = 0,
    True = 1,
}

/// <summary>The special layout of a product.</summary>
public enum eShopUidisplayType
{
    None = 0,
    Equipment = 1,
}

/// <summary>Whether a product shows its remaining sale time.</summary>
public enum eSaleDateDisplay
{
    Hide = 0,
    Show = 1,
}

/// <summary>The design of a product's card.</summary>
public enum eProductDesignTypeIndex
{
    None = 0,
    New = 1,
    LuckyPack = 2,
    SpecialPack = 3,
    EquipemntPack = 4,
}

/// <summary>How a sold-out product is shown.</summary>
public enum eSoldoutState
{
    None = 0,
    ShowSoldOut = 1,
    ShowNotAvailable = 2,
    HideSoldOut = 3,
}

/// <summary>The badge on a product's card.</summary>
public enum eRecommendMark
{
    None = 0,
    Show = 1,
    JustOnce = 2,
    EventCoin = 3,
    Discount = 4,
}

/// <summary>To whom a package is offered at sign-in.</summary>
public enum eLoginPackagePopup
{
    Hide = 0,
    Common_Show = 1,
    NewUser_Show = 2,
}

/// <summary>What sets off a popup offer.</summary>
public enum ePopupProductExposureType
{
    None = 0,
    BuyGacha10 = 1,
    DailyUseGold_NewUser = 2,
    WinningStreak = 3,
    NotBadGrades = 4,
    NotBadGrades_RoyalRumble = 5,
    DailyUseGold = 6,
    RemainGem = 7,
    LeaguePromotion = 8,
    SuccessAwakening = 9,
    RemoteServerControl = 99,
}

/// <summary>The screen on which a popup offer shows.</summary>
public enum ePopupProductExposureLocation
{
    Lobby = 1,
    GameResult = 2,
}
