using MessagePack;
using Tolvan;

namespace TolvanBattle;

/// <summary>Reports where the characters are that this client drives.</summary>
[MessagePackObject]
public sealed class HeroSyncQ : Protocol
{
    [Key(1)] public Dictionary<short, SyncInfoPos>? CharacterSyncInfos;

    /// <summary>In team matches, the enemies that this player can see.</summary>
    [Key(2)] public List<short>? VisibleEnemyTargets;
}

/// <summary>The regular state of all characters that a player is to know of.</summary>
[MessagePackObject]
public sealed class HeroSyncAll : Protocol
{
    [Key(1)] public Dictionary<short, SyncInfoHero>? HeroSyncInfos;
    [Key(2)] public Dictionary<short, SyncInfoMonster>? MonsterSyncInfos;

    /// <summary>Null leaves the minimap as it is.</summary>
    [Key(3)] public List<ExposeMiniMapInfo>? ExposeMiniMapInfos;

    [Key(4)] public bool IsAllHeroExposureTime;
    [Key(5)] public Dictionary<short, TeamHeroInfo>? TeamHeroInfos;
}

/// <summary>Reports that a driven character's behaviour has changed.</summary>
[MessagePackObject]
public sealed class HeroBStateQ : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public SyncInfoBState? SyncInfoBState;
}

/// <summary>The new behaviour of a character that another client drives.</summary>
[MessagePackObject]
public sealed class HeroBStateA : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public SyncInfoBState SyncInfoBState = null!;
}

/// <summary>Reports that a driven character's animation has changed.</summary>
[MessagePackObject]
public sealed class HeroAStateQ : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public short AnimationState;
    [Key(3)] public SyncInfoPos? SyncInfoPos;
}

/// <summary>The new animation of a character that another client drives.</summary>
[MessagePackObject]
public sealed class HeroAStateA : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public short AnimationState;
    [Key(3)] public SyncInfoPos? SyncInfoPos;
}

/// <summary>Asks for a character to be put somewhere.</summary>
[MessagePackObject]
public sealed class ForceMoveQ : Protocol
{
    [Key(1)] public byte MoveType;
    [Key(2)] public short CharacterIndex;
    [Key(3)] public float PosX;
    [Key(4)] public float PosZ;
    [Key(5)] public float AngleY;
}

/// <summary>Puts a character somewhere at once.</summary>
[MessagePackObject]
public sealed class ForceMoveA : Protocol
{
    [Key(1)] public byte MoveType;
    [Key(2)] public short CharacterIndex;
    [Key(3)] public float PosX;
    [Key(4)] public float PosZ;
    [Key(5)] public float AngleY;
}

/// <summary>Reports that a skill throws a character in a direction.</summary>
[MessagePackObject]
public sealed class DirectionMoveQ : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public SyncInfoPos? SyncInfoPos;
    [Key(3)] public float degree;
    [Key(4)] public float time;
    [Key(5)] public float distance;

    /// <summary>The easing curve.</summary>
    [Key(6)] public sbyte easyType;

    /// <summary>Walls stop the move.</summary>
    [Key(7)] public bool isMovePhyics;
}

/// <summary>Throws a character that another client drives.</summary>
[MessagePackObject]
public sealed class DirectionMoveA : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public SyncInfoPos SyncInfoPos = null!;
    [Key(3)] public float degree;
    [Key(4)] public float time;
    [Key(5)] public float distance;

    /// <summary>The easing curve.</summary>
    [Key(6)] public sbyte easyType;

    /// <summary>Walls stop the move.</summary>
    [Key(7)] public bool isMovePhyics;
}

/// <summary>Warps the hero to another warp zone or to a chosen place.</summary>
[MessagePackObject]
public sealed class WarpMoveQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short StartIndex;

    /// <summary>The warp zone of arrival; negative for a chosen place.</summary>
    [Key(3)] public short ArriveIndex;

    [Key(4)] public float PosX;
    [Key(5)] public float PosZ;
}

/// <summary>A hero has warped.</summary>
[MessagePackObject]
public sealed class WarpMoveA : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public short StartIndex;

    /// <summary>The warp zone of arrival; negative for a chosen place.</summary>
    [Key(3)] public short ArriveIndex;

    [Key(4)] public int HeroCurrentCredit;
    [Key(5)] public float PosX;
    [Key(6)] public float PosZ;
}

/// <summary>Reports that a driven character has stepped off the map.</summary>
[MessagePackObject]
public sealed class CharacterFallQ : Protocol
{
    [Key(1)] public short CharactrerIndex;
}
