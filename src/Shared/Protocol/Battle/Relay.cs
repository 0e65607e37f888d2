using MessagePack;

namespace TolvanBattle;

/// <summary>Passes a text to everybody in the battle.</summary>
[MessagePackObject]
public sealed class StringToAllQ : Protocol
{
    [Key(1)] public string? Text;
}

/// <summary>A text that was passed to everybody.</summary>
[MessagePackObject]
public sealed class StringToAllA : Protocol
{
    [Key(1)] public int FromRemoteId;
    [Key(2)] public string? Text;
}

/// <summary>Passes a text to one connection.</summary>
[MessagePackObject]
public sealed class StringToQ : Protocol
{
    [Key(1)] public int ToRemoteId;
    [Key(2)] public string? Text;
}

/// <summary>A text that was passed to this connection.</summary>
[MessagePackObject]
public sealed class StringToA : Protocol
{
    [Key(1)] public int FromRemoteId;
    [Key(2)] public string? Text;
}

/// <summary>Passes a text to everybody else.</summary>
[MessagePackObject]
public sealed class StringToOthersQ : Protocol
{
    [Key(1)] public string? Text;
}

/// <summary>A text that another connection passed to the rest.</summary>
[MessagePackObject]
public sealed class StringToOthersA : Protocol
{
    [Key(1)] public int FromRemoteId;
    [Key(2)] public string? Text;
}

/// <summary>Passes bytes to everybody in the battle.</summary>
[MessagePackObject]
public sealed class BinaryToAllQ : Protocol
{
    [Key(1)] public byte[]? Data;
}

/// <summary>Bytes that were passed to everybody.</summary>
[MessagePackObject]
public sealed class BinaryToAllA : Protocol
{
    [Key(1)] public int FromRemoteId;
    [Key(2)] public byte[]? Data;
}

/// <summary>Passes bytes to one connection.</summary>
[MessagePackObject]
public sealed class BinaryToQ : Protocol
{
    [Key(1)] public int ToRemoteId;
    [Key(2)] public byte[]? Data;
}

/// <summary>Bytes that were passed to this connection.</summary>
[MessagePackObject]
public sealed class BinaryToA : Protocol
{
    [Key(1)] public int FromRemoteId;
    [Key(2)] public byte[]? Data;
}

/// <summary>Passes bytes to everybody else.</summary>
[MessagePackObject]
public sealed class BinaryToOthersQ : Protocol
{
    [Key(1)] public byte[]? Data;
}

/// <summary>Bytes that another connection passed to the rest.</summary>
[MessagePackObject]
public sealed class BinaryToOthersA : Protocol
{
    [Key(1)] public int FromRemoteId;
    [Key(2)] public byte[]? Data;
}
