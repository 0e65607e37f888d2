using MessagePack;
using TolvanGame;

namespace Server;

/// <summary>All that is stored of one player. Members are stored by name: add freely, rename never.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class AccountRecord
{
    public bool IsRobot;
    public Access Access = new();
    public PlayerInfo Info = new();
    public PlayerAddInfo AddInfo = new();
    public DateTime LastSeen;

    /// <summary>The day to which all daily counters belong.</summary>
    public DateTime Day;

    /// <summary>Days from which the clock has gone back, until it reaches them again.</summary>
    public List<DateTime> DaysAhead = [];

    /// <summary>On how many days the account was opened.</summary>
    public int DaysPlayed;

    public LapsedRecords Lapsed = new();

    // Belongings
    public HeroEquipInfo? Hero;
    public List<EquipInfo> Equipment = [];
    public List<SkinInfo> Skins = [];
    public List<ArmorSoulInfo> Souls = [];
    public List<DroneInfo> Drones = [];
    public List<PIconInfo> Icons = [];
    public List<PIconFrameInfo> Frames = [];
    public List<short> Emoticons = [];
    public List<InvenItemInfo> Items = [];
    public List<BoostInfo> Boosts = [];
    public List<PeriodBoostInfo> PeriodBoosts = [];
    public List<PeriodPackageInfo> Packages = [];
    public List<MailInfo> Mails = [];

    /// <summary>The last number given to a mail or a package.</summary>
    public long Serial;

    // Shop and boxes
    public ProductListRes Shop = new();
    public RirerState Boxes = new();
    public List<ADInfo> Adverts = [];
    public GachaMileageInfo Mileage = new();
    public IapInfo Spending = new();
    public Dictionary<int, int> Purchases = [];
    public List<string> ReceiptDigests = [];
    public List<int> Coupons = [];

    // Progress
    public List<QuestInfo> Quests = [];
    public List<ChallengeDailyInfo> Challenges = [];
    public bool HasChallengePrize;
    public SeasonQuestInfo SeasonQuest = new();
    public List<MissionModeInfo> Missions = [];
    public List<MissionModeFinishGroupInfo> MissionGroups = [];
    public List<AchieveInfo> Achievements = [];
    public List<GearAchieveInfo> WeaponRecords = [];
    public LeagueTwoInfo League = new();
    public List<RankingRecord> Rankings = [];
    public PlayerArenaInfo Arena = new();

    /// <summary>A player is in one battle at a time, so this is enough to book none of them twice.</summary>
    public long LastBookedBattle;

    /// <summary>Of that battle; duellists may play several games in one.</summary>
    public int LastBookedGame;

    public List<OpenEntry> OpenEntries = [];

    // Events
    public BattleStarEventInfo Pass = new();
    public MonthlyCheckEventInfo MonthlyCheck = new();
    public RouletteInfo Roulette = new();
    public GachaBoardInfo CardBoard = new();
    public EventMarbleInfo DiceBoard = new();
    public WeekendBZInfo Weekend = new();
    public DateTime WeekendStart;
    public EventChangeGetInGameBoxBonusInfo BoxBonusEvent = new();
    public EventChangeProductBuyBonusInfo PurchaseBonusEvent = new();
    public EventChangeRankRewardInfo RankEvent = new();
    public EventChangeMonsterKillRewardInfo MonsterEvent = new();

    // Friends, each with the time at which it began.
    public Dictionary<long, DateTime> Friends = [];
    public Dictionary<long, DateTime> Asks = [];
    public List<long> GiftsSent = [];
    public int GiftsReceived;

    [IgnoreMember] public long Id => Info.PlayerId;

    public bool IsWithdrawn(DateTime now) => Access.WithdrawnAt <= now;

    public EquipInfo? FindEquipment(int id) => Equipment.Find(item => item.Id == id);
}

/// <summary>The ways into an account. Passes, identities and the device are kept only as digests.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class Access
{
    public List<string> Passes = [];
    public Dictionary<AccountType, string> Identities = [];
    public string Device = "";

    /// <summary>Selects the one session; 0 before the first sign-in.</summary>
    public uint SessionHash;

    /// <summary>The version that was accepted, by kind of term.</summary>
    public Dictionary<int, int> Terms = [];

    /// <summary>When a withdrawal takes effect.</summary>
    public DateTime? WithdrawnAt;
}

/// <summary>A player's part in one ranking season.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class RankingRecord
{
    public int SeasonId;
    public RankingTwoInfo Info = new();

    /// <summary>When the points last changed; of two equal players the earlier ranks first.</summary>
    public DateTime SetTime;

    public bool IsRewarded;
}
