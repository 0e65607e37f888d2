using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the player does in this frame: as events in their order, and as a state to poll.</summary>
public static class Input
{
    /// <summary>The touch that the mouse makes with its left button.</summary>
    public const int Mouse = 0;

    /// <summary>In place of a touch: all touches and all keys.</summary>
    const int Everything = -1;

    static readonly List<InputEvent> Arrived = [];
    static readonly List<InputEvent> Current = [];
    static readonly List<Touch> Touching = [];
    static readonly Keyboard Keys = new();

    static Input() => Game.OnReset(Reset);

    public static ReadOnlySpan<InputEvent> Events => CollectionsMarshal.AsSpan(Current);

    /// <summary>The mouse first, then the fingers. A touch is still listed in the frame in which it ends.</summary>
    public static ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(Touching);

    /// <summary>Where the mouse is, or the finger that moved last.</summary>
    public static Vector2 Pointer { get; private set; }

    /// <summary>Notches that the wheel turned in this frame, away from the player being positive.</summary>
    public static float Wheel { get; private set; }

    public static InputDevice LastUsed { get; private set; }

    /// <summary>Whether a text box has the keyboard. Polled keys are silent meanwhile.</summary>
    public static bool IsTyping { get; private set; }

    /// <summary>The window lost the focus in this frame: the keys that came up were not let go by the player.</summary>
    public static bool LostFocus { get; private set; }

    /// <summary>The back key of a phone: Escape, once a press.</summary>
    public static bool Back => IsDown(Key.Escape);

    /// <summary>Whether the key went down in this frame.</summary>
    public static bool IsDown(Key key) => Keys.WentDown(key);

    /// <summary>Whether the key is down, or was at some moment of this frame.</summary>
    public static bool IsHeld(Key key) => Keys.IsHeld(key) || Keys.WentDown(key);

    /// <summary>Whether the key came up in this frame.</summary>
    public static bool IsUp(Key key) => Keys.WentUp(key);

    /// <summary>-1, 0 or 1 for "Horizontal" and "Vertical", 0 or 1 for "Function".</summary>
    public static float Axis(string name) => name switch
    {
        "Horizontal" => Either(Key.D, Key.Right) - Either(Key.A, Key.Left),
        "Vertical" => Either(Key.W, Key.Up) - Either(Key.S, Key.Down),
        "Function" => IsHeld(Key.E) ? 1 : 0,
        _ => throw new ArgumentException($"There is no input axis \"{name}\".", nameof(name)),
    };

    /// <summary>What is printed on the key of the player's own keyboard.</summary>
    public static string Caption(Key key) => GameWindow.Current?.Caption(key) ?? key.ToString().Replace("Digit", "");

    /// <summary>Turns keys into text. An input method shows its choices beside <paramref name="area"/>, in pixels.</summary>
    public static void StartTyping(Rect area)
    {
        IsTyping = true;
        GameWindow.Current?.StartTextInput(area);
    }

    public static void StopTyping()
    {
        IsTyping = false;
        GameWindow.Current?.StopTextInput();
    }

    internal static void Post(in InputEvent happening) => Arrived.Add(happening);

    /// <summary>Ends every touch and key in the next step, for their releases would go to another window.</summary>
    internal static void PostFocusLost() => Post(new InputEvent(InputKind.TouchCancel) { Touch = Everything });

    /// <summary>The input step of a frame: takes in all that has arrived since the last one.</summary>
    internal static void Step()
    {
        Current.Clear();
        Wheel = 0;
        LostFocus = false;
        Keys.BeginFrame();
        if (IsTyping)
            Keys.ReleaseAll(keepMouse: true);

        Touching.RemoveAll(static touch => touch.Ended);
        foreach (ref var touch in CollectionsMarshal.AsSpan(Touching))
            touch = touch with { Delta = Vector2.Zero, Began = false };

        foreach (var happening in Arrived)
            Take(happening);

        Arrived.Clear();
    }

    static int Either(Key one, Key other) => IsHeld(one) || IsHeld(other) ? 1 : 0;

    static void Take(InputEvent happening)
    {
        switch (happening.Kind)
        {
            case InputKind.TouchCancel when happening.Touch == Everything:
                LetGo();
                return;
            case InputKind.TouchDown or InputKind.TouchMove or InputKind.TouchUp or InputKind.TouchCancel or InputKind.Hover:
                TakeTouch(happening);
                return;
            case InputKind.Wheel:
                Wheel += happening.Delta.Y;
                Pointer = happening.Position;
                LastUsed = InputDevice.MouseAndKeys;
                break;
            case InputKind.KeyDown:
                LastUsed = InputDevice.MouseAndKeys;
                if (!happening.Repeat && (!IsTyping || happening.Key >= Key.MouseLeft || LeavesEmptyBox(happening.Key)))
                    Keys.Press(happening.Key);

                break;
            case InputKind.KeyUp:
                Keys.Release(happening.Key);
                break;
        }

        Current.Add(happening);
    }

    /// <summary>A box without text has nothing to lose, so one press leaves it and goes back.</summary>
    static bool LeavesEmptyBox(Key key) => key == Key.Escape && TextBox.Focused is { ShownText: "" };

    static void TakeTouch(InputEvent happening)
    {
        var id = happening.Touch;
        var index = IndexOf(id);
        var isHeld = index >= 0 && !Touching[index].Ended;
        var kind = happening.Kind == InputKind.TouchMove && id == Mouse && !isHeld ? InputKind.Hover : happening.Kind;

        // A release whose press went to another window, or a second press of the same touch, means nothing.
        if (kind != InputKind.Hover && isHeld == (kind == InputKind.TouchDown))
            return;

        var from = isHeld ? Touching[index].Position : kind == InputKind.Hover ? Pointer : happening.Position;
        var delta = happening.Position - from;
        Current.Add(happening with { Kind = kind, Delta = delta });
        Pointer = happening.Position;
        LastUsed = id == Mouse ? InputDevice.MouseAndKeys : InputDevice.Touch;
        if (kind == InputKind.Hover)
            return;

        var ended = kind is InputKind.TouchUp or InputKind.TouchCancel;
        if (isHeld)
            Touching[index] = Touching[index] with { Position = Pointer, Delta = Touching[index].Delta + delta, Ended = ended };
        else if (index >= 0)
            Touching[index] = new Touch(id, Pointer, Vector2.Zero, Began: true, Ended: false);
        else
            Touching.Insert(id == Mouse ? 0 : Touching.Count, new Touch(id, Pointer, Vector2.Zero, Began: true, Ended: false));

        if (id == Mouse && ended)
            Keys.Release(Key.MouseLeft);
        else if (id == Mouse)
            Keys.Press(Key.MouseLeft);
    }

    static int IndexOf(int id)
    {
        for (var index = 0; index < Touching.Count; index++)
        {
            if (Touching[index].Id == id)
                return index;
        }

        return -1;
    }

    static void LetGo()
    {
        LostFocus = true;
        for (var index = 0; index < Touching.Count; index++)
            TakeTouch(new InputEvent(InputKind.TouchCancel) { Touch = Touching[index].Id, Position = Touching[index].Position });

        Keys.ReleaseAll(keepMouse: false);
    }

    static void Reset()
    {
        Arrived.Clear();
        Current.Clear();
        Touching.Clear();
        Keys.ReleaseAll(keepMouse: false);
        Keys.BeginFrame();
        Pointer = Vector2.Zero;
        Wheel = 0;
        LostFocus = false;
        LastUsed = InputDevice.MouseAndKeys;
        StopTyping();
    }
}
