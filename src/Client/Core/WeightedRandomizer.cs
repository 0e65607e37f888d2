/// <summary>Makes a <see cref="WeightedRandomizer{T}"/> for the item type of a map.</summary>
public static class WeightedRandomizer
{
    public static WeightedRandomizer<T> From<T>(Dictionary<T, int> weights) where T : notnull => new(weights);
}

/// <summary>Picks items by their weights. The map is the caller's, and a change to it counts from the next pick.</summary>
public sealed class WeightedRandomizer<T>(Dictionary<T, int> weights) where T : notnull
{
    /// <exception cref="InvalidOperationException">The map is empty.</exception>
    public T TakeOne()
    {
        var total = 0;
        foreach (var weight in weights.Values)
            total += weight;

        var roll = Rand.Source.Next(total);
        foreach (var (item, weight) in weights)
        {
            if (roll < weight)
                return item;

            roll -= weight;
        }

        return weights.Keys.Last();
    }
}
