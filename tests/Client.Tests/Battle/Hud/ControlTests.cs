using Brimzel.Character;
using Brimzel.String.Notification;
using TolvanBattle;
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class ControlTests : BattleScreenTest
{
    const int Thumb = 1;
    const int Index = 2;

    /// <summary>Up and to the right, where a tilted camera bends directions most.</summary>
    static readonly Vector2 Diagonal = Vector2.Normalize(Vector2.One);

    Vector3 origin;

    public ControlTests()
    {
        Start(eBattleMatchType.BattleRoyal, GameConfig.PracticeMapId, Fighter(1), Fighter(2, z: -12));
        Me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem2, Item.Id);
        Me.SpecialSkill!.FillSpecialSkill();
        Seconds(1);
        origin = Me.Node.WorldPosition;
        Battle.Sent!.Clear();
    }

    static Brimzel.Design.PlayItem Item => PlayItemData.Instance.GetLevelData(ePlayItemType.Cloudkill, 1)!;

    Vector2 Moved => (Me.Node.WorldPosition - origin).XZ();

    bool HasFired => Battle.Sent!.OfType<PlayItemUseQ>().Any() || Me.behaviourState.IsAttackOrSkill;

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

    [Theory]
    [InlineData("escape")]
    [InlineData("lost focus")]
    [InlineData("hidden pad")]
    [InlineData("guard")]
    public void AnAimByKeyEndsWithoutFiringAndTheKeyWorksAgain(string by)
    {
        PointAt(Diagonal);
        Down(Key.Digit2);
        Assert.True(Me.guideUI.IsShow);

        switch (by)
        {
            case "escape":
                Tap(Key.Escape);
                break;
            case "lost focus":
                Inject.LoseFocus();
                break;
            case "hidden pad":
                Pad.HideUI();
                break;
            case "guard":
                Tap(Key.MouseRight);
                Seconds(1);
                break;
        }

        Up(Key.Digit2);
        Pad.ShowUI();
        Seconds(1);
        Assert.False(HasFired || Me.guideUI.IsShow || Window.optionWindow.Node.Shown || Pad.guideCancelButton.buttonImage.Shown);

        Tap(Key.Digit2);
        Assert.True(HasFired);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheCancelButtonStopsAFingersAimWhileTheOtherThumbRuns(bool bySecondFinger)
    {
        var stick = MiddleOf(Pad.joystick);
        var (item, cancel) = (MiddleOf(Pad.playItemButton[1]), MiddleOf(Pad.guideCancelButton));
        Hand.PressAt(stick, 3);
        Hand.MoveTo(stick + new Vector2(0, 300), 3);
        Hand.PressAt(item, Thumb);
        if (bySecondFinger)
            Hand.TapAt(cancel, Index);
        else
            Hand.MoveTo(cancel, Thumb);

        Assert.Equal(!bySecondFinger, Me.guideUI.IsCancelOver);
        Hand.ReleaseAt(bySecondFinger ? item : cancel, Thumb);

        Assert.False(HasFired || Me.guideUI.IsShow);
        Assert.Equal(eBehaviourState.Move, Me.behaviourState);
    }

    [Fact]
    public void AClickWithinOneFrameStrikesAtThePointerButNotThroughAWidget()
    {
        Pad.SettingAttackType(Option.eAttackType.Direction);
        Frames(2);
        Hand.TapAt(MiddleOf(Pad.playItemButton[0]));
        Hand.TapAt(MiddleOf(Window.minimapUI));
        Assert.False(HasFired);

        // This lies in the stick's area, which takes fingers only.
        Inject.Click(Camera.Main!.ToScreen(origin + new Vector3(-3, 0, -3)).XY());
        Frames();

        Assert.True(HasFired);
        Assert.Equal(225, Me.Node.Yaw, 1f);
    }

    [Theory]
    [InlineData(Option.eAttackType.AutoTarget)]
    [InlineData(Option.eAttackType.Direction)]
    public void AClickInMidSwingIsTheNextAttackAndNoMore(Option.eAttackType type)
    {
        Pad.SettingAttackType(type);
        PointAt(Diagonal);
        Frames();
        Inject.Click(Input.Pointer);
        Seconds(0.3);
        Assert.False(Me.IsCanAttack);

        Inject.Click(Input.Pointer);
        Until(() => Me.behaviourState == eBehaviourState.Attack2, seconds: 1);
        Until(() => Me.behaviourState != eBehaviourState.Attack2);
        Assert.Equal(eBehaviourState.Idle, Me.behaviourState);
    }

    [Fact]
    public void ACurseTakesAHeldGuardDownAndLocksItsKey()
    {
        var curse = ConditionEffectData.Instance.Rows.First(row => (eConditionType)row.ConditionType == eConditionType.NoGuard);
        Down(Key.MouseRight);
        Seconds(0.5);
        Assert.True(Me.IsCanGuardOff);

        Me.BuffMgr.AddBuff(curse.Id);
        Seconds(0.5);
        Assert.Equal((true, false), (Pad.guardButton._lock.Shown, Me.IsCanGuardOff));

        Up(Key.MouseRight);
        Me.BuffMgr.RemoveBuff((eConditionSide)curse.Side);
        Down(Key.MouseRight);
        Seconds(0.5);
        Assert.Equal((false, true), (Pad.guardButton._lock.Shown, Me.IsCanGuardOff));
    }

    [Fact]
    public void AFingerRestingOnAnItemExplainsItButAnAimByKeyDoesNot()
    {
        var name = GameTextManager.GetText(Item.NameKey);
        Down(Key.Digit2);
        Seconds(1.5);
        Assert.DoesNotContain(Scenes.FindAll<Label>(), label => label.Node.Shown && label.Text == name);

        Tap(Key.Escape);
        Up(Key.Digit2);
        Hand.PressAt(MiddleOf(Commands()["item"].Control), Thumb);
        Seconds(1.5);
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Node.Shown && label.Text == name);
    }

    [Fact]
    public void NoKeySticksOrActsBehindAWindow()
    {
        Down(Key.W);
        Down(Key.Tab);
        Pad.HideUI();
        Window.infoButton.Active = false;
        Frames();
        Assert.Equal(eBehaviourState.Idle, Me.behaviourState);
        Assert.False(Window.infoScreen.Active);

        Up(Key.W);
        Up(Key.Tab);
        Pad.ShowUI();
        Window.infoButton.Active = true;
        Tap(Key.Escape);
        Seconds(0.5);
        origin = Me.Node.WorldPosition;
        Down(Key.Tab);
        Down(Key.W);
        Seconds(0.3);
        Assert.False(Window.infoScreen.Active);
        Assert.Equal(Vector2.Zero, Moved);

        Tap(Key.Escape);
        Seconds(0.5);
        Assert.True(Moved.Y > 0.5f);
    }

    [Theory]
    [InlineData(100, false)]
    [InlineData(130, true)]
    public void OnlyALongSwipeDashes(float length, bool dashes)
    {
        Hand.PressAt(new Vector2(200, 0), Thumb);
        Hand.ReleaseAt(new Vector2(200 - length, 0), Thumb);
        Seconds(0.5);

        Assert.Equal(dashes, Moved.X < -0.5f);
    }

    [Fact]
    public void AUsedItemCountsDownAndASupplyTakesItOutOfTheHand()
    {
        var button = Pad.playItemButton[1];
        Tap(Key.Digit2);
        Until(() => Me.PlayItemMgr.GetRemainCoolTime(ePlayItemPos.PlayItem2) < 2.3f);
        Assert.Equal("3", button.coolDown.timeText.Text);
        Down(Key.Digit2);
        Assert.False(button.Pressed);

        Up(Key.Digit2);
        Seconds(2.5);
        Down(Key.Digit2);
        Assert.True(button.Pressed);

        Me.PlayItemMgr.RemovePlayItem(ePlayItemPos.PlayItem2);
        NotificationCenter.Instance.PostNotification(DPadControl.FireSupplyRemovePlayItem, (sbyte)ePlayItemPos.PlayItem2);
        Assert.False(button.Pressed || Me.guideUI.IsShow || button.icon.Node.Shown);
    }

    [Fact]
    public void PadAndMinimapMakeNoGarbageWhileAnAimIsHeld()
    {
        Battle.Sent = null;
        GameSceneUIController.Instance.battleTimer.HideUI();
        Down(Key.Digit2);
        Seconds(2);

        Assert.Equal(0, Garbage(() => Frames(30)));
    }

    static void Hold(Key key, bool isDown)
    {
        if (key == Key.MouseLeft && isDown)
            Inject.Press(Input.Pointer);
        else if (key == Key.MouseLeft)
            Inject.Release(Input.Pointer);
        else if (isDown)
            Inject.KeyDown(key);
        else
            Inject.KeyUp(key);
    }

    void PointAt(Vector2 offset)
    {
        Inject.Move(Camera.Main!.ToScreen(origin + offset.OnGround()).XY());
        Frames();
    }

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
        var use = Assert.Single(Battle.Take<PlayItemUseQ>()).InfoPlayItem!;
        var expected = origin.XZ() + (Diagonal * Item.GuideUiRangeRadius / 2);
        Assert.True(Vector2.Distance(expected, new Vector2(use.TargetX, use.TargetZ)) < 0.6f, $"{use.TargetX}, {use.TargetZ}");
    }

    sealed record Command(Component Control, Key[] Keys, Vector2 Drag, Action? WhileHeld, Action? AfterRelease = null);
}
