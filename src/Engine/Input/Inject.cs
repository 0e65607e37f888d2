namespace Engine;

/// <summary>Stands in for the player's hands in tests and tools. What is done here arrives in the next frame.</summary>
public static class Inject
{
    public static void Press(Vector2 point, int touch = Input.Mouse) => Post(InputKind.TouchDown, point, touch);

    /// <summary>Drags a pressed touch; the mouse hovers when it is not pressed.</summary>
    public static void Move(Vector2 point, int touch = Input.Mouse) => Post(InputKind.TouchMove, point, touch);

    public static void Release(Vector2 point, int touch = Input.Mouse) => Post(InputKind.TouchUp, point, touch);

    /// <param name="clicks">Which one of a quick series it is.</param>
    public static void Click(Vector2 point, int touch = Input.Mouse, int clicks = 1)
    {
        Post(InputKind.TouchDown, point, touch, clicks);
        Release(point, touch);
    }

    public static void Wheel(Vector2 point, float notches) =>
        Input.Post(new InputEvent(InputKind.Wheel) { Position = point, Delta = new Vector2(0, notches) });

    public static void KeyDown(Key key, bool control = false, bool shift = false) =>
        Input.Post(new InputEvent(InputKind.KeyDown) { Key = key, Control = control, Shift = shift });

    public static void KeyUp(Key key) => Input.Post(new InputEvent(InputKind.KeyUp) { Key = key });

    public static void Tap(Key key, bool control = false, bool shift = false)
    {
        KeyDown(key, control, shift);
        KeyUp(key);
    }

    public static void Text(string text) => Input.Post(new InputEvent(InputKind.Text) { Text = text });

    public static void Compose(string text) => Input.Post(new InputEvent(InputKind.Composition) { Text = text });

    public static void LoseFocus() => Input.PostFocusLost();

    static void Post(InputKind kind, Vector2 point, int touch, int clicks = 1) =>
        Input.Post(new InputEvent(kind) { Touch = touch, Position = point, Clicks = clicks });
}
