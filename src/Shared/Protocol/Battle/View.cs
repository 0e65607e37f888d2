using MessagePack;
using Tolvan;

namespace TolvanBattle;

/// <summary>The zones that come into the player's view and those that leave it.</summary>
[MessagePackObject]
public sealed class ZoneChange : Protocol
{
    [Key(1)] public List<BattleZoneInfo>? InBattleZoneInfos;
    [Key(2)] public List<short>? OutBattleZoneIndexs;
}

/// <summary>A hero comes into view.</summary>
[MessagePackObject]
public sealed class ZoneHeroIn : Protocol
{
    [Key(1)] public short ZoneIndex;
    [Key(2)] public HeroInfoZone HeroInfoZone = null!;
}

/// <summary>A monster comes into view.</summary>
[MessagePackObject]
public sealed class ZoneMonsterIn : Protocol
{
    [Key(1)] public short ZoneIndex;
    [Key(2)] public MonsterInfoZone MonsterInfoZone = null!;
}

/// <summary>A character leaves the view.</summary>
[MessagePackObject]
public sealed class ZoneCharacterOut : Protocol
{
    [Key(1)] public short CharacterIndex;
}

/// <summary>A projectile comes into view.</summary>
[MessagePackObject]
public sealed class ZoneProjectileIn : Protocol
{
    [Key(1)] public short ZoneIndex;
    [Key(2)] public ProjectileInfo ProjectileInfo = null!;
}

/// <summary>A projectile leaves the view.</summary>
[MessagePackObject]
public sealed class ZoneProjectileOut : Protocol
{
    [Key(1)] public short ProjectileIndex;
}

/// <summary>Picks the hero that a spectator follows.</summary>
[MessagePackObject]
public sealed class ObserveHeroQ : Protocol
{
    [Key(1)] public short ObserveHeroIndex;
}

/// <summary>The hero that is followed now.</summary>
[MessagePackObject]
public sealed class ObserveHeroA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public short ObserveHeroIndex;
    [Key(3)] public SyncInfoHero? SyncInfoHero;
}

/// <summary>The regular state of all heroes for a spectator.</summary>
[MessagePackObject]
public sealed class SyncForObserve : Protocol
{
    [Key(1)] public List<SyncForObserveUnit>? Units;
    [Key(2)] public HeroObserveInfo? HeroObserveInfo;
}

/// <summary>One hero's bars as a spectator sees them.</summary>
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

/// <summary>Hands bots and monsters to this client to drive, and takes others away.</summary>
[MessagePackObject]
public sealed class AiControlCapture : Protocol
{
    /// <summary>Each character with the navigation point that it starts from, if it is a bot.</summary>
    [Key(1)] public Dictionary<short, short>? CaptureCharacterIndexs;

    [Key(2)] public List<short>? ReleaseCharacterIndexs;
    [Key(3)] public Dictionary<short, AiBotPlayItem>? AiBotPlayItems;
}
