/// <summary>A sum beside the own hero: gains that follow each other add up, and it goes a moment after the last.</summary>
public abstract class GainCounter : Component
{
    const float ShowTime = 2;

    public Node mainObject = null!;

    int sum;

    /// <returns>The sum to show.</returns>
    protected int Add(int gain)
    {
        sum = mainObject.Active ? sum + gain : gain;
        mainObject.Restart();
        Cancel();
        After(ShowTime, CloseDisplay);
        return sum;
    }

    void CloseDisplay() => mainObject.Active = false;
}

/// <summary>Counts the credits that the own hero has just gained.</summary>
public sealed class GetGoldDisplayController : GainCounter
{
    public Label goldText = null!;

    public void AddCredit(int add) => goldText.Text = $"{GameTextManager.GetText(GameTextTag.goods_credit)} +{Add(add):n0}";
}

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
