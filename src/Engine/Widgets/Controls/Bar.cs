namespace Engine;

/// <summary>The way a bar fills.</summary>
public enum BarDirection
{
    Rightward,
    Leftward,
    Upward,
    Downward,
}

/// <summary>Shows a share from 0 to 1 by the length of its front; with a thumb it is a slider.</summary>
public class Bar : Component
{
    float share;

    /// <summary>Setting it tells the listeners; see <see cref="Set(float, bool)"/> for the quiet way.</summary>
    public float Value
    {
        get => Stepped(share);
        set => Set(value);
    }

    /// <summary>The number of values it can take, both ends included; below 2 it takes any.</summary>
    public int Steps { get; set; }

    public BarDirection Direction { get; set; }

    /// <summary>What is shortened; unless told, the child named "front".</summary>
    public Widget? Front
    {
        get => field ??= Node.Find("front")?.Get<Widget>();
        set;
    }

    /// <summary>What stands at the value and makes the bar a slider; unless told, the child named "thumb".</summary>
    public Widget? Thumb
    {
        get => field ??= Node.Find("thumb")?.Get<Widget>();
        set;
    }

    public Signal<Bar> Changed { get; } = new();

    /// <summary>The finger has left the slider.</summary>
    public Signal<Bar> Released { get; } = new();

    public Widget Widget => Node.Ensure<Widget>();

    bool IsUpright => Direction is BarDirection.Upward or BarDirection.Downward;

    bool IsInverted => Direction is BarDirection.Leftward or BarDirection.Downward;

    Rect Track => Front is { } front ? Ui.Carry(front.Rect, front.Node, Node) : Widget.Rect;

    /// <summary>Anything outside 0 to 1 is clamped, and 0 / 0 is empty.</summary>
    public void Set(float value, bool notify = true)
    {
        var before = Value;
        share = Maths.Clamp01(value);
        Redraw();

        if (notify && Value != before)
            Changed.Raise(this);
    }

    /// <summary>Shows the present value; needed only after steps, direction or parts have changed.</summary>
    public virtual void Redraw()
    {
        if (Front is { } front)
            Shorten(front, Value);

        if (Thumb is not { } thumb)
            return;

        var along = IsInverted ? 1 - Value : Value;
        var point = Ui.Carry(Track.PointAt(IsUpright ? new Vector2(0.5f, along) : new Vector2(along, 0.5f)), Node, thumb.Node.Parent);
        thumb.Node.Position = new Vector3(point - thumb.Rect.Center, 0);
    }

    protected override void OnShow()
    {
        Redraw();
        if (Thumb is not { } thumb)
            return;

        foreach (var handle in (Widget[])[Widget, thumb])
        {
            handle.Touchable = true;
            Listen(handle.Pressed, OnPress);
            Listen(handle.Dragged, _ => FollowFinger());
        }
    }

    protected float Stepped(float value) => Steps > 1 ? MathF.Round(value * (Steps - 1)) / (Steps - 1) : value;

    /// <summary>Lets that share of a widget be drawn, in the bar's direction.</summary>
    protected void Shorten(Widget front, float value)
    {
        if (front is Sprite { Type: SpriteType.Filled } filled)
        {
            if (filled.FillDirection is FillDirection.Horizontal or FillDirection.Vertical)
                (filled.FillDirection, filled.Invert) = (IsUpright ? FillDirection.Vertical : FillDirection.Horizontal, IsInverted);

            filled.Fill = value;
            return;
        }

        var start = IsInverted ? 1 - value : 0;
        front.Region = IsUpright ? new Rect(0, start, 1, value) : new Rect(start, 0, value, 1);
        front.Enabled = value >= Ui.Invisible;
    }

    void OnPress(bool down)
    {
        if (down)
            FollowFinger();
        else
            Released.Raise(this);
    }

    void FollowFinger()
    {
        var track = Track;
        var at = (Finger.Current!.PointIn(Node) - track.Min) / track.Size;
        var along = IsUpright ? at.Y : at.X;
        Value = IsInverted ? 1 - along : along;
    }
}
