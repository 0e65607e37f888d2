/*
 * Holds the tuning constants of the game as one MessagePack object, with no logic or checks of its
 * own. Each value is stored as a map entry whose key is the exact, case-sensitive property name,
 * so renaming a property cuts it off from data already written, while reordering the properties
 * changes nothing. Arrays and strings start out empty rather than null, but a stored nil still
 * replaces them with null. The setters are public, so whoever holds the instance can change it for
 * everyone who shares it.
 */
using MessagePack;

namespace Brimzel.Design;

/// <summary>The constants that tune the game, stored by name.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class FactorREF
{
    // Fighting. Distances are metres and times seconds, here and below.
    public float TargetDecisionDistance { get; set; }
    public float ComboInitializeTime { get; set; }
    public float ComboInitializeNonTargetTime { get; set; }
    public int InitialGearIndex { get; set; }
    /// <summary>
    /// An array because armour comes in several pieces, while the weapon above is a single number.
    /// The enum eBasicEquipment also lists starting items, but those are compiled in and these are
    /// data, so a change to one does not reach the other.
    /// </summary>
    public int[] InitialArmorIndex { get; set; } = [];
    public float SnareExpireTime { get; set; }
    public float GuardbreakDownDuration { get; set; }
    public float GuardForceMoveTime { get; set; }
    public float GuardForceMoveDistance { get; set; }

    // Things on a map.
    public int MaxGearLevelup { get; set; }
    public int[] CreditAmountValue { get; set; } = [];
    public float RelicOpenTime { get; set; }
    public float SupplyOpenTime { get; set; }
    public int MaxSpecialSkillCount { get; set; }
    public float PlayitemFieldDuration { get; set; }

    // The energy that opens boxes, and the energy that enters battles.
    public int MaxRirerEnergyFromUser { get; set; }
    public int RequireRirerEnergy { get; set; }
    public int MaxRirerSpecialenergyFromUser { get; set; }
    public int RequireRirerSpecialenergy { get; set; }
    public int MaxEnergySave { get; set; }
    /// <summary>
    /// Amount and period form one rate and have to be changed together. For example, 2 per 600
    /// seconds gives the same average as 1 per 300, but in larger, rarer steps. Both are whole
    /// numbers, and MessagePack refuses to read a stored fraction such as 0.5 into an int.
    /// </summary>
    public int RegainEnergyPerUnitTime { get; set; }
    public int RegainEnergyUnitTime { get; set; }
    public int MaxEnergySaveTeamMode { get; set; }
    /// <summary>
    /// Team mode keeps its own cap, amount and period, so a change to the three normal values above
    /// does not carry over to it.
    /// </summary>
    public int RegainEnergyPerUnitTimeTeamMode { get; set; }
    public int RegainEnergyUnitTimeTeamMode { get; set; }
    public int TimeRirerOpenRewardid { get; set; }
    public float TpJackpotNormalBonusrate { get; set; }
    public float TpJackpotSpecialBonusrate { get; set; }

    // Health.
    public int IngameLimitMaxHp { get; set; }
    public int IngameHpSeperator { get; set; }

    // Bots, and the rules of a battle.
    public string DivisionBonus1Textkey { get; set; } = "";
    /// <summary>
    /// The three text keys are separate properties, not an array, so a fourth bonus needs a new
    /// property as well as new data.
    /// </summary>
    public string DivisionBonus2Textkey { get; set; } = "";
    public string DivisionBonus3Textkey { get; set; } = "";
    public float AiDestinationSearchRange { get; set; }
    public float AiTargetSearchRange { get; set; }
    public int ChallengeWeeklyRewardCondition { get; set; }
    public int[] InitialPiconIndex { get; set; } = [];
    public int FinalStagePassCost { get; set; }
    public float HeroBackAttackAngle { get; set; }
    public float MonsterBackAttackAngle { get; set; }
    public float BackAttackDamageRate { get; set; }
    public float CreditDropDurationsec { get; set; }
    /// <summary>
    /// The spelling of this name is also the key in the stored data, so it can change only together
    /// with that data.
    /// </summary>
    public float ParryDownMoveDistacne { get; set; }
    public float ParryDownMoveTime { get; set; }
    public float ParryDownDuration { get; set; }

    // Sprites for a player whose icon or frame has no row.
    public string DefaultPicon { get; set; } = "";
    /// <summary>
    /// Holds a name, unlike InitialPiconIndex, which holds numbers; the two cannot stand in for
    /// each other.
    /// </summary>
    public string DefaultPiconframe { get; set; } = "";

    // Drones and matchmaking.
    public int CommonDroneUseProductid { get; set; }
    /// <summary>
    /// The grades Common, Deluxe and Luxury of eDroneType have a product each, and None has none. A
    /// new grade would need a property of its own here.
    /// </summary>
    public int DeluxeDroneUseProductid { get; set; }
    public int LuxuryDroneUseProductid { get; set; }
    public int MatchWaitSecMake { get; set; }
    public int[] MatchWaitSecInitialShow { get; set; } = [];
    public int[] MatchWaitSecIncreaseShow { get; set; } = [];
    public int AiReferenceNodeDuplication { get; set; }
    public float AiReferenceSearchWaittime { get; set; }

    // Caps in battle. The speeds are normal, combat and guarding.
    public float WaittimeConditionStackInitialization { get; set; }
    public float WaittimeHyperarmorInitialization { get; set; }
    /// <summary>
    /// A cap on the value in battle, not to be confused with CharacterCriticalchanceMax, which only
    /// sets the length of a bar on the screens. Raising one leaves the other as it was, so a raised
    /// cap can outgrow its bar.
    /// </summary>
    public float CriticalChanceMax { get; set; }
    public float CriticalDamagerateMax { get; set; }
    /// <summary>
    /// Read by position: 0 is normal, 1 combat and 2 guarding. The array is empty until data fills
    /// it, and indexing it before then throws.
    /// </summary>
    public float[] SpeedMax { get; set; } = [];

    // The full length of each stat bar on the screens.
    public float CharacterStaminaMax { get; set; }
    /// <summary>
    /// Scales the display only: with a maximum of 200, a stat of 100 fills half the bar. The value
    /// has to be above zero for such a share to mean anything.
    /// </summary>
    public float CharacterDamageMax { get; set; }
    public float CharacterHitpointMax { get; set; }
    public float CharacterWeightMax { get; set; }
    public float CharacterStabilityMax { get; set; }
    public float CharacterVisivilityMax { get; set; }
    public float CharacterFastposturerecoveryMax { get; set; }
    public float CharacterCriticalchanceMax { get; set; }
    public float CharacterCriticaldamageMax { get; set; }
    public float CharacterExpertnessMax { get; set; }
    public float CharacterCriticalresistMax { get; set; }
    public float CharacterDamageeffectresistMax { get; set; }
    public float CharacterDamageeffectrecoveryMax { get; set; }
    public float CharacterConditionrecoveryMax { get; set; }
    public float CharacterToughnessMax { get; set; }
    public float CharacterGuardrangeMax { get; set; }

    // Practice, the profile and chat. The flood limit is seconds, messages within them, seconds locked.
    public float GetChargetimerateByHit { get; set; }
    public int MonsterPracticeCount { get; set; }
    public int NicknameChangeCost { get; set; }
    public int CountryChangeCost { get; set; }
    /// <summary>
    /// Read by position. For example, 5, 3, 10 stands for a window of 5 seconds, 3 messages and a
    /// lock of 10 seconds.
    /// </summary>
    public int[] ChatSendingWaitingtime { get; set; } = [];
    public int ChatByteLimit { get; set; }
    public int ChatChannelChangeWaitingtime { get; set; }
    public int DroneBatteryAlarmCount { get; set; }
    public int MaintutorialLaststep { get; set; }

    // Footprints: bands of health, with one more duration and colour than thresholds.
    public float[] FootMarkDivHp { get; set; } = [];
    /// <summary>
    /// The thresholds cut health into bands, so two thresholds make three bands and call for three
    /// durations. Adding a threshold means adding an entry here and in each of the three colour
    /// arrays.
    /// </summary>
    public float[] FootMarkDuration { get; set; } = [];
    /// <summary>
    /// The colour of band i is made from entry i of the red, green and blue arrays, so the three
    /// must stay equal in length and order. Nothing here enforces that.
    /// </summary>
    public byte[] FootMarkColorR { get; set; } = [];
    public byte[] FootMarkColorG { get; set; } = [];
    public byte[] FootMarkColorB { get; set; } = [];

    // Prices, and what reward videos give.
    public int SpecialRirerIndex { get; set; }
    public int ChangeChallengeCost { get; set; }
    /// <summary>
    /// As a byte this can hold 0 to 255. A larger stored number, such as 300, is not cut down to
    /// fit but makes the read of the whole object fail.
    /// </summary>
    public byte AdDroneMaxViewCount { get; set; }
    public byte AdDroneRewardAmount { get; set; }
    public byte AdRirerMaxViewCount { get; set; }
    public byte AdRirerRewardAmount { get; set; }
    public byte AdNormalEnergyLimitCount { get; set; }
    public byte AdNormalEnergyLimitAmount { get; set; }
    public byte AdNormalEnergyLimitCondition { get; set; }
    public byte AdNormalEnergyLimitCountTeamMode { get; set; }
    public byte AdNormalEnergyLimitAmountTeamMode { get; set; }
    public byte AdNormalEnergyLimitConditionTeamMode { get; set; }

    // Tutorials, each a bit from 1 to 31 in the mask of finished ones.
    public byte FirstgameTutorialStep { get; set; }
    /// <summary>
    /// Numbers must differ between tutorials: two that shared a bit would count as finished
    /// together. The byte type admits values up to 255, so the limit of 31 has to be kept in the
    /// data.
    /// </summary>
    public byte EventTutorialDrone { get; set; }
    public byte EventTutorialOpening { get; set; }
    public byte EventTutorialBattle { get; set; }
    public byte EventTutorialCharacter { get; set; }
    public byte EventTutorialProfile { get; set; }
    public byte EventTutorialFreerirer { get; set; }
    public byte EventTutorialAncienttemple { get; set; }
    public byte EventTutorialOverfield { get; set; }
    public byte EventTutorialWbz { get; set; }
    public byte EventTutorialOrc { get; set; }
    public byte EventTutorialPrison { get; set; }
    public int[] EventTutorialWeaponGift { get; set; } = [];

    // The free products of the shop.
    public int ShopFree1Productid { get; set; }
    public byte ShopFree1Hourtime { get; set; }
    public int ShopFree2Productid { get; set; }
    public byte ShopFree2Hourtime { get; set; }

    // Battles played before a feature opens.
    public byte ContentsOpenWeekendbrimzelmode { get; set; }
    /// <summary>
    /// Being a byte, this can ask for at most 255 battles; 0 asks for none.
    /// </summary>
    public byte ContentsOpenDrone { get; set; }
    public byte ContentsOpenLeague { get; set; }
    public byte ContentsOpenNormalmodePopup { get; set; }

    // The lobby, mail and friends. A purchase is gems, then amount.
    public byte BattlestareventBattlepassImpossibletime { get; set; }
    public int DailyBattleresultGoldLimit { get; set; }
    public byte MailStoragePeriod { get; set; }
    public string CommunityUrl { get; set; } = "";
    public int LoadingGuideItem { get; set; }
    public int[] ChallengedailyCompleteRewardid { get; set; } = [];
    public int MyFriendlistLimit { get; set; }
    public int FriendRequestLimit { get; set; }
    public int FriendRecommendLimit { get; set; }
    public int FriendLogindayCheckLimit { get; set; }
    public int DailyChallengeBeginner { get; set; }
    /// <summary>
    /// Entry 0 is the price in gems and entry 1 the energy gained, so 50, 10 would sell 10 energy
    /// for 50 gems. Swapping them still loads without an error.
    /// </summary>
    public int[] NormalEnergyPurchase { get; set; } = [];
    public float GameinviteWaittime { get; set; }
    /// <summary>
    /// Has the same order as NormalEnergyPurchase, but is priced on its own.
    /// </summary>
    public int[] NormalEnergyPurchaseTeamMode { get; set; } = [];
    public int EquipcolorPurchasePrice { get; set; }

    // Team battles.
    public int TeamDeathmatchRuleRetireScore { get; set; }
    public int[] TeamDeathmatchRuleRetireScoreBonus1 { get; set; } = [];
    public int[] TeamDeathmatchRuleRetireScoreBonus2 { get; set; } = [];
    public int[] TeamDeathmatchRuleRetireScoreBonus3 { get; set; } = [];
    public int TeamchatPaperingTime { get; set; }
    public int TeamRebirthImmortalConditionEffectId { get; set; }

    // Exchanges, gifts, quests and the abilities that need more than their own values.
    public int XCoinExchangingCost { get; set; }
    public float ArmorAbilityType25HpCondition { get; set; }
    public int DailyBattleresultGoldLimitTeamMode { get; set; }
    public int TutorialTeammodeOpen { get; set; }
    public int FriendGiftSendlimit { get; set; }
    public int FriendGiftReceivelimit { get; set; }
    public int ProductAdBatteryId { get; set; }
    public float[] SeasonquestBoFrog { get; set; } = [];
    public float[] SeasonquestMonsterPiece { get; set; } = [];
    public float[] ArmorAbilityType26Conditions { get; set; } = [];
    public float SeasonquestSkipIncreaserate { get; set; }

    // Fever, and reviving a team mate.
    public float FeverPointRateBeguarded { get; set; }
    public float FeverPointRateGuard { get; set; }
    public int FeverPointMax { get; set; }
    public float TeamBattleroyalGroggyAwakeTime { get; set; }
    public float TeamBattleroyalGroggyAwakeWaitTime { get; set; }

    // Leagues.
    public int BattleclashAvailableLeague { get; set; }
    public int PromotionBattleCount { get; set; }
    /// <summary>
    /// A plain int, so the compiler does not tie it to a league enum. The numbers of eLeague and
    /// eLeagueType differ: 2 is Junior1 in the first and Senior in the second. Check which one the
    /// reader uses before editing the value.
    /// </summary>
    public int InactiveDemotionLowLeague { get; set; }

    // Gifts, awakening and the arena.
    public int AllUserGiftEventDroneIndex { get; set; }
    public int DailyBattleresultEnergyLimit { get; set; }
    public int[] ArmorAbility55NoncombatBuff { get; set; } = [];
    /// <summary>
    /// Modules, gems and gold have an array each, and nothing here keeps the three equal in length.
    /// An index that is valid in one can therefore be out of range in another.
    /// </summary>
    public int[] AwakeningAbilityChangeCostModule { get; set; } = [];
    public int[] AwakeningAbilityChangeCostGem { get; set; } = [];
    public int[] AwakeningAbilityChangeCostGold { get; set; } = [];
    public int[] ArenaRewardLimitSingle { get; set; } = [];
    /// <summary>
    /// Separate from the single arena's limits, so both arrays need editing when a limit is to
    /// change for the two kinds of arena.
    /// </summary>
    public int[] ArenaRewardLimitTeam { get; set; } = [];
    public int ArenaRematchCount { get; set; }
    public int[] ArenaShopRefresh { get; set; } = [];
}
