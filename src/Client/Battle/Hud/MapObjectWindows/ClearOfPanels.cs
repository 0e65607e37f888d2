namespace Client;

/// <summary>
/// Keeps a warp's window, which is as high as the screen, off the hero's panel and the pad. Where there is no room between
/// the two, it shrinks and stands below the one and left of the other.
/// </summary>
public sealed class ClearOfPanels : Component
{
    const float WidthNeeded = 1200;
    const float NarrowScale = 0.76f;

    static readonly Vector3 NarrowPlace = new(-70, -6, 0);

    protected override void OnShow() => LateFrame();

    protected override void LateFrame()
    {
        var isNarrow = Ui.Size.X < WidthNeeded;
        Node.Scale = new Vector3(isNarrow ? NarrowScale : 1);
        Node.Position = isNarrow ? NarrowPlace : Vector3.Zero;
    }
}
