using Brimzel.Design;
using Shared;

/// <summary>The chat channels, one a language.</summary>
public sealed class ChannelListData : Table<ChannelList>
{
    public IReadOnlyList<ChannelList>? GetValidData() => Datas;

    public ChannelList? GetDataFromLanguageType(eChannelLanguageType type) => Find(channel => channel.LanguageType == (byte)type);
}

/// <summary>The quick messages and emoticons of the chat.</summary>
public sealed class ChatMacroData : Table<ChatMacro>
{
    public const int QuickMessage = 1;
    public const int Emoticon = 2;

    public List<ChatMacro> GetAllEmoticonData() => FindAll(macro => macro.ChatMacroType == Emoticon);

    public bool IsEmoticon(string sprite) => Find(macro => macro.ChatMacroType == Emoticon && macro.ReferenceValue == sprite) != null;

    public List<ChatMacro> GetAllQuickMessageData() => FindAll(macro => macro.ChatMacroType == QuickMessage);
}

/// <summary>The words that chat messages must not contain.</summary>
public sealed class CurseChatData : Table<CurseChat>
{
    public List<string>? GetWords() => Datas?.Select(row => row.Word.Trim()).ToList();
}

/// <summary>The words that nicknames must not contain.</summary>
public sealed class CurseNameData : Table<CurseName>
{
    public List<string>? GetWords() => Datas?.Select(row => row.Word.Trim()).ToList();
}
