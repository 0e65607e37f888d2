/*
 * Each system event enters through Take, which picks a handler by its type and drops the types it
 * has no case for. Mouse positions are scaled by the density and turned upside down, while finger
 * positions are fractions that are stretched over the screen. The results leave through Input.Post
 * or through Inject. Only the table of fingers outlasts a call, so a finger's events must arrive
 * in order, from down to up or cancel.
 */
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Engine;

/// <summary>Turns the system's events into the game's: the left button becomes a touch, and y points up.</summary>
sealed class SdlInput
{
    const int MostFingers = 10;

    /// <summary>The system's numbers of the fingers that are down; the place in here, plus one, is the touch's id.</summary>
    readonly SDL_FingerID?[] fingers = new SDL_FingerID?[MostFingers];

    public void Take(in SDL_Event happening, float density)
    {
        switch (happening.Type)
        {
            case SDL_EVENT_MOUSE_MOTION:
                Inject.Move(ToScreen(happening.motion.x, happening.motion.y, density));
                break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP:
                TakeButton(happening.button, ToScreen(happening.button.x, happening.button.y, density));
                break;
            case SDL_EVENT_MOUSE_WHEEL:
                var point = ToScreen(happening.wheel.mouse_x, happening.wheel.mouse_y, density);
                Input.Post(new InputEvent(InputKind.Wheel) { Position = point, Delta = new(happening.wheel.x, happening.wheel.y) });
                break;
            case SDL_EVENT_FINGER_DOWN:
                TakeFinger(happening.tfinger, InputKind.TouchDown);
                break;
            case SDL_EVENT_FINGER_MOTION:
                TakeFinger(happening.tfinger, InputKind.TouchMove);
                break;
            case SDL_EVENT_FINGER_UP:
                TakeFinger(happening.tfinger, InputKind.TouchUp);
                break;
            case SDL_EVENT_FINGER_CANCELED:
                TakeFinger(happening.tfinger, InputKind.TouchCancel);
                break;
            case SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP:
                TakeKey(happening.key);
                break;
            case SDL_EVENT_TEXT_INPUT:
                Inject.Text(happening.text.GetText() ?? "");
                break;
            case SDL_EVENT_TEXT_EDITING:
                Inject.Compose(happening.edit.GetText() ?? "");
                break;
            case SDL_EVENT_WINDOW_FOCUS_LOST:
                // With the table empty, a finger held through the loss of focus finds no place for
                // its later moves or its lifting, and stays ignored until it goes down again.
                Array.Clear(fingers);
                Input.PostFocusLost();
                break;
        }
    }

    /// <summary>
    /// With a density of 2 and a screen 1000 high, y = 100 from the top becomes 1000 - 200 = 800
    /// from the bottom.
    /// </summary>
    static Vector2 ToScreen(float x, float y, float density) => new(x * density, Screen.Height - y * density);

    static void TakeButton(in SDL_MouseButtonEvent button, Vector2 point)
    {
        if (button.Button == SDLButton.SDL_BUTTON_LEFT)
        {
            Input.Post(new InputEvent(button.down ? InputKind.TouchDown : InputKind.TouchUp)
            {
                Position = point,
                Clicks = button.clicks,
            });
        }
        else if (button.Button is SDLButton.SDL_BUTTON_RIGHT or SDLButton.SDL_BUTTON_MIDDLE)
        {
            var key = button.Button == SDLButton.SDL_BUTTON_RIGHT ? Key.MouseRight : Key.MouseMiddle;
            Input.Post(new InputEvent(button.down ? InputKind.KeyDown : InputKind.KeyUp) { Key = key, Position = point });
        }
    }

    /// <summary>None for what is no Latin letter.</summary>
    static Key LetterOf(SDL_Keycode typed) => typed is >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z
        ? (Key)((int)Key.A + (int)(typed - SDL_Keycode.SDLK_A))
        : Key.None;

    static void TakeKey(in SDL_KeyboardEvent key)
    {
        // Scancodes are cast straight to Key, so one from MouseLeft upwards would pass for a mouse
        // button.
        if ((int)key.scancode is <= (int)Key.None or >= (int)Key.MouseLeft)
            return;

        // Key follows the place on the keyboard and Letter the player's layout, so the two can
        // differ for one press.
        Input.Post(new InputEvent(key.down ? InputKind.KeyDown : InputKind.KeyUp)
        {
            Key = (Key)key.scancode,
            Letter = LetterOf(key.key),
            Repeat = key.repeat,
            Control = (key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0,
            Shift = (key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0,
        });
    }

    void TakeFinger(in SDL_TouchFingerEvent finger, InputKind kind)
    {
        // A laptop's touch pad reports fingers too, but they are not on the picture.
        if (SDL_GetTouchDeviceType(finger.touchID) > SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT)
            return;

        // A new finger takes the first empty place, any other event the place that holds its id.
        // If touches 1 and 2 are down and 1 lifts, the next finger becomes 1 while 2 keeps its
        // number. An eleventh finger finds no place and is dropped.
        var place = Array.IndexOf(fingers, kind == InputKind.TouchDown ? null : finger.fingerID);
        if (place < 0)
            return;

        fingers[place] = kind is InputKind.TouchDown or InputKind.TouchMove ? finger.fingerID : null;
        // Lifting has already emptied the place, but the event still carries its number.
        Input.Post(new InputEvent(kind) { Touch = place + 1, Position = new Vector2(finger.x, 1 - finger.y) * Screen.Size });
    }
}
