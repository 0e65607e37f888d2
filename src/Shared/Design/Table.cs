using G.MessagePack;

namespace Shared;

/// <summary>A record of a design table.</summary>
public interface IRow
{
    int Id { get; }
}

/// <summary>The rows of one table in the order of their file, which is the order of every search and list.</summary>
public abstract class Table<TRow> : DesignTable where TRow : class, IRow
{
    readonly Dictionary<int, TRow> byId = [];
    List<TRow>? datas;

    public sealed override Type RecordType => typeof(TRow);

    /// <summary>The table's own list, which <see cref="Clear"/> empties in place; null while the table is not loaded.</summary>
    public IReadOnlyList<TRow>? Datas => datas;

    /// <summary>The same list, but empty while the table is not loaded.</summary>
    public IReadOnlyList<TRow> Rows => Datas ?? [];

    public sealed override bool IsLoaded() => datas is not null;

    public override void SetData(byte[] bytes)
    {
        if (datas is not null)
            return;

        datas = DataLoader.Load<List<TRow?>>(bytes)?.OfType<TRow>().ToList();
        foreach (var row in Rows)
            byId.TryAdd(row.Id, row);
    }

    public override void Clear()
    {
        datas?.Clear();
        datas = null;
        byId.Clear();
    }

    /// <summary>The first row with that id.</summary>
    public TRow? GetData(int id) => byId.GetValueOrDefault(id);

    protected TRow? Find(Predicate<TRow> match) => datas?.Find(match);

    protected TRow? FindLast(Predicate<TRow> match) => datas?.FindLast(match);

    protected List<TRow> FindAll(Predicate<TRow> match) => datas?.FindAll(match) ?? [];
}
