/*
 * Checks the rules around the controls that a plain press and release does not reach: how an aim
 * is cancelled, what a click does in mid-swing, which keys are locked or idle, and when a swipe or
 * an item counts. Each test starts from the lone hero that ControlTest stages, feeds in fingers,
 * clicks or keys, lets frames or seconds pass and then reads the hero, pad, windows and camera.
 * HasFired and Moved are measured from the Origin and the emptied message list that the setup
 * leaves behind.
 */
using Brimzel.String.Notification;
using TolvanBattle;

namespace Client.Tests;

public sealed class ControlTests : ControlTest
{
    /// <summary>How much wider the view may stay while the weapon is drawn, in degrees.</summary>
    const float FightWidening = 2.6f;

    [Theory]
    [InlineData("escape")]
    [InlineData("lost focus")]
    [InlineData("hidden pad")]
    [InlineData("guard")]
    public void AnAimByKeyEndsWithoutFiringAndTheKeyWorksAgain(string by)
    {
        // Taken before the aim starts, as the last view is compared with it.
        var resting = Camera.Main!.Fov;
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
                Down(Key.MouseRight);
                Seconds(1);
                break;
        }

        // Both keys come up in all four cases, also where the right button was not pressed, so
        // that no held key reaches the final tap.
        Up(Key.Digit2);
        Up(Key.MouseRight);
        Pad.ShowUI();
        Seconds(2);
        Assert.InRange(Camera.Main.Fov, resting, resting + FightWidening);
        Assert.False(HasFired || Me.guideUI.IsShow || Window.optionWindow.Node.Shown || Pad.guideCancelButton.buttonImage.Shown);

        // This shows two things: the ended aim did not spend the item, and its key is not left
        // stuck.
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
        // The running finger has id 3 because Thumb and Index are 1 and 2, and it stays down to
        // the end, which is why the hero must still be in Move.
        Hand.PressAt(stick, 3);
        Hand.MoveTo(stick + new Vector2(0, 300), 3);
        Hand.PressAt(item, Thumb);
        if (bySecondFinger)
            Hand.TapAt(cancel, Index);
        else
            Hand.MoveTo(cancel, Thumb);

        // The flag follows the aiming thumb: dragged onto the button it is over it, while a second
        // finger's tap is already finished and leaves it false.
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
        // The setup fills PlayItem2, which is button 1, so button 0 is tapped here without an item
        // from it.
        Hand.TapAt(MiddleOf(Pad.playItemButton[0]));
        Hand.TapAt(MiddleOf(Window.minimapUI));
        Assert.False(HasFired);

        // This lies in the stick's area, which takes fingers only.
        Inject.Click(Camera.Main!.ToScreen(Origin + new Vector3(-3, 0, -3)).XY());
        Frames();

        Assert.True(HasFired);
        // An offset of -3 on both ground axes points opposite to the 45 degree diagonal: 45 + 180
        // = 225.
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
        // The first swing must still be blocking attacks, or the second click would be an ordinary
        // one and prove nothing about waiting.
        Assert.False(Me.IsCanAttack);

        Inject.Click(Input.Pointer);
        Until(() => Me.behaviourState == eBehaviourState.Attack2, seconds: 1);
        Until(() => Me.behaviourState != eBehaviourState.Attack2);
        // Two clicks give two swings; a third state here would mean that a click had been counted
        // twice.
        Assert.Equal(eBehaviourState.Idle, Me.behaviourState);
    }

    [Theory]
    [InlineData(Key.Q)]
    [InlineData(Key.Digit2)]
    public void AnAimReleasedInMidSwingFiresNothingAndTheViewNarrowsAgain(Key key)
    {
        Down(key);
        Seconds(0.5);
        var aiming = Camera.Main!.Fov;
        Me.FireAttack();
        Up(key);
        Seconds(1);

        Assert.True(Camera.Main.Fov < aiming);
        // HasFired will not do here, because it also counts the swing that FireAttack starts. The
        // cooldown and the sent requests tell the skill and the item apart from it.
        Assert.False(Me.SpecialSkill!.IsCoolTiming || Battle.Sent!.OfType<PlayItemUseQ>().Any());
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

        // The key is let go before the curse is lifted, so the guard that follows comes from a
        // fresh press.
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

        // Escape ends the aim by key first, so that the label found below can be credited to the
        // finger.
        Tap(Key.Escape);
        Up(Key.Digit2);
        Hand.PressAt(MiddleOf(Pad.playItemButton[1]), Thumb);
        Seconds(1.5);
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Node.Shown && label.Text == name);
    }

    [Fact]
    public void NoKeySticksOrActsBehindAWindow()
    {
        Down(Key.W);
        Down(Key.Tab);
        // Pad and button go away while W and Tab are still down; their actions must end without a
        // key-up.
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
        // Moved is measured from Origin, so it is set again to leave out the earlier steps.
        Origin = Me.Node.WorldPosition;
        Down(Key.Tab);
        Down(Key.W);
        Seconds(0.3);
        Assert.False(Window.infoScreen.Active);
        Assert.Equal(Vector2.Zero, Moved);

        // W has been down since before this second Escape, so closing the window is enough to let
        // the hero run.
        Tap(Key.Escape);
        Seconds(0.5);
        Assert.True(Moved.Y > 0.5f);
    }

    [Theory]
    [InlineData(100, false)]
    [InlineData(130, true)]
    public void OnlyALongSwipeDashes(float length, bool dashes)
    {
        // The swipe runs left from 200, and the two lengths enclose the threshold: 100 falls
        // short, 130 dashes.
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
        // The seconds are rounded up: a little under 2.3 left reads as 3, where rounding to the
        // nearest would give 2.
        Assert.Equal("3", button.coolDown.timeText.Text);
        Down(Key.Digit2);
        Assert.False(button.Pressed);

        Up(Key.Digit2);
        // This outlasts the 2.3 seconds or less that remained, so the next press finds the item
        // ready.
        Seconds(2.5);
        Down(Key.Digit2);
        Assert.True(button.Pressed);

        Me.PlayItemMgr.RemovePlayItem(ePlayItemPos.PlayItem2);
        // The slot is emptied before the notice is posted, and the key is still held, so the
        // button must drop a running aim as well as its icon.
        NotificationCenter.Instance.PostNotification(DPadControl.FireSupplyRemovePlayItem, (sbyte)ePlayItemPos.PlayItem2);
        Assert.False(button.Pressed || Me.guideUI.IsShow || button.icon.Node.Shown);
    }

    [Fact]
    public void PadAndMinimapMakeNoGarbageWhileAnAimIsHeld()
    {
        Battle.Sent = null;
        GameSceneUIController.Instance.battleTimer.HideUI();
        Down(Key.Digit2);
        // The aim settles before the count begins, which leaves out what starting it allocates.
        Seconds(2);

        Assert.Equal(0, Garbage(() => Frames(30)));
    }
}
