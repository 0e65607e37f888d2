/*
 * Checks that each chat language has a channel, that the macros name existing resources, and that
 * the lists of forbidden words catch neither harmless phrases nor the game's own quick messages.
 * Check runs the parts in turn. CurseNode does the word matching in both directions: one word
 * against the harmless lines, and the whole chat list against the quick messages.
 */
using System.Text;
using G.Util;

namespace Content;

/// <summary>The chat's channels, shortcuts and forbidden words.</summary>
sealed class ChatRules : Rules
{
    /// <summary>Each holds a short word that one might want to forbid.</summary>
    static readonly string[] HarmlessLines =
        ["Arigatou gozaimashita", "Yamashita", "まだ死ねない", "โหดเหี้ยม", "หีบสมบัติ", "lồng đèn", "đụng độ"];

    protected override void Check()
    {
        foreach (var language in Enum.GetValues<eChannelLanguageType>().Except([eChannelLanguageType.None]))
        {
            if (Tables.ChannelList.GetDataFromLanguageType(language) is null)
                Fail(Tables.ChannelList, $"{language} has no channel");
        }

        CheckMacros(Tables.ChatMacro.GetAllQuickMessageData(), ResourceKind.Text);
        CheckMacros(Tables.ChatMacro.GetAllEmoticonData(), ResourceKind.Sprite);
        CheckQuickMessages();

        Require(Tables.CurseChat, row => row.Word, IsHarmful, "must not be empty, or part of a harmless word");
        Require(Tables.CurseName, row => row.Word, IsHarmful, "must not be empty, or part of a harmless word");
    }

    /// <summary>
    /// Builds a matcher from this word alone and tries it on the harmless lines; "mash", for
    /// example, stands within "Yamashita". The blank test comes first, so an empty word never
    /// reaches the matcher.
    /// </summary>
    static bool IsHarmful(string word) =>
        !string.IsNullOrWhiteSpace(word) && !HarmlessLines.Any(CurseNode.Of([word]).IsFoundIn);

    /// <summary>They are sent as they stand, so the chat's own rules must let them pass.</summary>
    void CheckQuickMessages()
    {
        var forbidden = CurseNode.Of(Tables.CurseChat.GetWords() ?? []);
        foreach (var language in TextBook.Languages)
        {
            var texts = TextBook.Game.ByKey(Folder, language);
            foreach (var macro in Tables.ChatMacro.GetAllQuickMessageData())
            {
                // A missing text is no fault here: CheckMacros looks up the key, and
                // TextRules.Gaps tells of missing translations.
                if (!texts.TryGetValue(macro.ReferenceValue, out var text))
                    continue;

                // The limit counts UTF-8 bytes, not letters: the six letters of "まだ死ねない" take 18
                // bytes. A text of exactly the limit passes.
                if (Encoding.UTF8.GetByteCount(text) > Tables.Factors.ChatByteLimit || forbidden.IsFoundIn(text))
                    Fail(macro, nameof(macro.ReferenceValue), $"the chat would refuse its text in {language}");
            }
        }
    }

    void CheckMacros(List<ChatMacro> macros, ResourceKind kind)
    {
        // An empty list would otherwise pass, since the loop below would have nothing to check.
        if (macros.Count == 0)
            Fail(Tables.ChatMacro, "needs both quick messages and emoticons");

        foreach (var macro in macros)
            Resource(kind, macro, nameof(macro.ReferenceValue), macro.ReferenceValue);
    }
}
