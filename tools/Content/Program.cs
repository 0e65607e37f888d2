using Content;

if (args is not ["check", .. { Length: <= 1 } rest])
{
    Console.Error.WriteLine("Usage: Content check [CONTENT_FOLDER]");
    return 2;
}

try
{
    var book = RowBook.Make(rest is [var path] ? new ContentFolder(path) : ContentFolder.OfProject);
    var findings = Checker.Check(book);
    Checker.Print(book, findings, Console.Out);
    return findings.Errors.Count == 0 ? 0 : 1;
}
catch (ContentException error)
{
    Console.Error.WriteLine($"error: {error.Message}");
    return 1;
}
