/*
 * Checks how presses travel from fingers to widgets, and how buttons, toggles, bars and repeaters
 * respond. Hand plays a finger over several frames, while Inject queues raw input that a single
 * frame then handles. Handlers write into told, so most tests compare the order and number of
 * events and not just the final state. TwoWidgets supplies a pair of listening widgets, a on the
 * left and b on the right, for the tests about plain presses.
 */
namespace Engine.Tests;

public sealed class TouchTests : GameTest
{
    /// <summary>
    /// The middles of the two widgets that TwoWidgets spawns.
    /// </summary>
    static readonly Vector2 Left = new(-100, 0);
    static readonly Vector2 Right = new(100, 0);

    readonly List<string> told = [];

    /// <summary>
    /// All the input falls into one frame, with finger 1 clicking on a while finger 2 holds b. The
    /// events must keep the order of the input and stay with their own finger.
    /// </summary>
    [Fact]
    public void APressAndItsReleaseInOneFrameBothArriveAndTwoFingersKeepApart()
    {
        TwoWidgets();

        Inject.Press(Ui.ToScreen(Right), 2);
        Inject.Click(Ui.ToScreen(Left), 1);
        Inject.Release(Ui.ToScreen(Right), 2);
        Frames();

        Assert.Equal(["b down", "a down", "a up", "a click", "b up", "b click"], told);
    }

    /// <summary>
    /// The drop handler hides a, which ends its press. a must still hear its release, once, and
    /// gets no click because the finger lifted over b.
    /// </summary>
    [Fact]
    public void TheWidgetUnderALiftingFingerIsToldFirstAndCannotKeepThePressedOneFromHearing()
    {
        var (a, b) = TwoWidgets();
        b.Dropped.Add(_ => a.Node.Active = false);

        Hand.PressAt(Left);
        Hand.MoveTo(Right);
        Hand.ReleaseAt(Right);

        Assert.Equal(["a down", "a out", "b over", "b drop", "a up"], told);
    }

    /// <summary>
    /// The interruption comes in the middle of a drag of 30, which stays inside the widget's half
    /// width of 50, so leaving the widget is not what prevents the click. Only switching Touchable
    /// off leaves the click intact.
    /// </summary>
    [Theory]
    [InlineData("hidden", false)]
    [InlineData("focus lost", false)]
    [InlineData("deaf", false)]
    [InlineData("click cancelled", false)]
    [InlineData("strayed", false)]
    [InlineData("switched off", true)]
    public void WhateverHappensDuringAPressItEndsExactlyOnce(string what, bool clicks)
    {
        var (a, _) = TwoWidgets();
        a.Dragged.Add(_ =>
        {
            switch (what)
            {
                case "hidden": a.Node.Active = false; break;
                case "focus lost": Inject.LoseFocus(); break;
                case "deaf": a.Node.Parent!.Deaf = true; break;
                case "click cancelled": Finger.Current!.CancelClick(); break;
                case "strayed": Finger.Current!.ClickOnlyIfNear(); break;
                default: a.Touchable = false; break;
            }
        });

        Hand.PressAt(Left);
        Hand.MoveTo(Left + new Vector2(30, 0));
        Hand.ReleaseAt(Left + new Vector2(30, 0));

        Assert.Single(told, "a up");
        Assert.Equal(clicks, told.Contains("a click"));
    }

    /// <summary>
    /// Later widgets lie in front unless depth says otherwise, and a depth inside a panel counts
    /// only within that panel. A widget's own alpha of 0 does not stop it, but a parent's does, as
    /// do a deaf parent and a clipping window. In the last case the touch size of 80 around x = 30
    /// reaches from -10 to 70 and so covers the origin.
    /// </summary>
    [Theory]
    [InlineData("widget one touch\nwidget two touch", "two")]
    [InlineData("widget one touch depth=1\nwidget two touch", "one")]
    [InlineData("panel high depth=2\n  widget one touch\npanel low depth=1\n  widget two touch depth=9", "one")]
    [InlineData("panel first\n  widget one touch depth=9\npanel second\n  widget two touch", "two")]
    [InlineData("scroll list\n  widget one touch\nwidget two touch", "two")]
    [InlineData("widget one touch\nwidget two touch alpha=0", "two")]
    [InlineData("widget one touch\nwidget faded alpha=0\n  widget two touch", "one")]
    [InlineData("widget one touch\nnode group deaf\n  widget two touch", "one")]
    [InlineData("widget one touch\npanel window 200,0 100x100 clip\n  widget two 900x900 touch", "one")]
    [InlineData("widget one touch\nwidget two 30,0 10x10 touch touchSize=80x80", "two")]
    public void APressLandsOnTheForemostWidgetThatCanTakeIt(string layout, string expected)
    {
        Prefab.Parse(layout).Spawn();

        Assert.Equal(expected, Ui.TouchableAt(Vector2.Zero)?.Node.Name);
    }

