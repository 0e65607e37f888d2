namespace Engine;

/// <summary>Art of one kind, read from its text once. What is missing or broken is logged once and stays null.</summary>
sealed class ArtShelf<T> where T : class
{
    readonly Dictionary<string, T?> items = [];
    readonly Func<string, string, T> parse;

    /// <param name="parse">Makes the item from its text and its path.</param>
    public ArtShelf(Func<string, string, T> parse)
    {
        this.parse = parse;
        Game.OnReset(items.Clear);
    }

    public T? Load(string path)
    {
        if (items.TryGetValue(path, out var item))
            return item;

        try
        {
            if (Assets.Load<string>(path) is { } text)
                item = parse(text, path);
        }
        catch (InvalidDataException broken)
        {
            Log.Error(broken.Message);
        }

        return items[path] = item;
    }
}
