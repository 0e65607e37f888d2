/// <summary>The scenes that the application moves between.</summary>
public enum eScene
{
    AndroidOBBCheck = 0,
    Splash = 1,
    Login = 2,
    Lobby = 3,
    GameRoom = 4,
    GameResult = 5,
    GameMap = 6,
}

/// <summary>The drawing and collision layers; masks are built from these numbers.</summary>
public enum eLayer
{
    Default = 0,
    UI = 5,
    Map = 8,
    Wall = 9,
    MapStatic = 10,
    MapDynamic = 11,
    ViewObject = 12,
    HiddenObject = 13,
    UI2D = 14,
    UI2DBackground = 15,
    UIPopup = 16,
    Effect = 17,
    BattleResult = 18,
    PhysicsIgnoreHero = 19,
    UI3D = 20,
    UI3DExpansion = 21,
    UI2DExpansion = 22,
    MapBushColliders = 23,
    Roof = 24,
    Tutorial = 25,
    LoginVideo = 26,
    FindTargetMapObjectCollider = 27,
    System = 29,
    SRDebugger = 30,
    PhysicsIgnoreCheat = 31,
}

/// <summary>The kind of a sound, which chooses its folder.</summary>
public enum eSoundType
{
    None = 0,
    BGM = 1,
    Common = 2,
    Battle = 3,
    Object = 4,
    UI = 5,
    SpecialRelic = 6,
    PlayItem = 7,
    NPC = 8,
    Skill = 9,
}

/// <summary>The language of a chat channel.</summary>
public enum eChannelLanguageType : byte
{
    None = 0,
    Korean = 1,
    English = 2,
    Chinese = 3,
    Indonesian = 4,
    Japanese = 5,
    Spanish = 6,
    Vietnamese = 7,
    Thai = 8,
    French = 9,
}

/// <summary>The screen that shows a hint.</summary>
public enum ePlayHintCategory
{
    GameLoading = 1,
    Practice = 2,
    Matching = 3,
    Team = 4,
}
