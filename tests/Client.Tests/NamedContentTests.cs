using System.Text.RegularExpressions;

namespace Client.Tests;

/// <summary>The content checker reads rows and layouts; the names that only the code spells out are looked for here.</summary>
public sealed partial class NamedContentTests
{
    [Fact]
    public void Every_sprite_that_the_code_names_exists()
    {
        var sources = Directory.EnumerateFiles(Path.Combine(Assets.ContentFolder, "../src/Client"), "*.cs",
            SearchOption.AllDirectories);
        var names = sources.SelectMany(file => SpriteAssignment().Matches(File.ReadAllText(file)))
            .SelectMany(assignment => WholeName().Matches(assignment.Value))
            .Select(name => name.Groups[1].Value)
            .ToHashSet();

        Assert.Contains("Btn_Enable_02", names);
        Assert.DoesNotContain(names, name => !SpriteAtlas.Has(name));
    }

    [GeneratedRegex(@"SpriteName\b[^;=]*=[^;]*;")]
    private static partial Regex SpriteAssignment();

    // Neither a piece of a name that is put together at run time, nor an argument of some call.
    [GeneratedRegex(@"(?<=[=?:>] )""([A-Za-z]\w*[A-Za-z0-9])""(?! \+)")]
    private static partial Regex WholeName();
}
