/*
 * Holds the rows by record type and remembers where each came from. Make is the only way to get a
 * book: it reads the sources, runs the formulas by stage and then checks for repeated keys, so
 * that the check sees the formulas' rows too. Encode afterwards turns a table into its bytes.
 */
using System.Collections;

namespace Content;

/// <summary>The rows of all tables before they are packed: first those of the sources, then those of the formulas.</summary>
public sealed class RowBook
{
    readonly Dictionary<Type, IList> rows = [];
    /// <summary>
    /// Compared by reference, so two rows with equal contents keep their own origins.
    /// </summary>
    readonly Dictionary<object, Origin> origins = new(ReferenceEqualityComparer.Instance);

    RowBook(ContentFolder folder)
    {
        Folder = folder;
        // Each table gets a list of its exact type, which the cast in Rows relies on, and stays
        // empty if nothing fills it.
        foreach (var table in Tables)
            rows[table.RecordType] = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(table.RecordType))!;
    }

    public ContentFolder Folder { get; }

    public IReadOnlyList<DesignTable> Tables { get; } = new ServerTables().All;

    /// <exception cref="ContentException">A source is malformed, or a formula cannot work with it.</exception>
    public static RowBook Make(ContentFolder folder)
    {
        var book = new RowBook(folder);
        foreach (var table in book.Tables)
            book.ReadSource(table);

        if (book.Rows<FactorREF>().Count != 1)
            throw new ContentException($"tables/{nameof(FactorREF)}.json: must hold one record.");

        // A formula can build on the rows of earlier stages, so Stage must rise along such
        // dependencies.
        foreach (var formula in Discovery.Create<Formula>().OrderBy(formula => formula.Stage))
            formula.Run(book);

        RepeatedKeys.Refuse(book);
        return book;
    }

    public static string SourceOf(DesignTable table) => $"{(table.Group is null ? "server" : "tables")}/{table.Name}.json";

    /// <summary>
    /// The live list, not a copy. A row put in directly, past Add, has no origin, and OriginOf
    /// throws for it.
    /// </summary>
    public List<TRow> Rows<TRow>() => (List<TRow>)rows[typeof(TRow)];

    public IList RowsOf(DesignTable table) => rows[table.RecordType];

    public Origin OriginOf(object row) => origins[row];

    public void Add(object row, Origin origin)
    {
        // Filed by the row's exact type; one that no table has throws before an origin is stored.
        rows[row.GetType()].Add(row);
        origins[row] = origin;
    }

    /// <summary>The table's file.</summary>
    public byte[] Encode(DesignTable table) =>
        table is FactorREFData ? Codec.Encode(Rows<FactorREF>()[0]) : Codec.Encode<object>(RowsOf(table));

    void ReadSource(DesignTable table)
    {
        // A table may have no source and live on formulas alone.
        if (!File.Exists(Folder.Source(SourceOf(table))))
            return;

        foreach (var (row, origin) in JsonSource.Read(Folder, SourceOf(table), table.RecordType))
            Add(row, origin);
    }
}
