/*
 * Defines the battle messages a game client and server exchange, as plain data classes that
 * MessagePack turns into arrays, with each integer key as the slot number. Classes deriving from
 * Protocol leave slot 0 undeclared here, while the helper classes nested inside them start at 0.
 * Many messages form pairs ending in Q and A: the Q half holds the inputs of an action, the A half
 * its outcome. Both ends must agree on keys and types, because field names are not sent. The few
 * members with logic are computed from fields that travel.
 */
using MessagePack;
using Shared;
using Tolvan;

namespace TolvanBattle;

/// <summary>
/// Carries a refusal by naming the request it answers and the result code. Several A messages below
/// have no Result field of their own and so cannot express a failure themselves.
/// </summary>
[MessagePackObject]
public sealed class ReqError : Protocol
{
    [Key(1)] public ProtocolId ReqId;
    [Key(2)] public Result ReqResult;

    /// <summary>
    /// Builds the text by handing both fields to Refusal.Describe, so logging this message shows
    /// the refusal rather than the type name. As a method it takes no part in serialization.
    /// </summary>
    public override string ToString() => Refusal.Describe(ReqId, ReqResult);
}

[MessagePackObject]
public sealed class Alive : Protocol
{
    /// <summary>
    /// MessagePack's standard DateTime format is a UTC timestamp, so the instant survives the trip
    /// but a local Kind does not. The same holds for the other DateTime fields here.
    /// </summary>
    [Key(1)] public DateTime ServerUTCNow;
}

[MessagePackObject]
public sealed class AuthQ : Protocol
{
    /// <summary>
    /// Nullable, so the message can be deserialized without it; a reader has to check for null
    /// before using it.
    /// </summary>
    [Key(1)] public string? AccountPass;
    [Key(2)] public long Suid;
}

[MessagePackObject]
public sealed class AuthA : Protocol
{
    [Key(1)] public string? RemoteKey;
    /// <summary>
    /// An int like the FromRemoteId and ToRemoteId fields of the relay messages below, which
    /// address a peer by this kind of number rather than by hero index.
    /// </summary>
    [Key(2)] public int RemoteId;
}

[MessagePackObject]
public sealed class EchoQ : Protocol
{
    [Key(1)] public string? Message;
}

[MessagePackObject]
public sealed class EchoA : Protocol
{
    [Key(1)] public string? Message;
}

[MessagePackObject]
public sealed class Ping : Protocol
{
    /// <summary>
    /// A plain int count, not a timestamp. Pong, declared near the end, has no fields, so nothing
    /// in it echoes this value back.
    /// </summary>
    [Key(1)] public int pingMillisecond;
}

[MessagePackObject]
public sealed class StringToAllQ : Protocol
{
    [Key(1)] public string? Text;
}

/// <summary>
/// Adds the sender's id in slot 1, which moves Text from slot 1 in StringToAllQ to slot 2. The two
/// halves are therefore not interchangeable on the wire.
/// </summary>
[MessagePackObject]
public sealed class StringToAllA : Protocol
{
    [Key(1)] public int FromRemoteId;
    [Key(2)] public string? Text;
}

[MessagePackObject]
public sealed class StringToQ : Protocol
{
    /// <summary>
    /// Slot 1 names the receiver here but the sender in StringToA. Both are ints, so decoding one
    /// as the other would succeed and silently swap the meaning; the message type has to be known
    /// first.
    /// </summary>
    [Key(1)] public int ToRemoteId;
    [Key(2)] public string? Text;
}

[MessagePackObject]
public sealed class StringToA : Protocol
{
    [Key(1)] public int FromRemoteId;
    [Key(2)] public string? Text;
}

[MessagePackObject]
public sealed class StringToOthersQ : Protocol
{
    [Key(1)] public string? Text;
}

[MessagePackObject]
public sealed class StringToOthersA : Protocol
{
    [Key(1)] public int FromRemoteId;
    [Key(2)] public string? Text;
}

[MessagePackObject]
public sealed class BinaryToAllQ : Protocol
{
    /// <summary>
    /// Opaque bytes written as a MessagePack binary block, so this layer neither reads nor checks
    /// their content. Null and an empty array are different values on the wire.
    /// </summary>
    [Key(1)] public byte[]? Data;
}

[MessagePackObject]
public sealed class BinaryToAllA : Protocol
{
    [Key(1)] public int FromRemoteId;
    [Key(2)] public byte[]? Data;
}

[MessagePackObject]
public sealed class BinaryToQ : Protocol
{
    /// <summary>
    /// Follows the same pattern as StringToQ: the receiver is in slot 1 here, and BinaryToA puts
    /// the sender in that slot.
    /// </summary>
    [Key(1)] public int ToRemoteId;
    [Key(2)] public byte[]? Data;
}

[MessagePackObject]
public sealed class BinaryToA : Protocol
{
    [Key(1)] public int FromRemoteId;
    [Key(2)] public byte[]? Data;
}

[MessagePackObject]
public sealed class BinaryToOthersQ : Protocol
{
    [Key(1)] public byte[]? Data;
}

[MessagePackObject]
public sealed class BinaryToOthersA : Protocol
{
    [Key(1)] public int FromRemoteId;
    [Key(2)] public byte[]? Data;
}

[MessagePackObject]
public sealed class MatchEnterQ : Protocol
{
    [Key(1)] public long BattleIdx;
    /// <summary>
    /// Standard enum formatting writes the underlying number, not the name. Renumbering or
    /// reordering members of an enum used in these messages changes what the other end reads,
    /// unless both ends change together.
    /// </summary>
    [Key(2)] public eReconnectType ReconnectType;
}

[MessagePackObject]
public sealed class MatchEnterA : Protocol
{
    [Key(1)] public Result result;
    /// <summary>
    /// Nullable, so an answer can carry only a result. A reader should look at the result before
    /// relying on the key.
    /// </summary>
    [Key(2)] public string? RoomKey;
}

[MessagePackObject]
public sealed class SyncAllQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
}

/// <summary>
/// A full snapshot of a running battle in one message, gathering state that other messages deliver
/// piecemeal: LimitZoneChange for the zone, DeadCharacter for team scores, SupplyAlarm for the
/// supply time. A new piece of lasting battle state usually needs a slot here too, or a player who
/// joins from the snapshot will miss it.
/// </summary>
[MessagePackObject]
public sealed class SyncAllA : Protocol
{
    [Key(1)] public DateTime StartServerTime;
    /// <summary>
    /// Sent beside the start time so that elapsed time follows from server values alone: a start of
    /// 12:00:00 and a current time of 12:03:20 give 200 seconds, whatever the receiver's own clock
    /// says.
    /// </summary>
    [Key(2)] public DateTime CurrentServerTime;
    /// <summary>
    /// The null! only quiets the compiler. The field is null until the sender or the deserializer
    /// fills it, and no runtime check enforces that. The same applies wherever null! appears below.
    /// </summary>
    [Key(3)] public HeroInfoZone MyHeroInfoZone = null!;
    [Key(4)] public HeroInfoExtra MyHeroInfoExtra = null!;
    [Key(5)] public List<DeadHeroInfo>? DeadHeroInfos;
    [Key(6)] public DateTime SupplyActiveTime;
    [Key(7)] public List<MapServerCreditInfo>? MinimapExposeServerCredits;
    /// <summary>
    /// Maps a short index to a list of ints, so the order of each list matters if its positions
    /// stand for slots. The dictionary and any list inside it can be null after decoding.
    /// </summary>
    [Key(8)] public Dictionary<short, List<int>>? HeroPlayItemSlotInfos;
    [Key(9)] public Dictionary<short, HeroBattleInfo>? HeroBattleInfos;
    [Key(10)] public Dictionary<sbyte, int>? TeamDeathMatchScores;
    [Key(11)] public bool IsSuddenDeath;
    [Key(12)] public int GMChallengeScheduleId;
    [Key(13)] public int RankingTwoScheduleId;
    /// <summary>
    /// Reuses a class that is also a message in its own right, so its slots start at 1 even when
    /// nested. A new field in LimitZoneChange reaches both this snapshot and the standalone
    /// message.
    /// </summary>
    [Key(14)] public LimitZoneChange? LimitZone;
    [Key(15)] public int MyEventMonsterKillCnt;
    /// <summary>
    /// Nullable, so a snapshot can leave round data out altogether; a reader has to test it before
    /// touching the round state or the wins.
    /// </summary>
    [Key(16)] public RoundSyncAllInfo? RoundSyncAllInfo;
}

