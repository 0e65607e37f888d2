/*
 * Input's record of the keys: BeginFrame clears the changes of the last frame, then Press and
 * Release note new ones, while held lasts from frame to frame.
 */
namespace Engine;

/// <summary>Which keys are held, and which went down or came up in this frame.</summary>
sealed class Keyboard
{
    const int Count = byte.MaxValue + 1;

    readonly bool[] held = new bool[Count];
    readonly bool[] wentDown = new bool[Count];
    readonly bool[] wentUp = new bool[Count];

    public bool IsHeld(Key key) => held[(int)key];

    public bool WentDown(Key key) => wentDown[(int)key];

    public bool WentUp(Key key) => wentUp[(int)key];

    public void BeginFrame()
    {
        Array.Clear(wentDown);
        Array.Clear(wentUp);
    }

    public void Press(Key key)
    {
        // Must read held before it is set. Pressing a held key counts as no change.
        wentDown[(int)key] |= !held[(int)key];
        held[(int)key] = true;
    }

    public void Release(Key key)
    {
        wentUp[(int)key] |= held[(int)key];
        held[(int)key] = false;
    }

    public void ReleaseAll(bool keepMouse)
    {
        // Keys numbered from MouseLeft upwards stay held.
        var end = keepMouse ? (int)Key.MouseLeft : Count;
        for (var key = 0; key < end; key++)
            Release((Key)key);
    }
}
