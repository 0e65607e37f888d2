/*
 * Runs tweens on stepped game time and then reads what they left behind: a widget's alpha, a
 * node's position or the values told to a callback. Tweens are made from prefab words after a ~ or
 * by calls on Tween. What Then adds is counted or recorded, so a test sees both where a run ended
 * and whether it reported its end.
 */
namespace Engine.Tests;

public sealed class TweenTests : GameTest
{
    /// <summary>
    /// With a delay of 0.5, 0.75 seconds leave 0.25 of play; pingpong at 1.25 is 0.25 into the way
    /// back, hence 0.75. A named tween waits to be played, so alpha keeps its 1.
    /// </summary>
    [Theory]
    [InlineData("1", 0.25, 0.25f)]
    [InlineData("1", 1.5, 1)]
    [InlineData("1 delay=0.5", 0.75, 0.25f)]
    [InlineData("1 inQuad", 0.5, 0.25f)]
    [InlineData("1 loop", 1.25, 0.25f)]
    [InlineData("1 pingpong", 1.25, 0.75f)]
    [InlineData("1 fixed", 0.5, 0.5f)]
    [InlineData("1 named", 0.5, 1)]
    public void ATweenWithoutANamePlaysWhenItIsShown(string words, double seconds, float alpha)
    {
        var widget = Prefab.Parse($"widget box ~fade 0>1 {words}").Spawn().Get<Widget>()!;

        Seconds(seconds, 0.05);

        Assert.Equal(alpha, widget.Alpha, 0.021f);
    }

    /// <summary>
    /// Hiding jumps to the end and reports it, while backward needs just the remaining half second
    /// to reach 0.
    /// </summary>
    [Theory]
    [InlineData("hide", 100, 1)]
    [InlineData("disable", 50, 0)]
    [InlineData("stop all", 50, 0)]
    [InlineData("destroy", 50, 0)]
    [InlineData("backward", 0, 1)]
    public void WhatHappensHalfwayDecidesWhereItEndsAndWhetherItSaysSo(string what, float x, int signals)
    {
        var node = new Node("box", new Node("parent"));
        var finished = 0;
        var tween = Tween.Move(node, new Vector3(100, 0, 0), 1).Then(() => finished++);
        Seconds(0.5, 0.25);

        Action happen = what switch
        {
            "hide" => () => node.Active = false,
            "disable" => () => tween.Enabled = false,
            "stop all" => () => Tween.StopAll(node.Parent!),
            "destroy" => node.Parent!.DestroyNow,
            _ => tween.PlayBackward,
        };
        happen();
        Seconds(0.5, 0.25);

        Assert.Equal((x, signals), (node.Position.X, finished));
    }

    [Fact]
    public void WhatFollowsARunBelongsToThatRunAloneAndFindsTheTargetReached()
    {
        var tween = Prefab.Parse("widget box ~move 0,0>1000,0 0.5 outExpo").Spawn().Get<MoveTween>()!;
        var told = new List<string>();
        tween.Then(() => told.Add("replaced"));
        tween.Play();
        // Play has dropped the earlier callback, and the second Play drops this one, so one entry
        // remains.
        tween.Then(() => told.Add($"at {tween.Node.Position.X}"));

        Seconds(1);
        tween.Play();
        Seconds(1);

        Assert.Equal(["at 1000"], told);
    }

    [Fact]
    public void ValueTweensRunSideBySideEachOnItsOwnClock()
    {
        var node = new Node("row");
        var (game, real) = (-1f, -1f);
        Tween.Value(node, 0, 10, 1, value => game = value);
        Tween.Value(node, 0, 10, 1, value => real = value).InRealTime();
        Time.Scale = 0;

        Seconds(0.5, 0.25);

        Assert.Equal((0, 5), (game, real));
    }
}
