using MessagePack;

namespace Tolvan;

/// <summary>A hero as it enters a battle.</summary>
[MessagePackObject]
public sealed class HeroInfo
{
    [Key(0)] public long PlayerId;
    [Key(1)] public PlayerIconInfo PlayerIconInfo = null!;
    [Key(2)] public sbyte Team;

    /// <summary>Heroes and monsters share one range of character indexes, in which those above 999 are monsters.</summary>
    [Key(3)] public short HeroIndex;

    /// <summary>Lives on as the battle character's own sync record.</summary>
    [Key(4)] public SyncInfoHero SyncInfo = null!;

    [Key(5)] public HeroStat HeroStat = null!;
    [Key(6)] public int HeroId;
    [Key(7)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(8)] public int SelDroneId;

    /// <summary>The stake level in the weekend mode, 0 to 3.</summary>
    [Key(9)] public sbyte BettingType;

    [Key(10)] public short SelEmoticonId;
    [Key(11)] public short StartPosition;
    [Key(12)] public List<SkinSimpleInfo>? SkinInfos;

    /// <summary>The equipment of the bonus card that the player chose; 0 for none.</summary>
    [Key(13)] public int SelectedBonusTpId;

    [Key(14)] public int SelectedBonusTpAmount;
    [Key(15)] public PlayerArenaInfo? PlayerArenaInfo;
}

/// <summary>A hero's stats as the server computed them from hero, gear and abilities.</summary>
[MessagePackObject]
public sealed class HeroStat
{
    [Key(0)] public float Weight;
    [Key(1)] public float StaminaMax;

    /// <summary>The range of sight.</summary>
    [Key(2)] public float Visibility;

    [Key(3)] public float Damage;
    [Key(4)] public float CriticalChance;
    [Key(5)] public float CriticalDamageRate;
    [Key(6)] public float GuardRange;
    [Key(7)] public float HitPointMax;
}

/// <summary>A hero's running score.</summary>
[MessagePackObject]
public sealed class HeroBattleInfo
{
    [Key(0)] public short KillCntAll;
    [Key(1)] public short KillCntAfterRebirth;
    [Key(2)] public short DeathCnt;
    [Key(3)] public int DeathMatchScore;
    [Key(4)] public int BonusTpId;
    [Key(5)] public int BonusTpAmount;
}

/// <summary>The private state of the player's own hero, restored after a reconnect.</summary>
[MessagePackObject]
public sealed class HeroInfoExtra
{
    public const sbyte FreePassBit = 1;
    public const sbyte CreditPassBit = 2;

    [Key(0)] public int Credit;

    /// <summary>A bit for each of the two passes to the final stage.</summary>
    [Key(1)] public sbyte FinalStagePass;

    /// <summary>By the condition type of the stacking effect.</summary>
    [Key(2)] public Dictionary<byte, GearBuffStackInfo>? GearBuffStackInfos;

    /// <summary>The play item in the dash slot and the two item slots; below 1 for none.</summary>
    [Key(3)] public List<int>? SlotPlayItemIndexs;

    /// <summary>From when each type of play item can be used again.</summary>
    [Key(4)] public Dictionary<int, DateTime>? PlayItemCoolTimes;

    [Key(5)] public List<int>? CompleteBattleAchieves;
    [Key(6)] public DateTime SpecialSkillUseTime;
    [Key(7)] public int SeasonQuestInfoCnt;
    [Key(8)] public int SeasonQuestThisBattleAddCnt;
    [Key(9)] public int FeverPoint;
    [Key(10)] public List<int>? SoldOutTeamCreditShopIds;

    [IgnoreMember] public bool IsFinalStageFreePass => (FinalStagePass & FreePassBit) != 0;
    [IgnoreMember] public bool IsFinalStageCreditPass => (FinalStagePass & CreditPassBit) != 0;
}

/// <summary>A hero that lies dead when a player reconnects.</summary>
[MessagePackObject]
public sealed class DeadHeroInfo
{
    [Key(0)] public short HeroIndex;
    [Key(1)] public float PosX;
    [Key(2)] public float PosZ;
    [Key(3)] public float AngleY;
    [Key(4)] public eHpChangeType HpChangeType;
    [Key(5)] public short KillCharacterIndex;

    /// <summary>The goods left where it died.</summary>
    [Key(6)] public List<GoodsInfo>? JarOfSouls;

    [Key(7)] public DateTime RebirthTime;
}

/// <summary>What team mates see of a hero wherever it is.</summary>
[MessagePackObject]
public sealed class TeamHeroInfo
{
    [Key(0)] public bool IsAbleSpecialSkillUse;
    [Key(1)] public float Hp;
    [Key(2)] public float HpMax;
}

/// <summary>A hero whose place the minimap gives away.</summary>
[MessagePackObject]
public sealed class ExposeMiniMapInfo : IComparable<ExposeMiniMapInfo>
{
    [Key(0)] public short HeroIndex;
    [Key(1)] public float PosX;
    [Key(2)] public float PosZ;

    public int CompareTo(ExposeMiniMapInfo? other) => other is null ? 1 : HeroIndex.CompareTo(other.HeroIndex);
}

/// <summary>The private counters that a spectator sees of the followed hero.</summary>
[MessagePackObject]
public sealed class HeroObserveInfo
{
    [Key(0)] public short HeroIndex;
    [Key(1)] public int Credit;
    [Key(2)] public DateTime SpecialSkillUseTime;
    [Key(3)] public float SpecialSkillChargeTime;
    [Key(4)] public List<HeroObservePlayItem>? PlayItems;
}

/// <summary>A play-item slot as a spectator sees it.</summary>
[MessagePackObject]
public sealed class HeroObservePlayItem
{
    [Key(0)] public int PlayItemId;
    [Key(1)] public DateTime AbleTime;
}

/// <summary>A bot's two play items with the ends of their cool-downs, handed on with the control of the bot.</summary>
[MessagePackObject]
public sealed class AiBotPlayItem
{
    [Key(0)] public int PlayItemIndex1;
    [Key(1)] public DateTime PlayItemCoolTime1;
    [Key(2)] public int PlayItemIndex2;
    [Key(3)] public DateTime PlayItemCoolTime2;
}
