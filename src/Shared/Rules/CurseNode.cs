namespace G.Util;

/// <summary>One character's place in the tree of forbidden words.</summary>
public sealed class CurseNode
{
    /// <summary>A forbidden word ends here.</summary>
    public bool IsCursed { get; set; }

    public Dictionary<char, CurseNode> Dic { get; } = [];

    /// <summary>The root of a tree of these words.</summary>
    public static CurseNode Of(IEnumerable<string> words)
    {
        var root = new CurseNode();
        foreach (var word in words)
            root.Add(word);

        return root;
    }

    public void Add(string word)
    {
        var node = this;
        foreach (var character in word.Replace(" ", "").Select(char.ToLowerInvariant))
        {
            node.Dic.TryAdd(character, new CurseNode());
            node = node.Dic[character];
        }

        node.IsCursed = true;
    }

    public bool IsFoundIn(string text) => Enumerable.Range(0, text.Length).Any(start => MatchLength(text, start) > 0);

    /// <summary>The length of the shortest word that begins here, its leading spaces included; 0 when there is none.</summary>
    public int MatchLength(string text, int start)
    {
        var node = this;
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