/// <summary>
/// Nested value, not a message: it does not derive from Protocol and travels only inside SyncAllA.
/// That is why its slots begin at 0.
/// </summary>
[MessagePackObject]
public sealed class RoundSyncAllInfo
{
    [Key(0)] public eRoundState RoundState;
    [Key(1)] public DateTime StateEndTime;
    /// <summary>
    /// Keyed by sbyte, the same type as WinTeam in RoundEnd, which carries a dictionary of the same
    /// shape. Totals are sent rather than increments, so applying the same message twice does no
    /// harm.
    /// </summary>
    [Key(2)] public Dictionary<sbyte, int>? TeamRoundWins;
}

[MessagePackObject]
public sealed class CheatQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public eBattleCheatType BattleCheatType;
    /// <summary>
    /// One int serves every cheat type, so its meaning can only be read together with
    /// BattleCheatType.
    /// </summary>
    [Key(3)] public int IValue;
    [Key(4)] public sbyte Slot;
}

/// <summary>
/// Has the same slots and types as CheatQ, so a field added to one half needs the same slot in the
/// other to keep them matching.
/// </summary>
[MessagePackObject]
public sealed class CheatA : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public eBattleCheatType BattleCheatType;
    [Key(3)] public int IValue;
    [Key(4)] public sbyte Slot;
}

[MessagePackObject]
public sealed class BattleMatch : Protocol
{
    /// <summary>
    /// Declared non-null, unlike most lists here, so code that builds this message must assign it,
    /// with an empty list if there are no heroes.
    /// </summary>
    [Key(1)] public List<HeroInfo> HeroInfos = null!;
    [Key(2)] public int BattleModeId;
    [Key(3)] public int StartCredit;
    [Key(4)] public int MapId;
    [Key(5)] public int MatchType;
    [Key(6)] public int EventContentsChangeID;
}

[MessagePackObject]
public sealed class LoadingEndA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public eLoadingGameState GameState;
    [Key(3)] public short ObserveHeroIndex;
}

[MessagePackObject]
public sealed class LoadingPercentQ : Protocol
{
    /// <summary>
    /// An sbyte ends at 127, which covers 0 to 100. There is no hero index here; the receiver has
    /// to know the sender by other means before it can fill HeroIndex in LoadingPercentA.
    /// </summary>
    [Key(1)] public sbyte Percent;
}

[MessagePackObject]
public sealed class LoadingPercentA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public sbyte Percent;
}

[MessagePackObject]
public sealed class BattleStart : Protocol
{
    /// <summary>
    /// The current server time travels with the deadline, so a receiver can work with the
    /// difference between the two instead of trusting its own clock. RoundReadyWait and RoundStart
    /// do the same.
    /// </summary>
    [Key(1)] public DateTime ServerTime;
    [Key(2)] public DateTime SupplyActiveTime;
}

[MessagePackObject]
public sealed class RoundReadyWait : Protocol
{
    [Key(1)] public DateTime ServerTime;
    [Key(2)] public DateTime ReadyEndTime;
}

/// <summary>
/// Names the hero, which RoundReadyQ cannot do because it has no fields. The index has to be added
/// by whoever turns one into the other.
/// </summary>
[MessagePackObject]
public sealed class RoundReady : Protocol
{
    [Key(1)] public short HeroIndex;
}

[MessagePackObject]
public sealed class RoundStart : Protocol
{
    [Key(1)] public DateTime ServerTime;
    [Key(2)] public DateTime RoundEndTime;
    [Key(3)] public DateTime SpecialSkillUseTime;
}

[MessagePackObject]
public sealed class RoundEnd : Protocol
{
    [Key(1)] public sbyte WinTeam;
    /// <summary>
    /// Holds the win counts for the teams, not just the change, so a receiver can replace its copy
    /// instead of adding one for WinTeam and drifting after a lost message.
    /// </summary>
    [Key(2)] public Dictionary<sbyte, int>? TeamRoundWins;
}

/// <summary>
/// Carries only a result, whereas BattleLeave carries only a hero index. The two are separate
/// message types even though both have a single field in slot 1.
/// </summary>
[MessagePackObject]
public sealed class BattleLeaveA : Protocol
{
    [Key(1)] public Result Result;
}

[MessagePackObject]
public sealed class BattleLeave : Protocol
{
    [Key(1)] public short HeroIndex;
}

[MessagePackObject]
public sealed class Disconnected : Protocol
{
    [Key(1)] public short HeroIndex;
}

[MessagePackObject]
public sealed class BattleEnd : Protocol
{
    [Key(1)] public sbyte WinTeam;
    /// <summary>
    /// A list beside WinTeam, so several winners can be named. It may be null, which a reader has
    /// to treat apart from an empty list.
    /// </summary>
    [Key(2)] public List<short>? WinHeroIndexs;
}

/// <summary>
/// Settlement of one battle for one player. The highest key is 63, so the array always has 64
/// slots, and unused rewards still travel as zero or nil. Related values are not adjacent: ExpAll
/// is in slot 34 but ExpFromAbility in slot 52. A new field should take slot 64, since renumbering
/// would shift values for the other end.
/// </summary>
[MessagePackObject]
public sealed class BattleReward : Protocol
{
    /// <summary>
    /// An sbyte, like KillCount and AllHeroCount below. MessagePack checks the range when reading,
    /// so a sent value above 127 makes decoding fail rather than wrap to a negative number.
    /// </summary>
    [Key(1)] public sbyte BattleRank;
    /// <summary>
    /// A long, while the GoldFrom fields that split gold by source are ints. Nothing in this class
    /// adds the parts up, so a new source of gold must be reflected in the totals by the code that
    /// fills the message.
    /// </summary>
    [Key(2)] public long GoldAll;
    [Key(3)] public long HeroGold;
    [Key(4)] public int Credit;
    [Key(5)] public int GoldFromCredit;
    [Key(6)] public sbyte KillCount;
    [Key(7)] public int GoldFromKill;
    [Key(8)] public Dictionary<int, int>? GoldFromAchieves;
    [Key(9)] public int GoldFromRank;
    [Key(10)] public sbyte AllHeroCount;
    [Key(11)] public int RirerEnergy;
    [Key(12)] public int MyRirerEnergy1;
    [Key(13)] public List<QuestDoValue>? QuestDoValues;
    [Key(14)] public Dictionary<int, int>? ChallengeDailyCnts;
    [Key(15)] public Dictionary<int, int>? ChallengeWeeklyCnts;
    [Key(16)] public int AddWinPoint;
    [Key(17)] public DateTime RirerEnergy1StackTime;
    /// <summary>
    /// Unsigned 16 bit, so the range is 0 to 65535. Code that computes the count by subtraction has
    /// to keep it from going below zero before casting.
    /// </summary>
    [Key(18)] public ushort RirerEnergy1StackCnt;
    [Key(19)] public int GoldFromBetting;
    [Key(20)] public int GoldFromBoostInsurance;
    [Key(21)] public short BattleStarEventScheduleId;
    [Key(22)] public int GoldFromBoostGold;
    [Key(23)] public long HeroFreeGold;
    [Key(24)] public DateTime BattleRewardGoldDate;
    [Key(25)] public int BattleRewardGold;
    [Key(26)] public int PeriodBoostBonusGold;
    [Key(27)] public int PeriodBoostBonusEnergy1;
    [Key(28)] public string? RoomCode;
    [Key(29)] public DateTime RirerEnergy1TeamStackTime;
    [Key(30)] public ushort RirerEnergy1TeamStackCnt;
    [Key(31)] public short MvpHeroIndex;
    [Key(32)] public int TeamBattleRewardGold;
    [Key(33)] public bool IsBattleSave;
    [Key(34)] public int ExpAll;
    [Key(35)] public Dictionary<int, int>? ExpFromAchieves;
    [Key(36)] public int ExpFromRank;
    [Key(37)] public int ExpFromKill;
    [Key(38)] public int ExpFromCredit;
    [Key(39)] public int BonusTpId;
    [Key(40)] public int BonusTpAmount;
    [Key(41)] public int SeasonQuestInfoCnt;
    [Key(42)] public int SeasonQuestThisBattleAddCnt;
    [Key(43)] public int GiveupSubWinPoint;
    /// <summary>
    /// Nullable, as are the other GoodsInfo rewards in this class, so a reader has to test each one
    /// before showing it.
    /// </summary>
    [Key(44)] public GoodsInfo? GMChallengeReward;
    [Key(45)] public LeagueTwoInfo? LeagueTwoInfo;
    [Key(46)] public int BattleRewardEnergy1;
    [Key(47)] public int AddRoyalRumblePoint;
    [Key(48)] public int GiveupSubRoyalRumblePoint;
    [Key(49)] public GoodsInfo? EventMonsterKillReward;
    [Key(50)] public GoodsInfo? EventInGameBoxBonus;
    [Key(51)] public GoodsInfo? EventRankReward;
    [Key(52)] public int ExpFromAbility;
    [Key(53)] public int RirerEnergyFromAbility;
    [Key(54)] public DateTime EventChangeLimitDate;
    [Key(55)] public GoodsInfo? ArenaReward;
    [Key(56)] public int GoldFromRoundWin;
    [Key(57)] public int ExpFromRoundWin;
    [Key(58)] public List<sbyte>? WinTeamHistorys;
    /// <summary>
    /// A length of time in seconds, unlike the DateTime fields above, so it starts to count from
    /// whatever moment the receiver picks, typically arrival.
    /// </summary>
    [Key(59)] public int ArenaReMatchWaitSec;
    [Key(60)] public int ArenaSingleRewardGold;
    [Key(61)] public int ArenaSingleRewardItemCnt;
    [Key(62)] public int ArenaTeamRewardGold;
    [Key(63)] public int ArenaTeamRewardItemCnt;

