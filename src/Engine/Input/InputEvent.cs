namespace Engine;

/// <summary>What the player's hands are on.</summary>
public enum InputDevice
{
    MouseAndKeys,
    Touch,
}

/// <summary>The kinds of things a player can do.</summary>
public enum InputKind
{
    TouchDown,
    TouchMove,
    TouchUp,

    /// <summary>The touch ends without having been lifted, so it is no click.</summary>
    TouchCancel,

    /// <summary>The mouse moves with its button up.</summary>
    Hover,
    Wheel,
    KeyDown,
    KeyUp,
    Text,

    /// <summary>An input method shows text that is not final yet; empty when it has finished or given up.</summary>
    Composition,
}

/// <summary>One thing the player did.</summary>
public readonly record struct InputEvent(InputKind Kind)
{
    /// <summary>Which finger, counted from 1, or <see cref="Input.Mouse"/>.</summary>
    public int Touch { get; init; }

    /// <summary>In screen pixels from the lower left.</summary>
    public Vector2 Position { get; init; }

    /// <summary>Pixels moved since the touch's last event, or notches of the wheel, up and right being positive.</summary>
    public Vector2 Delta { get; init; }

    /// <summary>Which one of a quick series a press of the mouse is: 2 for the second half of a double click.</summary>
    public int Clicks { get; init; } = 1;

    public Key Key { get; init; }

    /// <summary>The key by the letter that the player's own keyboard has there, for shortcuts; else the same.</summary>
    public Key Letter { get => field == Key.None ? Key : field; init; }

    /// <summary>The key was already down and the system repeats it, as for typing.</summary>
    public bool Repeat { get; init; }

    /// <summary>Control is held, or Command on a Mac.</summary>
    public bool Control { get; init; }

    public bool Shift { get; init; }

    public string Text { get; init; } = "";
}

/// <summary>A finger, or the pressed mouse, in one frame. A very short tap has both begun and ended.</summary>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta, bool Began, bool Ended);
