using System.Text.RegularExpressions;

namespace Content;

/// <summary>The sprites that layouts spell out; a name that a parameter fills in is known only to the game.</summary>
sealed partial class LayoutRules : Rules
{
    protected override void Check()
    {
        foreach (var file in Directory.EnumerateFiles(Folder.Source("Prefabs"), "*.prefab", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(Folder.Source(""), file);
            foreach (var (index, line) in File.ReadLines(file).Index())
            {
                foreach (Match sprite in SpriteWord().Matches(line.Split("# ")[0]))
                    Resource(ResourceKind.Sprite, sprite.Value, $"{name}({index + 1})");
            }
        }
    }

    // The same word names an effect, which begins with a small letter, and a texture, which is a path.
    [GeneratedRegex(@"(?<= =)[A-Z]\w*(?= |$)")]
    private static partial Regex SpriteWord();
}
