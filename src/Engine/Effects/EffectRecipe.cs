namespace Engine;

/// <summary>An effect as the texts of <c>content/effects</c> describe it: a name and layers in drawing order.</summary>
public sealed class EffectRecipe
{
    const string Folder = "effects";
    const string Extension = ".effects";

    static Dictionary<string, EffectRecipe>? known;

    static EffectRecipe() => Game.OnReset(() => known = null);

    EffectRecipe(string name, EffectLayer[] layers)
    {
        Name = name;
        Layers = layers;
        Seconds = layers.Select(layer => layer.Life > 0 && !layer.Loops ? layer.Delay + layer.Life : float.PositiveInfinity)
            .DefaultIfEmpty().Max();
        Reach = layers.Select(layer => layer.Reach).DefaultIfEmpty().Max();
    }

    public static IReadOnlyCollection<string> Names => Known.Keys;

    public string Name { get; }

    /// <summary>Until its last layer is gone; infinite when one lasts or loops.</summary>
    public float Seconds { get; }

    internal EffectLayer[] Layers { get; }

    internal float Reach { get; }

    static Dictionary<string, EffectRecipe> Known => known ??= LoadAll();

    /// <summary>Null, and logged once, when no text has an effect of that name.</summary>
    public static EffectRecipe? Find(string name)
    {
        if (!Known.TryGetValue(name, out var recipe))
            Log.Once($"There is no effect '{name}' in {Folder}");

        return recipe;
    }

    /// <exception cref="ContentException">The text is no list of effects.</exception>
    public static List<EffectRecipe> Parse(string text, string file)
    {
        var recipes = new List<(string Name, List<EffectLayer> Layers)>();
        foreach (var line in WordLine.Split(text, file))
        {
            if (line.Indent == 0)
                recipes.Add((line.Word(), []));
            else if (recipes.Count > 0)
                recipes[^1].Layers.Add(EffectLayer.Read(line));

            line.End();
        }

        return recipes.ConvertAll(recipe => new EffectRecipe(recipe.Name, [.. recipe.Layers]));
    }

    static Dictionary<string, EffectRecipe> LoadAll()
    {
        var recipes = new Dictionary<string, EffectRecipe>();
        foreach (var path in Assets.List(Folder, Extension))
        {
            foreach (var recipe in Parse(Assets.Text(path + Extension)!, path + Extension))
            {
                if (!recipes.TryAdd(recipe.Name, recipe))
                    Log.Error($"{path}: there is another effect called '{recipe.Name}'");
            }
        }

        return recipes;
    }
}
