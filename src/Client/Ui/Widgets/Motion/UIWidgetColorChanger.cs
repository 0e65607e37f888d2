/// <summary>Lets the widget on its node pass smoothly through the colours of a rarity.</summary>
public sealed class UIWidgetColorChanger : Component
{
    public bool isPlay = true;

    /// <summary>One fade lasts the square of this, in seconds.</summary>
    public float duration = 1;

    /// <summary>
    /// The place in the round of colours: the whole part is the index of the colour being left, the
    /// fraction how far the fade has come.
    /// </summary>
    float fades;

    public EquipmentColorUIThema? thema { get; private set; }

    public Widget Target => Node.Ensure<Widget>();

    public void Set(EquipmentColorUIThema theme, float fadeDuration = 1)
    {
        (thema, duration) = (theme, fadeDuration);
        Rewind();
    }

    public void Play()
    {
        isPlay = true;
        Rewind();
    }

    public void Stop()
    {
        isPlay = false;
        Rewind();
    }

    protected override void OnShow()
    {
        if (isPlay)
            Rewind();
    }

    protected override void Frame()
    {
        // A duration of zero would divide by zero below, and a single colour has nothing to fade
        // to.
        if (!isPlay || duration <= 0 || thema?.colors is not { Count: > 1 } colors)
            return;

        // With a duration of 2, a fade takes 4 seconds, so three colours come round in 12.
        fades = (fades + (Time.Delta / (duration * duration))) % colors.Count;
        var from = (int)fades;
        // Of three colours, 2.25 gives a quarter of the way from the last back to the first.
        Target.Color = Color.Lerp(colors[from], colors[(from + 1) % colors.Count], fades - from);
    }

    void Rewind()
    {
        fades = 0;
        if (thema?.colors is [var first, ..])
            Target.Color = first;
    }
}
