/*
 * Runs the content checks from the command line, either over a whole content folder or for how
 * complete one language is. The log is narrowed to errors before any work starts. Findings go to
 * standard output, while usage and content errors go to standard error. The exit code is 0 when
 * nothing is wrong, 1 for faults or a ContentException, and 2 for wrong arguments.
 */
using Content;
using Engine;
using ContentException = Content.ContentException;

const string Usage = """
    Usage: Content check [CONTENT_FOLDER]
           Content language NAME   # what keeps a language, such as French, from being whole
    """;

// Some pieces of screens are built without the screen that fills their fields. The rules judge them there; here a warning would mislead.
Log.Sink = static (level, text) =>
{
    if (level == LogLevel.Error)
        Log.ToConsole(level, text);
};

try
{
    switch (args)
    {
        // At most one folder may follow; with two, the pattern fails and the usage is shown.
        case ["check", .. { Length: <= 1 } rest]:
            var book = RowBook.Make(rest is [var path] ? new ContentFolder(path) : ContentFolder.OfProject);
            var findings = Checker.Check(book);
            Checker.Print(book, findings, Console.Out);
            return findings.Errors.Count == 0 ? 0 : 1;

        // A language that TextBook doesn't list falls through to the usage too.
        case ["language", var name] when TextBook.Languages.Contains(name):
            // Concat is lazy, so ToList runs the checks once for both the printing and the count.
            var faults = TextRules.FaultsOf(name, ContentFolder.OfProject)
                .Concat(TextRules.Gaps(ContentFolder.OfProject, name))
                .Concat(PageRules.FaultsOf(name, ContentFolder.OfProject))
                .Concat(FitRules.Faults(ContentFolder.OfProject, name))
                .ToList();
            faults.ForEach(Console.WriteLine);
            Console.WriteLine(faults.Count == 0 ? $"{name} is whole." : $"{faults.Count} faults.");
            return faults.Count == 0 ? 0 : 1;

        default:
            Console.Error.WriteLine(Usage);
            return 2;
    }
}
catch (ContentException error)
{
    Console.Error.WriteLine($"error: {error.Message}");
    return 1;
}