    /// <summary>
    /// Derived on each read from whether the history list exists, and left out of the payload. Null
    /// gives false, but an empty list gives true: a first arena match with no past winners still
    /// asks for a rematch if the list is sent as empty. To signal no rematch, the sender must leave
    /// WinTeamHistorys null.
    /// </summary>
    [IgnoreMember] public bool ReMatchAsk => WinTeamHistorys is not null;
}

[MessagePackObject]
public sealed class BattleEndObserver : Protocol
{
    [Key(1)] public sbyte WinTeam;
    /// <summary>
    /// Keyed by a short, and the unit repeats a hero index of its own, so a unit can be read
    /// without its key. Code that fills the dictionary has to keep the two in step.
    /// </summary>
    [Key(2)] public Dictionary<short, BattleEndObserverUnit>? Units;
}

[MessagePackObject]
public sealed class BattleEndObserverUnit
{
    [Key(0)] public short HeroIndex;
    [Key(1)] public sbyte Team;
    [Key(2)] public sbyte BattleRank;
    /// <summary>
    /// A short here, but an sbyte in BattleReward. Copying from this type to that one needs a cast,
    /// and an unchecked cast of 130 would give -126.
    /// </summary>
    [Key(3)] public short KillCount;
    [Key(4)] public short SpecialSkillUsedCnt;
}

[MessagePackObject]
public sealed class ReMatchAskQ : Protocol
{
    [Key(1)] public bool IsReMatch;
}

/// <summary>
/// Repeats the answer from ReMatchAskQ with the hero index placed in front, so IsReMatch moves from
/// slot 1 to slot 2.
/// </summary>
[MessagePackObject]
public sealed class ReMatchAsk : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public bool IsReMatch;
}

[MessagePackObject]
public sealed class EnterPlayerCnt : Protocol
{
    [Key(1)] public sbyte PlayerCnt;
    [Key(2)] public sbyte AllPlayerCnt;
}

[MessagePackObject]
public sealed class HeroSyncQ : Protocol
{
    /// <summary>
    /// A dictionary, so one message can report positions for several characters and holds at most
    /// one position for each.
    /// </summary>
    [Key(1)] public Dictionary<short, SyncInfoPos>? CharacterSyncInfos;
    [Key(2)] public List<short>? VisibleEnemyTargets;
}

/// <summary>
/// Batches hero and monster state in separate dictionaries because their value types differ. Each
/// collection is nullable, so an update can carry only the groups it needs.
/// </summary>
[MessagePackObject]
public sealed class HeroSyncAll : Protocol
{
    [Key(1)] public Dictionary<short, SyncInfoHero>? HeroSyncInfos;
    [Key(2)] public Dictionary<short, SyncInfoMonster>? MonsterSyncInfos;
    [Key(3)] public List<ExposeMiniMapInfo>? ExposeMiniMapInfos;
    [Key(4)] public bool IsAllHeroExposureTime;
    [Key(5)] public Dictionary<short, TeamHeroInfo>? TeamHeroInfos;
}

[MessagePackObject]
public sealed class HeroBStateQ : Protocol
{
    [Key(1)] public short CharacterIndex;
    /// <summary>
    /// Nullable on the way in but declared non-null in HeroBStateA, so the value has to be checked
    /// before it is copied across.
    /// </summary>
    [Key(2)] public SyncInfoBState? SyncInfoBState;
}

[MessagePackObject]
public sealed class HeroBStateA : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public SyncInfoBState SyncInfoBState = null!;
}

[MessagePackObject]
public sealed class ForceMoveQ : Protocol
{
    [Key(1)] public byte MoveType;
    [Key(2)] public short CharacterIndex;
    [Key(3)] public float PosX;
    [Key(4)] public float PosZ;
    [Key(5)] public float AngleY;
}

/// <summary>
/// Matches ForceMoveQ slot for slot. The position is given by X and Z plus a turn about Y, with no
/// height field.
/// </summary>
[MessagePackObject]
public sealed class ForceMoveA : Protocol
{
    [Key(1)] public byte MoveType;
    [Key(2)] public short CharacterIndex;
    [Key(3)] public float PosX;
    [Key(4)] public float PosZ;
    [Key(5)] public float AngleY;
}

[MessagePackObject]
public sealed class HeroAStateQ : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public short AnimationState;
    /// <summary>
    /// Stays nullable in HeroAStateA too, so an animation change can be sent without a position in
    /// either direction.
    /// </summary>
    [Key(3)] public SyncInfoPos? SyncInfoPos;
}

[MessagePackObject]
public sealed class HeroAStateA : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public short AnimationState;
    [Key(3)] public SyncInfoPos? SyncInfoPos;
}

[MessagePackObject]
public sealed class SyncForObserve : Protocol
{
    [Key(1)] public List<SyncForObserveUnit>? Units;
    /// <summary>
    /// Separate from the unit list, so details of a single observed hero can accompany the short
    /// status of many.
    /// </summary>
    [Key(2)] public HeroObserveInfo? HeroObserveInfo;
}

[MessagePackObject]
public sealed class SyncForObserveUnit
{
    [Key(0)] public short HeroIndex;
    [Key(1)] public float Hp;
    [Key(2)] public float HpMax;
    [Key(3)] public bool IsAbleSpecialSkillUse;
    [Key(4)] public float Stamina;
    [Key(5)] public float StaminaMax;
}

[MessagePackObject]
public sealed class DirectionMoveQ : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public SyncInfoPos? SyncInfoPos;
    [Key(3)] public float degree;
    [Key(4)] public float time;
    [Key(5)] public float distance;
    [Key(6)] public sbyte easyType;
    [Key(7)] public bool isMovePhyics;
}

