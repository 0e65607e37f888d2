namespace G.Util;

/// <summary>Which list of forbidden words a text is held against.</summary>
public enum eFilterType
{
    Nickname,
    Chatting,
}

/// <summary>Finds and masks forbidden words in nicknames and chat lines.</summary>
public static class CurseManager
{
    static readonly Dictionary<eFilterType, CurseNode> rootNode = [];

    static CurseManager() => Game.OnReset(rootNode.Clear);

    public static bool IsCurse(eFilterType type, string text) => Initialize(type)?.IsFoundIn(text) == true;

    /// <summary>The text with '*' for every character of every forbidden word.</summary>
    public static string Refine(eFilterType type, string text)
    {
        if (Initialize(type) is not { } root)
            return text;

        var refined = text.ToCharArray();
        for (var start = 0; start < text.Length; start++)
        {
            foreach (ref var character in refined.AsSpan(start, root.MatchLength(text, start)))
                character = character == ' ' ? ' ' : '*';
        }

        return new string(refined);
    }

    /// <summary>The filter's word tree; null, and asked for again next time, while its table is not loaded.</summary>
    public static CurseNode? Initialize(eFilterType type)
    {
        if (rootNode.TryGetValue(type, out var root))
            return root;

        var words = type == eFilterType.Chatting ? CurseChatData.Instance.GetWords() : CurseNameData.Instance.GetWords();
        if (words == null)
            return null;

        return rootNode[type] = CurseNode.Of(words);
    }

    public static bool Add(CurseNode root, string word)
    {
        root.Add(word);
        return true;
    }
}
