namespace Server;

/// <summary>The ways in which chance picks.</summary>
static class Draws
{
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

/// <summary>Finds an entry of a list, making it when there is none.</summary>
static class ListEntries
{
    public static T FindOrAdd<T>(this List<T> list, Predicate<T> match, Func<T> make) where T : class
    {
        if (list.Find(match) is not { } entry)
            list.Add(entry = make());

        return entry;
    }
}