/// <summary>
/// Same slots as DirectionMoveQ; the difference is that SyncInfoPos is declared non-null here, so a
/// missing position has to be dealt with before this message is built.
/// </summary>
[MessagePackObject]
public sealed class DirectionMoveA : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public SyncInfoPos SyncInfoPos = null!;
    [Key(3)] public float degree;
    [Key(4)] public float time;
    [Key(5)] public float distance;
    [Key(6)] public sbyte easyType;
    /// <summary>
    /// Only the slot number identifies a field on the wire, so the C# name can be changed without
    /// affecting the payload, whereas changing the key cannot.
    /// </summary>
    [Key(7)] public bool isMovePhyics;
}

[MessagePackObject]
public sealed class WarpMoveQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short StartIndex;
    [Key(3)] public short ArriveIndex;
    [Key(4)] public float PosX;
    [Key(5)] public float PosZ;
}

/// <summary>
/// HeroCurrentCredit occupies slot 4, which pushes PosX and PosZ to slots 5 and 6, while WarpMoveQ
/// has them in 4 and 5. The halves must not be decoded as one another.
/// </summary>
[MessagePackObject]
public sealed class WarpMoveA : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public short StartIndex;
    [Key(3)] public short ArriveIndex;
    [Key(4)] public int HeroCurrentCredit;
    [Key(5)] public float PosX;
    [Key(6)] public float PosZ;
}

[MessagePackObject]
public sealed class CharacterFallQ : Protocol
{
    [Key(1)] public short CharactrerIndex;
}

/// <summary>
/// Reports an attack with the indexes of the characters it touched. AttackDamageCircleQ and
/// AttackDamageRectQ repeat these six slots exactly and append the shape of the hit area, so a
/// change to the shared part belongs in all three.
/// </summary>
[MessagePackObject]
public sealed class AttackDamageQ : Protocol
{
    [Key(1)] public short AttackIndex;
    [Key(2)] public eAttackTryType AttackTryType;
    [Key(3)] public eAttackNum AttackNum;
    [Key(4)] public int HitReferenceId;
    [Key(5)] public List<short>? TargetIndexs;
    [Key(6)] public SyncInfoPos? AttackerSync;
}

[MessagePackObject]
public sealed class AttackDamageA : Protocol
{
    [Key(1)] public short AttackIndex;
    [Key(2)] public eAttackNum AttackNum;
    [Key(3)] public float AttackerStamina;
    [Key(4)] public int HitReferenceId;
    /// <summary>
    /// One entry for each target, since damage, remaining hp and result can differ between targets
    /// of the same swing. Declared non-null, so an attack that hits nobody is best sent with an
    /// empty list.
    /// </summary>
    [Key(5)] public List<AttackDamageTarget> AttackDamageTargets = null!;
    [Key(6)] public SyncInfoPos? AttackerSync;
    [Key(7)] public int AttackFeverPoint;
}

[MessagePackObject]
public sealed class AttackDamageTarget
{
    [Key(0)] public short TargetIndex;
    [Key(1)] public eAttackResultType AttackResultType;
    [Key(2)] public float Damage;
    [Key(3)] public float DefenderHp;
    [Key(4)] public float TargetHyperArmor;
    /// <summary>
    /// Slot 5 is skipped, so the serializer writes nil there: twelve fields fill an array of 13
    /// slots. Closing the gap by renumbering would shift the later values for any peer that still
    /// uses the old layout.
    /// </summary>
    [Key(6)] public float TargetStamina;
    [Key(7)] public eAttackCritical Critical;
    [Key(8)] public sbyte GearBuffStackCnt;
    [Key(9)] public bool ParriedAttack;
    [Key(10)] public float TargetSpecialSkillChargeTime;
    [Key(11)] public int TargetFeverPoint;
    [Key(12)] public float AdditionalDamage;

    /// <summary>
    /// Relies on the numeric order of eAttackResultType: values below AttackFail count as success,
    /// AttackFail and those above it do not. A new enum member therefore has to be placed on the
    /// correct side of AttackFail. Like the property below, it is recomputed from the received
    /// result and not sent.
    /// </summary>
    [IgnoreMember] public bool IsAttackSuccess => AttackResultType < eAttackResultType.AttackFail;

    [IgnoreMember]
    public bool IsAttackResultGuard => AttackResultType is eAttackResultType.Guard or eAttackResultType.ParryFailGuard;
}

/// <summary>
/// Describes a shrinking circle by its present and next centre and radius plus a start and end
/// time, which is enough for a receiver to work out positions in between without further messages.
/// Halfway through, a linear blend from radius 100 to 60 would give 80.
/// </summary>
[MessagePackObject]
public sealed class LimitZoneChange : Protocol
{
    [Key(1)] public float CenterX;
    [Key(2)] public float CenterZ;
    [Key(3)] public float Radius;
    [Key(4)] public float NextCenterX;
    [Key(5)] public float NextCenterZ;
    [Key(6)] public float NextRadius;
    [Key(7)] public DateTime StartTime;
    [Key(8)] public DateTime EndTime;
    [Key(9)] public float AlarmStartCount;
    [Key(10)] public byte ReductionDataStep;
    [Key(11)] public bool IsFinalStageStart;
}

[MessagePackObject]
public sealed class LimitZoneDamage : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public float Damage;
    /// <summary>
    /// Sent along with the damage, so a receiver can set the hp outright instead of subtracting and
    /// drifting from the server.
    /// </summary>
    [Key(3)] public float PlayerHp;
}

[MessagePackObject]
public sealed class AiControlCapture : Protocol
{
    /// <summary>
    /// Each captured character maps to exactly one other index, so one character cannot be assigned
    /// twice in the same message. Releases need no partner and are a simple list.
    /// </summary>
    [Key(1)] public Dictionary<short, short>? CaptureCharacterIndexs;
    [Key(2)] public List<short>? ReleaseCharacterIndexs;
    [Key(3)] public Dictionary<short, AiBotPlayItem>? AiBotPlayItems;
}

[MessagePackObject]
public sealed class AttackDamageCircleQ : Protocol
{
    [Key(1)] public short AttackIndex;
    [Key(2)] public eAttackTryType AttackTryType;
    [Key(3)] public eAttackNum AttackNum;
    [Key(4)] public int HitReferenceId;
    [Key(5)] public List<short>? TargetIndexs;
    [Key(6)] public SyncInfoPos? AttackerSync;
    [Key(7)] public float CenterX;
    [Key(8)] public float CenterZ;
    [Key(9)] public float Radius;
    /// <summary>
    /// Slots 9 and 10 hold a radius and an angle here but two side lengths in AttackDamageRectQ.
    /// All four are floats, so only the message type tells a sector from a rectangle.
    /// </summary>
    [Key(10)] public float Angle;
}

[MessagePackObject]
public sealed class AttackDamageRectQ : Protocol
{
    [Key(1)] public short AttackIndex;
    [Key(2)] public eAttackTryType AttackTryType;
    [Key(3)] public eAttackNum AttackNum;
    [Key(4)] public int HitReferenceId;
    [Key(5)] public List<short>? TargetIndexs;
    [Key(6)] public SyncInfoPos? AttackerSync;
    [Key(7)] public float CenterX;
    [Key(8)] public float CenterZ;
    /// <summary>
    /// Only centre and sizes are given for the rectangle; any rotation has to come from other data,
    /// such as the attacker's sync info.
    /// </summary>
    [Key(9)] public float SizeX;
    [Key(10)] public float SizeZ;
}

[MessagePackObject]
public sealed class ProjectileHitQ : Protocol
{
    [Key(1)] public List<short>? CharacterIndexs;
    [Key(2)] public short ProjectileIndex;
}

