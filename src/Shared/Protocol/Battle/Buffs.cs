using MessagePack;
using Tolvan;

namespace TolvanBattle;

/// <summary>For each buff, the characters that get it and those that resist it.</summary>
[MessagePackObject]
public sealed class CharacterBuffAdd : Protocol
{
    [Key(1)] public Dictionary<int, List<short>> BuffId_CharacterIndexs = null!;
    [Key(2)] public Dictionary<int, List<short>> BuffId_ImmuneCharacterIndexs = null!;
}

/// <summary>Lays an area of healing or harm on the map.</summary>
[MessagePackObject]
public sealed class AreaBuffAdd : Protocol
{
    [Key(1)] public MapAreaBuffInfo AreaBuff = null!;
}

/// <summary>Gives a character a buff that stacks with damage.</summary>
[MessagePackObject]
public sealed class DamageStackBuff : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public BuffInfo Buff = null!;
}

/// <summary>The stacks of a weapon's buff on each character, and the buffs that full stacks set off.</summary>
[MessagePackObject]
public sealed class GearBuffStackCntAdd : Protocol
{
    [Key(1)] public short DoCharacterIndex;
    [Key(2)] public int ConditionEffectId;
    [Key(3)] public Dictionary<short, int>? GearBuffStackCnts;
    [Key(4)] public Dictionary<short, BuffInfo>? GearBuffs;
}

/// <summary>A character's buffs have changed.</summary>
[MessagePackObject]
public sealed class BuffStatUpdate : Protocol
{
    [Key(1)] public short CharacterIndex;
}

/// <summary>Changes of hit points that no blow has caused.</summary>
[MessagePackObject]
public sealed class BuffHp : Protocol
{
    [Key(1)] public List<ChangeHpInfo> ChangeHpInfos = null!;
}

/// <summary>One change of a character's hit points.</summary>
[MessagePackObject]
public sealed class ChangeHpInfo
{
    [Key(0)] public short Index;

    /// <summary>Heals when above 0, else hurts.</summary>
    [Key(1)] public float ChangeHp;

    [Key(2)] public float CurrentHp;
    [Key(3)] public eHpChangeType HpChangeType;

    /// <summary>Who caused it.</summary>
    [Key(4)] public short UseCharacterIndex;

    public ChangeHpInfo(short index, float changeHp, float currentHp, eHpChangeType hpChangeType, short useCharacterIndex)
    {
        Index = index;
        ChangeHp = changeHp;
        CurrentHp = currentHp;
        HpChangeType = hpChangeType;
        UseCharacterIndex = useCharacterIndex;
    }
}

/// <summary>A hero's weapon level has changed, and its stats with it.</summary>
[MessagePackObject]
public sealed class GearLvChange : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public short GearLv;
    [Key(3)] public HeroStat HeroStat = null!;
}
