namespace Engine;

/// <summary>Hands the frame's touches and mouse events to the widgets, one by one in the order in which they came.</summary>
static class TouchRouter
{
    const double DoubleClickSeconds = 0.35;

    /// <summary>So long the player may still mean what was shown before.</summary>
    const double HabitSeconds = 0.5;

    static readonly List<Finger> Fingers = [];

    /// <summary>The presses since the hand last rested. One that did nothing has no widget.</summary>
    static readonly List<(Widget? Widget, Vector2 Point)> Row = [];

    static Vector2? mouse;
    static Widget? hovered;
    static (Widget? Widget, double At) lastClick;
    static double endedDoubleClicksAt = double.NegativeInfinity;

    static TouchRouter() => Game.OnReset(() =>
    {
        Fingers.Clear();
        Finger.Current = null;
        mouse = null;
        hovered = null;
        lastClick = default;
        LastPressAt = RowBeganAt = double.NegativeInfinity;
        endedDoubleClicksAt = double.NegativeInfinity;
    });

    public static double LastPressAt { get; private set; } = double.NegativeInfinity;

    /// <summary>When the hand last began to press again after a rest.</summary>
    public static double RowBeganAt { get; private set; } = double.NegativeInfinity;

    static bool HasRested => Time.InputBegan - LastPressAt >= Button.RestSeconds;

    public static void EndDoubleClick() => endedDoubleClicksAt = Time.Real;

    /// <summary>How many of the last presses in a row fell where the widget is now, but were not for it.</summary>
    public static int CountStrays(Widget widget) => HasRested ? 0
        : Row.Count - 1 - Row.FindLastIndex(press =>
            press.Widget == widget || !widget.TouchRect.Contains(Ui.Carry(press.Point, null, widget.Node)));

    public static void Step()
    {
        foreach (var input in Input.Events)
            Route(input);

        foreach (var finger in Fingers)
            LetGoOfHidden(finger);

        Finger.Current = null;
        Hover();
    }

    static void Route(InputEvent input)
    {
        switch (input.Kind)
        {
            case InputKind.TouchDown:
                mouse = input.Touch == Input.Mouse ? input.Position : null;
                Press(input);
                break;

            case InputKind.TouchMove when Take(input) is { } finger:
                Move(finger, input.Position);
                break;

            case InputKind.TouchUp when Take(input) is { } finger:
                Move(finger, input.Position);
                Release(finger);
                break;

            case InputKind.TouchCancel when Take(input) is { } finger:
                Cancel(finger);
                break;

            case InputKind.Hover:
                mouse = input.Position;
                break;

            case InputKind.Wheel:
                Scroll.ForWheel(UnderMouse(input.Position))?.Wheel(input.Delta);
                break;
        }
    }

    static Finger? Take(InputEvent input)
    {
        foreach (var finger in Fingers)
        {
            if (finger.Id != input.Touch)
                continue;

            LetGoOfHidden(finger);
            return finger;
        }

        return null;
    }

    static void Press(InputEvent input)
    {
        if (Take(input) is { } neverLifted)
            Cancel(neverLifted);

        var finger = new Finger(input.Touch, input.Position);
        var widget = finger.Under;
        Fingers.Add(finger);
        Finger.Current = finger;
        finger.Over = widget;

        var swallower = widget?.Node.Get<Button>() is { TakesPresses: false } wary ? wary : null;
        swallower?.ShowSwallowed();

        // A second finger on a widget that is held already would give it two presses and one release too early.
        if (swallower is null && widget is not null && !IsHeld(widget))
            finger.Pressed = widget;

        // A touch that stops a gliding list is not meant for the row it happens to land on.
        if (widget?.Node.Up<Scroll>()?.Catch() == true)
            finger.CancelClick();

        if (input.Clicks > 1 && Time.Real - endedDoubleClicksAt < HabitSeconds)
            finger.CancelClick();

        if (HasRested)
        {
            Row.Clear();
            RowBeganAt = Time.InputBegan;
        }

        // What a button swallows at its place keeps the row alive, but does not lengthen it.
        if (swallower?.Wary != Wariness.Here)
            Row.Add((finger.MayClick ? finger.Pressed : null, finger.Position));

        LastPressAt = Time.Real;
        Ui.Pressed.Raise(widget);
        finger.Pressed?.Pressed.Raise(true);
    }

