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
    public const string PagesPath = "/pages/";
    public const string PatchPath = "/patch/";

    /// <summary>Where the clients' patcher looks for the files of a patch.</summary>
    const string PatchFolder = "Android/base/";

    const string OddsMark = "<!-- odds -->";
    const string AwakeningsMark = "<!-- awakenings -->";

    static readonly Dictionary<string, string> Pages = FilesOf("server/pages");
    static readonly Dictionary<string, string> PatchFiles = FilesOf("packed/Patch");

    public static Document? Find(string path, IQueryCollection query)
    {
        if (path.StartsWith(PatchPath, StringComparison.Ordinal))
        {
            return PatchFiles.TryGetValue(path[PatchPath.Length..].TrimStart('/').Replace(PatchFolder, ""), out var patch)
                ? new Document(File.ReadAllBytes(patch), Document.Binary)
                : null;
        }

        if (Invitations.ParameterOf(path) is { } parameter)
            return Html(Invitations.Fill(File.ReadAllText(Pages[Invitations.Page]), parameter, query["cid"].ToString()));

        return PageAt(path, query) is { } name && Pages.TryGetValue(name, out var page)
            ? Html(File.ReadAllText(page).Replace(OddsMark, Odds()).Replace(AwakeningsMark, Awakenings()))
            : null;
    }

    static Document Html(string page) => new(Encoding.UTF8.GetBytes(page), Document.Html);

    /// <summary>The help pages are asked for by language; all get the English one.</summary>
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
    static string Odds() => string.Concat(ServerContent.Tables.BoxOdds.Rows.Select(box =>
    {
        var gold = box.GoldMax > 0 ? $" and {box.GoldMin} to {box.GoldMax} gold" : "";
        var chances = box.Chances.Index()
            .Where(chance => chance.Item > 0)
            .Select(chance => string.Create(CultureInfo.InvariantCulture,
                $"<li>{(eEquipmentRarity)chance.Index} {chance.Item / 10.0}%: {PointsOf(box.Points[chance.Index])}</li>\n"));
        return $"<h2>{box.Title}</h2>\n<p>{box.Cards} {(box.Cards == 1 ? "card" : "cards")}{gold}</p>\n"
            + $"<ul>\n{string.Concat(chances)}</ul>\n";
    }));

    static string Awakenings()
    {
        (int Row, string Title)[] tries =
        [
            (AwakeningData.TRY_GEAR_NORAL, "Weapon"), (AwakeningData.TRY_GEAR_GREAT, "Weapon, again"),
            (AwakeningData.TRY_ARMOR_NORAL, "Armor"), (AwakeningData.TRY_ARMOR_GREAT, "Armor, again"),
            (AwakeningData.TRY_GEAR_LEGEND, "Legend weapon"), (AwakeningData.TRY_ARMOR_LEGEND, "Legend armor"),
        ];
        return string.Concat(tries.Select(each =>
        {
            var row = ServerContent.Tables.Awakening.GetData(each.Row)!;
            return string.Create(CultureInfo.InvariantCulture,
                $"<tr><td>{each.Title}</td><td>{row.ProbabilityFailed:0%}</td><td>{row.ProbabilityAwakening:0%}</td>"
                + $"<td>{row.ProbabilityGreatAwakening:0%}</td></tr>\n");
        }));
    }

    static string PointsOf(int count) => count == 1 ? "1 point" : $"{count} points";

    static Dictionary<string, string> FilesOf(string folder) =>
        Directory.GetFiles(Path.Combine(ServerContent.Folder, folder)).ToDictionary(file => Path.GetFileName(file));
}