[MessagePackObject]
public sealed class ProjectileHitA : Protocol
{
    [Key(1)] public short ProjectileIndex;
    /// <summary>
    /// Tells the receiver whether the projectile is gone after this hit. When false, the same
    /// ProjectileIndex can turn up again in a later hit.
    /// </summary>
    [Key(2)] public bool RemoveProjectile;
    [Key(3)] public short UseCharacterIndex;
    [Key(4)] public List<ProjectileHitUnit>? ProjectileHitUnits;
    [Key(5)] public int HitReferenceId;
}

/// <summary>
/// Hit result for one character. It lacks the critical, parry and armor fields of
/// AttackDamageTarget, and its slots differ from that type, so the two cannot share handling code
/// by position.
/// </summary>
[MessagePackObject]
public sealed class ProjectileHitUnit
{
    [Key(0)] public short CharacterIndex;
    [Key(1)] public float Damage;
    [Key(2)] public float CurrentHp;
    [Key(3)] public eAttackResultType AttackResultType;
    [Key(4)] public float TargetStamina;
    [Key(5)] public sbyte GearBuffStackCnt;
}

[MessagePackObject]
public sealed class CharacterBuffAdd : Protocol
{
    /// <summary>
    /// Grouped by buff id so that a buff given to many characters is named once. Buff 7 landing on
    /// characters 3 and 5 while 4 resists gives 7 with the list 3, 5 here and 7 with the list 4 in
    /// the immune dictionary.
    /// </summary>
    [Key(1)] public Dictionary<int, List<short>> BuffId_CharacterIndexs = null!;
    [Key(2)] public Dictionary<int, List<short>> BuffId_ImmuneCharacterIndexs = null!;
}

[MessagePackObject]
public sealed class AreaBuffAdd : Protocol
{
    [Key(1)] public MapAreaBuffInfo AreaBuff = null!;
}

[MessagePackObject]
public sealed class DamageStackBuff : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public BuffInfo Buff = null!;
}

/// <summary>
/// Carries only the character index and no new numbers, so the updated stats have to be worked out
/// or fetched elsewhere by the receiver.
/// </summary>
[MessagePackObject]
public sealed class BuffStatUpdate : Protocol
{
    [Key(1)] public short CharacterIndex;
}

[MessagePackObject]
public sealed class BuffHp : Protocol
{
    [Key(1)] public List<ChangeHpInfo> ChangeHpInfos = null!;
}

/// <summary>
/// One hp change caused by something other than a direct hit message, with both the amount and the
/// hp that results. HpChangeType and UseCharacterIndex record the kind of change and the character
/// behind it.
/// </summary>
[MessagePackObject]
public sealed class ChangeHpInfo
{
    [Key(0)] public short Index;
    [Key(1)] public float ChangeHp;
    [Key(2)] public float CurrentHp;
    [Key(3)] public eHpChangeType HpChangeType;
    [Key(4)] public short UseCharacterIndex;

    /// <summary>
    /// With no parameterless constructor, MessagePack creates the object through this one and
    /// matches parameters to integer keys by position: hpChangeType, at position 3, receives slot
    /// 3. Parameter order must therefore follow the key order, and a new keyed field can be set
    /// through a new parameter at the matching place.
    /// </summary>
    public ChangeHpInfo(short index, float changeHp, float currentHp, eHpChangeType hpChangeType, short useCharacterIndex)
    {
        Index = index;
        ChangeHp = changeHp;
        CurrentHp = currentHp;
        HpChangeType = hpChangeType;
        UseCharacterIndex = useCharacterIndex;
    }
}

[MessagePackObject]
public sealed class KillReward : Protocol
{
    [Key(1)] public short DeadCharacterIndex;
    [Key(2)] public List<int>? OrbIndexs;
    [Key(3)] public int WantedCredit;
    [Key(4)] public short AttackCharacterIndex;
    [Key(5)] public int Credit;
    [Key(6)] public List<AbilityPlayerKillCurValue>? AbilityPlayerKillCurValues;
}

[MessagePackObject]
public sealed class BattleAchievementGet : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public int BattleAchievementId;
}

[MessagePackObject]
public sealed class DeadCharacter : Protocol
{
    [Key(1)] public short DeadCharacterIndex;
    [Key(2)] public short KillCharacterIndex;
    [Key(3)] public eHpChangeType HpChangeType;
    [Key(4)] public float PosX;
    [Key(5)] public float PosZ;
    [Key(6)] public float AngleY;
    /// <summary>
    /// A plain list, so an entry can be addressed only by its position. JarOfSoulsGetQ names the
    /// dead hero and a position, which makes the order of this list significant.
    /// </summary>
    [Key(7)] public List<GoodsInfo>? JarOfSouls;
    [Key(8)] public byte AliveHeroCnt;
    [Key(9)] public int AddDeathMatchScore;
    /// <summary>
    /// Sits beside AddDeathMatchScore, so the message holds both the gain and the standing by team.
    /// SyncAllA carries a dictionary of the same shape for players who join from a snapshot.
    /// </summary>
    [Key(10)] public Dictionary<sbyte, int>? TeamDeathMatchScores;
    [Key(11)] public int DeadHeroCredit;
    [Key(12)] public int DataCharactorId;
    [Key(13)] public List<AniHeroDeathReward>? AniHeroDeathRewards;
}

[MessagePackObject]
public sealed class AniHeroDeathReward
{
    [Key(0)] public short RewardHeroIndex;
    [Key(1)] public int AbilityType;
    [Key(2)] public int DeathCnt;
    [Key(3)] public float _Value;
    [Key(4)] public float _CurValue;

    /// <summary>
    /// Gives a clearer name to _Value without sending it twice, as MaxHp does for _CurValue. With
    /// _Value 50 and _CurValue 1050, AddMaxHp is 50 and MaxHp 1050. Neither looks at AbilityType,
    /// so the caller has to know that the ability concerns hp.
    /// </summary>
    [IgnoreMember] public float AddMaxHp => _Value;
    [IgnoreMember] public float MaxHp => _CurValue;
}

/// <summary>
/// Similar to KillReward but laid out differently: slot 2 is a character id here and a list of orbs
/// there. It also names the attacker's team.
/// </summary>
[MessagePackObject]
public sealed class KillTeamReward : Protocol
{
    [Key(1)] public short DeadCharacterIndex;
    [Key(2)] public int DeadCharacterId;
    [Key(3)] public short AttackCharacterIndex;
    [Key(4)] public sbyte AttackTeam;
    [Key(5)] public List<int>? OrbIndexs;
    [Key(6)] public int Credit;
}

[MessagePackObject]
public sealed class GearLvChange : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public short GearLv;
    /// <summary>
    /// The full stats travel with the new level, so the receiver replaces them rather than deriving
    /// them from the level.
    /// </summary>
    [Key(3)] public HeroStat HeroStat = null!;
}

[MessagePackObject]
public sealed class GearBuffStackCntAdd : Protocol
{
    [Key(1)] public short DoCharacterIndex;
    [Key(2)] public int ConditionEffectId;
    [Key(3)] public Dictionary<short, int>? GearBuffStackCnts;
    [Key(4)] public Dictionary<short, BuffInfo>? GearBuffs;
}

/// <summary>
/// Restores a hero with sync state, stats, credit and gear level together, so the receiver need not
/// combine old values with new ones. GroggyAwake sends only the first two of these with the index.
/// </summary>
[MessagePackObject]
public sealed class Rebirth : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public SyncInfoHero SyncInfo = null!;
    [Key(3)] public HeroStat HeroStat = null!;
    [Key(4)] public int HeroCredit;
    [Key(5)] public short GearLv;
}

[MessagePackObject]
public sealed class GroggyAwakeQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short AwakeHeroIndex;
}

[MessagePackObject]
public sealed class GroggyAwake : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public SyncInfoHero SyncInfo = null!;
    [Key(3)] public HeroStat HeroStat = null!;
}

[MessagePackObject]
public sealed class BonusTpGet : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public int BonusTpEquipId;
    [Key(3)] public int BonusTpEquipAmount;
}

