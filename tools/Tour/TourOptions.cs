namespace Tour;

/// <summary>What the command line asks for.</summary>
/// <param name="Folder">Where the pictures go; null to take none.</param>
/// <param name="Part">Which of how many equal parts of the whole tour; the first of one is all of it.</param>
/// <param name="Languages">Those whose texts are measured; without any, the tour is in English and measures none.</param>
sealed record TourOptions(
    string? Folder, List<string> Names, int Width, int Height, (int Number, int Count) Part, IReadOnlyList<SystemLanguage> Languages)
{
    const string AllLanguages = "all";
    const string CheckOnly = "--check";

    public const string Usage = """
        usage: dotnet run -c Release --project tools/Tour -- OUT|--check [--size WIDTHxHEIGHT] [--part N/M] [--language NAME|all] [NAME…]
               dotnet run -c Release --project tools/Tour -- --list
        Saves a picture of each stop, and a contact sheet, in the folder OUT; with --check it takes none. A NAME is a stop or a prefab; * stands for anything.
        With a language the texts are in it, and each that does not fit its place is a failure. "all" saves no pictures.
        """;

    /// <summary>Null when the command line makes no sense.</summary>
    public static TourOptions? Read(string[] arguments)
    {
        var words = arguments.ToList();
        var isCheck = words.Remove(CheckOnly);
        if (Pair(Take(words, "--size"), 'x', (Screen.DefaultWidth, Screen.DefaultHeight)) is not var (width, height)
            || Pair(Take(words, "--part"), '/', (1, 1)) is not { } part || part.First > part.Second)
        {
            return null;
        }

        IReadOnlyList<SystemLanguage> languages = [];
        if (Take(words, "--language") is { } name)
        {
            languages = name == AllLanguages ? Option.TextLanguages
                : Enum.TryParse(name, out SystemLanguage language) && Option.TextLanguages.Contains(language) ? [language] : [];
            if (languages is [])
                return null;
        }

        if (words.Exists(word => word.StartsWith("--")) || (words.Count == 0 && !isCheck))
            return null;

        var (folder, names) = isCheck ? (null, words) : (words[0], words[1..]);
        return new(folder, names, width, height, part, languages);
    }

    /// <summary>Two numbers above 0; the usual ones when there is no text, and null when it says something else.</summary>
    static (int First, int Second)? Pair(string? text, char separator, (int First, int Second) usual) =>
        text is null ? usual
            : text.Split(separator) is [var first, var second] && int.TryParse(first, out var one) && int.TryParse(second, out var two)
                && Math.Min(one, two) > 0 ? (one, two)
            : null;

    /// <summary>Takes an option and the word behind it out of the command line.</summary>
    static string? Take(List<string> words, string option)
    {
        if (words.IndexOf(option) is not (>= 0 and var at))
            return null;

        var value = words.ElementAtOrDefault(at + 1) ?? "";
        words.RemoveRange(at, Math.Min(2, words.Count - at));
        return value;
    }
}
