namespace Server;

/// <summary>The ways in which chance picks.</summary>
static class Draws
{
    /// <param name="seed">Makes every draw repeatable; null for true chance.</param>
    public static Random From(int? seed) => seed is { } start ? new Random(start) : new Random();

    public static T Pick<T>(this Random random, IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    public static T[] Shuffled<T>(this Random random, IEnumerable<T> items)
    {
        T[] shuffled = [.. items];
        random.Shuffle(shuffled);
        return shuffled;
    }

    /// <summary>At least one choice must weigh something.</summary>
    public static T Pick<T>(this Random random, IEnumerable<T> choices, Func<T, double> weight)
    {
        var possible = choices.Where(choice => weight(choice) > 0).ToList();
        var mark = random.NextDouble() * possible.Sum(weight);
        foreach (var choice in possible)
        {
            mark -= weight(choice);
            if (mark < 0)
                return choice;
        }

        return possible[^1];
    }
}
