/// <summary>A hero's three item slots.</summary>
public enum ePlayItemPos
{
    None = -1,
    Dash = 0,
    PlayItem1 = 1,
    PlayItem2 = 2,
}

/// <summary>The kinds of play item; those of team battles begin at 101.</summary>
public enum ePlayItemType
{
    Dash = 0,
    Cure = 1,
    Obstacle = 2,
    Snare = 3,
    Cloudkill = 4,
    Heal = 5,
    Mark = 7,
    Blink = 8,
    Confuse = 9,
    Blackhole = 10,
    Silence = 11,
    Max = 12,
    TeamConfuse = 101,
    TeamRangeSlow = 102,
    TeamRangeSilence = 103,
    TeamRangeCure = 104,
    TeamRangeSpeedAttackUp = 105,
    TeamRangeDefenseUp = 106,
    TeamRangeHeal = 107,
    TeamTeamObstacle = 108,
    TeamBlink = 109,
    TeamMax = 110,
}

/// <summary>What an orb gives.</summary>
public enum eOrbType
{
    GearLvUp = 1,
    MaxHp = 2,
    Hp = 3,
    PerHp = 4,
    Supply = 5,
}

/// <summary>Where a reward in battle comes from.</summary>
public enum eRewardType
{
    Chest = 0,
    Supply = 1,
    Relic = 2,
    KillReward = 3,
    Shop = 4,
}

/// <summary>The event items that can be picked up in battle.</summary>
public enum eGetItemType
{
    Frog = 0,
    MonsterPiece = 1,
    EventCoin = 2,
}

/// <summary>Why a purchase in a credit shop is refused.</summary>
public enum eBuyCreditShopResult
{
    Success = 0,
    NullData = 1,
    LackMoney = 2,
    SpecialSkillMaxCount = 3,
    GearLevelMax = 4,
    FullHP = 5,
    LimitMaxHp = 6,
    PlayItemLevel = 7,
    AlreadyPassFinalGate = 8,
    SoldOut = 9,
    Bleeding = 10,
}
