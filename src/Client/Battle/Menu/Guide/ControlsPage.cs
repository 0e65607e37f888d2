namespace Client;

/// <summary>The guide to the keys of a battle. All but those for moving are key caps, which name their keys themselves.</summary>
public sealed class ControlsPage : Component
{
    const float Margin = 8;

    public Sprite moveCap = null!;
    public Label moveKeys = null!;

    protected override void OnShow()
    {
        moveKeys.Text = BattleKeys.MoveCaption;
        moveCap.Width = moveKeys.TextSize.X + 2 * Margin;
    }
}
