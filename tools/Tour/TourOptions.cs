namespace Tour;

/// <summary>What the command line asks for.</summary>
/// <param name="Folder">Where the pictures go; null to take none.</param>
/// <param name="Languages">Those whose texts are measured; without any, the tour is in English and measures none.</param>
sealed record TourOptions(string? Folder, List<string> Names, int Width, int Height, IReadOnlyList<SystemLanguage> Languages)
{
    const string AllLanguages = "all";
    const string CheckOnly = "--check";

    public const string Usage = """
        usage: dotnet run -c Release --project tools/Tour -- OUT|--check [--size WIDTHxHEIGHT] [--language NAME|all] [NAME…]
               dotnet run -c Release --project tools/Tour -- --list
        Saves a picture of each stop, and a contact sheet, in the folder OUT; with --check it takes none. A NAME is a stop or a prefab; * stands for anything.
        With a language the texts are in it, and each that does not fit its place is a failure. "all" saves no pictures.
        """;

    /// <summary>Null when the command line makes no sense.</summary>
    public static TourOptions? Read(string[] arguments)
    {
        var words = arguments.ToList();
        var isCheck = words.Remove(CheckOnly);
        var (width, height) = (Screen.DefaultWidth, Screen.DefaultHeight);
        if (Take(words, "--size") is { } size
            && !(size.Split('x') is [var first, var second] && int.TryParse(first, out width) && int.TryParse(second, out height)
                && Math.Min(width, height) > 0))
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

        return isCheck ? new(null, words, width, height, languages) : new(words[0], words[1..], width, height, languages);
    }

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
