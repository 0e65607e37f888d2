namespace Client;

/// <summary>Sorts a list in place, so that entries which are equal do not change places each time.</summary>
static class StableSort
{
    public static void SortStably<T, TKey>(this List<T> list, Func<T, TKey> keyOf, IComparer<TKey>? order = null)
    {
        T[] sorted = [.. list.OrderBy(keyOf, order)];
        list.Clear();
        list.AddRange(sorted);
    }
}
