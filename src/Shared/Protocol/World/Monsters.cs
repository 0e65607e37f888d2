using MessagePack;

namespace Tolvan;

/// <summary>A monster as it enters a battle or a player's view.</summary>
[MessagePackObject]
public sealed class MonsterInfo
{
    /// <summary>Its character index in this battle.</summary>
    [Key(0)] public short Index;

    /// <summary>Its row in the character table.</summary>
    [Key(1)] public int Id;

    [Key(2)] public SyncInfoMonster SyncInfo = null!;
}

/// <summary>A monster's stats.</summary>
[MessagePackObject]
public sealed class MonsterStat
{
    [Key(0)] public float HitPointMax;
    [Key(1)] public float AttackDamage;
    [Key(2)] public float HyperArmor;
}
