namespace Engine;

// A handler finds everything else about the touch in Finger.Current.
public partial class Widget
{
    Signal<Vector2>? dragged;

    /// <summary>Whether new presses land here; a widget without a picture catches them all the same.</summary>
    public bool Touchable { get; set; }

    /// <summary>The mouse passes through: for the large unseen areas of a touch screen.</summary>
    public bool FingersOnly { get; set; }

    /// <summary>The size of the touch area around the widget's centre, when it is not that of the picture.</summary>
    public Vector2? TouchSize { get; set; }

    public Rect TouchRect => TouchSize is { } size ? Rect.Around(Rect.Center, size) : Rect;

    /// <summary>A finger went down and up here without scrolling anything.</summary>
    public Signal<Widget> Clicked => field ??= new();

    /// <summary>Follows the second of two quick clicks.</summary>
    public Signal<Widget> DoubleClicked => field ??= new();

    /// <summary>True when a finger goes down here, false when that finger lifts, wherever it is by then.</summary>
    public Signal<bool> Pressed => field ??= new();

    /// <summary>
    /// The step, in units, of a finger that went down here. Listening to it keeps the drag from the scroll views above.
    /// </summary>
    public Signal<Vector2> Dragged => dragged ??= new();

    /// <summary>True when a finger that is down comes onto the widget, false when it leaves.</summary>
    public Signal<bool> DraggedOver => field ??= new();

    /// <summary>A finger that went down on another widget, which is handed along, lifted here.</summary>
    public Signal<Widget> Dropped => field ??= new();

    /// <summary>True when the mouse comes onto the widget, false when it leaves.</summary>
    public Signal<bool> Hovered => field ??= new();

    internal bool TakesDrags => dragged is { Count: > 0 };
}
