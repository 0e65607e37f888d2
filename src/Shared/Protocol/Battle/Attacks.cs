using MessagePack;
using Tolvan;

namespace TolvanBattle;

/// <summary>Reports whom a blow has touched, for the server to judge.</summary>
[MessagePackObject]
public sealed class AttackDamageQ : Protocol
{
    /// <summary>The attacking character.</summary>
    [Key(1)] public short AttackIndex;

    [Key(2)] public eAttackTryType AttackTryType;
    [Key(3)] public eAttackNum AttackNum;
    [Key(4)] public int HitReferenceId;
    [Key(5)] public List<short>? TargetIndexs;
    [Key(6)] public SyncInfoPos? AttackerSync;
}

/// <summary>The outcome of a blow for its attacker and each target.</summary>
[MessagePackObject]
public sealed class AttackDamageA : Protocol
{
    /// <summary>The attacking character.</summary>
    [Key(1)] public short AttackIndex;

    [Key(2)] public eAttackNum AttackNum;
    [Key(3)] public float AttackerStamina;
    [Key(4)] public int HitReferenceId;
    [Key(5)] public List<AttackDamageTarget> AttackDamageTargets = null!;
    [Key(6)] public SyncInfoPos? AttackerSync;
    [Key(7)] public int AttackFeverPoint;
}

/// <summary>Reports whom a blow over a circle or sector has touched.</summary>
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

    /// <summary>The sector in degrees; 0 for the whole circle.</summary>
    [Key(10)] public float Angle;
}

/// <summary>Reports whom a blow over a rectangle has touched.</summary>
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
    [Key(9)] public float SizeX;
    [Key(10)] public float SizeZ;
}

/// <summary>What a blow did to one target, and the target's values afterwards.</summary>
[MessagePackObject]
public sealed class AttackDamageTarget
{
    [Key(0)] public short TargetIndex;
    [Key(1)] public eAttackResultType AttackResultType;
    [Key(2)] public float Damage;
    [Key(3)] public float DefenderHp;
    [Key(4)] public float TargetHyperArmor;
    [Key(6)] public float TargetStamina;
    [Key(7)] public eAttackCritical Critical;
    [Key(8)] public sbyte GearBuffStackCnt;
    [Key(9)] public bool ParriedAttack;
    [Key(10)] public float TargetSpecialSkillChargeTime;
    [Key(11)] public int TargetFeverPoint;

    /// <summary>Extra damage that is shown as a number of its own.</summary>
    [Key(12)] public float AdditionalDamage;

    [IgnoreMember] public bool IsAttackSuccess => AttackResultType < eAttackResultType.AttackFail;

    [IgnoreMember]
    public bool IsAttackResultGuard => AttackResultType is eAttackResultType.Guard or eAttackResultType.ParryFailGuard;
}

/// <summary>Reports whom a projectile has touched, in battles without a network.</summary>
[MessagePackObject]
public sealed class ProjectileHitQ : Protocol
{
    [Key(1)] public List<short>? CharacterIndexs;
    [Key(2)] public short ProjectileIndex;
}

/// <summary>The damage of a projectile, and whether it is spent.</summary>
[MessagePackObject]
public sealed class ProjectileHitA : Protocol
{
    [Key(1)] public short ProjectileIndex;
    [Key(2)] public bool RemoveProjectile;
    [Key(3)] public short UseCharacterIndex;
    [Key(4)] public List<ProjectileHitUnit>? ProjectileHitUnits;
    [Key(5)] public int HitReferenceId;
}

/// <summary>What a projectile did to one character.</summary>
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

/// <summary>The damage of a legendary weapon's fever attack.</summary>
[MessagePackObject]
public sealed class FeverHitReference : Protocol
{
    [Key(2)] public short HeroIndex;
    [Key(3)] public float HeroPosX;
    [Key(4)] public float HeroPosZ;
    [Key(5)] public List<FeverHitReferenceUnit>? HitReferenceUnits;
    [Key(6)] public int HitReferenceId;
}

/// <summary>What a fever attack did to one character.</summary>
[MessagePackObject]
public sealed class FeverHitReferenceUnit
{
    [Key(0)] public short CharacterIndex;
    [Key(1)] public float Damage;
    [Key(2)] public float CurrentHp;
    [Key(3)] public eAttackResultType AttackResultType;
}

/// <summary>A hero's fever has granted an item.</summary>
[MessagePackObject]
public sealed class FeverItemGet : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public byte FeverItemType;

    /// <summary>The item's value: for type 3 an amount of credits.</summary>
    [Key(3)] public int ReferenceId;
}

/// <summary>A hero's fever has gone off; type 4 ends all its cool-downs.</summary>
[MessagePackObject]
public sealed class FeverCommon : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public int FeverType;
}
