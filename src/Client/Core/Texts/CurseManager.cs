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

    public static bool IsCurse(eFilterType type, string text) =>
        Initialize(type) is { } root && Enumerable.Range(0, text.Length).Any(start => MatchLength(root, text, start) > 0);

    /// <summary>The text with '*' for every character of every forbidden word.</summary>
    public static string Refine(eFilterType type, string text)
    {
        if (Initialize(type) is not { } root)
            return text;

        var refined = text.ToCharArray();
        for (var start = 0; start < text.Length; start++)
        {
            foreach (ref var character in refined.AsSpan(start, MatchLength(root, text, start)))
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

        root = rootNode[type] = new CurseNode();
        foreach (var word in words)
            Add(root, word);

        return root;
    }

    public static bool Add(CurseNode root, string word)
    {
        var node = root;
        foreach (var character in word.Replace(" ", "").Select(char.ToLowerInvariant))
        {
            node.Dic.TryAdd(character, new CurseNode());
            node = node.Dic[character];
        }

        node.IsCursed = true;
        return true;
    }

    /// <summary>The length of the shortest word that begins here, its leading spaces included; 0 when there is none.</summary>
    static int MatchLength(CurseNode root, string text, int start)
    {
        var node = root;
        var end = start;
        while (end < text.Length && text[end] == ' ')
            end++;

        while (end < text.Length && node.Dic.TryGetValue(char.ToLowerInvariant(text[end]), out node))
        {
            end++;

            var beginsLongerWords = node.Dic.Count > 0;
            if (beginsLongerWords && end < text.Length && text[end] == ' ')
                break;

            // A single letter that also begins longer words is harmless inside a word.
            if (node.IsCursed && (end - start > 1 || !beginsLongerWords || text.Length == 1))
                return end - start;
        }

        return 0;
    }
}
