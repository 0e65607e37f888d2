namespace Engine;

// Dragging, gliding and springing. All of it runs on real time: lists work while the game stands still.
public sealed partial class Scroll
{
    public const float DefaultStrength = 12;

    /// <summary>A glide loses its speed by this factor of e in a second, and so goes speed / Friction units.</summary>
    const float Friction = 4;
    const float FrictionBeyondEnd = 40;
    const float DragBeyondEnd = 0.4f;
    const float SpeedFollowing = 30;
    const float RestingSpeed = 15;
    const float CatchingSpeed = 200;
    const float TopSpeed = 5000;
    const float UnitsANotch = 100;

    /// <summary>Units a second, towards the end of the content.</summary>
    float speed;
    float draggedThisFrame;
    float turned;
    Vector2? goal;
    float strength;

    public bool Dragging { get; private set; }

    public bool Springing => goal is not null;

    /// <summary>The way that its node still has to go to where it springs.</summary>
    public Vector2 WayAhead => (goal ?? Place) - Place;

    public Signal<Scroll> DragStarted { get; } = new();

    public Signal<Scroll> DragEnded { get; } = new();

    /// <summary>A spring has arrived; one that is stopped or replaced says nothing.</summary>
    public Signal<Scroll> SpringEnded { get; } = new();

    /// <summary>Lets the node spring to a place; the higher the strength, the quicker.</summary>
    public void SpringTo(Vector2 place, float strength = DefaultStrength)
    {
        placed = true;
        speed = 0;
        goal = place;
        this.strength = strength;
    }

    /// <summary>Ends spring and glide where they are.</summary>
    public void Stop()
    {
        speed = 0;
        goal = null;
    }

    /// <summary>Of the views above a widget the nearest that runs the way of the drag.</summary>
    internal static Scroll? ForDrag(Widget? widget, Vector2 way) =>
        Nearest(widget, Math.Abs(way.X) > Math.Abs(way.Y) ? Axis.Horizontal : Axis.Vertical);

    internal static Scroll? ForWheel(Widget? widget) => Nearest(widget, Axis.Vertical) ?? Nearest(widget, Axis.Horizontal);

    /// <summary>Stops a glide under a finger, and tells whether it was a fast one.</summary>
    internal bool Catch()
    {
        if (Dragging || speed == 0)
            return false;

        var fast = Math.Abs(speed) > CatchingSpeed;
        Rest();
        return fast;
    }

    internal void BeginDrag()
    {
        Stop();
        Dragging = true;
        DragStarted.Raise(this);
    }

    internal void Drag(Vector2 from, Vector2 to)
    {
        var distance = Vector2.Dot(Ui.Carry(to, null, Node.Parent) - Ui.Carry(from, null, Node.Parent), Onward);
        var before = Overshoot();
        draggedThisFrame += distance;
        Advance(distance);

        var further = Overshoot() - before;
        if (further * Overshoot() > 0)
            Advance(-further * (1 - DragBeyondEnd));
    }

    internal void EndDrag()
    {
        Dragging = false;
        draggedThisFrame = 0;

        if (Snap is not null)
            Snap.Fling(speed / Friction);
        else if (Math.Abs(speed) < RestingSpeed)
            Rest();

        DragEnded.Raise(this);
    }

    internal void Wheel(Vector2 notches)
    {
        var onward = notches.X - notches.Y;
        if (Snap is not null)
        {
            // Touch pads and fine wheels turn a notch in many parts, and only a whole one is a step.
            turned += onward;
            var whole = (int)turned;
            turned -= whole;
            if (whole != 0)
                Snap.Step(whole);

            return;
        }

        var (travel, room) = Measure();
        var underWay = Vector2.Dot((goal ?? Place) - Place, Onward);
        SpringTo(Place + (Onward * (Math.Clamp(travel + underWay + (onward * UnitsANotch), 0, Math.Max(0, room)) - travel)));
    }

    protected override void OnHide()
    {
        // It must not come back pulled beyond an end, or halfway to one.
        if (Dragging || speed != 0)
            Rest();

        Dragging = false;
        if (goal is { } place)
            MoveTo(place);
    }

    protected override void Frame()
    {
        var seconds = Time.RealDelta;
        if (seconds <= 0)
            return;

        if (Dragging)
            FollowFinger(seconds);
        else if (goal is { } place)
            Spring(place, seconds);
        else if (speed != 0)
            Glide(seconds);
    }

    static Scroll? Nearest(Widget? widget, Axis axis)
    {
        for (var scroll = widget?.Node.Up<Scroll>(); scroll is not null; scroll = scroll.Node.Parent?.Up<Scroll>())
        {
            var free = scroll is { Enabled: true, Dragging: false } && !DrawOrder.IsDeaf(scroll.Node);
            if (free && scroll.Axis == axis && (scroll.AlwaysDrags || scroll.Snap is not null || scroll.MustScroll))
                return scroll;
        }

        return null;
    }

    void FollowFinger(float seconds)
    {
        var now = Math.Clamp(draggedThisFrame / seconds, -TopSpeed, TopSpeed);
        speed = float.Lerp(now, speed, MathF.Exp(-SpeedFollowing * seconds));
        draggedThisFrame = 0;
    }

    void Spring(Vector2 place, float seconds)
    {
        var way = place - Place;
        if (way.Length() > Tolerance)
        {
            MoveBy(way * (1 - MathF.Exp(-strength * seconds)));
            return;
        }

        MoveTo(place);
        SpringEnded.Raise(this);
    }

    void Glide(float seconds)
    {
        var friction = Overshoot() == 0 ? Friction : FrictionBeyondEnd;
        var slower = speed * MathF.Exp(-friction * seconds);
        var distance = (speed - slower) / friction;
        speed = slower;
        Advance(distance);

        if (speed != 0 && Math.Abs(speed) < RestingSpeed)
            Rest();
    }

    void Rest()
    {
        speed = 0;
        if (Overshoot() is not 0 and var beyond)
            SpringTo(Place - (Onward * beyond));
    }
}
