namespace Content;

/// <summary>The chat's channels, shortcuts and forbidden words.</summary>
sealed class ChatRules : Rules
{
    protected override void Check()
    {
        foreach (var language in Enum.GetValues<eChannelLanguageType>().Except([eChannelLanguageType.None]))
        {
            if (Tables.ChannelList.GetDataFromLanguageType(language) is null)
                Fail(Tables.ChannelList, $"{language} has no channel");
        }

        CheckMacros(Tables.ChatMacro.GetAllQuickMessageData(), ResourceKind.Text);
        CheckMacros(Tables.ChatMacro.GetAllEmoticonData(), ResourceKind.Sprite);

        Require(Tables.CurseChat, row => row.Word, word => !string.IsNullOrWhiteSpace(word), "must not be empty");
        Require(Tables.CurseName, row => row.Word, word => !string.IsNullOrWhiteSpace(word), "must not be empty");
    }

    void CheckMacros(List<ChatMacro> macros, ResourceKind kind)
    {
        if (macros.Count == 0)
            Fail(Tables.ChatMacro, "needs both quick messages and emoticons");

        foreach (var macro in macros)
            Resource(kind, macro, nameof(macro.ReferenceValue), macro.ReferenceValue);
    }
}
