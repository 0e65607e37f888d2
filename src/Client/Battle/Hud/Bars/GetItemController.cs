/// <summary>Counts the items of the season quest that the own hero has just found.</summary>
public sealed class GetItemController : GainCounter
{
    public Sprite itemSprite = null!;
    public Label itemCountText = null!;

    public void AddItem(int add)
    {
        var count = Add(add);
        itemCountText.Text = count > 1 ? $"x{count:n0}" : "";
    }

    protected override void OnCreate()
    {
        if (UIGetItem.SeasonQuestItem is { } item)
            itemSprite.SpriteName = UIGetItem.QuestIconOf(item);
    }
}
