using System.Text.RegularExpressions;

namespace Content;

/// <summary>A text that the client's code spells out whole.</summary>
/// <param name="Lead">What stands before it in its statement.</param>
/// <param name="Class">The class that its file is named after.</param>
sealed partial record CodeText(string Text, string Lead, string Class, string Place)
{
    /// <summary>All but the pieces of longer texts and the constants that nothing uses.</summary>
    public static List<CodeText> ReadAll(string folder)
    {
        var sources = Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories)
            .ToDictionary(file => Path.GetRelativePath(folder, file), file => WithoutComments(File.ReadAllText(file)));
        var mentions = sources.Values.SelectMany(code => Identifier().Matches(code)).CountBy(name => name.Value).ToDictionary();

        return [.. sources.SelectMany(source => Read(source.Key, source.Value)).Where(IsUsed)];

        bool IsUsed(CodeText text) => ConstantName().Match(text.Lead) is not { Success: true } name || mentions[name.Value] > 1;
    }

    static IEnumerable<CodeText> Read(string file, string code)
    {
        foreach (Match token in Token().Matches(code))
        {
            var lead = code[(code.LastIndexOf(';', token.Index) + 1)..token.Index];
            var rest = code.AsSpan(token.Index + token.Length);
            var isPiece = lead.EndsWith('$') || lead.EndsWith("+ ") || rest.StartsWith(" +");
            if (token.Groups["text"] is not { Length: > 0 } text || isPiece)
                continue;

            var line = code.AsSpan(0, token.Index).Count('\n') + 1;
            yield return new CodeText(text.Value, lead, Path.GetFileName(file).Split('.')[0], $"src/Client/{file}({line})");
        }
    }

    static string WithoutComments(string code) => Token().Replace(code, token => token.Value.StartsWith("//") ? "" : token.Value);

    /// <summary>A comment, a character or a text: each hides the beginning of another.</summary>
    [GeneratedRegex("""//.*|'(\\.|[^'\\])'|"(?<text>(\\.|[^"\\\n])*)(")""")]
    private static partial Regex Token();

    [GeneratedRegex(@"[A-Za-z_]\w+")]
    private static partial Regex Identifier();

    [GeneratedRegex(@"\w\w+(?= = $)(?<=const string \w+)", RegexOptions.RightToLeft)]
    private static partial Regex ConstantName();
}
