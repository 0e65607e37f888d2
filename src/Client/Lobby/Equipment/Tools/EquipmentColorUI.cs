/// <summary>One colour that a piece of armour can have.</summary>
public sealed class EquipmentColorUI : Component
{
    public Sprite color = null!;
    public Node lockColor = null!;
    public Node selectColor = null!;

    /// <summary>The colour's bit in the item's colours.</summary>
    public ushort Mask { get; private set; }

    public bool IsOwned { get; private set; }

    public bool IsSelected { get; private set; }

    public void Set(ushort mask, Color tint, bool isOwned, bool isSelected)
    {
        (Mask, IsOwned, IsSelected) = (mask, isOwned, isSelected);
        color.Color = tint;
        (lockColor.Active, selectColor.Active) = (!isOwned, isSelected);
    }
}
