/*
 * Looks for letters that a language's font cannot draw and for layout labels that their texts do
 * not fit. Faults joins both searches for the chosen languages, and Check reports what it yields.
 * The label search builds each layout once and measures it in English and then in the other
 * languages, with English as the yardstick. It works through the static Fonts.Language and
 * TaggedText.Lookup, which Inspect sets and Misfits resets at its end, so it must not run beside
 * other code that uses them.
 */
extern alias game;

using System.Text;
using Engine;

namespace Content;

/// <summary>In each language every letter has a glyph, and the texts that layouts spell out fit their labels.</summary>
sealed class FitRules : Rules
{
    /// <param name="languages">Texts that one of them lacks are taken from English, and told for English alone.</param>
    public static IEnumerable<string> Faults(ContentFolder folder, params IEnumerable<string> languages)
    {
        // The list is walked several times, and the filter that Check passes in asks the disk for
        // each language.
        var chosen = languages.ToList();
        // Misfits runs in full during this call, while the glyph search runs only as the result is
        // enumerated. That search hands its font to Fonts.Has and so does not depend on the static
        // language.
        return chosen.SelectMany(language => LettersWithoutGlyph(folder, language)).Concat(Misfits(folder, chosen));
    }

    protected override void Check()
    {
        foreach (var fault in Faults(Folder, TextBook.Languages.Where(language => Directory.Exists(Folder.Source($"texts/{language}")))))
            Fail(fault);
    }

    static IEnumerable<string> LettersWithoutGlyph(ContentFolder folder, string language)
    {
        var font = FontLanguageOf(language);
        // Remembers the answer for each letter. It is made anew for each language, because the
        // font may differ.
        var known = new Dictionary<Rune, bool>();
        var texts = TextBook.Both.SelectMany(book => book.Read(folder, language))
            .Select(line => (Place: $"{line.Origin}: {line.Key}", line.Text));
        var pages = new DirectoryInfo(folder.Source($"server/pages/{language}"));
        // A missing folder is passed over here, as PageRules tells of each missing page. Pages are
        // read whole, mark-up included.
        if (pages.Exists)
            texts = texts.Concat(pages.EnumerateFiles()
                .Select(page => ($"server/pages/{language}/{page.Name}", File.ReadAllText(page.FullName))));

        foreach (var (place, text) in texts)
        {
            // Runes keep a surrogate pair together: U+1F600 is two chars but one letter to look
            // up.
            foreach (var rune in text.EnumerateRunes())
            {
                if (!known.TryGetValue(rune, out var drawn))
                    known[rune] = drawn = Fonts.Has(rune, font);
                if (!drawn)
                    yield return $"{place} has a letter without a glyph, U+{rune.Value:X4}";
            }
        }
    }

    static List<string> Misfits(ContentFolder folder, List<string> languages)
    {
        var english = TextBook.Game.ByKey(folder, TextBook.English);
        var books = languages.Except([TextBook.English])
            .ToDictionary(language => language, language => TextBook.Game.ByKey(folder, language));
        var faults = new List<string>();
        foreach (var path in BuildRules.WholeLayouts)
        {
            if (Build(path) is not { } root)
                continue;

            var labels = root.All<TaggedText>().Select(text => text.Node.Get<Label>()!).ToList();
            // Measured even when English is not among the chosen languages, because
            // LabelFit.Beyond compares the others with it. Faults by growth are left out of the
            // English report below but stay in this list.
            var misfits = Inspect(labels, TextBook.English, english.GetValueOrDefault);
            if (languages.Contains(TextBook.English))
                faults.AddRange(misfits.Where(fault => !fault.IsByGrowth).Select(fault => $"{path}, {TextBook.English}: {fault}"));

            foreach (var (language, book) in books)
            {
                // Only a missing key falls back to English; an empty translation is measured as it
                // is.
                var own = Inspect(labels, language, key => book.GetValueOrDefault(key) ?? english.GetValueOrDefault(key));
                faults.AddRange(LabelFit.Beyond(misfits, own).Select(fault => $"{path}, {language}: {fault}"));
            }

            root.DestroyNow();
        }

        (TaggedText.Lookup, Fonts.Language) = (null, FontLanguageOf(TextBook.English));
        return faults;
    }

    /// <summary>
    /// Both statics must be set before the labels are measured. The result is copied into a list at
    /// once, so nothing is left to be worked out after the next call has changed them.
    /// </summary>
    static List<LabelFault> Inspect(List<Label> labels, string language, Func<string, string?> lookup)
    {
        Fonts.Language = FontLanguageOf(language);
        // Texts hold a line break as a backslash and an n; it becomes a real one here, so that the
        // label is measured with its true lines.
        TaggedText.Lookup = key => lookup(key)?.Replace(@"\n", "\n");
        return [.. LabelFit.Inspect(labels)];
    }

    /// <summary>Null for a broken layout, which is told elsewhere.</summary>
    static Node? Build(string path)
    {
        // The exception's full name matters: within this namespace the short one means
        // Content.ContentException, and a broken layout would then end the whole check.
        try
        {
            return Assets.Load<Prefab>(path)!.Spawn(active: false);
        }
        catch (Engine.ContentException)
        {
            return null;
        }
    }

    /// <summary>
    /// Enum.Parse throws for a language whose name is no member of SystemLanguage.
    /// </summary>
    static string FontLanguageOf(string language) => game::Utils.FontLanguageOf(Enum.Parse<game::Client.SystemLanguage>(language));
}
