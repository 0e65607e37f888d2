namespace Client;

/// <summary>The latest lines of a chat by category, oldest first.</summary>
sealed class ChatBook(int mostLines)
{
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
            nickname = line.playerId == me.PlayerId ? me.Nickname : line.nickname,
        };

        var added = Append(line.type, line);
        foreach (var category in alsoUnder)
            Append(category, line);

        Added.Raise(added);
    }

    public void Clear() => categories.Clear();

    LinkedListNode<ChattingLog> Append(ushort category, ChattingLog line)
    {
        var lines = this[category];
        if (lines.Count == mostLines)
            lines.RemoveFirst();

        return lines.AddLast(line);
    }
}
