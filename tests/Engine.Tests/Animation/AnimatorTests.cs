/*
 * Plays small clips through `Animator` and `ClipPlayer` and checks which events, state changes and
 * positions come out. The constructor mounts the clips and state graphs as text, and `Actor`
 * builds an animator on the graph `test` whose listeners write into `heard`. `Seconds` and
 * `Frames` then move the game on, and the tests compare what was heard or where a node stands.
 * `NotingHook` is attached by the graph itself and keeps its notes apart from `heard`.
 */
namespace Engine.Tests;

public sealed class AnimatorTests : GameTest
{
    const string Clips = """
        clip test-rest 1 loop
          event .5 Beat
        clip test-act 1
          event 0 First
          event .31 Second word
          event .32 Third 3
          event 1 Last
        clip test-slide 1
          key 0 even  box.place 0,0,0  box.alpha 0
          key 1 even  box.place 10,0,0  box.alpha 1
          event .5 Half
        clip test-sweep 1
          key 0 even  blade.place 0,0,0
          key 1 even  blade.place 4,0,0
        """;

    const string States = """
        state Rest test-rest
        state Act test-act
          +NotingHook mark=act
          to Held at 1 if Mood=-1
          to Rest
        state Held test-act tempo 2 mute unasked
          to Rest if Release
        """;

    const string Sweep = "state Sweep test-sweep";

    readonly List<string> heard = [];

    public AnimatorTests() =>
        MountContent(("clips/test.clips", Clips), ("states/test.states", States), ("states/sweep.states", Sweep));

    [Theory]
    [InlineData(1 / 60.0, 1)]
    [InlineData(1 / 7.0, 1)]
    [InlineData(.25, 12)]
    public void EventsAndChangesComeOnceAndInOrderAtAnyPace(double frame, float speed)
    {
        var animator = Actor();
        animator.Speed = speed;
        animator.Fire("Act");

        Seconds(3 / speed, frame);

        // `Act` takes the first second and `Rest` the other two, which gives a `Beat` at .5 and
        // 1.5 and a progress of 2.
        Assert.Equal(
            ["+Rest", "-Rest 0", "+Act", "First", "Second word", "Third 3", "Last", "-Act 1", "+Rest", "Beat", "Beat"], heard);
        Assert.Equal(2, animator.Progress, .01f);
    }

    [Fact]
    public void ATriggerWaitsForItsWayAndAHeldStateForItsTrigger()
    {
        var animator = Actor();
        animator.Set("Mood", -1);
        animator.Fire("Act");
        Seconds(5);
        // Of the five seconds `Act` uses one. The other four bring `Held` to a progress of 2, half
        // a pass per second, and it stays there for want of `Release`.
        Assert.Equal(("Held", 2), (animator.State, MathF.Round(animator.Progress, 1)));

        animator.Fire("Act");
        animator.Fire("Release");
        Frames();
        Assert.Equal(("Act", 0), (animator.State, animator.Get("Release")));

        animator.Fire("Release");
        Seconds(.5);
        // `Act` has no way that asks for `Release`, so the trigger stays set at 1. When `Act`
        // ends, `Mood` leads to `Held`, and the waiting trigger leads straight on to `Rest`.
        Assert.Equal(("Act", 1), (animator.State, animator.Get("Release")));

        Seconds(1);
        Assert.Equal("Rest", animator.State);
    }

    [Fact]
    public void EachAnimatorHasItsOwnHooksAndAResetTellsNone()
    {
        var (one, other) = (Actor(), Actor());
        one.Fire("Act");
        other.Fire("Act");
        other.Set("Mood", -1);
        Seconds(.5);

        one.Fire("Rest");
        // `Reset` returns to `Rest` and clears `Mood` without calling `OnExit`, whereas the fired
        // change of `one` does tell its hook.
        other.Reset();
        Frames();

        Assert.Equal(["act entered", "act left at 0.5"], one.Hooks<NotingHook>().Single().Notes);
        Assert.Equal(["act entered"], other.Hooks<NotingHook>().Single().Notes);
        Assert.Equal(("Rest", 0), (other.State, other.Get("Mood")));
    }

