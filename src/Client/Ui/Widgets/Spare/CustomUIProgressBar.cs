/// <summary>A bar with a second value, drawn between its trough and its front.</summary>
public sealed class CustomUIProgressBar : Bar
{
    /// <summary>Lifts the front over the second foreground, whichever the layout names first.</summary>
    public bool isAutoDepth = true;
    public Widget? customForeground;

    float mMaxValue = 1;

    public Widget? foregroundWidget2
    {
        get => customForeground;
        set
        {
            customForeground = value;
            Redraw();
        }
    }

    /// <summary>The second value, on the bar's steps.</summary>
    public float MaxValue
    {
        get => Stepped(mMaxValue);
        set => SetCustomValue(value, notify: true);
    }

    public void SetCustomValue(float value, bool notify)
    {
        var before = MaxValue;
        mMaxValue = Maths.Clamp01(value);
        if (MaxValue == before)
            return;

        if (notify && IsShown)
            Changed.Raise(this);
        Redraw();
    }

    public void ForceUpdate() => Redraw();

    public override void Redraw()
    {
        base.Redraw();
        if (customForeground != null)
            Shorten(customForeground, MaxValue);
    }

    protected override void OnCreate()
    {
        if (isAutoDepth && customForeground != null && Front != null && customForeground.Node.Index > Front.Node.Index)
            customForeground.Node.Index = Front.Node.Index;
    }
}
