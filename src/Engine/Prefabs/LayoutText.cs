using System.Text;

namespace Engine;

/// <summary>A line of a layout file.</summary>
readonly record struct LayoutSource(string File, int Line)
{
    public ContentException Fault(string what) => new(File, Line, what);
}

/// <summary>One word of a layout, with the line it stands in.</summary>
readonly record struct Word(string Text, LayoutSource Source)
{
    /// <summary>It could be the name of something: no number, no text, no key with a value.</summary>
    public bool IsName => (char.IsLetter(Text[0]) || Text[0] == '_') && !Text.AsSpan().ContainsAny("=,>\"");

    /// <summary>A literal text or the tag of one.</summary>
    public bool IsText => Text[0] is '"' or '#';

    public ContentException Fault(string what) => Source.Fault($"'{Text}': {what}");
}

/// <summary>The words of one line and the lines indented below it.</summary>
sealed record LayoutLine(List<Word> Words, int Indent)
{
    public List<LayoutLine> Below { get; } = [];
}

/// <summary>Splits layout text into words and makes a tree of its lines; it knows nothing of what the words mean.</summary>
static class LayoutText
{
    /// <summary>The lines that are not indented, each with all that stands below it.</summary>
    public static List<LayoutLine> Read(string file, string text)
    {
        var top = new LayoutLine([], -1);
        var open = new Stack<LayoutLine>([top]);
        var number = 0;

        foreach (var raw in text.Split('\n'))
        {
            var source = new LayoutSource(file, ++number);
            var words = Split(raw, source);
            if (words.Count == 0)
                continue;

            var indent = raw.Length - raw.TrimStart().Length;
            if (raw.AsSpan(0, indent).Contains('\t'))
                throw source.Fault("indent with spaces, not with tabs");

            while (open.Peek().Indent >= indent)
                open.Pop();

            var siblings = open.Peek().Below;
            if (siblings.Count > 0 && siblings[^1].Indent != indent)
                throw source.Fault("the indentation matches none of the lines above");

            siblings.Add(new LayoutLine(words, indent));
            open.Push(siblings[^1]);
        }

        return top.Below;
    }

    /// <summary>The text between double quotes with its escapes undone; any other word as it is.</summary>
    public static string Unquote(string word)
    {
        if (word is not ['"', .., '"'])
            return word;

        var text = new StringBuilder();
        for (var at = 1; at < word.Length - 1; at++)
        {
            if (word[at] != '\\')
                text.Append(word[at]);
            else
                text.Append(word[++at] == 'n' ? '\n' : word[at]);
        }

        return text.ToString();
    }

    static List<Word> Split(string line, LayoutSource source)
    {
        var words = new List<Word>();
        var at = 0;

        while (true)
        {
            while (at < line.Length && char.IsWhiteSpace(line[at]))
                at++;

            if (at == line.Length || StartsComment(line, at))
                return words;

            var start = at;
            while (at < line.Length && !char.IsWhiteSpace(line[at]))
                at = line[at] is '"' or '\'' ? PastQuote(line, at, source) : at + 1;

            words.Add(new Word(line[start..at], source));
        }
    }

    // A mark that touches a word is the tag of a text.
    static bool StartsComment(string line, int at) =>
        line[at] == '#' && (at + 1 == line.Length || line[at + 1] == '#' || char.IsWhiteSpace(line[at + 1]));

    static int PastQuote(string line, int opening, LayoutSource source)
    {
        for (var at = opening + 1; at < line.Length; at++)
        {
            if (line[at] == '\\')
                at++;
            else if (line[at] == line[opening])
                return at + 1;
        }

        throw source.Fault($"the quote in column {opening + 1} is never closed");
    }
}
