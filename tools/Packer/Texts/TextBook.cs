namespace Content;

/// <summary>One text of one language, and the line on which it stands.</summary>
sealed record TextLine(string Key, string Text, Origin Origin);

/// <summary>One of the two tables of texts: the game's, or the framework's for the screens before it.</summary>
sealed record TextBook(Type Tags, string PackedFolder, bool IsFramework)
{
    public const string English = "English";

    public const string FrameworkSource = "framework.tsv";

    public static TextBook Game { get; } = new(typeof(GameTextTag), "GameText/", IsFramework: false);

    public static TextBook Framework { get; } = new(typeof(StringTag), "", IsFramework: true);

    public static IReadOnlyList<TextBook> Both { get; } = [Game, Framework];

    public static IReadOnlyList<string> Languages { get; } =
    [
        English, "Korean", "Japanese", "ChineseSimplified", "ChineseTraditional",
        "French", "Spanish", "Indonesian", "Thai", "Vietnamese",
    ];

    /// <summary>Every line of a language's sources, repeated keys included.</summary>
    /// <exception cref="ContentException">A line is malformed.</exception>
    public List<TextLine> Read(ContentFolder folder, string language)
    {
        var sources = new DirectoryInfo(folder.Source($"texts/{language}"));
        if (!sources.Exists)
            return [];

        return
        [
            .. sources.EnumerateFiles("*.tsv")
                .Where(file => file.Name == FrameworkSource == IsFramework)
                .OrderBy(file => file.Name, StringComparer.Ordinal)
                .SelectMany(file => ReadFile(folder, $"texts/{language}/{file.Name}")),
        ];
    }

    /// <summary>A language's own texts by key; of a repeated key the first.</summary>
    public Dictionary<string, string> ByKey(ContentFolder folder, string language) =>
        Read(folder, language).DistinctBy(line => line.Key).ToDictionary(line => line.Key, line => line.Text);

    static IEnumerable<TextLine> ReadFile(ContentFolder folder, string path) => File.ReadLines(folder.Source(path)).Index()
        .Where(line => !string.IsNullOrWhiteSpace(line.Item) && !line.Item.StartsWith('#'))
        .Select(line => Parse(line.Item, new Origin(path, line.Index + 1)));

    static TextLine Parse(string line, Origin origin)
    {
        var cells = line.Split('\t');
        var numbered = ushort.TryParse(cells[0], out _);
        if (cells[(numbered ? 1 : 0)..] is not [var key, var text] || !IsIdentifier(key))
            throw new ContentException($"{origin}: a line is a number (or none), a key and a text, with a tab between them.");

        return new TextLine(key, text, origin);
    }

    static bool IsIdentifier(string key) =>
        key is [not (>= '0' and <= '9'), ..] && key.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '_');
}
