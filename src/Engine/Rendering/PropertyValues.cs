namespace Engine;

/// <summary>Numbers, colours and textures by <see cref="ShaderProperty"/>. One that no shader asks for does no harm.</summary>
public sealed class PropertyValues
{
    // A handful at most, so a search beats a dictionary. The room is made now, not by the first flash of a battle.
    readonly List<Entry> entries = new(capacity: 4);

    internal readonly record struct Entry(int Property, Vector4 Numbers, Texture? Texture = null);

    public void Set(int property, float value) => Set(property, new Vector4(value));

    public void Set(int property, Vector4 value) => Set(new Entry(property, value));

    public void Set(int property, Texture? value) => Set(new Entry(property, Vector4.Zero, value));

    public void Clear() => entries.Clear();

    internal Entry? Find(int property) => IndexOf(property) is >= 0 and var index ? entries[index] : null;

    void Set(Entry entry)
    {
        if (IndexOf(entry.Property) is >= 0 and var index)
            entries[index] = entry;
        else
            entries.Add(entry);
    }

    int IndexOf(int property)
    {
        for (var i = 0; i < entries.Count; i++)
        {
            if (entries[i].Property == property)
                return i;
        }

        return -1;
    }
}
