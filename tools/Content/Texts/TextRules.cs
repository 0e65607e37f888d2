using System.Text;
using System.Text.RegularExpressions;

namespace Content;

/// <summary>Knows the keys of the game's texts.</summary>
sealed class TextCatalog(ContentFolder folder) : IResourceCatalog
{
    readonly Dictionary<string, string> english = TextBook.Game.ByKey(folder, TextBook.English);

    public ResourceKind Kind => ResourceKind.Text;

    public bool Has(string name) => english.ContainsKey(name);

    /// <summary>How many arguments a text needs; 0 for one that is missing or no valid format, which is told elsewhere.</summary>
    public int ArgumentsOf(string name) =>
        english.TryGetValue(name, out var text) ? TextRules.FormatOf(text)?.MinimumArgumentCount ?? 0 : 0;
}

/// <summary>Every text is a valid format, and a translation takes the same arguments as its English text.</summary>
sealed partial class TextRules : Rules
{
    /// <summary>Doubled braces are matched first, so that they are never taken for the start of an argument.</summary>
    [GeneratedRegex(@"\{\{|\{(\d+)")]
    private static partial Regex Placeholder { get; }

    public static IEnumerable<string> Faults(ContentFolder folder)
    {
        foreach (var language in Directory.GetDirectories(folder.Source("texts")).Select(Path.GetFileName)
            .Except(TextBook.Languages))
            yield return $"texts/{language}: the game has no such language";

        foreach (var book in TextBook.Both)
        {
            var english = book.ByKey(folder, TextBook.English);
            foreach (var language in TextBook.Languages)
            {
                var seen = new HashSet<string>();
                foreach (var line in book.Read(folder, language))
                {
                    if ((seen.Add(line.Key) ? FaultOf(line, english) : "is given twice") is { } fault)
                        yield return $"{line.Origin}: {line.Key} {fault}";
                }
            }
        }
    }

    /// <summary>Null for a text that is no valid format.</summary>
    public static CompositeFormat? FormatOf(string text)
    {
        try
        {
            return CompositeFormat.Parse(text);
        }
        catch (FormatException)
        {
            return null;
        }
    }

    protected override void Check()
    {
        foreach (var fault in Faults(Folder))
            Fail(fault);
    }

    static string? FaultOf(TextLine line, Dictionary<string, string> english)
    {
        if (!english.TryGetValue(line.Key, out var original))
            return "has no English text";

        if (FormatOf(line.Text) is null)
            return "is no valid format";

        return ArgumentsOf(line.Text).SetEquals(ArgumentsOf(original)) ? null : "has other placeholders than the English text";
    }

    static HashSet<string> ArgumentsOf(string text) =>
        [.. Placeholder.Matches(text).Select(match => match.Groups[1].Value).Where(number => number != "")];
}
