/// <summary>The features that a dated switch turns on.</summary>
public enum eEventContentChangeType
{
    None = 0,
    Roulette = 1,
    DailyChallenge = 2,
    EventPage = 3,
    EventDate = 4,
    FreeRewardAD = 5,
    KillEventMonster = 6,
    EventShop = 7,
    GachaBoardEvent = 8,
    BlackFridaySchedule = 9,
    InGameBoxBonus = 10,
    GroupPurchaseEvent = 11,
    MarbleEventDate = 12,
    RankInReward = 13,
    PlayArena = 14,
}

/// <summary>Whether the challenge mode's rank values multiply gold or name rewards.</summary>
public enum eGMChallengeModeRewardReference
{
    None = 0,
    Gold = 1,
}

/// <summary>What a day of the challenge mode pays.</summary>
public enum eGMChallengeModeRewradType
{
    None = 0,
    Gold = 1,
    XCoin = 2,
    TPPack = 3,
}

/// <summary>The title of a day of the challenge mode.</summary>
public enum eGMChallengeModeUITitleType
{
    None = 0,
    Gold = 1,
    Gem = 2,
    XCoin = 3,
    TPPack = 4,
}

/// <summary>The grade of a piece of the wheel.</summary>
public enum eRouletteRewardState
{
    None = -1,
    Basic = 0,
    Normal = 1,
    Rare = 2,
    Epic = 3,
}

/// <summary>The passes of a battle star event.</summary>
public enum eBattlePassType
{
    None = 0,
    EpicPass = 1,
    RoyalPass = 2,
}

/// <summary>The looks of a card on the gacha board.</summary>
public enum eGachaBoardElementUIType : sbyte
{
    Type1 = 0,
    Type2 = 1,
    Type3 = 2,
    Type4 = 3,
    Max = 4,
}

/// <summary>The frame colour of a check-in day.</summary>
public enum eCheckInRewardState : byte
{
    Default = 0,
    Green = 1,
    Yellow = 2,
    Purple = 3,
}
