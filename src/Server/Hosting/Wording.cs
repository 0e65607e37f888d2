using System.Collections.Concurrent;
using System.Globalization;

namespace Server;

/// <summary>The game's texts for what the servers word themselves, in the language of whoever asks.</summary>
static class Wording
{
    public const string English = nameof(Language.English);

    static readonly ConcurrentDictionary<string, string[]> Tables = [];

    static readonly string Folder = Path.Combine(ServerContent.Folder, "packed/GameText");

    public static IReadOnlyList<string> Languages { get; } = [.. Directory.GetFiles(Folder).Select(file => Path.GetFileName(file))];

    /// <param name="language">Its name; any that the game does not speak means English.</param>
    public static string Of(string language, GameTextTag tag, params object[] arguments) =>
        string.Format(CultureInfo.InvariantCulture, TableOf(language)[(int)tag], arguments);

    static string[] TableOf(string language) => Tables.GetOrAdd(Languages.Contains(language) ? language : English, known =>
        TextTableAsset.Read(File.ReadAllBytes(Path.Combine(Folder, known))));
}
