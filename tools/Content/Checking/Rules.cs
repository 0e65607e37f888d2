/*
 * Base of the checks over the design tables: a subclass implements Check and calls the helpers
 * here, which add failures to the shared Findings and go on. Require helpers test values and Refer
 * helpers test ids on the spot, whereas names of texts and other resources are only noted, for
 * Checker to resolve once all the rules have run. Cells draws row, field name and value from a
 * single expression, and PlaceOf leads from a row back to its source for the message.
 */
using System.Collections;
using System.Linq.Expressions;

namespace Content;

/// <summary>What the rows of one subject must satisfy; every failure names its file, row and field.</summary>
public abstract class Rules
{
    /// <summary>
    /// Run fills these, not a constructor, so a subclass can use the tables, the folder and the
    /// helpers only from Check onwards.
    /// </summary>
    RowBook book = null!;
    Findings findings = null!;

    protected ServerTables Tables { get; private set; } = null!;

    protected ContentFolder Folder => book.Folder;

    private protected ClientCode Code { get; private set; } = null!;

    internal void Run(RowBook sources, ServerTables tables, ClientCode code, Findings into)
    {
        (book, Tables, Code, findings) = (sources, tables, code, into);
        Check();
    }

    protected abstract void Check();

    /// <summary>
    /// The row must be an object out of Tables, because PlaceOf finds its table by type and its
    /// source by position.
    /// </summary>
    protected void Fail(object row, string field, string message) => findings.Errors.Add($"{PlaceOf(row, field)}: {message}");

    /// <param name="fault">A message that names its place itself.</param>
    protected void Fail(string fault) => findings.Errors.Add(fault);

    /// <summary>
    /// For faults that belong to no single row, such as a row that is missing.
    /// </summary>
    protected void Fail(DesignTable table, string message) =>
        findings.Errors.Add($"{RowBook.SourceOf(table)}: {table.Name}: {message}");

    /// <summary>
    /// The expression serves twice: row =&gt; row.Speed gives the value to test and the name
    /// "Speed" for the message. The predicate returns true for a good value, and each row that
    /// fails it gives an error of its own.
    /// </summary>
    protected void Require<TRow, TValue>(
        Table<TRow> table, Expression<Func<TRow, TValue>> field, Func<TValue, bool> holds, string message) where TRow : class, IRow
    {
        foreach (var (row, name, _) in Cells(table, field).Where(cell => !holds(cell.Value)))
            Fail(row, name, message);
    }

    protected void RequirePositive<TRow>(Table<TRow> table, params Expression<Func<TRow, float>>[] fields) where TRow : class, IRow
    {
        // NaN fails too, since it is not greater than 0.
        foreach (var field in fields)
            Require(table, field, value => value > 0, "must be above 0");
    }

    /// <summary>For a number that stands for a member of an enumeration.</summary>
    protected void RequireMember<TRow, TEnum>(Table<TRow> table, Expression<Func<TRow, int>> field)
        where TRow : class, IRow where TEnum : struct, Enum =>
        Require(table, field, value => Enum.IsDefined((TEnum)Enum.ToObject(typeof(TEnum), value)), $"is no {typeof(TEnum).Name}");

    /// <summary>For the ids that the code names.</summary>
    protected void RequireIds<TRow>(Table<TRow> table, params IEnumerable<int> ids) where TRow : class, IRow
    {
        foreach (var id in ids.Where(id => table.GetData(id) is null))
            Fail(table, $"no row has the Id {id}, which the code names");
    }

    /// <param name="key">A field, or an anonymous object of several.</param>
    protected void RequireUnique<TRow, TKey>(Table<TRow> table, Expression<Func<TRow, TKey>> key) where TRow : class, IRow
    {
        // Keys 5, 7, 5, 5 give two errors, at the third and fourth rows; the first holder is not
        // reported. Anonymous objects compare by their values, which is what lets a key span
        // several fields.
        var seen = new HashSet<TKey>();
        foreach (var (row, name, value) in Cells(table, key).Where(cell => !seen.Add(cell.Value)))
            Fail(row, name, $"{value} is taken by an earlier row");
    }

    protected void RequireRows<TRow>(Table<TRow> table, int count, string why) where TRow : class, IRow
    {
        if (table.Rows.Count < count)
            Fail(table, $"needs at least {count} rows, {why}");
    }

    protected void RequireRising<TRow, TValue>(IEnumerable<TRow> rows, string field, Func<TRow, TValue> value)
        where TRow : class where TValue : IComparable<TValue>
    {
        // Each row is compared with the one before it: 10, 20, 20, 15 fails at the third row, for
        // being equal, and at the fourth. No rows or a single row make no pair and pass. The
        // sequence is enumerated twice, so it must give the same order both times.
        foreach (var (_, row) in rows.Zip(rows.Skip(1)).Where(pair => value(pair.Second).CompareTo(value(pair.First)) <= 0))
            Fail(row, field, "must be greater than in the row before");
    }

    /// <summary>The rows count 1, 2, 3 and so on, since their readers take the place for the number.</summary>
    protected void RequireCounting<TRow>(IEnumerable<TRow> rows, string field, Func<TRow, int> number) where TRow : class
    {
        // Only the first mismatch is reported, because one gap shifts all the rows behind it: 1,
        // 2, 4, 5 gives just "must be 3", at the row numbered 4.
        foreach (var (index, row) in rows.Index().Where(each => number(each.Item) != each.Index + 1).Take(1))
            Fail(row, field, $"must be {index + 1}");
    }

    protected void Refer<TTarget>(object row, string field, int id, Table<TTarget> target) where TTarget : class, IRow
    {
        if (target.GetData(id) is null)
            Fail(row, field, $"{target.Name} has no row {id}");
    }

