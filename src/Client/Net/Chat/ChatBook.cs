using System.Globalization;
using System.Text;

namespace Client;

/// <summary>The latest lines of a chat by category, oldest first.</summary>
sealed class ChatBook(int mostLines)
{
    /// <summary>No language piles more marks than this on one letter.</summary>
    const int MostMarks = 3;

    readonly Dictionary<ushort, LinkedList<ChattingLog>> categories = [];
    long nextIndex;

    /// <summary>Raised once for a line, with its place in its own category.</summary>
    public Signal<LinkedListNode<ChattingLog>> Added { get; } = new();

    public LinkedList<ChattingLog> this[ushort category] =>
        categories.TryGetValue(category, out var lines) ? lines : categories[category] = [];

    public void Add(ChattingLog line, ReadOnlySpan<ushort> alsoUnder)
    {
        var me = ModelCenter.Player;
        line = line with
        {
            index = nextIndex++,
            date = GameConfig.NowTime,
            text = OnOneLine(line.text),
            nickname = line.playerId == me.PlayerId ? me.Nickname : line.nickname,
        };

        var added = Append(line.type, line);
        foreach (var category in alsoUnder)
            Append(category, line);

        Added.Raise(added);
    }

    public void Clear() => categories.Clear();

    /// <summary>What a player writes must not grow beyond its place: neither by line breaks nor by towers of marks.</summary>
    static string OnOneLine(string text)
    {
        var kept = new StringBuilder(text.Length);
        var marks = 0;
        foreach (var letter in text)
        {
            var kind = char.GetUnicodeCategory(letter);
            marks = kind is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark ? marks + 1 : 0;
            if (kind is UnicodeCategory.Control or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator)
                kept.Append(' ');
            else if (marks <= MostMarks)
                kept.Append(letter);
        }

        return kept.ToString();
    }

    LinkedListNode<ChattingLog> Append(ushort category, ChattingLog line)
    {
        var lines = this[category];
        if (lines.Count == mostLines)
            lines.RemoveFirst();

        return lines.AddLast(line);
    }
}
