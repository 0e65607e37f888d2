/*
 * Checks how heroes move: by the stick, by force, by messages from another client, and not at all.
 * Positions are compared after a stretch of game time, with a tolerance suited to the case. The
 * mirror test feeds what one hero sends to a second one 30 units away, so both ends of the
 * protocol are tested against each other.
 */
using static Brimzel.Character.CharacterMove;

namespace Client.Tests;

public sealed class HeroMovementTests : RingTest
{
    [Theory]
    [InlineData(eConditionType.None, 1)]
    [InlineData(eConditionType.Confuse_Default, -1)]
    [InlineData(eConditionType.Snare, 0)]
    public void TheStickMovesTheHeroAtTheSpeedOfItsStance(eConditionType condition, int direction)
    {
        var me = Me();
        me.FireChangeStance();
        AssertComesToRest(me);
        if (condition != eConditionType.None)
            Buff(me, condition);

        me.MoveJoyStickHero(1, 0);
        Seconds(0.5);

        // Half a second covers half the speed: at a speed of 4 the hero ends at x 2, confused at
        // -2 and snared at 0.
        AssertNear(new Vector3(direction * me.Stat.SpeedCombat / 2, 0, 0), me.Node.WorldPosition, 0.1f);
    }

    [Fact]
    public void AForcedMoveTellsWhetherItCameToItsEnd()
    {
        var me = Me();
        List<bool> ends = [];

        me.ForceMove(90, 1, 10, EaseType.linear, onFinished: ends.Add);
        // Starts before a frame has run, so the first move reports false and adds no distance.
        // Only the second one counts, three units towards negative z.
        me.ForceMove(180, 0.4f, 3, EaseType.easeOutQuad, onFinished: ends.Add);
        Seconds(0.5);

        Assert.Equal([false, true], ends);
        AssertNear(new Vector3(0, 0, -3), me.Node.WorldPosition, 0.001f);
    }

    [Fact]
    public void WhatOneHeroSendsMakesAnotherWalkAndStrikeTheSameWay()
    {
        var shift = new Vector3(30, 0, 0);
        var (me, image) = (Me(), Other(shift.X, 0));
        var mirror = new Mirror(image, shift.X);
        List<string> mirrored = [];
        image.animationController.animator.Entered.Add(change => mirrored.Add(change.State));

        // Drops what creating the heroes sent, so the image follows the movement alone.
        Sent.Clear();
        me.MoveJoyStickHero(1, 1);
        Relay(1);
        Assert.Equal(eBehaviourState.Move, image.behaviourState);
        // The image trails behind while walking, hence the wide tolerance; after the stop it must
        // be within 0.15.
        AssertNear(me.Node.WorldPosition + shift, image.Node.WorldPosition, 0.8f);

        me.StopJoyStickHero();
        me.FireAttackDirection(270);
        Relay(1.5);

        Assert.Equal(["Attack1", "CombatMoving"], mirrored.Take(2));
        Assert.Equal((eBehaviourState.Idle, eStance.CombatStance), (image.behaviourState, image.Stance));
        Assert.Equal(270, image.Node.Yaw, 0.1f);
        AssertNear(me.Node.WorldPosition + shift, image.Node.WorldPosition, 0.15f);

        void Relay(double seconds)
        {
            for (var frame = 0; frame < seconds / FrameTime; frame++)
            {
                // Follows a copy of the list, then empties it, so that each message is applied
                // once and before the next frame.
                Sent.ToList().ForEach(mirror.Follow);
                Sent.Clear();
                Frames();
            }
        }
    }

    [Fact]
    public void APositionThatArrivesAfterANewerOneIsDropped()
    {
        Me();
        var foe = Other(0, 5);
        var now = GameConfig.NowTime;

        foe.RecvPosSync(2, 5, 0, 0, 0, now);
        // Arrives second but is stamped 0.1 seconds earlier, so the hero must stay at x 2.
        foe.RecvPosSync(1, 5, 0, 0, 0, now.AddSeconds(-0.1));
        Seconds(0.2);

        AssertNear(new Vector3(2, 0, 5), foe.Node.WorldPosition);
    }

    [Fact]
    public void HeroesAtRestMakeNoGarbage()
    {
        BattleNetManager.Instance.Line = null;
        Me();
        Other(0, 3);
        // Lets the heroes settle first, so that allocations of their start are not counted.
        Seconds(1);

        Assert.Equal(0, Garbage(() => Seconds(1)));
    }
}
