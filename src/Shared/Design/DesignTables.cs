/*
 * Creates one empty instance of each client table and gives it its identity. The constructor finds
 * the table properties by reflection, and Adopt hands each table this set, the property's name and
 * the group from its attribute. From name and group the table later forms its file path, and
 * through the set it reaches the other tables. Rows arrive only afterwards, when a table is given
 * its bytes. A new table therefore needs just a property with an initializer and a group
 * attribute, put at the place where it should load.
 */
using System.Reflection;
using Brimzel.Design;

namespace Shared;

/// <summary>One set of all the tables that the client knows, each empty until it is given its file.</summary>
/// <remarks>The tables are declared in the order in which their groups load them.</remarks>
public class DesignTables
{
    /// <summary>
    /// Property initializers, those of a subclass included, run before this body, so the tables
    /// exist when Adopt reads them. A table that a subclass assigned only in its own constructor
    /// body would still be null here, and joining it would throw.
    /// </summary>
    public DesignTables()
    {
        // GetType() gives the runtime type, so public table properties of a subclass are taken in
        // as well. The type filter passes over All, which is still null at this point. Reflection
        // promises no order for GetProperties, hence the sort by metadata token, which follows the
        // order of declaration within a class. The spread runs the whole query at once, so every
        // table has joined before the constructor ends.
        All = [.. GetType().GetProperties()
            .Where(property => property.PropertyType.IsSubclassOf(typeof(DesignTable)))
            .OrderBy(property => property.MetadataToken)
            .Select(Adopt)];
    }

    /// <summary>
    /// Keeps the declaration order, which is the load order within a group. Moving a property below
    /// moves its table here too.
    /// </summary>
    public IReadOnlyList<DesignTable> All { get; }

    /// <summary>The global constants.</summary>
    public FactorREF Factors => FactorREF.data;

    /// <summary>
    /// The property name becomes the table's name and the last part of its path: this one reads
    /// DesignData/Armor. Renaming a property thus asks for another file, even though the code still
    /// compiles.
    /// </summary>
    [Common] public ArmorData Armor { get; } = new();
    [Common] public ArmorBrandData ArmorBrand { get; } = new();
    [Common] public BattleAchievementData BattleAchievement { get; } = new();
    [Common] public CharacterData Character { get; } = new();
    [Common] public ConditionEffectData ConditionEffect { get; } = new();
    [Common] public DroneData Drone { get; } = new();
    [Common] public DroneAbilityData DroneAbility { get; } = new();
    [Common] public DroneAbilityGroupData DroneAbilityGroup { get; } = new();
    [Common] public EquipmentData Equipment { get; } = new();
    [Common] public EquipmentSetAbilityData EquipmentSetAbility { get; } = new();
    /// <summary>
    /// Factors above reads its data from this property: inside this class the bare name FactorREF
    /// means the property, not the type of that name. The constants therefore belong to this set
    /// and come from this table's file.
    /// </summary>
    [Common] public FactorREFData FactorREF { get; } = new();
    [Common] public BattleModeData BattleMode { get; } = new();
    [Common] public GearData Gear { get; } = new();
    [Common] public HitReferenceData HitReference { get; } = new();
    [Common] public MapData Map { get; } = new();
    [Common] public PlayerIconData PlayerIcon { get; } = new();
    [Common] public PlayerIconFrameData PlayerIconFrame { get; } = new();
    [Common] public PlayHintData PlayHint { get; } = new();
    [Common] public SkillData Skill { get; } = new();
    [Common] public SkillSetData SkillSet { get; } = new();
    [Common] public SoundData Sound { get; } = new();
    [Common] public TrainingConstantsData TrainingConstants { get; } = new();
    [Common] public TrainingCourseData TrainingCourse { get; } = new();
    [Common] public WeightAlterationData WeightAlteration { get; } = new();
    [Common] public PlayItemData PlayItem { get; } = new();
    [Common] public SupplySkillData SupplySkill { get; } = new();
    [Common] public QuestData Quest { get; } = new();
    [Common] public EmoticonData Emoticon { get; } = new();
    [Common] public LeagueTwoData LeagueTwo { get; } = new();
    [Common] public SkinData Skin { get; } = new();
    [Common] public SkinSetData SkinSet { get; } = new();
    [Common] public ArmorSoulsData ArmorSouls { get; } = new();
    [Common] public GameModeChallengeScheduleData GameModeChallengeSchedule { get; } = new();
    [Common] public UserLevelData UserLevel { get; } = new();
    [Common] public BattleStarEventScheduleData BattleStarEventSchedule { get; } = new();
    [Common] public BattleStarEventRewardData BattleStarEventReward { get; } = new();
    [Common] public SeasonQuestData SeasonQuest { get; } = new();
    [Common] public SeasonQuestScheduleData SeasonQuestSchedule { get; } = new();
    [Common] public RirerData Rirer { get; } = new();
    [Common] public ProductListData ProductList { get; } = new();
    [Common] public PopupProductData PopupProduct { get; } = new();
    [Common] public GoodsExchangeData GoodsExchange { get; } = new();
    [Common] public VipGradeData VipGrade { get; } = new();
    [Common] public RewardData Reward { get; } = new();
    [Common] public RankingTwoScheduleData RankingTwoSchedule { get; } = new();
    [Common] public EventContentsChangeData EventContentsChange { get; } = new();
    /// <summary>
    /// Loading the Common group alone fills this schedule but leaves GachaBoardReward empty, since
    /// that table is in Lobby. MarbleSchedule and RankingTwoSchedule are parted from their reward
    /// tables in the same way.
    /// </summary>
    [Common] public GachaBoardScheduleData GachaBoardSchedule { get; } = new();
    [Common] public EventCoinData EventCoin { get; } = new();
    [Common] public MarbleScheduleData MarbleSchedule { get; } = new();
    [Common] public AwakeningAbilityData AwakeningAbility { get; } = new();
    [Common] public GearCostumeData GearCostume { get; } = new();
    [Common] public ProductDailyConditionData ProductDailyCondition { get; } = new();

