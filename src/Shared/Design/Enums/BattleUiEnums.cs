/// <summary>What the function button does at the moment.</summary>
public enum eFunctionState
{
    None = 0,
    CreditShop = 1,
    CreditShopOpen = 2,
    Chest = 3,
    ChestOpen = 4,
    BuyWarpZoneSelect = 5,
    BuyWarpZoneSelectOpen = 6,
    BuyFinalStagePass = 7,
    JarOfSouls = 8,
    JarOfSoulsOpen = 9,
    TeamCreditShopOpened = 10,
}

/// <summary>The phase of a bounty's timer.</summary>
public enum eWantedTimeState : sbyte
{
    None = 0,
    Open = 1,
    Alarm = 2,
    Expose = 4,
    Delete = 8,
}

/// <summary>What has happened to a bounty.</summary>
public enum eWantedState
{
    Open = 0,
    Arrest = 1,
    MinimapOpen = 2,
    EndTimeAlarm = 3,
    Delete = 4,
}

/// <summary>The marks that team mates put on the map.</summary>
public enum ePinType
{
    Assemble = 0,
    Back = 1,
    Wait = 2,
    Position = 3,
}

/// <summary>The skills whose aim is tested for safe ground.</summary>
public enum eGuideUISafeCheckType
{
    None = 0,
    GiantHammerBasic = 1,
    GiantSwordTypeB = 2,
}

/// <summary>How an aiming pointer follows the stick.</summary>
public enum eGuideUIRotateType
{
    Position = 0,
    Direction = 1,
    DirectionPosition = 2,
    DirectionArea = 3,
}

/// <summary>The ring that shows how far a skill reaches.</summary>
public enum eGuideUIRangeType
{
    None = 0,
    Guide_Range_Round_01 = 1,
    Guide_Range_Round_02 = 2,
    Guide_Range_Round_Simple_01 = 3,
    Guide_Range_Round_Simple_02 = 4,
    Guide_Range_Personal = 5,
    Guide_Guard = 6,
    Guide_Range_Round_03 = 7,
}

/// <summary>The shape that shows where a skill will land.</summary>
public enum eGuideUIPointerType
{
    None = 0,
    Guide_Direction_01 = 1,
    Guide_Direction_02 = 2,
    Guide_InOutRange = 3,
    Guide_PlayItem_BaseRing = 4,
    Guide_PlayItem_Heal = 5,
    Guide_PlayItem_Teleport_Aim = 6,
    Guide_Obstacle_Aim_01 = 7,
    Guide_Obstacle_Aim_02 = 8,
    Guide_Obstacle_Aim_03 = 9,
    Guide_Snare_Aim_01 = 10,
    Guide_Snare_Aim_02 = 11,
    Guide_Snare_Aim_03 = 12,
    Guide_Range_Sector_30 = 13,
    Guide_Range_Sector_60 = 14,
    Guide_Range_Sector_90 = 15,
    Guide_Range_Sector_120 = 16,
    Guide_Range_Sector_180 = 17,
    Guide_Direction_03 = 18,
    Guide_Range_MyArea = 19,
    Guide_Direction_04 = 20,
    Guide_DirectionPosition = 21,
    Guide_DirectionArea = 22,
}

/// <summary>Whom the automatic aim picks.</summary>
public enum eGuideUiTarget
{
    None = 0,
    Enemy = 1,
    Me = 2,
    Friend = 3,
    EnemyNFriend = 4,
}
