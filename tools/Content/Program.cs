using Content;

if (args is not [("pack" or "check") and var command, .. { Length: <= 1 } rest])
{
    Console.Error.WriteLine("Usage: Content pack|check [CONTENT_FOLDER]");
    return 2;
}

var folder = rest is [var path] ? new ContentFolder(path) : ContentFolder.OfProject;
try
{
    if (command == "pack")
    {
        Packer.Pack(folder);
        return 0;
    }

    var book = RowBook.Make(folder);
    var findings = Checker.Check(book);
    Checker.Print(book, findings, Console.Out);
    return findings.Errors.Count == 0 ? 0 : 1;
}
catch (ContentException error)
{
    // This is the form in which a build shows a tool's errors.
    Console.Error.WriteLine($"content : error : {error.Message}");
    return 1;
}
