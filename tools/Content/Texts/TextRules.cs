using System.Text;
using System.Text.RegularExpressions;
using Engine;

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

/// <summary>
/// Every text is a valid format, a translation takes the same arguments and tags as its English text, and no language
/// lacks a text.
/// </summary>
sealed partial class TextRules : Rules
{
    /// <summary>Doubled braces are matched first, so that they are never taken for the start of an argument.</summary>
    [GeneratedRegex(@"\{\{|\{(\d+[^}]*)")]
    private static partial Regex Placeholder { get; }

    /// <summary>The name of a key of the keyboard or the pad, such as &lt;Dash&gt;.</summary>
    [GeneratedRegex(@"<\w+>")]
    private static partial Regex KeyName { get; }

    /// <summary>Where French wants a blank at which no line may end.</summary>
    [GeneratedRegex(@"(?<![\u00A0\u202F:;!?.…])[:;!?»](?!\d|//)|«(?![\u00A0\u202F])")]
    private static partial Regex WithoutFrenchBlank { get; }

    /// <summary>What is wrong with the texts that there are.</summary>
    public static IEnumerable<string> Faults(ContentFolder folder)
    {
        var languages = Directory.GetDirectories(folder.Source("texts")).Select(Path.GetFileName);
        foreach (var language in languages.Except(TextBook.Languages))
            yield return $"texts/{language}: the game has no such language";

        foreach (var fault in TextBook.Languages.SelectMany(language => FaultsOf(language, folder)))
            yield return fault;
    }

    /// <inheritdoc cref="Faults"/>
    public static IEnumerable<string> FaultsOf(string language, ContentFolder folder)
    {
        var glossary = Glossary.Read(folder);
        foreach (var book in TextBook.Both)
        {
            var english = book.ByKey(folder, TextBook.English);
            var seen = new HashSet<string>();
            foreach (var line in book.Read(folder, language))
            {
                var fault = seen.Add(line.Key) ? FaultOf(line, english) : "is given twice";
                if (fault is null && language != TextBook.English)
                    fault = FaultOfTranslation(line.Text, english[line.Key], language, glossary);
                if (fault is not null)
                    yield return $"{line.Origin}: {line.Key} {fault}";
            }
        }
    }

    /// <summary>The English texts that any of these languages lacks.</summary>
    public static IEnumerable<string> Gaps(ContentFolder folder, params IReadOnlyList<string> languages)
    {
        foreach (var book in TextBook.Both)
        {
            var known = languages.Select(language => (Language: language, Texts: book.ByKey(folder, language))).ToList();
            foreach (var line in book.Read(folder, TextBook.English).Where(line => line.Text != ""))
            {
                var lacking = known.Where(own => !own.Texts.ContainsKey(line.Key)).Select(own => own.Language).ToList();
                if (lacking.Count > 0)
                    yield return $"{line.Origin}: {line.Key} has no text in {string.Join(", ", lacking)}";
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
        foreach (var fault in Faults(Folder).Concat(Gaps(Folder, TextBook.Languages)))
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

    static string? FaultOfTranslation(string text, string original, string language, Glossary glossary)
    {
        if (!TagsOf(text).Order().SequenceEqual(TagsOf(original).Order()) || ClosesTooEarly(text))
            return "has other tags than the English text";

        if (text.StartsWith(' ') != original.StartsWith(' ') || text.EndsWith(' ') != original.EndsWith(' '))
            return "must begin and end with a blank where the English text does";

        if (text == original && !glossary.Keeps(original, language))
            return "repeats the English text";

        return language == "French" && WithoutFrenchBlank.IsMatch(Placeholder.Replace(Markup.Strip(text), "0"))
            ? "lacks a no-break space"
            : null;
    }

    /// <summary>A blank within a format is the language's own, since some set one before a percent sign.</summary>
    static HashSet<string> ArgumentsOf(string text) =>
        [.. Placeholder.Matches(text).Select(match => match.Groups[1].Value.Replace("\u00A0", "")).Where(number => number != "")];

    /// <summary>Every piece of mark-up; the codes of two colours count as different tags.</summary>
    static List<string> TagsOf(string text)
    {
        var tags = KeyName.Matches(text).Select(match => match.Value).ToList();
        for (var i = 0; i < text.Length; i++)
        {
            if (Markup.TagLength(text.AsSpan(i)) is > 0 and var length)
                tags.Add(text.Substring(i, length));
        }

        return tags;
    }

    static bool ClosesTooEarly(string text)
    {
        var open = 0;
        return TagsOf(text).Where(tag => tag.StartsWith('[')).Any(tag => (open += tag is "[-]" || tag[1] == '/' ? -1 : 1) < 0);
    }
}
