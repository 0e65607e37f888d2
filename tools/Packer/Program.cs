using Content;

if (args.Length > 1)
{
    Console.Error.WriteLine("Usage: Packer [CONTENT_FOLDER]");
    return 2;
}

try
{
    Content.Packer.Pack(args is [var path] ? new ContentFolder(path) : ContentFolder.OfProject);
    return 0;
}
catch (ContentException error)
{
    // This is the form in which a build shows a tool's errors.
    Console.Error.WriteLine($"content : error : {error.Message}");
    return 1;
}
