/*
 * Compares each English server page with the page of the same name in every language, tag by tag
 * and in order, while the words between the tags are free. FaultsOf yields the faults of one
 * language, and Check reports those of all.
 */
using System.Text.RegularExpressions;

namespace Content;

/// <summary>The servers' pages in every language have the mark-up of the English ones, and no language lacks one.</summary>
sealed partial class PageRules : Rules
{
    /// <summary>Opened by applications and never by a player.</summary>
    static readonly string[] Wordless = ["test.html", "videos.html"];

    /// <summary>
    /// The html tag is left out because its attributes may differ, as in lang="en" and lang="de";
    /// other tags must match to the letter.
    /// </summary>
    [GeneratedRegex("""<(?!html)[^>]+>""")]
    private static partial Regex Tag { get; }

    public static IEnumerable<string> FaultsOf(string language, ContentFolder folder)
    {
        foreach (var file in Directory.GetFiles(folder.Source($"server/pages/{TextBook.English}")))
        {
            var name = Path.GetFileName(file);
            var own = folder.Source($"server/pages/{language}/{name}");
            if (!File.Exists(own))
            {
                // A wordless page may be missing, but a copy that exists is still compared.
                if (!Wordless.Contains(name))
                    yield return $"server/pages/{language} has no {name}";
            }
            else if (!TagsOf(own).SequenceEqual(TagsOf(file)))
            {
                yield return $"server/pages/{language}/{name} has other tags than the English page";
            }
        }
    }

    protected override void Check()
    {
        foreach (var fault in TextBook.Languages.SelectMany(language => FaultsOf(language, Folder)))
            Fail(fault);
    }

    static IEnumerable<string> TagsOf(string page) => Tag.Matches(File.ReadAllText(page)).Select(tag => tag.Value);
}