    /// <summary>
    /// Every value is looked up, 0 and negative ones included; a field that may be left unset
    /// belongs in ReferIfSet.
    /// </summary>
    protected void Refer<TRow, TTarget>(Table<TRow> table, Expression<Func<TRow, int>> field, Table<TTarget> target)
        where TRow : class, IRow where TTarget : class, IRow
    {
        foreach (var (row, name, id) in Cells(table, field))
            Refer(row, name, id, target);
    }

    protected void ReferAll<TTarget>(object row, string field, IEnumerable<int> ids, Table<TTarget> target)
        where TTarget : class, IRow
    {
        foreach (var id in ids)
            Refer(row, field, id, target);
    }

    /// <summary>For a reference in which 0 or less means none.</summary>
    protected void ReferIfSet<TRow, TTarget>(Table<TRow> table, Expression<Func<TRow, int>> field, Table<TTarget> target)
        where TRow : class, IRow where TTarget : class, IRow
    {
        foreach (var (row, name, id) in Cells(table, field).Where(cell => cell.Value > 0))
            Refer(row, name, id, target);
    }

    /// <summary>
    /// Without an argument count, Checker tests only that the name exists.
    /// </summary>
    protected void Resource(ResourceKind kind, object row, string field, string name) =>
        Note(kind, row, field, name, arguments: null);

    /// <param name="place">Where it is named, outside the tables.</param>
    protected void Resource(ResourceKind kind, string name, string place) => findings.Named.Add(new NamedResource(kind, name, place));

    protected void Resources<TRow>(ResourceKind kind, Table<TRow> table, params Expression<Func<TRow, string>>[] fields)
        where TRow : class, IRow
    {
        foreach (var (row, field, name) in fields.SelectMany(field => Cells(table, field)))
            Resource(kind, row, field, name);
    }

    /// <summary>
    /// The count is the number of arguments that the game supplies. With the default of 0, a text
    /// that asks for even one becomes an error in Checker.
    /// </summary>
    protected void Text(object row, string field, string key, int arguments = 0) =>
        Note(ResourceKind.Text, row, field, key, arguments);

    /// <summary>For texts that are shown as they stand.</summary>
    protected void Texts<TRow>(Table<TRow> table, params Expression<Func<TRow, string>>[] fields) where TRow : class, IRow =>
        Formats(table, arguments: 0, fields);

    /// <summary>For texts that are filled with up to that many arguments.</summary>
    protected void Formats<TRow>(Table<TRow> table, int arguments, params Expression<Func<TRow, string>>[] fields)
        where TRow : class, IRow
    {
        foreach (var (row, field, key) in fields.SelectMany(field => Cells(table, field)))
            Text(row, field, key, arguments);
    }

    protected void Sprites<TRow>(Table<TRow> table, params Expression<Func<TRow, string>>[] fields) where TRow : class, IRow =>
        Resources(ResourceKind.Sprite, table, fields);

    /// <summary>The columns of a row whose names match, for families such as Hit1 to Hit4.</summary>
    protected static IEnumerable<(string Field, TValue Value)> Columns<TValue>(object row, Func<string, bool> named) =>
        row.GetType().GetProperties()
            .Where(property => property.PropertyType == typeof(TValue) && named(property.Name))
            .Select(property => (property.Name, (TValue)property.GetValue(row)!));

    /// <summary>
    /// The row type is not known at compile time here, so the property is read by reflection; the
    /// cast relies on its list implementing the non-generic IList.
    /// </summary>
    protected static IList RowsOf(DesignTable table) => (IList)table.GetType().GetProperty(nameof(Table<>.Rows))!.GetValue(table)!;

    static IEnumerable<(TRow Row, string Field, TValue Value)> Cells<TRow, TValue>(
        Table<TRow> table, Expression<Func<TRow, TValue>> field) where TRow : class, IRow
    {
        var name = NameOf(field.Body);
        // Interpreting spares generating code for a delegate that serves a single pass over the
        // table.
        var read = field.Compile(preferInterpretation: true);
        return table.Rows.Select(row => (row, name, read(row)));
    }

    /// <summary>
    /// A conversion, such as an enum cast to int, is looked through to the field beneath it, and an
    /// anonymous object of A and B becomes "A and B". Any other expression appears as its own text.
    /// </summary>
    static string NameOf(Expression field) => field switch
    {
        MemberExpression member => member.Member.Name,
        UnaryExpression conversion => NameOf(conversion.Operand),
        NewExpression several => string.Join(" and ", several.Arguments.Select(NameOf)),
        _ => field.ToString(),
    };

    void Note(ResourceKind kind, object row, string field, string name, int? arguments)
    {
        // An empty name or "none" means that nothing is named, so it is never looked up. The match
        // is exact: "None" would be noted and checked.
        if (name is not ("" or "none"))
            findings.Named.Add(new NamedResource(kind, name, PlaceOf(row, field)) { Arguments = arguments });
    }

    // The rules see rows that were read back from the packed form: their sources are found by position.
    string PlaceOf(object row, string field)
    {
        // The row's exact type selects the table, and First throws if no table has that record
        // type.
        var table = Tables.All.First(table => table.RecordType == row.GetType());
        // A row without an Id is placed only by its table's source and the field.
        if (row is not IRow { Id: var id })
            return $"{RowBook.SourceOf(table)}: {field}";

        // The third row read back is taken to be the third source row, so packing must neither
        // reorder nor drop rows, or messages would point at the wrong place.
        return $"{book.OriginOf(book.RowsOf(table)[RowsOf(table).IndexOf(row)]!)}: {table.Name} {id}, {field}";
    }
}
