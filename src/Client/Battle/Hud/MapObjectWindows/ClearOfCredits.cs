namespace Client;

/// <summary>
/// Keeps a window of goods out of the screen's right column, where the player reads his credits and finds the function
/// button. On a narrow screen it moves to the left, and shrinks when that is not enough.
/// </summary>
public sealed class ClearOfCredits : Component
{
    const float RightColumn = 224;
    const float LeftMargin = 8;

    /// <summary>That of the window below it.</summary>
    public float width;

    protected override void OnShow() => LateFrame();

    protected override void LateFrame()
    {
        var shownWidth = MathF.Min(width, Ui.Size.X - RightColumn - LeftMargin);
        Node.Scale = new Vector3(shownWidth / width);
        Node.Position = new Vector3(MathF.Min(0, ((Ui.Size.X - shownWidth) / 2) - RightColumn), 0, 0);
    }
}
