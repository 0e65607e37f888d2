namespace Client;

/// <summary>One picture of a <see cref="CollectionPage"/>.</summary>
public sealed class CollectionElement : Component
{
    public Sprite picture = null!;
    public Node coverGroup = null!;
    public Node current = null!;
    public Node select = null!;

    public Collectible Entry { get; private set; } = null!;

    public void Set(Collectible entry, bool isCurrent, bool isSelected)
    {
        Entry = entry;
        picture.SpriteName = entry.Sprite;
        (coverGroup.Active, current.Active, select.Active) = (!entry.IsHave, isCurrent, isSelected);
    }
}