    [Fact]
    public void AButtonAnswersAtOnceAndAnUnusableOneNotAtAll()
    {
        var button = Prefab.Parse("button ok 200x60 =Btn_Enable_02 \"Go\" sound=coin").Spawn().Get<Button>()!;
        // Replaces the tap sound with a note of its key, so that it can be compared with the
        // click.
        PressLook.TapSound = key => told.Add($"sound {key}");
        button.Clicked.Add(_ => told.Add("click"));

        var point = Hand.Press("ok");
        Seconds(0.2);
        Assert.Equal((1.05f, "Btn_Enable_02_Press"), (button.Node.Scale.X, button.Sprite!.SpriteName));

        Hand.ReleaseAt(point);
        Seconds(0.2);
        Assert.Equal((1f, "Btn_Enable_02"), (button.Node.Scale.X, button.Sprite.SpriteName));

        button.Usable = false;
        // The tap on the unusable button must add neither sound nor click to those of the first.
        Hand.Tap("ok");
        Assert.Equal(["sound coin", "click"], told);
        Assert.Equal(("Btn_Disable", UiColors.Stone), (button.Sprite.SpriteName, button.Label!.Color));

        button.Usable = true;
        Assert.Equal(("Btn_Enable_02", UiColors.Ink), (button.Sprite.SpriteName, button.Label.Color));
    }

    /// <summary>
    /// Clicks made before the button appears decide how long a pause it wants. With "here" only
    /// those at its own place count: after one, 0.3 s is too short and 0.4 s enough, and after two
    /// the limit lies between 0.8 and 1.1 s. With "anywhere" a click 300 away counts too.
    /// </summary>
    [Theory]
    [InlineData("here", 1, 0, 0.3, 0)]
    [InlineData("here", 1, 0, 0.4, 5)]
    [InlineData("here", 2, 0, 0.8, 0)]
    [InlineData("here", 2, 0, 1.1, 5)]
    [InlineData("here", 2, 300, 0.1, 5)]
    [InlineData("anywhere", 1, 300, 0.4, 0)]
    [InlineData("anywhere", 1, 300, 0.8, 2)]
    [InlineData("anywhere", 1, 300, 1.1, 5)]
    public void AWaryButtonThatComesUpTakesNoPressOfAHandThatGoesOnClicking(string wary, int before, float from, double pause, int taken)
    {
        var ground = Prefab.Parse("widget ground fill touch").Spawn().Get<Widget>()!;
        // Starts switched off, so the clicks before it appears land on the ground behind it.
        var button = Prefab.Parse($"button pay 200x60 wary={wary} off").Spawn().Get<Button>()!;
        var ui = new List<Widget?>();
        Ui.Pressed.Add(ui.Add);
        ground.Pressed.Add(_ => told.Add("ground"));
        button.Widget.Pressed.Add(down => told.Add(down ? "down" : "up"));
        PressLook.TapSound = _ => told.Add("sound");

        for (var click = 0; click < before; click++)
            Hand.TapAt(new(from, 0));

        button.Node.Active = true;
        told.Clear();
        for (var click = 0; click < 5; click++)
        {
            Seconds(pause);
            Hand.TapAt(Vector2.Zero);
        }

        // A press that is taken leaves three entries. The comparison also shows that a refused one
        // does not fall through to the ground.
        Assert.Equal(Enumerable.Repeat("down up sound", taken), told.Chunk(3).Select(press => string.Join(' ', press)));
        // Ui.Pressed names the button even for the presses it refuses.
        Assert.Equal([.. Enumerable.Repeat(ground, before), .. Enumerable.Repeat(button.Widget, 5)], ui);
        // The button stays faded as long as it has taken none of the presses.
        Assert.Equal(taken == 0, button.Widget.Alpha < 1);

        // Whoever has paused may hurry again.
        Seconds(1.1);
        Assert.Equal(1, button.Widget.Alpha);
        Hand.TapAt(new(300, 0));
        Hand.TapAt(Vector2.Zero);
        Assert.Equal("sound", told[^1]);
    }

    /// <summary>
    /// Taps 0.35 s apart are too quick for this button, yet after six seconds in view it takes them
    /// all the same.
    /// </summary>
    [Fact]
    public void AWaryButtonTakesEveryPressOnceItHasBeenInViewForSixSeconds()
    {
        var button = Prefab.Parse("button pay 200x60 wary=anywhere off").Spawn().Get<Button>()!;
        Hand.TapAt(Vector2.Zero);
        button.Node.Active = true;
        for (var shownAt = Time.Real; Time.Real < shownAt + 7;)
        {
            // Declared inside the loop, so each round's handler counts into its own variable and
            // earlier handlers do not disturb the check.
            var clicks = 0;
            button.Clicked.Add(_ => clicks++);
            Seconds(0.35);
            Hand.TapAt(Vector2.Zero);
            Assert.Equal(Time.Real > shownAt + 6 ? 1 : 0, clicks);
        }
    }

