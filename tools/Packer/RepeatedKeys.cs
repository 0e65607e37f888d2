namespace Content;

/// <summary>Refuses to pack a key twice where the game keeps rows by that key: the second row would silently be lost.</summary>
static class RepeatedKeys
{
    /// <exception cref="ContentException">A key is repeated.</exception>
    public static void Refuse(RowBook book)
    {
        Refuse<Sound>(book, nameof(Sound.Key), sound => sound.Key);
        Refuse<PersonalCheckIn>(book, nameof(PersonalCheckIn.Id), day => day.Id);
        Refuse<MarbleBoardBlock>(book, nameof(MarbleBoardBlock.BlockNumber), block => (block.BoardIndex, block.BlockNumber));
        Refuse<MarbleCycleReward>(book, nameof(MarbleCycleReward.CycleNumber), lap => (lap.BoardIndex, lap.CycleNumber));
    }

    static void Refuse<TRow>(RowBook book, string field, Func<TRow, object> key) where TRow : class
    {
        var seen = new HashSet<object>();
        if (book.Rows<TRow>().Find(row => !seen.Add(key(row))) is { } repeated)
            throw new ContentException($"{book.OriginOf(repeated)}: {typeof(TRow).Name}, {field}: {key(repeated)} is given twice.");
    }
}