[MessagePackObject]
public sealed class SeasonQuestAddCnt : Protocol
{
    [Key(1)] public int AddCnt;
    [Key(2)] public int ThisBattleAddCnt;
    [Key(3)] public int SeasonQuestInfoCnt;
}

[MessagePackObject]
public sealed class FeverItemGet : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public byte FeverItemType;
    [Key(3)] public int ReferenceId;
}

[MessagePackObject]
public sealed class FeverHitReference : Protocol
{
    /// <summary>
    /// This class declares no slot 1, so its own fields start at 2. Slot numbers, not declaration
    /// order, decide the layout, and the gap has to stay for both ends to agree.
    /// </summary>
    [Key(2)] public short HeroIndex;
    [Key(3)] public float HeroPosX;
    [Key(4)] public float HeroPosZ;
    [Key(5)] public List<FeverHitReferenceUnit>? HitReferenceUnits;
    [Key(6)] public int HitReferenceId;
}

[MessagePackObject]
public sealed class FeverHitReferenceUnit
{
    [Key(0)] public short CharacterIndex;
    [Key(1)] public float Damage;
    [Key(2)] public float CurrentHp;
    [Key(3)] public eAttackResultType AttackResultType;
}

[MessagePackObject]
public sealed class FeverCommon : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public int FeverType;
}

[MessagePackObject]
public sealed class SpecialSkillUseQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public SyncInfoSpecialSkill? InfoSpecialSkill;
}

/// <summary>
/// Returns the skill info in slot 4, while SpecialSkillFireA has it in slot 2. CharacterBuffs is in
/// slot 3 in both, which makes the two easy to mix up when editing.
/// </summary>
[MessagePackObject]
public sealed class SpecialSkillUseA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public float HeroSpecialSkillChargeTime;
    [Key(3)] public List<CharacterBuffInfo>? CharacterBuffs;
    [Key(4)] public SyncInfoSpecialSkill InfoSpecialSkill = null!;
}

[MessagePackObject]
public sealed class SpecialSkillFireQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public SyncInfoSpecialSkill? InfoSpecialSkill;
}

[MessagePackObject]
public sealed class SpecialSkillFireA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public SyncInfoSpecialSkill InfoSpecialSkill = null!;
    [Key(3)] public List<CharacterBuffInfo>? CharacterBuffs;
    /// <summary>
    /// This list and the next two are nullable, so one reply type can serve skills that create
    /// obstacles, projectiles or auras as well as skills that create none of them.
    /// </summary>
    [Key(4)] public List<MapObstacleInfo>? Obstacles;
    [Key(5)] public List<ProjectileInfo>? Projectiles;
    [Key(6)] public Dictionary<short, AuraInfo>? HeroAuras;
}

[MessagePackObject]
public sealed class SpecialSkillTargetQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short TargetCharacterIndex;
}

[MessagePackObject]
public sealed class SpecialSkillTargetA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public short TargetCharacterIndex;
}

[MessagePackObject]
public sealed class SpecialSkillBuffQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public List<int>? ConditionEffectIds;
    [Key(3)] public List<short>? BuffCharacterIndexs;
}

[MessagePackObject]
public sealed class SpecialSkillBuffA : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public List<_SpecialSkillBuff>? BuffInfos;
}

/// <summary>
/// Outcome of one condition effect: the affected characters with their buffs, and those that were
/// immune. It groups by effect first, so a skill with two effects yields two entries in BuffInfos.
/// </summary>
[MessagePackObject]
public sealed class _SpecialSkillBuff
{
    [Key(0)] public int ConditionEffectId;
    [Key(1)] public Dictionary<short, BuffInfo>? CharacterBuffs;
    [Key(2)] public List<short>? ImmuneCharacters;
}

[MessagePackObject]
public sealed class SpecialSkillBuffCircleQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public List<int>? ConditionEffectIds;
    [Key(3)] public List<short>? BuffCharacterIndexs;
    [Key(4)] public float CenterX;
    [Key(5)] public float CenterZ;
    [Key(6)] public float Radius;
    [Key(7)] public float Angle;
    /// <summary>
    /// In slot 8 here and in SpecialSkillBuffRectQ alike, because each shape uses four floats in
    /// slots 4 to 7. The first three slots match SpecialSkillBuffQ.
    /// </summary>
    [Key(8)] public float CharacterAngleY;
}

[MessagePackObject]
public sealed class SpecialSkillBuffRectQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public List<int>? ConditionEffectIds;
    [Key(3)] public List<short>? BuffCharacterIndexs;
    [Key(4)] public float CenterX;
    [Key(5)] public float CenterZ;
    [Key(6)] public float SizeX;
    [Key(7)] public float SizeZ;
    [Key(8)] public float CharacterAngleY;
}

[MessagePackObject]
public sealed class CharacterBuffInfo
{
    [Key(0)] public short CharacterIndex;
    [Key(1)] public BuffInfo BuffInfo = null!;
}

[MessagePackObject]
public sealed class ChestItemListQ : Protocol
{
    [Key(1)] public short ChestIndex;
}

[MessagePackObject]
public sealed class ChestItemListA : Protocol
{
    [Key(1)] public short ChestIndex;
    /// <summary>
    /// The list and its elements are both nullable, so a reader has to check twice. Chest items are
    /// addressed by position in ChestItemTakeQInfo, so dropping null elements would shift the
    /// positions that follow.
    /// </summary>
    [Key(2)] public List<ChestItem?>? ChestItems;
    [Key(3)] public int BonusTpEquipId;
    [Key(4)] public int BonusTpEquipAmount;
    [Key(5)] public GoodsInfo? EventInGameBoxBonus;
}

[MessagePackObject]
public sealed class ChestItemTakeQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short ChestIndex;
    [Key(3)] public List<ChestItemTakeQInfo>? ChestItemTakes;
}

[MessagePackObject]
public sealed class ChestItemTakeQInfo
{
    [Key(0)] public sbyte ChestItemPos;
    [Key(1)] public sbyte PlayItemSlot;
}

[MessagePackObject]
public sealed class ChestItemTakeA : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short ChestIndex;
    /// <summary>
    /// Each entry has its own Result, so one reply can accept some items and refuse others. There
    /// is no overall result for the request.
    /// </summary>
    [Key(3)] public List<ChestItemTakeAInfo>? ChestItemTakes;
    [Key(4)] public int HeroCurrentCredit;
}

[MessagePackObject]
public sealed class ChestItemTakeAInfo
{
    [Key(0)] public sbyte ChestItemPos;
    [Key(1)] public sbyte PlayItemSlot;
    [Key(2)] public Result Result;
    [Key(3)] public ChestItem? ChestItem;
}

[MessagePackObject]
public sealed class OrbTakeQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public int OrbId;
}

[MessagePackObject]
public sealed class OrbTakeA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public int OrbId;
    [Key(3)] public float CurValue;
    /// <summary>
    /// An outcome type of its own instead of Result, so code that handles results in a general way
    /// will not pick this one up.
    /// </summary>
    [Key(4)] public eOrbTakeResult orbTakeResult;
}

[MessagePackObject]
public sealed class PlayItemUseQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public SyncInfoPlayItem? InfoPlayItem;
}

[MessagePackObject]
public sealed class PlayItemUseA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public SyncInfoPlayItem? InfoPlayItem;
    [Key(3)] public List<short>? TargetCharacterIndexs;
}

[MessagePackObject]
public sealed class PlayItemTakeQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short Index;
    [Key(3)] public sbyte PlayItemSlot;
}

[MessagePackObject]
public sealed class PlayItemTakeA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public sbyte PlayItemSlot;
    [Key(3)] public int PlayItemIndex;
    /// <summary>
    /// Nullable, so a take that leaves nothing on the ground can omit it. When set, it describes an
    /// item dropped by the same action.
    /// </summary>
    [Key(4)] public MapPlayItemInfo? DropPlayItemInfo;
}

[MessagePackObject]
public sealed class PlayItemSlotInfo : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public List<int>? PlayItemSlotIndexs;
}

