/// <summary>A plain entry for an item: its name, as it is given, or the word for clearing a choice.</summary>
public sealed class ItemElement : Component
{
    public Sprite itemImage = null!;
    public Label itemName = null!;

    public int id { get; private set; }

    public void SetItem(int id, string? nameKey)
    {
        this.id = id;
        itemName.Text = string.IsNullOrEmpty(nameKey) ? GameTextManager.GetText(GameTextTag.clear) : nameKey;
    }
}
