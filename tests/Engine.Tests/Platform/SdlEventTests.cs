/*
 * Feeds made-up SDL events through the real queue and checks what input, widgets and text boxes
 * make of them. Push and its helpers Mouse, Finger and PressKey only queue an event; nothing
 * reacts until Deliver pumps the window and runs the game. Events pushed between two calls of
 * Deliver therefore arrive together, which many tests rely on. Positions are given in interface
 * units from the middle of the screen and converted by ToWindow.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Engine.Tests;

/// <summary>Input as the system delivers it: through SDL's queue and the window, to the game and its widgets.</summary>
public sealed unsafe class SdlEventTests : GameTest
{
    readonly GameWindow window = GameWindow.Open(new() { Offscreen = true });
    readonly Node panel = new Node("panel").Add<Panel>().Node;
    /// <summary>
    /// Native copies of the texts in pushed events. An event holds only a pointer, so they have to
    /// outlive its delivery and are freed in End.
    /// </summary>
    readonly List<nint> texts = [];

    public SdlEventTests() => Gpu.SkipsFrames = true;

    [LinuxFact]
    public void PressAndReleaseWithinOneFrameAreAClickAtTheRightPlace()
    {
        var (above, below) = (Pad(new(-300, 200)), Pad(new(-300, -200)));
        var clicked = new List<Widget>();
        above.Clicked.Add(clicked.Add);
        below.Clicked.Add(clicked.Add);

        Mouse(new(-300, 200), down: true);
        Mouse(new(-300, 200), down: false);
        Deliver();

        Assert.Equal([above], clicked);
        // (-300, 200) from the middle of a 1280 by 720 screen is (340, 560), with Y counted
        // upward. Began and Ended are both set, as press and release came in one delivery.
        Assert.Equal([new Touch(Input.Mouse, new(340, 560), default, Began: true, Ended: true)], Input.Touches.ToArray());
        // With no new events, the ended touch must be gone after one more delivery.
        Deliver();
        Assert.True(Input.Touches.IsEmpty);
    }

    [LinuxFact]
    public void TheSecondHalfOfADoubleClickIsNoClickOnWhatHasJustCome()
    {
        var clicks = 0;
        Pad(Vector2.Zero).Clicked.Add(_ => Ui.EndDoubleClick());
        Click(1);
        // This pad appears on the same spot between the two halves of the double click, as a
        // dialog opened by the first click would. It must ignore the second half but take the next
        // single click.
        Pad(Vector2.Zero).Clicked.Add(_ => clicks++);
        Click(2);
        Assert.Equal(0, clicks);
        Click(1);
        Assert.Equal(1, clicks);

        void Click(byte count)
        {
            Mouse(Vector2.Zero, down: true, count);
            Mouse(Vector2.Zero, down: false, count);
            Deliver();
        }
    }

    [LinuxFact]
    public void TwoFingersHoldTwoWidgetsAtOnce()
    {
        var (stick, attack) = (Pad(new(-400, -200)), Pad(new(400, -200)));
        var (dragged, held) = (Vector2.Zero, new List<bool>());
        stick.Dragged.Add(step => dragged += step);
        attack.Pressed.Add(held.Add);

        // The ids are neither small nor in order, so they cannot serve as indices of the touches.
        Finger(SDL_EVENT_FINGER_DOWN, 901, new(-400, -200));
        Finger(SDL_EVENT_FINGER_DOWN, 17, new(400, -200));
        Deliver();
        Assert.Equal(2, Input.Touches.Length);
        Assert.Equal(InputDevice.Touch, Input.LastUsed);

        Finger(SDL_EVENT_FINGER_UP, 17, new(400, -200));
        Finger(SDL_EVENT_FINGER_MOTION, 901, new(-400, -140));
        Deliver();
        Assert.Equal([true, false], held);
        // The finger moved from -200 to -140. The tolerance covers the rounding on the way through
        // shares of the window and back.
        Assert.Equal(60, dragged.Y, 0.1f);
    }

    [LinuxTheory]
    [InlineData(-120, 0)]
    [InlineData(0, 120)]
    public void DragOverNestedScrollViewsMovesTheOneOfItsDirection(float x, float y)
    {
        var page = new Node("page", panel).Add(new Scroll { Axis = Axis.Vertical, Size = new(400, 300) });
        new Node("tall", page.Node).Add(new Widget { Size = new(400, 1200) });
        var shelf = new Node("shelf", page.Node).Add(new Scroll { Axis = Axis.Horizontal, Size = new(400, 200) });
        var card = new Node("card", shelf.Node).Add(new Widget { Size = new(1600, 200), Touchable = true });
        // Halfway, both views have room in either direction, so a view that stays put was not
        // simply at its end.
        page.Amount = shelf.Amount = 0.5f;
        card.Clicked.Add(_ => Assert.Fail("A drag is no click."));
        Deliver();

        Mouse(Vector2.Zero, down: true);
        // The 120 units are covered in four steps of 30, each delivered on its own, as a real drag
        // spans several frames.
        for (var step = 1; step <= 4; step++)
        {
            var point = ToWindow(new Vector2(x, y) * step / 4);
            Push(new() { motion = new() { type = SDL_EVENT_MOUSE_MOTION, x = point.X, y = point.Y } });
            Deliver();
        }

        Mouse(new(x, y), down: false);
        Deliver();
        // A drag to the left must raise only the shelf's amount and a drag upward only the page's.
        Assert.Equal((x != 0, y != 0), (shelf.Amount > 0.51f, page.Amount > 0.51f));
    }

    [LinuxFact]
    public void KoreanIsComposedInATextBoxWhileTheKeysAreSilent()
    {
        var box = new Node("box", panel).Add(new TextBox { Size = new(300, 60) });
        box.Focus();
        Deliver();

        // D would move the horizontal axis if the key got past the focused text box.
        PressKey(SDL_Scancode.SDL_SCANCODE_D);
        // The syllable grows letter by letter, and each state replaces the one before, so only the
        // last is shown. Text itself stays empty until the input is committed.
        foreach (var unfinished in new[] { "ㅎ", "하", "한" })
            Push(new() { edit = new() { type = SDL_EVENT_TEXT_EDITING, text = Utf8(unfinished) } });

        Deliver();
        Assert.Equal("", box.Text);
        Assert.Equal("한", box.ShownText);
        Assert.Equal(0, Input.Axis("Horizontal"));

        Push(new() { text = new() { type = SDL_EVENT_TEXT_INPUT, text = Utf8("한") } });
        // A second syllable begins in the same delivery in which the first was committed, and its
        // unfinished form must not end up in the text.
        Push(new() { edit = new() { type = SDL_EVENT_TEXT_EDITING, text = Utf8("그") } });
        Push(new() { text = new() { type = SDL_EVENT_TEXT_INPUT, text = Utf8("글") } });
        Deliver();
        Assert.Equal("한글", box.Text);
    }

    [LinuxTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatIsBeingComposedIsKeptOnceWhenTheWindowLosesTheFocus(bool isHandedOver)
    {
        var box = new Node("box", panel).Add(new TextBox { Size = new(300, 60), Text = "안" });
        var submitted = new List<string>();
        box.Submitted.Add(submitted.Add);
        box.Focus();
        Push(new() { edit = new() { type = SDL_EVENT_TEXT_EDITING, text = Utf8("녕") } });
        Deliver();

        Push(new() { type = (uint)SDL_EVENT_WINDOW_FOCUS_LOST });
        // The finished text either follows the loss of focus or does not come at all. The box must
        // keep the syllable in the second case without doubling it in the first.
        if (isHandedOver)
            Push(new() { text = new() { type = SDL_EVENT_TEXT_INPUT, text = Utf8("녕") } });

        Deliver();
        PressKey(SDL_Scancode.SDL_SCANCODE_RETURN);
        Deliver();
        Assert.Equal(["안녕"], submitted);
    }

    [LinuxTheory]
    [InlineData(SDL_Scancode.SDL_SCANCODE_Q, SDL_Keycode.SDLK_A)]
    [InlineData(SDL_Scancode.SDL_SCANCODE_A, SDL_Keycode.SDLK_EXCLAIM)]
    public void AShortcutGoesByTheLetterOnTheKeyOrElseByItsPlace(SDL_Scancode place, SDL_Keycode letter)
    {
        var box = new Node("box", panel).Add(new TextBox { Size = new(300, 60), Text = "old" });
        box.Focus();
        Deliver();

        var control = SDL_Keymod.SDL_KMOD_LCTRL;
        // The first case has the letter A on the place of Q, and the letter decides. The second
        // has an exclamation mark on the place of A, which is no letter, so the place decides.
        // Both select everything, which shows when the typed text replaces the old.
        Push(new() { key = new() { type = SDL_EVENT_KEY_DOWN, scancode = place, key = letter, mod = control, down = true } });
        Push(new() { text = new() { type = SDL_EVENT_TEXT_INPUT, text = Utf8("new") } });
        Deliver();
        Assert.Equal("new", box.Text);
    }

    [LinuxFact]
    public void EscapeGoesBackOnceHoweverLongItIsHeld()
    {
        PressKey(SDL_Scancode.SDL_SCANCODE_ESCAPE);
        Deliver();
        Assert.True(Input.Back);

        // No release came in between, so this second press counts as the key being held and must
        // not go back again.
        PressKey(SDL_Scancode.SDL_SCANCODE_ESCAPE);
        Deliver();
        Assert.False(Input.Back);
        Assert.True(Input.IsHeld(Key.Escape));
    }

    [LinuxFact]
    public void LosingTheFocusLetsGoOfEverythingAndIsNeitherClickNorPause()
    {
        var pad = Pad(Vector2.Zero);
        var held = new List<bool>();
        pad.Pressed.Add(held.Add);
        pad.Clicked.Add(_ => Assert.Fail("A cancelled touch is no click."));
        Mouse(Vector2.Zero, down: true);
        PressKey(SDL_Scancode.SDL_SCANCODE_W);
        Deliver();
        Assert.Equal(1, Input.Axis("Vertical"));

        Push(new() { type = (uint)SDL_EVENT_WINDOW_FOCUS_LOST });
        Deliver();
        Assert.True(Input.IsUp(Key.W));
        Assert.Equal(0, Input.Axis("Vertical"));
        // The pad is told of the release although no button event came, while its click handler
        // would fail the test.
        Assert.Equal([true, false], held);
        Assert.False(Game.IsPaused);
    }

    protected override void End()
    {
        // The window closes first, so that nothing can still read the texts when their memory is
        // freed.
        window.Dispose();
        texts.ForEach(Marshal.FreeCoTaskMem);
    }

    /// <summary>
    /// Interface and screen count Y from the bottom, SDL from the top. On a screen 720 high, a
    /// height of 560 becomes 160.
    /// </summary>
    static Vector2 ToWindow(Vector2 units) => new(Ui.ToScreen(units).X, Screen.Height - Ui.ToScreen(units).Y);

    /// <summary>
    /// SDL copies the event into its queue, so the address of a parameter is enough. A refused
    /// event fails the test at once.
    /// </summary>
    static void Push(SDL_Event happening) => Assert.True(SDL_PushEvent(&happening));

    static void Mouse(Vector2 units, bool down, byte clicks = 1)
    {
        var (type, point) = (down ? SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EVENT_MOUSE_BUTTON_UP, ToWindow(units));
        Push(new()
        {
            button = new() { type = type, button = (byte)SDL_BUTTON_LEFT, down = down, clicks = clicks, x = point.X, y = point.Y },
        });
    }

    static void Finger(SDL_EventType type, ulong id, Vector2 units)
    {
        // SDL gives finger positions as shares of the window from 0 to 1, unlike those of the
        // mouse.
        var share = ToWindow(units) / Screen.Size;
        Push(new() { tfinger = new() { type = type, fingerID = (SDL_FingerID)id, x = share.X, y = share.Y } });
    }

    /// <summary>
    /// Sends no release, so the key stays down for the rest of the test unless something else lets
    /// go of it.
    /// </summary>
    static void PressKey(SDL_Scancode place) =>
        Push(new() { key = new() { type = SDL_EVENT_KEY_DOWN, scancode = place, down = true } });

    byte* Utf8(string text)
    {
        texts.Add(Marshal.StringToCoTaskMemUTF8(text));
        return (byte*)texts[^1];
    }

    Widget Pad(Vector2 place) =>
        new Node("pad", panel) { Position = new(place, 0) }.Add(new Widget { Size = new(200), Touchable = true });

    void Deliver()
    {
        // Pumping comes first, so that the frame already sees the events.
        window.Pump();
        Frames();
    }
}
