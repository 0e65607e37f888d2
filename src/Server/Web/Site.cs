/*
 * Answers web requests for patch files and for HTML pages in the player's language. Find is the
 * entry: it returns a patch file as raw bytes, or takes a leading language off the path and lets
 * PageAt choose a page name. Read loads that page, Odds and Awakenings fill its marks from the
 * game's tables, and Html carries the language into its links. The lists of files are built once,
 * while their contents are read anew for each request. Null means that nothing matches.
 */
using System.Globalization;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>The body of an HTTP answer and its media type.</summary>
sealed record Document(byte[] Bytes, string Type)
{
    public const string Binary = "application/octet-stream";
    public const string Html = "text/html; charset=utf-8";
}

/// <summary>
/// The pages and the patch folder. A path only selects among the files that were listed, so it cannot lead elsewhere.
/// </summary>
static class Site
{
    /// <summary>
    /// PathOf builds addresses with this, and PageAt recognises them by the segment "pages", so the
    /// two must change together.
    /// </summary>
    public const string PagesPath = "/pages/";
    public const string PatchPath = "/patch/";

    /// <summary>Where the clients' patcher looks for the files of a patch.</summary>
    const string PatchFolder = "Android/base/";

    /// <summary>
    /// Find replaces these marks in any page that holds them; a page without them stays as it is.
    /// </summary>
    const string OddsMark = "<!-- odds -->";
    const string AwakeningsMark = "<!-- awakenings -->";

    /// <summary>How the help centre's addresses and those of the terms name the languages.</summary>
    static readonly Dictionary<string, string> LanguageCodes = new()
    {
        ["ko"] = nameof(Language.Korean),
        ["ja"] = nameof(Language.Japanese),
        ["zh-cn"] = nameof(Language.ChineseSimplified),
        ["zh-tw"] = nameof(Language.ChineseTraditional),
        ["fr"] = nameof(Language.French),
        ["es"] = nameof(Language.Spanish),
        ["id"] = nameof(Language.Indonesian),
        ["th"] = nameof(Language.Thai),
        ["vi"] = nameof(Language.Vietnamese),
        ["KOR"] = nameof(Language.Korean),
        ["JP"] = nameof(Language.Japanese),
    };

    /// <summary>The files of each language's pages. One that a language lacks is shown in English.</summary>
    static readonly Dictionary<string, Dictionary<string, string>> Pages = Wording.Languages
        .Where(language => Directory.Exists(Path.Combine(ServerContent.Folder, "server/pages", language)))
        .ToDictionary(language => language, language => FilesOf($"server/pages/{language}"));

    /// <summary>
    /// The position is the index into a box's Chances and Points, so the order must follow the
    /// table. The fifth place is rarity_6, not rarity_5.
    /// </summary>
    static readonly GameTextTag[] Rarities =
        [GameTextTag.rarity_1, GameTextTag.rarity_2, GameTextTag.rarity_3, GameTextTag.rarity_4, GameTextTag.rarity_6];

    /// <summary>
    /// Pairs a row of the awakening table with its title; the page lists them in this order.
    /// </summary>
    static readonly (int Row, GameTextTag Title)[] Tries =
    [
        (AwakeningData.TRY_GEAR_NORAL, GameTextTag.odds_weapon), (AwakeningData.TRY_GEAR_GREAT, GameTextTag.odds_weapon_again),
        (AwakeningData.TRY_ARMOR_NORAL, GameTextTag.odds_armor), (AwakeningData.TRY_ARMOR_GREAT, GameTextTag.odds_armor_again),
        (AwakeningData.TRY_GEAR_LEGEND, GameTextTag.odds_weapon_legend), (AwakeningData.TRY_ARMOR_LEGEND, GameTextTag.odds_armor_legend),
    ];

    static readonly Dictionary<string, string> PatchFiles = FilesOf("packed/Patch");

    public static Document? Find(string path, IQueryCollection query, Origin origin)
    {
        if (path.StartsWith(PatchPath, StringComparison.Ordinal))
        {
            // Both /patch/Android/base/a.bin and /patch/a.bin select a.bin. The keys are bare file
            // names, so a path with any other folder in it finds nothing.
            return PatchFiles.TryGetValue(path[PatchPath.Length..].TrimStart('/').Replace(PatchFolder, ""), out var patch)
                ? new Document(File.ReadAllBytes(patch), Document.Binary)
                : null;
        }

        // The path /French/pages/help.html splits into an empty part, French and the rest. A path
        // of one segment, such as /French.html, has no third part and stays whole.
        var own = path.Split('/', 3) is ["", var first, _] && Enum.TryParse<Language>(first, out _) ? first : null;
        // Cuts the slash and the language, so the rest still begins with a slash:
        // /pages/help.html.
        if (own is not null)
            path = path[(own.Length + 1)..];

        var language = own ?? LanguageIn(path, query);
        if (Invitations.ParameterOf(path) is { } parameter)
        {
            var invitation = Read(language, Invitations.PageOf(parameter))!;
            // Passes own rather than language, so an invitation's links get a prefix only when its
            // address had one.
            return Html(Invitations.Fill(invitation, parameter, query["cid"].ToString(), origin.AddressOf(WebServer.GatePath)), own);
        }

        return PageAt(path, query) is { } name && Read(language, name) is { } page
            ? Html(page.Replace(OddsMark, Odds(language)).Replace(AwakeningsMark, Awakenings(language)), own ?? language)
            : null;
    }

