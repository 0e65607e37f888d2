/// <summary>The steps of loading a map, in order.</summary>
public enum eMapLoadingStep
{
    Start = 0,
    GameSceneManagerStart = 1,
    LoadedTextureResource = 2,
    DungeonComponentLoaded_Chest = 3,
    DungeonComponentLoaded_Relic = 4,
    DungeonComponentLoaded_CreditShop = 5,
    DungeonComponentLoaded_BreakObj = 6,
    DungeonComponentLoaded_Credit = 7,
    DungeonComponentLoaded_OrbDevice = 8,
    DungeonComponentLoaded_CreditDevice = 9,
    DungeonComponentLoaded_BuffArea = 10,
    DungeonComponentLoaded_ObstaclePool = 11,
    DungeonComponentLoaded_FinalStageGate = 12,
    DungeonComponentLoaded_Supply = 13,
    DungeonComponentLoaded_SummonArea = 14,
    DungeonComponentLoaded_WarpZone = 15,
    DungeonComponentLoaded_Projectile = 16,
    DungeonComponentLoaded_ObstructGate = 17,
    DungeonComponentLoaded_NavPoint = 18,
    LoadedEffect = 19,
    LoadedEtcPool = 20,
    LoadedFootMarkPool = 21,
    LoadedOrbPool = 22,
    LoadedSound = 23,
    CreateCharacter = 24,
    Finish = 25,
}

/// <summary>What a collider in a battle belongs to.</summary>
public enum eMapObjectTag
{
    Wall = 0,
    MyHero = 1,
    MyTeamHero = 2,
    OpponentHero = 3,
    Monster = 4,
    Chest = 5,
    Relic = 6,
    Puzzle = 7,
    Trap = 8,
    SummonArea = 9,
    SummonAreaTrigger = 10,
    Bush = 11,
    PlayItemObject = 12,
    MapCredit = 13,
    BreakableObject = 14,
    CreditShop = 15,
    Supply = 16,
    FinalStage = 17,
    Ground = 18,
    FinalStageGate = 19,
    WarpStartZone = 20,
    WarpArriveZone = 21,
    ObstructGate = 22,
    InRoom = 23,
    Drone = 24,
    OrbDevice = 25,
    IceWall = 26,
    ObstructGateHitArea = 27,
    FallArea = 28,
    MouseTouchPad = 29,
    Roof = 30,
}

/// <summary>The areas of the ground that paths may cross.</summary>
[Flags]
public enum eNavMeshLayer
{
    Walkable = 1 << 0,
    FinalStage = 1 << 3,
    WarpStartZone = 1 << 4,
    Room = 1 << 5,
}

/// <summary>The kind of map object that the hero stands next to.</summary>
public enum eMapObjAreaState
{
    None = 0,
    BreakableObject = 1,
    ObstructGate = 2,
}

/// <summary>Whether a chest is open.</summary>
public enum eMapChestState
{
    Open = 0,
    Close = 1,
}

/// <summary>Whether an area's monsters come at once or in turn.</summary>
public enum eSummoningType
{
    together = 1,
    Sequentially = 2,
}

/// <summary>Whether a breakable object is seen or only sets something off.</summary>
public enum eBreakObjectType
{
    VisibleObejct = 1,
    HideTrigger = 2,
}

/// <summary>How a projectile ends.</summary>
public enum eProjectileDestroyType
{
    None = 0,
    Bomb = 1,
}

/// <summary>Whether a place lies in the safe area.</summary>
public enum eSafeAreaResult
{
    Ok = 0,
    No = 1,
    DeniedFinalStage = 2,
}
