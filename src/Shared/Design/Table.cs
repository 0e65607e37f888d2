using System.Diagnostics.CodeAnalysis;
using G.MessagePack;
using MessagePack;

namespace Shared;

/// <summary>A record of a design table.</summary>
public interface IRow
{
    int Id { get; }
}

/// <summary>A design table as a member of its set: its name, its file and its load group.</summary>
public abstract class Table : IDesignData
{
    public string Name { get; private set; } = "";

    /// <summary>Null for a table that only the servers read.</summary>
    public eDesigDataType? Group { get; private set; }

    public abstract Type RecordType { get; }

    /// <summary>The set in which this table's queries find the rows that they refer to.</summary>
    public DesignTables Tables { get; private set; } = null!;

    public abstract bool IsLoaded();

    public abstract void SetData(byte[] bytes);

    public abstract void Clear();

    public string GetFileDataPath() => Group is null ? $"ServerData/{Name}" : $"DesignData/{Name}";

    /// <summary>Fills the table from its file, or says why it could not.</summary>
    public bool TryLoad(byte[]? file, [NotNullWhen(false)] out string? failure)
    {
        failure = Load(file) is { } reason ? $"The table {Name} cannot be loaded: {reason}" : null;
        return failure is null;
    }

    internal void Join(DesignTables tables, string name, eDesigDataType? group) => (Tables, Name, Group) = (tables, name, group);

    string? Load(byte[]? file)
    {
        if (file is null)
            return $"{GetFileDataPath()} is missing.";

        try
        {
            SetData(file);
            return IsLoaded() ? null : "its file holds nothing.";
        }
        catch (MessagePackSerializationException error)
        {
            return error.GetBaseException().Message;
        }
    }
}

/// <summary>The rows of one table in the order of their file, which is the order of every search and list.</summary>
public abstract class Table<TRow> : Table where TRow : class, IRow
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
