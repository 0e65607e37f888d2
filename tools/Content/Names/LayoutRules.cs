using System.Text.RegularExpressions;

namespace Content;

/// <summary>The names that layouts and paths spell out; one that a parameter fills in is met when its prefab is built.</summary>
sealed class LayoutRules : Rules
{
    static readonly string[] Folders = ["Prefabs", "Scenes", "paths"];

    // A bare "=" names a sprite, a recipe, which begins with a small letter, or a texture, which is a path.
    static readonly (ResourceKind Kind, Regex Word)[] Words =
    [
        (ResourceKind.Sprite, new(@"(?<= (\w*[sS]prite)?=)[A-Z]\w*(?= |$)")),
        (ResourceKind.Texture, new(@"(?<= =)Texture/[\w/]+(?= |$)")),
        (ResourceKind.Recipe, new(@"(?<= effect=|\bfx \w+ .*(?<= )=)[a-z][\w-]*(?= |$)")),
        (ResourceKind.Clip, new(@"(?<=\+ClipPlayer .*\bclip=)[\w-]+(?= |$)")),
    ];

    protected override void Check()
    {
        var files = Folders.SelectMany(folder => Directory.EnumerateFiles(Folder.Source(folder), "*", SearchOption.AllDirectories));
        foreach (var file in files.Where(file => Path.GetExtension(file) is ".prefab" or ".paths"))
        {
            var name = Path.GetRelativePath(Folder.Source(""), file);
            foreach (var (index, line) in File.ReadLines(file).Index())
                CheckLine(line.Split("# ")[0], $"{name}({index + 1})");
        }
    }

    void CheckLine(string line, string place)
    {
        foreach (var (kind, word) in Words)
        {
            foreach (Match name in word.Matches(line))
                Resource(kind, name.Value, place);
        }
    }
}
