/// <summary>Slides its node in from beyond the screen's edge each time it is shown, after a short random wait.</summary>
public sealed class EnablePositionTween : Component
{
    const float LongestDelay = 0.5f;

    // In screen widths from the centre.
    const float LeftStart = -2;
    const float RightStart = 1;

    public eStartPivot _startPivot;
    public float _durationTime = 0.5f;
    public Ease easeType = Ease.OutCubic;

    SlideTween? slide;

    /// <summary>The side that it comes from; by itself, the nearer one at its first showing.</summary>
    public enum eStartPivot
    {
        Auto,
        Left,
        Right,
    }

    protected override void OnShow()
    {
        slide ??= Node.Add<SlideTween>();
        slide.ToEnd();

        var x = Ui.Carry(Vector2.Zero, Node, null).X;
        if (_startPivot == eStartPivot.Auto)
            _startPivot = x < 0 ? eStartPivot.Left : eStartPivot.Right;

        slide.From = new Vector3((Ui.Size.X * (_startPivot == eStartPivot.Left ? LeftStart : RightStart)) - x, 0, 0);
        (slide.Duration, slide.Ease, slide.Delay) = (_durationTime, easeType, Rand.Range(0, LongestDelay));
        slide.Play();
    }
}
