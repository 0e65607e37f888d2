/*
 * Checks the frame loop and what runs on it: routines, delayed calls, posts, signals, time scale
 * and a full reset. NoteAfter and Holding are the routines most tests run; one notes that its wait
 * is over, the other that it was disposed. Both write to the diary, whose order is what the tests
 * compare. The owner is an empty component, there for its life cycle: hiding, disabling or
 * destroying it shows which work ends with it.
 */
namespace Engine.Tests;

public sealed class LoopTests : GameTest
{
    readonly List<string> diary = [];
    readonly Idle owner = new Node("owner").Add<Idle>();

    [Fact]
    public void AFrameKeepsItsOrder()
    {
        var node = new Node("probe");
        node.Add<RoundCollider>();
        node.Add(new Probe(diary));
        // Its collider lies on the probe's, which gives the contact noted as "enter other".
        new Node("other").Add<RoundCollider>();
        // The waits are registered in another order than they come due, so the expected line can
        // only come from the loop's own order.
        owner.Run(NoteAfter(Wait.EndOfFrame, "end"));
        owner.Run(NoteAfter(Wait.Frame, "routine"));
        owner.Run(NoteAfter(Wait.FixedStep, "fixed wait"));
        owner.After(0, () => diary.Add("delayed"));
        Dispatcher.Post(() => diary.Add("posted"));

        Game.Step(Time.Step);

        Assert.Equal("create, show, start, fixed, enter other, fixed wait, posted, frame, routine, delayed, animate, late, end",
            string.Join(", ", diary));
    }

    [Theory]
    [InlineData("stop")]
    [InlineData("hide")]
    [InlineData("destroy")]
    [InlineData("throw")]
    public void AnEndedRoutineIsDisposedInnermostFirst(string how)
    {
        // A finally block runs on disposal only if its try was entered. As "stop" lets no frame
        // pass, Run must already have carried both routines to their first wait.
        var routine = owner.Run(Holding("outer", Wait.For(Holding("inner", Wait.Frame, throws: how == "throw"))));
        Action end = how switch
        {
            "stop" => routine.Stop,
            "hide" => () => owner.Node.Active = false,
            "destroy" => owner.Node.DestroyNow,
            _ => () => Frames(),
        };

        end();

        Assert.Equal(["inner released", "outer released"], diary);
        Assert.True(routine.Cancelled);
        // Only a throwing routine is an error; being stopped, hidden or destroyed leaves the log
        // empty.
        Assert.Equal(how == "throw" ? 1 : 0, TakeLog(LogLevel.Error).Count);
    }

    [Fact]
    public void ARoutineThatRestartsItselfEndsItsStretchAndNeverResumes()
    {
        owner.Run(Restarting(), "one");
        Frames(3);

        Assert.Equal(["old stretch", "new"], diary);

        IEnumerator<Wait> Restarting()
        {
            yield return Wait.Frame;
            // Starting another routine under the same key ends this one while it is running. Its
            // code goes on to the next yield, so "old stretch" is still noted, but it is not
            // resumed after that.
            owner.Run(NoteAfter(Wait.Frame, "new"), "one");
            diary.Add("old stretch");
            yield return Wait.Frame;
            diary.Add("old resumed");
        }
    }

    [Fact]
    public void AtScaleZeroOnlyRealTimeAndFramesGoOn()
    {
        Time.Scale = 0;
        owner.Run(NoteAfter(Wait.Seconds(0.5f), "game"));
        owner.Run(NoteAfter(Wait.RealSeconds(0.5f), "real"));
        Seconds(1);
        Assert.Equal(["real"], diary);

        Time.Scale = 2;
        // The game wait has used up nothing so far; a quarter of a second at double speed makes
        // its 0.5.
        Seconds(0.25);
        Assert.Equal(["real", "game"], diary);
    }

    [Fact]
    public void DelayedCallsOutlastHidingButNotDestructionAndDisablingSparesRoutines()
    {
        owner.Run(NoteAfter(Wait.Frame, "routine"));
        owner.Every(0.1f, 0.1f, () => diary.Add("tick"));
        owner.Enabled = false;
        Frames();
        // Hiding the node would end a routine, but the repeated call goes on and ticks at 0.1 and
        // 0.2.
        owner.Node.Active = false;
        Seconds(0.2);
        owner.Node.Destroy();
        Seconds(1);

        Assert.Equal(["routine", "tick", "tick"], diary);
    }

    [Fact]
    public void FailingListenersAndPostsDoNotStopTheRestAndLatePostsWait()
    {
        var signal = new Signal<int>();
        signal.Add(_ => throw new InvalidOperationException());
        signal.Add(Hear);
        // A listener added twice is heard once: the diary holds a single "1".
        signal.Add(Hear);
        Dispatcher.Post(() => throw new InvalidOperationException());
        Dispatcher.Post(() => signal.Raise(1));
        // A post made while posts are running waits for the next frame, so posts that post again
        // cannot hold up a frame.
        Dispatcher.Post(() => Dispatcher.Post(() => Hear(2)));

        Frames();
        Assert.Equal(["1"], diary);
        Frames();
        Assert.Equal(["1", "2"], diary);
        // One error comes from the failing listener and one from the failing post.
        Assert.Equal(2, TakeLog(LogLevel.Error).Count);

        void Hear(int number) => diary.Add($"{number}");
    }

    [Fact]
    public void AResetLeavesNothingOver()
    {
        // Even a node marked to outlive scenes has to go in a reset.
        owner.Node.OutlivesScenes = true;
        Routine.Start(Holding("free", Wait.Seconds(9)));
        Dispatcher.Post(() => diary.Add("posted"));
        Time.Scale = 0;

        RestartEngine();
        Frames();

        Assert.Equal(["free released"], diary);
        Assert.False(owner.IsAlive);
        // One frame has passed on a fresh clock; had the scale stayed at zero, the time would
        // still be zero.
        Assert.Equal(FrameTime, Time.Now, 6);
    }

    [Fact]
    public void WhatTheLogQuotesGivesATerminalNoOrders()
    {
        // An empty line ending keeps the platform's own out of the comparison.
        using var console = new StringWriter { NewLine = "" };
        Log.Print(console, "Refused: \e]52;c;bHM=\a\r\n\tat Game\u009B31m");
        // Escape, bell and the single-character 9B are dropped, which leaves the rest as plain
        // text; tab and line breaks stay.
        Assert.Equal("Refused: ]52;c;bHM=\r\n\tat Game31m", console.ToString());
    }

    IEnumerator<Wait> NoteAfter(Wait wait, string note)
    {
        yield return wait;
        diary.Add(note);
    }

    IEnumerator<Wait> Holding(string name, Wait wait, bool throws = false)
    {
        try
        {
            yield return wait;
            if (throws)
                throw new InvalidOperationException();
        }
        finally
        {
            // This runs both when the routine ends by itself and when it is disposed at its wait,
            // so the notes show the order of release.
            diary.Add($"{name} released");
        }
    }

    sealed class Idle : Component;
}
