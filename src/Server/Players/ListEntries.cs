namespace Server;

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
