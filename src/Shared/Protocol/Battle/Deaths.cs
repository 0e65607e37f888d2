using MessagePack;
using Tolvan;

namespace TolvanBattle;

/// <summary>A character has died.</summary>
[MessagePackObject]
public sealed class DeadCharacter : Protocol
{
    [Key(1)] public short DeadCharacterIndex;
    [Key(2)] public short KillCharacterIndex;
    [Key(3)] public eHpChangeType HpChangeType;
    [Key(4)] public float PosX;
    [Key(5)] public float PosZ;
    [Key(6)] public float AngleY;

    /// <summary>The goods that a dead hero leaves behind.</summary>
    [Key(7)] public List<GoodsInfo>? JarOfSouls;

    [Key(8)] public byte AliveHeroCnt;
    [Key(9)] public int AddDeathMatchScore;
    [Key(10)] public Dictionary<sbyte, int>? TeamDeathMatchScores;
    [Key(11)] public int DeadHeroCredit;

    /// <summary>When a monster killed, its row in the character table.</summary>
    [Key(12)] public int DataCharactorId;

    [Key(13)] public List<AniHeroDeathReward>? AniHeroDeathRewards;
}

/// <summary>What a death has added to the ability of a hero who lives on.</summary>
[MessagePackObject]
public sealed class AniHeroDeathReward
{
    [Key(0)] public short RewardHeroIndex;
    [Key(1)] public int AbilityType;
    [Key(2)] public int DeathCnt;
    [Key(3)] public float _Value;
    [Key(4)] public float _CurValue;

    [IgnoreMember] public float AddMaxHp => _Value;
    [IgnoreMember] public float MaxHp => _CurValue;
}

/// <summary>What a kill earns the killer.</summary>
[MessagePackObject]
public sealed class KillReward : Protocol
{
    [Key(1)] public short DeadCharacterIndex;
    [Key(2)] public List<int>? OrbIndexs;

    /// <summary>The bounty, if the dead hero was wanted.</summary>
    [Key(3)] public int WantedCredit;

    [Key(4)] public short AttackCharacterIndex;
    [Key(5)] public int Credit;
    [Key(6)] public List<AbilityPlayerKillCurValue>? AbilityPlayerKillCurValues;
}

/// <summary>What a slain monster earns a whole team.</summary>
[MessagePackObject]
public sealed class KillTeamReward : Protocol
{
    [Key(1)] public short DeadCharacterIndex;
    [Key(2)] public int DeadCharacterId;
    [Key(3)] public short AttackCharacterIndex;
    [Key(4)] public sbyte AttackTeam;

    /// <summary>Condition effects, despite the name.</summary>
    [Key(5)] public List<int>? OrbIndexs;

    [Key(6)] public int Credit;
}

/// <summary>A dead hero returns.</summary>
[MessagePackObject]
public sealed class Rebirth : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public SyncInfoHero SyncInfo = null!;
    [Key(3)] public HeroStat HeroStat = null!;
    [Key(4)] public int HeroCredit;
    [Key(5)] public short GearLv;
}

/// <summary>Reports that the hero has helped a groggy team mate up.</summary>
[MessagePackObject]
public sealed class GroggyAwakeQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short AwakeHeroIndex;
}

/// <summary>A groggy hero gets up.</summary>
[MessagePackObject]
public sealed class GroggyAwake : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public SyncInfoHero SyncInfo = null!;
    [Key(3)] public HeroStat HeroStat = null!;
}

/// <summary>Puts a bounty on a hero.</summary>
[MessagePackObject]
public sealed class WantedInfo : Protocol
{
    [Key(1)] public short WantedHeroIndex;
    [Key(2)] public int WantedCredit;
    [Key(3)] public DateTime WantedStartTime;
    [Key(4)] public DateTime WantedEndTime;
    [Key(5)] public DateTime WantedHero_ExposeTime;
    [Key(6)] public DateTime WantedEnd_AlarmTime;
    [Key(7)] public sbyte HeroKillCount;
}

/// <summary>A hero has earned a battle achievement.</summary>
[MessagePackObject]
public sealed class BattleAchievementGet : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public int BattleAchievementId;
}

/// <summary>A hero has found bonus equipment.</summary>
[MessagePackObject]
public sealed class BonusTpGet : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public int BonusTpEquipId;
    [Key(3)] public int BonusTpEquipAmount;
}

/// <summary>Progress in the season quest: just now, in this battle and in all.</summary>
[MessagePackObject]
public sealed class SeasonQuestAddCnt : Protocol
{
    [Key(1)] public int AddCnt;
    [Key(2)] public int ThisBattleAddCnt;
    [Key(3)] public int SeasonQuestInfoCnt;
}
