using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>A chat channel and its language.</summary>
[MessagePackObject]
public sealed class ChannelList : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>An <see cref="eChannelLanguageType"/>.</summary>
    [Key(1)] public byte LanguageType { get; set; }
    [Key(2)] public byte Channel { get; set; }
    [Key(3)] public int ServerId { get; set; }
    [Key(4)] public string Name { get; set; } = "";
}

/// <summary>A chat shortcut.</summary>
[MessagePackObject]
public sealed class ChatMacro : IRow
{
    [Key(0)] public short Id { get; set; }

    /// <summary>1: a quick message, by its text key; 2: an emoticon, by its sprite.</summary>
    [Key(1)] public int ChatMacroType { get; set; }
    [Key(2)] public string ReferenceValue { get; set; } = "";

    int IRow.Id => Id;
}

/// <summary>A word that is masked in chat.</summary>
[MessagePackObject]
public sealed class CurseChat : IRow
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public string Word { get; set; } = "";

    int IRow.Id => Id;
}

/// <summary>A word that no nickname may hold.</summary>
[MessagePackObject]
public sealed class CurseName : IRow
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public string Word { get; set; } = "";

    int IRow.Id => Id;
}
