/*
 * Shows one icon or frame, marked as worn, selected or not owned. Set puts up the sprite first,
 * and a photo replaces it once loaded.
 */
namespace Client;

/// <summary>One picture of a <see cref="CollectionPage"/>.</summary>
public sealed class CollectionElement : Component
{
    public Sprite picture = null!;
    public Picture photo = null!;
    public Node coverGroup = null!;
    public Node current = null!;
    public Node select = null!;

    public Collectible Entry { get; private set; } = null!;

    public void Set(Collectible entry, bool isCurrent, bool isSelected)
    {
        Entry = entry;
        picture.SpriteName = entry.Sprite;
        (coverGroup.Active, current.Active, select.Active) = (!entry.IsHave, isCurrent, isSelected);
        ShowPhoto(null);
        if (entry.PhotoUrl is not { } url)
            return;

        LoadTextureFromCacheOrDownload.Instance.GetProfileTexture(isMine: true, url, (_, texture) =>
        {
            // The cell may be gone or hold another entry by now, and the late photo is then
            // dropped. Entries are records compared by value, so a redraw with equal data still
            // accepts it.
            if (IsAlive && Entry == entry)
                ShowPhoto(texture);
        });
    }

    /// <summary>The sprite stands in for a photo that has not come, or never will.</summary>
    void ShowPhoto(Texture? texture) =>
        (photo.Texture, photo.Node.Active, picture.Node.Active) = (texture, texture != null, texture == null);
}
