/*
 * Ties a web request to its answer and to its handling on the wire. Protocol and ProtocolRes look
 * up an id from the runtime class and the suffix "Req" or "Res", so a member here bears the class
 * name without that suffix: QuestListReq and QuestListRes go with QuestList. The number is written
 * as key 0, is the union key that tells the message classes apart, and for requests also selects
 * the encryption level. Renumbering a member therefore breaks exchange with a peer built with the
 * old number.
 */
namespace TolvanGame;

/// <summary>The number that a web request shares with its answer, a hundred to each feature.</summary>
public enum ProtocolId
{
    None = 0,
    MaintenanceCheck = 1,
    /// <summary>
    /// Not interchangeable with the first check, although the requests have the same fields: key 6
    /// of the answer is PatchUrl there and GameUrl here.
    /// </summary>
    MaintenanceCheckV2 = 2,
    Error = 99,

    /// <summary>
    /// Sends the same protocol version as Handshake, but its answer holds a VersionCheck at keys 2
    /// and 4, where the other has a bool.
    /// </summary>
    Handshake2 = 100,
    Handshake = 101,
    Auth = 102,
    AuthApple = 103,
    AuthGoogle = 104,
    AuthFacebook = 105,
    AuthSteam = 106,
    AuthAppleId = 107,
    AuthSuid = 108,
    AuthTolvanId = 109,

    AuthKelvo = 201,
    AuthAndCreateTransferToken = 202,
    LinkAccountTransfer = 203,
    LinkAccountTransferSelect = 204,
    TransactionPurchase = 205,
    CreateToken = 206,
    TolvanIdEmail = 207,
    AgeCheckConfirmMail = 208,
    AgeCheckComplete = 209,

    GraphicsOptionGet = 301,
    GraphicsSetting = 302,

    Alive = 401,
    TermsList = 402,
    TermsConfirm = 403,
    Withdraw = 404,
    UpdateAdid = 405,
    EmailRegister = 406,
    EmailConfirm = 407,
    EmailDelete = 408,
    TermsListAll = 409,
    VpnCheck = 410,

    ApnsRegister = 501,
    FcmRegister = 502,
    FcmUnregister = 503,

    StoreProductList = 601,
    StorePurchaseInit = 602,
    StorePurchaseCancel = 603,
    ConsumeAppleReceipt = 604,
    ConsumeAppleReceipt2 = 605,
    ConsumeGoogleReceipt = 606,
    ConsumeOneStoreReceipt = 607,
    ConsumeSamsungReceipt = 608,
    SubscribeList = 609,
    RefundAbusingGetList = 610,
    RefundAbusingAppleConsume = 611,
    RefundAbusingAppleConsume2 = 612,
    RefundAbusingGoogleConsume = 613,
    SteamProductList = 614,
    SteamInitTransaction = 615,
    SteamFinalizeTransaction = 616,
    ConsumeApplePreOrder = 617,

    Coupon = 701,

    EventList = 801,
    Notice = 802,
    ServerLocation = 803,

    KeyCount = 901,

    PlayerInfo = 1001,
    NicknameChange = 1002,
    CountryChange = 1003,
    NicknameRecommand = 1004,
    PlayerLvUpReward = 1005,
    GenderChange = 1006,
    StartInfoSet = 1007,
    PlayerInfoSimple = 1008,
    OtherPlayerInfo = 1009,
    EmoticonChange = 1010,

    HeroList = 1101,
    HeroCreate = 1102,

    MatchConnect = 1201,

    EquipList = 1301,
    EquipChange = 1302,
    EquipLvUp = 1303,
    EquipColorChange = 1304,
    EquipColorBuy = 1305,
    EquipTpToXCoin = 1306,
    EquipSelSlotChange = 1307,
    EquipCostumeChange = 1308,
    EquipCostumeBuy = 1309,

    RankingTwoList = 1401,
    RankingTwoWorldList = 1402,
    RankingTwoMyWorld = 1403,
    RankingTwoReward = 1404,
    RankingTwoPlayReward = 1405,

    RirerList = 1501,
    RirerTimeOpen = 1502,
    RirerEnergy1Open = 1503,
    RirerEnergy2Open = 1504,
    RirerEnergy1StackBuy = 1505,
    RirerEnergy1TeamStackBuy = 1506,

