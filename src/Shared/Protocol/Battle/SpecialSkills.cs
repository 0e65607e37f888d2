using MessagePack;
using Tolvan;

namespace TolvanBattle;

/// <summary>Begins the hero's special skill.</summary>
[MessagePackObject]
public sealed class SpecialSkillUseQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public SyncInfoSpecialSkill? InfoSpecialSkill;
}

/// <summary>A hero begins its special skill.</summary>
[MessagePackObject]
public sealed class SpecialSkillUseA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public float HeroSpecialSkillChargeTime;
    [Key(3)] public List<CharacterBuffInfo>? CharacterBuffs;
    [Key(4)] public SyncInfoSpecialSkill InfoSpecialSkill = null!;
}

/// <summary>Lets the special skill take effect.</summary>
[MessagePackObject]
public sealed class SpecialSkillFireQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public SyncInfoSpecialSkill? InfoSpecialSkill;
}

/// <summary>A special skill takes effect, with all that it creates.</summary>
[MessagePackObject]
public sealed class SpecialSkillFireA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public SyncInfoSpecialSkill InfoSpecialSkill = null!;
    [Key(3)] public List<CharacterBuffInfo>? CharacterBuffs;
    [Key(4)] public List<MapObstacleInfo>? Obstacles;
    [Key(5)] public List<ProjectileInfo>? Projectiles;
    [Key(6)] public Dictionary<short, AuraInfo>? HeroAuras;
}

/// <summary>Reports whom a halberd's skill has grabbed.</summary>
[MessagePackObject]
public sealed class SpecialSkillTargetQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short TargetCharacterIndex;
}

/// <summary>A halberd's skill has grabbed a character.</summary>
[MessagePackObject]
public sealed class SpecialSkillTargetA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public short TargetCharacterIndex;
}

/// <summary>Applies a skill's buffs to the characters named.</summary>
[MessagePackObject]
public sealed class SpecialSkillBuffQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public List<int>? ConditionEffectIds;
    [Key(3)] public List<short>? BuffCharacterIndexs;
}

/// <summary>Who got a skill's buffs and who resisted them.</summary>
[MessagePackObject]
public sealed class SpecialSkillBuffA : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public List<_SpecialSkillBuff>? BuffInfos;
}

/// <summary>Applies a skill's buffs within a circle or sector.</summary>
[MessagePackObject]
public sealed class SpecialSkillBuffCircleQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public List<int>? ConditionEffectIds;
    [Key(3)] public List<short>? BuffCharacterIndexs;
    [Key(4)] public float CenterX;
    [Key(5)] public float CenterZ;
    [Key(6)] public float Radius;

    /// <summary>The sector in degrees; 0 for the whole circle.</summary>
    [Key(7)] public float Angle;

    [Key(8)] public float CharacterAngleY;
}

/// <summary>Applies a skill's buffs within a rectangle.</summary>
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

/// <summary>Who got one of a skill's buffs and who resisted it.</summary>
[MessagePackObject]
public sealed class _SpecialSkillBuff
{
    [Key(0)] public int ConditionEffectId;
    [Key(1)] public Dictionary<short, BuffInfo>? CharacterBuffs;
    [Key(2)] public List<short>? ImmuneCharacters;
}

/// <summary>A buff with the character that gets it.</summary>
[MessagePackObject]
public sealed class CharacterBuffInfo
{
    [Key(0)] public short CharacterIndex;
    [Key(1)] public BuffInfo BuffInfo = null!;
}
