using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>A picture that a player can go by.</summary>
[MessagePackObject]
public sealed class PlayerIcon : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int Order { get; set; }

    /// <summary>An <see cref="eIconRarity"/>.</summary>
    [Key(2)] public int IconRarity { get; set; }

    /// <summary>The item whose name fills its texts.</summary>
    [Key(3)] public int Variable1 { get; set; }
    [Key(4)] public int RewardRoute { get; set; }
    [Key(5)] public int Available { get; set; }
    [Key(6)] public string NameKey { get; set; } = "";
    [Key(7)] public string ExplanationKey { get; set; } = "";
    [Key(8)] public string ResourceName { get; set; } = "";
}

/// <summary>A frame for the player's picture.</summary>
[MessagePackObject]
public sealed class PlayerIconFrame : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int RewardRoute { get; set; }
    [Key(2)] public string ResourceName { get; set; } = "";
    [Key(3)] public int Available { get; set; }
    [Key(4)] public string ExplanationKey { get; set; } = "";
}

/// <summary>A set of expressions that a hero can show.</summary>
[MessagePackObject]
public sealed class Emoticon : IRow
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public byte IsDefault { get; set; }
    [Key(2)] public int ProductId { get; set; }
    [Key(3)] public string NameKey { get; set; } = "";
    [Key(4)] public string ExplanationKey { get; set; } = "";
    [Key(5)] public string ResourceName { get; set; } = "";
    [Key(6)] public int Available { get; set; }

    int IRow.Id => Id;
}

/// <summary>A player level: the experience to the next one, and the reward for reaching it.</summary>
[MessagePackObject]
public sealed class UserLevel : IRow
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public short Level { get; set; }
    [Key(2)] public int RequireExpforNextLevel { get; set; }
    [Key(3)] public int RewardId { get; set; }
    [Key(4)] public byte RewardIdEmphasis { get; set; }

    int IRow.Id => Id;
}
