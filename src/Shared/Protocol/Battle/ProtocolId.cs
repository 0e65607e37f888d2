/*
 * Numbers the battle messages so that each kind can be told apart by a ushort. The message classes
 * in this namespace bear the same names as their members here, so a new message needs a class and
 * a number that agree. A name ending in Q is what a client asks or reports, and one ending in A is
 * what clients are told in return; names with neither ending are mostly announcements. The number
 * divided by 100 gives the feature, so 905 is the fifth message of feature 9. Values are written
 * out, so members can be moved freely, but a changed number no longer matches code or data that
 * holds the old one.
 */
namespace TolvanBattle;

/// <summary>The number of a battle message, a hundred to each feature.</summary>
public enum ProtocolId : ushort
{
    /// <summary>
    /// An unset ProtocolId has this value, so no message may be numbered 0.
    /// </summary>
    None = 0,
    /// <summary>
    /// This pair lies below 100, outside the hundreds by feature.
    /// </summary>
    CheckPing = 11,
    CheckPong = 12,

    Alive = 101,
    ReqError = 102,
    AuthQ = 103,
    AuthA = 104,
    DuplicateUser = 105,

    EchoQ = 201,
    EchoA = 202,
    Ping = 203,
    Pong = 204,

    /// <summary>
    /// Text and bytes each have three scopes: all, one and others. Only the requests to one
    /// connection carry a ToRemoteId; each A form carries a FromRemoteId.
    /// </summary>
    StringToAllQ = 301,
    StringToAllA = 302,
    StringToQ = 303,
    StringToA = 304,
    StringToOthersQ = 305,
    StringToOthersA = 306,
    BinaryToAllQ = 307,
    BinaryToAllA = 308,
    BinaryToQ = 309,
    BinaryToA = 310,
    BinaryToOthersQ = 311,
    BinaryToOthersA = 312,

    MatchEnterQ = 501,
    MatchEnterA = 502,
    SyncAllQ = 503,
    SyncAllA = 504,

    BattleMatch = 601,

    LoadingEndQ = 701,
    LoadingEndA = 702,
    LoadingPercentQ = 703,
    LoadingPercentA = 704,

    BattleStart = 801,
    /// <summary>
    /// RoundReadyWait gives the deadline, RoundReadyQ has no fields of its own, and RoundReady
    /// names the hero that is ready.
    /// </summary>
    RoundReadyWait = 802,
    RoundReadyQ = 803,
    RoundReady = 804,
    RoundStart = 805,
    RoundEnd = 806,

    HeroSyncQ = 901,
    /// <summary>
    /// The counterpart of HeroSyncQ, though it does not end in A; it carries monsters as well as
    /// heroes.
    /// </summary>
    HeroSyncAll = 902,
    HeroBStateQ = 903,
    HeroBStateA = 904,
    ForceMoveQ = 905,
    ForceMoveA = 906,
    HeroAStateQ = 907,
    HeroAStateA = 908,
    SyncForObserve = 909,
    DirectionMoveQ = 910,
    DirectionMoveA = 911,

    AttackDamageQ = 1001,
    AttackDamageA = 1002,
    LimitZoneChange = 1003,
    LimitZoneDamage = 1004,
    AiControlCapture = 1005,
    AttackDamageCircleQ = 1006,
    AttackDamageRectQ = 1007,

    BattleLeaveQ = 1101,
    BattleLeaveA = 1102,
    BattleLeave = 1103,
    Disconnected = 1104,

    BattleEnd = 1201,
    BattleReward = 1202,
    BattleEndObserver = 1203,
    ReMatchAskQ = 1204,
    ReMatchAsk = 1205,
    ReMatchBattle = 1206,

    ChestItemListQ = 1301,
    ChestItemListA = 1302,
    ChestItemTakeQ = 1303,
    ChestItemTakeA = 1304,

    OrbTakeQ = 1401,
    OrbTakeA = 1402,

    PlayItemUseQ = 1501,
    PlayItemUseA = 1502,
    PlayItemTakeQ = 1503,
    PlayItemTakeA = 1504,
    PlayItemSlotInfo = 1505,

