/*
 * Runs a real game through the autopilot, floods a battle with random input, then checks that it
 * can still be played. Both tests enter a battle, wait until the hero can act and call Hammer,
 * which mixes button taps, drags and key presses. One test then demands a working attack and the
 * old camera view, the other a normal path to the result screen.
 */
using Server;

namespace Client.Tests;

/// <summary>A player who hammers all keys and buttons of a battle, and then wants to play on.</summary>
public sealed class HeavyHandTests : WholeGameTest
{
    const int Steps = 800;

    static readonly Key[] Keys =
    [
        Key.W, Key.A, Key.S, Key.D, Key.Space, Key.Q, Key.Digit1, Key.Digit2, Key.E, Key.F, Key.Tab, Key.M, Key.T, Key.G,
        Key.Escape, Key.MouseRight,
    ];

    static BattleHero Me => HeroManager.Instance.MyHero!;

    [Fact]
    public void ThePracticeGroundObeysAfterwards()
    {
        Play.EnterLobby();
        Play.Tap("trainingButton");
        Play.Tap("yesButton");
        Play.Until(() => HeroManager.Instance.MyHero is { IsCanAction: true });
        // Read before the hammering, so that a zoom left behind by it shows up as a difference of
        // more than 0.5 below.
        var view = Camera.Main!.Fov;
        Hammer();

        if (DialogManager.Instance.IsShowPopup)
            Inject.Tap(Key.Escape);

        Play.Seconds(2);
        Play.Until(() => Me.IsCanAction);
        Assert.Equal(view, Camera.Main!.Fov, 0.5f);
        // The hammering may leave either attack control on screen, so the test takes the one it
        // can see.
        Hand.Tap(Hand.Sees("attackButton") ? "attackButton" : "attackDirectionButton");
        Play.Until(() => Me.IsAttacking);
    }

    [Fact]
    public void ABattleStillEndsInItsResult()
    {
        Play.EnterLobby();
        Play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_NormalBattleRoyal, 1, [new Entrant(Play.PlayerId)], 12));
        Play.Until(() => Me.IsCanAction);
        Hammer();

        Play.GiveUpBattle();
        if (GameSceneUIController.Instance is { battleWindow.optionWindow.Node.Shown: true })
            Inject.Tap(Key.Escape);

        Play.ReachResult();
        Play.LeaveResult();
    }

    void Hammer()
    {
        // The fixed seed gives the same random numbers on each run, which keeps a failure
        // repeatable.
        var random = new Random(5);
        HashSet<Key> held = [];
        for (var step = 0; step < Steps && !Autopilot.IsOver; step++)
        {
            var buttons = Scenes.FindAll<Button>().FindAll(button => Hand.CanTouch(button.Node) && !LeavesTheBattle(button));
            // Of ten values, 0 and 1 tap a button, 2 and 3 drag, and 4 to 9 toggle a key: pressed
            // if it was up, released if it was held. With no button to tap, 0 and 1 fall through
            // to a drag.
            var choice = random.Next(10);
            if (choice < 2 && buttons.Count > 0)
                Hand.Tap(buttons[random.Next(buttons.Count)]);
            else if (choice < 4)
                Drag(new Vector2(random.Next(-600, 600), random.Next(-340, 340)), new Vector2(random.Next(-90, 90), random.Next(-90, 90)));
            else if (Keys[random.Next(Keys.Length)] is var key && held.Add(key))
                Inject.KeyDown(key);
            else if (held.Remove(key))
                Inject.KeyUp(key);

            Play.Seconds(step % 3 == 0 ? 0 : random.NextDouble() * 0.2);
        }

        // Keys still held would go on steering the hero during the checks that follow.
        foreach (var key in held)
            Inject.KeyUp(key);

        Play.Seconds(0.5);
    }

    void Drag(Vector2 from, Vector2 by)
    {
        // A press that starts on a confirming button could count as a tap and end the battle
        // early.
        if (Ui.TouchableAt(from)?.Node.Up<Button>() is { } button && LeavesTheBattle(button))
            return;

        Hand.PressAt(from);
        Hand.MoveTo(from + by);
        Play.Seconds(0.15);
        Hand.ReleaseAt(from + by);
    }

    static bool LeavesTheBattle(Button button) => button.Node.Up<CommonPopup>()?._yesButton == button;
}