    [Fact]
    public void AnEventThatHidesTheActorEndsItsClip()
    {
        var animator = Actor();
        // `Actor` registered its listener first, so the event is noted before the node goes
        // inactive. `Third` falls into the same frame, .25 to .5, yet must not be heard.
        animator.EventReached.Add(reached => animator.Node.Active = reached.Name != "Second");
        animator.Fire("Act");

        Frames(4, .25);

        Assert.Equal(("Second word", "Rest"), (heard[^1], animator.State));
    }

    [Fact]
    public void AFrozenPictureStandsStillWhileTheBladeGoesOnAndMeetsNothingTwice()
    {
        var animator = new Node("actor").Add(new Animator { States = "sweep" });
        var blade = new Node("blade", animator.Node).Add(new RoundCollider { Radius = .1f, Sweeps = true }).Node;
        blade.Add(new Probe(heard));
        foreach (var x in new[] { 1, 2 })
            new Node($"post{x}") { Position = Vector3.UnitX * x }.Add(new RoundCollider { Radius = .1f });

        Seconds(.25);
        animator.Freeze(.5f);
        Seconds(.4);
        Assert.Equal(1, blade.Position.X, .01f);
        Seconds(.2);

        // The clip's time runs on during the freeze: after .85 s in all, the blade is at 4 × .85 =
        // 3.4. It passes `post2` at x = 2 after half a second, while the picture still stands at
        // 1, and that meeting must be reported once all the same.
        Assert.Equal(3.4f, blade.Position.X, .01f);
        Assert.Equal(["enter post1", "exit post1", "enter post2", "exit post2"], heard.Where(line => line is ['e', ..]));
    }

    [Fact]
    public void AClipPlayerMovesNodesAndCanRunWhileTheGameStandsStill()
    {
        var player = new Node("player").Add(new ClipPlayer { RealTime = true });
        var box = new Node("box", player.Node) { Scale = new Vector3(2) }.Add<Widget>();
        player.EventReached.Add(reached => heard.Add(reached.Name));
        player.Finished.Add(heard.Add);
        Time.Scale = 0;

        player.Play("test-slide");
        // `Play` applies the first key at once, before any frame has run.
        Assert.Equal(0, box.Alpha);
        Seconds(.25);
        Assert.Equal(2.5f, box.Node.Position.X, .01f);
        Seconds(2);

        // The clip has no track for scale, so the 2 set on the node must survive.
        Assert.Equal((10, 1, 2, false), (box.Node.Position.X, box.Alpha, box.Node.Scale.X, player.IsPlaying()));
        Assert.Equal(["Half", "test-slide"], heard);
    }

    [Theory]
    [InlineData("state A nothing", ":1: there is no clip 'nothing'")]
    [InlineData("state A test-rest\n  to B", ":2: there is no state 'B'")]
    [InlineData("state A test-rest\nany to A if Mood=1", ":2: a way from any state needs a trigger")]
    public void ABrokenGraphIsRefusedWithItsLine(string text, string message)
    {
        // The constructor's clips stay mounted, so `test-rest` is found and the fault lies in the
        // graph alone.
        MountContent(("states/broken.states", text));

        Assert.Contains($"broken.states{message}", Assert.Throws<ContentException>(() => StateGraph.Load("broken")).Message);
    }

    Animator Actor()
    {
        var animator = new Node("actor").Add(new Animator { States = "test" });
        // `+Rest` is heard although the listeners are added after the animator, so the first state
        // must not be entered before this method returns.
        animator.Entered.Add(change => heard.Add($"+{change.State}"));
        animator.Left.Add(change => heard.Add($"-{change.State} {change.Progress:0.#}"));
        animator.EventReached.Add(reached => heard.Add($"{reached.Name} {reached.Text}".Trim()));
        return animator;
    }

    public sealed class NotingHook : StateHook
    {
        public string Mark { get; set; } = "";

        public List<string> Notes { get; } = [];

        public override void OnEnter(StateChange change) => Notes.Add($"{Mark} entered");

        public override void OnExit(StateChange change) =>
            Notes.Add(FormattableString.Invariant($"{Mark} left at {change.Progress:0.#}"));
    }
}