    [Lobby] public ChallengeDailyData ChallengeDaily { get; } = new();
    [Lobby] public ChallengeWeeklyData ChallengeWeekly { get; } = new();
    [Lobby] public ChallengeWeeklyScheduleData ChallengeWeeklySchedule { get; } = new();
    [Lobby] public ChatMacroData ChatMacro { get; } = new();
    [Lobby] public EquipmentColorData EquipmentColor { get; } = new();
    [Lobby] public RirerContentsData RirerContents { get; } = new();
    [Lobby] public RewardGroupData RewardGroup { get; } = new();
    [Lobby] public SeasonData Season { get; } = new();
    [Lobby] public SeasonLevelData SeasonLevel { get; } = new();
    [Lobby] public WeekendBRIMZELData WeekendBRIMZEL { get; } = new();
    [Lobby] public MissionModeData MissionMode { get; } = new();
    [Lobby] public MissionModeFinishGroupData MissionModeFinishGroup { get; } = new();
    [Lobby] public BoostData Boost { get; } = new();
    [Lobby] public PeriodPackageListData PeriodPackageList { get; } = new();
    [Lobby] public ChannelListData ChannelList { get; } = new();
    /// <summary>
    /// In another group than UserLevel, which is Common, so code that needs both must wait for both
    /// groups.
    /// </summary>
    [Lobby] public UserLevelExpReferenceData UserLevelExpReference { get; } = new();
    [Lobby] public CurseChatData CurseChat { get; } = new();
    [Lobby] public CurseNameData CurseName { get; } = new();
    [Lobby] public MonthlyCheckEventData MonthlyCheckEvent { get; } = new();
    [Lobby] public ProductDailyRenewCostData ProductDailyRenewCost { get; } = new();
    [Lobby] public CheckInRewardData CheckInReward { get; } = new();
    [Lobby] public RouletteRewardData RouletteReward { get; } = new();
    [Lobby] public SpecialRouletteRewardData SpecialRouletteReward { get; } = new();
    [Lobby] public SpecialRouletteScheduleData SpecialRouletteSchedule { get; } = new();
    [Lobby] public RankingTwoPlayRewardData RankingTwoPlayReward { get; } = new();
    [Lobby] public RankingTwoRewardData RankingTwoReward { get; } = new();
    [Lobby] public GachaMileageData GachaMileage { get; } = new();
    [Lobby] public SelectableRewardData SelectableReward { get; } = new();
    [Lobby] public BannerData Banner { get; } = new();
    [Lobby] public GachaBoardRewardData GachaBoardReward { get; } = new();
    [Lobby] public PersonalCheckInData PersonalCheckIn { get; } = new();
    [Lobby] public MarbleBoardBlockData MarbleBoardBlock { get; } = new();
    [Lobby] public MarbleCycleRewardData MarbleCycleReward { get; } = new();
    [Lobby] public MarbleDiceData MarbleDice { get; } = new();
    [Lobby] public AwakeningData Awakening { get; } = new();
    [Lobby] public ArenaArmorSetData ArenaArmorSet { get; } = new();
    [Lobby] public ArenaProductData ArenaProduct { get; } = new();

    [GameRoom] public BreakableObjectData BreakableObject { get; } = new();
    /// <summary>
    /// The name is taken from the property and not from the type, so the path is
    /// DesignData/CreditShopData, with a single "Data" at its end.
    /// </summary>
    [GameRoom] public CreditShopDataData CreditShopData { get; } = new();
    [GameRoom] public DungeonComponentData DungeonComponent { get; } = new();
    [GameRoom] public ChestData Chest { get; } = new();
    [GameRoom] public OrbData Orb { get; } = new();
    [GameRoom] public RelicData Relic { get; } = new();
    [GameRoom] public SummonAreaData SummonArea { get; } = new();
    [GameRoom] public SummonAreaTriggerData SummonAreaTrigger { get; } = new();
    [GameRoom] public AiCharacterBehaviorData AiCharacterBehavior { get; } = new();
    [GameRoom] public TeamCreditShopData TeamCreditShop { get; } = new();
    [GameRoom] public ProjectileData Projectile { get; } = new();
    [GameRoom] public FeverItemSelectData FeverItemSelect { get; } = new();

    DesignTable Adopt(PropertyInfo property)
    {
        // The getter returns the same instance at each call, so the table joined here is the one
        // that callers get later. A property that built a new table at each read would lose its
        // name, group and set.
        var table = (DesignTable)property.GetValue(this)!;
        // The lookup by the abstract base finds whichever of the three attributes is present. With
        // none, the group is null and the path begins with ServerData instead of DesignData. Two
        // different ones on a property would compile, but the lookup would throw
        // AmbiguousMatchException while the set is being built.
        table.Join(this, property.Name, property.GetCustomAttribute<GroupAttribute>()?.Group);
        return table;
    }

    /// <summary>
    /// These attributes are private to this class, so a subclass cannot mark its own properties
    /// with them. The tables it adds get a null group and hence a ServerData path.
    /// </summary>
    [AttributeUsage(AttributeTargets.Property)]
    abstract class GroupAttribute(eDesigDataType group) : Attribute
    {
        public eDesigDataType Group => group;
    }

    sealed class CommonAttribute() : GroupAttribute(eDesigDataType.Common);

    sealed class LobbyAttribute() : GroupAttribute(eDesigDataType.Lobby);

    sealed class GameRoomAttribute() : GroupAttribute(eDesigDataType.GameRoom);
}
