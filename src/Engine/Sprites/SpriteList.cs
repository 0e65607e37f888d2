using System.Globalization;

namespace Engine;

/// <summary>
/// Reads the lists beside the sprites. A line is <c>name WxH border [note]</c> for a drawing, or
/// <c>name = other [#tint]</c> for a further name of one.
/// </summary>
sealed class SpriteList
{
    readonly Dictionary<string, SpriteArt> drawings = [];
    readonly Dictionary<string, Alias> aliases = [];

    /// <summary>What is wrong with the lists, each with its file and line.</summary>
    public List<string> Faults { get; } = [];

    public void Read(string file, string text)
    {
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            var place = $"{file}:{++number}";
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words is not [] && !words[0].StartsWith('#') && !TryTake(words, place))
                Faults.Add($"{place}: expected 'name WxH border' or 'name = sprite [#tint]'");
        }
    }

    /// <summary>Every name with its sprite. A drawing wins over an alias of its name.</summary>
    public Dictionary<string, SpriteArt> Resolve(IReadOnlyDictionary<string, string> files)
    {
        Faults.AddRange(files.Keys.Except(drawings.Keys).Select(name => $"{files[name]} has no line in a list of sprites"));
        Faults.AddRange(drawings.Keys.Except(files.Keys).Select(name => $"The sprite '{name}' is listed, but has no drawing"));

        var all = drawings.Where(entry => files.ContainsKey(entry.Key)).ToDictionary();
        var waiting = aliases.Where(entry => !all.ContainsKey(entry.Key)).ToList();

        // An alias may stand for another, in any order of the files: each round takes those whose target is known.
        while (waiting.RemoveAll(entry => TryResolve(all, entry.Key, entry.Value)) > 0)
        {
        }

        Faults.AddRange(waiting.Select(entry => $"{entry.Value.Place}: there is no sprite '{entry.Value.Target}'"));
        return all;
    }

    static bool TryResolve(Dictionary<string, SpriteArt> all, string name, Alias alias) =>
        all.TryGetValue(alias.Target, out var art) && all.TryAdd(name, art with { Tint = alias.Tint ?? art.Tint });

    bool TryTake(string[] words, string place)
    {
        switch (words)
        {
            case [var name, "=", var target]:
                aliases[name] = new Alias(target, null, place);
                return true;
            case [var name, "=", var target, var tint] when Color.TryParse(tint, out var color):
                aliases[name] = new Alias(target, color, place);
                return true;
            case [var name, var size, var edges, ..] when Numbers(size, 'x') is [> 0 and var width, > 0 and var height]:
                if (BorderOf(Numbers(edges, ',')) is not { } border)
                    return false;
                if (!drawings.TryAdd(name, new SpriteArt(name, new Vector2(width, height), border)))
                    Faults.Add($"{place}: the sprite '{name}' is listed twice");
                return true;
            default:
                return false;
        }
    }

    static Border? BorderOf(float[] numbers) => numbers switch
    {
        [>= 0 and var all] => new Border(all, all, all, all),
        [>= 0 and var left, >= 0 and var top, >= 0 and var right, >= 0 and var bottom] => new Border(left, top, right, bottom),
        _ => null,
    };

    static float[] Numbers(string text, char between) =>
        [.. text.Split(between).Select(part => float.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : -1)];

    readonly record struct Alias(string Target, Color? Tint, string Place);
}