    CharacterBuffAdd = 1601,
    AreaBuffAdd = 1602,

    ObstacleAdd = 1701,
    ObstacleHitQ = 1702,
    ObstacleHitA = 1703,
    ObstacleTrappedQ = 1704,
    ObstacleTrappedA = 1705,

    RelicGetQ = 1801,
    RelicGetA = 1802,
    DamageStackBuff = 1803,

    BuffStatUpdate = 1901,
    BuffHp = 1902,

    KillReward = 2001,
    BattleAchievementGet = 2002,
    DeadCharacter = 2003,
    KillTeamReward = 2004,

    SummonAreaQ = 2101,
    SummonAreaA = 2102,
    SummonMonster = 2103,

    CreditDrop = 2201,
    CreditGetQ = 2202,
    CreditGetA = 2203,

    CreditShopItemListQ = 2301,
    CreditShopItemListA = 2302,
    CreditShopBuyQ = 2303,
    CreditShopBuyA = 2304,
    TeamCreditShopBuyQ = 2305,
    TeamCreditShopBuyA = 2306,

    FinalStagePassBuyQ = 2501,
    FinalStagePassBuyA = 2502,
    FinalStageStateQ = 2503,
    FinalStageStateA = 2504,

    WantedInfo = 2601,

    BreakableObjectTakeQ = 2701,
    BreakableObjectTakeA = 2702,

    SupplyAlarm = 2801,
    SupplyActive = 2802,
    SupplyStartGetQ = 2803,
    SupplyStartGetA = 2804,
    SupplyCancelGetQ = 2805,
    SupplyCancelGetA = 2806,
    SupplyGet = 2807,
    SupplyNextActiveTime = 2808,

    ZoneChange = 2901,
    ZoneHeroIn = 2902,
    ZoneMonsterIn = 2903,
    ZoneCharacterOut = 2904,
    ZoneProjectileIn = 2905,
    ZoneProjectileOut = 2906,

    ObserveHeroQ = 3001,
    ObserveHeroA = 3002,

    WarpMoveQ = 3101,
    WarpMoveA = 3102,

    EnterPlayerCnt = 3201,

    SpecialSkillUseQ = 3301,
    SpecialSkillUseA = 3302,
    SpecialSkillFireQ = 3303,
    SpecialSkillFireA = 3304,
    SpecialSkillTargetQ = 3305,
    SpecialSkillTargetA = 3306,
    SpecialSkillBuffQ = 3307,
    SpecialSkillBuffA = 3308,
    /// <summary>
    /// The circle and rectangle forms have no A of their own name.
    /// </summary>
    SpecialSkillBuffCircleQ = 3309,
    SpecialSkillBuffRectQ = 3310,

    GearLvChange = 3401,

    ProjectileHitQ = 3501,
    ProjectileHitA = 3502,

    ObstructGateCreateQ = 3601,
    ObstructGateCreateA = 3602,
    ObstructGateHitQ = 3603,
    ObstructGateHitA = 3604,

    GearBuffStackCntAdd = 3701,

    OrbDeviceTakeQ = 3801,
    OrbDeviceTakeA = 3802,
    CreditDeviceTakeQ = 3803,
    CreditDeviceTakeA = 3804,

    CheatQ = 3901,
    CheatA = 3902,

    JarOfSoulsGetQ = 4001,
    JarOfSoulsGetA = 4002,

    CharacterFallQ = 4101,

    Rebirth = 4201,
    GroggyAwakeQ = 4202,
    GroggyAwake = 4203,

    EmoticonQ = 4301,
    EmoticonA = 4302,

    ActionDetectedTimeOutQ = 4401,

    PinQ = 4501,
    PinA = 4502,

    BattleNotice = 4601,

    BonusTpGet = 4701,

    SeasonQuestAddCnt = 4801,

    /// <summary>
    /// The highest hundred in use; a ushort reaches 65535, so a next feature at 5001 fits.
    /// </summary>
    FeverItemGet = 4901,
    FeverHitReference = 4902,
    FeverCommon = 4903,
}
