/*
 * Plays one gesture of press, hold and release for ten commands, once with a finger on the control
 * and once with pointer and keys, which makes twenty cases. The theory looks its name up in
 * Commands, whose record holds the control, the keys, the finger's drag and the checks to run
 * while held and after release. Both ways face the same checks, which read the hero, pad, windows
 * and sent messages that the base constructor has set up.
 */
using TolvanBattle;

namespace Client.Tests;

/// <summary>Each thing that can be asked of the hero, by finger and by key.</summary>
public sealed class CommandTests : ControlTest
{
    public static IEnumerable<object[]> EveryCommandBothWays =>
        from name in (string[])["move", "attack", "aimed attack", "guard", "dash", "skill", "item", "stance", "info", "minimap"]
        from byFinger in (bool[])[true, false]
        select new object[] { name, byFinger };

    [Theory]
    [MemberData(nameof(EveryCommandBothWays))]
    public void FingerAndKeysAskTheSameOfTheHero(string name, bool byFinger)
    {
        var command = Commands()[name];
        if (name == "aimed attack")
            Pad.SettingAttackType(Option.eAttackType.Direction);

        Frames(2);
        var from = MiddleOf(command.Control);
        if (byFinger)
        {
            Hand.PressAt(from, Thumb);
            Hand.MoveTo(from + command.Drag, Thumb);
        }
        else
        {
            // The pointer rests at half the item's range from Origin, up and to the right. A
            // thumb's drag of 50 along the same diagonal must ask for that same spot, since one
            // landing check serves both ways.
            PointAt(Diagonal * Item.GuideUiRangeRadius / 2);
            Array.ForEach(command.Keys, key => Hold(key, isDown: true));
        }

        Seconds(0.2);
        command.WhileHeld?.Invoke();
        if (byFinger)
            Inject.Release(Ui.ToScreen(from + command.Drag), Thumb);
        else
            Array.ForEach(command.Keys, key => Hold(key, isDown: false));

        Frames();
        command.AfterRelease?.Invoke();
    }

    static void Hold(Key key, bool isDown)
    {
        // The left button goes down wherever the pointer is now, so PointAt has to come first. The
        // right button passes through KeyDown like a key.
        if (key == Key.MouseLeft && isDown)
            Inject.Press(Input.Pointer);
        else if (key == Key.MouseLeft)
            Inject.Release(Input.Pointer);
        else if (isDown)
            Inject.KeyDown(key);
        else
            Inject.KeyUp(key);
    }

    /// <summary>
    /// Built inside the running test because the controls belong to the live screen, while the
    /// checks are lambdas that read the state when they are invoked. W with D, or an equal drag up
    /// and right, comes to a yaw of 45.
    /// </summary>
    Dictionary<string, Command> Commands() => new()
    {
        ["move"] = new(Pad.joystick, [Key.W, Key.D], Diagonal * 300,
            () => Assert.Equal(45, Maths.YawOf(Moved.OnGround()), 3f),
            () => Assert.Equal(eBehaviourState.Idle, Me.behaviourState)),
        ["attack"] = new(Pad.attackButton, [Key.MouseLeft], default, () => Assert.True(HasFired)),
        ["aimed attack"] = new(Pad.attackDirectionButton, [Key.MouseLeft], Diagonal * 50,
            () => Assert.True(Me.guideUI.IsShow && !HasFired),
            () => Assert.Equal((true, 45), (HasFired, MathF.Round(Me.Node.Yaw)))),
        ["guard"] = new(Pad.guardButton, [Key.MouseRight], default,
            () => Assert.True(Me.IsGuarding),
            () => Until(() => Me.behaviourState == eBehaviourState.Idle, seconds: 2)),
        ["dash"] = new(Pad.dashButton, [Key.Space], default, () => Assert.True(Moved.Y > 1)),
        ["skill"] = new(Pad.specialSkillButton, [Key.Q], Diagonal * 50,
            () => Assert.True(Me.guideUI.IsShow && !HasFired),
            () => Assert.True(HasFired)),
        ["item"] = new(Pad.playItemButton[1], [Key.Digit2], Diagonal * 50,
            () => Assert.True(Me.guideUI.IsShow && !HasFired),
            AssertItemLandsAtHalfItsRange),
        ["stance"] = new(Pad.stanceButton, [Key.F], default,
            () => Assert.Equal((eStance.CombatStance, "Btn_NormalStance"), (Me.Stance, Pad.stanceButton.buttonImage.SpriteName))),
        ["info"] = new(Window.infoButton.Get<InfoButton>()!, [Key.Tab], default,
            () => Assert.True(Window.infoScreen.Active),
            () => Assert.False(Window.infoScreen.Active)),
        ["minimap"] = new(Window.minimapUI.scaleButton, [Key.M], default, null,
            () => Assert.Equal(MinimapUI.eMinimapScaleType.Small, Window.minimapUI.scaleType)),
    };

    void AssertItemLandsAtHalfItsRange()
    {
        // Assert.Single also proves that the release sent one request and not two.
        var use = Assert.Single(Battle.Take<PlayItemUseQ>()).InfoPlayItem!;
        var expected = Origin.XZ() + (Diagonal * Item.GuideUiRangeRadius / 2);
        Assert.True(Vector2.Distance(expected, new Vector2(use.TargetX, use.TargetZ)) < 0.6f, $"{use.TargetX}, {use.TargetZ}");
    }

    sealed record Command(Component Control, Key[] Keys, Vector2 Drag, Action? WhileHeld, Action? AfterRelease = null);
}
