using System.Text.RegularExpressions;
using Engine;

namespace Content;

/// <summary>The terms of the game in every language. A cell "=" means that the language keeps the English word.</summary>
sealed class Glossary
{
    const string Same = "=";

    readonly Dictionary<string, Regex?> kept = [];

    /// <exception cref="ContentException">A row has another number of cells than the first.</exception>
    public static Glossary Read(ContentFolder folder)
    {
        var glossary = new Glossary();
        var path = folder.Source("texts/glossary.tsv");
        if (!File.Exists(path))
            return glossary;

        var rows = File.ReadLines(path).Index().Where(line => line.Item is not ("" or ['#', ..]))
            .Select(line => (Cells: line.Item.Split('\t'), Number: line.Index + 1)).ToList();
        var heads = rows[0].Cells;
        if (rows.Find(row => row.Cells.Length != heads.Length || row.Cells.Contains("")) is { Cells: not null } broken)
            throw new ContentException($"texts/glossary.tsv({broken.Number}): a row has {heads.Length} cells, and none is empty.");

        foreach (var language in TextBook.Languages.Skip(1))
        {
            var column = Array.IndexOf(heads, language);
            if (column < 0)
                throw new ContentException($"texts/glossary.tsv: there is no column {language}.");

            var terms = rows.Where(row => row.Cells[column] == Same).Select(row => Regex.Escape(row.Cells[0]));
            var words = string.Join('|', terms.OrderByDescending(term => term.Length));
            glossary.kept[language] = words == "" ? null : new Regex($@"(?<!\p{{L}})({words})s?(?!\p{{L}})", RegexOptions.IgnoreCase);
        }

        return glossary;
    }

    /// <summary>True when the language may show the English text as it stands: it has no word but those that are kept.</summary>
    public bool Keeps(string english, string language)
    {
        var words = Regex.Replace(Markup.Strip(english), @"\{[^}]*\}|<\w+>|\\n", " ");
        return !(kept.GetValueOrDefault(language)?.Replace(words, "") ?? words).Any(char.IsLetter);
    }
}
