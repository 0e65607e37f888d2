namespace Engine;

/// <summary>A finger, or the mouse, from its press to its release, as the widgets see it.</summary>
public sealed class Finger
{
    /// <summary>How far, in units, a finger may stray and still count as resting.</summary>
    public const float Slack = 12;

    bool clickCancelled;
    bool clickNeedsRest;

    internal Finger(int id, Vector2 screenPosition)
    {
        Id = id;
        ScreenPosition = screenPosition;
        Start = Position;
    }

    /// <summary>The finger that the running handler is told about; null outside such handlers.</summary>
    public static Finger? Current { get; internal set; }

    public int Id { get; }

    /// <summary>In pixels from the window's lower left.</summary>
    public Vector2 ScreenPosition { get; private set; }

    /// <summary>The last step in pixels.</summary>
    public Vector2 ScreenDelta { get; private set; }

    /// <summary>The point it touches, in the units of the screen.</summary>
    public Vector2 Position => Ui.ToUnits(ScreenPosition);

    public Vector2 Delta => ScreenDelta / Ui.Scale;

    public Vector2 Start { get; }

    /// <summary>Whether it has been further than <see cref="Slack"/> from its start.</summary>
    public bool Strayed { get; private set; }

    /// <summary>The widget it went down on.</summary>
    public Widget? Pressed { get; internal set; }

    /// <summary>The widget it is over now.</summary>
    public Widget? Over { get; internal set; }

    /// <summary>The scroll view it drags.</summary>
    public Scroll? Scrolling { get; internal set; }

    /// <summary>It ended by being lifted, and not by a lost focus or a widget that went away.</summary>
    public bool Lifted { get; internal set; }

    /// <summary>The widget that would take a press of this finger where it is now.</summary>
    internal Widget? Under => DrawOrder.TouchableAt(Position, byMouse: Id == Input.Mouse);

    internal bool MayClick => !clickCancelled && !(clickNeedsRest && Strayed);

    /// <summary>The point it touches, in the space of a node of the screen.</summary>
    public Vector2 PointIn(Node? node) => Ui.Carry(Position, null, node);

    /// <summary>Lifting this finger will be no click.</summary>
    public void CancelClick() => clickCancelled = true;

    /// <summary>Lifting this finger will be a click only if it never strayed.</summary>
    public void ClickOnlyIfNear() => clickNeedsRest = true;

    internal void MoveTo(Vector2 screenPosition)
    {
        ScreenDelta = screenPosition - ScreenPosition;
        ScreenPosition = screenPosition;
        Strayed |= Vector2.Distance(Position, Start) > Slack;
    }
}
