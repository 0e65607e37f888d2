using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="ChannelList"/> rows.</summary>
public sealed class ChannelListData : Table<ChannelList>;

/// <summary>The table of <see cref="ChatMacro"/> rows.</summary>
public sealed class ChatMacroData : Table<ChatMacro>;

/// <summary>The table of <see cref="CurseChat"/> rows.</summary>
public sealed class CurseChatData : Table<CurseChat>;

/// <summary>The table of <see cref="CurseName"/> rows.</summary>
public sealed class CurseNameData : Table<CurseName>;