    static bool IsHeld(Widget widget) => Fingers.Exists(finger => finger.Pressed == widget);

    static void Move(Finger finger, Vector2 to)
    {
        if (finger.Id == Input.Mouse)
            mouse = to;

        if (to == finger.ScreenPosition)
            return;

        finger.MoveTo(to);
        if (finger.Scrolling is { } scroll)
        {
            scroll.Drag(finger.Position - finger.Delta, finger.Position);
            return;
        }

        if (finger.Pressed is { TakesDrags: true } pressed)
            pressed.Dragged.Raise(finger.Delta);
        else if (finger.Strayed && Scroll.ForDrag(finger.Pressed, finger.Position - finger.Start) is { } taker)
            StartScrolling(finger, taker);

        if (finger.Scrolling is null)
            PassOver(finger, finger.Under);
    }

    static void StartScrolling(Finger finger, Scroll scroll)
    {
        finger.Scrolling = scroll;
        finger.CancelClick();
        Unpress(finger);
        scroll.BeginDrag();
        scroll.Drag(finger.Start, finger.Position);
    }

    static void PassOver(Finger finger, Widget? widget)
    {
        var left = finger.Over;
        if (left == widget)
            return;

        finger.Over = widget;
        Living(left)?.DraggedOver.Raise(false);
        Living(widget)?.DraggedOver.Raise(true);
    }

    // Everyone who is to be told is decided first: a handler may well hide the widget that comes next.
    static void Release(Finger finger)
    {
        var pressed = finger.Pressed;
        var under = finger.Under;
        var onPressed = pressed is not null && (under == pressed || WasSwitchedOff(pressed, finger));
        Fingers.Remove(finger);
        finger.Over = under;
        finger.Lifted = true;

        if (pressed is not null && under != pressed)
            under?.Dropped.Raise(pressed);

        Living(pressed)?.Pressed.Raise(false);
        Living(finger.Scrolling)?.EndDrag();

        if (onPressed && finger.MayClick && Living(pressed) is { } clicked)
            Click(clicked);
    }

    static bool WasSwitchedOff(Widget pressed, Finger finger) =>
        !pressed.Touchable && !DrawOrder.IsDeaf(pressed.Node)
        && pressed.TouchRect.Contains(finger.PointIn(pressed.Node));

    static void Click(Widget widget)
    {
        var second = lastClick.Widget == widget && Time.Real - lastClick.At <= DoubleClickSeconds;
        lastClick = second ? default : (widget, Time.Real);

        widget.Clicked.Raise(widget);
        if (second)
            Living(widget)?.DoubleClicked.Raise(widget);
    }

    static void Cancel(Finger finger)
    {
        Fingers.Remove(finger);
        Unpress(finger);
        Living(finger.Scrolling)?.EndDrag();
    }

    static void LetGoOfHidden(Finger finger)
    {
        Finger.Current = finger;
        if (finger.Pressed is { Node.Shown: false })
            Unpress(finger);

        if (finger.Scrolling is { Node.Shown: false })
            finger.Scrolling = null;
    }

    static void Unpress(Finger finger)
    {
        var pressed = Living(finger.Pressed);
        if (finger.Over != pressed)
            PassOver(finger, null);

        pressed?.Pressed.Raise(false);
        finger.Pressed = null;
        finger.Over = null;
    }

    // Asked in every frame, because screens come and go under a mouse that lies still.
    static void Hover()
    {
        var widget = mouse is { } at ? UnderMouse(at) : null;
        if (widget == hovered || Fingers.Count > 0)
            return;

        Living(hovered)?.Hovered.Raise(false);
        hovered = widget;
        widget?.Hovered.Raise(true);
    }

    static Widget? UnderMouse(Vector2 pixel) => DrawOrder.TouchableAt(Ui.ToUnits(pixel), byMouse: true);

    static T? Living<T>(T? widget) where T : Widget => widget is { Node.IsAlive: true } ? widget : null;
}