[MessagePackObject]
public sealed class RelicGetQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short RelicInfoIndex;
}

[MessagePackObject]
public sealed class RelicGetA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public short RelicInfoIndex;
    [Key(3)] public sbyte Lv;
    [Key(4)] public DateTime ActiveTime;
    [Key(5)] public List<BuffInfo>? MeBuffs;
    [Key(6)] public List<int>? OrbIndexs;
}

[MessagePackObject]
public sealed class CreditDrop : Protocol
{
    [Key(1)] public short DropHeroIndex;
    [Key(2)] public int HeroDropCredit;
    [Key(3)] public int HeroCurrentCredit;
    /// <summary>
    /// Describes each dropped pile separately, while HeroDropCredit gives one amount and
    /// HeroCurrentCredit the hero's balance. Splitting a drop of 100 into four piles of 25 would
    /// give four entries here.
    /// </summary>
    [Key(4)] public List<MapServerCreditInfo> DropCreditInfos = null!;
    [Key(5)] public eDropCreditType DropCreditType;
}

[MessagePackObject]
public sealed class CreditGetQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short CreditIndex;
}

[MessagePackObject]
public sealed class CreditGetA : Protocol
{
    /// <summary>
    /// Comes first, and the remaining fields are plain numbers that cannot be null. A zero in
    /// AddCredit therefore does not tell a refusal from an empty pick-up; only Result does.
    /// </summary>
    [Key(1)] public Result Result;
    [Key(2)] public short GetHeroIndex;
    [Key(3)] public short CreditIndex;
    [Key(4)] public int AddCredit;
    [Key(5)] public int HeroCurrentCredit;
}

[MessagePackObject]
public sealed class CreditShopItemListQ : Protocol
{
    [Key(1)] public short CreditShopIndex;
}

[MessagePackObject]
public sealed class CreditShopItemListA : Protocol
{
    [Key(1)] public short CreditShopIndex;
    [Key(2)] public List<int>? ShopProductIds;
}

[MessagePackObject]
public sealed class CreditShopBuyQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short CreditShopIndex;
    [Key(3)] public int CreditShopProductId;
    [Key(4)] public sbyte CreditShopPos;
    [Key(5)] public sbyte PlayItemSlot;
}

/// <summary>
/// Echoes the purchase and adds the hero's balance, skill charge and hit points as full values, so
/// a receiver can overwrite its state. Result is in slot 7, after the credit, and has to be read
/// before the rest is applied. TeamCreditShopBuyA uses the same idea with one slot fewer.
/// </summary>
[MessagePackObject]
public sealed class CreditShopBuyA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public short CreditShopIndex;
    [Key(3)] public int CreditShopProductId;
    [Key(4)] public sbyte CreditShopPos;
    [Key(5)] public sbyte PlayItemSlot;
    [Key(6)] public int HeroCurrentCredit;
    [Key(7)] public Result Result;
    [Key(8)] public float HeroSpecialSkillChargeTime;
    [Key(9)] public float HeroHitPoint;
    [Key(10)] public float HeroHitPointMax;
}

[MessagePackObject]
public sealed class TeamCreditShopBuyQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public int TeamCreditShopId;
    [Key(3)] public sbyte PlayItemSlot;
}

[MessagePackObject]
public sealed class TeamCreditShopBuyA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public int TeamCreditShopId;
    [Key(3)] public sbyte PlayItemSlot;
    [Key(4)] public int HeroCurrentCredit;
    [Key(5)] public Result Result;
    [Key(6)] public float HeroSpecialSkillChargeTime;
    [Key(7)] public float HeroHitPoint;
    [Key(8)] public float HeroHitPointMax;
}

[MessagePackObject]
public sealed class OrbDeviceTakeQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short OrbDeviceIndex;
}

[MessagePackObject]
public sealed class OrbDeviceTakeA : Protocol
{
    [Key(1)] public short HeroIndex;
    /// <summary>
    /// Sends the device's whole info rather than its index alone, so the receiver can replace its
    /// copy. CreditDeviceTakeA does likewise, but has no Result.
    /// </summary>
    [Key(2)] public MapOrbDeviceInfo OrbDeviceInfo = null!;
    [Key(3)] public Result OrbDeviceTakeResult;
}

[MessagePackObject]
public sealed class CreditDeviceTakeQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short CreditDeviceIndex;
}

[MessagePackObject]
public sealed class CreditDeviceTakeA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public MapCreditDeviceInfo CreditDeviceInfo = null!;
    [Key(3)] public int HeroCredit;
    [Key(4)] public int AddCredit;
}

[MessagePackObject]
public sealed class JarOfSoulsGetQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short DeadHeroIndex;
    [Key(3)] public int JarOfSoulsPos;
    [Key(4)] public sbyte PlayItemSlot;
}

[MessagePackObject]
public sealed class JarOfSoulsGetA : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short DeadHeroIndex;
    [Key(3)] public int JarOfSoulsPos;
    [Key(4)] public sbyte PlayItemSlot;
    [Key(5)] public Result Result;
    /// <summary>
    /// Nullable, so a refused attempt can be answered with the Result and no goods.
    /// </summary>
    [Key(6)] public GoodsInfo? GetGoodsInfo;
}

[MessagePackObject]
public sealed class ObstacleAdd : Protocol
{
    [Key(1)] public List<MapObstacleInfo> Obstacles = null!;
}

[MessagePackObject]
public sealed class ObstacleHitQ : Protocol
{
    [Key(1)] public short ObstacleIndex;
    [Key(2)] public short CharactrerIndex;
    [Key(3)] public int HitReferenceId;
}

[MessagePackObject]
public sealed class ObstacleHitA : Protocol
{
    [Key(1)] public short ObstacleIndex;
    [Key(2)] public short CharactrerIndex;
    /// <summary>
    /// The obstacle's life is sent along with the damage, so the receiver can set it directly, even
    /// if it missed an earlier hit.
    /// </summary>
    [Key(3)] public int ObstacleLife;
    [Key(4)] public int Damage;
}

[MessagePackObject]
public sealed class ObstacleTrappedQ : Protocol
{
    [Key(1)] public short ObstacleIndex;
    [Key(2)] public short CharactrerIndex;
}

[MessagePackObject]
public sealed class ObstacleTrappedA : Protocol
{
    [Key(1)] public short ObstacleIndex;
    [Key(2)] public short CharactrerIndex;
    /// <summary>
    /// Lets the trap be reported as triggered even though the character was not affected.
    /// </summary>
    [Key(3)] public bool Immune;
}

[MessagePackObject]
public sealed class SummonAreaQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short SummonAreaIndex;
    [Key(3)] public List<InfoPos>? ExpectPoss;
}

[MessagePackObject]
public sealed class SummonAreaA : Protocol
{
    [Key(1)] public short SummonAreaIndex;
    [Key(2)] public DateTime ActiveTime;
    [Key(3)] public List<MonsterInfo>? MonsterInfos;
    [Key(4)] public int SummonAreaId;
}

[MessagePackObject]
public sealed class SummonMonster : Protocol
{
    [Key(1)] public MonsterInfo MonsterInfo = null!;
}

[MessagePackObject]
public sealed class FinalStagePassBuyQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
}

[MessagePackObject]
public sealed class FinalStagePassBuyA : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public int PassCredit;
    [Key(3)] public int HeroCurrentCredit;
}

[MessagePackObject]
public sealed class FinalStageStateQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short GateIndex;
    [Key(3)] public bool Open;
}

[MessagePackObject]
public sealed class FinalStageStateA : Protocol
{
    /// <summary>
    /// In slot 1 here but slot 2 in FinalStageStateQ, since this half does not repeat the hero.
    /// Open moves from slot 3 to slot 2 in the same way.
    /// </summary>
    [Key(1)] public short GateIndex;
    [Key(2)] public bool Open;
}