    QuestList = 1601,
    /// <summary>
    /// The request has room for a single QuestId and for a list, and the answer likewise for one
    /// Reward and for rewards by quest id.
    /// </summary>
    QuestComplete = 1602,

    PIconList = 1701,
    PIconSelect = 1702,
    PIconFrameSelect = 1703,

    MailList = 1801,
    MailRead = 1802,
    MailTake = 1803,
    MailDelete = 1804,

    ChallengeList = 1901,
    ChallengeDailyComplete = 1902,
    ChallengeDailyReplace = 1903,
    ChallengeWeeklyComplete = 1904,
    ChallengeWeeklyCntComplete = 1905,
    ChallengeDailyCntComplete = 1906,

    DroneList = 2001,
    DroneSelect = 2002,
    DroneGift = 2003,

    ProductBuy = 2101,
    ProductList = 2102,
    ProductBuyCntTotalList = 2103,
    ProductDailyReplace = 2104,
    ProductResultChange = 2105,
    GoodsExchange = 2106,
    ProductArenaBuy = 2107,
    ProductArenaRefresh = 2108,

    AchieveList = 2201,

    /// <summary>
    /// Event tutorials travel as a mask in a uint, which has room for 32: tutorial 3 is 1 &lt;&lt;
    /// 2 = 4, and tutorials 1 and 3 together are 5.
    /// </summary>
    TutorialDo = 2301,

    ChatChannelList = 2401,
    ChatConnect = 2402,

    MissionModeComplete = 2501,
    MissionModeFinishGroup = 2502,

    WeekendBZSpecialChallengeComplete = 2601,

    AdAbleCheck = 2701,
    AdRewardGet = 2702,

    FriendGameList = 2801,
    FriendGameAskList = 2802,
    FriendGameAsk = 2803,
    FriendGameAllow = 2804,
    FriendGameDel = 2805,
    FriendGameLinkAdd = 2806,
    FriendConnectionList = 2807,
    FriendSnsList = 2808,
    FriendSnsAdd = 2809,
    FriendSnsDel = 2810,
    FriendGiftSend = 2811,
    FriendGiftPush = 2812,

    BattleCurrent = 2901,

    BattleStarEventInfo = 3001,
    BattleStarEventRewardStep = 3002,
    BattleStarEventNewPopup = 3003,
    BattleStarEventRewardAd = 3004,

    BoostList = 3101,
    PeriodBoostList = 3102,

    MonthlyCheckEventInfo = 3201,
    MonthlyCheckEventReward = 3202,
    CheckInReward = 3203,
    /// <summary>
    /// Unlike CheckInReward, the request names neither board nor day, so the day rewarded is known
    /// only from the answer.
    /// </summary>
    PersonalCheckInReward = 3204,

    ReviewPopup = 3301,

    PeriodPackageList = 3401,
    PeriodPackageReward = 3402,

    SkinList = 3501,
    SkinChange = 3502,
    SkinColorChange = 3503,

    SeasonQuestInfo = 3601,
    SeasonQuestComplete = 3602,

    ArmorSoulPutOn = 3701,
    ArmorSoulList = 3702,
    ArmorSoulMake = 3703,

    RouletteInfo = 3801,
    /// <summary>
    /// This answer and those of the next two members carry a RouletteInfo, the same type that
    /// RouletteInfo returns.
    /// </summary>
    RouletteDayGet = 3802,
    RouletteSpecialGet = 3803,
    RouletteSpecialAttendAll = 3804,

    LeagueTwoInfo = 3901,
    LeagueTwoResultShow = 3902,
    LeagueTwoRankList = 3903,

    InvenItemList = 4001,
    SelectableRewardItemUse = 4002,

    GachaMileageReward = 4101,

    GachaBoardInfo = 4201,
    GachaBoardOpen = 4202,
    GachaBoardNext = 4203,

    EventMarbleInfo = 4301,
    /// <summary>
    /// Takes in the answer already covers block and lap, so adding GoodsInfoBlock and
    /// GoodsInfosCycle to it would count those goods twice.
    /// </summary>
    EventMarbleReward = 4302,

    EquipAwakening = 4401,
    /// <summary>
    /// Numbers are written out because C# gives an unnumbered member the previous value plus one
    /// and accepts duplicates: one inserted just above would silently become 4402 as well.
    /// </summary>
    EquipAwakeningAbility = 4402,
}
