namespace Content;

/// <summary>Writes the file of every table, even of those without rows.</summary>
sealed class TablePacker : IPackStep
{
    public void Pack(ContentFolder folder)
    {
        var book = RowBook.Make(folder);
        foreach (var table in book.Tables)
            folder.WritePacked(table.GetFileDataPath(), book.Encode(table));
    }
}
