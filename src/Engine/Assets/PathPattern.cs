using System.Text.RegularExpressions;

namespace Engine;

/// <summary>A path as it is asked for: a name, and the parameters behind its question mark.</summary>
sealed record AssetPath(string Name, Dictionary<string, string> Parameters)
{
    public static AssetPath Parse(string path)
    {
        var parts = path.Split('?', 2);
        var parameters = new Dictionary<string, string>();
        foreach (var pair in parts.Skip(1).SelectMany(query => query.Split('&')).Select(word => word.Split('=', 2)))
            parameters[pair[0]] = pair.ElementAtOrDefault(1) ?? "";

        return new AssetPath(parts[0], parameters);
    }
}

/// <summary>One line of a ".paths" file: it leads many paths to one source and turns their differences into parameters.</summary>
sealed partial class PathPattern(string pattern, string target)
{
    readonly string prefix = pattern.Split('{')[0];

    Regex Shape => field ??= new Regex($"^{Piece().Replace(pattern, ToExpression)}$", RegexOptions.ExplicitCapture);

    public static IEnumerable<PathPattern> ReadAll(string file)
    {
        var lists = new Dictionary<string, string>();
        foreach (var (index, line) in File.ReadLines(file).Index())
        {
            var text = line.Split('#')[0].Trim();
            if (text.Length == 0)
                continue;

            if (Piece().Match(text) is { Groups: var groups } piece && groups["choices"].Success && piece.Length == text.Length)
            {
                lists[$"{{{groups["name"].Value}}}"] = text;
                continue;
            }

            if (text.Split("->", StringSplitOptions.TrimEntries) is not [{ Length: > 0 } from, { Length: > 0 } to])
                throw new ContentException(file, index + 1, "expected \"path -> source key=value …\"");

            from = Piece().Replace(from, piece => lists.GetValueOrDefault(piece.Value, piece.Value));
            var words = to.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            yield return new PathPattern(from, words.Length == 1 ? to : $"{words[0]}?{string.Join('&', words[1..])}");
        }
    }

    /// <summary>Where the path leads, or null when it is not of this pattern.</summary>
    public AssetPath? Lead(AssetPath asked)
    {
        if (!asked.Name.StartsWith(prefix, StringComparison.Ordinal) || Shape.Match(asked.Name) is not { Success: true } match)
            return null;

        var parameters = match.Groups.Values.Skip(1).ToDictionary(group => group.Name, MeaningOf);
        var led = AssetPath.Parse(AssetFile.Fill(target, parameters));
        foreach (var (name, value) in led.Parameters.Concat(asked.Parameters))
            parameters[name] = value;

        return led with { Parameters = parameters };
    }

    /// <summary>All of its paths that begin so; none when one of its pieces takes any name.</summary>
    public IEnumerable<string> PathsBelow(string folder)
    {
        if (!prefix.StartsWith(folder, StringComparison.Ordinal) && !folder.StartsWith(prefix, StringComparison.Ordinal))
            return [];

        IEnumerable<string> paths = [""];
        foreach (Match piece in Piece().Matches(pattern))
            paths = paths.SelectMany(start => SpellingsOf(piece).Select(spelling => start + spelling));

        return paths.Where(path => path.StartsWith(folder, StringComparison.Ordinal));
    }

    static IEnumerable<string> SpellingsOf(Match piece) => piece.Groups["name"].Success
        ? piece.Groups["choices"].Value.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(choice => choice.Split('=')[0])
        : [piece.Value];

    /// <summary>What a piece hands on: the part of the name that it took, or the value that it lists for that part.</summary>
    string MeaningOf(Group taken)
    {
        var choices = Piece().Matches(pattern).First(piece => piece.Groups["name"].Value == taken.Name).Groups["choices"].Value;
        var chosen = choices.Split('|').Select(choice => choice.Split('=')).FirstOrDefault(pair => pair[0] == taken.Value);
        return chosen?[^1] ?? taken.Value;
    }

    static string ToExpression(Match piece)
    {
        if (!piece.Groups["name"].Success)
            return Regex.Escape(piece.Value);

        var allowed = piece.Groups["choices"].Success ? string.Join('|', SpellingsOf(piece).Select(Regex.Escape)) : "[^/]+?";
        return $"(?<{piece.Groups["name"].Value}>{allowed})";
    }

    [GeneratedRegex(@"\{(?<name>\w+)(:(?<choices>[^}]*))?\}|[^{]+")]
    private static partial Regex Piece();
}
