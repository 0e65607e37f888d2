using System.Runtime.CompilerServices;

namespace Content;

/// <summary>When a formula runs: each stage sees all rows of the stages before it.</summary>
public enum FormulaStage
{
    Base,
    Derived,
    Last,
}

/// <summary>Makes a family of rows when packing, so that they follow from a few numbers and are never typed out.</summary>
public abstract class Formula
{
    RowBook book = null!;

    public virtual FormulaStage Stage => FormulaStage.Base;

    protected ContentFolder Folder => book.Folder;

    protected FactorREF Factors => book.Rows<FactorREF>()[0];

    internal void Run(RowBook into)
    {
        book = into;
        Generate();
    }

    protected abstract void Generate();

    /// <summary>Appends a row to its table; the checker will blame the calling line for it.</summary>
    protected TRow Add<TRow>(TRow row, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) where TRow : IRow =>
        Add(row, new Origin(Path.GetFileName(file), line));

    protected TRow Add<TRow>(TRow row, Origin origin) where TRow : IRow
    {
        book.Add(row, origin);
        return row;
    }

    /// <summary>The rows that a table has so far.</summary>
    protected IReadOnlyList<TRow> Rows<TRow>() where TRow : IRow => [.. book.Rows<TRow>()];

    /// <summary>Reads a designer's sheet, which is written like a table's source but has lines of the formula's own.</summary>
    protected IReadOnlyList<TLine> Sheet<TLine>(string path) where TLine : new() =>
        [.. JsonSource.Read(Folder, path, typeof(TLine)).Select(line => (TLine)line.Record)];
}
