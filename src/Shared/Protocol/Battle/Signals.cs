using MessagePack;

namespace TolvanBattle;

/// <summary>Shows an emoticon over the hero.</summary>
[MessagePackObject]
public sealed class EmoticonQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short Emoticon;
}

/// <summary>A hero shows an emoticon.</summary>
[MessagePackObject]
public sealed class EmoticonA : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short Emoticon;
}

/// <summary>Marks a place on the map for the team.</summary>
[MessagePackObject]
public sealed class PinQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public float MapPosX;
    [Key(3)] public float MapPosZ;

    /// <summary>0 assemble, 1 fall back, 2 wait.</summary>
    [Key(4)] public byte PinType;
}

/// <summary>A team mate has marked a place.</summary>
[MessagePackObject]
public sealed class PinA : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public float MapPosX;
    [Key(3)] public float MapPosZ;

    /// <summary>0 assemble, 1 fall back, 2 wait.</summary>
    [Key(4)] public byte PinType;
}