    [Theory]
    [InlineData("here")]
    [InlineData("anywhere")]
    public void ALongFrameIsNoRestOfTheHand(string wary)
    {
        var button = Prefab.Parse($"button pay 200x60 wary={wary} off").Spawn().Get<Button>()!;
        button.Clicked.Add(_ => told.Add("click"));
        Hand.TapAt(Vector2.Zero);
        button.Node.Active = true;

        Inject.Click(Ui.ToScreen(Vector2.Zero));
        // The click and 1.5 s of time arrive in one frame. That time must not pass for a pause,
        // though spread over several frames it would be long enough.
        Game.Step(1.5);
        Assert.Empty(told);
    }

    [Fact]
    public void OfAGroupOfTogglesOneStaysOn()
    {
        var tabs = Prefab.Parse("""
            grid tabs horizontal cell=100x50
              toggle tab{i} 90x40 =Tab_Normal onSprite=Tab_Selected group=tabs value={i} x2
            """).Spawn().All<Toggle>();
        tabs.ForEach(tab => tab.Changed.Add(_ => told.Add($"{tab.Value} {tab.IsOn}")));

        // Set without notice, so told begins with the first tap. That tap switches tab0 off before
        // tab1 goes on, and the second tap changes nothing.
        tabs[0].Set(true, notify: false);
        Hand.Tap("tab1");
        Hand.Tap("tab1");

        Assert.Equal(["0 False", "1 True"], told);
        Assert.Equal(["Tab_Normal", "Tab_Selected"], tabs.Select(tab => tab.SpriteName));
    }

    /// <summary>
    /// Five steps make the values 0, 0.25, 0.5, 0.75 and 1. The finger goes from the middle at 200
    /// to 290 of 400, or 0.725, which rounds to 0.75. The front is then 300 wide and the thumb sits
    /// at 300 - 200 = 100.
    /// </summary>
    [Fact]
    public void ASliderFollowsTheFingerInStepsAndKeepsTheDragFromItsScrollView()
    {
        var scroll = Prefab.Parse("""
            scroll list 400x100 horizontal alwaysDrags
              bar volume 400x20 steps=5
                widget front
                widget thumb 20x30
            """).Spawn().Get<Scroll>()!;
        var bar = scroll.Node.Down<Bar>()!;

        Hand.Drag("volume", new Vector2(90, 0));
        Assert.Equal((0.75f, 300f, 100f), (bar.Value, bar.Front!.DrawnRect.Width, bar.Thumb!.Node.Position.X));

        // A value that is not a number counts as 0, and at 0 the front is not drawn.
        bar.Value = float.NaN;
        Assert.Equal((0f, false), (bar.Value, bar.Front.Enabled));
    }

    /// <summary>
    /// With game time stopped, one step comes early in the press and six have come after 0.42 s.
    /// The second after the release must add none.
    /// </summary>
    [Fact]
    public void HoldingRepeatsOnRealTimeUntilTheFingerLifts()
    {
        var steps = 0;
        Prefab.Parse("button more 50x50 +HoldRepeat").Spawn().Get<HoldRepeat>()!.Stepped.Add(_ => steps++);
        Time.Scale = 0;

        var point = Hand.Press("more");
        Seconds(0.19, 0.01);
        Assert.Equal(1, steps);

        Seconds(0.23, 0.01);
        Hand.ReleaseAt(point);
        Seconds(1);
        Assert.Equal(6, steps);
    }

    (Widget A, Widget B) TwoWidgets()
    {
        // The two are 100 wide with a gap of 100 between them, so a finger moving from one middle
        // to the other leaves the first before it reaches the second.
        var widgets = Prefab.Parse("widget a -100,0 100x100 touch\nwidget b 100,0 100x100 touch").Spawn().All<Widget>();
        foreach (var widget in widgets)
        {
            var name = widget.Node.Name;
            widget.Pressed.Add(down => told.Add($"{name} {(down ? "down" : "up")}"));
            widget.DraggedOver.Add(over => told.Add($"{name} {(over ? "over" : "out")}"));
            widget.Dropped.Add(_ => told.Add($"{name} drop"));
            widget.Clicked.Add(_ => told.Add($"{name} click"));
        }

        return (widgets[0], widgets[1]);
    }
}
