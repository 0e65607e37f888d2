namespace Content;

/// <summary>What holds for every table: a second row with an id would never be found.</summary>
sealed class TableRules : Rules
{
    protected override void Check()
    {
        foreach (var table in Tables.All.Where(table => table is not FactorREFData))
        {
            var ids = new HashSet<int>();
            foreach (var row in RowsOf(table).Cast<IRow>().Where(row => !ids.Add(row.Id)))
                Fail(row, nameof(IRow.Id), "is taken by an earlier row");
        }
    }
}