[MessagePackObject]
public sealed class WantedInfo : Protocol
{
    /// <summary>
    /// The times below are absolute instants, not durations, so a late delivery does not stretch
    /// the wanted period. They have to be compared with server time, not with an unadjusted local
    /// clock.
    /// </summary>
    [Key(1)] public short WantedHeroIndex;
    [Key(2)] public int WantedCredit;
    [Key(3)] public DateTime WantedStartTime;
    [Key(4)] public DateTime WantedEndTime;
    [Key(5)] public DateTime WantedHero_ExposeTime;
    [Key(6)] public DateTime WantedEnd_AlarmTime;
    [Key(7)] public sbyte HeroKillCount;
}

[MessagePackObject]
public sealed class BreakableObjectTakeQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short BreakableObjectIndex;
}

[MessagePackObject]
public sealed class BreakableObjectTakeA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public short BreakableObjectIndex;
    [Key(3)] public int AddCredit;
    [Key(4)] public int HeroCurrentCredit;
}

[MessagePackObject]
public sealed class SupplyAlarm : Protocol
{
    [Key(1)] public DateTime SupplyActiveTime;
}

/// <summary>
/// Opens the supplies named by index until the expiry time. SupplyAlarm gives the active time,
/// SupplyStartGetQ and SupplyCancelGetQ begin and abandon a pick-up, and SupplyGet reports who
/// obtained which supply and its effects.
/// </summary>
[MessagePackObject]
public sealed class SupplyActive : Protocol
{
    [Key(1)] public List<short> SupplyIndexs = null!;
    [Key(2)] public DateTime SupplyExpireTime;
}

[MessagePackObject]
public sealed class SupplyStartGetQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short SupplyIndex;
}

[MessagePackObject]
public sealed class SupplyStartGetA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public short SupplyIndex;
}

[MessagePackObject]
public sealed class SupplyCancelGetQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short SupplyIndex;
}

[MessagePackObject]
public sealed class SupplyCancelGetA : Protocol
{
    [Key(1)] public short SupplyIndex;
}

[MessagePackObject]
public sealed class SupplyGet : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public short SupplyIndex;
    [Key(3)] public int SupplySkillId;
    /// <summary>
    /// Like the collections after it, this is nullable, so a supply sends only the effects it has.
    /// A reader has to test each one instead of assuming a fixed set for each skill.
    /// </summary>
    [Key(4)] public Dictionary<short, BuffInfo>? HeroBuffs;
    [Key(5)] public Dictionary<short, sbyte>? RemovePlayItemSlots;
    [Key(6)] public Dictionary<short, float>? HeroSpecialSkillChargeTimes;
    [Key(7)] public List<HeroGearLvChange>? HeroGearLvChanges;
    [Key(8)] public List<int>? MeLvUpPlayItemSlotIndexs;
    [Key(9)] public List<int>? OrbIndexs;
    [Key(10)] public List<MapServerCreditInfo>? DropCreditInfos;
}

/// <summary>
/// Holds the same three values as the GearLvChange message, but numbered from 0 because it is
/// nested: HeroStat is in slot 2 here and slot 3 there.
/// </summary>
[MessagePackObject]
public sealed class HeroGearLvChange
{
    [Key(0)] public short HeroIndex;
    [Key(1)] public short GearLv;
    [Key(2)] public HeroStat HeroStat = null!;
}

[MessagePackObject]
public sealed class SupplyNextActiveTime : Protocol
{
    [Key(1)] public DateTime NextActiveTime;
}

[MessagePackObject]
public sealed class ZoneChange : Protocol
{
    /// <summary>
    /// Zones that come into view need their full content, while those that go out need only an
    /// index. Either list may be null.
    /// </summary>
    [Key(1)] public List<BattleZoneInfo>? InBattleZoneInfos;
    [Key(2)] public List<short>? OutBattleZoneIndexs;
}

[MessagePackObject]
public sealed class ZoneHeroIn : Protocol
{
    [Key(1)] public short ZoneIndex;
    [Key(2)] public HeroInfoZone HeroInfoZone = null!;
}

[MessagePackObject]
public sealed class ZoneMonsterIn : Protocol
{
    [Key(1)] public short ZoneIndex;
    [Key(2)] public MonsterInfoZone MonsterInfoZone = null!;
}

[MessagePackObject]
public sealed class ZoneCharacterOut : Protocol
{
    /// <summary>
    /// Serves for both ZoneHeroIn and ZoneMonsterIn, with no field to say which kind is leaving.
    /// The index alone has to identify the character, so heroes and monsters must not share a
    /// number.
    /// </summary>
    [Key(1)] public short CharacterIndex;
}

[MessagePackObject]
public sealed class ZoneProjectileIn : Protocol
{
    [Key(1)] public short ZoneIndex;
    [Key(2)] public ProjectileInfo ProjectileInfo = null!;
}

[MessagePackObject]
public sealed class ZoneProjectileOut : Protocol
{
    [Key(1)] public short ProjectileIndex;
}

[MessagePackObject]
public sealed class ObserveHeroQ : Protocol
{
    [Key(1)] public short ObserveHeroIndex;
}

[MessagePackObject]
public sealed class ObserveHeroA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public short ObserveHeroIndex;
    /// <summary>
    /// Nullable, so an answer that fails can leave the hero's state out; Result should be tested
    /// first.
    /// </summary>
    [Key(3)] public SyncInfoHero? SyncInfoHero;
}

[MessagePackObject]
public sealed class ObstructGateCreateQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short ObstructGateIndex;
}

[MessagePackObject]
public sealed class ObstructGateCreateA : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public MapObstructGateInfo ObstructGateInfo = null!;
}

[MessagePackObject]
public sealed class ObstructGateHitQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short ObstructGateIndex;
    [Key(3)] public int HitReferenceId;
}

[MessagePackObject]
public sealed class ObstructGateHitA : Protocol
{
    [Key(1)] public short CharacterIndex;
    /// <summary>
    /// The whole gate info is sent again after a hit, in the same slot as in ObstructGateCreateA,
    /// so the receiver can replace its copy in either case.
    /// </summary>
    [Key(2)] public MapObstructGateInfo ObstructGateInfo = null!;
    [Key(3)] public int Damage;
}

[MessagePackObject]
public sealed class EmoticonQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short Emoticon;
}

[MessagePackObject]
public sealed class EmoticonA : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short Emoticon;
}

[MessagePackObject]
public sealed class PinQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public float MapPosX;
    [Key(3)] public float MapPosZ;
    [Key(4)] public byte PinType;
}

/// <summary>
/// Matches PinQ slot for slot, so the hero, map position and pin type pass through unchanged in
/// layout. Any new pin detail needs the same slot in both.
/// </summary>
[MessagePackObject]
public sealed class PinA : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public float MapPosX;
    [Key(3)] public float MapPosZ;
    [Key(4)] public byte PinType;
}

[MessagePackObject]
public sealed class BattleNotice : Protocol
{
    [Key(1)] public eBattleNoticeType BattleNoticeType;
}

/// <summary>
/// The messages from here on have no fields: their type is the whole content. Each still needs the
/// attribute so that MessagePack accepts it as an object.
/// </summary>
[MessagePackObject]
public sealed class CheckPing : Protocol;

[MessagePackObject]
public sealed class CheckPong : Protocol;

[MessagePackObject]
public sealed class DuplicateUser : Protocol;

[MessagePackObject]
public sealed class Pong : Protocol;

[MessagePackObject]
public sealed class LoadingEndQ : Protocol;

[MessagePackObject]
public sealed class RoundReadyQ : Protocol;

/// <summary>
/// Holds no hero index, so the receiver has to work out who is leaving from the connection or
/// session before it can fill HeroIndex in BattleLeave.
/// </summary>
[MessagePackObject]
public sealed class BattleLeaveQ : Protocol;

[MessagePackObject]
public sealed class ReMatchBattle : Protocol;

[MessagePackObject]
public sealed class ActionDetectedTimeOutQ : Protocol;
