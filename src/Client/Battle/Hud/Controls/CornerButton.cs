namespace Client;

/// <summary>One of the small buttons beside the minimap, which close ranks when one above them is away.</summary>
public sealed class CornerButton : Component
{
    const float Step = 46;

    static readonly List<CornerButton> shown = [];

    static CornerButton() => Game.OnReset(shown.Clear);

    /// <summary>How many of them can stand above it.</summary>
    public int rank;

    /// <summary>Holds the button, and is moved in its stead.</summary>
    public Node? place;

    protected override void OnShow() => shown.Add(this);

    protected override void OnHide() => shown.Remove(this);

    protected override void LateFrame()
    {
        // The practice has a place of its own for its one button.
        if (place == null || GameManager.Instance is { GameMode: eGameMode.Practice })
            return;

        var missing = rank;
        foreach (var button in shown)
            missing -= button.rank < rank ? 1 : 0;

        place.Position = new Vector3(0, Step * missing, 0);
    }
}
