/// <summary>The band across the screen that says how a purchase or another request went, and goes by itself.</summary>
public sealed class ShopResultPopup : Component
{
    public const int Success = 0;
    public const int Failure = 1;

    public Label _text = null!;
    public Node _blockTouch = null!;

    /// <summary>The parts that take the notice's colour.</summary>
    public Widget[] effectColors = [];
    public Color[] colors = [];

    float _duration = 1.5f;

    public void SetData(string text, int colorIndex, bool isBlockTouch, float duration)
    {
        (_text.Text, _duration, _blockTouch.Active) = (text, duration, isBlockTouch);
        if (colorIndex < 0 || colorIndex >= colors.Length)
            return;

        foreach (var part in effectColors)
            part.Color = colors[colorIndex].WithAlpha(part.Alpha);
    }

    public void Close() => Node.Active = false;

    // On real time: it may block touches, and the game can stand still behind it.
    protected override void OnShow()
    {
        Cancel();
        After(_duration, Close, realTime: true);
    }
}