    /// <summary>The address of a page in a language, which the pages that it links to share.</summary>
    public static string PathOf(string language, string page) => PathOf(language) + PagesPath + page;

    /// <summary>
    /// English has no prefix, so its addresses are the same as those that name no language.
    /// </summary>
    static string PathOf(string? language) => language is null or Wording.English ? "" : $"/{language}";

    /// <summary>
    /// In French, a link to /pages/odds.html becomes /French/pages/odds.html. Links that do not
    /// begin with a slash are left alone.
    /// </summary>
    static Document Html(string page, string? language) =>
        new(Encoding.UTF8.GetBytes(page.Replace("href=\"/", $"href=\"{PathOf(language)}/")), Document.Html);

    /// <summary>
    /// A language without a folder falls back to English altogether, and one that lacks a page does
    /// so for that page. The English folder itself must exist, as the lookup throws without it.
    /// </summary>
    static string? Read(string language, string page) =>
        Pages.GetValueOrDefault(language, Pages[Wording.English]).GetValueOrDefault(page) is { } own ? File.ReadAllText(own)
        : Pages[Wording.English].GetValueOrDefault(page) is { } english ? File.ReadAllText(english)
        : null;

    /// <summary>The language of an address that does not begin with one.</summary>
    static string LanguageIn(string path, IQueryCollection query) => path.Split('/', StringSplitOptions.RemoveEmptyEntries) switch
    {
        ["hc", var code, ..] => LanguageCodes.GetValueOrDefault(code, Wording.English),
        ["management_view.php"] => LanguageCodes.GetValueOrDefault(query["ca_name"].ToString(), Wording.English),
        [.., var name] when Enum.TryParse<Language>(
            Path.GetFileNameWithoutExtension(name).Split('_')[0], ignoreCase: true, out var language) => language.ToString(),
        _ => Wording.English,
    };

    /// <summary>
    /// The first match wins, so the order matters: article 1 must stand before the other articles,
    /// and both before the general "hc" arm, which would swallow them.
    /// </summary>
    static string? PageAt(string path, IQueryCollection query) => path.Split('/', StringSplitOptions.RemoveEmptyEntries) switch
    {
        ["pages", var name] => name,
        ["management_view.php"] => query["type"] == "PP" ? "privacy.html" : "terms.html",
        ["hc", .., "requests", "new"] => "report.html",
        ["hc", .., "articles", "1"] => "odds.html",
        ["hc", .., "articles", _] => "article.html",
        ["hc", ..] => "centre.html",
        ["cs", .., "ToS.html"] => "terms.html",
        ["Download", "test.html"] => "test.html",
        ["youtubetest", ..] => "videos.html",
        [.., var name] when name.EndsWith("_PP.html", StringComparison.Ordinal) => "privacy.html",
        [.., var name] when name.EndsWith("_ToS.html", StringComparison.Ordinal) => "terms.html",
        [.., var name] when name.EndsWith("_AP.html", StringComparison.Ordinal) => "odds.html",
        [.., var name] when Enum.TryParse<Language>(Path.GetFileNameWithoutExtension(name), out _) => "help.html",
        _ => null,
    };

    /// <summary>Written from the table that the draws use, so the page cannot go stale.</summary>
    static string Odds(string language) => string.Concat(ServerContent.Tables.BoxOdds.Rows.Select(box =>
    {
        var name = Wording.Of(language, Enum.Parse<GameTextTag>(ServerContent.Tables.Rirer.GetData(box.Id)!.NameKey));
        // A box whose GoldMax is 0 gets no line about gold.
        var gold = box.GoldMax > 0 ? "<br>" + Wording.Of(language, GameTextTag.odds_gold, box.GoldMin, box.GoldMax) : "";
        // The index is attached before the zero chances are filtered out; the other way round, the
        // later chances would get the wrong rarity and points. Chances are stored tenfold: 125 is
        // shown as 12.5.
        var chances = box.Chances.Index().Where(chance => chance.Item > 0).Select(chance => Wording.Of(
            language, GameTextTag.odds_chance, Wording.Of(language, Rarities[chance.Index]), chance.Item / 10.0, box.Points[chance.Index]));
        return $"<h2>{name}</h2>\n<p>{Wording.Of(language, GameTextTag.odds_cards, box.Cards)}{gold}</p>\n"
            + $"<ul>\n{string.Concat(chances.Select(chance => $"<li>{chance}</li>\n"))}</ul>\n";
    }));

    static string Awakenings(string language) => string.Concat(Tries.Select(each =>
    {
        var row = ServerContent.Tables.Awakening.GetData(each.Row)!;
        // The invariant culture keeps the percentages independent of the machine's settings: 0.25
        // gives 25%, rounded to whole numbers.
        return string.Create(CultureInfo.InvariantCulture,
            $"<tr><td>{Wording.Of(language, each.Title)}</td><td>{row.ProbabilityFailed:0%}</td><td>{row.ProbabilityAwakening:0%}</td>"
            + $"<td>{row.ProbabilityGreatAwakening:0%}</td></tr>\n");
    }));

    /// <summary>
    /// Maps each file name to its path, without looking into subfolders. GetFiles throws when the
    /// folder is missing, which is why Pages tests for it first; the patch folder has to exist.
    /// </summary>
    static Dictionary<string, string> FilesOf(string folder) =>
        Directory.GetFiles(Path.Combine(ServerContent.Folder, folder)).ToDictionary(file => Path.GetFileName(file));
}
