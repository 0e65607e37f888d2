/// <summary>The windows that can fill the lobby's frame.</summary>
public enum eLobbyFrameWindow
{
    None = 0,
    Home = 1,
    BattleRoom_TogetherPlayTeamRoom = 2,
    Equipment = 3,
    Dictionary = 4,
    Drone = 5,
    WBZ = 6,
    OpeningMission = 7,
    Profile = 8,
    PartyRoom = 9,
    Skin = 10,
    SeasonQuest = 11,
    Inventory = 12,
    EventPage = 13,
    GachaBoard = 14,
    Marble = 15,
    Awakening = 16,
    Arena = 17,
}

/// <summary>The lobby menus that the server can close.</summary>
[Flags]
public enum eLobbyMenu
{
    None = 0,
    Boost = 1 << 0,
    Shop = 1 << 1,
    Equipment = 1 << 2,
    Drone = 1 << 3,
    OpeningMission = 1 << 4,
    Dictionary = 1 << 5,
    Quest = 1 << 6,
    Challenge = 1 << 7,
    Rank = 1 << 8,
    BattleStarEvent = 1 << 9,
    Mail = 1 << 10,
    Battle = 1 << 11,
    Option = 1 << 12,
    Rirer = 1 << 13,
}

/// <summary>The buttons of a common popup.</summary>
public enum ePopupBtnType
{
    None = -1,
    Ok = 0,
    YesNo = 1,
}

/// <summary>The answer to a question popup.</summary>
public enum ePopupEventType
{
    Yes = 0,
    No = 1,
}

/// <summary>Which button of a two-way choice was pressed.</summary>
public enum ePopupButtonEventType
{
    firstButton = 0,
    secondButton = 1,
}

/// <summary>The occasion on which the goods popup shows.</summary>
public enum eGoodsInfoType
{
    Common = 0,
    SeasonLvUp = 1,
    RirerOpen = 2,
    Inventory = 3,
}

/// <summary>Where a member of a team room is.</summary>
public enum eTeamRoomState
{
    TeamRoom = 0,
    Lobby = 1,
    BattleResult = 2,
}

/// <summary>Where a member of an arena room is.</summary>
public enum eArenaRoomState
{
    Room = 0,
    Lobby = 1,
    BattleResult = 2,
}

/// <summary>The kind of room that an invitation leads to.</summary>
public enum eInviteType
{
    TogetherPlay = 0,
    TeamPlay = 1,
}

/// <summary>Whether a friend's gift sends a push message.</summary>
public enum eFriendGiftPush : sbyte
{
    Uncheck = 0,
    Check = 1,
}

/// <summary>The screen to which a shortcut leads.</summary>
public enum eShortcutLocation : byte
{
    None = 0,
    Lobby = 1,
    CharacterWindow = 2,
    ShopWindow_Daily = 3,
    BattleRoomWindow = 4,
    FriendsWindow = 5,
    MailWindow = 6,
    ChallengeWindow = 7,
}

/// <summary>Whether a banner opens a menu or a web page.</summary>
public enum eBannerGoToType
{
    Menu = 0,
    Url = 1,
}

/// <summary>The page that a banner opens.</summary>
public enum eBannerLinkedContents
{
    None = 0,
    Notice = 1,
    EventPage = 2,
    GachaBoardPage = 3,
    MarblePage = 4,
    AwakeningPage = 5,
}

/// <summary>How far the player has got with a mail.</summary>
public enum eMailState : sbyte
{
    Unread = 0,
    Read = 1,
    Received = 2,
}

/// <summary>The red dots of the lobby.</summary>
public enum eGuideType
{
    None = 0,
    Challenge = 1,
    Mail = 2,
    Quest = 3,
    Drone = 4,
    Rirer = 5,
    Equipment = 6,
    Dictionary = 7,
    ShopFreeRirer = 8,
    ServerNotification = 9,
    ShopRefreshDaily = 10,
    DailyBonus = 11,
    UserBuff = 12,
    NewMap = 13,
    Friends = 14,
    Skin = 15,
    TeamMap = 16,
    SeasonQuest = 17,
    UserLevel = 18,
    XCoinRefreshTP = 19,
    ShopHaveFree1Ticket = 20,
    ShopDailyDroneBattery = 21,
    Inventory = 22,
    ShopDailyGem = 23,
    RefreshDailyEventShop = 24,
    RefreshWeeklyEventShop = 25,
    RefreshGroupPurchaseEventShop = 26,
    ShopCommon = 27,
    LobbyAD = 28,
}

/// <summary>The reminders of the lobby's helper.</summary>
public enum eGuideHelperType
{
    Mail = 0,
    Friends = 1,
    Quest = 2,
    Challenge = 3,
    SeasonQuest_Reward = 4,
    SeasonQuest_Refresh = 5,
    UserLevel = 6,
    UserBuff = 7,
    ShopDaily_Refresh = 8,
    ShopDaily_Ad = 9,
    ShopTP_Refresh = 10,
    ShopFree1Ticket = 11,
    ShopDailyDroneBattery = 12,
    LobbyAD = 13,
}
