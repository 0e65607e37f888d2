namespace Engine;

/// <summary>The way a list runs.</summary>
public enum Axis
{
    Vertical,
    Horizontal,
}

/// <summary>A clipping panel whose children are dragged through it: its node moves, and its clip moves back by as much.</summary>
public sealed partial class Scroll : Panel
{
    /// <summary>Content that sticks out by less than this, in units, counts as fitting.</summary>
    const float Tolerance = 0.5f;
    const float ShortestThumb = 32;

    /// <summary>By so much the thumb is easier to hit than its width makes it.</summary>
    const float ThumbMargin = 10;

    /// <summary>Where on the thumb the finger took hold of it.</summary>
    Vector2 grip;
    bool placed;

    public Scroll()
    {
        Clips = true;
        Touchable = true;
    }

    public Axis Axis { get; set; }

    /// <summary>Room before the first and after the last child.</summary>
    public float Padding { get; set; }

    /// <summary>Whether it starts at the end of its content, as a chat does.</summary>
    public bool FromEnd { get; set; }

    /// <summary>Whether it can be dragged even when everything fits.</summary>
    public bool AlwaysDrags { get; set; }

    /// <summary>
    /// A widget outside the view that shows, within its parent, which part is seen. It can be pulled, and is hidden while
    /// everything fits.
    /// </summary>
    public Widget? Thumb
    {
        get;
        set
        {
            field = value;
            value?.Touchable = true;
            value?.Pressed.Add(_ => grip = Finger.Current!.PointIn(value.Node));
            value?.Dragged.Add(_ => PullThumb(value));
        }
    }

    /// <summary>Whether the content is longer than the view.</summary>
    public bool MustScroll => Measure().Room > Tolerance;

    /// <summary>How far it has scrolled: 0 at the start of the content, 1 at its end.</summary>
    public float Amount
    {
        get => Measure() is { Room: > 0 } now ? Math.Clamp(now.Travel / now.Room, 0, 1) : 0;
        set
        {
            var now = Measure();
            Stop();
            Advance((Math.Clamp(value, 0, 1) * Math.Max(0, now.Room)) - now.Travel);
        }
    }

    /// <summary>The way the node moves to show what comes later.</summary>
    internal Vector2 Onward => Axis == Axis.Vertical ? Vector2.UnitY : -Vector2.UnitX;

    /// <summary>The list that decides where this view comes to rest, in place of the ends of the content.</summary>
    internal SnapList? Snap { get; set; }

    internal Vector2 Place => Node.Position.XY();

    /// <summary>Goes at once to the start of the content, or to its end with <see cref="FromEnd"/>.</summary>
    public void ResetPosition() => Amount = FromEnd ? 1 : 0;

    /// <summary>After the content has changed: keeps the place, unless that now lies beyond an end.</summary>
    public void Refresh()
    {
        if (!Dragging && !Springing && speed == 0 && Snap is null && Overshoot() is not 0 and var beyond)
            Advance(-beyond);

        ShowThumb();
    }

    /// <summary>The nearest place of the node at which the view shows nothing beyond the ends of the content.</summary>
    public Vector2 WithinEnds(Vector2 place)
    {
        var (travel, room) = Snap?.Measure() ?? Measure();
        var wanted = travel + Vector2.Dot(place - Place, Onward);
        return place + Onward * (Math.Clamp(wanted, 0, Math.Max(0, room)) - wanted);
    }

    /// <summary>Moves the content by so many units, whatever its ends.</summary>
    public void MoveBy(Vector2 step)
    {
        placed = true;
        Node.Position += new Vector3(step, 0);
        ClipOffset -= step;
        ShowThumb();
    }

    /// <summary>Puts the node at a place, at once.</summary>
    public void MoveTo(Vector2 place)
    {
        Stop();
        MoveBy(place - Place);
    }

    protected override void OnStart()
    {
        if (!placed && ClipOffset == Vector2.Zero && Snap is null)
            ResetPosition();
    }

    void Advance(float distance) => MoveBy(Onward * distance);

    /// <summary>How far it stands before the start (below 0) or beyond the end of the content.</summary>
    float Overshoot()
    {
        var (travel, room) = Snap?.Measure() ?? Measure();
        return travel - Math.Clamp(travel, 0, Math.Max(0, room));
    }

    /// <summary>
    /// The way scrolled from the start of the content, and the whole way there is; the latter is below 0 when it fits.
    /// </summary>
    (float Travel, float Room) Measure()
    {
        if (BoundsBelow(Node, Node) is not { } content)
            return (-Vector2.Dot(ClipOffset, Onward), 0);

        var view = Rect;
        return Axis == Axis.Vertical
            ? (content.Max.Y + Padding - view.Max.Y, content.Height + (2 * Padding) - view.Height)
            : (view.Min.X - content.Min.X + Padding, content.Width + (2 * Padding) - view.Width);
    }

    /// <summary>Scrolls until the thumb is under the finger again, as far as its track allows.</summary>
    void PullThumb(Widget thumb)
    {
        var freeLength = Vector2.Dot(FrameIn(thumb.Node.Parent).Size - thumb.Size, Vector2.Abs(Onward));
        if (freeLength > 0)
            Amount -= Vector2.Dot(Finger.Current!.PointIn(thumb.Node) - grip, Onward) / freeLength;
    }

    void ShowThumb()
    {
        if (Thumb is null)
            return;

        var room = Measure().Room;
        Thumb.Enabled = room > Tolerance;
        if (!Thumb.Enabled)
            return;

        var track = FrameIn(Thumb.Node.Parent);
        var along = Vector2.Abs(Onward);
        var trackLength = Vector2.Dot(track.Size, along);
        var viewLength = Vector2.Dot(Size, along);
        var length = MathF.Round(Math.Max(ShortestThumb, trackLength * viewLength / (viewLength + room)));

        Thumb.Size = (Thumb.Size * (Vector2.One - along)) + (length * along);
        Thumb.TouchSize = Thumb.Size + (ThumbMargin * (Vector2.One - along));
        var centre = track.Center - (Onward * (Amount - 0.5f) * (trackLength - length));
        Thumb.Node.Position = new Vector3(centre - Thumb.Rect.Center, 0);
    }
}
