/// <summary>One rating of a map, in stars.</summary>
public sealed class StarScore : Component
{
    /// <summary>A rating that the map does not have.</summary>
    public const int NONE = 99;

    public Label nameLabel = null!;
    public Node[] stars = [];
    public Node noneGroup = null!;

    public void Set(int score, bool isAvailable)
    {
        (Node.Active, noneGroup.Active) = (score != NONE, score == 0);
        nameLabel.Color = !isAvailable ? Color.Red : score == 0 ? UiColors.Stone : UiColors.Bone;
        foreach (var (place, star) in stars.Index())
            (star.Active, star.Get<Sprite>()!.Color) = (place < score, isAvailable ? Color.White : Color.Red);
    }
}
