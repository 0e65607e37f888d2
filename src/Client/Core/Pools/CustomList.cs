/// <summary>A list that tells its owner after it was filled, added to or removed from.</summary>
/// <remarks>Inserting, clearing and indexed writes are silent, and so is everything done through the base type.</remarks>
public sealed class CustomList<T> : List<T>
{
    readonly Action? onChanged;

    public CustomList(Action? onChanged) : this([], onChanged)
    {
    }

    public CustomList(IEnumerable<T> items, Action? onChanged) : base(items)
    {
        this.onChanged = onChanged;
        onChanged?.Invoke();
    }

    public void SetList(IEnumerable<T>? items)
    {
        // The items may be a view of this very list.
        T[] wanted = [.. items ?? []];
        Clear();
        AddRange(wanted);
        onChanged?.Invoke();
    }

    public new void Add(T item)
    {
        base.Add(item);
        onChanged?.Invoke();
    }

    public new bool Remove(T item)
    {
        var removed = base.Remove(item);
        onChanged?.Invoke();
        return removed;
    }

    public new int RemoveAll(Predicate<T> match)
    {
        var removed = base.RemoveAll(match);
        onChanged?.Invoke();
        return removed;
    }

    public new void RemoveAt(int index)
    {
        base.RemoveAt(index);
        onChanged?.Invoke();
    }
}
